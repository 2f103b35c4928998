// Starts a whisper: the chat opens, or an open chat switches to it.
#pragma once

#include <cstdint>
#include <string>

namespace Whispers {
// result: as in SP_Chat_Whisper
void Begin(int result, uint32_t character, const std::string& name);
} // namespace Whispers
