// Quests that wait for the player, and the dots that tell of them and of missions and requests.
#pragma once

#include "engine/Containers.h"

enum class QuestType_New : int32_t;

struct QuestDots {
    static List<int> Rewarded(QuestType_New tab); // their reward can be taken
    static void QuestsChanged();                  // the window that lists them follows, too
};
