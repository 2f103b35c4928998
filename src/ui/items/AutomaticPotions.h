// What is said of potions that the character doesn't drink by himself yet.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

// The level from which the character drinks that potion automatically, in red. Empty if it does so already.
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item);
