#include "ui/market/ExchangeCon_ItemList.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketTabs.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/MarketRules.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ExchangeCon_ItemList, ExchangeCon_KindList, FIELDS(), ACTIONS(ClearListItem))
OPTIONAL(ExchangeCon_ItemList, ClearListItem) // for layouts

using Category = SearchMainTab_New;

// --- The groups of items

void ExchangeCon_ItemList::Initialize() {
    ExchangeCon_KindList::Initialize();
    BeforeDetailType = NothingYet;
    BeforeMainTab = Category::Null;
    _bIsEndForServer = false;
    dic2_ItemTypeClass.Clear();
    dic_ItemTypeClass.Clear();
    // Tables may hold things for tries, all called by this name.
    const std::string forTests = GameMain::GetAutoTranslate("ExchangeCon_ItemList.Initialize.209.53");
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New) {
        if (row->GetName(false) == forTests || !MarketRules::IsTraded(Zone(), index, false)) continue;
        const Entry entry = std::make_shared<ItemIndexType>(index);
        dic_ItemTypeClass.Set(index, entry);
        dic2_ItemTypeClass.Ensure(row->iItem_DetailType).Add(entry);
    }
    FoldGroups();
}

// Some kinds of items share a tab, so their groups are joined.
void ExchangeCon_ItemList::FoldGroups() {
    for (auto [from, to] : SharedMarketTabs) {
        const List<Entry>* group = dic2_ItemTypeClass.Find(ToInt(from));
        if (!group) continue;
        const List<Entry> moved = *group;
        dic2_ItemTypeClass.Remove(ToInt(from));
        dic2_ItemTypeClass.Ensure(ToInt(to)).AddRange(moved);
    }
}

// --- What is listed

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
    if (isNew) ForgetChoice();
    if (isNew || cur == 1) {
        _bIsEndForServer = false;
        ClearListItem(type); // the server leaves out items without sales, so earlier numbers have to be deleted
    }
    TakeOver(_Item);

    // Items that are for sale come first. In both parts, those with higher ranks come first.
    const auto place = [](const Entry& entry) {
        const bool isForSale = entry->_iCount > 0;
        return std::tuple(!isForSale, -entry->Rank, entry->_iIndex);
    };
    if (group) group->Sort([place](const Entry& a, const Entry& b) { return place(a) < place(b); });
    ShowList = AllIndexList = group ? *group : List<Entry>();
    BeforeDetailType = type;
    BeforeMainTab = SearchMainTab;
    if (isNew)
        _infinitScroll->ScrollListSet(ShowList.Count());
    else
        _infinitScroll->RefreshListItem(ShowList.Count(), false); // a filter or a search may have shown fewer rows
    TellNone("UI.EXCHANGE.ERROR.MSG.3", ShowList.Empty());
    ShowPart(TopCon, true);
    Dropdown_Job->SetSilently(0);
}

void ExchangeCon_ItemList::Open(const Trade_Item_New& _Item) {
    ShowFrame();
    ShowList = AllIndexList = {std::make_shared<ItemIndexType>(_Item)};
    BeforeDetailType = NothingYet; // so whatever the player presses next counts as a new list
    _bIsEndForServer = true;
    _infinitScroll->ScrollListSet(1);
    ShowPart(_Obj_ListNone, false);
}

void ExchangeCon_ItemList::ClearListItem(int detailtype) {
    if (const List<Entry>* group = dic2_ItemTypeClass.Find(detailtype))
        for (const Entry& entry : *group) entry->ReSet();
}
void ExchangeCon_ItemList::ListItemDataReSet(int WantDetailType) {
    if (WantDetailType != NothingYet)
        ClearListItem(WantDetailType);
    else
        for (const auto& [type, group] : dic2_ItemTypeClass) ClearListItem(type);
    ForgetChoice();
}

void ExchangeCon_ItemList::UpdateFavorite() {
    for (const Ref<ListItem>& row : _infinitScroll->list_ListItem)
        if (const auto kind = row.As<ListItem_Exchange_IndexList>()) kind->CheckFavorite();
}
void ExchangeCon_ItemList::ClickDropDown() {
    ShowList = AllIndexList;
    ShowList.RemoveAll([this](const Entry& entry) { return IsOfOtherClass(entry->_iIndex); });
    _infinitScroll->ScrollListSet(ShowList.Count());
}

// --- Rows

ExchangeCon_KindList::Entry ExchangeCon_ItemList::EntryAt(int place) const {
    return ShowList.Has(place) ? ShowList[place] : nullptr;
}
void ExchangeCon_ItemList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    ExchangeCon_KindList::SetListItem(listArr, listItem, bData, type);
    // Each page is asked for as soon as the one before it has come (UICon_Exchange::ExchangeListResult). In case one
    // was lost, every so many rows one asks for it again: the first is the last row of the first page.
    constexpr int Apart = Limits::MarketPage - 1;
    const bool asksAgain = listArr > 0 && listArr % Apart == 0 && !_bIsEndForServer;
    if (asksAgain && EntryAt(listArr)) _parent->UpPage();
}
