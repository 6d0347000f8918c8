global using SpellWin = Assets.S.play.ui.popup.spell_win.Bhv;
