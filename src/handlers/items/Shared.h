// What the handlers of items and growth reach often.
#pragma once

#include "game/GameMain.h"
#include "handlers/Refusals.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"

// A list out of a record.
template <typename T, int N>
std::vector<T> ListOf(const Array<T, N>& array) {
    return {array.begin(), array.end()};
}
