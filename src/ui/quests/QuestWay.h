// Takes the next step of a quest as far as the player can do it himself: he walks to the place, talks to somebody,
// begins a fight or uses an item. For places farther away the server has to move him.
#pragma once

class _TextData_QuestInfo_New;
struct QuestData_Main;

namespace QuestWay {
// null when the player hasn't accepted the quest, or when it is over
std::shared_ptr<QuestData_Main> Running(int quest);
// Begins the next goal if the player is near its place. False when he can't do anything for it himself.
bool Begin(const QuestData_Main& held);
// Walks to the quest's place on the present map and begins the next goal there. That saves the price of being moved.
// False when it is too far.
bool Walk(const _TextData_QuestInfo_New& quest);
// The player himself takes the decisive steps of the story, such as using an item or fighting a single foe. Tells him
// of the one to which he has been led; false when there is none here.
bool TellOfOwnStep(const QuestData_Main& held);

// --- After the server has moved the player (QuestWay_Arrival.cpp)
// After a move to the quest's place: begins the conversation there, or tells the player what he has to do himself.
void TakeUpOnArrival(const _TextData_QuestInfo_New& quest);

// --- Using or gathering things at the quest's place (QuestWay_Things.cpp)
bool UseThings(const QuestData_Main& held); // false when there is nothing to use or gather here
// tells the player what to use or gather; false when there is nothing here
bool TellOfThing(const QuestData_Main& held);

// --- Quests in dungeons (QuestWay_Dungeons.cpp)
bool IntoDungeon(const _TextData_QuestInfo_New& quest); // false when the quest isn't about a dungeon
} // namespace QuestWay
