// From how many tiles away each class strikes. Clients come so near, and the server lets them strike from there.
#pragma once

#include "protocol/enums/Combat.h"

constexpr int AttackReach(PCJob job) {
    switch (job) {
    case PCJob::Archer:
    case PCJob::Gunner: return 4;
    case PCJob::Magician:
    case PCJob::Monk:
    case PCJob::Doctor: return 3;
    default: return 2;
    }
}
