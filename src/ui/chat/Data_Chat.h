// A chat line as the window manager keeps it, whatever its channel, and how many of each channel there are.
#pragma once

#include "engine/Standard.h"

class Data_Chat {
public:
    int iType = 0;            // enum_ChatType
    int isendOfRecv = 0;      // whispers: 1 received, 0 sent
    int iPcindex = 0;         // the author's look
    bool _IsVillain = false;  // the author carries the mark
    float fChatAddHeight = 0; // of its row in the chat window
    std::string strTime;      // "HH:mm"
    std::string strName;
    std::string strChat;              // in the colour of its channel
    uint32_t ui32CharFieldUnique = 0; // the author's character; 0 without one
    uint32_t _ui32HrfUnique = 0;      // the link in it; 0 without one

    // --- The keys of the stored lines by channel, the oldest first
    static int Data_Chat_KeyNum; // of the next line
    static void OnAddChatType(int i32Type, int NewChatKey);
    static int OnDequeChatType(int i32Type); // takes the oldest; -1 without any
    static int GetCount_ChatType(int i32Type);
};
