#include "ui/hud/dialogs/BubblePlaces.h"

#include "engine/ui/FreeRoom.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/UIManager.h"
#include "ui/tutorial/TutorialEditor.h"

static Ref<SceneObject> PointedAt() { // what the tutorial points at; null if it points at nothing
    const auto tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
    return tutorial ? tutorial->PointsAt() : nullptr;
}

// --- While a window is open

// What the tutorial points at, with the arrow above it.
static std::optional<Rect> PointedBox() {
    constexpr float Arrow = 0.09f; // part of the screen's height
    const Ref<SceneObject> target = PointedAt();
    if (!target || !target->Rectangle()) return std::nullopt;
    const Rect box = target->Rectangle()->ScreenBox();
    const float room = Input::ScreenSize().Y * Arrow;
    return Rect{box.X - room, box.Y - room, box.Width + 2 * room, box.Height + 2 * room};
}

static float EdgeOfScreen() {
    constexpr float Edge = 0.012f; // part of the screen's height
    return Input::ScreenSize().Y * Edge;
}

// Places where a box of that size could stand, spread evenly over the whole screen.
static std::vector<Rect> PlacesOnScreen(const Rect& box) {
    constexpr int Columns = 9, Rows = 9;
    const Vector2 screen = Input::ScreenSize();
    const float edge = EdgeOfScreen();
    const Vector2 room{screen.X - box.Width - 2 * edge, screen.Y - box.Height - 2 * edge};
    std::vector<Rect> places;
    for (int row = 0; row < Rows; ++row)
        for (int column = 0; column < Columns; ++column)
            places.push_back({edge + room.X * static_cast<float>(column) / (Columns - 1),
                              edge + room.Y * static_cast<float>(row) / (Rows - 1), box.Width, box.Height});
    return places;
}

// How much the bubble would disturb at that place: the number of things that it covers, and a little for its distance
// from its usual place at the lower left.
static float HarmAt(const Rect& place, const FreeRoom& things, const std::optional<Rect>& pointed) {
    constexpr float OverStick = 0.12f; // part of the screen's height
    constexpr float Far = 6;           // being a whole screen's width away is as bad as covering so many things
    constexpr float OnPointed = 1000;  // covering what the tutorial points at is worse than anything else
    const Vector2 screen = Input::ScreenSize();
    const float way = std::hypot(place.X - EdgeOfScreen(), place.Y - screen.Y * OverStick) / screen.X;
    return (pointed && pointed->Overlaps(place) ? OnPointed : 0) + static_cast<float>(things.CountUnder(place)) +
           way * Far;
}

Rect BubblePlaces::AmongWindows(const Rect& now, const SceneObject& bubble) {
    const FreeRoom things(&bubble);
    const std::optional<Rect> pointed = PointedBox();
    constexpr float WorthMoving = 1; // it has to cover one thing less there
    Rect best = now;
    float least = HarmAt(now, things, pointed) - WorthMoving;
    for (const Rect& place : PlacesOnScreen(now))
        if (const float harm = HarmAt(place, things, pointed); harm < least) {
            least = harm;
            best = place;
        }
    return best;
}

// --- On the main screen

// What the tutorial points at, with the arrow above it and the labels in the same row.
static Rect BoxWithRow(const RectTransform& target, float unit) {
    const float margin = 20 * unit, arrow = 90 * unit, row = 450 * unit;
    const Rect box = target.ScreenBox();
    return {box.X - row, box.Y - margin, box.Width + 2 * row, box.Height + margin + arrow};
}
float BubblePlaces::HeightBesideTarget(const RectTransform& bubble, float usual) {
    const Ref<SceneObject> target = PointedAt();
    const float now = bubble.AnchoredPosition().Y;
    if (!target || !target->Rectangle()) return now;
    const Rect box = bubble.ScreenBox();
    const float unit = box.Height / bubble.Height();
    const Rect taken = BoxWithRow(*target->Rectangle(), unit);
    constexpr float Middle = -560, Low = -770, High = -90;
    for (const float height : {usual, Middle, Low, High}) {
        const Rect there{box.X, box.Y + (height - now) * unit, box.Width, box.Height};
        if (!taken.Overlaps(there)) return height;
    }
    return now;
}
