// The armies that fight for the capital: who leads and follows them, who asks to join, and how the fighters did before.
#include "protocol/Castles.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/CastleNumbers.h"
#include "server/Feature.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/Towers.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

#include <chrono>

namespace Server::Castles {

namespace {
// The battles for that castle in which a character has fought, the newest first.
struct ArmyRecords {
    struct Battle {
        uint32_t At = 0;
        int Kills = 0, Percent = 0, Gold = 0; // Percent: how much of what there was to fell the character has felled
        int Place = 0;                        // in the ranking; 0: that of the last battle can still change
        std::string Army;                     // the clan that led his army
    };
    List<Battle> Battles;
    static constexpr int MostShown = 10;
};
template <typename Record>
void FillRecord(Record& record, const ArmyRecords::Battle& battle, int rank) {
    const std::chrono::sys_seconds inKorea{std::chrono::seconds(battle.At + Days::Korea)};
    const std::chrono::year_month_day day{std::chrono::floor<std::chrono::days>(inKorea)};
    record.i32RankNum = rank;
    record.i32PkKill = battle.Kills;
    record.i32BattlePercnet = battle.Percent;
    record.i32GetDia = battle.Gold;
    record.st_WorldCastleBattleTime.wYear = static_cast<uint16_t>(int{day.year()});
    record.st_WorldCastleBattleTime.wMonth = static_cast<uint16_t>(unsigned{day.month()});
    record.st_WorldCastleBattleTime.wDay = static_cast<uint16_t>(unsigned{day.day()});
    record.wJoinCarMunpaName = battle.Army;
}
// The life of everything that a server must fell to win.
int64_t LifeToFell(const GameServer& server) {
    int64_t life = 0;
    for (int npc = OwnTower + 1; npc <= LastToFell; ++npc) life += server.world.Npcs.at(npc).Hp;
    return life;
}

// The invented volunteers: who each is among Invented::People. Everywhere below a volunteer is his place in this list.
constexpr int Volunteers[] = {4, 5, 14, 7, 16, 13, 10, 15};
constexpr int Enlisted = 5; // so many are in the army from the beginning; the others ask its leader to take them
constexpr int UniqueOf(int volunteer) { // the number of his character, as clients know it
    constexpr int First = 700;
    return First + volunteer;
}

struct Fighter {
    std::string Name, Clan;
    ArmyRecords::Battle Last;
    uint32_t Character = 0; // 0: an invented one
};
// Volunteers get the part of the taxes that their leader has promised, more for those who have felled more. Both
// numbers are in percent.
int GoldFor(int promised, int felled) {
    return static_cast<int>(FirstGoldOfCapital * promised / 100 * felled / 100);
}
// The last battle of each player who has fought, and of some invented people.
List<Fighter> BestFighters(const GameServer& server) {
    constexpr int InventedOnes = 4, MostKills = 40, MostPercent = 36; // the best of them; the others have less
    constexpr int Promised = 10;                                      // by the leader of their army
    List<Fighter> best;
    for (int rank = 1; rank <= InventedOnes; ++rank) {
        const int person = Volunteers[rank - 1];
        best.Add({Invented::People[person], Invented::ClanOf(person).Name,
                  ArmyRecords::Battle{.At = server.Clock() - Day,
                                      .Kills = MostKills / rank,
                                      .Percent = MostPercent / rank,
                                      .Gold = GoldFor(Promised, MostPercent / rank),
                                      .Army = Invented::OwnerOfCapital.Name}});
    }
    for (const auto& hero : server.Ranked())
        if (const auto& own = hero->Of<ArmyRecords>().Battles; !own.Empty())
            best.Add({hero->Name, hero->OwnClan ? hero->OwnClan->Name : "", own.First(), hero->Unique});
    best.Sort([](const Fighter& a, const Fighter& b) { return a.Last.Percent > b.Last.Percent; });
    return best;
}
int PlaceNow(const GameServer& server, const Hero& hero) {
    const List<Fighter> best = BestFighters(server);
    return 1 + static_cast<int>(std::ranges::find(best, hero.Unique, &Fighter::Character) - best.begin());
}

int PowerOf(int volunteer) {
    constexpr int Strongest = 84'000, Step = 6'100; // each is weaker than the one before him
    return Strongest - Step * volunteer;
}
// Who has asked to join the army of this clan and waits for an answer. People below the power that it demands don't
// ask.
std::set<int> Waiting(const CapitalArmy& army) {
    std::set<int> waiting;
    for (int volunteer = Enlisted; volunteer < static_cast<int>(std::size(Volunteers)); volunteer++)
        if (PowerOf(volunteer) >= army.Power && !army.Settled.contains(volunteer)) waiting.insert(volunteer);
    return waiting;
}
void AnswerVolunteers(CapitalArmy& army, const std::set<int>& volunteers, bool areTaken) {
    army.Settled.insert(volunteers.begin(), volunteers.end());
    if (areTaken) army.Soldiers.insert(volunteers.begin(), volunteers.end());
}
// Masters can choose to take in everybody at once.
void TakeAllAtOnce(CapitalArmy& army) {
    if (army.JoinType == ArmyJoining::AtOnce) AnswerVolunteers(army, Waiting(army), true);
}
void FillArmy(auto& list, const std::set<int>& volunteers) {
    int place = 0;
    for (const int volunteer : volunteers) {
        auto& member = list[place++];
        const int person = Volunteers[volunteer];
        member._i32Job = Invented::JobOf(person);
        member._i32CombatPower = PowerOf(volunteer);
        member._i32CharUnique = UniqueOf(volunteer);
        member._wCharName = Invented::People[person];
        member._wCharMunpaName = Invented::ClanOf(person).Name;
    }
}
void TellArmy(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK answer;
    Hero& hero = *session.Playing->Self;
    CapitalArmy& army = ArmyOfClan(server, hero);
    TakeAllAtOnce(army);
    std::set<int> soldiers = army.Soldiers;
    for (int volunteer = 0; volunteer < Enlisted; volunteer++) soldiers.insert(volunteer);
    FillArmy(answer.stWorldArmyList, soldiers);
    if (PartInArmy(server, hero) == ArmyPart::Fights) {
        auto& own = answer.stWorldArmyList[static_cast<int>(soldiers.size())];
        own._i32Job = hero.Job;
        own._i32CombatPower = hero.BattlePower(server.world);
        own._i32CharUnique = static_cast<int>(hero.Unique);
        own._wCharName = hero.Name;
        if (hero.OwnClan) own._wCharMunpaName = hero.OwnClan->Name;
    }
    session.Send(answer);
}
// Which of the waiting people an order is about: one of them, or all.
std::set<int> MeantBy(const CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& request, std::set<int> waiting) {
    if (request.i32Type != ArmyDecision::AcceptAll)
        std::erase_if(waiting, [&](int volunteer) { return UniqueOf(volunteer) != request.i32CharUnique; });
    return waiting;
}
// Members can see who waits; only their master decides.
void SettleVolunteers(GameServer& server, Session& session, const CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& request) {
    Hero& hero = *session.Playing->Self;
    CapitalArmy& army = ArmyOfClan(server, hero);
    SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS answer;
    const bool decides = request.i32Type != ArmyDecision::TellAll;
    if (decides && !hero.LeadsClan()) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    TakeAllAtOnce(army);
    if (decides) AnswerVolunteers(army, MeantBy(request, Waiting(army)), request.i32Type != ArmyDecision::Refuse);
    answer.i32Type = request.i32Type;
    FillArmy(answer.stWorldArmyList, Waiting(army));
    session.Send(answer);
}
void TellTerms(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CLICK&) {
    const CapitalArmy& army = session.Playing->Self->Of<CapitalArmy>();
    SP_WORLD_TAVRIN_ARMY_SETTING_CLICK answer;
    answer.i32RewardPercent = army.Percent;
    answer.i32CombatPower = army.Power;
    answer.i32JoinType = army.JoinType;
    session.Send(answer);
}
int WhyNotSet(const GameServer& server, Hero& hero, const CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& terms) {
    const bool isKnown = terms.i32JoinType == ArmyJoining::ByApplication || terms.i32JoinType == ArmyJoining::AtOnce;
    const bool isPossible = ArmyShare::IsPossible(terms.i32RewardPercent) && terms.i32CombatPower >= 0 && isKnown;
    const bool isOpen = CourseOf(server, hero, CastleOfServers).Phase == CoursePhase::Open;
    if (!isPossible || !isOpen || !hero.LeadsClan()) return ENUM_ALL_ERROR_FAILED;
    if (server.Clock() < hero.Of<CapitalArmy>().RaisedAt + CapitalArmy::TermsStand) return CastleRefusal::TooEarly;
    return SUCCESS;
}
void SetTerms(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& request) {
    Hero& hero = *session.Playing->Self;
    SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE answer;
    if (const int why = WhyNotSet(server, hero, request); why != SUCCESS) return session.Send(answer, why);
    CapitalArmy& army = hero.Of<CapitalArmy>();
    army.Percent = request.i32RewardPercent;
    army.Power = request.i32CombatPower;
    army.JoinType = request.i32JoinType;
    army.RaisedAt = server.Clock();
    answer.i32NextSettingTimeStamp = static_cast<int>(army.RaisedAt + army.TermsStand);
    session.Send(answer);
    TellCastles(server, session, {});
}
void Join(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN& request) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN answer;
    answer._i32Type = request.i32Type;
    answer._i32Result = ChangeArmy(server, *session.Playing->Self, request.i32Type);
    session.Send(answer);
    TellCastles(server, session, {});
}
void TellArmyRecords(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK answer;
    Hero& hero = *session.Playing->Self;
    int row = 0;
    for (const ArmyRecords::Battle& battle : hero.Of<ArmyRecords>().Battles) {
        auto& record = answer.stArmyWorldBattleHistoryData[row++];
        FillRecord(record, battle, battle.Place != 0 ? battle.Place : PlaceNow(server, hero));
        record.wCharName = hero.Name;
        if (hero.OwnClan) record.wCharMunpaName = hero.OwnClan->Name;
    }
    session.Send(answer);
}
void TellArmyRanking(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK answer;
    int place = 0;
    for (const Fighter& fighter : BestFighters(server)) {
        if (place == answer.stArmyWorldBattleHistoryData.Count()) break;
        auto& record = answer.stArmyWorldBattleHistoryData[place++];
        FillRecord(record, fighter.Last, place);
        record.wCharName = fighter.Name;
        record.wCharMunpaName = fighter.Clan;
    }
    session.Send(answer);
}

const Answers<TellArmy, TellArmyRecords, TellArmyRanking, SettleVolunteers, TellTerms, SetTerms, Join>
    armies(Stage::Playing);
} // namespace

CapitalArmy& ArmyOfClan(const GameServer& server, Hero& hero) {
    return MasterOf(server, hero).Of<CapitalArmy>();
}
RoleAtCapital RoleOf(const GameServer& server, Hero& hero) {
    using enum RoleAtCapital;
    constexpr uint32_t TimeToThink = 20; // after that the army has taken him in
    if (hero.LeadsClan()) return Master;
    const CapitalService& own = hero.Of<CapitalService>();
    // During the battle his master's army can be used up, or be raised only then.
    const bool follows =
        IsInBattleFor(hero, CastleOfServers) ? own.CameForClan : ArmyOfClan(server, hero).RaisedAt != 0;
    if (follows && &MasterOf(server, hero) != &hero) return Follower;
    if (own.AppliedAt == 0) return None;
    return server.Clock() >= own.AppliedAt + TimeToThink ? Volunteer : Applied;
}
uint32_t ArmySince(const GameServer& server, Hero& hero) {
    const bool isOfClan = FightsForClan(RoleOf(server, hero));
    return isOfClan ? ArmyOfClan(server, hero).RaisedAt : hero.Of<CapitalService>().AppliedAt;
}

void RecordBattle(GameServer& server, Session& session, int winner) {
    Hero& hero = *session.Playing->Self;
    const bool isHired = !hero.OwnClan || !FightsForClan(RoleOf(server, hero));
    const int percent = static_cast<int>(std::min<int64_t>(hero.Dungeon.Damage * 100 / LifeToFell(server), 100));
    const int gold = winner == OwnServer && isHired ? GoldFor(OwnArmy.Percent, percent) : 0;
    auto& battles = hero.Of<ArmyRecords>().Battles;
    if (!battles.Empty()) battles.First().Place = PlaceNow(server, hero);
    battles.Insert(0, {.At = server.Clock(),
                       .Kills = hero.Dungeon.Progress,
                       .Percent = percent,
                       .Gold = gold,
                       .Army = isHired ? OwnArmy.Leader.Name : hero.OwnClan->Name});
    if (battles.Count() > ArmyRecords::MostShown) battles.RemoveAt(ArmyRecords::MostShown);
    if (gold > 0) GiveRubies(*session.Playing, gold);
}
int ChangeArmy(const GameServer& server, Hero& hero, int wish) {
    const bool applies = wish == ArmyApplication::Apply;
    if (RoleOf(server, hero) >= RoleAtCapital::Volunteer) return ENUM_ALL_ERROR_FAILED;
    if (applies && hero.Level < Limits::LevelOfVolunteers) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    if (applies && hero.BattlePower(server.world) < OwnArmy.LeastPower) return CastleRefusal::TooWeak;
    hero.Of<CapitalService>().AppliedAt = applies ? server.Clock() : 0;
    return SUCCESS;
}
ArmyPart PartInArmy(const GameServer& server, Hero& hero) {
    switch (RoleOf(server, hero)) {
    case RoleAtCapital::Applied: return ArmyPart::Applied;
    case RoleAtCapital::Volunteer: return ArmyPart::Fights;
    default: return ArmyPart::None;
    }
}
int PeopleInArmy() {
    return OwnArmy.Volunteers;
}
ClanBanner LeaderOfArmy() {
    return OwnArmy.Leader.Banner;
}

} // namespace Server::Castles
