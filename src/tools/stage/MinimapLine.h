// Shows how much of the pictures of a map is cut off: a group of its inner maps within the whole square, and over it
// the borders that stay, the middle, and the sixths at both sides. One record after the other can be looked at.
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Graphic.h"
#include "map/MapInfo.h"

class MapObject;
class Picture;

class MinimapLine : public Graphic {
public:
    void FindMapInfo(const Ref<MapObject>& map); // begins with its first record
    void SetMarginInfo(bool right);              // the next record, or the one before
    void SetLines();
    bool HasMapObject() const { return mapObject && mapInfo && !mapInfo->MarginInfo.Empty(); }
    int CurMarginIdx() const { return marginIdx; }

    // In the world, seen from above.
    using Line = std::vector<Vector3>;
    Line rectLine, outRectLine, centerLine, leftLine, rightLine;
    Vector3 lineOffset;          // in the frame of the screen's directions
    Array<Vector3, 4> positions; // the middles of the borders: top, left, bottom, right
    MapmarginInfo marginInfo;

    void Draw(Painter& painter, Vector2 size) override;
    MinimapLine() : Graphic(Steps::None) {}

private:
    Ref<MapObject> mapObject;
    std::shared_ptr<MapInfo> mapInfo;
    std::shared_ptr<const Picture> picture;
    int marginIdx = -1;
};
