// Starts a whisper: the chat opens, or an open chat switches to it.
#pragma once

#include <cstdint>
#include <string>

namespace Whispers {
// result: 0, or the reason why the player can't whisper to this character
void Begin(int result, uint32_t character, const std::string& name);
} // namespace Whispers
