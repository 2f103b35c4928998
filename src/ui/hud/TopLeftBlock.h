// The part of the main screen with the character's face and life. Talks and camera actions hide the main screen, but
// show this block themselves.
#pragma once

#include "engine/Component.h"

class TopLeftBlock {
public:
    // Lend moves the block to another parent, and GiveBack returns it. Neither works in the battery-save mode or while
    // the quest window is open, since these two show the block themselves.
    static void Lend(const Ref<SceneObject>& parent, float left = 0);
    // from: only if the block is there now; null: in any case.
    static void GiveBack(const Ref<SceneObject>& from = nullptr);
};

// On the title of an older window: shows the block there while the window is open, as newer windows do. In a layout:
// with=FaceInTitle.
class FaceInTitle : public Component {
public:
    void Enabled() override;
    void Disabled() override;
    void Step() override;
};
