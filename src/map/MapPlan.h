// What the picture of a map needs to know of it, copied so that any core can draw it later.
#pragma once

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/world/Tilemap.h"
#include "map/GroupPicture.h"

class MapInfo;
class MapObject;

class MapPlan {
public:
    // For one group of its inner maps, which stands in the picture as that says.
    MapPlan(const MapInfo& map, int group, const MapObject& ground, const GroupPicture& picture);

    const Tilemap::Bounds& Bounds() const { return bounds; }
    const GroundLook& LookAt(int x, int y) const { return *looks[At(x, y)]; }
    bool CanStandAt(int x, int y) const { return marks[At(x, y)].CanStand; }
    bool IsOfGroup(int x, int y) const { return marks[At(x, y)].IsOfGroup; }
    std::optional<PropKind> RoofAt(int x, int y) const;

    // The tiles of the group that the picture shows, row by row. Maps end in wood or rock; of that as much is left out
    // as gives the land a coast, and never what somebody can stand near.
    std::vector<uint8_t> Shown() const;

    GroupPicture Place;

private:
    size_t At(int x, int y) const { return static_cast<size_t>(y * bounds.Width + x); }
    struct Marks {
        bool CanStand, IsOfGroup;
    };
    Tilemap::Bounds bounds;
    std::vector<const GroundLook*> looks;
    std::vector<Marks> marks;
    std::map<std::pair<int, int>, PropKind> roofs;
};
