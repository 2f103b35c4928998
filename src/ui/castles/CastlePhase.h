// A castle has come to another phase, of those in which clans declare to attack it, fight and set taxes.
#pragma once

namespace CastlePhase {
// The main screen offers the way there, or doesn't any longer. With the battle its own window is over.
void Show(int castle, bool isWayOffered, bool isBattleOver);
} // namespace CastlePhase
