#include "ui/quests/QuestTalk.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "net/Requests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_QuestAccept.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "world/control/Fighting.h"
#include "world/control/PlayerControl.h"

void QuestTalk::Begin(const List<int>& lines, Callback<void()> then) {
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Later(lines, std::move(then));
}

bool QuestTalk::IsPlayerPressing() {
    const Ref<PlayerControl>& control = Game().playerControl;
    return !Input::Presses().Empty() || !Input::KeyPresses().Empty() || InputField::Focused() ||
           (control && control->IsSteered()) || UIManager::instance->WasTouchedSince(Clock::GameTime() - AfterPress);
}
bool QuestTalk::IsFightingBoss() {
    const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp);
    return bar && bar->_Image_Hp->FillAmount() > 0;
}
bool QuestTalk::IsPlayerBusy() {
    const Ref<UIManager>& windows = UIManager::instance;
    if (LoadingUIManager::IsLoadingScreenPlaying() || (!Game().bautoQuest && IsTradingBlows())) return true;
    if (!windows) return false;
    const Ref<BaseScreenUI> screen = MainScreen();
    return IsShown(windows->NpcTalkUIContainer_) || Requests::IsLocked(UILock::QuestProcess) ||
           windows->IsUIConActive(enum_UICon::UICon_Confirm_QuestAccept) ||
           windows->IsUIConActive(enum_UICon::UICon_Confirm_Reward) || windows->IsPlayerReading() ||
           (screen && IsShown(screen->MenuCon)) || IsFightingBoss();
}

namespace {
// Watches the mouse. A player who moves it is probably about to press something; after some seconds of it he is only
// playing with it.
class Hand {
public:
    void Look(bool isFree) { // once a frame. isFree: he does nothing else
        constexpr float Longest = 5;
        const Vector2 place = Input::MousePosition();
        isReaching = isFree && place != mouse && reachedFor < Longest;
        mouse = place;
        if (isReaching) reachedFor += Clock::FrameTime();
    }
    bool IsReaching() const { return isReaching; }

private:
    Vector2 mouse = Input::MousePosition();
    bool isReaching = false;
    float reachedFor = 0; // seconds
};
} // namespace

static float lastOpened = -1; // game time at which the last offer or talk was opened, whose window may still be loading
static bool HasJustOpened() {
    const float now = Clock::GameTime();
    return now >= lastOpened && now < lastOpened + QuestTalk::Breath;
}

namespace {
// A window that has just closed by itself may be the one that the player was about to press, so he gets a breath after
// that, too.
class IdleMoment {
public:
    void Look() { // once a frame
        const bool isBusy = QuestTalk::IsPlayerBusy() || QuestTalk::IsPlayerPressing() || HasJustOpened();
        hand.Look(!isBusy);
        if (isBusy || hand.IsReaching()) busyAt = Clock::GameTime();
    }
    bool HasCome() const { return Clock::GameTime() >= busyAt + QuestTalk::Breath; }

private:
    Hand hand;
    float busyAt = Clock::GameTime() - QuestTalk::Breath;
};
} // namespace

static Routine WaitForIdle(std::function<bool()> isMeant, std::function<void()> open) {
    IdleMoment moment;
    while (isMeant()) {
        moment.Look();
        if (moment.HasCome()) {
            if (!MainScreen()) co_return; // the player has left the field
            open();
            lastOpened = Clock::GameTime();
            co_return;
        }
        co_await NextFrame();
    }
}
void QuestTalk::OnceIdle(std::function<bool()> isMeant, std::function<void()> open) {
    UIManager::instance->Start(WaitForIdle(std::move(isMeant), std::move(open)));
}
