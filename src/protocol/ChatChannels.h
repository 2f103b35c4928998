// The channels of the chat, for the client and the server: their numbers, and who hears what players write there. How
// the client shows them: game/texts/ChatLooks.h.
#pragma once

#include <algorithm>
#include <cstddef>
#include <cstdint>
#include <iterator>

// Lines have room for 16 numbers: the four bits of ChatDetail::Channel, of which clients of other versions read no
// more. Only Alarm is free, so a further channel takes its number over. The lines of the one after that need a message
// of their own, beside SP_Chat and SP_CHAT_ITEM.
enum class enum_ChatType : int32_t {
    Normal = 0,
    Server = 1,
    Local = 2,
    Guild = 3,
    World = 4,
    Party = 5,
    Whisper = 6,
    System = 7,
    GwangSalJaAlram = 8, // a villain has appeared
    Monkey = 9,          // mockery after a fight between players
    BroadCast = 10,
    BossNpc_Appear = 11,
    Castle = 12,
    Alarm = 13,
    Notice_ManageMent = 14,
    Last = 15 // no channel: the filters of the chat go up to it
};

// How the server reaches each of them: Spread in server/social/Chat.cpp. Who isn't in such a group: WhyNobodyHears in
// game/rules/ChatLimits.cpp.
enum class ChatReach {
    NotWritten, // only the game writes there, and its lines may contain markup
    Nobody,     // nobody yet: who wants to write there is told so
    Nearby,     // all who see the speaker
    Map,
    Server,
    Clan,
    Party,
    OnePlayer // the one to whom he whispers
};

struct ChatChannel {
    enum_ChatType Number{};
    const char* Name = ""; // for the log
    ChatReach Reach = ChatReach::NotWritten;
    bool IsOpenInExile = false; // who is there can still write in it from the older chat; the newer one bars nobody
};
inline constexpr ChatChannel chatChannels[]{
    {enum_ChatType::Normal, "Normal", ChatReach::Nearby, true},
    {enum_ChatType::Server, "Server", ChatReach::Server},
    {enum_ChatType::Local, "Local", ChatReach::Map},
    {enum_ChatType::Guild, "Guild", ChatReach::Clan, true},
    {enum_ChatType::World, "World", ChatReach::Nobody},
    {enum_ChatType::Party, "Party", ChatReach::Party},
    {enum_ChatType::Whisper, "Whisper", ChatReach::OnePlayer, true},
    {enum_ChatType::System, "System"},
    {enum_ChatType::GwangSalJaAlram, "GwangSalJaAlram"},
    {enum_ChatType::Monkey, "Monkey"},
    {enum_ChatType::BroadCast, "BroadCast"},
    {enum_ChatType::BossNpc_Appear, "BossNpc_Appear"},
    {enum_ChatType::Castle, "Castle", ChatReach::Nobody},
    {enum_ChatType::Alarm, "Alarm"},
    {enum_ChatType::Notice_ManageMent, "Notice_ManageMent"},
    {enum_ChatType::Last, "Last"},
};
static_assert(std::size(chatChannels) == static_cast<size_t>(enum_ChatType::Last) + 1, "each number has a row");

// For a number that no channel has: one in which nobody writes.
constexpr ChatChannel ChatChannelOf(enum_ChatType number) {
    const ChatChannel* found = std::ranges::find(chatChannels, number, &ChatChannel::Number);
    if (found == std::end(chatChannels)) return {};
    return *found;
}
constexpr bool IsWrittenByPlayers(enum_ChatType number) {
    return ChatChannelOf(number).Reach != ChatReach::NotWritten;
}
