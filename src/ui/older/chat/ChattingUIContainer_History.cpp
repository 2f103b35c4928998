/*
 * Keeps the history of the older chat window as numbered lines, whether or not the window is open.
 * AddLine maps a channel of the newer chat to its older number and passes the line to ChatDataAdd,
 * which filters it, makes its text and stores it under dicChatIdx. An open window is then told
 * only the key.
 */
#include "ui/older/chat/ChattingUIContainer.h"

#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/state/OperatorModes.h"
#include "game/texts/ChatLooks.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Data_Chat.h"
#include "ui/older/PlayUIManager.h"

void ChattingUIContainer::AddLine(enum_ChatType channel, const std::string& Msg, const std::string& name,
                                  uint32_t unique, bool isReceived) {
    const ChatLook* told = FindChatLook(channel);
    if (!told || !told->Older) return;
    // Only a whisper can count as sent: for other channels isReceived becomes true, so the
    // player's own lines there get no arrow.
    if (told->Older->HasWriter)
        ChatDataAdd(told->Older->Number, Msg, name, unique, isReceived || channel != enum_ChatType::Whisper);
    else
        ChatDataAdd(told->Older->Number, Msg, "", 0);
}

void ChattingUIContainer::ChatDataAdd(enum_Chat type, const std::string& Msg, const std::string& name, uint32_t unique,
                                      bool isReceived) {
    constexpr int MostLines = 50;
    GameMain& game = Game();
    // a film without names must not show them in the chat either
    const bool isFilming = game.bOperator[OperatorMode::WithoutNames];
    if (isFilming || !game.iChatTypeCheck.Contains(ToInt(type))) return;
    const ChatLook* channel = std::ranges::find_if(
        chatLooks, [type](const ChatLook& each) { return each.Older && each.Older->Number == type; });
    if (channel == std::end(chatLooks)) return;
    auto line = std::make_shared<ChatData>();
    line->iType = ToInt(type);
    line->iUnique = unique;
    line->Writer = name;
    Data_Chat told;
    told.iType = channel->Channel;
    told.strTime = game.GetTime();
    told.strName = name;
    told.strChat = Msg;
    line->strName = told.WriterText();
    const char* start = channel->Older->Start;
    const Data_Chat::Line whole =
        told.LineText((*start ? GameMain::GetAutoTranslate(start) : "") + (isReceived ? "" : "→ "));
    line->strMsg = whole.Text;
    line->NameAt = whole.NameAt;
    game.dicChat.Set(game.dicChatIdx, line);
    // Keys rise by one, so one removal for each new line is enough: storing key 73 as the 51st
    // line drops key 23 and leaves 24 to 73.
    if (game.dicChat.Count() > MostLines) game.dicChat.Remove(game.dicChatIdx - MostLines);
    if (const Ref<PlayUIManager> older = game.PlayUIManager_) {
        const Ref<ChattingUIContainer> window = older->ChattingUIContainer_;
        if (window && window->Object().ActiveSelf()) window->ChatProcess(game.dicChatIdx);
    }
    // Raised last, because the line has to be stored and shown under the same key.
    ++game.dicChatIdx;
}
