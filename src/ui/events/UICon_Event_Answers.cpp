// Passes the server's answers about events to the pages that show them.
#include "ui/events/UICon_Event.h"

#include "protocol/enums/EventActions.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceClaims.h"
#include "ui/events/AttendancePage.h"
#include "ui/events/BettingEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/events/YutnoriManager.h"

// Defined here and not in the header because its calls are in this file, where the page classes
// are complete. The values must fit the parameters of the operation.
template <typename Page, typename Operation, typename... Values>
void UICon_Event::ShowOn(EventPanel<Page> panel, Operation operation, Values... values) const {
    // A page that exists but is hidden gets the call too, unlike with FollowOn.
    if (const Ref<Page> page = FindEventCon(panel)) ((*page).*operation)(values...);
}

// What value means depends on type, and it goes only to operations that take it: Drawn hands it to
// DrawResult, while DrawTaken drops it.
void UICon_Event::ShowAnswer(int type, int value) {
    switch (type) {
    case EventAnswer::Payment: return; // ShowNumber updates the steps when EventNumber::PaymentTaken comes
    case EventAnswer::DrawChosen: return ShowOn(_drawEventCon, &DrawEventCon::DrawRewardSelectResult);
    case EventAnswer::Drawn: return ShowOn(_drawEventCon, &DrawEventCon::DrawResult, value);
    case EventAnswer::DrawTaken: return ShowOn(_drawEventCon, &DrawEventCon::RewardResult);
    case EventAnswer::DrawGoesOn: return ShowOn(_drawEventCon, &DrawEventCon::NextResult);
    case EventAnswer::Mission: return ShowOn(_sevenDayMissionCon, &SevenDayMissionCon::RewardResult);
    case EventAnswer::MissionPoints: return ShowOn(_sevenDayMissionCon, &SevenDayMissionCon::AchieveRewardResult);
    case EventAnswer::BingoRandom:
    // Both ways of filling a field end in the same update of the board.
    case EventAnswer::BingoChoice: return ShowOn(_bingoEventCon, &BingoEventCon::UpdateBingoBoard, value);
    case EventAnswer::BingoReset: return ShowOn(_bingoEventCon, &BingoEventCon::ResetBingoBoard);
    case EventAnswer::BingoCumReward: return ShowOn(_bingoEventCon, &BingoEventCon::CumReceiveCheck, value);
    case EventAnswer::BingoLineReward: return ShowOn(_bingoEventCon, &BingoEventCon::UpdateBingoLine, value);
    case EventAnswer::PlayedTime: return ShowOn(_accessTimeCon, &AccessTimeCon::RewardResult);
    case EventAnswer::Exchange: return ShowOn(_exchangeEventCon, &ExchangeEventCon::RewardResult);
    case EventAnswer::Level: return ShowOn(_levelAttainCon, &LevelAttainCon::RewardResult);
    case EventAnswer::YutnoriPlay: return ShowOn(_yutnoriManager, &YutnoriManager::Receive_PlayResult, value);
    case EventAnswer::YutnoriRewarSelect:
        // The choice is handled first, so the progress is shown from the state that it leaves.
        ShowOn(_yutnoriManager, &YutnoriManager::Receive_SelectReward);
        return ShowOn(_yutnoriManager, &YutnoriManager::EventProgressResult);
    case EventAnswer::NPCContributionEvent:
        // The leading :: is needed because the window has a member of the same name, which hides
        // the class.
        return ShowOn(_NpcContributionEventCon, &::NpcContributionEventCon::RewardResult, value);
    // AnsweredBy finds the attendance that a type belongs to, if there is one. GetEventCon then
    // creates a missing page, where ShowOn would drop the answer. The call goes through
    // AttendancePage, so one line serves every attendance. All remaining types go to the list of
    // bonuses, which therefore gets the type besides the value.
    default:
        // The player also sees what he got when he has gone to another page meanwhile.
        if (const auto attendance = AttendanceClaims::AnsweredBy(type))
            return GetEventCon(EventPanel<AttendancePage>{*attendance})->RewardResult();
        // The gift of one of today's bonuses, whichever kinds the server has; or for the older event window.
        return ShowOn(_commonUseListCon, &CommonUseListCon::RewardResult, type, value);
    }
}

// Called for one changed number at a time. Numbers that are drawn together share a case, so
// several changes in a row simply draw the same page again.
void UICon_Event::ShowNumber(int number) {
    switch (number) {
    case EventNumber::BingosOnBoard:
    case EventNumber::BingosOnNewBoard:
    case EventNumber::Bingos:
    case EventNumber::BingoResets:
    case EventNumber::BingoTickets: return ShowOn(_bingoEventCon, &BingoEventCon::UpdateUI);
    case EventNumber::MissionCount:
    // FollowOn reaches the page only while it is the current one. A hidden page isn't touched and
    // is brought up to date when its tab is chosen.
    case EventNumber::MissionPoints: return FollowOn(enum_EventData::SevenDayMission);
    case EventNumber::HeldForExchange:
    // Going through FollowOn keeps the rule in PageOf that an exchange page isn't reopened while
    // its request is pending.
    case EventNumber::Exchanged: return FollowOn(enum_EventData::Exchange);
    case EventNumber::HeldForDraw: return ShowOn(_drawEventCon, &DrawEventCon::UpadateUI);
    case EventNumber::HeldForRoulette: return ShowOn(_RouletteEventCon, &::RouletteEventCon::UpdateTextRemainTryItem);
    case EventNumber::Paid:
    // A taken payment step shows up here, as ShowAnswer leaves it to this number.
    case EventNumber::PaymentTaken: return ShowOn(_accumulatePaymentCon, &AccumulatePaymentCon::UpdateInfo);
    case EventNumber::BoardLaps: return ShowOn(_yutnoriManager, &YutnoriManager::CompleteLap);
    case EventNumber::BoardThrows:
    case EventNumber::BoardMoreThrows: return ShowOn(_yutnoriManager, &YutnoriManager::EventProgressResult);
    case EventNumber::BoardStation: return; // the piece moves later, when the sticks have been shown
    case EventNumber::RockPaperScissors: return ShowOn(_RockPaperScissorsEventCon, &BettingEventCon::ReceiveShopPoint);
    default: return; // no page shows the other numbers at once
    }
}
