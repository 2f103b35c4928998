// Light and blur change only little from pixel to pixel. So they are only calculated for the corners of square blocks,
// and the pixels between them get values in between:
//
//     static SpreadColours light;
//     light.Fit(painter.Width(), painter.Height(), 16); // pixels between two corners
//     for (SpreadColours::Levels& corner : light.All) corner = ...;
//     light.Draw(painter, SpreadColours::Shades);
#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/PixelSteps.h"

struct SpreadColours {
    // What the levels do to the picture.
    enum Use {
        Replaces, // they are the new colours, 0 to 255; the old pixels may not exist
        Shades,   // they darken it: 0 to FullLight, which leaves a colour unchanged
        Lightens, // they are added, 0 to 255, without reaching white, so that bright things keep their details
    };
    static constexpr int FullLight = 256;
    struct Levels {
        int Red, Green, Blue;
        bool operator==(const Levels&) const = default;
    };

    static constexpr int LargestBlock = 64;
    int Block = 8; // a power of two, from 8 to LargestBlock
    int Columns = 0, Rows = 0;
    std::vector<Levels> All; // of all corners, row by row

    // Adapts the number of corners to the size of a picture. False if nothing had to change; the old levels are still
    // there then.
    bool Fit(int width, int height, int block) {
        const int columns = width / block + 2, rows = height / block + 2;
        if (block == Block && columns == Columns && rows == Rows) return false;
        Block = block;
        Columns = columns;
        Rows = rows;
        All.resize(static_cast<size_t>(columns) * static_cast<size_t>(rows));
        return true;
    }
    Levels& At(int column, int row) { return All[PlaceOf(column, row)]; }
    const Levels& At(int column, int row) const { return All[PlaceOf(column, row)]; }

    // Draws in boxes, each with its own look. So only those boxes are drawn again in which something has changed. The
    // corners must not change until somebody has looked at the picture.
    void Draw(Painter& painter, Use use) const;

private:
    size_t PlaceOf(int column, int row) const {
        return static_cast<size_t>(row) * static_cast<size_t>(Columns) + static_cast<size_t>(column);
    }
    std::optional<uint64_t> LookOf(const PixelBox& box, Use use) const;
    void Spread(const PixelArea& area, Use use) const;
};
