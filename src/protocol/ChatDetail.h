// How a line of chat was said. SP_Chat::uDetail and SP_CHAT_ITEM::uDetail hold these bits.
#pragma once

#include "protocol/PackedNumber.h"

struct ChatDetail {
    static constexpr PackedNumber Channel{0, 4}; // an enum_ChatType
    static constexpr PackedNumber Speaker{4, 8}; // the number of the speaker's model
    // The NPC number of a boss who comes. Only lines of enum_ChatType::BossNpc_Appear have it, in place of Speaker and
    // all the bits below.
    static constexpr PackedNumber Boss{4, 28};
    enum : uint32_t {
        Received = 1 << 16,    // a whisper to the player; without this bit he whispers himself
        BlockedByMe = 1 << 20, // the whisper didn't arrive, since the player has blocked the other one
        BlocksMe = 1 << 21,    // the whisper didn't arrive, since the other one has blocked the player
        ByVillain = 1 << 22
    };
};
