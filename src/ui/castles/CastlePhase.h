// Called when a castle enters another phase of the war. In these phases clans declare war, fight, and set taxes.
#pragma once

namespace CastlePhase {
// Updates the main screen and the castle's window. castle: HomeCastle or CastleOfServers. isWayOffered: the main screen
// has a button that leads to the castle.
void Show(int castle, bool isWayOffered);
void CloseBattle(); // closes the window of the battle
} // namespace CastlePhase
