// The window that leads a new player through the first quests.
#pragma once

#include "ui/framework/UICon.h"

class TutorialEditor : public UICon {
public:
    void InvokeTutorialClaer(); // ends the tutorial a moment later

    Ref<SceneObject> Block; // takes all touches
};
