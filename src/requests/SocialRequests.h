// What the player asks of others: the party, mail, friends, blocks and the chat.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class enum_DataType : int32_t;

class SocialRequests {
public:
    // --- The party
    // A PartyAction; its options are how many members there may be, and 1 to share out loot by itself.
    void Party(uint32_t unique, int type, int var1 = 0, int var2 = 0, const std::string& name = "");
    void Party(int type, const std::string& name) { Party(0, type, 0, 0, name); }
    void PartyTarget(uint32_t unique);

    // --- Mail and notes
    void GetMailList();
    void GetMail(uint32_t uUnique, int type); // a MailTaking
    void GetNoteList();
    // CP_Note_Send::Receiver.
    void NoteSend(int type, const std::string& name, const std::string& title, const std::string& content);
    void NoteRead(uint32_t uUnique);
    void NoteDel(uint32_t uUnique);
    void AllNoteDel(const List<uint32_t>& uUnique);
    void AllNoteRead(const List<uint32_t>& uUnique);

    // --- Friends and blocks
    void GetFriendList();
    void FriendOrAlert(const std::string& strName, int type, uint32_t unique = 0); // the next, for the older windows
    void FriendOrAlert_New(const std::string& strName, int type, uint32_t unique); // an enum_FriendOrAlert
    void GetBlockList();
    void UserBlock(const std::string& strName, int type); // a BlockAction
    static std::string GetBasicName(const std::string& name);

    // --- What the player says. A position goes along when the place can be warped to; 0 for none
    // (SocialRequests_Chat.cpp)
    // The type is an enum_ChatType; `unique` is only logged.
    void SendChat(const std::string& strChat, int iType, uint32_t unique, uint32_t MaxIndex, uint32_t TileX,
                  uint32_t TileY);
    void SendChat(const ItemInfo_New& _itemInfo, const std::string& strChat, int iType, uint32_t unique);
    void SendChatPCWarp(uint32_t ui32Position, uint32_t ui32MapIndex);
    bool SendGetWhisperUnique(const std::string& strName); // false while another one is looked for
    void SendChat_Notice(const std::string& strChat);      // of an operator
    // An OperatorOrder or a TesterOrder.
    void SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& _Name);
    void SendSystemChat(int isystemType, int index, int up); // asks the server to tell everybody of a success
    void SendRequestRanking(int Type);                       // enum_RankingType

private:
    bool UpdateTimeCheck(enum_DataType dataType);
    Dictionary<enum_DataType, float> dic_updateAvailableTime; // real time from which a list may be asked for again
};
