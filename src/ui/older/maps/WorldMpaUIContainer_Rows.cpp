// How the older world map shows a map without pictures of its ground: the whole square, except for the rows of inner
// maps that the map's data leaves out.
#include "ui/older/maps/WorldMpaUIContainer.h"

#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "ui/older/maps/OlderMaps.h"

namespace {
constexpr float Width = OlderMaps::Size.X, Height = OlderMaps::Size.Y;
// A map consists of sixteen inner maps. In its picture they stand on their corners, four along each edge.
constexpr int InnerMapsOfEdge = 4;
constexpr Vector2 InnerMap{Width / InnerMapsOfEdge, Height / InnerMapsOfEdge};
// How far an inner map lies to the right of the lowest one and above it. size: that of one inner map.
Vector2 FromLowest(int number, const Vector2& size) {
    const auto column = static_cast<float>(number % InnerMapsOfEdge),
               row = static_cast<float>(number / InnerMapsOfEdge);
    return {(row - column) * size.X / 2, (row + column) * size.Y / 2};
}
} // namespace

// How many rows of inner maps the picture leaves out at each corner of the square.
struct WorldMpaUIContainer::RowsCut {
    float Lower = 0, Left = 0, Upper = 0, Right = 0;

    explicit RowsCut(const MapInfo& map) {
        if (!map.MarginInfo.Has(map.MainGroupNum)) return;
        const Array<int, 4>& cut = map.MarginInfo[map.MainGroupNum].MapShape;
        Lower = static_cast<float>(cut[0]);
        Left = static_cast<float>(cut[1]);
        Upper = static_cast<float>(cut[2]);
        Right = static_cast<float>(cut[3]);
    }
};

void WorldMpaUIContainer::FitToRows(const MapInfo& map) {
    const RowsCut cut(map);
    const Vector2 seen(Width - (cut.Left + cut.Right) * InnerMap.X / 2,
                       Height - (cut.Lower + cut.Upper) * InnerMap.Y / 2);
    // The format of maps has it so: a row left out at the lower or upper corner moves the picture sideways, and one at
    // the left or right corner moves it up or down. Of 2048 x 1024, a row less at the lower corner leaves 2048 x 896,
    // which lie 128 to the right.
    const Vector2 middle((cut.Upper - cut.Lower) * InnerMap.X / 4,
                         Height / 2 + (cut.Right - cut.Left) * InnerMap.Y / 4);
    ShowOnly({middle.X - seen.X / 2, middle.Y - seen.Y / 2, seen.X, seen.Y}, usualScale);
    BringHere(cut, seen.Y);
    if (!bZoom) ShowWhole();
}
// Moves the player's inner map to the middle of the view, as far as the picture's edges allow. height: that of the
// picture.
void WorldMpaUIContainer::BringHere(const RowsCut& cut, float height) {
    const Vector2 inner = InnerMap * usualScale, own = FromLowest(Game().MyMapNum, inner);
    // The rows that the picture leaves out, which have to be taken off the distance.
    const Vector2 leftOut((cut.Left - cut.Right) * inner.X / 4, cut.Lower * inner.Y / 2);
    const float view = MapScrollRect->Height(), belowInner = (view - inner.Y) / 2;
    const float wanted = belowInner + leftOut.Y - own.Y;
    const float atUpperEdge = view - height * usualScale; // the picture's upper edge is at that of the view
    LocalContainer->SetAnchoredPosition({leftOut.X - own.X, std::min(0.f, std::max(atUpperEdge, wanted))});
}

// Shows the whole picture, squeezed into the room that the window has for it.
void WorldMpaUIContainer::ShowWhole() {
    constexpr float CanvasWidth = 1920, RoomWidth = 1420, AboveAndBelow = 250, MarkScale = 4;
    const Vector2 screen = Input::ScreenSize();
    const float roomHeight = screen.Y * CanvasWidth / screen.X - AboveAndBelow;
    SceneObject& picture = shown->Object();
    picture.SetParent(&MapScrollRect->Object(), Keep::Local);
    picture.SetAsLastSibling();
    picture.SetLocalScale({RoomWidth / Width, roomHeight / Height, 1});
    shown->SetAnchoredPosition({});
    ForMarks([](SceneObject& mark) { mark.SetLocalScale(Vector3::One * MarkScale); });
}
