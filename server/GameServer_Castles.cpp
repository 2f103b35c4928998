// The castles that clans and servers fight for: declarations, armies, taxes, and the battle itself, which always rages.
// The other clans are invented.
#include "engine/TextTools.h"
#include "game/enums/Castles.h"
#include "protocol/Castles.h"
#include "server/Clan.h"
#include "server/Feature.h"
#include "server/Table.h"

namespace Server {

namespace Castles {
constexpr uint32_t Hour = 3600, Day = 24 * Hour;

// Who holds it, and what it brings.
template <typename Info>
Info Held(int index, const char* clan, const char* master, uint32_t start) {
    // These figures are those of a fresh Declaration. For the castle of this server FillOwner
    // replaces them with the hero's, and the owner too once he has won; for the other castle they
    // stay.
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
template <typename Info>
Info Castle(int index, int phase, const char* clan, const char* master, int times, uint32_t start) {
    Info castle = Held<Info>(index, clan, master, start);
    castle.ui32BattleEndTimeStmap = start + Hour;
    castle.stSaveData._i32RelayCount = times;
    castle.stSaveData._eState = phase;
    return castle;
}
template <typename Records>
void FillRecords(Records& records, bool isRanking) {
    int rank = 0;
    for (const char* name : {"백운", "설화", "무영", "청하"}) {
        // Takes the place before `rank` goes up, so places 0 to 3 get ranks 1 to 4, and `records`
        // needs at least four. The figures shrink with the rank: kills are 40, 20, 13 and 10.
        auto& record = records[rank];
        record.i32RankNum = ++rank;
        record.i32PkKill = 40 / rank;
        record.i32BattlePercnet = 36 / rank;
        record.i32GetDia = 12'000 / rank;
        record.st_WorldCastleBattleTime.wYear = 2026;
        // A ranking shows four fighters in the same month; a history shows four battles of one
        // fighter, going back from month 5 to month 2.
        record.st_WorldCastleBattleTime.wMonth = static_cast<uint16_t>(isRanking ? 5 : 6 - rank);
        record.st_WorldCastleBattleTime.wDay = 3;
        record.wCharName = isRanking ? name : "백운";
        record.wCharMunpaName = "청룡문";
        record.wJoinCarMunpaName = "현무회";
    }
}

constexpr int Declarations = 5; // that a clan can pay for at once
constexpr int OfTheServer = 1, Gold = 0;

// What a hero has to do with sieges. The siege of a clan is kept by its master, so HoldsCastle
// looks there, and PassOn has to move it when another one takes over. A new one starts with the
// defaults below: nothing declared and no castle won.
struct Declaration {
    int64_t Paid = 0;                // for the declaration; 0 none
    bool HasWon = false;             // the castle of the server; whoever declares and fights there does
    std::array<int, 2> Taxes{8, 12}; // there, in gold and in coins
    std::array<int64_t, 2> Balance{12'450, 48'230'000};
    int Percent = 10, Power = 50'000, JoinType = 0; // the terms of its army
    bool HasApplied = false;                        // to fight in another one
    std::set<int> Settled, Soldiers;                // who asked to fight in the own one
};
// To the clan's next master; without one it gets its money back.
void PassOn(Hero& from, Clan& clan, Hero* to) {
    // Leaves the old master with a fresh Declaration, so the same payment can't count for both.
    // The next master gets all of it in place of his own; without one, only what was paid returns
    // to the clan.
    const Declaration siege = std::exchange(from.Of<Declaration>(), {});
    if (to)
        to->Of<Declaration>() = siege;
    else
        clan.Coins += siege.Paid;
}
bool HoldsCastle(GameServer& server, const Hero& hero) { // his clan, which its master has led there
    // Asks the accounts for the master, not the sessions, so he needn't be in the game. No clan,
    // or a master who isn't found, means no castle.
    const auto master = hero.OwnClan ? server.accounts.Numbered(hero.OwnClan->Master().Unique) : nullptr;
    return master && master->Of<Declaration>().HasWon;
}

// The castle of this server, as two records tell of it.
template <typename Info>
void FillOwner(Info& castle, Hero& hero) {
    // Taxes and balance are the hero's in any case. The owner changes only after a win; until then
    // the invented one stays, with the relay count that Castle may have set.
    const Declaration& siege = hero.Of<Declaration>();
    castle.i32CastleDiaTariff = siege.Taxes[0];
    castle.i32CastleYepjeonTariff = siege.Taxes[1];
    castle.i64CastleDiaBalance = siege.Balance[0];
    castle.i64CastleYepjeonBalance = siege.Balance[1];
    if (!siege.HasWon || !hero.OwnClan) return;
    castle.stSaveData._ui32OwnerClanunique = hero.OwnClan->Unique;
    castle.stSaveData._wcOwnerClanName = hero.OwnClan->Name;
    castle.stSaveData._wcOwnerCharName = hero.OwnClan->Master().Name;
    castle.stSaveData._i32RelayCount = 1;
}

void TellCastles(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_INFO&) {
    enum { RaisesArmy, HasApplied, CanJoin };
    const Hero& hero = *session.Playing->Self;
    const Declaration& siege = session.Playing->Self->Of<Declaration>();
    // Reckoned from now at each request, so the battle stays 29 hours ahead (a day and 5 hours),
    // and Castle ends it an hour later. FillOwner must come after this, as it writes over some of
    // these fields.
    auto castle = Castle<SP_TAVRIN_CASTLE_INFO>(OfTheServer, static_cast<int>(CASTLE_TIME_STATE::CTS_DECLARE_START),
                                                "청룡문", "백운", 3, server.Clock() + Day + 5 * Hour);
    FillOwner(castle, *session.Playing->Self);
    session.Send(castle);
    session.Send(
        Castle<SP_WORLD_TAVRIN_CASTLE_INFO>(2, static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_CTS_ARMY_JOIN_START),
                                            "현무회", "무영", 2, server.Clock() + 5 * Hour));
    SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO armies;
    int place = 0;
    for (const auto& [clan, master] : {std::pair("청룡문", "백운"), {"현무회", "무영"}, {"백호단", "설화"}}) {
        auto& army = armies.stWorldSettingInfoList[place++];
        army._i32CombatPower = 50'000 * place;
        army._i32DistributionTax = 5 * place;
        army._wCharName = master;
        army._wCharMunpaName = clan;
    }
    armies.i32UserType = hero.LeadsClan() ? RaisesArmy : siege.HasApplied ? HasApplied : CanJoin;
    session.Send(armies);
}

void TellAttackers(GameServer&, Session& session, const CP_TAVRIN_CASTLE_DECLARE_LIST&) {
    SP_TAVRIN_CASTLE_DECLARE_LIST answer;
    const Hero& hero = *session.Playing->Self;
    // Without a clan or a payment the first place stays as the answer was made, and the invented
    // clans still begin at the second. Their costs are 30, 15 and 10 million.
    if (const Declaration& siege = session.Playing->Self->Of<Declaration>(); hero.OwnClan && siege.Paid != 0) {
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
    session.Send(answer);
}
// Finds the castle by the first column of the table. 0 comes back when there is no such castle;
// Declare then refuses, and TellDeclaration uses 1 instead to be able to divide.
int64_t PriceOfOne(const GameServer& server, int castle) {
    constexpr int Coins = 5;
    for (const Table::Row& row : server.world.ClientTable("CastleInfo").Rows())
        if (row.Int(0) == castle) return row.Int(Coins);
    return 0;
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
    // Taking back is an addition of the negative sum: with 300 paid, -300 is added, so the lines
    // below return 300 coins and leave 0 paid. With nothing paid it is 0, which is refused.
    const int64_t added = request.i32Type == TakesBack ? -siege.Paid : int64_t{request.i32DeclareCost};
    // At a price of 100 the most is 500: with 300 paid, 200 more pass and 300 don't.
    const bool isAllowed = request.i32Type == TakesBack || (added > 0 && siege.Paid + added <= Declarations * price);
    SP_TAVRIN_CASTLE_DECLARE answer;
    // Only whole declarations can be paid, hence the remainder. The price is tested before it, or
    // an unknown castle would divide by 0, and LeadsClan before OwnClan is used below.
    if (!hero.LeadsClan() || price <= 0 || added == 0 || added % price != 0 || !isAllowed) {
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    } else if (hero.OwnClan->Coins < added) {
        answer.i32Result = ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    } else {
        hero.OwnClan->Coins -= added;
        siege.Paid += added;
        answer.i64MunpaCoin = hero.OwnClan->Coins;
    }
    session.Send(answer);
    if (answer.i32Result == SUCCESS) TellAttackers(server, session, {}); // the window follows the list
}

// --- What the castle brings

template <typename Info>
void TellClanOf(GameServer& server, Session& session, int castle, const char* clan, const char* master) {
    Info info = Held<Info>(castle, clan, master, server.Clock() + Day);
    if (castle == OfTheServer) FillOwner(info, *session.Playing->Self);
    info.i32TempCastleDiaTariff = info.i32CastleDiaTariff;
    info.i32TempCastleYepjeonTariff = info.i32CastleYepjeonTariff;
    session.Send(info);
}
void TellClans(GameServer& server, Session& session, const CP_MUNPA_CASTLE_INFO&) {
    TellClanOf<SP_MUNPA_WORLD_CASTLE_INFO>(server, session, 2, "현무회", "무영");
    TellClanOf<SP_MUNPA_CASTLE_INFO>(server, session, OfTheServer, "청룡문", "백운");
}
// The gate for SetTax and ShareTaxes. Having won isn't enough: he must lead a clan at that moment,
// and it must be the castle of this server.
bool Owns(const Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    return castle == OfTheServer && hero.LeadsClan() && hero.Of<Declaration>().HasWon;
}
void SetTax(GameServer& server, Session& session, const CP_MUNPA_SETTING_CASTLE_TARIFF& request) {
    const bool isGold = request.i32Type == Gold;
    // Gold can be taxed at 3 to 10 per cent, coins at 0 to 30, both ends included, so 0 passes for
    // coins but not for gold. Any type other than Gold counts as coins.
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
// What has come in goes to the clan, however it is meant to share it.
void ShareTaxes(GameServer& server, Session& session, const CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION& request) {
    SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION answer;
    if (!Owns(session, request.i32CastleIndex)) {
        answer.i32Reuslt = ENUM_ALL_ERROR_FAILED;
    } else {
        // A reference, so that clearing it below empties the castle itself and a second request
        // doesn't share the same sums again. Coins go to the clan, gold to the master as rubies.
        auto& balance = session.Playing->Self->Of<Declaration>().Balance;
        session.Playing->Self->OwnClan->Coins += balance[1];
        GiveRubies(*session.Playing, static_cast<int>(balance[0])); // clans have no gold here
        balance = {};
        TellClans(server, session, {});
    }
    session.Send(answer);
}

// --- The armies

const char* const Volunteers[] = {"백운", "설화", "무영", "청하", "단풍", "초롱", "달래", "산들"};

// The numbers index Volunteers, so they must be 0 to 7, and `list` needs a place for each. Number
// 5 gets job 1 + 5 % 7 = 6, a power of 84'000 - 30'500 = 53'500 and the unique number 705, by
// which SettleVolunteers knows him again.
void FillArmy(auto& list, const std::set<int>& who) {
    int place = 0;
    for (const int number : who) {
        auto& member = list[place++];
        member._i32Job = 1 + number % 7;
        member._i32CombatPower = 84'000 - 6'100 * number;
        member._i32CharUnique = 700 + number;
        member._wCharName = Volunteers[number];
        member._wCharMunpaName = number % 2 ? "청룡문" : "현무회";
    }
}
void TellArmy(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK answer;
    // A copy: volunteers 0 to 4 belong to every army without being stored. Those from 5 on are
    // there once SettleVolunteers has taken them.
    std::set<int> soldiers = session.Playing->Self->Of<Declaration>().Soldiers;
    soldiers.insert({0, 1, 2, 3, 4});
    FillArmy(answer.stWorldArmyList, soldiers);
    session.Send(answer);
}
void SettleVolunteers(GameServer&, Session& session, const CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS& request) {
    enum { List, Reject, Take, TakeAll };
    Declaration& siege = session.Playing->Self->Of<Declaration>();
    std::set<int> waiting;
    for (int number = 5; number < 8; number++) {
        const bool isMeant = request.i32Type == TakeAll || request.i32CharUnique == 700 + number;
        // The order of the tests matters. List must settle nobody, and Reject must settle without
        // making a soldier. insert tells whether he was still undecided, so a decision is final:
        // after 706 is rejected, TakeAll takes only 705 and 707.
        if (request.i32Type != List && isMeant && siege.Settled.insert(number).second && request.i32Type != Reject)
            siege.Soldiers.insert(number);
        if (!siege.Settled.contains(number)) waiting.insert(number);
    }
    SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS answer;
    answer.i32Type = request.i32Type;
    FillArmy(answer.stWorldArmyList, waiting);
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
    Declaration& siege = session.Playing->Self->Of<Declaration>();
    siege.Percent = request.i32RewardPercent;
    siege.Power = request.i32CombatPower;
    siege.JoinType = request.i32JoinType;
    SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE answer;
    answer.i32NextSettingTimeStamp = static_cast<int>(server.Clock() + 60);
    session.Send(answer);
}
void Join(GameServer& server, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN& request) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN answer;
    answer._i32Type = request.i32Type;
    // Type 0 applies, any other takes it back. The castles are told again below because
    // i32UserType depends on this.
    session.Playing->Self->Of<Declaration>().HasApplied = request.i32Type == 0;
    session.Send(answer);
    TellCastles(server, session, {});
}
void TellArmyRecords(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, false);
    session.Send(answer);
}
void TellArmyRanking(GameServer&, Session& session, const CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK&) {
    SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, true);
    session.Send(answer);
}

// --- The battle

void GoToBattle(GameServer& server, Session& session, const CP_TAVRIN_CASTLE_BATTLEMAP& request) {
    enum { Enter, Move, Leave };
    constexpr int Way = 13;                              // as world/dungeons.txt names it
    constexpr int Towers[] = {6000, 10000, 8500, 10000}; // hundredths of a per cent
    const Hero& hero = *session.Playing->Self;
    const int castle = request.i32CastleIndex;
    const auto place = server.world.Dungeons.find({Way, castle, 1});
    SP_TAVRIN_CASTLE_BATTLEMAP answer;
    answer.i32Type = request.i32Type;
    answer.i32CastleIndex = castle;
    // Reckoned anew for each request, so the battle has always run for 5 minutes and has 55 left.
    answer.ui32BattleStartTimeStmap = server.Clock() - 300;
    answer.ui32BattleEndTimeStmap = server.Clock() + Hour - 300;
    answer.ui32CastleTopDestroyTime = server.Clock() + 300;
    answer.i32CastWarpCoolTime = 10'000;
    for (int i = 0; i < 4; i++) answer.byDoorNpcHPpercent[i] = Towers[i];
    // Entering needs a known place and no reason against it; the other two need a visit that is
    // under way. `place` is used below only after SUCCESS, so ReasonNotToEnter must give a reason
    // for null.
    if (request.i32Type == Enter)
        answer.i32Result =
            server.ReasonNotToEnter(session, place == server.world.Dungeons.end() ? nullptr : &place->second);
    else if (!hero.Dungeon.Place)
        answer.i32Result = ENUM_ALL_ERROR_FAILED;
    session.Send(answer);
    if (answer.i32Result != SUCCESS) return;
    if (request.i32Type == Enter) return server.EnterPlace(session, place->second);
    if (request.i32Type == Leave) {
        Declaration& siege = session.Playing->Self->Of<Declaration>();
        // When a leader leaves the castle of this server, his payment is used up and the castle is
        // won. exchange stands last, so that leaving another castle, or leaving as a mere member,
        // spends nothing. With nothing paid, HasWon stays as it was.
        if (hero.LeadsClan() && castle == OfTheServer && std::exchange(siege.Paid, 0) != 0) siege.HasWon = true;
        return server.LeavePlace(session);
    }
    int number = 0;
    // ++number runs only for rows of this castle, so the index counts from 1 among these. If the
    // rows belong to castles 2, 1 and 1, index 2 of castle 1 is the third row. A tile of 120/85
    // becomes {120, 85}. Without a match nobody is moved.
    for (const Table::Row& row : server.world.ClientTable("CastleWarpInfo").Rows())
        if (row.Int(1) == castle && ++number == request.i32WarpIndex) {
            const List<std::string> tile = Split(row.Text(5), "/");
            return server.MoveInPlace(session, {std::stoi(tile[0]), std::stoi(tile[1])});
        }
}

// Stage::Playing is the least stage for all of these, and AnswerNow turns away whoever asks
// earlier. The functions above rely on that when they use session.Playing without a test.
const Answers<TellCastles, TellAttackers, TellDeclaration, Declare, TellArmy, TellArmyRecords, TellArmyRanking,
              SettleVolunteers, TellTerms, SetTerms, Join, TellClans, SetTax, ShareTaxes, GoToBattle>
    castles(Stage::Playing);
} // namespace Castles

} // namespace Server
