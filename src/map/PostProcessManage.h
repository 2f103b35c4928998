// Effects over the whole picture that follow the game: grey after death, a red pulse at low health, the blur behind
// dialogs, the blurs of camera actions, and a bulge or a shine when something is struck or won.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessing;
class VolumeProfileContoller;
class VolumeProfileContoller_Bloom;
struct VolumeProfile;

class PostProcessManage : public Component {
public:
    Ref<PostProcessing> _Volume; // null: the one on the same object
    Color _VignetteOriginColor = Color::Black, _VignetteDangerColor{0.6f, 0, 0, 1};

    void SetDie(bool IsDie);
    void SetDanger(bool bDanger);
    void SetRim(const Color& color); // colours the rim of the picture while there is no danger; black is hardly seen
    // How wide the rim is. In danger it grows and shrinks between the last two widths, each time within these seconds.
    static constexpr float UsualRim = 0.25f, NarrowRim = 0.14f, WideRim = 0.4f, RimTurnsAfter = 0.8f;
    void SetMotionBlur(bool Active);
    // Switches the blur behind dialogs.
    void SetConfirmUI(bool IsOpen);
    bool GetSideBlurCheck() const;
    bool GetChromaticAberrationCheck() const;
    // For both of these, 0 as the first value switches the effect off.
    void ChangeSideBlur(float fAmountValue, float fRadiusValue);
    void ChangeChromaticAberration(float fValue);
    // Blurs the picture by this strength, from 1 on (dialogs use 50). 0 ends this blur, but not that of an open dialog.
    void ChangeDepthOfField(float fValue);

    // Makes the middle of the picture bulge (below 0: its corners) and bright things shine. Both fade within these
    // seconds.
    void Beat(float bulge, float shine, float seconds);
    // Reaches these values after these seconds, and keeps them until the next Beat or Swell.
    void Swell(float bulge, float shine, float seconds);

    PostProcessManage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    VolumeProfile& Effects() const; // of the volume; without one, nobody sees them
    void StopDieCoroutine();
    void SetGrayScale(float Amount);
    void SetFilmGrain(float Amount);
    Routine Die();
    Routine Danger();
    Routine ComeRound();
    void EndComingRound();
    Routine ChangeLook(float bulge, float shine, float seconds);
    void SetLook(float bulge, float shine);

    RunningRoutine _DieCoroutine, _DangerCoroutine, comingRound, look;
    Ref<VolumeProfileContoller> lens;
    Ref<VolumeProfileContoller_Bloom> bloom;
    static constexpr float _OldFocalLength = 50; // the strength of the blur behind dialogs
    bool _bDepthOfFieldActive = false;           // a dialog is open that wants the blur
};
