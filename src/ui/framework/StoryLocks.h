// Which parts of the main screen the main quest has unlocked.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

#include <string>

class SceneObject;

class StoryLocks {
public:
    void BaseUIActiveController(); // unlocks the parts that the story has reached, and locks the others
    void UIOpenExpain(const Ref<SceneObject>& gameObject); // tells the player what unlocks this part of the main screen

    // --- What BaseUIActiveController has found. For all other parts only their buttons know whether they are locked.
    // Both are unlocked from the start as long as Toggle_Auto and Button_Exchange have no QuestLock in the layout.
    bool IsHuntingLocked() const { return bTutorialAutoCheck; } // automatic hunting ("자동")
    bool bExchangeCheck() const { return iExchangeIndex == 0; } // whether the market is unlocked

    bool bTutorialAutoCheck = false;
    int iExchangeIndex = 0; // the main quest that unlocks the market; 0 once it is unlocked
    // Colours of the pictures of locked and of unlocked parts.
    Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1};
};
