// The tutorial of the older screen. It dims the screen, lifts one control of an older window over it, frames and
// explains it, and goes on when the player has used it.
//
// Steps that follow each other are a lesson. It begins by itself in the quest that its table names, and once more from
// the start after a sign-out or when something came between; whoever has been through it, or has left it out, isn't
// asked again. Which control belongs to a step stands in TutorialUIContainer_Steps.cpp.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/tutorial/LiftedControl.h"

class Image;
class QuickSlotBtn;
class Text;
class _TextData_Tutorial;
enum class enum_TutorialProcess : int32_t;

class TutorialUIContainer : public Component {
public:
    void TutorialProcess(enum_TutorialProcess process); // leads from this step to the end of its lesson
    void ClickTutoButton();                             // the player has done what the step asks
    void ClickSkip();                                   // leaves the rest of the lesson out, for good
    bool IsLeading() const { return isLeading; }
    void CloseOpened(); // a reward is shown: what the last step has opened is in its way

    Ref<SceneObject> MainUIContainer; // shown while a step is
    Ref<Image> BackGround;            // dims the screen
    Ref<SceneObject> ObjContainer;    // has the frame while it isn't needed
    Ref<SceneObject> TutoButtonEffCon, Image_Selected_Square, Image_ShopSelected, Image_Arrow; // the frame
    List<Ref<SceneObject>> TextBox; // at the left and at the right
    List<Ref<Text>> Text_Tuto;      // one in each

    enum_TutorialProcess enum_Process{}; // the step under way, or the last one

protected:
    void Enabled() override;
    void Disabled() override;

private:
    enum class End { Done, NothingThere, BrokenOff, Skipped };

    // --- Which lesson is due
    void Offer();
    bool IsDue(const _TextData_Tutorial& first) const;
    bool IsAway() const;     // dead, between maps or without a connection
    bool IsHeldBack() const; // that, or somebody talks
    void Learn(int lesson);
    static std::string LearntKey();

    // --- A lesson, and each of its steps
    Routine Lead(int step);
    Routine ShowStep(const _TextData_Tutorial& row);
    Routine AwaitControl(const _TextData_Tutorial& row); // until there is something to point at, or nothing to do
    Routine AwaitUse(const _TextData_Tutorial& row);
    void Explain(const _TextData_Tutorial& row);
    bool IsSliding() const; // a place of the bar is to be slid, not pressed
    void Listen(const Ref<SceneObject>& control);
    void Close();                    // neither frame nor text; the screen is free
    void ReconnectTutoButtonCheck(); // the player was taken out of it: its windows go, too
    Routine AlphaProcess(float fStart, float fEnd, float speed);

    // --- What a step points at (TutorialUIContainer_Steps.cpp)
    void Prepare(const _TextData_Tutorial& row); // opens what it stands in
    void LetBagOpenFor(int step) const;
    // None while it can't be seen. Where the step is about any skill, or any place for it, this one is kept.
    Ref<SceneObject> ChooseControl(const _TextData_Tutorial& row);
    Ref<SceneObject> ControlOf(const _TextData_Tutorial& row);
    bool IsDone(const _TextData_Tutorial& row) const;      // whatever the player has pressed for it
    uint64_t ThingOf(const _TextData_Tutorial& row) const; // its unique id; 0 none
    Ref<SceneObject> BagRow(const _TextData_Tutorial& row);
    Ref<SceneObject> ChooseSkill(); // its row; another one each time

    bool isLeading = false;
    bool isPressed = false;   // the control, or the button that skips
    End end{};                // of the step
    Ref<SceneObject> control; // that the step points at; none where it only tells something
    float restUntil = 0;      // after something came between
    LiftedControl lifted;
    RunningRoutine lesson, fading;
    std::function<void()> stopListening;
    int chosenSkill = 0;        // is to get a place on the bar
    Ref<QuickSlotBtn> usedSlot; // got it
    Int3 startTile;             // where the player stood when the step began
    float valueBefore = 0;      // of a slider
};
