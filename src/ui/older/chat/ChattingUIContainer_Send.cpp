// Writing in the older chat window: to whom, and how often.
#include "ui/older/chat/ChattingUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/rules/ChatLimits.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/Social.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Social.h"
#include "requests/NetworkMain.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/chat/GmConsole.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/chat/OlderGmOrders.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Choosing who receives a line

namespace {
// The channel of those who receive the player's lines. Nobody writes in the others.
const ChatLook& RowOf(enum_Chat type) {
    for (const ChatLook* each : OlderSendChannels())
        if (each->Older->Number == type) return *each;
    return RowOf(enum_Chat::Normal);
}

// What the player is told; empty if he can write to them. A missing party or clan this window tells in its own words.
std::string WhyNotWriteTo(enum_Chat type) {
    const enum_ChatType them = RowOf(type).Channel;
    const Ref<PC> me = OwnCharacter();
    const int level = ChatLimits::LevelForAll();
    if (type == enum_Chat::All && me && me->level < level)
        return NeededLevelText(level) + Words("ChattingUIContainer.ClickSendSelect.1010.106");
    if (const auto* nobody = ChatLimits::WhyNobodyHears(them)) return Words(nobody->InOlderWindow);
    const char* const why = ChatLimits::WhyNotWriteIn(them);
    return why ? Words(why) : "";
}
} // namespace

bool ChattingUIContainer::CanReach(enum_Chat type) {
    return WhyNotWriteTo(type).empty();
}

void ChattingUIContainer::SendSelectOpen() {
    if (bSendSelectContainer()) return SendSelectClose();
    ShowPart(SendSelectContainer, true);
    for (int i = 0; const ChatLook* them : OlderSendChannels())
        SetLit(SendSelectBtn[i++], !ChatLimits::WhyNobodyHears(them->Channel)); // a press says what is missing
    Game().PlayUIManager_->CloseWithNextTap(*this, "SendSelectClose");
}
bool ChattingUIContainer::bSendSelectContainer() const {
    return IsShown(SendSelectContainer);
}
void ChattingUIContainer::SendSelectClose() {
    ShowPart(SendSelectContainer, false);
}

void ChattingUIContainer::ClickSendSelect(int place) {
    const enum_Chat receivers = OlderSendChannels()[place]->Older->Number;
    if (receivers == enum_Chat::All && CanReach(receivers))
        OlderNotice(Words("ChattingUIContainer.ClickSendSelect.1016.78")); // what it costs
    SendSelect(receivers);
}

void ChattingUIContainer::SendSelect(enum_Chat Type) {
    SendSelectClose();
    if (const std::string refusal = WhyNotWriteTo(Type); !refusal.empty()) return OlderNotice(refusal);
    ChatType = Type;
    const bool isToTeam = Type == enum_Chat::Normal && IsOnCastleMap();
    Text_SendSelect->SetText(Words(isToTeam ? "ChattingUIContainer.SendSelect.1057.44" : RowOf(Type).Older->Receivers));
    if (Type == enum_Chat::Whisper)
        SetInputBtn();
    else
        NoneWhisperUser();
}

void ChattingUIContainer::SetInputBtn() {
    const auto show = [this](const std::string& hint, const char* button) {
        InputBg->Placeholder->SetText(hint);
        Text_InputBtn->SetText(Words(button));
    };
    if (ChatType != enum_Chat::Whisper)
        show(Words("SYSTEM.BASIC.INPUT.CHAT"), "SYSTEM.INPUT");
    else if (uWhisperCharUnique == 0)
        show(Words("SYSTEM.BASIC.INPUT.NAME"), "SYSTEM.INPUT");
    else
        show(PlayerText(strWhisperName) + " :", InputBg->GetText().empty() ? "UI.ConFirm.Cancel" : "SYSTEM.INPUT");
}
void ChattingUIContainer::NoneWhisperUser() {
    uWhisperCharUnique = 0;
    strWhisperName.clear();
    SetInputBtn();
}
void ChattingUIContainer::GetWhisperUniqueResult(int result, uint32_t unique, const std::string& name) {
    if (result != SP_Chat_Whisper::Found) {
        TellRefusal(result, result == SP_Chat_Whisper::NotHere ? "ChattingUIContainer.GetWhisperUniqueResult.821.77"
                                                               : "ChattingUIContainer.GetWhisperUniqueResult.823.77");
        return NoneWhisperUser();
    }
    uWhisperCharUnique = unique;
    strWhisperName = name;
    SendSelect(enum_Chat::Whisper); // a whisper can be begun from any channel, by the menu on a player's name
}

// --- Sending

void ChattingUIContainer::SendChat() {
    if (IsShown(ChatLimitBg)) return;
    const std::string text = InputBg->GetText();
    if (text.empty()) return NoneWhisperUser();
    if (iPapering_ChatCnt >= ChatLimits::Lines()) return StartLimit();
    After("ChatCheckRelease", ChatLimits::SecondsOfLate()); // also after an order, which doesn't count as a line
    InputBg->Focus();
    if (const auto order = GmConsole::OrderIn(text)) {
        if (GmConsole::RunForBoth(*order) || OlderGmOrders::Run(text)) InputBg->SetText("");
        return;
    }
    ++iPapering_ChatCnt;
    SendLine();
}

void ChattingUIContainer::SendLine() {
    using enum enum_Chat;
    InputBg->SetText(ChatLimits::Cleaned(InputBg->GetText()));
    const enum_ChatType channel = RowOf(ChatType).Channel;
    if (ChatLimits::IsBarredInExile(channel)) return OlderNotice(Words("UI.CHAT.EXILE_LIMIT"));
    // He may have left the party or the clan since he chose them.
    if (const std::string refusal = WhyNotWriteTo(ChatType); !refusal.empty()) return OlderNotice(refusal);
    NetworkMain& server = *Game().networkMain;
    // nobody is chosen yet, so the text is the name of the player to write to
    if (ChatType == Whisper && uWhisperCharUnique == 0) {
        if (server.SendGetWhisperUnique(InputBg->GetText())) InputBg->SetText("");
        return;
    }
    constexpr uint32_t NoPlace = 0; // the line offers no place to which its readers can warp
    server.SendChat(InputBg->GetText(), ToInt(channel), ChatType == Whisper ? uWhisperCharUnique : 0, NoPlace, NoPlace,
                    NoPlace);
    InputBg->SetText("");
}

// --- Writing too fast

void ChattingUIContainer::StartLimit() {
    ToastWords("UI.CHAT.ERROR.MSG.1");
    InputBg->SetText("");
    ShowPart(ChatLimitBg, true);
    iPapering_LimitRemainSec = ChatLimits::SecondsToWait();
    CancelAllDelayed();
    InputBg->Placeholder->SetColor(Color::Yellow);
    Repeat("ChatLimitRelease", 0, 1);
    InputBg->Unfocus();
}
void ChattingUIContainer::ChatCheckRelease() {
    if (iPapering_ChatCnt > 0) --iPapering_ChatCnt;
}
void ChattingUIContainer::ChatLimitRelease() {
    InputBg->SetText("");
    Text& hint = *InputBg->Placeholder;
    if (iPapering_LimitRemainSec < 1) {
        CancelAllDelayed();
        iPapering_ChatCnt = 0;
        ShowPart(ChatLimitBg, false);
        hint.SetText(Words("ChattingUIContainer.ChatLimitRelease.250.37"));
        return hint.SetColor(Color::White);
    }
    hint.SetText(Words("ChattingUIContainer.ChatLimitRelease.242.37") +
                 TimeLeftText(iPapering_LimitRemainSec, TimeForm::InSeconds) +
                 Words("ChattingUIContainer.ChatLimitRelease.242.91"));
    --iPapering_LimitRemainSec;
}
