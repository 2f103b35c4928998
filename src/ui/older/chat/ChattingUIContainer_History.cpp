#include "ui/older/chat/ChattingUIContainer.h"

#include "game/GameMain.h"
#include "game/records/Social.h"
#include "game/state/OperatorModes.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Data_Chat.h"
#include "ui/older/PlayUIManager.h"

namespace {
// How this chat shows the lines of a channel. Those of channels without a row it leaves out: the banner with a notice
// of the operators adds it by itself, in pieces.
struct ShownChannel {
    enum_ChatType Channel;
    enum_Chat Here;    // its number in this chat, by which the player hides it
    const char* Start; // what stands before a line: its colour and the channel's name; empty: neither
    bool HasWriter = true;
};
constexpr ShownChannel shownChannels[] = {
    {enum_ChatType::Normal, enum_Chat::Normal, "NetworkProcess.getChatColor.528.47"},
    {enum_ChatType::Server, enum_Chat::All, "NetworkProcess.getChatColor.529.44"},
    {enum_ChatType::Local, enum_Chat::Area, "NetworkProcess.getChatColor.530.45"},
    {enum_ChatType::Guild, enum_Chat::Munpa, "NetworkProcess.getChatColor.531.46"},
    {enum_ChatType::World, enum_Chat::World, ""},
    {enum_ChatType::Party, enum_Chat::Party, "NetworkProcess.getChatColor.532.46"},
    {enum_ChatType::Whisper, enum_Chat::Whisper, "NetworkProcess.getChatColor.535.48"},
    {enum_ChatType::System, enum_Chat::System, "NetworkProcess.getChatColor.534.47", false},
    {enum_ChatType::BroadCast, enum_Chat::Notice, "NetworkProcess.getChatColor.536.47", false},
    {enum_ChatType::Castle, enum_Chat::CastleAlly, "NetworkProcess.getChatColor.537.51"},
};

std::string StartOfLine(const ShownChannel& channel) {
    return *channel.Start ? GameMain::GetAutoTranslate(channel.Start) : "";
}
} // namespace

void ChattingUIContainer::AddLine(enum_ChatType channel, const std::string& Msg, const std::string& name,
                                  uint32_t unique, bool isReceived) {
    const ShownChannel* shown = std::ranges::find(shownChannels, channel, &ShownChannel::Channel);
    if (shown == std::end(shownChannels)) return;
    if (shown->HasWriter)
        ChatDataAdd(shown->Here, Msg, name, unique, isReceived || channel != enum_ChatType::Whisper);
    else
        ChatDataAdd(shown->Here, Msg, "", 0);
}

void ChattingUIContainer::ChatDataAdd(enum_Chat type, const std::string& Msg, const std::string& name, uint32_t unique,
                                      bool isReceived) {
    constexpr int MostLines = 50;
    GameMain& game = Game();
    // a film without names must not show them in the chat either
    const bool isFilming = game.bOperator[OperatorMode::WithoutNames];
    if (isFilming || !game.iChatTypeCheck.Contains(ToInt(type))) return;
    const ShownChannel* channel = std::ranges::find(shownChannels, type, &ShownChannel::Here);
    if (channel == std::end(shownChannels)) return;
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
    const Data_Chat::Line whole = told.LineText(StartOfLine(*channel) + (isReceived ? "" : "→ "));
    line->strMsg = whole.Text;
    line->NameAt = whole.NameAt;
    game.dicChat.Set(game.dicChatIdx, line);
    if (game.dicChat.Count() > MostLines) game.dicChat.Remove(game.dicChatIdx - MostLines);
    if (const Ref<PlayUIManager> older = game.PlayUIManager_) {
        const Ref<ChattingUIContainer> window = older->ChattingUIContainer_;
        if (window && window->Object().ActiveSelf()) window->ChatProcess(game.dicChatIdx);
    }
    ++game.dicChatIdx;
}
