// Asks the player whether he wants to put an item, or part of a stack, into a collection. He can't get it back.
#pragma once

#include "engine/Callback.h"

#include <cstdint>
#include <memory>

class ItemLiveData_New;

enum class Collection { Sets, ItemBook };
void AskToCollect(Collection into, const std::shared_ptr<ItemLiveData_New>& item, int64_t count,
                  Callback<void(bool confirm)> answer);
