global using BgmBhv = Assets.Lib.sound.bgm.Bhv;
global using FxBhv = Assets.Lib.sound.fx.Bhv;
global using SoundBhv = Assets.Lib.sound.Bhv;
global using UiSoundBhv = Assets.Lib.sound.ui.Bhv;
