// Which quests wait for the player, and the red dots for quests, missions and requests.
#pragma once

#include "engine/Containers.h"

enum class QuestType_New : int32_t;

struct QuestDots {
    static List<int> Rewarded(QuestType_New kind); // quests of this kind whose reward waits
    static bool IsRequestRewarded();               // whether the reward of a request waits
    static bool IsMissionRewarded();               // the same for missions
    // Quests that light a dot on this tab of the quest window. The special quest is listed with the side quests. While
    // it is only offered, it has a dot until the player has seen it there.
    static List<int> Lit(QuestType_New tab);
    static void Seen(const List<int>& quests); // the player has seen these quests in the window
};
