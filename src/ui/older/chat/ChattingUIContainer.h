// The older chat window: the lines of the channels that the player wants to see, a field to write into, and the list of
// blocked players. Who writes too fast has to wait.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class BlockUIContainer;
class Image;
class InputField;
class ListItem_Chatting;
class RectTransform;
class Text;
enum class enum_Chat : int32_t;

class ChattingUIContainer : public Component {
public:
    void ChatOpen();
    void Close();
    void ClickTab(int tab); // 0: the chat's lines; 1: the blocked players

    // --- The history, which grows even while the window is closed (ChattingUIContainer_History.cpp)
    static void ChatDataAdd(int type, const std::string& Msg, const std::string& name, uint32_t unique); // enum_Chat

    // --- The lines
    void SetChatList();
    void ChatProcess(int key); // a new line has come; key: its number in the history
    void AddChat(int key);
    void ListItem_Init();

    // --- Which channels are shown. What the player chooses counts once he confirms it.
    void OptionOpen();
    void FilterBtnClick(int iType); // iType: a channel, counted from 1
    void OptionConfirm();
    void OptionClose();

    // --- Choosing who receives a line (ChattingUIContainer_Send.cpp)
    void SendSelectOpen();
    void SendSelectClose();
    bool bSendSelectContainer() const; // true while the receivers are offered
    void ClickSendSelect(int type);    // type: an enum_Chat
    void SendSelect(enum_Chat Type);
    void SetInputBtn();
    void NoneWhisperUser();
    void GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name);

    // --- Sending
    void SendChat();
    void ChatCheckRelease();
    void ChatLimitRelease();

    // --- The menu on the writer of a line (ChattingUIContainer_Names.cpp)
    void ClickChatName(int ChatDicKey);
    void ChatNameClickedConOn(int key);
    void ChatNameClickedConClose();
    bool bChatNameClickedCon() const; // true while the menu is open
    void PlaceNameMenu(const RectTransform& name);
    void ClickFriend();
    void ClickParty();
    void ClickBlock();
    void ClickWhisper();

    Ref<SceneObject> ChatContainer, RectTransform_Chat;
    List<Ref<ListItem_Chatting>> Rows; // when a new line comes, the row with the oldest line shows it
    Ref<InputField> InputBg;
    Ref<SceneObject> Image_Selected, ChatNameClickedCon, ChatOptionCon, SendSelectContainer, ChatLimitBg;
    List<Ref<Image>> FilterBtn;     // one for each channel, in their order
    List<Ref<Image>> SendSelectBtn; // in the order of Receivers
    Ref<Text> Text_SendSelect, Text_InputBtn, Text_NormalChatText;
    List<Ref<SceneObject>> Image_Tab;
    Ref<::BlockUIContainer> BlockUIContainer;

    int ClickedChatKey = -1;
    uint32_t uWhisperCharUnique = 0; // who receives whispers; 0: nobody
    std::string strWhisperName;
    enum_Chat ChatType{};

    // --- The limit for players who write too fast (ChatLimits)
    int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0; // recent lines; seconds left to wait

    ChattingUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    static const std::array<enum_Chat, 6> Receivers;
    std::set<int> chosenChannels;        // the player's choice until he confirms it
    bool IsLineShown(int key) const;     // whether the player wants to see the channel of this line
    bool CanReach(enum_Chat type) const; // false for a party or clan if the player is in none
    std::string ClickedName() const;     // who wrote the chosen line; empty when the line is gone
    bool HasMoreThanView() const;
    void ShowNewest();
    Routine WriteOn();
    void StartLimit();
    void SendLine();
};

// A line.
class ListItem_Chatting : public Component {
public:
    void ChatNameClick();

    int ChatDicKey = 0;
    Ref<Text> Text_Chatting;
    Ref<SceneObject> NameArea; // lies over the writer's name, so that it can be pressed
    Ref<Text> Text_Name;

    ListItem_Chatting() : Component(Steps::None) {}
};
