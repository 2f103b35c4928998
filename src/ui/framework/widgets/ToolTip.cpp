#include "ui/framework/widgets/ToolTip.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"

COMPONENT(ToolTip, Component, FIELDS(Text_Str, rectTransform, Offset, MinVertical), ACTIONS())
COMPONENT(ToolTipWords, Component, FIELDS(Words), ACTIONS())

static Ref<ToolTip>& TheToolTip() {
    static Ref<ToolTip> one;
    return one;
}
const int ToolTip::follows = Control::Pointed.Add(&ToolTip::PointAt);

void ToolTip::Created() {
    TheToolTip() = this;
}
void ToolTip::PointAt(Control& control, bool on) {
    constexpr float Rests = 0.5f;
    const Ref<ToolTip>& tip = TheToolTip();
    if (!tip) return;
    // When a window closes, another control may lie below a mouse that hasn't moved. The player hasn't pointed at that
    // one, so it isn't named.
    static Vector2 pointedFrom;
    const Vector2 mouse = Input::MousePosition();
    const bool hasMoved = on && mouse != pointedFrom;
    if (on) pointedFrom = mouse;
    const Ref<ToolTipWords> words = control.Object().GetComponent<ToolTipWords>();
    if (!words) return;
    tip->Close();
    if (!hasMoved || words->Words.empty()) return;
    tip->TestStr = ::Words(words->Words);
    tip->After("Open", Rests, [tip] { tip->Open(); });
}

// A press closes the bubble: the player knows the control, and a window that opens needs the room.
void ToolTip::Step() {
    if (!Input::Presses().Empty()) Close();
}

void ToolTip::Open() {
    StopAllRoutines();
    if (IsActiveAndEnabled()) Start(Show());
}
void ToolTip::Close() {
    CancelDelayed("Open");
    StopAllRoutines();
    rectTransform->Object().SetActive(false);
}

Routine ToolTip::Show() {
    constexpr float Rim = 36;
    Text_Str->SetText(TestStr);
    rectTransform->SetWidth(Text_Str->PreferredWidth() + Rim);
    rectTransform->SetPivot({0.5f, 0.5f});
    rectTransform->Object().SetActive(true);
    const auto corners = rectTransform->WorldCorners();
    const Vector2 place = SetPos((corners[2] - corners[0]).XY());
    rectTransform->Object().SetPosition({place.X, place.Y, 0});
    constexpr float EachLetter = 0.1f; // seconds, since sentences take longer to read than names
    co_await Seconds(std::max(1.f, EachLetter * static_cast<float>(Utf16Length(TestStr))));
    rectTransform->Object().SetActive(false);
}

// Returns where the middle of the bubble has to be, in pixels: above the pointer if there is room, and never beyond the
// sides of the screen. With a negative Offset.Y it is below the pointer if there is room.
Vector2 ToolTip::SetPos(Vector2 size) const {
    const Vector2 screen = Input::ScreenSize(), mouse = Input::MousePosition();
    const float away = std::abs(Offset.Y) + size.Y / 2;
    const bool hasRoomAbove = mouse.Y <= screen.Y - MinVertical - size.Y;
    const bool hasRoomBelow = mouse.Y >= MinVertical + size.Y;
    const bool isAbove = Offset.Y > 0 ? hasRoomAbove : !hasRoomBelow;
    const float half = size.X / 2;
    return {std::clamp(mouse.X + Offset.X, half, std::max(half, screen.X - half)), mouse.Y + (isAbove ? away : -away)};
}
