// Rankings. They are filled with invented players, who are the same at every start.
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
#include "server/social/WebRankings.h"

namespace Server {

// The score of the best one among the invented.
static int TopOf(enum_RankingType type) {
    using enum enum_RankingType;
    constexpr int BestLevel = 60, PowerOfLevel = 130; // as much as heroes with good equipment have for each
    constexpr int BestPower = BestLevel * PowerOfLevel;
    switch (type) {
    case Level: return BestLevel;
    case Power: return BestPower;
    case Season: return BestPower / 3;
    case PVP: return 20 * FightBook::Won; // each fight that is won leads past one of them
    default: break;
    }
    constexpr int Damage = 184'200, LastOfDungeons = 20; // less with each class, in the order of their rankings
    return Damage / (std::clamp(static_cast<int>(type), 0, LastOfDungeons) + 1);
}

// Of the invented one who is so many places behind the best.
static int ScoreOf(enum_RankingType type, int person) {
    constexpr int EachPlace = 20; // costs a twentieth of the best score
    if (type != enum_RankingType::WaveDungeon) return TopOf(type) - TopOf(type) / EachPlace * person;
    constexpr int Hardest = 3, LastWave = 5; // one person for each wave, from the hardest way down
    return WaveScore{.Difficulty = std::max(Hardest - person / LastWave, 1),
                     .Wave = LastWave - person % LastWave,
                     .Seconds = 300 + 20 * person}
        .Pack();
}
// In the rankings of dungeons only those stand who have been there. Damage has one for each class.
static bool IsOfDungeon(enum_RankingType type) {
    return type > enum_RankingType::Level;
}
static enum_RankingType DamageRankingOf(int job) {
    using enum enum_RankingType;
    constexpr enum_RankingType rankings[]{DPSSword, DPSArcher, DPSMagition, DPSMonk, DPSDoctor, DPSFighter, DPSGunner};
    return rankings[std::clamp(job, 1, 7) - 1];
}

// The invented ones of a ranking, the best first.
static List<Contender> ContendersIn(enum_RankingType type) {
    const bool isOfClass = IsOfDungeon(type) && type != enum_RankingType::WaveDungeon;
    List<Contender> all;
    const auto add = [&](const Contender& one) {
        if (isOfClass && DamageRankingOf(one.Job) != type) return;
        if (!all.Find([&](const Contender& other) { return std::string_view(other.Name) == one.Name; })) all.Add(one);
    };
    for (int i = 0; i < RankedPeople; ++i) add(FirstPerson(i));
    for (int i = 0; isOfClass && i < OtherPeople; ++i) add(OtherPerson(i)); // a class has few of the first ones
    return all;
}
static int OwnScore(enum_RankingType type, Hero& hero, const World& world) {
    if (type == enum_RankingType::WaveDungeon) return hero.Of<Places::WaveRecord>().Best;
    if (IsOfDungeon(type))
        return type == DamageRankingOf(hero.Job) ? static_cast<int>(hero.Of<Places::DamageScore>().Best) : 0;
    constexpr auto Power = static_cast<int64_t>(BALANCE_POWER_PARTS32::BATTLE_POINT);
    if (type == enum_RankingType::PVP) return hero.Of<FightBook>().Points;
    if (type == enum_RankingType::Level) return hero.Level;
    const int64_t power = hero.Balance(world)._i32PartsArray[Power]; // a season's score goes with it, as for the others
    return static_cast<int>(power * TopOf(type) / TopOf(enum_RankingType::Power));
}
List<InventedFighter> InventedFighters() {
    List<InventedFighter> all;
    for (int i = 0; i < RankedPeople; ++i) {
        const Contender one = FirstPerson(i);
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

int FightBook::MoreDamage(uint32_t clock) const {
    int place = PlaceOf(enum_RankingType::PVP, Points);
    if (const int lastWeek = PlaceLastWeek(*this, clock); lastWeek != 0) place = std::min(place, lastWeek);
    constexpr std::pair<int, int> Rewards[]{{1, 10}, {2, 7}, {3, 5}, {10, 3}}; // percent, up to that place
    for (const auto& [last, percent] : Rewards)
        if (place <= last) return percent;
    return 1;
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

// Where the invented one at a place of the list stood last week: the second and third of each three have changed
// places, but not with the player, nor behind the last one. Places count from 0.
static int LastPlaceOf(int place, int own, int others) {
    constexpr int ToLastPlace[]{0, 1, -1}; // by the place among the three
    const int last = place + ToLastPlace[place % 3];
    return last == own || last >= others ? place : last;
}
// How much more he had then: less for each place that he has risen since. The first of each three has lost a little.
static int MoreLastWeek(enum_RankingType type, int place, int risen) {
    const int forEachPlace = TopOf(type) / 30, aLittle = TopOf(type) / 60;
    if (risen != 0) return -risen * forEachPlace;
    return place % 3 == 0 ? aLittle : 0;
}

// One of the invented at a place of the list, in which the player has the own place. Places count from 0.
static stRankingInfo RankOfInvented(enum_RankingType type, const List<Contender>& others, int place, int own) {
    const int person = OtherAt(place, own);
    const Contender& one = others[person];
    stRankingInfo rank;
    rank.i32rank = place + 1;
    rank._i32lastrank = LastPlaceOf(place, own, others.Count()) + 1;
    rank.dwcharunique = one.Unique;
    rank._wUserName = one.Name;
    rank.m_byJob = static_cast<uint8_t>(one.Job);
    rank.dwGuildunique = one.ClanNumber;
    rank._wGuildName = one.Clan;
    rank._i32score = ScoreOf(type, person);
    rank._i32lastscore = rank._i32score + MoreLastWeek(type, place, rank._i32lastrank - rank.i32rank);
    return rank;
}

static void Ranking(GameServer& server, Session& session, const CP_RANKING& request) {
    Hero& hero = *session.Playing->Self;
    const auto type = enum_RankingType{request._iType};
    SP_RANKING answer;
    answer._iType = request._iType;
    answer._myRank._wUserName = hero.Name;
    const List<Contender> others = ContendersIn(type);
    const int rank = PlaceIn(type, hero, server.world); // 0 for who isn't in it
    const int own = rank == 0 ? others.Count() : rank - 1;
    for (int place = 0; place < others.Count() + (rank != 0); ++place)
        if (place != own) answer._powerRankList[place] = RankOfInvented(type, others, place, own);
    if (rank != 0) {
        answer._myRank = OwnRank(hero, rank, OwnScore(type, hero, server.world));
        answer._powerRankList[own] = answer._myRank;
    }
    session.Send(answer);
}

static const Answers<Ranking> requestsOfRankings(Stage::Playing);

} // namespace Server
