// The base for stages with two lists: on the left the things that can be exchanged, in the middle those that the player
// has chosen. A press moves an entry from one list to the other.
#pragma once

#include "engine/ui/ShowPart.h"
#include "ui/character/jobchange/JobChangeCon.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UIConBase_Tab.h"

// Opens a popup that belongs to a stage. The back key closes it before the whole window, and it closes together with
// its stage.
void OpenInStage(UICon& popup);
// In the last stage, writes the name below a picture.
void WriteNameBelow(const Component& picture, const std::string& name);

struct JobChangeChoice {
    int subtab = 0;
    bool changeConfirmed = false; // the player has chosen it, so it is in the middle list
};

// The part that doesn't depend on what the lists contain.
class JobChangeCon_Lists : public JobChangeCon {
public:
    void Open() override;
    void OnSubtabClicked(int subtab) override;
    // An entry was pressed: moves it to the other list.
    virtual void OnClickSelectButton(const std::shared_ptr<JobChangeChoice>& pressed) = 0;
    void RefreshUI();

    // The parents of the lists. Each contains one row at first; copies are made if more are needed.
    Ref<SceneObject> LeftCon, CenterCon, FinalLeftCon, FinalRightCon;
    Ref<SceneObject> NonList; // shown if the left list is empty
    Ref<SceneObject> FinalContent, FinalNonList;

protected:
    // Some sub tabs with a common heading. If there is only one such group, its heading is hidden.
    struct SubtabInfo {
        std::string dropdownName; // the key of its text
        List<int> keys;
    };
    void MakeSubtabs(const List<SubtabInfo>& groups, const std::function<std::string(int key)>& nameOf);

    List<int> subtabKeys;
    SubTabDatas subtabDatas;
    List<DropdownInfo> dropdowns;
};

template <typename Choice, typename Row, typename SummaryRow>
class JobChangeCon_ListsOf : public JobChangeCon_Lists {
public:
    using ChoiceRef = std::shared_ptr<Choice>;

    void OnSubtabClicked(int subtab) override {
        JobChangeCon_Lists::OnSubtabClicked(subtab);
        List<ChoiceRef> left;
        for (const ChoiceRef& choice : choices)
            if (!choice->changeConfirmed && IsIn(*choice, subtab)) left.Add(choice);
        ShowRows(LeftListItems, left.Count(), [&](int i, Row& row) { ShowRow(row, left[i], false); });
        const List<ChoiceRef> chosen = Chosen();
        ShowRows(CenterListItems, chosen.Count(), [&](int i, Row& row) {
            ShowRow(row, chosen[i], IsIn(*chosen[i], subtab));
            if (chosen[i] == scrollTarget) AutoScroll(&row.Object(), false);
        });
        scrollTarget = nullptr;
        ShowPart(NonList, left.Empty());
    }
    void OnClickSelectButton(const std::shared_ptr<JobChangeChoice>& pressed) override {
        const ChoiceRef choice = std::static_pointer_cast<Choice>(pressed);
        choice->changeConfirmed = !choice->changeConfirmed;
        if (choice->changeConfirmed) scrollTarget = choice;
        Moved(choice);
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

    List<ChoiceRef> choices; // sorted by sub tab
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

    // Sorts the entries by their sub tabs, and puts a mark on the tabs that have some.
    void SetChoices(List<ChoiceRef> found) {
        choices = std::move(found);
        choices.Sort([](const ChoiceRef& a, const ChoiceRef& b) { return a->subtab < b->subtab; });
        for (const ChoiceRef& choice : choices) subtabDatas[choice->subtab]->activeBadge = true;
    }

private:
    ChoiceRef scrollTarget; // the entry to which the list scrolls when it is filled next
};
