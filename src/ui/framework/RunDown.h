// Shows the dark cover on a button that can't be used for a while. The cover shrinks until the time is over.
//     Start(cooling, RunDown(_AutoEquipBtnCool, Clock::RealTime() + Rest, Rest));
// With the seconds on it, it is a CoolTimeImage (widgets/), which also goes on when its window opens again.
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "engine/Standard.h"

class Image;

// How much of the cover is left after a part of its time. All covers ask this, also those that count by themselves.
// Both times are in seconds; cover may be null.
void FillCover(const Ref<Image>& cover, float left, float whole);

Routine RunDown(Ref<Image> cover, float end, float seconds); // end: compared with Clock::RealTime(); cover may be null
// Whether a button that was pressed still rests until `end`. Then a short message says so, in the text of this key.
bool TellIfResting(float end, const std::string& key);
