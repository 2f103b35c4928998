/*
 * Draws a page of daily rewards from one event record, whose two bit masks tell which days are
 * reached and which are taken. While no day is reached, the page shows the button to take part and
 * the lock. Taking part asks the server, marks the first day in the event and starts the lock's
 * opening, which redraws the page under full light. A claim remembers its day until the result
 * comes, and the result uses it to redraw the page and name the reward.
 */
#include "ui/older/events/EventContainer_CA.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/EventValues.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "requests/NetworkMain.h"
#include "ui/events/EventPages.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/OlderEventRows.h"

COMPONENT(EventLockObject, Component, FIELDS(m_SkeletonAnimation, m_BackImage, m_LockObject, m_LightImage), ACTIONS())
COMPONENT(EventContainer_CA, Component,
          FIELDS(m_HideObject, m_Content, m_GoReward, m_Text_EventPeriod, m_LockObject, m_Days),
          ACTIONS(RegistEvent, TakeReward))

void EventLockObject::Enabled() {
    m_SkeletonAnimation->SetAnimation(0, "idle", true);
    // Opening leaves the lock and its back hidden, so enabling must put the closed look back.
    SetLight(0);
    ShowPart(m_LockObject, true);
    ShowPart(m_BackImage, true);
}
void EventLockObject::SetLight(float alpha) {
    ShowPart(m_LightImage, alpha > 0);
    if (m_LightImage) m_LightImage->SetColor(Color::White.WithAlpha(alpha));
}
void EventLockObject::SetOpen(std::function<void()> inLight) {
    // Stops a running opening first, so that two routines never drive the same light.
    Stop(opening);
    Start(opening, Opening(std::move(inLight)));
}
Routine EventLockObject::Shine(float from, float to) {
    // Takes about one second of frame time. With frames of 0.4 s the steps are 0, 0.4 and 0.8, so
    // the exact end value has to be set after the loop.
    for (float time = 0; time < 1; time += Clock::FrameTime()) {
        SetLight(from + (to - from) * time);
        co_await NextFrame();
    }
    SetLight(to);
}
Routine EventLockObject::Opening(std::function<void()> inLight) {
    constexpr float Lit = 1; // seconds: the light comes so long before the end of the movement, and then stays as long
    // A movement of 2.5 s waits 1.5 s before the light; one shorter than Lit doesn't wait at all.
    co_await Seconds(std::max(0.f, m_SkeletonAnimation->SetAnimation(0, "animation", false) - Lit));
    co_await Shine(0, 1);
    co_await Seconds(Lit);
    ShowPart(m_LockObject, false);
    ShowPart(m_BackImage, false);
    // Runs at full light, with the lock already gone, so the page changes unseen.
    inLight();
    co_await Shine(1, 0);
    Object().SetActive(false);
}

void EventContainer_CA::SetComebackeMemberAttend() {
    const GameMain& game = Game();
    const auto event = game.dic_Event.Get(enum_EventData::NewOrReturnMemberAttend);
    if (!event) return Object().SetActive(false);
    const AttendanceEvent days{*event};
    const bool takesPart = days.Reached != 0;
    m_Text_EventPeriod->SetText(EventPages::Period(*event));
    ShowPart(m_HideObject, !takesPart);
    ShowPart(m_Content, takesPart);
    // Reached 0b0111 and Taken 0b0011 leave 0b0100: the third day waits.
    ShowPart(m_GoReward, (days.Reached & ~days.Taken) != 0);
    // A running opening hides the lock itself; hiding it here would cut off the fading light.
    if (!m_LockObject->IsOpening()) ShowPart(m_LockObject, !takesPart);
    for (int i = 0; i < m_Days.Count(); ++i) {
        const auto reward = game.dic_event_NewAttend.Get(i);
        ShowPart(m_Days[i], reward != nullptr);
        if (!reward) continue;
        m_Days[i]->ListItemSetting(i + 1, reward->Item(), reward->Count());
        m_Days[i]->AttendSetting(AttendanceEvent::Has(days.Taken, i));
    }
}
void EventContainer_CA::RegistEvent() {
    // Hidden at once, so the player can't ask twice; it comes back if no answer arrives.
    ShowPart(m_HideObject, false);
    Requests::Ask(
        *this, [] { Game().networkMain->EventAttendAccept(); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) return ShowPart(m_HideObject, true);
            if (const auto event = Game().dic_Event.Get(enum_EventData::NewOrReturnMemberAttend)) {
                AttendanceEvent days{*event};
                days.Reached = 1; // the first day; this sets the value in the event itself
            }
            m_LockObject->SetOpen([this] { SetComebackeMemberAttend(); });
        });
}

void EventContainer_CA::TakeReward() {
    const auto event = Game().dic_Event.Get(enum_EventData::NewOrReturnMemberAttend);
    if (!event) return;
    const AttendanceEvent days{*event};
    for (int day = 0; day < m_Days.Count(); ++day) {
        // With Reached 0b0111 and Taken 0b0001 this passes over day 0 and claims day 1.
        if (!AttendanceEvent::Has(days.Reached, day) || AttendanceEvent::Has(days.Taken, day)) continue;
        if (EventPages::Claim(EventClaim::Attendance, day, enum_EventData::NewOrReturnMemberAttend)) claimed = day;
        return;
    }
}
void EventContainer_CA::RewardResult() {
    // Emptied as it is read, so a second result without a new claim does nothing.
    const std::optional<int> day = std::exchange(claimed, std::nullopt);
    const auto reward = day ? Game().dic_event_NewAttend.Get(*day) : nullptr;
    if (!reward) return;
    SetComebackeMemberAttend();
    Game().PlayUIManager_->ConfirmManager_RewardItem2_->SetConfirm_QuestReward2(
        Words("UI.EVENT.NewMemberAttendCon.RewardConfirm"), {reward->Item(), reward->Count()});
}
