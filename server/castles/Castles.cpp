// The castles that clans and servers fight for: declarations, armies, taxes, and the battle itself. The one for the
// server's castle begins two minutes after a declaration; that of all servers a minute after somebody has applied to an
// army, or three after a master has set the terms of his own. The other clans are invented.
#include "game/enums/Castles.h"
#include "protocol/Castles.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"

namespace Server {

namespace Castles {
constexpr uint32_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

// Who holds it, and what it brings.
template <typename Info>
Info Held(int index, const char* clan, const char* master, uint32_t start) {
    Info castle;
    castle.ui32BattleStartTimeStmap = start;
    castle.i32CastleDiaTariff = 8;
    castle.i32CastleYepjeonTariff = 12;
    castle.i64CastleDiaBalance = 12'450;
    castle.i64CastleYepjeonBalance = 48'230'000;
    castle.stSaveData._i32CastleIndex = index;
    castle.stSaveData._ui32OwnerClanunique = 900;
    castle.stSaveData.stClanSimbol._i32SymbolIndex = 1;
    castle.stSaveData._wcOwnerClanName = clan;
    castle.stSaveData._wcOwnerCharName = master;
    return castle;
}

// How far a siege is.
struct Course {
    int Phase = 0;
    uint32_t Start = 0; // of the battle
    bool IsBattle = false;
    uint32_t End() const { return Start + 50 * Minute; }
};
template <typename Info>
Info Castle(int index, const Course& course, const char* clan, const char* master, int times) {
    Info castle = Held<Info>(index, clan, master, course.Start);
    castle.ui32BattleEndTimeStmap = course.End();
    castle.stSaveData._i32RelayCount = times;
    castle.stSaveData._eState = course.Phase;
    return castle;
}
template <typename Records>
void FillRecords(Records& records, const Hero* own) { // his battles, or without him the ranking
    int rank = 0;
    for (const char* name : {"백운", "설화", "무영", "청하"}) {
        auto& record = records[rank];
        record.i32RankNum = ++rank;
        record.i32PkKill = 40 / rank;
        record.i32BattlePercnet = 36 / rank;
        record.i32GetDia = 12'000 / rank;
        record.st_WorldCastleBattleTime.wYear = 2026;
        record.st_WorldCastleBattleTime.wMonth = static_cast<uint16_t>(own ? 6 - rank : 5);
        record.st_WorldCastleBattleTime.wDay = 3;
        record.wCharName = own ? own->Name : name;
        record.wCharMunpaName = "청룡문";
        record.wJoinCarMunpaName = "현무회";
    }
}

constexpr int Declarations = 5; // that a clan can pay for at once
constexpr int OfTheServer = 1, OfServers = 2, Gold = 0;

struct Declaration {
    int64_t Paid = 0; // for the declaration; 0 none
    uint32_t DeclaredAt = 0;
    bool HasWon = false;             // the castle of the server; whoever declares and fights there does
    int Fought = 0;                  // for that castle, and hasn't heard yet how it ended
    std::array<int, 2> Taxes{8, 12}; // there, in gold and in coins
    std::array<int64_t, 2> Balance{12'450, 48'230'000};
    int Percent = 10, Power = 50'000, JoinType = 0; // the terms of its army
    uint32_t ArmyAt = 0;                            // when he has set them, or applied to fight in another one; 0 not
    std::set<int> Settled, Soldiers;                // who asked to fight in the own one
    bool HasFollowed = false;                       // has fought last in the army of his clan's master
};
// To the clan's next master; without one it gets its money back.
void PassOn(Hero& from, Clan& clan, Hero* to) {
    const Declaration siege = std::exchange(from.Of<Declaration>(), {});
    if (to)
        to->Of<Declaration>() = siege;
    else
        clan.Give({.Coins = siege.Paid});
}
// What a clan has of the server's castle lies with its master.
Declaration& OfClan(const GameServer& server, Hero& hero) {
    return MasterOf(server, hero).Of<Declaration>();
}
// Whoever leads the server's army takes his clan along.
bool FollowsMaster(const GameServer& server, Hero& hero) {
    return &MasterOf(server, hero) != &hero && OfClan(server, hero).ArmyAt != 0;
}
// When the army was raised, or joined, in which he fights; 0 without one.
uint32_t ArmyOf(const GameServer& server, Hero& hero) {
    return (FollowsMaster(server, hero) ? OfClan(server, hero) : hero.Of<Declaration>()).ArmyAt;
}
bool HoldsCastle(const GameServer& server, Hero& hero) {
    return hero.OwnClan && OfClan(server, hero).HasWon;
}

Course CourseOfServer(const GameServer& server, Hero& hero) {
    using enum CASTLE_TIME_STATE;
    constexpr uint32_t Last = 10; // seconds without declarations
    const Declaration& siege = OfClan(server, hero);
    const uint32_t now = server.Clock(), start = siege.DeclaredAt + 2 * Minute;
    // While the master is away nobody settles a battle, but over it is for the others.
    const bool isOver = !hero.LeadsClan() && now >= Course{.Start = start}.End();
    if (siege.Paid == 0 || isOver) return {static_cast<int>(CTS_DECLARE_START), (now / Day + 2) * Day};
    const auto phase = now + Last < start ? CTS_DECLARE_START : now < start ? CTS_DECLARE_END : CTS_BATTLE;
    return {static_cast<int>(phase), start, phase == CTS_BATTLE};
}
Course CourseOfServers(const GameServer& server, Hero& hero) {
    using enum WORLD_CASTLE_TIME_STATE;
    constexpr uint32_t Joining = Minute, Last = 10, Usual = 6 * Hour;
    const bool follows = FollowsMaster(server, hero), leads = hero.LeadsClan() || follows;
    const uint32_t now = server.Clock(), since = ArmyOf(server, hero), after = (leads ? 3 : 1) * Minute;
    const bool isOver = follows && now >= Course{.Start = since + after}.End();
    const uint32_t start = since == 0 || isOver ? (now / Usual + 2) * Usual : since + after;
    const auto phase = leads && now + Joining < start     ? WORLD_CTS_ARMY_SETTING_START
                       : since == 0 || now + Last < start ? WORLD_CTS_ARMY_JOIN_START
                       : now < start                      ? WORLD_CTS_ARMY_JOIN_END
                                                          : WORLD_BATTLE_START;
    return {static_cast<int>(phase), start, phase == WORLD_BATTLE_START};
}
Course CourseOf(const GameServer& server, Hero& hero, int castle) {
    return castle == OfTheServer ? CourseOfServer(server, hero) : CourseOfServers(server, hero);
}

bool IsAdmitted(const GameServer& server, const Declaration& siege) { // to another's army
    return siege.ArmyAt != 0 && server.Clock() >= siege.ArmyAt + 20;
}

// The castle of this server, as two records tell of it.
template <typename Info>
void FillOwner(const GameServer& server, Info& castle, Hero& hero) {
    const Declaration& siege = OfClan(server, hero);
    castle.i32CastleDiaTariff = siege.Taxes[0];
    castle.i32CastleYepjeonTariff = siege.Taxes[1];
    castle.i64CastleDiaBalance = siege.Balance[0];
    castle.i64CastleYepjeonBalance = siege.Balance[1];
    if (!siege.HasWon || !hero.OwnClan) return;
    castle.stSaveData._ui32OwnerClanunique = hero.OwnClan->Unique;
    castle.stSaveData.stClanSimbol = hero.OwnClan->Mark;
    castle.stSaveData._wcOwnerClanName = hero.OwnClan->Name;
    castle.stSaveData._wcOwnerCharName = hero.OwnClan->Master().Name;
    castle.stSaveData._i32RelayCount = 1;
}

constexpr int Fighters[] = {24, 19, 14}, Volunteered[] = {12, 15, 18}; // in the armies of the three servers

void TellCastles(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_INFO&) {
    enum { RaisesArmy = 0, CanJoin = 2, HasJoined = 3, HasApplied = 4 };
    Hero& hero = *session.Playing->Self;
    const Declaration &siege = session.Playing->Self->Of<Declaration>(), &ofClan = OfClan(server, hero);
    const Course ofServer = CourseOfServer(server, hero), ofServers = CourseOfServers(server, hero);
    auto castle = Castle<SP_TAVRIN_CASTLE_INFO>(OfTheServer, ofServer, "청룡문", "백운", 3);
    FillOwner(server, castle, hero);
    // The main screen leads to the one that it heard of last.
    const bool isNearer = ofServer.Start < ofServers.Start;
    if (!isNearer) session.Send(castle);
    session.Send(Castle<SP_WORLD_TAVRIN_CASTLE_INFO>(OfServers, ofServers, "현무회", "무영", 2));
    if (isNearer) session.Send(castle);
    SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO armies;
    int place = 0;
    for (const auto& [clan, master] : {std::pair("청룡문", "백운"), {"현무회", "무영"}, {"백호단", "설화"}}) {
        auto& army = armies.stWorldSettingInfoList[place];
        army._i32MunpaCnt = Fighters[place];
        army._i32ArmyCnt = Volunteered[place++];
        army._i32CombatPower = 50'000 * place;
        army._i32DistributionTax = 5 * place;
        army._wCharName = master;
        army._wCharMunpaName = clan;
    }
    const bool isOfClan = hero.LeadsClan() || FollowsMaster(server, hero);
    armies.i32UserType = isOfClan                    ? RaisesArmy
                         : siege.ArmyAt == 0         ? CanJoin
                         : IsAdmitted(server, siege) ? HasJoined
                                                     : HasApplied;
    if (isOfClan && ofClan.ArmyAt != 0) {
        auto& own = armies.stWorldSettingInfoList[armies.i32ServerNum];
        own._i32CombatPower = ofClan.Power;
        own._i32DistributionTax = ofClan.Percent;
        own._wCharName = hero.OwnClan->Master().Name;
        own._wCharMunpaName = hero.OwnClan->Name;
    }
    session.Send(armies);
}

void TellAttackers(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE_LIST&) {
    SP_TAVRIN_CASTLE_DECLARE_LIST answer;
    Hero& hero = *session.Playing->Self;
    const Declaration& siege = OfClan(server, hero);
    const bool attacks = hero.OwnClan && siege.Paid != 0;
    if (attacks) {
        answer.stDeclareInfo[0]._ui32Clanunique = hero.OwnClan->Unique;
        answer.stDeclareInfo[0]._i64DeclareCost = siege.Paid;
        answer.stDeclareInfo[0]._wcClanName = hero.OwnClan->Name;
        answer.stDeclareInfo[0]._wcMasterName = hero.OwnClan->Master().Name;
    }
    int place = 0; // the first is the player's own clan
    for (const auto& [clan, master] : {std::pair("현무회", "무영"), {"백호단", "설화"}, {"주작대", "청하"}}) {
        auto& entry = answer.stDeclareInfo[++place];
        entry._ui32Clanunique = static_cast<uint32_t>(900 + place);
        entry._i64DeclareCost = 30'000'000 / place;
        entry._wcClanName = clan;
        entry._wcMasterName = master;
    }
    if (attacks) answer.stDeclareInfo[place + 1] = answer.stDeclareInfo[0]; // it has paid the least
    session.Send(answer);
}
int64_t PriceOfOne(const GameServer& server, int castle) {
    constexpr int Coins = 5;
    const Table::Row* row = server.world.ClientTable("CastleInfo").Find({{0, castle}});
    return row ? row->Int(Coins) : 0;
}
void TellDeclaration(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE_UI&) {
    const int64_t price = std::max<int64_t>(PriceOfOne(server, OfTheServer), 1);
    SP_TAVRIN_CASTLE_DECLARE_UI answer;
    answer.i32CurretDeclareCnt = Declarations - static_cast<int>(session.Playing->Self->Of<Declaration>().Paid / price);
    answer.i32MaxDeclareCnt = 10;
    session.Send(answer);
}

// Whoever has declared can add to it, or take all of it back.
void Declare(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_DECLARE& request) {
    constexpr int TakesBack = 1;
    const int64_t price = PriceOfOne(server, request.i32CastleIndex);
    const Hero& hero = *session.Playing->Self;
    Declaration& siege = session.Playing->Self->Of<Declaration>();
    const int64_t added = request.i32Type == TakesBack ? -siege.Paid : int64_t{request.i32DeclareCost};
    const bool isAllowed = request.i32Type == TakesBack || (added > 0 && siege.Paid + added <= Declarations * price);
    SP_TAVRIN_CASTLE_DECLARE answer;
    const bool isOpen =
        CourseOfServer(server, *session.Playing->Self).Phase == static_cast<int>(CASTLE_TIME_STATE::CTS_DECLARE_START);
    if (!hero.LeadsClan() || !isOpen || price <= 0 || added == 0 || added % price != 0 || !isAllowed) {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    } else if (added > 0 && !hero.OwnClan->Pay({.Coins = added})) {
        answer.i32Result = ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    } else {
        if (added < 0) hero.OwnClan->Give({.Coins = -added});
        if (siege.Paid == 0) siege.DeclaredAt = server.Clock();
        siege.Paid += added;
        answer.i64MunpaCoin = hero.OwnClan->Coins;
    }
    session.Send(answer);
    if (answer.i32Result == SUCCESS) TellAttackers(server, session, {}); // the window follows the list
}

// --- What the castle brings

template <typename Info>
void TellClanOf(GameServer& server, Session& session, int castle, const char* clan, const char* master) {
    Hero& hero = *session.Playing->Self;
    Info info = Held<Info>(castle, clan, master, CourseOf(server, hero, castle).Start);
    if (castle == OfTheServer) FillOwner(server, info, hero);
    if (castle == OfTheServer && HoldsCastle(server, hero)) { // all of it can be shared out
        info.i64UseDiaBalance = info.i64CastleDiaBalance;
        info.i64UseYepjeonBalance = info.i64CastleYepjeonBalance;
    }
    info.i32TempCastleDiaTariff = info.i32CastleDiaTariff;
    info.i32TempCastleYepjeonTariff = info.i32CastleYepjeonTariff;
    session.Send(info);
}
void TellClanOfServers(GameServer& server, Session& session, const CP_MUNPA_WORLD_CASTLE_INFO&) {
    TellClanOf<SP_MUNPA_WORLD_CASTLE_INFO>(server, session, OfServers, "현무회", "무영");
}
void TellClans(GameServer& server, Session& session, const CP_MUNPA_CASTLE_INFO&) {
    TellClanOfServers(server, session, {});
    TellClanOf<SP_MUNPA_CASTLE_INFO>(server, session, OfTheServer, "청룡문", "백운");
}
bool Owns(const Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    return castle == OfTheServer && hero.LeadsClan() && hero.Of<Declaration>().HasWon;
}
void SetTax(GameServer& server, Session& session, const CP_MUNPA_SETTING_CASTLE_TARIFF& request) {
    const bool isGold = request.i32Type == Gold;
    const int percent = request.i32Value, least = isGold ? 3 : 0, most = isGold ? 10 : 30;
    SP_MUNPA_SETTING_CASTLE_TARIFF answer;
    if (!Owns(session, request.i32CastleIndex) || percent < least || percent > most) {
        answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    } else {
        session.Playing->Self->Of<Declaration>().Taxes[isGold ? 0 : 1] = percent;
        TellClans(server, session, {});
    }
    session.Send(answer);
}
// What has come in is for the master alone, or for all members.
void ShareTaxes(GameServer& server, Session& session, const CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& request) {
    constexpr int ToMaster = 0;
    SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION answer;
    if (!Owns(session, request.i32CastleIndex)) {
        answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    } else {
        Player& master = *session.Playing;
        const auto [gold, coins] = std::exchange(master.Self->Of<Declaration>().Balance, {});
        if (request.i32Type == ToMaster) {
            GiveMoney(master, coins, 0);
            GiveRubies(master, static_cast<int>(gold));
        } else {
            ShareInClan(server, *master.Self->OwnClan, coins, gold);
            session.Send(master.Self->OwnClan->Treasury());
        }
        TellClans(server, session, {});
    }
    session.Send(answer);
}

// --- The armies

const char* const Volunteers[] = {"백운", "설화", "무영", "청하", "단풍", "초롱", "달래", "산들"};

int PowerOf(int volunteer) {
    return 84'000 - 6'100 * volunteer;
}
// Who has asked to fight in his army and waits for an answer. The weak don't ask, and some masters take everybody.
std::set<int> Waiting(Declaration& siege) {
    constexpr int AtOnce = 1;
    std::set<int> waiting;
    for (int number = 5; number < 8; number++) {
        if (PowerOf(number) < siege.Power || siege.Settled.contains(number)) continue;
        if (siege.JoinType != AtOnce) {
            waiting.insert(number);
            continue;
        }
        siege.Settled.insert(number);
        siege.Soldiers.insert(number);
    }
    return waiting;
}
void FillArmy(auto& list, const std::set<int>& who) {
    int place = 0;
    for (const int number : who) {
        auto& member = list[place++];
        member._i32Job = 1 + number % 7;
        member._i32CombatPower = PowerOf(number);
        member._i32CharUnique = 700 + number;
        member._wCharName = Volunteers[number];
        member._wCharMunpaName = number % 2 ? "청룡문" : "현무회";
    }
}
void TellArmy(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK answer;
    Hero& hero = *session.Playing->Self;
    const Declaration& siege = hero.Of<Declaration>();
    Waiting(OfClan(server, hero)); // some don't have to
    std::set<int> soldiers = OfClan(server, hero).Soldiers;
    soldiers.insert({0, 1, 2, 3, 4});
    FillArmy(answer.stWorldArmyList, soldiers);
    if (!hero.LeadsClan() && !FollowsMaster(server, hero) && IsAdmitted(server, siege)) {
        auto& own = answer.stWorldArmyList[static_cast<int>(soldiers.size())];
        own._i32Job = hero.Job;
        own._i32CombatPower = hero.Stats(server.world).BattlePower;
        own._i32CharUnique = static_cast<int>(hero.Unique);
        own._wCharName = hero.Name;
        if (hero.OwnClan) own._wCharMunpaName = hero.OwnClan->Name;
    }
    session.Send(answer);
}
void SettleVolunteers(GameServer&, Session& session, const CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& request) {
    enum { List, Reject, Take, TakeAll };
    Declaration& siege = session.Playing->Self->Of<Declaration>();
    for (const int number : Waiting(siege)) {
        const bool isMeant = request.i32Type == TakeAll || request.i32CharUnique == 700 + number;
        if (request.i32Type == List || !isMeant) continue;
        siege.Settled.insert(number);
        if (request.i32Type != Reject) siege.Soldiers.insert(number);
    }
    SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS answer;
    answer.i32Type = request.i32Type;
    FillArmy(answer.stWorldArmyList, Waiting(siege));
    session.Send(answer);
}
void TellTerms(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CLICK&) {
    const Declaration& siege = session.Playing->Self->Of<Declaration>();
    SP_WORLD_TAVRIN_ARMY_SETTING_CLICK answer;
    answer.i32RewardPercent = siege.Percent;
    answer.i32CombatPower = siege.Power;
    answer.i32JoinType = siege.JoinType;
    session.Send(answer);
}
void SetTerms(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE& request) {
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    const int phase = CourseOfServers(server, hero).Phase;
    SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE answer;
    if (phase != static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_CTS_ARMY_SETTING_START) || !hero.LeadsClan())
        return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    siege.Percent = request.i32RewardPercent;
    siege.Power = request.i32CombatPower;
    siege.JoinType = request.i32JoinType;
    siege.ArmyAt = server.Clock();
    answer.i32NextSettingTimeStamp = static_cast<int>(server.Clock() + Minute);
    session.Send(answer);
    TellCastles(server, session, {});
}
void Join(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN& request) {
    constexpr int Applies = 0;
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN answer;
    answer._i32Type = request.i32Type;
    if (hero.LeadsClan() || FollowsMaster(server, hero) || IsAdmitted(server, siege))
        answer._i32Result = ENUM_ALL_ERROR_FAILED;
    else
        siege.ArmyAt = request.i32Type == Applies ? server.Clock() : 0;
    session.Send(answer);
    TellCastles(server, session, {});
}
void TellArmyRecords(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, session.Playing->Self.get());
    session.Send(answer);
}
void TellArmyRanking(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, nullptr);
    session.Send(answer);
}

// --- The battle

constexpr int Way = 13;                              // as world/dungeons.txt names it
constexpr int Towers[] = {6000, 10000, 8500, 10000}; // hundredths of a per cent

// The beast between the towers of the servers comes every ten minutes and falls five later.
struct ToldBeast {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes sees it
    enum { Unseen, IsThere, HasFallen } State = Unseen;
};
uint32_t BeastFellAt(const GameServer& server) {
    return server.Clock() / (10 * Minute) * (10 * Minute);
}
int LifeOfBeast(const GameServer& server) {
    return server.Clock() < BeastFellAt(server) + 5 * Minute ? 0 : Towers[3];
}

// A master leads his own server's.
template <typename Record>
void NameTeams(Record& record, const Hero& hero, bool followsMaster) {
    record._strMunpaName_1 = hero.OwnClan && (hero.LeadsClan() || followsMaster) ? hero.OwnClan->Name : "청룡문";
    record._strMunpaName_2 = "현무회";
    record._strMunpaName_3 = "백호단";
}

bool IsInside(const Hero& hero, int castle) {
    return IsInBattle(hero) && hero.Dungeon.Number() == castle;
}
// Who fights until the end, or goes before, has won; the client hears of it outside, as windows close on the way.
void EndBattle(Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    if (castle == OfTheServer) {
        if (std::exchange(siege.Paid, 0) == 0) return; // of others, the master ends it
        siege.HasWon |= IsInside(hero, castle);
    } else {
        if (std::exchange(siege.ArmyAt, 0) == 0) return; // also there
        siege.Settled.clear();                           // they ask again before the next one
        siege.Soldiers.clear();
    }
    siege.HasFollowed = false;
    siege.Fought = castle;
}
void TellTowers(GameServer& server, Session& session, const CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST&) {
    SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST people;
    NameTeams(people, *session.Playing->Self, FollowsMaster(server, *session.Playing->Self));
    for (int i = 0; i < 3; i++) {
        people.i32MunpaEnter[i] = Fighters[i];
        people.i32ArmyEnter[i] = Volunteered[i];
    }
    session.Send(people);
    SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST towers;
    for (int i = 0; i < 3; i++) towers.byDoorNpcHPpercent[i] = Towers[i];
    towers.byDoorNpcHPpercent[3] = LifeOfBeast(server);
    towers.i32BuffNpcDeadTimestamp = static_cast<int>(BeastFellAt(server));
    session.Send(towers);
}
void FollowBeast(GameServer& server, Session& session) {
    enum { Comes, Falls };
    constexpr int Beast = 2009; // the client's table of them
    Hero& hero = *session.Playing->Self;
    const auto now = !IsInside(hero, OfServers) ? ToldBeast::Unseen
                     : LifeOfBeast(server) > 0  ? ToldBeast::IsThere
                                                : ToldBeast::HasFallen;
    const auto before = std::exchange(hero.Of<ToldBeast>().State, now);
    if (now == before || now == ToldBeast::Unseen || before == ToldBeast::Unseen) return;
    SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST news;
    news.i32Type = now == ToldBeast::IsThere ? Comes : Falls;
    news.i32NpcIndex = Beast;
    if (now == ToldBeast::HasFallen) news._wcOwnerClanName = "현무회";
    session.Send(news);
    TellTowers(server, session, {});
}
// The server's castle changes hands every two minutes while it is fought for, for the first time after one.
struct ToldHolder {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes knows who holds it
    int Changes = -1;                                        // -1 outside
};
int ChangesOfHolder(const GameServer& server, Hero& hero) {
    const Course course = CourseOfServer(server, hero);
    const bool isThere = IsInside(hero, OfTheServer) && course.IsBattle;
    return isThere ? static_cast<int>((server.Clock() - course.Start + Minute) / (2 * Minute)) : -1;
}
bool HoldsNow(const GameServer& server, Hero& hero) {
    const int changes = ChangesOfHolder(server, hero);
    return changes < 0 ? HoldsCastle(server, hero) : changes % 2 == 1;
}
void FollowHolder(GameServer& server, Session& session) {
    enum { Attacks, Defends };
    Hero& hero = *session.Playing->Self;
    const int now = ChangesOfHolder(server, hero);
    const int before = std::exchange(hero.Of<ToldHolder>().Changes, now);
    if (before < 0 || now <= before) return;
    const bool isOwn = now % 2 == 1;
    SP_TAVRIN_MESSAGE_BROADCAST news;
    news.i32CastleIndex = OfTheServer;
    news.i32Type = isOwn ? Defends : Attacks;
    news.ui32BattleEndTimeStmap = CourseOfServer(server, hero).End();
    news._wcOwnerClanName = isOwn && hero.OwnClan ? hero.OwnClan->Name : "청룡문";
    session.Send(news);
    SP_TAVRIN_CASTLE_NPC_HP_BROADCAST gates;
    for (int i = 0; i < 4; i++) gates.byDoorNpcHPpercent[i] = Towers[i];
    session.Send(gates);
}
void TellResult(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Dungeon.Place) return;
    const int castle = std::exchange(hero.Of<Declaration>().Fought, 0);
    if (castle == OfTheServer && hero.OwnClan) {
        const bool isWon = HoldsCastle(server, hero);
        SP_TAVRIN_CASTLE_BATTLE_END result;
        result.i32CastleBattleRanking = isWon ? 1 : 2;
        result.i32CastleIndex = castle;
        result._wcOwnerClanName = isWon ? hero.OwnClan->Name : "청룡문";
        result._wcOwnerCharName = isWon ? hero.OwnClan->Master().Name : "백운";
        session.Send(result);
    }
    if (castle == OfServers) {
        SP_WORLD_TAVRIN_CASTLE_BATTLE_END result;
        result._i32TowerPercent_1 = Towers[0];
        NameTeams(result, hero, hero.Of<Declaration>().HasFollowed);
        session.Send(result);
    }
    if (castle != 0) TellCastles(server, session, {});
}

// The phases that the client knows, while something is ahead.
struct ToldCourses {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int OfServer = 0, OfServers = 0;
    bool IsAdmitted = false;
    bool operator==(const ToldCourses&) const = default;
};
void FollowCourses(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Declaration& siege = hero.Of<Declaration>();
    ToldCourses& told = hero.Of<ToldCourses>();
    if (siege.Paid != 0 && siege.DeclaredAt == 0) siege.DeclaredAt = server.Clock(); // without a time it begins now
    const Course ofServer = CourseOfServer(server, hero), ofServers = CourseOfServers(server, hero);
    // Who fights for his clan hears how it ended, too.
    const bool hasFought = told.OfServer == static_cast<int>(CASTLE_TIME_STATE::CTS_BATTLE) && !ofServer.IsBattle;
    const bool hasFollowed =
        told.OfServers == static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_START) && !ofServers.IsBattle;
    if (!hero.LeadsClan() &&
        ((hasFought && IsInside(hero, OfTheServer)) || (hasFollowed && IsInside(hero, OfServers)))) {
        siege.Fought = hero.Dungeon.Number();
        siege.HasFollowed = true;
        return server.LeavePlace(session);
    }
    for (const auto& [castle, course] : {std::pair(OfTheServer, ofServer), {OfServers, ofServers}}) {
        if (!course.IsBattle || server.Clock() < course.End()) continue;
        EndBattle(session, castle);
        return IsInside(hero, castle) ? server.LeavePlace(session) : TellResult(server, session);
    }
    const ToldCourses now{OfClan(server, hero).Paid != 0 ? ofServer.Phase : 0,
                          ArmyOf(server, hero) != 0 ? ofServers.Phase : 0, IsAdmitted(server, siege)};
    if (std::exchange(told, now) == now) return;
    TellCastles(server, session, {});
}

// How the battle stands, as it is told on the way in.
SP_TAVRIN_CASTLE_BATTLEMAP BattleFor(const GameServer& server, Hero& hero, int castle) {
    constexpr uint32_t Period = 100, Falls = 50; // seconds: half of the time the main tower lies down
    const Course course = CourseOf(server, hero, castle);
    SP_TAVRIN_CASTLE_BATTLEMAP battle;
    battle.i32CastleIndex = castle;
    battle.ui32BattleStartTimeStmap = course.Start;
    battle.ui32BattleEndTimeStmap = course.End();
    if (castle == OfTheServer) battle.ui32CastleTopDestroyTime = server.Clock() / Period * Period + Falls;
    battle.i32CastWarpCoolTime = 10'000;
    for (int i = 0; i < 4; i++) battle.byDoorNpcHPpercent[i] = Towers[i];
    if (castle == OfServers) {
        battle.ui32CastleTopDestroyTime = BeastFellAt(server);
        battle.byDoorNpcHPpercent[3] = LifeOfBeast(server);
    }
    return battle;
}
void GoToBattle(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_BATTLEMAP& request) {
    enum { Enter, Move, Leave };
    Hero& hero = *session.Playing->Self;
    const int castle = request.i32CastleIndex;
    const auto place = server.world.Dungeons.find({Way, castle, 1});
    SP_TAVRIN_CASTLE_BATTLEMAP answer = BattleFor(server, hero, castle);
    answer.i32Type = request.i32Type;
    if (request.i32Type == Enter)
        answer.i32Result =
            server.ReasonNotToEnter(session, place == server.world.Dungeons.end() ? nullptr : &place->second);
    else if (!IsInBattle(hero))
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    const bool isAllowed = answer.i32Result == SUCCESS;
    if (isAllowed && request.i32Type == Enter) return server.EnterPlace(session, place->second); // that tells it
    session.Send(answer);
    if (!isAllowed) return;
    if (request.i32Type == Leave) return LeaveBattle(server, session);
    int number = 0;
    for (const Table::Row& row : server.world.ClientTable("CastleWarpInfo").Rows())
        if (row.Int(1) == castle && ++number == request.i32WarpIndex) {
            const List<int> tile = row.Ints(5);
            return server.MoveInPlace(session, {tile[0], tile[1]});
        }
}

const Answers<TellCastles, TellAttackers, TellDeclaration, Declare, TellArmy, TellArmyRecords, TellArmyRanking,
              SettleVolunteers, TellTerms, SetTerms, Join, TellClans, TellClanOfServers, SetTax, ShareTaxes, TellTowers,
              GoToBattle>
    castles(Stage::Playing);
const Greeting result(TellResult);
const EachSecond following(FollowCourses), ofBeast(FollowBeast), ofHolder(FollowHolder);

bool IsInBattle(const Hero& hero) {
    return hero.Dungeon.Place && hero.Dungeon.Key[0] == Way;
}
void TellBattle(GameServer& server, Session& session) {
    session.Send(BattleFor(server, *session.Playing->Self, session.Playing->Self->Dungeon.Number()));
}
void LeaveBattle(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int castle = hero.Dungeon.Number();
    if (CourseOf(server, hero, castle).IsBattle) EndBattle(session, castle);
    server.LeavePlace(session);
}
} // namespace Castles

} // namespace Server
