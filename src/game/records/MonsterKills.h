// The book that counts killed monsters, as the server has told it. Each monster has a level in the book: the higher it
// is, the more the book shows.
#pragma once

#include "engine/Containers.h"

class _TextData_NPCBookInfo;

struct MonsterKills {
    static constexpr int FirstStep = 2; // the first level that gives something

    static int Of(int npc) { return monsterKillBook_prev.Get(npc); }
    static int LevelOf(const _TextData_NPCBookInfo& entry); // 0, or the highest of 2 to 5 that has been reached
    // Whether it leads to a new level that deserves a dot: the first one comes by itself.
    static bool UpdateMonsterKill(int iIndex, int iHuntCount);
    static void Forget(); // with the character

    static inline Dictionary<int, int> monsterKillBook_prev; // by monster
    static inline List<int> NewLevels;                       // monsters that the player hasn't looked at since
};
