// Saved places, losses by death, clones, and targets of the hunt.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Tutorial.h"

class ItemLiveData_New;
struct CloneInfo;
struct CloneSetting;
struct PersonalWarpInfo;
struct RestoreExpData;
struct RestoreItemData;
struct SP_DeadInfos;
struct stCoopBossRank;

struct HuntingState {
    bool bvillagebuff = false;    // buffs are also used automatically in villages
    void VillageCheck_BuffAuto(); // reads this from the setting, which has just come or changed

    // --- Places that the player has saved
    // For what the server has last sent them.
    enum_CASH_ITEM_WARP_LIST_TYPE _e_CashWarpListType = enum_CASH_ITEM_WARP_LIST_TYPE::None;
    List<PersonalWarpInfo> _list_PersonalWarpInfo;

    // --- Losses by death that can be restored
    // By the number that the server gives each loss.
    Dictionary<uint32_t, std::shared_ptr<RestoreExpData>> dicRestoreExp;
    Dictionary<uint64_t, std::shared_ptr<RestoreItemData>> dicRestoreItem; // by the item's unique id
    // How often experience can be restored for free: today, and by purchases.
    int freeRestoreExpCnt = 0, chargeFreeRestoreExpCnt = 0;
    bool restore = false;                        // there is something to restore
    bool hasNewLosses = false;                   // a death has cost something since the server has listed the losses
    std::shared_ptr<SP_DeadInfos> Temp_DeadInfo; // the server's message about the own character's last death

    // --- Clones
    Dictionary<int, std::shared_ptr<CloneInfo>> _Dic_CloneInfo;                 // by number
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> _Dic_CloneItemList; // what they have gathered, by unique id
    int _i32CloneGetExp = 0, _i32CloneGetCoin = 0;                              // the same: experience and coins
    List<uint32_t> _List_CloneUnique;                                           // their numbers in the field
    Dictionary<int, std::shared_ptr<CloneSetting>> _Dic_CloneSetting;           // by number
    bool _bOpenCall = false; // the window of clones opens when the server has sent the next list

    // --- Target hunting
    bool bIsTargetHuntMode = false;    // one of the monsters below is around, so auto-hunting strikes no others
    List<int> listTargetHuntNPCIndexs; // rows of the NPC table

    // --- The ranking of the last field boss by damage, and the own place. Null until the server has sent it
    std::shared_ptr<List<stCoopBossRank>> stCoopRankingInfos;
    std::shared_ptr<stCoopBossRank> myCoopRankingInfo;

    // --- Offline play
    uint32_t uint23_OfflinemodeRemainSec = 0; // seconds of offline play that are left
};
