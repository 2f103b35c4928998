// Receives chat lines, measures and stores them, and selects those that pass the player's filter.
#include "ui/framework/ChatLines.h"

#include "engine/Log.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "ui/chat/ChatSetting.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/Data_Chat.h"
#include "ui/chat/MiniChattingUIContainer.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/social/UICon_Confirm_CharSelect.h"

void ChatLines::UIOpen_Chat_Wisper(int result, uint32_t unique, const std::string& name) {
    Launch<::UICon_Chat>(enum_UICon::UICon_Chat,
                         [=](::UICon_Chat& window) { window.OpenAsWisper(result, unique, name); });
}
void ChatLines::UIOpen_Chat_HrefLink(const std::shared_ptr<Chat_Hrf_Data>& chat_Hrf_Data) {
    Launch<::UICon_Chat>(enum_UICon::UICon_Chat, [=](::UICon_Chat& window) { window.Open_HrefLink(chat_Hrf_Data); });
}
void ChatLines::UIOpen_CharSelect(uint32_t unique) {
    Launch<::UICon_Confirm_CharSelect>(enum_UICon::UICon_Confirm_CharSelect,
                                       [=](::UICon_Confirm_CharSelect& window) { window.Open(unique); });
}

// --- Measuring

namespace {
// Overwrites the ruler's text, so the label must not be one that the player reads. Without a ruler
// the height is 0, and the line is stored with the room for head and rim alone.
float HeightOf(const Ref<Text>& ruler, const std::string& text) {
    if (!ruler) return 0;
    ruler->SetText(text);
    return ruler->PreferredHeight();
}

// The text is measured with its link and a tab in front, as the link takes up room too and may
// cause another line break. The stored line itself is passed on unchanged.
void MeasureAndStore(const Ref<UIManager>& manager, const str_AddChatData& line) {
    std::string link = Chat_Hrf_Data::ScreenStringOf(line.hrefDatakey);
    if (!link.empty()) link += "\t";
    const float whole =
        HeightOf(manager->Text_ChatHeightSurvey, UICon_Chat::GetUserTalkText(line.i32type, link + line.chat));
    Guarded("storing a chat line", [&] { manager->AddChatData(line, whole); });
}

// Stores a few lines every two frames, so that many lines at once don't slow the game down.
Routine _AddChatData(Ref<UIManager> manager) {
    constexpr int AtOnce = 8;
    List<str_AddChatData>& queue = manager->_Queue_AddChatData;
    // The two frames pass before each batch, the first one included. 20 waiting lines are stored
    // as 8, 8 and 4, over six frames. Lines that come meanwhile join the end and are handled by
    // the same run.
    while (!queue.Empty()) {
        co_await NextFrame();
        co_await NextFrame();
        for (int i = 0; i < AtOnce && !queue.Empty(); ++i) {
            // A copy, since the entry is removed from the queue before the line is measured and
            // stored.
            const str_AddChatData line = queue.First();
            queue.RemoveAt(0);
            MeasureAndStore(manager, line);
        }
    }
}
} // namespace

void ChatLines::AddChatData(const str_AddChatData& line) {
    // The line must be in the queue before the routine starts, because the routine ends as soon as
    // it finds the queue empty. Only one routine runs at a time, which keeps the lines in the
    // order of their arrival.
    _Queue_AddChatData.Add(line);
    // Run by Game(), as the window manager is hidden between scenes and its routines would stop.
    if (!_Ie_Queueed_AddChat.IsRunning()) Game().Start(_Ie_Queueed_AddChat, _AddChatData(UIManager::instance));
}

// --- Storing

static std::shared_ptr<Data_Chat> KeptLine(const str_AddChatData& line, float height) {
    constexpr float HeadAndRim = 60; // height of the name above the text, and of the margins
    auto kept = std::make_shared<Data_Chat>();
    kept->iType = line.i32type;
    kept->isendOfRecv = line.iSendOrRecv;
    kept->iPcindex = line.i32pcindex;
    kept->_IsVillain = line._IsVillain;
    // A text 40 high gives an entry 100 high.
    kept->fChatAddHeight = height + HeadAndRim;
    // The time at which the line is stored, some frames after it came.
    kept->strTime = Game().GetTime();
    kept->strName = line.name;
    kept->strChat = UICon_Chat::GetRichText(line.i32type, line.chat);
    kept->ui32CharFieldUnique = line.unique;
    kept->_ui32HrfUnique = line.hrefDatakey;
    return kept;
}

void ChatLines::OnAddChatType(enum_ChatType i32Type, int NewChatKey) {
    Dic_TypeCount.Ensure(i32Type).Add(NewChatKey);
}
// Takes the key only out of the channel's list. The caller must remove the line itself from
// dic_ChatData and List_ChatView.
int ChatLines::OnDequeChatType(enum_ChatType i32Type) {
    List<int>* keys = Dic_TypeCount.Find(i32Type);
    if (!keys) return -1;
    if (keys->Empty()) {
        Log::Error("채팅 타입별 개수가 0개 이하다 ? {}", ToInt(i32Type));
        return -1;
    }
    const int oldest = keys->First();
    keys->RemoveAt(0);
    return oldest;
}
int ChatLines::GetCount_ChatType(enum_ChatType i32Type) const {
    const List<int>* keys = Dic_TypeCount.Find(i32Type);
    return keys ? keys->Count() : 0;
}

void ChatLines::AddChatData(const str_AddChatData& line, float height) {
    // The same key goes into dic_ChatData, List_ChatView and the list of the channel. These three
    // must change together, or the views would refer to lines that are gone.
    const int key = Data_Chat_KeyNum++;
    const enum_ChatType type = line.i32type;
    dic_ChatData.Set(key, KeptLine(line, height));
    List_ChatView.Add(key);
    OnAddChatType(type, key);
    // Checked after adding, so reaching the limit already drops the oldest line of this channel.
    // With a limit of 100, the 100th line pushes out the first and 99 remain. Other channels lose
    // nothing, however busy this one is.
    if (GetCount_ChatType(type) >= UICon_Chat::LimitChatData) {
        const int oldest = OnDequeChatType(type);
        dic_ChatData.Remove(oldest);
        List_ChatView.Remove(oldest);
    }
    // Comes before LineCame, so that handlers find list_ChatID already up to date.
    SetShowChatData(false);
    LineCame.Fire(key, type);
}

void ChatLines::SetShowChatData(bool bChangeFilter) {
    const ChatSetting& filter = *UICon_Chat::S_CurSetting();
    list_ChatID.Clear();
    // Goes from the newest line back and stops at the limit, which here counts the lines of all
    // shown channels together. Older lines that would pass the filter are then left out.
    for (int i = List_ChatView.Count() - 1; i >= 0 && list_ChatID.Count() < UICon_Chat::LimitChatData; --i) {
        const std::shared_ptr<Data_Chat>* line = dic_ChatData.Find(List_ChatView[i]);
        if (line && filter.Shows((*line)->iType)) list_ChatID.Add(List_ChatView[i]);
    }
    const auto mini = OnScreen(&BaseScreenUI::MiniChattingUIContainer_);
    if (bChangeFilter && mini) mini->OnShowTypeChange();
}

// --- Names of senders that aren't players

std::string ChatLines::GetBaseSystemChatName(enum_SystemChatType SystemChatType) {
    switch (SystemChatType) {
    case enum_SystemChatType::System: return Words("SYSTEM.CHAT_SYSTEM");
    case enum_SystemChatType::Unknown_Users_ItemBroadCast: return Words("SYSTEM.UNKNOWN");
    case enum_SystemChatType::ToolTip: return Words("UI.MAIN.ICON.HELP");
    case enum_SystemChatType::Notice_ManageMent: return Words("SYSTEM.GAME.NOTICE");
    // A type without a case of its own gets this title.
    default: return Words("UI.Setting.Notice.Title");
    }
}
