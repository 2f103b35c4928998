// Messages about other players: chat, letters, friends, the party and rankings.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class enum_ChatType : int32_t;
enum class enum_SystemMsgType : int32_t;
struct ItemInfo_New;

// A chat line, from a player or from the game.
struct ChatLine {
    enum_ChatType Channel;
    std::string Author, Text;
    uint32_t Speaker = 0;    // the speaker's id in the field; for the normal channel he has to be in view
    int Model = 0;           // the number of the speaker's model
    uint32_t Link = 0;       // the key of a link to an item or a place; 0: no link
    bool IsReceived = false; // for whispers: whether it was received; otherwise the player has sent it
    bool IsByVillain = false;
};

class SocialPackets {
public:
    // --- Chat (Chat.cpp)
    void OnChat(const ChatLine& line); // shows a line, unless the player has blocked its writer
    void ReceiveChat(const SP_Chat& packet);
    void OnChat_With_Pos(const SP_Chat& packet); // a line with or without the name of a place
    void ReceiveChatItem(const SP_CHAT_ITEM& packet);
    void ReceiveChatSystem(const SP_Chat_System& packet);
    void ReceiveChatNotice(const SP_Chat_Notice& packet);
    // These two keep what a line links to, an item or a player's place, and return the key of the link; 0: no link.
    // _ui32Position: a packed tile, see PackedValues::TileOf.
    uint32_t OnChat_HrfAdd_Item(const ItemInfo_New& stLinkedItem);
    uint32_t OnChat_HrfAdd_Warp(const std::string& PcName, uint32_t _ui32Position, uint32_t _ui32MapIndex);
    void ReceiveChatWhisper(const SP_Chat_Whisper& packet);
    void ReceiveChatWarp(const SP_CHAT_WARP& packet);
    void ReceiveChatLock(const SP_Chat_Lock& packet);

    // --- News that the server writes itself (SystemMessages.cpp)
    void OnChat_System_New(const SP_Chat_System& packet);
    void ReceiveServerErrorNotice(const SP_Server_ErrorNotice& packet);
    void ReceiveGMMsg(const SP_GM_Msg& packet); // answers to an operator's commands (Operators.cpp)

    // --- Mail and notes (Mail.cpp)
    void ReceiveMailList(const SP_Mail_List& packet);
    void ReceiveMail(const SP_Mail& packet);
    void ReceiveNoteList(const SP_Note_List& packet);
    void ReceiveNoteRead(const SP_Note_Read& packet);
    void ReceiveNoteDel(const SP_NoteDel& packet);
    void ReceiveNoteSend(const SP_Note_Send& packet);

    // --- Friends and blocked players (Friends.cpp)
    void ReceiveUserBlockList(const SP_UserBlock_List& packet);
    void ReceiveUserBlock(const SP_UserBlock& packet);
    void ReceiveFriendList(const SP_Friend_List& packet);
    void ReceiveFriend(const SP_Friend& packet);

    // --- The party (Party.cpp)
    void PartyProcess(int iType, const std::string& strName); // another player has done something; iType: a PartyAction
    void ReceiveParty(const SP_Party& packet);
    void ReceivePartyMemberInfo(const SP_Party_MemberInfo& packet);
    void ReceivePartyInfo(const SP_Party_Info& packet);
    void ReceivePartyTatget(const SP_Party_Target& packet);
    void ReceivePartyPos(const SP_PartyPos& packet);

    // --- Rankings (Rankings.cpp)
    void ReceiveRanking(const SP_RANKING& packet);
    void ReceiveCoopFieldBossRank(const SP_COOP_BOSS_RANK_LIST& packet);
};
