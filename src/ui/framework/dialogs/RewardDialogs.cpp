// Functions that open the windows about rewards. While a draw is open, some rewards wait until it is closed.
#include "ui/framework/dialogs/RewardDialogs.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/tutorial/TutorialUIContainer.h"
#include "ui/rewards/AfterReward.h"
#include "ui/rewards/GainedStats.h"
#include "ui/rewards/UICon_ConfirmWin_OfflineResult.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "ui/rewards/UICon_ConfirmWin_UpgradeReward.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using Kind = enum_UICon;
using Reward = UICon_ConfirmWin_Reward;

// Opens the window for rewards with what one of its functions shows, such as &Reward::SetConfirm_Reward.
template <typename Told>
static void Tell(void (Reward::*show)(const Told& told), Told told) {
    // The data is moved into the function, which owns it until the window is there. Told is
    // deduced from both arguments, so `show` must take exactly the type that is passed:
    // RewardDelayData or CastleNews.
    Launch<Reward>(Kind::UICon_Confirm_Reward,
                   [show, told = std::move(told)](Reward& window) { (window.*show)(told); });
}

// --- Rewards that wait

void RewardDialogs::ConfirmWin_Reward_AfterDraw(int qidx, Delegate_ConfirmReceive_Reward dele) {
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    // Comes before the checks below, so what the older tutorial has opened is closed even if no
    // reward can be shown.
    if (older && older->TutorialUIContainer_) older->TutorialUIContainer_->CloseOpened();
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* row = quests.Find(qidx);
    const Ref<PC> own = OwnCharacter();
    // The things depend on the character's job, so without a character there is nothing to list.
    // On this path nothing opens or waits, and dele isn't called.
    if (!row || !own) return;
    const std::string mainTitle = Words("UI.REWARD.QUEST_TITLE");
    RewardDelayData reward{._strMainTitle = mainTitle,
                           ._strSubTitle = "◈ " + row->GetName(),
                           ._lExp = row->iQuest_RewardExp,
                           ._Dic_Cost = {{enum_CostType::Coin, row->iQuest_RewardCoin}},
                           ._Dele = std::move(dele),
                           .ClosesIfEmpty = true,
                           .IsOfQuest = true};
    for (const QuestReward& part : quests.GetRewardItem(own->_Job, qidx))
        reward.Things.Add(part.ItemIndex, part.ItemValue, part.BoundType);
    // From here the reward of a quest is treated like the others: it is shown now, or waits if a
    // draw is open.
    ConfirmWin_Reward_AfterDraw(std::move(reward));
}
void RewardDialogs::ConfirmWin_Reward_AfterDraw(RewardDelayData reward) {
    // Rewards join the end of the list and are taken from its front, so they appear in the order
    // in which they came.
    if (_bGachaUIOpen)
        _List_RewardData.Add(std::move(reward));
    else
        Tell(&Reward::SetConfirm_Reward, std::move(reward));
}
// Shows the first reward that waits, and the next one when that has been closed.
void RewardDialogs::RewardDelaySaveCall() {
    if (_List_RewardData.Empty()) return;
    // Tell takes its argument by value, so the window gets a copy and the entry can be removed
    // right after.
    Tell(&Reward::SetConfirm_Reward, _List_RewardData[0]);
    _List_RewardData.RemoveAt(0);
    if (_List_RewardData.Empty()) return;
    // Each call shows one reward and arranges the next. With three waiting, the first call shows
    // one and leaves two, the second leaves one, and the third empties the list and arranges
    // nothing more.
    AfterReward([self = UIManager::instance] {
        // If a draw is open by then, the chain ends here and the rest stays in the list until
        // RewardDelaySaveCall is called again.
        if (self && !self->_bGachaUIOpen) self->RewardDelaySaveCall(); // another draw may have begun
    });
}

// --- Rewards that are shown at once

void RewardDialogs::ConfirmWin_Reward(RewardDelayData reward) {
    // Overrides what the caller has set. The functions below leave ClosesIfEmpty as it comes,
    // which is false by default.
    reward.ClosesIfEmpty = true;
    Tell(&Reward::SetConfirm_Reward, std::move(reward));
}
void RewardDialogs::ConfirmWin_Reward_Munpa(RewardDelayData reward) {
    Tell(&Reward::SetConfirm_Reward_Munpa, std::move(reward));
}
void RewardDialogs::ConfirmWin_Reward_BossRaid(RewardDelayData reward) {
    Tell(&Reward::SetConfirmReward_BossRaid, std::move(reward));
}
void RewardDialogs::ConfirmWin_Reward_DPS(RewardDelayData reward) {
    Tell(&Reward::SetConfirmReward_DPSDungeon, std::move(reward));
}
void RewardDialogs::ConfirmWinOccupy_Reward(RewardDelayData reward) {
    Tell(&Reward::SetConfirmOccupy_Reward, std::move(reward));
}
void RewardDialogs::ConfirmRockPaperScissorsReward(RewardDelayData reward) {
    Tell(&Reward::SetConfirm_Reward_RockPaperScissors, std::move(reward));
}
void RewardDialogs::ConfirmCastleProcess(CastleNews news) {
    Tell(&Reward::SetConfirmCastleProcess, std::move(news));
}
void RewardDialogs::ConfirmWorldCastleProcess(CastleNews news) {
    Tell(&Reward::SetConfirmWorldCastleProcess, std::move(news));
}

// --- Results

static Routine AfterTalk(std::function<void()> call) {
    // The function is a parameter by value, so the routine keeps it alive while it waits. A
    // reference could be gone by the time the talk ends.
    co_await UntilTalksEnd();
    call();
}
void RewardDialogs::ConfirmWin_OfflineResult(Delegate_ConfirmReceive_Reward dele,
                                             const List<stOfflinePickUpItem>& _Info, int playTime, uint64_t expValue,
                                             uint32_t moneyValue) {
    const Ref<PC> own = OwnCharacter();
    // Read before the wait and captured as a number, so the window gets the level of this moment.
    // It is 0 if there is no character.
    const int level = own ? own->level : 0; // a level that the hunt has brought is only shown a moment later
    UIManager::instance->Start(AfterTalk([=] {
        Launch<UICon_ConfirmWin_OfflineResult>(
            Kind::UICon_Confirm_OfflineMode_Result, [=](UICon_ConfirmWin_OfflineResult& window) {
                // _Info is a copy that was made when the outer function was created, so the
                // caller's list may change or vanish during the talk.
                window.ConfirmWin_OfflineResult(dele, _Info, playTime, expValue, moneyValue, level);
            });
    }));
}
void RewardDialogs::ConfirmWin_UpgradeReward(Delegate_ConfirmReceive_UpgradeReward dele,
                                             const std::shared_ptr<ItemLiveData_New>& ItemData,
                                             const _TextData_ItemInfo_New* ItemInfo, int iOldStep, int iResult) {
    Launch<UICon_ConfirmWin_UpgradeReward>(Kind::UICon_Confirm_UpgradeReward,
                                           [=](UICon_ConfirmWin_UpgradeReward& window) {
                                               // ItemData is shared, but ItemInfo is only a copied
                                               // pointer: the row has to exist until the window has
                                               // been given it.
                                               window.SetConfirm(dele, ItemData, ItemInfo, iOldStep, iResult);
                                           });
}

// --- Stats

void RewardDialogs::Confirm_Win_StatReward(const GainedStats& gained) {
    if (_bGachaUIOpen) {
        // Gains of the same stat are added up: 10 and later 5 wait as one entry of 15.
        for (const auto& [stat, value] : gained.Stats) _Dic_RewardStat.Ensure(stat) += value;
        // One type is kept for the whole sum, that of the latest gain that had any stats. An empty
        // gain doesn't change it.
        if (!gained.Stats.Empty()) _enum_StatRewardType = gained.Type;
        return;
    }
    // Sums that still wait are dropped, and _iUIStatRewardDelay turns false. The window shows only
    // `gained`, so a caller who wants to show the sums must put them in there first.
    _Dic_RewardStat.Clear();
    Launch<UICon_Confirm_StatReward>(Kind::UICon_Confirm_StatReward,
                                     [gained](UICon_Confirm_StatReward& window) { window.Open(gained); });
}
