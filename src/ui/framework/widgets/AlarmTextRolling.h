// Lets a notice run through when it is wider than the room it has. Two copies of the text follow each other.
#pragma once

#include "engine/Component.h"

class RectTransform;
class Text;

class AlarmTextRolling : public Component {
public:
    Ref<Text> rollingText1, rollingText2;
    Ref<RectTransform> MaskImageRect;
    float rollingSpeed = 50; // units a second

    void CheckTextLengthAndStartRolling();

    AlarmTextRolling() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;

private:
    Routine Roll(float width, float gap);
    RunningRoutine rollingCor;
};
