global using PlayWindow = Assets.S.play.ui.popup.window.Bhv;
global using static Assets.S.play.ui.popup.window.BhvChain;
