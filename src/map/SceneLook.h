// One of the looks that the whole field can have: shown, the camera's effects are on and have its colour at the rim.
// SceneCameras::PostProcess_Change chooses between them.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessManage;

class SceneLook : public Component {
public:
    // Below the rig of the camera, once for as long as that lives.
    static Ref<SceneObject> Make(const std::string& name, const Ref<SceneObject>& rig,
                                 const Ref<PostProcessManage>& field, const Color& rim);

    SceneLook() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Ref<PostProcessManage> field;
    Color rim = Color::Black; // black is none
};
