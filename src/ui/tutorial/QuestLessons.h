// The lessons that belong to quests: they begin, go on and end with the steps of a quest. How a lesson looks stands in
// TutorialEditor.
#pragma once

class _TextData_QuestInfo_New;

namespace QuestLessons {
void EnteredMap(); // the tutorial of the main quest begins again there, if there is still something to do for it
void Accepted(const _TextData_QuestInfo_New& quest); // the player has taken this main quest: its tutorial begins
void Arrived(const _TextData_QuestInfo_New& quest);  // he has come to where the main quest leads
void GoalsReached();                                 // of any quest: ends the tutorial of the main quest
void Paid(int quest); // he has seen the reward of this main quest; celebrates the end of the whole tutorial
} // namespace QuestLessons
