// The data that a map's picture needs. It's a copy, so that the picture can be drawn later and on another thread.
#pragma once

#include "art/field/Figure.h"
#include "art/field/GroundLook.h"
#include "engine/world/Tilemap.h"
#include "map/GroupPicture.h"

class MapInfo;
class MapObject;

class MapPlan {
public:
    // group: the group of inner maps to draw; picture: where the group is on the picture.
    MapPlan(const MapInfo& map, int group, const MapObject& ground, const GroupPicture& picture);

    const Tilemap::Bounds& Bounds() const { return bounds; }
    const GroundLook& LookAt(int x, int y) const { return *looks[At(x, y)]; }
    bool CanStandAt(int x, int y) const { return marks[At(x, y)].CanStand; }
    bool IsOfGroup(int x, int y) const { return marks[At(x, y)].IsOfGroup; }
    std::optional<PropKind> RoofAt(int x, int y) const;

    // Which tiles of the group are on the picture, row by row. At the edge of the map, some wood or rock is left out to
    // form a coast, but never near tiles where characters can stand.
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
