// Finds the place of a tile on the picture of a group of inner maps, for the minimap and the world map. All
// sixteen inner maps together are a square that stands on one corner, with the first tile at the bottom. The picture of
// a group leaves out a number of eighths of this square at each side.
//
//     GroupPicture picture(*map, group);
//     mark->SetAnchoredPosition(picture.PlaceOf(tile, image->MeasuredSize()));   the mark's anchor: lower left
#pragma once

#include "engine/Math.h"

class MapInfo;

class GroupPicture {
public:
    static constexpr float Width = 2048, Height = 1024; // the size of every picture in pixels

    GroupPicture() = default; // the whole square without margins
    // Also the whole square if the map has no data about this group's picture.
    GroupPicture(const MapInfo& map, int group);

    // The place of a tile, from the lower left corner of a rectangle of this size that shows the picture.
    Vector2 PlaceOf(int x, int y, Vector2 size) const;
    Vector2 PlaceOf(const Int3& tile, Vector2 size) const { return PlaceOf(tile.X, tile.Y, size); }

private:
    float columnWidth = Width / 8, rowHeight = Height / 8; // the size of an eighth in pixels
    float left = 0, bottom = 0;                            // how many eighths are cut off at the left and at the bottom
    float marginSide = 0, marginTop = 0;
};
