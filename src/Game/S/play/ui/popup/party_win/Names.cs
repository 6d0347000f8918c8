global using PartyWin = Assets.S.play.ui.popup.party_win.Bhv;
