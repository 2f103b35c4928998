// Shows skills in the field.
#pragma once

#include "engine/Component.h"

class SkillManage : public Component {
public:
    void SkillShake(float delay, float range); // of the camera
};
