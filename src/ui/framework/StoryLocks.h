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

    // --- What BaseUIActiveController has found. All other locks are known by their buttons alone
    bool IsHuntingLocked() const { return bTutorialAutoCheck; } // by itself ("자동")
    int MarketUnlockedBy() const { return iExchangeIndex; }     // the main quest that will; 0 once it is unlocked

    bool bTutorialAutoCheck = false; // hunting by itself is locked
    bool bExchangeCheck = false;     // the market is unlocked
    int iExchangeIndex = 0;          // the main quest that unlocks the market, while it is locked

    std::string strExpain;                                       // the explanation that the player was given last
    Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1}; // of the pictures of what is locked, and is not
};
