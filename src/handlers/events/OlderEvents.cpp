// Events of the older windows: an auction, lost equipment that comes back, quizzes, and attendance.
#include "handlers/events/EventPackets.h"

#include "engine/ui/ShowPart.h"
#include "game/GameScreen.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Events.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/AttendUIContainer.h"
#include "ui/older/events/RestoreEventUIContainer.h"

// --- The auction for the king of luck

void EventPackets::ReceiveAuctionState(const SP_AUCTION_STATE& packet) {
    struct State {
        const char *Key, *Source;
    };
    static constexpr State States[]{
        {"NetworkProcess.ReceiveAuctionState.1002.81", "10분뒤 행운왕 이벤트가 시작됩니다."},
        {"NetworkProcess.ReceiveAuctionState.1007.81", "행운왕 이벤트가 시작되었습니다."},
        {"NetworkProcess.ReceiveAuctionState.1013.81", "행운왕 이벤트 종료 10분전 입니다."},
        {"NetworkProcess.ReceiveAuctionState.1018.81", "행운왕 이벤트가 종료되었습니다."},
        {"NetworkProcess.ReceiveAuctionState.1024.81", "금일 모든 행운왕 이벤트가 종료되었습니다."},
    };
    if (packet.iState < 1 || packet.iState > std::ssize(States)) return;
    const State& state = States[packet.iState - 1];
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    if (root && root->NoticeAlarmManager_)
        root->NoticeAlarmManager_->SetAlarm(GameMain::GetAutoTranslate(state.Key, state.Source), 5, 5, false, "drum1");
}

void EventPackets::ReceiveAuction(const SP_AUCTION&) {} // nobody can bid: nothing tells what there is to win

// --- Lost equipment

static Ref<RestoreEventUIContainer> Restoring() {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    return root ? root->RestoreEventUIContainer_ : nullptr;
}

void EventPackets::ReceiveRestoreEventProcess(const SP_RestoreEvent_Process& packet) {
    constexpr int Restored = 2;
    if (!IsRefused(packet.m_iResult) && packet.m_iType == Restored) {
        GameScreen::Toast(GameMain::GetAutoTranslate("NetworkProcess.ReceiveRestoreEventProcess.950.85",
                                                     "복구 아이템이 우편으로 지급되었습니다."),
                          true);
        if (const auto window = Restoring()) window->Close();
    }
}

void EventPackets::ReceiveRestoreEventList(const SP_RestoreEvent_List& packet) {
    if (const auto window = Restoring(); IsShown(window))
        window->RestoreListResult(packet.ItemLiveData, packet.m_iCurPage, packet.m_iLastPage);
}

// --- Attendance

void EventPackets::ReceiveAttend(const SP_Attend& packet) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    if (root && root->AttendUIContainer_)
        root->AttendUIContainer_->ServerCheckResult(packet.m_iResult, packet.m_iAttend, packet.m_iAttend_Continuous,
                                                    packet.m_iAttend_Continuous_Reward);
}

static const Receives<&EventPackets::ReceiveAuctionState, &EventPackets::ReceiveAuction,
                      &EventPackets::ReceiveRestoreEventProcess, &EventPackets::ReceiveRestoreEventList,
                      &EventPackets::ReceiveAttend>
    olderEventsMessages;
