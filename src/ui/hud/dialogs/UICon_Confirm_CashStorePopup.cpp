/*
 * Builds one page and one dot for each entry of popupList and turns the pages on a timer. Open
 * fills the list, makes the pages and starts the timer; Step turns to the next page when the time
 * is up. The scroller's events lead to ShowPage, which updates dots and price, and set drag so
 * that the timer rests while a page moves. The choice to hide the window is stored only in Close.
 */
#include "ui/hud/dialogs/UICon_Confirm_CashStorePopup.h"

#include "engine/ui/Image.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "tables/shops/TextData_CashStorePopUp.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(UICon_Confirm_CashStorePopup, UICon,
          FIELDS(contents, toggles, scrollSnap, hidePopupCheckmark, autoScrollInterval, Obj_Goods, Text_GoodsName,
                 Text_GoodsPrice, Image_GoodsPrice),
          ACTIONS(OnClickGoStore, OnClickHidePopup, OnDragStart, OnDragEnd))

void UICon_Confirm_CashStorePopup::Created() {
    scrollSnap->OnPageChanged.Add([this](int page) { ShowPage(page); });
    scrollSnap->OnChangeStarted.Add([this] { OnDragStart(); });
    scrollSnap->OnChangeEnded.Add([this](int) { OnDragEnd(); });
}

void UICon_Confirm_CashStorePopup::Open() {
    hidePopup = false;
    UICon::Open();
    // The scroller stays hidden while its pages are added, removed and given their pictures.
    ShowPart(scrollSnap, false);
    popupList = TextDataHolder::GetTextData_CashStorePopUp().m_list_popup;
    MakePages();
    ShowPart(hidePopupCheckmark, false);
    ShowPart(scrollSnap, true);
    scrollSnap->SetPage(0);
    // Called directly, so that dots and price are right even if the scroller was at page 0 already
    // and reports no change.
    ShowPage(0);
    // Comes after SetPage: if that reports the start of a change, drag would stay set and Step
    // would wait.
    drag = false;
    WaitWithPage();
}

// All pages and dots are copies of the first ones, so these are never destroyed, only hidden.
void UICon_Confirm_CashStorePopup::MakePages() {
    const int count = popupList.Count();
    const auto makeAll = [count](auto& each) {
        UIManager::CheckAndCreateTab(each, count - 1);
        // Runs from the back, so that removing an entry doesn't shift those still to be visited.
        // With five pages and three goods, indices 4 and 3 go. With no goods, index 0 still stays
        // as the pattern for later copies.
        for (int i = each.Count() - 1; i >= std::max(count, 1); --i) {
            SceneObject::Destroy(Ref<SceneObject>(&each[i]->Object()));
            each.RemoveAt(i);
        }
        UIManager::ActiveTab(each, count);
    };
    makeAll(contents);
    makeAll(toggles);
    for (int i = 0; i < count; ++i) contents[i]->SetSprite(UISprites::Background(popupList[i]->ImageName));
}
void UICon_Confirm_CashStorePopup::ShowPage(int page) {
    for (int i = 0; i < toggles.Count(); ++i) toggles[i]->SetSilently(i == page);
    // An empty list or an index that the shop table doesn't have gives null, and the goods' part
    // is hidden.
    const _TextData_CashShop* goods =
        popupList.Has(page)
            ? TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(popupList[page]->iCashIndex)
            : nullptr;
    ShowPart(Obj_Goods, goods != nullptr);
    if (!goods) return;
    Text_GoodsName->SetText(goods->strCashShop_Name);
    const GoodsType_Shop money{goods->iCashShop_PriceType};
    Text_GoodsPrice->SetText(PriceLook::CostText(PriceNow(*goods), CurrencyOf(money)));
    ShowPriceIcon(Image_GoodsPrice, money);
}

void UICon_Confirm_CashStorePopup::Step() {
    if (drag || Clock::RealTime() <= nextScrollTime) return;
    scrollSnap->NextPage();
    WaitWithPage();
}
void UICon_Confirm_CashStorePopup::OnDragEnd() {
    drag = false;
    WaitWithPage();
}
void UICon_Confirm_CashStorePopup::WaitWithPage() {
    // With an interval of 5, a page shown at 100 seconds gives way after 105. A drag that ends at
    // 103 moves this to 108.
    nextScrollTime = Clock::RealTime() + autoScrollInterval;
}

void UICon_Confirm_CashStorePopup::OnClickGoStore() {
    const int page = scrollSnap->CurrentPage();
    // An entry with index 0 only advertises: a press on it opens nothing.
    if (popupList.Has(page) && popupList[page]->iCashIndex != 0)
        Game().OpenCashShopFromContents(popupList[page]->iCashIndex);
}
void UICon_Confirm_CashStorePopup::OnClickHidePopup() {
    hidePopup = !hidePopup;
    ShowPart(hidePopupCheckmark, hidePopup);
}
void UICon_Confirm_CashStorePopup::Close() {
    UICon::Close();
    for (const Ref<Image>& page : contents) page->SetSprite(nullptr);
    if (hidePopup) TextDataHolder::GetTextData_CashStorePopUp().SaveHidePopup();
}
