#include "ui/castles/siege/Sinmul_HitAnimation.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"

COMPONENT(Sinmul_HitAnimation, Component, FIELDS(Img_My, Color_You_Want, Value), ACTIONS())

void Sinmul_HitAnimation::Created() {
    if (Img_My) Color_Basic = Color_Temp = Img_My->GetColor();
}

void Sinmul_HitAnimation::HitAnimation() {
    if (!Img_My || !Object().ActiveInHierarchy()) return;
    Stop(flash);
    Img_My->SetColor(Color_Basic);
    Color_Temp = Color_Basic;
    Start(flash, Flash());
}

Routine Sinmul_HitAnimation::Flash() {
    using Part = float Color::*;
    constexpr Part parts[] = {&Color::R, &Color::G, &Color::B};
    for (bool isFading = true; isFading && Object().ActiveInHierarchy(); co_await Seconds(0.001f)) {
        isFading = false;
        for (const Part part : parts) {
            Color_Temp.*part = std::max(Color_Temp.*part - Value * Clock::FrameTime(), Color_You_Want.*part);
            isFading |= Color_Temp.*part > Color_You_Want.*part;
        }
        Color_Temp.A = 1;
        Img_My->SetColor(Color_Temp);
    }
    Color_Temp = Color_Basic;
    Img_My->SetColor(Color::White);
}
