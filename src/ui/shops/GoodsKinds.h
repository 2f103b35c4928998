// Questions about goods that several windows of the cash shop ask: whether they are draws, what they cost, what is in
// them.
#pragma once

#include "engine/Containers.h"
#include "engine/Ref.h"

class Image;
class _TextData_CashShop;
class _TextData_ItemInfo_New;
enum class GachaType : int32_t;
enum class enum_CostType : int32_t;
enum class GoodsType_Shop : int32_t;

bool IsDraw(GachaType kind);
bool IsDraw(const _TextData_CashShop& goods);
// Such as "강화석 (500개)"; the name alone for a single piece, several things and draws.
std::string NameWithCount(const _TextData_CashShop& goods);
std::string LimitText(const _TextData_CashShop& goods); // "계정당 일일 구매(2/3)"; empty without a limit
int OwnPlaceInPackages(); // the place of the player's class in the tables of packages, from 0
// What a tab lists of its goods, the same in both cash shops. What all tabs leave out or put first belongs here.
List<const _TextData_CashShop*> GoodsToList(const List<const _TextData_CashShop*>& goods);
// Shows the picture of the money, or none if there is no such money.
void ShowPriceIcon(const Ref<Image>& picture, GoodsType_Shop price);
// How the older dialog shows what the player has of this money; it has a diamond of its own.
struct BalanceLook {
    std::string Icon, Caption;
};
BalanceLook LookOfBalance(GoodsType_Shop price);
// What they cost, also during a sale; all windows ask these two, and none multiplies by itself.
int PriceNow(const _TextData_CashShop& goods); // of one piece
int64_t PriceOfSeveral(const _TextData_CashShop& goods, int count);
enum_CostType CurrencyOf(GoodsType_Shop price); // Null for real money
// How much of this money the player has; none for real money.
std::optional<int64_t> BalanceFor(GoodsType_Shop price);
std::string ShortageText(GoodsType_Shop price, int64_t needed, const char* words = nullptr); // see Shortage.h

// One line of what goods hold.
struct GoodsContent {
    std::string Name, Icon; // Name: with the number
    int Item = 0;           // 0 for money, draws and passes
};
// What packages and boxes hold. number: for equipment its enhancement, for other items how many there are.
GoodsContent ItemContent(const _TextData_ItemInfo_New& item, int number, bool isBound);
List<GoodsContent> ContentsOf(const _TextData_CashShop& goods); // never empty
bool IsBox(const _TextData_ItemInfo_New& item); // a package, or a box from which the player chooses something
