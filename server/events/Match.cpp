// Rock, paper, scissors: each win in a row makes the reward better.
#include "server/events/Gifts.h"

#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"

namespace Server {

struct Match {
    int OfDay = 0, Paid = 0; // the points left of today's, and those from tickets, which don't end with the day
    int Wins = 0;            // in a row
    enum class State { None, GoesOn, Lost } Is = State::None; // None: its reward was taken, so the next one can begin

    bool IsPlaying() const { return Is != State::None; }
    bool IsLost() const { return Is == State::Lost; }
    void ReadOlder(const Json& from) { // older servers have saved two flags
        if (from["IsPlaying"].Int() != 0) Is = from["IsLost"].Int() != 0 ? State::Lost : State::GoesOn;
    }
    int Points() const { return OfDay + Paid; }
    void Spend(int points) { // those of the day first
        const int ofDay = std::min(points, OfDay);
        OfDay -= ofDay;
        Paid -= points - ofDay;
    }
};
static void RenewPoints(GameServer&, Session& session) {
    constexpr int DailyPoints = 300;
    session.Playing->Self->Of<Match>().OfDay = DailyPoints;
}
static constexpr int MatchPrice = 50, MostWins = 10, LeastLevel = 1;

// The reward for so many wins in a row. Whoever plays on risks the reward that he has.
static EventInfo_2 RewardForWins(int wins) {
    constexpr int Potion = EventGift::LifePotion, Stone = KnownItem::EnhancingStone, Protection = EventGift::Protection;
    static constexpr std::pair<int, int> rewards[MostWins + 1]{
        {Potion, 1}, {Potion, 5},     {Potion, 10},    {Stone, 1},      {Stone, 2},     {Stone, 3},
        {Stone, 4},  {Protection, 1}, {Protection, 2}, {Protection, 3}, {Protection, 5}};
    return RewardOfThings(rewards[wins].first, rewards[wins].second);
}
static void TellMatch(GameServer& server, Session& session, SP_EventList& list) {
    const Match& own = session.Playing->Self->Of<Match>();
    list._RockPaperScissorsUserInfo = Running(server, EventId::Match);
    const MatchEvent match{list._RockPaperScissorsUserInfo};
    match.iCurDefeatType = own.IsLost();
    match.Rules = MatchDetail::Price.Of(MatchPrice) | MatchDetail::LeastLevel.Of(LeastLevel);
    match.iCurChallenge_myPoint = static_cast<uint32_t>(own.Points());
    match.iPlayState = own.IsPlaying();
    match.iWinScore = own.Wins;
    for (int wins = 0; wins <= MostWins; ++wins) {
        const EventInfo_2 reward = RewardForWins(wins);
        list._RockPaperScissorsRewardList[wins].i16RewardType = static_cast<int16_t>(reward.m_byType);
        list._RockPaperScissorsRewardList[wins].i32RewardIndex = reward.Item();
        list._RockPaperScissorsRewardList[wins].i32RewardValue = reward.Count();
    }
}
// Tells all players in the game.
static void TellStreak(GameServer& server, const Hero& winner, int wins) {
    SP_ROCK_PAPER_SCISSORS_BROADCAST news;
    news.i32ServerGroup = static_cast<uint32_t>(winner.Channel);
    news.i32WinningCnt = static_cast<uint32_t>(wins);
    news.wcName = winner.Name;
    for (Session* there : server.Clients())
        if (there->Playing) there->Send(news);
}
// What the player can do. These functions return why it isn't possible, or SUCCESS.
static int BeginMatch(const Hero& hero, Match& own) {
    if (own.IsPlaying()) return ENUM_ALL_ERROR_FAILED;
    if (hero.Level < LeastLevel) return ENUM_ALL_ERROR_RPS_LEVEL_LIMIT;
    if (own.Points() < MatchPrice) return TooFew;
    own.Spend(MatchPrice);
    own.Is = Match::State::GoesOn;
    return SUCCESS;
}
static int EndMatch(GameServer& server, Session& session, Match& own, SP_ROCK_PAPER_SCISSORS& answer) {
    if (!own.IsPlaying()) return ENUM_ALL_ERROR_FAILED;
    if (own.Wins == 0 && !own.IsLost()) return NotReached;
    const EventInfo_2 reward = RewardForWins(own.Wins);
    GiveEventReward(server, session, reward);
    answer.i32RewardIndex = reward.Item();
    answer.i32RewardValue = reward.Count();
    own = {.OfDay = own.OfDay, .Paid = own.Paid};
    return SUCCESS;
}
static int Throw(GameServer& server, Match& own, int hand, SP_ROCK_PAPER_SCISSORS& answer) {
    constexpr int Hands = MatchDecision::Hands;
    if (!own.IsPlaying()) return ENUM_ALL_ERROR_FAILED;
    if (hand < 0 || hand >= Hands || own.IsLost() || own.Wins >= MostWins) return NotReached;
    const int other = server.chance.Range(0, Hands - 1); // each hand beats the one with the next lower number
    const BettingEventCon_STATE result{(hand - other + Hands) % Hands};
    answer.i16ServerDecision = static_cast<int16_t>(other);
    answer.i16GameResult = static_cast<int16_t>(result);
    if (result == BettingEventCon_STATE::WIN) ++own.Wins;
    if (result == BettingEventCon_STATE::DEFEAT) {
        own.Wins = 0;
        own.Is = Match::State::Lost;
    }
    return SUCCESS;
}
static void PlayMatch(GameServer& server, Session& session, const CP_ROCK_PAPER_SCISSORS& request) {
    if (!LetPlay(server, session, EventId::Match)) return;
    Match& own = session.Playing->Self->Of<Match>();
    const Match before = own;
    const int decision = request.i32UserDecision;
    SP_ROCK_PAPER_SCISSORS answer;
    answer.i16UserDecision = static_cast<int16_t>(decision);
    switch (decision) {
    case MatchDecision::Begin: answer.i32Result = BeginMatch(*session.Playing->Self, own); break;
    case MatchDecision::End: answer.i32Result = EndMatch(server, session, own, answer); break;
    case MatchDecision::TryOut: // only for developers: shows a throw that counts for nothing
        answer.i16ServerDecision = static_cast<int16_t>(server.chance.Range(0, MatchDecision::Hands - 1));
        answer.i16GameResult = static_cast<int16_t>(BettingEventCon_STATE::DRAW);
        break;
    default: answer.i32Result = Throw(server, own, decision, answer);
    }
    const bool hasEnded = before.IsPlaying() && !own.IsPlaying();
    answer.i32RefreshFlag = hasEnded ? before.IsLost() : own.IsLost(); // the client still shows how the match has ended
    answer.i8WinningStreak = static_cast<int8_t>(own.Wins);
    answer.i8ProgressState = own.IsPlaying();
    answer.i32RemainPoint = own.Points();
    session.Send(answer);
    if (own.Wins == MostWins && before.Wins < MostWins) TellStreak(server, *session.Playing->Self, own.Wins);
}
static const RunningEvent match({.Id = EventId::Match, .Tell = TellMatch, .BeginDay = RenewPoints});
static const Answers<PlayMatch> hands(Stage::Playing);

void AddMatchPoints(Session& session, int count) {
    Match& own = session.Playing->Self->Of<Match>();
    own.Paid += count;
    TellProgress(session, EventNumber::RockPaperScissors, own.Points());
}

} // namespace Server
