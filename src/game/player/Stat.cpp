#include "game/player/Stat.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Stat::SetBalanceInfo(const BalanceInfo&, bool) {
    NotBuilt("Stat::SetBalanceInfo");
}
