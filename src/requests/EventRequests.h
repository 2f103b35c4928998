// What the player asks about events, their games and passes.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

class EventRequests {
public:
    // --- Events
    void GetEventList();
    bool EventReward(int type, int order, uint32_t unique); // an EventClaim or an enum_EventType
    void AttendCheck();
    void EventAttendAccept(); // of who comes back after a long time
    void SendAuction(uint32_t auction);
    int iEventRewardOrder = 0; // of the event reward that was asked for last

    // --- Season passes
    void GetSeasonPassInfo(int index);
    void GetSeasonPassReward(int passIdx, int step, int grade);
    void GetSeasonPassQuestInfo(int index);
    void GetSeasonPassReceiveAllReward(int index);

    // --- Games. Whoever has just fought players can't go to those on maps of their own
    void EventRandomPick(int UserDecision);
    void SendRouletteProcess(const List<uint32_t>& betCostArr);
    void SendTrainingTry(int _Type, int _Floor); // a CaveAction
    void SendQuizMove(int _Type);                // CP_Quiz_Move::Way
};
