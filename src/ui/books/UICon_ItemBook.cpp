/*
 * Runs the item book: a first page that lists entries by item type, and further pages that
 * ItemSujib fills with sets. ClickInnerCon chooses the page; on the first one the path goes
 * through OpenGroup and ClickMainTab to ItemFind, which sorts the matching entries into
 * list_ItemType, from which SetListItem fills the rows. Created must have given the tabs their
 * Gear, and Open must have filled SujibTabList, before a page is shown. The page, the open group
 * and the type are remembered, so that a refresh can repeat the same list.
 */
#include "ui/books/UICon_ItemBook.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/Registrable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_DogamInfo_Reward.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/books/ListItem_Dogam_Reward.h"
#include "ui/books/ListItem_ItemType.h"
#include "ui/books/ListItem_ItemTypeInfo.h"
#include "ui/books/StatSums.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"

COMPONENT(UICon_ItemBook, UICon,
          FIELDS(Text_InnerTab, Obj_MainTabSelected, InnerTab_Badge, list_SearchTab, Image_Dropdown,
                 Image_SubTabSelected, Badge_Weapon, Badge_Armor, Badge_Accessories, MainTab, InfinitScroll, Go_InfoCon,
                 Go_AllStatInfoCon, Rewards, _Obj_StatListNone, listItem_ItemTypeInfo, _Text_Stat, Text_Power,
                 Text_SujibPower, DogamInnerCon, DogamSubCon, SujibInnerCon, ItemSujib, Obj_InputField_ItemDogamSearch,
                 Obj_InputField_ItemSujibSearch, InputField_ItemDogamSearch, Text_ItemDogamRefresh,
                 Button_ItemDogamRefresh, Text_ChooseType),
          ACTIONS(ClickInnerCon, ClickSearchTab, ClickSubTab, ClickAllRegist))
COMPONENT(ItemBookTab, Component, FIELDS(InnerTab_Selected, Text_ItemType, Text_ItemType_Progress, MainTab_Badge),
          ACTIONS())

static const bool itemBookHasDots =
    WindowKinds::RefreshesWith<UICon_ItemBook>(Refresh::Badges, enum_UICon::UICon_New_ItemBook, [](auto& window) {
        // The sets need their own refresh, because Reflesh covers the entries, their panel and the
        // red dots but not the content of ItemSujib.
        if (window.ItemSujib) window.ItemSujib->Reflesh();
        window.Reflesh();
    });

namespace {
// The headings above the tabs, from the top.
constexpr std::array headings{ItemClassType::Weapon, ItemClassType::Armour, ItemClassType::Accessory};

// Null if the item table lacks the entry's item, so callers have to check.
const _TextData_ItemInfo_New* ItemOf(const _TextData_ItemDogam& entry) {
    return TextDataHolder::GetTextData_ItemInfo().Find(entry.iItemIndex);
}
} // namespace

void UICon_ItemBook::Created() {
    UICon::Created();
    // Comes first because the other methods read Gear of each tab without a check.
    SortTabs();
    WriteText(Text_ItemDogamRefresh, Words("UI.Bangpa.Refresh"));
    search.Connect(
        *this, InputField_ItemDogamSearch, "UI.BOOKITEM.LIST.REGIST.SearchInfo", Button_ItemDogamRefresh,
        [this] {
            ShowSums();
            iRefreshTab = None; // the list begins at its top, here and below
            ItemFind(iMainTab);
        },
        [this] {
            iRefreshTab = None;
            ClickMainTab(iMainTab);
        });
}

void UICon_ItemBook::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_New_ItemBook)) return;
    SujibTabList = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibTabClass.Keys();
    // The order matters: a page finds its tab by its place in this list, see TabOfSets.
    std::sort(SujibTabList.begin(), SujibTabList.end());
    // These pages are only shown if the table has sets for them.
    for (int page = Season; page < Obj_MainTabSelected.Count(); ++page) {
        // The page's button is the parent of its mark, so switching the parent off hides the whole
        // button. Equipment isn't part of this loop and always stays visible.
        const std::optional<int> tab = TabOfSets(page);
        if (tab) Text_InnerTab[page]->SetText(Words(fmt::format("UI.ItemBook.SeasonMaintab.{}", *tab)));
        Obj_MainTabSelected[page]->Parent()->SetActive(tab.has_value());
    }
    // Done before the pages are filled, since ItemFind puts entries that can be registered first
    // and TabBadgeSet lights the dots for them.
    Registrable::Update();
    UICon::Open();
    UpdateContentsPower();
    // Must precede ClickInnerCon, which leads to ItemFind: with the old type still noted, the list
    // would keep the position from the last visit.
    iRefreshTab = None;
    ClickInnerCon(Book);
    AllStat_Setting();
    TabBadgeSet();
}
void UICon_ItemBook::Close() {
    UIManager::instance->Select_DogamItem(nullptr);
    iRefreshTab = None;
    UICon::Close();
    Game().AllBuffCheck(); // updates the list of buffs with the stats that were gained here
}

// --- Pages

void UICon_ItemBook::ClickInnerCon(int page) {
    // Noted even if the page is negative. Such a page merely hides both search fields and leaves
    // the rest as it is.
    itemBookType = page;
    ShowPart(Obj_InputField_ItemDogamSearch, false);
    ShowPart(Obj_InputField_ItemSujibSearch, false);
    if (page < 0) return;
    PaintTabs(Text_InnerTab, Obj_MainTabSelected, page);
    const bool isBook = page == Book;
    ShowPart(DogamInnerCon, isBook);
    ShowPart(DogamSubCon, isBook);
    ShowPart(SujibInnerCon, !isBook);
    if (isBook)
        ShowBook();
    else
        ShowSets(page);
}

void UICon_ItemBook::ShowBook() {
    ShowSums();
    OpenGroup(ItemClassType::Weapon);
    ShowPart(Obj_InputField_ItemDogamSearch, true);
}

std::optional<int> UICon_ItemBook::TabOfSets(int page) const {
    // The pages after the first follow the sorted tabs. With the tabs 1, 2 and 4, Season (2) has
    // place 1 and gives tab 2, while Book has place -1 and gives nothing.
    const int place = page - Equipment;
    return SujibTabList.Has(place) ? std::optional(SujibTabList[place]) : std::nullopt;
}
std::optional<int> UICon_ItemBook::PageOfSets(int tab) const {
    // The reverse of TabOfSets: with the tabs 1, 2 and 4, tab 4 has place 2 and gives page 3,
    // Materials.
    const int place = SujibTabList.IndexOf(tab);
    return place < 0 ? std::nullopt : std::optional(Equipment + place);
}
void UICon_ItemBook::ShowSets(int page) {
    constexpr int Autumn = 2; // the page of the seasons first shows this class
    // Hides the list of entries; ItemFind shows it again when the player returns to the first
    // page.
    ShowPart(InfinitScroll, false);
    const std::optional<int> tab = TabOfSets(page);
    if (!tab) return;
    ShowPart(ItemSujib, true);
    // Takes the tab from the table, not the page number. The two can differ if the tabs have gaps.
    ItemSujib->ClickMainTab(*tab);
    ShowPart(Obj_InputField_ItemSujibSearch, page == Equipment);
    if (page == Season) ItemSujib->ClickSubTab(Autumn);
}

void UICon_ItemBook::ShowSet(int set) {
    const _TextData_SuJibInfo* row = TextDataHolder::GetTextData_SuJibInfo().Find(set);
    if (!row) return;
    // A set whose tab has no page leads to the first page.
    ClickInnerCon(PageOfSets(row->iSuJib_Tab).value_or(Book));
    // Classes count from 1 and tabs from 0: class 3 opens tab 2, and class 0 is raised to tab 0.
    // It comes after ClickInnerCon, which would otherwise put Season back to its own first choice.
    ItemSujib->ClickSubTab(std::max(row->iSuJib_Class - 1, 0));
}

void UICon_ItemBook::InfoConActive(bool bActive) {
    ShowPart(Go_InfoCon, bActive);
    ShowPart(Go_AllStatInfoCon, !bActive);
}
void UICon_ItemBook::ShowSums() {
    InfoConActive(false);
    UIManager::instance->Select_DogamItem(nullptr);
}
void UICon_ItemBook::AllStat_Setting() {
    ShowStatSums(TextDataHolder::GetTextData_ItemDogam().dic_DogamAbilitys, _Text_Stat, _Obj_StatListNone);
    const List<int> rewards = TextData_DogamInfo_Reward::Table().m_dicTextData_DogamInfo_Reward.Keys();
    ShowRows(Rewards, rewards.Count(), [&](int i, ListItem_Dogam_Reward& row) { row.SetListItem(rewards[i]); });
}

// --- Groups and types

// The layout has the headings and as many tabs as there are kinds with one. Each tab goes below its heading.
void UICon_ItemBook::SortTabs() {
    // Tabs get their kinds in the order of gearKinds, without those that only have a cash place.
    // MainTab must have exactly as many tabs as kinds remain: a missing one would be read past the
    // end, and one left over would have no Gear.
    int next = 0;
    for (const GearKind& gear : gearKinds)
        if (!gear.HasOnlyCashPlace()) MainTab[next++]->Gear = &gear;
    for (int i = 0; i < Image_SubTabSelected.Count(); ++i) {
        // Moving a heading to the end and then its tabs behind it, heading by heading, gives
        // weapons, weapon tabs, armour, armour tabs and so on, whatever the order was before.
        Image_SubTabSelected[i]->Parent()->SetAsLastSibling();
        for (const Ref<ItemBookTab>& tab : MainTab)
            if (tab->Gear->Group == headings.at(static_cast<size_t>(i))) tab->Object().SetAsLastSibling();
    }
}
void UICon_ItemBook::ClickSearchTab(int tab) {
    const ItemClassType group = headings.at(static_cast<size_t>(tab));
    // A press on the heading of the open group closes it. iMainTab keeps its value then, so
    // iSaveTab is what tells whether a list is open.
    if (iSaveTab != group) return OpenGroup(group);
    iSaveTab.reset();
    PaintGroups();
    ShowList(false);
}
void UICon_ItemBook::OpenGroup(ItemClassType group) {
    iSaveTab = group;
    PaintGroups();
    // Stops at the first tab of the group, so the order of gearKinds decides which type is listed
    // first.
    for (const Ref<ItemBookTab>& tab : MainTab)
        if (tab->Gear->Group == group) return ClickMainTab(ToInt(tab->Gear->Kind));
}
// The types of the open group are shown.
void UICon_ItemBook::PaintGroups() {
    // Stays None if no group is open, so that no heading is passed on as the chosen one.
    int open = None;
    for (int i = 0; i < Image_Dropdown.Count(); ++i) {
        const bool isOpen = iSaveTab == headings.at(static_cast<size_t>(i));
        if (isOpen) open = i;
        TurnFoldArrow(&Image_Dropdown[i]->Object(), isOpen);
    }
    PaintTabs(list_SearchTab, Image_SubTabSelected, open);
    // An empty iSaveTab equals no group, so all tabs are hidden when the groups are closed.
    for (const Ref<ItemBookTab>& tab : MainTab) ShowPart(tab, iSaveTab == tab->Gear->Group);
}
void UICon_ItemBook::ClickSubTab(int iTab) {
    ClickMainTab(ToInt(MainTab[iTab]->Gear->Kind));
}
void UICon_ItemBook::ClickMainTab(int iType) {
    for (const Ref<ItemBookTab>& tab : MainTab) {
        const bool isChosen = ToInt(tab->Gear->Kind) == iType;
        PaintTab(tab->Text_ItemType, isChosen);
        ShowPart(tab->InnerTab_Selected, isChosen);
    }
    // Kept for the search and for Reflesh, which list the same type again without a press on a
    // tab.
    iMainTab = iType;
    ItemFind(iType);
    ShowSums();
    TabNameSet();
    TabBadgeSet();
}

// Writes on each tab how much of its type is registered, at most 100 percent. The two counts can differ: the total
// counts the types in the entries, the registered ones count the types of the items.
void UICon_ItemBook::TabNameSet() {
    std::map<int, int> total, done;
    for (const auto& [index, entry] : TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam) {
        ++total[entry->iType];
        const auto* item = ItemOf(*entry);
        // An entry without an item adds to the total but can't count as registered.
        if (item && TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.Get(index)) ++done[item->iItem_DetailType];
    }
    for (const Ref<ItemBookTab>& tab : MainTab) {
        const int type = ToInt(tab->Gear->Kind);
        tab->Text_ItemType->SetText(TextData_ItemInfo::GetString_DetailType(type));
        // With 12 entries of a type and 9 registered the part is 0.75; 13 registered would give
        // more than 1 and are cut to 1. A type without entries gives 0, which avoids dividing by
        // zero.
        const double part = total[type] == 0 ? 0 : static_cast<double>(done[type]) / total[type];
        tab->Text_ItemType_Progress->SetText(ProgressText(std::min(part, 1.0)));
    }
}

// --- The way back from the market

void UICon_ItemBook::ComeBackToSets(int tab) {
    UIManager::instance->PreviousUI = enum_UICon::UICon_New_ItemBook;
    leftAt = LeftSets{.Page = itemBookType, .PreviousUIState_Sujib = tab};
}
// An item whose kind has no tab leads back to the armour.
static ItemClassType GroupOf(const _TextData_ItemInfo_New& item) {
    const GearKind* gear = FindGear(ItemDetailType{item.iItem_DetailType});
    return gear && !gear->HasOnlyCashPlace() ? gear->Group : ItemClassType::Armour;
}
void UICon_ItemBook::ComeBackToEntry(const _TextData_ItemInfo_New& item) {
    UIManager::instance->PreviousUI = enum_UICon::UICon_New_ItemBook;
    leftAt =
        LeftEntry{.PreviousUIState_DogamSubTab = GroupOf(item), .PreviousUIState_DogamMainTab = item.iItem_DetailType};
}
void UICon_ItemBook::OpenWhereLeft() {
    if (UIManager::instance->PreviousUI != enum_UICon::UICon_New_ItemBook) return;
    // The lambda takes a copy of leftAt, because ForgetWayBack empties the member below, and the
    // lambda may run after that. It also looks the window up anew instead of using this one.
    UIManager::instance->UIOpen(enum_UICon::UICon_New_ItemBook, [left = leftAt](enum_UICon kind) {
        const auto opened = UIManager::instance->Find<UICon_ItemBook>(kind);
        if (!opened) return;
        if (const auto* sets = std::get_if<LeftSets>(&left)) {
            opened->ClickInnerCon(sets->Page);
            // Comes after ClickInnerCon, which chooses a tab of its own for Season.
            opened->ItemSujib->ClickSubTab(sets->PreviousUIState_Sujib);
        } else if (const auto* entry = std::get_if<LeftEntry>(&left)) {
            opened->ClickInnerCon(Book);
            opened->OpenGroup(entry->PreviousUIState_DogamSubTab);
            // OpenGroup has already listed the first type of the group, so the noted type has to
            // be chosen after it.
            opened->ClickMainTab(entry->PreviousUIState_DogamMainTab);
        }
    });
    ForgetWayBack();
}
void UICon_ItemBook::ForgetWayBack() {
    UIManager::instance->PreviousUI = enum_UICon::UICon_Exchange; // which is none: it leads nowhere
    leftAt = {};
}

// --- The list

void UICon_ItemBook::ShowList(bool on) {
    ShowPart(InfinitScroll, on);
    ShowPart(InfinitScroll->Object().Parent(), on); // with the note that says that nothing was found
    ShowPart(Text_ChooseType, !on);
}

// Entries that can be registered now come first. The others are sorted by rank, class and age, the newest first.
void UICon_ItemBook::ItemFind(int type) {
    List<std::pair<std::array<int, 4>, int>> found;
    for (const auto& [index, entry] : TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam) {
        const auto* item = ItemOf(*entry);
        if (entry->iType != type || !search.Finds(item ? item->strItem_Name : "")) continue;
        const bool canRegister = Registrable::CanRegister(*entry);
        // Arrays compare from the first number on, and smaller comes first. A registrable entry of
        // rank 1 starts with 0, -1 and so precedes one of rank 5 that isn't, with 1, -5; that one
        // precedes rank 3 with 1, -3. Equal rank and class leave the higher index first.
        found.Add({{!canRegister, item ? -item->iItem_ItemRank : 0, item ? item->iItem_Job : 0, -index}, index});
    }
    std::sort(found.begin(), found.end());
    // Refilled before the scroll list is told the new count, since SetListItem reads the entries
    // from here.
    list_ItemType.Clear();
    for (const auto& [order, index] : found) list_ItemType.Add(index);
    ShowList(true);
    // True for a refresh of the type already listed. Whoever wants the top of the list sets
    // iRefreshTab to None before, which makes this fail even for the same type.
    if (type == iRefreshTab)
        InfinitScroll->ChangeDataCnt(list_ItemType.Count()); // the list keeps its position
    else
        InfinitScroll->ScrollListSet(list_ItemType.Count());
    iRefreshTab = type;
}

void UICon_ItemBook::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_ItemType>();
    if (!row || !list_ItemType.Has(listArr)) return;
    row->ListArr = listArr;
    // PlayRegistered later finds the row of an entry by this key.
    row->DataKey = list_ItemType[listArr];
    const _TextData_ItemDogam* entry = TextDataHolder::GetTextData_ItemDogam().dic_ItemDogam.Get(row->DataKey);
    const auto* item = entry ? ItemOf(*entry) : nullptr;
    // A pointer, to tell three cases apart: null means that the book has no state for this entry,
    // otherwise the value says whether it is registered.
    const bool* isRegistered = TextDataHolder::GetTextData_ItemDogam().dic_AttainDogam.Find(row->DataKey);
    ShowPart(row, item && isRegistered); // otherwise the row would still show the entry before
    if (!item || !isRegistered) return;
    row->listItem_ItemTypeInfo = listItem_ItemTypeInfo;
    row->BadgeState(Registrable::CanRegister(*entry));
    row->ItemTypeSetting(*entry, item->iItem_ItemRank, *isRegistered);
    // Set on each filling, also to false, because a row that showed the chosen entry can be filled
    // with another one.
    FrameInBook(&row->Object(), IsShown(Go_InfoCon) && listItem_ItemTypeInfo->IDogamIdx() == row->DataKey);
}
