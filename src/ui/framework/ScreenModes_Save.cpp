// The mode that saves the battery. Some parts of the main screen stand on the dark one meanwhile.
#include "ui/framework/ScreenModes.h"

#include "engine/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/Settings.h"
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
constexpr int SavingFrames = 20; // in a second
constexpr int MainLayer = ToInt(enum_SortingLayer::UILow);

// It keeps its place on its parent.
void Move(const Ref<SceneObject>& part, const Ref<SceneObject>& to) {
    if (part && to) part->SetParent(to, Keep::Local);
}
void Move(const Ref<SceneObject>& part, const Ref<RectTransform>& to) {
    if (to) Move(part, Ref<SceneObject>(&to->Object()));
}
// What stands in a frame of its own on either screen.
void MoveFrame(const Ref<SceneObject>& part, const Ref<SceneObject>& to) {
    if (!part || !to) return;
    Move(part, to);
    part->SetAsFirstSibling();
    part->SetLocalScale(Vector3::One);
}
Ref<SceneObject> Bag(Component& screen) {
    return screen.Object().FindBelow("Rect_Inven");
}
// Nothing of it is drawn behind the dark one.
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
    for (const Ref<SceneObject>& button : {screen._CastleWarpCon, screen.Button_BossRaid, screen.Button_Union})
        Move(button, dark.ActionButtonParent);
    Move(Bag(screen), dark.MainMenuParent);
    Move(screen.Button_Chat, dark.LeftIconParent);
    Game().SaveModeCheck = true;
    dark.Object().SetActive(true);
    dark.SaveModeStart();
    MoveFrame(screen.UI_SaveMode_GoldCon, dark.SaveModeUICon);
    MoveFrame(screen.UI_SaveMode_TopUI_LeftCon, dark.SaveModeUILeftCon);
    MoveFrame(screen.UI_SaveMode_BotUI_LeftCon, dark.SaveModeUICon);
    screen.SetPotionEffectLayer(dark.SaveModeUICon);
    ShowLayer(windows.UIParent[MainLayer], false);
}

void LightUp(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    for (const Ref<SceneObject>& button : {screen._CastleWarpCon, screen.Button_BossRaid, screen.Button_Union})
        Move(button, windows.baseActionButtonParent);
    if (const Ref<SceneObject> bag = Bag(dark)) {
        Move(bag, windows.baseMainMenuParent);
        bag->SetSiblingIndex(windows.baseMainMenuPlace);
    }
    Move(screen.Button_Chat, windows.baseLeftIconParent);
    Game().SaveModeCheck = false;
    MoveFrame(screen.UI_SaveMode_BotUI_LeftCon, screen.BotUI_Left_SaveModeParent);
    screen.GiveBackGoodsCon();
    dark.Object().SetActive(false);
    ShowLayer(windows.UIParent[MainLayer], true);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (own && own->deadOrAlive == DeadOrAlive::DEAD) own->OnDieFinished(); // in the dark no window could open
    // Who talks takes the block with the character again.
    const Ref<NpcTalkUIContainer>& talk = windows.NpcTalkUIContainer_;
    if (!talk || !talk->Object().ActiveInHierarchy() || !talk->_SaveModeRectTr) return;
    TopLeftBlock::Lend(&talk->_SaveModeRectTr->Object());
    talk->SpinePosRest();
}
} // namespace

void ScreenModes::SetSaveMode(bool bOn) {
    if (!UI_SaveMode_SaveModeCon || !UIManager::instance->BaseScreenUI_ || bOn == Game().SaveModeCheck) return;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    const int usualFrames = Settings::Camera_FPS.IsOn() ? 60 : 30;
    Device().TargetFrameRate = bOn ? SavingFrames : usualFrames;
    if (!savemodeInit) {
        savemodeInit = true;
        if (screen.Button_BossRaid) baseActionButtonParent = screen.Button_BossRaid->Parent();
        if (const Ref<SceneObject> bag = Bag(screen)) {
            baseMainMenuParent = bag->Parent();
            baseMainMenuPlace = bag->SiblingIndex();
        }
        if (screen.Button_Chat) baseLeftIconParent = screen.Button_Chat->Parent();
    }
    if (bOn)
        GoDark(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    else
        LightUp(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    StoreUIOpened(!InvisibleList.Empty()); // the older screen isn't behind the dark one: it hides
    // Last: a full window that closes for the dark lets the sound go on.
    SceneCameras::SetCameraSaveMode(bOn);
    Canvas::ForceUpdate();
}
