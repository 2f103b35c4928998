// The rankings. They are filled with invented players, who are always the same.
#include "server/social/Rankings.h"
#include "protocol/Events.h"
#include "protocol/WaveScore.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/GameState.h"
#include "server/Feature.h"
#include "server/Ranks.h"
#include "server/clans/Clan.h"
#include "server/dungeons/DamageContest.h"
#include "server/dungeons/WaveDungeon.h"
#include "server/field/FightBook.h"
#include "server/social/InventedPlayers.h"

namespace Server {

// The score of the best invented player.
static int TopOf(enum_RankingType type) {
    using enum enum_RankingType;
    // About the battle power of heroes with good equipment, for each level.
    constexpr int BestLevel = 60, PowerOfLevel = 130;
    constexpr int BestPower = BestLevel * PowerOfLevel;
    switch (type) {
    case Level: return BestLevel;
    case Power: return BestPower;
    case Season: return BestPower / 3;
    case PVP: return 20 * FightBook::Won; // each won fight leads past one of the invented players
    default: break;
    }
    // The best damage; the rankings of later classes have lower scores.
    constexpr int Damage = 184'200, LastOfDungeons = 20;
    return Damage / (std::clamp(static_cast<int>(type), 0, LastOfDungeons) + 1);
}

// The score of an invented player. `person` counts from 0, the best one.
static int ScoreOf(enum_RankingType type, int person) {
    constexpr int EachPlace = 20; // each place costs a twentieth of the best score
    if (type != enum_RankingType::WaveDungeon) return TopOf(type) - TopOf(type) / EachPlace * person;
    constexpr int Hardest = 3, LastWave = 5; // one person for each wave of each difficulty, the hardest first
    return WaveScore{.Difficulty = std::max(Hardest - person / LastWave, 1),
                     .Wave = LastWave - person % LastWave,
                     .Seconds = 300 + 20 * person}
        .Pack();
}
// Whether only players who have been in the dungeon are in the ranking: all with higher numbers than the others, one of
// waves and one of damage for each class.
static bool IsOfDungeon(enum_RankingType type) {
    return type > enum_RankingType::Level;
}
static enum_RankingType DamageRankingOf(int job) {
    using enum enum_RankingType;
    constexpr enum_RankingType rankings[]{DPSSword, DPSArcher, DPSMagition, DPSMonk, DPSDoctor, DPSFighter, DPSGunner};
    return rankings[std::clamp(job, 1, 7) - 1];
}

// The invented players in a ranking, the best first.
static List<Contender> ContendersIn(enum_RankingType type) {
    const bool isOfClass = IsOfDungeon(type) && type != enum_RankingType::WaveDungeon;
    List<Contender> all;
    const auto add = [&](const Contender& one) {
        if (isOfClass && DamageRankingOf(one.Job) != type) return;
        if (!all.Find([&](const Contender& other) { return std::string_view(other.Name) == one.Name; })) all.Add(one);
    };
    for (int i = 0; i < RankedPeople; ++i) add(RankedPerson(i));
    // A single class has too few of the ranked people.
    for (int i = 0; isOfClass && i < OtherPeople; ++i) add(OtherPerson(i));
    return all;
}
static int OwnScore(enum_RankingType type, Hero& hero, const World& world) {
    if (type == enum_RankingType::WaveDungeon) return hero.Of<Places::WaveRecord>().Best;
    if (IsOfDungeon(type))
        return type == DamageRankingOf(hero.Job) ? static_cast<int>(hero.Of<Places::DamageScore>().Best) : 0;
    constexpr auto Power = static_cast<int64_t>(BALANCE_POWER_PARTS32::BATTLE_POINT);
    if (type == enum_RankingType::PVP) return hero.Of<FightBook>().Points;
    if (type == enum_RankingType::Level) return hero.Level;
    // A season's score is the battle power on another scale.
    const int64_t power = hero.Balance(world)._i32PartsArray[Power];
    return static_cast<int>(power * TopOf(type) / TopOf(enum_RankingType::Power));
}
List<InventedFighter> InventedFighters() {
    List<InventedFighter> all;
    for (int i = 0; i < RankedPeople; ++i) {
        const Contender one = RankedPerson(i);
        all.Add({one.Unique, one.Name, one.Clan, one.Job, SideOfClan(one.Clan), ScoreOf(enum_RankingType::PVP, i),
                 ScoreOf(enum_RankingType::Level, i)});
    }
    return all;
}
static int PlaceOf(enum_RankingType type, int score) {
    const auto worth = [&](int one) {
        return type == enum_RankingType::WaveDungeon ? WaveScore::Unpack(one).Worth() : one;
    };
    return PlaceAmong(ContendersIn(type).Count(), worth(score),
                      [&](int place) { return worth(ScoreOf(type, place - 1)); });
}
int PlaceIn(enum_RankingType ranking, Hero& hero, const World& world) {
    const int score = OwnScore(ranking, hero, world);
    return score == 0 && IsOfDungeon(ranking) ? 0 : PlaceOf(ranking, score);
}

int PlaceOfFighter(int points) {
    return PlaceOf(enum_RankingType::PVP, points);
}

static stRankingInfo OwnRank(const Hero& hero, int place, int score) {
    stRankingInfo rank;
    rank.i32rank = place;
    rank._i32lastrank = place;
    rank.dwcharunique = hero.Unique;
    rank._wUserName = hero.Name;
    rank.m_byJob = static_cast<uint8_t>(hero.Job);
    rank._i32score = score;
    rank._i32lastscore = score;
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
// The entry of an invented player. `own` is the player's own place, from 1; 0: he isn't in this ranking.
static stRankingInfo RankOfInvented(enum_RankingType type, const List<Contender>& others, int person, int own) {
    const auto placeOf = [own](int other) { return PlaceOfOther(other + 1, own); };
    const Contender& one = others[person];
    const int lastWeek = LastWeekOf(person, others.Count());
    stRankingInfo rank;
    rank.i32rank = placeOf(person);
    rank._i32lastrank = placeOf(lastWeek);
    rank.dwcharunique = one.Unique;
    rank._wUserName = one.Name;
    rank.m_byJob = static_cast<uint8_t>(one.Job);
    rank.dwGuildunique = one.ClanNumber;
    rank._wGuildName = one.Clan;
    rank._i32score = ScoreOf(type, person);
    rank._i32lastscore = ScoreOf(type, lastWeek);
    return rank;
}

static void Ranking(GameServer& server, Session& session, const CP_RANKING& request) {
    Hero& hero = *session.Playing->Self;
    const auto type = enum_RankingType{request._iType};
    SP_RANKING answer;
    answer._iType = request._iType;
    answer._myRank._wUserName = hero.Name;
    const List<Contender> others = ContendersIn(type);
    const int own = PlaceIn(type, hero, server.world);
    for (int person = 0; person < others.Count(); ++person) {
        const stRankingInfo rank = RankOfInvented(type, others, person, own);
        answer._powerRankList[rank.i32rank - 1] = rank;
    }
    if (own != 0) {
        answer._myRank = OwnRank(hero, own, OwnScore(type, hero, server.world));
        answer._powerRankList[own - 1] = answer._myRank;
    }
    session.Send(answer);
}

static const Answers<Ranking> requestsOfRankings(Stage::Playing);

} // namespace Server
