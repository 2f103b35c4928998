/*
 * Makes the parts of the inner maps, shows and hides them, and finds out when the active ones are
 * there. A request starts a routine for its part; these routines wait for one shared download,
 * build their part and end in PartIsThere, which also starts the watch for completeness. The watch
 * sets bCheck, and EnterMap clears it. A finished part carries a MapObjControl, which hides its
 * distant objects.
 */
#include "map/MapInfoControl.h"

#include "engine/Assets.h"
#include "engine/Clock.h"
#include "engine/ContentService.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/world/Light.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapControl.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MapInfoControl, Component, FIELDS(_MapContainer, _ObjectContainer), ACTIONS())
COMPONENT(MapObjControl, Component, FIELDS(fCheckDistance), ACTIONS(SetMapObj))
COMPONENT(MapContainer, Component, FIELDS(_MapInfoControl), ACTIONS())

Ref<MapInfoControl> MapInfoControl::Loaded() {
    return GameMain::Instance && Game()._MapContainer ? Game()._MapContainer->_MapInfoControl : nullptr;
}

void MapInfoControl::EnterMap(const Int3& tile) {
    Stop(_co_Check_Map_Load); // it was waiting for the last place
    // While bCheck is true, Check_Map_Load returns at once, so the new place would count as loaded
    // without being looked at.
    bCheck = false;
    if (_MapControl) _MapControl->EnterMap(tile);
    Game()._Quadrant = -1;
    Game().NeighborMapControl(tile.X, tile.Y);
    if (!_ObjectContainer) return;
    // Parts that exist already were last filtered around the old position, and their own check
    // comes only every three seconds.
    for (const Ref<SceneObject>& part : _MapObject)
        if (part) part->GetComponent<MapObjControl>()->ShowAround(_ObjectContainer->_Grid->CellCenter(tile));
}

// --- Parts of the inner maps

void MapInfoControl::MapObjectOn(int num) {
    if (!_MapObject.Has(num)) return;
    if (_MapObject[num]) {
        _MapObject[num]->SetActive(true);
        return PartIsThere(num);
    }
    if (!_ObjectContainer) return Log::Warning("MapObject가 없습니다.");
    // A second request while the routine runs is dropped. Nothing is lost, because MakePart looks
    // at list_ActiveMaps when the part is made.
    if (!bundleCoroutine[num].IsRunning()) Start(bundleCoroutine[num], LoadMapPrefabBundle(num));
}
void MapInfoControl::AllObjectLoad() {
    for (int i = 0; _ObjectContainer && i < _MapObject.Count(); ++i)
        if (!_MapObject[i] && !bundleCoroutine[i].IsRunning()) Start(bundleCoroutine[i], LoadMapPrefabBundle(i));
}
void MapInfoControl::ShowOnly(const List<int>& numbers) {
    for (int i = 0; i < _MapObject.Count(); ++i)
        if (_MapObject[i] && !numbers.Contains(i)) _MapObject[i]->SetActive(false);
}

// Both parameters are copies, because the routine goes on after the caller's label has ended.
static Routine LogIfPackFails(std::shared_ptr<ContentOperation> pack, std::string label) {
    co_await Done(pack);
    if (!pack->HasSucceeded()) Log::Error("LoadMapPrefabBundle Error : {}", label);
}
// Makes a part. If the map has no pack, or it can't be downloaded, the part is made from the map's text alone.
Routine MapInfoControl::LoadMapPrefabBundle(int num) {
    // Only the first routine gets true here and requests the pack; later ones go straight to the
    // wait below and share it. Callers must have checked _ObjectContainer.
    if (std::exchange(isFirstLoad, false)) { // the pack is for all parts
        const std::string label = _ObjectContainer->PackLabel();
        pack = ContentService::Download(label);
        Start(LogIfPackFails(pack, label));
    }
    co_await Done(pack);
    // The wait may have been long, so the part and the container are checked again.
    if (!_MapObject[num] && _ObjectContainer) MakePart(num);
    PartIsThere(num);
}

Ref<SceneObject> MapInfoControl::MakeFromPack(const std::string& name, const Ref<SceneObject>& parent) {
    const auto brought = ContentService::Load<ObjectTemplate>(name);
    if (!brought) return nullptr;
    // Make gets only the name, so the layout has to be stored under it first.
    Templates::SetLayout(name, brought->Layout);
    return Templates::Make(name, parent);
}

void MapInfoControl::MakePart(int num) {
    const Ref<SceneObject> part = _MapObject[num] = _ObjectContainer->MakePart(num, _MapContainer);
    for (int i = 0; i < part->ChildCount(); ++i) {
        const List<std::string> words = Split(part->Child(i)->Name(), "_");
        // Terrain_3 gives piece 3 and thus index 2. A name without such a number gives piece 0,
        // and index -1 isn't in the list.
        const int piece = words.Count() > 1 && Contains(words[0], "Terrain") ? ParseNumberOr(words[1], 0) : 0;
        if (!_TerrainObject.Has(piece - 1)) continue;
        _TerrainObject[piece - 1] = part->Child(i);
        TerrainOnOff(piece - 1, Game()._OnObjectList.Contains(piece - 1));
    }
    part->AddComponent<MapObjControl>();
    part->SetActive(Game().list_ActiveMaps.Contains(num)); // the player may already be somewhere else
}

void MapInfoControl::PartIsThere(int num) {
    Game()._FieldObjectManage->ComputeHeightAllFieldObject();
    Check_Map_Load();
    Game().DownloadMapCheck(Game().list_ActiveMaps.Contains(num) ? 1 : 0); // the player may already be somewhere else
}

// --- Whether everything is loaded. FieldMap_Loading.cpp tells what else finds that out

void MapInfoControl::Check_Map_Load() {
    if (bCheck) return;
    // Starting anew puts the first look one second after the latest call, not after the first.
    Stop(_co_Check_Map_Load);
    Start(_co_Check_Map_Load, Co_Check_Map_Load());
}
Routine MapInfoControl::Co_Check_Map_Load() {
    // Numbers outside the list count as there; otherwise the watch would never end.
    const auto isThere = [this](int number) {
        return !_MapObject.Has(number) || (_MapObject[number] && _MapObject[number]->ActiveSelf());
    };
    do co_await Seconds(1);
    while (!std::ranges::all_of(Game().list_ActiveMaps, isThere));
    bCheck = true;
}

void MapInfoControl::TerrainOnOff(int Index, bool IsActive) {
    if (_TerrainObject.Has(Index) && _TerrainObject[Index]) _TerrainObject[Index]->SetActive(IsActive);
}

// Sets the colour of the sunlight for this inner map, and whether the own character's lamp is on.
void MapInfoControl::MapLightSet(int curInnerMap) {
    GameMain& game = Game();
    const std::shared_ptr<MapInfo> map = game.mapManage ? game.mapManage->GetMapInfo(game.MyMapIndex) : nullptr;
    if (!map || !map->InnerMapInfo_.Has(curInnerMap) || !game._PlayerLight)
        return Log::Error("MapinfoControl MapLightSet_New -erro  : {} / {}", game.MyMapIndex, curInnerMap);
    const InnerMapInfo& place = map->InnerMapInfo_[curInnerMap];
    game._PlayerLight->SetActive(place.CharLight == enum_CharLight::ON);
    if (_ObjectContainer && _ObjectContainer->_DirectionLight)
        _ObjectContainer->_DirectionLight->Tint = place._Color_Direct_Light;
}
// The handler isn't bound to a map: it asks for the loaded one each time and does nothing if there
// is none.
static const int lightFollowsPlace = FieldNews::PlaceEntered.Add([](const InnerMapInfo&) {
    if (const Ref<MapInfoControl> map = MapInfoControl::Loaded()) map->MapLightSet(Game().MyMapNum);
});

// --- What is shown of a part (MapObjControl)

void MapObjControl::Enabled() {
    if (!GameMain::Instance || !Game()._FieldObjectManage) return;
    const Ref<PC> own = OwnCharacter();
    if (!own) return;
    ShowAround(own->Object().Position());
    constexpr float every = 3; // seconds
    // The name has to be the one listed in ACTIONS above and cancelled in Disabled.
    Repeat("SetMapObj", every, every);
}
void MapObjControl::Disabled() {
    CancelDelayed("SetMapObj");
}
void MapObjControl::SetMapObj() {
    if (!GameMain::Instance) return; // the player has signed out, and the map is about to be destroyed
    // Since this is longer than the three seconds between two checks, a check still follows after
    // the player stops, so his last position counts.
    constexpr float rests = 5;       // seconds: if the player hasn't moved for so long, nothing changes
    const Ref<PC> own = OwnCharacter();
    const Ref<PlayerControl>& control = Game().playerControl;
    if (!own || !control || Clock::RealTime() - control->lastMoveT > rests) return;
    ShowAround(own->Object().Position());
}
void MapObjControl::ShowAround(const Vector3& here) {
    for (int i = 0; i < Object().ChildCount(); ++i)
        for (int j = 0; j < Object().Child(i)->ChildCount(); ++j) {
            const Ref<SceneObject> thing = Object().Child(i)->Child(j);
            // The squares are compared, which saves the root: at 100 units, 10000 is below 13225
            // and the object is shown; at 120, 14400 is above and it's hidden. Differences in
            // height count too.
            const Vector3 offset = here - thing->Position();
            thing->SetActive(Vector3::Dot(offset, offset) <= fCheckDistance);
        }
}
