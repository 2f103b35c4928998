// Friends, the party and chat.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

#include <span>

struct BlockData_New;
struct ChatData;
struct FriendData_New;
struct PartyMember;
struct PartyMemberInfo;
struct SP_Party;
struct UserBlockList;
enum class PartyState : int32_t;

struct SocialState {
    // --- Friends, watched and blocked players, by their character's id
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Friend_New;
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendRequest_New; // players whom he has asked
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendAccept_New;  // players who have asked him
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Alert_New;         // watched players
    // Wherever he stands: here, blocked or not, and among the members of the clan.
    void RenamePerson(uint32_t character, const std::string& name);
    // Blocked players stand in two lists, which only these functions change.
    void SetBlockedPeople(std::span<const UserBlockList> people); // all of them
    void BlockPerson(const UserBlockList& person);
    void UnblockPerson(const std::string& name);
    Dictionary<std::string, std::shared_ptr<BlockData_New>> dic_BlockUser_New;  // by name, as the chat knows them
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_BlockUser_Friend; // for the window of friends

    // --- Party. These functions follow what the server says
    void PartyAnswered(const SP_Party& answer); // a request of this player has succeeded
    void PartyActed(int action);                // another player has done something; action: a PartyAction
    void SetPartyTarget(uint32_t unique);       // the leader has chosen this target; 0: none any more
    // These two tell everybody who shows the party.
    void EndParty();                                                   // the player has none any more
    void SetPartyMembers(std::span<const PartyMemberInfo> places);     // the first one is the leader's
    Dictionary<uint32_t, std::shared_ptr<PartyMember>> dicPartyMember; // the player included
    int curMemberCnt() const { return dicPartyMember.Count(); }
    PartyState PartyState_{};                  // whether the player has no party, leads one or is a member
    int LimitMemberCnt = Limits::PartyMembers; // how many members the leader allows
    int ShareMethod_Auto = 0;                  // as CP_Party::iVar2
    int PartyDungeonIndex = 0;                 // the dungeon that the party is asked to enter; 0: none
    uint32_t uPartyTargetUnique = 0;           // whom all members attack, by his id in the field; 0: nobody

    // --- Chat
    Dictionary<int, std::shared_ptr<ChatData>> dicChat; // chat lines by line number
    int dicChatIdx = 0;                                 // the number of the latest chat line
    List<int> iChatTypeCheck;                           // what the older chat shows, each an enum_Chat
    bool bsystemmsg = false;                            // the setting Convenience_SystemMsg
    std::string whisperName; // the player whom the last search was for, in order to whisper to him
};
