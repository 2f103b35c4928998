// Friends, party, chat, warps, restores after death, clones and target hunting.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
struct BlockData_New;
struct ChatData;
struct CloneInfo;
struct CloneSetting;
struct FriendData_New;
struct PartyMember;
struct PersonalWarpInfo;
struct RestoreExpData;
struct RestoreItemData;
struct SP_DeadInfos;
struct SinmulBuff_Char;
struct SP_DeadInfos;
struct stCoopBossRank;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;

struct SocialState {
    // --- Friends, requests, alerts and blocks
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Friend_New; // friends by character unique
    // Friend requests sent, by character unique.
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendRequest_New;
    // Friend requests received, by character unique.
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendAccept_New;
    // Alert list (characters to watch) by character unique.
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Alert_New;
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_BlockUser_Friend;
    Dictionary<std::string, std::shared_ptr<BlockData_New>> dic_BlockUser_New;

    // --- Party
    Dictionary<uint32_t, std::shared_ptr<PartyMember>> dicPartyMember;
    int ShareMethod_Auto = 0; // 1: items of the party are everybody's

    // --- Chat
    Dictionary<int, std::shared_ptr<ChatData>> dicChat; // chat lines by line number
    int dicChatIdx = 0;                                 // number of the next chat line
    List<int> iChatTypeCheck;                           // chat channels shown
    bool bsystemmsg = false;                            // system-message flag
    std::string whisperName;                            // who was looked for last, to be whispered to

    // --- Divine-object and village buffs
    // Divine-object buffs by id: holder name, member number, map and position.
    Dictionary<int, std::shared_ptr<SinmulBuff_Char>> dic_SinmulBuff;
    Dictionary<int, bool> dic_SinmulBuff_OnOff; // divine-object buffs switched on, by id
    bool bvillagebuff = false;

    // --- Warp lists
    // Kind of the last warp list received.
    enum_CASH_ITEM_WARP_LIST_TYPE _e_CashWarpListType{10};
    List<PersonalWarpInfo> _list_PersonalWarpInfo;

    // --- Death restores
    // Experience that can be restored after death, by restore id.
    Dictionary<uint32_t, std::shared_ptr<RestoreExpData>> dicRestoreExp;
    // Items that can be restored after death, by item unique.
    Dictionary<uint64_t, std::shared_ptr<RestoreItemData>> dicRestoreItem;
    int freeRestoreExpCnt = 0;
    int chargeFreeRestoreExpCnt = 0;
    bool restore = false;
    std::shared_ptr<SP_DeadInfos> Temp_DeadInfo; // of the own character's last death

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

    // --- Other
    uint32_t uint23_OfflinemodeRemainSec = 0;
    bool review = false;
};
