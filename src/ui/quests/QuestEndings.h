// Ends a quest whose goals are reached. It waits until effects are over and until the player isn't busy with a
// conversation or a question.
#pragma once

#include "engine/Routine.h"

class QuestEndings {
public:
    // ends the automatic hunting that was begun for this quest, even while a window is open
    static void EndHunt(int QuestIndex);

    // --- The main quest
    static void MainQuestComplete(float Delay); // the server has counted the last goal; the quest ends after a delay
    static void ForgetMainQuest();              // the player has gone on with it himself, so it needn't end any more
    static void DeleyQuestComplete_New();       // ends the quest at once

    // --- Side quests and the special quest
    static void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime); // after some seconds
    static void DeleySpecialQuestComplete_New(int QuestIndex);                  // ends the quest at once

private:
    static Routine Co_DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
};
