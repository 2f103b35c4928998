// Stages an attempt to let something grow: it waits, the player confirms, the server is asked, and an animation plays
// the outcome. A second press leaves through a fade.
#pragma once

#include "ui/framework/UICon.h"

class Animator;
class Skeleton;
class Text;
enum class UICon_Confirm_UpgradeResult_State : int32_t;

class UpgradeStage : public UICon {
public:
    void ClickConfirm();
    void ResultProcessing(int result); // of the attempt that it shows; below 0 it can't be played
    void OpenSound() override;
    void Close() override; // an outcome that was still to be seen counts now
    void EscapeFirst() {}  // the back key doesn't end the show
    // In large letters on the stage whose outcome applies just now. False when there is none: then a message tells.
    static bool Tells(const std::string& outcome, bool isGood);

    // --- Told by the animations
    enum Event { ShowsOutcome = 10, Applies = 11 };
    void AnimationEvent(Event event); // a moment of the clip
    void SoundPlay(const std::string& clip);

    Ref<Text> Text_Confirm, Text_ItemName, Text_Outcome;
    List<Ref<SceneObject>> WaitEffect, UpEffect, FaildEffect; // the first by the grade of what is tried
    Ref<Animator> Animator_Base;
    Ref<Skeleton> GimmickSpine, Cherry_BlossomSpine; // move now and then; after a success
    UICon_Confirm_UpgradeResult_State _CurState{};

protected:
    using State = UICon_Confirm_UpgradeResult_State;

    void Clear(); // of what the last attempt has left
    // Opens it and tells what a press does now. The animations are those of the controller.
    void ShowWaiting(int effect, const char* controller, const char* askKey, const char* pressKey);
    virtual void SetItemName() = 0;      // of what is tried, as it is now
    virtual void Ask() = 0;              // the player has confirmed
    virtual void Apply() = 0;            // the animation has come to the outcome
    virtual void Play(int /*result*/) {} // what is special about it
    virtual void Left() = 0;             // the player has seen it all, and the window has closed

private:
    void Leave();
    void ApplyOnce();
    Routine Gimmicks();
    Routine Blossoms();

    bool isToApply = false, hasGoneWell = false;
};
