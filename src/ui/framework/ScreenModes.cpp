// Fits the interface to the screen, hides it, and starts the battery-saving mode when the player is away.
#include "ui/framework/ScreenModes.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/Settings.h"
#include "game/texts/Words.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/maps/MiniMapContainer.h"
#include "ui/older/screen/LeftTabUIContainer.h"
#include "ui/older/screen/MainUIContainer.h"
#include "world/HudManage.h"
#include "world/OverheadCanvas.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void ScreenModes::WatchScreen() {
    if (fittedTo != Input::ScreenSize()) UpdateFoldableRatio();
}
// On wide screens the interface would be too low. So its scale is changed in steps until it is at least 1080 units
// high, which the windows need.
void ScreenModes::UpdateFoldableRatio() {
    static constexpr float leastHeight = 1080;
    fittedTo = Input::ScreenSize();
    Ref<Canvas> canvas = _MainCanvasTr ? _MainCanvasTr->GetComponent<Canvas>() : nullptr;
    if (!canvas) return;
    for (int tenths = 0; tenths <= 10; ++tenths) {
        canvas->SetMatch(static_cast<float>(tenths) / 10);
        Canvas::ForceUpdate();
        if (canvas->Size().Y >= leastHeight) break;
    }
}

void ScreenModes::HideOlderScreen(bool hide) {
    const Ref<PlayUIManager> older = GameMain::Instance ? Game().PlayUIManager_ : nullptr;
    if (!older) return;
    for (const Ref<Component>& part :
         {Ref<Component>(older->MainUIContainer_), {older->LeftTabUIContainer_}, {older->MiniMapContainer_}}) {
        if (!part) continue;
        Ref<CanvasGroup> group = part->GetComponent<CanvasGroup>();
        if (!group) group = part->Object().AddComponent<CanvasGroup>();
        group->SetAlpha(hide ? 0 : 1);
        group->SetTakesTouches(!hide);
    }
}

void ScreenModes::UIInvisibleInut(const Ref<SceneObject>& UI) {
    if (!InvisibleList.Contains(UI)) InvisibleList.Add(UI);
    StoreUIOpened(!InvisibleList.Empty());
}
void ScreenModes::UIInvisibleRemove(const Ref<SceneObject>& UI) {
    InvisibleList.Remove(UI);
    StoreUIOpened(!InvisibleList.Empty());
}
void ScreenModes::StoreUIOpened(bool hides) {
    if (CanvasGroupList.Empty() || !GameMain::Instance) return; // the client is closing
    Ref<RectTransform> rectangle = CanvasGroupList[0]->GetComponent<RectTransform>();
    constexpr float OutOfView = 5000;
    rectangle->SetAnchoredPosition({hides ? OutOfView : 0, rectangle->AnchoredPosition().Y});
    OverheadCanvas::HideAll(hides);
    if (Game()._HudManage) Game()._HudManage->Show(!hides);
    HideOlderScreen(hides || Game().SaveModeCheck);
}

// --- What happens after some minutes without a touch. The battery-saving mode can end when another player attacks

void ScreenModes::SetAutoSaveMode() {
    awakeSince = static_cast<int>(Clock::GameTime());
    UIManager::instance->CancelDelayed("CheckAutoSaveMode");
    UIManager::instance->Repeat("CheckAutoSaveMode", 0, 1);
}
static bool IsAttackedByPlayer() {
    const auto field = Game()._FieldObjectManage;
    if (!field) return false;
    for (const auto& [unique, until] : field->dic_Attacker)
        if (until > Clock::GameTime() && field->liveFieldDic.Get(unique).As<PC>()) return true;
    return false;
}
void ScreenModes::CheckAutoSaveMode() {
    if (!GameMain::Instance) return;
    const int now = static_cast<int>(Clock::GameTime());
    if (IsAttackedByPlayer()) awakeSince = now;
    const int away = now - std::max(UIManager::instance->iLastClickTime, awakeSince); // seconds
    const uint32_t uiAutoSaveMode = Settings::Convenience_AutoSavingMode.Read();
    const int patience = 60 * Settings::MinutesUntilSaving[uiAutoSaveMode];
    if (uiAutoSaveMode != 0 && !Game().SaveModeCheck && away > patience) SetSaveMode(true);
}
void ScreenModes::SetHitAlarm() {
    fLastPKHitTime = 0;
}
// Called when another player has hit the player's character.
void ScreenModes::CheckSaveModeCancel_ByPK() {
    if (Game().SaveModeCheck && Settings::Convenience_SavingModeCancelWhenHit.IsOn()) SetSaveMode(false);
    const float now = Clock::RealTime();
    if (!Settings::Alarm_Hit.IsOn() || now <= fLastPKHitTime) return;
    fLastPKHitTime =
        now + static_cast<float>(std::max(Settings::ETC_HitAlarmRepeatTime.Read(), Settings::ShortestHitAlarmPause));
    ToastWords("UIManager.CheckSaveModeCancel_ByPK.5347.68");
    if (Settings::HitAlarmSounds()) Game().PlayVoice("Narration_Attacked_02");
}
