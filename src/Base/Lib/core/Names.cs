// Bases and small tools that nearly every file of the game uses.
global using Assets.Lib.core;
global using Assets.Lib.tool;
global using Assets.Lib.query;
