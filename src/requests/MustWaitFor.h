// For answers that don't say which request they are for: the next one waits until the last one is answered.
#pragma once

#include <cstdint>

// The answer to such a request is missing, and another one couldn't be told from it: tells the player.
bool MustWaitFor(uint16_t request);
