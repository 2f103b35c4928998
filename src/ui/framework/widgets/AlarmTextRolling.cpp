#include "ui/framework/widgets/AlarmTextRolling.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(AlarmTextRolling, Component, FIELDS(rollingText1, rollingText2, MaskImageRect, rollingSpeed),
          ACTIONS(CheckTextLengthAndStartRolling))

void AlarmTextRolling::Enabled() {
    // The text comes after the object is shown.
    CancelDelayed("CheckTextLengthAndStartRolling");
    After("CheckTextLengthAndStartRolling", 0.1f);
}
void AlarmTextRolling::Disabled() {
    Stop(rollingCor);
}

namespace {
void PutAt(const Ref<Text>& text, float x, float y) {
    text->Rectangle().SetAnchoredPosition({x, y});
}
} // namespace

void AlarmTextRolling::CheckTextLengthAndStartRolling() {
    Stop(rollingCor);
    rollingText2->SetText(rollingText1->GetText());
    float width = rollingText1->PreferredWidth(), room = MaskImageRect->Width();
    float y = rollingText1->Rectangle().AnchoredPosition().Y;
    if (width <= room) {
        PutAt(rollingText1, 0, y);
        PutAt(rollingText2, room, y);
        return;
    }
    float gap = std::clamp(width * 0.1f, 10.f, 50.f);
    PutAt(rollingText1, 30, y);
    PutAt(rollingText2, 30 + width + gap, y);
    if (Object().ActiveInHierarchy()) Start(rollingCor, Roll(width, gap));
}

Routine AlarmTextRolling::Roll(float width, float gap) {
    co_await Seconds(1);
    for (;; co_await NextFrame()) {
        float way = rollingSpeed * Clock::FrameTime(), y = rollingText1->Rectangle().AnchoredPosition().Y;
        float first = rollingText1->Rectangle().AnchoredPosition().X - way;
        float second = rollingText2->Rectangle().AnchoredPosition().X - way;
        if (first <= -width) first = second + width + gap;
        if (second <= -width) second = first + width + gap;
        PutAt(rollingText1, first, y);
        PutAt(rollingText2, second, y);
    }
}
