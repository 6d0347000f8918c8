global using ShopWin = Assets.S.play.ui.popup.shop_win.Bhv;
