// The battery-saving mode. Some parts of the main screen are moved to the dark screen meanwhile.
#include "ui/framework/ScreenModes.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/settings/SaveModeCon.h"
#include "world/PC.h"
#include "world/camera/SceneCameras.h"
#include "world/field/FieldObjectManage.h"

namespace {
constexpr int MainLayer = ToInt(enum_SortingLayer::UILow);

// Takes back what savemodeInit has lent.
void TakeBack(List<ScreenModes::LentPart>& lentParts) {
    // In reverse, as each place was noted when the parts before it had gone.
    for (int i = lentParts.Count() - 1; i >= 0; --i) {
        const auto& [part, home, place] = lentParts[i];
        if (!part || !home) continue;
        part->SetParent(home, Keep::Local);
        part->SetSiblingIndex(place);
    }
    lentParts.Clear();
}
// Hides the layer while the dark screen covers it, so that it isn't drawn.
void ShowLayer(const Ref<SceneObject>& layer, bool on) {
    if (const Ref<CanvasGroup> group = layer->GetComponent<CanvasGroup>()) group->SetAlpha(on ? 1 : 0);
}

void GoDark(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    windows.CloseEverything();
    Game().SaveModeCheck = true;
    dark.Object().SetActive(true);
    dark.SaveModeStart();
    windows.savemodeInit(screen);
    ShowLayer(windows.UIParent[MainLayer], false);
}

void LightUp(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    TakeBack(windows.lentParts);
    Game().SaveModeCheck = false;
    screen.GiveBackGoodsCon();
    dark.Object().SetActive(false);
    ShowLayer(windows.UIParent[MainLayer], true);
    const Ref<PC> own = OwnCharacter();
    // The window for a dead character couldn't open during the mode.
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) own->OnDieFinished();
    const Ref<NpcTalkUIContainer>& talk = windows.NpcTalkUIContainer_;
    if (talk && talk->Object().ActiveInHierarchy()) talk->SpinePosRest();
}
} // namespace

// All that the dark screen shows of the main one.
void ScreenModes::savemodeInit(BaseScreenUI& screen) {
    const SaveModeCon& dark = *UI_SaveMode_SaveModeCon;
    const Ref<SceneObject> bag = screen.Object().FindBelow("Rect_Inven");
    const Ref<SceneObject> baseActionButtonParent = screen.Button_BossRaid->Parent(),
                           baseMainMenuParent = bag->Parent(), baseLeftIconParent = screen.Button_Chat->Parent();
    const auto lend = [this](const Ref<SceneObject>& part, const Ref<SceneObject>& home, const Ref<SceneObject>& to) {
        if (!part) return;
        lentParts.Add({part, home, part->SiblingIndex()});
        part->SetParent(to, Keep::Local);
    };
    // The buttons for what may happen while the player is away.
    const Ref<SceneObject> actions = &dark.ActionButtonParent->Object();
    lend(screen._CastleWarpCon, baseActionButtonParent, actions);
    lend(screen.Button_BossRaid, baseActionButtonParent, actions);
    lend(screen.Button_Union, baseActionButtonParent, actions);
    lend(bag, baseMainMenuParent, &dark.MainMenuParent->Object());
    lend(screen.Button_Chat, baseLeftIconParent, &dark.LeftIconParent->Object());
    lend(screen.UI_SaveMode_BotUI_LeftCon, screen.BotUI_Left_SaveModeParent, dark.SaveModeUICon);
    // The money and the face. Windows borrow them, too, so the main screen takes them back itself (GiveBackGoodsCon).
    screen.MoveBars(dark.SaveModeUICon, dark.SaveModeUILeftCon);
}

void ScreenModes::SetSaveMode(bool bOn) {
    if (!UI_SaveMode_SaveModeCon || !UIManager::instance->BaseScreenUI_ || bOn == Game().SaveModeCheck) return;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    if (bOn)
        GoDark(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    else
        LightUp(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    Game().SetFrameRate();
    HideOlderScreen(bOn || !InvisibleList.Empty()); // the dark screen doesn't cover it
    SceneCameras::SetCameraSaveMode(bOn);
    Canvas::ForceUpdate();
}
