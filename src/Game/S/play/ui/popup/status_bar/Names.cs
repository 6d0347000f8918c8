global using PopupStatusBar = Assets.S.play.ui.popup.status_bar.Bhv;
