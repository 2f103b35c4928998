#include "ui/framework/widgets/MovingString.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(MovingString, Component, FIELDS(), ACTIONS())

namespace {
constexpr float UnitsPerSecond = 60, Rest = 3;
constexpr float Margin = 5;      // it comes in so much further right than it is long; so much is left when it goes
constexpr float RestingPart = 3; // it rests where its beginning is a third of its length away from the left edge
} // namespace

void MovingString::SetString() {
    if (!Text_this) Text_this = Object().GetComponentInChildren<Text>(true);
    if (!Text_this) return;
    if (MaxWidth == 0) MaxWidth = GetComponent<RectTransform>()->Width();
    measured = Text_this->GetText();
    const float width = Text_this->PreferredWidth();
    MaxPosX = width + Margin;
    MinPosX = Margin - width;
    StopPosX = width / RestingPart;
    isMoving = width > MaxWidth;
    bChange = false;
    rest = Rest; // its beginning is read first
    Place(0);
}

void MovingString::Step() {
    if (!Text_this || Text_this->GetText() != measured) SetString();
    if (!isMoving) return;
    if (rest > 0) {
        rest -= Clock::FrameTime();
        return;
    }
    Place(position - UnitsPerSecond * Clock::FrameTime());
    if (!bChange && position <= MinPosX) {
        Place(MaxPosX);
        bChange = true;
    } else if (bChange && position <= StopPosX) {
        rest = Rest;
        bChange = false;
    }
}
void MovingString::Place(float x) {
    position = x;
    RectTransform& label = Text_this->Rectangle();
    label.SetAnchoredPosition({std::round(x), label.AnchoredPosition().Y});
}
