// The window in front of all others as the player sees it, whichever was opened last. Keys mean that one: the back key
// closes it, Enter agrees to it, and digits go to it.
#pragma once

#include "engine/Ref.h"

class UICon;

Ref<UICon> FrontWindow(); // of those that the back key closes; none in the field

bool DarkensWhatLiesBelow(const UICon& window); // a dialog, or a panel that asks something about its window
