// Effects over the whole picture that follow the game: the grey of death, the red pulse of low health, the blur behind
// dialogs and those of camera actions.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessing;
struct VolumeEffect;

class PostProcessManage : public Component {
public:
    Ref<PostProcessing> _Volume; // the one on the same object when left out
    Color _VignetteOriginColor = Color::Black, _VignetteDangerColor{0.6f, 0, 0, 1};

    void SetDie(bool IsDie);
    void StopDieCoroutine();
    void SetDanger(bool bDanger);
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

    PostProcessManage() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    VolumeEffect* Effect(const char* name) const; // null when the profile has none
    void Switch(const char* name, bool on);
    void Set(const char* name, const char* value, float number);
    bool IsOn(const char* name) const;
    Routine Die();
    Routine Danger();

    RunningRoutine _DieCoroutine, _DangerCoroutine;
    float _OldFocalLength = 50;
};
