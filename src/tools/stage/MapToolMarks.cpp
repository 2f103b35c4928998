/*
 * Paints the map tool's marks over the camera's picture and passes presses on the map to the tool.
 * Draw builds one function that turns world points into places on the screen, and both drawing
 * steps get it, so strips, labels and way follow the same camera. The meanings are painted first
 * and the way last, so the way lies on top. Nothing is kept between two drawings: tiles, path and
 * player are read from the tool each time.
 */
#include "tools/stage/MapToolMarks.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/draw/TextLayout.h"
#include "engine/world/Camera.h"
#include "engine/world/TileGrid.h"
#include "map/MapObject.h"
#include "protocol/TileMeanings.h"
#include "tools/stage/MapToolManager.h"
#include "tools/stage/MapToolPlayer.h"

COMPONENT(MapToolMarks, Graphic, FIELDS(), ACTIONS())

std::string_view MapToolMarks::MeaningOf(const MapObject& map, int x, int y) {
    const Tile* tile = map._Tilemap->TileAt(x, y);
    return tile ? std::string_view(tile->Name) : std::string_view();
}
Color MapToolMarks::ColorOf(std::string_view meaning) {
    if (meaning == TileMeaning::Wall) return Color::Bytes(208, 60, 50);
    if (meaning == TileMeaning::DeepWater) return Color::Bytes(70, 140, 230);
    if (meaning == TileMeaning::Herbs) return Color::Bytes(90, 210, 90);
    if (meaning == TileMeaning::Field) return Color::Bytes(200, 140, 60);
    // Exit need only be a part of the meaning, while the meanings above must match as a whole.
    if (meaning.find(TileMeaning::Exit) != meaning.npos) return Color::Bytes(255, 214, 92);
    return Color::Bytes(200, 130, 240);
}

void MapToolMarks::OnPointerClick(PointerData& pointer) {
    Tool->TouchMap(pointer.Position);
}

void MapToolMarks::Draw(Painter& painter, Vector2 size) {
    if (!Tool || !Tool->Map) return;
    const Camera::View view(*Tool->Eye);
    // The view counts its height from the bottom and the painter from the top, hence 1 - Y: a
    // point at 0.75 of a height of 800 is drawn at 200.
    const See see = [&](const Vector3& point) {
        const Vector3 seen = view.ToViewport(point);
        return Vector2{seen.X * size.X, (1 - seen.Y) * size.Y};
    };
    if (ShowsMeanings) DrawMeanings(painter, see);
    DrawWay(painter, see);
}

// Neighbouring tiles in a row with the same meaning are drawn as one.
void MapToolMarks::DrawMeanings(Painter& painter, const See& see) const {
    constexpr int sight = 16; // how many tiles around the player are marked; all of them lie in front of the camera
    const MapObject& map = *Tool->Map;
    const Int3 own = Tool->_MyPC->CurrentTilePos();
    struct Label {
        Vector2 At;
        int Distance;
    };
    std::map<std::string_view, Label> labels; // one label for each meaning, at its tile nearest to the player
    // Each pass handles one strip, from x up to but not including end. With walls on the tiles 4
    // to 7, end stops at 8 and one shape covers the four. The inner loop moves end on by at least
    // one tile, since the tile at x matches itself, so the row always comes to an end. Tiles
    // without a meaning form strips too, which are skipped.
    for (int y = own.Y - sight; y <= own.Y + sight; ++y)
        for (int x = own.X - sight, end = x; x <= own.X + sight; x = end) {
            const std::string_view meaning = MeaningOf(map, x, y);
            while (end <= own.X + sight && MeaningOf(map, end, y) == meaning) ++end;
            if (meaning.empty()) continue;
            const auto corner = [&](int right, int up) { return see(map._Grid->CellCorner({right, up})); };
            painter.FillPolygon({corner(x, y), corner(end, y), corner(end, y + 1), corner(x, y + 1)},
                                ColorOf(meaning).WithAlpha(0.35f));
            const Label label{corner(x, y), std::abs(x - own.X) + std::abs(y - own.Y)};
            // try_emplace leaves a label that is already there untouched, so a farther strip
            // changes nothing, and at equal distance the earlier one stays.
            Label& nearest = labels.try_emplace(meaning, label).first->second;
            if (label.Distance < nearest.Distance) nearest = label;
        }
    // The labels come after all strips, so that no strip covers them.
    for (const auto& [meaning, label] : labels) {
        TextLayout text;
        text.SetStyle({.Size = 20, .Wrap = false});
        text.SetText(meaning);
        painter.DrawText(text, label.At, ColorOf(meaning), {.Outline = 2});
    }
}

void MapToolMarks::DrawWay(Painter& painter, const See& see) const {
    // way[0] below needs at least one tile.
    if (Tool->_Astar.Path().Empty()) return;
    std::vector<Vector2> way;
    for (const Int3& tile : Tool->_Astar.Path()) way.push_back(see(Tool->Map->_Grid->CellCenter(tile)));
    painter.FillEllipse({way[0].X - 10, way[0].Y - 6, 20, 12}, Color::White); // marks the end of the way
    // The path runs from its end back towards the player, so the figure's own place closes the
    // line. It is the real position, not the tile's, so the line stays attached to the figure
    // during a step.
    way.push_back(see(Tool->_MyPC->Object().Position()));
    painter.DrawLines(way, Color::White, 4);
}
