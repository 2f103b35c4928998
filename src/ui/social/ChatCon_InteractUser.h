// The popup on the author of a chat line: friend, party, whisper, block and report.
#pragma once

#include "ui/framework/UICon.h"

class ChatCon_InteractUser : public UICon {
public:
    using UICon::Open;
    void Open(int ChatDicKey); // not on own lines
    void SetText();            // what the buttons say now
};
