/*
 * Gives good and bad outcomes their sounds, colours, effects and messages through static functions
 * that keep no state. Await, Tell and End go through ScreenLook, which yields null when the screen
 * effect is missing or hidden, so they then do nothing. Paint also plays the sound itself, so its
 * callers needn't.
 */
#include "ui/growth/OutcomeLook.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "map/PostProcessManage.h"
#include "protocol/enums/Tools.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UISoundManager.h"

void OutcomeLook::Sound(bool isGood, float delay) {
    const std::string clip = UISoundManager::ClipOf(isGood ? SoundType::강화_성공 : SoundType::강화_하향);
    if (delay > 0)
        Game().SoundEffect_Deley(clip, delay);
    else
        Game().SoundEffect(clip);
}
void OutcomeLook::SoundOfMaking(bool isGood) {
    Game().SoundEffect(UISoundManager::ClipOf(isGood ? SoundType::속성_성공 : SoundType::속성_하향));
}
void OutcomeLook::Paint(const Popup& popup, bool isGood) {
    constexpr Color LightBlue{129 / 255.f, 246 / 255.f, 1, 1}, Violet{60 / 255.f, 0, 164 / 255.f, 1};
    for (const Ref<Image>& line : popup.Lines) line->SetColor(isGood ? LightBlue : Color::Red);
    if (popup.Back) popup.Back->SetColor(isGood ? Violet : Color::Red);
    // Both lists are set on each call, so a popup that is used again loses the effects of the
    // opposite outcome.
    for (const Ref<SceneObject>& effect : popup.Good) ShowPart(effect, isGood);
    for (const Ref<SceneObject>& effect : popup.Bad) ShowPart(effect, !isGood);
    Sound(isGood, 0.2f);
}

static PostProcessManage* ScreenLook() {
    const Ref<PostProcessManage> look = GameMain::Instance ? Game()._UIPostProcessManage : nullptr;
    return look && look->Object().ActiveInHierarchy() ? look.Get() : nullptr;
}

// Swell and Beat take how far the middle of the screen bulges (below 0: its corners), how much brighter bright things
// get, and the seconds that it takes.
void OutcomeLook::Await(float seconds) {
    if (PostProcessManage* look = ScreenLook()) look->Swell(0.04f, 1.2f, seconds);
}
void OutcomeLook::Tell(bool isGood) {
    PostProcessManage* look = ScreenLook();
    if (!look) return;
    if (isGood)
        look->Beat(0.2f, 3, 1.2f);
    else
        look->Beat(-0.3f, 0, 0.6f);
}
void OutcomeLook::End() {
    // Zero strength for zero seconds replaces what Await or Tell has left running.
    if (PostProcessManage* look = ScreenLook()) look->Beat(0, 0, 0);
}

void OutcomeLook::Toast(const OutcomeWords& words) {
    // Callers may pass words without a check: UpgradeStage::Close does so even when the outcome
    // was applied before.
    if (words.Text.empty()) return;
    const auto& messages = UIManager::instance->SimpleAlarmManager_;
    if (!messages) return;
    if (words.IsBig)
        messages->SetBigAlarm(words.Text, words.IsGood);
    else
        messages->SetAlarm(words.Text, words.IsGood, 0);
}
