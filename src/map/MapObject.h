// The ground of a loaded map: its grid, its named tiles and its light. What is seen of it comes in parts: blocks of
// 64 x 64 tiles with all that stands on them, and for each inner map what can be heard there, moves or shines.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/world/Tilemap.h"

class Light;
class MapInfo;
class TileGrid;

class MapObject : public Component {
public:
    static Ref<MapObject> Loaded(); // that of the loaded map; none without one
    // Makes a map from its text: what the tiles mean, and with it how the ground looks and what stands on it. The index
    // 0 is none of the game's. Of a map with parts that come and go, MapControl and MapInfoControl ask for each.
    enum class Parts { All, ComeAndGo };
    static Ref<MapObject> Make(int mapIndex, std::string_view text, const Ref<SceneObject>& parent,
                               Parts parts = Parts::All);

    static constexpr int BlockSide = 64, BlocksAcross = 8, InnerMaps = 16;
    bool HasBlock(int index) const; // counted row by row from tile 0, 0
    Ref<SceneObject> MakeBlock(int index);
    void AddAllScenery(); // of all inner maps
    int InnerMapAt(int x, int y) const;
    std::string InnerMapName(int number) const; // of its part, such as Map_0101_04

    // Whether the tile may be stood on.
    bool CheckTileAccessible(const Int3& Pos) const;
    const Tile* LookAt(int x, int y) const; // null outside
    float OriginShadowStrength() const { return _originShadowStrength; }

    std::shared_ptr<MapInfo> _MyMapInfo;
    Ref<TileGrid> _Grid;
    Ref<Tilemap> _Tilemap;
    std::vector<const Tile*> _AllTiles; // row by row, x fastest
    Tilemap::Bounds _BoundSize;         // the maps of the game begin at tile 0, 0
    Ref<Light> _DirectionLight;
    Ref<SceneObject> _PostProcessingObject;
    // What the tutorial shows for a while, hidden otherwise; most maps have none: marks on the ground, a tree and two
    // people.
    Ref<SceneObject> _Tuto_TileZoneUI, _Tuto_Leehwa, _Tuto_Tree, _Tuto_KangYun, _Tuto_TileZoneUI_Horse;
    Ref<SceneObject>* FindTutorialProp(std::string_view name); // by its name here; null for others
    static void ShowTutorialProp(std::string_view name);       // on the loaded map, and none of the others

    MapObject() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    friend class MapScenery;
    void AddMist(const Ref<SceneObject>& block, int left, int bottom, int right, int top);
    TileLooks _Looks; // the rest follows from what tiles mean
    float _originShadowStrength = 0;
    std::array<std::vector<std::string>, InnerMaps> _Scenery; // lines of the text, by inner map
};
