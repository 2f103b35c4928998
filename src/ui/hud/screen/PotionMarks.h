// On the button of a potion: that it isn't drunk automatically, and that the bag holds a stronger one. A press on that
// mark makes the stronger one the potion that is drunk.
#pragma once

#include "engine/Component.h"

class PotionMarks : public Component {
public:
    void ClickBetter();

    bool IsMp = false;
    Ref<SceneObject> Off, Better;

protected:
    void Step() override;

private:
    double nextLook = 0;
    int better = 0; // item id; 0 none
};
