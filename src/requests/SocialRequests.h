// What the player asks of others: the party, mail, friends and blocks.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

enum class enum_DataType : int32_t;

class SocialRequests {
public:
    // --- The party
    void Party(uint32_t unique, int type, int var1, int var2, const std::string& name);
    void PartyTarget(uint32_t unique);

    // --- Mail and notes
    void GetMailList();
    void GetMail(uint32_t uUnique, int type);
    void GetNoteList();
    void NoteSend(int type, const std::string& name, const std::string& title, const std::string& content);
    void NoteRead(uint32_t uUnique);
    void NoteDel(uint32_t uUnique);
    void AllNoteDel(const List<uint32_t>& uUnique);
    void AllNoteRead(const List<uint32_t>& uUnique);

    // --- Friends and blocks
    void GetFriendList();
    void FriendOrAlert(const std::string& strName, int type, uint32_t unique);
    void FriendOrAlert_New(const std::string& strName, int type, uint32_t unique);
    void GetBlockList();
    void UserBlock(const std::string& strName, int type, uint32_t unique);
    static std::string GetBasicName(const std::string& name);

private:
    bool UpdateTimeCheck(enum_DataType dataType);
    Dictionary<enum_DataType, float> dic_updateAvailableTime; // real time from which a list may be asked for again
};
