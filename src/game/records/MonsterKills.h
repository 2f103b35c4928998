// The book that counts killed monsters, as the server has told it. Each monster has a level in the book: the higher it
// is, the more the book shows.
#pragma once

#include "engine/Containers.h"

class _TextData_NPCBookInfo;

struct MonsterKills {
    static constexpr int FirstStep = 2; // the first level that gives something

    static int Of(int npc) { return monsterKillBook_prev.Get(npc); }
    static int LevelOf(const _TextData_NPCBookInfo& entry); // 0, or the highest level from 2 to 5 that was reached
    // Takes over the count of a monster. True if the monster has reached a new level above FirstStep, so that a red dot
    // should show it.
    static bool UpdateMonsterKill(int iIndex, int iHuntCount);
    static void Forget(); // called when another character begins to play

    static inline Dictionary<int, int> monsterKillBook_prev; // how many of each monster were killed
    static inline List<int> NewLevels; // monsters with a new level that the player hasn't looked at
};
