// Asks whether an item, or so many of a stack, shall go into a collection for good.
#pragma once

#include "engine/Callback.h"

#include <cstdint>
#include <memory>

class ItemLiveData_New;

enum class Collection { Sets, ItemBook };
void AskToCollect(Collection into, const std::shared_ptr<ItemLiveData_New>& item, int64_t count,
                  Callback<void(bool confirm)> answer);
