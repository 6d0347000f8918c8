global using Assets.Framework.user;
