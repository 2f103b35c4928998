// Requests of the regions' boards: the player accepts them, is led to their place, and takes the reward.
#include "handlers/quests/QuestPackets.h"

#include "engine/Log.h"
#include "game/GameScreen.h"
#include "game/News.h"
#include "game/records/Quests.h"
#include "game/rules/OwnPay.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/world/Shared.h"
#include "map/MapManage.h"
#include "protocol/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Request.h"
#include "ui/older/quests/QuestUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/RequestBoards.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using enum enum_RequestProcess;

const _TextData_Request* FindRow(int index) {
    return TextDataHolder::GetTextData_Request().m_dicTextData_Request.Get(index);
}

void ShowReward(const _TextData_Request& row) {
    const JOB_TYPE job = Game()._FieldObjectManage->GetMyPC()->_Job;
    const LevelPay pay = PayOf(row);
    RewardThings things;
    things.Add(row._Dic_Job_RewardItem[job], row.i32Reward_ItemCount, row._Dic_Job_RewardItemBoundType[job]);
    UIManager::instance->ConfirmWin_Reward(
        GameMain::GetAutoTranslate("NetworkProcess.RequestProcessf.417.25"), "◈ " + row._StrTitle, [] {}, things,
        enum_CostType::Coin, static_cast<int>(pay.Coins), pay.Exp);
}

void Reward(const _TextData_Request& row, int region) {
    QuestTapCon::EndHuntInVillage();
    UIManager::instance->BaseUIActiveController();
    ShowReward(row);
    // Asks for the request that takes its place on the board.
    Game().networkMain->SendRequestProcess(REQUEST_MSG_REQUESTLIST, region, true);
    Game().dic_RegistRequestData.Remove(row._i32Index);
}

const char* ComplaintOf(enum_RequestProcess type) {
    switch (type) {
    case REQUEST_MSG_ACCEPT: return "등록안된 의뢰번호 : ";
    case REQUEST_MSG_DECLINE: return "없는 의뢰번호 삭제 요청 : ";
    case REQUEST_MSG_WARP: return "없는 의뢰번호 워프 요청 : ";
    case REQUEST_MSG_Complete: return "없는 의뢰번호 완료 요청 : ";
    case REQUEST_MSG_REWARD: return "없는 의뢰번호 보상 요청 : ";
    case REQUEST_MSG_GOAL: return "없는 의뢰번호 값수정 요청 : ";
    default: return nullptr;
    }
}

void Apply(enum_RequestProcess type, const _TextData_Request* row, int index, int value) {
    const char* complaint = ComplaintOf(type);
    if (!complaint) return;
    const std::shared_ptr<RequestData> request = Game().dic_RegistRequestData.Get(index);
    if (!request) return Log::Error("{}{}", complaint, index);
    switch (type) {
    case REQUEST_MSG_ACCEPT: request->RequestStart(request->_i32Local, index, value); break;
    case REQUEST_MSG_DECLINE: request->RequestStart(request->_i32Local, index, 0)._bProgress = false; break;
    case REQUEST_MSG_Complete: request->_bClear = true; break;
    case REQUEST_MSG_REWARD: Reward(*row, request->_i32Local); break;
    case REQUEST_MSG_GOAL: request->_i32ProcessValue = value; break;
    default: break;
    }
}

void Update_RequestBadge() { // the menu's red dot is updated even if no window is open
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
}

// Updates the boards and the tracker.
void Show(enum_RequestProcess type, int index) {
    const auto tellBoards = [index] {
        RequestBoards::StateChanged(index);
        Update_RequestBadge();
    };
    switch (type) {
    case REQUEST_MSG_REFLESH: return QuestTracker().QuestResetEffect(index, true);
    case REQUEST_MSG_ACCEPT:
    case REQUEST_MSG_Complete: tellBoards(); return QuestTracker().QuestResetEffect(index, true);
    case REQUEST_MSG_DECLINE:
    case REQUEST_MSG_REWARD: return tellBoards();
    case REQUEST_MSG_GOAL:
        RequestBoards::ValueChanged(index);
        Game()._FieldObjectManage->SetNpcQuestIcon();
        return QuestTracker().QuestProgressEffect(index, true);
    default: return;
    }
}
} // namespace

void QuestPackets::ReceiveRequestProcess(const SP_Request_Process& packet) {
    ApplyRequestProcess(packet._i32Result, packet._i32QIDX, packet._i32Type, packet._i32Var);
    QuestUIContainer::ShowNews();
}

void QuestPackets::ApplyRequestProcess(int i32Result, int i32QuestIndex, int i32Type, int i32Value) {
    const auto type = static_cast<enum_RequestProcess>(i32Type);
    const _TextData_Request* row = FindRow(i32QuestIndex);
    if (TellIfRefused(i32Result)) return;
    if (type == REQUEST_MSG_WARP && row && row->IsNeedActivityAutoFight()) QuestTracker()._bbMapLoadWait = true;
    if (type >= REQUEST_MSG_ACCEPT && !row)
        return GameScreen::Toast(GameMain::GetTranslationFile("SYSTEM.MSG.FAIL.REQUEST") + std::to_string(i32Result));
    Apply(type, row, i32QuestIndex, i32Value);
    News::Tell(Refresh::Goals);
    if (type == REQUEST_MSG_ACCEPT || type == REQUEST_MSG_DECLINE)
        Game()._FieldObjectManage->SetNpcQuestIcon(); // the player may now have to hunt other monsters
    Show(type, i32QuestIndex);
}

static void ForgetRequestsOf(int local) {
    auto& known = Game().dic_RegistRequestData;
    List<int> gone;
    for (const auto& [index, request] : known)
        if (request->_i32Local == local) gone.Add(index);
    for (int index : gone) known.Remove(index);
}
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
    ForgetRequestsOf(local);
    for (const QuestInfo_Reqeust& offer : packet._i32Arr_RequestIndex) {
        const bool isPaid = std::ranges::find(packet._iClearIndex, offer.iQIDX) != packet._iClearIndex.end();
        if (offer.iQIDX != 0) TakeRequest(local, offer.iQIDX, offer.iCur, isPaid);
    }
    News::Tell(Refresh::Goals);
    RequestBoards::ListChanged(local);
    game._FieldObjectManage->SetNpcQuestIcon();
    Update_RequestBadge();
    QuestUIContainer::ShowNews();
}

static const Receives<&QuestPackets::ReceiveRequestProcess, &QuestPackets::ReceiveRequestList> localRequestsMessages;
