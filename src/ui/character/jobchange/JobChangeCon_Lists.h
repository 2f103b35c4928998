// Stages that list what can be exchanged at the left and what the player has chosen to exchange in the middle. A press
// on an entry takes it across, or back.
#pragma once

#include "engine/ui/ShowPart.h"
#include "ui/character/jobchange/JobChangeCon.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIConBase_Tab.h"

// Opens a popup that lies in its stage: the back key closes it before the wizard, and it ends with the stage.
void OpenInStage(UICon& popup);
// Pictures of the last stage bear their names below them.
void WriteNameBelow(const Component& picture, const std::string& name);

struct JobChangeChoice {
    int subtab = 0;
    bool isChecked = false;       // pressed, and not taken across yet
    bool changeConfirmed = false; // chosen
};

// What such stages share whatever they list.
class JobChangeCon_Lists : public JobChangeCon {
public:
    void Open() override;
    void OnSubtabClicked(int subtab) override;
    virtual void OnClickSelectButton(bool select) = 0; // takes pressed entries across, or back
    void OnClickCheckBox();                            // an entry was pressed
    void RefreshUI();

    // The lists begin with a row each, of which more are cloned.
    Ref<SceneObject> LeftCon, CenterCon, FinalLeftCon, FinalRightCon;
    Ref<SceneObject> NonList; // the left list is empty
    Ref<SceneObject> FinalContent, FinalNonList;

protected:
    // Sub tabs below a header. Of a single one the header isn't shown.
    struct SubtabInfo {
        std::string dropdownName;
        List<int> keys;
    };
    template <typename E>
    static List<int> Keys(std::initializer_list<E> values) {
        List<int> keys;
        for (E value : values) keys.Add(static_cast<int>(value));
        return keys;
    }
    void MakeSubtabs(const List<SubtabInfo>& groups, const std::function<std::string(int key)>& nameOf);

    List<int> subtabKeys;
    SubTabDatas subtabDatas;
    List<DropdownInfo> dropdowns;
};

template <typename Choice, typename Row, typename SummaryRow>
class JobChangeCon_ListsOf : public JobChangeCon_Lists {
public:
    using ChoiceRef = std::shared_ptr<Choice>;

    void Open() override {
        for (const ChoiceRef& choice : choices) choice->isChecked = false;
        JobChangeCon_Lists::Open();
    }
    void OnSubtabClicked(int subtab) override {
        JobChangeCon_Lists::OnSubtabClicked(subtab);
        List<ChoiceRef> left;
        for (const ChoiceRef& choice : choices) {
            if (choice->changeConfirmed || !IsIn(*choice, subtab)) continue;
            choice->isChecked = false;
            left.Add(choice);
        }
        ShowRows(LeftListItems, left.Count(), [&](int i, Row& row) { ShowRow(row, left[i], false); });
        const List<ChoiceRef> chosen = Chosen();
        ShowRows(CenterListItems, chosen.Count(), [&](int i, Row& row) {
            ShowRow(row, chosen[i], IsIn(*chosen[i], subtab));
            if (chosen[i] == scrollTarget) AutoScroll(&row.Object(), false);
        });
        scrollTarget = nullptr;
        ShowPart(NonList, left.Empty());
    }
    void OnClickSelectButton(bool select) override {
        for (const ChoiceRef& choice : choices) {
            if (!choice->isChecked || choice->changeConfirmed == select) continue;
            if (select && !IsIn(*choice, curSubtab)) continue;
            choice->changeConfirmed = select;
            choice->isChecked = false;
            if (select) scrollTarget = choice;
            Moved(choice);
        }
        RefreshUI();
    }
    void OnFinalConfirm() override {
        JobChangeCon::OnFinalConfirm();
        const List<ChoiceRef> chosen = Chosen();
        ShowRows(finalLeftListItems, chosen.Count(),
                 [&](int i, SummaryRow& row) { ShowInSummary(row, *chosen[i], false); });
        ShowRows(finalRightListItems, chosen.Count(),
                 [&](int i, SummaryRow& row) { ShowInSummary(row, *chosen[i], true); });
        ShowPart(FinalContent, !chosen.Empty());
        ShowPart(FinalNonList, chosen.Empty());
    }
    List<ChoiceRef> Chosen() const {
        List<ChoiceRef> chosen;
        for (const ChoiceRef& choice : choices)
            if (choice->changeConfirmed) chosen.Add(choice);
        return chosen;
    }

    List<ChoiceRef> choices; // in the order of the sub tabs
    List<Ref<Row>> LeftListItems, CenterListItems;
    List<Ref<SummaryRow>> finalLeftListItems, finalRightListItems;

protected:
    void Created() override {
        LeftListItems = LeftCon->GetComponentsInChildren<Row>(true);
        CenterListItems = CenterCon->GetComponentsInChildren<Row>(true);
        finalLeftListItems = FinalLeftCon->GetComponentsInChildren<SummaryRow>(true);
        finalRightListItems = FinalRightCon->GetComponentsInChildren<SummaryRow>(true);
    }
    virtual bool IsIn(const Choice& choice, int subtab) const { return choice.subtab == subtab; }
    virtual void ShowRow(Row& row, const ChoiceRef& choice, bool isCurTab) = 0;
    virtual void ShowInSummary(SummaryRow& row, const Choice& choice, bool isChanged) = 0;
    virtual void Moved(const ChoiceRef& /*choice*/) {}

    // Takes the entries over, sorted by their sub tabs, and marks the tabs that have some.
    void SetChoices(List<ChoiceRef> found) {
        choices = std::move(found);
        choices.Sort([](const ChoiceRef& a, const ChoiceRef& b) { return a->subtab < b->subtab; });
        for (const ChoiceRef& choice : choices) subtabDatas[choice->subtab]->activeBadge = true;
    }

private:
    ChoiceRef scrollTarget; // comes into view when the list is drawn
};
