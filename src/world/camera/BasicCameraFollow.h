// The rig of the field camera: it is always at the character that it follows, turned by 45 degrees, and carries the
// camera above and behind.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Camera;

class BasicCameraFollow : public Component {
public:
    // --- (BasicCameraFollow.cpp)
    static Ref<BasicCameraFollow> Make(const std::string& name); // the whole rig
    void ImmediatelyPos();         // at once on its target, with the camera as the map wants it
    void Zoom();                   // further away, and near again
    void CameraShake(float Range); // Range: units of the world at most; the player's setting multiplies it
    void StopShake();
    void SetUIPostprocess(bool ui_postprocess); // the looks that the camera of the interface adds
    // For a button of developers. It makes no difference: the camera always moves with its target.
    void ChangeSmooth() { bSmooth = !bSmooth; }

    Ref<Camera> _Camera; // at rest it stands at the origin of _MainCameraTr
    Ref<SceneObject> _UIPostprocess;
    Ref<SceneObject> _MainCameraTr; // holds the camera behind and above, tilted
    Ref<SceneObject> followTarget;
    // Where ImmediatelyPos last put the rig: `adjust` above its target. LateStep then puts it exactly at the target.
    Vector3 targetPos;
    float adjust = 0.6f;
    bool bSmooth = true;
    bool isFar = false;                                    // the player wants to see more of the field
    bool showsScenery = false;                             // the title shows a map, also from further away
    bool SeesFar() const { return isFar || showsScenery; } // the camera follows this in every frame

protected:
    void Started() override;
    void LateStep() override;

private:
    Routine Shake(float range);

    bool standsFar = false;
    RunningRoutine _ShakeCoroutine;
};
