// The chat window: the lines that pass the chosen filter, and the field to write one. A tab stands for each filter; up
// to three are the player's own. What is written goes to the channel that the list beside the field names; the tab of a
// channel chooses that one.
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
    // --- Opening (UICon_Chat.cpp)
    void Open() override; // closes it when it is open
    void Close() override;
    void OpenAsWisper(int result, uint32_t unique, const std::string& name);
    void Open_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data);

    // --- The lines (UICon_Chat.cpp)
    void SetChatList();                               // anew, from the newest
    void AddChatList();                               // a line has come
    void ClickMainTab(int /*tab*/) { SetChatList(); } // all tabs have the same list, filtered
    void SetListItem(int key, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void ClickListItem(const Ref<ListItem_Chat>& listItem);
    void ClickHrf(const std::string& str_HrfRink); // a link, by its key
    void ClickOption();                            // the settings: filters
    void ClickCustum();                            // the settings: blocked players
    void ClickSettingCon();                        // back to the lines

    // --- Filters (UICon_Chat_Filters.cpp)
    void ClickChatType(enum_ChatSetting Type);
    void SetCustumSettingIcon();
    bool IsDeleted(enum_ChatSetting preset) const; // one of the player's own filters
    int GetLastOffIndex() const; // the first of the player's own filters that isn't in use; the last when all are
    void LoadSetting();
    void SaveSetting();
    CustumChatSetting& Own(int slot) const; // the player's own filter of that place, from 0
    void CheckBadge_New();                  // marks tabs whose channels have new lines that aren't shown
    void CheckBadge() { CheckBadge_New(); } // the same
    static const std::shared_ptr<ChatSetting>& S_CurSetting();       // the filter in use, never none
    static void SetCurSetting_From_Prefabs();                        // takes the one that the device has kept
    static void SetCurSetting_To_Prefabs(enum_ChatSetting chatType); // lets it keep this one, and of which tab it is
    static void ShowCurSetting();                                    // in the log

    // --- Writing (UICon_Chat_Writing.cpp)
    bool IsInParty() const;
    bool IsInClan() const;
    void ClickSendChatType(enum_ChatType type);
    void SetInputBtn();
    // Whom the player wants to whisper to: 0 he is there, 1 he isn't, else the number of a refusal.
    void GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name);
    void RegistHrf(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data); // puts a link into what the player writes
    void RegistHrfCurPosTP();                                            // one to where the player stands
    void OnOffHyperRinkObj(bool IsOn, const std::string& Msg);
    void RemoveHrefEvent() { OnOffHyperRinkObj(false, ""); }
    void PocusOn();               // lets the player write
    void OnEnter() { PocusOn(); } // the key outside the field, which itself sends what is written
    void OnEditEnd(const std::string& msg);
    static enum_ChatType DropDown_SendChatType_To_enum_ChatType(int position);
    static int enum_ChatType_To_DropDown_SendChatType(enum_ChatType type);

    // --- Sending (UICon_Chat_Send.cpp). Who writes too much has to wait.
    void SendChat();
    void Set_After_ChatSend();
    void ChatCheckRelease();
    void ChatLimitRelease();

    // --- How the lines of a channel look (UICon_Chat_Colours.cpp)
    static std::string GetChatColor(enum_ChatType type);
    static std::string GetChatType(enum_ChatType type); // its tag
    static std::string GetRichText(enum_ChatType type, const std::string& Msg);
    static std::string GetUserTalkText(enum_ChatType type, const std::string& Msg);
    static constexpr int LimitChatData = 200; // lines of one channel

    Ref<SceneObject> ChatCon; // the lines and the field
    Ref<Text> Text_MainTab;
    Ref<InfinitScroll_Chat> InfinitScroll_Chat_;
    Ref<Dropdown> DropDown_ChatType;
    Ref<InputField> Chatting_InputField;
    Ref<SceneObject> ChatLimitBg; // lies over the field while sending is blocked
    Ref<Text> TextPic_HyperRink_Obj;
    Ref<ChatCon_InteractUser> ChatCon_InteractUser_;
    Ref<ChatCon_SettingCon> ChatCon_SettingCon_;
    Ref<ScrollView> SubTabScroll;
    Ref<SceneObject> SubTabCon; // holds the tabs, by their names
    Ref<Button> Button_Send;
    Ref<SceneObject> Obj_NoLines;

    Dictionary<enum_ChatSetting, Ref<Image>> Dic_ChatSetting_Icon;
    Dictionary<enum_ChatSetting, Ref<SceneObject>> Dic_ChatSetting_Badge;
    Dictionary<enum_ChatSetting, std::shared_ptr<ChatSetting>> Dic_ChatSetting;
    enum_ChatSetting Cur_ChatSetting = enum_ChatSetting::All;
    static std::shared_ptr<ChatSetting> s_CurSetting; // none until somebody asks S_CurSetting

    enum_ChatType CurChatType{}; // where to it is written
    int Selected_ItemID = 0;     // the line that was pressed
    std::shared_ptr<Chat_Hrf_Data> CurHrf;
    uint32_t uWhisperCharUnique = 0; // 0: nobody yet
    std::string strWhisperName;

    int iPapering_ChatCnt = 0, iPapering_LimitCnt = 6;         // lines of the last seconds, and the most
    float fPapering_ReleaseTime = 5;                           // seconds until one counts no longer
    int iPapering_LimitSec = 60, iPapering_LimitRemainSec = 0; // of the wait

private:
    void Init();
    void InitTabs();
    void InitFilters();
    void InitWriting();
    void SetButton(enum_ChatSetting preset, const std::string& name);
    std::string TabName(enum_ChatSetting preset) const;
    void ReadTab(enum_ChatSetting Type);
    void KeepChannel(); // the list goes back to the channel in use
    void StartLimit();
    void ShowLines(bool lines); // or the settings in their place

    bool IsInit = false, isSubmitted = false;
    Color hintColor;                             // of the field, which turns red while sending is blocked
    std::optional<enum_ChatSetting> shownBefore; // a whisper; it comes back when the window closes
};
