/*
 * Keeps the price of a stage's choices and shows it. RefreshCost empties ItemDict and has the
 * derived class fill it again through AddCosts, so a choice that is taken back needs no
 * subtraction. CostItem and CostAmount read the result, also for the summary. Init must come
 * before RefreshCost(true), which reaches the window through owner.
 */
#include "ui/character/jobchange/JobChangeCon.h"

#include "engine/ClassInfo.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ChangeJobInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(JobChange_ExchangeCost, Component, FIELDS(itemIcon, Text_Name, Text_Value), ACTIONS())
COMPONENT(JobChangeCon, Component, FIELDS(maintabName, NeedCurStateCon, exchangeCost, Summary), ACTIONS())

void JobChange_ExchangeCost::SetExchangeCost(int itemIdx, int64_t count, bool showsHeld) {
    itemIcon->SetItemIcon(itemIdx);
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(itemIdx);
    // An index without a row empties the text, so that no name from an earlier call remains.
    Text_Name->SetText(item ? item->GetName(false) : "");
    if (showsHeld)
        PriceLook::ShowItemsNeeded(Text_Value, count, itemIdx);
    else
        PriceLook::ShowPrice(Text_Value, PiecesInText(count), true);
}

void JobChangeCon::Init(const Ref<UICon_JobChange>& newOwner) {
    ItemDict.Clear();
    owner = newOwner;
}
void JobChangeCon::OnSubtabClicked(int subtab) {
    UIManager& windows = *UIManager::instance;
    if (windows.IsUIConActive(enum_UICon::UICon_Item_Detail)) windows.UIClose(enum_UICon::UICon_Item_Detail);
    curSubtab = subtab;
}

void JobChangeCon::RefreshCost(bool refreshOwner) {
    ItemDict.Clear();
    AddCosts();
    if (refreshOwner) owner->RefreshCost();
}
void JobChangeCon::AddCost(const _TextData_ChangeJob& row, int times) {
    // Widened before the multiplication, so that a high price times many copies can't overflow an
    // int.
    AddItemDict(row.iCostItem, int64_t{row.iNonBoundValue} * times);
}
void JobChangeCon::OnFinalConfirm() {
    if (exchangeCost) exchangeCost->SetExchangeCost(CostItem(), CostAmount(), false);
}
int JobChangeCon::CostItem() const {
    // Without choices there is no first key, so the usual item stands beside an amount of 0.
    return ItemDict.Empty() ? UICon_JobChange::UsualCostItem() : ItemDict.Keys().First();
}
int64_t JobChangeCon::CostAmount() const {
    int64_t amount = 0;
    // Counts are added whatever their item is, which makes sense only while they share one: 300
    // and 200 give 500.
    for (const auto& [item, count] : ItemDict) amount += count;
    return amount;
}

void JobChangeCon::AutoScroll(const Ref<SceneObject>& target, bool scrollToFirst) {
    Start(CoAutoScroll(target, scrollToFirst));
}
Routine JobChangeCon::CoAutoScroll(Ref<SceneObject> target, bool scrollToFirst) {
    co_await NextFrame(); // the list must be laid out first
    // Tested after the wait, as the target may be gone by then.
    if (target) UIManager::ScrollToSelectedTab(target->Rectangle(), scrollToFirst);
}
