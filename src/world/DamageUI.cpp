/*
 * Projects a field point to the screen and puts the text there, moved aside where an earlier
 * number or a name plate is in the way. Enabled readies a reused object, SetDamage gives it text
 * and place, and Step places it again until its time is over and PoolMe gives it back. The numbers
 * find each other through the Shown list and compare the boxes that Place has stored.
 */
#include "world/DamageUI.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "engine/world/Shown.h"
#include "world/HudManage.h"
#include "world/NamePlaces.h"
#include "world/camera/BasicCameraFollow.h"

COMPONENT(DamageUI, Component, FIELDS(WaitTime, Displaytext), ACTIONS())

static void EnsureRim(Text& text) {
    if (text.Effect().Outline == 0) text.SetEffect({.Outline = 3});
}
static Rect Moved(const Rect& box, const Vector2& by) {
    return {box.X + by.X, box.Y + by.Y, box.Width, box.Height};
}
// With less of a gap two numbers beside each other would read as one, above all short ones.
static float GapBeside(const Rect& number) {
    return 1.2f * number.Height;
}

// The whole screen; null before there is one.
static const RectTransform* Screen() {
    return GameMain::Instance && Game()._HudManage ? Game()._HudManage->_MainCanvasTr.Get() : nullptr;
}

void DamageUI::Disabled() {
    Shown<DamageUI>::Remove(this);
}
void DamageUI::Enabled() {
    Shown<DamageUI>::Add(this);
    timer = 0;
    shift = {};
    // Counts up with each showing, so a reused object becomes the youngest and gives way to those
    // already there.
    static int count = 0;
    born = ++count;
    // Place may have hidden the text in an earlier use, when something covered it.
    if (Displaytext) Displaytext->SetEnabled(true);
    if (!_RectTr) _RectTr = GetComponent<RectTransform>();
    _RectTr->SetAnchor({0, 0});
    _RectTr->SetPivot({0.5f, 0.5f});
    if (Displaytext) EnsureRim(*Displaytext);
    Resize();
}

void DamageUI::Resize() {
    // Sizes hold for a screen 1080 units high; at 1440 the scale is 1.33.
    if (const RectTransform* screen = Screen()) Object().SetLocalScale(Vector3::One * (screen->Height() / 1080));
}

void DamageUI::SetDamage(const std::string& damage, const Color& color, const Vector3& point) {
    // Noted only once, before the first change, or a later call would take the colour of a hit for
    // the usual one.
    if (!usualColor) usualColor = Displaytext->GetColor();
    Displaytext->SetText(damage);
    Displaytext->SetColor(color == Color::Clear ? *usualColor : color);
    // Restores the rim that SetRim replaced and empties usualRim, so the next SetRim notes it
    // afresh.
    if (usualRim) Displaytext->SetEffect(*std::exchange(usualRim, std::nullopt));
    EnsureRim(*Displaytext);
    SetTarget(point);
}

void DamageUI::SetRim(const Color& color) {
    constexpr float Wide = 6;
    if (!usualRim) usualRim = Displaytext->Effect();
    Displaytext->SetEffect({.Outline = Wide, .OutlineColor = color});
}

void DamageUI::SetTarget(const Vector3& point) {
    _TargetPos = point;
    shift = {};
    Place();
}

void DamageUI::Place() {
    if (!_RectTr) return; // made while the interface is hidden; placed when it shows
    Ref<BasicCameraFollow> rig = GameMain::Instance ? Game().basicCameraFollow : nullptr;
    const RectTransform* screen = Screen();
    if (!rig || !rig->_Camera || !screen) return;
    Vector3 seen = rig->_Camera->WorldToViewport(_TargetPos);
    const Vector2 pixels = Input::ScreenSize();
    // With 1080 pixels for 720 units this is 1.5. Boxes and shift are in pixels, so the shift is
    // divided by it again below.
    const float unit = pixels.Y / std::max(screen->Height(), 1.f); // pixels for a unit of the interface
    if (MovesAside && Displaytext) {
        const float scale = Object().LocalScale().Y * unit;
        const Vector2 size{Displaytext->PreferredWidth() * scale, Displaytext->FontSize() * scale};
        const Rect own{seen.X * pixels.X - size.X / 2, seen.Y * pixels.Y - size.Y / 2, size.X, size.Y};
        shift = FindShift(own);
        box = Moved(own, shift);
        // A number is hidden while a panel covers it or a window dims the field.
        Displaytext->SetEnabled(!NamePlaces::IsCovered(box));
    }
    _RectTr->SetAnchoredPosition(
        {seen.X * screen->Width() + shift.X / unit, seen.Y * screen->Height() + shift.Y / unit});
}

// Only earlier numbers count as obstacles; if two gave way to each other, both could keep moving.
// The gap widens the box only sideways, so numbers may stand close above each other.
bool DamageUI::IsFree(const Rect& place) const {
    const float gap = GapBeside(place);
    const Rect around{place.X - gap, place.Y, place.Width + 2 * gap, place.Height};
    return !NamePlaces::PlateUnder(place) && std::ranges::none_of(Shown<DamageUI>::All(), [&](const DamageUI* other) {
        return other->MovesAside && other->born < born && around.Overlaps(other->box);
    });
}

// Finds the nearest free place, so that the player still sees who was hit.
Vector2 DamageUI::FindShift(const Rect& own) const {
    if (IsFree(Moved(own, shift))) return shift; // stays there, instead of jumping to and fro
    constexpr int Lowest = -6, Highest = 16;     // rows
    constexpr float AlongsideCosts = 1.5f;       // numbers go above each other rather than beside
    // A number 100 wide and 40 high gives rows of 10 and columns of 1.05 * (100 + 48) = 155.4, so
    // one column costs 233.1 and even 16 rows up cost less, 160.
    const float row = 0.25f * own.Height, column = 1.05f * (own.Width + GapBeside(own));
    // Stays the answer if no place in the grid is free.
    Vector2 best = shift;
    float shortest = std::numeric_limits<float>::max();
    for (int up = Lowest; up <= Highest; ++up)
        for (const int right : {0, 1, -1, 2, -2}) {
            const Vector2 by{static_cast<float>(right) * column, static_cast<float>(up) * row};
            const float way = std::abs(by.X) * AlongsideCosts + std::abs(by.Y);
            // Compares the distance first, so IsFree runs only for places that would be nearer
            // than the best so far.
            if (way >= shortest || !IsFree(Moved(own, by))) continue;
            shortest = way;
            best = by;
        }
    return best;
}

void DamageUI::Step() {
    if (!GameMain::Instance || !Game().basicCameraFollow || !Game().basicCameraFollow->_Camera) return;
    Place();
    if (WaitTime <= 0) return;
    timer += Clock::FrameTime();
    if (timer < WaitTime) return;
    timer = 0;
    PoolMe();
}

void DamageUI::PoolMe() {
    if (GameMain::Instance && Game()._HudManage)
        Game()._HudManage->PoolDamage(this);
    else
        SceneObject::Destroy(&Object());
}
