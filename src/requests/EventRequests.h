// The player's requests about events, their games, and season passes.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

class EventRequests {
public:
    // --- Events
    void GetEventList();
    bool EventReward(int type, int order, uint32_t unique); // type: an EventClaim or an enum_EventType
    void AttendCheck();
    void EventAttendAccept(); // joins the event for players who have come back after a long time
    void SendAuction(uint32_t auction);
    int iEventRewardOrder = 0; // the reward that was claimed last

    // --- Season passes
    void GetSeasonPassInfo(int index);
    void GetSeasonPassReward(int passIdx, int step, int grade);
    void GetSeasonPassQuestInfo(int index);
    void GetSeasonPassReceiveAllReward(int index);

    // --- Games. Some have maps of their own, where players can't go right after a fight with other players
    void EventRandomPick(int UserDecision);
    void SendRouletteProcess(const List<uint32_t>& betCostArr);
    void SendTrainingTry(int _Type, int _Floor); // a CaveAction
    void SendQuizMove(int _Type);                // CP_Quiz_Move::Way
};
