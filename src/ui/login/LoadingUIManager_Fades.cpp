// The fades of the loading screen: between places of a map, before and after something that is staged, on the way out
// of the world and into it.
#include "ui/login/LoadingUIManager.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/SceneOrders.h"
#include "game/StartMusic.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "requests/NetworkMain.h"

namespace {
void SetAlpha(const Ref<Image>& image, float alpha) {
    if (image) image->SetAlpha(alpha);
}
bool IsMapReady() {
    const Ref<MapContainer> map = Game()._MapContainer;
    return !map || !map->_MapInfoControl || map->_MapInfoControl->bCheck;
}

// What the camera shows from top to bottom, as usual and while it is dark.
constexpr float UsualSize = 4.5f, NearSize = 4.35f;
constexpr float WipeSize = 5000; // covers every screen
} // namespace

// --- Going on behind a fade

void LoadingUIManager::Cover(std::function<void()> then, FadeLook look) {
    const Ref<LoadingUIManager> screen = instance;
    if (!screen || screen->isPlaying) return then();
    screen->Object().SetActive(true);
    const auto goOn = [then = std::move(then)](int, int) { then(); };
    if (look == FadeLook::White)
        screen->StartFadeOut3(0, 0, goOn);
    else
        screen->StartFadeOut4(0, 0, goOn, nullptr, nullptr);
}

void LoadingUIManager::Uncover(std::function<void()> then) {
    const Ref<LoadingUIManager> screen = instance;
    if (screen && screen->isCovered) {
        if (IsShown(screen->FadeInOutImage3)) return screen->StartFadeIn3(std::move(then));
        return screen->StartFadeIn4(std::move(then), nullptr, nullptr);
    }
    if (then) then();
}

// --- What all have in common

// One that lightens the screen may still be under way: it has come to its end then.
void LoadingUIManager::Begin(Routine next) {
    Stop(fade);
    if (const auto told = std::exchange(Receive_FadeIn, nullptr)) told();
    Start(fade, std::move(next));
}
Routine LoadingUIManager::Advance(float length, std::function<void(float part)> show) {
    for (time = 0; time < 1;) {
        time += Clock::FrameTime() / length;
        show(Clamp01(time));
        co_await NextFrame();
    }
}

void LoadingUIManager::EndFade() {
    Stop(fade);
    isPlaying = isCovered = IsLoadingDone = false;
    Receive_FadeOut_Before_Check = nullptr;
    HideSurfaces();
}
void LoadingUIManager::HideSurfaces() {
    for (const Ref<Image>& surface : {FadeInOutImage, FadeInOutImage2, FadeInOutImage3}) ShowPart(surface, false);
    ShowPart(FadeInOutImage4, false);
}
// Its fade has ended with it.
void LoadingUIManager::Disabled() {
    if (isPlaying || isCovered) EndFade();
}

// A map that sets the camera anew meanwhile says what is usual there.
void LoadingUIManager::BringNearer(float part) {
    const Ref<Camera> camera = Camera::Main();
    if (!camera) return;
    if (camera->FieldOfView != shownView) usualView = camera->FieldOfView;
    shownView = usualView * (UsualSize + (NearSize - UsualSize) * part) / UsualSize;
    camera->FieldOfView = shownView;
}

// --- To another place of the map

void LoadingUIManager::StartFadeOut_On_Warp(enum_FadeOut SelectType) {
    if (isPlaying) {
        // The server waits for the map to be ready, and this fade has told it of an earlier order, or never does.
        if (!Receive_FadeOut_Before_Check) Game().networkMain->SendMapLoadReady();
        return;
    }
    if (SelectType == enum_FadeOut::Slide) return StartFadeOut_1();
    StartFadeOut4(
        0, 0, [this](int, int) { StartFadeIn4(nullptr, nullptr, nullptr); },
        [] { return Game().networkMain->currentOrder != ProcessOrder::regen; },
        [](int, int) { Game().networkMain->SendMapLoadReady(); });
}

void LoadingUIManager::StartFadeOut_1() {
    if (isPlaying) return;
    AllOff();
    Receive_FadeOut_Before_Check = [](int, int) { Game().networkMain->SendMapLoadReady(); };
    Begin(SlideToPlace());
}
Routine LoadingUIManager::SlideToPlace() {
    isPlaying = true;
    ShowPart(FadeInOutImage2, true);
    co_await Advance(FadeInOutTime, [this](float part) { SetAlpha(FadeInOutImage2, part); });
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr)) tell(0, 0);
    while (Game().networkMain->currentOrder != ProcessOrder::regen || !IsMapReady()) co_await NextFrame();
    Game().Start(Game().MapLoadEnd());
    isPlaying = false;
    StartFadeIn2();
}
void LoadingUIManager::StartFadeIn2() {
    if (!isPlaying) Begin(SlideIn());
}
Routine LoadingUIManager::SlideIn() {
    isPlaying = true;
    ShowPart(FadeInOutImage2, true);
    co_await Advance(FadeInOutTime, [this](float part) { SetAlpha(FadeInOutImage2, 1 - part); });
    isPlaying = false;
    ShowPart(FadeInOutImage2, false);
}

// --- The one with a picture. It lies over everything but the highest windows.

void LoadingUIManager::StartFadeOut4(int result, int detail, Delegate_FadeOutReceive dele,
                                     Delegate_FadeCheck deleChecke, Delegate_FadeOutReceive dele_Before_Check) {
    if (isPlaying) return;
    if (Game().bautoQuest) IsLoadingDone = true;
    AllOff();
    Receive_FadeOut = std::move(dele);
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeOut_Before_Check = std::move(dele_Before_Check);
    Begin(FadeOut4(result, detail));
}
Routine LoadingUIManager::FadeOut4(int result, int detail) {
    FadeInOutImage4->SetAsLastSibling();
    ShowPart(FadeOut4_Inner, true);
    ShowPart(FadeIn4_Inner, false);
    ShowPart(FadeInOutImage4_BackGround, true);
    FadeInOutImage4->SetActive(true);
    isPlaying = true;
    SetAlpha(FadeInOutImage4_BackGround, 0);
    SetAlpha(FadeOut4_Inner, 0);
    co_await Seconds(FadeInTime4_BeforeTime);
    co_await Advance(FadeOutTime4Time, [this](float part) {
        SetAlpha(FadeInOutImage4_BackGround, part);
        SetAlpha(FadeOut4_Inner, part);
    });
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr)) tell(result, detail);
    co_await WaitForGate();
    while (!IsMapReady()) co_await NextFrame();
    isPlaying = false;
    isCovered = true;
    if (const auto receive = std::exchange(Receive_FadeOut, nullptr)) receive(result, detail);
}

Routine LoadingUIManager::WaitForGate() {
    double since = Clock::ExactRealTime();
    while (Receive_FadeCheck && !Receive_FadeCheck()) {
        co_await NextFrame();
        if (Clock::ExactRealTime() - since >= 0.0201) {
            Log::Warning("Receive_FadeCheck Wait Time Is Over");
            since = std::numeric_limits<double>::max(); // once is enough
        }
    }
    Receive_FadeCheck = nullptr;
}

void LoadingUIManager::StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                                    Delegate_FadeInReceive dele_Before_Check) {
    if (isPlaying) return;
    AllOff();
    isCovered = false;
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeIn_Before_Check = std::move(dele_Before_Check);
    Begin(FadeIn4(std::move(dele)));
}
Routine LoadingUIManager::FadeIn4(Delegate_FadeInReceive dele) {
    Receive_FadeIn = std::move(dele);
    ShowPart(FadeInOutImage4, true);
    if (Receive_FadeIn_Before_Check) Receive_FadeIn_Before_Check();
    co_await WaitForGate();
    ShowPart(FadeOut4_Inner, false);
    ShowPart(FadeIn4_Inner, true);
    co_await Advance(FadeInTime4Time, [this](float part) {
        SetAlpha(FadeInOutImage4_BackGround, 1 - part);
        SetAlpha(FadeIn4_Inner, 1 - part);
    });
    IsLoadingDone = isPlaying = false;
    ShowPart(FadeInOutImage4, false);
    ShowPart(FadeIn4_Inner, false);
    if (const auto receive = std::exchange(Receive_FadeIn, nullptr)) receive();
}

// --- The white one, which spreads from the middle

void LoadingUIManager::StartFadeOut3(int result, int detail, Delegate_FadeOutReceive dele) {
    if (isPlaying) return;
    AllOff();
    Receive_FadeOut = std::move(dele);
    Begin(FadeOut3(result, detail));
}
Routine LoadingUIManager::FadeOut3(int result, int detail) {
    isPlaying = true;
    FadeInOutImage3->SetColor(Color::White);
    FadeInOutImage3->Rectangle().SetSize({0, WipeSize});
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) {
        FadeInOutImage3->Rectangle().SetSize({WipeSize * part, WipeSize});
    });
    isPlaying = false;
    isCovered = true;
    if (const auto receive = std::exchange(Receive_FadeOut, nullptr)) receive(result, detail);
}
void LoadingUIManager::StartFadeIn3(Delegate_FadeInReceive dele) {
    if (isPlaying) return;
    isCovered = false;
    Begin(FadeIn3(std::move(dele)));
}
Routine LoadingUIManager::FadeIn3(Delegate_FadeInReceive dele) {
    Receive_FadeIn = std::move(dele);
    isPlaying = true;
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) { SetAlpha(FadeInOutImage3, 1 - part); });
    isPlaying = false;
    ShowPart(FadeInOutImage3, false);
    if (const auto receive = std::exchange(Receive_FadeIn, nullptr)) receive();
}

// --- Into the world, where the camera draws back, and out of it

void LoadingUIManager::StartFadeIn() {
    if (!isPlaying) Begin(ZoomIn());
}
Routine LoadingUIManager::ZoomIn() {
    isPlaying = true;
    ShowPart(FadeInOutImage, true);
    co_await Advance(FadeInOutTime, [this](float part) {
        SetAlpha(FadeInOutImage, 1 - part);
        BringNearer(1 - part);
    });
    isPlaying = false;
    ShowPart(FadeInOutImage, false);
}

// The sign-out has closed the connection: what a fade between places still waits for doesn't come.
void LoadingUIManager::StartFadeOut_Logout() {
    EndFade();
    AllOff();
    Begin(ZoomOut());
}
Routine LoadingUIManager::ZoomOut() {
    isPlaying = true;
    ShowPart(FadeInOutImage, true);
    co_await Advance(FadeInOutTime, [this](float part) {
        SetAlpha(FadeInOutImage, part);
        BringNearer(part);
    });
    isPlaying = false;
    StartMusic::UpdateAndLogin_AudioPlay(true);
    SceneOrders::GoToLogin();
}
