// Tells the value of the slider on the same object when the player lets go of it.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class SliderDragEnd : public Component {
public:
    Handlers<float> EndDrag;
    float SliderValue() const;

    SliderDragEnd() : Component(Steps::None) {}

protected:
    void Started() override;

private:
    void Released(float value);
};
