#include "game/rules/QuestOrder.h"

#include "protocol/enums/Clans.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"

// The places of those that can't be taken yet, are offered, are under way, can be claimed, and are over.
static std::array<int, 5> PlacesOfStages(QuestList list) {
    switch (list) {
    case QuestList::Quests: return {3, 2, 0, 1, 4};
    case QuestList::Requests: return {2, 2, 1, 0, 3};
    case QuestList::Missions: return {3, 3, 1, 0, 2};
    case QuestList::ClanMissions: return {0, 0, 0, 0, 1};
    case QuestList::OlderRequests: return {1, 1, 0, 1, 2};
    case QuestList::OlderMissions: return {1, 1, 1, 0, 2};
    case QuestList::Tracker:
    case QuestList::OlderQuests: break;
    }
    return {0, 0, 0, 0, 0};
}
int PlaceInList(QuestList list, QuestStage stage) {
    return PlacesOfStages(list).at(static_cast<size_t>(stage));
}

List<int> QuestsInOrder(QuestList list, const List<int>& found, const std::function<QuestStage(int quest)>& stageOf) {
    List<std::pair<int, int>> placed; // each place with its quest
    for (const int quest : found) placed.Add({PlaceInList(list, stageOf(quest)), quest});
    placed.Sort([](const auto& a, const auto& b) { return a.first < b.first; });
    List<int> quests;
    for (const auto& [place, quest] : placed) quests.Add(quest);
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
