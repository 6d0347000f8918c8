global using ConsoleWinBhv = Assets.Framework.gui.console.win.Bhv;
