// The player's requests about others: parties, mail, friends, blocked players and the chat.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class OrderList : uint16_t;
enum class enum_DataType : int32_t;
enum class enum_FriendOrAlert : int32_t;
enum class enum_SystemMsgType : int32_t;

class SocialRequests {
public:
    // --- The party
    // type: a PartyAction. The other player is named by `unique` or by `name`. var1: how many members there may be.
    // var2: as CP_Party::iVar2.
    void Party(uint32_t unique, int type, int var1 = 0, int var2 = 0, const std::string& name = "");
    void Party(int type, const std::string& name) { Party(0, type, 0, 0, name); }
    void PartyTarget(uint32_t unique); // whom the party fights: a field number; 0: nobody in particular

    // --- Mail and notes
    void GetMailList();
    void GetMail(uint32_t uUnique, int type); // takes what is in a mail, or in all. type: a MailTaking
    void GetNoteList();
    // type: a CP_Note_Send::Receiver.
    void NoteSend(int type, const std::string& name, const std::string& title, const std::string& content);
    void NoteRead(uint32_t uUnique);
    void NoteDel(uint32_t uUnique);
    void AllNoteDel(const List<uint32_t>& uUnique);
    void AllNoteRead(const List<uint32_t>& uUnique);

    // --- Friends and blocks
    void GetFriendList();
    // Asks for a friend, accepts one and the like. type: an enum_FriendOrAlert; unique: his character, 0 if not known.
    void FriendOrAlert_New(const std::string& strName, int type, uint32_t unique);
    void FriendOrAlert(const std::string& strName, int type, uint32_t unique = 0); // the same, for the older windows
    // Why the player's lists forbid that, as the key of a text; null when it's allowed.
    static const char* WhyNotFriendOrAlert(const std::string& name, enum_FriendOrAlert type);
    void GetBlockList();
    void UserBlock(const std::string& strName, int type); // a BlockAction
    // The plain name within a decorated one. "[Kim]" gives "Kim", and so does "Kim[Sword]", a character of another
    // server.
    static std::string GetBasicName(const std::string& name);

    // --- The chat (SocialRequests_Chat.cpp). A line can carry a place to which others can warp; 0: none
    // iType: an enum_ChatType. `unique` is only logged. MaxIndex isn't a limit, but the place's map.
    void SendChat(const std::string& strChat, int iType, uint32_t unique, uint32_t MaxIndex, uint32_t TileX,
                  uint32_t TileY);
    void SendChat(const ItemInfo_New& _itemInfo, const std::string& strChat, int iType, uint32_t unique);
    void SendChatPCWarp(uint32_t ui32Position, uint32_t ui32MapIndex); // goes to such a place; its tile is packed
    bool SendGetWhisperUnique(const std::string& strName); // false while the answer for another name is missing
    void SendChat_Notice(const std::string& strChat);      // for operators: sends a notice to everybody
    // iType: an order of that list, on which the other values depend.
    void SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& _Name, OrderList list = {});
    // Asks the server to tell everybody of the player's success. isystemType: an enum_SystemMsgType; `index` and `up`:
    // as in CP_Chat_System.
    void SendSystemChat(int isystemType, int index, int up);
    // The same when the player has got an item, unless its kind is too common: the column "announced" of
    // Harvolen_ItemInfo.
    void TellIfRare(enum_SystemMsgType news, int item, int step = 0);
    void SendRequestRanking(int Type); // an enum_RankingType

private:
    bool UpdateTimeCheck(enum_DataType dataType); // whether the list can be requested again, which then takes a while
    // The real time from which each list can be requested again.
    Dictionary<enum_DataType, float> dic_updateAvailableTime;
};
