// The looks of each channel's lines: their colour, and the name of the channel before them.
#include "ui/chat/UICon_Chat.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"

namespace {
struct ChannelLook {
    const char* Color;
    const char* Tag; // the text key of the channel's name; null: no name is shown
};
constexpr ChannelLook OtherLook{"#DBDBDB", nullptr};
constexpr ChannelLook looks[] = {
    {"#FFFFFF", "UI.CHAT.END.COLOR.VALUE.1"}, // Normal
    {"#d2b63a", "UI.CHAT.END.COLOR.VALUE.6"}, // Server
    {"#DBDBDB", "UI.CHAT.END.COLOR.VALUE.5"}, // Local
    {"#0BC904", "UI.CHAT.END.COLOR.VALUE.2"}, // Guild
    {"#8D43F6", nullptr},                     // World
    {"#1065FF", "UI.CHAT.END.COLOR.VALUE.3"}, // Party
    {"#FF73EE", "UI.CHAT.END.COLOR.VALUE.4"}, // Whisper
    {"#c0c0c0", nullptr},                     // System
    {"#FFFF24", nullptr},                     // GwangSalJaAlram
    {"#FFFF24", "UI.CHAT.END.COLOR.VALUE.1"}, // Monkey
    {"#c0c0c0", nullptr},                     // BroadCast
    OtherLook,                                // BossNpc_Appear
    OtherLook,                                // Castle
    OtherLook,                                // Alarm
    {"#FF3434", nullptr},                     // Notice_ManageMent
};
static_assert(std::size(looks) == static_cast<size_t>(enum_ChatType::Last));

const ChannelLook& LookOf(enum_ChatType type) {
    const auto place = static_cast<size_t>(ToInt(type));
    return place < std::size(looks) ? looks[place] : OtherLook;
}
} // namespace

std::string UICon_Chat::GetChatColor(enum_ChatType type) {
    return LookOf(type).Color;
}

std::string UICon_Chat::GetChatType(enum_ChatType type) {
    const ChannelLook& look = LookOf(type);
    if (!look.Tag) return {};
    return GameMain::GetTranslationFile("UI.CHAT.BASIC.COLOR") + look.Color + GameMain::GetTranslationFile(look.Tag);
}

std::string UICon_Chat::GetRichText(enum_ChatType type, const std::string& Msg) {
    return ReplaceAll(GameMain::GetTranslationFile("SYSTEM.BASIC.START.COLOR"), "#", GetChatColor(type)) + Msg +
           GameMain::GetTranslationFile("SYSTEM.BASIC.END.COLOR");
}

std::string UICon_Chat::GetUserTalkText(enum_ChatType type, const std::string& Msg) {
    return GetChatType(type) + Msg;
}
