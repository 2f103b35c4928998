/*
 * Turns what the player does with events, season passes and event games into messages. A method
 * copies its arguments into a packet and hands it to Requests::Send with a UILock value and a
 * text. Only EventReward leaves something behind, the place of the claim, so it waits until an
 * earlier claim is answered. SendTrainingTry and SendQuizMove first ask the game whether a recent
 * fight forbids them.
 */
#include "requests/EventRequests.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "protocol/enums/EventActions.h"
#include "requests/MustWaitFor.h"

// --- Events

void EventRequests::GetEventList() {
    Requests::Send(CP_EventList(), UILock::GetEventList, "CM_EVENT_LIST : ");
}

bool EventRequests::EventReward(int type, int place, uint32_t unique) {
    // The answer doesn't say for which claim it is.
    if (MustWaitFor(CP_Event::ProtocolId)) return false;
    // Keeps the place as the caller counts it, while the packet gets it moved by the first order
    // of this type. If FirstOrder gave 10, place 2 would be kept as 2 and sent as 12. It is set
    // after the wait check, so a claim that has to wait can't overwrite the place of the pending
    // one.
    iEventRewardOrder = place;
    CP_Event packet;
    packet.iEventType = type;
    packet.iRewardOrder = place + EventClaim::FirstOrder(type);
    packet.uEUnique = unique;
    return Requests::Send(packet, UILock::EventReward, "CM_EVENT : {} / {} / {}", type, packet.iRewardOrder, unique);
}

void EventRequests::AttendCheck() {
    Requests::Send(CP_Attend(), UILock::Attend, "CM_ATTEND : ");
}

// Uses the same message as EventReward, but sets just the type and leaves iEventRewardOrder as it
// was.
void EventRequests::EventAttendAccept() {
    CP_Event packet;
    packet.iEventType = EventClaim::TakePart;
    Requests::Send(packet, UILock::RestoreEventProcess, "CM_EVENT : ");
}

void EventRequests::SendAuction(uint32_t auction) {
    CP_AUCTION packet;
    packet.iAuctionIndex = static_cast<int>(auction);
    Requests::Send(packet, UILock::AuctionEvent, "CM_AUCTION : {}", auction);
}

// --- Season passes

void EventRequests::GetSeasonPassInfo(int index) {
    CP_SEASONPASS_INFO packet;
    packet.i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_INFO : {}", index);
}

void EventRequests::GetSeasonPassReward(int passIdx, int step, int grade) {
    CP_SEASONPASS_REWARD packet;
    packet._i32SeasonPassIndex = passIdx;
    packet._i32Level = step;
    packet._i32Grade = grade;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_REWARD : {} / {} / {}", passIdx, step, grade);
}

void EventRequests::GetSeasonPassQuestInfo(int index) {
    CP_SEASONPASS_QUEST_INFO packet;
    packet._i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_QUEST_INFO : {}", index);
}

void EventRequests::GetSeasonPassReceiveAllReward(int index) {
    CP_SEASONPASS_ALL_REWARD packet;
    packet._i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_ALL_REWARD : {}", index);
}

// --- Games

void EventRequests::EventRandomPick(int UserDecision) {
    CP_ROCK_PAPER_SCISSORS packet;
    packet.i32UserDecision = UserDecision;
    Requests::Send(packet, UILock::RockPaperScissors, "CM_ROCK_PAPER_SCISSORS : {}", UserDecision);
}

void EventRequests::SendRouletteProcess(const List<uint32_t>& betCostArr) {
    CP_ROULETTE_PROCESS packet;
    // Only the amounts go into the message, so an amount's position in the list tells the grade it
    // is bet on.
    packet.Fill(packet.ui32BetCostArr, betCostArr);
    Requests::Send(packet, UILock::Roulette, "CM_ROULETTE_PROCESS : ");
}

void EventRequests::SendTrainingInfo() {
    Requests::Send(CP_SURYUN_INFO(), UILock::TrainingInfo, "CM_SURYUN_INFO : ");
}

void EventRequests::SendTrainingTry(int _Type, int _Floor) {
    // True means that nothing is sent. SendTrainingInfo has no such check, since it only asks.
    if (Game().TellIfPKCool("NetworkMain.SendTrainingTry.3537.73")) return;
    CP_SURYUN_TRY packet;
    packet.iType = _Type;
    packet.iFloor = _Floor;
    Requests::Send(packet, UILock::TrainingTry, "CM_SURYUN_TRY : ");
}

void EventRequests::SendQuizMove(int _Type) {
    if (Game().TellIfPKCool("NetworkMain.SendQuizMove.3512.73")) return;
    CP_Quiz_Move packet;
    packet.m_iType = _Type;
    Requests::Send(packet, UILock::Quiz_InOut, "CM_QUIZ_MOVE : {}", _Type);
}
