/*
 * Lists the bag items that belong on the chosen tab and passes a pressed one to the detail panel.
 * Cells are created on demand and then reused: Fill empties all of them and writes the items from
 * the front. InvenStartSet first makes cells for the whole bag; later changes of tab or content go
 * through Fill alone.
 */
#include "ui/older/market/ExchangeInvenContainer.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ThingsInBag.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeUIContainer.h"

COMPONENT(ExchangeInvenContainer, Component, FIELDS(InvenListItem, InvenTabButton, Text_Cnt, ScrollRect_Inven),
          ACTIONS(InvenTab))

static const bool marketFollowsItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    // A hidden bag isn't refilled. The market is tested first because its bag is reached through
    // it.
    const auto& market = windows.ExchangeUIContainer_;
    if (IsShown(market) && IsShown(market->ExchangeInvenContainer)) market->ExchangeInvenContainer->InvenReset();
});

void ExchangeInvenContainer::InvenStartSet() {
    UpdateListItemCnt(Game().inventoryCnt);
    Fill(InvenListType::All);
}
void ExchangeInvenContainer::UpdateListItemCnt(int count) {
    // The helper takes the last index that is needed: 39 for 40 cells.
    UIManager::CheckAndCreateTab(InvenListItem, count - 1);
    // `listened` only grows, so each cell gets its handler once. Adding it on every call would
    // open the details several times for one press.
    for (; listened < InvenListItem.Count(); ++listened) {
        InvenListItem[listened]->OnTap.Add(this, &ExchangeInvenContainer::ClickInvenItem);
        InvenListItem[listened]->Object().SetActive(true);
    }
}

void ExchangeInvenContainer::InvenTab(int tab) {
    ScrollRect_Inven->SetVerticalPosition(1);
    Fill(static_cast<InvenListType>(tab));
}
void ExchangeInvenContainer::InvenReset() {
    Fill(InvenType);
}

void ExchangeInvenContainer::Fill(InvenListType type) {
    InvenType = type;
    for (int i = 0; i < InvenTabButton.Count(); ++i) SetChosen(InvenTabButton[i], i == ToInt(type));
    // The new list may be shorter: going from 30 items to 12, cells 12 to 29 would otherwise keep
    // their old items.
    for (const auto& cell : InvenListItem) cell->ItemInit();
    int place = 0;
    for (const uint64_t unique : ThingsInBag([type](const auto* row) { return OlderItems::IsOn(type, row); })) {
        // Makes a further cell if the items outnumber those made so far.
        UpdateListItemCnt(place + 1);
        InvenListItem[place]->SetListItem(place, unique, ::InvenListItem::TheMarket);
        ++place;
    }
    // The first number counts the items on this tab, not in the whole bag.
    Text_Cnt->SetText(PlacesText(place, Game().inventoryCnt));
}

void ExchangeInvenContainer::ClickInvenItem(const Ref<::InvenListItem>& cell) {
    const OlderItems::Owned item = OlderItems::Find(cell->KeyUnique);
    if (!item || !OlderItems::RowOf(item->index)) return;
    ExchangeDetailUIContainer& detail = *Game().PlayUIManager_->ExchangeUIContainer_->ExchangeDetailUIContainer;
    // DetailOpen doesn't switch the panel on, and may close it again, so this has to come first.
    detail.Object().SetActive(true);
    detail.DetailOpen(item->unique);
}
