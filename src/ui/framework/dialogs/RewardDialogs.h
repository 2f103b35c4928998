// What the player has got. While a draw is open, rewards wait for its end.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"

#include <optional>

class ItemLiveData_New;
class _TextData_ItemInfo_New;
struct stOfflinePickUpItem;
enum class enum_CostType : int32_t;

// What an action has brought: things, experience, and money of one kind.
struct GivenReward {
    std::string Title, Subtitle;
    List<int> Items;          // those that no table knows aren't shown
    List<int> Counts;         // by item; of equipment the step
    List<bool> Bound;         // by item; without it none is bound
    enum_CostType Currency{}; // coins, unless it is something else
    int Money = 0;
    int64_t Exp = 0;
    Delegate_ConfirmReceive_Reward Then; // the player has pressed the button
};

// The same with money of several kinds. It waits until the draw window is closed.
struct RewardDelayData {
    std::string _strMainTitle, _strSubTitle;
    List<int> _iIndexArr, _iQtxArr; // as Items and Counts above
    List<bool> _bItemBoundType;
    int64_t _lExp = 0;
    bool _bCoinIcon = false; // also a single kind of money stands among the things, as several do
    Dictionary<enum_CostType, uint32_t> _Dic_Cost;
    Delegate_ConfirmReceive_Reward _Dele;
    int Quest = 0; // what is paid for it, in place of the rest
};

class RewardDialogs {
public:
    void ConfirmWin_Reward(int qidx, Delegate_ConfirmReceive_Reward dele = nullptr); // what is paid for a quest
    void ConfirmWin_Reward(const GivenReward& reward); // at once; nothing is shown of an empty one
    void ConfirmWin_Reward(RewardDelayData reward);
    void ConfirmWin_Reward_Munpa(const GivenReward& reward);
    void ConfirmWin_Reward_BossRaid(const GivenReward& reward); // these two show only things
    void ConfirmWin_Reward_DPS(const GivenReward& reward);
    void ConfirmWinOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                 Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
    void ConfirmRockPaperScissorsReward(const std::string& MainTitle, const std::string& SubTitle,
                                        Delegate_ConfirmReceive_Reward dele, int rewardIndex, int rewardValue);
    // News of a battle; those of one of its stages end with the time that this has left.
    void ConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle, const std::string& strContent,
                              std::optional<uint32_t> endOfStage = std::nullopt);
    void ConfirmWorldCastleProcess(const std::string& MainTitle, const std::string& strContent, const List<int>& iHp,
                                   const List<std::string>& strTeamName);
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue);
    void ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                  const std::shared_ptr<ItemLiveData_New>& ItemData,
                                  const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult, int iEnchantGroup);
    void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, int iIndex, int iResult);
    void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex,
                                const List<int>& iStatValue);
    void RewardDelaySaveCall(); // shows what has waited for the end of a draw

    bool _bGachaUIOpen = false, needGachaSkip = false;
    List<RewardDelayData> _List_RewardData;
    // Stats that were gained while a draw was open. It tells of them in the end, all in one window.
    enum StatsHeldBack { NoStats, OfOneSet, OfList };
    int _iUIStatRewardDelay = NoStats;
    enum_StatRewardType _enum_StatRewardType = enum_StatRewardType::None;
    Dictionary<int, int> _Dic_RewardStat;

private:
    void ShowReward(RewardDelayData reward);
};
