// What opening and closing a window does to the rest of the screen.
#include "ui/framework/UICon.h"

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/KeyMoment.h"
#include "ui/framework/MoneyLists.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/FillsScreen.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/messages/ChangedStats.h"
#include "world/camera/SceneCameras.h"

namespace {
void FadeMainScreen(float alpha) {
    UIManager& manager = *UIManager::instance;
    constexpr int Layer = ToInt(enum_SortingLayer::UILow);
    if (!manager.UIParent.Has(Layer)) return;
    if (auto group = manager.UIParent[Layer]->GetComponent<CanvasGroup>()) group->SetAlpha(alpha);
}

// Takes the screen from all other windows and from the field.
void TakeScreen(UICon& window) {
    UIManager& manager = *UIManager::instance;
    manager.AllUIClose(false);
    manager.list_EscapeUICon.Add(&window);
    if (const Ref<BaseScreenUI> screen = manager.BaseScreenUI_) {
        if (window.GroupIndex != WindowGroup::LeavesGoodsBar && !Game().SaveModeCheck)
            screen->TakeGoodsCon(&window.Object());
        screen->ConditionUIOff();
    }
    FadeMainScreen(0);
    SceneCameras::SetCameraFullUIMode(!window.DrawsField);
}
void GiveBackScreen() {
    UIManager& manager = *UIManager::instance;
    if (!Game().SaveModeCheck && manager.BaseScreenUI_) manager.BaseScreenUI_->GiveBackGoodsCon();
    manager.UIClose(enum_UICon::UICon_Item_Detail); // it lies over the window whose item it shows
    FadeMainScreen(1);
    Game().UIOpenSoundControl(false);
    SceneCameras::SetCameraFullUIMode(false);
}
// While the window hid the main screen, the player's values may have changed; he is told now.
void TellChanges() {
    Game().After("ChangedStats", 0, ChangedStats::Tell); // not at once, as another window may follow
    BaseScreenUI::TellWaitingPower();
}
// A small window opens beside the others, but closes those of its own group.
void JoinOthers(UICon& window) {
    UIManager& manager = *UIManager::instance;
    ShowPart(window.Shade, Game()._bUIOpened);
    manager.SmallUIClose(window.GroupIndex);
    window.ClosesByBackKey();
    if (manager.BaseScreenUI_) manager.BaseScreenUI_->ConditionUIOff();
    // It is drawn over the other windows of its layer. A window that lies elsewhere, such as a panel of the login,
    // keeps its place.
    if (manager.UIParent.Contains(window.Object().Parent())) window.Object().SetAsLastSibling();
}
} // namespace

void UICon::Open() {
    UIManager& manager = *UIManager::instance;
    const bool isFull = WinType == enum_WindowType::Full;
    HandleWorldBlockButtons();
    if (isFull) manager.list_EscapeUICon.Clear();
    if (Game().SaveModeCheck && !SavemodeOpen) {
        manager.AllUIClose(false);
        return;
    }
    if (WinType == enum_WindowType::Small) JoinOthers(*this);
    if (isFull) TakeScreen(*this);
    if (WinType != enum_WindowType::InnerCon) InitUI();
    if (isFull && !GetComponent<FillsScreen>()) Object().AddComponent<FillsScreen>();
    MainBG();
    ComeIntoView(Object());
    OpenSound();
    if (!isFull) return;
    BaseScreenUI::CoverPower();
    if (!KeepsVolume) Game().UIOpenSoundControl(true);
    Game()._bUIOpened = true;
}

void UICon::ComeIntoView(SceneObject& window) {
    MoneyLists::Close(); // a press has closed them already, but a window may also open by a key or by itself
    window.SetActive(true);
    KeyMoment::Begin(window);
    DoublePress::HasCome(window);
}
void UICon::GoOutOfView(SceneObject& window) {
    window.SetActive(false);
}

void UICon::Close() {
    const bool isFull = WinType == enum_WindowType::Full;
    if (isFull) GiveBackScreen();
    List<Ref<UICon>>& closable = UIManager::instance->list_EscapeUICon;
    if (isFull && closable.Contains(this))
        closable.Clear(); // the windows over it are forgotten, too
    else
        closable.Remove(this);
    GoOutOfView(Object());
    if (!isFull) return;
    TellChanges();
    Game()._bUIOpened = false;
}

void UICon::ClosesByBackKey() {
    List<Ref<UICon>>& closable = UIManager::instance->list_EscapeUICon;
    if (!closable.Contains(this)) closable.Add(this);
}

void UICon::OpenSound() {
    if (!GameMain::Instance) return;
    Game().SoundEffect(WinType == enum_WindowType::Full    ? "Sound_UI_Fullwindow"
                       : WinType == enum_WindowType::Small ? "Sound_UI_Window"
                                                           : "Sound_UI_Open");
}

void UICon::InitUI() {
    Object().SetLocalScale(Vector3::One);
    RectTransform& rectangle = *GetComponent<RectTransform>();
    // A window that stands in the middle of its layer with a size of its own keeps it.
    if (rectangle.AnchorMin() == rectangle.AnchorMax()) return;
    rectangle.SetOffsetMin({0, 0});
    rectangle.SetOffsetMax({0, 0});
}

void UICon::MainBG() {
    UIManager& manager = *UIManager::instance;
    int layer = static_cast<int>(SLayer);
    for (int i = 0; i < Object().ChildCount(); ++i) {
        Ref<SceneObject> back = Object().Child(i);
        if (back->Name() != "MainBG" && back->Name() != "BackGround") continue;
        Ref<RectTransform> rectangle = back->GetComponent<RectTransform>();
        if (!rectangle || !manager.UIParent.Has(layer) || WinType != enum_WindowType::Full) return;
        constexpr float Beyond = 500; // the background reaches past the edges of the screen, whatever the window's size
        back->SetParent(manager.UIParent[layer], Keep::World);
        rectangle->SetOffsetMax({Beyond, Beyond});
        rectangle->SetOffsetMin({-Beyond, -Beyond});
        back->SetParent(&Object(), Keep::World);
        back->SetSiblingIndex(i);
        return;
    }
}

void UICon::HandleWorldBlockButtons() {
    for (const WorldButton& each : _DisabledOriginEvents)
        if (each.Pressed) each.Pressed->OnClick = each.Usual;
    _DisabledOriginEvents.Clear();
    if (GameMain::Instance && !Game().IsWorldServer()) return;
    Handlers<> _DisabledEvent;
    _DisabledEvent.Add([] { UIManager::instance->WorldBlockedAlarm(); });
    for (const Ref<Button>& button : WorldDisableButtons) {
        if (!button) continue;
        _DisabledOriginEvents.Add({button, button->OnClick});
        button->OnClick = _DisabledEvent;
    }
}

void UICon::Play_Sound(const std::string& SoundName) {
    Game().SoundEffect(SoundName);
}
