#include "map/GroupPicture.h"

#include "engine/Numbers.h"
#include "map/MapInfo.h"

namespace {

constexpr int Eighths = 8;            // the whole square is divided into eight columns and eight rows
constexpr float Middle = Eighths / 2; // the column where the first tile is, at the bottom
constexpr float Tiles = 128;          // tiles in an eighth
constexpr int MostCut = 6;            // in eighths: if more is cut off, the data is wrong and the cut is ignored

} // namespace

GroupPicture::GroupPicture(const MapInfo& map, int group) {
    if (!map.MarginInfo.Has(group)) return;
    const MapmarginInfo& margin = map.MarginInfo[group];
    marginSide = static_cast<float>(margin.MarginSide);
    marginTop = static_cast<float>(margin.MarginTop);

    int columns = Eighths, rows = Eighths;
    if (const int cut = margin.LeftCut + margin.RightCut; cut <= MostCut) {
        left = static_cast<float>(margin.LeftCut);
        columns -= cut;
    }
    if (const int cut = margin.TopCut + margin.BottomCut; cut <= MostCut) {
        bottom = static_cast<float>(margin.BottomCut);
        rows -= cut;
    }
    columnWidth = (Width - 2 * marginSide) / static_cast<float>(columns);
    rowHeight = (Height - 2 * marginTop) / static_cast<float>(rows);
}

// The square stands on one corner: x goes up to the right, y up to the left.
Vector2 GroupPicture::PlaceOf(int x, int y, Vector2 size) const {
    const float column = Middle + static_cast<float>(x - y) / Tiles, row = static_cast<float>(x + y) / Tiles;
    const float across = marginSide + (column - left) * columnWidth, up = marginTop + (row - bottom) * rowHeight;
    return {across * size.X / Width, up * size.Y / Height};
}
