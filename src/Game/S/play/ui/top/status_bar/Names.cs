global using TopStatusBar = Assets.S.play.ui.top.status_bar.Bhv;
