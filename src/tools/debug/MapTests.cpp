// Checks for developers of where tiles lie on the map and on its pictures. The two numbers of the page are a tile, or a
// place in the world.
#include "tools/debug/DeveloperTests.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/rules/Beside.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/maps/MiniMap.h"

namespace {

using enum MapInfo::enum_MapRectType;

Vector2 PlaceOn(const TestPage& page) {
    // The page holds whole numbers, so fractions of a tile or of a place in the world can't be
    // tried.
    return {static_cast<float>(page.Number(0)), static_cast<float>(page.Number(1))};
}
void Tell(TestPage& page, const Vector3& place) {
    page.Tell(fmt::format("({:.2f}, {:.2f}, {:.2f})", place.X, place.Y, place.Z));
}

// Where the group of inner maps lies in which the player is; null before the first map.
const Mapinfo_MapGroup_CoordinateInfo* OwnGroup() {
    // Both are needed: the map holds the coordinates of its groups, and the inner map names the
    // group to look up. Without a result the tests that call this tell nothing.
    const std::shared_ptr<MapInfo> map = CurrentMap();
    const InnerMapInfo* inner = CurrentInnerMap();
    return map && inner ? map->Dic_CoordinateData().Find(inner->i_Group) : nullptr;
}
float ScaleOfMinimap() {
    const Ref<MiniMap> minimap = OnScreen(&BaseScreenUI::MiniMap_);
    // Without a minimap on the screen, the picture counts as unscaled.
    return minimap ? minimap->Rect_MiniMap->Object().LocalScale().X : 1;
}

void Test_Rect(TestPage& page) {
    if (const auto* group = OwnGroup())
        Tell(page, group->Get_Coordinate_On_Rect(PlaceOn(page), true, ScaleOfMinimap()));
}
void TellInWorld(TestPage& page, float scale) {
    const Vector2 place = PlaceOn(page);
    // The world's ground is X and Z, so the page's second number becomes Z and the height is 0:
    // 120 and 45 give (120, 0, 45).
    if (const auto* group = OwnGroup())
        Tell(page, group->Get_Coordinate_On_Rect_EnginePos({place.X, 0, place.Y}, true, scale));
}
void Test_EngineRect(TestPage& page) {
    TellInWorld(page, ScaleOfMinimap());
}
void Test_GetExchangePos_New_EngineRect(TestPage& page) {
    // With the fixed scale of 1, the result doesn't depend on the minimap, unlike in
    // Test_EngineRect.
    TellInWorld(page, 1);
}
void Test_WorldToTile(TestPage& page) {
    // The first argument names the system that is wanted, not the one in which the numbers are
    // given.
    Tell(page, MapInfo::GetCoordinate(Tile_Coordinate, PlaceOn(page)));
}
void Test_TileToWorld(TestPage& page) {
    Tell(page, MapInfo::GetCoordinate(Engine_Coordinate, PlaceOn(page)));
}
void TellIsInFOV(TestPage& page) {
    page.Tell(isInFOV({page.Number(0), page.Number(1)}) ? "isInFOV: 1" : "isInFOV: 0");
}
void Test_MapInvers(TestPage& page) {
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (!map) return;
    // This computes anew the table that OwnGroup reads, so the tests pressed afterwards use the
    // new values. The number told is how many groups it has.
    map->SetMapinfoCoordinateData();
    page.Tell(fmt::format("Test_MapInvers: {}", map->Dic_CoordinateData().Count()));
}

const DeveloperTests tests("MapTests", {{"칸 → 지도 그림", Test_Rect},
                                        {"위치 → 지도 그림", Test_EngineRect},
                                        {"위치 → 원래 그림", Test_GetExchangePos_New_EngineRect},
                                        {"위치 → 칸", Test_WorldToTile},
                                        {"칸 → 위치", Test_TileToWorld},
                                        {"칸이 시야 안인지", TellIsInFOV},
                                        {"묶음 위치 다시 계산", Test_MapInvers}});

} // namespace
