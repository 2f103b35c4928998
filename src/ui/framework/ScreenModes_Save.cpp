// The battery-saving mode. Some parts of the main screen are moved to the dark screen meanwhile.
#include "ui/framework/ScreenModes.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/TopLeftBlock.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/older/PlayUIManager.h"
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
        if (!part || !*home) continue;
        part->SetParent(*home, Keep::Local);
        part->SetSiblingIndex(place);
    }
    lentParts.Clear();
}
// For parts that have a frame of their own on both screens.
void MoveFrame(const Ref<SceneObject>& part, const Ref<SceneObject>& to) {
    if (!part || !to) return;
    part->SetParent(to, Keep::Local);
    part->SetAsFirstSibling();
    part->SetLocalScale(Vector3::One);
}
// Hides the layer while the dark screen covers it, so that it isn't drawn.
void ShowLayer(const Ref<SceneObject>& layer, bool on) {
    if (const Ref<CanvasGroup> group = layer->GetComponent<CanvasGroup>()) group->SetAlpha(on ? 1 : 0);
}

void GoDark(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    windows.AllUIClose(false);
    if (const Ref<PlayUIManager> older = Game().PlayUIManager_) {
        older->AllUIOff();
        older->InnerMainOff();
    }
    screen.ShowobjETCGoldCon(false);
    windows.savemodeInit(screen);
    Game().SaveModeCheck = true;
    dark.Object().SetActive(true);
    dark.SaveModeStart();
    // The money, and the face with the effects of its potion buttons. Windows borrow them, too, so the main screen
    // takes them back itself (GiveBackGoodsCon).
    MoveFrame(screen.UI_SaveMode_GoldCon, dark.SaveModeUICon);
    screen.MoveFace(dark.SaveModeUILeftCon, 0);
    MoveFrame(screen.UI_SaveMode_BotUI_LeftCon, dark.SaveModeUICon);
    ShowLayer(windows.UIParent[MainLayer], false);
}

void LightUp(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    TakeBack(windows.lentParts);
    Game().SaveModeCheck = false;
    screen.GiveBackGoodsCon();
    MoveFrame(screen.UI_SaveMode_BotUI_LeftCon, screen.BotUI_Left_SaveModeParent);
    dark.Object().SetActive(false);
    ShowLayer(windows.UIParent[MainLayer], true);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    // The window for a dead character couldn't open during the mode.
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) own->OnDieFinished();
    // If somebody talks, the talk shows the character's face and life again.
    const Ref<NpcTalkUIContainer>& talk = windows.NpcTalkUIContainer_;
    if (!talk || !talk->Object().ActiveInHierarchy() || !talk->_SaveModeRectTr) return;
    TopLeftBlock::Lend(&talk->_SaveModeRectTr->Object());
    talk->SpinePosRest();
}
} // namespace

void ScreenModes::savemodeInit(BaseScreenUI& screen) {
    const auto lend = [this](const Ref<SceneObject>& part, Ref<SceneObject>& home, const Ref<RectTransform>& to) {
        if (!part || !to) return;
        home = part->Parent();
        lentParts.Add({part, &home, part->SiblingIndex()});
        part->SetParent(&to->Object(), Keep::Local);
    };
    const SaveModeCon& dark = *UI_SaveMode_SaveModeCon;
    // The buttons for what may happen while the player is away.
    lend(screen._CastleWarpCon, baseActionButtonParent, dark.ActionButtonParent);
    lend(screen.Button_BossRaid, baseActionButtonParent, dark.ActionButtonParent);
    lend(screen.Button_Union, baseActionButtonParent, dark.ActionButtonParent);
    lend(screen.Object().FindBelow("Rect_Inven"), baseMainMenuParent, dark.MainMenuParent);
    lend(screen.Button_Chat, baseLeftIconParent, dark.LeftIconParent);
}

void ScreenModes::SetSaveMode(bool bOn) {
    if (!UI_SaveMode_SaveModeCon || !UIManager::instance->BaseScreenUI_ || bOn == Game().SaveModeCheck) return;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    if (bOn)
        GoDark(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    else
        LightUp(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    Game().SetFrameRate();
    // Hides the older parts of the main screen, which the dark screen doesn't cover.
    StoreUIOpened(!InvisibleList.Empty());
    SceneCameras::SetCameraSaveMode(bOn);
    Canvas::ForceUpdate();
}
