/*
 * Fills the panels that show which steps of the guardians' collections are reached and what they
 * give. Everything is read from the one collection table: its rows are picked by grade, and
 * IsReached decides how each is shown. Contol_Suho_Collect lists the steps of one grade, filtered
 * by the chosen tab. Control_Suho_Collect_New builds a block for each grade, and a click on a
 * block's place opens Control_Suho_CollectPreview with that grade's steps. Rows are filled again
 * for other steps, so the methods that fill them set both the on and the off state of their parts.
 */
#include "ui/growth/guardians/SuhoCollectGrades.h"

#include "art/RankLooks.h"
#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/UICon_Suho.h"

COMPONENT(ListItem_Control_Suho_Collect, Component,
          FIELDS(_TextArr_Explain, _ObjNoneArchive, Obj_Reached, _SuhoCollectionsIcon), ACTIONS())
COMPONENT(Contol_Suho_Collect, Component,
          FIELDS(ListItem_Control_Suho_Collect, _Text_Ablity, Check_ListType, Text_ListType),
          ACTIONS(Open, Close, ClickListType))
COMPONENT(Control_Suho_CollectPreview, UICon, FIELDS(ListItem_Control_Suho_Collect, Text_Title), ACTIONS(ClickClose))
COMPONENT(ListItem_Control_Suho_Collect_Inner, ListItem, FIELDS(_Text_Effect, _Obj_Cover), ACTIONS())
COMPONENT(Suho_Collect_GradeProgress, UICon,
          FIELDS(_Image_BG, _Text_Name, Text_Progress, Image_Progress, Text_EachGradeAllOption,
                 List_ListItem_Control_Suho_Collects, _Obj_Suho_Collect_GradeProgress_StatNone, ScrollView_EachOption,
                 _ScrollView_AllOption),
          ACTIONS(ClickDetail))
COMPONENT(Control_Suho_Collect_New, Component, FIELDS(_List_suho_Collect_GradeProgresses, Control_Suho_CollectPreview),
          ACTIONS(Open, Close, ClickPreview))

namespace {
using Stage = _TextData_SinsuCollect;

TextData_SinsuCollect& Collections() {
    return TextDataHolder::GetTextData_SinsuCollect();
}
std::string NameOfGrade(int grade) {
    return GameMain::GetTranslationFile("UI.SINSU.Collect.GradeExplain", "<GradeName>", GameNames::GetGradeName(grade));
}
// Shared by the list of one grade and by the preview. Row i shows steps[i], so the order of the
// list is the order on the screen.
void ShowSteps(List<Ref<ListItem_Control_Suho_Collect>>& rows, const List<Stage*>& steps) {
    ShowRows(rows, steps.Count(), [&](int i, ListItem_Control_Suho_Collect& row) { row.SetData(*steps[i]); });
}
} // namespace

// The layout must provide at least two texts: place 0 takes the name, painted in the step's grade,
// and place 1 the stat.
void ListItem_Control_Suho_Collect::SetData(const Stage& step) {
    _TextArr_Explain[0]->SetText(step._strCollectionSinsuName);
    PaintInGrade(_TextArr_Explain[0], step._i32Grade);
    _TextArr_Explain[1]->SetText(StatGainText(step._i32CollectionEffectIndex, step._i32EffectStat));
    // Runs over the icons of the row, not over the guardians of the step, so that icons left from
    // an earlier step disappear. With five icons and a step of three guardians, places 0 to 2 are
    // filled and 3 and 4 are hidden.
    for (int i = 0; i < _SuhoCollectionsIcon.Count(); ++i) {
        const bool isThere = step._List_SinsuCollection.Has(i);
        ShowPart(_SuhoCollectionsIcon[i], isThere);
        if (isThere) _SuhoCollectionsIcon[i]->SetIcon(step._List_SinsuCollection[i]);
    }
    ShowPart(_ObjNoneArchive, !step.IsReached());
    ShowPart(Obj_Reached, step.IsReached());
}

// --- The steps of a grade

void Contol_Suho_Collect::Open() {
    Object().SetActive(true);
    SetAllability();
    ClickListType(ToInt(_SuhoBookListType));
}
// Takes the steps of all grades, so the text depends neither on the chosen grade nor on the tab.
// That is why Open sets it and ClickListType leaves it alone.
void Contol_Suho_Collect::SetAllability() {
    _Text_Ablity->SetText(
        Join(TextData_SinsuCollect::EffectsOf(Collections().m_dicTextData_SinsuCollect.Values()), "\n"));
}
// The type must be stored before ClickGrade runs, because ClickGrade filters by the field. The
// same number selects the tab to paint.
void Contol_Suho_Collect::ClickListType(int type) {
    _SuhoBookListType = static_cast<SuhoBookListType>(type);
    PaintTabs(Text_ListType, Check_ListType, type);
    ClickGrade();
}
// The grade isn't stored here but read from the window on each call, so this panel must lie
// beneath a UICon_Suho. If the window's list isn't limited to one grade, the steps of grade 1 are
// shown.
void Contol_Suho_Collect::ClickGrade() {
    constexpr int Lowest = 1;
    const SpiritInfo& grades = Object().GetComponentInParent<UICon_Suho>()->Info();
    List<Stage*> shown;
    // Keeps the pointers to the table's steps that belong under the chosen tab; the steps
    // themselves aren't copied.
    for (Stage* step : Collections().GetAllCollection_EachGrade(grades.ListsOneGrade() ? grades.iClassList() : Lowest))
        if (IsInBook(_SuhoBookListType, step->IsReached())) shown.Add(step);
    ShowSteps(ListItem_Control_Suho_Collect, shown);
}

// Unlike the list of one grade, this shows reached and unreached steps together, without a filter.
void Control_Suho_CollectPreview::SetOpen(int i32Grade) {
    Open();
    const List<Stage*> steps = Collections().GetAllCollection_EachGrade(i32Grade);
    Text_Title->SetText(NameOfGrade(i32Grade));
    ShowSteps(ListItem_Control_Suho_Collect, steps);
}
// Clears the list before closing. The next SetOpen fills it again for its own grade.
void Control_Suho_CollectPreview::ClickClose() {
    ShowSteps(ListItem_Control_Suho_Collect, {});
    Close();
}

// --- All grades

void Control_Suho_Collect_New::Open() {
    Object().SetActive(true);
    // Close only switches off this panel's own object, so a preview that was open then would
    // otherwise still lie over the blocks at the next opening.
    ShowPart(Control_Suho_CollectPreview, false);
    // Gathers each grade once, in the order in which the table first names it. They aren't sorted.
    List<int> grades;
    for (const auto& [index, step] : Collections().m_dicTextData_SinsuCollect)
        if (!grades.Contains(step->_i32Grade)) grades.Add(step->_i32Grade);
    constexpr int Events = 0; // in this table; the guardians of events have Spirit::EventGrade
    // Moves events to the end: 0, 1, 2, 3 becomes 1, 2, 3, 0. Remove tells whether the grade was
    // there, so a table without events gets no empty block.
    if (grades.Remove(Events)) grades.Add(Events);
    ShowRows(_List_suho_Collect_GradeProgresses, grades.Count(),
             [&](int i, Suho_Collect_GradeProgress& block) { block.SetGrade(grades[i], Color_EachGrade(grades[i])); });
}
Color Control_Suho_Collect_New::Color_EachGrade(int grade) {
    return Hex(LookOfRank(grade).Panel);
}
// A place isn't a grade, so the block is asked for its own. With the blocks 1, 2, 3, 0, place 3
// opens the events, not grade 3. The place must be that of an existing block.
void Control_Suho_Collect_New::ClickPreview(int place) {
    Control_Suho_CollectPreview->SetOpen(_List_suho_Collect_GradeProgresses[place]->Grade());
}

void ListItem_Control_Suho_Collect_Inner::Set(const Stage& step) {
    _Text_Effect->SetText(StatGainText(step._i32CollectionEffectIndex, step._i32EffectStat));
    SetOnOff(step.IsReached());
}
// Sets cover and opacity for both cases, since a row may have shown a step in the other state
// before.
void ListItem_Control_Suho_Collect_Inner::SetOnOff(bool bArchive) {
    constexpr float Pale = 0.6f; // can still be read
    ShowPart(_Obj_Cover, !bArchive);
    _Text_Effect->SetAlpha(bArchive ? 1 : Pale);
}

// The grade is stored first because SetCurGradeAllOption reads it below, and because ClickPreview
// later asks for it through Grade.
void Suho_Collect_GradeProgress::SetGrade(int i32Grade, const Color& BGColor) {
    _i32Grade = i32Grade;
    _Image_BG->SetColor(BGColor);
    _Text_Name->SetText(NameOfGrade(i32Grade));
    // A block that is filled again starts with the summed stats, even if the player had switched
    // it to the single steps.
    ShowEach(false);
    const List<Stage*> steps = Collections().GetAllCollection_EachGrade(i32Grade);
    const int all = steps.Count();
    // Text and bar use the same two numbers: with five steps of which two are reached, both get 2
    // and 5.
    const auto reached = static_cast<int>(std::ranges::count_if(steps, &Stage::IsReached));
    Text_Progress->SetText(GoalCountText(reached, all, OutOf::Wide));
    ShowGoalBar(Image_Progress, reached, all);
    ShowRows(List_ListItem_Control_Suho_Collects, all,
             [&](int i, ListItem_Control_Suho_Collect_Inner& row) { row.Set(*steps[i]); });
    SetCurGradeAllOption();
}
// Without any lines the notice appears and the text becomes empty, so no stats of an earlier grade
// remain.
void Suho_Collect_GradeProgress::SetCurGradeAllOption() {
    const List<std::string> lines = Collections().Get_All_CollectEffect_EachGrade(_i32Grade);
    ShowPart(_Obj_Suho_Collect_GradeProgress_StatNone, lines.Empty());
    Text_EachGradeAllOption->SetText(Join(lines, "\n"));
}
void Suho_Collect_GradeProgress::ClickDetail() {
    ShowEach(!showsEach);
}
// Exactly one of the two views is visible. The flag must change together with them, as ClickDetail
// derives the next view from it.
void Suho_Collect_GradeProgress::ShowEach(bool on) {
    showsEach = on;
    ShowPart(ScrollView_EachOption, on);
    ShowPart(_ScrollView_AllOption, !on);
}
