global using SkillWin = Assets.S.play.ui.popup.skill_win.Bhv;
