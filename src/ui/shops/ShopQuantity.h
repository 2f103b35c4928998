// How many of some goods the player can buy at an NPC's store, and the dialog that asks how many he wants.
#pragma once

#include "ui/inventory/ItemQuantities.h"

#include <functional>

class Text;
class _TextData_NPCShopInfo_New;

using Dele_GetResult = Callback<void(bool bConfirm, int ShopIndex, int Value)>;

class StragyClass_SingleBuy_FormShop : public Interface_UICon_Confirm_Qtx {
public:
    // beside: the price and weight of other goods that the player has already chosen.
    StragyClass_SingleBuy_FormShop(Dele_GetResult answer, int ShopIndex, const ChosenBeside& beside = {});
    explicit StragyClass_SingleBuy_FormShop(int ShopIndex); // buys them at once in the store that is open
    void UICon_Confirm_ItemQtx_Result(int Value) override { _dele_GetResult(true, _iShopProducdId, Value); }
    void UICon_Confirm_ItemQtx_Cancle() override { _dele_GetResult(false, _iShopProducdId, 0); }
    int UICon_Confirm_ItemQtx_GetMaxButtonValue() override { return Room(true); }
    int UICon_Confirm_ItemQtx_GetRealMaxNumber() override { return Room(false); }
    float UICon_Confirm_ItemQtx_GetWeight(int CurValue) override;
    std::string UICon_Confirm_ItemQtx_GetMoneyText(int CurValue) override;
    std::shared_ptr<Sprite> UICon_Confirm_ItemQtx_GetMoneySprite() override;

private:
    int Room(bool staysStrong) const; // -1: nobody sells them any more

    Dele_GetResult _dele_GetResult;
    int _iShopProducdId;
    const _TextData_NPCShopInfo_New* TextData_Shop;
    const _TextData_ItemInfo_New* TextData_Item = nullptr;
    ChosenBeside Beside;
};

int64_t PriceOf(const _TextData_NPCShopInfo_New& goods, int count); // includes the tax

// Why a store sells the player no more of these goods, even if he could pay and carry them; empty if it does.
// Everything that buys asks this function. Its rule is in protocol/StoreTerms.h, for the server, too. chosen: how many
// he has already chosen.
std::string WhyNotSold(const _TextData_NPCShopInfo_New& goods, int chosen = 0);
// So many of them, or fewer if the store sells him no more.
int ApplyLimitCount(int count, const _TextData_NPCShopInfo_New& goods, int chosen);

// How many more of some goods the player can buy beside what he has chosen. All stores and their dialogs ask this: it
// counts what the store still sells him, what he can pay and carry, and the free places of his bag.
struct BuyingRoom {
    int Most = 0;
    std::string WhyNone; // what he is told if that is 0
};
struct BuyingWay {
    bool StaysStrong = false; // his bag stays light enough to fight
    bool PaysLater = false;   // he gathers goods, whatever they cost
};
BuyingRoom MostToBuy(const _TextData_NPCShopInfo_New& goods, const ChosenBeside& beside = {}, BuyingWay way = {});
bool CanBuyOne(int ShopIndex, const ChosenBeside& beside); // if not, tells the player why
// How many pieces that much money pays, where several can cost another price than so many times one. Stores and the
// cash shop offer no more. priceOf: the price of so many
int MostFor(int64_t money, const std::function<int64_t(int count)>& priceOf);
// How many the player can pay besides a sum that he already spends.
int MostToPay(const _TextData_NPCShopInfo_New& goods, int64_t spent);

// Null if they cost items or tokens
enum_CostType CurrencyOf(const _TextData_NPCShopInfo_New& goods);
// How much the player has of what these goods cost; none if no store takes that.
std::optional<int64_t> BalanceFor(const _TextData_NPCShopInfo_New& goods);
std::shared_ptr<Sprite> MoneyFor(const _TextData_NPCShopInfo_New& goods);
std::string MoneyNameFor(const _TextData_NPCShopInfo_New& goods);
// Writes a price in what these goods cost, red if the player can't pay it. Returns whether he can.
bool ShowStorePrice(const Ref<Text>& label, const _TextData_NPCShopInfo_New& goods, int64_t price);
