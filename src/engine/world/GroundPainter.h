// Paints the ground as a camera sees it, in true perspective. Tiles are drawn once, as seen slanted from above, into a
// plane of square pieces that are kept; a frame then only looks up its pixels there.
#pragma once

#include "engine/world/Camera.h"

class Painter;
class Tilemap;
struct Tile;

class GroundPainter {
public:
    GroundPainter();
    ~GroundPainter();
    // Where the seen tile maps lie; taken anew in every frame.
    void Begin(const Camera& camera, int width, int height);
    void Draw(Painter& painter);

    // The tile of a cell, or none when every map leaves it out. Cells count from the world's origin.
    struct Spot {
        bool IsThere;
        const Tile* Look;
    };
    Spot At(int x, int y) const;
    Vector3 CellCenter(int x, int y) const;
    // The cells that may be in sight.
    struct Area {
        int Left = 0, Bottom = 0, Right = -1, Top = -1;
    };
    const Area& InSight() const { return inSight; }
    // Where a point of the viewport shows the ground; none above the horizon.
    std::optional<Vector3> GroundAt(Vector2 viewportPoint) const;
    float PixelsPerUnit() const { return static_cast<float>(tileWidth) / (cell.X * 1.41421f); } // changes in steps
    float Focus() const { return focus; } // distance of the ground in the middle

private:
    struct Piece {
        std::vector<uint32_t> Pixels;
        int UsedIn;
    };
    struct Layer {
        const Tilemap* Map;
        int Left, Bottom; // cell of the world that its cell 0, 0 lies on
        bool operator==(const Layer&) const = default;
    };
    // A corner of a block of the picture, on the plane.
    struct Corner {
        float U, V;
        bool IsGround;
    };
    struct Block {
        bool IsGround = false;
        int Across = 1, Down = 1; // pieces that it touches
        const uint32_t* Pieces[4] = {};
        // Its corners within the first piece, and how far it is down to the lower ones.
        float FromU, FromV, ToU, ToV, DownFromU, DownFromV, DownToU, DownToV;
    };
    void ChooseTileSize(int height);
    Block BlockAt(const Corner* upper, const Corner* lower);
    static void CopyRow(const Block& block, float part, uint32_t* to, int count);
    const uint32_t* Find(int column, int row);
    void Paint(Piece& piece, int column, int row);

    std::unique_ptr<Painter> scratch;
    std::optional<Camera::View> view;
    Color background;
    std::vector<Layer> layers;
    Vector2 cell{1.5f, 1.5f};
    float level = 0; // height of the ground around the middle
    float focus = 1;
    bool isFlat = true, hasGround = false;
    Area inSight;
    int tileWidth = 0, tileHeight = 0, frame = 0;
    uint64_t drawnVersion = 0;
    std::unordered_map<uint64_t, Piece> pieces;
    std::vector<Corner> corners;
    std::vector<Block> blocks;
};
