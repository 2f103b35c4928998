// Shows how much of a map's picture is cut off. It draws the whole square of the map, the part that remains, its
// middle, and lines at a sixth of its width from both sides. A map can have several such cuts (MarginInfo).
#pragma once

#include "engine/Containers.h"
#include "engine/ui/Graphic.h"
#include "map/MapInfo.h"

class MapObject;
class Picture;

class MinimapLine : public Graphic {
public:
    void FindMapInfo(const Ref<MapObject>& map); // shows the first cut of the map
    void SetMarginInfo(bool right);              // shows the next cut, or the one before
    void SetLines();
    bool HasMapObject() const { return mapObject && mapInfo && !mapInfo->MarginInfo.Empty(); }
    int CurMarginIdx() const { return marginIdx; }

    // Points in the world; the lines are seen from above.
    using Line = std::vector<Vector3>;
    Line outRectLine;            // the borders of what remains
    Line centerLine;             // from the upper border to the lower one
    Line leftLine, rightLine;    // a sixth of the width away from the borders at the sides
    Line rectLine;               // a diamond, whose corners lie a sixth inside of the borders
    Vector3 lineOffset;          // a correction in the directions of the screen
    Array<Vector3, 4> positions; // the middles of the four borders: top, left, bottom, right
    MapmarginInfo marginInfo;

    void Draw(Painter& painter, Vector2 size) override;
    MinimapLine() : Graphic(Steps::None) {}

private:
    void ShowCut(int index);

    Ref<MapObject> mapObject;
    std::shared_ptr<MapInfo> mapInfo;
    std::shared_ptr<const Picture> picture;
    int marginIdx = 0; // the shown cut
};
