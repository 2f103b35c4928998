// The tower and the training cave: floors that the player wins one after the other within a time limit, or skips for
// their reward.
#include "handlers/quests/QuestPackets.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/Growth.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/FloorRewards.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/dungeons/TrainingCave.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/field/FieldObjectManage.h"

// Copies what the server says about the tower and the training cave into counters of GameMain,
// then tells the panels to show them. Both dungeons write the same floor, end time and target
// fields, so a message of one replaces what the other left there. The tower gets these numbers in
// separate messages, while the cave gets them from ReceiveCaveTry, step by step. Each handler
// stores its numbers before it calls News::Tell, so that whoever reads them on that news finds the
// new ones.
void QuestPackets::ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& packet) {
    GameMain& game = Game();
    game.icur_Floor = packet.i32CurrentFloor; // the panel in the tower needs it even if the dungeon window is closed
    game.imax_Floor = packet.i32MaxFloor;
    game.icurrent_Count = packet.i32EnterCount;
    game.bclear_MaxFloor = packet.bMaxClear;
    News::Tell(Refresh::Today);
    if (const auto tower = Control_Dungeon_InfinityTower::Loaded()) tower->SetTowerInfo(packet);
}

void QuestPackets::ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& packet) {
    // Must come before TellIfRefused, which would take this code for a refusal.
    // ReceiveInfinityTowerResult compares its iType with the same code to show the rewards of
    // skipped floors.
    if (packet.iResult == ENUM_ALL_ERROR_INFINITYTOWER_SKIP) return;
    if (TellIfRefused(packet.iResult)) return;
    if (packet.iType != TowerAction::Leave) {
        // Counted here without waiting for the server: 3 becomes 2, until the next
        // ReceiveInfinityTowerInfo overwrites it.
        --Game().icurrent_Count;
        News::Tell(Refresh::Today);
    } else if (AutoPlay::IsOn()) {
        Game()._bDungeonOutAutoPlay = true;
    }
}

void QuestPackets::ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& packet) {
    Game().icur_TargetCount = packet.i32CurCount;
    Game().imax_TargetCount = packet.i32MaxCount;
    News::Tell(Refresh::Goals);
    QuestTracker().DungeonProgressEffect();
}

void QuestPackets::ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& packet) {
    Game().utower_EndTimeStamp = packet.ui32Tower_EndTimeStamp;
    News::Tell(Refresh::Goals);
}

void QuestPackets::ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& packet) {
    // Comes before the check below, so skipped floors show their rewards even if the character is
    // dead; a won floor does not.
    if (packet.iType == ENUM_ALL_ERROR_INFINITYTOWER_SKIP) return FloorRewards::ShowSkipped(packet);
    if (OwnCharacter()->deadOrAlive != DeadOrAlive::ALIVE) return;
    FloorRewards::ShowWon(packet);
}

void QuestPackets::ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& packet) {
    TellIfRefused(packet.iResult);
}

void QuestPackets::ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL&) {
    // On maps of other types the message changes nothing.
    if (IsOnMap(enum_MapType::TrainingCave)) ShowPart(MainScreen()->Queste_TimeLimit->_Obj_TimeLimit, false);
}

void QuestPackets::ReceiveSuryunInfo(const SP_SURYUN_INFO& packet) {
    TrainingCaveCon::ReceiveInfo(packet);
}
// How many monsters come there, by the table; in the cave itself the server counts them.
static int MonstersOnFloor(int floor) {
    // Stays 0 if the table has no rows for the floor. A place with 0 is empty, and the others
    // count one each, even if a monster repeats: rows {501, 0, 502} and {503, 0, 0} give 3.
    int monsters = 0;
    if (const auto* rows = TextDataHolder::GetTextData_TraningCaveInfo().m_dicTraningCaveFloor.Find(floor))
        for (const _TextData_TraningCaveInfo* row : *rows)
            for (const int monster : row->iMonster) monsters += monster != 0;
    return monsters;
}
static void ReceiveCaveTry(const SP_SURYUN_TRY& packet) {
    GameMain& game = Game();
    if (packet.iType == CaveNews::Entered) { // from now on the panels inside the cave show this floor
        game.icur_Floor = packet.iFloor;
        game.utower_EndTimeStamp = packet.dwEndTimestamp;
        game.icur_TargetCount = 0;
        game.imax_TargetCount = MonstersOnFloor(packet.iFloor);
    } else if (packet.iType == CaveNews::Fights) {
        // For this type iResult is a count, not a result code, and it replaces the old count
        // instead of adding to it.
        game.icur_TargetCount = packet.iResult;
    } else if (packet.iType == CaveNews::Cleared) {
        // Fills the count up, whatever the last Fights message said.
        game.icur_TargetCount = game.imax_TargetCount;
    }
    // Reached for other types too, which leave the counters as they were.
    News::Tell(Refresh::Goals);
    TrainingCaveInfo::ShowTry(packet);
}

static const Receives<&QuestPackets::ReceiveInfinityTowerInfo, &QuestPackets::ReceiveInfinityTowerEnter,
                      &QuestPackets::ReceiveInfinityTowerNpcCount, &QuestPackets::ReceiveInfinityTowerTimeStart,
                      &QuestPackets::ReceiveInfinityTowerResult, &QuestPackets::ReceiveInfinityTowerSkip,
                      &QuestPackets::ReceiveInstanceMapTimeDel, &QuestPackets::ReceiveSuryunInfo, ReceiveCaveTry>
    towersMessages;
