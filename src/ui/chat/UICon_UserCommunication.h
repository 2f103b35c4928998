// A popup for another player, opened outside the chat, for example from the friend window. Its buttons are: friend,
// party, whisper, block, report, and alert. A press beside the popup closes it.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;
enum class PartyChance;

class UICon_UserCommunication : public Component {
public:
    void Open(uint32_t charUnique, const std::string& Name); // does nothing for the player's own character
    void Close();
    void SetText(); // updates the texts of the buttons
    void ClickFriend();
    void ClickParty();
    void ClickWhisper(); // writes a letter if a friend isn't in the game
    void ClickBlock();
    void ClickReport();
    void ClickAlert();

    Ref<SceneObject> _obj_CommunicationUser; // the popup itself
    Ref<RectTransform> CloseButton;          // covers the screen behind the popup
    Ref<Text> Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report, Text_Alter;
    uint32_t _ui32CharUnique = 0;
    std::string _CharName;

    UICon_UserCommunication() : Component(Steps::None) {}

private:
    PartyChance Party() const;
    bool IsFriendAway() const;
};
