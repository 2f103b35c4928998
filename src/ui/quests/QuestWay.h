// Leads to the goal of a quest by hand, where it lies so near that nobody wants to be moved there, does what is to be
// done at its place, and begins the talk for which the player has been moved somewhere.
#pragma once

class _TextData_QuestInfo_New;
struct QuestData_Main;

namespace QuestWay {
// False when the goal is farther away, or leads nowhere.
bool Begin(const QuestData_Main& held);
// Where a thing is to be used it uses it, and where something is to be gathered it leads nowhere else. False elsewhere.
bool UseThings(const QuestData_Main& held);
// Nobody pays for the way to a place of his own map, unless it is far away. There it goes on as after any other way.
bool Walk(const _TextData_QuestInfo_New& quest);
void TalkOnArrival(int quest); // on the map that comes next
// A single foe, who wants to be watched. Nothing hunts for him by itself unless the whole story goes on that way.
bool IsFoughtByHand(const _TextData_QuestInfo_New& quest);
} // namespace QuestWay
