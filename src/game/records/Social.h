// Friends, party, chat, restores after death and clones.
#pragma once

#include "engine/Containers.h"
#include "protocol/Structures.h"

class ItemLiveData_New;
struct stCloneSetting;
enum class ENUM_CLONE_SUMMON_STATE : int32_t;
enum class PCJob : int32_t;

// A line of the older chat.
struct ChatData {
    int iType = 0;        // the channel: a value of enum_Chat
    uint32_t iUnique = 0; // the sender's id
    std::string strMsg, strName;
};

// A blocked player.
struct BlockData_New {
    uint32_t uCUnique = 0; // his character id
    PCJob job{};
};

// A friend, or somebody in one of the other lists of the window of friends.
struct FriendData_New {
    std::string strName;
    uint8_t byType = 0; // in the lists of requests: who has asked, FriendInfo::AskedByPlayer or AskedByOther
    PCJob job{};
    uint32_t uLogoutTime = 0; // server time when he left the game; 0 while he is there
};

struct PartyMember {
    uint32_t uFieldUnique = 0; // his id in the field
    int MemberNum = 0;         // his place in the party, from 1; the leader has the first
    std::string name;
    int MapID = 0, MapNum = 0; // the map's row in the table (0: not known yet), and the part of that map
    int PosX = 0, PosY = 0;    // his tile
    float HP = 0;              // the part of his life that is left, 0 to 1
};

// The player who holds a sacred object of a castle, and his tile on the castle's map.
struct SinmulBuff_Char {
    std::string name; // empty: nobody holds it
    int PosX = 0, PosY = 0;
};

// --- Losses by death. They can be bought back until iLimitTime (server time), for diamonds (iCashCost) or coins

struct RestoreExpData {
    int64_t iLossExp = 0;
    int iLossExpType = 0; // a value of StatType2914K: what the lost experience belonged to
    uint32_t iLimitTime = 0;
    int iCashCost = 0, iCoinCost = 0;
};

struct RestoreItemData {
    uint32_t iLimitTime = 0;
    int iCoinCost = 0, iCashCost = 0;
    uint32_t dwItemLimitSecond = 0; // counts instead of iLimitTime for an item that exists only for a time
    std::shared_ptr<ItemLiveData_New> LiveData;
};

// --- Clones

struct CloneInfo {
    // Server time: until when the clone hunts, and from when it can be called again. While it can't be called yet, the
    // second is set, and 0 otherwise.
    int i32SummonEndTimestamp = 0, i32SummonCoolTimestamp = 0;
    std::string strCloneName;
    int i32CloneMAXHP = 0, i32CloneCurHP = 0, i32CloneMAXMP = 0, i32CloneCurMP = 0;
    ENUM_CLONE_SUMMON_STATE eCloneSummonState{};
};

struct CloneSetting {
    // These have the same meaning as in stCloneSetting.
    int i32PresetNumber = 0, i32CloneType = 0, i32Setting1 = 0, i32Setting2 = 0;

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
