// Requests of the regions' boards: the player accepts them, is led to their place, and takes the reward.
#include "handlers/quests/QuestPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "map/MapManage.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Request.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/RequestBoard.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using enum enum_RequestProcess;

// Null if the table has no such request.
const _TextData_Request* FindRow(int index) {
    return TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(index);
}

// Only the items are picked by the player's job; the item count, experience and coins are read
// from the row as they are.
void ShowReward(const _TextData_Request& row) {
    const JOB_TYPE job = OwnCharacter()->_Job;
    RewardThings things;
    things.Add(row._Dic_Job_RewardItem[job], row.i32Reward_ItemCount, row._Dic_Job_RewardItemBoundType);
    UIManager::instance->ConfirmWin_Reward(
        {._strMainTitle = GameMain::GetAutoTranslate("NetworkProcess.RequestProcessf.417.25"),
         ._strSubTitle = "◈ " + row._StrTitle,
         .Things = things,
         ._lExp = row.i32Reward_Exp,
         ._Dic_Cost = {{enum_CostType::Coin, row.i32Reward_Coin}}});
}

// Takes the request out of the player's list, so TellState, which runs after it, tells the boards
// about an index that is no longer there. The region is passed by value because it's still needed
// for asking the server for a new request.
void Reward(const _TextData_Request& row, int region) {
    QuestTapCon::EndHuntInVillage();
    UIManager::instance->BaseUIActiveController();
    ShowReward(row);
    // Asks for the request that takes its place on the board.
    Game().networkMain->SendRequestProcess(REQUEST_MSG_REQUESTLIST, region, true);
    Game().dic_RegistRequestData.Remove(row._i32Index);
}

// What follows when the server has done something with a request of the player.
struct RequestStep {
    const char* Missing; // logged if the player has no such request
    // `value` is _i32Var of the message; only accepting and a changed goal use it.
    void (*Do)(RequestData& request, int value);
    void (*TellBoards)(int request);                        // null: they show nothing of it
    void (QuestTapCon::*Effect)(int request, bool IsLocal); // on the request in the tracker; null: none
};

void Update_RequestBadge() { // the menu's red dot is updated even if no window is open
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
}
void TellState(int request) {
    RequestBoards::StateChanged(request);
    Update_RequestBadge();
}

void AcceptRequest(RequestData& request, int value) {
    request.RequestStart(request._i32Local, request._i32Index, value);
}
// The record stays in the player's list with its progress back at 0. The flag is cleared after
// RequestStart, so that it ends as false whatever the restart does to it.
void GiveRequestUp(RequestData& request, int) {
    request.RequestStart(request._i32Local, request._i32Index, 0)._bProgress = false;
}
// If the request needs fights, the tracker is told to wait for the map to load, as for quests. The
// row isn't tested for null here, since ReceiveRequestProcess looks it up first.
void ArriveForRequest(RequestData& request, int) {
    if (FindRow(request._i32Index)->IsNeedActivityAutoFight()) QuestTracker()._bbMapLoadWait = true;
}

// A step that isn't listed here only refreshes the goals. A changed goal sets just the value, even
// when it reaches the target; the request counts as done when REQUEST_MSG_Complete arrives.
const std::map<enum_RequestProcess, RequestStep> requestSteps{
    {REQUEST_MSG_ACCEPT, {"등록안된 의뢰번호 : ", AcceptRequest, TellState, &QuestTapCon::QuestResetEffect}},
    {REQUEST_MSG_DECLINE, {"없는 의뢰번호 삭제 요청 : ", GiveRequestUp, TellState, nullptr}},
    {REQUEST_MSG_WARP, {"없는 의뢰번호 워프 요청 : ", ArriveForRequest, nullptr, nullptr}},
    {REQUEST_MSG_Complete,
     {"없는 의뢰번호 완료 요청 : ", [](RequestData& request, int) { request._bClear = true; }, TellState,
      &QuestTapCon::QuestResetEffect}},
    {REQUEST_MSG_REWARD,
     {"없는 의뢰번호 보상 요청 : ",
      [](RequestData& request, int) { Reward(*FindRow(request._i32Index), request._i32Local); }, TellState, nullptr}},
    {REQUEST_MSG_GOAL,
     {"없는 의뢰번호 값수정 요청 : ", [](RequestData& request, int value) { request._i32ProcessValue = value; },
      RequestBoards::ValueChanged, &QuestTapCon::QuestProgressEffect}},
};
} // namespace

// Finds the step by the message's type, changes the player's record first, and only then tells the
// tracker and boards, so that they can read the new state.
void QuestPackets::ReceiveRequestProcess(const SP_Request_Process& packet) {
    if (TellIfRefused(packet._i32Result)) return;
    const auto type = static_cast<enum_RequestProcess>(packet._i32Type);
    const int index = packet._i32QIDX;
    if (type >= REQUEST_MSG_ACCEPT && !FindRow(index)) // the text ends in the result code
        return GameScreen::Toast(Words("SYSTEM.MSG.FAIL.REQUEST") + "0");
    const auto found = requestSteps.find(type);
    if (found == requestSteps.end()) return News::Tell(Refresh::Goals);
    const RequestStep& step = found->second;
    // This copy of the shared pointer keeps the record alive while the reward step removes it from
    // the list. Without a record the step is only logged, and the news below still goes out.
    if (const std::shared_ptr<RequestData> request = Game().dic_RegistRequestData.Get(index))
        step.Do(*request, packet._i32Var);
    else
        Log::Error("{}{}", step.Missing, index);
    News::Tell(Refresh::Goals);
    if (step.TellBoards) step.TellBoards(index);
    // True marks the index as a request; the same effects are called with false for quests.
    if (step.Effect) (QuestTracker().*step.Effect)(index, true);
}

// Collects the indexes first, since removing entries while walking through the list could break
// the iteration. Requests of other regions stay.
static void ForgetRequestsOf(int local) {
    auto& known = Game().dic_RegistRequestData;
    List<int> gone;
    for (const auto& [index, request] : known)
        if (request->_i32Local == local) gone.Add(index);
    for (int index : gone) known.Remove(index);
}
// A negative value means that the request is offered but not accepted; from 0 on it is the
// progress. With a target of 10, -1 gives neither flag, 4 gives _bProgress, and 10 gives
// _bProgress and _bClear.
static void TakeRequest(int local, int index, int value, bool isPaid) {
    const _TextData_Request* row = FindRow(index);
    if (!row) return Log::Info("없는 의뢰인덱스 받음 - RequestList : {}", index);
    auto request = std::make_shared<RequestData>();
    request->RequestStart(local, index, value);
    request->_bProgress = value >= 0;
    request->_bClear = value >= row->_i32TargetValue;
    request->_bReward = isPaid;
    Log::Info("SP_Request_List - i32Local : {} / {} / {}", local, index, value);
    auto& known = Game().dic_RegistRequestData;
    // The region's old requests are gone by now, so a known index is either twice in this message
    // or held by another region. The earlier record stays.
    if (known.Contains(index))
        Log::Error("SP_Request_List - SameKeyError i32Local : {} / {}", local, index);
    else
        known.Add(index, request);
}

// The requests that a region offers now, and the player's progress in them.
void QuestPackets::ReceiveRequestList(const SP_Request_List& packet) {
    GameMain& game = Game();
    const int local = packet._i32Local;
    game.request_RefleshRemain = packet._i32RefleshCount;
    game.request_ClearCount = packet._i32ClearCount;
    // Must come before the loop: it drops requests that the region no longer offers, and otherwise
    // TakeRequest would find the old records and refuse the new ones.
    ForgetRequestsOf(local);
    for (const QuestInfo_Reqeust& offer : packet._i32Arr_RequestIndex) {
        // _iClearIndex lists the requests whose reward was already paid. An offer with index 0 is
        // an empty place and is skipped.
        const bool isPaid = std::ranges::find(packet._iClearIndex, offer.iQIDX) != packet._iClearIndex.end();
        if (offer.iQIDX != 0) TakeRequest(local, offer.iQIDX, offer.iCur, isPaid);
    }
    News::Tell(Refresh::Goals);
    RequestBoards::ListChanged(local);
    Update_RequestBadge();
}

static const Receives<&QuestPackets::ReceiveRequestProcess, &QuestPackets::ReceiveRequestList> localRequestsMessages;
