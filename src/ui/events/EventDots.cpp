#include "ui/events/EventDots.h"

#include "engine/DateTime.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/records/Events.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/EventPages.h"
#include "ui/hud/MenuDot.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using EventPages::Running;

namespace {
const _TextData_EventInfo* ContributionRow() {
    return TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(
        _TextData_EventInfo::NpcContribution);
}

// Only the highest goal that was reached counts: a reward of a lower goal alone lights no dot.
bool SetTotalScore_Badge(NPCContributionType kind, int64_t score, const List<stEventReward>& rewards) {
    const auto* goals =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping.Find(
            ToInt(kind));
    if (!goals) return false;
    bool wasReceived = false;
    for (int i = goals->Count() - 1; i >= 0; --i) {
        const _TextData_ContributionEventInfo& goal = *(*goals)[i];
        // A goal without a reward in the server's list counts like the goal above it.
        for (const stEventReward& reward : rewards)
            if (reward.i32RewardIndex == goal.iContribution_Index)
                wasReceived = reward.i32RewardState == HuntReward::Claimed;
        if (score >= goal.iContribution_Score) return !wasReceived;
    }
    return false;
}
template <typename IsOwn>
bool SetRankingScore_Badge(const List<stHuntEventClient>& ranking, IsOwn isOwn) {
    for (const stHuntEventClient& place : ranking)
        if (isOwn(place.stScore))
            return place.stReward.i32RewardState != HuntReward::Claimed && EventDots::IsRankRewardTime_Vaild();
    return false;
}
bool CheckLoginBadge() {
    // The calendar remembers for each day whether the player has seen its stamp.
    return std::ranges::any_of(Game().dic_event_AttendReward.Values(), [](int isSeen) { return isSeen == 0; });
}
bool IsPrizeWaiting() {
    const auto draw = Running<DrawEvent>(enum_EventData::Draw);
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
               return product.Price <= collected->Held && product.IsLeft();
           });
}
// Each of today's bonuses brings a gift.
bool IsGiftWaiting() {
    const uint32_t now = Game().GetTImestampNowRealTime();
    return std::ranges::any_of(Game().list_Event_Buff, [now](const auto& bonus) {
        return BonusOfToday{*bonus}.GiftTaken == 0 && bonus->uEndTime >= now;
    });
}
bool IsBingoRewardWaiting() {
    const auto& bingo = Game().event_NewYearBingo;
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
bool LevelAttanceCheck() {
    const auto event = Running<LevelEvent>(enum_EventData::LevelUp);
    const Ref<PC> own = OwnCharacter();
    return event && event->WhoseLevels != LevelsOf::Another && own &&
           std::ranges::any_of(Game().dic_Event_Level.Values(), [&](const auto& step) {
               return step->Needs() <= own->level && !step->bReward && step->uEUnique != 0;
           });
}
bool IsDayWaiting(enum_EventData kind) {
    const auto days = Running<AttendanceEvent>(kind);
    return days && (days->Reached & ~days->Taken) != 0;
}
bool CheckFirstDays() {
    constexpr uint32_t SevenDays = 0b1111111; // a bit for each day of the event; the others don't count
    const auto days = Running<AttendanceEvent>(enum_EventData::NewOrReturnMemberAttend);
    return days && (days->ReachedOrFirst() & ~days->Taken & SevenDays) != 0;
}
} // namespace

bool EventDots::IsOwnName(const std::string& name) {
    const Ref<PC> own = OwnCharacter();
    return own && !own->userName.empty() && own->userName == name;
}
bool EventDots::IsOwnClan(uint32_t clan) {
    return clan != 0 && clan == OwnClanUnique();
}
bool EventDots::IsNpcContribution_TotalScore_BadgeValid() {
    using enum NPCContributionType;
    const GameMain& game = Game();
    return SetTotalScore_Badge(Member_Total, game._Event_NpcContibution_UserScore,
                               game._List_Event_NpcContibution_User) ||
           SetTotalScore_Badge(Server_Total, game._Event_NpcContibution_ServerScore,
                               game._List_Event_NpcContibution_Server) ||
           SetTotalScore_Badge(Munpa_Total, game._Event_NpcContibution_MunpaScore,
                               game._List_Event_NpcContibution_Munpa);
}
bool EventDots::IsNpcContribution_MemberRanking_BadgeValid() {
    return SetRankingScore_Badge(Game()._List_Event_NpnContibution_UserHuntRank,
                                 [](const auto& score) { return IsOwnName(score.wcName); });
}
bool EventDots::IsNpcContribution_MunpaRanking_BadgeValid() {
    return SetRankingScore_Badge(Game()._List_Event_NpnContibution_MunpaHuntRank,
                                 [](const auto& score) { return IsOwnClan(score.dwID); });
}
EventDots::HuntPeriod EventDots::PeriodOfHunt() {
    if (const auto event = Running(enum_EventData::NpcContribution)) {
        const auto huntEnd = static_cast<uint32_t>(HuntEvent{*event}.HuntEnd);
        if (event->uStartTime < huntEnd && huntEnd < event->uEndTime)
            return {event->uStartTime, huntEnd, event->uEndTime};
    }
    const _TextData_EventInfo* event = ContributionRow();
    return event ? HuntPeriod{event->uiStart_Time, event->uiEnd_Time2, event->uiEnd_Time} : HuntPeriod();
}
bool EventDots::IsRankRewardTime_Vaild() {
    if (!ContributionRow()) {
        Log::Error("EventInfo 231 not found");
        return false;
    }
    const auto [start, huntEnd, end] = PeriodOfHunt();
    const uint32_t now = GameMain::GetTimestamp(DateTime::UtcNow());
    Log::Info("[IsRankRewardTime_Valid] Start:{}, Now:{}, End:{}", huntEnd, now, end);
    return huntEnd <= now && now <= end;
}

bool EventDots::NeedEvent_Badge(enum_EventData tab) {
    using enum enum_EventData;
    const GameMain& game = Game();
    switch (tab) {
    case LoginCheck: return CheckLoginBadge();
    case TodaysBuff: return IsGiftWaiting();
    case AccessTime: return CheckTime_New();
    case NewOrReturnMemberAttend: return CheckFirstDays();
    case LevelUp: return LevelAttanceCheck();
    case enum_EventData::Exchange: return CanExchange();
    case Draw: return IsPrizeWaiting();
    case AccumulatePayment:
        return Running(AccumulatePayment) && game._i32_accumulatePayment_CheckBadge == PaymentReward::Waits;
    case PayBack: return IsPaybackDue();
    case SevenDayMission: return CheckEvent_SevenDayMission();
    case EventAttend:
    case SevenDaysAttend: return IsDayWaiting(tab);
    case NewYearBingo: return IsBingoRewardWaiting();
    case NpcContribution:
        return Running(NpcContribution) && ContributionRow() &&
               (IsNpcContribution_TotalScore_BadgeValid() || IsNpcContribution_MemberRanking_BadgeValid() ||
                IsNpcContribution_MunpaRanking_BadgeValid());
    default: return false;
    }
}

static const MenuDot eventDot{{.Places = {&BadgeManager_New::_obj_Badge_Event},
                               .Window = enum_UICon::UICon_Event,
                               .IsLit =
                                   [] {
                                       for (int tab = 0; tab < ToInt(enum_EventData::Max); ++tab)
                                           if (EventDots::NeedEvent_Badge(enum_EventData{tab})) return true;
                                       return false;
                                   },
                               .Also = {Refresh::Level}}};
static const int eventsChange[] = {
    Notices::Of(BadgeNews::MemberAttendance).Add([] { News::Tell(Refresh::Badges, enum_UICon::UICon_Event); }),
    Notices::Of(BadgeNews::RequestsChanged).Add([] { News::Tell(Refresh::Badges, enum_UICon::UICon_Event); }),
};
