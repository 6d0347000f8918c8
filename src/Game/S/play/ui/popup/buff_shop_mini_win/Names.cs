global using BuffShopMiniWin = Assets.S.play.ui.popup.buff_shop_mini_win.Bhv;
