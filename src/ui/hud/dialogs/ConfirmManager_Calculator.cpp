#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/shops/ShopQuantity.h"

COMPONENT(ConfirmManager_Calculator, DialogWindow,
          FIELDS(_Text_Item, _Text_Price, _Image_Price, _InputField_Value, _ConfirmBtn),
          ACTIONS(ClickAdd, ClickDel, ClickPlus, ClickMax, ClickReset, ClickConfirm))

namespace {
constexpr size_t MostDigits = 8; // digits that the player can type

const _TextData_NPCShopInfo_New* GoodsOf(int index) {
    return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.Get(index);
}
} // namespace

void ConfirmManager_Calculator::Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue) {
    _Delegate_Deal = nullptr;
    Open();
    ClickReset();
    const _TextData_NPCShopInfo_New* goods = GoodsOf(iIndex);
    if (!goods && Unique == 0) return;
    _Delegate_Deal = std::move(dele);
    _iShopIndex = iIndex;
    _Unique = Unique;
    if (goods && goods->iCashShop_LimitCnt > 0) {
        const int* bought = Game().dic_NpcShopInfo_Limit.Find(iIndex);
        iMaxValue = std::min(iMaxValue, goods->iCashShop_LimitCnt - (bought ? *bought : 0));
    }
    _iMaxValue = std::max(iMaxValue, 0);
    ShowItem();
    SetCount(_Unique == 0 ? UsualCount(iIndex) : 1);
    isProposed = true;
}

static std::shared_ptr<ItemLiveData_New> HeldItem(uint64_t unique) {
    const std::shared_ptr<ItemLiveData_New> inBag = Game().inventoryItems_New.Get(unique);
    return inBag ? inBag : Game().warehouseItems_New.Get(unique);
}
void ConfirmManager_Calculator::NameItem(int index, bool isBound) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!item) return;
    _Text_Item->SetText(item->GetName(isBound));
    _Text_Item->SetColor(TextData_ItemInfo::GetItemColor(item->iItem_ItemRank));
}
void ConfirmManager_Calculator::ShowItem() {
    const _TextData_NPCShopInfo_New* goods = _Unique == 0 ? GoodsOf(_iShopIndex) : nullptr;
    _Text_Item->SetText("");
    if (goods)
        NameItem(goods->iNPCShop_ItemIndex, goods->bNPCShop_ItemBoundType);
    else if (const std::shared_ptr<ItemLiveData_New> held = HeldItem(_Unique))
        NameItem(held->index, held->boundType);
    ShowPart(_Image_Price, goods != nullptr);
    ShowPart(_Text_Price, goods != nullptr);
    if (goods) _Image_Price->SetSprite(MoneyFor(*goods));
}

void ConfirmManager_Calculator::SetCount(int64_t count) {
    isProposed = false;
    _iDataValue = static_cast<int>(std::clamp<int64_t>(count, 0, _iMaxValue));
    _InputField_Value->SetText(Amount(_iDataValue));
    if (const auto* goods = IsShown(_Text_Price) ? GoodsOf(_iShopIndex) : nullptr)
        _Text_Price->SetText(PriceLook::SumText(PriceOf(*goods, _iDataValue)));
    SetUsable(_ConfirmBtn, _iDataValue != 0);
}

void ConfirmManager_Calculator::ClickAdd(int iValue) {
    const int before = isProposed ? 0 : _iDataValue;
    if (ToText(before).size() < MostDigits) SetCount(int64_t{before} * 10 + iValue);
}
void ConfirmManager_Calculator::ClickDel() {
    SetCount(_iDataValue / 10);
}
void ConfirmManager_Calculator::ClickPlus(int iValue) {
    // "+10" on the proposed count of 1 gives 10, not 11
    const bool isRound = isProposed && _iDataValue == 1 && iValue > 1;
    SetCount(int64_t{isRound ? 0 : _iDataValue} + iValue);
}
void ConfirmManager_Calculator::ClickMax() {
    SetCount(_iMaxValue);
}
void ConfirmManager_Calculator::ClickReset() {
    SetCount(0);
}

void ConfirmManager_Calculator::ClickConfirm() {
    if (_Unique == 0) NoteCount(_iShopIndex, _iDataValue);
    if (const Confirm_Calculator_Deal deals = _Delegate_Deal) deals(_iDataValue, _iShopIndex, _Unique);
    Close();
}
