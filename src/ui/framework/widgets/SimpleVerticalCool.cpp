#include "ui/framework/widgets/SimpleVerticalCool.h"

#include "engine/ui/Image.h"

COMPONENT(SimpleVerticalCool, Component, FIELDS(), ACTIONS())

void SimpleVerticalCool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
    if (!Image_Cool) Image_Cool = GetComponent<Image>();
    fOriginCool = _fMaxCool;
    Image_Cool->SetFillAmount(_fMaxCool > 0 ? _fCurrentCool / _fMaxCool : 0);
    fTime = 1 - Image_Cool->FillAmount();
}

void SimpleVerticalCool::Step() {
    if (!Image_Cool || Image_Cool->FillAmount() == 0) return;
    fTime += Clock::FrameTime() / fOriginCool;
    const float left = 1 - std::min(fTime, 1.f);
    constexpr float TooThin = 0.05f;
    Image_Cool->SetFillAmount(left <= TooThin ? 0 : left);
}
