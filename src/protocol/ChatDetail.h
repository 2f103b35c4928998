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
    // A number stands from this bit on: that of the speaker, in one byte, or in news of a boss who comes the boss's,
    // which takes all the rest.
    static constexpr int NumberFrom = 4;
};
