// How likely each outcome of a draw is, where Harvolen_GachaRateInfo says so. The server draws by it, and all windows
// with the chances show it. Tries that succeed or fail have TryTerms.h.
#pragma once

#include "protocol/enums/Shops.h"

// An outcome with twice the share of another one comes twice as often; together they needn't be a whole. Whatever
// changes the chances belongs here.
constexpr int ShareInDraw(int ofTable) {
    return ofTable;
}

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
