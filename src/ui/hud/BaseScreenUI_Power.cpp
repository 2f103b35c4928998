// The combat power on the main screen: the number counts up or down to its new value, with the difference beside it.
//
// A change is shown at once, unless a window covers the place. When that closes, all changes since it was opened are
// shown as one. UICon_Open.cpp says when a full window opens (CoverPower) and closes (TellWaitingPower). Small windows
// don't: what changes while only they are open isn't shown.
#include "ui/hud/BaseScreenUI.h"

#include "engine/Numbers.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "engine/world/Animation.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"

static int PowerNow() {
    return Game()._PlayData ? Game()._PlayData->CombatPower() : 0;
}

namespace {
struct SeenPower {
    int64_t prevAllPower = 0;     // what the player saw last
    bool needPowerChange = false; // it has changed since then and he hasn't been told, even if it is the same again
};
} // namespace
static SeenPower& PowerAsSeen() {
    return OwnState<SeenPower>();
}

// --- When a change is shown

// Whether a window hides the place where the change is shown. The five that are named leave it in sight.
static bool IsPowerCovered() {
    using enum enum_UICon;
    for (const auto& [kind, window] : UIManager::instance->dic_UICon) {
        if (kind == UICon_Inven || kind == UICon_EquipMent || kind == UICon_Friend || kind == UICon_Chat ||
            kind == Tutorial)
            continue;
        if (window && window->Object().ActiveInHierarchy()) return true;
    }
    return false;
}
// Shows the change as soon as no older window covers the whole screen. These don't tell when they close.
static void TellPowerAfterOlder() {
    constexpr float Pause = 0.3f;
    if (!UIManager::instance) return; // the player has signed out meanwhile
    const auto& older = Game().PlayUIManager_;
    if (older && older->IsAnyWindowOpen() && WindowsInSight::IsScreenDimmed())
        return Game().After("TellPowerAfterOlder", Pause, TellPowerAfterOlder);
    BaseScreenUI::TellWaitingPower();
}
// Notes a change that has to wait.
static void PowerChanged() {
    if (PowerNow() != PowerAsSeen().prevAllPower) PowerAsSeen().needPowerChange = true;
}
static const bool powerIsNoted = News::Hears(Refresh::Power, PowerChanged);
static const int powerShows = Stat::PowerCame.Add([](int before, bool isChanging) {
    if (!UIManager::instance) return;
    const bool waitsForOlder = Game().IsDelayed("TellPowerAfterOlder");
    if (IsPowerCovered() || isChanging || waitsForOlder) return PowerChanged(); // told with other changes
    PowerAsSeen().prevAllPower = before;
    PowerChanged();
    TellPowerAfterOlder();
});

void BaseScreenUI::CoverPower() {
    PowerAsSeen().prevAllPower = PowerNow();
}
static void TellIfWaiting(int64_t before, int64_t now) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (std::exchange(PowerAsSeen().needPowerChange, false) && screen) screen->ActivePowerOn(before, now);
}
void BaseScreenUI::TellWaitingPower() {
    const int64_t before = PowerAsSeen().prevAllPower, now = PowerNow();
    if (before != now) TellIfWaiting(before, now);
}
void BaseScreenUI::TellPartOfPower(int64_t before, int64_t now) {
    TellIfWaiting(before, now);
}

// --- How a change is shown

void BaseScreenUI::ActivePowerOn(int64_t before, int64_t now) {
    if (before == now || !Obj_CurrentPower || !Text_UpDownValue) return;
    Obj_CurrentPower->SetActive(true);
    CancelDelayed("hide power");
    After("hide power", 3, [this] { ShowPart(Obj_CurrentPower, false); });
    if (Object().ActiveInHierarchy()) {
        Stop(numberAnimation);
        Start(numberAnimation, DelayNumberAnimation(before, now));
    }
    const Ref<SceneObject> label = &Text_UpDownValue->Object();
    for (const Ref<EffectEndEvent>& old : label->GetComponentsInChildren<EffectEndEvent>(true)) old->PoolMe();
    const bool isMore = now >= before;
    Text_UpDownValue->SetText(ChangeArrow(now - before, ArrowIn::CombatPower) +
                              (" " + CombatPowerText(std::abs(now - before))));
    TextColours::SetTextColor(TextColours::OfChange(now - before), Text_UpDownValue);
    Game().OutPoolEffect_UI(isMore ? "UI_EFF_CurrentPower_Up" : "UI_EFF_CurrentPower_Down", label, currentPowerEffPos);
    if (Anim_Power) {
        Anim_Power->Stop();
        Anim_Power->Play("Tavrin_UI_Power");
    }
    Game().OutPoolEffect_UI("UI_EFF_CurrentPower", Obj_CurrentPower);
    PowerAsSeen().prevAllPower = PowerNow();
}

Routine BaseScreenUI::DelayNumberAnimation(int64_t before, int64_t now) {
    auto show = [this](int64_t value) { Text_CurrentPower->SetText(CombatPowerText(value)); };
    show(before);
    co_await Seconds(Time_NumberAnimDelay);
    for (float elapsed = 0; elapsed < Time_NumberAnim; elapsed += Clock::FrameTime()) {
        const double part = std::min(1.f, elapsed / Time_NumberAnim);
        show(before + TruncateToInt<int64_t>(static_cast<double>(now - before) * part));
        co_await NextFrame();
    }
    show(now);
}
