/*
 * Builds the ground of a map from its text and then answers what each tile means and looks like.
 * Make puts the scene objects together, and Created takes the size and the tiles from the tilemap,
 * which the later steps need. LookAt decides the look of a tile. MakeBlock paints a block with it
 * and adds mist, while MakePart and AddAllScenery bring the scenery of inner maps. Blocks and
 * parts are made hidden, and whoever asks for them shows them.
 */
#include "map/MapObject.h"

#include "art/field/Figure.h"
#include "engine/world/Light.h"
#include "engine/world/ParticleSystem.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Terrain.h"
#include "engine/world/TileGrid.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapManage.h"
#include "map/MapScenery.h"
#include "map/MapSockets.h"
#include "protocol/TileMeanings.h"
#include "protocol/enums/Maps.h"

COMPONENT(MapObject, Component, FIELDS(_Grid, _Tilemap, _DirectionLight, _PostProcessingObject), ACTIONS())

Ref<MapObject> MapObject::Make(int mapIndex, std::string_view text, const Ref<SceneObject>& parent, Parts parts) {
    Ref<SceneObject> root = SceneObject::Create(fmt::format("Map_{:04}_Object", mapIndex), parent);
    Ref<SceneObject> property = SceneObject::Create("Tilemap_Property", root);
    auto tiles = property->AddComponent<Tilemap>();
    // The text is read before anything else is added, so an unreadable one costs just these two
    // objects, and the caller gets null.
    if (!tiles->Read(text)) {
        SceneObject::Destroy(root);
        return nullptr;
    }
    // The grid and the tilemap have to be there before MapObject is added: Created looks for them,
    // and the size of the terrain below already uses what it found.
    root->AddComponent<TileGrid>();
    Ref<SceneObject> sun = SceneObject::Create("Sun", root);
    auto light = sun->AddComponent<Light>();
    light->Shape = Light::Kind::Sun;
    Ref<SceneObject> look = SceneObject::Create("PostProcessingObject", root);
    look->AddComponent<PostProcessing>();
    auto map = root->AddComponent<MapObject>();
    map->ownIndex = mapIndex;
    // The light is handed over after Created has run, so its shadow strength has to be noted here
    // once more.
    map->_DirectionLight = light;
    map->_originShadowStrength = light->ShadowStrength;
    // Map 0 isn't in the tables, and tools may run without GameMain. _MyMapInfo stays null then,
    // and NumberAt allows for that.
    if (mapIndex != 0 && GameMain::Instance && Game().mapManage)
        map->_MyMapInfo = Game().mapManage->GetMapInfo(mapIndex);
    map->_Looks.Read(std::string(text));
    const Ref<SceneObject> floor = SceneObject::Create("Terrain", root);
    floor->Layer = Layers::Index("Terrain");
    floor->AddComponent<Terrain>()->Size =
        Vector2{static_cast<float>(map->_BoundSize.Width), static_cast<float>(map->_BoundSize.Height)} *
        map->_Grid->CellSize.X;
    MapScenery::Add(*map, text);
    if (parts == Parts::ComeAndGo) return map;
    // Tries all 64 places. Those beyond the map give null: a map of 100 x 70 tiles gets just the
    // blocks 0, 1, 8 and 9.
    for (int i = 0; i < BlocksAcross * BlocksAcross; ++i)
        if (const Ref<SceneObject> block = map->MakeBlock(i)) block->SetActive(true);
    map->AddAllScenery();
    return map;
}

Ref<MapObject> MapObject::Loaded() {
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    return map ? map->_ObjectContainer : nullptr;
}

// Fields that are already set are kept. _AllTiles is a copy of the list of tiles: if the tilemap
// gets other tiles later, LookAt notices it, but CheckTileAccessible doesn't.
void MapObject::Created() {
    if (!_Grid) _Grid = GetComponent<TileGrid>();
    Ref<SceneObject> property = Object().FindChild("Tilemap_Property");
    if (!_Tilemap && property) _Tilemap = property->GetComponent<Tilemap>();
    if (!_Tilemap) return;
    _Tilemap->Object().SetActive(false); // it only holds the meaning of the tiles, so it's never drawn
    _BoundSize = _Tilemap->CellBounds();
    _AllTiles = _Tilemap->Tiles();
    if (_DirectionLight) _originShadowStrength = _DirectionLight->ShadowStrength;
}

// Ties each name to its field, so that finding and showing use the same list. A new prop needs a
// field and a line here.
static constexpr std::pair<std::string_view, Ref<SceneObject> MapObject::*> tutorialProps[] = {
    {"_Tuto_TileZoneUI", &MapObject::_Tuto_TileZoneUI},
    {"_Tuto_Leehwa", &MapObject::_Tuto_Leehwa},
    {"_Tuto_Tree", &MapObject::_Tuto_Tree},
    {"_Tuto_KangYun", &MapObject::_Tuto_KangYun},
    {"_Tuto_TileZoneUI_Horse", &MapObject::_Tuto_TileZoneUI_Horse}};
// Gives the address of the field, not the object, so the caller can also fill an empty one. The
// address is valid as long as this map object lives.
Ref<SceneObject>* MapObject::FindTutorialProp(std::string_view name) {
    for (const auto& [known, prop] : tutorialProps)
        if (known == name) return &(this->*prop);
    return nullptr;
}
// A name that isn't in the list hides all the props. Fields without an object are passed over.
void MapObject::ShowTutorialProp(std::string_view name) {
    const Ref<MapObject> map = Loaded();
    if (!map) return;
    for (const auto& [known, prop] : tutorialProps)
        if (const Ref<SceneObject>& object = map.Get()->*prop) object->SetActive(known == name);
}

bool MapObject::CheckTileAccessible(const Int3& Pos) const {
    // This has to come before the index is formed, since a negative or too large tile would read
    // outside the list. The index counts from tile (0, 0): on a map 100 tiles wide, tile (5, 2) is
    // entry 205.
    if (Pos.X < 0 || Pos.Y < 0 || Pos.X >= _BoundSize.X + _BoundSize.Width || Pos.Y >= _BoundSize.Y + _BoundSize.Height)
        return false;
    const Tile* tile =
        _AllTiles[static_cast<size_t>(Pos.Y) * static_cast<size_t>(_BoundSize.Width) + static_cast<size_t>(Pos.X)];
    // A tile without a meaning is free. Nothing but a wall blocks, so water counts as accessible
    // here.
    return !tile || tile->Name != TileMeaning::Wall;
}

// A number that looks random, but is always the same for a tile.
static uint32_t ChanceOf(int x, int y) {
    // The numbers are unsigned, so that a product that is too large wraps around in a defined way.
    // Tile (1, 0) gives 73856093 >> 7 = 577000.
    constexpr uint32_t ScattersColumns = 73'856'093, ScattersRows = 19'349'663;
    constexpr int Regular = 7; // the lowest bits are dropped, because they are too similar for neighbouring tiles
    return (static_cast<uint32_t>(x) * ScattersColumns ^ static_cast<uint32_t>(y) * ScattersRows) >> Regular;
}
// What grows on blocked tiles. The first row next to free ground is dense, so that the player sees where he can't go;
// behind it, two of three tiles are bare.
static const TileLookName* WoodsAt(int x, int y, bool isBorder) {
    static const std::array high{TileLookName::Named("Grass Pine"), TileLookName::Named("Grass Tree"),
                                 TileLookName::Named("Grass Rock")};
    static const std::array all{high[0], high[1], high[2], TileLookName::Named("Grass Bush"),
                                TileLookName::Named("Grass Bamboo")};
    const uint32_t chance = ChanceOf(x, y);
    if (isBorder) return high[chance % high.size()];
    const bool isBare = chance % 3 != 0;
    // Dividing by 3 drops the part that has already decided about bareness. Tile (2, 0) has the
    // chance 1154001, a multiple of 3, so it isn't bare; 384667 % 5 = 2 then picks the rock.
    return isBare ? TileLookName::Named("Grass") : all[chance / 3 % all.size()];
}

// How a tile looks. If the map's text doesn't say it, it follows from the tile's meaning: woods and rocks on blocked
// tiles, water for fishing and wading, bushes for herbs, gates at exits.
const TileLookName* MapObject::LookAt(int x, int y) const {
    if (!_BoundSize.Contains(x, y)) return nullptr;
    // A look named in the text wins over anything that the meaning would suggest, even on a wall.
    if (const TileLookName* said = _Looks.At(x, y)) return said;
    static const auto *const grass = TileLookName::Named("Grass"), *const water = TileLookName::Named("Water"),
                             *const herbs = TileLookName::Named("Grass Bush"),
                             *const gate = TileLookName::Named("Stone Warp"),
                             *const earth = TileLookName::Named("Earth");
    // Walls are compared by address below, which relies on there being one Tile object for each
    // name.
    static const Tile* const block = Tile::Named(TileMeaning::Wall);
    const Tile* meaning = _Tilemap->TileAt(x, y);
    if (!meaning) return grass;
    if (meaning == block) {
        // Just the neighbours below and to the left count. A wall at (5, 5) is a border if (5, 4)
        // or (4, 5) is something else, but not if merely (5, 6) is free.
        const bool isBorder = _Tilemap->TileAt(x, y - 1) != block || _Tilemap->TileAt(x - 1, y) != block;
        return WoodsAt(x, y, isBorder);
    }
    const std::string& name = meaning->Name;
    if (name == TileMeaning::DeepWater || name == TileMeaning::Shallows) return water;
    if (name == TileMeaning::Herbs) return herbs;
    // Exits are found by a part of the name, unlike the other meanings, which have to match as a
    // whole.
    if (name.find(TileMeaning::Exit) != name.npos) return gate;
    return name == TileMeaning::Court ? earth : grass;
}

// --- Blocks and inner maps

int MapObject::NumberAt(int x, int y) const {
    return GameMain::GetMapNumber(x, y, _MyMapInfo ? ToInt(_MyMapInfo->MapSize) : 0);
}

std::string MapObject::MapNumber() const {
    return fmt::format("{:04}", ownIndex);
}
std::string MapObject::PackLabel() const {
    return "map_prefab_" + MapNumber();
}
std::string MapObject::InnerMapName(int number) const {
    return fmt::format("Map_{}_{:02}", MapNumber(), number);
}

void MapObject::AddAllScenery() {
    // Inner maps without lines in the text get no object here, whereas MakePart makes one in any
    // case.
    for (int i = 0; i < InnerMaps; ++i)
        if (!_Scenery[static_cast<size_t>(i)].empty())
            MapScenery::AddInnerMap(*this, i, SceneObject::Create(InnerMapName(i), &Object()));
}

Ref<SceneObject> MapObject::MakePart(int number, const Ref<SceneObject>& parent) {
    const std::string name = InnerMapName(number);
    // If the pack has no template of this name, an empty object takes its place, so the scenery
    // from the text always has a parent.
    Ref<SceneObject> part = MapInfoControl::MakeFromPack(name, parent);
    if (!part) part = SceneObject::Create(name, parent);
    part->SetActive(false);
    MapScenery::AddInnerMap(*this, number, part);
    return part;
}

// A block exists if its first column and row lie on the map, even if the rest sticks out. The
// range is checked first, because a negative index would give a negative column.
bool MapObject::HasBlock(int index) const {
    return index >= 0 && index < BlocksAcross * BlocksAcross &&
           index % BlocksAcross * BlockSide < _BoundSize.X + _BoundSize.Width &&
           index / BlocksAcross * BlockSide < _BoundSize.Y + _BoundSize.Height;
}

Ref<SceneObject> MapObject::MakeBlock(int index) {
    if (!HasBlock(index)) return nullptr;
    const int left = index % BlocksAcross * BlockSide, bottom = index / BlocksAcross * BlockSide;
    // Blocks at the far edges are cut to the map. Block 9 of a map of 100 x 70 tiles begins at
    // (64, 64) and is 36 x 6 tiles large.
    const int right = std::min(left + BlockSide, _BoundSize.X + _BoundSize.Width),
              top = std::min(bottom + BlockSide, _BoundSize.Y + _BoundSize.Height);
    const Ref<SceneObject> block = SceneObject::Create(fmt::format("Block_{:02}", index), &Object());
    block->SetActive(false);
    block->SetLocalPosition(
        {static_cast<float>(left) * _Grid->CellSize.X, 0, static_cast<float>(bottom) * _Grid->CellSize.Y});
    const auto look = block->AddComponent<Tilemap>();
    look->IsSeen = true;
    look->SetBounds({0, 0, right - left, top - bottom});
    // LookAt wants tiles of the map, but the block's tilemap counts from its own corner, hence the
    // subtraction.
    for (int y = bottom; y < top; ++y)
        for (int x = left; x < right; ++x) look->SetLook(x - left, y - bottom, LookAt(x, y));
    AddMist(block, left, bottom, right, top);
    return block;
}

// Adds fog in caves: one patch in the middle of each square of 14 x 14 tiles.
void MapObject::AddMist(const Ref<SceneObject>& block, int left, int bottom, int right, int top) {
    constexpr int Square = 14;
    // Counts in tiles of the map, not of the block, so the distance stays 14 across the seam:
    // column 63 is in one block, and the next one, 77, in its neighbour.
    const auto isMiddle = [](int tile) { return tile % Square == Square / 2; };
    for (int y = bottom; y < top; ++y)
        for (int x = left; x < right; ++x) {
            if (!isMiddle(x) || !isMiddle(y)) continue;
            const Tile* meaning = _Tilemap->TileAt(x, y);
            // LookAt can't give null here, because MakeBlock has cut the range to the map.
            if (!LookAt(x, y)->Name.starts_with("Cave") || (meaning && meaning->Name == TileMeaning::Wall)) continue;
            Ref<SceneObject> spot = SceneObject::Create("Mist", block), fog = SceneObject::Create("Fog", spot);
            // The spot stays hidden until its socket has its size and contents. The fog itself is
            // handed over hidden.
            spot->SetActive(false);
            // The spot is a child of the block, so its place is measured from the block's first
            // tile.
            spot->SetLocalPosition(_Grid->CellCenter({x, y}) - _Grid->CellCenter({left, bottom}));
            fog->SetActive(false);
            auto mist = fog->AddComponent<ParticleSystem>();
            mist->Shape = EffectShape::Mist;
            mist->Loops = true;
            mist->StartSize = 9;
            mist->StartColor = Color::Bytes(190, 205, 215, 110);
            auto socket = spot->AddComponent<MapObjectSocket>();
            socket->_Size = 60;
            socket->_Contents = fog;
            spot->SetActive(true);
        }
}
