// For requests whose answers don't say which request they are for. The next such request must wait until the last one
// is answered.
#pragma once

#include <cstdint>

// True while an answer to this kind of request is missing. The player is then told to wait.
bool MustWaitFor(uint16_t request);
