// Plays, stops and moves the effects of the field, one at a time. It needs neither a server nor a character.
#pragma once

#include "tools/stage/ToolStage.h"

class Dropdown;
class ParticleSystem;

class EffectStopTest : public ToolStage {
public:
    void ChangeEffect(int place); // of the list
    void Play();                  // where it stands at first
    void Stop();                  // no new particles; those that are there live on
    void Move();                  // aside, and stops there

    float _MoveTime = 1, _MovePoxX = 3; // seconds, and units of the world
    Ref<Dropdown> Dropdown_Effect;

protected:
    void Created() override;

private:
    Routine MoveOver();
    void PlayAll();

    Ref<SceneObject> holder, effect;
    List<Ref<ParticleSystem>> _Particles;
    RunningRoutine _Coroutine;
};
