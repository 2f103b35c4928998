/*
 * Answers what the windows of the cash shop ask about goods: their name, limit, price, currency
 * and contents. Two small tables, one for draws and one for kinds of money, carry most of the
 * decisions; a search in them that finds nothing means that the goods are no draw, or that the
 * price is not in money of the game. Prices all come from one calculation that looks up the
 * running sale, and contents become plain lines of text and icon that any window can show. Most
 * functions only read the shared tables and keep nothing between calls.
 */
#include "ui/shops/GoodsKinds.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/HuntingGrounds.h"
#include "protocol/SalePrice.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/shops/LimitTexts.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// All kinds of draws that the shop sells.
static constexpr struct NamesOfDraw {
    // Kind is what FindDraw searches by. KindName takes NameForCoins when the draw is paid with
    // coins, otherwise Name; both are keys of texts, not the texts themselves.
    GachaType Kind;
    const char *Name, *NameForCoins;
} drawNames[]{
    {GachaType::ZODIAC, "SYSTEM.BASIC.EIGTSTONE.GACHA", "SYSTEM.BASIC.EIGTSTONE.NORMALGACHA"},
    {GachaType::SUHO, "SYSTEM.BASIC.SUHO.GACHA", "SYSTEM.BASIC.SUHO.NORMALGACHA"},
    {GachaType::MAPAE, "SYSTEM.BASIC.MAPAE.GACHA", "SYSTEM.BASIC.MAPAE.NORMALGACHA"},
    {GachaType::TRANSFORM, "SYSTEM.BASIC.TRANSFORM.GACHA", "SYSTEM.BASIC.TRANSFORM.NORMALGACHA"},
    {GachaType::GEM, "SYSTEM.BASIC.GEM.GACHA", "SYSTEM.BASIC.GEM.NORMALGACHA"},
    {GachaType::Emblem, "SYSTEM.BASIC.EMBLEM.GACHA", "SYSTEM.BASIC.EMBLEM.NORMALGACHA"},
};
// The pointer leads into the constant table above, so it stays valid and nobody has to free it.
static const NamesOfDraw* FindDraw(GachaType kind) { // null for other goods
    const auto* found = std::ranges::find(drawNames, kind, &NamesOfDraw::Kind);
    return found == std::end(drawNames) ? nullptr : found;
}

bool IsDraw(const _TextData_CashShop& goods) {
    return IsDraw(GachaType{goods.iCashShop_GoodsType});
}
std::string NameWithCount(const _TextData_CashShop& goods) {
    // The first value is read only when there is exactly one product, so an empty list is never
    // touched. Draws count as 1 here, since the number of a draw belongs in its contents, where
    // KindName's text takes it.
    const int count =
        goods.dicCashShop_Product.Count() == 1 && !IsDraw(goods) ? goods.dicCashShop_Product.Values()[0] : 1;
    const std::string howMany = count > 1 ? " (" + PiecesText(count) + ")" : "";
    return goods.strCashShop_Name + howMany;
}
std::string LimitText(const _TextData_CashShop& goods) {
    const bool hasScope = goods.iCashShop_LimitCost_Type != 0;
    // A limit needs both a scope and an entry in dic_LimitItem; if either is missing, the text
    // stays empty.
    const int* bought =
        hasScope ? TextDataHolder::GetTextData_CashShop().dic_LimitItem.Find(goods.iCashShop_Index) : nullptr;
    if (!bought) return "";
    return LimitTexts::InCashShop({.Scope = goods.iCashShop_LimitCost_Type,
                                   .Period = goods.iCashShop_LimitTime_Type,
                                   .Bought = *bought,
                                   .Most = goods.iCashShop_LimitCnt});
}
bool IsDraw(GachaType kind) {
    return FindDraw(kind) != nullptr;
}

int OwnPlaceInPackages() {
    constexpr int Last = 7;
    const Ref<PC> me = OwnCharacter();
    // Jobs count from 1 and places from 0, so job 3 gives place 2. The clamp keeps other numbers
    // inside the eight places: job 0 gives 0 and job 12 gives 7. Without a character the first
    // place is used.
    return me ? std::clamp(ToInt(me->Job()) - 1, 0, Last) : 0;
}

// The order of the goods stays as it was, and the list holds pointers to the same rows, not
// copies.
List<const _TextData_CashShop*> GoodsToList(const List<const _TextData_CashShop*>& goods) {
    List<const _TextData_CashShop*> sold;
    for (const _TextData_CashShop* each : goods)
        if (each->IsSoldNow()) sold.Add(each);
    return sold;
}
// The money that the cash shop takes, besides real one. To add one, add a row.
static constexpr struct ShopMoney {
    // Kind is the key of the search and must appear once, since the first match wins. Currency is
    // what balances and shortages are asked by, and Icon is the picture beside a price.
    GoodsType_Shop Kind;
    enum_CostType Currency;
    const char *Icon, *OlderIcon, *OlderCaption; // Older: for BalanceLook
} shopMoney[]{
    {GoodsType_Shop::Coin, enum_CostType::Coin, "Goods_00", "Goods_00", "ConfirmManager2.SetConfirm_CashShop.514.42"},
    {GoodsType_Shop::Gold, enum_CostType::TotalDia, "Goods_02", "Goods_01",
     "ConfirmManager2.SetConfirm_CashShop.508.42"},
    {GoodsType_Shop::Silver, enum_CostType::Silver, "Goods_02", "Goods_01", "SYSTEM.Money_Silver"},
    {GoodsType_Shop::Mileage, enum_CostType::Mileage, "Mileage", "Mileage",
     "ConfirmManager2.SetConfirm_CashShop.520.42"},
};
static const ShopMoney* FindMoney(GoodsType_Shop price) { // null for real money
    const auto* found = std::ranges::find(shopMoney, price, &ShopMoney::Kind);
    return found == std::end(shopMoney) ? nullptr : found;
}
// Real money has no row in shopMoney, so it is asked for first. Any other kind without a row gives
// an empty name, which ShowPriceIcon takes as a sign to hide the picture.
static std::string PriceIcon(GoodsType_Shop price) {
    if (price == GoodsType_Shop::None) return TextData_CashShop::GetMoneyImageStr();
    const ShopMoney* money = FindMoney(price);
    return money ? money->Icon : "";
}
void ShowPriceIcon(const Ref<Image>& picture, GoodsType_Shop price) {
    const std::string icon = PriceIcon(price);
    ShowPart(picture, !icon.empty());
    if (!icon.empty()) picture->SetSprite(UIManager::instance->GetSprite(icon, AtlasType::BundleIconAtlas));
}
BalanceLook LookOfBalance(GoodsType_Shop price) {
    const ShopMoney* money = FindMoney(price);
    // Money without a row gets the usual price icon and no caption.
    return money ? BalanceLook{money->OlderIcon, Words(money->OlderCaption)} : BalanceLook{PriceIcon(price), ""};
}

int PriceNow(const _TextData_CashShop& goods) {
    return static_cast<int>(PriceOfSeveral(goods, 1));
}
int64_t PriceOfSeveral(const _TextData_CashShop& goods, int count) {
    // The sale is looked up at each call, so a price that was asked for earlier can be out of date
    // once a sale begins or ends. Without a sale the saving is 0 percent.
    const SaleData* sale = TextDataHolder::GetTextData_CashShop().SaleOf(goods);
    return SalePrice(
        {.UsualPrice = goods.GetStorePrice(), .SavedPercent = sale ? int{sale->byVar} : 0, .Count = count});
}
enum_CostType CurrencyOf(GoodsType_Shop price) {
    const ShopMoney* money = FindMoney(price);
    return money ? money->Currency : enum_CostType::Null;
}
std::optional<int64_t> BalanceFor(GoodsType_Shop price) {
    const enum_CostType currency = CurrencyOf(price);
    // An empty result differs from a balance of 0: it says that there is nothing to compare a
    // price with, so callers must check it before they use the number.
    if (currency == enum_CostType::Null) return std::nullopt;
    return UIManager::instance->GetValueOfPriceType(currency);
}

std::string ShortageText(GoodsType_Shop price, int64_t needed, const char* words) {
    return ShortageText(CurrencyOf(price), needed, words);
}

// The goods that open a pass have the text of that pass, if there is one. Empty for those of its further grades.
static std::string PassName(const _TextData_CashShop& goods) {
    for (const auto& [pass, first] : TextDataHolder::GetTextData_CashShop().dic_SeasonPass) {
        const std::string key = "SYSTEM.BASIC.EVENT.PASS." + std::to_string(pass);
        // Addresses are compared, so goods must be the row from the table itself; a copy with the
        // same contents would not match. For pass 3 the key ends in "PASS.3", and it counts only
        // if a text exists for it.
        if (first == &goods && Localization::Find(key)) return key;
    }
    return "";
}

// Draws and passes are named after their kind. Empty for other goods.
static std::string KindName(const _TextData_CashShop& goods) {
    // The result is a key that still has to go through Words. An empty one tells ContentsOf to use
    // the name of the goods instead.
    const GachaType kind{goods.iCashShop_GoodsType};
    if (kind == GachaType::ITEM) return "SYSTEM.BASIC.EVENT.ATTEND";
    if (kind == GachaType::PASS) return PassName(goods);
    const NamesOfDraw* draw = FindDraw(kind);
    if (!draw) return "";
    return GoodsType_Shop{goods.iCashShop_PriceType} == GoodsType_Shop::Coin ? draw->NameForCoins : draw->Name;
}

static GoodsContent ContentOf(const GoodsValue& money) {
    const auto sum = [&money](enum_CostType currency) { return MoneyText(money.iValue, currency) + " "; };
    // Any type besides diamonds and silver is shown as coins, so a new kind of money needs its own
    // case here.
    switch (money.iType) {
    case GoodsValue::Diamonds: return {sum(enum_CostType::Gold) + Words("SYSTEM.Money_Gold"), "Goods_02"};
    case GoodsValue::Silver: return {sum(enum_CostType::Silver) + Words("SYSTEM.Money_Silver"), "Goods_01"};
    default: return {sum(enum_CostType::Coin) + Words("SYSTEM.Money_Coin"), "Goods_00"};
    }
}

static GoodsContent Pieces(const _TextData_ItemInfo_New& item, int count, bool isBound) {
    const std::string name = item.GetName(isBound);
    // A count of 0 means that no number is to be shown, so the name stands alone.
    return {count != 0 ? PiecesText(name, count) : name, item.strItem_Sprite, item.iItem_Index};
}
GoodsContent ItemContent(const _TextData_ItemInfo_New& item, int number, bool isBound) {
    if (!item.IsEquipment()) return Pieces(item, number, isBound);
    return {PlusInPackage(number, item.GetName(isBound)), item.strItem_Sprite, item.iItem_Index};
}

// Lists the money first and then the products. Goods without items get a line for each product, in
// which "#" gives way to the count: a text "# draws" with 11 reads "11 draws". An item that the
// table lacks is left out, and the line at the end keeps the list from being empty.
List<GoodsContent> ContentsOf(const _TextData_CashShop& goods) {
    List<GoodsContent> contents;
    for (const GoodsValue& money : goods.dic_Goods()) contents.Add(ContentOf(money));
    for (const auto& [product, count] : goods.dicCashShop_Product) {
        if (!goods.HoldsItems()) {
            const std::string key = KindName(goods);
            contents.Add(
                {key.empty() ? goods.strCashShop_Name : ReplaceAll(Words(key), "#", ToText(count)), goods.Sprite()});
        } else if (const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(product)) {
            // ItemContent would read the count of equipment as its enhancement, so Pieces is
            // called directly.
            contents.Add(Pieces(*item, count, false)); // equipment is counted, too
        }
    }
    // such as a move to another server
    if (contents.Empty()) contents.Add({goods.strCashShop_Name, goods.Sprite()});
    return contents;
}
bool IsBox(const _TextData_ItemInfo_New& item) {
    const ItemDetailType kind{item.iItem_DetailType};
    return kind == ItemDetailType::SelectBox || kind == ItemDetailType::Package_Item;
}
