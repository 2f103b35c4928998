/*
 * Builds the sub tabs of a stage with lists and connects them to the window, which calls back when
 * one is clicked. MakeSubtabs must run before Open, as Open hands over what it made. RefreshUI
 * repeats the click on the current tab, and because OnSubtabClicked is virtual, this fills the
 * derived stage's lists again.
 */
#include "ui/character/jobchange/JobChangeCon_Lists.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Text.h"
#include "game/Localization.h"
#include "ui/character/UICon_JobChange.h"

COMPONENT(JobChangeCon_Lists, JobChangeCon,
          FIELDS(LeftCon, CenterCon, FinalLeftCon, FinalRightCon, NonList, FinalContent, FinalNonList), ACTIONS())

void JobChangeCon_Lists::MakeSubtabs(const List<SubtabInfo>& groups,
                                     const std::function<std::string(int key)>& nameOf) {
    subtabKeys.Clear();
    subtabDatas.Clear();
    dropdowns.Clear();
    for (const SubtabInfo& group : groups) {
        const int first = subtabKeys.Count();
        // Stores the first and last place of the group: groups of three and two keys get 0 to 2
        // and 3 to 4.
        dropdowns.Add({Localization::Translate(group.dropdownName), first, first + group.keys.Count() - 1});
        for (int key : group.keys) {
            subtabKeys.Add(key);
            subtabDatas.Add(std::make_shared<SubTabData>(nameOf(key)));
        }
    }
}

void OpenInStage(UICon& popup) {
    // The qualified call runs the base Open even if the popup's class overrides it.
    popup.UICon::Open();
    popup.ClosesByBackKey();
}

void WriteNameBelow(const Component& picture, const std::string& name) {
    if (const Ref<SceneObject> label = picture.Object().FindBelow("NameBelow"))
        label->GetComponent<Text>()->SetText(name);
}

void JobChangeCon_Lists::Open() {
    for (const Ref<UICon>& popup : Object().GetComponentsInChildren<UICon>(true)) popup->Close();
    const bool hasHeaders = dropdowns.Count() > 1;
    owner->SetSubTab([this](int subtab) { OnSubtabClicked(subtab); }, subtabDatas,
                     hasHeaders ? dropdowns : List<DropdownInfo>());
}
void JobChangeCon_Lists::OnSubtabClicked(int subtab) {
    JobChangeCon::OnSubtabClicked(subtab);
    // The mark set by SetChoices goes once the tab has been opened.
    subtabDatas[subtab]->activeBadge = false;
}
void JobChangeCon_Lists::RefreshUI() {
    OnSubtabClicked(curSubtab);
    RefreshCost(true);
}
