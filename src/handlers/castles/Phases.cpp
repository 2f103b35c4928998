// The phases of both castles: when clans declare an attack, fight, and set taxes. Each phase is announced once.
#include "handlers/castles/CastlePackets.h"

#include "engine/TextTools.h"
#include "game/News.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "ui/castles/CastlePhase.h"

namespace {
// The phases around a battle. Their numbers differ between the two castles.
struct BattlePhases {
    int Ready; // the last minutes before the battle
    int Battle, End;
};
using enum CASTLE_TIME_STATE;
using enum WORLD_CASTLE_TIME_STATE;
constexpr BattlePhases OfHomeCastle{ToInt(CTS_READY_TEN_MIN), ToInt(CTS_BATTLE), ToInt(CTS_BATTLE_END)};
constexpr BattlePhases OfCastleOfServers{ToInt(WORLD_CTS_READY_TEN_MIN), ToInt(WORLD_BATTLE_START),
                                         ToInt(WORLD_BATTLE_END)};

// Whether something is going on at the castle: clans declare an attack, armies gather, or a battle is fought.
bool IsUnderWay(int phase) {
    // Both castles have this number for their first phase.
    static_assert(ToInt(CTS_DECLARE_START) == ToInt(WORLD_CTS_ARMY_SETTING_START));
    return phase >= ToInt(CTS_DECLARE_START);
}
bool IsUnderWay(const std::shared_ptr<CastleInfoData>& castle) {
    return castle && IsUnderWay(castle->stSaveData._eState);
}

// Chooses the castle whose times the main screen counts down: this one if something is going on there, otherwise the
// other one; 0 if nothing is going on at either.
void ShowTimeOf(int castle, const CastleInfoData& told, int other, const std::shared_ptr<CastleInfoData>& ofOther) {
    int& shown = Game()._iCastleTimeIndex;
    if (IsUnderWay(told.stSaveData._eState))
        shown = castle;
    else
        shown = IsUnderWay(ofOther) ? other : 0;
}

std::string NewsOf(const std::string& key, const std::string& owner, const std::string& castle) {
    return ReplaceAll(ReplaceAll(Words(key), "<MUNPANAME>", ClanText(owner)), "<CASTLENAME>", castle);
}

template <typename Packet>
void TakeBattle(CastleBattleTime& times, const Packet& packet, uint32_t ready) {
    times._iBattleJoinType = packet.i32CastleBattleType;
    times._uBattleReadyTime = ready;
    times._uBattleStartTime = packet.ui32BattleStartTimeStmap;
    times._uBattleEndTime = packet.ui32BattleEndTimeStmap;
}

// Announces a phase once. ForgetPhases allows it again when the battle is over.
void AnnounceOnce(int castle, int phase, const std::string& news) {
    const std::string nothingToTell = "!@"; // some phases have this text
    auto& told = Game()._List_StateAlarm;
    if (told.Contains({castle, phase})) return;
    told.Add({castle, phase});
    if (news != nothingToTell) Announce(news);
}

// news: the text that announces the phase.
void ShowPhase(const CastleInfoData& castle, const BattlePhases& steps, const CastleBattleTime& times,
               const std::string& news) {
    const int index = castle.stSaveData._i32CastleIndex, phase = castle.stSaveData._eState;
    // The button that leads there: everybody sees it until the battle is near; after that, only players who can still
    // join.
    const bool isNear = phase == steps.Ready || phase == steps.Battle,
               canJoin = times._iBattleJoinType == BattleJoining::CanJoin;
    const bool isOffered = isNear ? canJoin : IsUnderWay(phase) && phase < steps.Ready;
    AnnounceOnce(index, phase, news);
    if (phase == steps.End) CastlePhase::CloseBattle();
    CastlePhase::Show(index, isOffered);
    if (phase == steps.Battle && times._uBattleEndTime > Now()) News::Tell(Refresh::BattleTimes);
}
} // namespace

void ForgetPhases(int castle) {
    Game()._List_StateAlarm.RemoveAll([castle](const auto& told) { return told.first == castle; });
}

void CastlePackets::ReceiveTavrinCastleInfo(const SP_TAVRIN_CASTLE_INFO& packet) {
    GameMain& game = Game();
    CastleInfoData& castle = Made(game._CastleInfoData);
    castle.CopyData(packet);
    CastleStateTime& times = Made(game._CastleStateTime);
    TakeBattle(times, packet, packet.ui32BattleReadyTimeStmap);
    times._uDeclareEndTime = packet.ui32DeclareEndTimeStmap;

    const stCastleSaveInfo& state = castle.stSaveData;
    game._strDefenceName = state._wcOwnerClanName;
    ShowTimeOf(state._i32CastleIndex, castle, CastleOfServers, game._WorldCastleInfoData);
    ShowPhase(castle, OfHomeCastle, times,
              NewsOf("SYSTEM.CASTLE_" + EnumName(CASTLE_TIME_STATE{state._eState}), game._strDefenceName,
                     NameOfCastle(state._i32CastleIndex)));
}

void CastlePackets::ReceiveWorldCastleInfo(const SP_WORLD_TAVRIN_CASTLE_INFO& packet) {
    GameMain& game = Game();
    CastleInfoData& castle = Made(game._WorldCastleInfoData);
    castle.CopyData(packet);
    KeepWorldCastle(castle);
    WorldCastleStateTime& times = Made(game._WorldCastleStateTime);
    TakeBattle(times, packet, packet.ui32BattleEnterTimeStmap);
    times._uArmySettingEndTime = packet.ui32ArmySettingEndTimeStmap;
    times._uArmyListEndTime = packet.ui32ArmyListEndTimeStmap;

    const stCastleSaveInfo& state = castle.stSaveData;
    const std::string owner = state._wcOwnerClanName;
    ShowTimeOf(CastleOfServers, castle, HomeCastle, game._CastleInfoData);
    const WORLD_CASTLE_TIME_STATE phase{state._eState};
    std::string key = "SYSTEM.WORLD_CASTLE_" + EnumName(phase);
    if (phase == WORLD_BATTLE_END && owner.empty()) key += "_DRAW";
    ShowPhase(castle, OfCastleOfServers, times, NewsOf(key, owner, NameOfCastle(CastleOfServers)));
}

static const Receives<&CastlePackets::ReceiveTavrinCastleInfo, &CastlePackets::ReceiveWorldCastleInfo> phasesMessages;
