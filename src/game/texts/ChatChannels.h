// The channels of the chat, for both windows: how their lines look, where players write, and which tabs there are. Who
// hears what they write: protocol/ChatReach.h. The layouts make tabs and ticks by these tables (LayoutLists.cpp).
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Social.h"

#include <optional>

// How the older window shows the lines of a channel.
struct OlderChatChannel {
    enum_Chat Number{};              // by which the player hides it there
    const char* Start;               // what stands before a line: its colour and the channel's name; empty: neither
    const char* Receivers = nullptr; // who hears the player there, in the list beside the field; null: he can't write
    bool HasWriter = true;
};
struct ChatChannel {
    enum_ChatType Type{};
    const char* Color;
    const char* Tag = nullptr; // the text key of what its lines begin with; null: nothing
    // That of its name, on its tab, beside its tick in the player's own filters, and in the list beside the field;
    // null: it has none of these.
    const char* Name = nullptr;
    // Empty: the older window leaves its lines out. Notices of the operators are added there by their banner, in
    // pieces.
    std::optional<OlderChatChannel> Older = std::nullopt;
};
inline constexpr ChatChannel chatChannels[]{
    {.Type = enum_ChatType::Normal,
     .Color = "#FFFFFF",
     .Tag = "UI.CHAT.END.COLOR.VALUE.1",
     .Name = "UI.CHAT.MAIN.TAB.6",
     .Older = OlderChatChannel{enum_Chat::Normal, "NetworkProcess.getChatColor.528.47",
                               "ChattingUIContainer.SendSelect.1059.44"}},
    {.Type = enum_ChatType::Server,
     .Color = "#d2b63a",
     .Tag = "UI.CHAT.END.COLOR.VALUE.6",
     .Name = "UI.CHAT.MAIN.TAB.3",
     .Older = OlderChatChannel{enum_Chat::All, "NetworkProcess.getChatColor.529.44",
                               "ChattingUIContainer.SendSelect.1061.56"}},
    {.Type = enum_ChatType::Local,
     .Color = "#DBDBDB",
     .Tag = "UI.CHAT.END.COLOR.VALUE.5",
     .Name = "UI.CHAT.MAIN.TAB.11",
     .Older = OlderChatChannel{enum_Chat::Area, "NetworkProcess.getChatColor.530.45",
                               "ChattingUIContainer.SendSelect.1062.57"}},
    {.Type = enum_ChatType::World,
     .Color = "#8D43F6",
     .Name = "UI.CHAT.MAIN.TAB.2",
     .Older = OlderChatChannel{enum_Chat::World, ""}},
    {.Type = enum_ChatType::Guild,
     .Color = "#0BC904",
     .Tag = "UI.CHAT.END.COLOR.VALUE.2",
     .Name = "UI.CHAT.MAIN.TAB.7",
     .Older = OlderChatChannel{enum_Chat::Munpa, "NetworkProcess.getChatColor.531.46",
                               "ChattingUIContainer.SendSelect.1063.58"}},
    {.Type = enum_ChatType::Party,
     .Color = "#1065FF",
     .Tag = "UI.CHAT.END.COLOR.VALUE.3",
     .Name = "UI.CHAT.MAIN.TAB.5",
     .Older = OlderChatChannel{enum_Chat::Party, "NetworkProcess.getChatColor.532.46",
                               "ChattingUIContainer.SendSelect.1064.58"}},
    {.Type = enum_ChatType::Whisper,
     .Color = "#FF73EE",
     .Tag = "UI.CHAT.END.COLOR.VALUE.4",
     .Name = "UI.CHAT.MAIN.TAB.4",
     .Older = OlderChatChannel{enum_Chat::Whisper, "NetworkProcess.getChatColor.535.48",
                               "ChattingUIContainer.SendSelect.1065.60"}},
    {.Type = enum_ChatType::System,
     .Color = "#c0c0c0",
     .Name = "SYSTEM.CHAT_SYSTEM",
     .Older = OlderChatChannel{enum_Chat::System, "NetworkProcess.getChatColor.534.47", nullptr, false}},
    {.Type = enum_ChatType::GwangSalJaAlram, .Color = "#FFFF24"},
    {.Type = enum_ChatType::Monkey, .Color = "#FFFF24", .Tag = "UI.CHAT.END.COLOR.VALUE.1"},
    {.Type = enum_ChatType::BroadCast,
     .Color = "#c0c0c0",
     .Name = "UI.Setting.Notice.Title",
     .Older = OlderChatChannel{enum_Chat::Notice, "NetworkProcess.getChatColor.536.47", nullptr, false}},
    {.Type = enum_ChatType::Castle,
     .Color = "#DBDBDB",
     .Older = OlderChatChannel{enum_Chat::CastleAlly, "NetworkProcess.getChatColor.537.51"}},
    {.Type = enum_ChatType::Notice_ManageMent, .Color = "#FF3434"},
};
// Those in which one can write in the newer window, in the order of the list beside its field.
inline constexpr enum_ChatType sendChannels[]{enum_ChatType::Server, enum_ChatType::Guild, enum_ChatType::Party,
                                              enum_ChatType::Whisper, enum_ChatType::Normal};

// The tabs of the newer window for single channels, from above. They have the names of those.
struct ChatTab {
    enum_ChatType Channel{};
    const char* Button; // the name of its object in the layout
    const char* Icon;
    std::optional<enum_ChatType> Also = std::nullopt; // another channel that it shows
};
inline constexpr ChatTab chatTabs[]{{enum_ChatType::Normal, "CommonChat", "Icon_Chat", enum_ChatType::Monkey},
                                    {enum_ChatType::Whisper, "Whisper", "Icon_Friend"},
                                    {enum_ChatType::Party, "PartyChat", "Icon_Party"},
                                    {enum_ChatType::Guild, "GuildChat", "Icon_Flag"},
                                    {enum_ChatType::Local, "LocalChat", "Icon_Position"},
                                    {enum_ChatType::Server, "ServerChat", "Icon_Speaker"},
                                    {enum_ChatType::World, "WolrdChat", "Icon_WorldMap"},
                                    {enum_ChatType::System, "System", "Icon_Bell", enum_ChatType::BroadCast}};

// Those that the player's own filters can hide, in the order of their ticks.
inline List<const ChatChannel*> FilteredChannels() {
    List<const ChatChannel*> filtered;
    for (const ChatChannel& channel : chatChannels)
        if (channel.Name) filtered.Add(&channel);
    return filtered;
}
