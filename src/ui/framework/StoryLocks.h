// What the main quest has unlocked of the main screen.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

#include <string>

class SceneObject;

class StoryLocks {
public:
    void BaseUIActiveController();                         // unlocks what the story has brought, and locks the rest
    void UIOpenExpain(const Ref<SceneObject>& gameObject); // tells what unlocks that part of the main screen

    std::string strExpain;           // what was told last
    bool bExchangeCheck = false;     // the market is unlocked
    int iExchangeIndex = 0;          // by this quest; 0 when it is
    bool bTutorialAutoCheck = false; // hunting by oneself is still locked
    Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1};
};
