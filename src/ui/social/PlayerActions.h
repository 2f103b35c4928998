// All that the player can do with another one whom he has pressed. The popups of the chat, of the window of friends and
// of the field each show some of it: the actions that their descriptions name, with the buttons of their layouts.
#pragma once

#include "engine/Ref.h"
#include "engine/Standard.h"

class StrageClass_InteractUser_Base;
class Text;

class PlayerActions {
public:
    void ClickFriend();  // asks for his friendship, takes that back, answers him, or ends the friendship
    void ClickParty();   // invites him, or asks to join his party
    void ClickWhisper(); // opens the chat for words that only he reads, if he is in the game
    void ClickAlert();   // the player hears when he comes into the game, or no longer does
    void ClickBlock();   // the player hears nothing from him, or does so again
    void ClickReport();  // only says that players can't be reported yet

    void SetText(); // updates the buttons, which say what a press does now
    Ref<Text> Text_Friend, Text_Party, Text_Whisper, Text_Alter, Text_Block, Text_Report;
    Ref<Text> Text_SeletedUser; // his name

protected:
    virtual ~PlayerActions() = default;
    virtual void ActionTaken() {} // most popups close after an action

    std::string _CharName;
    uint32_t _ui32_Unique = 0; // see SttrageClass_InteractUser_Alter

private:
    void Take(StrageClass_InteractUser_Base&& action); // does what its button does now
};
