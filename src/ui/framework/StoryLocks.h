// Which parts of the main screen the main quest has unlocked.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

#include <string_view>

class SceneObject;

class StoryLocks {
public:
    void BaseUIActiveController(); // unlocks the parts that the story has reached, and locks the others
    void UIOpenExpain(const Ref<SceneObject>& gameObject); // tells the player what unlocks this part of the main screen

    // The main quest that the player must reach before this part of the main screen is unlocked; 0 if it is unlocked.
    // part: its name in the layout, where a QuestLock locks it.
    static int LockedUntil(std::string_view part);
    static bool bTutorialAutoCheck() { return LockedUntil("Toggle_Auto") != 0; } // automatic hunting is locked
    static int iExchangeIndex() { return LockedUntil("Menu_Exchange"); }         // the quest that unlocks the market
    static bool bExchangeCheck() { return iExchangeIndex() == 0; }               // the market is unlocked

    // Colours of the pictures of locked and of unlocked parts.
    Color UnActiveColor{1, 1, 1, 0.5f}, ActiveColor{1, 1, 1, 1};
};
