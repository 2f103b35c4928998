// The window of all events that run now, a page for each kind.
#pragma once

#include "ui/framework/UICon.h"

class AccessTimeCon;
class AccumulatePaymentCon;
class AttendanceEventCon;
class BettingEventCon;
class BingoEventCon;
class CommonUseListCon;
class DrawEventCon;
class ExchangeEventCon;
class LevelAttainCon;
class LoginCheckCon;
class NewOrReturnMemberAttendCon;
class NpcContributionEventCon;
class RouletteEventCon;
class SevenDayMissionCon;
class SevenDaysAttendanceEventCon;
class YutnoriManager;

class UICon_Event : public UICon {
public:
    void ReceiveEventList(); // the server has told which events run
    void UpdateBadge();      // the dots of its tabs

    // --- Its pages, each made when it is first wanted
    Ref<LoginCheckCon> loginCheckCon();
    Ref<NewOrReturnMemberAttendCon> newOrReturnMemberAttendCon();
    Ref<AttendanceEventCon> attendanceEventCon();
    Ref<SevenDaysAttendanceEventCon> sevenDaysAttendanceEventCon();
    Ref<AccessTimeCon> accessTimeCon();
    Ref<LevelAttainCon> levelAttainCon();
    Ref<ExchangeEventCon> exchangeEventCon();
    Ref<DrawEventCon> drawEventCon();
    Ref<CommonUseListCon> commonUseListCon();
    Ref<SevenDayMissionCon> sevenDayMissionCon();
    Ref<BingoEventCon> bingoEventCon();
    Ref<AccumulatePaymentCon> accumulatePaymentCon();
    Ref<YutnoriManager> yutnoriManager();
    Ref<BettingEventCon> RockPaperScissorsEventCon();
    Ref<::RouletteEventCon> RouletteEventCon();
    Ref<::NpcContributionEventCon> NpcContributionEventCon();

    Ref<::RouletteEventCon> _RouletteEventCon; // none until it is wanted
};
