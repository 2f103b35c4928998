// In which order every list shows quests, requests and missions: by how far the player is with them.
#pragma once

#include "engine/Containers.h"

enum class MissionState : int32_t;
enum class enum_RequestState : int32_t;

// How far the player is with a quest, a request or a mission. Claimable: the reward waits; Unknown: the tables don't
// fit together.
enum class QuestStage { NotYet, Offered, UnderWay, Claimable, Over, Unknown };
enum class QuestList {
    Quests,        // the window of quests
    Requests,      // the boards of the regions
    Missions,      // missions and achievements
    ClanMissions,  // in the window of the clan
    Tracker,       // on the main screen, where each kind has rows of its own
    OlderStory,    // the story in the older window; Over: nothing of the quest can be read again
    OlderQuests,   // side quests and missions of the clan in that window
    OlderRequests, // these are of that window, too
    OlderMissions
};

int PlaceInList(QuestList list, QuestStage stage); // 0: at the top
// Those with the same place stay in the order in which they were found.
List<int> QuestsInOrder(QuestList list, const List<int>& found, const std::function<QuestStage(int quest)>& stageOf);
// The same for the older window, which puts each one that belongs to the top above those before it, so that the newest
// comes first. Only its missions of the clan stand as they were found.
List<int> ListItemSort(QuestList list, const List<int>& found, const std::function<QuestStage(int quest)>& stageOf);
List<int> ClanMissionsInOrder(QuestList list); // all of this week

QuestStage QuestStageOf(enum_RequestState request);
QuestStage QuestStageOf(MissionState ofClan);
