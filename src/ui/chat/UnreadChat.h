// Whispers and the like that the player hasn't read: their channels have a dot, and so has the chat.
#pragma once

#include "engine/Containers.h"

enum class enum_ChatType : int32_t;

struct UnreadChat {
    static void Update_Chat(enum_ChatType channel); // a line, which the open chat may show at once
    static void Update_Chat_Off(const Dictionary<enum_ChatType, bool>& shown);
    static bool IsIn(enum_ChatType channel);
};
