/*
 * Runs the page from opening to the end of a lap. OnClickPlay only sends a request; the board
 * moves once Receive_PlayResult gets the result and starts a chain of callbacks: the sticks fall,
 * the piece walks, and EndThrow accepts presses again. bYutMoving is the lock over that chain.
 * CompleteLap just leaves a flag for EndThrow, so the notice of a complete lap waits until the
 * piece has arrived.
 */
#include "ui/events/YutnoriManager.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/EventPages.h"
#include "ui/events/YutnoriMovement.h"
#include "ui/events/YutnoriRewardCon.h"
#include "ui/events/YutnoriUIManager.h"
#include "ui/framework/UIManager.h"

COMPONENT(YutnoriManager, Component,
          FIELDS(_YutnoriMovement, _YutnoriUIManager, _YutnoriRewardCoun, _YutnoriNotUsable, Text_YutnoriNotUsable,
                 _Text_EventPeriod, _YutnoriPanel),
          ACTIONS(OnClickPlay, OnClickSelectRewarad, OnClickBottomReward))

// --- Opening

void YutnoriManager::Open() {
    _YutnoriUIManager->GameComplted(false);
    Object().SetActive(true);
    bYutMoving = bYutCompleted = false;
    // UISetting lays the sticks down with an empty callback, which replaces the one of a throw
    // that was cut short. Setting then stops a walk and puts the piece on its present station.
    _YutnoriUIManager->UISetting();
    _YutnoriMovement->Setting();
    NotUsableCheck(bYutPlaying());
    ShowPart(_YutnoriRewardCoun, false);
    _Text_EventPeriod->SetText(
        Words("YutnoriManager.Open.63.34") +
        EventPages::Period(Game().YutnoriEventData_->_ui32StartTime, Game().YutnoriEventData_->_ui32EndTime));
    FitToScreen();
}
bool YutnoriManager::bYutPlaying() {
    const TextData_YutnoriEventInfo& table = TextDataHolder::GetTextData_YutnoriEventInfo();
    // Place 0 is the first reward of the lap; if the table has none there, the lap can't be
    // played.
    return table.RewardOf(table.GetCheckLastClearCount(Game().YutnoriEventData_->iCompletedValue()), 0) != nullptr;
}
void YutnoriManager::NotUsableCheck(bool bPlaying) {
    if (!bPlaying) Text_YutnoriNotUsable->SetText(Words("YutnoriManager.NotUsableCheck.256.42"));
    ShowPart(_YutnoriNotUsable, !bPlaying);
}
void YutnoriManager::Step() {
    const Vector2 screen = Input::ScreenSize();
    if (screen.X != _fOldScreenWidth || screen.Y != _fOldScreenHeight) FitToScreen();
}
void YutnoriManager::FitToScreen() {
    constexpr float FullHeight = 1080;
    const Vector2 screen = Input::ScreenSize();
    _fOldScreenWidth = screen.X;
    _fOldScreenHeight = screen.Y;
    // From a height of 1080 up the board keeps its full size; below that it shrinks in proportion,
    // so 810 gives a scale of 0.75.
    const float scale = std::min(UIManager::instance->GetComponent<RectTransform>()->Height() / FullHeight, 1.f);
    _YutnoriPanel->Object().SetLocalScale({scale, scale, 1});
}

// --- Presses

void YutnoriManager::OnClickSelectRewarad() {
    if (bYutMoving || Game().YutnoriEventData_->_i32SelectReward >= 0) return;
    _YutnoriRewardCoun->Setting(Game().YutnoriEventData_->iCompletedValue());
    _YutnoriUIManager->GameComplted(false);
}
void YutnoriManager::OnClickBottomReward() {
    if (!bYutMoving) _YutnoriUIManager->GameComplted(false);
}
void YutnoriManager::OnClickPlay() {
    if (bYutMoving) return;
    // Rewards count from 0, so 0 is a choice and only a negative number means none.
    if (Game().YutnoriEventData_->_i32SelectReward < 0) return ToastWords("UI.YUTNORI.NONE_SELECT_REWARD_ERROR");
    if (const auto* reward = YutnoriRewardCon::Chosen())
        Game().networkMain->EventReward(EventClaim::YutnoriProcess, 0, static_cast<uint32_t>(reward->iEvent_Key));
}

void YutnoriManager::YutnotiTestAuto() {
    if (playing.IsRunning())
        Stop(playing);
    else
        Start(playing, PlayAlone());
}
Routine YutnoriManager::PlayAlone() {
    constexpr float Pause = 0.5f;
    const auto isLeft = [] {
        const YutnoriEventData& event = *Game().YutnoriEventData_;
        return bYutPlaying() && event._i32BasicChallenge + event._i32AddChallenge > 0;
    };
    while (isLeft()) {
        // A round does nothing while a throw is shown or an answer is awaited, so one throw isn't
        // requested twice.
        if (!bYutMoving && !Requests::IsAwaited(CP_Event::ProtocolId)) GoOnAlone();
        co_await Seconds(Pause);
    }
}
void YutnoriManager::GoOnAlone() {
    if (Game().YutnoriEventData_->_i32SelectReward >= 0) return OnClickPlay();
    // Setting goes back to row 0, so the confirmation right after it asks for the first reward
    // without a question to the player. The throw follows in a later round, once the record has
    // the choice.
    _YutnoriRewardCoun->Setting(Game().YutnoriEventData_->iCompletedValue());
    _YutnoriRewardCoun->ConfirmRewardSelect(true);
}

// --- The server's answers

void YutnoriManager::Receive_PlayResult(int i32Result) {
    // The lock closes before the animation starts, because the whole chain can end within the call
    // below: without an animation walk runs at once, and without a station so does EndThrow.
    // Closed afterwards, it would stay shut.
    bYutMoving = true;
    const auto walk = [this](int result) { _YutnoriMovement->FindPath(result, {this, &YutnoriManager::EndThrow}); };
    _YutnoriUIManager->ResultYutnoriAnimation(i32Result, {this, walk});
}
void YutnoriManager::EndThrow() {
    bYutMoving = false;
    // Reading the flag also clears it, so one lap brings one notice.
    if (!std::exchange(bYutCompleted, false)) return;
    _YutnoriUIManager->GameComplted(true);
    _YutnoriUIManager->LaySticksDown();
    NotUsableCheck(bYutPlaying());
}
void YutnoriManager::Receive_SelectReward() {
    _YutnoriUIManager->UIUpdate(UpdateType::SELECTREWARD);
    ShowPart(_YutnoriRewardCoun, false);
}
void YutnoriManager::EventProgressResult() {
    _YutnoriUIManager->UIUpdate(UpdateType::CHALLENGECOUNT);
}
void YutnoriManager::CompleteLap() {
    bYutCompleted = true;
}
