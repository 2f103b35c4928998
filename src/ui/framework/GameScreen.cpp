// Does with the windows what the game asks of its screen.
#include "game/GameScreen.h"

#include "engine/ui/Control.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/FadeInOutManager.h"
#include "ui/hud/NoticeAlarmManager.h"
#include "ui/login/LoginUIMnanger.h"
#include "ui/older/PlayUIManager.h"
#include "ui/settings/ShortcutInput.h"

static std::string OrUsual(const std::string& title) {
    return title.empty() ? UsualWords : title; // the dialog then shows its usual title
}

// The value itself is of no interest: initialising it runs the lambda at program start, which
// installs the handler for presses on dead controls.
static const bool deadControlsTellWhy = [] {
    Control::PressedDead = [](const std::string& why) { GameScreen::Toast(why); };
    return true;
}();

void GameScreen::Toast(const std::string& text, bool isGood) {
    // The login scene hides these messages, so it shows bad news in a dialog instead.
    if (LoginUIMnanger* login = isGood ? nullptr : LoginUIMnanger::Shown())
        return login->Notice(enum_BtnType::OneBtn, text, LoginUIMnanger::LogAnswer("Toast"));
    // Without a window manager or its alarm part, the message is dropped silently.
    const Ref<UIManager> manager = UIManager::instance;
    if (manager && manager->SimpleAlarmManager_) manager->SimpleAlarmManager_->SetAlarm(text, isGood);
}

// Returns whether there was a line to take the banner; on false nothing was shown, and the caller
// still has the news to tell.
bool GameScreen::Show(const Banner& banner) {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    const Ref<NoticeAlarmManager> line = older ? older->NoticeAlarmManager_ : nullptr;
    if (line) line->SetAlarm(banner);
    return line != nullptr;
}
bool GameScreen::TellWhoSignsIn(const std::string& text) {
    LoginUIMnanger* login = LoginUIMnanger::Shown();
    if (login) login->TellNews(text);
    return login != nullptr;
}

// The login scene goes first, and its dialog gets no title. If there is neither a login scene nor
// a window manager, nothing appears and `answer` isn't called, so nothing essential should depend
// on it alone.
static void ShowNotice(const std::string& text, const Callback<void(bool confirm)>& answer, const std::string& title) {
    if (LoginUIMnanger* login = LoginUIMnanger::Shown()) return login->Notice(enum_BtnType::OneBtn, text, answer);
    if (UIManager::instance)
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, answer, {.Content = text, .Title = OrUsual(title)});
}
void GameScreen::Notice(const std::string& text, Callback<void()> then, const std::string& title) {
    // The dialog reports a bool, but a notice has one outcome: `then` runs whichever way it is
    // closed, and may be empty.
    const auto answer = WhateverAnswered([then = std::move(then)] {
        if (then) then();
    });
    ShowNotice(text, answer, title);
}
void GameScreen::Refuse(const std::string& text, Callback<void(bool confirm)> answer, const std::string& title) {
    ShowNotice(text, answer, title);
}

void GameScreen::Ask(const std::string& question, Callback<void()> yes, const std::string& title) {
    // A refusal ends here without telling the caller. `yes` is called unchecked, unlike `then` in
    // Notice, so it has to be set.
    const auto answer = [yes = std::move(yes)](bool confirm) {
        if (confirm) yes();
    };
    // Questions have no way through the login scene as notices do. Without a window manager
    // nothing is asked, and `yes` doesn't run.
    if (UIManager::instance)
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer,
                                              {.Content = question, .Title = OrUsual(title)});
}

void GameScreen::Open(enum_UICon window) {
    if (UIManager::instance) UIManager::instance->UIOpen(window);
}
void GameScreen::Close(enum_UICon window) {
    if (UIManager::instance) UIManager::instance->UIClose(window);
}
bool GameScreen::IsOpen(enum_UICon window) {
    return UIManager::instance && UIManager::instance->CheckUIActive(window);
}
bool GameScreen::IsShown(enum_UICon window) {
    return UIManager::instance && UIManager::instance->IsUIConActive(window);
}
void GameScreen::CloseAll() {
    if (UIManager::instance) UIManager::instance->AllUIClose(false);
}
void GameScreen::CloseWindowsOfDeath() {
    // Kinds without a visible window give null and are skipped.
    for (const enum_UICon kind : ScreensOfDeath)
        if (const Ref<UICon> window = Visible<UICon>(kind)) window->Close();
}
// The window manager is used unchecked here, so a talk may begin only while it exists. The talk
// runs as a routine of the manager, and this call doesn't wait for its end.
void GameScreen::Talk(int npc, uint32_t unique) {
    UIManager& windows = *UIManager::instance;
    windows.Start(windows.NpcTalkProcess_New(npc, unique));
}

bool GameScreen::IsSigningIn() {
    // Asks whether the login object exists, while Toast and the notices ask Shown().
    return LoginUIMnanger::instance != nullptr;
}
bool GameScreen::HasControls() {
    const Ref<BaseScreenUI> screen = MainScreen();
    return screen && screen->Object().ActiveInHierarchy();
}
bool GameScreen::IsCovered() {
    return UIManager::instance && ShortcutInput::IsScreenCovered();
}

Routine GameScreen::CameraAction(int action, Ref<SceneObject> on) {
    if (!UIManager::instance) co_return;
    UIManager& windows = *UIManager::instance;
    // There is one slot for camera actions. The running one is stopped before the new one takes
    // the slot; otherwise both would move the camera, and the older could no longer be stopped
    // through it.
    windows.Stop(windows._CameraActCo);
    windows.Start(windows._CameraActCo, windows.CameraActCo(action, on));
    // Waits on the slot, so the caller goes on when the action in it has finished.
    co_await Finished(windows._CameraActCo);
}
void GameScreen::StopCameraAction() {
    if (UIManager::instance) UIManager::instance->StopCameraAction();
}

// Without a fade manager neither callback is called, so the screen isn't covered and whatever they
// would do is left out.
void GameScreen::CoverMapChange(float seconds, Callback<void()> covered, Callback<void()> clears) {
    if (const Ref<FadeInOutManager>& fade = Game().FadeInOutManager_)
        fade->StartFadeOutAndIn(seconds, Color::Black, std::move(covered), std::move(clears));
}

bool GameScreen::IsEnhancing() {
    // The window can be loaded while its part for the attempt is hidden, so the result depends on
    // that part being active in the hierarchy.
    const auto window = UIManager::instance ? UICon_Upgrade::Loaded() : nullptr;
    return window && window->ItemUpgradeTry && window->ItemUpgradeTry->Object().ActiveInHierarchy();
}
void GameScreen::ShowGathering(const std::string& title, float seconds) {
    if (UIManager::instance) UIManager::instance->Confirm_GetheringGage(title, seconds);
}
void GameScreen::OpenSiege(int tab) {
    if (!UIManager::instance) return;
    // The tab can be chosen once the window is there, hence in the callback. `tab` is captured by
    // value so that it is still valid whenever that runs.
    UIManager::instance->UIOpen(enum_UICon::UICon_Siege, [tab](enum_UICon kind) {
        if (const auto window = UIManager::instance->Find<Uicon_Siege>(kind)) window->TabClick(tab);
    });
}
