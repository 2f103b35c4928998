// What goes with hunting in the field: saved places, what deaths have cost, clones, and whom the player hunts.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
struct CloneInfo;
struct CloneSetting;
struct PersonalWarpInfo;
struct RestoreExpData;
struct RestoreItemData;
struct SP_DeadInfos;
struct stCoopBossRank;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;

struct HuntingState {
    bool bvillagebuff = false; // items that strengthen are used in villages, too

    // --- Places that the player has saved
    enum_CASH_ITEM_WARP_LIST_TYPE _e_CashWarpListType{10}; // why they were told last; None at first
    List<PersonalWarpInfo> _list_PersonalWarpInfo;

    // --- What deaths have cost, and can be restored
    Dictionary<uint32_t, std::shared_ptr<RestoreExpData>> dicRestoreExp;   // by a number of its own
    Dictionary<uint64_t, std::shared_ptr<RestoreItemData>> dicRestoreItem; // by unique
    int freeRestoreExpCnt = 0, chargeFreeRestoreExpCnt = 0;                // how often for nothing: today, and bought
    bool restore = false;                                                  // something can be
    std::shared_ptr<SP_DeadInfos> Temp_DeadInfo;                           // of the own character's last death

    // --- Clones
    Dictionary<int, std::shared_ptr<CloneInfo>> _Dic_CloneInfo;
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> _Dic_CloneItemList;
    int _i32CloneGetExp = 0, _i32CloneGetCoin = 0;
    List<uint32_t> _List_CloneUnique;
    Dictionary<int, std::shared_ptr<CloneSetting>> _Dic_CloneSetting;
    bool _bOpenCall = false; // the next list of clones opens their window

    // --- Target hunting
    bool bIsTargetHuntMode = false;
    List<int> listTargetHuntNPCIndexs;

    // --- Who hurt the last boss of the field most, and the player. None until the server has told.
    std::shared_ptr<List<stCoopBossRank>> stCoopRankingInfos;
    std::shared_ptr<stCoopBossRank> myCoopRankingInfo;

    // --- Offline play
    uint32_t uint23_OfflinemodeRemainSec = 0; // that are left of it
};
