// Windows and pages of events that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/Control_PassMissionList.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/LoginCheckCon.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/events/SevenDaysAttendanceEventCon.h"
#include "ui/events/UICon_Event.h"
#include "ui/events/UICon_SeasonPass.h"
#include "ui/events/YutnoriManager.h"
// Gives these methods a body so that the program links, and each body passes its own name to
// NotBuilt. The definitions are weak: when another source defines the same method in the normal
// way, the linker takes that one and reports no duplicate. The parameter types must match the
// class in its header, or the definition doesn't compile.
[[gnu::weak]] void Control_PassMissionList::SetMissionInfo(const SP_SEASONPASS_QUEST_INFO&) {
    NotBuilt("Control_PassMissionList::SetMissionInfo");
}
[[gnu::weak]] void UICon_SeasonPass::SetPassInfo(const stSeasonPassSendInfo&) {
    NotBuilt("UICon_SeasonPass::SetPassInfo");
}
// The parameters have no names because the body doesn't read them; their types still decide which
// method this defines.
[[gnu::weak]] void UICon_SeasonPass::SetStepRewardInfo(int, int, int) {
    NotBuilt("UICon_SeasonPass::SetStepRewardInfo");
}
[[gnu::weak]] void UICon_SeasonPass::CheckStepState(const SP_SEASONPASS_ALL_REWARD&) {
    NotBuilt("UICon_SeasonPass::CheckStepState");
}
