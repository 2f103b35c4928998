// Shows the dark cover on a button that can't be used for a while. The cover shrinks until the time is over.
//     Start(cooling, RunDown(_AutoEquipBtnCool, Clock::RealTime() + Rest, Rest));
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;

Routine RunDown(Ref<Image> cover, float end, float seconds); // end: compared with Clock::RealTime(); cover may be null
