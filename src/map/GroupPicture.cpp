#include "map/GroupPicture.h"

#include "engine/Numbers.h"
#include "map/MapInfo.h"

namespace {
constexpr float Width = 2048, Height = 1024; // of every picture
constexpr float Tiles = 128;                 // of an eighth, along both ways
} // namespace

GroupPicture::GroupPicture(const MapInfo& map, int group) {
    if (!map.MarginInfo.Has(group)) return;
    const MapmarginInfo& margin = map.MarginInfo[group];
    marginSide = static_cast<float>(margin.MarginSide);
    marginTop = static_cast<float>(margin.MarginTop);
    // Records that leave less than two eighths are wrong.
    int across = 8, up = 8;
    if (margin.LeftCut + margin.RightCut < 7) {
        left = static_cast<float>(margin.LeftCut);
        across -= margin.LeftCut + margin.RightCut;
    }
    if (margin.TopCut + margin.BottomCut < 7) {
        bottom = static_cast<float>(margin.BottomCut);
        up -= margin.TopCut + margin.BottomCut;
    }
    columnWidth = (Width - 2 * marginSide) / static_cast<float>(across);
    rowHeight = (Height - 2 * marginTop) / static_cast<float>(up);
}

Vector2 GroupPicture::PlaceOf(int x, int y, Vector2 size) const {
    const float across = 4 * columnWidth - columnWidth / Tiles * static_cast<float>(y - x) - columnWidth * left;
    const float up = rowHeight / Tiles * static_cast<float>(x + y) - rowHeight * bottom;
    return {(across + marginSide) * size.X / Width, (up + marginTop) * size.Y / Height};
}
Int3 GroupPicture::TileAt(Vector2 place, Vector2 size) const {
    const float across = place.X * Width / size.X - marginSide, up = place.Y * Height / size.Y - marginTop;
    const float difference = (4 * columnWidth - columnWidth * left - across) * Tiles / columnWidth; // y - x
    const float sum = (up + rowHeight * bottom) * Tiles / rowHeight;
    return {RoundToInt((sum - difference) / 2), RoundToInt((sum + difference) / 2)};
}
