global using Assets.G.ui.style;
