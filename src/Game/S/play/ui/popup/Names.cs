global using PlayPopup = Assets.S.play.ui.popup.CtrlBhv;
