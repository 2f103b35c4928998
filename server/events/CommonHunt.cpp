// The common hunt. Each monster that a character kills counts for himself, his server and his clan. The hunt lasts six
// days of the week, and on the seventh players get the rewards for their places in the rankings.
#include "server/events/CommonHunt.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/ForTrying.h"
#include "server/Invented.h"
#include "server/Ranks.h"
#include "server/Table.h"
#include "server/clans/Clan.h"
#include "server/events/Gifts.h"
#include "server/quests/Missions.h"

#include <span>

namespace Server {

struct Hunt {
    std::set<int> Taken;                // the goals whose rewards were taken, by the index of the reward
    std::set<NPCContributionType> Paid; // the rankings that have paid him for his place
    int Kills = 0;
    // of these, so many that somebody else of his server, or of his clan, has brought already: see CountTogether
    int InServer = 0, InClan = 0;
    uint32_t Week = 0;

    void ReadOlder(const Json&) { // older servers had rankings among the goals, by the index of their first reward
        if (Taken.erase(301) != 0) Paid.insert(NPCContributionType::Member_Ranking);
        if (Taken.erase(311) != 0) Paid.insert(NPCContributionType::Munpa_Ranking);
    }
};
static Hunt& HuntOf(Hero& hero, uint32_t clock) {
    return hero.OfThisWeek<Hunt>(clock);
}
struct HuntWeek {
    uint32_t Start, HuntEnds; // after HuntEnds the rewards for places in the rankings can be taken
};
static HuntWeek HuntOfWeek(uint32_t clock) {
    constexpr uint32_t HuntedDays = 6;
    const uint32_t first = Days::FirstOfWeek(Days::WeekAt(clock));
    return {Days::StartForPlayers(first), Days::StartForPlayers(first + HuntedDays)};
}
static bool IsHunted(uint32_t clock) {
    return clock < HuntOfWeek(clock).HuntEnds;
}
constexpr int PointsForKill = 10;
enum ScoreOf { // the kinds of goals in the client's table
    OfHero = static_cast<int>(NPCContributionType::Member_Total),
    OfServer = static_cast<int>(NPCContributionType::Server_Total),
    OfClan = static_cast<int>(NPCContributionType::Munpa_Total)
};
static std::array<int64_t, 3> ScoresOf(const GameServer& server, Hero& hero) {
    // What invented people on the server and in the clan have reached. Where all is to be tried the player has some
    // points of his own, too.
    std::array<int64_t, 3> scores{ForTrying::IsWorldReady ? 2300 : 0, 412'000, hero.OwnClan ? 16'500 : 0};
    for (const auto& other : server.accounts.All()) {
        const Hunt& hunt = HuntOf(*other, server.Clock());
        const auto add = [&](ScoreOf score, int kills) { scores[score] += int64_t{PointsForKill} * kills; };
        if (other->Unique == hero.Unique) add(OfHero, hunt.Kills);
        if (other->Channel == hero.Channel) add(OfServer, hunt.Kills - hunt.InServer);
        if (hero.OwnClan && other->OwnClan == hero.OwnClan) add(OfClan, hunt.Kills - hunt.InClan);
    }
    return scores;
}
static const CountsToo hunting([](Player& player, const World&, enum_Achievement_Goal goal, int amount) {
    if (goal == enum_Achievement_Goal::Kill_Monster && IsHunted(player.Clock()))
        HuntOf(*player.Self, player.Clock()).Kills += amount;
});
void CountTogether(const List<Player*>& hunters) {
    std::set<const Clan*> clans;
    for (const Player* hunter : hunters) {
        if (!IsHunted(hunter->Clock())) return;
        Hunt& own = HuntOf(*hunter->Self, hunter->Clock());
        if (hunter != hunters[0]) ++own.InServer;
        const Clan* const clan = hunter->Self->OwnClan.get();
        if (clan && !clans.insert(clan).second) ++own.InClan;
    }
}

struct Contestant { // an invented player or clan
    const char* Name;
    int64_t Score;
};
// They get their kills over the whole hunt, as players do.
static List<Contestant> ContestantsOf(uint32_t clock, std::span<const char* const> names, int most) {
    const HuntWeek week = HuntOfWeek(clock);
    List<Contestant> all;
    for (const Rival& rival :
         RivalsSince(week.Start, week.HuntEnds - week.Start, clock, static_cast<int>(names.size()), most))
        all.Add({names[static_cast<size_t>(rival.Person)], int64_t{PointsForKill} * rival.Kills});
    return all;
}
static List<Contestant> PlayersOfHunt(uint32_t clock) {
    constexpr size_t Hunters = 8;
    return ContestantsOf(clock, std::span(Invented::People).first(Hunters), 2000);
}
static List<Contestant> ClansOfHunt(uint32_t clock) {
    static constexpr const char* names[]{Invented::DragonClan.Name, "백운회", "해동파", "송림방"};
    return ContestantsOf(clock, names, 12'000);
}

// --- Rewards. The client's table has those for goals and those for places in the rankings

static const Table& HuntRewards(const World& world) {
    return world.ClientTable("ContributionEventInfo");
}
static bool IsForGoal(const Table::Row& row) { // otherwise it is for a place
    return row.Int("kind") <= OfClan;
}
static stEventReward RewardIn(const Table::Row& row, bool isTaken) {
    return {row.Int("index"), row.Int("reward"), row.Int("count"), isTaken ? HuntReward::Claimed : HuntReward::Open};
}
// The same as it is paid.
static List<EventInfo_2> ThingsOf(const stEventReward& told) {
    EventInfo_2 thing;
    thing.m_byType = static_cast<int>(enum_CoinType::Item);
    thing.iVar1 = told.i32RewardItem;
    thing.iVar2 = told.i32RewardValue;
    return {thing};
}
// The reward for a place in a ranking; `rank` counts from 1. It has no item if that place brings nothing.
static stEventReward RankReward(const World& world, const Hunt& own, NPCContributionType ranking, int rank) {
    for (const Table::Row& row : HuntRewards(world).Rows())
        if (row.Int("kind") == static_cast<int>(ranking) && row.Int("rankFrom") <= rank && rank <= row.Int("rankTo"))
            return RewardIn(row, own.Paid.contains(ranking));
    return {};
}

// A ranking of players or of clans, with the own player or his clan.
struct HuntRanking {
    NPCContributionType Kind;
    List<Contestant> Rivals;
    stHuntScoreEvent Own; // with 0 points it isn't in the ranking

    int OwnPlace() const { // from 1
        return PlaceAmong(Rivals.Count(), Own.i64Score, [this](int place) { return Rivals[place - 1].Score; });
    }
};
static stHuntScoreEvent ScoreFor(uint32_t unique, const std::string& name, int64_t points) {
    stHuntScoreEvent score;
    score.dwID = unique;
    score.i64Score = points;
    score.wcName = name;
    return score;
}
static HuntRanking RankingOfPlayers(uint32_t clock, const Hero& hero, int64_t points) {
    return {NPCContributionType::Member_Ranking, PlayersOfHunt(clock), ScoreFor(hero.Unique, hero.Name, points)};
}
static HuntRanking RankingOfClans(uint32_t clock, const Hero& hero, int64_t points) {
    const auto& clan = hero.OwnClan;
    return {NPCContributionType::Munpa_Ranking, ClansOfHunt(clock),
            clan ? ScoreFor(clan->Unique, clan->Name, points) : stHuntScoreEvent()};
}
static void FillPlaces(auto& places, const World& world, const HuntRanking& ranking, const Hunt& hunt) {
    constexpr uint32_t FirstInvented = 900;
    List<stHuntScoreEvent> all;
    for (const Contestant& rival : ranking.Rivals)
        all.Add(ScoreFor(FirstInvented + static_cast<uint32_t>(all.Count()), rival.Name, rival.Score));
    if (ranking.Own.i64Score > 0) all.Insert(ranking.OwnPlace() - 1, ranking.Own);
    for (int i = 0; i < all.Count(); ++i) {
        places[i].stReward = RankReward(world, hunt, ranking.Kind, i + 1);
        places[i].stScore = all[i];
    }
}

static void ListGoals(SP_EventList& list, const World& world, const Hunt& hunt) {
    // in the order of ScoreOf
    const std::array rewards{&list._HuntUserReward, &list._HuntServerReward, &list._HuntMunpaReward};
    std::array<int, 3> counts{};
    for (const Table::Row& goal : HuntRewards(world).Rows()) {
        if (!IsForGoal(goal)) continue;
        const auto kind = static_cast<size_t>(goal.Int("kind"));
        if (counts[kind] >= rewards[kind]->Count()) continue;
        (*rewards[kind])[counts[kind]++] = RewardIn(goal, hunt.Taken.contains(goal.Int("index")));
    }
}
static void TellHunt(GameServer& server, Session& session, SP_EventList& list) {
    Hero& hero = *session.Playing->Self;
    const Hunt& own = HuntOf(hero, server.Clock());
    const std::array<int64_t, 3> scores = ScoresOf(server, hero);
    list._ContributionEventData = Running(server, EventId::CommonHunt);
    HuntEvent{list._ContributionEventData}.HuntEnd = static_cast<int>(HuntOfWeek(server.Clock()).HuntEnds);
    list._i64CharScore = scores[OfHero];
    list._i64ServerScore = scores[OfServer];
    list._i64MunpaScore = scores[OfClan];
    ListGoals(list, server.world, own);
    SP_EVENT_HUNT_RANK rankings;
    FillPlaces(rankings.stCharRankList, server.world, RankingOfPlayers(server.Clock(), hero, scores[OfHero]), own);
    FillPlaces(rankings.stMunpaRankList, server.world, RankingOfClans(server.Clock(), hero, scores[OfClan]), own);
    session.Send(rankings);
}
// The goals, and the own places in both rankings, whose rewards come once this week's hunt is over.
static List<EventReward> RewardsOfHunt(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const uint32_t clock = server.Clock();
    const Hunt& own = HuntOf(hero, clock);
    const std::array<int64_t, 3> scores = ScoresOf(server, hero);
    List<EventReward> all;
    for (const Table::Row& goal : HuntRewards(server.world).Rows()) {
        if (!IsForGoal(goal)) continue;
        const int index = goal.Int("index");
        all.Add({index, goal.Int("score") <= scores[static_cast<size_t>(goal.Int("kind"))], own.Taken.contains(index),
                 ThingsOf(RewardIn(goal, false))});
    }
    for (const HuntRanking& ranking :
         {RankingOfPlayers(clock, hero, scores[OfHero]), RankingOfClans(clock, hero, scores[OfClan])}) {
        const stEventReward place = RankReward(server.world, own, ranking.Kind, ranking.OwnPlace());
        if (ranking.Own.i64Score == 0 || place.i32RewardItem == 0) continue;
        all.Add({place.i32RewardIndex, !IsHunted(clock), own.Paid.contains(ranking.Kind), ThingsOf(place)});
    }
    return all;
}
static void TakeFromHunt(GameServer& server, Session& session, const EventReward& reward) {
    Hunt& own = HuntOf(*session.Playing->Self, server.Clock());
    const Table::Row& row = *HuntRewards(server.world).Find({{"index", reward.Place}});
    if (IsForGoal(row))
        own.Taken.insert(reward.Place);
    else
        own.Paid.insert(NPCContributionType{row.Int("kind")});
}
static void AnswerFromHunt(GameServer&, Session& session, const EventReward& reward) {
    AnswerEvent(session, EventAnswer::NPCContributionEvent, reward.Place);
}
static const RunningEvent hunt({.Id = EventId::CommonHunt,
                                .Tell = TellHunt,
                                .Claims = {EventClaim::NPCContributionEvent},
                                .Rewards = RewardsOfHunt,
                                .Take = TakeFromHunt,
                                .Answer = AnswerFromHunt});

} // namespace Server
