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
    void ClickTab(int tab); // 0 the lines, else the blocked players

    // --- The history, which grows while there is no window, too (ChattingUIContainer_History.cpp)
    static void ChatDataAdd(int type, const std::string& Msg, const std::string& name, uint32_t unique); // enum_Chat

    // --- The lines
    void SetChatList();
    void ChatProcess(int key); // of a line that has just come
    void AddChat(int key);
    void ListItem_Init();

    // --- Which channels are shown. What the player chooses counts once he confirms it.
    void OptionOpen();
    void FilterBtnClick(int iType); // a channel, from 1
    void OptionConfirm();
    void OptionClose();

    // --- Who is to read it (ChattingUIContainer_Send.cpp)
    void SendSelectOpen();
    void SendSelectClose();
    void ClickSendSelect(int type); // an enum_Chat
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
    void PlaceNameMenu(const RectTransform& name);
    void BlockNameClickedConClose(); // the one of the blocked players
    void ClickFriend();
    void ClickParty();
    void ClickBlock();
    void ClickWhisper();

    Ref<SceneObject> ChatContainer, RectTransform_Chat;
    List<Ref<ListItem_Chatting>> Rows; // the oldest shows the next line
    Ref<InputField> InputBg;
    Ref<SceneObject> Image_Selected, ChatNameClickedCon, ChatOptionCon, SendSelectContainer, ChatLimitBg;
    List<Ref<Image>> FilterBtn;     // of the channels from 1
    List<Ref<Image>> SendSelectBtn; // by Receivers
    Ref<Text> Text_SendSelect, Text_InputBtn, Text_NormalChatText;
    List<Ref<SceneObject>> Image_Tab;
    Ref<::BlockUIContainer> BlockUIContainer;

    int ClickedChatKey = -1;
    uint32_t uWhisperCharUnique = 0; // 0 nobody
    std::string strWhisperName;
    enum_Chat ChatType{};

    // --- What slows writers down; the defines can change it
    int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0; // lines that count; seconds that he still has to wait
    int iAllChat_LimitLv = 100;                              // for writing to all
    int iPapering_LimitCnt = 6, iPapering_LimitSec = 60;     // so many lines, and the wait that follows
    float fPapering_ReleaseTime = 5;                         // seconds after which a line counts no more

    ChattingUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    static const std::array<enum_Chat, 6> Receivers;
    std::set<int> chosenChannels; // while the player chooses
    bool IsShownChannel(int key) const;
    bool CanReach(enum_Chat type) const; // not a party or clan that the player has left
    std::string ClickedName() const;     // empty when the line is gone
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
    Ref<SceneObject> NameArea; // lies over the name in the line, to be pressed
    Ref<Text> Text_Name;

    ListItem_Chatting() : Component(Steps::None) {}
};
