/*
 * Fills the list of spirits in a guardian or transform window: which ones it holds, in what order,
 * and how the rows look. A change of page, tab or filter ends in ListForPage, which repaints the
 * tabs, empties _List_ViewIndex and lets the open page fill it again. For spirits, ShowListed then
 * hands the number of entries to _InfinitScroll, and SetListItem turns a position in
 * _List_ViewIndex into a drawn row. SubTabNow and _InfoFilter keep the player's choice between
 * calls, and _iSelectSinsuIndex the spirit whose details are shown.
 */
#include "ui/growth/guardians/SpiritInfo.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UICheckBox.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/Spirits.h"

// Grades fall from tab to tab: the tab just before EventTab gives EventTab - tab = 1, the one
// before that 2. AllTab and anything below it give AllGrades; EventTab and anything above it give
// EventGrade.
static int GradeOfTab(int tab) {
    if (tab <= SpiritInfo::AllTab) return SpiritInfo::AllGrades;
    return tab < SpiritInfo::EventTab ? SpiritInfo::EventTab - tab : Spirit::EventGrade;
}

void SpiritInfo::Open() {
    UICon::Open();
    const Page page = Window().CurrentPage();
    const bool listsEvents = page == Page::Info || (page == Page::Collection && HasEventCollections());
    // On the other pages _InfoFilter keeps its value without effect, as PassesFilter heeds it on
    // the page Info alone.
    if (listsEvents) {
        _InfoFilter = 0;
        SetFilterBox(ways.SoundsWhenOpened);
    }
    if (SubTab.Has(EventTab)) ShowPart(SubTab[EventTab], listsEvents);
    ClickSubTab(AllTab);
}

// --- Tabs and filter

void SpiritInfo::ShowTabDots() {
    // Off the page Info all dots go out, since isNew is then false for each tab. The dot of AllTab
    // lights as soon as one of the others does.
    const bool isInfo = Window().CurrentPage() == Page::Info;
    const auto show = [this](int tab, bool isNew) {
        if (_ObjArr_SubTap_Badge.Has(tab)) ShowPart(_ObjArr_SubTap_Badge[tab], isNew);
    };
    bool anyIsNew = false;
    for (int tab = AllTab + 1; tab <= EventTab; ++tab) {
        const bool isNew = isInfo && ways.All.Unseen().Contains(GradeOfTab(tab));
        show(tab, isNew);
        anyIsNew |= isNew;
    }
    show(AllTab, anyIsNew);
}

void SpiritInfo::ClickSubTab(int tab) {
    // Compared before SubTabNow is overwritten. Listing the same tab again, as ClickFilter does,
    // therefore leaves the pages of the synthesis as they are.
    const bool isOther = tab != SubTabNow;
    SubTabNow = tab;
    if (isOther) Window().Synthesis().PageReset_Combine();
    ListForPage(Choice::New);
}
// Draws the list anew without moving the player: the scroll line is saved before the list is set
// again and restored afterwards, and Choice::Kept holds on to the chosen spirit.
void SpiritInfo::UpdateList() {
    const int line = _InfinitScroll->SaveLine();
    ListForPage(Choice::Kept);
    _InfinitScroll->SetLine(line);
}

void SpiritInfo::ListForPage(Choice choice) {
    ShowTabDots();
    PaintTabs(Text_SubTab, SubTabSelected, SubTabNow);
    // ListToUse and ListToGiveAway append, so the old entries must be gone first. The notice is
    // hidden too; ShowListed brings it back if the new list stays empty.
    _List_ViewIndex.Clear();
    ShowPart(_Obj_None_ListItem, false);
    BeforeList();
    switch (Window().CurrentPage()) {
    case Page::Info:
    case Page::Appearance: return ListToUse(choice);
    case Page::Synthesis: return ListToGiveAway();
    case Page::Collection: return ListCollections();
    default: return;
    }
}

void SpiritInfo::ClickFilter(int FirterIndex) {
    // A second click on the same filter changes nothing. A new one goes through ClickSubTab with
    // the present tab, so the list is built again with a new choice.
    if (Window().CurrentPage() != Page::Info || FirterIndex == _InfoFilter) return;
    _InfoFilter = FirterIndex;
    SetFilterBox(true);
    ClickSubTab(SubTabNow);
}
void SpiritInfo::SetFilterBox(bool isSound) {
    for (int i = 0; i < _FilterBox.Count(); ++i) _FilterBox[i]->SetCheck(i == _InfoFilter, isSound);
}

// --- What is listed

int SpiritInfo::iClassList() const {
    return GradeOfTab(SubTabNow);
}
bool SpiritInfo::ListsGrade(int grade) const {
    // ShownGrade decides under which tab a spirit falls, so callers pass the spirit's own grade
    // here and not one derived from a tab.
    const int listed = iClassList();
    return listed == AllGrades || listed == Spirit::ShownGrade(grade);
}
bool SpiritInfo::ListsOneGrade() const {
    return SubTabNow > AllTab && SubTabNow < EventTab;
}
// Filter 0 lets everything through. With filter 2, a spirit with Attack 2 passes, one with 1
// doesn't, and one with 0 passes only if AnyAttackFits is set. The page Appearance is filled by
// ListToUse too, and there the filter is ignored.
bool SpiritInfo::PassesFilter(const Spirit& spirit) const {
    if (_InfoFilter == 0 || Window().CurrentPage() != Page::Info) return true;
    return spirit.Attack == _InfoFilter || (ways.AnyAttackFits && spirit.Attack == 0);
}
// Lists the one in use first, then those that the player has, then all others.
void SpiritInfo::ListToUse(Choice choice) {
    struct Entry {
        int Index;
        bool IsUsed, IsHeld;
    };
    std::vector<Entry> entries;
    for (int index : ways.All.All())
        if (const auto spirit = ways.All.Find(index);
            spirit && ListsGrade(spirit->Grade) && PassesFilter(*spirit) && IsListed(*spirit))
            entries.push_back({index, index == ways.All.InUse(), ways.All.Held(index).has_value()});
    // Comparing with > puts true before false and higher indexes first. With 3 in use, 5 and 7
    // held and 9 not held, the order is 3, 7, 5, 9.
    std::stable_sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        return std::tuple(a.IsUsed, a.IsHeld, a.Index) > std::tuple(b.IsUsed, b.IsHeld, b.Index);
    });
    for (const Entry& entry : entries) _List_ViewIndex.Add(entry.Index);
    AfterListed();
    // The rows have to be set before the choice below, because FirstChoice searches the rows and
    // not the list of indexes.
    ShowListed();
    // A kept choice is shown from its index, so its details come back even if no row shows it now.
    if (choice == Choice::Kept && _iSelectSinsuIndex != 0)
        ShowDetails(_iSelectSinsuIndex);
    else if (!_List_ViewIndex.Empty()) // beside an empty list, the details of the last choice stay
        ClickListItem(FirstChoice());
}
// Offers what can be joined, highest index first. Spirits without a grade, own looks and those
// with less than one spare copy are left out. Held(key) is read without a test, as the keys come
// from AllHeld.
void SpiritInfo::ListToGiveAway() {
    std::vector<int> keys;
    for (int key : ways.All.AllHeld()) {
        const auto spirit = ways.All.Find(key);
        if (!spirit || !spirit->HasGrade() || ways.All.IsOwnLook(key) || ways.All.Held(key)->Spare() < 1) continue;
        if (ListsGrade(spirit->Grade)) keys.push_back(key);
    }
    std::stable_sort(keys.begin(), keys.end(), std::greater());
    _List_ViewIndex.AddRange(keys);
    ShowListed();
}

void SpiritInfo::ShowListed() {
    _InfinitScroll->ScrollListSet(_List_ViewIndex.Count());
    // The page Synthesis tells of an empty list in any case, the other pages only where
    // ways.TellsOfNothing is set.
    const bool tells = ways.TellsOfNothing || Window().CurrentPage() == Page::Synthesis;
    ShowPart(_Obj_None_ListItem, tells && _List_ViewIndex.Empty());
}

Ref<SpiritRow> SpiritInfo::RowOf(int index) const {
    // A hidden row can still carry the key of an earlier spirit, so IsShown passes over it. The
    // result is null if no visible row has the index.
    for (const Ref<ListItem>& row : _InfinitScroll->list_ListItem)
        if (row->DataKey == index && IsShown(row)) return row.As<SpiritRow>();
    return nullptr;
}
// Falls back to the first row when nothing is in use or the used one has no visible row. There
// must be a row for that, so ListToUse calls this with a filled list only.
Ref<SpiritRow> SpiritInfo::FirstChoice() const {
    const int used = ways.All.InUse();
    const Ref<SpiritRow> row = used != 0 ? RowOf(used) : nullptr;
    return row ? row : _InfinitScroll->list_ListItem[0].As<SpiritRow>();
}

// --- The rows

void SpiritInfo::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    listItem->ListArr = listArr;
    const auto row = listItem.As<SpiritRow>();
    if (!row) return;
    if (!_List_ViewIndex.Has(listArr)) {
        // A row beyond the end of the list loses its key, so that RowOf can't find it under the
        // spirit that it showed before.
        row->DataKey = 0;
        return;
    }
    const int index = _List_ViewIndex[listArr];
    const auto spirit = ways.All.Find(index);
    if (!spirit) return;
    const Page page = Window().CurrentPage();
    if (page == Page::Synthesis) {
        const auto held = ways.All.Held(index);
        if (held && held->Spare() > 0) row->ShowSpare(index, held->Spare());
    } else if (page == Page::Info || page == Page::Appearance) {
        FillRow(*row, *spirit);
    }
}

void SpiritInfo::FillRow(SpiritRow& row, const Spirit& spirit) {
    const int index = spirit.Index;
    const auto held = ways.All.Held(index);
    // On the page Appearance the row of a spirit that isn't held disappears, whereas the page Info
    // keeps it and darkens it with Filter.
    row.Object().SetActive(held || Window().CurrentPage() != Page::Appearance);
    row.Show(index);
    const List<int>* unseen = ways.All.Unseen().Find(spirit.Grade);
    const bool isNew = unseen && unseen->Contains(index) && (held || ways.UnheldCanBeNew);
    ShowPart(row._obj_Badge_Parent, isNew);
    // Being drawn counts as being seen: the dot shows for this filling, and the spirit is marked
    // right away. Nothing reads unseen after this call, which may change the list that it points
    // to.
    if (isNew) SetSeen(spirit.Grade, index);
    row.WriteCount(held ? SpareText(held->Spare()) : "");
    ShowPart(row.Filter, !held);
    FrameInBook(row._obj_Frame, index == _iSelectSinsuIndex);
}

// Renews the mark of the worn look on the existing rows without building the list again, so the
// scroll position and the choice stay.
void SpiritInfo::SetSkinItem() {
    for (const Ref<ListItem>& each : _InfinitScroll->list_ListItem)
        if (const auto row = each.As<SpiritRow>())
            ShowPart(row->Image_AppearanceSelected, ways.All.IsMarkedWorn(row->DataKey));
}

// --- What waits to be kept or drawn again

void SpiritInfo::DrawsChanged() {
    // SpiritWindow::RedrawListUpdate calls this when a new list of draws has come. Clicking the
    // chosen row again refreshes its details, which matter on the page Info alone.
    if (Window().CurrentPage() == Page::Info) ReClickListItem();
}
