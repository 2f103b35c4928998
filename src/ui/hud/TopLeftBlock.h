// The part of the main screen with the character's face and life. Whatever hides the main screen shows this block
// itself: full windows take it with the money (GoodsBar), the dark screen for battery saving does so, too, and talks
// and older windows borrow it here. Among these, the last one that is shown has it; if none is, it lies on the main
// screen.
#pragma once

#include "engine/Component.h"

class TopLeftBlock {
public:
    // This parent wants the block until GiveBack. It has to wait while the screen is dark or the quest window is open,
    // since these two keep the block.
    static void Lend(const Ref<SceneObject>& parent, float left = 0);
    static void GiveBack(const Ref<SceneObject>& from);
    static void Return(); // the full window or the dark screen that has taken the block doesn't need it any more
};

// On the title of an older window: shows the block there while the window is open, as newer windows do. In a layout:
// with=FaceInTitle.
class FaceInTitle : public Component {
public:
    FaceInTitle() : Component(Steps::None) {}
    void Enabled() override;
    void Disabled() override;
};
