// Friends, the party and chat.
#pragma once

#include "engine/Containers.h"

struct BlockData_New;
struct ChatData;
struct FriendData_New;
struct PartyMember;

struct SocialState {
    // --- Friends, and whom the player watches or blocks: by the unique of their characters
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Friend_New;
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendRequest_New; // whom he has asked
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendAccept_New;  // who has asked him
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Alert_New;         // watched ones
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_BlockUser_Friend;  // blocked ones
    Dictionary<std::string, std::shared_ptr<BlockData_New>> dic_BlockUser_New;   // the same by name

    // --- Party
    Dictionary<uint32_t, std::shared_ptr<PartyMember>> dicPartyMember;
    int ShareMethod_Auto = 0; // 1: items of the party are everybody's

    // --- Chat
    Dictionary<int, std::shared_ptr<ChatData>> dicChat; // chat lines by line number
    int dicChatIdx = 0;                                 // number of the next chat line
    List<int> iChatTypeCheck;                           // chat channels shown
    bool bsystemmsg = false;                            // the setting Convenience_SystemMsg
    std::string whisperName;                            // who was looked for last, to be whispered to
};
