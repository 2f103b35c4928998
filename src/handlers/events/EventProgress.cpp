// Changes of single events: progress, and rewards that the player has taken.
#include "handlers/events/EventPackets.h"

#include "game/News.h"
#include "game/Notices.h"
#include "game/records/Events.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/EventAnswers.h"

namespace {
using Kind = enum_EventData;

void CheckBadges() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

// If the event is running, calls `change` with its data as a record with named values (EventValues.h).
template <typename Named, typename Change>
void ChangeEvent(Kind kind, Change change) {
    if (const auto event = Game().dic_Event.Get(kind)) change(Named{*event});
}

template <typename Event>
void MarkTaken(const Dictionary<int, std::shared_ptr<Event>>& steps, int index) {
    if (const auto step = steps.Get(index)) step->bReward = true;
}

// The player has taken a reward of the bingo event, or has got a new board.
void TakeBingo(int answer, int index) {
    const GameMain& game = Game();
    const BingoEvent bingo{*game.event_NewYearBingo};
    switch (answer) {
    case EventClaim::BingoReset:
        bingo.i32Bingo_Count = 0;
        for (const auto* steps : {&game.dic_Event_NewYearBingoCell, &game.dic_Event_NewYearBingoLine})
            for (const auto& [place, step] : *steps) step->bReward = false;
        break;
    case EventClaim::BingoCumReward: return MarkTaken(game.dic_Event_NewYearBingoCum, index);
    case EventAnswer::BingoLineReward: return MarkTaken(game.dic_Event_NewYearBingoLine, index);
    case EventClaim::BingoRandom:
    case EventClaim::BingoChoice: return MarkTaken(game.dic_Event_NewYearBingoCell, index);
    default: break;
    }
}
// The player has taken a reward of the seven days. The answer doesn't say which one.
void TakeOfSevenDays(int answer) {
    const GameMain& game = Game();
    if (answer == EventClaim::MissionPoints)
        MarkTaken(game.dic_Event_SevenDayMissionAchieve, game.networkMain->iEventRewardOrder);
    if (answer == EventClaim::Mission) MarkTaken(game.dic_Event_SevenDayMission, game.networkMain->iEventRewardOrder);
}

// The player has chosen the reward of a floor, drawn a lot, taken the reward, or gone on to the next floor.
void TakeDraw(int answer, int drawn) { // drawn: what the lot contained
    GameMain& game = Game();
    const auto event = game.dic_Event.Get(Kind::Draw);
    if (!event) return;
    const DrawEvent draw{*event};
    const int claimed = game.networkMain->iEventRewardOrder; // the reward, or the lot
    switch (answer) {
    case EventClaim::DrawChosen: draw.Reward = static_cast<uint32_t>(claimed); break;
    case EventClaim::Drawn:
        if (const auto* lot = TextDataHolder::GetTextData_DrawEventInfo().Find(drawn)) {
            game.dic_Event_Draw.Set(claimed, drawn);
            --draw.Tickets;
            if (lot->iDrawEvent_Prize == 1) draw.State = DrawFloor::Won;
        }
        break;
    case EventClaim::DrawTaken: draw.State = DrawFloor::Received; break;
    case EventClaim::DrawGoesOn:
        ++draw.Floor;
        draw.State = DrawFloor::Drawing;
        draw.Reward = 0;
        for (const int lot : game.dic_Event_Draw.Keys()) game.dic_Event_Draw.Set(lot, 0);
        break;
    default: break;
    }
}

// The player has completed a mission, and now has so many points.
void CountMission(int mission, int points) {
    const auto event = Game().dic_Event.Get(Kind::SevenDayMission);
    if (!event) return;
    const SevenDaysEvent days{*event};
    days.Points = points;
    if (const auto known = Game().dic_Event_SevenDayMission.Get(mission)) {
        const DayMission done{*known};
        done.Reached = done.Goal;
    }
}
void SetBoardGame(int YutnoriEventData::*number, int value) {
    if (const auto& board = Game().YutnoriEventData_) board.get()->*number = value;
}
} // namespace

void EventPackets::ReceiveEvent(const SP_Event& packet) {
    if (TellIfRefused(packet.iResult)) return;
    TakeBingo(packet.iType, packet.iValue);
    TakeOfSevenDays(packet.iType);
    TakeDraw(packet.iType, packet.iValue);
    EventAnswers::Show(packet.iType, packet.iValue);
    CheckBadges();
}

void EventPackets::ReceiveEventProcess(const SP_Event_Process& packet) {
    GameMain& game = Game();
    const int value = packet.iVar;
    const uint32_t key = packet.uEUnique;
    const BingoEvent bingo{*game.event_NewYearBingo};
    switch (packet.iType) {
    case EventNumber::MissionCount:
        if (const auto known = game.dic_Event_SevenDayMission.Get(static_cast<int>(key))) {
            const DayMission mission{*known};
            mission.Reached = value;
        }
        break;
    case EventNumber::MissionPoints: CountMission(static_cast<int>(key), value); break;
    case EventNumber::BingosOnBoard:
    case EventNumber::BingosOnNewBoard: bingo.i32Bingo_Count = value; break;
    case EventNumber::Bingos: bingo.i32Bingo_Accumulate_Count = value; break;
    case EventNumber::BingoResets: bingo.i32Bingo_Reset_Count = value; break;
    case EventNumber::BingoTickets: bingo.i32Earn_Ticket_Count = value; break;
    case EventNumber::HeldForExchange:
        ChangeEvent<ExchangeEvent>(Kind::Exchange, [&](auto exchange) { exchange.Held = value; });
        break;
    case EventNumber::Exchanged:
        if (const auto product = game.dic_Event_Exchange.Get(static_cast<int>(key))) {
            const ExchangeProduct offer{*product};
            offer.Exchanged = value;
        }
        break;
    case EventNumber::HeldForDraw: ChangeEvent<DrawEvent>(Kind::Draw, [&](auto draw) { draw.Tickets = value; }); break;
    case EventNumber::HeldForRoulette:
        ChangeEvent<RouletteEvent>(Kind::Roulette, [&](auto roulette) { roulette.Beads = value; });
        break;
    case EventNumber::Paid:
        ChangeEvent<PaymentEvent>(Kind::AccumulatePayment, [&](auto payment) { payment.Paid = value; });
        break;
    case EventNumber::PaymentTaken:
        if (const auto step = game.dic_Event_AccumulatePayment.Get(static_cast<int>(key));
            step && game.dic_Event.Contains(Kind::AccumulatePayment))
            step->bReward = value == 0; // 0: the reward was paid
        break;
    case EventNumber::PaymentWaits: game._i32_accumulatePayment_CheckBadge = value; break;
    case EventNumber::BoardLaps:
        SetBoardGame(&YutnoriEventData::_i32Completed, value);
        SetBoardGame(&YutnoriEventData::_i32SelectReward, -1); // the player chooses another one for the next lap
        break;
    case EventNumber::BoardThrows: SetBoardGame(&YutnoriEventData::_i32BasicChallenge, value); break;
    case EventNumber::BoardMoreThrows: SetBoardGame(&YutnoriEventData::_i32AddChallenge, value); break;
    case EventNumber::BoardStation: SetBoardGame(&YutnoriEventData::_i32Progress, value); break;
    case EventNumber::RockPaperScissors: EventAnswers::ShowMatchPoints(packet); break;
    default: CountInOlderEvents(packet.iType, key, value); break;
    }
    EventAnswers::ShowNumber(packet.iType);
    CheckBadges();
}

// The played time starts at 0 again, and its rewards can be taken once more.
static const int accessTimeBegins = Notices::Of(BadgeNews::AccessTimeOver).Add([] {
    GameMain& game = Game();
    const auto event = game.dic_Event.Get(Kind::AccessTime);
    if (!event) return;
    const PlayedTimeEvent played{*event};
    played.Seconds = 0;
    game.accessTime = 0;
    game.accessTimeGetTimeStamp = game.GetTImestampNowRealTime();
    for (const auto& step : game.list_Event_AccessTime_Reward)
        if (step->m_byType != 0) step->bReward = false;
    CheckBadges();
    EventAnswers::ShowPlayedTime();
});

static const Receives<&EventPackets::ReceiveEvent, &EventPackets::ReceiveEventProcess> eventProgressMessages;
