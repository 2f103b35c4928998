#include "ui/older/chat/ChattingUIContainer.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/LineLayout.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/rules/OlderChatChannels.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Social.h"
#include "ui/chat/UnreadChat.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/chat/BlockUIContainer.h"

COMPONENT(ChattingUIContainer, Component,
          FIELDS(ChatContainer, RectTransform_Chat, Rows, InputBg, Image_Selected, ChatNameClickedCon, ChatOptionCon,
                 SendSelectContainer, ChatLimitBg, FilterBtn, SendSelectBtn, Text_SendSelect, Text_InputBtn,
                 Text_NormalChatText, Image_Tab, BlockUIContainer),
          ACTIONS(ChatOpen, Close, ClickTab, OptionOpen, FilterBtnClick, OptionConfirm, OptionClose, SendSelectOpen,
                  SendSelectClose, ClickSendSelect, SendChat, ChatCheckRelease, ChatLimitRelease,
                  ChatNameClickedConClose, ClickFriend, ClickParty, ClickBlock, ClickWhisper, ComingSoon, BlockResult))
OPTIONAL(ChattingUIContainer, ComingSoon, BlockResult) // for buttons of layouts
COMPONENT(OlderChatRow, Component, FIELDS(NameArea, Text_Name), ACTIONS(ChatNameClick))
COMPONENT(ListItem_Chatting, OlderChatRow, FIELDS(Text_Chatting), ACTIONS())
COMPONENT(ChatListItem, OlderChatRow, FIELDS(ListItem_Text_Chat), ACTIONS())

enum ChattingTab { Lines, Blocked };

// --- Opening

void ChattingUIContainer::Created() {
    // Only the enter key sends a line, since editing also ends when the player presses something else. Then the field
    // stays open for the next line, until enter is pressed while it's empty.
    InputBg->OnSubmit.Add([this](const std::string& text) {
        SendChat();
        if (!text.empty()) Start(WriteOn());
    });
    InputBg->OnChanged.Add([this](const std::string&) { SetInputBtn(); });
    // The layout gives lines their width, but not their height, which AddChat sets.
    if (const auto lines = RectTransform_Chat->GetComponent<LineLayout>()) lines->SetControlsSize(true, false);
}

Routine ChattingUIContainer::WriteOn() {
    co_await NextFrame();
    if (!IsShown(ChatLimitBg)) InputBg->Focus();
}

// Takes the red dot: whispers are always shown here, and so is mockery, which stands among the lines of Normal.
static void PutOutDot() {
    UnreadChat::Update_Chat_Off({{enum_ChatType::Whisper, true}, {enum_ChatType::Monkey, true}});
}

void ChattingUIContainer::ChatOpen() {
    PutOutDot();
    InputBg->FocusAtEnd();
    ClickTab(Lines);
    Text_NormalChatText->SetText(Words(IsOnCastleMap() ? "UI.Chat.Team" : "UI.Chat.Nomal"));
}
void ChattingUIContainer::Close() {
    PutOutDot();
    UICon::GoOutOfView(Object());
}

void ChattingUIContainer::ClickTab(int tab) {
    const bool isChat = tab == Lines;
    Image_Tab[Lines]->SetActive(isChat);
    Image_Tab[Blocked]->SetActive(!isChat);
    ShowPart(ChatContainer, isChat);
    ShowPart(BlockUIContainer, !isChat);
    if (!isChat) return BlockUIContainer->OpenBlockUserList();
    SendSelect(ChatType);
    SetChatList();
}

// --- The lines

bool ChattingUIContainer::IsLineShown(int key) const {
    const auto line = Game().dicChat.Get(key);
    return line && Game().iChatTypeCheck.Contains(line->iType);
}
void ChattingUIContainer::SetChatList() {
    ChatNameClickedConClose();
    ShowPart(ChatOptionCon, false);
    ListItem_Init();
    List<int> keys = Game().dicChat.Keys();
    std::sort(keys.begin(), keys.end());
    for (int key : keys)
        if (IsLineShown(key)) AddChat(key);
    ShowNewest();
}
// A new line scrolls the list to its end, unless the player has scrolled up to read older lines.
void ChattingUIContainer::ChatProcess(int key) {
    constexpr float AtNewest = 0.02f;
    if (!IsLineShown(key)) return;
    const auto view = RectTransform_Chat->GetComponentInParent<ScrollView>();
    const bool isReading = view && HasMoreThanView() && view->VerticalPosition() > AtNewest;
    AddChat(key);
    if (!isReading) ShowNewest();
}
bool ChattingUIContainer::HasMoreThanView() const {
    const auto view = RectTransform_Chat->GetComponentInParent<ScrollView>();
    return view && RectTransform_Chat->Rectangle()->Height() > view->Object().Rectangle()->Height();
}
void ChattingUIContainer::ShowNewest() {
    if (HasMoreThanView()) RectTransform_Chat->GetComponentInParent<ScrollView>()->SetVerticalPosition(0);
}
void ChattingUIContainer::ListItem_Init() {
    for (int i = 0; i < RectTransform_Chat->ChildCount(); ++i) RectTransform_Chat->Child(i)->SetActive(false);
}

static std::string OnOneLine(const std::string& text) {
    return ReplaceAll(text, " ", "\u00A0");
}
// Lays the area for presses over the writer's name, which stands behind the channel's.
static void CoverName(const ListItem_Chatting& row, const ChatData& line) {
    constexpr float Edge = 4, WhisperedNames = 190; // the space before the line; the width that whispers have for names
    const bool isWhisper = line.iType == ToInt(enum_Chat::Whisper);
    row.Text_Name->SetText(OnOneLine(line.strMsg.substr(0, line.NameAt)));
    row.NameArea->Rectangle()->SetAnchoredPosition({Edge + row.Text_Name->PreferredWidth(), 0});
    row.Text_Name->SetText(isWhisper ? "" : line.strName);
    row.NameArea->Rectangle()->SetWidth(isWhisper ? WhisperedNames : row.Text_Name->PreferredWidth());
}
void ChattingUIContainer::AddChat(int key) {
    constexpr float Margin = 8;
    const auto line = Game().dicChat.Get(key);
    if (!line) return;
    const Ref<SceneObject> object = RectTransform_Chat->Child(0);
    ListItem_Chatting& row = *object->GetComponent<ListItem_Chatting>();
    // the row gets another line, so the menu on its writer closes
    if (row.ChatDicKey == ClickedChatKey) ChatNameClickedConClose();
    row.ChatDicKey = key;
    row.Text_Chatting->SetText(OnOneLine(line->strMsg));
    CoverName(row, *line);
    object->SetActive(true);
    object->SetAsLastSibling();
    RectTransform& list = *RectTransform_Chat->Rectangle();
    list.RebuildNow(); // gives the line its width, from which its height follows
    object->Rectangle()->SetHeight(row.Text_Chatting->PreferredHeight() + Margin);
    list.RebuildNow();
}

// --- Which channels are shown

static void Light(Image& button, bool isOn) {
    button.SetSpriteName(isOn ? "Toggle_On" : "Toggle_Off");
}

void ChattingUIContainer::OptionOpen() {
    SendSelectClose();
    ShowPart(ChatOptionCon, true);
    chosenChannels = {Game().iChatTypeCheck.begin(), Game().iChatTypeCheck.end()};
    for (int i = 0; const ChatLook* each : OlderFilteredChannels())
        Light(*FilterBtn[i++], chosenChannels.contains(ToInt(each->Older->Number)));
}
void ChattingUIContainer::FilterBtnClick(int place) {
    const int channel = ToInt(OlderFilteredChannels()[place]->Older->Number);
    const bool isOn = chosenChannels.erase(channel) == 0;
    if (isOn) chosenChannels.insert(channel);
    Light(*FilterBtn[place], isOn);
}
void ChattingUIContainer::OptionConfirm() {
    for (const ChatLook* each : OlderFilteredChannels()) {
        const int channel = ToInt(each->Older->Number);
        OlderChatChannels::Keep(channel, chosenChannels.contains(channel));
    }
    Game().iChatTypeCheck = OlderChatChannels::Shown();
    SetChatList();
    OptionClose();
}
void ChattingUIContainer::OptionClose() {
    ShowPart(ChatOptionCon, false);
}
