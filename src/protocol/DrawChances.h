// How likely each outcome of a draw is, where Harvolen_GachaRateInfo says so. The server draws by it, and all windows
// with the chances show it. Tries that succeed or fail have TryTerms.h.
#pragma once

#include "protocol/enums/Shops.h"

#include <cstdint>

enum class DrawnBy {
    Purchase,  // in the cash shop, or with a ticket for the same draw
    Joining,   // of guardians, transforms, zodiac stones and gems: whether a better grade comes out
    Evolution, // of tablets
    Box,       // with random contents
    ClanRaid   // the prey
};
// On the server, whoever draws fills this in; on the client, ShareNow in ui/draws/Listitem_Probablity.cpp does.
struct PossibleOutcome {
    DrawnBy By;
    int Share = 0;      // as the table has it
    int Grade = 0;      // of what comes out; 0 for what its own table lacks
    uint32_t Clock = 0; // the server's
};
// An outcome with twice the share of another one comes twice as often; together they needn't be a whole. Whatever
// changes the chances belongs here.
constexpr int ShareInDraw(const PossibleOutcome& outcome) {
    return outcome.Share;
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
