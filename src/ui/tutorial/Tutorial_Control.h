// The tutorial of one quest. It runs its steps one after the other: finds what the step wants pressed, lifts it over
// the dimmed screen, and waits until the player has done it. TypeSetting sets a step up, GroupFind and the other Find
// methods look for what it is about, TutorialProcess shows it, and Click waits for its end. What the player or the game
// does then leads to TutorialExit, Close and NextTutorial. EndRun ends the whole tutorial, CurTutorialExit breaks it
// off in the middle of a step. All of them are about the present step, but for those that take an `order`, the place of
// another one in tutorialInfo: it becomes the present step first.
//
// The kinds of steps (TutorialType) differ in how they are found (GroupFind), shown (TutorialProcess), waited for
// (Click) and put back (PutBack), and in what the game's news mean for them (TutorialEditor::StepHappened).
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/tutorial/LiftedControl.h"

class Button;
class InfinitScroll;
class ListItem;
class NPC;
class PageScroller;
class QuickSlotBtn;
class TutorialEditor;
class TutorialInfo;
enum class TutorialType : int32_t;
enum class enum_UICon : int32_t;

class Tutorial_Control : public Component {
public:
    // --- The run (Tutorial_Control.cpp)
    void Begin(int order);       // leads through the steps from this one on
    void TypeSetting(int order); // sets a step up
    void TutorialProcess();      // shows the step, once what it is about was found
    void WaitForGame();          // shows a step that ends when the game reports it
    void Click();                // waits for the end of the step
    void Toggle(bool bActive);   // the toggle of a step was switched

    // --- The end of a step. Each of the first three leads to the next one.
    void TutorialExit(int order); // the player has done it
    void Close();                 // clears it away
    void NextTutorial(int order); // begins the step after it; after the last one the run is over
    void NextTutorial() { NextTutorial(iSaveOrder); }
    void InvokeTutorExit();              // the time of a step that only shows something is over
    void TutorialObjectCheck(int order); // puts back what the step has lifted; if that is nothing, the next step begins

    // --- The end of the run before its last step
    void TutorialClearCheck(); // waits for the end of the quest, which breaks the run off
    void CurTutorialExit();    // breaks it off: clears the running step away, and then
    void EndRun();             // uncovers the screen

    // --- When nothing happens for a while (Tutorial_Control_Reset.cpp)
    void ConfirmTutorialReset(bool confirm);           // true: begins anew
    void MainQuestAccept_ConfirmRecive(bool bConfirm); // true: accepts the quest once more, which begins its tutorial

    // --- Finding what a step is about (Tutorial_Control_Find.cpp)
    Routine GroupFindCo(enum_UICon enum_UICon); // loads the window that the step is about
    void GroupFind();
    void FindButton(const std::string& objName);
    void FindToggle(const std::string& objName);
    void FindSlider(const std::string& objName);
    void FindPotion(const std::string& objName);
    void FindSceneObject(const std::string& objName);
    void FindMugong(const std::string& objName);
    void FindQuickSlot(const std::string& objName);
    void FakeProcess(); // shows a step that had to wait: for windows to close, or for its quick slot to come into view

    // --- Rows of lists, and NPCs (Tutorial_Control_Rows.cpp)
    void FindUseObject(); // opens the window with the step's item, tablet or skill
    // Look for its row there, a moment later.
    void DelayInvenCheck();
    void DelaySkillCheck();
    void DelayMapaeCheck();
    // Whether this character has ever finished the tutorial of this quest.
    static bool IsLearnt(int quest);
    void ExceptionTutorialCheck();      // looks for the NPC that the step is about
    static Ref<NPC> FindNPC(int index); // the nearest one in view

    int QuestIndex = 0;
    Ref<TutorialEditor> tutorialEditor; // the window around it
    List<Ref<TutorialInfo>> tutorialInfo;

    int iSaveOrder = -1;         // the present step, which runs or is being set up; -1: none
    bool TutorialCheck = false;  // the run is over. Unless it was broken off, iSaveOrder is still its last step
    int iFindIndex = 0;          // the item, tablet or skill of the step
    Ref<QuickSlotBtn> SavedSlot; // chosen by one step for a later one

protected:
    void Created() override;

private:
    TutorialInfo& StepAt(int order) const { return *tutorialInfo[order]; }
    TutorialInfo& Present() const { return StepAt(iSaveOrder); }
    // A press or a delayed call may want to go on with a run that was broken off since its quest is over. Then this
    // ends it again, with the step that was to go on (iSaveOrder), and returns true.
    bool EndIfOver();
    void SkipTo(TutorialType kind); // goes on with the next step of that kind; without one the run ends
    void ApplyTalk(const TutorialInfo& step);
    void ShowTalk(const TutorialInfo& step);
    void Dim(const TutorialInfo& step);
    void EndDim(const TutorialInfo& step);
    void ShowWay(const TutorialInfo& step);
    Ref<SceneObject> Uncover(const TutorialInfo& step); // what is to be pressed, with the rest of the screen dimmed
    Ref<SceneObject> TargetOf(const TutorialInfo& step) const;
    void ShowItem(const TutorialInfo& step); // opens the details of the step's item, if it has any
    void Lift(const TutorialInfo& step);
    void Lower();
    void PutBack(TutorialInfo& step);
    void ResetStep(TutorialInfo& step);
    void CancelSearch(); // also ends all other delayed calls of a step
    void WatchWay(int order);
    bool IsAsked(const TutorialInfo& step) const; // its button is on the screen
    void StopWatchdog();
    void RestartWatchdog();
    Routine Watch();
    void BeginAnew(); // begins the quest, or an ordered lesson, from its first step
    bool IsOccupied() const;
    bool HasShutIn() const; // nothing can be pressed, not even what the step wants
    void FindWayOut();
    Routine WaitForQuest();

    void Schedule(const char* action, float seconds);
    // Makes it the button of the step; false if it can't be lifted.
    bool TakeButton(const Ref<Button>& button);
    bool TakeRow(const Ref<ListItem>& row);
    // Shows the step at the wanted row, or skips the step if nothing in the row can be pressed. False without such a
    // row.
    bool GoOnWithRow(InfinitScroll& list, const std::function<bool(const Ref<ListItem>& row)>& isWanted);
    Ref<QuickSlotBtn> FindQuickSlotPage(PageScroller& scroller) const;
    Routine IE_ExceptionTutoril_Check();

    std::function<void()> action; // ends the running step
    int listener = 0;             // the id of `action` among the handlers of the step's control
    std::string strJobTalk;       // what the running step says to the player's class
    uint64_t iFindUnique = 0;     // the stack of items that the step looks for
    bool bCurTutorilExit = false; // the last run was broken off, because its quest is over or otherwise

    Ref<SceneObject> tempGo; // what the step wants pressed
    LiftedControl lifted;

    RunningRoutine ParentUIConSetCo, TutorialDelayError, corou_ClearCheck, npcSearch;
    std::optional<int> iResetOrder; // the step at which the player is asked whether to begin anew, while he is
    std::optional<int> iLostOrder;  // the step that had to be set up once more
};
