// What of the bag could be worn.
#pragma once

#include "engine/Standard.h"

// Whether equipment for the character lies there whose place is still empty; the badge of the inventory tells it.
bool HasSomethingToWear();
