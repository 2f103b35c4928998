#include "ui/inventory/ItemQuantities.h"

#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/storage/UICon_Storage.h"

const _TextData_ItemInfo_New* ItemRowOf(const std::shared_ptr<ItemLiveData_New>& item) {
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}
static void Store(const std::shared_ptr<ItemLiveData_New>& item, int count, int type) {
    const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage);
    if (storage && item) storage->Storage_Single(item, count, type);
}

std::shared_ptr<Sprite> Interface_UICon_Confirm_Qtx::UICon_Confirm_ItemQtx_GetMoneySprite() {
    return nullptr;
}

// --- Items of the inventory

int ItemQuantity_FromInven::Held() const {
    const auto item = Game().inventoryItems_New.Get(Unique);
    return item ? item->qtx : -1;
}

int StragyClass_SingleUse_FromInven::UICon_Confirm_ItemQtx_GetRealMaxNumber() {
    const int held = Held();
    int most = held;
    Guarded("room for gems", [&] {
        int room = 0;
        const auto item = Game().inventoryItems_New.Get(Unique);
        if (item && TextDataHolder::GetTextData_GemInfo().CheckGemBoxUseCount(item->index, room))
            most = std::min(held, std::max(room, 1));
    });
    return most;
}

std::shared_ptr<Sprite> StragyClass_SingleSell_FromInven::UICon_Confirm_ItemQtx_GetMoneySprite() {
    return UIManager::instance->GetSprite_Goods(enum_CostType::Coin);
}
std::string StragyClass_SingleSell_FromInven::UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) {
    const auto* row = ItemRowOf(Game().inventoryItems_New.Get(Unique));
    return ToText(OtherMoney() + int64_t{CurValue} * (row ? row->iItem_SellingPrice : 0));
}

void StragyClass_SingeStorage_FormInven::UICon_Confirm_ItemQtx_Result(int Value) {
    constexpr int putIn = 0;
    Store(Game().inventoryItems_New.Get(Unique), Value, putIn);
}
int64_t StrageClass_TradeListControl_FromStorage_Inven::UICon_Confirm_ItemQtx_GetWeight(int itemWeight, int CurValue) {
    return -_GetWeight_Exception_Unique(Unique) - int64_t{itemWeight} * CurValue;
}

// --- Items of the storage

int StragyClass_SingleStorage_FromStorage::Most(int64_t otherWeight, bool isAdvised) const {
    const auto item = Game().warehouseItems_New.Get(Unique);
    const auto* row = ItemRowOf(item);
    if (!row) return -1;
    const auto other = TruncateToInt<int>(static_cast<double>(otherWeight));
    return std::min(item->qtx, Game().GetMaxNum_BaseOnWeight(static_cast<float>(row->iItem_Weight), other, isAdvised));
}
void StragyClass_SingleStorage_FromStorage::UICon_Confirm_ItemQtx_Result(int Value) {
    constexpr int takeOut = 1;
    Store(Game().warehouseItems_New.Get(Unique), Value, takeOut);
}

// --- Goods of a shop

StragyClass_SingleBuy_FormShop::StragyClass_SingleBuy_FormShop(int product)
    : _iShopProducdId(product),
      TextData_Shop(TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.Get(product)),
      TextData_Item(TextData_Shop ? TextDataHolder::GetTextData_ItemInfo().Find(TextData_Shop->iNPCShop_ItemIndex)
                                  : nullptr) {}

int StragyClass_SingleBuy_FormShop::Most(bool isAdvised) const {
    if (!TextData_Item) return -1;
    auto toInt = [](int64_t value) { return TruncateToInt<int>(static_cast<double>(value)); };
    return std::min({Game().GetMaxNum_BaseOnLimit(_iShopProducdId, true),
                     Game().GetMaxNum_BaseOnMoney(_iShopProducdId, toInt(OtherPrice())),
                     Game().GetMaxNum_BaseOnWeight(static_cast<float>(TextData_Item->iItem_Weight),
                                                   toInt(OtherWeight()), isAdvised)});
}
std::shared_ptr<Sprite> StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneySprite() {
    if (!TextData_Shop) return nullptr;
    return UIManager::instance->GetSprite_Goods(TextData_NPCShopInfo::GetCostType(TextData_Shop->iNPCShop_PriceType));
}
std::string StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) {
    if (!TextData_Shop) return "";
    return ToText(TruncateToInt<int64_t>(double{TextData_Shop->GetNpcShop_PriceWithTax()} * CurValue));
}
