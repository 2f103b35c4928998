// Small parts of effects and windows that move by themselves. Templates and layouts add them.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/ui/Tween.h"

class ParticleSystem;
class Skeleton;

// A sphere that grows and fades while targets are searched, each time it is shown.
class SearchEffect : public Component {
public:
    List<Ref<ParticleSystem>> _MeshRenderers; // what shows the sphere; may contain nulls
    float _PlayTime = 10;                     // seconds
    float _StartScale = 3, _EndScale = 100;   // its width in units of the world

protected:
    void Enabled() override;
    void Step() override;

private:
    void Show(float part);
    float _Time = 0;
};

// Keeps its object turned to the player's character.
class PlayerLookEffect : public Component {
protected:
    void Enabled() override { Step(); }
    void Step() override;
};

// Both turn their object evenly by so many degrees a second: the first one lets its angles grow, the second one goes on
// turning it about its own axes.
class ObjectRotatePlay : public Component {
public:
    Vector3 _RotateVector3;
    Vector3 _Angle; // in degrees, now

protected:
    void Step() override;
};
class Rotation : public Component {
public:
    float RotX = 0, RotY = 0, RotZ = 0;

protected:
    void Step() override;
};

// Shakes a part of a window around its place.
class Shake_Object : public Component {
public:
    void ShakeAsSettingTime();
    void Keep_Shake(); // until StopShake
    void StopShake();

    Ref<SceneObject> _ShakeTarget; // null: its own object
    float duration = 0.5f;         // seconds
    float strength = 3;            // how far it moves, in units of the interface
    int vibrato = 10;              // how often a second

    Shake_Object() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Shake(float seconds);
    Tween shaking;
};
// Shakes all of them, or one by its place in the list. A place without one is ignored.
class Manage_Shake_Object : public Component {
public:
    void ShakeAll_AsSettingTime();
    void KeepShakeAll();
    void StopAllShake();
    void Shake_Index_AsSettingTime(int i32Index);
    void KeepShake_Index(int i32Index);
    void Stop_Index_Shake(int i32Index);

    List<Ref<Shake_Object>> shake_Objects; // may contain nulls

    Manage_Shake_Object() : Component(Steps::None) {}
};

// Plays its skeletons from the start each time it is shown.
class ResetSpineAni : public Component {
public:
    void ReStart();

    Ref<Skeleton> _SkeletonGraphic, _SkeletonAnimation; // either can be null
    int _TrackIndex_Graphic = 0, _TrackIndex_Ani = 0;
    std::string _ClipName_Graphic, _ClipName_Ani;
    bool _bLoop_Graphic = false, _bLoop_Ani = false;

    ResetSpineAni() : Component(Steps::None) {}

protected:
    void Enabled() override { ReStart(); }
};
