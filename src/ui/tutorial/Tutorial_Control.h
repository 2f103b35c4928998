// The tutorial of one quest: a run through its steps, one after the other. Each step is set up (TypeSetting), found
// (GroupFind), shown (TutorialProcess) and waited for (Click), until the player has done it (TutorialExit) and the next
// one follows (NextTutorial). CurTutorialExit breaks the run off, at any time.
//
// What is different from kind to kind of steps stands in one table, RulesOf in Tutorial_Control_Kinds.cpp.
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
class UICon;
enum class TutorialType : int32_t;
enum class enum_UICon : int32_t;

class Tutorial_Control : public Component {
public:
    void Begin(int order);         // leads through the steps from this one on
    void CurTutorialExit();        // breaks the run off, if one is under way
    void StepIsDone(int order);    // the game reports that the player has done what this step asks for
    void StepHappened(int order);  // or that something has happened which it may wait for
    void ExceptionTutorialCheck(); // looks for the NPC that the step is about

    int QuestIndex = 0;
    Ref<TutorialEditor> tutorialEditor;   // the window around it
    List<Ref<TutorialInfo>> tutorialInfo; // the steps

    // --- How far the run is
    bool TutorialCheck = false; // it is over: nothing that is pressed or reported leads on
    // The present step. Once all are done the last one stays here, as its marks stay, until the quest is over too.
    int iSaveOrder = -1;
    bool bCurTutorilExit() const { return iSaveOrder == -1; } // nothing is left of the run, or none has begun
    bool HasLifted() const { return static_cast<bool>(lifted.Control()); } // something can be pressed over the cover

protected:
    void Created() override;

private:
    // A kind of step. All but Hear are about the present step.
    struct StepRules {
        // Finds what the step is about, and calls TutorialProcess to show it, or NextTutorial to pass the step over.
        void (Tutorial_Control::*Find)();
        void (Tutorial_Control::*Show)();          // and calls Click, if it waits for the player
        void (Tutorial_Control::*Wait)();          // sees to it that TutorialExit or NextTutorial is called at the end
        void (Tutorial_Control::*Hear)(int order); // see StepHappened
    };
    static const StepRules& RulesOf(const TutorialInfo& step);

    TutorialInfo& StepAt(int order) const { return *tutorialInfo[order]; }
    TutorialInfo& Present() const { return StepAt(iSaveOrder); }

    // --- The way of a step (Tutorial_Control.cpp)
    void TypeSetting(int order);
    void TutorialProcess();
    void Click();
    void TutorialExit(int order); // the player has done it
    void Close();                 // clears it away, and goes on
    void NextTutorial(int order); // begins the step after this one, or ends the run
    void NextTutorial() { NextTutorial(iSaveOrder); }
    void InvokeTutorExit();              // the time of a step that only shows something is over
    void TutorialObjectCheck(int order); // puts back what the step has lifted; if that is nothing, the next step begins
    void ResetStep(TutorialInfo& step);
    // Goes on with the step after so many seconds, in place of what was to go on with it before.
    void Schedule(float seconds, std::function<void()> part);
    void CancelSearch(); // ends all that a step has scheduled

    // --- The end of the run
    void Finish();      // all steps are done
    void EndRun();      // ends it before that
    void StopLeading(); // what both share: nothing leads on, and the screen is free
    // Begins to wait for TutorialEditor::EndWithQuest, which breaks the run off.
    void TutorialClearCheck();
    Routine WaitForQuest();

    // --- Find (Tutorial_Control_Find.cpp)
    Routine GroupFindCo(enum_UICon enum_UICon); // loads the window that the step is about
    void GroupFind();
    bool MustWait() const;
    static Ref<UICon> OpenDialog(); // a question or a reward over all windows; null if there is none
    static bool IsAskedToQuit();    // which isn't asked in such a window
    void FindButton();
    void FindToggle();
    void FindSlider();
    void FindPotion();
    void FindSceneObject();
    void FindMugong();
    void FindQuickSlot();
    bool TakeButton(const Ref<Button>& button); // makes it what the step wants pressed; false if it can't be lifted
    Ref<QuickSlotBtn> FindQuickSlotPage(PageScroller& scroller) const;

    // --- Find rows of lists, and NPCs (Tutorial_Control_Rows.cpp)
    void FindItemRow();
    void FindTabletRow();
    void FindSkillRow();
    // Opens the window that lists what the step is about, and looks for its row there a moment later.
    void FindUseObject(enum_UICon window, void (Tutorial_Control::*lookForRow)());
    void DelayInvenCheck();
    void DelaySkillCheck();
    void DelayMapaeCheck();
    bool TakeRow(const Ref<ListItem>& row);
    // Shows the step at the wanted row, or skips the step if nothing in the row can be pressed. False without such a
    // row.
    bool GoOnWithRow(InfinitScroll& list, const std::function<bool(const Ref<ListItem>& row)>& isWanted);
    void SkipTo(TutorialType kind);     // goes on with the next step of that kind; without one the run ends
    void SkipRest();                    // ends the run as if he had done all its steps
    static Ref<NPC> FindNPC(int index); // the nearest one in view
    Routine IE_ExceptionTutoril_Check();

    // --- Show (Tutorial_Control_Kinds.cpp)
    void ShowControl(); // what is to be pressed, with the rest of the screen dimmed
    void ShowDrag();
    void ShowWay();
    void ShowFoe();
    void ShowObject();
    void ShowWords();
    void WaitForGame();
    void ApplyTalk(const TutorialInfo& step);
    void ShowTalk(const TutorialInfo& step);
    void ShowItem(const TutorialInfo& step);
    Ref<SceneObject> TargetOf(const TutorialInfo& step) const;
    void Lift(const TutorialInfo& step);
    void Lower();
    // While something is lifted, nothing else can be pressed. So the run asks again and again whether that still can
    // be: if not, it looks for it once more, and if that doesn't help, it breaks off.
    void CheckReach();
    void FindAgain();
    void PutBack(TutorialInfo& step);
    void PutSlotBack(TutorialInfo& step);

    // --- Wait, and hear (Tutorial_Control_Kinds.cpp)
    void WaitForPress();
    void WaitForWarp();
    void WaitForToggle();
    void WaitAWhile();
    void WaitForNews() {} // the game reports the end
    void WatchWay();
    bool IsAsked(const TutorialInfo& step) const; // its button is on the screen
    void Toggle(bool bActive);                    // the toggle of a step was switched
    void HearOfControl(int order);
    void HearOfDrag(int order);
    void HearOfWay(int order);
    void HearOfFight(int order);

    // --- When nothing happens for a while (Tutorial_Control_Reset.cpp)
    static constexpr float Patience = 10; // seconds
    bool IsAboutDialog() const;           // the step's button lies in the dialog that also asks whether to begin anew
    void StopWatchdog();
    void RestartWatchdog(float patience);
    Routine Watch(float patience);                     // patience: seconds until it asks
    void ConfirmTutorialReset(bool confirm);           // true: begins anew
    void MainQuestAccept_ConfirmRecive(bool bConfirm); // true: accepts the quest once more, which begins its tutorial
    void BeginAnew();                                  // begins the quest from its first step

    static constexpr const char* NextPart = "NextPart"; // the delayed call of Schedule
    int iFindIndex = 0;                                 // the item, tablet or skill of the step
    Ref<QuickSlotBtn> SavedSlot;                        // chosen by one step for a later one
    std::function<void()> action;                       // ends the running step
    int listener = 0;                                   // the id of `action` among the handlers of the step's control
    uint64_t iFindUnique = 0;                           // the stack of items that the step looks for

    bool isStepDone = false;       // the player has done a step of this run
    int soughtAgain = -1;          // the last step that FindAgain was for
    std::function<bool()> isMeant; // for a row of a list: whether it still shows what the step is about

    Ref<SceneObject> tempGo; // what the step wants pressed
    LiftedControl lifted;

    RunningRoutine ParentUIConSetCo, TutorialDelayError, corou_ClearCheck, npcSearch;
    std::optional<int> iResetOrder; // the step at which the player is asked whether to begin anew, while he is
};
