// Closes windows when the player's character goes from one map to another.
#include "game/WayBetweenMaps.h"

#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"

namespace {
// The windows that may stay open when the player is sent home.
List<enum_UICon> WindowsThatStay() {
    List<enum_UICon> kinds;
    for (const auto& [kind, window] : UIManager::instance->dic_UICon)
        if (window && window->StaysAfterDungeon) kinds.Add(kind);
    return kinds;
}
// Whether the map is a dungeon or the like, which ends and sends the player home.
bool IsLeftAgain(int index) {
    const auto map = index != 0 ? Game().mapManage->GetMapInfo(index) : nullptr;
    return map && map->MapType != enum_MapType::Normal;
}
void CloseFor(bool isSentHome) {
    if (!UIManager::instance) return;
    if (isSentHome)
        UIManager::instance->UIExceptionsClose(WindowsThatStay());
    else
        UIManager::instance->AllUIClose(false);
}

int lastMap = 0; // where the own character was seen last
} // namespace

void WayBetweenMaps::CloseWindowsOnLeaving() {
    lastMap = Game().MyMapIndex;
    CloseFor(IsLeftAgain(lastMap));
}

void WayBetweenMaps::CloseWindowsOnArrival() {
    const int before = std::exchange(lastMap, Game().MyMapIndex);
    const bool goesOnThere = before != lastMap && IsLeftAgain(lastMap); // to another dungeon
    CloseFor(IsLeftAgain(before) && !goesOnThere);
}
void WayBetweenMaps::CloseWindowsOfDeath() {
    for (const enum_UICon kind : ScreensOfDeath)
        if (const Ref<UICon> window = Visible<UICon>(kind)) window->Close();
}
