// Who hears what players write in a channel of the chat, for the client and the server.
#pragma once

#include "protocol/enums/Social.h"

// How the server reaches each of them: Spread in server/social/Chat.cpp. Who isn't in such a group: WhyNobodyHears in
// game/rules/ChatLimits.cpp.
enum class ChatReach {
    Nobody, // nobody yet: who wants to write there is told so
    Nearby, // all who see the speaker
    Map,
    Server,
    Clan,
    Party,
    OnePlayer // the one to whom he whispers
};

struct WrittenChannel {
    enum_ChatType Channel{};
    ChatReach Reach{};
    bool IsOpenInExile = false; // whoever is there can still write in it
};
inline constexpr WrittenChannel writtenChannels[]{{enum_ChatType::Normal, ChatReach::Nearby, true},
                                                  {enum_ChatType::Server, ChatReach::Server},
                                                  {enum_ChatType::Local, ChatReach::Map},
                                                  {enum_ChatType::Guild, ChatReach::Clan, true},
                                                  {enum_ChatType::World, ChatReach::Nobody},
                                                  {enum_ChatType::Party, ChatReach::Party},
                                                  {enum_ChatType::Whisper, ChatReach::OnePlayer, true},
                                                  {enum_ChatType::Castle, ChatReach::Nobody}};

// Null for all others: their lines are written by the game, and may contain markup.
constexpr const WrittenChannel* FindWritten(enum_ChatType channel) {
    const WrittenChannel* found = std::ranges::find(writtenChannels, channel, &WrittenChannel::Channel);
    return found == std::end(writtenChannels) ? nullptr : found;
}
constexpr bool IsWrittenByPlayers(enum_ChatType channel) {
    return FindWritten(channel) != nullptr;
}
constexpr ChatReach ReachOf(enum_ChatType channel) {
    const WrittenChannel* written = FindWritten(channel);
    return written ? written->Reach : ChatReach::Nobody;
}
