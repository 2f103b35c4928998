// Keeps a name at a figure of a tool, wherever its camera goes.
#pragma once

#include "engine/Component.h"

class Camera;
class Text;

class SkillToolCanvas : public Component {
public:
    Ref<Text> _NameText;
    Ref<Camera> _Camera;
    Ref<SceneObject> _TargetTr; // the point that it stands over

protected:
    void LateStep() override;
};
