// Changes of single events: progress, and rewards that the player has taken.
#include "handlers/events/EventPackets.h"

#include "game/News.h"
#include "game/Notices.h"
#include "game/records/EventRecords.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "ui/events/AttendanceClaims.h"
#include "ui/events/CommonHunt.h"
#include "ui/events/EventAnswers.h"
#include "ui/events/EventPages.h"

namespace {
using Kind = enum_EventData;

void CheckBadges() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
}

// An index without a step changes nothing. The dictionary is const, but the steps are reached
// through pointers, so they can still be marked.
template <typename Event>
void MarkTaken(const Dictionary<int, std::shared_ptr<Event>>& steps, int index) {
    if (const auto step = steps.Get(index)) step->bReward = true;
}

// day: counted from 0.
void TakeDay(Kind attendance, int day) {
    // Empty if the event isn't running, for instance when a newer list has come without it. The
    // answer then changes nothing.
    const auto days = EventPages::Running<AttendanceEvent>(attendance);
    if (!days) return;
    if (attendance == Kind::NewOrReturnMemberAttend) days->Reached |= 1; // claiming also means to take part
    // One bit for each day: taking day 3 adds 8, so 3 (days 0 and 1) becomes 11. The test for a
    // reward comes first, because a day outside the attendance must not reach the shift.
    if (AttendanceClaims::RewardsOf(attendance).Contains(day)) days->Taken |= 1u << day;
}
void TakeForLevel(int step) {
    const auto event = EventPages::Running<LevelEvent>(Kind::LevelUp);
    if (!event) return;
    // The first claim settles whose levels count. A value other than Nobody stays as it is.
    if (event->WhoseLevels == LevelsOf::Nobody) event->WhoseLevels = LevelsOf::This;
    MarkTaken(Game().dic_Event_Level, step);
}
// goodsCnt: how many things the player still has to exchange.
void CountExchange(int number, int goodsCnt) {
    const auto collected = EventPages::Running<ExchangeEvent>(Kind::Exchange);
    const auto product = Game().dic_Event_Exchange.Get(number);
    // Both are needed before anything changes, so that the count of the product and the goods left
    // don't drift apart.
    if (!collected || !product) return;
    // The wrapper is a temporary, but Exchanged leads into the kept product, so the new count
    // stays. It goes up by one for each answer.
    ++ExchangeProduct{*product}.Exchanged;
    // The server sends what is left, so it replaces the number and nothing is subtracted here.
    collected->Held = goodsCnt;
}
// Also called with -1 after a lap, which takes the choice back.
void ChooseForLap(int i32SelectKey) {
    if (const auto& board = Game().YutnoriEventData_) board->_i32SelectReward = i32SelectKey;
}
// reward: the number of a goal or of a place.
void TakeFromHunt(int reward) {
    // The answer has just the number of the reward. Its row in the table tells the contribution
    // type, which OwnReward needs as well to find the player's entry.
    const auto* row =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfo.Get(reward);
    if (!row) return;
    if (stEventReward* own = CommonHunt::OwnReward(NPCContributionType{row->iContribution_Type}, reward))
        own->i32RewardState = HuntReward::Claimed;
}
// Several of today's bonuses can be of one kind. They have one gift together.
void TakeGiftOfToday(int kind) {
    // Goes on after a hit: with the kinds 3, 5 and 3, a gift of kind 3 marks the first and the
    // last. A kind that nobody has changes nothing, which matters because ReceiveEvent passes on
    // whatever type it doesn't know.
    for (const auto& event : Game().list_Event_Buff)
        if (const BonusOfToday bonus{*event}; bonus.Kind == kind) bonus.GiftTaken = 1;
}

void BeginNewBingo() {
    const GameMain& game = Game();
    const BingoEvent bingo{*game.event_NewYearBingo};
    // Only the count of this board starts again. The count over all boards and the rewards for it
    // stay, which is why dic_Event_NewYearBingoCum isn't in the loop below.
    bingo.i32Bingo_Count = 0;
    for (const auto* steps : {&game.dic_Event_NewYearBingoCell, &game.dic_Event_NewYearBingoLine})
        for (const auto& [place, step] : *steps) step->bReward = false;
}

// --- The draw event

void OpenLot(const DrawEvent& draw, int place, int content) {
    // Looked up before anything changes: a content that the table doesn't have opens no lot and
    // costs no ticket.
    const auto* lot = TextDataHolder::GetTextData_DrawEventInfo().Find(content);
    if (!lot) return;
    Game().dic_Event_Draw.Set(place, content);
    --draw.Tickets;
    // Other contents leave the state alone, so the player can go on drawing on this floor.
    if (lot->IsPrize()) draw.State = DrawFloor::Won;
}
// The next floor starts with no reward chosen and its lots closed. The tickets aren't touched, so
// what is left carries over.
void GoToNextFloor(const DrawEvent& draw) {
    ++draw.Floor;
    draw.State = DrawFloor::Drawing;
    draw.Reward = 0;
    auto& lots = Game().dic_Event_Draw;
    // Only the contents are set back to 0. The keys are there already, so the number of places
    // stays the same.
    for (const int lot : lots.Keys()) lots.Set(lot, 0);
}
} // namespace

// What was taken or done is noted here, for all events and whether or not a window shows them.
void EventPackets::ReceiveEvent(const SP_Event& packet) {
    // A refused request ends here: nothing is marked as taken, and no window gets an answer to
    // show.
    if (TellIfRefused(packet.iResult)) return;
    const GameMain& game = Game();
    // `claimed` is what the request left in networkMain, `value` is what the server answers. Each
    // type decides which of them names the reward, and Exchange and Drawn need both. So
    // iEventRewardOrder must still belong to the request that is being answered.
    const int claimed = game.networkMain->iEventRewardOrder, value = packet.iValue;
    const auto draw = EventPages::Running<DrawEvent>(Kind::Draw);
    switch (packet.iType) {
    case EventAnswer::PlayedTime:
        // A list and not a dictionary, so the index has to be tested before it is used.
        if (const auto& steps = game.list_Event_AccessTime_Reward; steps.Has(claimed)) steps[claimed]->bReward = true;
        break;
    case EventAnswer::Level: TakeForLevel(claimed); break;
    case EventAnswer::Exchange: CountExchange(claimed, value); break;
    case EventAnswer::NPCContributionEvent: TakeFromHunt(value); break;
    case EventAnswer::YutnoriRewarSelect: ChooseForLap(value); break;
    case EventAnswer::BingoReset: BeginNewBingo(); break;
    case EventAnswer::BingoRandom:
    // Whether the cell was drawn or chosen, the server names it, so `claimed` isn't used.
    case EventAnswer::BingoChoice: MarkTaken(game.dic_Event_NewYearBingoCell, value); break;
    case EventAnswer::BingoLineReward: MarkTaken(game.dic_Event_NewYearBingoLine, value); break;
    case EventAnswer::BingoCumReward: MarkTaken(game.dic_Event_NewYearBingoCum, value); break;
    case EventAnswer::Mission: MarkTaken(game.dic_Event_SevenDayMission, claimed); break;
    case EventAnswer::MissionPoints: MarkTaken(game.dic_Event_SevenDayMissionAchieve, claimed); break;
    case EventAnswer::DrawChosen:
        if (draw) draw->Reward = static_cast<uint32_t>(claimed);
        break;
    case EventAnswer::Drawn:
        // The player has picked the place, and the server tells what lay there.
        if (draw) OpenLot(*draw, claimed, value);
        break;
    case EventAnswer::DrawTaken:
        if (draw) draw->State = DrawFloor::Received;
        break;
    case EventAnswer::DrawGoesOn:
        if (draw) GoToNextFloor(*draw);
        break;
    case EventAnswer::Payment: // EventNumber::PaymentTaken tells it
    case EventAnswer::Package: // the older window knows which step it has claimed
    case EventAnswer::TakePart:
    case EventAnswer::YutnoriPlay: break;
    default:
        // Attendances are tried first. Only a type that belongs to none of them is taken for the
        // kind of a bonus.
        if (const auto attendance = AttendanceClaims::AnsweredBy(packet.iType))
            TakeDay(*attendance, claimed);
        else
            TakeGiftOfToday(packet.iType); // whichever kinds the server has
    }
    // Comes after the switch, so that the windows find the new state. It also runs for the types
    // that change nothing above.
    EventAnswers::Show(packet.iType, value);
    CheckBadges();
}

// --- Progress

namespace {
// Goals of the events that EventState has no more: nothing fills these lists, so this is always null.
int* PlaceInOlderEvents(int number, uint32_t key) {
    using namespace OlderEventNumber;
    const GameMain& game = Game();
    std::shared_ptr<EventData_3> goal;
    if (number >= FirstPayment && number <= LastPayment) goal = game.dic_Event_Charge.Get(key);
    if ((number >= FirstMission && number <= LastMission) || number == AnotherMission)
        goal = game.dic_Event_Mission.Get(key);
    if (number == Points) goal = game.event_GoalMileage;
    return goal ? &DayMission{*goal}.Reached : nullptr;
}

// Where this EventNumber is kept; null if its event isn't running, and for numbers that no single place keeps. key: the
// mission or the like that it belongs to.
int* PlaceOf(int number, uint32_t key) {
    GameMain& game = Game();
    // A view of the kept event: the addresses returned below lead into that event and not into
    // this local. The next event list replaces the event, so a caller has to use the pointer at
    // once and not keep it.
    const BingoEvent bingo{*game.event_NewYearBingo};
    const auto& board = game.YutnoriEventData_;
    switch (number) {
    // Two numbers of the server, but one counter: whichever comes last is what stays.
    case EventNumber::BingosOnBoard:
    case EventNumber::BingosOnNewBoard: return &bingo.i32Bingo_Count;
    case EventNumber::Bingos: return &bingo.i32Bingo_Accumulate_Count;
    case EventNumber::BingoResets: return &bingo.i32Bingo_Reset_Count;
    case EventNumber::BingoTickets: return &bingo.i32Earn_Ticket_Count;
    case EventNumber::BoardLaps: return board ? &board->_i32Completed : nullptr;
    case EventNumber::BoardThrows: return board ? &board->_i32BasicChallenge : nullptr;
    case EventNumber::BoardMoreThrows: return board ? &board->_i32AddChallenge : nullptr;
    case EventNumber::BoardStation: return board ? &board->_i32Progress : nullptr;
    case EventNumber::PaymentWaits: return &game._i32_accumulatePayment_CheckBadge;
    case EventNumber::Paid:
        // Each address of this sort exists only while its event is running. Otherwise null tells
        // the caller to drop the number.
        if (const auto payment = EventPages::Running<PaymentEvent>(Kind::AccumulatePayment)) return &payment->Paid;
        return nullptr;
    case EventNumber::HeldForDraw:
        if (const auto draw = EventPages::Running<DrawEvent>(Kind::Draw)) return &draw->Tickets;
        return nullptr;
    case EventNumber::HeldForRoulette:
        if (const auto roulette = EventPages::Running<RouletteEvent>(Kind::Roulette)) return &roulette->Beads;
        return nullptr;
    case EventNumber::HeldForExchange:
        if (const auto exchange = EventPages::Running<ExchangeEvent>(Kind::Exchange)) return &exchange->Held;
        return nullptr;
    case EventNumber::Exchanged:
        // Here the key picks the product, and for MissionCount below it picks the mission. The
        // other numbers above have one place and ignore it.
        if (const auto product = game.dic_Event_Exchange.Get(static_cast<int>(key)))
            return &ExchangeProduct{*product}.Exchanged;
        return nullptr;
    case EventNumber::MissionPoints:
        if (const auto days = EventPages::Running<SevenDaysEvent>(Kind::SevenDayMission)) return &days->Points;
        return nullptr;
    case EventNumber::MissionCount:
        if (const auto mission = game.dic_Event_SevenDayMission.Get(static_cast<int>(key)))
            return &DayMission{*mission}.Reached;
        return nullptr;
    default: return PlaceInOlderEvents(number, key);
    }
}

// Sets the progress to the goal instead of adding to it. A mission at 2 of 5 goes to 5, and a
// repeated message leaves it there. An unknown key is ignored.
void CompleteMission(int key) {
    if (const auto known = Game().dic_Event_SevenDayMission.Get(key)) {
        const DayMission mission{*known};
        mission.Reached = mission.Goal;
    }
}
} // namespace

void EventPackets::ReceiveEventProcess(const SP_Event_Process& packet) {
    const GameMain& game = Game();
    const int value = packet.iVar, key = static_cast<int>(packet.uEUnique);
    // The server sends totals, so the value replaces the old one. PaymentTaken and
    // RockPaperScissors aren't among the cases of PlaceOf and are stored by the switch below.
    if (int* const place = PlaceOf(packet.iType, packet.uEUnique)) *place = value;
    // What else changes with the number:
    switch (packet.iType) {
    // The new total is already in Points. The key names the mission that gave them.
    case EventNumber::MissionPoints: CompleteMission(key); break; // the points come from it
    case EventNumber::PaymentTaken:
        // Both the step and its event must be known. The value is a result and not a flag: 0 gives
        // true, while 1 gives false and so opens the step again.
        if (const auto step = game.dic_Event_AccumulatePayment.Get(key);
            step && game.dic_Event.Contains(Kind::AccumulatePayment))
            step->bReward = value == 0; // 0: the reward was paid
        break;
    case EventNumber::BoardLaps: // the player chooses another reward for the next lap
        // The number of laps was written through PlaceOf above; what is left is to forget the
        // reward that was chosen for the lap before.
        ChooseForLap(-1);
        break;
    case EventNumber::RockPaperScissors:
        // The points are stored as an unsigned number, so they are written here and not through
        // the int pointer of PlaceOf.
        if (const auto match = EventPages::Running<MatchEvent>(Kind::RockPaperScissors))
            match->iCurChallenge_myPoint = static_cast<uint32_t>(value);
        break;
    default: break;
    }
    // As in ReceiveEvent, the windows are told after the numbers have changed, also when no place
    // was found for one.
    EventAnswers::ShowNumber(packet.iType);
    CheckBadges();
}

// The played time starts at 0 again, and its rewards can be taken once more.
static const int accessTimeBegins = Notices::Of(BadgeNews::AccessTimeOver).Add([] {
    GameMain& game = Game();
    const auto event = game.dic_Event.Get(Kind::AccessTime);
    // Without the event the game's own count of the time isn't reset either.
    if (!event) return;
    const PlayedTimeEvent played{*event};
    played.Seconds = 0;
    // The game's count and the moment from which it runs start again together with the seconds of
    // the event. Setting only one of them would let the old time come back in.
    game.accessTime = 0;
    game.accessTimeGetTimeStamp = game.GetTImestampNowRealTime();
    // Steps with m_byType 0 keep their mark, so they don't turn into rewards that can be taken.
    for (const auto& step : game.list_Event_AccessTime_Reward)
        if (step->m_byType != 0) step->bReward = false;
    CheckBadges();
    EventAnswers::ShowPlayedTime();
});

// Covers the two messages from the server. The reset above isn't one of them: it is hooked to the
// notice AccessTimeOver.
static const Receives<&EventPackets::ReceiveEvent, &EventPackets::ReceiveEventProcess> eventProgressMessages;
