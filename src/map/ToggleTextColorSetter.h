// Colours a text or picture by whether its toggle is on.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Graphic;

class ToggleTextColorSetter : public Component {
public:
    void OnValueChanged();

    Ref<Graphic> _target;
    Color _onColor, _offColor;

    ToggleTextColorSetter() : Component(Steps::None) {}
};
