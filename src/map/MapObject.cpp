#include "map/MapObject.h"

#include "art/field/Figure.h"
#include "engine/world/Light.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/MapScenery.h"
#include "map/MapSockets.h"

COMPONENT(MapObject, Component, FIELDS(_Grid, _Tilemap, _DirectionLight, _PostProcessingObject), ACTIONS())

Ref<MapObject> MapObject::Make(int mapIndex, std::string_view text, const Ref<SceneObject>& parent) {
    Ref<SceneObject> root = SceneObject::Create(fmt::format("Map_{:04}_Object", mapIndex), parent);
    Ref<SceneObject> property = SceneObject::Create("Tilemap_Property", root);
    auto tiles = property->AddComponent<Tilemap>();
    if (!tiles->Read(text)) {
        SceneObject::Destroy(root);
        return nullptr;
    }
    root->AddComponent<TileGrid>();
    Ref<SceneObject> sun = SceneObject::Create("Sun", root);
    auto light = sun->AddComponent<Light>();
    light->Shape = Light::Kind::Sun;
    Ref<SceneObject> look = SceneObject::Create("PostProcessingObject", root);
    look->AddComponent<PostProcessing>();
    auto map = root->AddComponent<MapObject>();
    map->_DirectionLight = light;
    map->_originShadowStrength = light->ShadowStrength;
    if (mapIndex != 0 && GameMain::Instance && Game().mapManage)
        map->_MyMapInfo = Game().mapManage->GetMapInfo(mapIndex);
    map->Decorate(text);
    MapScenery::Add(*map, text);
    return map;
}

Ref<MapObject> MapObject::Loaded() {
    if (!GameMain::Instance) return nullptr;
    const Ref<MapContainer>& container = Game()._MapContainer;
    return container && container->_MapInfoControl ? container->_MapInfoControl->_ObjectContainer : nullptr;
}

void MapObject::Created() {
    if (!_Grid) _Grid = GetComponent<TileGrid>();
    Ref<SceneObject> property = Object().FindChild("Tilemap_Property");
    if (!_Tilemap && property) _Tilemap = property->GetComponent<Tilemap>();
    if (!_Tilemap) return;
    _Tilemap->Object().SetActive(false); // says what tiles mean; it is never seen
    _BoundSize = _Tilemap->CellBounds();
    _AllTiles = _Tilemap->Tiles();
    if (_DirectionLight) _originShadowStrength = _DirectionLight->ShadowStrength;
}

static constexpr std::pair<std::string_view, Ref<SceneObject> MapObject::*> tutorialProps[] = {
    {"_Tuto_TileZoneUI", &MapObject::_Tuto_TileZoneUI},
    {"_Tuto_Leehwa", &MapObject::_Tuto_Leehwa},
    {"_Tuto_Tree", &MapObject::_Tuto_Tree},
    {"_Tuto_KangYun", &MapObject::_Tuto_KangYun},
    {"_Tuto_TileZoneUI_Horse", &MapObject::_Tuto_TileZoneUI_Horse}};
Ref<SceneObject>* MapObject::FindTutorialProp(std::string_view name) {
    for (const auto& [known, prop] : tutorialProps)
        if (known == name) return &(this->*prop);
    return nullptr;
}
void MapObject::ShowTutorialProp(std::string_view name) {
    const Ref<MapObject> map = Loaded();
    if (!map) return;
    for (const auto& [known, prop] : tutorialProps)
        if (const Ref<SceneObject>& object = map.Get()->*prop) object->SetActive(known == name);
}

bool MapObject::CheckTileAccessible(const Int3& Pos) const {
    if (Pos.X < 0 || Pos.Y < 0 || Pos.X >= _BoundSize.X + _BoundSize.Width || Pos.Y >= _BoundSize.Y + _BoundSize.Height)
        return false;
    const Tile* tile =
        _AllTiles[static_cast<size_t>(Pos.Y) * static_cast<size_t>(_BoundSize.Width) + static_cast<size_t>(Pos.X)];
    return !tile || tile->Name != "Block";
}

// What the map doesn't say of its looks follows from what its tiles mean: woods and rocks where nobody can go, water to
// fish in, herbs, gates at its exits.
void MapObject::Decorate(std::string_view text) {
    Ref<SceneObject> seen = SceneObject::Create("Tilemap_Look", &Object());
    auto look = seen->AddComponent<Tilemap>();
    look->IsSeen = true;
    look->Read(text, Tilemap::Part::Looks);
    auto nameAt = [&](int x, int y) -> std::string_view {
        const Tile* tile = _Tilemap->TileAt(x, y);
        return tile ? std::string_view(tile->Name) : std::string_view();
    };
    for (int y = 0; y < _BoundSize.Height; ++y)
        for (int x = 0; x < _BoundSize.Width; ++x) {
            if (look->TileAt(x, y)) continue;
            std::string_view name = nameAt(x, y);
            uint32_t chance = (static_cast<uint32_t>(x) * 73856093u ^ static_cast<uint32_t>(y) * 19349663u) >> 7;
            const char* ground = "Grass";
            if (name == "Block") {
                static const char* const woods[] = {"Grass Pine", "Grass Tree", "Grass Rock", "Grass Bush",
                                                    "Grass Bamboo"};
                ground = chance % 3 == 0 ? woods[chance / 3 % 5] : "Grass";
                // The first row in front of open ground is dense, so that its border can be seen.
                if (nameAt(x, y - 1) != "Block" || nameAt(x - 1, y) != "Block") ground = woods[chance % 3];
            } else if (name == "Fishing")
                ground = "Water";
            else if (name == "Herb")
                ground = "Grass Bush";
            else if (name.find("OutWarp") != name.npos)
                ground = "Stone Warp";
            else if (name == "Safe_TILE")
                ground = "Earth";
            look->SetTile(x, y, Tile::Named(ground));
        }
    // Fog lies in caves.
    constexpr int fogEvery = 14;
    for (int y = fogEvery / 2; y < _BoundSize.Height; y += fogEvery)
        for (int x = fogEvery / 2; x < _BoundSize.Width; x += fogEvery) {
            const Tile* ground = look->TileAt(x, y);
            if (!ground || !ground->Name.starts_with("Cave") || nameAt(x, y) == "Block") continue;
            Ref<SceneObject> spot = SceneObject::Create("Mist", &Object()), fog = SceneObject::Create("Fog", spot);
            spot->SetActive(false);
            spot->SetLocalPosition(_Grid->CellCenter({x, y}) - _Grid->CellCenter({0, 0}));
            fog->SetActive(false);
            auto mist = fog->AddComponent<ParticleSystem>();
            mist->Shape = EffectShape::Mist;
            mist->Loops = true;
            mist->StartSize = 9;
            mist->StartColor = Color::Bytes(190, 205, 215, 110);
            auto socket = spot->AddComponent<MapObjectSocket>();
            constexpr float further = 60; // than small things are seen
            socket->_Size = further * further;
            socket->_Contents = fog;
            spot->SetActive(true);
        }
    Ref<SceneObject> floor = SceneObject::Create("Terrain", &Object());
    floor->Layer = Layers::Index("Terrain");
    auto terrain = floor->AddComponent<Terrain>();
    terrain->Size = Vector2{static_cast<float>(_BoundSize.Width), static_cast<float>(_BoundSize.Height)} * 1.5f;
}
