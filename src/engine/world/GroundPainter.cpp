/*
 * Draws a frame of the ground: it updates the view and the pieces, places the blocks, waits for
 * pieces, and then fills the picture block by block. Blocks point into the pixels of the pieces,
 * so they must be placed again whenever the version of the pieces changes.
 */
#include "engine/world/GroundPainter.h"

#include "engine/draw/Painter.h"

void GroundPainter::Draw(Painter& painter, const Camera& camera) {
    const int width = painter.Width(), height = painter.Height();
    ground.Begin(camera, width, height);
    pieces.Begin(camera.Background, painter.Patience(), height);
    if (!ground.HasGround()) return;
    PlaceBlocks(width, height);
    const float strength = pieces.AwaitSeen();
    if (strength <= 0) return;
    if (!AreBlocksCurrent()) PlaceCorners(width, height); // some pieces are late
    painter.DrawPixels(look, isWhole, [this](const PixelArea& area) {
        // An area may begin inside a block: with blocks of 16, row 20 leads to the edge at 32.
        const auto nextEdge = [](int at, int block) { return (at / block + 1) * block; };
        for (int top = area.Top; top < area.Bottom; top = nextEdge(top, BlockHeight)) {
            const int bottom = std::min(nextEdge(top, BlockHeight), area.Bottom);
            for (int left = area.Left; left < area.Right; left = nextEdge(left, blockWidth)) {
                const int right = std::min(nextEdge(left, blockWidth), area.Right);
                DrawBlock({left, top, right, bottom, area.Corner, area.PerRow});
            }
        }
    });
    // At a strength of 0.25 the background covers the ground with an alpha of 0.75.
    if (strength < 1)
        painter.FillBox({0, 0, static_cast<float>(width), static_cast<float>(height)},
                        camera.Background.WithAlpha(1 - strength));
}

// Finds out which part of the ground each block shows. It only has to when the camera or the ground has moved.
void GroundPainter::PlaceBlocks(int width, int height) {
    // Rounded up, so that a partly filled block at the edge counts: a height of 1080 gives 68
    // rows.
    const int wide = ChooseBlockWidth(width), across = (width + wide - 1) / wide,
              down = (height + BlockHeight - 1) / BlockHeight;
    const bool isSameView =
        drawnView == ground.View() && drawnLevel == ground.Level() && across == columns && down == rows;
    if (isSameView && AreBlocksCurrent()) return;
    drawnView = ground.View();
    drawnLevel = ground.Level();
    blockWidth = wide;
    columns = across;
    rows = down;
    // Asked before the corners are placed, so that it tells about earlier frames.
    const bool isNew = pieces.IsEmpty();
    PlaceCorners(width, height);
    if (!isNew) pieces.PaintAhead();
}
