// Colours a text by whether the toggle on its object is on. The layout of the toggle says when:
//
//     toggle with=ToggleTextColorSetter change=OnValueChanged _onColor=#FFFFFF _offColor=#808080
//       _target text="..."
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Text;

class ToggleTextColorSetter : public Component {
public:
    void OnValueChanged();

    Ref<Text> _target;
    Color _onColor, _offColor;

    ToggleTextColorSetter() : Component(Steps::None) {}
};
