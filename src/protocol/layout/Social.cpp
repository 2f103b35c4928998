// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Social.h"

static_assert(sizeof(FriendInfo) == 52 && offsetof(FriendInfo, uCUnique) == 0 && offsetof(FriendInfo, m_wszName) == 4 &&
              offsetof(FriendInfo, m_byType) == 46 && offsetof(FriendInfo, m_byJob) == 47 &&
              offsetof(FriendInfo, m_dwLogoutTime) == 48);
static_assert(sizeof(UserBlockList) == 48 && offsetof(UserBlockList, uCUnique) == 0 &&
              offsetof(UserBlockList, m_wszName) == 4 && offsetof(UserBlockList, m_byJob) == 46);
static_assert(sizeof(Mail) == 240 && offsetof(Mail, m_MailUnique) == 0 && offsetof(Mail, m_wszSendName) == 4 &&
              offsetof(Mail, m_wszComment) == 46 && offsetof(Mail, m_dwLimitTime) == 88 &&
              offsetof(Mail, m_byType) == 92 && offsetof(Mail, m_dwVar1) == 96 && offsetof(Mail, m_dwVar2) == 128 &&
              offsetof(Mail, _ui32Identify) == 144 && offsetof(Mail, _ui32Identify2) == 160 &&
              offsetof(Mail, _ui32Identify3) == 176 && offsetof(Mail, _ui32Identify4) == 192 &&
              offsetof(Mail, _ui32EmblemData1) == 208 && offsetof(Mail, _ui32EmblemData2) == 224);
static_assert(sizeof(NoteList) == 696 && offsetof(NoteList, m_NoteUnique) == 0 &&
              offsetof(NoteList, m_wszSendName) == 4 && offsetof(NoteList, m_wszTitle) == 46 &&
              offsetof(NoteList, m_dwLimitTime) == 88 && offsetof(NoteList, m_wszComment) == 92 &&
              offsetof(NoteList, m_byRead) == 694 && offsetof(NoteList, m_byType) == 695);
static_assert(sizeof(PartyMemberInfo) == 172 && offsetof(PartyMemberInfo, charunique) == 0 &&
              offsetof(PartyMemberInfo, fieldunique) == 4 && offsetof(PartyMemberInfo, charJob) == 8 &&
              offsetof(PartyMemberInfo, name) == 12 && offsetof(PartyMemberInfo, fHp) == 56 &&
              offsetof(PartyMemberInfo, fMp) == 60 && offsetof(PartyMemberInfo, sidx_buff) == 64 &&
              offsetof(PartyMemberInfo, iMunpaIdx) == 104 && offsetof(PartyMemberInfo, stMunpaSimbolInfo) == 108);
static_assert(sizeof(CP_Chat) == 128 && offsetof(CP_Chat, iType) == 12 && offsetof(CP_Chat, _ui32Position) == 16 &&
              offsetof(CP_Chat, _ui32MapIndex) == 20 && offsetof(CP_Chat, Msg) == 24);
static_assert(sizeof(SP_Chat) == 176 && offsetof(SP_Chat, uDetail) == 12 && offsetof(SP_Chat, uFieldUnique) == 16 &&
              offsetof(SP_Chat, uTime) == 20 && offsetof(SP_Chat, _ui32Position) == 24 &&
              offsetof(SP_Chat, _ui32MapIndex) == 28 && offsetof(SP_Chat, Name) == 32 && offsetof(SP_Chat, Msg) == 74);
static_assert(sizeof(SP_Chat_1) == 164 && offsetof(SP_Chat_1, iType) == 12 && offsetof(SP_Chat_1, uFieldUnique) == 16 &&
              offsetof(SP_Chat_1, name) == 20 && offsetof(SP_Chat_1, Msg) == 62);
static_assert(sizeof(SP_Chat_Lock) == 64 && offsetof(SP_Chat_Lock, iChatLockType) == 12 &&
              offsetof(SP_Chat_Lock, u32ChatReleaseTime) == 16 && offsetof(SP_Chat_Lock, _strChatLockComment) == 20 &&
              offsetof(SP_Chat_Lock, i32Padding) == 60);
static_assert(sizeof(CP_FindUser) == 60 && offsetof(CP_FindUser, iType) == 12 && offsetof(CP_FindUser, name) == 16);
static_assert(sizeof(SP_FindUser) == 24 && offsetof(SP_FindUser, iResult) == 12 &&
              offsetof(SP_FindUser, uFieldUnique) == 16 && offsetof(SP_FindUser, charunique) == 20);
static_assert(sizeof(CP_Party) == 72 && offsetof(CP_Party, uUnique) == 12 && offsetof(CP_Party, strName) == 16 &&
              offsetof(CP_Party, iType) == 60 && offsetof(CP_Party, iVar1) == 64 && offsetof(CP_Party, iVar2) == 68);
static_assert(sizeof(SP_Party) == 76 && offsetof(SP_Party, iResult) == 12 && offsetof(SP_Party, uUnique) == 16 &&
              offsetof(SP_Party, strName) == 20 && offsetof(SP_Party, iType) == 64 && offsetof(SP_Party, iVar1) == 68 &&
              offsetof(SP_Party, iVar2) == 72);
static_assert(sizeof(SP_Party_Process) == 60 && offsetof(SP_Party_Process, iType) == 12 &&
              offsetof(SP_Party_Process, strName) == 16);
static_assert(sizeof(SP_Party_MemberInfo) == 704 && offsetof(SP_Party_MemberInfo, PartyMemberInfo) == 12 &&
              offsetof(SP_Party_MemberInfo, iShare) == 700);
static_assert(sizeof(SP_Party_Info) == 32 && offsetof(SP_Party_Info, dwMemberUnique) == 12 &&
              offsetof(SP_Party_Info, iType) == 16 && offsetof(SP_Party_Info, iValue) == 20 &&
              offsetof(SP_Party_Info, fValue) == 24 && offsetof(SP_Party_Info, iShield) == 28);
static_assert(sizeof(CP_Party_Target) == 16 && offsetof(CP_Party_Target, uUnique) == 12);
static_assert(sizeof(SP_Party_Target) == 24 && offsetof(SP_Party_Target, iResult) == 12 &&
              offsetof(SP_Party_Target, uUnique) == 16 && offsetof(SP_Party_Target, bAnswer) == 20);
static_assert(sizeof(CP_Mail) == 20 && offsetof(CP_Mail, m_iType) == 12 && offsetof(CP_Mail, m_NoteUnique) == 16);
static_assert(sizeof(SP_Mail) == 20 && offsetof(SP_Mail, m_iType) == 12 && offsetof(SP_Mail, m_iResult) == 16);
static_assert(sizeof(CP_Mail_List) == 12);
static_assert(sizeof(SP_Mail_List) == 12016 && offsetof(SP_Mail_List, i32Padding) == 12 &&
              offsetof(SP_Mail_List, m_MailList) == 16);
static_assert(sizeof(CP_Note_List) == 12);
static_assert(sizeof(SP_Note_List) == 34812 && offsetof(SP_Note_List, m_NoteList) == 12);
static_assert(sizeof(CP_Note_Send) == 704 && offsetof(CP_Note_Send, m_iType) == 12 &&
              offsetof(CP_Note_Send, m_wszName) == 16 && offsetof(CP_Note_Send, m_wszTitle) == 58 &&
              offsetof(CP_Note_Send, m_wszComment) == 100);
static_assert(sizeof(SP_Note_Send) == 16 && offsetof(SP_Note_Send, m_iResult) == 12);
static_assert(sizeof(CP_Note_Read) == 16 && offsetof(CP_Note_Read, m_NoteUnique) == 12);
static_assert(sizeof(SP_Note_Read) == 624 && offsetof(SP_Note_Read, m_iResult) == 12 &&
              offsetof(SP_Note_Read, m_NoteUnique) == 16 && offsetof(SP_Note_Read, m_wszComment) == 20);
static_assert(sizeof(CP_NoteDel) == 16 && offsetof(CP_NoteDel, m_NoteUnique) == 12);
static_assert(sizeof(CP_NoteDel_Many) == 212 && offsetof(CP_NoteDel_Many, m_NoteUnique) == 12);
static_assert(sizeof(SP_NoteDel) == 20 && offsetof(SP_NoteDel, m_iResult) == 12 && offsetof(SP_NoteDel, byType) == 16);
static_assert(sizeof(CP_NOTE_READ_ALOT) == 212 && offsetof(CP_NOTE_READ_ALOT, m_NoteUnique) == 12);
static_assert(sizeof(CP_UserBlock_List) == 12);
static_assert(sizeof(SP_UserBlock_List) == 972 && offsetof(SP_UserBlock_List, m_UserBlockList) == 12);
static_assert(sizeof(CP_UserBlock) == 64 && offsetof(CP_UserBlock, m_iType) == 12 &&
              offsetof(CP_UserBlock, m_wszName) == 16 && offsetof(CP_UserBlock, uCUnique) == 60);
static_assert(sizeof(SP_UserBlock) == 68 && offsetof(SP_UserBlock, m_iResult) == 12 &&
              offsetof(SP_UserBlock, m_iType) == 16 && offsetof(SP_UserBlock, m_UserBlock) == 20);
static_assert(sizeof(CP_Friend_List) == 12);
static_assert(sizeof(SP_Friend_List) == 5732 && offsetof(SP_Friend_List, m_FriendInfo) == 12 &&
              offsetof(SP_Friend_List, m_RequestInfo) == 2612 && offsetof(SP_Friend_List, m_AlertInfo) == 4692);
static_assert(sizeof(CP_Friend) == 64 && offsetof(CP_Friend, m_iType) == 12 && offsetof(CP_Friend, m_wszName) == 16 &&
              offsetof(CP_Friend, uCUnique) == 60);
static_assert(sizeof(SP_Friend) == 72 && offsetof(SP_Friend, m_iResult) == 12 && offsetof(SP_Friend, m_iType) == 16 &&
              offsetof(SP_Friend, m_FriendInfo) == 20);
static_assert(sizeof(CP_Chat_Whisper) == 60 && offsetof(CP_Chat_Whisper, iType) == 12 &&
              offsetof(CP_Chat_Whisper, name) == 16);
static_assert(sizeof(SP_Chat_Whisper) == 20 && offsetof(SP_Chat_Whisper, iResult) == 12 &&
              offsetof(SP_Chat_Whisper, charUnique) == 16);
static_assert(sizeof(CP_Chat_Notice) == 420 && offsetof(CP_Chat_Notice, uFieldUnique) == 12 &&
              offsetof(CP_Chat_Notice, Msg) == 16);
static_assert(sizeof(SP_Chat_Notice) == 420 && offsetof(SP_Chat_Notice, uFieldUnique) == 12 &&
              offsetof(SP_Chat_Notice, Msg) == 16);
static_assert(sizeof(CP_Chat_System) == 24 && offsetof(CP_Chat_System, iSystemType) == 12 &&
              offsetof(CP_Chat_System, iIndex) == 16 && offsetof(CP_Chat_System, iUp) == 20);
static_assert(sizeof(SP_Chat_System) == 72 && offsetof(SP_Chat_System, iSystemType) == 12 &&
              offsetof(SP_Chat_System, uIndex) == 16 && offsetof(SP_Chat_System, uVar1) == 20 &&
              offsetof(SP_Chat_System, uVar2) == 24 && offsetof(SP_Chat_System, name) == 28);
static_assert(sizeof(SP_PartyPos) == 24 && offsetof(SP_PartyPos, dwMemberUnique) == 12 &&
              offsetof(SP_PartyPos, _poition) == 16 && offsetof(SP_PartyPos, _mapIndex) == 20);
static_assert(sizeof(CP_CHAT_ITEM) == 160 && offsetof(CP_CHAT_ITEM, iType) == 12 && offsetof(CP_CHAT_ITEM, Msg) == 16 &&
              offsetof(CP_CHAT_ITEM, stLinkedItem) == 120);
static_assert(sizeof(SP_CHAT_ITEM) == 208 && offsetof(SP_CHAT_ITEM, uDetail) == 12 &&
              offsetof(SP_CHAT_ITEM, uFieldUnique) == 16 && offsetof(SP_CHAT_ITEM, uTime) == 20 &&
              offsetof(SP_CHAT_ITEM, Name) == 24 && offsetof(SP_CHAT_ITEM, Msg) == 66 &&
              offsetof(SP_CHAT_ITEM, stLinkedItem) == 168);
static_assert(sizeof(CP_CHAT_WARP) == 20 && offsetof(CP_CHAT_WARP, _ui32Position) == 12 &&
              offsetof(CP_CHAT_WARP, _ui32MapIndex) == 16);
static_assert(sizeof(SP_CHAT_WARP) == 16 && offsetof(SP_CHAT_WARP, _i32Result) == 12);
static_assert(sizeof(CP_NOTE_READ_ALOT_2) == 12);
