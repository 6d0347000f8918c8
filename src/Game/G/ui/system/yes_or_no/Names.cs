global using YesOrNoBhv = Assets.G.ui.system.yes_or_no.Bhv;
global using static Assets.G.ui.system.yes_or_no.BhvChain;
