// Called when a castle enters another phase of the war. In these phases clans declare war, fight, and set taxes.
#pragma once

namespace CastlePhase {
// Shows or hides the button on the main screen that leads to the castle. isBattleOver also closes the window of the
// battle.
void Show(int castle, bool isWayOffered, bool isBattleOver);
} // namespace CastlePhase
