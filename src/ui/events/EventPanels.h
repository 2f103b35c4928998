// Which class shows which kind of event in the event window. UICon_Event::GetEventCon makes the page of an entry when
// it is first needed; FindEventCon only finds it.
#pragma once

#include "protocol/enums/Shops.h"

// Ties page classes to kinds of events at compile time. Each constant carries the page class in
// its type and the kind in its one field, so code that is given a constant can deduce the class
// and read the kind from the same argument. The classes are just declared here, since a template
// argument needs no full definition; code that makes or uses a page has to include the header of
// that page.
class AccessTimeCon;
class AccumulatePaymentCon;
class AttendanceEventCon;
class BettingEventCon;
class BingoEventCon;
class CommonUseListCon;
class DrawEventCon;
class ExchangeEventCon;
class FirstPaymentCon;
class LevelAttainCon;
class LoginCheckCon;
class NewOrReturnMemberAttendCon;
class NpcContributionEventCon;
class NpcSummonEventCon;
class PayBackEventCon;
class RouletteEventCon;
class SevenDayMissionCon;
class SevenDaysAttendanceEventCon;
class YutnoriManager;

// No member uses Page. It makes the types differ, so that a function template which takes an
// EventPanel<Page> can work out the class.
template <typename Page>
struct EventPanel {
    enum_EventData Kind;
};

// As inline constants, these can stand in a header that many sources include and are still one
// object each. A new page needs its declaration above and its constant here.
inline constexpr EventPanel<LoginCheckCon> _loginCheckCon{enum_EventData::LoginCheck};
inline constexpr EventPanel<NewOrReturnMemberAttendCon> _newOrReturnMemberAttendCon{
    enum_EventData::NewOrReturnMemberAttend};
inline constexpr EventPanel<AttendanceEventCon> _attendanceEventCon{enum_EventData::EventAttend};
inline constexpr EventPanel<SevenDaysAttendanceEventCon> _sevenDaysAttendanceEventCon{enum_EventData::SevenDaysAttend};
inline constexpr EventPanel<AccessTimeCon> _accessTimeCon{enum_EventData::AccessTime};
inline constexpr EventPanel<LevelAttainCon> _levelAttainCon{enum_EventData::LevelUp};
inline constexpr EventPanel<ExchangeEventCon> _exchangeEventCon{enum_EventData::Exchange};
inline constexpr EventPanel<DrawEventCon> _drawEventCon{enum_EventData::Draw};
inline constexpr EventPanel<CommonUseListCon> _commonUseListCon{enum_EventData::TodaysBuff};
inline constexpr EventPanel<FirstPaymentCon> _firstPaymentCon{enum_EventData::FirstPayment};
inline constexpr EventPanel<SevenDayMissionCon> _sevenDayMissionCon{enum_EventData::SevenDayMission};
inline constexpr EventPanel<BingoEventCon> _bingoEventCon{enum_EventData::NewYearBingo};
inline constexpr EventPanel<AccumulatePaymentCon> _accumulatePaymentCon{enum_EventData::AccumulatePayment};
inline constexpr EventPanel<YutnoriManager> _yutnoriManager{enum_EventData::Yutnori};
inline constexpr EventPanel<NpcSummonEventCon> _npcSummonEventCon{enum_EventData::NpcSummon};
inline constexpr EventPanel<BettingEventCon> _RockPaperScissorsEventCon{enum_EventData::RockPaperScissors};
inline constexpr EventPanel<RouletteEventCon> _RouletteEventCon{enum_EventData::Roulette};
inline constexpr EventPanel<NpcContributionEventCon> _NpcContributionEventCon{enum_EventData::NpcContribution};
inline constexpr EventPanel<PayBackEventCon> _PayBackEventCon{enum_EventData::PayBack};
