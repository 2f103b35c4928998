#include "ui/quests/QuestTalk.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/texts/Words.h"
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
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Many(lines, [then = std::move(then)] {
        if (UIManager::instance->NpcTalkUIContainer_->IsLeft()) return ToastWords("UI.QUEST.TALK_LEFT", true);
        if (then) then();
    });
}

bool QuestTalk::IsPlayerPressing() {
    const Ref<PlayerControl>& control = Game().playerControl;
    return !Input::Presses().Empty() || !Input::KeyPresses().Empty() || InputField::Focused() ||
           (control && control->joystickclicked) ||
           UIManager::instance->WasTouchedSince(Clock::GameTime() - AfterPress);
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
    bool IsReaching() { // the mouse has moved since the last call
        // seconds: how long moving the mouse counts in all, and at most for the time between two looks
        constexpr float Longest = 5, Reach = 0.5f;
        const float now = Clock::GameTime(), since = now - lookedAt;
        const Vector2 place = Input::MousePosition();
        const bool hasMoved = place != mouse;
        lookedAt = now;
        mouse = place;
        if (!hasMoved || reachedFor >= Longest) return false;
        reachedFor += std::min(since, Reach);
        return true;
    }

private:
    Vector2 mouse = Input::MousePosition();
    float lookedAt = Clock::GameTime(), reachedFor = 0; // seconds
};

// When the screen offers the player a better item to wear, he gets a few seconds to press that first. Once for each
// item.
class GearOffer {
public:
    // Whether he may still be looking at it; asked once a frame.
    bool IsLookedAt() {
        const uint64_t offered = MainScreen() ? MainScreen()->OfferedGear : 0;
        if (offered == 0 || offered == seen) return false;
        lookedFor += Clock::FrameTime();
        if (lookedFor >= QuestTalk::TimeForGear) seen = offered;
        return true;
    }

private:
    inline static uint64_t seen = 0; // the last item for which he has had his time
    float lookedFor = 0;             // seconds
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
    bool HasCome() { // asked once a frame
        if (QuestTalk::IsPlayerBusy() || QuestTalk::IsPlayerPressing() || HasJustOpened() || hand.IsReaching())
            busyAt = Clock::GameTime();
        return Clock::GameTime() >= busyAt + QuestTalk::Breath;
    }

private:
    Hand hand;
    float busyAt = Clock::GameTime() - QuestTalk::Breath;
};
} // namespace

Routine QuestTalk::UntilIdle(std::function<bool()> isMeant) {
    IdleMoment moment;
    while (isMeant() && !moment.HasCome()) co_await NextFrame();
}

static Routine WaitForIdle(std::function<bool()> isMeant, std::function<void()> open, bool isOffer) {
    IdleMoment moment;
    GearOffer gear;
    while (isMeant()) {
        if (moment.HasCome() && !(isOffer && gear.IsLookedAt())) {
            if (!MainScreen()) co_return; // the player has left the field
            open();
            lastOpened = Clock::GameTime();
            co_return;
        }
        co_await NextFrame();
    }
}
void QuestTalk::OnceIdle(std::function<bool()> isMeant, std::function<void()> open) {
    UIManager::instance->Start(WaitForIdle(std::move(isMeant), std::move(open), false));
}

void QuestTalk::OfferOnceFree(int quest, std::function<void()> offer) {
    if (Game().bautoQuest) return offer();
    const _TextData_QuestInfo_New* row = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    const int first = row && !row->List_Quest_OfferNpcTalkIdx.Empty() ? row->List_Quest_OfferNpcTalkIdx.First() : 0;
    const auto isMeant = [quest, first] {
        const auto question = Visible<UICon_ConfirmWin_QuestAccept>(enum_UICon::UICon_Confirm_QuestAccept);
        const Ref<NpcTalkUIContainer>& talk = UIManager::instance->NpcTalkUIContainer_;
        const bool isTold = first != 0 && IsShown(talk) && talk->NpcTalkIdx == first;
        return !isTold && (!question || question->Quest != quest);
    };
    UIManager::instance->Start(WaitForIdle(isMeant, std::move(offer), true));
}
