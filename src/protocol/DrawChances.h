// Where Harvolen_GachaRateInfo has the chances of joining pieces. The server draws by it, and all windows with the
// chances show it.
#pragma once

#include "protocol/enums/Shops.h"

// The group of rows that has the outcomes of joining pieces of this grade. 0: the table has none for this kind.
constexpr int GroupOfJoining(GachaType kind, int grade) {
    switch (kind) {
    case GachaType::SUHO: return 100 + grade;
    case GachaType::TRANSFORM: return 200 + grade;
    case GachaType::ZODIAC: return 300 + grade;
    case GachaType::GEM: return 400 + grade;
    default: return 0;
    }
}
