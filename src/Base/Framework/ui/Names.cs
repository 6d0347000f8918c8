global using UiBhv = Assets.Framework.ui.Bhv;
global using static Assets.Framework.ui.BhvChain;
