// The cover of a button that rests for a while: it runs down, and then it is gone.
//     Start(cooling, RunDown(_AutoEquipBtnCool, Clock::RealTime() + Rest, Rest));
#pragma once

#include "engine/Ref.h"
#include "engine/Routine.h"

class Image;

Routine RunDown(Ref<Image> cover, float end, float seconds); // end: by Clock::RealTime; some layouts have no cover
