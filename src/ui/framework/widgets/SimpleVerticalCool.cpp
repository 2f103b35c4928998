#include "ui/framework/widgets/SimpleVerticalCool.h"

#include "engine/ui/Image.h"

COMPONENT(SimpleVerticalCool, Component, FIELDS(), ACTIONS())

void SimpleVerticalCool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
    if (!Image_Cool) Image_Cool = GetComponent<Image>();
    cooling.Begin(_fCurrentCool, _fMaxCool);
    Image_Cool->SetFillAmount(cooling.PartLeft());
}

void SimpleVerticalCool::Step() {
    if (!Image_Cool || Image_Cool->FillAmount() == 0) return;
    constexpr float TooThin = 0.05f;
    const float left = cooling.PartLeft();
    Image_Cool->SetFillAmount(left <= TooThin ? 0 : left);
}
