#include "map/MapInfoControl.h"

#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/template/Templates.h"
#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MapInfoControl, Component, FIELDS(_MapContainer, _ObjectContainer), ACTIONS())
COMPONENT(MapContainer, Component, FIELDS(_MapInfoControl), ACTIONS())

void MapContainer::SetMapInfoControl(const Ref<MapInfoControl>& mapInfoControl) {
    if (!mapInfoControl) return;
    Release();
    _MapInfoControl = mapInfoControl;
    SceneObject& map = mapInfoControl->Object();
    map.SetParent(&Object(), Keep::Local);
    map.SetLocalPosition(Vector3::Zero);
    map.SetLocalScale(Vector3::One);
}
void MapContainer::Release() {
    if (_MapInfoControl) SceneObject::Destroy(Ref<SceneObject>(&_MapInfoControl->Object()));
    _MapInfoControl = nullptr;
}

void MapInfoControl::MapObjectOn(int num) {
    if (!_MapObject.Has(num)) return;
    if (!_ObjectContainer) {
        Log::Warning("MapObject가 없습니다.");
        return;
    }
    if (_MapObject[num]) _MapObject[num]->SetActive(true);
    Game()._FieldObjectManage->ComputeHeightAllFieldObject();
    Check_Map_Load();
    Game().DownloadMapCheck(1);
}

void MapInfoControl::Check_Map_Load() {
    if (bCheck) return;
    Stop(checking);
    Start(checking, Co_Check_Map_Load());
}
Routine MapInfoControl::Co_Check_Map_Load() {
    while (!bCheck) {
        co_await Seconds(1);
        bool isWhole = true;
        for (int num : Game().list_ActiveMaps)
            isWhole =
                isWhole && (!_MapObject[num] || _MapObject[num]->ActiveSelf()); // maps without that piece are whole
        bCheck = isWhole;
    }
}

// The pieces of a map are scenery; a map that has none is complete with its ground.
Routine MapInfoControl::AllObjectLoad() {
    if (!_ObjectContainer) co_return;
    std::string label = _ObjectContainer->Object().Name().substr(4, 4);
    for (int i = 0; i < 16; ++i) {
        std::string address = fmt::format("Map_{}_{:02}", label, i);
        std::shared_ptr<ObjectTemplate> scenery = ContentService::Load<ObjectTemplate>(address);
        if (!scenery) continue;
        Templates::SetLayout(address, scenery->Layout);
        if (Ref<SceneObject> piece = Templates::Make(address, _MapContainer)) {
            piece->SetLocalPosition(Vector3::Zero);
            _MapObject[i] = piece;
        }
    }
    for (int i = 0; i < _TerrainObject.Count(); ++i) TerrainOnOff(i, false);
    for (const Ref<SceneObject>& piece : _MapObject)
        if (piece) piece->SetActive(true);
    co_await NextFrame();
}

void MapInfoControl::ActivateNearbyMapObj(int playerTileNum) {
    const Ref<SceneObject>& piece = _MapObject[playerTileNum];
    for (int i = 0; piece && i < piece->ChildCount(); ++i) piece->Child(i)->SetActive(true);
}
void MapInfoControl::TerrainOnOff(int Index, bool IsActive) {
    if (_TerrainObject.Has(Index) && _TerrainObject[Index]) _TerrainObject[Index]->SetActive(IsActive);
}

void MapInfoControl::MapLightSet(int) {
    // By day no map needs the light that goes with the own character.
    if (Game()._PlayerLight) Game()._PlayerLight->SetActive(false);
}

Vector3 MapInfoControl::ComputeHeight(const Vector3& Pos) {
    static const uint32_t terrain = Layers::Mask({"Terrain"});
    return {Pos.X, Physics::HeightBelow({Pos.X, 100, Pos.Z}, 150, terrain).value_or(0), Pos.Z};
}
Int3 MapInfoControl::GetTilePosition(const Vector3& Pos) {
    return _ObjectContainer && _ObjectContainer->_Grid ? _ObjectContainer->_Grid->WorldToCell(Pos) : Int3();
}
