/*
 * Collects the tabs of the layout, ties each button to its index and passes presses on to the
 * window. Created takes the tabs that exist; SetSubTab later fills the column, clones slots if
 * there are too few and adds the headers. A main tab runs SetMainTab and then, unless the window
 * declines, chooses sub tab 0. A sub tab fires the window's handler, repaints the column and
 * unfolds the header that holds it. The parallel lists share one index per tab, so a tab has to be
 * added to all of them together.
 */
#include "ui/framework/UIConBase_Tab.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"

COMPONENT(UIConBase_Tab, UICon, FIELDS(MainTabContent, SubTabCon, SubTabContent, SubTabDropdownPrefab, InnerCon),
          ACTIONS())
OPTIONAL(UIConBase_Tab, InnerCon) // the content, which gives up some width for the column of sub tabs

void UIConBase_Tab::Created() {
    UICon::Created();
    if (MainTabContent)
        for (int i = 0; i < MainTabContent->ChildCount(); ++i) TakeMainTab(MainTabContent->Child(i));
    if (SubTabContent)
        for (int i = 0; i < SubTabContent->ChildCount(); ++i)
            if (SubTabContent->Child(i) != SubTabDropdownPrefab) TakeSubTab(SubTabContent->Child(i));
    if (!SubTabs.Empty()) {
        // The first slot's sizes are kept as the usual ones, because headers can change those of
        // their tabs and CleanDropdowns has to restore them.
        initSubtabHeight = RectTrans_SubTabs[0]->Height();
        initSubtabFontSize = Texts_SubTab[0]->FontSize();
    }
}
void UIConBase_Tab::TakeMainTab(const Ref<SceneObject>& tab) {
    // The count before adding is the index of the new tab; the handler keeps it by value.
    const int number = MainTabs.Count();
    MainTabs.Add(tab);
    Buttons_MainTab.Add(tab->GetComponentInChildren<Button>(true));
    Texts_MainTab.Add(tab->GetComponentInChildren<Text>(true));
    SelectImages_MainTab.Add(tab->FindBelow("Image_MainTabSelected"));
    Buttons_MainTab[number]->OnClick.Add([this, number] { OnMainTabClick(number); });
}
void UIConBase_Tab::TakeSubTab(const Ref<SceneObject>& slot) {
    const int number = SubTabs.Count();
    SubTabs.Add(slot);
    RectTrans_SubTabs.Add(slot->Rectangle());
    Buttons_SubTab.Add(slot->GetComponentInChildren<Button>(true));
    Texts_SubTab.Add(slot->GetComponentInChildren<Text>(true));
    SelectImages_SubTab.Add(slot->FindBelow("Image_SubTabSelected"));
    Badge_SubTab.Add(slot->FindBelow("Badge_Parent_SubTab"));
    Buttons_SubTab[number]->OnClick.Add([this, number] { OnSubTabClick(number); });
}
void UIConBase_Tab::Open() {
    UICon::Open();
    if (isInitted) return;
    // Set before Init runs, so that opening the window again from within Init wouldn't start it a
    // second time.
    isInitted = true;
    Init();
}

// --- Choosing

void UIConBase_Tab::OnMainTabClick(int tabNum) {
    curMaintab = tabNum;
    SetMainTab(tabNum);
    // With an empty list of labels only the marks are updated, and the window's own label colours
    // stay.
    PaintTabs(MainTabColorChange() ? Texts_MainTab : List<Ref<Text>>(), SelectImages_MainTab, tabNum);
    if (AutoScrollMaintab() && MainTabs.Has(tabNum))
        UIManager::ScrollToSelectedTab(MainTabs[tabNum]->Rectangle(), false);
    // Comes after SetMainTab, so a column that the window sets up there already receives this
    // choice through its new handler.
    if (AutoClickSubtab()) OnSubTabClick(0);
}
void UIConBase_Tab::OnSubTabClick(int tabNum) {
    // The handler runs before the badges are refreshed, so a badge that it clears in subtabDatas
    // disappears with the same press.
    onSubTabClicked.Fire(tabNum);
    PaintTabs(Texts_SubTab, SelectImages_SubTab, tabNum);
    // Unfolds the header that holds the tab and folds the others: with headers over 0 to 2 and 3
    // to 5, tab 4 folds the first and unfolds the second.
    for (int i = 0; i < subtabDropdowns.Count(); ++i) {
        const bool holds = subtabDropdowns[i].Holds(tabNum);
        SetDropdownActive(i, holds);
        PaintTab(subtabDropdowns[i].text, holds);
    }
    RefreshSubtabBadge();
}
void UIConBase_Tab::OnDropdownClick(int dropdownNum) {
    if (GetDropdownEnabled(dropdownNum))
        SetDropdownActive(dropdownNum, false);
    else
        OnSubTabClick(subtabDropdowns[dropdownNum].firstIdx);
}

// --- The column

void UIConBase_Tab::SetSubTab(std::function<void(int)> onClickSubTab, const SubTabDatas& datas,
                              const List<DropdownInfo>& dropdowns) {
    constexpr float ColumnWidth = 230;
    subtabDatas = datas;
    // Removes every handler added so far, so a press doesn't also reach the one from the previous
    // column.
    onSubTabClicked.Clear();
    onSubTabClicked.Add(std::move(onClickSubTab));
    if (InnerCon) InnerCon->SetOffsetMin({ColumnWidth, 0});
    // Has to come before MakeHeader, which numbers the new headers from the start of the emptied
    // list and may set new sizes.
    CleanDropdowns();
    while (SubTabs.Count() < datas.Count()) TakeSubTab(SceneObject::Copy(SubTabs[0], SubTabContent));

    // All headers begin folded, which also hides sub tabs that stand between two headers and belong to neither.
    const auto isFolded = [&](int tab) {
        // Only the outermost bounds are read, so the headers must come in ascending order. With 2
        // to 3 and 5 to 6, tabs 2 to 6 are hidden, and 0 and 1 stay visible.
        return !dropdowns.Empty() && tab >= dropdowns[0].firstIndex && tab <= dropdowns.Last().lastIndex;
    };
    // Slots beyond the data are hidden and kept for a longer column later.
    for (int i = 0; i < SubTabs.Count(); ++i) {
        if (datas.Has(i)) Texts_SubTab[i]->SetText(datas[i]->name);
        SubTabs[i]->SetActive(datas.Has(i) && !isFolded(i));
    }
    for (const DropdownInfo& info : dropdowns) MakeHeader(info);
    RefreshSubtabBadge();
    ShowPart(SubTabCon, true);
}
// The range of the header must lie within the slots that SetSubTab has prepared, since it indexes
// their lists directly.
void UIConBase_Tab::MakeHeader(const DropdownInfo& info) {
    const int number = subtabDropdowns.Count();
    Dropdown header;
    header.gameObject = SceneObject::Copy(SubTabDropdownPrefab, SubTabContent);
    header.text = header.gameObject->GetComponentInChildren<Text>(true);
    header.arrowObj = header.gameObject->FindBelow("Image_Dropdown");
    header.badgeObj = header.gameObject->FindBelow("Badge_Parent_Tab");
    header.firstIdx = info.firstIndex;
    header.lastIdx = info.lastIndex;
    header.text->SetText(info.name);
    for (int i = info.firstIndex; i <= info.lastIndex; ++i) {
        if (info.fontSize > 0) Texts_SubTab[i]->SetFontSize(static_cast<float>(info.fontSize));
        if (info.height > 0) RectTrans_SubTabs[i]->SetHeight(static_cast<float>(info.height));
    }
    header.gameObject->GetComponentInChildren<Button>(true)->OnClick.Add([this, number] { OnDropdownClick(number); });
    // Takes the place of its first tab, which moves down with all that follow, so the header
    // stands right above its group.
    header.gameObject->SetSiblingIndex(SubTabs[info.firstIndex]->SiblingIndex());
    header.gameObject->SetActive(true);
    subtabDropdowns.Add(header);
}
void UIConBase_Tab::CleanDropdowns() {
    for (const Dropdown& header : subtabDropdowns) {
        // Moved to the end first, so that it doesn't stand between the slots should it still exist
        // when new headers are placed.
        header.gameObject->SetAsLastSibling();
        SceneObject::Destroy(header.gameObject);
        for (int i = header.firstIdx; i <= header.lastIdx; ++i) {
            Texts_SubTab[i]->SetFontSize(initSubtabFontSize);
            RectTrans_SubTabs[i]->SetHeight(initSubtabHeight);
        }
    }
    subtabDropdowns.Clear();
}
void UIConBase_Tab::ScrollToSubTab(int tab) {
    if (RectTrans_SubTabs.Has(tab)) Start(CoScroll(tab));
}
// The index checked by ScrollToSubTab still holds after the wait, as nothing in this class
// shortens the list.
Routine UIConBase_Tab::CoScroll(int tab) {
    co_await NextFrame();
    UIManager::ScrollToSelectedTab(RectTrans_SubTabs[tab], false);
}
void UIConBase_Tab::SetOffSubTab() {
    ShowPart(SubTabCon, false);
    if (InnerCon) InnerCon->SetOffsetMin({0, 0});
}
void UIConBase_Tab::RefreshSubtabBadge() {
    const auto hasBadge = [this](int tab) { return subtabDatas.Has(tab) && subtabDatas[tab]->activeBadge; };
    for (int i = 0; i < SubTabs.Count(); ++i) ShowPart(Badge_SubTab[i], hasBadge(i));
    for (const Dropdown& header : subtabDropdowns) {
        bool any = false;
        // One dot in the range is enough, so a folded group still shows that something waits
        // inside.
        for (int i = header.firstIdx; i <= header.lastIdx; ++i) any = any || hasBadge(i);
        ShowPart(header.badgeObj, any);
    }
}
void UIConBase_Tab::SetDropdownActive(int dropdownNum, bool active) {
    Dropdown& header = subtabDropdowns[dropdownNum];
    // A new header starts with isUnfolded false, which matches the tabs that SetSubTab has just
    // hidden.
    if (header.isUnfolded == active) return;
    header.isUnfolded = active;
    TurnFoldArrow(header.arrowObj, active);
    for (int i = header.firstIdx; i <= header.lastIdx; ++i) SubTabs[i]->SetActive(active);
}

void ChooseMainTab(UICon& window, int tab) {
    // Windows with this base are called directly and need no action registered for it.
    if (auto* tabbed = dynamic_cast<UIConBase_Tab*>(&window)) return tabbed->OnMainTabClick(tab);
    // Other windows have no base in common, but one of these actions, which their tabs call.
    for (const char* action : {"ClickMainTab", "ClickMainTap", "OnMainTabClick", "ClickTab"})
        if (window.RunAction(action, tab)) return;
    Log::Error("{} has no main tabs", EnumName(window._enum_UICon));
}

void ChooseSubTab(UICon& window, int tab) {
    // The first name that the window accepts ends the search; the error is logged only if neither
    // does.
    for (const char* action : {"ClickSubTab", "ButtonClickSubTab"})
        if (window.RunAction(action, tab)) return;
    Log::Error("{} has no sub tabs", EnumName(window._enum_UICon));
}
