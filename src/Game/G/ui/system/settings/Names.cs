global using SettingsBhv = Assets.G.ui.system.settings.Bhv;
