// Passes the server's answers about events to the pages that show them.
#include "ui/events/UICon_Event.h"

#include "protocol/enums/EventActions.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/BingoEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/DrawEventCon.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/events/RouletteEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/events/SevenDaysAttendanceEventCon.h"
#include "ui/events/YutnoriManager.h"

static void ShowBingo(BingoEventCon& page, int answer, int index) {
    if (answer == EventAnswer::BingoReset)
        page.ResetBingoBoard();
    else if (answer == EventAnswer::BingoCumReward)
        page.CumReceiveCheck(index);
    else if (answer == EventAnswer::BingoLineReward)
        page.UpdateBingoLine(index);
    else
        page.UpdateBingoBoard(index);
    page.UpdateUI();
}

void UICon_Event::ShowAnswer(int type, int value) {
    switch (type) {
    case EventAnswer::Payment: return; // ShowNumber updates the steps when EventNumber::PaymentTaken comes
    case EventAnswer::DrawChosen: return drawEventCon()->DrawRewardSelectResult();
    case EventAnswer::Drawn: return drawEventCon()->DrawResult(value);
    case EventAnswer::DrawTaken: return drawEventCon()->RewardResult();
    case EventAnswer::DrawGoesOn: return drawEventCon()->NextResult();
    case EventAnswer::Mission: return sevenDayMissionCon()->RewardResult();
    case EventAnswer::MissionPoints: return sevenDayMissionCon()->AchieveRewardResult();
    case EventAnswer::BingoRandom:
    case EventAnswer::BingoChoice:
    case EventAnswer::BingoReset:
    case EventAnswer::BingoCumReward:
    case EventAnswer::BingoLineReward: return ShowBingo(*bingoEventCon(), type, value);
    case EventAnswer::Welcome:
    case EventAnswer::Return: return newOrReturnMemberAttendCon()->RewardResult();
    case EventAnswer::PlayedTime: return accessTimeCon()->RewardResult();
    case EventAnswer::Exchange: return exchangeEventCon()->RewardResult(value);
    case EventAnswer::Fortnight: return attendanceEventCon()->RewardResult();
    case EventAnswer::Level: return levelAttainCon()->RewardResult();
    case EventAnswer::YutnoriPlay: return yutnoriManager()->Receive_PlayResult(value);
    case EventAnswer::YutnoriRewarSelect:
        yutnoriManager()->Receive_SelectReward(value);
        return yutnoriManager()->EventProgressResult();
    case EventAnswer::Week: return sevenDaysAttendanceEventCon()->RewardResult();
    case EventAnswer::NPCContributionEvent: return NpcContributionEventCon()->RewardResult(value);
    default: // the gift of one of today's bonuses, whichever kinds the server has; or for the older event window
        if (_commonUseListCon) _commonUseListCon->RewardResult(type, value);
    }
}

// A page that doesn't exist yet isn't created for this, since it shows the new numbers when it opens.
void UICon_Event::ShowNumber(int number) {
    switch (number) {
    case EventNumber::BingosOnBoard:
    case EventNumber::BingosOnNewBoard:
    case EventNumber::Bingos:
    case EventNumber::BingoResets:
    case EventNumber::BingoTickets:
        if (_bingoEventCon) _bingoEventCon->UpdateUI();
        return;
    case EventNumber::Exchanged:
        if (_exchangeEventCon) _exchangeEventCon->UpdateUI();
        return;
    case EventNumber::HeldForDraw:
        if (_drawEventCon) _drawEventCon->UpadateUI();
        return;
    case EventNumber::HeldForRoulette:
        if (_RouletteEventCon) _RouletteEventCon->UpdateTextRemainTryItem();
        return;
    case EventNumber::Paid:
    case EventNumber::PaymentTaken:
        if (_accumulatePaymentCon) _accumulatePaymentCon->UpdateInfo();
        return;
    case EventNumber::BoardLaps:
        if (_yutnoriManager) _yutnoriManager->CompleteLap();
        return;
    case EventNumber::BoardThrows:
    case EventNumber::BoardMoreThrows:
        if (_yutnoriManager) _yutnoriManager->EventProgressResult();
        return;
    case EventNumber::BoardStation: return; // the piece moves later, when the sticks have been shown
    default: return;                        // no page shows the other numbers at once
    }
}
