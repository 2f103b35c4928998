#include "map/MapInfoControl.h"

#include "engine/Assets.h"
#include "engine/ContentService.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/world/Light.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapObject.h"
#include "protocol/PackedValues.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MapInfoControl, Component, FIELDS(_MapContainer, _ObjectContainer), ACTIONS())
COMPONENT(MapContainer, Component, FIELDS(_MapInfoControl), ACTIONS())

void MapInfoControl::MakePart(int num) {
    const std::string address = fmt::format("Map_{}_{:02}", _ObjectContainer->Object().Name().substr(4, 4), num);
    const std::shared_ptr<ObjectTemplate> scenery = ContentService::Load<ObjectTemplate>(address);
    if (!scenery) return;
    Templates::SetLayout(address, scenery->Layout);
    const Ref<SceneObject> part = Templates::Make(address, _MapContainer);
    if (!part) return;
    part->SetLocalPosition(Vector3::Zero);
    part->SetActive(false);
    _MapObject[num] = part;
    for (int i = 0; i < part->ChildCount(); ++i) {
        const List<std::string> name = Split(part->Child(i)->Name(), "_");
        const int piece = name.Count() > 1 && Contains(name[0], "Terrain") ? ParseNumberOr(name[1], 0) : 0;
        if (_TerrainObject.Has(piece - 1)) _TerrainObject[piece - 1] = part->Child(i);
    }
}

// A map may have no parts; it is complete with its ground.
Routine MapInfoControl::AllObjectLoad() {
    if (!_ObjectContainer) co_return;
    for (int i = 0; i < _MapObject.Count(); ++i) MakePart(i);
    for (int i = 0; i < _TerrainObject.Count(); ++i) TerrainOnOff(i, false);
    if (const std::shared_ptr<MapInfo>& map = _ObjectContainer->_MyMapInfo) {
        const uint32_t own = Game().MyPosition;
        const int number = GameMain::GetMapNumber(static_cast<int>(PackedValues::UncombineX(own)),
                                                  static_cast<int>(PackedValues::UncombineY(own)), ToInt(map->MapSize));
        if (_MapObject.Has(number)) ActivateNearbyMapObj(number);
    }
    for (const Ref<SceneObject>& part : _MapObject)
        if (part) part->SetActive(true);
    Game()._FieldObjectManage->ComputeHeightAllFieldObject();
    co_await NextFrame();
}

void MapInfoControl::ActivateNearbyMapObj(int playerTileNum) {
    const Ref<SceneObject>& piece = _MapObject[playerTileNum];
    for (int i = 0; piece && i < piece->ChildCount(); ++i) piece->Child(i)->SetActive(true);
}
void MapInfoControl::TerrainOnOff(int Index, bool IsActive) {
    if (_TerrainObject.Has(Index) && _TerrainObject[Index]) _TerrainObject[Index]->SetActive(IsActive);
}

// The light of the sky there, and the lamp that goes with the own character.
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
