// Messages about events, their games, and season passes.
#pragma once

#include "engine/Standard.h"
#include "protocol/Forward.h"

struct SP_OLDER_EVENTS;

class EventPackets {
public:
    // --- The list of all events (EventList.cpp)
    void ReceiveEventList(const SP_EventList& packet);

    // --- Progress and rewards (EventProgress.cpp)
    void ReceiveEvent(const SP_Event& packet);
    void ReceiveEventProcess(const SP_Event_Process& packet);

    // --- Season passes (SeasonPass.cpp)
    void ReceiveSeasonPassInfo(const SP_SEASONPASS_INFO& packet);
    void ReceiveSeasonPassReward(const SP_SEASONPASS_REWARD& packet);
    void ReceiveSeasonPassQuestReward(const SP_SEASONPASS_QUEST_INFO& packet);
    void ReceiveSeasonPassAllReceive(const SP_SEASONPASS_ALL_REWARD& packet);
    void ReceiveSeasonPassNotice(const SP_SEASONPASS_NOTICE& packet);

    // --- Rock, paper, scissors, the roulette, and the hunt (Games.cpp)
    void ReceiveEventRandomPick(const SP_ROCK_PAPER_SCISSORS& packet);
    void ReceiveRockPaperScissorsBroadCast(const SP_ROCK_PAPER_SCISSORS_BROADCAST& packet);
    void ReceiveRouletteProcess(const SP_ROULETTE_PROCESS& packet);
    void ReceiveEventHuntRank(const SP_EVENT_HUNT_RANK& packet);

    // --- Events of the older windows: an auction, lost equipment and attendance (OlderEvents.cpp)
    void ReceiveAuctionState(const SP_AUCTION_STATE& packet);
    void ReceiveAuction(const SP_AUCTION& packet);
    void ReceiveOlderEvents(const SP_OLDER_EVENTS& packet);
    void ReceiveRestoreEventProcess(const SP_RestoreEvent_Process& packet);
    void ReceiveRestoreEventList(const SP_RestoreEvent_List& packet);
    void ReceiveAttend(const SP_Attend& packet);
};
