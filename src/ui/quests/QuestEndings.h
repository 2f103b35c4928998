// Ends a quest whose goals are reached. It waits until effects are over and until the player isn't busy with a
// conversation or a question.
#pragma once

#include "engine/Routine.h"

class _TextData_QuestInfo_New;
enum class QuestType_New : int32_t;

class QuestEndings {
public:
    // The server has counted the last goal. The quest ends as its kind does below, and the windows close in which the
    // goal was reached. held: as what the player has the quest, Null if he doesn't.
    static void GoalsReached(const _TextData_QuestInfo_New& quest, QuestType_New held);

    // ends the automatic hunting that was begun for this quest, even while a window is open
    static void EndHunt(int QuestIndex);

    // The server has counted the last goal of the main quest, which ends after this many seconds.
    static void MainQuestComplete(float Delay);
    static void ForgetMainQuest(); // the player has gone on with it himself, so it needn't end any more

    // --- The server has counted the last goal of a side quest or of the special quest
    static void Complete(const _TextData_QuestInfo_New& quest, float waitTime); // in the way of these two that fits
    // The player has fought for it. After waitTime, in seconds, the tracker shows the quest as done, and he is asked
    // once he is idle.
    static void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    // He has just ended it himself, by a conversation or in a window, so its last words follow at once.
    static void DeleySpecialQuestComplete_New(int QuestIndex);
};
