// Ends a quest whose goals are reached. It waits until effects are over, until an open conversation has ended and until
// no map loads: its closing words would take the place of that conversation, and nobody would hear them on the way.
#pragma once

class _TextData_QuestInfo_New;
enum class QuestType_New : int32_t;

class QuestEndings {
public:
    // The server has counted the last goal. The quest ends in its way, and the windows close in which the goal was
    // reached. held: as what the player has the quest, Null if he doesn't.
    static void GoalsReached(const _TextData_QuestInfo_New& quest, QuestType_New held);
    // Ends a side quest or the special one: after waitTime, in seconds, if he has hunted for it, and otherwise at once.
    static void Complete(const _TextData_QuestInfo_New& quest, float waitTime);

    // Each quest ends once, even if the player presses it meanwhile. Times are in seconds.
    static void MainQuestComplete(float Delay); // also waits for the gauge of automatic quests
    static void _DeleySpecialQuestComplete_New(int QuestIndex, float waitTime);
    static void Forget(int QuestIndex); // the player has gone on with it himself, so it needn't end any more
};
