// The player is to whisper to somebody: the chat opens for it, or goes over to it.
#pragma once

#include <cstdint>
#include <string>

namespace Whispers {
void Begin(int result, uint32_t character, const std::string& name); // the server knows him, or says why not
} // namespace Whispers
