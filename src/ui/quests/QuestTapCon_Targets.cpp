// Those whom the search has found near the player, and the monsters that automatic hunting prefers.
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/StateRules.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/ListItem_Reserch.h"
#include "ui/quests/ListItem_TargetHuntInfo.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// --- Those near the player

static void LeaveSearch(const Clickable& who) {
    // Without a tracker on screen nothing is removed here, and the search list keeps its entry.
    if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) tracker->Delete_ReserchCon(who.unique);
}
// Takes a member function so that the handlers below share one check for a missing tracker.
static void FollowSearch(void (QuestTapCon::*follow)()) {
    if (const auto tracker = OnScreen(&BaseScreenUI::questTapCon)) ((*tracker).*follow)();
}
// Initialising this array registers the handlers. That happens at start-up, so each of them looks
// up the tracker only when its event comes.
static const int searchFollows[] = {
    FieldNews::Died.Add([](Character& who) { LeaveSearch(who); }),
    FieldNews::Left.Add([](Clickable& who) {
        // Whoever leaves without having been found by the search needs no walk through the list.
        if (Game()._FieldObjectManage->list_Research.Contains(&who)) LeaveSearch(who);
    }),
    // Petrified characters, for example, can't be a target.
    FieldNews::StateChanged.Add([](Character& who, e_StateModifiers state, bool has) {
        // Only the beginning of such a state counts. When it ends, nobody is put back into the
        // list.
        if (has && RulesOf(state).Protects) LeaveSearch(who);
    }),
    FieldNews::AttackersChanged.Add([] { FollowSearch(&QuestTapCon::Reserch_AttackerCheck); }),
    PlayerControl::TargetChanged.Add([] { FollowSearch(&QuestTapCon::Reserch_TargetCheck); }),
    FieldNews::SearchedMoved.Add([] { FollowSearch(&QuestTapCon::Update_Reserch_Distance); }),
};

// Fills the rows from two lists of the field that belong together by index: list_Research and
// list_ReserchDistance. All rows are hidden first, so those that aren't filled again stay hidden.
void QuestTapCon::Update_ReserchCon() {
    const FieldObjectManage& field = *Game()._FieldObjectManage;
    for (const Ref<ListItem_Reserch>& row : listItem_Reserch) ShowPart(row, false);
    // With 7 found and 5 rows, only the first 5 get a row and a mark.
    const int count = std::min(field.list_Research.Count(), listItem_Reserch.Count());
    for (int i = 0; i < count; ++i) {
        const Ref<Clickable> found = field.list_Research[i];
        // An empty entry leaves its row hidden but keeps its number: if the second of three is
        // empty, the others are still 1 and 3.
        if (!found) continue;
        ListItem_Reserch& row = *listItem_Reserch[i];
        ShowPart(listItem_Reserch[i], true);
        const std::string name = found->GetName();
        row.ListSetting(found->myType == CharacterType::PC ? PlayerText(name) : name, field.list_ReserchDistance[i],
                        found->unique, i + 1, found);
        // The row may have shown somebody else before, so both states are determined anew for the
        // one it shows now.
        row.TargetCheck();
        row.AttackerCheck();
        // The mark in the field bears the same number as the row.
        if (found->myType == CharacterType::NPC || found->myType == CharacterType::PC)
            found.As<Character>()->ReserchMarkOnOff(true, i + 1);
    }
}

// Removes the entry with this unique and, along the way, all empty ones. If nothing was removed,
// the rows stay as they are.
void QuestTapCon::Delete_ReserchCon(uint32_t unique) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const int before = field.list_Research.Count();
    // Runs backwards, so that a removal doesn't shift entries that are still to be looked at.
    for (int i = before - 1; i >= 0; --i) {
        const Ref<Clickable> found = field.list_Research[i];
        if (found && found->unique != unique) continue;
        // The mark has to go before the entry does, since the redrawing only reaches those still
        // in the list.
        if (const Ref<Character> character = found.As<Character>()) character->ReserchMarkOnOff(false, -1);
        field.RemoveSearched(i);
    }
    // draws the list and the marks in the field anew, since the others move up
    if (field.list_Research.Count() != before) Update_ReserchCon();
}

// Changes only the distances in rows already shown. Row i belongs to distance i, as in
// Update_ReserchCon.
void QuestTapCon::Update_Reserch_Distance() {
    const List<float>& distances = Game()._FieldObjectManage->list_ReserchDistance;
    for (int i = 0; i < std::min(listItem_Reserch.Count(), distances.Count()); ++i)
        if (IsShown(listItem_Reserch[i])) listItem_Reserch[i]->UpdateDistance(distances[i]);
}
void QuestTapCon::Reserch_AttackerCheck() {
    for (const Ref<ListItem_Reserch>& row : listItem_Reserch)
        if (IsShown(row)) row->AttackerCheck();
}
void QuestTapCon::Reserch_TargetCheck() {
    for (const Ref<ListItem_Reserch>& row : listItem_Reserch)
        if (IsShown(row)) row->TargetCheck();
}

// Chooses the next one in the list; after the last comes the first.
void QuestTapCon::OnClickNextTarget() {
    const int count = listItem_Reserch.Count();
    // Stays -1 if no shown row is the current target; the search below then begins at row 0.
    int current = -1;
    for (int i = 0; i < count; ++i)
        if (IsShown(listItem_Reserch[i]) && listItem_Reserch[i]->IsCurTarget()) current = i;
    const int others = current < 0 ? count : count - 1; // a press on the chosen one would attack
    // With 5 rows and row 3 chosen, this tries 4, 0, 1 and 2. Hidden rows are passed over, and
    // without rows the loop never runs, so there is no division by zero.
    for (int i = 1; i <= others; ++i) {
        const Ref<ListItem_Reserch>& next = listItem_Reserch[(current + i) % count];
        if (IsShown(next)) return next->OnClick();
    }
}

// --- Monsters that automatic hunting prefers

void QuestTapCon::SetTargetHuntView() {
    const List<int>& hunted = Game().listTargetHuntNPCIndexs;
    // Either the button or the list is visible, never both.
    ShowPart(Button_TargetHuntSetting, hunted.Empty());
    ShowPart(Obj_TargetHuntListView, !hunted.Empty());
    if (hunted.Empty()) return;
    for (int i = 0; i < ListItem_TargetHuntInfos.Count(); ++i) {
        // Rows beyond the end of the hunted list get a null pointer, which also replaces what they
        // showed before.
        const auto* npc = hunted.Has(i) ? TextDataHolder::GetTextData_NPCInfo().Find(hunted[i]) : nullptr;
        // A monster without a picture is passed on as null too, though it stays in the hunted
        // list.
        const bool hasPicture = npc && !npc->strIdle_Image.empty();
        ListItem_TargetHuntInfos[i]->SetListItem_TargetHuntInfo(hasPicture ? npc : nullptr);
    }
}

void QuestTapCon::ClickTargetHuntSetting() {
    UIManager::instance->UIOpen(enum_UICon::UICon_Book_NPC);
}
void QuestTapCon::ClickTargetHuntDelete() {
    // Runs only after a yes. The view is set again afterwards because it depends on whether the
    // hunted list is empty.
    const auto answer = [this] {
        MainScreen()->TargetHunt_PlayerPrefs_DeleteALLData();
        SetTargetHuntView();
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, OnYes(answer)},
                                          Words("QuestTapCon.ClickTargetHuntDelete.131.20"));
}
