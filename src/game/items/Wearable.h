// What of the bag could be worn.
#pragma once

#include "engine/Standard.h"

class ItemLiveData_New;

// Whether equipment lies there that the character can wear now and that is better than what he wears in its place, or
// than nothing. The badge of the inventory tells it.
bool HasSomethingToWear();
// By all its stats, enhancement and quality included.
bool IsStronger(const ItemLiveData_New& item, const ItemLiveData_New& than);
