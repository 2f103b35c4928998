// The window that shows an attempt to improve something. It waits until the player confirms, the server is asked, and
// an animation shows the outcome. Another press closes the window behind a fade.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/growth/OutcomeLook.h"

class Animator;
class Skeleton;
class Text;
enum class UpgradeType : int32_t;

// The stages in which a result is shown, UpgradeStage.
enum class UICon_Confirm_UpgradeResult_State : int32_t {
    Ready = 0,
    ServerWait = 1,
    Processing_After_ServerCallBack = 2,
    Closing = 3,
    CloseReady = 4
};

class UpgradeStage : public UICon {
public:
    void ClickConfirm();
    // Plays the outcome. result: a ResultType; everything but a success looks like a failure. For Error, and below 0,
    // there is no outcome, and the window closes.
    void ResultProcessing(int result);
    void OpenSound() override;
    void Close() override; // applies an outcome that hasn't been shown yet, and tells it as a message

    // --- Called by the animations
    enum Event { ShowsOutcome = 10, Applies = 11 };
    void AnimationEvent(Event event); // the animation has come to this event
    void SoundPlay(const std::string& clip);

    Ref<Text> Text_Confirm, Text_ItemName, Text_Outcome;
    List<Ref<SceneObject>> WaitEffect;            // one for each grade of the thing that is tried
    List<Ref<SceneObject>> UpEffect, FaildEffect; // all are shown together
    Ref<Animator> Animator_Base;
    Ref<Skeleton> GimmickSpine, Cherry_BlossomSpine; // the first moves now and then, the second after a success
    UICon_Confirm_UpgradeResult_State _CurState{};

protected:
    using State = UICon_Confirm_UpgradeResult_State;

    void Clear(); // removes what the last attempt has left
    // Opens the window and writes what a press does now. effect: the grade, which chooses from WaitEffect.
    void ShowWaiting(UpgradeType type, int effect);
    virtual void SetItemName() = 0; // names the thing that is tried, in its present state
    virtual void Ask() = 0;         // the player has confirmed: ask the server
    // The outcome is due: applies it, and returns what the player reads of it. Without a text he reads the usual words.
    virtual OutcomeWords Apply() = 0;
    virtual void Play(int /*result*/) {} // additional effects of a derived window
    virtual void Left() = 0;             // the player has closed the window

private:
    void Leave();
    OutcomeWords ApplyOnce();
    Routine Gimmicks();
    Routine Blossoms();

    bool isToApply = false, hasGoneWell = false;
};
