/*
 * Opens and closes the chat window, fills its rows and reacts to presses on lines and links. The
 * first Open or Close runs Init, which prepares tabs, filters and writing. Open then chooses the
 * tab, and with it the filter, before it fills the list. A row holds just the key of its line:
 * SetListItem and the popup for an author start from this key, and the line itself stays in
 * UIManager's dic_ChatData. Settings and lines take turns in one place, which ShowLines switches.
 */
#include "ui/chat/UICon_Chat.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/ListItem_Chat.h"
#include "ui/framework/InfinitScroll_Chat.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/social/ChatCon_InteractUser.h"
#include "ui/social/ChatCon_SettingCon.h"

COMPONENT(UICon_Chat, UICon,
          FIELDS(ChatCon, Text_MainTab, InfinitScroll_Chat_, DropDown_ChatType, Chatting_InputField, ChatLimitBg,
                 TextPic_HyperRink_Obj, ChatCon_InteractUser_, ChatCon_SettingCon_, SubTabCon, Button_Send,
                 Obj_NoLines),
          ACTIONS(ClickMainTab, ClickOption, ClickCustum, ClickSettingCon, RegistHrfCurPosTP, RemoveHrefEvent, SendChat,
                  ChatCheckRelease, ChatLimitRelease, Close))
OPTIONAL(UICon_Chat, ClickMainTab) // for layouts with main tabs; the usual one only has those of the filters

static const bool chatHasDots = WindowKinds::RefreshesWith<UICon_Chat>(Refresh::Badges, enum_UICon::UICon_Chat,
                                                                       [](UICon_Chat& window) { window.CheckBadge(); });

// Updates the buttons that the popup for an author offers.
static const bool offersToSpeaker = WindowKinds::RefreshesWith<UICon_Chat>(
    {Refresh::People, Refresh::Party}, enum_UICon::UICon_Chat, [](UICon_Chat& window) {
        if (IsShown(window.ChatCon_InteractUser_)) window.ChatCon_InteractUser_->SetText();
    });

void UICon_Chat::Init() {
    IsInit = true;
    InfinitScroll_Chat_->WhenEmpty = Obj_NoLines;
    // The tabs come before the filters, because InitFilters ends by hiding the tabs of unused
    // filters and needs their icons for that.
    InitTabs();
    InitFilters();
    InitWriting();
}

void UICon_Chat::Open() {
    if (Object().ActiveInHierarchy()) return Close();
    if (!IsInit) Init();
    Log::Info("Cur_ChatSetting : {}", EnumName(Cur_ChatSetting));
    BackToLines(); // it may have been closed from its settings
    ClickChatType(StillThere(Cur_ChatSetting));
    UICon::Open();
    UIManager::instance->CloseOthersAtLeft(enum_UICon::UICon_Chat);
    // ClickChatType leaves early if the tab is that of a party or clan and the player is in none.
    // The list is filled here in that case too.
    SetChatList();
    // CheckBadge does nothing while the window is inactive, so it has to follow UICon::Open.
    CheckBadge();
}

void UICon_Chat::Close() {
    if (!IsInit) Init();
    Chatting_InputField->SetText("");
    if (ChatCon_SettingCon_) ChatCon_SettingCon_->Close();
    if (ChatCon_InteractUser_) ChatCon_InteractUser_->Close();
    UICon::Close();
}

void UICon_Chat::OpenAsWisper(int result, uint32_t unique, const std::string& name) {
    // Open would close a window that is already open, hence the check. It also runs Init, so the
    // list of channels has its handler before the answer below changes its value.
    if (!Object().ActiveInHierarchy()) Open();
    GetWhisperUniqueResult(result, unique, name);
}
void UICon_Chat::Open_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data) {
    RegistHrf(chat_Hrf_Data); // what the player has already typed stays
}

// --- The lines

void UICon_Chat::SetChatList() {
    InfinitScroll_Chat_->SetChatList();
}

// Added once at the start of the program. It looks for the window anew with each line; if none is
// open, nothing is lost, since the next Open fills the whole list.
static const int newLinesJoin = ChatLines::LineCame.Add([](int, enum_ChatType) {
    if (const auto chat = Opened<UICon_Chat>(enum_UICon::UICon_Chat)) chat->AddChatList();
});
void UICon_Chat::AddChatList() {
    ScrollView& scroll = *InfinitScroll_Chat_->ScrollRect;
    // The list stands still while the row is added and then gets its old speed back, so a scroll
    // that the player has begun goes on.
    const auto velocity = scroll.Velocity();
    scroll.SetVelocity({});
    InfinitScroll_Chat_->AddChat();
    scroll.SetVelocity(velocity);
}

void UICon_Chat::SetListItem(int key, const Ref<ListItem>& listItem, bool bData, int /*type*/) {
    const std::shared_ptr<Data_Chat> line = UIManager::instance->dic_ChatData.Get(key);
    if (!line) return;
    ListItem_Chat& row = *listItem.As<ListItem_Chat>();
    // The key is set even if bData is false and the texts stay as they are, because ClickListItem
    // reads it to know which line was pressed.
    row.DataKey = key;
    if (!bData) return;
    const enum_ChatType type = line->iType;
    // A received whisper has "<<" before the name, a sent one ">>"; other channels have no sign.
    const char* way = type != enum_ChatType::Whisper ? "" : line->isendOfRecv == Data_Chat::Received ? "<<" : ">>";
    row.Text_CharName->SetText(way + GetRichText(type, line->WriterName()));
    row.SetVillain(line->_IsVillain);
    WriteText(row.Text_Time, line->strTime);
    const std::string link = line->LinkText();
    // The stored text has its colour already; the second one holds where markup in the text has ended the first.
    row.SetChat(link.empty() ? GetRichText(type, GetUserTalkText(type, line->strChat))
                             : GetChatType(type) + link + "\t" + line->strChat,
                !link.empty());
    row.SetHeight(line->fChatAddHeight);
}

void UICon_Chat::ClickListItem(const Ref<SceneObject>& listItem) {
    ClickListItem(listItem->GetComponent<ListItem_Chat>());
}
void UICon_Chat::ClickListItem(const Ref<ListItem_Chat>& listItem) {
    Selected_ItemID = listItem->DataKey;
    if (ChatCon_InteractUser_) ChatCon_InteractUser_->Open(Selected_ItemID);
}

void UICon_Chat::ClickHrf(const std::string& str_HrfRink) {
    Log::Info("{}", str_HrfRink);
    // BaseKey stands for the link that the player is just adding to his own line. CurHrf is null
    // if there is none, and then the press does nothing.
    const std::shared_ptr<Chat_Hrf_Data> link =
        str_HrfRink == Chat_Hrf_Data::BaseKey ? CurHrf : Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager(str_HrfRink);
    if (link) link->ClickLink();
}

// --- The settings take the place of the lines.

void UICon_Chat::ShowLines(bool lines) {
    ShowPart(ChatCon, lines);
    WriteText(Text_MainTab, lines ? TabName(Cur_ChatSetting) : Words("UICon_Chat.ShowLines.Settings"));
}
void UICon_Chat::ClickOption() {
    // Without a settings panel in the layout the lines must stay, or the window would be left with
    // neither.
    if (!ChatCon_SettingCon_) return;
    ShowLines(false);
    ChatCon_SettingCon_->Open(ChatCon_SettingCon::ChatFilter);
}
void UICon_Chat::ClickCustum() {
    if (!ChatCon_SettingCon_) return;
    ShowLines(false);
    ChatCon_SettingCon_->Open(ChatCon_SettingCon::BlockList);
}
void UICon_Chat::BackToLines() {
    if (IsShown(ChatCon_SettingCon_)) ChatCon_SettingCon_->Close();
    ShowLines(true);
}
void UICon_Chat::ClickSettingCon() {
    BackToLines();
    // Fills the list even if ClickChatType below refuses the tab and returns before its own call.
    SetChatList();
    ClickChatType(StillThere(Cur_ChatSetting)); // the player may have deleted the chosen filter in the settings
}
