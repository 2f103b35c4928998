// On a part of the main screen, the menu or a window that beginners don't have yet. The table ScreenParts says which
// main quest or level unlocks it. Things that belong together, such as a button and the label of its key, use the same
// name.
#pragma once

#include "engine/Component.h"

class ComesLater : public Component {
public:
    std::string As; // its name in the table

    ComesLater() : Component(Steps::None) {}

    // Shows the parts below `screen` that the player has unlocked and hides the others. Tells him what is new.
    static void Look(const SceneObject& screen);
    // Hides the part for good, even if its quest or level is reached.
    static void NeverShow(const Ref<SceneObject>& part);

private:
    bool isAway = false;
};
