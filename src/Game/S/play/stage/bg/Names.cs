global using BgCtrlBhv = Assets.S.play.stage.bg.CtrlBhv;
