global using PlayUi = Assets.S.play.ui.Bhv;
global using PlayWindow = Assets.S.play.ui.popup.window.Bhv;
global using UiBhv = Assets.Framework.ui.Bhv;
