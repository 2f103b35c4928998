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
    // In the picture the map stands on one of its corners, so everything below is measured in the picture's directions.
    const Quaternion toMap = Quaternion::Euler(0, 45, 0), toPicture = Quaternion::Euler(0, -45, 0);
    const auto seen = [&](float x, float z) { return toPicture * Vector3(x, 0, z); };
    const auto cut = [](int eighths) { return EighthSide * static_cast<float>(eighths); };
    const float topCut = cut(marginInfo.TopCut), leftCut = cut(marginInfo.LeftCut),
                bottomCut = cut(marginInfo.BottomCut), rightCut = cut(marginInfo.RightCut);

    // The borders of the picture: each cut moves one of them towards the middle. Of each turned corner only the
    // coordinate counts that tells where its border is.
    const float top = seen(Side - topCut, Side - topCut).Z, left = seen(leftCut, Side - leftCut).X,
                bottom = seen(bottomCut, bottomCut).Z, right = seen(Side - rightCut, rightCut).X;
    const float middleX = (left + right) / 2, middleZ = (top + bottom) / 2;
    positions[0] = toMap * Vector3(middleX, 0, top);
    positions[1] = toMap * Vector3(left, 0, middleZ);
    positions[2] = toMap * Vector3(middleX, 0, bottom);
    positions[3] = toMap * Vector3(right, 0, middleZ);

    // The lines at the left and right are a sixth of the picture's width away from its edges.
    constexpr float AboveHouses = 30;
    const auto at = [&](float x, float z) { return toMap * (Vector3(x, AboveHouses, z) + lineOffset); };
    const auto sixthFrom = [](float edge, float opposite) { return (5 * edge + opposite) / 6; };
    const float leftSixth = sixthFrom(left, right), rightSixth = sixthFrom(right, left),
                topSixth = sixthFrom(top, bottom), bottomSixth = sixthFrom(bottom, top);
    centerLine = {at(middleX, top), at(middleX, bottom)};
    leftLine = {at(leftSixth, bottom), at(leftSixth, top)};
    rightLine = {at(rightSixth, bottom), at(rightSixth, top)};
    rectLine = {at(middleX, topSixth), at(leftSixth, middleZ), at(middleX, bottomSixth), at(rightSixth, middleZ),
                at(middleX, topSixth)};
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
