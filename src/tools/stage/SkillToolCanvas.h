// Shows the name of a figure in a tool, and keeps it beside the figure when the camera moves.
#pragma once

#include "engine/Component.h"

class Camera;
class Text;

class SkillToolCanvas : public Component {
public:
    Ref<Text> _NameText;
    Ref<Camera> _Camera;
    Ref<SceneObject> _TargetTr; // the point at which the name appears

protected:
    void LateStep() override;
};
