global using Assets.Lib.gui;
