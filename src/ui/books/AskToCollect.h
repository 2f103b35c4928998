// Asks whether an item, or so many of a stack, shall go into a collection for good.
#pragma once

#include <cstdint>
#include <functional>
#include <memory>

class ItemLiveData_New;

enum class Collection { Sets, ItemBook };
void AskToCollect(Collection into, const std::shared_ptr<ItemLiveData_New>& item, int64_t count,
                  std::function<void(bool confirm)> answer);
