// How the client shows the channels of the chat, in both windows: a row for each tells how its lines look, its tab, and
// whether players choose it beside the field. Who hears what they write: protocol/ChatChannels.h. The layouts make tabs
// and ticks by this table (LayoutLists.cpp).
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Social.h"

#include <optional>

// Its tab in the newer window, which has the name of the channel.
struct ChatTab {
    int Place = 0;                // from above
    const char* Button = nullptr; // the name of its object in the layout
    const char* Icon = nullptr;
    std::optional<enum_ChatType> Also = std::nullopt; // another channel that it shows
};
// How the older window shows the lines of a channel.
struct OlderChatLook {
    enum_Chat Number{}; // that of a further channel needs no name: the one of its enum_ChatType, enum_Chat{13}
    const char* Start;  // what stands before a line: its colour and the channel's name; empty: neither
    const char* Receivers = nullptr; // who hears the player, beside the field; null: he can't write there
    const char* Name = nullptr;      // in the list of receivers and at its tick; null: that of the newer window
    bool HasWriter = true;
    bool CanBeHidden = true; // by its tick
};
// Places count from 1. Of two channels with the same one, that whose row stands below comes later, so that a further
// channel changes no other row.
struct ChatLook {
    enum_ChatType Channel{};
    const char* Color;
    const char* Tag = nullptr; // the text key of what its lines begin with; null: nothing
    // That of its name, on its tab, beside its tick in the player's own filters, and in the list beside the field;
    // null: it has none of these.
    const char* Name = nullptr;
    std::optional<ChatTab> Tab = std::nullopt;
    bool HasTick = true; // in the player's own filters, which otherwise always show it
    int SendPlace = 0;   // in the list beside the newer window's field; 0: players can't choose it there
    // Empty: the older window leaves its lines out. Notices of the operators are added there by their banner, in
    // pieces.
    std::optional<OlderChatLook> Older = std::nullopt;
};
inline constexpr ChatLook chatLooks[]{
    {.Channel = enum_ChatType::Normal,
     .Color = "#FFFFFF",
     .Tag = "UI.CHAT.END.COLOR.VALUE.1",
     .Name = "UI.CHAT.MAIN.TAB.6",
     .Tab = ChatTab{1, "CommonChat", "Icon_Chat", enum_ChatType::Monkey},
     .SendPlace = 5,
     .Older = OlderChatLook{.Number = enum_Chat::Normal,
                            .Start = "NetworkProcess.getChatColor.528.47",
                            .Receivers = "ChattingUIContainer.SendSelect.1059.44",
                            .CanBeHidden = false}},
    {.Channel = enum_ChatType::Server,
     .Color = "#d2b63a",
     .Tag = "UI.CHAT.END.COLOR.VALUE.6",
     .Name = "UI.CHAT.MAIN.TAB.3",
     .Tab = ChatTab{6, "ServerChat", "Icon_Speaker"},
     .SendPlace = 1,
     .Older = OlderChatLook{.Number = enum_Chat::All,
                            .Start = "NetworkProcess.getChatColor.529.44",
                            .Receivers = "ChattingUIContainer.SendSelect.1061.56",
                            .Name = "SYSTEM.BASIC.ALL"}},
    {.Channel = enum_ChatType::Local,
     .Color = "#DBDBDB",
     .Tag = "UI.CHAT.END.COLOR.VALUE.5",
     .Name = "UI.CHAT.MAIN.TAB.11",
     .Tab = ChatTab{5, "LocalChat", "Icon_Position"},
     .HasTick = false,
     .Older = OlderChatLook{.Number = enum_Chat::Area,
                            .Start = "NetworkProcess.getChatColor.530.45",
                            .Receivers = "ChattingUIContainer.SendSelect.1062.57"}},
    {.Channel = enum_ChatType::World,
     .Color = "#8D43F6",
     .Name = "UI.CHAT.MAIN.TAB.2",
     .Tab = ChatTab{7, "WolrdChat", "Icon_WorldMap"},
     .HasTick = false,
     .Older = OlderChatLook{.Number = enum_Chat::World, .Start = ""}},
    {.Channel = enum_ChatType::Guild,
     .Color = "#0BC904",
     .Tag = "UI.CHAT.END.COLOR.VALUE.2",
     .Name = "UI.CHAT.MAIN.TAB.7",
     .Tab = ChatTab{4, "GuildChat", "Icon_Flag"},
     .SendPlace = 2,
     .Older = OlderChatLook{.Number = enum_Chat::Munpa,
                            .Start = "NetworkProcess.getChatColor.531.46",
                            .Receivers = "ChattingUIContainer.SendSelect.1063.58"}},
    {.Channel = enum_ChatType::Party,
     .Color = "#1065FF",
     .Tag = "UI.CHAT.END.COLOR.VALUE.3",
     .Name = "UI.CHAT.MAIN.TAB.5",
     .Tab = ChatTab{3, "PartyChat", "Icon_Party"},
     .SendPlace = 3,
     .Older = OlderChatLook{.Number = enum_Chat::Party,
                            .Start = "NetworkProcess.getChatColor.532.46",
                            .Receivers = "ChattingUIContainer.SendSelect.1064.58"}},
    {.Channel = enum_ChatType::Whisper,
     .Color = "#FF73EE",
     .Tag = "UI.CHAT.END.COLOR.VALUE.4",
     .Name = "UI.CHAT.MAIN.TAB.4",
     .Tab = ChatTab{2, "Whisper", "Icon_Friend"},
     .SendPlace = 4,
     .Older = OlderChatLook{.Number = enum_Chat::Whisper,
                            .Start = "NetworkProcess.getChatColor.535.48",
                            .Receivers = "ChattingUIContainer.SendSelect.1065.60",
                            .CanBeHidden = false}},
    {.Channel = enum_ChatType::System,
     .Color = "#c0c0c0",
     .Name = "SYSTEM.CHAT_SYSTEM",
     .Tab = ChatTab{8, "System", "Icon_Bell", enum_ChatType::BroadCast},
     .Older =
         OlderChatLook{.Number = enum_Chat::System, .Start = "NetworkProcess.getChatColor.534.47", .HasWriter = false}},
    {.Channel = enum_ChatType::GwangSalJaAlram, .Color = "#FFFF24"},
    {.Channel = enum_ChatType::Monkey, .Color = "#FFFF24", .Tag = "UI.CHAT.END.COLOR.VALUE.1"},
    {.Channel = enum_ChatType::BroadCast,
     .Color = "#c0c0c0",
     .Name = "UI.Setting.Notice.Title",
     .Older = OlderChatLook{.Number = enum_Chat::Notice,
                            .Start = "NetworkProcess.getChatColor.536.47",
                            .HasWriter = false,
                            .CanBeHidden = false}},
    {.Channel = enum_ChatType::Castle,
     .Color = "#DBDBDB",
     .Older = OlderChatLook{.Number = enum_Chat::CastleAlly,
                            .Start = "NetworkProcess.getChatColor.537.51",
                            .CanBeHidden = false}},
    {.Channel = enum_ChatType::Notice_ManageMent, .Color = "#FF3434"},
};

constexpr const ChatLook* FindChatLook(enum_ChatType channel) { // null: it has no row, and looks like most others
    const ChatLook* look = std::ranges::find(chatLooks, channel, &ChatLook::Channel);
    return look == std::end(chatLooks) ? nullptr : look;
}

// Those that have a tab, from above.
inline List<const ChatLook*> TabbedChannels() {
    List<const ChatLook*> tabbed;
    for (const ChatLook& look : chatLooks)
        if (look.Tab) tabbed.Add(&look);
    tabbed.Sort([](const ChatLook* one, const ChatLook* other) { return one->Tab->Place < other->Tab->Place; });
    return tabbed;
}
// Those in the list beside the newer window's field, in its order.
inline List<const ChatLook*> SendChannels() {
    List<const ChatLook*> written;
    for (const ChatLook& look : chatLooks)
        if (look.SendPlace > 0) written.Add(&look);
    written.Sort([](const ChatLook* one, const ChatLook* other) { return one->SendPlace < other->SendPlace; });
    return written;
}
// Those that the player's own filters can hide, in the order of their ticks.
inline List<const ChatLook*> FilteredChannels() {
    List<const ChatLook*> filtered;
    for (const ChatLook& look : chatLooks)
        if (look.Name && look.HasTick) filtered.Add(&look);
    return filtered;
}

// Those in the list beside the older window's field, in its order.
inline List<const ChatLook*> OlderSendChannels() {
    List<const ChatLook*> written;
    for (const ChatLook& look : chatLooks)
        if (look.Name && look.Older && look.Older->Receivers) written.Add(&look);
    return written;
}
// Those that the player can hide in the older window, in the order of their ticks.
inline List<const ChatLook*> OlderFilteredChannels() {
    List<const ChatLook*> filtered;
    for (const ChatLook& look : chatLooks)
        if (look.Name && look.Older && look.Older->CanBeHidden) filtered.Add(&look);
    return filtered;
}
