// On a part of the main screen, its menu or a window that beginners don't have yet: the table ScreenParts says which
// main quest or level brings it. What belongs to it, such as the label of its key, has the same name.
#pragma once

#include "engine/Component.h"

class ComesLater : public Component {
public:
    std::string As; // in the table

    ComesLater() : Component(Steps::None) {}

    // Shows and hides all below the main screen or a window as it is now, and tells the player what is new.
    static void Look(const SceneObject& screen);
    static bool HasCome(const std::string& part);        // by its name in the table, wherever it stands
    static void NeverShow(const Ref<SceneObject>& part); // also not to who has reached its quest or level

private:
    bool isAway = false;
};
