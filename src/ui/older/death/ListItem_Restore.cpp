/*
 * Shows one loss, an item or experience, with its price and the time left, and has it forgotten
 * when that time is over. SetListItem lets ShowItem or ShowExp copy price, currency and deadline
 * from the records in Game(), then has SetTime run every second. NoneListItem empties and hides
 * the row and ends that repetition. A press only hands the row to RestoreUIContainer, which reads
 * uUnique and GetCost from it.
 */
#include "ui/older/death/ListItem_Restore.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/death/ListItem_Restore_New.h"
#include "ui/hud/death/UICon_Restore.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/death/RestoreUIContainer.h"

COMPONENT(ListItem_Restore, Component, FIELDS(ItemIcon, Text_Name, Text_Cost, Text_Time, Text_Free, Image_CostIcon),
          ACTIONS(ClickRestoreItem, SetTime))

void ListItem_Restore::TakeTouches(bool on) {
    if (const Ref<Image> image = GetComponent<Image>()) image->TakesTouches = on;
}

void ListItem_Restore::SetListItem(RestoreType_New tab, uint64_t key, bool bRuby) {
    // Rows are used again for other losses, so the former countdown must end before key and tab
    // change.
    CancelDelayed("SetTime");
    uUnique = key;
    shownTab = tab;
    Object().SetActive(true);
    TakeTouches(true);
    ShowPart(Image_CostIcon, true);
    const bool isItem = tab == RestoreType_New::ITEM;
    const bool isKnown = isItem ? ShowItem(key) : ShowExp(static_cast<uint32_t>(key), bRuby);
    if (!isKnown) return NoneListItem();
    // NoneListItem cancels SetTime, so the new call has to be ordered after it. SetTime then
    // forgets the loss. Doing that right here could change the dictionary that
    // RestoreUIContainer::FillRows is still walking through.
    if (CountDown::IsOver(uLimitTime)) {
        NoneListItem();
        return After("SetTime", 0); // once the list is complete
    }
    // A text says how many are free: a price of 0 on each row would promise more.
    ShowPart(Image_CostIcon->Object().Parent(), !isGift); // the price with its icon
    // Fills the texts at once, since the repetition begins only a second later.
    SetTime();
    Repeat("SetTime", 1, 1);
}

bool ListItem_Restore::ShowItem(uint64_t key) {
    const auto lost = Game().dicRestoreItem.Get(key);
    const auto* row = lost ? TextDataHolder::GetTextData_ItemInfo().Find(lost->LiveData->index) : nullptr;
    // Tested before anything is written: a loss that is gone, or an item without a row in the
    // table, leaves price and deadline untouched.
    if (!row) return false;
    ItemIcon->SetItemIcon(lost->LiveData);
    Text_Name->SetText(row->GetName());
    Image_CostIcon->SetSpriteName(PlayUIManager::GetCostIconStr(CostType::Coin));
    iBasicCost = lost->iCoinCost;
    currency = enum_CostType::Coin;
    uLimitTime = lost->iLimitTime;
    isGift = false;
    return true;
}

bool ListItem_Restore::ShowExp(uint32_t key, bool bRuby) {
    const auto lost = Game().dicRestoreExp.Get(key);
    if (!lost || lost->iLossExp < 0) return false;
    ItemIcon->SetDirectly("Icon_ExpRestore", 0, AtlasType::BundleUIAtlas);
    if (ItemIcon->Text_Up) ItemIcon->Text_Up->SetText("");
    Text_Name->SetText(ReturningExp(*lost, bRuby));
    Image_CostIcon->SetSpriteName(PlayUIManager::GetCostIconStr(bRuby ? CostType::Dia : CostType::Coin));
    // Only the price in diamonds can be waived. With iCashCost 50 and a free restore left,
    // iBasicCost becomes 0; in coins the row keeps iCoinCost.
    isGift = bRuby && HasFreeRestore();
    const int price = bRuby ? lost->iCashCost : lost->iCoinCost;
    iBasicCost = isGift ? 0 : price;
    currency = bRuby ? enum_CostType::TotalDia : enum_CostType::Coin;
    uLimitTime = lost->iLimitTime;
    return true;
}

void ListItem_Restore::SetTime() {
    const int64_t left = CountDown::SecondsUntil(uLimitTime);
    if (left == 0) {
        // Ends the repetition first. It leaves shownTab and uUnique as they are, so the next line
        // can still name the loss.
        NoneListItem();
        return ForgetLoss(shownTab, uUnique);
    }
    CountDown::Write(Text_Time, left, TimeLeftText(left, TimeForm::InWordsLeft));
    Text_Cost->SetText(GetCost());
    Text_Free->SetText(FreeText());
}
std::string ListItem_Restore::GetCost() const {
    return PriceLook::CostText(iBasicCost, currency);
}
std::string ListItem_Restore::FreeText() const {
    const auto lost = isGift ? Game().dicRestoreExp.Get(static_cast<uint32_t>(uUnique)) : nullptr;
    if (!lost) return "";
    const int free = FreeRestores();
    // With 2 losses and 3 free restores the first text is chosen, with 3 losses and 2 free ones
    // the second.
    const bool isForAll = Game().dicRestoreExp.Count() <= free;
    const std::string text = Words(isForAll ? "UI.RESTORE.FREE_ONCE" : "UI.RESTORE.FREE_FEW");
    // The price comes from the record, because iBasicCost is 0 while the row is free.
    return ReplaceAll(ReplaceAll(text, "<COUNT>", TimesLeftText(free)), "<COST>",
                      PriceLook::CostText(lost->iCashCost, enum_CostType::TotalDia));
}

void ListItem_Restore::NoneListItem() {
    CancelDelayed("SetTime");
    TakeTouches(false);
    ItemIcon->Init();
    for (const Ref<Text>& label : {Text_Name, Text_Time, Text_Cost, Text_Free}) label->SetText("");
    ShowPart(Image_CostIcon, false);
    Object().SetActive(false);
}

void ListItem_Restore::ClickRestoreItem() {
    Game().PlayUIManager_->RestoreUIContainer_->ListItemClick(this);
}
