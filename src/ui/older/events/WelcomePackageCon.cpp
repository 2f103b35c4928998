/*
 * Shows a package of level rewards as a page of the window of events and lets the player collect
 * its steps. SetWelcomePackage keeps the event, which is shared with the game's own list, and
 * ListSteps fills a row for each step through SetListItem, with the state from ShowProgress and
 * the contents from ShowRewards. A click only sends a request and notes it in claimed.
 * RewardResult takes that note when the reward has come, tells what was won, marks the step in the
 * event and redraws its row.
 */
#include "ui/older/events/WelcomePackageCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/events/EventPages.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/looks/UISprites.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(WelcomePackageCon, Component,
          FIELDS(ListItem_WelcomePackage_, BackgroundImage, Title_Text, Text_EventPeriod, Text_NotBought,
                 ScrollRect_Package),
          ACTIONS(ClickGoShop))

void WelcomePackageCon::SetWelcomePackage(const std::shared_ptr<EventData_1>& _Package_EventData) {
    Package_EventData = _Package_EventData;
    const auto& packages = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage;
    // The table groups its steps by the event's uEUnique. A null event leaves steps null as well,
    // so the next test covers both cases, and the event can be used freely after it.
    const auto* steps = Package_EventData ? packages.Find(static_cast<int>(Package_EventData->uEUnique)) : nullptr;
    if (!steps) return OlderEvents().LeavePackage();
    Title_Text->SetText(steps->First()->iGrowPackage_Name);
    BackgroundImage->SetSprite(UISprites::Background(steps->First()->iGrowPackage_Background));
    if (!EventPages::IsOn(Package_EventData->uStartTime, Package_EventData->uEndTime)) {
        OlderNotice(Words("WelcomePackageCon.SetWelcomePackage.48.74"));
        return OlderEvents().LeavePackage();
    }
    Text_EventPeriod->SetText("(" + DateText(Package_EventData->uStartTime) +
                              Words("WelcomePackageCon.SetWelcomePackage.64.91") + ")");
    ShowPart(Text_NotBought, !PackageEvent{*Package_EventData}.IsBought);
    ListSteps(*steps);
}
static bool HasReached(int level) {
    const Ref<PC> own = OwnCharacter();
    return own && own->level >= level;
}
// Step i goes to row i. Steps beyond the last row aren't shown, and rows beyond the last step are
// hidden, as they may still hold another package.
void WelcomePackageCon::ListSteps(const List<_TextData_GrowPackage*>& steps) {
    const int count = std::min(steps.Count(), ListItem_WelcomePackage_.Count());
    int iLastDoneArr = 0; // the list is scrolled to the last step that the player has reached
    for (int i = 0; i < count; ++i) {
        // A later match overwrites an earlier one. Taken steps count on their own, because
        // HasReached is false while there is no own character.
        if (PackageEvent{*Package_EventData}.IsTaken(i) || HasReached(steps[i]->iGrowPackage_CheckLv)) iLastDoneArr = i;
        SetListItem(i, steps[i]->Index);
    }
    for (int i = count; i < ListItem_WelcomePackage_.Count(); ++i) ShowPart(ListItem_WelcomePackage_[i], false);
    // Position 1 is the top. With 10 steps and the last reached one at place 4, it becomes 1 - 4 /
    // 10 = 0.6. Without steps this would divide by zero.
    if (count > 0)
        ScrollRect_Package->SetVerticalPosition(1 - static_cast<float>(iLastDoneArr) / static_cast<float>(count));
}

// A box is hidden if its amount isn't above 0, so a row shows just what its step gives.
static void ShowRewards(ListItem_WelcomePackage& row, const _TextData_GrowPackage& step) {
    enum { Diamonds, Coins, Thing }; // the boxes of a row
    const auto showMoney = [&row](int place, int amount, CostType kind) {
        ShowPart(row.RewardItemCon[place], amount > 0);
        if (amount > 0 && row.ItemIcon[place]) row.ItemIcon[place]->SetMoney(kind, amount, MoneyDigits::Whole);
    };
    showMoney(Diamonds, step.iGrowPackage_Dia, CostType::Dia);
    showMoney(Coins, step.iGrowPackage_Coin, CostType::Coin);

    // The step lists several items, from which the one for the player's class is taken. If there
    // is none, the third box stays hidden.
    const OlderItems::Row* item = OlderItems::ForOwnClass(step.list_RewardItemIDX);
    ShowPart(row.RewardItemCon[Thing], item != nullptr);
    if (item) ShowItemIcon(row.ItemIcon[Thing], item->iItem_Index, step.iGrowPackage_Var);
}

// Needs a valid place and an existing key. It draws the row completely, so RewardResult can call
// it again for a single step.
void WelcomePackageCon::SetListItem(int arr, int key) {
    const _TextData_GrowPackage& step = *TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage[key];
    ListItem_WelcomePackage& row = *ListItem_WelcomePackage_[arr];
    // Both numbers must be set before ShowProgress, which reads iArr to find the step's bit;
    // ClickReward later sends iIndex.
    row.iIndex = key;
    row.iArr = arr;
    row.Object().SetActive(true);
    const int level = step.iGrowPackage_CheckLv;
    row.Text_Title->SetText(level == 0 ? Words("WelcomePackageCon.SetListItem.109.60")
                                       : NeededLevelText(level) + Words("WelcomePackageCon.SetListItem.111.100"));
    ShowProgress(row, level);
    ShowRewards(row, step);
}
// A claimed step shows its marks and a text, one that isn't reached shows an orange text, and one
// that is reached but unclaimed shows the button. Without the purchase that button still appears,
// but pale and deaf to touches, and the row is covered by Image_InActive.
void WelcomePackageCon::ShowProgress(ListItem_WelcomePackage& row, int level) {
    constexpr Color Orange{1, 0.5f, 0, 1};
    const PackageEvent package{*Package_EventData};
    const bool isBought = package.IsBought != 0, isClaimed = package.IsTaken(row.iArr);
    const bool isReached = HasReached(level);
    ShowPart(row.Image_InActive, !isBought);
    SetPale(row.Button_Type1_Reward, !isBought);
    row.Button_Type1_Reward->TakesTouches = isBought;
    ShowPart(row.Button_Type1_Reward, !isClaimed && isReached);
    for (const auto& mark : row.Obj_Taken) ShowPart(mark, isClaimed);
    ShowPart(row.Text_Progress, isClaimed || !isReached);
    row.Text_Progress->SetText(isClaimed ? Words("WelcomePackageCon.SetListItem.119.63")
                                         : Words("WelcomePackageCon.SetListItem.128.67"));
    row.Text_Progress->SetColor(isClaimed ? TextColours::OfState(true) : Orange);
}
void WelcomePackageCon::ClickReward(const Ref<ListItem_WelcomePackage>& listItem) {
    if (!Package_EventData || !PackageEvent{*Package_EventData}.IsBought) return;
    const int step = listItem->iIndex;
    // The claim is noted only if EventReward returns true. It holds the package too, since the
    // page may show another one by the time the reward comes.
    if (Game().networkMain->EventReward(EventClaim::Package, step, Package_EventData->uEUnique))
        claimed = Claim{Package_EventData->uEUnique, step, listItem->iArr};
}
void WelcomePackageCon::RewardResult() {
    // Taking the note empties it, so a further call without a new claim does nothing.
    const auto claim = std::exchange(claimed, std::nullopt);
    if (!claim) return;
    const _TextData_GrowPackage& step =
        *TextDataHolder::GetTextData_GrowPackage().m_dicTextData_GrowPackage[claim->Step];
    RewardThings things;
    if (const OlderItems::Row* item = OlderItems::ForOwnClass(step.list_RewardItemIDX))
        things.Add(item->iItem_Index, step.iGrowPackage_Var);
    // Amounts below 0 are told as 0, in line with ShowRewards, which hides them.
    Game().PlayUIManager_->ConfirmManager_RewardItem2_->SetConfirm_QuestReward2(
        Words("WelcomePackageCon.RewardResult.221.92"), things,
        {.Coins = std::max(step.iGrowPackage_Coin, 0), .Diamonds = std::max(step.iGrowPackage_Dia, 0)});
    // The event is looked up by the claim's number rather than taken from the page. If it is gone
    // by now, the reward has still been shown, and there is nothing left to mark.
    const auto event = Game().dic_EventGrowPackage.Get(claim->Package);
    if (!event) return;
    // Place 3, for example, sets the bit 1u << 3 = 8, which IsTaken(3) then finds when the row is
    // redrawn.
    PackageEvent package{*event};
    package.Taken |= 1u << claim->Place; // in the event itself

    if (event == Package_EventData) SetListItem(claim->Place, claim->Step); // otherwise another package is shown by now
}
void WelcomePackageCon::ClickGoShop() {
    Game().PlayUIManager_->GetCashShopInfo(OlderShopTab::Packages);
}
