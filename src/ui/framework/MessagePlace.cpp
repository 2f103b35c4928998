#include "ui/framework/MessagePlace.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "engine/world/Shown.h"
#include "ui/framework/widgets/AlarmTextRolling.h"
#include "world/NamePlaces.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MessagePlace, Component, FIELDS(), ACTIONS())

void MessagePlace::Enabled() {
    Shown<MessagePlace>::Add(this);
    fitted.clear();
}
void MessagePlace::Disabled() {
    Shown<MessagePlace>::Remove(this);
}

void MessagePlace::LateStep() {
    constexpr double Pause = 0.1;
    const Ref<Text> label = Object().GetComponentInChildren<Text>();
    const bool isNew = label && label->GetText() != fitted;
    if (isNew) {
        fitted = label->GetText();
        FitToText();
    }
    if (!isNew && Clock::ExactRealTime() < nextLook) return;
    nextLook = Clock::ExactRealTime() + Pause;
    KeepFree();
    ShowFight();
}

void MessagePlace::FitToText() {
    constexpr float Narrowest = 300, Widest = 644, Least = 50;
    // A part of the whole text: the first line is a little longer than half, as words aren't split.
    constexpr float FirstOfTwoLines = 0.56f, NarrowestOfTwo = 400;
    const Ref<Text> label = Object().GetComponentInChildren<Text>();
    RectTransform& area = *Object().Rectangle();
    // Scrolling text always has one line.
    const Ref<AlarmTextRolling> rolls = Object().GetComponentInChildren<AlarmTextRolling>();
    const RectTransform& room = rolls ? *rolls->Object().Rectangle() : label->Rectangle();
    const Vector2 edges = area.MeasuredSize() - room.MeasuredSize();
    const float whole = label->PreferredWidth() + 2;
    const bool isOneLine = rolls || whole + edges.X <= Widest;
    const float width = isOneLine ? whole : std::max(whole * FirstOfTwoLines, NarrowestOfTwo);
    area.SetWidth(std::clamp(width + edges.X, Narrowest, Widest));
    area.SetHeight(rolls ? Least : std::max(label->PreferredHeight() + edges.Y, Least));
    area.SetPivot({0.5f, 1});
}

void MessagePlace::KeepFree() {
    const Rect now = Object().Rectangle()->ScreenBox(), free = FreePlace();
    // The middle of the upper edge.
    const Vector3 place{free.X + free.Width / 2, free.Y + (free.Height + now.Height) / 2, 0};
    if ((Object().Position() - place).Length() > 0.5f) Object().SetPosition(place);
}

// --- Where there is room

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

// Directly below what stands there, or else the nearest free place. Empty if that is too far away.
std::optional<Rect> PlaceBelow(const FreeRoom& room, const Rect& usual) {
    constexpr float Far = 0.3f; // part of the screen's height
    const std::optional<Rect> below = room.Below(usual);
    const Rect place = below ? *below : room.Nearest(usual);
    const bool isFar = std::abs(place.Y - usual.Y) >= Input::ScreenSize().Y * Far;
    return isFar || room.Under(place) ? std::nullopt : std::optional(place);
}
// A place that covers neither a panel of the main screen nor the own character.
std::optional<Rect> PlaceOffPanels(FreeRoom room, const Rect& usual) {
    room.LeaveOutMiddle();
    room.KeepOffPanels();
    if (const std::optional<Rect> own = OwnFigureBox()) room.KeepOff(*own);
    return PlaceBelow(room, usual);
}
// The nearest free place: beside the open windows, or else between what they show. Where there is no room for the space
// around the message, there may still be some for the message itself.
Rect PlaceAmongWindows(const FreeRoom& room, const Rect& usual, const Rect& message) {
    FreeRoom besides = room;
    besides.KeepOffPanels();
    const Rect beside = besides.Nearest(usual);
    if (!besides.Under(beside)) return beside;
    const Rect between = room.Nearest(usual);
    return room.Under(between) ? room.Nearest(message) : between;
}
} // namespace

Rect MessagePlace::FreePlace() const {
    const Rect now = Object().Rectangle()->ScreenBox();
    FreeRoom room(&Object());
    const Rect usual = UsualPlace(room, now.Width, now.Height);
    bool isBelowOther = false;
    for (const MessagePlace* other : Shown<MessagePlace>::All()) {
        if (other == this) continue;
        const Rect box = other->Object().Rectangle()->ScreenBox();
        isBelowOther |= box.Overlaps(usual);
        room.KeepOff(box);
    }
    if (!WindowsInSight::IsWindowOpen()) return PlaceOffPanels(room, usual).value_or(room.Nearest(usual));
    const std::optional<Rect> below = isBelowOther ? PlaceBelow(room, usual) : std::nullopt;
    if (below) return *below;
    if (room.Under(usual)) return PlaceAmongWindows(room, usual, now);
    return room.Aside(usual).value_or(usual); // what a window dims can still be read, so it isn't covered, either
}

void MessagePlace::ShowFight() const {
    constexpr float Clear = 0.4f;
    const bool isFight = !WindowsInSight::IsWindowOpen() && NamePlaces::IsFightAt(Object().Rectangle()->ScreenBox());
    for (const Ref<Image>& picture : Object().GetComponentsInChildren<Image>())
        if (picture->SpriteName().starts_with("Panel_Message")) picture->SetAlpha(isFight ? Clear : 1);
}

std::optional<Rect> OwnFigureBox() {
    // In the field's units: half its width on foot and on a horse, and how high its name stands above the head.
    constexpr float OnFoot = 0.65f, Mounted = 1.3f, Name = 1.1f;
    const Ref<PC> own = OwnCharacter();
    if (!own || !own->topPos || !own->bottomPos) return {};
    const auto head = Canvas::PlaceInWorld(own->topPos->Position()),
               feet = Canvas::PlaceInWorld(own->bottomPos->Position());
    if (!head || !feet) return {};
    const float unit = feet->PixelsPerUnit, half = (own->IsHorse() ? Mounted : OnFoot) * unit;
    return Rect{feet->Point.X - half, feet->Point.Y, 2 * half, head->Point.Y + Name * unit - feet->Point.Y};
}
