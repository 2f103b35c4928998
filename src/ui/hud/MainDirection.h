// The small sign on the main screen that tells how far the goal of the quest is, and where, as long as the arrow at the
// character's feet points to it and it isn't in sight.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class MainDirection : public Component {
public:
    void ShowIt(float dir, float left); // degrees, from the right edge of the screen upwards; metres
    void HideIt();

    Ref<Text> DistanceText;
    Ref<Image> Direction;

    MainDirection() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    void Follow();
    void KeepClearOfBars();
};
