global using Assets.Lib.core;
global using Assets.Lib.tool;
global using Assets.Lib.query;
