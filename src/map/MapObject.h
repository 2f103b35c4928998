// The ground of a loaded map: its grid, the meaning of its tiles, and its light. What the player sees is made in parts:
// blocks of 64 x 64 tiles with everything on them, and for each inner map its sounds, moving things and lights.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/world/Tilemap.h"

class Light;
class MapInfo;
class TileGrid;

class MapObject : public Component {
public:
    static Ref<MapObject> Loaded(); // of the loaded map; null if there is none
    // Makes a map from its text, which gives the meaning and the look of the tiles and the things on them. mapIndex 0:
    // a map that isn't in the game's tables. With Parts::ComeAndGo, the blocks and the parts of inner maps are made
    // later by MapControl and MapInfoControl.
    enum class Parts { All, ComeAndGo };
    static Ref<MapObject> Make(int mapIndex, std::string_view text, const Ref<SceneObject>& parent,
                               Parts parts = Parts::All);

    static constexpr int BlockSide = 64, BlocksAcross = 8, InnerMaps = 16;
    bool HasBlock(int index) const; // blocks are counted row by row, beginning at tile (0, 0)
    Ref<SceneObject> MakeBlock(int index);
    void AddAllScenery(); // adds what the map's text describes for all inner maps
    // Makes the part of an inner map: what the map's text describes there, and what a template of its name brings. The
    // part is hidden at first.
    Ref<SceneObject> MakePart(int number, const Ref<SceneObject>& parent);
    int NumberAt(int x, int y) const;           // the number of the inner map that the tile belongs to
    std::string MapNumber() const;              // the map's index with four digits, as in names of files: 0101
    std::string PackLabel() const;              // of the packs with the templates of its inner maps
    std::string InnerMapName(int number) const; // the name of the inner map's part, such as Map_0101_04

    // Whether a character can stand on the tile.
    bool CheckTileAccessible(const Int3& Pos) const;
    const TileLookName* LookAt(int x, int y) const; // null beyond the map
    float OriginShadowStrength() const { return _originShadowStrength; }

    std::shared_ptr<MapInfo> _MyMapInfo;
    Ref<TileGrid> _Grid;
    Ref<Tilemap> _Tilemap;
    std::vector<const Tile*> _AllTiles; // row by row
    Tilemap::Bounds _BoundSize;         // the maps of the game begin at tile (0, 0)
    Ref<Light> _DirectionLight;
    Ref<SceneObject> _PostProcessingObject;
    // Things and people that the tutorial shows for a while. They are hidden otherwise, and most maps have none.
    Ref<SceneObject> _Tuto_TileZoneUI, _Tuto_Leehwa, _Tuto_Tree, _Tuto_KangYun, _Tuto_TileZoneUI_Horse;
    // name: the name of one of these fields; null for any other name.
    Ref<SceneObject>* FindTutorialProp(std::string_view name);
    static void ShowTutorialProp(std::string_view name); // shows this one on the loaded map and hides the others

    MapObject() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    friend class MapScenery;
    void AddMist(const Ref<SceneObject>& block, int left, int bottom, int right, int top);
    int ownIndex = 0; // 0 for a map that isn't in the game's tables
    TileLooks _Looks; // the looks that the map's text names; the others follow from the tiles' meaning
    float _originShadowStrength = 0;
    // For each inner map: the lines of the map's text about it.
    std::array<std::vector<std::string>, InnerMaps> _Scenery;
};
