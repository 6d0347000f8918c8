global using BuffPurchaseWin = Assets.S.play.ui.popup.buff_purchase_win.Bhv;
