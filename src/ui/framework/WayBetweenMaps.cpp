// Closes windows when the player's character goes from one map to another.
#include "game/WayBetweenMaps.h"

#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"

namespace {
// The windows about the player himself, not about a place.
List<enum_UICon> WindowsThatStay() {
    List<enum_UICon> kinds;
    for (const auto& [kind, window] : UIManager::instance->dic_UICon)
        if (window && window->StaysAfterDungeon) kinds.Add(kind);
    return kinds;
}
// Or the like, which ends and sends the player home.
bool IsDungeon(int index) {
    const auto map = index != 0 ? Game().mapManage->GetMapInfo(index) : nullptr;
    return map && map->MapType != enum_MapType::Normal;
}
void CloseAll(bool keepsOwnWindows) {
    if (!UIManager::instance) return;
    if (keepsOwnWindows)
        UIManager::instance->UIExceptionsClose(WindowsThatStay());
    else
        UIManager::instance->AllUIClose(false);
}

int lastMap = 0; // where the own character was seen last
} // namespace

void WayBetweenMaps::CloseWindowsOnLeaving() {
    lastMap = Game().MyMapIndex;
    CloseAll(IsDungeon(lastMap));
}

void WayBetweenMaps::CloseWindowsOnArrival() {
    const int before = std::exchange(lastMap, Game().MyMapIndex);
    const bool isInNextDungeon = before != lastMap && IsDungeon(lastMap);
    // Who has left a dungeon keeps his own windows, and so does who appears again in the same one.
    CloseAll(IsDungeon(before) && !isInNextDungeon);
}
void WayBetweenMaps::CloseWindowsOfDeath() {
    for (const enum_UICon kind : ScreensOfDeath)
        if (const Ref<UICon> window = Visible<UICon>(kind)) window->Close();
}
