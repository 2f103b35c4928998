// The window for rewards on different occasions. Each has its own heading and picture.
#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/OwnPay.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/npc/SaidLine.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void UICon_ConfirmWin_Reward::SetConfirm_Reward(int qidx, Delegate_ConfirmReceive_Reward dele) {
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    const _TextData_QuestInfo_New* quest = quests.m_dicTextData_QuestInfo_New.Get(qidx);
    Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!quest || !own) return Close();
    RewardThings things;
    for (const QuestReward& reward : quests.GetRewardItem(own->_Job, qidx))
        things.Add(reward.ItemIndex, reward.ItemValue, reward.BoundType);
    const LevelPay pay = PayOf(*quest);
    SetConfirm_Reward(Words("UI.REWARD.QUEST_TITLE"), "◈ " + quest->GetName(), std::move(dele), things,
                      enum_CostType::Coin, static_cast<int>(pay.Coins), pay.Exp);
    if (!Game().bautoQuest) {
        readingTime = Said->Say(quest->RewardSaid);
        ShowTimeLeft();
    }
    Play_Sound("EFF_compensation");
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward(const std::string& MainTitle, const std::string& SubTitle,
                                                Delegate_ConfirmReceive_Reward dele, const RewardThings& things,
                                                enum_CostType eCostType, int iRewardCoinValue, int64_t iExp) {
    Begin({.Picture = "Icon_Quest_1",
           .Title = MainTitle,
           .SubTitle = SubTitle,
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_QUEST")},
          std::move(dele));
    Image_RewardCoinCon->SetSprite(UIManager::instance->GetSprite_Goods(eCostType));
    ShowMoney(iRewardCoinValue, iExp);
    if (eCostType == enum_CostType::PetEXP) // with its name, since few players know its icon
        WriteText(Text_RewardCoin, UIManager::instance->GetName_Goods(eCostType) + " " + Amount(iRewardCoinValue));
    ShowThings(things);
    if (_iOpenItemCount > 0) return;
    if (iRewardCoinValue != 0 || iExp != 0) return;
    Log::Error("UICon_ConfirmWin_Reward _ SetConfirm_Reward _ 오류 : 보상이 하나도 없이 호출됬음 _ 그냥 종료됨");
    ClickConfirm();
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward(const RewardDelayData& reward) {
    if (reward.Quest) return SetConfirm_Reward(*reward.Quest, reward._Dele);
    Begin({.Picture = "Icon_Quest_1",
           .Title = reward._strMainTitle,
           .SubTitle = reward._strSubTitle,
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_QUEST")},
          reward._Dele);
    List<std::pair<enum_CostType, uint32_t>> money;
    for (const auto& [kind, amount] : reward._Dic_Cost)
        if (amount != 0) money.Add({kind, amount});
    const bool hasLine = money.Count() == 1 && !reward._bCoinIcon;
    if (hasLine) Image_RewardCoinCon->SetSprite(UIManager::instance->GetSprite_Goods(money[0].first));
    ShowMoney(hasLine ? money[0].second : 0, reward._lExp);
    for (int i = 0; !hasLine && i < money.Count() && HasRoom(); ++i)
        ItemIcon[_iOpenItemCount++]->SetDirectly_Goods(money[i].first, money[i].second);
    ShowThings(reward.Things);
}

void UICon_ConfirmWin_Reward::SetConfirmReward_BossRaid(const std::string& mainTitle, const std::string& subTitle,
                                                        Delegate_ConfirmReceive_Reward dele, const RewardThings& things,
                                                        const RewardThings& spoils) {
    Begin({.Picture = "Icon-BossSubjugation_Reward",
           .Title = mainTitle,
           .SubTitle = subTitle,
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_BOSSRAID")},
          std::move(dele));
    ShowSpoils(spoils);
    ShowThings(things);
}

void UICon_ConfirmWin_Reward::ShowSpoils(const RewardThings& spoils) {
    for (int i = 0; i < SpoilPlace.Count(); ++i) {
        const bool isThere = spoils._iIndexArr.Has(i);
        ShowPart(SpoilPlace[i], isThere);
        if (isThere) SpoilIcon[i]->SetItemIcon(spoils._iIndexArr[i], false, spoils.UpOrCount(i));
    }
    ShowPart(SpoilsCon, !spoils._iIndexArr.Empty());
}

void UICon_ConfirmWin_Reward::SetConfirmReward_DPSDungeon(const std::string& mainTitle, const std::string& subTitle,
                                                          Delegate_ConfirmReceive_Reward dele,
                                                          const RewardThings& things) {
    Begin({.Picture = "02-15_Icon-Dungeon",
           .Title = mainTitle,
           .SubTitle = subTitle,
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_QUEST")},
          std::move(dele));
    ShowThings(things);
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward_Munpa(const std::string& mainTitle, const std::string& subTitle,
                                                      Delegate_ConfirmReceive_Reward dele, const RewardThings& things,
                                                      int coins, int iExp) {
    Begin({.Picture = "Icon-Guild",
           .Title = mainTitle,
           .SubTitle = subTitle,
           .Caption = Words("UI.CONFIRM.REWARD.REWARD_TITLE_QUEST")},
          std::move(dele));
    Image_RewardCoinCon->SetSprite(UIManager::instance->GetSprite_Goods(enum_CostType::Coin));
    ShowMoney(coins, iExp);
    ShowThings(things);
}

void UICon_ConfirmWin_Reward::SetConfirm_Reward_RockPaperScissors(const std::string& MainTitle,
                                                                  const std::string& SubTitle,
                                                                  Delegate_ConfirmReceive_Reward dele, int rewardIndex,
                                                                  int rewardValue) {
    Begin({.Picture = "02-16_Icon-Event",
           .Title = MainTitle,
           .SubTitle = SubTitle,
           .Atlas = AtlasType::BundleBaseScreenAtlas},
          std::move(dele));
    if (ItemIcon.Empty()) return;
    ItemIcon[0]->SetItemIcon(rewardIndex);
    ShowPart(ItemIcon[0]->Text_Up, true);
    WriteText(ItemIcon[0]->Text_Up, Amount(rewardValue));
    _iOpenItemCount = 1;
    Reveal();
}
