/*
 * Fills the rows of a pass from its tables and sends the player's presses on. SetStepRewards has
 * to come before RewardOf, since it settles which slot a grade uses. Taking a reward is only asked
 * for here; the row changes when SetStepState or Take is called. The price rows compare cost and
 * balance, and their button leads to the cash shop. The panel for one grade reuses its rows and
 * hides those it doesn't need.
 */
#include "ui/events/SeasonPassRows.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(SeasonPassStepReward, StampedReward, FIELDS(RewardIcon, Img_Btn, Obj_Lock), ACTIONS(ClickRewardReceive))
COMPONENT(ListItem_PassStep, ListItem, FIELDS(List_Rewards, Text_Step), ACTIONS())
COMPONENT(ListItem_PassCostInfo, ListItem, FIELDS(Img_Cost, Img_Btn, Text_PassName, Text_CostValue, Text_BtnCondition),
          ACTIONS(ClickBuy))
OPTIONAL(ListItem_PassCostInfo, Img_Btn, Text_BtnCondition) // only the first row has a button
COMPONENT(ListItem_PassReward, ListItem, FIELDS(RewardItem, Text_RewardName, Text_RewardStep), ACTIONS())
COMPONENT(Control_PassRewardList, Component, FIELDS(List_PassRewards, rect, Text_PassName),
          ACTIONS(Close, CreateNewRewardItem))
OPTIONAL(Control_PassRewardList, CreateNewRewardItem) // for layouts with too few rows

// --- A step and its rewards

void SeasonPassStepReward::SetRewardItem(const _TextData_SeasonPass_Reward& row, int grade) {
    passIdx = row._i32PassCategory;
    passGrade = grade;
    passStep = row._i32LV;
    Object().SetActive(true);
    RewardIcon->SetItemIcon(row._i32Rewards[grade], row._bBoundType[grade], row._i32RewardsCnt[grade]);
}
// Completed wins over locked: with both true, the reward shows as taken and has no lock. Only a
// reward that is neither can be pressed.
void SeasonPassStepReward::SetStepState(bool isCompleted, bool isLock) {
    const bool isReady = !isCompleted && !isLock;
    ShowPart(Obj_Lock, isLock && !isCompleted);
    ShowPart(Obj_Completed, isCompleted);
    ShowPart(Obj_Filter, isCompleted);
    Img_Btn->TakesTouches = isReady;
}
void SeasonPassStepReward::Take() {
    // A reward that was given must not be asked for again, so the button goes dead along with the
    // stamp.
    Img_Btn->TakesTouches = false;
    StampEffect(true);
}
void SeasonPassStepReward::ClickRewardReceive() {
    Game().networkMain->GetSeasonPassReward(passIdx, passStep, passGrade);
}

static constexpr int SecondGrade = 1;
static constexpr int SlotOfSingle = 1; // the slot that shows the reward if the pass has only the first grade
void ListItem_PassStep::SetStepRewards(const Array<bool, PassGrades>& isRewardExist,
                                       const _TextData_SeasonPass_Reward& row) {
    for (const Ref<Text>& label : Text_Step) label->SetText(PassStageText(row._i32LV));
    // SetRewardItem only ever shows a slot, so all are hidden first. Otherwise a slot without a
    // reward would keep what it showed for an earlier step.
    for (const auto& slot : List_Rewards) ShowPart(slot, false);
    // Must be set before the loop, as RewardOf reads it. With {true, false}, grade 0 goes to slot
    // 1 and slot 0 stays hidden; with {true, true}, each grade has the slot of its own number.
    hasOneGrade = !isRewardExist[SecondGrade];
    for (int grade = 0; grade < isRewardExist.Count(); ++grade)
        if (isRewardExist[grade]) RewardOf(grade).SetRewardItem(row, grade);
}
SeasonPassStepReward& ListItem_PassStep::RewardOf(int grade) const {
    return *List_Rewards[hasOneGrade ? SlotOfSingle : grade];
}

// --- The price of a grade

// For goods of passes, the table has the price in place of a condition's value.
static int PriceOfPass(const _TextData_CashShop& goods) {
    return goods.iCashShop_LimitCondition_Value;
}
bool ListItem_PassCostInfo::CanPay(const _TextData_CashShop& goods) {
    const int price = PriceOfPass(goods);
    // If there is no balance for this kind of price, the price stands in for it and the answer is
    // true. At a price of 500, a balance of 499 gives false and 500 gives true.
    return BalanceFor(GoodsType_Shop{goods.iCashShop_PriceType}).value_or(price) >= price;
}
void ListItem_PassCostInfo::SetPassCost(const _TextData_CashShop& goods, bool isOwned) {
    Text_PassName->SetText(goods.strCashShop_Name);
    ShowPart(Img_Cost, !isOwned);
    // An owned grade shows a word in place of the price and counts as payable, whatever the
    // balance is.
    PriceLook::ShowPrice(
        Text_CostValue,
        isOwned ? Words("ListItem_PassCostInfo.SetButtonState.34.38")
                : PriceLook::CostText(PriceOfPass(goods), CurrencyOf(GoodsType_Shop{goods.iCashShop_PriceType})),
        isOwned || CanPay(goods));
    if (!isOwned) ShowPriceIcon(Img_Cost, GoodsType_Shop{goods.iCashShop_PriceType});
}
void ListItem_PassCostInfo::SetButtonState(const _TextData_CashShop* next, bool canPay) {
    const bool isSoldOut = !next;
    // 0 means that no goods are left to buy; the button is made unusable in the same case.
    _cashShopIdx = isSoldOut ? 0 : next->iCashShop_Index;
    SetUsable(Img_Btn, !isSoldOut);
    // A press opens the cash shop even if the player can't pay, as it also sells currency.
    if (!isSoldOut) SetLit(Img_Btn, canPay);
    Text_BtnCondition->SetText(isSoldOut ? Words("ListItem_PassCostInfo.SetButtonState.34.38")
                                         : Words("ListItem_PassCostInfo.SetButtonState.40.38"));
}
void ListItem_PassCostInfo::ClickBuy() {
    Game().OpenCashShopFromContents(_cashShopIdx);
}

// --- All rewards of one grade

void ListItem_PassReward::SetRewardInfo(const PassReward& reward) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(reward.iPassIndex);
    // The panel hides its rows before it fills them, so this brings back a row with a known item.
    // An unknown one leaves a hidden row and a line in the log.
    Object().SetActive(item != nullptr);
    if (!item) {
        Log::Info("아이템 문서에 없는 아이템이 보상에 포함됨. 인덱스: {0}", reward.iPassIndex);
        return;
    }
    Text_RewardStep->SetText(PassStageText(reward.iPassStep, "ListItem_PassReward.SetRewardInfo.17.60"));
    RewardItem->SetItemIcon(reward.iPassIndex, reward.bPassBoundType, reward.iPassCount);
    Text_RewardName->SetText(PiecesText(item->GetName(), reward.iPassCount));
}

void Control_PassRewardList::SetEachGradeRewards(const List<PassReward>& rewards) {
    // Rows beyond the rewards stay hidden: 3 rewards in 10 rows leave 7 of them so. Rewards beyond
    // the rows are not shown, so the layout needs enough rows or CreateNewRewardItem.
    for (const auto& row : List_PassRewards) ShowPart(row, false);
    Object().SetActive(true);
    for (int i = 0; i < rewards.Count() && i < List_PassRewards.Count(); ++i)
        List_PassRewards[i]->SetRewardInfo(rewards[i]);
}
void Control_PassRewardList::CreateNewRewardItem() {
    // The first row is the pattern for new ones, so the list must not be empty.
    SceneObject& first = List_PassRewards.First()->Object();
    List_PassRewards.Add(SceneObject::Copy(&first, first.Parent())->GetComponent<ListItem_PassReward>());
}
void Control_PassRewardList::Close() {
    Object().SetActive(false);
    // Scrolls the content back to its start, so that the next grade's list doesn't open halfway
    // down.
    rect->SetAnchoredPosition({0, 0});
}
