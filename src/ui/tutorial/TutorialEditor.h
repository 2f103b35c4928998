// The window that leads a new player through the first quests. The steps of each quest are among its children
// (Tutorial_Control.h). This window starts them, learns from the game what has happened, and points things out.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/GuideSpeech.h"

class Image;
class RectTransform;
class TutorialInfo;
class Tutorial_Control;
enum class ArrowDirType : int32_t;

class TutorialEditor : public UICon {
public:
    // --- The run
    // Leads through the steps of that quest, from `order` on. dele: called after the last one; null keeps the function
    // that was given before, so that a run which begins anew still has it.
    void TutorialStart(int mainquest, int order, const Delegate_ConfirmReceive_TutorialQuest& dele);
    // The tutorial of a quest begins in the dialog that offers the quest, if its first step is there, or else once the
    // player has accepted it. Returns whether it begins now.
    enum Moment { Offered, Accepted };
    bool Begins(int quest, Moment now) const;
    void GetReady();                  // loads the steps, but shows nothing
    enum StepNews { Happened, Done }; // something about the step has happened; what it asks for is done
    void TutorialEnd(int mainquest, int order, StepNews news); // of this step; the tutorial may go on with the next one
    void EndPresentStep(StepNews news);                        // of the story
    // The present quest is over: its run is broken off a moment later (Tutorial_Control::TutorialClearCheck).
    void EndWithQuest();
    void ExceptionTutorialCheck(int mainquest); // looks for the NPC that the quest's present step is about
    void BreakOff();                            // ends the tutorial: he has died, skips it, or enters the game again
    void ReceiveQueset();                       // the run is over: calls del_TurtorialQuest, once
    bool CheckTutorialKey(int index) const { return dic_Tutorial.Contains(index); }
    const TutorialInfo* ShownStep() const; // the current step; null if none is under way
    bool CheckMove() const;                // a step is shown that dims the screen
    bool CoversScreen() const;             // such a step, or one that blocks touches
    void Close() override;                 // does nothing, so that closing all windows leaves the tutorial open

    // --- The end of the whole tutorial
    void InvokeTutorialClaer(); // TutorialClear follows a moment later
    void TutorialClear();       // celebrates it, once
    void EndCelebration();      // the player has closed the dialog: automatic quests begin

    // --- Showing a step (TutorialEditor_Look.cpp). Most steps dim the screen, others leave it as it is and only block
    // touches. Either way what the step points at is lifted over that.
    void Dim(const TutorialInfo& step); // covers the screen as this step wants it, and then shows the step
    void EndDim(const TutorialInfo& step);
    void TutorialBGOff();         // ends the dimming at once, and touches are free
    void LetGo();                 // ends whatever covers the screen, or is about to
    void FakeBlock(bool bActive); // true: blocks all touches while a step is set up; false: they are free
    void TutorialBG();            // stretches the dimming over the whole screen
    void BlockCancel();           // a press on a screen that is about to dim dims it at once
    void FakeSilbingIndex();      // brings the talk with an NPC, this window and the speech bubble to the front
    void SilbingSetting();        // the same without the talk

    // --- Pointing at things (TutorialEditor_Look.cpp)
    void GetButton(const Ref<Button>& button); // this one can be pressed once the step is shown
    // Notes what the frame will surround; true: it fits the main screen, or its menu.
    void AddEffectButton(const Ref<SceneObject>& sceneObject, bool baseScreenUICheck, bool menuUICheck);
    void PlayEffectButton();         // shows the frame and the arrow there
    void SetDir();                   // puts the arrow on the side that the step wants
    void FindDir(ArrowDirType iDir); // on this side
    void ArrowActiveDelay();         // the arrow appears a moment later
    void SetEffShape();              // makes the frame square or round, as the step wants it
    void RemoveEffectButton();
    Ref<SceneObject> PointsAt() const;              // what the frame surrounds now, or null
    void HoldMarks(bool on);                        // true: hides them while a question covers what they point at
    void MarkDrag(const Ref<SceneObject>& dragged); // shows how to drag it with a hand and a glow
    void DragActiveDelay();                         // the hand appears a moment later
    void EndDrag();
    void AddMoveEffect(const Vector2& place); // marks a place in the world; reaching it ends the step
    void RemoveMoveEffect();
    void AddEffect();    // marks an NPC
    void MarkSought();   // moves that mark along with the monster to fight
    void RemoveEffect(); // takes it away
    void AllOff();       // removes all marks

    // --- What is said (TutorialEditor_Look.cpp)
    void NPCTalkeSetting(const TutorialInfo& step, int findIndex); // findIndex: an item that the text may name
    void NPCTalkClaer();                                           // forgets what is still to be said
    void MiniChat();                                               // shows the text in a bubble
    void NPCTalkDie();                                             // closes the bubble
    void NPCTalkOff(const TutorialInfo& ended); // closes the bubble, unless the text should stay after this step

    // --- While one page of the quick slots is needed, the others are out of sight
    void QuickSlotPosChange(const SceneObject& stays);
    void QuickSlotPosReturn();

    Ref<Image> TutorialBack;    // dims the screen; enabled while a step is shown
    Ref<SceneObject> Block;     // takes all touches
    Ref<SceneObject> NPCEffcet; // marks an NPC
    Ref<SceneObject> MoveEffect;
    Ref<SceneObject> DragEffect;
    Ref<SceneObject> _ButtonEffect_Obj, _ArrowEffect_Obj, _DragEffect_Obj; // copied when they are needed
    Ref<SceneObject> TutorialClearObject;
    float MaxAlpha = 0.6f, MinAlpha = 0;
    Vector2 OrignMin, OrignMax; // how far the frame's lower left and upper right corners are from what it surrounds
    // How far they lie inside of that, on the main screen and in its menu.
    Vector2 TempMin, TempMax, TempMin_Menu{10, 20}, TempMax_Menu{10, 0};

    Delegate_ConfirmReceive_TutorialQuest del_TurtorialQuest;
    Dictionary<int, Ref<Tutorial_Control>> dic_Tutorial; // by main quest
    // The quest of the last run is over: set by EndWithQuest, until the next run begins. Game()._bTutorialClear is
    // about the whole tutorial.
    bool bTutorialClear = false;

protected:
    void Created() override;

private:
    Tutorial_Control* StepsOf(int quest) const; // null for one that has none
    void WatchCover(); // lets go of a screen on which nothing has been lifted for a while, whatever went wrong
    void ShowWay();
    void TutorialBGOn(float Delay); // dims the screen and shows the step after `Delay` seconds
    void DelayStart();              // the delay is over
    enum Touches : bool { Free, Blocked };
    void DelayUseFade(float iDelay, Touches then); // ends the dimming, and sees to touches after `iDelay` seconds
    void NotUseFade();                             // the delay is over: blocks them and shows the step, or frees them
    void FadeInOut(bool Active);                   // dims the screen or ends that, and removes other covers
    void PointAndTell();                           // shows all marks and the text of the step
    // The two marks of MarkDrag: EffectDrag is the hand that shows how to drag, DragEffect the glow, which waits until
    // the step is shown.
    void AddEffectDrag(const Ref<SceneObject>& sceneObject);
    void RemoveEffectDrag();
    void AddDragEffect(const Ref<SceneObject>& sceneObject);
    void PlayEffectDrag(); // shows the glow
    void RemoveDragEffect();
    void FrameInside(const Vector2& min, const Vector2& max);
    const Ref<SceneObject>& Made(Ref<SceneObject>& copy, const Ref<SceneObject>& original);

    bool _bClearEffect = true; // the end has not been celebrated yet
    Touches bUseFade = Free;   // what NotUseFade is to do
    float wayOnAt = 0;         // when the player could last press something
    Color FadeColor;
    Ref<SceneObject> EffectButton, ArrowButton, DragHint; // copies of the marks
    Ref<SceneObject> SaveButton;                          // what the frame surrounds
    Ref<SceneObject> SaveDrag;                            // what is to be dragged
    Vector2 goal;                                         // the marked place in the world
    Ref<Button> Button_Control;

    GuideSpeech speech; // what will be said once the step is shown

    struct Page {
        Ref<RectTransform> Place;
        Vector3 Kept;
    };
    List<Page> pages;
};
