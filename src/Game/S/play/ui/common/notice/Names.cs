global using NoticeItem = Assets.S.play.ui.common.notice.ItemBhv;
global using MsgNotice = Assets.S.play.ui.common.notice.msg.Bhv;
global using MsgWithButtonNotice = Assets.S.play.ui.common.notice.msg_with_button.Bhv;
global using MsgWithDynamicIconNotice = Assets.S.play.ui.common.notice.msg_with_dynamic_icon.Bhv;
global using UnlockNotice = Assets.S.play.ui.common.notice.unlock.Bhv;
global using ArrowEnchantCompleteNotice = Assets.S.play.ui.common.notice.arrow_enchant_complete.Bhv;
global using RichMsgNotice = Assets.S.play.ui.common.notice.rich_msg.Bhv;
global using static Assets.S.play.ui.common.notice.msg.BhvChain;
