/*
 * Fills and clears one place in the strip of a deal, and passes a press on it to the window that
 * _DealListType names. Show notes the deal's ObjArray in ListArrNum, and ClickItem later hands
 * that number back, so the window knows which thing to take out.
 */
#include "ui/shops/NpcShopDealListItem.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Shops.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/shops/UICon_Store.h"
#include "ui/storage/UICon_Storage.h"

COMPONENT(NpcShopDealListItem, Component, FIELDS(ItemIcon, Text_Cnt, ListArrNum, _DealListType), ACTIONS(ClickItem))

void NpcShopDealListItem::ClickItem() {
    // The icon decides whether there is anything to take out; ListArrNum can't, as Clear merely
    // sets it back to 0.
    if (ItemIcon->index == 0 || !IsShown(ItemIcon)) return;
    switch (_DealListType) {
    case DealListType::NpcShop: return Object().GetComponentInParent<UICon_Store>()->ClickDealItem(ListArrNum);
    case DealListType::Storage: return Object().GetComponentInParent<UICon_Storage>()->ClickDealItem(ListArrNum);
    case DealListType::OlderShop: return Object().GetComponentInParent<NpcShopUIContainer>()->ClickDealItem(ListArrNum);
    }
}

void NpcShopDealListItem::Clear() {
    ItemIcon->SetItemIcon(nullptr);
    Text_Cnt->SetText("");
    ListArrNum = 0;
}

void NpcShopDealListItem::Show(const DealItem& deal, const _TextData_ItemInfo_New& item,
                               const std::shared_ptr<ItemLiveData_New>& owned) {
    ListArrNum = deal.ObjArray;
    if (item.IsEquipment() && owned)
        ItemIcon->SetItemIcon(owned);
    else
        ItemIcon->SetOffered(item.iItem_Index, deal.BoundType);
    // Things that can be stacked show their number even if it is 1; others show it only above 1.
    Text_Cnt->SetText(item.iItem_OverlapMaxCnt > 1 || deal.Cnt > 1 ? CountInCorner(deal.Cnt, CornerOf::OlderIcon) : "");
}

void NpcShopDealListItem::ScrollTo(const Ref<ScrollView>& strip, const List<Ref<NpcShopDealListItem>>& places,
                                   int place) {
    // The width of a step is measured between the first two places, so fewer give nothing to
    // measure.
    if (places.Count() < 2) return;
    const auto x = [&](int at) { return places[at]->Object().Rectangle()->AnchoredPosition().X; };
    const float step = x(1) - x(0);
    const float view = strip->Viewport->Width();
    const float most = std::max(strip->Content->Width() - view, 0.f);
    // With steps of 80, a view of 400 and a content of 800, place 6 gives 480 - 320 = 160, while
    // place 2 gives -160, which becomes 0.
    const float shift = std::clamp(step * static_cast<float>(place) - (view - step), 0.f, most);
    strip->StopMovement();
    strip->Content->SetAnchoredPosition({-shift, strip->Content->AnchoredPosition().Y});
}
