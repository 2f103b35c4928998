// Paints the ground as a camera sees it, in true perspective. Its tiles are painted only once, on a plane
// (GroundPieces); a frame then looks up its pixels there, block by block of the picture.
#pragma once

#include "engine/draw/PixelSteps.h"
#include "engine/world/GroundPieces.h"

class Painter;

class GroundPainter {
public:
    void Draw(Painter& painter, const Camera& camera);

    const GroundView& Seen() const { return ground; } // in the last frame
    float PixelsPerUnit() const { return pieces.PixelsPerUnit(); }
    int Pieces() const { return pieces.Count(); }

    // Within a block the ground is as good as level.
    static constexpr int BlockHeight = 16;

private:
    using Corner = GroundPieces::Point; // of a block, on the plane
    struct Block {
        int Left = 0, Top = 0;    // the first piece that it touches
        int Across = 0, Down = 0; // and how many; none where no ground is drawn
        const uint32_t* Pieces[4] = {};
    };
    int ChooseBlockWidth(int width) const;
    void LookAgain(); // when pieces have changed
    void PlaceBlocks(int width, int height);
    bool PlaceCorners(int width, int height);
    Block BlockAt(const Corner* upper, const Corner* lower);
    void DrawBlock(const PixelArea& area) const;

    GroundView ground;
    GroundPieces pieces{ground};

    std::optional<Camera::View> drawnView; // that the blocks were placed for
    float drawnLevel = 0;
    int blockWidth = 0;
    int columns = 0, rows = 0;
    std::vector<Corner> corners, placed; // the latter while they are placed anew
    std::vector<Block> blocks;
    uint64_t look = 0;    // another number whenever they lie elsewhere
    bool isWhole = false; // ground everywhere
};
