// The rankings. Beside the players, who may be few, they have invented ones, who are always the same.
#include "server/social/Rankings.h"
#include "protocol/ClassKinds.h"
#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/GameState.h"
#include "server/Feature.h"
#include "server/Ranks.h"
#include "server/clans/Clan.h"
#include "server/dungeons/DamageContest.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/field/FightBook.h"
#include "server/social/InventedPlayers.h"

#include <span>

namespace Server {

namespace {
struct RankingKind {
    enum_RankingType Type{};
    int Best = 0; // the score of the best invented player; the one of waves has scores of its own
    // The player's own score; none when he isn't in the ranking.
    std::optional<int> (*OwnScore)(Hero& hero, const World& world) = nullptr;
    PCJob Job{}; // the ranking is only for this class; PCJob(): for all
    // What the letter with the rewards of a week calls it; null: its places bring none.
    const char* NameInLetter = nullptr;
};

std::optional<int> PowerOf(Hero& hero, const World& world) {
    return hero.Balance(world)._i32PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS32::BATTLE_POINT)];
}
constexpr int PowerOfSeason = 3; // a season counts one for so much battle power
std::optional<int> SeasonOf(Hero& hero, const World& world) {
    return *PowerOf(hero, world) / PowerOfSeason;
}
std::optional<int> LevelOf(Hero& hero, const World&) {
    return hero.Level;
}
std::optional<int> PointsOf(Hero& hero, const World&) {
    const FightBook& fights = hero.Of<FightBook>();
    return fights.Kills + fights.Deaths > 0 ? std::optional(fights.Points) : std::nullopt;
}
std::optional<int> DamageOf(Hero& hero, const World&) {
    const int64_t best = hero.Of<Places::DamageScore>().Best;
    return best != 0 ? std::optional(static_cast<int>(best)) : std::nullopt;
}
std::optional<int> WavesOf(Hero& hero, const World&) {
    const int best = hero.Of<Places::WaveRecord>().Best;
    return best != 0 ? std::optional(best) : std::nullopt;
}
} // namespace
static std::span<const RankingKind> AllRankings() {
    using enum enum_RankingType;
    // About the battle power of heroes with good equipment, for each level.
    constexpr int BestLevel = 60, PowerOfLevel = 130, BestPower = BestLevel * PowerOfLevel;
    static const std::vector<RankingKind> rankings = [] {
        std::vector<RankingKind> all{
            {Power, BestPower, PowerOf, {}, "전투력"},
            {PVP, 20 * FightBook::Won, PointsOf, {}, "결투"}, // each won fight leads past one of the invented players
            {Season, BestPower / PowerOfSeason, SeasonOf, {}, "시즌"},
            {Level, BestLevel, LevelOf},
            {WaveDungeon, 0, WavesOf, {}, "방어 던전"},
        };
        // The damage contest has a ranking for each class. The best ones do less with each further class.
        constexpr int BestDamage = 36'840, Less = 3'500;
        int best = BestDamage;
        for (const ClassKind& kind : classKinds) {
            all.push_back({kind.DamageRanking, best, DamageOf, kind.Class});
            best -= Less;
        }
        return all;
    }();
    return rankings;
}
static const RankingKind* FindRanking(enum_RankingType type) { // null for a number that no ranking has
    const std::span<const RankingKind> all = AllRankings();
    const auto found = std::ranges::find(all, type, &RankingKind::Type);
    return found == all.end() ? nullptr : &*found;
}

// The score of an invented player. `person` counts from 0, the best one.
static int ScoreOf(const RankingKind& ranking, int person) {
    constexpr int EachPlace = 20; // each place costs a twentieth of the best score
    if (ranking.Type != enum_RankingType::WaveDungeon) return ranking.Best - ranking.Best / EachPlace * person;
    constexpr int Hardest = 3, LastWave = 5; // one person for each wave of each difficulty, the hardest first
    return WaveScore{.Difficulty = std::max(Hardest - person / LastWave, 1),
                     .Wave = LastWave - person % LastWave,
                     .Seconds = 300 + 20 * person}
        .Pack();
}

// The invented players in a ranking, the best first.
static List<Contender> ContendersIn(const RankingKind& ranking) {
    const bool isOfClass = ranking.Job != PCJob();
    List<Contender> all;
    const auto add = [&](const Contender& one) {
        if (isOfClass && PCJob{one.Job} != ranking.Job) return;
        if (!all.Find([&](const Contender& other) { return std::string_view(other.Name) == one.Name; })) all.Add(one);
    };
    for (int i = 0; i < RankedPeople; ++i) add(RankedPerson(i));
    // A single class has too few of the ranked people.
    for (int i = 0; isOfClass && i < OtherPeople; ++i) add(OtherPerson(i));
    return all;
}
List<InventedFighter> InventedFighters() {
    List<InventedFighter> all;
    for (int i = 0; i < RankedPeople; ++i) {
        const Contender one = RankedPerson(i);
        all.Add({one.Unique, one.Name, one.Clan, one.Job, SideOfClan(one.Clan),
                 ScoreOf(*FindRanking(enum_RankingType::PVP), i), ScoreOf(*FindRanking(enum_RankingType::Level), i)});
    }
    return all;
}
// By which scores are compared.
static int WorthIn(const RankingKind& ranking, int score) {
    return ranking.Type == enum_RankingType::WaveDungeon ? WaveScore::Unpack(score).Worth() : score;
}

namespace {
struct PlayerInRanking {
    std::shared_ptr<Hero> Who;
    int Score = 0, Place = 0;
};
} // namespace
// The players in a ranking, the best first. An invented one with the same score stands behind them.
static List<PlayerInRanking> PlayersIn(const RankingKind& ranking, const GameServer& server) {
    List<PlayerInRanking> all;
    for (const auto& hero : server.Ranked()) {
        if (ranking.Job != PCJob() && ranking.Job != PCJob{hero->Job}) continue;
        if (const std::optional<int> score = ranking.OwnScore(*hero, server.world)) all.Add({hero, *score});
    }
    all.Sort([&](const PlayerInRanking& a, const PlayerInRanking& b) {
        return WorthIn(ranking, a.Score) > WorthIn(ranking, b.Score);
    });
    const int invented = ContendersIn(ranking).Count();
    int playersAhead = 0;
    for (PlayerInRanking& one : all) {
        one.Place = playersAhead + PlaceAmong(invented, WorthIn(ranking, one.Score),
                                              [&](int place) { return WorthIn(ranking, ScoreOf(ranking, place - 1)); });
        ++playersAhead;
    }
    return all;
}
static int PlaceOfInvented(const RankingKind& ranking, int person, const List<PlayerInRanking>& players) {
    const int worth = WorthIn(ranking, ScoreOf(ranking, person));
    const auto isAhead = [&](const PlayerInRanking& one) { return WorthIn(ranking, one.Score) >= worth; };
    return person + 1 + static_cast<int>(std::ranges::count_if(players, isAhead));
}
List<RewardedPlace> RewardedPlaces(const GameServer& server, const Hero& hero) {
    List<RewardedPlace> places;
    for (const RankingKind& ranking : AllRankings()) {
        if (!ranking.NameInLetter) continue;
        int own = 0;
        for (const PlayerInRanking& one : PlayersIn(ranking, server))
            if (one.Who.get() == &hero) own = one.Place;
        places.Add({ranking.Type, ranking.NameInLetter, own});
    }
    return places;
}

static stRankingInfo RankOfPlayer(const PlayerInRanking& one) {
    const Hero& hero = *one.Who;
    stRankingInfo rank;
    rank.i32rank = one.Place;
    rank._i32lastrank = one.Place;
    rank.dwcharunique = hero.Unique;
    rank._wUserName = hero.Name;
    rank.m_byJob = static_cast<uint8_t>(hero.Job);
    rank._i32score = one.Score;
    rank._i32lastscore = one.Score;
    if (hero.OwnClan) {
        rank.dwGuildunique = hero.OwnClan->Unique;
        rank._wGuildName = hero.OwnClan->Name;
    }
    return rank;
}

// Where this invented player stood last week, from 0 as today. Of each three in a row, the second and the third have
// changed places since.
static int LastWeekOf(int person, int people) {
    if (person % 3 == 0) return person;
    const int other = person % 3 == 1 ? person + 1 : person - 1;
    return other < people ? other : person;
}
static stRankingInfo RankOfInvented(const RankingKind& ranking, const List<Contender>& others, int person,
                                    const List<PlayerInRanking>& players) {
    const Contender& one = others[person];
    const int lastWeek = LastWeekOf(person, others.Count());
    stRankingInfo rank;
    rank.i32rank = PlaceOfInvented(ranking, person, players);
    rank._i32lastrank = PlaceOfInvented(ranking, lastWeek, players);
    rank.dwcharunique = one.Unique;
    rank._wUserName = one.Name;
    rank.m_byJob = static_cast<uint8_t>(one.Job);
    rank.dwGuildunique = one.ClanNumber;
    rank._wGuildName = one.Clan;
    rank._i32score = ScoreOf(ranking, person);
    rank._i32lastscore = ScoreOf(ranking, lastWeek);
    return rank;
}

static void Ranking(GameServer& server, Session& session, const CP_RANKING& request) {
    Hero& hero = *session.Playing->Self;
    const RankingKind* ranking = FindRanking(enum_RankingType{request._iType});
    SP_RANKING answer;
    answer._iType = request._iType;
    answer._myRank._wUserName = hero.Name;
    if (!ranking) return session.Send(answer);
    const auto add = [&answer](const stRankingInfo& rank) {
        if (answer._powerRankList.Has(rank.i32rank - 1)) answer._powerRankList[rank.i32rank - 1] = rank;
    };
    const List<Contender> others = ContendersIn(*ranking);
    const List<PlayerInRanking> players = PlayersIn(*ranking, server);
    for (int person = 0; person < others.Count(); ++person) add(RankOfInvented(*ranking, others, person, players));
    for (const PlayerInRanking& one : players) {
        const stRankingInfo rank = RankOfPlayer(one);
        if (one.Who.get() == &hero) answer._myRank = rank;
        add(rank);
    }
    session.Send(answer);
}

static const Answers<Ranking> requestsOfRankings(Stage::Playing);

} // namespace Server
