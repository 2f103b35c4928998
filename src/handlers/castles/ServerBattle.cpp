// The battle of three servers for a castle. Each server defends a tower.
#include "handlers/castles/CastlePackets.h"

#include "engine/Clock.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "protocol/Castles.h"
#include "ui/castles/siege/UICon_QuickCastle.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"

namespace {
constexpr int Teams = 3;
constexpr int OfBeast = Teams; // in lists of lives, the beast follows the teams' towers

// Fills the list up to the wanted place, so callers needn't care which message comes first. On an
// empty list, Team(2) adds places 0, 1 and 2, and each gets its own place as iServer_Index because
// Count() is read before Add. The list holds shared pointers, so the returned reference stays good
// when the list grows later.
WorldTeamData& Team(int number) {
    auto& teams = Game()._List_WorldTeamData;
    while (!teams.Has(number))
        teams.Add(std::make_shared<WorldTeamData>(WorldTeamData{.iServer_Index = teams.Count()}));
    return *teams[number];
}
// Works for both packets that carry these three fields. The order matters: a name's place in the
// list is the number of its team.
template <typename Packet>
List<std::string> TeamNames(const Packet& packet) {
    return {packet._strMunpaName_1, packet._strMunpaName_2, packet._strMunpaName_3};
}
} // namespace

// Overwrites the lives kept so far, so whatever compares old with new must do so before this call.
// Places 0 to 2 of lives are the teams' towers and place 3 is the beast.
void KeepTowers(const Array<int, 4>& lives, uint32_t beastComes) {
    Game()._iTopHp = {lives.begin(), lives.end()};
    for (int i = 0; i < Teams; ++i) Team(i).iHp = lives[i];
    WorldBossData& beast = Made(Game()._WorldBossData);
    beast.iHp = lives[OfBeast];
    beast.uiSummon_Time = beastComes;
}

void CastlePackets::ReceiveWorldCastleNPCHpBroadcast(const SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST& packet) {
    GameMain& game = Game();
    constexpr float Pause = 5; // seconds between warnings
    const auto& lives = packet.byDoorNpcHPpercent;
    // Compares the own tower's new life with the kept one: 80 kept and 75 told is an attack, while
    // an equal or higher value isn't. Without a record for the own server there is nothing to
    // compare, so no warning comes.
    const bool isAttacked = game._List_WorldTeamData.Has(game._iServerNum) &&
                            lives[game._iServerNum] < game._List_WorldTeamData[game._iServerNum]->iHp;
    if (isAttacked && Clock::RealTime() >= game._fAttakAlarmTime) {
        // After a warning at second 100, further losses stay silent until second 105. Their lives
        // are still kept below.
        game._fAttakAlarmTime = Clock::RealTime() + Pause;
        ToastWords("SYSTEM.WORLD_CASTLE.TOP_WARNNING_ALARM");
        Game().PlayVoice("Narration_Siege07_UnderAttackAlarm");
    }
    KeepTowers(lives, static_cast<uint32_t>(packet.i32BuffNpcDeadTimestamp));
    if (const auto quick = QuickCastle()) quick->UpdateWorldTeamData();
}

// Leaves iHp alone, since the lives come in the other broadcast.
void CastlePackets::ReceiveWorldCastleNPCJoinBroadcast(const SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST& packet) {
    const List<std::string> names = TeamNames(packet);
    for (int i = 0; i < Teams; ++i) {
        WorldTeamData& team = Team(i);
        team.iServer_Index = i;
        team.strTeam_Name = names[i];
        team.iMunpa_Member = packet.i32MunpaEnter[i];
        team.iMercenary_Member = packet.i32ArmyEnter[i];
    }
    if (const auto quick = QuickCastle()) quick->UpdateWorldTeamData();
}

void CastlePackets::ReceiveWorldCastleBattleEnd(const SP_WORLD_TAVRIN_CASTLE_BATTLE_END& packet) {
    Game().iNowCastleIndex = 0;
    ForgetPhases(CastleOfServers);
    const List<std::string> names = TeamNames(packet);
    // Serves as a place in names unless it equals Draw. A number outside the list gives an empty
    // clan name instead of a failed lookup.
    const int winner = packet._i32WinerServer;
    const std::string key = "UI.WORLD_CASTLE_BROADCAST.END_CONTENT";
    const std::string result =
        GameMain::GetTranslationFile(winner == packet.Draw ? key + "_DRAW" : key, {"<MUNPANAME>", "<CASTLENAME>"},
                                     {names.Has(winner) ? ClanText(names[winner]) : "", NameOfCastle(CastleOfServers)});
    UIManager::instance->ConfirmWorldCastleProcess(
        {.MainTitle = Words("UI.CASTLE_BROADCAST.END_TITLE"),
         .strContent = result + "\n\n",
         .iHp = {packet._i32TowerPercent_1, packet._i32TowerPercent_2, packet._i32TowerPercent_3},
         .strTeamName = names});
    if (const auto panel = PanelInDungeon()) panel->CastleTimeOff();
}

static const Receives<&CastlePackets::ReceiveWorldCastleNPCHpBroadcast,
                      &CastlePackets::ReceiveWorldCastleNPCJoinBroadcast, &CastlePackets::ReceiveWorldCastleBattleEnd>
    serverBattleMessages;
