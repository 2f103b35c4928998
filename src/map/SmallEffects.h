// Small parts of effects and windows that move or change by themselves.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class ParticleSystem;
class Renderer;
class Skeleton;

// A ring that runs through the picture, once each time it is shown.
class Shockwave : public Component {
public:
    void StartWave();

    Ref<Renderer> _Renderer;
    float _Size = 0.03f, _ShockWaveStrangth = -0.2f;
    float _DelayTime = 0, _PlayTime = 0.5f; // seconds
    bool _LookAtCamera = false;

protected:
    void Enabled() override;
    void LateStep() override;

private:
    void Ready();
    void SetValue(float value); // 0..1
    Routine Wave(float delay);
};

// A sphere that grows and fades while targets are searched.
class SearchEffect : public Component {
public:
    void SetVertexAlpha(float Alpha);

    List<Ref<Renderer>> _MeshRenderers;
    float _PlayTime = 10, _StartScale = 3, _EndScale = 100;

protected:
    void Enabled() override;
    void Step() override;

private:
    float _Time = 0;
};

// Keeps looking at the own character.
class PlayerLookEffect : public Component {
protected:
    void Enabled() override { Step(); }
    void Step() override;
};

// The particles of a chosen tab come softly.
class TabSelectEffect : public Component {
public:
    void SetColorAlpha(float fAlpha);

    List<Ref<ParticleSystem>> _ParticleSystems;
    float _fDelayTime = 0;

protected:
    void Started() override;
    void Enabled() override;
    void Disabled() override;
    void Step() override;

private:
    List<Color> _List_PaticleColor; // those of the templates, by place
    bool _bColor = false;
    float _fAlpha = 0;
};

class Rotation : public Component {
public:
    float RotX = 0, RotY = 0, RotZ = 0; // degrees a second

protected:
    void Step() override;
};

class Shake_Object : public Component {
public:
    void ShakeAsSettingTime();
    void Keep_Shake(); // until it is stopped
    void StopShake();

    Ref<SceneObject> _ShakeTarget;
    float duration = 0.5f, strength = 3;
    int vibrato = 10;

    Shake_Object() : Component(Steps::None) {}

private:
    void Shake(float seconds);
};
class Manage_Shake_Object : public Component {
public:
    void ShakeAll_AsSettingTime();
    void KeepShakeAll();
    void StopAllShake();
    void Shake_Index_AsSettingTime(int i32Index);
    void KeepShake_Index(int i32Index);
    void Stop_Index_Shake(int i32Index);

    List<Ref<Shake_Object>> shake_Objects; // may hold empty places

    Manage_Shake_Object() : Component(Steps::None) {}
};

// Plays its skeletons from the start each time it is shown.
class ResetSpineAni : public Component {
public:
    void ReStart();

    Ref<Skeleton> _SkeletonGraphic, _SkeletonAnimation;
    int _TrackIndex_Graphic = 0, _TrackIndex_Ani = 0;
    std::string _ClipName_Graphic, _ClipName_Ani;
    bool _bLoop_Graphic = false, _bLoop_Ani = false;

    ResetSpineAni() : Component(Steps::None) {}

protected:
    void Enabled() override { ReStart(); }
};

// An animation in three parts: the first plays by itself, two buttons play the others.
class SpineSceneController : public Component {
public:
    void ClickLoopAnim();
    void ClickEndAnim();

    Ref<Animator> _Animator;
    Ref<SceneObject> _Image_Fade;

protected:
    void Started() override;

private:
    void Play(const char* state, bool covered);
};
