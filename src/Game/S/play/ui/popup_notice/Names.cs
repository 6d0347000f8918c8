global using PopupNotice = Assets.S.play.ui.popup_notice.Bhv;
