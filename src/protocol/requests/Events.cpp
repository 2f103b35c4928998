/*
 * Builds the requests for events, season passes, games of chance, the quiz and training, and hands
 * them to Requests::Send with the input lock that belongs to them. Most go out at once. Those of
 * the restore event run through a coroutine that can be delayed and replaced. A reward claim also
 * leaves its details in members for the time when the answer comes, so only one may be under way.
 */
#include "net/NetworkMain.h"

#include "game/GameMain.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/Growth.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/older/OlderWindows.h"

void NetworkMain::GetEventList() {
    Requests::Send(CP_EventList(), UILock::GetEventList, "CM_EVENT_LIST : ");
}

void NetworkMain::AttendCheck() {
    Requests::Send(CP_Attend(), UILock::Attend, "CM_ATTEND : ");
}

void NetworkMain::SendAuction(uint32_t _AuctionIndex) {
    CP_AUCTION packet;
    packet.iAuctionIndex = _AuctionIndex;
    Requests::Send(packet, UILock::AuctionEvent, "CM_AUCTION : ");
}

void NetworkMain::GetSeasonPassInfo(int index) {
    CP_SEASONPASS_INFO packet;
    packet.i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_INFO : {}", index);
}

// The step is sent as _i32Level. This request shares its lock with the three others about season
// passes.
void NetworkMain::GetSeasonPassReward(int passIdx, int step, int grade) {
    CP_SEASONPASS_REWARD packet;
    packet._i32SeasonPassIndex = passIdx;
    packet._i32Level = step;
    packet._i32Grade = grade;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_REWARD : {} / {} / {}", passIdx, step, grade);
}

void NetworkMain::GetSeasonPassQuestInfo(int index) {
    CP_SEASONPASS_QUEST_INFO packet;
    packet._i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_QUEST_INFO : {}", index);
}

void NetworkMain::GetSeasonPassReceiveAllReward(int index) {
    CP_SEASONPASS_ALL_REWARD packet;
    packet._i32SeasonPassIndex = index;
    Requests::Send(packet, UILock::SeasonPass, "CM_SEASONPASS_ALL_REWARD : {}", index);
}

void NetworkMain::EventRandomPick(int UserDecision) {
    CP_ROCK_PAPER_SCISSORS packet;
    packet.i32UserDecision = UserDecision;
    Requests::Send(packet, UILock::RockPaperScissors, "CM_ROCK_PAPER_SCISSORS : {}", UserDecision);
}

void NetworkMain::SendRouletteProcess(const List<uint32_t>& betCostArr) {
    CP_ROULETTE_PROCESS packet;
    packet.Fill(packet.ui32BetCostArr, betCostArr);
    Requests::Send(packet, UILock::Roulette, "CM_ROULETTE_PROCESS : ");
}

void NetworkMain::EventReward(int type, int order, uint32_t unique) {
    // Answers don't say which claim they are for.
    if (Requests::IsAwaited(CP_Event::ProtocolId))
        return SimpleAlarmManager::Toast(GameMain::GetTranslationFile("SYSTEM.ERROR.Awaited"));
    // Kept for whoever handles the answer. They may be overwritten only after the check above, or
    // the answer to an earlier claim would be credited to this one.
    iEventRewardType = type;
    iEventRewardOrder = order;
    uEventRewardUnique = unique;
    CP_Event packet;
    packet.iEventType = type;
    packet.iRewardOrder = order;
    packet.uEUnique = unique;
    Requests::Send(packet, UILock::EventReward, "CM_EVENT : {} / {} / {}", type, order, unique);
}

// Uses the same message as EventReward, told apart by its type, and leaves the remembered claim
// untouched.
void NetworkMain::EventAttendAccept() {
    CP_Event packet;
    packet.iEventType = 102;
    Requests::Send(packet, UILock::RestoreEventProcess, "CM_EVENT : ");
}

void NetworkMain::RestoreEventProcess_Wait(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                           uint64_t ItemUnique) {
    // fSearchableTime is counted from this call, not from the sending. Called at 10 s for the
    // first time, it waits 0 and sets 13. A call at 11 waits 2 and sets 14. Another at 12 replaces
    // that one and waits 14 - 12 = 2, so it is sent at 14.
    float now = Clock::RealTime();
    AskRestoreEvent(std::max(fSearchableTime - now, 0.f), type, Categorie_1, Categorie_2, Page, ItemUnique);
    fSearchableTime = now + 3;
}

void NetworkMain::RestoreEventProcess(int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                      uint64_t ItemUnique) {
    // Neither looks at fSearchableTime nor moves it.
    AskRestoreEvent(0, type, Categorie_1, Categorie_2, Page, ItemUnique);
}

// Takes the place of a request that still waits, also of one to the market.
void NetworkMain::AskRestoreEvent(float wait, int type, uint16_t Categorie_1, uint16_t Categorie_2, int Page,
                                  uint64_t ItemUnique) {
    CP_RestoreEvent_Process packet;
    packet.m_iType = type;
    packet.m_wCategorie_1 = Categorie_1;
    packet.m_wCategorie_2 = Categorie_2;
    packet.m_iRequestPageNum = Page;
    packet.u64ItemUnique = ItemUnique;
    Stop(SearchCoroutine);
    Start(SearchCoroutine, _RestoreEventProcess(wait, packet));
}

// The packet is taken by value, since the coroutine goes on after AskRestoreEvent has returned and
// its local packet is gone. The InputLock lives in the coroutine too, so it covers the wait and
// ends with it, also when Stop destroys it early.
Routine NetworkMain::_RestoreEventProcess(float wait, CP_RestoreEvent_Process packet) {
    InputLock waiting(UILock::RestoreEventProcess, *this);
    co_await Seconds(wait);
    Requests::Send(packet, UILock::RestoreEventProcess, "CM_RESTORE_EVENT_PROCESS :  / {} / {} / {} / {}",
                   packet.m_wCategorie_1, packet.m_wCategorie_2, packet.m_iRequestPageNum, packet.u64ItemUnique);
}

// Warping away from a fight with other players isn't allowed.
bool NetworkMain::RefuseWhilePkCools(const char* key) {
    if (!IsPkCooling()) return false;
    OlderToast(key, "PK 쿨타임 동안은 워프를 사용할 수 없습니다.");
    return true;
}

void NetworkMain::SendQuizMove(int _Type) {
    if (RefuseWhilePkCools("NetworkMain.SendQuizMove.3512.73")) return;
    CP_Quiz_Move packet;
    packet.m_iType = _Type;
    Requests::Send(packet, UILock::Quiz_InOut, "CM_QUIZ_MOVE : ");
}

void NetworkMain::SendTrainingTry(int _Type, int _Floor) {
    if (RefuseWhilePkCools("NetworkMain.SendTrainingTry.3537.73")) return;
    CP_SURYUN_TRY packet;
    packet.iType = _Type;
    packet.iFloor = _Floor;
    Requests::Send(packet, UILock::TrainingTry, "CM_SURYUN_TRY : ");
}
