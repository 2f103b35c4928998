// The times of both castles: when clans declare, fight, and set taxes. Each phase is told of once.
#include "handlers/castles/CastlePackets.h"

#include "engine/TextTools.h"
#include "game/records/Castles.h"
#include "game/texts/PlayerText.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "handlers/castles/Shared.h"
#include "protocol/Castles.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
// Both castles go through the same phases, but the one of servers has one more before its battle.
constexpr int Begins = 2; // from this phase on something goes on
struct Phases {
    int Ready; // the last minutes before the battle
    int Battle() const { return Ready + 1; }
    int End() const { return Ready + 2; }
    int JoinType; // 0: the player can still join the battle
    uint32_t BattleEnd;
};

int PhaseOf(const std::shared_ptr<CastleInfoData>& castle) {
    return castle ? castle->stSaveData._eState : 0;
}

std::string NewsOf(const std::string& key, const std::string& owner, const std::string& castle) {
    return ReplaceAll(ReplaceAll(GameMain::GetTranslationFile(key), "<MUNPANAME>", PlayerText(owner)), "<CASTLENAME>",
                      castle);
}

template <typename Packet>
void TakeBattle(CastleBattleTime& times, const Packet& packet, uint32_t ready) {
    times._iBattleJoinType = packet.i32CastleBattleType;
    times._uBattleReadyTime = ready;
    times._uBattleStartTime = packet.ui32BattleStartTimeStmap;
    times._uBattleEndTime = packet.ui32BattleEndTimeStmap;
}

// News: what the phase is told with.
void ShowPhase(const CastleInfoData& castle, const Phases& phases, const std::string& news) {
    const std::string nothingToTell = "!@";
    const int index = castle.stSaveData._i32CastleIndex, phase = castle.stSaveData._eState;
    // The way there: to everybody until the battle is near, and then to who can still join it.
    const bool isNear = phase == phases.Ready || phase == phases.Battle();
    const bool isOffered = isNear ? phases.JoinType == 0 : phase >= Begins && phase < phases.Ready;
    if (IsNewPhase(index, phase) && news != nothingToTell) Announce(news);
    if (const auto quick = QuickCastle(); quick && phase == phases.End()) quick->Close();
    if (const auto screen = MainScreen()) {
        screen->SetCastleWarpActive(index, isOffered);
        screen->SetCastleQuickTime();
    }
    if (phase == phases.Battle() && phases.BattleEnd > Now()) ShowBattleTimes();
    if (const auto window = CastleWindow()) window->SettingCastleInfo();
}
} // namespace

// The numbers of phases mean something else for each castle.
constexpr int PhasesOfCastle = 100;
bool IsNewPhase(int castle, int phase) {
    const int told = castle * PhasesOfCastle + phase;
    if (Game()._List_StateAlarm.Contains(told)) return false;
    Game()._List_StateAlarm.Add(told);
    return true;
}
void ForgetPhases(int castle) {
    Game()._List_StateAlarm.RemoveAll([castle](int told) { return told / PhasesOfCastle == castle; });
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
    game._iCastleTimeIndex = state._eState >= Begins                        ? state._i32CastleIndex
                             : PhaseOf(game._WorldCastleInfoData) >= Begins ? CastleOfServers
                                                                            : 0;
    ShowPhase(castle, {ToInt(CASTLE_TIME_STATE::CTS_READY_TEN_MIN), times._iBattleJoinType, times._uBattleEndTime},
              NewsOf("SYSTEM.CASTLE_" + EnumName(CASTLE_TIME_STATE{state._eState}), game._strDefenceName,
                     NameOfCastle(state._i32CastleIndex)));
}

void CastlePackets::ReceiveWorldCastleInfo(const SP_WORLD_TAVRIN_CASTLE_INFO& packet) {
    GameMain& game = Game();
    CastleInfoData& castle = Made(game._WorldCastleInfoData);
    castle.CopyData(packet);
    KeepCapital(castle);
    WorldCastleStateTime& times = Made(game._WorldCastleStateTime);
    TakeBattle(times, packet, packet.ui32BattleEnterTimeStmap);
    times._uArmySettingEndTime = packet.ui32ArmySettingEndTimeStmap;
    times._uArmyListEndTime = packet.ui32ArmyListEndTimeStmap;

    const stCastleSaveInfo& state = castle.stSaveData;
    game._strDefenceName = state._wcOwnerClanName;
    game._iCastleTimeIndex = state._eState >= Begins                   ? CastleOfServers
                             : PhaseOf(game._CastleInfoData) >= Begins ? ServerCastle
                                                                       : 0;
    const WORLD_CASTLE_TIME_STATE phase{state._eState};
    std::string key = "SYSTEM.WORLD_CASTLE_" + EnumName(phase);
    if (phase == WORLD_CASTLE_TIME_STATE::WORLD_BATTLE_END && game._strDefenceName.empty()) key += "_DRAW";
    ShowPhase(castle,
              {ToInt(WORLD_CASTLE_TIME_STATE::WORLD_CTS_READY_TEN_MIN), times._iBattleJoinType, times._uBattleEndTime},
              NewsOf(key, game._strDefenceName, NameOfCastle(CastleOfServers)));
}

static const Receives<&CastlePackets::ReceiveTavrinCastleInfo, &CastlePackets::ReceiveWorldCastleInfo> phasesMessages;
