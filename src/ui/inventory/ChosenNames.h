// Names the items that a question is about, so that the player sees what he is about to lose.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;

// "푸른 서슬 장검 2개, 짚신 1개": the first few kinds, and how many others there are.
std::string ChosenNames(const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen);
