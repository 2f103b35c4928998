// What of the bag could be worn.
#pragma once

#include "engine/Standard.h"

class ItemLiveData_New;

// Whether equipment for the character lies there whose place is still empty; the badge of the inventory tells it.
bool HasSomethingToWear();
// By all its stats, enhancement and quality included.
bool IsStronger(const ItemLiveData_New& item, const ItemLiveData_New& than);
