// Quests that wait for the player, and the dots that tell of them and of missions and requests.
#pragma once

#include "engine/Containers.h"

enum class QuestType_New : int32_t;

struct QuestDots {
    static List<int> Rewarded(QuestType_New kind); // their reward can be taken
    static bool IsRequestRewarded();               // so can that of a request
    // Those with a dot on a tab of the quest window. The special quest stands among the side quests; its offer has a
    // dot until the player has seen it there.
    static List<int> Lit(QuestType_New tab);
    static void Seen(const List<int>& quests); // by the player
    static void QuestsChanged();               // the window that lists them follows, too
};
