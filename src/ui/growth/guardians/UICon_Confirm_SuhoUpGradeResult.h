// Stages an attempt to let a guardian grow: it waits, the player confirms, who has started it asks the server, and an
// animation plays the outcome. A second press leaves through a fade.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class Animator;
class Skeleton;
class SuhoIcon;
class Text;
enum class UICon_Confirm_UpgradeResult_State : int32_t;
enum class UpgradeType : int32_t;

class UICon_Confirm_SuhoUpGradeResult : public UICon {
public:
    // Called at the first press, when the animation has come to the outcome, and after the window has closed. The first
    // has the outcome played by ResultProcessing, when it is known.
    void SetConfirm_UpgradeResult(int i32SuhoId, Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickCheck,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_Processing,
                                  Dele_Confirm_SuhoUpGradeResult_CallBack Dele_ClickConfirm);
    void ClickConfirm();
    void ResultProcessing(int result); // of the attempt that it shows; below 0 it can't be played
    void OpenSound() override;
    void Close() override;

    // --- Told by the animations
    void AnimationEvent(int i); // 10 the outcome shows, 11 the answer applies
    void SoundPlay(const std::string& clip);

    Ref<Text> Text_Confirm, Text_ItemName;
    Ref<::SuhoIcon> _SuhoIcon;
    List<Ref<SceneObject>> Effect_GradeBg;                    // of the grades from 2 to 5
    List<Ref<SceneObject>> WaitEffect, UpEffect, FaildEffect; // the first by the guardian's grade
    Ref<Animator> Animator_Base;
    Ref<Skeleton> GimmickSpine, Cherry_BlossomSpine; // move now and then; after a success
    UICon_Confirm_UpgradeResult_State _CurState{};

private:
    using State = UICon_Confirm_UpgradeResult_State;
    void ShowWaiting(int place);
    void ShowName(); // and what the button does
    void Leave();
    Routine Gimmicks();
    Routine Blossoms();

    Dele_Confirm_SuhoUpGradeResult_CallBack _Dele_ClickCheck, _Dele_Prcessing, _Dele_ClickConfirm_AfterClosing;
};
