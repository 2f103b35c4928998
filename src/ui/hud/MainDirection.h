// The small sign on the main screen that says in which direction the goal of the quest is, and how far away. It is
// shown while the arrow at the character's feet points to a goal that can't be seen.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class MainDirection : public Component {
public:
    void ShowIt(float dir, float left); // dir: in degrees, counted upwards from the right; left: the distance in tiles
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
