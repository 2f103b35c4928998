// How a line of chat was said. SP_Chat::uDetail and SP_CHAT_ITEM::uDetail hold these bits.
#pragma once

#include <cstdint>

struct ChatDetail {
    enum : uint32_t {
        Channel = 15,          // the lowest four bits hold the enum_ChatType
        Received = 1 << 16,    // a whisper to the player; without this bit he whispers himself
        BlockedByMe = 1 << 20, // the whisper didn't arrive, since the player has blocked the other one
        BlocksMe = 1 << 21,    // the whisper didn't arrive, since the other one has blocked the player
        ByVillain = 1 << 22
    };
    // From this bit on, one byte holds the speaker's number. News of a boss who comes have the boss's number there,
    // which takes all remaining bits.
    static constexpr int NumberFrom = 4;
};
