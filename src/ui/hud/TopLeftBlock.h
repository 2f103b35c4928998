// The block of the main screen with the character's face and life. Talks and camera actions hide the screen and keep
// this block in view.
#pragma once

#include "engine/Component.h"

class TopLeftBlock {
public:
    // Neither does anything in the save mode or under the quest window, which have the block themselves.
    static void Lend(const Ref<SceneObject>& parent, float left = 0);
    static void GiveBack(const Ref<SceneObject>& from = nullptr); // only from there; without a place, from anywhere
};

// The title of an older window has the block as long as it is seen, as those of the newer ones: with=FaceInTitle.
class FaceInTitle : public Component {
public:
    void Enabled() override;
    void Disabled() override;
    void Step() override;
};
