/*
 * Sorts quests for display by turning the stage of each one into a place number that depends on
 * the list. PlaceInList finds the number, QuestsInOrder sorts by it, and ListItemSort then turns
 * round the block at the top; ClanMissionsInOrder sends the missions from the clan table the same
 * way. The QuestStageOf functions translate the states of requests and clan missions into the
 * common stages. Nothing is remembered between calls, so stageOf is asked afresh each time.
 */
#include "game/rules/QuestOrder.h"

#include "protocol/enums/Clans.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"

// Where the quests in each stage stand; 0 is at the top.
struct PlacesOfStages {
    // Stages not named in an initializer stay at 0. With {.Over = 1}, all that isn't over shares
    // the top place.
    int NotYet = 0, Offered = 0, UnderWay = 0, Claimable = 0, Over = 0;
};
static PlacesOfStages PlacesIn(QuestList list) {
    switch (list) {
    case QuestList::Quests: return {.NotYet = 3, .Offered = 2, .UnderWay = 0, .Claimable = 1, .Over = 4};
    case QuestList::Requests: return {.NotYet = 2, .Offered = 2, .UnderWay = 1, .Claimable = 0, .Over = 3};
    case QuestList::Missions: return {.NotYet = 3, .Offered = 3, .UnderWay = 1, .Claimable = 0, .Over = 2};
    case QuestList::ClanMissions:
    case QuestList::OlderStory: return {.Over = 1};
    case QuestList::OlderRequests: return {.NotYet = 1, .Offered = 1, .UnderWay = 0, .Claimable = 1, .Over = 2};
    case QuestList::OlderMissions: return {.NotYet = 1, .Offered = 1, .UnderWay = 1, .Claimable = 0, .Over = 2};
    // Every stage gets place 0 in these lists, so sorting by place has nothing to tell apart.
    case QuestList::Tracker:
    case QuestList::OlderQuests: break;
    }
    return {};
}
int PlaceInList(QuestList list, QuestStage stage) {
    const PlacesOfStages places = PlacesIn(list);
    switch (stage) {
    case QuestStage::NotYet: return places.NotYet;
    case QuestStage::Offered: return places.Offered;
    case QuestStage::UnderWay: return places.UnderWay;
    case QuestStage::Claimable: return places.Claimable;
    case QuestStage::Over:
    case QuestStage::Unknown: break;
    }
    // Unknown shares the place of finished quests.
    return places.Over;
}

List<int> QuestsInOrder(QuestList list, const List<int>& found, const std::function<QuestStage(int quest)>& stageOf) {
    List<std::pair<int, int>> placed; // each place with its quest
    for (const int quest : found) placed.Add({PlaceInList(list, stageOf(quest)), quest});
    // Compares the places alone. Comparing whole pairs would order quests with the same place by
    // their number instead of leaving them as found.
    placed.Sort([](const auto& a, const auto& b) { return a.first < b.first; });
    List<int> quests;
    for (const auto& [place, quest] : placed) quests.Add(quest);
    return quests;
}
List<int> ListItemSort(QuestList list, const List<int>& found, const std::function<QuestStage(int quest)>& stageOf) {
    List<int> quests = QuestsInOrder(list, found, stageOf);
    const auto isBelowTop = [&](int quest) { return PlaceInList(list, stageOf(quest)) != 0; };
    // The quests at place 0 stand together in front after sorting, and the search finds where they
    // end. Quests 5, 8, 3 with places 0, 0, 1 become 8, 5, 3. If all are at the top, the whole
    // list is reversed.
    std::reverse(quests.begin(), std::find_if(quests.begin(), quests.end(), isBelowTop));
    return quests;
}
List<int> ClanMissionsInOrder(QuestList list) {
    const TextData_MunpaMission& missions = TextDataHolder::GetTextData_MunpaMission();
    return QuestsInOrder(list, missions.dic_Week_MissionData.Keys(),
                         [&](int mission) { return QuestStageOf(missions.Get_MissionState(mission)); });
}

QuestStage QuestStageOf(enum_RequestState request) {
    switch (request) {
    case enum_RequestState::NeedReward: return QuestStage::Claimable;
    case enum_RequestState::Process: return QuestStage::UnderWay;
    case enum_RequestState::End: return QuestStage::Over;
    // Any other state counts as offered here, while the function for clan missions falls back to
    // NotYet.
    default: return QuestStage::Offered;
    }
}
QuestStage QuestStageOf(MissionState ofClan) {
    switch (ofClan) {
    case MissionState::Success_Wait: return QuestStage::Claimable;
    case MissionState::UnSuccess: return QuestStage::UnderWay;
    case MissionState::UnAccepted: return QuestStage::Offered;
    case MissionState::Success: return QuestStage::Over;
    default: return QuestStage::NotYet;
    }
}
