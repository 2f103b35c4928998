// Friends, party, chat, restores after death and clones.
#pragma once

#include "engine/Containers.h"
#include "protocol/Structures.h"

class ItemLiveData_New;
struct stCloneSetting;
enum class ENUM_CLONE_SUMMON_STATE : int32_t;
enum class PCJob : int32_t;

PCJob JobNumbered(uint32_t number); // the class from a packed number; the first class if it is unknown

// A line of the older chat.
struct ChatData {
    int iType = 0;        // an enum_Chat
    uint32_t iUnique = 0; // the sender's id
    std::string Writer;   // his name, or empty; of a whisper that the player has sent, the receiver's
    std::string strMsg;   // the whole line
    std::string strName;  // his name as it stands in the line: "[Kim] "
    size_t NameAt = 0;    // where it begins there, in bytes
};

struct BlockData_New {
    uint32_t uCUnique = 0;
    PCJob job{};
};

struct FriendData_New {
    std::string strName;
    uint8_t byType = 0; // in a list of requests: who has asked, FriendInfo::AskedByPlayer or AskedByOther
    PCJob job{};
    uint32_t uLogoutTime = 0; // when he has left the game, in server time; 0: he is there
    bool IsThere() const { return uLogoutTime == 0; }
};

struct PartyMember {
    uint32_t uFieldUnique = 0;
    int MemberNum = 0; // his place in the party, counted from 1
    bool Leads() const { return MemberNum == 1; }
    std::string name;
    PCJob Job{};
    int MapID = 0, MapNum = 0, PosX = 0, PosY = 0;
    float HP = 0, MP = 0; // from 0 to 1
};

// The player who holds a sacred object of a castle, and his place.
struct SinmulBuff_Char {
    int MemberNum = 0;
    std::string name;
    int MapID = 0, MapNum = 0, PosX = 0, PosY = 0;
};

struct RestoreExpData {
    int64_t iLossExp = 0;
    int iLossExpType = 0;    // a value of StatType2914K: what the lost experience belonged to
    uint32_t iLimitTime = 0; // server time
    int iCashCost = 0, iCoinCost = 0;
    uint32_t uUid = 0;
};

struct RestoreItemData {
    uint32_t iLimitTime = 0; // until when the item can be brought back, in server time
    int iCoinCost = 0, iCashCost = 0;
    uint32_t dwItemLimitSecond = 0; // for an item that exists only for a time, this counts instead of iLimitTime
    std::shared_ptr<ItemLiveData_New> LiveData;
};

struct CloneInfo {
    int i32CloneArrayToUser = 0; // the clone's number, counted from 0
    int i32SummonStartTimestamp = 0, i32SummonEndTimestamp = 0, i32SummonCoolTimestamp = 0;
    std::string strCloneName;
    int i32CloneMAXHP = 0, i32CloneCurHP = 0, i32CloneMAXMP = 0, i32CloneCurMP = 0;
    ENUM_CLONE_SUMMON_STATE eCloneSummonState{};
};

struct CloneSetting {
    // These have the same meaning as in stCloneSetting.
    int i32PresetNumber = 0, i32CloneType = 0, i32Setting1 = 0, i32Setting2 = 0;
    int Preset() const { return std::max(i32PresetNumber - 1, 0); } // counted from 0, as everywhere else

    void DataCopy(const CloneSetting& other) { *this = other; }
    void DataCopy(const stCloneSetting& other);
};

// A player who is wanted for killing others.
struct VillainData {
    int _Rank = 0; // the place in the list of the wanted, from 1
    uint32_t _dwCharunique = 0, _ui32MunpaUnique = 0;
    int _i32JobCode = 0;
    stMunpaSymbolInfo _stMunpaSimbolinfo;
    std::string _wUserNickName, _wMunpaName;
    uint32_t _dwLastLoginTimeStamp = 0;
    bool _bIsPlay = false;
};
