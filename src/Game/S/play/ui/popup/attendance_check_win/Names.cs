global using AttendanceCheckWin = Assets.S.play.ui.popup.attendance_check_win.Bhv;
