// Shows what the player has got. While a draw is open, some rewards wait until it is closed.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/RewardThings.h"

class ItemLiveData_New;
class UICon_Confirm_StatReward;
class _TextData_ItemInfo_New;
struct stOfflinePickUpItem;
enum class enum_CostType : int32_t;

// A reward that waits until the draw window is closed, if one is open.
struct RewardDelayData {
    std::string _strMainTitle, _strSubTitle;
    RewardThings Things;
    int64_t _lExp = 0;
    bool _bCoinIcon = false; // shows money as an icon among the things, even if there is only one kind
    Dictionary<enum_CostType, uint32_t> _Dic_Cost;
    Delegate_ConfirmReceive_Reward _Dele;
    std::optional<int> Quest; // the reward is that of this quest, whose table row says all but _Dele
};

// What has given the player stats for good.
struct StatSource {
    enum_StatRewardType Type;
    int Row = 0;    // its row in the table of that type; for soul fires the group of rows
    int Step = 0;   // from 1 on: the step or level of a soul fire, or the outcome of a relic's part
    int Before = 0; // of meditation: the row that was reached before, 0 if there was none
};

class RewardDialogs {
public:
    // In all functions `dele` is called when the player confirms what he sees. The window for rewards can also end
    // without that, by the back key or the next reward: what has to follow anyway is up to AfterReward (ui/rewards/).

    // --- Rewards that wait while a draw is open
    void ConfirmWin_Reward(int qidx, Delegate_ConfirmReceive_Reward dele); // of a quest
    // With money of several kinds.
    void ConfirmWin_Reward(const std::string& Title, const std::string& subTitle, Delegate_ConfirmReceive_Reward dele,
                           const RewardThings& things, const Dictionary<enum_CostType, uint32_t>& Dic_Cost_value,
                           int64_t iExp, bool bCoinOnItemIcon = false);
    // The same without money.
    void ConfirmWin_Reward_AfterDraw(const std::string& Title, const std::string& subTitle,
                                     Delegate_ConfirmReceive_Reward dele, const RewardThings& things, int64_t iExp = 0);
    void Confirm_Win_StatReward(const StatSource& source);
    void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, const List<int>& iStatIndex,
                                const List<int>& iStatValue);
    void RewardDelaySaveCall(); // shows the rewards that have waited

    // --- Rewards that are shown at once, also over a draw
    void ConfirmWin_Reward(const std::string& MainTitle, const std::string& SubTitle,
                           Delegate_ConfirmReceive_Reward dele, const RewardThings& things,
                           enum_CostType eCostType = {}, int iRewardCoinValue = 0, int64_t iExp = 0);
    // For a clan's mission.
    void ConfirmWin_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                                 Delegate_ConfirmReceive_Reward dele, const RewardThings& things, int coins, int iExp);
    // spoils: what the boss has left; things: the reward for the rank.
    void ConfirmWin_Reward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                    Delegate_ConfirmReceive_Reward dele, const RewardThings& things,
                                    const RewardThings& spoils = {});
    void ConfirmWin_Reward_DPS(const std::string& mainTitle, const std::string& subTitle,
                               Delegate_ConfirmReceive_Reward dele, const RewardThings& things);
    void ConfirmWinOccupy_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                 Delegate_ConfirmReceive_Reward dele, enum_CostType eCostType, int iRewardCoinValue);
    // rewardIndex: the item; rewardValue: how many.
    void ConfirmRockPaperScissorsReward(const std::string& MainTitle, const std::string& SubTitle,
                                        Delegate_ConfirmReceive_Reward dele, int rewardIndex, int rewardValue);
    // How an enhancement ended. iOldStep: the item's step before it; iResult: SUCCESS, or why it has failed.
    void ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                  const std::shared_ptr<ItemLiveData_New>& ItemData,
                                  const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult);
    // Tells what the character did while he played offline, for playTime seconds. Opens only after a talk has ended.
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue);

    // --- How the battle for a castle stands, in the same window. A uTime other than 0 adds the time until then
    void ConfirmCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                              Delegate_ConfirmReceive_Reward dele, const std::string& strContent, uint32_t uTime);
    // iHp: what is left of each team's tower, in hundredths of a per cent.
    void ConfirmWorldCastleProcess(const std::string& MainTitle, const std::string& SubTitle,
                                   Delegate_ConfirmReceive_Reward dele, const std::string& strContent,
                                   const List<int>& iHp, const List<std::string>& strTeamName);

    bool _bGachaUIOpen = false; // a draw is open, or about to open: rewards and stats wait until it is closed
    List<RewardDelayData> _List_RewardData;
    // Stats that were gained while a draw was open. One window tells all of them when the draw is closed.
    enum_StatRewardType _enum_StatRewardType = enum_StatRewardType::None;
    Dictionary<int, int> _Dic_RewardStat;
    bool _iUIStatRewardDelay() const { return !_Dic_RewardStat.Empty(); } // there are such stats

private:
    void ShowOrKeep(RewardDelayData reward); // keeps it while a draw is open
    void ShowReward(RewardDelayData reward);
    // Keeps them until the draw is closed.
    void KeepStats(enum_StatRewardType type, const List<std::pair<int, int>>& stats);
    void TellStats(std::function<void(UICon_Confirm_StatReward& window)> tell);
};
