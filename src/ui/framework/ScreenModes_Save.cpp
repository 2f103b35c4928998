// The battery-saving mode. Some parts of the main screen are moved to the dark screen meanwhile.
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
constexpr int SavingFrames = 20; // frames per second
constexpr int MainLayer = ToInt(enum_SortingLayer::UILow);

// Moves the part to another parent, but keeps its position relative to the parent.
void Move(const Ref<SceneObject>& part, const Ref<SceneObject>& to) {
    if (part && to) part->SetParent(to, Keep::Local);
}
void Move(const Ref<SceneObject>& part, const Ref<RectTransform>& to) {
    if (to) Move(part, Ref<SceneObject>(&to->Object()));
}
// For parts that have a frame of their own on both screens.
void MoveFrame(const Ref<SceneObject>& part, const Ref<SceneObject>& to) {
    if (!part || !to) return;
    Move(part, to);
    part->SetAsFirstSibling();
    part->SetLocalScale(Vector3::One);
}
// A part of the main screen that stands on the dark screen meanwhile.
struct LentPart {
    Ref<SceneObject> Part;
    Ref<SceneObject> ScreenModes::*Home; // its usual parent
    Ref<RectTransform> SaveModeCon::*There;
};
List<LentPart> LentParts(const BaseScreenUI& screen, const SaveModeCon& dark) {
    using Modes = ScreenModes;
    using Dark = SaveModeCon;
    const Ref<SceneObject> bag = screen.Object().FindBelow("Rect_Inven");
    return {
        // The buttons for what may happen while the player is away.
        {screen._CastleWarpCon, &Modes::baseActionButtonParent, &Dark::ActionButtonParent},
        {screen.Button_BossRaid, &Modes::baseActionButtonParent, &Dark::ActionButtonParent},
        {screen.Button_Union, &Modes::baseActionButtonParent, &Dark::ActionButtonParent},
        {bag ? bag : dark.Object().FindBelow("Rect_Inven"), &Modes::baseMainMenuParent, &Dark::MainMenuParent},
        {screen.Button_Chat, &Modes::baseLeftIconParent, &Dark::LeftIconParent},
    };
}
void TakeBack(UIManager& windows, const List<LentPart>& parts) {
    // In reverse, as each place was noted when the parts before it had gone.
    for (int i = parts.Count() - 1; i >= 0; --i) {
        const Ref<SceneObject>& part = parts[i].Part;
        if (!part) continue;
        Move(part, windows.*parts[i].Home);
        part->SetSiblingIndex(windows.basePlaces[i]);
    }
}
// Hides the layer while the dark screen covers it, so that it isn't drawn.
void ShowLayer(const Ref<SceneObject>& layer, bool on) {
    if (const Ref<CanvasGroup> group = layer->GetComponent<CanvasGroup>()) group->SetAlpha(on ? 1 : 0);
}

// Moves what BaseScreenUI::GiveBackGoodsCon takes back: the money, and the face with the effects of its potion buttons.
void LendGoodsCon(BaseScreenUI& screen, const SaveModeCon& dark) {
    MoveFrame(screen.UI_SaveMode_GoldCon, dark.SaveModeUICon);
    screen.MoveFace(dark.SaveModeUILeftCon, 0);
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
    LendGoodsCon(screen, dark);
    MoveFrame(screen.UI_SaveMode_BotUI_LeftCon, dark.SaveModeUICon);
    ShowLayer(windows.UIParent[MainLayer], false);
}

void LightUp(UIManager& windows, BaseScreenUI& screen, SaveModeCon& dark) {
    TakeBack(windows, LentParts(screen, dark));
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
    const SaveModeCon& dark = *UI_SaveMode_SaveModeCon;
    basePlaces.Clear();
    for (const LentPart& lent : LentParts(screen, dark)) {
        basePlaces.Add(lent.Part ? lent.Part->SiblingIndex() : 0);
        if (!lent.Part) continue;
        this->*lent.Home = lent.Part->Parent();
        Move(lent.Part, dark.*lent.There);
    }
}

void ScreenModes::SetSaveMode(bool bOn) {
    if (!UI_SaveMode_SaveModeCon || !UIManager::instance->BaseScreenUI_ || bOn == Game().SaveModeCheck) return;
    BaseScreenUI& screen = *UIManager::instance->BaseScreenUI_;
    Device().TargetFrameRate = bOn ? SavingFrames : Settings::FramesPerSecond();
    if (bOn)
        GoDark(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    else
        LightUp(*UIManager::instance, screen, *UI_SaveMode_SaveModeCon);
    // Hides the older parts of the main screen, which the dark screen doesn't cover.
    StoreUIOpened(!InvisibleList.Empty());
    SceneCameras::SetCameraSaveMode(bOn);
    Canvas::ForceUpdate();
}
