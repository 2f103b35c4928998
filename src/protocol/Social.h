// Packet records of chat, parties, friends, mail and notes.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t CM_CHAT = 99;
constexpr uint16_t SM_CHAT = 100;
constexpr uint16_t SM_CHAT_1 = 105;
constexpr uint16_t CM_FINDUSER = 106;
constexpr uint16_t SM_FINDUSER = 107;
constexpr uint16_t CM_PARTY = 151;
constexpr uint16_t SM_PARTY = 152;
constexpr uint16_t SM_PARTY_PROCESS = 153;
constexpr uint16_t SM_PARTY_MEMBERINFO = 154;
constexpr uint16_t SM_PARTY_INFO = 155;
constexpr uint16_t CM_PARTY_TARGET = 156;
constexpr uint16_t SM_PARTY_TARGET = 157;
constexpr uint16_t SM_CHAT_LOCK = 195;
constexpr uint16_t CM_MAIL = 202;
constexpr uint16_t SM_MAIL = 203;
constexpr uint16_t CM_MAIL_LIST = 204;
constexpr uint16_t SM_MAIL_LIST = 205;
constexpr uint16_t CM_NOTE_LIST = 206;
constexpr uint16_t SM_NOTE_LIST = 207;
constexpr uint16_t CM_NOTE_SEND = 215;
constexpr uint16_t SM_NOTE_SEND = 216;
constexpr uint16_t CM_NOTE_READ = 217;
constexpr uint16_t SM_NOTE_READ = 218;
constexpr uint16_t CM_NOTEDEL = 219;
constexpr uint16_t CM_NOTEDEL_MANY = 220;
constexpr uint16_t SM_NOTE_DEL = 221;
constexpr uint16_t CM_USERBLOCK_LIST = 222;
constexpr uint16_t SM_USERBLOCK_LIST = 223;
constexpr uint16_t CM_USERBLOCK = 224;
constexpr uint16_t SM_USERBLOCK = 225;
constexpr uint16_t CM_FRIEND_LIST = 226;
constexpr uint16_t SM_FRIEND_LIST = 227;
constexpr uint16_t CM_FRIEND = 228;
constexpr uint16_t SM_FRIEND = 229;
constexpr uint16_t CM_CHAT_WHISPER = 230;
constexpr uint16_t SM_CHAT_WHISPER = 231;
constexpr uint16_t CM_CHAT_NOTICE = 263;
constexpr uint16_t SM_CHAT_NOTICE = 264;
constexpr uint16_t CM_CHAT_SYSTEM = 265;
constexpr uint16_t SM_CHAT_SYSTEM = 266;
constexpr uint16_t SM_PARTYPOS = 298;
constexpr uint16_t CM_NOTE_READ_ALOT = 315;
constexpr uint16_t CM_CHAT_ITEM = 481;
constexpr uint16_t SM_CHAT_ITEM = 482;
constexpr uint16_t CM_CHAT_WARP = 530;
constexpr uint16_t SM_CHAT_WARP = 531;
constexpr uint16_t CM_NOTE_READ_ALOT_2 = 562;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct FriendInfo {
    uint32_t uCUnique = 0;
    WText<21> m_wszName;
    enum : uint8_t { AskedByPlayer = 1, AskedByOther = 2 };
    uint8_t m_byType = 0; // in a list of requests: who has asked, one of these values
    uint8_t m_byJob = 0;
    uint32_t m_dwLogoutTime = 0; // when he has left the game; 0: he is there
};

struct UserBlockList {
    uint32_t uCUnique = 0;
    WText<21> m_wszName;
    uint8_t m_byJob = 0;
    WireGap<1> gap47;
};

struct Mail {
    uint32_t m_MailUnique = 0; // 0 marks the end of the list
    WText<21> m_wszSendName;
    WText<21> m_wszComment;     // its text, a single line
    uint32_t m_dwLimitTime = 0; // when the mail vanishes
    // Up to four things that the player can take from the mail.
    WireArray<uint8_t, 4> m_byType;       // an enum_CoinType
    WireArray<int64_t, 4> m_dwVar1;       // how much money, or which item
    WireArray<uint32_t, 4> m_dwVar2;      // for an item: how many, or for equipment its step of enhancement
    WireArray<uint32_t, 4> _ui32Identify; // packed as MailedDetail says; in the invitation of a clan: the clan's number
    WireArray<uint32_t, 4> _ui32Identify2; // for arm guards: packed as MailedDetail says
    WireArray<uint32_t, 4> _ui32Identify3; // clients ignore this value
    WireArray<uint32_t, 4> _ui32Identify4; // 1: the item is bound to the player
    // The emblem of the item: ItemInfo_New::dwDetail; below, _ui32DetailThree.
    WireArray<uint32_t, 4> _ui32EmblemData1;
    WireArray<uint32_t, 4> _ui32EmblemData2;
};

struct NoteList {
    uint32_t m_NoteUnique = 0;
    WText<21> m_wszSendName;
    WText<21> m_wszTitle;
    uint32_t m_dwLimitTime = 0; // when the note vanishes
    WText<301> m_wszComment;
    uint8_t m_byRead = 0; // 1: the player has read it
    uint8_t m_byType = 0; // a CP_Note_Send::Receiver
};

struct PartyMemberInfo {
    uint32_t charunique = 0; // 0: nobody has this place
    uint32_t fieldunique = 0;
    int charJob = 0;
    WText<21> name;
    WireGap<2> gap54;
    int fHp = 0; // life in percent; below, energy
    int fMp = 0;
    WireArray<int, 10> sidx_buff; // clients ignore this value
    int iMunpaIdx = 0;            // his clan
    stMunpaSymbolInfo stMunpaSimbolInfo;
};

struct CP_Chat : PacketRecord<PROTOCOL::CM_CHAT> {
    int iType = 0;              // an enum_ChatType
    uint32_t _ui32Position = 0; // the tile of a place that the player shares (packed); 0: none
    uint32_t _ui32MapIndex = 0; // the map of that place; 0: none
    WText<51> Msg;
    WireGap<2> gap126;
};

struct SP_Chat : PacketRecord<PROTOCOL::SM_CHAT> {
    uint32_t uDetail = 0;       // packed as ChatDetail says
    uint32_t uFieldUnique = 0;  // who speaks
    uint32_t uTime = 0;         // when it was said
    uint32_t _ui32Position = 0; // the tile of a place that somebody shares (packed)
    uint32_t _ui32MapIndex = 0;
    WText<21> Name;
    WText<51> Msg;
};

// Clients ignore this message.
struct SP_Chat_1 : PacketRecord<PROTOCOL::SM_CHAT_1> {
    int iType = 0;
    uint32_t uFieldUnique = 0;
    WText<21> name;
    WText<51> Msg;
};

struct SP_Chat_Lock : PacketRecord<PROTOCOL::SM_CHAT_LOCK> {
    enum : int { ForATime = 1, ForGood = 2 };
    int iChatLockType = 0;           // one of these, which the text "SYSTEM.BAN.CHAT_" with this number explains
    uint32_t u32ChatReleaseTime = 0; // until when the player is silenced
    WText<20> _strChatLockComment;   // the reason; empty: the client shows the text "Data.Item.DetailType.ETC"
    WText<1> i32Padding;
    WireGap<2> gap62;
};

// Clients never send this message.
struct CP_FindUser : PacketRecord<PROTOCOL::CM_FINDUSER> {
    int iType = 0;
    WText<21> name;
    WireGap<2> gap58;
};

// No server sends this message.
struct SP_FindUser : PacketRecord<PROTOCOL::SM_FINDUSER> {
    int iResult = 0; // result code
    uint32_t uFieldUnique = 0;
    uint32_t charunique = 0;
};

struct CP_Party : PacketRecord<PROTOCOL::CM_PARTY, PROTOCOL::SM_PARTY> {
    uint32_t uUnique = 0; // the other player; 0 if only his name is known
    WText<21> strName;    // the name of the other player
    WireGap<2> gap58;
    int iType = 0; // a PartyAction
    int iVar1 = 0; // how many members the party may have
    int iVar2 = 0; // 1: members may take each other's things, see ThingsOnGround.h
};

struct SP_Party : PacketRecord<PROTOCOL::SM_PARTY> {
    int iResult = 0;      // result code
    uint32_t uUnique = 0; // the other player, or who has left
    WText<21> strName;
    WireGap<2> gap62;
    int iType = 0; // as in the request
    int iVar1 = 0; // as in the request, or the other player's class
    int iVar2 = 0; // as in the request
};

struct SP_Party_Process : PacketRecord<PROTOCOL::SM_PARTY_PROCESS> {
    int iType = 0; // a PartyAction
    WText<21> strName;
    WireGap<2> gap58;
};

struct SP_Party_MemberInfo : PacketRecord<PROTOCOL::SM_PARTY_MEMBERINFO> {
    WireArray<::PartyMemberInfo, 4> PartyMemberInfo;
    static_assert(Limits::PartyMembers <= decltype(PartyMemberInfo)::Count(), "members would be missing in this list");
    int iShare = 0; // as CP_Party::iVar2
};

struct SP_Party_Info : PacketRecord<PROTOCOL::SM_PARTY_INFO> {
    uint32_t dwMemberUnique = 0;
    int iType = 0;   // a PartyNews
    int iValue = 0;  // of a buff: its number, or that of the skill that gives it; else see PartyNews::LifeIn
    int fValue = 0;  // see PartyNews::LifeIn and ManaIn
    int iShield = 0; // clients ignore this value
};

struct CP_Party_Target : PacketRecord<PROTOCOL::CM_PARTY_TARGET, PROTOCOL::SM_PARTY_TARGET> {
    uint32_t uUnique = 0;
};

struct SP_Party_Target : PacketRecord<PROTOCOL::SM_PARTY_TARGET> {
    int iResult = 0; // result code
    uint32_t uUnique = 0;
    Bool8 bAnswer; // false: the player didn't ask, but is only told of the party's new target
    WireGap<3> gap21;

    bool IsAnswer() const { return bAnswer; }
};

struct CP_Mail : PacketRecord<PROTOCOL::CM_MAIL, PROTOCOL::SM_MAIL> {
    int m_iType = 0;           // a MailTaking
    uint32_t m_NoteUnique = 0; // the number of the mail; 0: all mails
};

struct SP_Mail : PacketRecord<PROTOCOL::SM_MAIL> {
    int m_iType = 0;   // as in the request
    int m_iResult = 0; // result code
};

struct CP_Mail_List : PacketRecord<PROTOCOL::CM_MAIL_LIST, PROTOCOL::SM_MAIL_LIST> {};

struct SP_Mail_List : PacketRecord<PROTOCOL::SM_MAIL_LIST> {
    int i32Padding = 0;
    WireArray<Mail, 50> m_MailList;
    static_assert(Limits::Letters <= decltype(m_MailList)::Count(), "letters would be missing in this list");
};

struct CP_Note_List : PacketRecord<PROTOCOL::CM_NOTE_LIST, PROTOCOL::SM_NOTE_LIST> {};

struct SP_Note_List : PacketRecord<PROTOCOL::SM_NOTE_LIST> {
    WireArray<NoteList, 50> m_NoteList;
    static_assert(Limits::Letters <= decltype(m_NoteList)::Count(), "letters would be missing in this list");
};

struct CP_Note_Send : PacketRecord<PROTOCOL::CM_NOTE_SEND, PROTOCOL::SM_NOTE_SEND> {
    enum Receiver { ToPlayer, ToOwnClan, ToOtherClan }; // noteReceivers (game/texts/LayoutLists.cpp) has their names
    // What a note costs, in coins. The windows show it (MailWindow::ShowPrice), and the server charges it (SendNote).
    // Both know the receiver's name, too. What the price shall depend on beside the sort of receiver belongs here.
    static constexpr int PriceTo(int receiver) {
        constexpr int prices[]{2000, 20'000, 10'000}; // for each Receiver
        return prices[receiver];
    }

    int m_iType = 0;         // a Receiver
    WText<21> m_wszName;     // the receiver's name
    WText<21> m_wszTitle;    // the title
    WText<301> m_wszComment; // the text
    WireGap<2> gap702;
};

struct SP_Note_Send : PacketRecord<PROTOCOL::SM_NOTE_SEND> {
    int m_iResult = 0;
};

struct CP_Note_Read : PacketRecord<PROTOCOL::CM_NOTE_READ, PROTOCOL::SM_NOTE_READ> {
    uint32_t m_NoteUnique = 0; // the number of the note
};

struct SP_Note_Read : PacketRecord<PROTOCOL::SM_NOTE_READ> {
    enum : int { One = 0, All = 1 }; // All: all notes of the request were read, and the record contains none
    int m_iResult = 0;               // one of these values, or a result code
    uint32_t m_NoteUnique = 0;
    WText<301> m_wszComment; // the note's text
    WireGap<2> gap622;
};

struct CP_NoteDel : PacketRecord<PROTOCOL::CM_NOTEDEL, PROTOCOL::SM_NOTE_DEL> {
    uint32_t m_NoteUnique = 0; // the number of the note
};

struct CP_NoteDel_Many : PacketRecord<PROTOCOL::CM_NOTEDEL_MANY, PROTOCOL::SM_NOTE_DEL> {
    WireArray<uint32_t, 50> m_NoteUnique; // the notes to delete; unused entries are 0
};

struct SP_NoteDel : PacketRecord<PROTOCOL::SM_NOTE_DEL> {
    static constexpr uint8_t Several = 1;

    int m_iResult = 0;
    uint8_t byType = 0; // Several after CP_NoteDel_Many; clients ignore it
    WireGap<3> gap17;
};

struct CP_NOTE_READ_ALOT : PacketRecord<PROTOCOL::CM_NOTE_READ_ALOT, PROTOCOL::SM_NOTE_READ> {
    WireArray<uint32_t, 50> m_NoteUnique; // the notes that were read; unused entries are 0
};

struct CP_UserBlock_List : PacketRecord<PROTOCOL::CM_USERBLOCK_LIST, PROTOCOL::SM_USERBLOCK_LIST> {};

struct SP_UserBlock_List : PacketRecord<PROTOCOL::SM_USERBLOCK_LIST> {
    WireArray<UserBlockList, 20> m_UserBlockList; // the blocked players
};

struct CP_UserBlock : PacketRecord<PROTOCOL::CM_USERBLOCK, PROTOCOL::SM_USERBLOCK> {
    int m_iType = 0; // a BlockAction
    WText<21> m_wszName;
    WireGap<2> gap58;
    uint32_t uCUnique = 0; // to unblock somebody: his character's number; to block: 0
};

struct SP_UserBlock : PacketRecord<PROTOCOL::SM_USERBLOCK> {
    int m_iResult = 0;
    int m_iType = 0; // as in the request
    UserBlockList m_UserBlock;
};

struct CP_Friend_List : PacketRecord<PROTOCOL::CM_FRIEND_LIST, PROTOCOL::SM_FRIEND_LIST> {};

struct SP_Friend_List : PacketRecord<PROTOCOL::SM_FRIEND_LIST> {
    WireArray<FriendInfo, 50> m_FriendInfo;  // the friends
    WireArray<FriendInfo, 40> m_RequestInfo; // the friend requests
    WireArray<FriendInfo, 20> m_AlertInfo;   // players of whose coming and going the client warns
};

struct CP_Friend : PacketRecord<PROTOCOL::CM_FRIEND, PROTOCOL::SM_FRIEND> {
    int m_iType = 0;     // an enum_FriendOrAlert
    WText<21> m_wszName; // the other player's name
    WireGap<2> gap58;
    uint32_t uCUnique = 0;
};

struct SP_Friend : PacketRecord<PROTOCOL::SM_FRIEND> {
    int m_iResult = 0;
    int m_iType = 0; // as in the request, or a FriendNews
    FriendInfo m_FriendInfo;

    bool IsAnswer() const;
};

struct CP_Chat_Whisper : PacketRecord<PROTOCOL::CM_CHAT_WHISPER, PROTOCOL::SM_CHAT_WHISPER> {
    int iType = 0;  // always 0
    WText<21> name; // the name of the player to whisper to
    WireGap<2> gap58;
};

struct SP_Chat_Whisper : PacketRecord<PROTOCOL::SM_CHAT_WHISPER> {
    enum : int { Found = 0, NotHere = 1 }; // NotHere: he isn't in the game
    int iResult = 0;                       // one of these values, or a result code
    uint32_t charUnique = 0;               // the number of that player's character
};

struct CP_Chat_Notice : PacketRecord<PROTOCOL::CM_CHAT_NOTICE> {
    uint32_t uFieldUnique = 0; // always 0
    WText<201> Msg;            // the notice text
    WireGap<2> gap418;
};

struct SP_Chat_Notice : PacketRecord<PROTOCOL::SM_CHAT_NOTICE> {
    uint32_t uFieldUnique = 0;
    WText<201> Msg; // shown for a short time above the field
    WireGap<2> gap418;
};

struct CP_Chat_System : PacketRecord<PROTOCOL::CM_CHAT_SYSTEM> {
    int iSystemType = 0; // an enum_SystemMsgType
    int iIndex = 0; // the kind of what the player has got; for ItemEnchant the lower half of the item's unique number
    int iUp = 0;    // for an enhanced item: its step
};

struct SP_Chat_System : PacketRecord<PROTOCOL::SM_CHAT_SYSTEM> {
    int iSystemType = 0; // an enum_SystemMsgType
    int uIndex = 0;      // what the player has got, or the boss
    uint32_t uVar1 = 0;  // for an enhanced item: its step; for a boss: his map
    uint32_t uVar2 = 0;  // for an item: 1 when it is bound; for a boss: his tile
    WText<21> name;
    WireGap<2> gap70;
};

struct SP_PartyPos : PacketRecord<PROTOCOL::SM_PARTYPOS> {
    uint32_t dwMemberUnique = 0; // the party member's unique
    uint32_t _poition = 0;       // the member's tile, packed as NarrowTile says
    uint32_t _mapIndex = 0;
};

struct CP_CHAT_ITEM : PacketRecord<PROTOCOL::CM_CHAT_ITEM> {
    int iType = 0; // an enum_ChatType
    WText<51> Msg; // the chat text
    WireGap<2> gap118;
    ItemInfo_New stLinkedItem; // a copy of the item that the player shows
};

struct SP_CHAT_ITEM : PacketRecord<PROTOCOL::SM_CHAT_ITEM> {
    uint32_t uDetail = 0; // packed as ChatDetail says
    uint32_t uFieldUnique = 0;
    uint32_t uTime = 0;
    WText<21> Name;
    WText<51> Msg;
    ItemInfo_New stLinkedItem;
};

struct CP_CHAT_WARP : PacketRecord<PROTOCOL::CM_CHAT_WARP, PROTOCOL::SM_CHAT_WARP> {
    static constexpr int Price = 100; // diamonds

    uint32_t _ui32Position = 0; // the place that somebody has shared
    uint32_t _ui32MapIndex = 0;
};

struct SP_CHAT_WARP : PacketRecord<PROTOCOL::SM_CHAT_WARP> {
    int _i32Result = 0; // result code
};

// Clients never send this message.
struct CP_NOTE_READ_ALOT_2 : PacketRecord<PROTOCOL::CM_NOTE_READ_ALOT_2> {};

#pragma pack(pop)
