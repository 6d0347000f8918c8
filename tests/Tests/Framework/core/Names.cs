global using Assets.Framework.core;
global using Assets.Lib.tool;
