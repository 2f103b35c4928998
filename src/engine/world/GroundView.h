// The part of the ground that a camera sees: the tile maps there, the height of the ground, and the visible cells. The
// cells are counted from the origin of the world.
#pragma once

#include "engine/world/Camera.h"
#include "engine/world/Tilemap.h"

class GroundView {
public:
    void Begin(const Camera& camera, int width, int height); // call it in each frame

    // --- Cells
    // What is in a cell. IsThere is false if no map has a tile there.
    struct Spot {
        bool IsThere;
        const TileLookName* Look;
        const Tilemap* Map = nullptr; // null if the ground doesn't belong to a map
        bool Shows(Tilemap::Part part) const { return IsThere && (!Map || Map->Shows(part)); }
    };
    Spot At(int x, int y) const;
    Vector3 CellCenter(int x, int y) const;
    struct Area {
        int Left = 0, Bottom = 0, Right = -1, Top = -1;
        bool operator==(const Area&) const = default;
    };
    const Area& InSight() const { return inSight; } // a little more than the picture shows
    // A number that chooses the look of a tile's ground. It differs between neighbours, in every direction.
    static uint32_t Scatter(int x, int y);
    // A number that chooses the variant of the thing on a tile. It differs between the tile and those beside it.
    static int LotAt(int x, int y) { return x * 31 + y; }

    // --- The place on the ground that is seen at a point of the viewport. Nothing above the horizon.
    std::optional<Vector3> GroundAt(Vector2 viewportPoint) const;
    std::optional<Vector2> CellAt(Vector2 viewportPoint) const; // the fraction is the place within the cell

    // --- The ground as a whole
    struct Layer { // a tile map
        const Tilemap* Map;
        uint64_t Version;
        int Left, Bottom; // the cell in the world at which the map's cell 0, 0 is
        Area Cells;       // the cells that it covers
        bool operator==(const Layer&) const = default;
    };
    const std::vector<Layer>& Layers() const { return layers; }
    bool HasGround() const { return hasGround; }
    float Level() const { return level; } // height of the ground
    float Focus() const { return focus; } // distance from the camera to the ground in the middle of the picture
    const Camera::View& View() const { return *view; }
    // In units of the world, from one corner to the opposite one, as the tiles are seen.
    float TileWidth() const { return cell.X * Diagonal; }

private:
    static constexpr float Diagonal = 1.41421f; // the diagonal of a square with sides of length 1
    void TakeUpMaps(const Camera& camera);
    std::optional<Vector3> LookAtMiddle();
    std::optional<Vector3> FindGround(float height, float farthest, Vector2 viewportPoint) const;
    void FindInSight(const std::optional<Vector3>& middle);

    std::optional<Camera::View> view;
    std::vector<Layer> layers;
    Vector2 cell{1.5f, 1.5f};
    float level = 0, focus = 1;
    bool hasGround = false;
    Area inSight;
};
