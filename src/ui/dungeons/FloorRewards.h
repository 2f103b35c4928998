// Shows the rewards of a floor of the tower, and then the way to the next floor.
#pragma once

struct SP_INFINITYTOWER_RESULT;

namespace FloorRewards {
void ShowSkipped(const SP_INFINITYTOWER_RESULT& floor); // for a floor that was won without a fight
void ShowWon(const SP_INFINITYTOWER_RESULT& floor);
} // namespace FloorRewards
