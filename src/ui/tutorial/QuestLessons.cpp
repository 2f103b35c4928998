/*
 * Turns the steps of a main quest into calls on the tutorial window: accepting it or entering a
 * map starts a run, arriving looks for the NPC, reaching the goals clears bubble and marks, and
 * payment may bring the final celebration. Except for payment, these act only on quests marked
 * QuestTutorial::Leads. No state is kept here; the present quest and the flags come from Game().
 */
#include "ui/tutorial/QuestLessons.h"

#include "game/GameMain.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/HuntHere.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/camera/SceneCameras.h"

static Ref<TutorialEditor> OpenLesson() {
    return Opened<TutorialEditor>(enum_UICon::Tutorial);
}

static void LeadThroughQuest(int quest) {
    UIManager& windows = *UIManager::instance;
    TutorialEditor& tutorial = *windows.Find<TutorialEditor>(enum_UICon::Tutorial);
    // Begins refuses when the first step belongs to the offer dialog and that run isn't over, so
    // the run isn't started twice.
    if (!tutorial.Begins(quest, TutorialEditor::Accepted)) return;
    // Goes on from the saved step, whereas EnteredMap starts again at step 0.
    windows.TutorialStartCall(quest, Game().tutorialData->iTutorialSubIndex);
}
void QuestLessons::Accepted(const _TextData_QuestInfo_New& quest) {
    // with automatic quests nobody reads
    if (quest.iQuest_Tutorial == QuestTutorial::Leads && !Game().bautoQuest) LeadThroughQuest(quest.iQuest_Index);
}

void QuestLessons::Arrived(const _TextData_QuestInfo_New& quest) {
    const Ref<TutorialEditor> editor = OpenLesson();
    if (editor && quest.iQuest_Tutorial == QuestTutorial::Leads) editor->ExceptionTutorialCheck(quest.iQuest_Index);
}

void QuestLessons::GoalsReached() {
    const Ref<TutorialEditor> editor = OpenLesson();
    const auto* story = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    if (!editor || !story || story->iQuest_Tutorial != QuestTutorial::Leads) return;
    // Bubble and marks go at once, because EndWithQuest only sets a flag and the run is broken off
    // later.
    editor->NPCTalkDie();
    editor->AllOff();
    editor->EndWithQuest();
    StopHunting();
}

void QuestLessons::Paid(int quest) {
    if (quest != TextDataHolder::GetTextData_QuestInfo().iTutorialClear) return;
    // Comes before the editor is looked up, so the colours change even if that window isn't open.
    SceneCameras::PostProcess_Change(false); // from now on, the field has its usual colours
    const Ref<TutorialEditor> editor = OpenLesson();
    if (editor && !Game()._bTutorialClear) editor->InvokeTutorialClaer();
}

void QuestLessons::EnteredMap() {
    const QuestData_Main& main = *Game().mainQuest;
    const _TextData_QuestInfo_New* quest =
        TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(main.iQuestIndex);
    if (!quest || quest->iQuest_Tutorial != QuestTutorial::Leads || !main.bProgress || Game().bautoQuest) return;
    if (AreCountsReached(main, *quest)) return;
    UIManager::instance->TutorialStartCall(main.iQuestIndex, 0);
    UIManager::instance->DirectionArrowCheck();
}
