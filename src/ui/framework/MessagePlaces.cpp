#include "ui/framework/MessagePlaces.h"

#include "engine/SceneObject.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "ui/framework/OwnFigure.h"
#include "ui/framework/widgets/AlarmTextRolling.h"

void MessagePlaces::FitToText(SceneObject& plate) {
    constexpr float Narrowest = 300, Widest = 644, Least = 50;
    // A part of the whole text: the first line is a little longer than half, as words aren't split.
    constexpr float FirstOfTwoLines = 0.56f, NarrowestOfTwo = 400;
    const Ref<Text> label = plate.GetComponentInChildren<Text>();
    RectTransform& area = *plate.Rectangle();
    // Scrolling text always has one line.
    const Ref<AlarmTextRolling> rolls = plate.GetComponentInChildren<AlarmTextRolling>();
    const RectTransform& room = rolls ? *rolls->Object().Rectangle() : label->Rectangle();
    const Vector2 edges = area.MeasuredSize() - room.MeasuredSize();
    const float whole = label->PreferredWidth() + 2;
    const bool isOneLine = rolls || whole + edges.X <= Widest;
    const float width = isOneLine ? whole : std::max(whole * FirstOfTwoLines, NarrowestOfTwo);
    area.SetWidth(std::clamp(width + edges.X, Narrowest, Widest));
    area.SetHeight(rolls ? Least : std::max(label->PreferredHeight() + edges.Y, Least));
    area.SetPivot({0.5f, 1});
}

namespace {
constexpr float Edge = 0.006f; // part of the screen's height: space above the message and around it

// The usual position is at the upper edge: in the middle if a window is open or the edge is free, otherwise between the
// character's face and the money. The result includes the space around the message.
Rect UsualPlace(const FreeRoom& room, float width, float height) {
    constexpr float BesideMoney = 0.537f; // part of the screen's width
    const Vector2 screen = Input::ScreenSize();
    const float gap = screen.Y * Edge, low = screen.Y * (1 - Edge) - height;
    const float beside = 2 * gap; // more space at the sides than above and below
    const auto around = [&](float middle) {
        return Rect{middle - width / 2 - beside, low - gap, width + 2 * beside, height + 2 * gap};
    };
    const Rect centred = around(screen.X / 2);
    // Neither the character's face nor the money is shown.
    const bool isStage = room.IsEmpty({0, low, screen.X, height});
    // False if a dialog has darkened the screen there.
    const bool isFreeOverWindow = WindowsInSight::IsWindowOpen() && room.IsEmpty(centred);
    return isStage || isFreeOverWindow ? centred : around(screen.X * BesideMoney);
}

// A place that covers neither a panel of the main screen nor the own character; empty if it would be too far away.
std::optional<Rect> PlaceOffPanels(FreeRoom room, const Rect& usual) {
    constexpr float Far = 0.3f; // part of the screen's height
    room.LeaveOutMiddle();
    room.KeepOffPanels();
    if (const std::optional<Rect> own = OwnFigureBox()) room.KeepOff(*own);
    const std::optional<Rect> below = room.Below(usual);
    const Rect place = below ? *below : room.Nearest(usual);
    const bool isFar = std::abs(place.Y - usual.Y) >= Input::ScreenSize().Y * Far;
    return isFar || room.Under(place) ? std::nullopt : std::optional(place);
}
// The usual position, or the nearest one that covers nothing the player may want to read or press.
Rect FreePlaceNear(const FreeRoom& room, const Rect& usual) {
    if (!WindowsInSight::IsWindowOpen()) return PlaceOffPanels(room, usual).value_or(room.Nearest(usual));
    if (room.Under(usual)) return room.Nearest(usual);
    return room.Aside(usual).value_or(usual); // what a window dims can still be read, so it isn't covered, either
}
} // namespace

Rect MessagePlaces::FreePlaceFor(const SceneObject& plate) {
    const Rect now = plate.Rectangle()->ScreenBox();
    const FreeRoom room(&plate);
    return FreePlaceNear(room, UsualPlace(room, now.Width, now.Height));
}
