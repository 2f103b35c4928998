/*
 * Shows a page of item sets, with the progress of each class, the summed stats of complete sets
 * and the items that a set gives. ClickMainTab picks the tab and resets the class; after that,
 * clicks on classes, list types and the search all end in SetList, which filters and sorts the
 * sets into list_BookID. The scroll draws its rows from there through SetListItem. What is filled,
 * fillable or complete is read from the lists in Game(), so these must be up to date before the
 * page is refreshed.
 */
#include "ui/books/ItemSujib.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/EffectKinds.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Collections.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/books/StatSums.h"
#include "ui/books/UICon_Book_Item.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(ItemSujib, UICon,
          FIELDS(Check_ListType, Text_ListType, MainTab, Text_ItemType, _Text_Progress, Selected_ListType,
                 Badge_ListType, InfinitScroll, _AllStatInfoCon, _Obj_StatListNone, _Text_Stat, _SujibRewardItemCon,
                 _SujibRewardParticle, _SujibRewardItems, _SujibItemNames, _Text_CurSujibName, _Text_EndTime,
                 InputField_ItemSujibSearch, Text_ItemSujibRefresh, Button_ItemSujibRefresh),
          ACTIONS(ClickSubTab, ClickListType, ClickAllability, ClickWholeList, ClickSujibButtonFilter))

namespace {
DateTime LocalDate(int serverTime) {
    return GameMain::GetDateTime_ByLocal(static_cast<uint32_t>(serverTime));
}
// What a tab says: "봄", or "Lv.20~" where its text is the level from which on its things are worn.
std::string NameOfTab(int tab, int kind) {
    const std::string text = Words(fmt::format("UI.Sujib.Subtab.{}.{}", tab, kind));
    const std::optional<int> level = ParseNumber<int>(text);
    return level ? LevelText(*level) + "~" : text;
}
void PlayFilled(const ListItem_Book_EachItem& slot) {
    Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::Square, &slot.Object());
}
} // namespace

const _TextData_SuJibInfo_Item* CollectionPlaceOf(int index) {
    return TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Get(index);
}
bool IsInList(ItemBookListType list, const _TextData_SuJibInfo& set) {
    const bool isComplete = Game().listSuJibAttain.Contains(set.iSuJib_Index);
    // For All the first test is enough. A complete set then compares true with true for Achieved
    // and true with false for NotAchieved; for an incomplete set it is the reverse.
    return list == ItemBookListType::All || isComplete == (list == ItemBookListType::Achieved);
}
List<const _TextData_SuJibInfo*> FillableSets() {
    const auto& all = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
    List<const _TextData_SuJibInfo*> sets;
    // The loop goes over places, so a set with two fillable places is added twice. Places and sets
    // that the tables lack are left out.
    for (int index : Game().listSuJibRegisterable_Item)
        if (const auto* place = CollectionPlaceOf(index))
            if (const auto* set = all.Get(place->iSuJibItem_SID)) sets.Add(set);
    return sets;
}

void ItemSujib::Created() {
    UICon::Created();
    WriteText(Text_ItemSujibRefresh, Words("UI.Bangpa.Refresh"));
    search.Connect(
        *this, InputField_ItemSujibSearch, "UI.Tap.BuffList.SuJib.SearchInfo", Button_ItemSujibRefresh,
        [this] { SetList(false); },
        [this] {
            ShowClass(ItemBookClass);
            SetList(false);
        });
}
void ItemSujib::Close() {
    ShowPart(Ref(this), false);
}

// --- Tabs

void ItemSujib::ClickMainTab(int tab) {
    // Comes first, because everything below reads _CurSujibTab. In the same way ShowClass has to
    // set ItemBookClass before SetList filters by it.
    _CurSujibTab = tab;
    MarkListType();
    ShowClass(0);
    ProgressUpdate();
    for (int i = 0; i < MainTab.Count(); ++i) {
        const bool hasSets = TextDataHolder::GetTextData_SuJibInfo().HasSujibInfo(tab, ClassOf(i));
        ShowPart(MainTab[i], hasSets);
        if (hasSets) Text_ItemType[i]->SetText(NameOfTab(tab, ClassOf(i)));
    }
    SetList(false);
    AllStat_Setting();
    if (Sujib_str_FilterLists.Empty()) SetAbilityList();
}
void ItemSujib::ClickSubTab(int tab) {
    // Must be compared before ShowClass overwrites ItemBookClass. A second click on the same tab
    // keeps the position of the list.
    const bool isSame = tab == ItemBookClass;
    ShowClass(tab);
    SetList(isSame);
}
// Also goes back from the items of a set to the sums of stats and drops the selection, as both
// belong to a row that the next list may not have. Callers have to call SetList afterwards.
void ItemSujib::ShowClass(int tab) {
    ShowPart(_AllStatInfoCon, true);
    ShowPart(_SujibRewardItemCon, false);
    PaintTabs(Text_ItemType, Selected_ListType, tab);
    UIManager::instance->Select_ListItemT(nullptr);
    ItemBookClass = tab;
}
void ItemSujib::MarkListType() {
    PaintTabs(Text_ListType, Check_ListType, ToInt(ItemBookListType));
}
void ItemSujib::ClickListType(int type) {
    ItemBookListType = static_cast<::ItemBookListType>(type);
    MarkListType();
    SetList(false);
}

// --- The list

bool ItemSujib::IsListed(const _TextData_SuJibInfo& set) const {
    if (set.iSuJib_Tab != _CurSujibTab || set.iSuJib_Class != ClassOf(ItemBookClass)) return false;
    if (!IsInList(ItemBookListType, set) || !PassesFilter(set)) return false;
    const bool canSearch = _CurSujibTab == ToInt(ItemBookListTab::Equip); // only this page has a search field
    return !canSearch || IsItemSujibSearchVaild(set);
}

// Works out the order of each set once and sorts the pairs. The sort is stable, so sets of equal
// order keep the sequence of GetSortList. list_BookID must be complete before the scroll gets its
// count, because SetListItem looks up the rows there, and before ShowPeriod, which reads the first
// entry.
void ItemSujib::SetList(bool bReflesh) {
    list_BookID.Clear();
    List<std::pair<int, int>> found;
    for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().GetSortList())
        if (IsListed(*set)) found.Add({ListOrder(index), index});
    std::stable_sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    for (const auto& [order, index] : found) list_BookID.Add(index);
    ShowPeriod();
    if (bReflesh)
        InfinitScroll->ChangeDataCnt(list_BookID.Count());
    else
        InfinitScroll->ScrollListSet(list_BookID.Count());
    ShowBadges();
}

void ItemSujib::Reflesh() {
    SetList(true);
}

// Sets that can be filled now come first, then those with the fewest empty places, then untouched ones, then complete
// ones.
int ItemSujib::ListOrder(int SujibIndex) const {
    // These numbers lie above any real count of empty places, so such sets come last. Of a set
    // with 5 places, 3 of them filled, the order is 5 - 3 = 2; if one of the others can be filled
    // now, it is 0, which no count of empty places gives, as a partly filled set has at least 1.
    // With nothing filled it is Untouched, with all 5 Complete.
    constexpr int Missing = std::numeric_limits<int>::max(), Complete = Missing - 1, Untouched = Missing - 2;
    const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(SujibIndex);
    if (!set) return Missing;
    const List<int>& places = set->List_SuJibItem;
    const auto count = [&](const List<int>& among) {
        return static_cast<int>(
            std::count_if(places.begin(), places.end(), [&](int place) { return among.Contains(place); }));
    };
    if (count(Game().listSuJibRegisterable_Item) > 0) return 0;
    const int filled = count(Game().listSuJibAttain_Item);
    // Tested before the comparison below, so a set without places counts as untouched and not as
    // complete.
    if (filled == 0) return Untouched;
    return filled == places.Count() ? Complete : places.Count() - filled;
}

bool ItemSujib::IsItemSujibSearchVaild(const _TextData_SuJibInfo& set) const {
    if (search.IsEmpty()) return true;
    for (int index : set.List_SuJibItem) {
        // One name that the search finds is enough for the whole set. Of each place only the first
        // item index is tried.
        const auto* place = CollectionPlaceOf(index);
        const auto* item =
            place ? TextDataHolder::GetTextData_ItemInfo().Find(place->List_iSuJibItem_ItemIndex[0]) : nullptr;
        if (!item || item->strItem_Name.empty()) return false;
        if (search.Finds(item->strItem_Name)) return true;
    }
    return false;
}

void ItemSujib::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Book_Item>();
    if (row && list_BookID.Has(listArr)) row->Show(listArr, list_BookID[listArr]);
}

// All sets of an event have the same period, which is shown above the list.
void ItemSujib::ShowPeriod() {
    constexpr float Line = 65;
    const _TextData_SuJibInfo* set =
        list_BookID.Empty() ? nullptr : TextDataHolder::GetTextData_SuJibInfo().Find(list_BookID[0]);
    const bool hasPeriod = set && set->iSujibRewardEndTime != 0;
    ShowWithBox(_Text_EndTime, hasPeriod);
    RectTransform& list = *InfinitScroll->Object().Rectangle();
    // Moves the top edge of the list down by Line to make room for the text, and back to 0 if
    // there is no period. As SetList calls this each time, the gap follows the first set of the
    // present list.
    list.SetOffsetMax({list.OffsetMax().X, hasPeriod ? -Line : 0});
    if (!hasPeriod) return;
    const auto until = [](const char* key, int time) {
        return Words(key) + ": " + UntilText(static_cast<uint32_t>(time));
    };
    // Two dates appear only if iSujibEndTime is set and differs from iSujibRewardEndTime;
    // otherwise one date says it all.
    if (set->iSujibEndTime != 0 && set->iSujibEndTime != set->iSujibRewardEndTime)
        _Text_EndTime->SetText(until("UI.ItemSujib.EndTime", set->iSujibEndTime) + "  /  " +
                               until("UI.ItemSujib.RewardEndTime", set->iSujibRewardEndTime));
    else
        _Text_EndTime->SetText(until("UI.ItemSujib.EventTime", set->iSujibRewardEndTime));
}

void ItemSujib::ShowBadges() {
    std::set<int> classes;
    // Goes by all fillable sets of this tab, even those that the filters or the search keep out of
    // the list.
    for (const _TextData_SuJibInfo* set : FillableSets())
        if (set->iSuJib_Tab == _CurSujibTab) classes.insert(set->iSuJib_Class);
    for (int i = 0; i < Badge_ListType.Count(); ++i) ShowPart(Badge_ListType[i], classes.contains(ClassOf(i)));
}

// --- The rewards of the sets

void ItemSujib::ProgressUpdate() {
    // The text for all sets needs no case of its own: at place 7 ClassOf gives 8, which is
    // EveryRank. ProgressText gets a fraction, so 40 percent is passed as 0.4.
    for (int i = 0; i < _Text_Progress.Count(); ++i)
        _Text_Progress[i]->SetText(ProgressText(GetSujibCompletePercent(_CurSujibTab, ClassOf(i)) / 100.0));
}
float ItemSujib::GetSujibCompletePercent(int sujibTab, int iRank) const {
    const auto counts = [=](const _TextData_SuJibInfo& set) {
        return iRank == EveryRank || (set.iSuJib_Tab == sujibTab && set.iSuJib_Class == iRank);
    };
    // The result of counts adds 0 or 1. With 30 sets in the class, 12 of them complete, this gives
    // 12 / 30 * 100 = 40. Without sets the result is 0 instead of a division by zero. Complete
    // sets that the table lacks are skipped.
    int total = 0, done = 0;
    for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo)
        total += counts(*set);
    for (int index : Game().listSuJibAttain)
        if (const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(index)) done += counts(*set);
    return total < 1 ? 0 : static_cast<float>(done) / static_cast<float>(total) * 100;
}

// An end of 0 means that the stats have no end, and the moment of the end itself still counts.
// LocalDate turns the end into local time, so curDateTime has to be local too, as LocalNow gives
// it.
bool ItemSujib::CheckValidStat(const _TextData_SuJibInfo& set, const DateTime& curDateTime) {
    return set.iSujib_RewardType == set.GivesStats &&
           (set.StatsEndAt() == 0 || LocalDate(set.StatsEndAt()) >= curDateTime);
}
Dictionary<int, int> ItemSujib::StatsOfCompleteSets(const DateTime& now) {
    Dictionary<int, int> sums;
    for (int index : Game().listSuJibAttain)
        if (const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(index);
            set && CheckValidStat(*set, now))
            for (const auto& [stat, value] : set->dicSuJib_Reward) sums.Ensure(stat) += value;
    return sums;
}
void ItemSujib::AllStat_Setting() {
    ShowStatSums(StatsOfCompleteSets(Game().LocalNow()), _Text_Stat, _Obj_StatListNone);
}
void ItemSujib::ClickAllability() {
    TellStats(Words("UI.ITEMBOOK.Sujib.MSG.1"),
              TextData_ItemInfo::GetSortCritical(StatsOfCompleteSets(Game().LocalNow())));
}
void ItemSujib::TellStats(const std::string& title, const Dictionary<int, int>& stats) {
    std::string lines;
    for (const auto& [stat, value] : stats) lines += StatGainText(stat, value) + "\n";
    UIManager::instance->ConfirmWin_Allability(title, lines, Game().listSuJibAttain.Count(),
                                               TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Count());
}

void ItemSujib::ClickWholeList() {
    // The callback has its own copy of the tab, so it opens the tab of the click even if this page
    // has changed since.
    UIManager::instance->UIOpen(enum_UICon::UICon_Book_Item, [tab = _CurSujibTab](enum_UICon kind) {
        if (const auto list = UIManager::instance->Find<UICon_Book_Item>(kind)) list->ClickMainTab(tab);
    });
}

void ItemSujib::ClickSujibRewardInfo(const Ref<ListItem>& listItem) {
    const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(listItem->DataKey);
    if (!set) return Log::Error("올바르지 않은 DataKey: {}", listItem->DataKey);
    // The same dictionary, dicSuJib_Reward, holds stats for sets that give stats. Without this
    // check their numbers would be shown as items.
    if (set->iSujib_RewardType != set->GivesItems)
        return Log::Error("수집 보상 타입이 3이 아닌데 버튼이 눌림, DataKey: {}", listItem->DataKey);
    ShowPart(_AllStatInfoCon, false);
    _Text_CurSujibName->SetText(set->strSuJib_Name + " " + Words("UI.ItemBook.Sujib.Reward"));
    const int shown = ShowRewardItems(_SujibRewardItems, RewardThings::OfPairs(set->dicSuJib_Reward));
    // Names and icons belong together by place, and shown is the number of icons in use. Names
    // beyond it are hidden and emptied, so none stays from the set shown before.
    for (int i = 0; i < _SujibItemNames.Count(); ++i) {
        ShowPart(_SujibItemNames[i], i < shown);
        const _TextData_ItemInfo_New* item = i < shown ? _SujibRewardItems[i]->itemInfo : nullptr;
        _SujibItemNames[i]->SetText(item ? item->GetName(false) : "");
    }
    ShowPart(_SujibRewardParticle, true);
    ShowPart(_SujibRewardItemCon, true);
}

// --- Answers

void ItemSujib::AllSujibRegist(int iSujibIndex, const List<int>& List_Regist) {
    // Game() has to hold the new state already, because the percentages and stats below are worked
    // out from it and not from the arguments.
    SuJibRegistResult(iSujibIndex, List_Regist);
    ProgressUpdate();
    AllStat_Setting();
}
// Plays an effect at the first of these places, if the set is in view.
void ItemSujib::SuJibRegistResult(int setIndex, const List<int>& places) {
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
        const auto Update_ListItem_Book_Item = row.As<ListItem_Book_Item>();
        if (!IsShown(Update_ListItem_Book_Item) || Update_ListItem_Book_Item->DataKey != setIndex) continue;
        // The row is drawn anew before its slots are compared. The return after the first match
        // lets only one effect play, even if several places were filled at once.
        SetListItem(Update_ListItem_Book_Item->ListArr, Update_ListItem_Book_Item, false, 0);
        for (const auto& slot : Update_ListItem_Book_Item->ListItem_Book_EachItem)
            if (IsShown(slot) && places.Contains(slot->DataKey)) return PlayFilled(*slot);
    }
}
