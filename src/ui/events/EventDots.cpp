/*
 * Works out from the data in Game() whether a reward waits behind each tab of the event window.
 * NeedEvent_Badge picks the check for one tab, and the dot in the menu asks tab after tab until
 * one says yes. No result is stored, so a dot is right only if it is asked for again after a
 * change; the notices at the end see to that for attendance and requests.
 */
#include "ui/events/EventDots.h"

#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/records/EventRecords.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Shops.h"
#include "ui/events/AttendanceClaims.h"
#include "ui/events/CommonHunt.h"
#include "ui/events/EventPages.h"
#include "ui/hud/MenuDot.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using EventPages::Running;

namespace {
bool CheckLoginBadge() {
    // The calendar remembers for each day whether the player has seen its stamp.
    return std::ranges::any_of(Game().dic_event_AttendReward.Values(), [](int isSeen) { return isSeen == 0; });
}
bool IsPrizeWaiting() {
    const auto draw = Running<DrawEvent>(enum_EventData::Draw);
    // True only between drawing the prize and taking the floor's reward.
    return draw && draw->State == DrawFloor::Won;
}
bool IsPaybackDue() {
    const auto event = Running<PayBackEvent>(enum_EventData::PayBack);
    return event && event->Due > 0;
}
bool CheckEvent_SevenDayMission() {
    return std::ranges::any_of(Game().dic_Event_SevenDayMission.Values(),
                               [](const auto& mission) { return DayMission{*mission}.IsWaiting(); });
}
bool CanExchange() {
    const auto collected = Running<ExchangeEvent>(enum_EventData::Exchange);
    return collected && std::ranges::any_of(Game().dic_Event_Exchange.Values(), [&](const auto& row) {
               const ExchangeProduct product{*row};
               // One product must pass both tests. With 50 held, a product for 30 that has run out
               // and another for 80 give no dot, while one for 50 that is left does.
               return product.Price <= collected->Held && product.IsLeft();
           });
}
// Each of today's bonuses brings a gift.
bool IsGiftWaiting() {
    // Each bonus has its own end time, so they are checked one by one instead of through Running.
    return std::ranges::any_of(Game().list_Event_Buff, [](const auto& bonus) {
        return BonusOfToday{*bonus}.GiftTaken == 0 && !EventPages::HasEnded(bonus->uEndTime);
    });
}
bool IsBingoRewardWaiting() {
    const auto& bingo = Game().event_NewYearBingo;
    // Steps that need 0 are left out, as any count would reach them. With a count of 5, an untaken
    // step that needs 3 gives a dot, and one that needs 8 doesn't.
    return bingo && bingo->uStartTime != 0 &&
           std::ranges::any_of(Game().dic_Event_NewYearBingoCum.Values(), [&](const auto& step) {
               return !step->bReward && step->Needs() > 0 &&
                      BingoEvent{*bingo}.i32Bingo_Accumulate_Count >= step->Needs();
           });
}
bool CheckTime_New() {
    const auto played = Running<PlayedTimeEvent>(enum_EventData::AccessTime);
    return played && std::ranges::any_of(Game().list_Event_AccessTime_Reward,
                                         [&](const auto& step) { return played->IsWaiting(*step); });
}
bool CheckFirstDays(enum_EventData attendance) {
    // Shares the search with the claiming of attendance rewards, so the dot and the claim agree on
    // what waits.
    return AttendanceClaims::FirstWaiting(attendance).has_value();
}
bool LevelAttanceCheck() {
    const auto event = Running<LevelEvent>(enum_EventData::LevelUp);
    const Ref<PC> own = OwnCharacter();
    // Without an own character there is no level to compare, so there is no dot. At level 30, an
    // untaken step for level 30 counts and one for 31 doesn't; steps whose uEUnique is 0 are
    // passed over.
    return event && event->WhoseLevels != LevelsOf::Another && own &&
           std::ranges::any_of(Game().dic_Event_Level.Values(), [&](const auto& step) {
               return step->Needs() <= own->level && !step->bReward && step->uEUnique != 0;
           });
}
} // namespace

bool EventDots::NeedEvent_Badge(enum_EventData tab) {
    using enum enum_EventData;
    const GameMain& game = Game();
    // Names every tab and has no default, so a compiler that checks switches over enums can point
    // out a new tab that isn't handled.
    switch (tab) {
    case LoginCheck: return CheckLoginBadge();
    case TodaysBuff: return IsGiftWaiting();
    case AccessTime: return CheckTime_New();
    case NewOrReturnMemberAttend:
    case EventAttend:
    case SevenDaysAttend: return CheckFirstDays(tab);
    case LevelUp: return LevelAttanceCheck();
    case enum_EventData::Exchange: return CanExchange();
    case Draw: return IsPrizeWaiting();
    // The badge value is kept apart from the event, so the event must be present as well.
    case AccumulatePayment:
        return Running(AccumulatePayment) && game._i32_accumulatePayment_CheckBadge == PaymentReward::Waits;
    case PayBack: return IsPaybackDue();
    case SevenDayMission: return CheckEvent_SevenDayMission();
    case NewYearBingo: return IsBingoRewardWaiting();
    case NpcContribution: return Running(NpcContribution) && CommonHunt::IsAnyWaiting();
    case FirstPayment:
    case PremiumSeasonPass:
    case Yutnori:
    case NpcSummon:
    case RockPaperScissors:
    case Roulette:
    case Max: break; // nothing waits there
    }
    return false;
}

static const MenuDot eventDot{{.Places = {&BadgeManager_New::_obj_Badge_Event},
                               .Window = enum_UICon::UICon_Event,
                               .IsLit =
                                   [] {
                                       // Relies on the tabs being numbered from 0 up to Max.
                                       // Refresh::Level is listed below because the rewards for
                                       // levels depend on the character's level.
                                       for (int tab = 0; tab < ToInt(enum_EventData::Max); ++tab)
                                           if (EventDots::NeedEvent_Badge(enum_EventData{tab})) return true;
                                       return false;
                                   },
                               .Also = {Refresh::Level}}};
// The array is there so that its initialisers run at start-up and add the handlers; each asks for
// the badges of the event window to be refreshed.
static const int eventsChange[] = {
    Notices::Of(BadgeNews::MemberAttendance).Add([] { News::Tell(Refresh::Badges, enum_UICon::UICon_Event); }),
    Notices::Of(BadgeNews::RequestsChanged).Add([] { News::Tell(Refresh::Badges, enum_UICon::UICon_Event); }),
};
