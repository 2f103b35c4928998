// Keeps track of unread whispers and similar lines. Their channels and the button of the chat get a red dot.
#pragma once

#include "engine/Containers.h"

enum class enum_ChatType : int32_t;

struct UnreadChat {
    // A line has come; it doesn't count as unread if the open chat shows its channel.
    static void Update_Chat(enum_ChatType channel);
    static void Update_Chat_Off(const Dictionary<enum_ChatType, bool>& shown); // the lines of these channels are read
    static bool IsIn(enum_ChatType channel);                                   // whether it has unread lines
};
