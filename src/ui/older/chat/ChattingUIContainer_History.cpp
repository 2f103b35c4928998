#include "ui/older/chat/ChattingUIContainer.h"

#include "game/GameMain.h"
#include "game/records/Social.h"
#include "game/state/OperatorModes.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Data_Chat.h"
#include "ui/older/PlayUIManager.h"

// The colour of a line and the name of its channel, which stand at its beginning.
static std::string StartOfLine(enum_Chat type) {
    static constexpr std::pair<enum_Chat, const char*> starts[] = {
        {enum_Chat::Normal, "NetworkProcess.getChatColor.528.47"},
        {enum_Chat::All, "NetworkProcess.getChatColor.529.44"},
        {enum_Chat::Area, "NetworkProcess.getChatColor.530.45"},
        {enum_Chat::Munpa, "NetworkProcess.getChatColor.531.46"},
        {enum_Chat::Party, "NetworkProcess.getChatColor.532.46"},
        {enum_Chat::Whisper, "NetworkProcess.getChatColor.535.48"},
        {enum_Chat::Broadcast, "NetworkProcess.getChatColor.533.50"},
        {enum_Chat::System, "NetworkProcess.getChatColor.534.47"},
        {enum_Chat::Notice, "NetworkProcess.getChatColor.536.47"},
        {enum_Chat::CastleAlly, "NetworkProcess.getChatColor.537.51"}};
    for (const auto& [channel, start] : starts)
        if (channel == type) return GameMain::GetAutoTranslate(start);
    return {};
}

// Up to Whisper, the channels have the same numbers in both chats.
void ChattingUIContainer::AddLine(enum_ChatType channel, const std::string& Msg, const std::string& name,
                                  uint32_t unique, bool isReceived) {
    if (channel < enum_ChatType::Whisper)
        ChatDataAdd(enum_Chat{ToInt(channel)}, Msg, name, unique);
    else if (channel == enum_ChatType::Whisper)
        ChatDataAdd(enum_Chat::Whisper, Msg, name, unique, isReceived);
    else if (channel == enum_ChatType::System)
        ChatDataAdd(enum_Chat::System, Msg, "", 0);
    else if (channel == enum_ChatType::BroadCast)
        ChatDataAdd(enum_Chat::Notice, Msg, "", 0);
}

void ChattingUIContainer::ChatDataAdd(enum_Chat type, const std::string& Msg, const std::string& name, uint32_t unique,
                                      bool isReceived) {
    constexpr int MostLines = 50;
    GameMain& game = Game();
    // a film without names must not show them in the chat either
    const bool isFilming = game.bOperator[OperatorMode::WithoutNames];
    if (isFilming || !game.iChatTypeCheck.Contains(ToInt(type))) return;
    auto line = std::make_shared<ChatData>();
    line->iType = ToInt(type);
    line->iUnique = unique;
    line->Writer = name;
    line->strName = name.empty() ? "" : Data_Chat::WriterText(name);
    Data_Chat told;
    told.strTime = game.GetTime();
    told.strName = name;
    told.strChat = Msg;
    const std::string start = StartOfLine(type) + (isReceived ? "" : "→ ");
    line->strMsg = told.LineText(start);
    line->NameAt = line->strMsg.find(line->strName, start.size());
    game.dicChat.Set(game.dicChatIdx, line);
    if (game.dicChat.Count() > MostLines) game.dicChat.Remove(game.dicChatIdx - MostLines);
    if (const Ref<PlayUIManager> older = game.PlayUIManager_) {
        const Ref<ChattingUIContainer> window = older->ChattingUIContainer_;
        if (window && window->Object().ActiveSelf()) window->ChatProcess(game.dicChatIdx);
    }
    ++game.dicChatIdx;
}
