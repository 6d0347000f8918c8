global using Assets.Framework.core;
global using Assets.Lib.tool;
global using Assets.Framework.query;
