// The window that leads a new player through the first quests. Each quest has its own steps below it
// (Tutorial_Control.h); the window starts them, hears from the game what has happened, and points things out.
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
    void TutorialStart(int mainquest, int order); // leads through the steps of that quest, from `order` on
    void GetReady();                              // has its steps, but shows nothing
    enum StepNews { Happened, Pressed };          // what it waits for, or its own button
    void TutorialEnd(int mainquest, int order, StepNews news);
    void EndPresentStep(StepNews news);         // that of the story
    void ExceptionTutorialCheck(int mainquest); // of its step for that quest
    void BreakOff(); // nothing is asked of the player any more: he has died, skips it, or comes in again
    // These steps, whatever the story is at: a lesson on the way, or what an operator looks at. The back key ends them.
    void LeadThrough(int tutorial);
    bool IsOrdered() const;
    int& CurrentStep(); // that of the story, which an ordered run leaves alone, or of the ordered one
    void LetGo();       // neither dims nor keeps touches
    bool CheckTutorialKey(int index) const { return dic_Tutorial.Contains(index); }
    const TutorialInfo* ShownStep() const; // null when nothing is under way
    bool CheckMove() const;                // a step is shown
    bool CoversScreen() const;
    void ReceiveQueset();  // tells del_TurtorialQuest
    void Close() override; // closing all windows leaves it

    // --- The end of the whole tutorial
    void InvokeTutorialClaer(); // a moment later
    void TutorialClear();
    void TutorialEnd(); // the celebration was read

    // --- Showing a step (TutorialEditor_Look.cpp)
    void TutorialBG();              // what dims the screen covers it whole
    void TutorialBGOn(float Delay); // dims the screen and shows the step, after so many seconds
    void DelayStart();              // does so now
    void TutorialBGOff();           // ends it
    // After so many seconds it keeps touches off and shows the step, but doesn't dim; with false it ends that.
    void DelayUseFade(float iDelay, bool bCheck);
    void NotUseFade();            // does so now
    void FakeBlock(bool bActive); // keeps all touches while a step is set up, or lets them through
    void BlockCancel();           // a press on a screen that is about to dim dims it at once
    void FakeSilbingIndex();      // in front: the talk with an NPC, this window, the bubble that speaks
    void SilbingSetting();

    // --- Pointing at things (TutorialEditor_Look.cpp)
    void GetButton(const Ref<Button>& button);
    void AddEffectButton(const Ref<SceneObject>& sceneObject, bool baseScreenUICheck, bool menuUICheck);
    void PlayEffectButton(); // frames it, with an arrow
    void SetDir();
    void FindDir(ArrowDirType iDir);
    void ArrowActiveDelay();
    void SetEffShape();
    void RemoveEffectButton();
    Ref<SceneObject> PointsAt() const;              // none while nothing is framed
    void HoldMarks(bool on);                        // out of sight while a question lies over what they point at
    void MarkDrag(const Ref<SceneObject>& dragged); // a hand on it shows how, and it shines
    void DragActiveDelay();                         // the hand comes a moment later
    void EndDrag();
    void AddMoveEffect(const Vector2& place); // in the world; who gets there has done the step
    void RemoveMoveEffect();
    void AddEffect(); // marks an NPC
    void MarkSought();
    void RemoveEffect(); // takes the mark from the NPC
    void AllOff();       // takes away all that points at something

    // --- What is said (TutorialEditor_Look.cpp)
    void NPCTalkeSetting(const TutorialInfo& step, const std::string& npcTalk, int findIndex); // may name that item
    void NPCTalkClaer();                        // forgets what is still to be said
    void MiniChat();                            // says it
    void NPCTalkDie();                          // closes the bubble that speaks
    void NPCTalkOff(const TutorialInfo& ended); // does so unless what that step has said is to stay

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
    Vector2 OrignMin, OrignMax; // how much the frame is smaller than what it surrounds
    Vector2 TempMin, TempMax, TempMin_Menu{10, 20}, TempMax_Menu{10, 0}; // on the main screen, and in its menu

    Delegate_ConfirmReceive_TutorialQuest del_TurtorialQuest; // hears of a run that ends beyond its last step

    Dictionary<int, Ref<Tutorial_Control>> dic_Tutorial; // by main quest
    bool bTutorialClear = false;                         // what belongs to the present quest is over

protected:
    void Created() override;

private:
    Tutorial_Control* StepsOf(int quest) const;       // null for one that has none
    Tutorial_Control* ControlOf(int mainquest) const; // the same, or what an operator has ordered
    void ShowWay();
    void FadeInOut(bool Active); // only the colour, and nothing else covers the screen
    void Undim();
    void AddEffectDrag(const Ref<SceneObject>& sceneObject); // the hand
    void RemoveEffectDrag();
    void AddDragEffect(const Ref<SceneObject>& sceneObject); // the shine comes with the step
    void PlayEffectDrag();
    void RemoveDragEffect();
    void PointAndTell(); // all that belongs to the step
    void FrameInside(const Vector2& min, const Vector2& max);
    const Ref<SceneObject>& Made(Ref<SceneObject>& copy, const Ref<SceneObject>& original);

    bool _bClearEffect = true; // the end has not been celebrated yet
    bool bUseFade = false;     // only what is pointed at takes touches
    Color FadeColor;
    Ref<SceneObject> EffectButton, ArrowButton, DragHint; // the copies
    Ref<SceneObject> SaveButton;                          // what the frame surrounds
    Ref<SceneObject> SaveDrag;                            // what is to be dragged
    Ref<Tutorial_Control> ordered;
    int orderedStep = 0;
    Vector2 goal; // of a way, in the world
    Ref<Button> Button_Control;

    GuideSpeech speech; // waits until the step is shown

    struct Page {
        Ref<RectTransform> Place;
        Vector3 Kept;
    };
    List<Page> pages;
};
