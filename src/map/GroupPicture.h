// How a group of inner maps lies on its picture, on the minimap as on the world map. All sixteen inner maps together
// are a square standing on its corner, with the first tile at the bottom; the picture leaves out whole eighths at its
// sides.
//
//     GroupPicture picture(*map, group);
//     mark->SetAnchoredPosition(picture.PlaceOf(tile, image->MeasuredSize()));   of a mark anchored at the lower left
#pragma once

#include "engine/Math.h"

class MapInfo;

class GroupPicture {
public:
    static constexpr float Width = 2048, Height = 1024; // of every picture, in pixels

    GroupPicture() = default;                    // the whole square, without a margin
    GroupPicture(const MapInfo& map, int group); // the same for a group that says nothing of its picture

    // From the lower left corner of a rectangle of that size that shows the picture.
    Vector2 PlaceOf(int x, int y, Vector2 size) const;
    Vector2 PlaceOf(const Int3& tile, Vector2 size) const { return PlaceOf(tile.X, tile.Y, size); }
    Int3 TileAt(Vector2 place, Vector2 size) const; // the other way round

private:
    float columnWidth = Width / 8, rowHeight = Height / 8; // of an eighth, in pixels
    float left = 0, bottom = 0;                            // eighths that are left out
    float marginSide = 0, marginTop = 0;
};
