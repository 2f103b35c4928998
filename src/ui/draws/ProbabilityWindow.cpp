/*
 * Runs the tabs of the windows that list chances. Tabs present from the start are bound in
 * Created, and ShowSubTabs adds copies when a window has more names than tabs. A click reaches
 * ClickSubTab, where the window changes its content and marks the tab. Labels and marks share one
 * index, so both lists must grow together. The window with grades also keeps its shares, to
 * rewrite a tab's texts whenever the choice changes.
 */
#include "ui/draws/ProbabilityWindow.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "ui/draws/Listitem_Probablity.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"

COMPONENT(ProbabilityWindow, UICon, FIELDS(_Text_Title, _Text_SubTabList, _Obj_SubTab_Selected, infinitScroll),
          ACTIONS())
COMPONENT(GradeProbabilityWindow, ProbabilityWindow,
          FIELDS(_Obj_RankTab, _Obj_RankTab_Selected, _Text_RankType, _Text_RankProb), ACTIONS(ClickRankTab))

Ref<SceneObject> ProbabilityWindow::SubTab(int tab) const {
    // The list holds the labels, which lie inside their buttons; the whole tab is therefore found
    // upwards from the label.
    return &_Text_SubTabList[tab]->Object().GetComponentInParent<Button>()->Object();
}
void ProbabilityWindow::Created() {
    UICon::Created();
    for (int i = 0; i < _Text_SubTabList.Count(); ++i) BindSubTab(i);
}
void ProbabilityWindow::BindSubTab(int tab) {
    SubTab(tab)->GetComponent<Button>()->OnClick.Add([this, tab] { ClickSubTab(tab); });
}
void ProbabilityWindow::ShowSubTabs(const List<std::string>& names) {
    const Ref<SceneObject> first = SubTab(0);
    // With 2 tabs and 5 names, this makes tabs 2, 3 and 4. Tabs are not removed again: a later
    // call with fewer names hides the surplus below.
    while (_Text_SubTabList.Count() < names.Count()) {
        const Ref<SceneObject> copy = SceneObject::Copy(first, first->Parent());
        _Text_SubTabList.Add(copy->GetComponentInChildren<Text>(true));
        // The copy's mark is found by its place among the children, so the mark must lie directly
        // under the button.
        _Obj_SubTab_Selected.Add(copy->Child(_Obj_SubTab_Selected[0]->SiblingIndex()));
        // Comes after the label is added, because SubTab looks the button up through that list.
        BindSubTab(_Text_SubTabList.Count() - 1);
    }
    for (int i = 0; i < _Text_SubTabList.Count(); ++i) {
        if (names.Has(i)) _Text_SubTabList[i]->SetText(names[i]);
        SubTab(i)->SetActive(names.Has(i));
    }
}
void ProbabilityWindow::MarkSubTab(int tab) {
    PaintTabs(_Text_SubTabList, _Obj_SubTab_Selected, tab);
}

// --- Tabs of the grades

void GradeProbabilityWindow::ShowGrades(const List<Share>& shares) {
    // Kept first, since WriteGrade reads the share from here, now and at each later choice.
    shown = shares;
    for (int i = 0; i < _Obj_RankTab.Count(); ++i) {
        ShowPart(_Obj_RankTab[i], shares.Has(i));
        if (shares.Has(i)) WriteGrade(i, false);
    }
}
// The chosen tab has a bright ground, on which the grade's colour would be hard to read.
void GradeProbabilityWindow::WriteGrade(int tab, bool isChosen) {
    const auto [grade, name, part] = shown[tab];
    const auto paint = [&](const std::string& text) { return isChosen ? text : InGradeColor(grade, text); };
    _Text_RankType[tab]->SetText(paint(name));
    // The part is a share of 1 and not in millionths: 0.25 stands for 25 percent.
    _Text_RankProb[tab]->SetText(paint(ChanceText(part, {.All = true})));
}
void GradeProbabilityWindow::MarkGrade(int tab) {
    PaintTabs(_Obj_RankTab_Selected, tab);
    // Writes all grades again, not just the chosen one, so that the tab chosen before gets its
    // colour back.
    for (int i = 0; i < _Obj_RankTab.Count(); ++i)
        if (shown.Has(i)) WriteGrade(i, i == tab);
}
