// The block of the main screen with the character's face and life. Talks and camera actions hide the screen and keep
// this block in view.
#pragma once

#include "engine/Ref.h"

class SceneObject;

class TopLeftBlock {
public:
    // Neither does anything in the save mode or under the quest window, which have the block themselves.
    static void Lend(const Ref<SceneObject>& parent);
    static void GiveBack(const Ref<SceneObject>& from = nullptr); // only when it is there
};
