// Takes a running quest on where the player can do that himself: he walks to its place, talks to whom it names, begins
// the fight or uses a thing. Whatever lies farther away is left to a journey that the server is asked for.
#pragma once

class _TextData_QuestInfo_New;
class _TextData_WarpInfo;
struct QuestData_Main;

namespace QuestWay {
std::shared_ptr<QuestData_Main> Running(int quest); // none when the player hasn't taken it, or has ended it
// Does what its next goal wants near here. False when there is nothing to be done by hand.
bool Begin(const QuestData_Main& held);
// Walks to its place on the player's own map, where the next goal is begun: nobody pays for that, unless it is far
// away.
bool Walk(const _TextData_QuestInfo_New& quest);
// Deeds of the story are the player's own. Whoever has only been led to one, a thing to be used here or a single foe in
// view, is told what to press. False where there is none.
bool LeavesToPlayer(const QuestData_Main& held);

// --- When the server moves the player (QuestWay_Arrival.cpp)
// To its place: begins the talk for which he comes, or tells what is left to him.
void TakeUpOnArrival(const _TextData_QuestInfo_New& quest);
// To somebody whom a list or a window names: he is spoken to there.
void MeetOnArrival(const _TextData_WarpInfo& place);

// --- Things that are used or gathered at its place (QuestWay_Things.cpp)
bool UseThings(const QuestData_Main& held);   // false when none is wanted here
bool TellOfThing(const QuestData_Main& held); // which one it is; false as above

// --- Foes who are met only by whoever goes in (QuestWay_Dungeons.cpp)
bool IntoDungeon(const _TextData_QuestInfo_New& quest); // false when the quest leads elsewhere
} // namespace QuestWay
