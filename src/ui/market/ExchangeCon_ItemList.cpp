#include "ui/market/ExchangeCon_ItemList.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketTabs.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/MarketRules.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ExchangeCon_ItemList, UICon,
          FIELDS(Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _infinitScroll, Dropdown_Job, _Obj_ListNone,
                 _Text_ListNone),
          ACTIONS(ClickDropDown))

using Category = SearchMainTab_New;
using Entry = ExchangeCon_ItemList::Entry;

static Entry EntryOf(const ItemOnMarket& kind) {
    auto entry = std::make_shared<ExchangeCon_ItemList::ItemIndexType>(kind.Item);
    entry->Set(kind.Sales, kind.LowestPrice);
    return entry;
}

ExchangeCon_ItemList::ItemIndexType::ItemIndexType(int index) {
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return;
    _iIndex = index;
    Rank = row->iItem_ItemRank;
    DetailType = row->iItem_DetailType;
}

ZoneTab ExchangeCon_ItemList::Zone() const {
    return _parent ? _parent->ZoneTab : ZoneTab::Local;
}

bool ExchangeCon_ItemList::ListsFavorites() const {
    return _parent->_exchangeCon_ItemList_Favorite.Get() == this;
}

// --- The groups of items

void ExchangeCon_ItemList::Initialize() {
    _parent = MarketWindow();
    _infinitScroll->UICon = this;
    BeforeDetailType = NothingYet;
    BeforeMainTab = Category::Null;
    _bIsEndForServer = false;
    for (auto& [type, group] : dic2_ItemTypeClass) group.Clear();
    dic_ItemTypeClass.Clear();
    const std::string forTests = GameMain::GetAutoTranslate("ExchangeCon_ItemList.Initialize.209.53");
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
        if (row->GetName(false) == forTests || !MarketRules::IsTraded(Zone(), index, false)) continue;
        const Entry entry = std::make_shared<ItemIndexType>(index);
        dic_ItemTypeClass.Set(index, entry);
        dic2_ItemTypeClass.Ensure(row->iItem_DetailType).Add(entry);
    }
    FoldGroups();
    Dropdown_Job->SetSilently(0);
}

// Some kinds of items share a tab, so their groups are joined.
void ExchangeCon_ItemList::FoldGroups() {
    using enum ItemDetailType;
    dic2_ItemTypeClass.Ensure(ToInt(Product_Item));
    for (auto [from, to] : SharedMarketTabs) {
        const List<Entry>* group = dic2_ItemTypeClass.Find(ToInt(from));
        if (!group) continue;
        const List<Entry> moved = *group;
        dic2_ItemTypeClass.Remove(ToInt(from));
        dic2_ItemTypeClass.Ensure(ToInt(to)).AddRange(moved);
    }
}

// --- A category

void ExchangeCon_ItemList::ShowFrame() {
    Object().SetActive(true);
    ShowPart(Obj_MinimumPrice, true);
    ShowPart(Obj_Buttoncolum, true);
}
void ExchangeCon_ItemList::TellNone(const char* key, bool isNone) {
    _Text_ListNone->SetText(GameMain::GetTranslationFile(key));
    ShowPart(_Obj_ListNone, isNone);
}
void ExchangeCon_ItemList::ForgetChoice() {
    UIManager::instance->Select_ListItem(nullptr);
    SeletedItemIndex = 0;
}

void ExchangeCon_ItemList::TakeOver(std::span<const Trade_Item_New> page) {
    for (const Trade_Item_New& record : page) {
        const ItemOnMarket kind(record);
        if (kind.Item < 1) {
            _bIsEndForServer = true;
            continue;
        }
        const Entry* entry = dic_ItemTypeClass.Find(kind.Item);
        if (entry && MarketRules::IsTraded(Zone(), kind.Item, false)) (*entry)->Set(kind.Sales, kind.LowestPrice);
    }
}

void ExchangeCon_ItemList::Open(std::span<const Trade_Item_New> _Item, int cur, Category SearchMainTab,
                                int detailtype) {
    ShowFrame();
    const int type = SearchMainTab == Category::Book ? ToInt(ItemDetailType::Skill_Book) : detailtype;
    List<Entry>* group = dic2_ItemTypeClass.Find(type);
    if (!group) Log::Info("There are no items of type {} on the market", type);
    const bool isNew = type != BeforeDetailType || SearchMainTab != BeforeMainTab;
    // The server leaves out items without sales, so earlier numbers have to be deleted.
    if (isNew || cur == 1) ClearListItem(type);
    if (isNew) ForgetChoice();

    TakeOver(_Item);

    // Items that are for sale come first. In both parts, those with higher ranks come first.
    if (group)
        group->Sort([](const Entry& a, const Entry& b) {
            return std::tuple(a->IsOn(), -a->Rank, a->_iIndex) < std::tuple(b->IsOn(), -b->Rank, b->_iIndex);
        });
    ShowList = AllIndexList = group ? *group : List<Entry>();
    BeforeDetailType = type;
    BeforeMainTab = SearchMainTab;
    if (isNew) {
        _bIsEndForServer = false;
        _infinitScroll->ScrollListSet(ShowList.Count());
    } else {
        _infinitScroll->RefreshListItem(ShowList.Count(), false); // a filter or a search may have shown fewer rows
    }
    TellNone("UI.EXCHANGE.ERROR.MSG.3", ShowList.Empty());
    ShowPart(TopCon, true);
    Dropdown_Job->SetSilently(0);
}

void ExchangeCon_ItemList::Open(const Trade_Item_New& _Item) {
    ShowFrame();
    ShowList = AllIndexList = {EntryOf(ItemOnMarket(_Item))};
    BeforeDetailType = NothingYet; // so whatever the player presses next counts as a new list
    _bIsEndForServer = true;
    _infinitScroll->ScrollListSet(1);
    ShowPart(_Obj_ListNone, false);
}

void ExchangeCon_ItemList::Close() {
    Dropdown_Job->SetSilently(0);
    Object().SetActive(false);
}

void ExchangeCon_ItemList::ClearListItem(int detailtype) {
    if (const List<Entry>* group = dic2_ItemTypeClass.Find(detailtype))
        for (const Entry& entry : *group) entry->ReSet();
}
void ExchangeCon_ItemList::ListItemDataReSet(int WantDetailType) {
    if (dic2_ItemTypeClass.Contains(WantDetailType))
        ClearListItem(WantDetailType);
    else
        for (const auto& [type, group] : dic2_ItemTypeClass) ClearListItem(type);
    ForgetChoice();
}

// --- The favourites

void ExchangeCon_ItemList::Open() {
    ShowFrame();
    Lst_IndexExchangeItem.Clear();
    FavoriteInfo.Clear();
    for (int index : List<int>(MarketRules::FavoritesOf(Zone()))) {
        if (!TextDataHolder::GetTextData_ItemInfo().Find(index)) continue;
        Lst_IndexExchangeItem.Add(index);
        // Shown without sales until the server's answer has come.
        FavoriteInfo.Set(index, std::make_shared<ItemIndexType>(index));
        _parent->GetFavoriteItemInfo(index);
    }
    AllFavoritIndexList = Lst_IndexExchangeItem;
    _infinitScroll->ScrollListSet(Lst_IndexExchangeItem.Count());
    TellNone("UI.EXCHANGE.ERROR.MSG.2", Lst_IndexExchangeItem.Empty());
    Dropdown_Job->SetSilently(0);
}
void ExchangeCon_ItemList::GetFavoriteInfo(const Trade_Item_New& _Item) {
    ShowFrame();
    const ItemOnMarket kind(_Item);
    FavoriteInfo.Set(kind.Item, EntryOf(kind));
    _infinitScroll->RefreshListItem(true);
    ShowPart(_Obj_ListNone, false);
}

// --- Both lists

void ExchangeCon_ItemList::UpdateFavorite() {
    for (const Ref<ListItem>& row : _infinitScroll->list_ListItem)
        if (const auto kind = row.As<ListItem_Exchange_IndexList>()) kind->CheckFavorite();
    if (!ListsFavorites()) return;
    const int line = _infinitScroll->SaveLine();
    Open();
    _infinitScroll->SetLine(line);
}

void ExchangeCon_ItemList::ClickDropDown() {
    const int job = Dropdown_Job->Value(); // a PCJob; 0 for all classes
    const auto isOfOthers = [&](int index) {
        if (job == 0) return false;
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
        return !row || !Game().CheckJobBit_New(row->iItem_Job, PCJob{job});
    };
    Lst_IndexExchangeItem = AllFavoritIndexList;
    Lst_IndexExchangeItem.RemoveAll(isOfOthers);
    ShowList = AllIndexList;
    ShowList.RemoveAll([&](const Entry& entry) { return isOfOthers(entry->_iIndex); });
    _infinitScroll->ScrollListSet(ListsFavorites() ? Lst_IndexExchangeItem.Count() : ShowList.Count());
}
void ExchangeCon_ItemList::ClickListItem(const Ref<ListItem_Exchange_IndexList>& listitem) {
    SeletedItemIndex = listitem->DataKey;
}
void ExchangeCon_ItemList::ClickListItemButton(const Ref<ListItem_Exchange_IndexList>& listitem) {
    if (listitem->_uiItemCount != 0) _parent->ClickItemIndexResult(listitem->DataKey);
}

Entry ExchangeCon_ItemList::EntryAt(int place) const {
    if (!ListsFavorites()) return ShowList.Has(place) ? ShowList[place] : nullptr;
    const bool isListed = place < MarketRules::MostFavorites && Lst_IndexExchangeItem.Has(place);
    return isListed ? FavoriteInfo.Get(Lst_IndexExchangeItem[place]) : nullptr;
}
void ExchangeCon_ItemList::AskForNextPage(int place) {
    constexpr int Ahead = Limits::MarketPage - 1; // a little less than a page, so that the next one comes in time
    if (place != 0 && place % Ahead == 0 && !_bIsEndForServer) _parent->UpPage();
}
void ExchangeCon_ItemList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_IndexList>();
    if (!row) return;
    row->ListArr = listArr;
    const Entry entry = EntryAt(listArr);
    if (!entry) return row->SetNull();
    row->Set(entry->_iIndex, entry->_iMinPrice, entry->_iCount);
    if (!ListsFavorites()) AskForNextPage(listArr);
    const int pressed = _parent->_exchangeCon_ItemList->SeletedItemIndex;
    FrameSale(row, row->DataKey == pressed);
    if (row->Object().ActiveSelf()) row->CheckFavorite();
}
