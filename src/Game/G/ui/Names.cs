global using Assets.G.ui;
global using SystemBhv = Assets.G.ui.Bhv;
