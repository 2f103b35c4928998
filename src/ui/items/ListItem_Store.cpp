/*
 * Fills a row of the store from a table entry and passes presses on to the store window, which is
 * looked up anew each time. SetListItem_Shop shows the row, then fills in icon, price and note,
 * and hides it again if the item is missing from the item table. The frame of the chosen row is a
 * single object of the window, laid over whichever row is selected.
 */
#include "ui/items/ListItem_Store.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/rules/PotionRules.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/LimitTexts.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

COMPONENT(ListItem_Store, ListItem,
          FIELDS(itemIcon_New, Image_Coin, Text_Price, Text_ItemName, Button_Buy, Image_IsOnAuto, Image_Unsold,
                 Text_BuyLimit),
          ACTIONS(ClickShotListItem))

static Ref<UICon_Store> Store() {
    return UIManager::instance->Find<UICon_Store>(enum_UICon::UICon_Store);
}
void ListItem_Store::ClickListItem() {
    if (auto store = Store()) store->ClickListItem(Ref<ListItem_Store>(this));
}
void ListItem_Store::ClickShotListItem() {
    if (auto store = Store()) store->ClickShotListItem(this);
}
void ListItem_Store::SelectListItem() {
    Ref<SceneObject> frame = Store()->_Obj_SelectedList;
    if (!frame) return;
    LayFrame(*frame, Object(), {0, 0});
    UIManager::instance->ShowWholeName(&Object());
}
void ListItem_Store::DeSelectListItem() {
    UIManager::instance->Select_ScrollingText(nullptr, 0);
    ShowPart(Store()->_Obj_SelectedList, false);
}

void ListItem_Store::SetListItem_Shop(const _TextData_NPCShopInfo_New& TextData, bool IsOnAuto) {
    const int item = TextData.iNPCShop_ItemIndex;
    // A row can be used again after an unknown item has hidden it, so it has to be shown first.
    Object().SetActive(true);
    ShowPart(Image_IsOnAuto, IsOnAuto);
    itemIcon_New->SetOffered(item, TextData.bNPCShop_ItemBoundType);
    Image_Coin->SetSprite(MoneyFor(TextData));
    const bool canPay = ShowStorePrice(Text_Price, TextData, PriceOf(TextData, 1));
    // WhyNotSold gives its reason as text, so an empty text means that the goods can be bought.
    const bool isSold = WhyNotSold(TextData).empty();
    ShowPart(Image_Unsold, !isSold);
    // It looks disabled then, but a press on it still says what is missing.
    SetLit(Button_Buy->GetComponent<Image>(), canPay && isSold);

    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    if (!row) {
        Log::Error(
            "SetListItem_Shop Error - 아이템 정보에 없는 아이템인덱스 : NPCShop의 인덱스 : {} _ 아이템 인덱스 {}",
            TextData.iNPCShop_Index, item);
        return Object().SetActive(false);
    }
    Text_ItemName->SetText(TextData.GetName());
    // The pointer matters here as well as the number: an entry with 0 bought still shows the
    // limit, while goods without an entry get the text from WhyNotAutomatic.
    const int* bought = Game().dic_NpcShopInfo_Limit.Find(TextData.iNPCShop_Index);
    const PurchaseLimit limit{.Scope = TextData.iCashShop_LimitType1,
                              .Period = TextData.iCashShop_LimitType2,
                              .Bought = bought ? *bought : 0,
                              .Most = TextData.iCashShop_LimitCnt};
    ShowHindrance(bought ? LimitTexts::InStore(limit) : WhyNotAutomatic(*row));
}
// Sets the height of the name together with the note: at -15 the name stands alone in the row, at
// 0 it leaves room for the note below. Both cases are set at each call, since the row may have
// shown other goods before.
void ListItem_Store::ShowHindrance(const std::string& line) {
    constexpr float Left = 130, AloneInRow = -15, AboveLine = 0;
    // The name lies inside a mask, so the mask is moved and the name goes with it.
    RectTransform& name = *Text_ItemName->Object().GetComponentInParent<Mask>()->Object().Rectangle();
    name.SetAnchoredPosition({Left, line.empty() ? AloneInRow : AboveLine});
    ShowPart(Text_BuyLimit, !line.empty());
    Text_BuyLimit->SetText(line);
}
