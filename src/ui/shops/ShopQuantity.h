// Asking how many of some goods to buy: the dialog for quantities at a store.
#pragma once

#include "ui/inventory/ItemQuantities.h"

class _TextData_NPCShopInfo_New;

using Dele_GetResult = Callback<void(bool bConfirm, int ShopIndex, int Value)>;

class StragyClass_SingleBuy_FormShop : public Interface_UICon_Confirm_Qtx {
public:
    // Others that are chosen with them cost money and strength, too.
    StragyClass_SingleBuy_FormShop(Dele_GetResult answer, int ShopIndex, const ChosenBeside& beside = {});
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

int64_t PriceOf(const _TextData_NPCShopInfo_New& goods, int count); // with the tax

// Why a store doesn't sell any more of some goods to the player, whatever he has; empty when it does. All ways to buy
// ask it, so a new limit belongs there.
std::string WhyNotSold(const _TextData_NPCShopInfo_New& goods, int chosen = 0);
// The same, and whether he can pay and carry one more. A deal keeps him strong enough to fight.
std::string WhyNotBuy(const _TextData_NPCShopInfo_New& goods, const ChosenBeside& beside = {},
                      bool staysStrong = false);
bool CanBuyOne(int ShopIndex, const ChosenBeside& beside = {}); // tells the player why not

// Nobody reads a book twice: how many is asked only for those that make a known skill better.
bool IsFirstLesson(const _TextData_ItemInfo_New& item);

// What is proposed to the player: as many as he took last time, and of potions a handful that he can easily pay.
int UsualCount(int ShopIndex);
void NoteCount(int ShopIndex, int count); // that he has taken

enum_CostType CurrencyOf(const _TextData_NPCShopInfo_New& goods); // Null for things, and for goods of the hunt
// What the player has of the money that they cost; none for what no store takes.
std::optional<int64_t> BalanceFor(const _TextData_NPCShopInfo_New& goods);
std::shared_ptr<Sprite> MoneyFor(const _TextData_NPCShopInfo_New& goods);
std::string MoneyNameFor(const _TextData_NPCShopInfo_New& goods);
