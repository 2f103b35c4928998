#include "tools/stage/MinimapLine.h"

#include "engine/ClassInfo.h"
#include "engine/draw/Painter.h"
#include "engine/world/TileGrid.h"
#include "map/GroupPicture.h"
#include "map/MapObject.h"
#include "map/MapPicture.h"

COMPONENT(MinimapLine, Graphic, FIELDS(lineOffset), ACTIONS())

static constexpr float EighthSide = 96, Side = 8 * EighthSide; // of all inner maps together

void MinimapLine::FindMapInfo(const Ref<MapObject>& map) {
    mapObject = map;
    mapInfo = map ? map->_MyMapInfo : nullptr;
    marginIdx = -1;
    picture = nullptr;
    SetMarginInfo(true);
}

void MinimapLine::SetMarginInfo(bool right) {
    if (!HasMapObject()) return LookChanged();
    const int count = mapInfo->MarginInfo.Count();
    marginIdx = (marginIdx + (right ? 1 : -1) + count) % count;
    marginInfo = mapInfo->MarginInfo[marginIdx];
    picture = MapPicture::Whole(*mapInfo, marginIdx, *mapObject);
    SetLines();
}

void MinimapLine::SetLines() {
    const Quaternion origin = Quaternion::Euler(0, 45, 0), back = Quaternion::Euler(0, -45, 0);
    const auto cut = [](int eighths) { return EighthSide * static_cast<float>(eighths); };
    const float topCut = cut(marginInfo.TopCut), leftCut = cut(marginInfo.LeftCut),
                bottomCut = cut(marginInfo.BottomCut), rightCut = cut(marginInfo.RightCut);
    const float top = (back * Vector3(Side - topCut, 0, Side - topCut)).Z,
                left = (back * Vector3(leftCut, 0, Side - leftCut)).X,
                bottom = (back * Vector3(bottomCut, 0, bottomCut)).Z,
                right = (back * Vector3(Side - rightCut, 0, rightCut)).X;
    const float middleX = (left + right) / 2, middleZ = (top + bottom) / 2;
    const auto at = [&](float x, float z) { return origin * (Vector3(x, 30, z) + lineOffset); }; // above all houses
    positions[0] = origin * Vector3(middleX, 0, top);
    positions[1] = origin * Vector3(left, 0, middleZ);
    positions[2] = origin * Vector3(middleX, 0, bottom);
    positions[3] = origin * Vector3(right, 0, middleZ);
    const float leftSixth = (5 * left + right) / 6, rightSixth = (left + 5 * right) / 6;
    centerLine = {at(middleX, top), at(middleX, bottom)};
    leftLine = {at(leftSixth, bottom), at(leftSixth, top)};
    rightLine = {at(rightSixth, bottom), at(rightSixth, top)};
    rectLine = {at(middleX, (5 * top + bottom) / 6), at(leftSixth, middleZ), at(middleX, (top + 5 * bottom) / 6),
                at(rightSixth, middleZ), at(middleX, (5 * top + bottom) / 6)};
    outRectLine = {at(left, top), at(left, bottom), at(right, bottom), at(right, top), at(left, top)};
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
