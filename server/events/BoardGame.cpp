// The board game event: the player throws sticks to go around the board, and each lap gives the reward that he has
// chosen for it.
#include "server/events/Events.h"

#include "protocol/Limits.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "server/Table.h"

namespace Server {

struct Board {
    static constexpr int NoReward = -1;
    int Station = 1;       // the start
    int Reward = NoReward; // the place of the chosen reward in the client's list for this lap
    int Laps = 0, Throws = 0;
    int More = 0; // throws from tickets, which don't end with the day
};
struct BoardThrows { // whether today's throws were given
    static constexpr Lasts Kept = EventsLast;
    bool AreGiven = false;
};
static Board& BoardOf(const Session& session) {
    Hero& hero = *session.Playing->Self;
    BoardThrows& today = hero.Of<BoardThrows>();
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
// Stations 1 to 20 lie around the board, with a corner at every fifth. Two shortcuts cross in the middle, station 23.
// The first goes from the first corner to the third: 21, 22, 23, 24, 25. The second goes from the second corner to the
// start: 26, 27, 23, 28, 29.
namespace Stations {
constexpr int Start = 1, FirstCorner = 6, SecondCorner = 11, ThirdCorner = 16, Last = 20;
constexpr int FirstWay = 21, BeforeMiddle = 22, Middle = 23, EndOfFirstWay = 25;
constexpr int SecondWay = 26, ToMiddle = 27, FromMiddle = 28, EndOfSecondWay = 29;
} // namespace Stations
// The next station. A throw that begins on a corner or in the middle takes the shortcut. `before` is the station before
// this one in the same throw, 0 at its beginning.
static int After(int station, int before) {
    using namespace Stations;
    static const std::map<int, int> turns{{FirstCorner, FirstWay}, {SecondCorner, SecondWay}, {Middle, FromMiddle}};
    static const std::map<int, int> ends{
        {Last, Start}, {EndOfFirstWay, ThirdCorner}, {ToMiddle, Middle}, {EndOfSecondWay, Start}};
    if (const auto turn = turns.find(station); turn != turns.end() && before == 0) return turn->second;
    if (station == Middle) return before == BeforeMiddle ? Middle + 1 : FromMiddle;
    const auto end = ends.find(station);
    return end == ends.end() ? station + 1 : end->second;
}
static int Before(int station) {
    using namespace Stations;
    static const std::map<int, int> backwards{
        {Start, Start}, {FirstWay, FirstCorner}, {SecondWay, SecondCorner}, {FromMiddle, Middle}};
    const auto found = backwards.find(station);
    return found == backwards.end() ? station - 1 : found->second;
}
// The rewards that can be chosen for a lap. Later laps than the table has are like its last one.
static List<EventInfo_2> RewardsOfLap(const GameServer& server, int lap) {
    std::map<int, List<EventInfo_2>> laps;
    for (const Table::Row& row : server.world.ClientTable("YutnoriEventInfo").Rows()) {
        EventInfo_2 reward;
        reward.m_byType = row.Int("kind");
        reward.iVar1 = row.Int("item");
        reward.iVar2 = row.Int("count");
        laps[row.Int("lap")].Add(reward); // lap 0: the rewards on the stations
    }
    const auto found = laps.find(lap);
    return found == laps.end() ? laps.rbegin()->second : found->second;
}
// Moves so many stations on, but stops at the start. True when the start was reached, which ends the lap.
static bool GoOn(Board& own, int steps) {
    int before = 0; // 0: the throw begins
    for (int step = 0; step < steps; ++step) {
        const int from = own.Station;
        own.Station = After(from, before);
        before = from;
        if (own.Station == Stations::Start) return true;
    }
    return false;
}
static void ChooseForLap(Session& session, Board& own, const List<EventInfo_2>& rewards, int chosen) {
    if (own.Reward != Board::NoReward || !rewards.Has(chosen)) return RefuseEvent(session);
    own.Reward = chosen;
    AnswerEvent(session, static_cast<int>(enum_EventType::YutnoriRewarSelect), own.Reward);
}
// How the sticks can fall, numbered as the client does. The first five lead one to five stations on.
namespace Sticks {
enum { One, Two, Three, Four, Five, StepBack };
constexpr int Falls[]{One, One,   One,   Two,   Two,   Two,  Two,  Two,
                      Two, Three, Three, Three, Three, Four, Five, StepBack}; // sixteen equally likely falls
} // namespace Sticks
static void ThrowSticks(GameServer& server, Session& session, Board& own, const List<EventInfo_2>& rewards) {
    if (own.Throws <= 0 && own.More <= 0) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (own.Reward == Board::NoReward) return RefuseEvent(session);
    const int fall = server.chance.OneOf(Sticks::Falls);
    bool isLapDone = false;
    if (fall == Sticks::StepBack)
        own.Station = Before(own.Station);
    else
        isLapDone = GoOn(own, fall + 1);
    TellProgress(session, EventNumber::BoardStation, own.Station);
    if (own.Throws > 0)
        TellProgress(session, EventNumber::BoardThrows, --own.Throws);
    else
        TellProgress(session, EventNumber::BoardMoreThrows, --own.More);
    if (const List<EventInfo_2> onStations = RewardsOfLap(server, 0); onStations.Has(own.Station - 1))
        GiveEventReward(server, session, onStations[own.Station - 1]);
    if (isLapDone) {
        GiveEventReward(server, session, rewards[own.Reward]);
        own.Reward = Board::NoReward;
        TellProgress(session, EventNumber::BoardLaps, ++own.Laps);
    }
    AnswerEvent(session, static_cast<int>(enum_EventType::YutnoriPlay), fall);
}
static void PlayBoard(GameServer& server, Session& session, const CP_Event& request) {
    Board& own = BoardOf(session);
    const List<EventInfo_2> rewards = RewardsOfLap(server, own.Laps + 1);
    if (enum_EventType{request.iEventType} == enum_EventType::YutnoriRewarSelect)
        ChooseForLap(session, own, rewards, request.iRewardOrder);
    else
        ThrowSticks(server, session, own, rewards);
}
static const RunningEvent
    board({TellBoard,
           {static_cast<int>(enum_EventType::YutnoriRewarSelect), static_cast<int>(enum_EventType::YutnoriProcess)},
           PlayBoard});

void AddBoardThrows(Session& session, int count) {
    Board& own = BoardOf(session);
    own.More += count;
    TellProgress(session, EventNumber::BoardMoreThrows, own.More);
}

} // namespace Server
