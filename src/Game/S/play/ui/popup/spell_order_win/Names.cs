global using SpellOrderWin = Assets.S.play.ui.popup.spell_order_win.Bhv;
