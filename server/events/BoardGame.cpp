// The board game event: the player throws sticks to go around the board, and each lap gives the reward that he has
// chosen for it.
#include "server/events/Events.h"

#include "protocol/Limits.h"
#include "protocol/YutBoard.h"
#include "protocol/enums/EventActions.h"
#include "server/Table.h"

namespace Server {

struct Board {
    static constexpr int NoReward = -1;
    int Station = YutBoard::Start;
    int Reward = NoReward; // the place of the chosen reward in the client's list for this lap
    int Laps = 0;
    int Throws = 0; // what is left of today's
    int More = 0;   // throws from tickets, which don't end with the day
};
static void RenewThrows(GameServer&, Session& session) {
    session.Playing->Self->Of<Board>().Throws = Limits::YutThrows;
}
static void TellBoard(GameServer& server, Session& session, SP_EventList& list) {
    const EventInfo_1 event = Running(server, EventId::BoardGame);
    const Board& own = session.Playing->Self->Of<Board>();
    list.stPlayYutEvent = {static_cast<int>(event.uEUnique),
                           event.uStartTime,
                           event.uEndTime,
                           own.Laps,
                           own.Station,
                           own.Reward,
                           own.Throws,
                           own.More};
}
constexpr int OnStations = 0; // in place of a lap: the rewards on the stations
// The rewards that can be chosen for a lap. Later laps than the table has are like its last one.
static List<EventInfo_2> RewardsOfLap(const GameServer& server, int lap) {
    std::map<int, List<EventInfo_2>> laps;
    for (const Table::Row& row : server.world.ClientTable("YutnoriEventInfo").Rows()) {
        EventInfo_2 reward;
        reward.m_byType = row.Int("kind");
        reward.iVar1 = row.Int("item");
        reward.iVar2 = row.Int("count");
        laps[row.Int("lap")].Add(reward);
    }
    const auto found = laps.find(lap);
    return found == laps.end() ? laps.rbegin()->second : found->second;
}
static void ChooseForLap(Session& session, Board& own, const List<EventInfo_2>& rewards, int chosen) {
    if (own.Reward != Board::NoReward || !rewards.Has(chosen)) return RefuseEvent(session);
    own.Reward = chosen;
    AnswerEvent(session, EventAnswer::YutnoriRewarSelect, own.Reward);
}
// Sixteen equally likely falls of the sticks.
static constexpr int Falls[]{YutBoard::One,   YutBoard::One,   YutBoard::One,   YutBoard::Two,
                             YutBoard::Two,   YutBoard::Two,   YutBoard::Two,   YutBoard::Two,
                             YutBoard::Two,   YutBoard::Three, YutBoard::Three, YutBoard::Three,
                             YutBoard::Three, YutBoard::Four,  YutBoard::Five,  YutBoard::StepBack};
static void ThrowSticks(GameServer& server, Session& session, Board& own, const List<EventInfo_2>& rewards) {
    if (own.Throws <= 0 && own.More <= 0) return RefuseEvent(session, ENUM_ALL_ERROR_ITEM_USE_MAX_COUNT_ERROR);
    if (own.Reward == Board::NoReward) return RefuseEvent(session);
    const int fall = server.chance.OneOf(Falls);
    own.Station = YutBoard::WayOf(own.Station, fall).Last();
    const bool isLapDone = own.Station == YutBoard::Start && fall != YutBoard::StepBack;
    TellProgress(session, EventNumber::BoardStation, own.Station);
    if (own.Throws > 0)
        TellProgress(session, EventNumber::BoardThrows, --own.Throws);
    else
        TellProgress(session, EventNumber::BoardMoreThrows, --own.More);
    if (const List<EventInfo_2> onStations = RewardsOfLap(server, OnStations); onStations.Has(own.Station - 1))
        GiveEventReward(server, session, onStations[own.Station - 1]);
    if (isLapDone) {
        GiveEventReward(server, session, rewards[own.Reward]);
        own.Reward = Board::NoReward;
        TellProgress(session, EventNumber::BoardLaps, ++own.Laps);
    }
    AnswerEvent(session, EventAnswer::YutnoriPlay, fall);
}
static void PlayBoard(GameServer& server, Session& session, const CP_Event& request) {
    Board& own = session.Playing->Self->Of<Board>();
    const List<EventInfo_2> rewards = RewardsOfLap(server, own.Laps + 1);
    if (request.iEventType == EventClaim::YutnoriRewarSelect)
        ChooseForLap(session, own, rewards, request.Place());
    else
        ThrowSticks(server, session, own, rewards);
}
static const RunningEvent board({EventId::BoardGame,
                                 TellBoard,
                                 {EventClaim::YutnoriRewarSelect, EventClaim::YutnoriProcess},
                                 PlayBoard,
                                 RenewThrows});

void AddBoardThrows(Session& session, int count) {
    Board& own = session.Playing->Self->Of<Board>();
    own.More += count;
    TellProgress(session, EventNumber::BoardMoreThrows, own.More);
}

} // namespace Server
