#include "ui/shops/ShopQuantity.h"

#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/shops/UICon_Store.h"

int64_t PriceOf(const _TextData_NPCShopInfo_New& goods, int count) {
    return goods.GetNpcShop_PriceWithTax() * count;
}
bool CanBuyOne(int ShopIndex, const ChosenBeside& beside) {
    const auto* goods = TextDataHolder::GetTextData_NPCShopInfo().Find(ShopIndex);
    if (!goods) return false;
    const int64_t price = beside.Price + PriceOf(*goods, 1);
    if (Game().GetMaxNum_BaseOnLimit(ShopIndex, true) <= 0)
        ToastWords("UI.SHOP.ERROR.MSG.4");
    else if (BalanceFor(*goods).value_or(0) < price)
        ToastShortage(*goods, price);
    else if (StragyClass_SingleBuy_FormShop(nullptr, ShopIndex, beside).UICon_Confirm_ItemQtx_GetRealMaxNumber() < 1)
        ToastWords("SYSTEM.ERROR.Heavy");
    else
        return true;
    return false;
}
std::string MoneyNameFor(const _TextData_NPCShopInfo_New& goods) {
    const auto kind = static_cast<enum_CoinType>(goods.iNPCShop_PriceType);
    const auto* paid =
        kind == enum_CoinType::Item ? TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_PriceIndex) : nullptr;
    return paid ? paid->strItem_Name : Words("SYSTEM.COIN_TYPE." + EnumName(kind));
}
void ToastShortage(const _TextData_NPCShopInfo_New& goods, int64_t price) {
    GameScreen::Toast(
        ShortageText(MoneyNameFor(goods), price, BalanceFor(goods).value_or(0), "SYSTEM.ERROR.NeedMoney"));
}
enum_CostType CurrencyOf(const _TextData_NPCShopInfo_New& goods) {
    switch (static_cast<enum_CoinType>(goods.iNPCShop_PriceType)) {
    case enum_CoinType::Coin: return enum_CostType::Coin;
    case enum_CoinType::Pay_Dia: return enum_CostType::Gold;
    case enum_CoinType::Free_Dia: return enum_CostType::Silver;
    case enum_CoinType::Mileage: return enum_CostType::Mileage;
    default: return enum_CostType::Null;
    }
}
std::shared_ptr<Sprite> MoneyFor(const _TextData_NPCShopInfo_New& goods) {
    return UIManager::instance->GetSprite_Goods(static_cast<enum_CoinType>(goods.iNPCShop_PriceType),
                                                goods.iNPCShop_PriceIndex);
}

StragyClass_SingleBuy_FormShop::StragyClass_SingleBuy_FormShop(Dele_GetResult answer, int ShopIndex,
                                                               const ChosenBeside& beside)
    : _dele_GetResult(std::move(answer)), _iShopProducdId(ShopIndex),
      TextData_Shop(TextDataHolder::GetTextData_NPCShopInfo().Find(ShopIndex)), Beside(beside) {
    if (TextData_Shop) TextData_Item = TextDataHolder::GetTextData_ItemInfo().Find(TextData_Shop->iNPCShop_ItemIndex);
}

int StragyClass_SingleBuy_FormShop::Room(bool staysStrong) const {
    if (!TextData_Item) return -1;
    const int64_t budget = std::max<int64_t>(BalanceFor(*TextData_Shop).value_or(0) - Beside.Price, 0);
    const int64_t price = PriceOf(*TextData_Shop, 1);
    const int allowed = Game().GetMaxNum_BaseOnLimit(_iShopProducdId, true);
    const int carried = Game().GetMaxNum_BaseOnWeight(static_cast<float>(TextData_Item->iItem_Weight),
                                                      WeightInBag(Beside.Weight), staysStrong);
    const int most = std::max(std::min(allowed, carried), 0);
    return price > 0 ? static_cast<int>(std::min<int64_t>(budget / price, most)) : most;
}
float StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetWeight(int CurValue) {
    return BagWith(Beside.Weight + int64_t{TextData_Item ? TextData_Item->iItem_Weight : 0} * CurValue);
}
std::string StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) {
    return TextData_Shop ? PriceLook::SumText(PriceOf(*TextData_Shop, CurValue), CurrencyOf(*TextData_Shop)) : "";
}
std::shared_ptr<Sprite> StragyClass_SingleBuy_FormShop::UICon_Confirm_ItemQtx_GetMoneySprite() {
    return MoneyFor(*TextData_Shop);
}
