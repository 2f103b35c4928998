// The looks of each channel's lines: their colour, and the name of the channel before them.
#include "ui/chat/UICon_Chat.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"

namespace {
struct ChannelLook {
    enum_ChatType Channel;
    const char* Color;
    const char* Tag;            // the text key of what its lines begin with; null: nothing
    const char* Name = nullptr; // that of its name, on tabs and in the list beside the field; null: it has none there
};
constexpr ChannelLook looks[] = {
    {enum_ChatType::Normal, "#FFFFFF", "UI.CHAT.END.COLOR.VALUE.1", "UI.CHAT.MAIN.TAB.6"},
    {enum_ChatType::Server, "#d2b63a", "UI.CHAT.END.COLOR.VALUE.6", "UI.CHAT.MAIN.TAB.3"},
    {enum_ChatType::Local, "#DBDBDB", "UI.CHAT.END.COLOR.VALUE.5", "UI.CHAT.MAIN.TAB.11"},
    {enum_ChatType::Guild, "#0BC904", "UI.CHAT.END.COLOR.VALUE.2", "UI.CHAT.MAIN.TAB.7"},
    {enum_ChatType::World, "#8D43F6", nullptr, "UI.CHAT.MAIN.TAB.2"},
    {enum_ChatType::Party, "#1065FF", "UI.CHAT.END.COLOR.VALUE.3", "UI.CHAT.MAIN.TAB.5"},
    {enum_ChatType::Whisper, "#FF73EE", "UI.CHAT.END.COLOR.VALUE.4", "UI.CHAT.MAIN.TAB.4"},
    {enum_ChatType::System, "#c0c0c0", nullptr},
    {enum_ChatType::GwangSalJaAlram, "#FFFF24", nullptr},
    {enum_ChatType::Monkey, "#FFFF24", "UI.CHAT.END.COLOR.VALUE.1"},
    {enum_ChatType::BroadCast, "#c0c0c0", nullptr},
    {enum_ChatType::Notice_ManageMent, "#FF3434", nullptr},
};
constexpr ChannelLook otherLook{enum_ChatType::Last, "#DBDBDB", nullptr};

const ChannelLook& LookOf(enum_ChatType type) {
    const ChannelLook* look = std::ranges::find(looks, type, &ChannelLook::Channel);
    return look == std::end(looks) ? otherLook : *look;
}
} // namespace

// The texts below are pieces of markup, to which the colour of the channel is added: "<color=" + "#FFFFFF" +
// ">[일반]</color> ", and "<color=#>" + the message + "</color>".

std::string UICon_Chat::GetChatColor(enum_ChatType type) {
    return LookOf(type).Color;
}

std::string UICon_Chat::NameOf(enum_ChatType type) {
    const char* name = LookOf(type).Name;
    return name ? GameMain::GetTranslationFile(name) : "";
}

std::string UICon_Chat::GetChatType(enum_ChatType type) {
    const ChannelLook& look = LookOf(type);
    if (!look.Tag) return {};
    return GameMain::GetTranslationFile("UI.CHAT.BASIC.COLOR") + look.Color + GameMain::GetTranslationFile(look.Tag);
}

static std::string StartOfColour(enum_ChatType type) {
    return ReplaceAll(GameMain::GetTranslationFile("SYSTEM.BASIC.START.COLOR"), "#", LookOf(type).Color);
}
std::string UICon_Chat::StartOfLine(enum_ChatType type) {
    return GetChatType(type) + StartOfColour(type);
}
std::string UICon_Chat::GetRichText(enum_ChatType type, const std::string& Msg) {
    return StartOfColour(type) + Msg + GameMain::GetTranslationFile("SYSTEM.BASIC.END.COLOR");
}

std::string UICon_Chat::GetUserTalkText(enum_ChatType type, const std::string& Msg) {
    return GetChatType(type) + Msg;
}
