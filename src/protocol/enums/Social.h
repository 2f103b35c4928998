// Enumerations of chat, friends and mail.
#pragma once

#include "protocol/ChatChannels.h"

#include <cstdint>

// What a link in the chat leads to: an item, a player, a warp, or the place of a player.
enum class enum_HrfType : int32_t { Item_Base = 0, Char = 1, Warp = 2, PCWarp = 3, Null = 4 };

// The tabs of the chat: a channel, all, or one of the player's own filters. That of a channel has its number, also
// where it has no name here: TabOfChannel.
enum class enum_ChatSetting : int32_t {
    Normal = 0,
    Server = 1,
    Local = 2,
    Guild = 3,
    World = 4,
    Party = 5,
    Whisper = 6,
    System = 7,
    BroadCast = 10,
    All = 101,
    Custum1 = 102,
    Custum2 = 103,
    Custum3 = 104
};
constexpr enum_ChatSetting TabOfChannel(enum_ChatType channel) {
    return static_cast<enum_ChatSetting>(channel);
}

// The channels of the older chat. A further one needs no name here: OlderChatLook (game/texts/ChatLooks.h).
enum class enum_Chat : int32_t {
    Normal = 0,
    All = 1,
    Area = 2,
    Munpa = 3,
    World = 4,
    Party = 5,
    Whisper = 6,
    Monkey = 7,
    Broadcast = 8,
    System = 9,
    Notice = 10,
    CastleAlly = 11
};

// The pages of the mail window. Mails bring things, and notes are written by players.
enum class MailTab : int32_t { Mail = 0, Note = 1, NoteWriting = 2 };

// The lists of the window of friends, and what a row in them is.
enum class enum_FriendType : int32_t {
    FriendTap = 0,
    Alert = 1,
    Block = 2,
    CurFriend = 3,
    Request_Friend = 4,
    Accept_Friend = 5,
    Null = 6
};

// What CP_Friend asks for. Revelse: takes the player's own request back; Alert: watches somebody, so that he is told
// when that player comes or goes.
enum class enum_FriendOrAlert : int32_t {
    NoUseNum = 0,
    RequestFriend = 1,
    Revelse_RequestFirend = 2,
    AcceptFriend = 3,
    AddAlert = 4,
    RemoveAlert = 5,
    Remove_Friend = 6,
    Reject_Friend = 7,
    NULL_ = 8
};

// Lists that can't be requested again at once: SocialRequests.
enum class enum_DataType : int32_t {
    Data_Mail = 0,
    Data_Note = 1,
    Data_Exchange = 2,
    Data_MunpaList = 3,
    Data_CP_Friend = 4
};
