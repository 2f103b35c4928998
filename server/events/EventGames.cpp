// The games among the events: the bingo, rock, paper, scissors, the roulette and the board game.
#include "server/events/Events.h"

#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"
#include "server/items/Bag.h"

namespace Server {

// Runs four games for a player: bingo, rock-paper-scissors, a roulette and a board game with
// thrown sticks. Their progress lies in states that the hero keeps by type, and those marked
// EventsLast hold the share of a day. The Tell functions copy these states into the event list
// that the client shows. Requests for the bingo and the board come as event claims, those for the
// match and the roulette in packets of their own. MatchOf and BoardOf hand out the day's share on
// the way, so code that needs a Match or a Board has to go through them.
static List<int> ClaimsOf(std::initializer_list<enum_EventType> types) {
    List<int> claims;
    for (const enum_EventType type : types) claims.Add(static_cast<int>(type));
    return claims;
}

// --- The bingo: whole rows, columns and diagonals of five give rewards

struct Bingo {
    // With a side of 5 there are 25 cells and 12 lines: five rows, five columns and two diagonals.
    static constexpr int Side = 5, Cells = Side * Side, Lines = 2 * Side + 2;
    std::array<bool, Cells> Marked{};
    // A line is set here once its reward was given, so that marking further cells doesn't pay it
    // again. A reset clears it, and the same line can then pay on the new board.
    std::array<bool, Lines> Done{};  // lines of this board
    // The index is one less than the number of bingos: Taken[2] is the reward for three. It
    // outlives a reset, as does All.
    std::array<bool, Lines> Taken{}; // rewards for one, two, three and more bingos on all boards
    // OnBoard counts the lines of this board and falls to 0 with a reset. All goes on over the
    // boards of a round.
    int OnBoard = 0, All = 0, Resets = 0;

    // The rows come first, then the columns and both diagonals.
    static int CellOf(int line, int place) {
        constexpr int Down = 2 * Side; // the diagonal that begins in the first cell
        if (line < Side) return CellAt(line, place);
        if (line < Down) return CellAt(place, line - Side);
        return line == Down ? CellAt(place, place) : CellAt(place, Side - 1 - place);
    }
    static int CellAt(int row, int column) { return row * Side + column; }
    bool IsWhole(int line) const {
        for (int place = 0; place < Side; ++place)
            if (!Marked[static_cast<size_t>(CellOf(line, place))]) return false;
        return true;
    }
};
struct BingoTickets { // of a day; the board takes several
    static constexpr Lasts Kept = EventsLast;
    bool AreGiven = false;
};
static constexpr int MostResets = 3;
static int BingoTicket(const GameServer& server, bool isForAny) { // for any cell, or for a chosen one
    return server.world.Define(isForAny ? "BingoRandomID" : "BingoChoiceID");
}

static EventInfo_2 RewardOfCell(const GameServer& server, const Session& session, int cell) {
    constexpr int Kinds = 10;
    // The 25 cells share ten rewards by their last digit: cells 3, 13 and 23 ask for the same one.
    return RewardOf(server, session, cell % Kinds);
}
static EventInfo_2 RewardOfLine(const GameServer& server, const Session& session, int line) {
    constexpr int BehindCells = 14;
    return RewardOf(server, session, BehindCells + line);
}
// For the number of all of them.
static EventInfo_2 RewardOfBingos(const GameServer& server, const Session& session, int place) {
    constexpr int BehindLines = 21;
    return RewardOf(server, session, BehindLines + place);
}

static void TellBingo(GameServer& server, Session& session, SP_EventList& list) {
    constexpr int RandomTickets = 12, ChoiceTickets = 5;
    Bingo& own = session.Playing->Self->Of<Bingo>();
    // A round ends when the rewards for one to twelve bingos are all taken. The board, the counts
    // and the resets then begin anew, but only when the page is told again, so the claim that took
    // the last reward leaves the board as it was. The day's tickets are a state of their own and
    // don't come a second time with the new round.
    if (std::ranges::all_of(own.Taken, std::identity())) own = {}; // the next round
    BingoTickets& tickets = session.Playing->Self->Of<BingoTickets>();
    if (JoinsFeasts(server, session) && !tickets.AreGiven) {
        // Set before the tickets are given, so the page can be told many times a day and gives
        // them once.
        tickets.AreGiven = true;
        GiveThings(server, session, BingoTicket(server, true), RandomTickets);
        GiveThings(server, session, BingoTicket(server, false), ChoiceTickets);
    }
    const EventInfo_1 event = Running(server, EventId::Bingo);
    list.m_NewYearBingoInfo.uEUnique = event.uEUnique;
    list.m_NewYearBingoInfo.uStartTime = event.uStartTime;
    list.m_NewYearBingoInfo.uEndTime = event.uEndTime;
    list.m_NewYearBingoInfo.iVar1 = RandomTickets + ChoiceTickets;
    list.m_NewYearBingoInfo.iRewardVar1 = RandomTickets + ChoiceTickets;
    list.m_NewYearBingoInfo.iVar2 = own.OnBoard;
    list.m_NewYearBingoInfo.iVar3 = own.Resets;
    list.m_NewYearBingoInfo.iVar4 = own.All;
    list.m_NewYearBingoInfo.iRewardVar2 = MostResets;
    for (int i = 0; i < Bingo::Cells; ++i) {
        list.m_NewYearBingoCellInfo[i] = RewardOfCell(server, session, i);
        // Must follow the line above, which overwrites the whole entry, this flag included. The
        // same holds for the lines and the cumulative rewards below.
        list.m_NewYearBingoCellInfo[i].bReward = own.Marked[static_cast<size_t>(i)];
    }
    for (int i = 0; i < Bingo::Lines; ++i) {
        list.m_NewYearBingoLineInfo[i] = RewardOfLine(server, session, i);
        list.m_NewYearBingoLineInfo[i].bReward = own.Done[static_cast<size_t>(i)];
        list.m_NewYearBingoCumuInfo[i] = RewardOfBingos(server, session, i);
        // How many bingos the reward needs. It has to agree with the check in TakeRewardOfBingos,
        // where place 0 needs one bingo.
        list.m_NewYearBingoCumuInfo[i].iVar3 = i + 1;
        list.m_NewYearBingoCumuInfo[i].bReward = own.Taken[static_cast<size_t>(i)];
    }
}
static void ResetBingo(const GameServer& server, Session& session, Bingo& own) {
    const int needed = server.world.Define("BingoChangeCount");
    // The player needs enough lines on this board, by a number from the world's defines, and may
    // not have used up his three resets.
    if (own.OnBoard < needed || own.Resets >= MostResets) return RefuseEvent(session);
    // Only what belongs to the board is cleared. All and Taken stay, so bingos of earlier boards
    // still count towards the cumulative rewards.
    own.Marked = {};
    own.Done = {};
    own.OnBoard = 0;
    AnswerEvent(session, static_cast<int>(enum_EventType::BingoReset));
    TellProgress(session, EventNumber::BingoResets, ++own.Resets);
}
static void TakeRewardOfBingos(GameServer& server, Session& session, Bingo& own, int place) {
    // Places count from 0 and bingos from 1: with three bingos places 0, 1 and 2 can be taken, and
    // place 3 isn't reached. The range is checked first, because the place comes from the request
    // and is an index into Taken.
    if (place < 0 || place >= Bingo::Lines || own.All <= place) return RefuseEvent(session, NotReached);
    // Marks the reward as taken and learns in the same step whether it was taken before.
    if (std::exchange(own.Taken[static_cast<size_t>(place)], true)) return RefuseEvent(session, AlreadyTaken);
    GiveEventReward(server, session, RewardOfBingos(server, session, place));
    AnswerEvent(session, static_cast<int>(enum_EventType::BingoCumReward), place);
}
// Draws until it hits a free cell, which gives the free ones equal chances. There must be at least
// one, or the loop wouldn't end; MarkCell makes sure of that before it calls.
static int AnyFreeCell(GameServer& server, const Bingo& own) {
    while (true) {
        const int cell = server.chance.Range(0, Bingo::Cells - 1);
        if (!own.Marked[static_cast<size_t>(cell)]) return cell;
    }
}
static void MarkCell(GameServer& server, Session& session, Bingo& own, enum_EventType how, int chosen) {
    using enum enum_EventType;
    // Has to come before AnyFreeCell, which needs a free cell to return.
    if (std::ranges::all_of(own.Marked, std::identity())) return RefuseEvent(session);
    const bool isRandom = how == BingoRandom;
    // With a random ticket the cell in the request is ignored.
    const int cell = isRandom ? AnyFreeCell(server, own) : chosen;
    if (cell < 0 || cell >= Bingo::Cells) return RefuseEvent(session);
    if (own.Marked[static_cast<size_t>(cell)]) return RefuseEvent(session, AlreadyTaken);
    // The last of the checks, so a refused request costs no ticket. The kind of ticket follows
    // from the kind of request.
    if (!Spend(*session.Playing, BingoTicket(server, isRandom), 1)) return RefuseEvent(session, TooFew);
    own.Marked[static_cast<size_t>(cell)] = true;
    GiveEventReward(server, session, RewardOfCell(server, session, cell));
    AnswerEvent(session, static_cast<int>(how), cell);
    for (int line = 0; line < Bingo::Lines; ++line) {
        bool& isDone = own.Done[static_cast<size_t>(line)];
        if (!own.IsWhole(line) || isDone) continue;
        isDone = true;
        GiveEventReward(server, session, RewardOfLine(server, session, line));
        AnswerEvent(session, static_cast<int>(BingoLineReward), line);
        TellProgress(session, EventNumber::BingosOnBoard, ++own.OnBoard);
        TellProgress(session, EventNumber::Bingos, ++own.All);
    }
}
static void PlayBingo(GameServer& server, Session& session, const CP_Event& request) {
    Bingo& own = session.Playing->Self->Of<Bingo>();
    const enum_EventType type{request.iEventType};
    if (type == enum_EventType::BingoReset) return ResetBingo(server, session, own);
    if (type == enum_EventType::BingoCumReward) return TakeRewardOfBingos(server, session, own, request.iRewardOrder);
    // Whatever is neither a reset nor a cumulative reward ends up here. A further claim type for
    // the bingo needs a branch of its own above, or it would mark a cell.
    MarkCell(server, session, own, type, request.iRewardOrder);
}
static const RunningEvent bingo({TellBingo,
                                 ClaimsOf({enum_EventType::BingoRandom, enum_EventType::BingoChoice,
                                           enum_EventType::BingoReset, enum_EventType::BingoCumReward}),
                                 PlayBingo});

// --- Rock, paper, scissors

struct Match { // goes on until its reward is taken
    // Points is the whole sum that can be spent, the paid ones included. Wins is the current
    // streak.
    int Points = 0, Wins = 0;
    // After a defeat IsPlaying stays true until the player ends the match and takes the reward for
    // no wins.
    bool IsPlaying = false, IsLost = false;
    int Paid = 0; // of the points; these don't end with the day, and are used up last
};
struct MatchPoints { // of a day
    static constexpr Lasts Kept = EventsLast;
    bool AreGiven = false;
};
static Match& MatchOf(const Session& session) {
    constexpr int DailyPoints = 300;
    Hero& hero = *session.Playing->Self;
    Match& own = hero.Of<Match>();
    // Spending lowers Points alone, and here Paid is cut to what is left. From 300 daily and 100
    // paid points, seven matches at 50 leave 50, so Paid becomes 50 and the next day begins with
    // 350. This must come before the refill: with the old Paid the next day would begin with 400
    // and return points already spent.
    own.Paid = std::min(own.Paid, own.Points);
    MatchPoints& today = hero.Of<MatchPoints>();
    // Replaces the sum and doesn't add to it, so unused daily points lapse while the paid ones are
    // carried over.
    if (!today.AreGiven) own.Points = DailyPoints + own.Paid;
    today.AreGiven = true;
    return own;
}
// MostWins also sets the size of the reward table, which has an entry for each number of wins from
// 0 to 10.
static constexpr int MatchPrice = 50, MostWins = 10, LeastLevel = 1;

// Each win makes it better: who goes on plays with what he has.
static EventInfo_2 RewardForWins(int wins) {
    // The first entry is for no wins, which EndMatch pays only after a defeat. The number of wins
    // is used as an index unchecked, so it must stay within 0 and MostWins; Throw sees to that.
    constexpr int Potion = 2001, Stone = KnownItem::EnhancingStone, Protection = 3911;
    static constexpr std::pair<int, int> rewards[MostWins + 1]{
        {Potion, 1}, {Potion, 5},     {Potion, 10},    {Stone, 1},      {Stone, 2},     {Stone, 3},
        {Stone, 4},  {Protection, 1}, {Protection, 2}, {Protection, 3}, {Protection, 5}};
    EventInfo_2 reward;
    reward.m_byType = static_cast<int>(enum_CoinType::Item);
    reward.iVar1 = rewards[wins].first;
    reward.iVar2 = rewards[wins].second;
    return reward;
}
static void TellMatch(GameServer& server, Session& session, SP_EventList& list) {
    // Goes through MatchOf, so the page shows the day's points even before the first match.
    const Match& own = MatchOf(session);
    list._RockPaperScissorsUserInfo = Running(server, EventId::Match);
    list._RockPaperScissorsUserInfo.m_byType = own.IsLost;
    list._RockPaperScissorsUserInfo.dwProgressInfo =
        MatchDetail::Price.Of(MatchPrice) | MatchDetail::LeastLevel.Of(LeastLevel);
    list._RockPaperScissorsUserInfo.dwRewardInfo = static_cast<uint32_t>(own.Points);
    list._RockPaperScissorsUserInfo.iVar1 = own.IsPlaying;
    list._RockPaperScissorsUserInfo.iVar2 = own.Wins;
    for (int wins = 0; wins <= MostWins; ++wins) {
        const EventInfo_2 reward = RewardForWins(wins);
        list._RockPaperScissorsRewardList[wins].i16RewardType = static_cast<int16_t>(reward.m_byType);
        list._RockPaperScissorsRewardList[wins].i32RewardIndex = reward.iVar1;
        list._RockPaperScissorsRewardList[wins].i32RewardValue = reward.iVar2;
    }
}
// Everybody hears of it.
static void TellStreak(GameServer& server, const Hero& winner, int wins) {
    SP_ROCK_PAPER_SCISSORS_BROADCAST news;
    news.i32ServerGroup = static_cast<uint32_t>(winner.Channel);
    news.i32WinningCnt = static_cast<uint32_t>(wins);
    news.wcName = winner.Name;
    for (const auto& hero : server.accounts.All())
        if (Session* there = server.SessionOf(hero->Unique)) there->Send(news);
}
// What the player decides: each says why not, or SUCCESS.
static int BeginMatch(const Hero& hero, Match& own) {
    if (own.IsPlaying) return ENUM_ALL_ERROR_FAILED;
    if (hero.Level < LeastLevel) return ENUM_ALL_ERROR_RPS_LEVEL_LIMIT;
    if (own.Points < MatchPrice) return TooFew;
    // The price is due once for a match, not for each throw. Paid isn't touched here; the next
    // MatchOf brings it into line.
    own.Points -= MatchPrice;
    own.IsPlaying = true;
    return SUCCESS;
}
static int EndMatch(GameServer& server, Session& session, Match& own, SP_ROCK_PAPER_SCISSORS& answer) {
    if (!own.IsPlaying) return ENUM_ALL_ERROR_FAILED;
    // After nothing but draws there is no win and no defeat, so the match can't be ended yet.
    if (own.Wins == 0 && !own.IsLost) return NotReached;
    const EventInfo_2 reward = RewardForWins(own.Wins);
    GiveEventReward(server, session, reward);
    answer.i32RewardIndex = reward.iVar1;
    answer.i32RewardValue = reward.iVar2;
    // Begins a new match state but keeps the points. The reward has to be found before this, as
    // the wins are gone afterwards.
    own = {.Points = own.Points, .Paid = own.Paid};
    return SUCCESS;
}
static int Throw(GameServer& server, Match& own, int hand, SP_ROCK_PAPER_SCISSORS& answer) {
    constexpr int Hands = MatchDecision::Hands;
    if (!own.IsPlaying) return ENUM_ALL_ERROR_FAILED;
    // After a defeat or the tenth win only ending the match is left.
    if (hand < 0 || hand >= Hands || own.IsLost || own.Wins >= MostWins) return NotReached;
    const int other = server.chance.Range(0, Hands - 1); // each beats the one before it
    // Adding Hands keeps the remainder from being negative. Hand 0 against 2 gives (0 - 2 + 3) % 3
    // = 1, one step after the other hand; equal hands give 0, and one step before gives 2. The
    // cast relies on the values of the enum being in this order.
    const BettingEventCon_STATE result{(hand - other + Hands) % Hands};
    answer.i16ServerDecision = static_cast<int16_t>(other);
    answer.i16GameResult = static_cast<int16_t>(result);
    own.IsLost = result == BettingEventCon_STATE::DEFEAT;
    // A defeat loses the whole streak, a win adds one, and a draw leaves it as it is.
    own.Wins = own.IsLost ? 0 : own.Wins + (result == BettingEventCon_STATE::WIN);
    return SUCCESS;
}
static void PlayMatch(GameServer& server, Session& session, const CP_ROCK_PAPER_SCISSORS& request) {
    Match& own = MatchOf(session);
    // A copy, because the steps below change the match and the answer depends on what it was
    // before.
    const Match before = own;
    const int decision = request.i32UserDecision;
    SP_ROCK_PAPER_SCISSORS answer;
    answer.i16UserDecision = static_cast<int16_t>(decision);
    switch (decision) {
    case MatchDecision::Begin: answer.i32Result = BeginMatch(*session.Playing->Self, own); break;
    case MatchDecision::End: answer.i32Result = EndMatch(server, session, own, answer); break;
    case MatchDecision::TryOut: // developers see how a throw looks; it counts for nothing
        answer.i16ServerDecision = static_cast<int16_t>(server.chance.Range(0, MatchDecision::Hands - 1));
        answer.i16GameResult = static_cast<int16_t>(BettingEventCon_STATE::DRAW);
        break;
    default: answer.i32Result = Throw(server, own, decision, answer);
    }
    const bool hasEnded = before.IsPlaying && !own.IsPlaying;
    // EndMatch has already cleared IsLost, so for a match that has just ended it is read from the
    // copy.
    answer.i32RefreshFlag = hasEnded ? before.IsLost : own.IsLost; // the client still tells how it ended
    answer.i8WinningStreak = static_cast<int8_t>(own.Wins);
    answer.i8ProgressState = own.IsPlaying;
    answer.i32RemainPoint = own.Points;
    session.Send(answer);
    // Only the throw that brings the tenth win is announced. The streak stays at ten until the
    // reward is taken, and without the look at the copy each refused throw in between would
    // announce it again.
    if (own.Wins == MostWins && before.Wins < MostWins) TellStreak(server, *session.Playing->Self, own.Wins);
}
// Has no claims, because the moves arrive as CP_ROCK_PAPER_SCISSORS, which PlayMatch answers.
static const RunningEvent match({TellMatch, {}, nullptr});

// --- The roulette

struct Bets {
    static constexpr Lasts Kept = EventsLast;
    // A new state starts with the full number of tries, so no flag is needed here as for the other
    // games.
    int Tries = Limits::RouletteTries;
};
static void TellRoulette(GameServer& server, Session& session, SP_EventList& list) {
    const Bets& own = session.Playing->Self->Of<Bets>();
    list.m_RouletteEventData = Running(server, EventId::Roulette);
    list.m_RouletteEventData.dwRewardInfo = FeastBead;
    list.m_RouletteEventData.iVar1 = own.Tries;
    list.m_RouletteEventData.iVar2 = HeldForEvents(server, session, FeastBead);
}
// Chances and odds are in ten-thousandths: 2500 is a quarter, and odds of 20,000 pay the bet
// twice.
static constexpr int Certain = 10'000; // of chances and odds

// As many beads of each grade as its chance says, as far apart as they can lie. So the client's wheel lies before it
// turns, and nothing changes places.
static void LayBeads(const List<Table::Row>& grades, auto& slots) {
    auto due = List<int>::Sized(static_cast<size_t>(grades.Count()));
    for (auto& slot : slots) {
        // Every slot adds each grade's chance to what it is due; the grade that is due most gets
        // the slot and pays Certain for it. Chances of 5000, 3000 and 2000 give the grades 0, 1,
        // 2, 0 for the first four slots. No luck is involved, so the same table always gives the
        // same wheel.
        for (int grade = 0; grade < grades.Count(); ++grade) due[grade] += grades[grade].Int("chance");
        // Of equal ones the first in the table wins.
        const auto next = static_cast<int>(std::ranges::max_element(due) - due.begin());
        due[next] -= Certain;
        slot = static_cast<int8_t>(next);
    }
}
// The rarest lie there once each, and yet one of them comes more often: the chances decide, not the beads.
static int DrawGrade(GameServer& server, const List<Table::Row>& grades) {
    // Takes the chances off the roll one after another. With 5000, 3000 and 2000 a roll of 5000 is
    // still grade 0, 5001 is grade 1 and 8001 is grade 2.
    int roll = server.chance.Range(1, Certain);
    for (int grade = 0; grade < grades.Count() - 1; ++grade) {
        roll -= grades[grade].Int("chance");
        if (roll <= 0) return grade;
    }
    // The last grade gets whatever the others leave, even if the chances don't add up to Certain.
    // The table must have at least one row.
    return grades.Count() - 1;
}
static void Spin(GameServer& server, Session& session, const CP_ROULETTE_PROCESS& request) {
    Bets& own = session.Playing->Self->Of<Bets>();
    SP_ROULETTE_PROCESS answer;
    // Wide enough for the sum of the bets: two of 3,000,000,000 would wrap around in 32 bits and
    // look like a much smaller stake.
    uint64_t stake = 0;
    for (uint32_t bet : request.ui32BetCostArr) stake += bet;
    const auto held = static_cast<uint64_t>(HeldForEvents(server, session, FeastBead));
    if (own.Tries < 1) return session.Send(answer, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (stake == 0) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    // Must come before the stake is narrowed to an int for Spend, since a huge one could be cut to
    // a small number there.
    if (stake > held) return session.Send(answer, TooFew);
    if (!Spend(*session.Playing, FeastBead, static_cast<int>(stake))) return session.Send(answer, TooFew);
    auto& slots = answer.i8ConfirmedRouletteNumberArr;
    const List<Table::Row>& grades = server.world.ClientTable("RouletteEventInfo").Rows();
    LayBeads(grades, slots);
    const int grade = DrawGrade(server, grades);
    // The grade is already decided. A random start picks one of its beads, and the search goes on
    // around the wheel to the next one. A grade that can be drawn must therefore have a bead on
    // the wheel, or the search wouldn't end.
    int stop = server.chance.Range(0, slots.Count() - 1);
    while (slots[stop] != grade) stop = (stop + 1) % slots.Count();
    // Only the bet on the drawn grade pays, so the bets must be in the order of the table's rows.
    // A bet of 3 at odds of 25,000 gives 75,000 / 10,000, rounded down to 7. The multiplication is
    // done in 64 bits, as the product may not fit into 32.
    const int64_t won = int64_t{request.ui32BetCostArr[grade]} * grades[grade].Int("odds") / Certain;
    // Counted only after the stake was paid, so a refused spin costs no try.
    --own.Tries;
    if (won > 0) GiveThings(server, session, FeastBead, static_cast<int>(won));
    answer.i16SelectedRouletteNumber = static_cast<int16_t>(stop);
    answer.i16FreeTryRemainCount = static_cast<int16_t>(own.Tries);
    // Read after the stake was taken and the winnings were given, so the client gets the final
    // number.
    answer.i32Balance = HeldForEvents(server, session, FeastBead);
    answer.i32RewardCnt = static_cast<int>(won);
    session.Send(answer);
    TellProgress(session, EventNumber::HeldForExchange, answer.i32Balance);
}
static const RunningEvent roulette({TellRoulette, {}, nullptr});
static const Answers<PlayMatch, Spin> games(Stage::Playing);

// --- The board game

struct Board {
    // Not 0, because the client counts the rewards from 0.
    static constexpr int NoReward = -1;
    int Station = 1;       // the start
    int Reward = NoReward; // that was chosen for this lap, as the client counts them
    int Laps = 0, Throws = 0;
    int More = 0; // throws that don't end with the day
};
struct BoardThrows { // of a day
    static constexpr Lasts Kept = EventsLast;
    bool AreGiven = false;
};
static Board& BoardOf(const Session& session) {
    Hero& hero = *session.Playing->Self;
    BoardThrows& today = hero.Of<BoardThrows>();
    // Sets the throws and doesn't add to them: those left from the day before lapse, while More is
    // untouched.
    if (!today.AreGiven) hero.Of<Board>().Throws = Limits::YutThrows;
    today.AreGiven = true;
    return hero.Of<Board>();
}
static void TellBoard(GameServer& server, Session& session, SP_EventList& list) {
    const EventInfo_1 event = Running(server, EventId::BoardGame);
    const Board& own = BoardOf(session);
    list.stPlayYutEvent = {static_cast<int>(event.uEUnique),
                           event.uStartTime,
                           event.uEndTime,
                           own.Laps,
                           own.Station,
                           own.Reward,
                           own.Throws,
                           own.More};
}
// Stations 1 to 20 lie around the board, with a corner at each fifth. Two ways across meet in the middle: 21 to 25 from
// the first corner to the third, and 26, 27, 23, 28 and 29 from the second one to the start.
namespace Stations {
constexpr int Start = 1, FirstCorner = 6, SecondCorner = 11, ThirdCorner = 16, Last = 20;
constexpr int FirstWay = 21, BeforeMiddle = 22, Middle = 23, EndOfFirstWay = 25;
constexpr int SecondWay = 26, ToMiddle = 27, FromMiddle = 28, EndOfSecondWay = 29;
} // namespace Stations
// One step on. A throw that begins on a corner or in the middle takes the way across.
static int After(int station, int before) {
    using namespace Stations;
    static const std::map<int, int> turns{{FirstCorner, FirstWay}, {SecondCorner, SecondWay}, {Middle, FromMiddle}};
    static const std::map<int, int> ends{
        {Last, Start}, {EndOfFirstWay, ThirdCorner}, {ToMiddle, Middle}, {EndOfSecondWay, Start}};
    // `before` is 0 only for the first step of a throw, so just a throw that begins here turns
    // off. From 6 two steps lead to 21 and 22, but from 5 they lead to 6 and 7.
    if (const auto turn = turns.find(station); turn != turns.end() && before == 0) return turn->second;
    // Both ways cross here, and the station before tells them apart: who comes from 22 goes on to
    // 24, who comes from 27 to 28.
    if (station == Middle) return before == BeforeMiddle ? Middle + 1 : FromMiddle;
    const auto end = ends.find(station);
    return end == ends.end() ? station + 1 : end->second;
}
static int Before(int station) {
    using namespace Stations;
    // Lists the stations where one less would be wrong. The start stays where it is. From the
    // middle a step back leads to 22, whichever way the player came, as the board keeps only his
    // station.
    static const std::map<int, int> backwards{
        {Start, Start}, {FirstWay, FirstCorner}, {SecondWay, SecondCorner}, {FromMiddle, Middle}};
    const auto found = backwards.find(station);
    return found == backwards.end() ? station - 1 : found->second;
}
// What can be chosen for a lap; those after the last listed one are like it.
static List<EventInfo_2> RewardsOfLap(const GameServer& server, int lap) {
    std::map<int, List<EventInfo_2>> laps;
    for (const Table::Row& row : server.world.ClientTable("YutnoriEventInfo").Rows()) {
        EventInfo_2 reward;
        reward.m_byType = row.Int("kind");
        reward.iVar1 = row.Int("item");
        reward.iVar2 = row.Int("count");
        laps[row.Int("lap")].Add(reward); // 0: what lies on the stations
    }
    // The map is sorted, so its last entry is the highest lap: if laps up to 3 are listed, lap 7
    // gets the rewards of lap 3. The table needs at least one row for this.
    const auto found = laps.find(lap);
    return found == laps.end() ? laps.rbegin()->second : found->second;
}
// So many steps on, but no further than the start. True when it is reached, and with it the end of a lap.
static bool GoOn(Board& own, int steps) {
    int before = 0; // none yet
    for (int step = 0; step < steps; ++step) {
        const int from = own.Station;
        own.Station = After(from, before);
        before = from;
        // The steps that are left lapse: five steps from 19 lead over 20 to the start and end
        // there.
        if (own.Station == Stations::Start) return true;
    }
    return false;
}
static void ChooseForLap(Session& session, Board& own, const List<EventInfo_2>& rewards, int chosen) {
    // The choice holds until the lap is done, and it must be one of the rewards offered, because
    // it is used as an index later.
    if (own.Reward != Board::NoReward || !rewards.Has(chosen)) return RefuseEvent(session);
    own.Reward = chosen;
    AnswerEvent(session, static_cast<int>(enum_EventType::YutnoriRewarSelect), own.Reward);
}
// How the sticks can fall, as the client counts it: the first lead one to five steps on.
namespace Sticks {
// The first five values are one less than the steps they stand for. StepBack is 5 and has to be
// handled before that rule, or it would lead six steps on.
enum { One, Two, Three, Four, Five, StepBack };
// Of sixteen falls three lead one step on, six lead two, four lead three, and one each leads four,
// five or back.
constexpr int Falls[]{One, One,   One,   Two,   Two,   Two,  Two,  Two,
                      Two, Three, Three, Three, Three, Four, Five, StepBack}; // each as often as it comes in sixteen
} // namespace Sticks
static void ThrowSticks(GameServer& server, Session& session, Board& own, const List<EventInfo_2>& rewards) {
    if (own.Throws <= 0 && own.More <= 0) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    // A lap needs its reward chosen first, since finishing it pays that reward at once.
    if (own.Reward == Board::NoReward) return RefuseEvent(session);
    const int fall = server.chance.OneOf(Sticks::Falls);
    bool isLapDone = false;
    // A step back never ends a lap, even if it leads from station 2 to the start.
    if (fall == Sticks::StepBack)
        own.Station = Before(own.Station);
    else
        isLapDone = GoOn(own, fall + 1);
    TellProgress(session, EventNumber::BoardStation, own.Station);
    // The throws of the day go first, so the lasting ones are used only when none of those are
    // left.
    if (own.Throws > 0)
        TellProgress(session, EventNumber::BoardThrows, --own.Throws);
    else
        TellProgress(session, EventNumber::BoardMoreThrows, --own.More);
    // Stations count from 1 and the list from 0. A station pays after a step back as well, and a
    // station beyond the list gives nothing.
    if (const List<EventInfo_2> onStations = RewardsOfLap(server, 0); onStations.Has(own.Station - 1))
        GiveEventReward(server, session, onStations[own.Station - 1]);
    if (isLapDone) {
        GiveEventReward(server, session, rewards[own.Reward]);
        // Cleared only after the reward was given, as it is the index for it. The next throw is
        // refused until the player chooses again.
        own.Reward = Board::NoReward;
        TellProgress(session, EventNumber::BoardLaps, ++own.Laps);
    }
    AnswerEvent(session, static_cast<int>(enum_EventType::YutnoriPlay), fall);
}
static void PlayBoard(GameServer& server, Session& session, const CP_Event& request) {
    Board& own = BoardOf(session);
    // For the lap under way, which is one more than those done. Found before the throw, so a
    // finished lap pays from its own list although Laps grows meanwhile.
    const List<EventInfo_2> rewards = RewardsOfLap(server, own.Laps + 1);
    if (enum_EventType{request.iEventType} == enum_EventType::YutnoriRewarSelect)
        ChooseForLap(session, own, rewards, request.iRewardOrder);
    else
        ThrowSticks(server, session, own, rewards);
}
// Throws for the board and points for the match that the exchange offers.
void UseForGames(Session& session, OwnedItem& thing, int use, int count) {
    // Which game the thing is for. With any other value it is used up and adds nothing here.
    enum { OfBoard = 1, OfMatch = 2 };
    constexpr int ThrowsOfOne = 3, PointsOfOne = 100;
    SP_ItemUse answer;
    answer.itemInfo = UseUp(*session.Playing->Self, thing, count);
    session.Send(answer);
    if (use == OfBoard) {
        Board& own = BoardOf(session);
        own.More += count * ThrowsOfOne;
        TellProgress(session, EventNumber::BoardMoreThrows, own.More);
    }
    if (use == OfMatch) {
        Match& own = MatchOf(session);
        // Raised together with Points, because Paid is a part of them. Two things add 200 to both;
        // if only Points grew, the next day's refill would drop what wasn't used.
        own.Paid += count * PointsOfOne;
        own.Points += count * PointsOfOne;
        TellProgress(session, EventNumber::MatchPoints, own.Points);
    }
}
static const RunningEvent
    board({TellBoard, ClaimsOf({enum_EventType::YutnoriRewarSelect, enum_EventType::YutnoriProcess}), PlayBoard});

} // namespace Server
