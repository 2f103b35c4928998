// The neck of a mount, which leans into a turn.
#pragma once

#include "engine/Component.h"

class HorseModel : public Component {
public:
    void Initialize() { SetAngle(0); }
    void SetAngle(float Angle);     // turns it at once; to the left, unlike other yaws, if the angle is positive
    void ResetAngle(float EndTime); // turns it straight within so many seconds

    Ref<SceneObject> _NeckTr;

protected:
    void LateStep() override;

private:
    Routine AngleCoroutine(float StartAngle, float EndAngle, float EndTime);

    RunningRoutine _AngleCoroutine;
    float _Angle = 0;     // how far the neck is turned to the left now, in degrees
    float shownAngle = 0; // how far the model is turned already
};
