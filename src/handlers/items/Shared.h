// Functions that the handlers of items and growth share.
#pragma once

#include "game/GameMain.h"
#include "handlers/Refusals.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"

// Copies a fixed array of a packet into a vector.
template <typename T, int N>
std::vector<T> ListOf(const Array<T, N>& array) {
    return {array.begin(), array.end()};
}
