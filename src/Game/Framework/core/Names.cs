// Bases and small tools that nearly every file of the game uses.
global using Assets.Framework.core;
global using Assets.Lib.tool;
global using Assets.Framework.query;
