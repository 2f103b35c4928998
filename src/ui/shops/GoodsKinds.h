// What the windows of the cash shop ask of goods.
#pragma once

#include "engine/Containers.h"

class _TextData_CashShop;
class _TextData_ItemInfo_New;
enum class GachaType : int32_t;
enum class enum_CostType : int32_t;
enum class GoodsType_Shop : int32_t;

bool IsDraw(GachaType kind);
bool IsDraw(const _TextData_CashShop& goods);
int OwnPlaceInPackages(); // what packages hold differs by class
bool IsSoldNow(const _TextData_CashShop& goods);
// Another one of its kind, for a higher level that the player has reached.
bool IsBetterPotion(const _TextData_ItemInfo_New& other, const _TextData_ItemInfo_New& potion, int level);
// Of potions for coins, only those that are made for the player's level are offered.
bool IsForOwnLevel(const _TextData_CashShop& goods, const List<_TextData_CashShop*>& all);
std::string PriceIcon(GoodsType_Shop price);    // a sprite of the icons; empty for what no goods cost
enum_CostType CurrencyOf(GoodsType_Shop price); // Null for what is paid outside
// What the player can spend; none for what is paid outside.
std::optional<int64_t> BalanceFor(GoodsType_Shop price);
std::string ShortageText(GoodsType_Shop price, int64_t needed, const char* words = nullptr); // see Shortage.h

// One line of what goods hold.
struct GoodsContent {
    std::string Name, Icon;
    int Item = 0, Count = 0; // no item: money, a draw or a pass
};
List<GoodsContent> ContentsOf(const _TextData_CashShop& goods);
