// The popup on the author of a chat line: friend, party, whisper, block and report. It lies in the chat window, at the
// press; another press beside it closes it.
#pragma once

#include "ui/framework/UICon.h"

class Data_Chat;
class RectTransform;
class Text;

class ChatCon_InteractUser : public UICon {
public:
    using UICon::Open;
    void Open(int ChatDicKey); // not on own lines
    void Close() override;
    void SetText(); // what the buttons say now
    void ClickFriend();
    void ClickParty();
    void ClickWhisper();
    void ClickBlock();
    void ClickReport();

    std::shared_ptr<Data_Chat> _Data; // the pressed line, which the chat may have dropped since

    Ref<Text> Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report;
    Ref<RectTransform> CloseButton; // covers the screen behind it
};
