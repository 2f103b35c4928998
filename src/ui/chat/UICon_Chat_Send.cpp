// Sends what the player has written: a line, the name of the player to whisper to, or an operator's order.
#include "ui/chat/UICon_Chat.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/ChatLimits.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/GmConsole.h"
#include "ui/framework/ButtonLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static void SendLine(const std::string& text, enum_ChatType type, uint32_t whisperTo,
                     const std::shared_ptr<Chat_Hrf_Data>& link) {
    if (link)
        link->Send(text, ToInt(type), whisperTo);
    else
        Chat_Hrf_Data::SendWithout(text, ToInt(type), whisperTo);
}

// Carries the line out if it is an operator's order; then it isn't said.
static bool WasOrder(const std::string& line) {
    const std::optional<std::string> order = GmConsole::OrderIn(line);
    if (order && !GmConsole::RunForBoth(*order)) Guarded("operator's order", [&] { GmConsole::Run(line); });
    return order.has_value();
}

void UICon_Chat::SendChat() {
    InputField& field = *Chatting_InputField;
    if (MustWait()) return;
    if (field.GetText().empty()) return ToastWords("UI.CHAT.ERROR.MSG.2");
    if (iPapering_ChatCnt >= ChatLimits::Lines()) return StartLimit();
    After("ChatCheckRelease", ChatLimits::SecondsOfLate()); // an order, too, lets an earlier line be forgotten
    field.Focus();

    const std::string typed = field.GetText();
    if (WasOrder(typed)) return Set_After_ChatSend();
    // He may have left the party or the clan since he chose them.
    if (const char* refusal = ChatLimits::WhyNotWriteIn(CurChatType)) return ToastWords(refusal);

    ++iPapering_ChatCnt;
    const std::string text = ChatLimits::Cleaned(typed);
    field.SetText(text);
    const bool isReceiversName = CurChatType == enum_ChatType::Whisper && uWhisperCharUnique == 0;
    if (!isReceiversName) {
        SendLine(text, CurChatType, CurChatType == enum_ChatType::Whisper ? uWhisperCharUnique : 0, CurHrf);
        return Set_After_ChatSend();
    }
    if (IsOwnName(text)) return ToastWords("UI.CHAT.ERROR.MSG.3");
    if (Game().networkMain->SendGetWhisperUnique(text)) Set_After_ChatSend(); // otherwise the field keeps the name
}

void UICon_Chat::Set_After_ChatSend() {
    Chatting_InputField->SetText("");
    RemoveHrefEvent();
}

// --- Too much at once

void UICon_Chat::StartLimit() {
    ToastWords("UI.CHAT.ERROR.MSG.1");
    Chatting_InputField->SetText("");
    ShowPart(ChatLimitBg, true);
    SetUsable(Button_Send, false);
    iPapering_LimitRemainSec = ChatLimits::SecondsToWait();
    CancelAllDelayed();
    TextColours::SetTextColor(enum_TextColor::Red, Chatting_InputField->Placeholder);
    ShowSecondsToWait();
    Repeat("ChatLimitRelease", 1, 1);
    Chatting_InputField->Unfocus();
}

void UICon_Chat::ChatCheckRelease() {
    if (iPapering_ChatCnt > 0) --iPapering_ChatCnt;
}

void UICon_Chat::ShowSecondsToWait() {
    const std::string seconds = TimeLeftText(iPapering_LimitRemainSec, TimeForm::InSeconds);
    Chatting_InputField->Placeholder->SetText(Words("UI.CHAT.ERROR.MSG.4") + seconds + Words("SYSTEM.BASIC.TIME.MILI") +
                                              ")"); // the first text opens the bracket
}

void UICon_Chat::ChatLimitRelease() {
    Chatting_InputField->SetText("");
    --iPapering_LimitRemainSec;
    if (MustWait()) return ShowSecondsToWait();
    CancelAllDelayed();
    iPapering_ChatCnt = 0;
    ShowPart(ChatLimitBg, false);
    SetUsable(Button_Send, true);
    Text& hint = *Chatting_InputField->Placeholder;
    hint.SetText(Words("UI.Chat.Blank"));
    hint.SetColor(hintColor);
    if (CurChatType == enum_ChatType::Whisper) SetInputBtn(); // shows again whom the player whispers to
}
