global using NoticeIcon = Assets.S.play.ui.common.notice_icon.Bhv;
