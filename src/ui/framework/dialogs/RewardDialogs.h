// Shows what the player has got. While a draw is open, some rewards wait until it is closed.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/dialogs/RewardThings.h"

class ItemLiveData_New;
class _TextData_ItemInfo_New;
struct GainedStats;
struct stOfflinePickUpItem;
enum class enum_CostType : int32_t;

// What the window for rewards shows, on all occasions.
struct RewardDelayData {
    std::string _strMainTitle, _strSubTitle;
    RewardThings Things;
    int64_t _lExp = 0;
    // Money of one kind has a line of its own above the things. Several kinds are icons among them, and with _bCoinIcon
    // a single one, too.
    bool _bCoinIcon = false;
    Dictionary<enum_CostType, uint32_t> _Dic_Cost;
    // Called when the player presses the window's button or its time is over. The back key, another window or the next
    // reward ends it without that: what has to follow anyway is up to AfterReward (ui/rewards/).
    Delegate_ConfirmReceive_Reward _Dele;
    bool ClosesIfEmpty = false; // the window closes at once if there is neither a thing nor money or experience
    bool IsOfQuest = false;     // the reward of a quest has a sound of its own
};

// How the battle for a castle stands or has ended, which the same window tells.
struct CastleNews {
    std::string MainTitle, SubTitle;
    std::string strContent; // of a battle between servers: who has won
    uint32_t uTime = 0;     // the server's time to which the content counts down; 0 for none
    // Of a battle between servers, for each team: what is left of its tower, in hundredths of a percent, and its name.
    List<int> iHp;
    List<std::string> strTeamName;
    Delegate_ConfirmReceive_Reward Receive; // as RewardDelayData::_Dele
};

class RewardDialogs {
public:
    // --- Rewards that wait while a draw is open
    void ConfirmWin_Reward_AfterDraw(RewardDelayData reward);
    void ConfirmWin_Reward_AfterDraw(int qidx, Delegate_ConfirmReceive_Reward dele); // of a quest
    void Confirm_Win_StatReward(const GainedStats& gained);
    void RewardDelaySaveCall(); // shows the rewards that have waited

    // --- Rewards that are shown at once, also over a draw
    void ConfirmWin_Reward(RewardDelayData reward);       // nothing opens if it's empty
    void ConfirmWin_Reward_Munpa(RewardDelayData reward); // for a clan's mission
    void ConfirmWin_Reward_BossRaid(RewardDelayData reward);
    void ConfirmWin_Reward_DPS(RewardDelayData reward);
    void ConfirmWinOccupy_Reward(RewardDelayData reward);        // the money that a castle has earned
    void ConfirmRockPaperScissorsReward(RewardDelayData reward); // shows one thing
    // How an enhancement ended. iOldStep: the item's step before it; iResult: SUCCESS, or why it has failed.
    void ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                  const std::shared_ptr<ItemLiveData_New>& ItemData,
                                  const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult);
    // Tells what the character did while he played offline, for playTime seconds. Opens only after a talk has ended.
    void ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele, const List<stOfflinePickUpItem>& _Info,
                                  int playTime, uint64_t expValue, uint32_t moneyValue);

    // --- The battle for a castle
    void ConfirmCastleProcess(CastleNews news);
    void ConfirmWorldCastleProcess(CastleNews news); // the result of the battle between servers

    bool _bGachaUIOpen = false; // a draw is open, or about to open: rewards and stats wait until it is closed
    List<RewardDelayData> _List_RewardData;
    // Stats that were gained while a draw was open. One window tells all of them when the draw is closed.
    enum_StatRewardType _enum_StatRewardType = enum_StatRewardType::None;
    Dictionary<int, int> _Dic_RewardStat;
    bool _iUIStatRewardDelay() const { return !_Dic_RewardStat.Empty(); } // there are such stats
};
