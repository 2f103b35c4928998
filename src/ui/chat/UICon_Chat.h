// The chat window: the lines that pass the chosen filter, and the field for writing. There is a tab for each filter;
// the player can make some filters himself. The list beside the field says to which channel he writes.
#pragma once

#include "protocol/enums/Social.h"
#include "ui/framework/UICon.h"

class Button;
class ChatCon_InteractUser;
class ChatCon_SettingCon;
class ChatSetting;
class Chat_Hrf_Data;
class CustumChatSetting;
class Dropdown;
class Image;
class InfinitScroll_Chat;
class InputField;
class ListItem_Chat;
class ScrollView;
class Text;

class UICon_Chat : public UICon {
public:
    static constexpr int LimitChatData = 200; // how many lines of each channel are stored

    // --- Opening (UICon_Chat.cpp)
    void Open() override; // closes the window if it is open
    void Close() override;
    void OpenAsWisper(int result, uint32_t unique, const std::string& name); // as GetWhisperUniqueResult
    void Open_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data); // the same as RegistHrf

    // --- The lines (UICon_Chat.cpp)
    void SetChatList();                               // fills the list again, beginning with the newest line
    void AddChatList();                               // a new line has come
    void ClickMainTab(int /*tab*/) { SetChatList(); } // all tabs use the same list with another filter
    void SetListItem(int key, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickListItem(const Ref<ListItem_Chat>& listItem);
    void ClickHrf(const std::string& str_HrfRink); // str_HrfRink: the key of the link
    void ClickOption();                            // opens the settings at the filters
    void ClickCustum();                            // opens the settings at the blocked players
    void ClickSettingCon();                        // leaves the settings

    // --- Filters (UICon_Chat_Filters.cpp)
    // The present filter; never null. It is that of the chosen tab in Dic_ChatSetting, so a change to it holds at once.
    // Before the window was first opened it is the copy in the preferences.
    static const std::shared_ptr<ChatSetting>& S_CurSetting();
    // Reads that copy, which hides only what the player has switched off himself. On a new device nothing is hidden.
    static void SetCurSetting_From_Prefabs();
    static void ShowCurSetting();           // writes the present filter into the log
    CustumChatSetting& Own(int slot) const; // the player's filter with this number, from 0
    void SaveSetting();                     // keeps the player's filters and the present one
    void SetCustumSettingIcon();            // shows the tabs of those that are in use
    void CheckBadge();                      // marks the tabs with unread lines that the present filter hides

    // --- Writing (UICon_Chat_Writing.cpp)
    // The server's answer whether the player can whisper to somebody; result: as in SP_Chat_Whisper.
    void GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name);
    // Adds a link to the line that the player is writing; opens the window if it is closed.
    void RegistHrf(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);
    void RegistHrfCurPosTP();                       // adds a link to the place where the player stands
    void OnOffHyperRinkObj(const std::string& Msg); // shows this link beside the field; without a text there is none
    void RemoveHrefEvent();
    void PocusOn(); // lets the player type
    // The Enter key was pressed while the player isn't typing: lets him type, if no other window covers the field.
    void OnEnter();
    static int enum_ChatType_To_DropDown_SendChatType(enum_ChatType type); // its place in the list beside the field

    // --- Sending (UICon_Chat_Send.cpp). A player who writes too many lines must wait.
    void SendChat();
    void ChatCheckRelease(); // a line isn't counted any more
    void ChatLimitRelease(); // another second of the wait is over
    bool MustWait() const { return iPapering_LimitRemainSec > 0; }

    // --- How the lines of a channel look (UICon_Chat_Colours.cpp)
    static std::string NameOf(enum_ChatType type);      // of the channel, on tabs and in the list beside the field
    static std::string GetChatType(enum_ChatType type); // the name of the channel before its lines
    static std::string StartOfLine(enum_ChatType type); // the same, and the colour of what follows
    static std::string GetRichText(enum_ChatType type, const std::string& Msg);
    static std::string GetUserTalkText(enum_ChatType type, const std::string& Msg);

    Ref<SceneObject> ChatCon; // the list of lines and the field
    Ref<Text> Text_MainTab;
    Ref<InfinitScroll_Chat> InfinitScroll_Chat_;
    Ref<Dropdown> DropDown_ChatType;
    Ref<InputField> Chatting_InputField;
    Ref<SceneObject> ChatLimitBg; // covers the field while the player must wait
    Ref<Text> TextPic_HyperRink_Obj;
    Ref<ChatCon_InteractUser> ChatCon_InteractUser_;
    Ref<ChatCon_SettingCon> ChatCon_SettingCon_;
    Ref<SceneObject> SubTabCon; // the parent of the tabs, which are found by their names
    Ref<Button> Button_Send;
    Ref<SceneObject> Obj_NoLines;

    Dictionary<enum_ChatSetting, Ref<Image>> Dic_ChatSetting_Icon;
    Dictionary<enum_ChatSetting, Ref<SceneObject>> Dic_ChatSetting_Badge;
    Dictionary<enum_ChatSetting, std::shared_ptr<ChatSetting>> Dic_ChatSetting; // the filters of all tabs
    enum_ChatSetting Cur_ChatSetting = enum_ChatSetting::All;                   // the chosen tab

    enum_ChatType CurChatType{}; // the channel to which the player writes
    int Selected_ItemID = 0;     // the key of the line that was pressed
    std::shared_ptr<Chat_Hrf_Data> CurHrf;
    uint32_t uWhisperCharUnique = 0; // whom the player whispers to; 0: nobody is chosen yet
    std::string strWhisperName;

    int iPapering_ChatCnt = 0, iPapering_LimitRemainSec = 0; // lines of late; seconds for which the player must wait

private:
    static std::shared_ptr<ChatSetting> s_CurSetting; // see S_CurSetting, which sets it when it is first called

    void Init();
    void ShowLines(bool lines); // false: shows the settings instead
    void BackToLines();         // closes the settings

    // --- Filters
    void InitTabs();
    void SetButton(enum_ChatSetting preset, const std::string& name);
    void InitFilters();
    void LoadSetting(); // the player's filters, from the preferences
    // Stores the chosen tab and a copy of the present filter.
    static void SetCurSetting_To_Prefabs(enum_ChatSetting chatType);
    void ClickChatType(enum_ChatSetting Type); // the player presses a tab
    std::string TabName(enum_ChatSetting preset) const;
    bool IsDeleted(enum_ChatSetting preset) const; // whether it is a filter of the player that isn't in use
    int GetLastOffIndex() const; // the first of the player's filters that isn't in use; if all are, the last one
    // The tab, or "all" if the player has deleted its filter.
    enum_ChatSetting StillThere(enum_ChatSetting tab) const;
    static bool CheckBadge_New(const ChatSetting& filter); // it shows unread lines that the present filter hides

    // --- Writing
    void InitWriting();
    void ClickSendChatType(enum_ChatType type);
    void KeepChannel(); // the list beside the field shows the channel in use again
    static enum_ChatType DropDown_SendChatType_To_enum_ChatType(int position);
    void SetInputBtn();
    void OnEditEnd(const std::string& msg);
    void Set_After_ChatSend();
    void StartLimit();
    void ShowSecondsToWait();
    static std::string GetChatColor(enum_ChatType type);

    bool IsInit = false, isSubmitted = false;
    Color hintColor; // the usual colour of the hint in the field; it is red while the player must wait
};
