// Two marks on the button of a potion: one shows that the potion isn't drunk automatically, the other that the bag
// holds a stronger one. A press on the second mark puts the stronger potion on the button.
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
    int better = 0; // item id of the stronger potion; 0 for none
};
