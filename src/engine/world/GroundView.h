// What of the ground a camera sees: which tile maps lie there, how high it is, and which cells are in sight. Cells
// count from the world's origin.
#pragma once

#include "engine/world/Camera.h"
#include "engine/world/Tilemap.h"

class GroundView {
public:
    void Begin(const Camera& camera, int width, int height); // anew in every frame

    // --- Cells
    // The tile of a cell, or none when every map leaves it out.
    struct Spot {
        bool IsThere;
        const Tile* Look;
        const Tilemap* Map = nullptr; // none where the ground is no map's
        bool Shows(Tilemap::Part part) const { return IsThere && (!Map || Map->Shows(part)); }
    };
    Spot At(int x, int y) const;
    Vector3 CellCenter(int x, int y) const;
    struct Area {
        int Left = 0, Bottom = 0, Right = -1, Top = -1;
        bool operator==(const Area&) const = default;
    };
    const Area& InSight() const { return inSight; } // a little more than the picture shows
    // Which variant of its ground a tile shows; neighbours have different ones, whatever the direction.
    static uint32_t Scatter(int x, int y);

    // --- Places that a point of the viewport shows; none above the horizon
    std::optional<Vector3> GroundAt(Vector2 viewportPoint) const;
    std::optional<Vector2> CellAt(Vector2 viewportPoint) const; // with the way into the cell behind the point

    // --- The ground as a whole
    struct Layer { // a tile map
        const Tilemap* Map;
        uint64_t Version;
        int Left, Bottom; // cell of the world that its cell 0, 0 lies on
        Area Cells;       // that it covers
        bool operator==(const Layer&) const = default;
    };
    const std::vector<Layer>& Layers() const { return layers; }
    bool HasGround() const { return hasGround; }
    bool IsFlat() const { return isFlat; }
    float Level() const { return level; } // its height around the middle of the picture
    float Focus() const { return focus; } // how far away it is there
    const Camera::View& View() const { return *view; }
    float TileWidth() const { return cell.X * Diagonal; } // of the world; tiles are seen from corner to corner

private:
    static constexpr float Diagonal = 1.41421f; // of a square, by its side
    void TakeUpMaps(const Camera& camera);
    std::optional<Vector3> LookAtMiddle();
    void FindInSight(const std::optional<Vector3>& middle);

    std::optional<Camera::View> view;
    std::vector<Layer> layers;
    Vector2 cell{1.5f, 1.5f};
    float level = 0, focus = 1;
    bool isFlat = true, hasGround = false;
    Area inSight;
};
