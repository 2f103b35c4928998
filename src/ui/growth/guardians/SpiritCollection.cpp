/*
 * Lists collections by the grade tab of the surrounding window and by whether they are complete,
 * and adds up what the complete ones give. The base class does this for both kinds; the derived
 * classes supply the spirits, the table and the title. A new choice goes through SetList, which
 * rebuilds list_SujibID and gives the scroll list its length, and SetListItem then fills a row by
 * its place in that list. The guardians' version also has two panels over the list, which must
 * agree with the chosen grade tab.
 */
#include "ui/growth/guardians/SpiritCollection.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SpiritSets.h"
#include "ui/books/StatSums.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritCollectionRows.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/SuhoCollectGrades.h"

COMPONENT(SpiritCollection, UICon,
          FIELDS(Check_ListType, Text_ListType, Text_Stat, Text_Sets, InfinitScroll, Obj_NoneList),
          ACTIONS(ClickListType, ClickAllability))
COMPONENT(Control_SuhoSujib, SpiritCollection, FIELDS(Contol_Suho_Collect, Control_Suho_Collect_New),
          ACTIONS(Update_Index, ClickGrades, ClickProgress))
OPTIONAL(Control_SuhoSujib, Update_Index)
COMPONENT(Control_TransformSujib, SpiritCollection, FIELDS(), ACTIONS())

bool IsInBook(SuhoBookListType type, bool isComplete) {
    switch (type) {
    case SuhoBookListType::Achieved: return isComplete;
    case SuhoBookListType::NotAchieved: return !isComplete;
    // All lands here, and so would a number outside the enum, as ClickListType casts its argument
    // without a check.
    default: return true;
    }
}

SpiritCollection::SpiritCollection(const Spirits& all) : all(all) {}

// Works only while this object lies under a SpiritWindow, since the parent found is used without a
// check for null.
SpiritInfo& SpiritCollection::Grades() const {
    return Object().GetComponentInParent<SpiritWindow>()->Info();
}

void SpiritCollection::Open() {
    UICon::Open();
    // This also fills the list, so each opening starts with all collections and not with the last
    // choice.
    ClickListType(ToInt(SuhoBookListType::All));
}
void SpiritCollection::ClickListType(int type) {
    _SuhoBookListType = static_cast<SuhoBookListType>(type);
    PaintTabs(Text_ListType, Check_ListType, type);
    SetList();
}

void SpiritCollection::SetList() {
    list_SujibID.Clear();
    for (const auto& [index, set] : Sets().Rows) {
        if (Grades().ListsGrade(set->Grade) && IsInBook(_SuhoBookListType, all.Attained().Contains(index)))
            list_SujibID.Add(index);
    }
    // Puts the incomplete collections first and keeps the order of the table within both groups.
    // If 1, 2, 3 and 4 are listed and 2 is complete, the list becomes 1, 3, 4, 2.
    std::stable_partition(list_SujibID.begin(), list_SujibID.end(),
                          [this](int set) { return !all.Attained().Contains(set); });
    InfinitScroll->ScrollListSet(list_SujibID.Count());
    ShowPart(Obj_NoneList, list_SujibID.Empty());
    SetStats();
}

// The row remembers its place and its collection, which lets Update_Index find it later and fill
// it again through this method.
void SpiritCollection::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<SpiritSetRow>();
    if (!row || !list_SujibID.Has(listArr)) return;
    row->ListArr = listArr;
    row->DataKey = list_SujibID[listArr];
    if (const SpiritSet* set = Sets().Rows.Get(row->DataKey)) row->Show(*set, all.Attained().Contains(row->DataKey));
}

// --- What they give

Dictionary<int, int> SpiritCollection::Sum() const {
    // Equal stats of several collections are added up: 5 from one and 3 from another give 8. A
    // collection that the table doesn't have adds nothing.
    Dictionary<int, int> sum;
    for (int each : all.Attained())
        if (const SpiritSet* set = Sets().Rows.Get(each))
            for (const auto& [stat, value] : set->Stats) sum.Ensure(stat) += value;
    return sum;
}
// Covers all complete collections, whatever grade or list type is chosen, so these texts can name
// collections that the list doesn't show.
void SpiritCollection::SetStats() {
    WriteText(Text_Stat, StatSumLines(Sum()));
    List<std::string> lines;
    for (int each : all.Attained()) {
        const SpiritSet* set = Sets().Rows.Get(each);
        if (!set) continue;
        lines.Add(TextColours::InColourOfRank(set->Grade, set->Name));
        List<std::string> stats;
        for (const auto& [stat, value] : set->Stats) stats.Add(StatGainText(stat, value));
        lines.Add(ListText(stats));
    }
    WriteText(Text_Sets, Join(lines, "\n"));
}
void SpiritCollection::ClickAllability() {
    std::string text;
    for (const auto& [stat, value] : Sum()) text += StatGainText(stat, value) + "\n";
    // The last two numbers tell how many collections are complete and how many there are.
    UIManager::instance->ConfirmWin_Allability(Title(), text, all.Attained().Count(), Sets().Rows.Count());
}

// --- Guardians

Control_SuhoSujib::Control_SuhoSujib() : SpiritCollection(Spirits::Guardians()) {}
// The panels must be closed first. The base class ends up in SetList, which would open the steps
// again if they were still shown from the last time.
void Control_SuhoSujib::Open() {
    CloseSteps();
    SpiritCollection::Open();
}

// Rebuilding the list also brings the panels in line with the tab. The progress survives only on
// the tab for all grades; open steps are opened anew for a single grade and hidden otherwise.
void Control_SuhoSujib::SetList() {
    SpiritCollection::SetList();
    if (Grades().SubTabNow != SpiritInfo::AllTab) ShowPart(Control_Suho_Collect_New, false);
    if (!IsShown(Contol_Suho_Collect)) return;
    if (Grades().ListsOneGrade())
        Contol_Suho_Collect->Open(); // shows the steps of the grade that is chosen now
    else
        ShowPart(Contol_Suho_Collect, false);
}
void Control_SuhoSujib::Update_Index(int i32AttainIndex) {
    // A row that is switched off may still carry the key of an earlier collection, so only active
    // rows are filled.
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (row->DataKey == i32AttainIndex && row->Object().ActiveSelf())
            SetListItem(row->ListArr, row, true, InfinitScroll->Type);
}
// The steps belong to a single grade, the progress to all grades. So both open the tab that fits.
void Control_SuhoSujib::ClickGrades() {
    // The tab has to change before the panel opens, since the panel shows the grade chosen at that
    // moment. If a single grade is already listed, the player's tab is kept.
    if (!Grades().ListsOneGrade()) Grades().ClickSubTab(SpiritInfo::LowestTab);
    Contol_Suho_Collect->Open();
}
void Control_SuhoSujib::ClickProgress() {
    // Here too the tab comes first, because SetList hides the progress on any other tab.
    if (Grades().SubTabNow != SpiritInfo::AllTab) Grades().ClickSubTab(SpiritInfo::AllTab);
    Control_Suho_Collect_New->Open();
}
void Control_SuhoSujib::CloseSteps() {
    ShowPart(Contol_Suho_Collect, false);
    ShowPart(Control_Suho_Collect_New, false);
}
const SpiritSets& Control_SuhoSujib::Sets() const {
    return TextDataHolder::GetTextData_SinSuCollectionInfo();
}
std::string Control_SuhoSujib::Title() const {
    return GameMain::GetAutoTranslate("Control_SuhoSujib.ClickAllability.316.50");
}

// --- Transforms

Control_TransformSujib::Control_TransformSujib() : SpiritCollection(Spirits::Transforms()) {}
const SpiritSets& Control_TransformSujib::Sets() const {
    return TextDataHolder::GetTextData_TransformCollectionInfo();
}
std::string Control_TransformSujib::Title() const {
    return Words("UI.Transform.Collection");
}
