// One of the looks that the whole field can have. While it is shown, the camera's effects are on and the rim of the
// picture has its colour. SceneCameras::PostProcess_Change chooses between the looks.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class PostProcessManage;

class SceneLook : public Component {
public:
    // Makes the look below the camera's rig, or returns the one that is already there. Without a colour for the rim, it
    // is the usual look; all others are shown instead of it.
    static Ref<SceneObject> Make(const std::string& name, const Ref<SceneObject>& rig,
                                 const Ref<PostProcessManage>& field, std::optional<Color> rim = {});

    SceneLook() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Ref<PostProcessManage> field;
    std::optional<Color> rim;
};
