#include "ui/framework/widgets/MovingString.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(MovingString, Component, FIELDS(), ACTIONS())

namespace {
constexpr float UnitsPerSecond = 60, Rest = 3;
constexpr float Margin = 5; // units between the box and the label, while that is outside
} // namespace

void MovingString::SetString() {
    if (!Text_this) Text_this = Object().GetComponentInChildren<Text>(true);
    if (!Text_this) return;
    if (MaxWidth == 0) MaxWidth = GetComponent<RectTransform>()->Width();
    measured = Text_this->GetText();
    width = Text_this->PreferredWidth();
    comesIn = false;
    rest = Rest; // the label stands still first, so that its beginning can be read
    Place(0);
}

void MovingString::Step() {
    if (!Text_this || Text_this->GetText() != measured) SetString();
    if (width <= MaxWidth) return;
    if (rest > 0) {
        rest -= Clock::FrameTime();
        return;
    }
    Place(position - UnitsPerSecond * Clock::FrameTime());
    const float MaxPosX = MaxWidth + Margin; // here the label comes in at the right
    const float StopPosX = MaxWidth / 3;     // here it rests, with its beginning in view
    const float MinPosX = -width - Margin;   // here it has left at the left
    if (comesIn && position <= StopPosX) {
        comesIn = false;
        rest = Rest;
    } else if (!comesIn && position <= MinPosX) {
        comesIn = true;
        Place(MaxPosX);
    }
}
void MovingString::Place(float x) {
    position = x;
    RectTransform& label = Text_this->Rectangle();
    label.SetAnchoredPosition({std::round(x), label.AnchoredPosition().Y});
}
