// The player's requests about events, their games, and season passes.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

class EventRequests {
public:
    // --- Events
    void GetEventList();
    // Claims a reward, or takes a step in an event. type: an EventClaim; of bingo and the board game an enum_EventType;
    // or a TodaysBonus. order: which reward, place or choice is meant, depending on the event; unique: the event's
    // number. False when it isn't sent, as while the answer to an earlier claim is missing.
    bool EventReward(int type, int order, uint32_t unique);
    int iEventRewardOrder = 0; // the `order` of the last claim, which the answer doesn't repeat
    void AttendCheck();
    void EventAttendAccept();           // joins the event for players who have come back after a long time
    void SendAuction(uint32_t auction); // takes part in the auction of the older windows

    // --- Season passes. A pass is named by its row in the table
    void GetSeasonPassInfo(int index);
    void GetSeasonPassReward(int passIdx, int step, int grade); // grade: the track of the reward, from 0
    void GetSeasonPassQuestInfo(int index);
    void GetSeasonPassReceiveAllReward(int index);

    // --- Games. Some have maps of their own, where players can't go right after a fight with other players
    void EventRandomPick(int UserDecision); // rock, paper, scissors: the player's hand (0 to 2), or a MatchDecision
    void SendRouletteProcess(const List<uint32_t>& betCostArr); // how many beads the player bets on each grade
    void SendTrainingInfo();                                    // asks how far the player has come in the training cave
    void SendTrainingTry(int _Type, int _Floor);                // a CaveAction
    void SendQuizMove(int _Type);                               // CP_Quiz_Move::Way
};
