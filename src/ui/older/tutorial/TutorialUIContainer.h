// The tutorial of the older screen. A step darkens the screen, lifts one control of an older window above that, frames
// and explains it, and ends when the player has used it. Steps that follow each other form a lesson. A lesson begins by
// itself once the player has come to the quest that its table names, or with the window that it explains. If it was
// interrupted, it comes again from its first step. If the player has finished it, it doesn't come again; nor does it if
// a later step had nothing to point at and the table names no other one. Before it begins, it waits until he can do
// what it asks, even if the quest is over by then. What is different from step to step stands in
// TutorialUIContainer_Steps.cpp, and the controls in TutorialSpots.cpp.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "ui/older/tutorial/TutorialSpots.h"
#include "ui/tutorial/LiftedControl.h"

#include <optional>

class Image;
class Text;
class _TextData_Tutorial;

class TutorialUIContainer : public Component {
public:
    void TutorialProcess(enum_TutorialProcess process); // begins with this step and goes on to the end of its lesson
    void ClickTutoButton();                             // the player has done what the step asks
    bool IsLeading() const { return isLeading; }
    void CloseOpened(); // closes the window that the last step has opened, since it would cover a reward
    // A shop has opened. The lesson about it begins now or not this time: later the player would be in the middle of
    // something there.
    void ShopOpened() { OfferOneOf(Lessons::OfShops); }

    Ref<SceneObject> MainUIContainer; // shown during a step
    Ref<Image> BackGround;            // dims the screen
    Ref<SceneObject> ObjContainer;    // holds the frame while no control has it
    Ref<SceneObject> TutoButtonEffCon, Image_Selected_Square, Image_ShopSelected, Image_Arrow; // the parts of the frame
    List<Ref<SceneObject>> TextBox; // one at the left of the screen, one at the right
    List<Ref<Text>> Text_Tuto;      // the text in each box

    enum_TutorialProcess enum_Process{}; // the present step, or the last one

protected:
    void Enabled() override;
    void Disabled() override;

private:
    enum class End { Done, NothingThere, BrokenOff }; // of a step

    // --- Choosing the lesson
    enum class Lessons { OfQuests, OfShops };
    void Offer();
    void OfferOneOf(Lessons kind);
    // Where the device remembers which lessons the player has finished, and to which ones his quests have brought him.
    static std::string LearntKey();
    static std::string ReachedKey();
    static void NoteReached();
    static bool HasReached(int lesson);
    void ClearAway();        // what a lesson has left that didn't come to its own end
    bool IsAway() const;     // the character is dead, changing maps or without a connection
    bool IsHeldBack() const; // IsAway, or somebody is talking to the player
    bool IsAsked() const;    // a dialog is open, and the step points at nothing in it

    // --- A lesson, and each of its steps
    Routine Lead(int step);
    Routine ShowStep(const _TextData_Tutorial& row);
    // Waits until the step can be shown. If the player has done it already, or if there is still nothing to point at
    // after some seconds, the step ends instead.
    Routine AwaitControl(const _TextData_Tutorial& row);
    // Waits until the step is over. Without an end it has to be shown anew: the thing at which it points has come to
    // another place, or the player is asked something.
    Routine AwaitUse(const _TextData_Tutorial& row);
    void Explain(const _TextData_Tutorial& row);
    void Listen(const Ref<SceneObject>& control);
    void HearSwipes(const Ref<SceneObject>& slot);
    void Close();                    // removes the frame and the text, and makes the screen bright again
    void ReconnectTutoButtonCheck(); // the lesson was interrupted, so the windows that it has opened close, too
    Routine AlphaProcess(float fStart, float fEnd, float speed);

    // --- What single lessons and steps need (TutorialUIContainer_Steps.cpp)
    struct StepRules;
    static const StepRules& RulesOf(enum_TutorialProcess step); // all that is different from step to step
    bool IsDue(const _TextData_Tutorial& first) const;
    // Whether the player has one of the things to which the lesson leads at once, or sees what it points at first.
    bool HasSubject(const _TextData_Tutorial& first) const;
    // The shop that a lesson explains, which is due while the player is there; null for all other lessons.
    static Ref<Component> ShopOf(enum_TutorialProcess first);
    // The character hunts, is being struck or fights a boss, and the lesson is about something else than fights.
    static bool CoversFight(enum_TutorialProcess step);
    void LeaveOpened(); // after a lesson closes the teacher's window, or the menu that would cover the fight
    void Prepare(const _TextData_Tutorial& row); // opens the window that has the control
    // false while a step that points at nothing has to wait, as the one about riding does for a mount
    bool IsTimely(const _TextData_Tutorial& row) const;
    static bool IsPropNear(const _TextData_Tutorial& row); // the object that the map shows during the step
    // Nobody talks to him or asks him for some seconds. The story offers its next quest by itself before that.
    bool IsLeftAlone() const;
    bool HasGone() const;   // the character has left the place where it stood when the step began
    bool HasUse() const;    // a press on the control does what the step says
    bool IsSliding() const; // the step is about sliding a slot of the skill bar, not pressing it
    void LetBagOpenFor(int step) const;
    // Finds the control to which the step points (TutorialSpots::Choose); null while it isn't visible.
    Ref<SceneObject> ChooseControl(const _TextData_Tutorial& row);
    // whether the player has reached what the step is about, in whatever way
    bool IsDone(const _TextData_Tutorial& row) const;
    static bool IsBagRow(const _TextData_Tutorial& row);   // the step points at an item in the bag
    uint64_t ThingOf(const _TextData_Tutorial& row) const; // the unique id of the item that the step is about; 0: none

    bool isLeading = false;
    std::optional<End> end;   // of the present step; empty while it goes on
    Ref<SceneObject> control; // the control to which the step points; null for steps that only show a text
    float restUntil = 0;      // after one was interrupted, none comes before this time, but for others about shops
    float quietSince = 0;     // the last time that somebody talked to the player or asked him
    List<int> interrupted;    // each lesson as often as that has happened to it
    LiftedControl lifted;
    RunningRoutine lesson, fading;
    std::function<void()> stopListening;
    // What the rules of single steps need to know of a lesson.
    struct Notes {
        TutorialSpots::Own Own;
        Int3 StartTile;        // where the player stood when the step began
        float ValueBefore = 0; // the value of a slider when the step began
    } notes;
};
