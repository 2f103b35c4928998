/*
 * Derives the fill from the time still left in each frame, so a slow frame makes the cover jump
 * but never prolongs the cool-down.
 */
#include "ui/framework/CoolDown.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"

void FillCover(const Ref<Image>& cover, float left, float whole) {
    // With 3 of 12 seconds left, 0.25 stays covered; a length of 0 clears the cover instead of
    // dividing by zero.
    if (cover) cover->SetFillAmount(whole > 0 ? left / whole : 0);
}

Routine RunDown(Ref<Image> cover, float end, float seconds) {
    ShowPart(cover, true);
    while (Clock::RealTime() < end) {
        FillCover(cover, end - Clock::RealTime(), seconds);
        co_await NextFrame();
    }
    ShowPart(cover, false);
}

bool TellIfResting(float end, const std::string& key) {
    const bool rests = Clock::RealTime() < end;
    if (rests) ToastUnderWay(key);
    return rests;
}
