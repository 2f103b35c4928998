// The looks of each channel's lines: their colour, and the name of the channel before them.
#include "ui/chat/UICon_Chat.h"

#include "engine/TextTools.h"
#include "game/texts/ChatLooks.h"
#include "game/texts/Words.h"

static const ChatLook& LookOf(enum_ChatType type) {
    static constexpr ChatLook others{.Color = "#DBDBDB"};
    const ChatLook* look = FindChatLook(type);
    return look ? *look : others;
}

// The texts below are pieces of markup, to which the colour of the channel is added: "<color=" + "#FFFFFF" +
// ">[일반]</color> ", and "<color=#>" + the message + "</color>".

std::string UICon_Chat::GetChatColor(enum_ChatType type) {
    return LookOf(type).Color;
}

std::string UICon_Chat::NameOf(enum_ChatType type) {
    const char* name = LookOf(type).Name;
    return name ? Words(name) : "";
}

std::string UICon_Chat::GetChatType(enum_ChatType type) {
    const ChatLook& look = LookOf(type);
    if (!look.Tag) return {};
    return Words("UI.CHAT.BASIC.COLOR") + look.Color + Words(look.Tag);
}

static std::string StartOfColour(enum_ChatType type) {
    return ReplaceAll(Words("SYSTEM.BASIC.START.COLOR"), "#", LookOf(type).Color);
}
std::string UICon_Chat::StartOfLine(enum_ChatType type) {
    return GetChatType(type) + StartOfColour(type);
}
std::string UICon_Chat::GetRichText(enum_ChatType type, const std::string& Msg) {
    return StartOfColour(type) + Msg + Words("SYSTEM.BASIC.END.COLOR");
}

std::string UICon_Chat::GetUserTalkText(enum_ChatType type, const std::string& Msg) {
    return GetChatType(type) + Msg;
}
