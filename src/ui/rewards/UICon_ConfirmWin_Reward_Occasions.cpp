// The window for rewards on different occasions. Each has its own heading and picture.
#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

// The order matters: Begin resets the count of used places, ShowMoney decides whether RewardCon is
// visible, currencies take their places before the items, and ShowThings ends with Reveal, which
// needs all of that.
void UICon_ConfirmWin_Reward::ShowReward(const RewardDelayData& reward, const char* picture, const char* caption) {
    Begin(
        {.Picture = picture, .Title = reward._strMainTitle, .SubTitle = reward._strSubTitle, .Caption = Words(caption)},
        reward._Dele);
    Dictionary<enum_CostType, uint32_t> Dic_Cost_value; // without what there is nothing of
    for (const auto& [kind, amount] : reward._Dic_Cost)
        if (amount != 0) Dic_Cost_value.Add(kind, amount);
    // A single currency gets the coin line, several get icons among the items. 500 of one kind and
    // 0 of another count as one, so the line is used; 500 and 20 become two icons and leave two of
    // four places for items. With no currency the line is hidden and the loop below does nothing.
    const bool bCoinOnItemIcon = reward._bCoinIcon || Dic_Cost_value.Count() != 1;
    if (bCoinOnItemIcon)
        ShowMoney(0, enum_CostType::Null, reward._lExp);
    else
        ShowMoney(Dic_Cost_value.First().Value, Dic_Cost_value.First().Key, reward._lExp);
    for (const auto& [kind, amount] : Dic_Cost_value) {
        if (bCoinOnItemIcon) {
            if (HasRoom()) ItemIcon[_iOpenItemCount++]->SetDirectly_Goods(kind, amount);
            continue;
        }
        // Reached only with exactly one currency, whose sum ShowMoney has already written.
        Image_RewardCoinCon->SetSprite(UIManager::instance->GetSprite_Goods(kind));
        if (kind == enum_CostType::PetEXP) // with its name, since few players know its icon
            WriteText(Text_RewardCoin, MoneyText(UIManager::instance->GetName_Goods(kind), MoneyText(amount, kind)));
    }
    ShowThings(reward.Things);
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward(const RewardDelayData& reward) {
    ShowReward(reward, "Icon_Quest_1");
    if (reward.IsOfQuest) Play_Sound("EFF_compensation");
    // ShowMoney shows RewardCon only for coins or experience, so this covers all three kinds of
    // reward.
    const bool isEmpty = _iOpenItemCount == 0 && !IsShown(RewardCon);
    if (!isEmpty || !reward.ClosesIfEmpty) return;
    Log::Error("UICon_ConfirmWin_Reward _ SetConfirm_Reward _ 오류 : 보상이 하나도 없이 호출됬음 _ 그냥 종료됨");
    // The face is Reward here, so this reaches Finish, and Receive is called although there was
    // nothing to show.
    ClickConfirm();
}

void UICon_ConfirmWin_Reward::SetConfirmReward_BossRaid(const RewardDelayData& reward) {
    ShowReward(reward, "Icon-BossSubjugation_Reward", "UI.CONFIRM.REWARD.REWARD_TITLE_BOSSRAID");
}
void UICon_ConfirmWin_Reward::SetConfirmReward_DPSDungeon(const RewardDelayData& reward) {
    ShowReward(reward, "02-15_Icon-Dungeon");
}
void UICon_ConfirmWin_Reward::SetConfirm_Reward_Munpa(const RewardDelayData& reward) {
    ShowReward(reward, "Icon-Guild");
}

// Shows only the first thing and no currency or experience. RewardCon stays hidden as Begin left
// it, so the item appears without delay.
void UICon_ConfirmWin_Reward::SetConfirm_Reward_RockPaperScissors(const RewardDelayData& reward) {
    Begin({.Picture = "02-16_Icon-Event",
           .Title = reward._strMainTitle,
           .SubTitle = reward._strSubTitle,
           .Atlas = AtlasType::BundleBaseScreenAtlas},
          reward._Dele);
    // Without a thing or an icon the window stays open with its heading alone.
    if (ItemIcon.Empty() || reward.Things._iIndexArr.Empty()) return;
    const int rewardIndex = reward.Things._iIndexArr[0], rewardValue = reward.Things._iQtxArr[0];
    ItemIcon[0]->SetItemIcon(rewardIndex);
    ShowPart(ItemIcon[0]->Text_Up, true);
    WriteText(ItemIcon[0]->Text_Up, Amount(rewardValue));
    // Reveal and ShowPlaces go by this count, so it must be set before the call.
    _iOpenItemCount = 1;
    Reveal();
}
