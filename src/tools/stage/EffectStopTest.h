// Plays, stops and moves the effects of the field, one at a time. It needs neither a server nor a character.
#pragma once

#include "tools/stage/ToolStage.h"

class Dropdown;
class ParticleSystem;

class EffectStopTest : public ToolStage {
public:
    void ChangeEffect(int place); // the place of the effect in the list
    void Play();                  // plays it at its first place
    void Stop();                  // stops new particles; the present ones live on
    void Move();                  // moves the effect to the side and leaves it there

    float _MoveTime = 1, _MovePoxX = 3; // the duration in seconds, and the distance in units of the world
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
