// What players do with a finger or a key. The Onlooker notes each press by a name for readers.
#pragma once

#include "engine/Math.h"

namespace Finger {
void Press(Vector2 point, const std::string& name);
// Presses what a script's word names. False if it is covered or out of view: then the press would hit the field, and
// the character would walk there.
bool PressSeen(const std::string& word, const std::string& name);
bool LeaveWindow(); // by the back key, also the question whether to quit; false if none is open
} // namespace Finger
