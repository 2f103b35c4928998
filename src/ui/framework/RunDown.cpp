/*
 * Sets the cover in each frame to the share of time left, say 3 / 12 = 0.25, and finally hides it.
 */
#include "ui/framework/RunDown.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"

Routine RunDown(Ref<Image> cover, float end, float seconds) {
    ShowPart(cover, true);
    while (Clock::RealTime() < end) {
        if (cover) cover->SetFillAmount((end - Clock::RealTime()) / seconds);
        co_await NextFrame();
    }
    ShowPart(cover, false);
}
