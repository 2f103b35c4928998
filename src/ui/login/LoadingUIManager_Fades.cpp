// The fades of the loading screen: between places of a map, before and after scenes that are staged, into the world and
// out of it.
#include "ui/login/LoadingUIManager.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/SceneOrders.h"
#include "game/StartMusic.h"
#include "map/MapInfoControl.h"
#include "requests/NetworkMain.h"

namespace {
void SetAlpha(const Ref<Image>& image, float alpha) {
    if (image) image->SetAlpha(alpha);
}
bool IsMapReady() {
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    return !map || map->bCheck;
}
void TellMapIsReady() {
    Game().networkMain->SendMapLoadReady();
}
bool HasCharacterAppeared() { // on the map to which the server has sent it last
    return Game().networkMain->currentOrder == ProcessOrder::regen;
}

// The height of what the camera shows, as usual and while the screen is dark.
constexpr float UsualSize = 4.5f, NearSize = 4.35f;
constexpr float WipeSize = 5000;  // covers every screen
constexpr float LongestWait = 15; // longer than any request takes; after that the screen clears in any case
} // namespace

// --- Going on behind a fade

void LoadingUIManager::Cover(Component& owner, std::function<void()> then, FadeLook look) {
    const Ref<LoadingUIManager> screen = instance;
    if (!screen || screen->bisPlaying() || IsLoadingProgressShown()) return then();
    screen->Object().SetActive(true);
    const auto goOn = [owner = Ref(&owner), then = std::move(then)] {
        if (!owner) return Uncover();
        then();
    };
    if (look == FadeLook::White)
        screen->StartFadeOut3(goOn);
    else
        screen->StartFadeOut4(goOn);
}

void LoadingUIManager::Uncover(std::function<void()> then) {
    const Ref<LoadingUIManager> screen = instance;
    if (screen && screen->IsAt(Phase::Covered)) {
        if (screen->coveredWith == FadeLook::White) return screen->StartFadeIn3(std::move(then));
        return screen->StartFadeIn4(std::move(then), IsMapReady); // what was done behind it may have changed the map
    }
    if (then) then();
}

void LoadingUIManager::GiveWay() {
    const auto covered = std::exchange(Receive_FadeOut, nullptr);
    const auto clear = std::exchange(Receive_FadeIn, nullptr);
    EndFade();
    if (covered) Guarded("behind a fade", covered);
    if (clear) Guarded("after a fade", clear);
}

// --- What all fades have in common

// If a fade that clears the screen is still running, it counts as finished, and whoever waits for it is told.
void LoadingUIManager::Begin(Phase begun, Routine next, Delegate_FadeInReceive cleared) {
    Stop(fade);
    phase = begun;
    const auto told = std::exchange(Receive_FadeIn, std::move(cleared));
    Start(fade, std::move(next));
    if (told) told();
}
Routine LoadingUIManager::Advance(float length, std::function<void(float part)> show) {
    for (time = 0; time < 1;) {
        time += Clock::FrameTime() / length;
        show(Clamp01(time));
        co_await NextFrame();
    }
}
Routine LoadingUIManager::Await(std::function<bool()> isThere) {
    for (float waited = 0; waited < LongestWait && !isThere(); waited += Clock::FrameTime()) co_await NextFrame();
}

// The screen is covered. Whoever asked for it goes on now, and has to uncover it afterwards.
Routine LoadingUIManager::Covered() {
    phase = Phase::Covered;
    if (const auto receive = std::exchange(Receive_FadeOut, nullptr)) Guarded("behind a fade", receive);
    co_await Seconds(LongestWait);
    Uncover();
}
void LoadingUIManager::Cleared() {
    phase = Phase::GivesPlace;
    HideSurfaces();
    if (const auto receive = std::exchange(Receive_FadeIn, nullptr)) receive();
}

void LoadingUIManager::EndFade() {
    Stop(fade);
    fade = nullptr;
    Receive_FadeOut = Receive_FadeOut_Before_Check = nullptr;
    Receive_FadeIn = nullptr;
    isServerWaiting = false;
    HideSurfaces();
    if (shownView != 0) BringNearer(0);
}
void LoadingUIManager::HideSurfaces() {
    for (const Ref<Image>& surface : {FadeInOutImage, FadeInOutImage2, FadeInOutImage3}) ShowPart(surface, false);
    ShowPart(FadeInOutImage4, false);
}
void LoadingUIManager::TellIfServerWaits() {
    if (std::exchange(isServerWaiting, false)) TellMapIsReady();
}
// Hiding this object has ended its fade.
void LoadingUIManager::Disabled() {
    if (GameMain::Instance) TellIfServerWaits();
    GiveWay();
}

// If a map has changed the camera since the last call, its setting is the usual one from now on.
void LoadingUIManager::BringNearer(float part) {
    const Ref<Camera> camera = Camera::Main();
    if (!camera) return;
    if (camera->FieldOfView != shownView) usualView = camera->FieldOfView;
    shownView = usualView * (UsualSize + (NearSize - UsualSize) * part) / UsualSize;
    camera->FieldOfView = shownView;
}

// --- To another place of the map

void LoadingUIManager::StartFadeOut_On_Warp(enum_FadeOut SelectType) {
    if (bisPlaying()) {
        if (!isServerWaiting) TellMapIsReady(); // otherwise the running fade will do it
        return;
    }
    isServerWaiting = true;
    if (SelectType == enum_FadeOut::Slide) return StartFadeOut_1();
    StartFadeOut4([] { Uncover(); }, [this] { TellIfServerWaits(); });
}

void LoadingUIManager::StartFadeOut_1() {
    if (bisPlaying()) return;
    AllOff();
    Begin(Phase::Fades, SlideToPlace());
}
Routine LoadingUIManager::SlideToPlace() {
    ShowPart(FadeInOutImage2, true);
    co_await Advance(FadeInOutTime, [this](float part) { SetAlpha(FadeInOutImage2, part); });
    TellIfServerWaits();
    const auto hasArrived = [] { return HasCharacterAppeared() && IsMapReady(); };
    co_await Await(hasArrived);
    if (hasArrived()) Game().Start(Game().MapLoadEnd());
    StartFadeIn2();
}
void LoadingUIManager::StartFadeIn2() {
    Begin(Phase::Fades, SlideIn());
}
Routine LoadingUIManager::SlideIn() {
    ShowPart(FadeInOutImage2, true);
    co_await Advance(FadeInOutTime, [this](float part) { SetAlpha(FadeInOutImage2, 1 - part); });
    Cleared();
}

// --- The fade with a picture. It covers everything but the highest windows.

void LoadingUIManager::StartFadeOut4(Delegate_FadeOutReceive dele, Delegate_FadeOutReceive dele_Before_Check) {
    if (bisPlaying()) return;
    AllOff();
    coveredWith = FadeLook::Picture;
    Receive_FadeOut = std::move(dele);
    Receive_FadeOut_Before_Check = std::move(dele_Before_Check);
    Begin(Phase::Fades, FadeOut4());
}
Routine LoadingUIManager::FadeOut4() {
    FadeInOutImage4->SetAsLastSibling();
    ShowPart(FadeOut4_Inner, true);
    ShowPart(FadeIn4_Inner, false);
    ShowPart(FadeInOutImage4_BackGround, true);
    FadeInOutImage4->SetActive(true);
    SetAlpha(FadeInOutImage4_BackGround, 0);
    SetAlpha(FadeOut4_Inner, 0);
    co_await Seconds(FadeInTime4_BeforeTime);
    co_await Advance(FadeOutTime4Time, [this](float part) {
        SetAlpha(FadeInOutImage4_BackGround, part);
        SetAlpha(FadeOut4_Inner, part);
    });
    if (const auto receive = std::exchange(Receive_FadeOut_Before_Check, nullptr)) receive();
    if (!IsMapReady()) co_await Await(IsMapReady);
    co_await Covered();
}

void LoadingUIManager::StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                                    Delegate_FadeInReceive dele_Before_Check) {
    if (bisPlaying()) return;
    AllOff();
    Begin(Phase::GivesPlace, FadeIn4(std::move(deleChecke), std::move(dele_Before_Check)), std::move(dele));
}
Routine LoadingUIManager::FadeIn4(Delegate_FadeCheck Receive_FadeCheck,
                                  Delegate_FadeInReceive Receive_FadeIn_Before_Check) {
    ShowPart(FadeInOutImage4, true);
    if (Receive_FadeIn_Before_Check) Receive_FadeIn_Before_Check();
    if (!Receive_FadeCheck()) {
        co_await Await(Receive_FadeCheck);
        if (!Receive_FadeCheck()) Log::Warning("Receive_FadeCheck Wait Time Is Over");
    }
    ShowPart(FadeOut4_Inner, false);
    ShowPart(FadeIn4_Inner, true);
    co_await Advance(FadeInTime4Time, [this](float part) {
        SetAlpha(FadeInOutImage4_BackGround, 1 - part);
        SetAlpha(FadeIn4_Inner, 1 - part);
    });
    ShowPart(FadeIn4_Inner, false);
    Cleared();
}

// --- The white fade, which spreads from the middle

void LoadingUIManager::StartFadeOut3(Delegate_FadeOutReceive dele) {
    if (bisPlaying()) return;
    AllOff();
    coveredWith = FadeLook::White;
    Receive_FadeOut = std::move(dele);
    Begin(Phase::Fades, FadeOut3());
}
Routine LoadingUIManager::FadeOut3() {
    FadeInOutImage3->SetColor(Color::White);
    FadeInOutImage3->Rectangle().SetMeasuredSize({0, WipeSize});
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) {
        FadeInOutImage3->Rectangle().SetMeasuredSize({WipeSize * part, WipeSize});
    });
    co_await Covered();
}
void LoadingUIManager::StartFadeIn3(Delegate_FadeInReceive dele) {
    if (!bisPlaying()) Begin(Phase::Fades, FadeIn3(), std::move(dele));
}
Routine LoadingUIManager::FadeIn3() {
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) { SetAlpha(FadeInOutImage3, 1 - part); });
    Cleared();
}

// --- The fades into the world, where the camera draws back, and out of it

void LoadingUIManager::StartFadeIn(float length) {
    if (!bisPlaying()) Begin(Phase::Fades, ZoomIn(length));
}
Routine LoadingUIManager::ZoomIn(float length) {
    ShowPart(FadeInOutImage, true);
    co_await Advance(length, [this](float part) {
        SetAlpha(FadeInOutImage, 1 - part);
        BringNearer(1 - part);
    });
    Cleared();
}

// The sign-out has closed the connection. What a running fade waits for will never come, so that fade is ended.
void LoadingUIManager::StartFadeOut_Logout() {
    EndFade();
    AllOff();
    Begin(Phase::Fades, ZoomOut());
}
Routine LoadingUIManager::ZoomOut() {
    ShowPart(FadeInOutImage, true);
    co_await Advance(FadeInOutTime, [this](float part) {
        SetAlpha(FadeInOutImage, part);
        BringNearer(part);
    });
    phase = Phase::GivesPlace;
    StartMusic::Begin();
    SceneOrders::GoToLogin();
}
