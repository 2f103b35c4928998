// Whom the siege of a castle lets the player strike.
#pragma once

#include <string>

class Clickable;

namespace SiegeRules {
bool IsOwnSide(const Clickable& who); // of the siege on the map of a castle, else of the player's faction
// Why a character on the map of a castle can't be struck, as the key of the message; empty when it can.
std::string WhyNotStrike(const Clickable& who);
} // namespace SiegeRules
