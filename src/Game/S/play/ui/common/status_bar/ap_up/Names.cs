global using ApUp = Assets.S.play.ui.common.status_bar.ap_up.Bhv;
