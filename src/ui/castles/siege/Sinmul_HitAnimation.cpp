/*
 * Darkens the picture frame by frame from its first colour to the wanted one, then turns it white.
 * A hit during a flash starts it again.
 */
#include "ui/castles/siege/Sinmul_HitAnimation.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"

COMPONENT(Sinmul_HitAnimation, Component, FIELDS(Img_My, Color_You_Want, Value), ACTIONS())

void Sinmul_HitAnimation::Created() {
    // Taken before a flash can change it.
    if (Img_My) Color_Basic = Img_My->GetColor();
}

void Sinmul_HitAnimation::HitAnimation() {
    if (!Img_My || !Object().ActiveInHierarchy()) return;
    Stop(flash);
    Start(flash, Flash());
}

Routine Sinmul_HitAnimation::Flash() {
    const Color last = Color_You_Want.WithAlpha(1);
    Color Color_Temp = Color_Basic;
    while (Color_Temp != last && Object().ActiveInHierarchy()) {
        // With Value 3 and frames of 1/60 s a step is 0.05, so green falls from 1 to 0.2 in about
        // 16 frames.
        const float step = Value * Clock::FrameTime();
        // Stopping exactly at the target lets the loop end.
        Color_Temp = {std::max(Color_Temp.R - step, last.R), std::max(Color_Temp.G - step, last.G),
                      std::max(Color_Temp.B - step, last.B)};
        Img_My->SetColor(Color_Temp);
        co_await NextFrame();
    }
    Img_My->SetColor(Color::White); // white shows the picture in its own colours
}
