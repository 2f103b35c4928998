// Draws the ground in the camera's perspective. The tiles are painted only once, on a flat plane (see GroundPieces).
// For each frame the picture is split into blocks, and their pixels are read from that plane.
#pragma once

#include "engine/draw/PixelSteps.h"
#include "engine/world/GroundPieces.h"

class Painter;

class GroundPainter {
public:
    void Draw(Painter& painter, const Camera& camera);

    const GroundView& Seen() const { return ground; } // the view of the last frame
    float PixelsPerUnit() const { return pieces.PixelsPerUnit(); }
    int Pieces() const { return pieces.Count(); }

    // Small enough that the ground within a block looks flat.
    static constexpr int BlockHeight = 16;

private:
    using Corner = GroundPieces::Point; // a corner of a block, as a point of the plane
    struct Block {
        int Left = 0, Top = 0;    // column and row of the first piece that the block touches
        int Across = 0, Down = 0; // how many pieces it touches in both directions; 0 if no ground is drawn there
        const uint32_t* Pieces[4] = {};
    };
    int ChooseBlockWidth(int width) const;
    void PlaceBlocks(int width, int height);
    void PlaceCorners(int width, int height);
    bool AreBlocksCurrent() const { return foundIn == pieces.Version(); }
    Block BlockAt(const Corner* upper, const Corner* lower);
    void DrawBlock(const PixelArea& area) const;

    GroundView ground;
    GroundPieces pieces{ground};

    std::optional<Camera::View> drawnView; // the view for which the blocks were last placed
    float drawnLevel = 0;
    int blockWidth = 0;
    int columns = 0, rows = 0;
    std::vector<Corner> corners, placed; // `placed` is only used while the corners are calculated again
    std::vector<Block> blocks;
    uint64_t foundIn = 0; // the version of the pieces in which the blocks have found their pixels
    uint64_t look = 0;    // a new number whenever the blocks show something else
    bool isWhole = false; // the ground fills the whole picture
};
