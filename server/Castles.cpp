/*
 * Answers the client's questions about castles with fixed sample data. Each Tell function builds
 * its records on the spot, hands them to the session and keeps nothing afterwards, so the
 * functions can be called in any order. Only the battle times in TellCastles depend on the clock.
 * Castle and FillRecords build what several messages have in common.
 */
#include "server/Castles.h"

#include "game/enums/Castles.h"
#include "protocol/Castles.h"
#include "server/Session.h"

#include <chrono>

namespace Server {

namespace {
constexpr uint32_t Hour = 3600, Day = 24 * Hour;

// Seconds since the beginning of 1970 in UTC. The unsigned 32 bits last until 2106.
uint32_t Now() {
    const auto time = std::chrono::system_clock::now().time_since_epoch();
    return static_cast<uint32_t>(std::chrono::duration_cast<std::chrono::seconds>(time).count());
}
// Serves both castle messages, so Info needs the same field names in each. The phase comes as a
// plain number because each castle has an enum of its own for it.
template <typename Info>
Info Castle(int index, int phase, const char* clan, const char* master, int times, uint32_t start) {
    Info castle;
    castle.ui32BattleStartTimeStmap = start;
    castle.ui32BattleEndTimeStmap = start + Hour;
    castle.i32CastleDiaTariff = 8;
    castle.i32CastleYepjeonTariff = 12;
    castle.i64CastleDiaBalance = 12'450;
    castle.i64CastleYepjeonBalance = 48'230'000;
    castle.stSaveData._i32CastleIndex = index;
    castle.stSaveData._ui32OwnerClanunique = 900;
    castle.stSaveData.stClanSimbol._i32SymbolIndex = 1;
    castle.stSaveData._wcOwnerClanName = clan;
    castle.stSaveData._wcOwnerCharName = master;
    castle.stSaveData._i32RelayCount = times;
    castle.stSaveData._eState = phase;
    return castle;
}
// Fills the first four records, so the array needs at least that many. Without isRanking all four
// belong to one character, as his history; with it each has another name.
template <typename Records>
void FillRecords(Records& records, bool isRanking) {
    int rank = 0;
    for (const char* name : {"백운", "설화", "무영", "청하"}) {
        // Taken before rank goes up: record 0 gets rank 1, and the divisions below never see 0.
        // Kills become 40, 20, 13 and 10.
        auto& record = records[rank];
        record.i32RankNum = ++rank;
        record.i32PkKill = 40 / rank;
        record.i32BattlePercnet = 36 / rank;
        record.i32GetDia = 12'000 / rank;
        record.st_WorldCastleBattleTime.wYear = 2026;
        // A history goes back one month per record, from 5 to 2.
        record.st_WorldCastleBattleTime.wMonth = static_cast<uint16_t>(isRanking ? 5 : 6 - rank);
        record.st_WorldCastleBattleTime.wDay = 3;
        record.wCharName = isRanking ? name : "백운";
        record.wCharMunpaName = "청룡문";
        record.wJoinCarMunpaName = "현무회";
    }
}
} // namespace

void TellCastles(Session& session) {
    // Starts 29 hours from now and, by Castle, ends an hour later.
    session.Send(Castle<SP_TAVRIN_CASTLE_INFO>(1, static_cast<int>(CASTLE_TIME_STATE::CTS_DECLARE_START), "청룡문",
                                               "백운", 3, Now() + Day + 5 * Hour));
    session.Send(
        Castle<SP_WORLD_TAVRIN_CASTLE_INFO>(2, static_cast<int>(WORLD_CASTLE_TIME_STATE::WORLD_CTS_ARMY_JOIN_START),
                                            "현무회", "무영", 2, Now() + 5 * Hour));
    SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO armies;
    int place = 0;
    // The first pair must be spelled out: it sets the type that the braced ones take.
    for (const auto& [clan, master] : {std::pair("청룡문", "백운"), {"현무회", "무영"}, {"백호단", "설화"}}) {
        auto& army = armies.stWorldSettingInfoList[place++];
        // The index has already moved on, so place is 1 to 3 here: power 50,000, 100,000 and
        // 150,000, tax 5, 10 and 15.
        army._i32CombatPower = 50'000 * place;
        army._i32DistributionTax = 5 * place;
        army._wCharName = master;
        army._wCharMunpaName = clan;
    }
    armies.i32UserType = 2;
    session.Send(armies);
}

void TellAttackers(Session& session) {
    SP_TAVRIN_CASTLE_DECLARE_LIST answer;
    int place = 0; // the first is the player's own clan, which attacks nobody
    for (const auto& [clan, master] : {std::pair("현무회", "무영"), {"백호단", "설화"}, {"주작대", "청하"}}) {
        // Counting up first leaves entry 0 as constructed. The others get clan numbers 901 to 903,
        // beside the 900 that Castle gives the owner, and costs of 30, 15 and 10 million.
        auto& entry = answer.stDeclareInfo[++place];
        entry._ui32Clanunique = static_cast<uint32_t>(900 + place);
        entry._i64DeclareCost = 30'000'000 / place;
        entry._wcClanName = clan;
        entry._wcMasterName = master;
    }
    session.Send(answer);
}
void TellDeclaration(Session& session) {
    SP_TAVRIN_CASTLE_DECLARE_UI answer;
    answer.i32CurretDeclareCnt = 5;
    answer.i32MaxDeclareCnt = 10;
    session.Send(answer);
}

void TellArmy(Session& session) {
    SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK answer;
    int place = 0;
    for (const char* name : {"백운", "설화", "무영", "청하", "단풍"}) {
        auto& member = answer.stWorldArmyList[place++];
        member._i32Job = place;
        // Falls from 77,900 for the first member to 53,500 for the fifth.
        member._i32CombatPower = 84'000 - 6'100 * place;
        member._i32CharUnique = 700 + place;
        member._wCharName = name;
        member._wCharMunpaName = place % 2 ? "청룡문" : "현무회";
    }
    session.Send(answer);
}
void TellArmyRecords(Session& session) {
    SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, false);
    session.Send(answer);
}
void TellArmyRanking(Session& session) {
    SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK answer;
    FillRecords(answer.stArmyWorldBattleHistoryData, true);
    session.Send(answer);
}

void TellCastleTaxes(Session& session) {
    SP_Castle_Tax_UI answer;
    answer._i32Owner = 1;
    answer._i32TradingTax = 5;
    answer._i32RegionTax = 10;
    // This sum and the next equal the balances in Castle; change them together, or the two
    // messages disagree.
    answer._i32UsableGoldTax = 12'450;
    answer._i32UsableMoneyTax = 48'230'000;
    answer._i64DefenceRewardGold = 3'000;
    answer._i64DefenceRewardMoney = 10'000'000;
    answer._i32GuildMembers = 24;
    session.Send(answer);
}

} // namespace Server
