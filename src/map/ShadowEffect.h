// The shadow and the outline of a drawn part of a body.
#pragma once

#include "engine/Component.h"

class ShadowEffect : public Component {
public:
    void ShowOutLine();
    void HideOutLine();
    void ForceUpdate();
};
