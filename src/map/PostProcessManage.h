// Effects over the whole picture that follow the game: the grey of death, the red pulse of low health, the blur behind
// dialogs and those of camera actions, and how the picture takes part in blows and wins.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessing;
class VolumeProfileContoller;
class VolumeProfileContoller_Bloom;
struct VolumeEffect;

class PostProcessManage : public Component {
public:
    Ref<PostProcessing> _Volume; // the one on the same object when left out
    Color _VignetteOriginColor = Color::Black, _VignetteDangerColor{0.6f, 0, 0, 1};

    void SetDie(bool IsDie);
    void StopDieCoroutine();
    void SetDanger(bool bDanger);
    void SetRim(const Color& color); // of the picture, seen while there is no danger; black is hardly seen
    void SetMotionBlur(bool Active);
    void SetGrayScale(float Amount);
    void SetFilmGrain(float Amount);
    // The blur behind dialogs. It stays away while a camera action blurs.
    void SetConfirmUI(bool IsOpen);
    bool GetSideBlurCheck() const;
    bool GetChromaticAberrationCheck() const;
    // 0 switches them off.
    void ChangeSideBlur(float fAmountValue, float fRadiusValue);
    void ChangeChromaticAberration(float fValue);
    // A blur of its own strength, from 1; 50 is that behind dialogs, which stays when this one ends.
    void ChangeDepthOfField(float fValue);

    // The middle bulges (below 0: the corners) and what is bright shines; both pass within that time.
    void Beat(float bulge, float shine, float seconds);
    void Swell(float bulge, float shine, float seconds); // grows to it instead, and stays until the next of both

    PostProcessManage() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    VolumeEffect* Effect(const char* name) const; // null when the profile has none
    void Switch(const char* name, bool on);
    void Set(const char* name, const char* value, float number);
    bool IsOn(const char* name) const;
    Routine Die();
    Routine Danger();
    Routine ComeRound();
    void EndComingRound();
    Routine ChangeLook(float bulge, float shine, float seconds);
    void SetLook(float bulge, float shine);

    RunningRoutine _DieCoroutine, _DangerCoroutine, comingRound, look;
    Ref<VolumeProfileContoller> lens;
    Ref<VolumeProfileContoller_Bloom> bloom;
    float _OldFocalLength = 50;
    bool _bDepthOfFieldActive = false; // a dialog wants the blur
};
