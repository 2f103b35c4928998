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
enum class enum_ChatType : int32_t;

class ChattingUIContainer : public Component {
public:
    void ChatOpen();
    void Close();
    void ClickTab(int tab); // 0: the chat's lines; 1: the blocked players

    // --- The history, which grows even while the window is closed (ChattingUIContainer_History.cpp)
    // Adds a line. name: the writer's, or empty; unique: his character, 0 for none. A whisper that the player has sent
    // (isReceived is false) names its receiver instead. Lines of channels that the player has hidden aren't kept, so
    // they don't come back with the channel.
    static void ChatDataAdd(enum_Chat type, const std::string& Msg, const std::string& name, uint32_t unique,
                            bool isReceived = true);
    // The same for a line of the newer chat, which numbers its channels otherwise.
    static void AddLine(enum_ChatType channel, const std::string& Msg, const std::string& name, uint32_t unique,
                        bool isReceived);

    // --- The lines. A key is a line's number in the history
    void SetChatList();        // shows all lines anew
    void ChatProcess(int key); // a new line has come
    void AddChat(int key);     // puts the line at the end of the list
    void ListItem_Init();      // empties the list

    // --- Which channels are shown. What the player chooses counts once he confirms it.
    void OptionOpen();
    void FilterBtnClick(int place); // counted from 0 in OlderFilteredChannels (game/texts/ChatLooks.h)
    void OptionConfirm();
    void OptionClose();

    // --- Choosing who receives a line (ChattingUIContainer_Send.cpp)
    void SendSelectOpen();
    void SendSelectClose();
    bool bSendSelectContainer() const; // true while the receivers are offered
    void ClickSendSelect(int place);   // the player chooses one of OlderSendChannels
    void SendSelect(enum_Chat Type);   // from now on, lines go there; the player is told if he can't write to them
    void SetInputBtn();                // writes the hint in the empty field and the words of the button
    void NoneWhisperUser();            // forgets who receives whispers, so that the next line is a name again
    // The server has looked for the player to whisper to. result: a value of SP_Chat_Whisper.
    void GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name);

    // --- Sending
    void SendChat();         // sends what stands in the field: a line, an operator's order, or a name to whisper to
    void ChatCheckRelease(); // some seconds after a line: it no longer counts as recent
    void ChatLimitRelease(); // each second while the player has to wait

    // --- The menu on the writer of a line (ChattingUIContainer_Names.cpp)
    void ClickChatName(int ChatDicKey); // opens the menu, unless the player has written the line himself
    void ChatNameClickedConOn(int key);
    void ChatNameClickedConClose();
    bool bChatNameClickedCon() const; // true while the menu is open
    void PlaceNameMenu(const RectTransform& name);
    void ClickFriend();
    void ClickParty();
    void ClickBlock();
    void ClickWhisper();

    // --- Words for layouts
    void ComingSoon();                            // says that something is being prepared
    void BlockResult(const std::string& strName); // says that a player is blocked, and where he can be released

    Ref<SceneObject> ChatContainer, RectTransform_Chat; // RectTransform_Chat holds the rows, the oldest line first
    List<Ref<ListItem_Chatting>> Rows;                  // when a new line comes, the row with the oldest line shows it
    Ref<InputField> InputBg;
    Ref<SceneObject> Image_Selected, ChatNameClickedCon, ChatOptionCon, SendSelectContainer, ChatLimitBg;
    List<Ref<Image>> FilterBtn;     // one for each channel that can be hidden, in their order
    List<Ref<Image>> SendSelectBtn; // one for each kind of receivers, in their order
    Ref<Text> Text_SendSelect, Text_InputBtn, Text_NormalChatText;
    List<Ref<SceneObject>> Image_Tab;
    Ref<::BlockUIContainer> BlockUIContainer;

    int ClickedChatKey = -1;         // the line whose writer the menu is about; -1: none
    uint32_t uWhisperCharUnique = 0; // who receives whispers; 0: nobody
    std::string strWhisperName;
    enum_Chat ChatType{}; // where the next line goes

    // --- The limit for players who write too fast (ChatLimits)
    int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0; // recent lines; seconds left to wait

    ChattingUIContainer() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    std::set<int> chosenChannels;         // the player's choice until he confirms it
    bool IsLineShown(int key) const;      // whether the player wants to see the channel of this line
    static bool CanReach(enum_Chat type); // whether the player can write to them now
    std::string ClickedName() const;      // who wrote the chosen line; empty when the line is gone
    bool HasMoreThanView() const;
    void ShowNewest();
    Routine WriteOn();
    void StartLimit();
    void SendLine();
};

// A row for a line.
class OlderChatRow : public Component {
public:
    virtual void ChatNameClick(); // opens the menu on the writer

    int ChatDicKey = 0;        // the line's number in the history
    Ref<SceneObject> NameArea; // lies over the writer's name, so that it can be pressed
    Ref<Text> Text_Name;

protected:
    OlderChatRow() : Component(Steps::None) {}
};

class ListItem_Chatting : public OlderChatRow {
public:
    Ref<Text> Text_Chatting;
};

// For templates that show lines elsewhere. Here, whispers have no menu.
class ChatListItem : public OlderChatRow {
public:
    void ChatNameClick() override;

    Ref<Text> ListItem_Text_Chat;
};
