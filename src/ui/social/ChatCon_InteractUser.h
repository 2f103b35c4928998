// The popup about the author of a chat line: friend, party, whisper, block and report. It opens where the player has
// pressed, and a press beside it closes it.
#pragma once

#include "ui/framework/UICon.h"

class Data_Chat;
class RectTransform;
class Text;

class ChatCon_InteractUser : public UICon {
public:
    using UICon::Open;
    void Open(int ChatDicKey); // stays closed for the player's own lines
    void Close() override;
    void SetText(); // updates the texts of the buttons
    void ClickFriend();
    void ClickParty();
    void ClickWhisper();
    void ClickBlock();
    void ClickReport();

    std::shared_ptr<Data_Chat> _Data; // a copy of the pressed line, since the chat may drop it

    Ref<Text> Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report;
    Ref<RectTransform> CloseButton; // covers the screen behind the popup, so that a press there closes it
};
