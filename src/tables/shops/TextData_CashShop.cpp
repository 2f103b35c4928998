/*
 * Holds the goods of the cash shop and tells what is on sale, which tabs have something to show,
 * how many more a player can buy and what lies in his locker. ReadTextData sends each row through
 * File, which puts the same pointer into several lists, and ListInTabs sorts it under its tabs.
 * SetInfo then lays sales and counts of purchases over that, and SetStorageData fills the locker,
 * so both belong after the reading. Times are compared with the clock at each question, so nothing
 * is filed anew when a sale starts or ends.
 */
#include "tables/shops/TextData_CashShop.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "tables/PictureOfRow.h"
#include "tables/TableReader.h"

TextData_CashShop& TextDataHolder::GetTextData_CashShop() {
    return Held<TextData_CashShop>();
}
static const TableResource cashShop("Harvolen_CashStoreInfo", TextDataHolder::GetTextData_CashShop,
                                    &TextData_CashShop::ReadTextData);

// Tells which goods get a counter in dic_LimitItem. Goods that merely ask for a level get none,
// while any other condition is enough even if the limit on cost is 0.
bool _TextData_CashShop::HasLimit() const {
    return iCashShop_LimitCost_Type != 0 || (iCashShop_LimitCondition_Type != GoodsCondition::None &&
                                             iCashShop_LimitCondition_Type != GoodsCondition::Level);
}

std::string _TextData_CashShop::Sprite() const {
    // The picture may depend on the first product, so there must be one before begin() is used.
    const bool hasItem = HoldsItems() && !dicCashShop_Product.Empty();
    return hasItem ? PictureOfItem(strCashShop_Sprite, dicCashShop_Product.begin()->Key) : strCashShop_Sprite;
}

List<GoodsValue> _TextData_CashShop::dic_Goods() const {
    List<GoodsValue> values{{GoodsValue::Diamonds, iCashShop_GainDia},
                            {GoodsValue::Silver, iCashShop_GainSilver},
                            {GoodsValue::Coins, iCashShop_GainCoin}};
    // Goods that give 0 diamonds, 500 silver and 0 coins end up with a single entry. The order of
    // the rest stays diamonds, silver, coins.
    values.RemoveAll([](const GoodsValue& money) { return money.iValue == 0; });
    return values;
}

// This client runs on desktop computers and belongs to no app store.
void TextData_CashShop::SetStore() {
    Store = ::Store::None;
}

// Adds the goods to all lists that they belong to. Most lists only take what is sold here.
void TextData_CashShop::File(int id, Row* goods) {
    const int tab = goods->iCashShop_Tab;
    const GachaType kind{goods->iCashShop_GoodsType};
    // The tab gets its name from its first goods, even if those aren't sold here.
    if (!dic_MainTab.Contains(tab)) dic_MainTab.Add(tab, GetMainTabName(tab));
    if (!m_dicTextData_CashShop.Contains(id)) m_dicTextData_CashShop.Add(id, goods);
    if (StoreCheck(goods->iCashShop_StoreCheck)) {
        if (kind == GachaType::SERVER) m_ServerMapping.Add(id, goods);
        if (goods->uSellType != 0) ListInTabs(goods);
    }
    // Passes are filed whatever the store and the sell type say. The first product stands for the
    // pass, and the first goods with that product keep it.
    if (kind != GachaType::PASS || goods->dicCashShop_Product.Count() == 0) return;
    const int pass = goods->dicCashShop_Product.Keys()[0];
    if (!dic_SeasonPass.Contains(pass)) dic_SeasonPass.Add(pass, goods);
}

bool TextData_CashShop::ReadTextData(std::string_view text) {
    *this = {};
    // The reset above clears Store as well, so it must be set again before File sees the first
    // row.
    SetStore();
    bool isWhole = ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The first read fills columns 0 to 28. Ten pairs follow, from 29 and 30 up to 47 and 48;
        // column 52 is skipped.
        enum Column { Product1 = 29, Product10 = 47, Stores = 49, Locker, Sold, Label = 53 };
        auto* goods = NewRow<Row>();
        row.Read(0, goods->iCashShop_Index, goods->iBoosting_Server, goods->strCashShop_Sprite, goods->iCashShop_Tab,
                 goods->iCashShop_TabType, goods->iCashShop_SubTab, goods->iCashShop_Order, goods->strCashShop_Name,
                 goods->iCashShop_ExplainType, goods->strCashShop_Explain, goods->iCashShop_PriceType,
                 goods->iCashShop_GoodsType, goods->iCashShop_LimitCondition_Type,
                 goods->iCashShop_LimitCondition_Value, goods->iCashShop_LimitCost_Type,
                 goods->iCashShop_LimitTime_Type, goods->iCashShop_LimitCnt, goods->iCashShop_Price_PlayStore,
                 goods->iCashShop_Price_AppStore, goods->iCashShop_Price_PC, goods->iCashShop_GainDia,
                 goods->iCashShop_GainSilver, goods->iCashShop_GainCoin, goods->iCashShop_GainMileage,
                 goods->strCashShop_PlaySotreProducCode, goods->strCashShop_AppSotreProducCode,
                 goods->strCashShop_OneSotreProducCode, goods->strCashShop_WinProducCode, goods->uSaleEndTimestamp);
        // Each pair is an item and its count. A pair with item 0 is empty, and the pairs behind it
        // are still read.
        for (int column = Product1; column <= Product10; column += 2)
            if (int product = row[column].Int()) goods->dicCashShop_Product.Add(product, row[column + 1].Int());
        goods->iCashShop_StoreCheck = row[Stores].Int();
        goods->bCashShop_StorageCheck = row[Locker].Int() == 1;
        goods->uSellType = row[Sold].Int();
        row.Read(Label, goods->iLabel, goods->uSaleStartTimestamp);
        File(row.Id(), goods);
    });
    // The counters are set up even if the table wasn't read to the end, but the product codes
    // below are only gathered from a whole one.
    Textdata_LimitSetting();
    if (!isWhole) return false;
    for (const auto& [index, goods] : m_dicTextData_CashShop)
        if (const std::string& code = goods->strCashShop_PlaySotreProducCode; code != "0")
            _List_StrProducCode.Add(code);
    return true;
}

void TextData_CashShop::ListInTabs(Row* goods) {
    constexpr int Mileage = 5; // its goods stand anywhere in the table, all others in the order of their tabs
    if (goods->iCashShop_TabType != 0) dic_RecommandTabMapping.Ensure(goods->iCashShop_TabType).Add(goods);
    List<int>& below = dic_SubTabMapping.Ensure(goods->iCashShop_Tab);
    // A tab below is listed once, at the place where it first appears.
    if (!below.Contains(goods->iCashShop_SubTab)) below.Add(goods->iCashShop_SubTab);
    // Sorted again after each row, so 7 followed by 3 becomes 3, 7.
    if (goods->iCashShop_Tab == Mileage) std::sort(below.begin(), below.end());
    // The key is the number of the lower tab alone, so goods from different main tabs meet here if
    // that number is the same.
    dic_SubTabList.Ensure(goods->iCashShop_SubTab).Add(goods);
}

std::string TextData_CashShop::GetMainTabName(int id) {
    static constexpr const char* Names[]{"Package", "Summon", "Nomal", "Mileage"};
    // A negative id becomes a huge number, so one comparison turns away both ends: 0 to 3 have
    // names, -1 and 4 give an empty text.
    const auto place = static_cast<size_t>(id);
    return place < std::size(Names) ? Words(std::string("UI.Cashstore.Tap.Name.") + Names[place]) : "";
}

// Starts every counter at 0, which also forgets what was bought. SetInfo has to fill in the counts
// afterwards.
void TextData_CashShop::Textdata_LimitSetting() {
    dic_LimitItem.Clear();
    for (const auto& [index, goods] : m_dicTextData_CashShop)
        if (goods->HasLimit()) dic_LimitItem.Add(index, 0);
}
// Several goods can share one condition value, so it is set, not added, and stands at 1 however
// often it occurs.
void TextData_CashShop::Textdata_StepUpSetting() {
    dic_StepUp_Product.Clear();
    for (const auto& [index, goods] : m_dicTextData_CashShop)
        if (goods->iCashShop_LimitCondition_Type == GoodsCondition::Step ||
            goods->iCashShop_LimitCondition_Type == GoodsCondition::StepUp)
            dic_StepUp_Product.Set(goods->iCashShop_LimitCondition_Value, 1);
}
void TextData_CashShop::SetInfo(const SP_CashShopInfo& told) {
    dicCashShopInfo_Sale.Clear();
    for (const CashShopInfo& sale : told.CashShopInfo_Sale)
        if (sale.CSIDX != 0) dicCashShopInfo_Sale.Set(sale.CSIDX, {sale.byVar, sale.uSaleEndTimestamp});
    // Must come before the loop below: it sets the counters to 0 and would wipe out the counts
    // just told.
    Textdata_LimitSetting();
    Textdata_StepUpSetting();
    for (const CashShopInfo_Limit& bought : told.CashShopInfo_Limit) {
        if (bought.CSIDX == 0) continue;
        // Goods that the table gives no limit are logged, but their count is kept too.
        if (!dic_LimitItem.Contains(bought.CSIDX)) Log::Info("캐시샵 상품 추가");
        dic_LimitItem.Set(bought.CSIDX, bought.byVar);
    }
}
void TextData_CashShop::BuyCashCount_Limit(int goods, int count) {
    // Goods without a counter have no limit to watch, so buying them changes nothing here.
    if (int* bought = dic_LimitItem.Find(goods)) *bought += count;
}
// No value means no limit on the count, and 0 means that nothing is left. With a limit of 5, three
// bought leave 2, and seven bought leave 0, not -2.
std::optional<int> TextData_CashShop::LeftOf(const Row& goods) const {
    if (goods.iCashShop_LimitCost_Type == 0) return std::nullopt;
    return std::max(goods.iCashShop_LimitCnt - dic_LimitItem.Get(goods.iCashShop_Index), 0);
}

// The result points into dicCashShopInfo_Sale, which SetInfo empties, so don't keep it beyond the
// next call of that.
const SaleData* TextData_CashShop::SaleOf(const Row& goods) const {
    if (GoodsType_Shop{goods.iCashShop_PriceType} == GoodsType_Shop::None) return nullptr; // real money has no sales
    const SaleData* sale = dicCashShopInfo_Sale.Find(goods.iCashShop_Index);
    // An end of 0 means that the sale has no end. A sale whose end is exactly now is already over.
    const bool hasEnded =
        sale && sale->uSaleEndTimestamp != 0 && sale->uSaleEndTimestamp <= Game().GetTImestampNowRealTime();
    return hasEnded ? nullptr : sale;
}

static int TabOf(const _TextData_CashShop& goods, TextData_CashShop::TabKind kind) {
    switch (kind) {
    case TextData_CashShop::MainTab: return goods.iCashShop_Tab;
    case TextData_CashShop::Recommendation: return goods.iCashShop_TabType;
    case TextData_CashShop::TabBelow: return goods.iCashShop_SubTab;
    }
    return 0;
}
CashSaleTimes _TextData_CashShop::SaleTimes() const {
    return {.Now = Game().GetTImestampNowRealTime(),
            .Start = uSaleStartTimestamp,
            .End = uSaleEndTimestamp,
            .IsPass = GachaType{iCashShop_GoodsType} == GachaType::PASS};
}
// Goods marked with 1 for boosting need a boosting server; any other mark is sold on all servers.
// The times aren't looked at here.
static bool IsSoldHere(const _TextData_CashShop& goods) {
    const bool isOnlyForBoosting = goods.iBoosting_Server == 1;
    return goods.uSellType != 0 && (!isOnlyForBoosting || Game()._iBoostingServer != 0);
}
bool _TextData_CashShop::IsSoldNow() const {
    return IsSoldHere(*this) && SaleTimes().AreOn();
}
// Looser than IsSoldNow: passes and goods without an end keep their tab even while their times
// aren't on. Goods with an end hold it only during their times.
bool _TextData_CashShop::HoldsItsTabs() const {
    const CashSaleTimes times = SaleTimes();
    return IsSoldHere(*this) && (times.IsPass || times.EndsAt() == 0 || times.AreOn());
}
bool TextData_CashShop::GetTabCntCheck(int iTab, TabKind kind) const {
    // One match is enough, so the search stops at the first goods that hold the tab.
    for (const auto& [index, goods] : m_dicTextData_CashShop)
        if (TabOf(*goods, kind) == iTab && goods->HoldsItsTabs()) return true;
    return false;
}

// --- The locker

void TextData_CashShop::SetStorageData(std::span<const CashShopLocker> lockers) {
    dic_StorageProduct.Clear();
    for (const CashShopLocker& place : lockers)
        if (place.uLockerUnique != 0 && !StorageData_Find(place.uLockerUnique))
            dic_StorageProduct.Add(place.uLockerUnique, place.CSIDX);
}
// Null has two meanings: the locker has no such place, or its goods aren't in the table.
_TextData_CashShop* TextData_CashShop::StorageData_Return(uint32_t _ui32Key) const {
    const int* goods = dic_StorageProduct.Find(_ui32Key);
    return goods ? m_dicTextData_CashShop.Get(*goods) : nullptr;
}
List<int> TextData_CashShop::StorageDataList_Return() const {
    List<int> places;
    // Numbers above 2147483647 turn negative here, but converting them back to uint32_t gives the
    // same key: 4294967295 becomes -1 and back.
    for (const auto& [place, goods] : dic_StorageProduct) places.Add(static_cast<int>(place));
    return places;
}
void TextData_CashShop::StorageData_Delete(ItemGainType _i32Type, uint32_t _ui32Unique) {
    // With All the number is ignored and the locker is emptied; any other type removes just the
    // one place.
    if (_i32Type == ItemGainType::All)
        dic_StorageProduct.Clear();
    else
        dic_StorageProduct.Remove(_ui32Unique);
}
