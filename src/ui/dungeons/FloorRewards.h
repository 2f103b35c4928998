// What a floor of the tower or the cave has brought, and the way on from there.
#pragma once

struct SP_INFINITYTOWER_RESULT;

namespace FloorRewards {
void ShowSkipped(const SP_INFINITYTOWER_RESULT& floor); // nobody has fought for it
void ShowWon(const SP_INFINITYTOWER_RESULT& floor);
} // namespace FloorRewards
