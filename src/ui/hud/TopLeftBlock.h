// The part of the main screen with the character's face and life. Whatever hides the main screen shows this block
// itself: full windows take it with the money (GoodsBar), the dark screen for battery saving does so, too, and talks,
// camera actions and older windows borrow it here. It always returns to the main screen, where it can't be seen if
// something else still hides that. So a talk and a title look each frame whether it is there, and take it again.
#pragma once

#include "engine/Component.h"

class TopLeftBlock {
public:
    // Lend moves the block to another parent, and GiveBack returns it. Neither works in the battery-save mode or while
    // the quest window is open, since these two keep it.
    static void Lend(const Ref<SceneObject>& parent, float left = 0);
    // from: only if the block is there now; null: in any case.
    static void GiveBack(const Ref<SceneObject>& from = nullptr);
    static bool IsOnMainScreen();
};

// On the title of an older window: shows the block there while the window is open, as newer windows do. In a layout:
// with=FaceInTitle.
class FaceInTitle : public Component {
public:
    void Enabled() override;
    void Disabled() override;
    void Step() override;
};
