#include "tools/stage/MinimapLine.h"

#include "engine/ClassInfo.h"
#include "engine/draw/Painter.h"
#include "engine/world/TileGrid.h"
#include "map/GroupPicture.h"
#include "map/MapObject.h"
#include "map/MapPicture.h"

COMPONENT(MinimapLine, Graphic, FIELDS(lineOffset), ACTIONS())

static constexpr float EighthSide = 96, Side = 8 * EighthSide; // Side: the length of the whole map's side

void MinimapLine::FindMapInfo(const Ref<MapObject>& map) {
    mapObject = map;
    mapInfo = map ? map->_MyMapInfo : nullptr;
    picture = nullptr;
    ShowCut(0);
}

void MinimapLine::SetMarginInfo(bool right) {
    ShowCut(marginIdx + (right ? 1 : -1));
}
void MinimapLine::ShowCut(int index) {
    if (!HasMapObject()) return LookChanged();
    const int count = mapInfo->MarginInfo.Count();
    marginIdx = (index + count) % count; // the first one follows the last one
    marginInfo = mapInfo->MarginInfo[marginIdx];
    picture = MapPicture::Whole(*mapInfo, marginIdx, *mapObject);
    SetLines();
}

void MinimapLine::SetLines() {
    // In the picture the map stands on one of its corners: a step up means more x and more z, a step to the right more
    // x and less z. Each cut moves one border; the left and the right one are measured from the middle of the map.
    const auto cut = [](int eighths) { return EighthSide * static_cast<float>(eighths); };
    const float top = Side - cut(marginInfo.TopCut), bottom = cut(marginInfo.BottomCut),
                left = cut(marginInfo.LeftCut) - Side / 2, right = Side / 2 - cut(marginInfo.RightCut);
    // A point between the borders: `across` is 0 at the left one and 1 at the right one, `up` 0 at the lower one and 1
    // at the upper one.
    const auto at = [&](float across, float up) {
        const float toRight = std::lerp(left, right, across), toTop = std::lerp(bottom, top, up);
        return Vector3(toTop + toRight, 0, toTop - toRight);
    };
    constexpr float Half = 0.5f, Sixth = 1.f / 6;
    positions[0] = at(Half, 1);
    positions[1] = at(0, Half);
    positions[2] = at(Half, 0);
    positions[3] = at(1, Half);

    constexpr float AboveHouses = 30;
    const Vector3 moved = Vector3(0, AboveHouses, 0) + Quaternion::Euler(0, 45, 0) * lineOffset;
    const auto drawn = [&](Line points) {
        for (Vector3& point : points) point += moved;
        return points;
    };
    centerLine = drawn({positions[0], positions[2]});
    leftLine = drawn({at(Sixth, 0), at(Sixth, 1)});
    rightLine = drawn({at(1 - Sixth, 0), at(1 - Sixth, 1)});
    rectLine = drawn({at(Half, 1 - Sixth), at(Sixth, Half), at(Half, Sixth), at(1 - Sixth, Half), at(Half, 1 - Sixth)});
    outRectLine = drawn({at(0, 1), at(0, 0), at(1, 0), at(1, 1), at(0, 1)});
    LookChanged();
}

void MinimapLine::Draw(Painter& painter, Vector2 size) {
    if (!HasMapObject()) return;
    if (picture) painter.DrawPicture(*picture, {0, 0, size.X, size.Y});
    const GroupPicture whole;
    const auto draw = [&](const Line& line, const Color& color, float width) {
        std::vector<Vector2> points;
        for (const Vector3& point : line) {
            const Vector2 place =
                whole.PlaceOf(mapObject->_Grid->WorldToCell(mapObject->Object().Position() + point), size);
            points.push_back({place.X, size.Y - place.Y});
        }
        painter.DrawLines(points, color, width);
    };
    draw({{0, 0, 0}, {Side, 0, 0}, {Side, 0, Side}, {0, 0, Side}, {0, 0, 0}}, Color::White.WithAlpha(0.35f), 1);
    draw(outRectLine, Color::Bytes(230, 70, 60), 4);
    draw(rectLine, Color::Bytes(255, 214, 92), 2);
    draw(centerLine, Color::White, 2);
    draw(leftLine, Color::Bytes(111, 211, 255), 2);
    draw(rightLine, Color::Bytes(111, 211, 255), 2);
}
