// Buttons and other things that can't be used for a while, and the dark cover on them, which shrinks until the time is
// over.
//
//     Start(cooling, RunDown(_AutoEquipBtnCool, Clock::RealTime() + Rest, Rest));
//
// With the seconds on it, it is a CoolTimeImage (widgets/), which also goes on when its window opens again.
#pragma once

#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "engine/Standard.h"

class Image;

// How much of a cool-down is left, in real time. The bars and covers that count by themselves have it as a member.
class CoolDownClock {
public:
    // Both in seconds; `whole`: how long the cool-down lasts from its beginning.
    void Begin(float left, float whole) {
        constexpr float Shortest = 0.01f;
        ends = Clock::RealTime() + std::max(left, 0.f);
        length = std::max(whole, Shortest);
    }
    bool IsOver() const { return Clock::RealTime() >= ends; }
    float PartLeft() const { return Clamp01((ends - Clock::RealTime()) / length); } // from 1 to 0

private:
    float ends = 0, length = 1;
};

// How much of the cover is left after a part of its time. All covers ask this, also those that count by themselves.
// Both times are in seconds; cover may be null.
void FillCover(const Ref<Image>& cover, float left, float whole);

Routine RunDown(Ref<Image> cover, float end, float seconds); // end: compared with Clock::RealTime(); cover may be null
// Whether a button that was pressed still rests until `end`. Then a short message says so, in the text of this key.
bool TellIfResting(float end, const std::string& key);
