// Quests whose goals are in a raid, in the tower or in a dungeon.
#include "ui/quests/QuestWay.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MapGround.h"
#include "world/auto/AutoPlay.h"

namespace {
// If the player is in that dungeon already, a toast tells what is left to do. If he is in another one, he is asked
// whether to leave it.
bool TellsToStayOrLeave(const _TextData_QuestInfo_New& quest, bool isThere) {
    if (!isThere) return LeavingFor::Asks([&quest] { QuestWay::IntoDungeon(quest); });
    GameScreen::Toast(quest.strQuest_Explain, true);
    return true;
}

// Opens the raid that takes place on the quest's map.
bool IntoRaid(const _TextData_QuestInfo_New& quest) {
    const TextData_BossRaidInfo& raids = TextDataHolder::GetTextData_BossRaidInfo();
    for (const _TextData_BossRaidInfo* step : raids.GetAllDungeonInfo()) {
        if (step->iMapIndex != quest.iQuest_GoalLocationMapIDX) continue;
        if (TellsToStayOrLeave(quest, step->iMapIndex == Game().MyMapIndex)) return true;
        UIManager::instance->Confirm_BossRaidInfo(step->iindex, step->iDungeon_Difficulty);
        return true;
    }
    return false;
}

bool IntoTower(const _TextData_QuestInfo_New& quest) {
    const auto& floors = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower;
    const auto* first = floors.Get(FirstFloor);
    if (!first || first->i32MapID != quest.iQuest_GoalLocationMapIDX) return false;
    bool isThere = false; // floors with a boss are on another map
    for (const auto& [number, floor] : floors) isThere |= floor->i32MapID == Game().MyMapIndex;
    if (isThere && !AutoPlay::IsOn()) MainScreen()->ClickAuto(true); // all that the quest needs now is fighting
    if (TellsToStayOrLeave(quest, isThere)) return true;
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [](enum_UICon kind) {
        if (const auto window = UIManager::instance->Find<UICon_Dungeon>(kind))
            window->ClickMainTab(ToInt(enum_DungeonMainTab::Training));
    });
    return true;
}

int DungeonOn(int map) { // dungeons can have a different map for each floor
    for (const auto& [dungeon, floors] :
         TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo)
        for (const auto& [number, floor] : floors)
            if (floor->iDungeon_MapID == map) return dungeon;
    return 0;
}
} // namespace

bool QuestWay::IntoDungeon(const _TextData_QuestInfo_New& quest) {
    if (IntoRaid(quest) || IntoTower(quest)) return true;
    const int map = quest.iQuest_GoalLocationMapIDX;
    const int dungeon = DungeonOn(map);
    if (dungeon == 0) return false;
    int goal = 0; // the first one that isn't reached yet
    while (TextDataHolder::GetTextData_QuestInfo().IsReachedAhead(quest.iQuest_Index, goal)) ++goal;
    if (MapGround::LeadToNpc(quest.List_QuestTarget[goal].iQuest_Goal_Target.First())) return true;
    if (map == Game().MyMapIndex) { // the player is inside already, so he is only led to the goal
        const auto tiles = quest.GoalTiles();
        const Int3& own = tiles.at(static_cast<size_t>(goal));
        MapGround::LeadTo(own != Int3() ? own : tiles.front());
    } else if (!LeavingFor::Asks([&quest] { IntoDungeon(quest); }))
        Control_BookWarp::OpenDungeon(dungeon);
    return true;
}
