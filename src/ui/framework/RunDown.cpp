#include "ui/framework/RunDown.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"

Routine RunDown(Ref<Image> cover, float end, float seconds) {
    ShowPart(cover, true);
    for (float now = 0; (now = Clock::RealTime()) < end; co_await NextFrame())
        if (cover) cover->SetFillAmount((end - now) / seconds);
    ShowPart(cover, false);
}
