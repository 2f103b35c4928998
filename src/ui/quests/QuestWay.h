// Leads to the goal of a quest by hand, where it lies so near that nobody wants to be moved there, does what is to be
// done at its place, and begins the talk for which the player has been moved somewhere.
#pragma once

class _TextData_QuestInfo_New;
struct QuestData_Main;

namespace QuestWay {
// False when the goal is farther away, or leads nowhere.
bool Begin(const QuestData_Main& held);
// Where a thing is to be used it uses one, and where something is to be gathered it leads nowhere else. False
// elsewhere.
bool UseThings(const QuestData_Main& held);
// Deeds of the story are the player's own: whoever has only been led to one, a thing to be used here or a single foe in
// view, is told what to press. False where there is none.
bool LeavesToPlayer(const QuestData_Main& held);
bool TellOfThing(const QuestData_Main& held); // the former alone
// Nobody pays for the way to a place of his own map, unless it is far away. There it goes on as after any other way.
bool Walk(const _TextData_QuestInfo_New& quest);
// On the map that comes next: the talk for which he is moved there, or what is left to him.
void TakeUpOnArrival(const _TextData_QuestInfo_New& quest);
} // namespace QuestWay
