/*
 * Lets the player put together a count digit by digit or in steps, and passes it to a callback
 * when he confirms. Opening decides between buying and selling, works out the upper limit and
 * names the item. From then on each button computes a new count and gives it to SetCount, which
 * keeps it within the limit and refreshes the field, the price and the confirm button. The item
 * and the goods must therefore be set before the first count is.
 */
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/TypedNumber.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/AskedPieces.h"
#include "ui/shops/ShopQuantity.h"

COMPONENT(ConfirmManager_Calculator, DialogWindow,
          FIELDS(_Text_Item, _Text_Price, _Image_Price, _InputField_Value, _ConfirmBtn),
          ACTIONS(ClickAdd, ClickDel, ClickPlus, ClickMax, ClickReset, ClickConfirm))

void ConfirmManager_Calculator::Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue) {
    goods = Unique == 0 ? TextDataHolder::GetTextData_NPCShopInfo().Find(iIndex) : nullptr;
    if (Unique == 0 && !goods) return Close(); // the shop no longer has them
    _Unique = Unique;
    _Delegate_Deal = std::move(dele);
    // When buying, the smaller of the two limits counts: 50 asked for and 20 allowed give 20. A
    // negative limit becomes 0, which leaves the confirm button locked.
    _iMaxValue = std::max(goods ? std::min(iMaxValue, Game().GetMaxNum_BaseOnLimit(iIndex)) : iMaxValue, 0);
    Open();
    NameItem();
    ShowPart(_Image_Price, goods != nullptr);
    ShowPart(_Text_Price, goods != nullptr);
    if (goods) _Image_Price->SetSprite(MoneyFor(*goods));
    SetCount(0);
}

void ConfirmManager_Calculator::NameItem() {
    const std::shared_ptr<ItemLiveData_New> inBag = Game().inventoryItems_New.Get(_Unique);
    // An item that is sold may lie in the bag or in the warehouse; the bag is searched first.
    const std::shared_ptr<ItemLiveData_New> held = inBag ? inBag : Game().warehouseItems_New.Get(_Unique);
    item = Items().Find(goods ? goods->iNPCShop_ItemIndex : held ? held->index : 0);
    const std::string name = !item ? "" : goods ? goods->GetName() : item->GetName(held->boundType);
    AskedPieces(item).ShowName(_Text_Item, name);
}

void ConfirmManager_Calculator::SetCount(int64_t count) {
    _iDataValue = static_cast<int>(PossibleNumber(count, 0, _iMaxValue));
    AskedPieces(item).ShowCount(_InputField_Value, _iDataValue);
    if (goods) _Text_Price->SetText(PriceLook::CostText(PriceOf(*goods, _iDataValue), CurrencyOf(*goods)));
    // A count of 0 can be shown but not confirmed, so the dialog opens with this button locked.
    SetUsable(_ConfirmBtn, _iDataValue != 0);
}

void ConfirmManager_Calculator::ClickAdd(int iValue) {
    constexpr size_t MostDigits = 8;
    // With 12 on display, the digit 5 gives 12 * 10 + 5 = 125. Once the count has 8 digits,
    // further ones are ignored.
    if (ToText(_iDataValue).size() < MostDigits) SetCount(int64_t{_iDataValue} * 10 + iValue);
}
void ConfirmManager_Calculator::ClickDel() {
    // Integer division drops the last digit: 125 becomes 12, and 5 becomes 0.
    SetCount(_iDataValue / 10);
}
void ConfirmManager_Calculator::ClickPlus(int iValue) {
    SetCount(int64_t{_iDataValue} + iValue);
}
void ConfirmManager_Calculator::ClickMax() {
    SetCount(_iMaxValue);
}
void ConfirmManager_Calculator::ClickReset() {
    SetCount(0);
}

void ConfirmManager_Calculator::ClickConfirm() {
    const int row = goods ? goods->iNPCShop_Index : 0;
    // A copy is called, so the callback stays alive even if it opens this dialog again and
    // replaces the member. The row is 0 for a sale, and the key is 0 for a purchase.
    if (const Confirm_Calculator_Deal deals = _Delegate_Deal) deals(_iDataValue, row, _Unique);
    Close();
}
