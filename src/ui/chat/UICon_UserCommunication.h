// The popup on another player outside the chat, such as on a row of the friend window: friend, party, whisper, block,
// report and alert. A press beside it closes it.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;
enum class PartyChance;

class UICon_UserCommunication : public Component {
public:
    void Open(uint32_t charUnique, const std::string& Name); // not on the player itself
    void Close();
    void SetText(); // what the buttons say now
    void ClickFriend();
    void ClickParty();
    void ClickWhisper(); // a letter, to a friend who is away
    void ClickBlock();
    void ClickReport();
    void ClickAlert();

    Ref<SceneObject> _obj_CommunicationUser; // the body
    Ref<RectTransform> CloseButton;          // covers the screen behind it
    Ref<Text> Text_SeletedUser, Text_Friend, Text_Party, Text_Whisper, Text_Block, Text_Report, Text_Alter;
    uint32_t _ui32CharUnique = 0;
    std::string _CharName;

    UICon_UserCommunication() : Component(Steps::None) {}

private:
    PartyChance Party() const;
    bool IsFriendAway() const;
};
