#include "ui/older/OlderRewardDialogs.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TrainingCaveTable.h"
#include "ui/framework/UICon.h"
#include "ui/items/RewardIcons.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/tutorial/TutorialUIContainer.h"

COMPONENT(ConfirmManager_RewardItem, Component,
          FIELDS(Text_ConfirmTitle, Text_Exp, Image_RewardExpCon, Image_IconBg, ItemIcon), ACTIONS(ClickConfirm))
COMPONENT(ConfirmManager_RewardItem2, Component,
          FIELDS(Text_ConfirmTitle, Text_RewardCoin, Text_RewardDia, Text_Exp, Image_RewardCoinCon, Image_RewardDiaCon,
                 Image_RewardExpCon, Image_IconBg, ItemIcon),
          ACTIONS(ClickConfirm))
COMPONENT(ConfirmManager_StatResult, Component,
          FIELDS(Frame, Text_StatTitle, Text_Stat, Text_StatExplain, RectTransform, ScrollRect),
          ACTIONS(ClickConfirm, Close))

void ConfirmManager_RewardItem::SetTraningReward(int TrainingCaveIndex) {
    const auto* floor =
        TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.Get(TrainingCaveIndex);
    if (!floor) return;
    UICon::ComeIntoView(Object());
    if (const auto& tutorial = Game().PlayUIManager_->TutorialUIContainer_) tutorial->CloseOpened();
    Text_ConfirmTitle->SetText(Words("ConfirmManager_RewardItem.SetTraningReward.217.24") + FloorInText(floor->iFloor) +
                               Words("ConfirmManager_RewardItem.SetTraningReward.219.24"));
    ShowReward(RewardThings::Of(floor->iRewardItem, floor->iRewardCount), floor->iRewardEXP);
}
// As ShowRewardItems does it for the newer icons.
static void ShowThings(const List<Ref<ItemIcon>>& icons, const RewardThings& things,
                       const List<Ref<SceneObject>>& slots) {
    const List<int>&itemID = things._iIndexArr, &itemVar = things._iQtxArr; // which items, and how many of each
    const List<int> order = InShownOrder(things);
    for (int i = 0; i < slots.Count(); ++i) {
        ShowPart(slots[i], order.Has(i));
        if (order.Has(i)) icons[i]->SetItemIcon(itemID[order[i]], itemVar[order[i]], true);
    }
}
void ConfirmManager_RewardItem::ShowReward(const RewardThings& things, int64_t exp) {
    ShowPart(Image_RewardExpCon, exp != 0);
    WriteText(Text_Exp, ExpText(exp));
    ShowThings(ItemIcon, things, Image_IconBg);
}
void ConfirmManager_RewardItem::ClickConfirm() {
    UICon::GoOutOfView(Object());
}

static void ShowSum(const Ref<SceneObject>& line, const Ref<Text>& label, int amount, const std::string& text) {
    ShowPart(line, amount != 0);
    WriteText(label, text);
}
void ConfirmManager_RewardItem2::SetConfirm_QuestReward2(const std::string& strTitle, const RewardThings& things,
                                                         const RewardSums& sums) {
    UICon::ComeIntoView(Object());
    Text_ConfirmTitle->SetText(strTitle);
    ShowSum(Image_RewardExpCon, Text_Exp, sums.Exp, ExpText(sums.Exp));
    ShowSum(Image_RewardCoinCon, Text_RewardCoin, sums.Coins, MoneyText(sums.Coins, enum_CostType::Coin));
    ShowSum(Image_RewardDiaCon, Text_RewardDia, sums.Diamonds, MoneyText(sums.Diamonds, enum_CostType::Gold));
    ShowThings(ItemIcon, things, Image_IconBg);
}
void ConfirmManager_RewardItem2::ClickConfirm() {
    UICon::GoOutOfView(Object());
}

void ConfirmManager_StatResult::SetConfirm_QuestReward(Delegate_ConfirmReceive_StatResult dele,
                                                       const std::string& title,
                                                       const List<std::string>& list_RegistList,
                                                       const std::string& explain) {
    constexpr float Width = 750, Line = 40, First = 100, Highest = 300;
    constexpr Color Gained{0, 0.83f, 1, 1};
    UICon::ComeIntoView(Object());
    Receive = std::move(dele);
    Text_StatTitle->SetText(title);
    const float lines = static_cast<float>(list_RegistList.Count() - 1);
    const float height = std::min(lines * Line + First, Highest);
    RectTransform->SetMeasuredSize({Width, height});
    constexpr float Around = 240, Explained = 40;
    Frame->SetHeight(height + Around + (explain.empty() ? 0 : Explained));
    Text_Stat->SetColor(Gained);
    Text_Stat->SetText(Join(list_RegistList, "\n"));
    RectTransform->RebuildNow();
    const bool isLong = ScrollRect->Content->Height() > ScrollRect->Viewport->Height();
    // A long list begins with its last lines: there the last part of a relic tells what the whole relic gives.
    ScrollRect->SetVerticalPosition(isLong ? 0 : 1);
    ShowPart(Text_StatExplain, !explain.empty());
    WriteText(Text_StatExplain, explain);
}
void ConfirmManager_StatResult::ClickConfirm() {
    UICon::GoOutOfView(Object());
    if (const auto answer = std::exchange(Receive, nullptr)) answer(); // last, since it may open the dialog again
}
