// The rankings of the lawless zone and of the forsaken land. They begin anew each day, and everybody else in them is
// invented.
#include "protocol/Dungeons.h"
#include "server/Channels.h"
#include "server/Invented.h"
#include "server/Ranks.h"
#include "server/dungeons/Places.h"

namespace Server::Places {

namespace {
constexpr int OwnPerson = -1; // stands for the player among the people of a ranking

// The ranking of the day, the best first. The player always has a place in it, also without a kill.
List<Rival> RankingToday(Type place, int kills, uint32_t clock) {
    const bool isLawless = place == Type::Lawnessless;
    const int places = isLawless ? 10 : 12;
    const int most = isLawless ? 300 : 900; // that somebody kills in a day
    List<Rival> ranking = RivalsToday(clock, places - 1, most);
    const int own = PlaceAmong(ranking.Count(), kills, [&](int rank) { return ranking[rank - 1].Kills; });
    ranking.Insert(own - 1, {OwnPerson, kills});
    return ranking;
}

void RankLawless(GameServer& server, Session& session, const CP_ANARCHY_RANKING&) {
    Hero& hero = *session.Playing->Self;
    const int kills = hero.Of<KillsToday>().ByPlace[Type::Lawnessless];
    SP_ANARCHY_RANKING answer;
    int rank = 0;
    for (const Rival& each : RankingToday(Type::Lawnessless, kills, server.Clock())) {
        stAnarchyDungeonRankInfo& who = answer.stRankInfo[rank++];
        who.i32Rank = rank;
        who.i32Score = PointsOfKill * each.Kills;
        who.wcName = each.Person == OwnPerson ? hero.Name : Invented::People[each.Person];
    }
    session.Send(answer);
}

void RankWorlds(SP_UNION_DUNGEON_RANKING& answer) {
    // The groups of servers in the server list. Their numbers are the tens of those of their servers.
    constexpr int Worlds = Channels[std::size(Channels) - 1].Index / 10;
    constexpr int BestOfWorlds = 772'000, Lead = 140'000;
    for (int i = 0; i < Worlds; ++i) {
        stUnionDungeonServerRankInfo& side = answer.stServerRankInfo[i];
        side.i32Rank = i + 1;
        side.i32Score = BestOfWorlds - Lead * i;
        side.i32Server = Worlds - i;
        side.i32BossKill = i == 0 ? 1 : 0;
    }
}
void RankForsakenLand(GameServer& server, Session& session, const CP_UNION_DUNGEON_RANKING& request) {
    Hero& hero = *session.Playing->Self;
    const int kills = hero.Of<KillsToday>().ByPlace[Type::ForsakenLandDungeon];
    SP_UNION_DUNGEON_RANKING answer;
    answer.i32Type = request.i32Type;
    int rank = 0;
    for (const Rival& each : RankingToday(Type::ForsakenLandDungeon, kills, server.Clock())) {
        stUnionDungeonRankInfo& who = answer.stRankInfo[rank++];
        who.i32Rank = rank;
        who.i32Score = PointsOfKill * each.Kills;
        if (each.Person == OwnPerson) {
            who.strNickName = hero.Name;
            who.i16Server = static_cast<int16_t>(session.Channel);
        } else {
            const Stranger other = StrangerOf(session.Channel, each.Person);
            who.strNickName = other.Name;
            who.i16Server = static_cast<int16_t>(other.From.Index);
        }
    }
    RankWorlds(answer);
    session.Send(answer);
}
const Answers<RankLawless, RankForsakenLand> dayRankings(Stage::Playing);
} // namespace

int RankToday(Type place, int kills, uint32_t clock) {
    const List<Rival> ranking = RankingToday(place, kills, clock);
    return static_cast<int>(std::ranges::find(ranking, OwnPerson, &Rival::Person) - ranking.begin()) + 1;
}

} // namespace Server::Places
