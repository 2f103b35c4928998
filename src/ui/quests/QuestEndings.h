// A quest whose goals are reached ends a little later: after the effects, and after what the player is being told or
// asked about others.
#pragma once

#include "engine/Routine.h"

class QuestEndings {
public:
    static void EndHunt(int QuestIndex); // the one that was begun for it, also while the player reads

    // --- The main quest
    static void MainQuestComplete(float Delay); // the server has counted the last goal
    static void DeleyQuestComplete_New();       // where that one ends: at once

    // --- The others
    static void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime); // the server has counted the last goal
    static void DeleySpecialQuestComplete_New(int QuestIndex);                  // where that one ends: at once

private:
    static Routine Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
};
