/*
 * Draws one quest row and hands a press on it to the window that lists it. Title and state are set
 * independently, one from a quest index looked up in the quest table, the other from the number of
 * a QuestStage. Selecting a row changes just its colours and the selection mark, so it can happen
 * before or after either of them.
 */
#include "ui/quests/ListItem_Quest.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/quests/UICon_Quest.h"

COMPONENT(ListItem_Quest, ListItem, FIELDS(_obj_Badge, _obj_Selected, Obj_Open, Text_QuestTitle, Text_Complete),
          ACTIONS())

void ListItem_Quest::ClickListItem() {
    Ref<UICon> window = Object().GetComponentInParent<UICon_Quest>();
    // All present rows lie there. One elsewhere would tell the window of quests or that of results, whichever was
    // opened last.
    if (!window) window = UIManager::instance->Find<UICon>(UIManager::instance->OpenUI);
    if (window) window->ClickListItem(&Object());
}

// Selecting and deselecting share this, so that each undoes exactly what the other has set.
static void PaintQuest(const ListItem_Quest& row, bool isSelected) {
    for (const Ref<Text>& label : {row.Text_QuestTitle, row.Text_Complete})
        TextColours::SetTextColor(isSelected ? enum_TextColor::White : enum_TextColor::Gray, label);
    ShowPart(row._obj_Selected, isSelected);
}
void ListItem_Quest::SelectListItem() {
    PaintQuest(*this, true);
}
void ListItem_Quest::DeSelectListItem() {
    PaintQuest(*this, false);
}

// A quest that the table lacks blanks the title, so the name of an earlier quest can't linger.
void ListItem_Quest::SetQuestTitle(int iQueindex) {
    const _TextData_QuestInfo_New* quest = TextDataHolder::GetTextData_QuestInfo().Find(iQueindex);
    Text_QuestTitle->SetText(quest ? quest->GetName() : "");
}
void ListItem_Quest::SetQuestState(int iState) {
    static constexpr const char* names[] = {
        "UI.ListltemQuest.Accept.ImPossible", "UI.ListltemQuest.Accept.Possible",
        "UI.ListltemQuest.Ongoing",           "UI.ListltemQuest.Reward",
        "UI.ListltemQuest.Complete",          "UI.ListltemQuest.Bug"}; // by QuestStage
    // A number outside 0 to 5 leaves the whole row as it was, even its visibility.
    if (iState < 0 || iState >= std::ssize(names)) return;
    const QuestStage stage{iState};
    Object().SetActive(stage != QuestStage::Unknown);
    ShowPart(Obj_Open, stage == QuestStage::Offered || stage == QuestStage::Claimable);
    // States other than NotYet set 1 again, so a row that was dimmed before recovers.
    if (const auto look = GetComponent<CanvasGroup>()) look->SetAlpha(stage == QuestStage::NotYet ? 0.5f : 1);
    Text_Complete->SetText(Words(names[iState]));
}
