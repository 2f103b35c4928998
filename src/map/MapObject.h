// The ground of a loaded map: its grid, its named tiles and its light.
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
    // 0 is none of the game's.
    static Ref<MapObject> Make(int mapIndex, std::string_view text, const Ref<SceneObject>& parent);

    // Whether the tile may be stood on.
    bool CheckTileAccessible(const Int3& Pos) const;
    float OriginShadowStrength() const { return _originShadowStrength; }

    std::shared_ptr<MapInfo> _MyMapInfo;
    Ref<TileGrid> _Grid;
    Ref<Tilemap> _Tilemap;
    std::vector<const Tile*> _AllTiles; // row by row, x fastest
    Tilemap::Bounds _BoundSize;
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
    void Decorate(std::string_view text);
    float _originShadowStrength = 0;
};
