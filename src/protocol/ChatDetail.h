// How a line of chat was said: SP_Chat::uDetail and SP_CHAT_ITEM::uDetail, which are packed.
#pragma once

#include <cstdint>

struct ChatDetail {
    enum : uint32_t {
        Channel = 15,          // bits of the enum_ChatType
        Received = 1 << 16,    // a whisper to the player, not his own
        BlockedByMe = 1 << 20, // a whisper that didn't arrive
        BlocksMe = 1 << 21,    // the same, by the other side's wish
        ByVillain = 1 << 22
    };
    // From this bit on stands the number of the speaker, a byte, or that of the boss who comes, up to the last bit.
    static constexpr int NumberFrom = 4;
};
