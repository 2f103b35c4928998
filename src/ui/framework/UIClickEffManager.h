// The sparks of a press on something of the interface.
#pragma once

#include "engine/Component.h"

class UIClickEffManager : public Component {
public:
    void UIEffect(const Ref<SceneObject>& target);
};
