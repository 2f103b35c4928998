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
struct stCoopBossRank;
enum class enum_CASH_ITEM_WARP_LIST_TYPE : int32_t;

struct SocialState {
    // --- Friends, and whom the player watches or blocks: by the unique of their characters
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Friend_New;
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendRequest_New; // whom he has asked
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_FriendAccept_New;  // who has asked him
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_Alert_New;         // watched ones
    Dictionary<uint32_t, std::shared_ptr<FriendData_New>> dic_BlockUser_Friend;  // blocked ones
    Dictionary<std::string, std::shared_ptr<BlockData_New>> dic_BlockUser_New;   // the same by name

    // --- Party
    Dictionary<uint32_t, std::shared_ptr<PartyMember>> dicPartyMember;
    int ShareMethod_Auto = 0; // 1: items of the party are everybody's

    // --- Chat
    Dictionary<int, std::shared_ptr<ChatData>> dicChat; // chat lines by line number
    int dicChatIdx = 0;                                 // number of the next chat line
    List<int> iChatTypeCheck;                           // chat channels shown
    bool bsystemmsg = false;                            // the setting Convenience_SystemMsg
    std::string whisperName;                            // who was looked for last, to be whispered to

    // --- The sacred objects of a siege, from 0 on, and buffs in villages
    Dictionary<int, std::shared_ptr<SinmulBuff_Char>> dic_SinmulBuff; // who holds each, and where he is
    Dictionary<int, bool> dic_SinmulBuff_OnOff;                       // whether the arrow leads there
    bool bvillagebuff = false;                                        // items that strengthen are used there, too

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

    // --- Other
    uint32_t uint23_OfflinemodeRemainSec = 0; // of offline play
    bool review = false;                      // the player has rated the game
};
