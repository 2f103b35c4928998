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
constexpr float WipeSize = 5000;  // covers every screen
constexpr float LongestWait = 15; // longer than any request: what hasn't come then doesn't keep the player in the dark
} // namespace

// --- Going on behind a fade

void LoadingUIManager::Cover(Component& owner, std::function<void()> then, FadeLook look) {
    const Ref<LoadingUIManager> screen = instance;
    if (!screen || screen->isPlaying || IsLoadingProgressShown()) return then();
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
    if (screen && screen->isCovered) {
        if (IsShown(screen->FadeInOutImage3)) return screen->StartFadeIn3(std::move(then));
        return screen->StartFadeIn4(std::move(then));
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

// --- What all have in common

// One that lightens the screen may still be under way: it has come to its end then.
void LoadingUIManager::Begin(Routine next) {
    Stop(fade);
    isCovered = false;
    const auto told = std::exchange(Receive_FadeIn, nullptr);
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

// The screen is dark. Whoever wanted that goes on, and clears it again.
Routine LoadingUIManager::Covered() {
    isPlaying = false;
    isCovered = true;
    if (const auto receive = std::exchange(Receive_FadeOut, nullptr)) Guarded("behind a fade", receive);
    co_await Seconds(LongestWait);
    Uncover();
}
void LoadingUIManager::Cleared() {
    isPlaying = IsLoadingDone = false;
    HideSurfaces();
    if (const auto receive = std::exchange(Receive_FadeIn, nullptr)) receive();
}

void LoadingUIManager::EndFade() {
    Stop(fade);
    isPlaying = isCovered = IsLoadingDone = false;
    Receive_FadeOut = Receive_FadeOut_Before_Check = nullptr;
    Receive_FadeIn = nullptr;
    Receive_FadeCheck = nullptr;
    HideSurfaces();
    if (shownView != 0) BringNearer(0);
}
void LoadingUIManager::HideSurfaces() {
    for (const Ref<Image>& surface : {FadeInOutImage, FadeInOutImage2, FadeInOutImage3}) ShowPart(surface, false);
    ShowPart(FadeInOutImage4, false);
}
// Its fade has ended with it. The server may still wait for the map.
void LoadingUIManager::Disabled() {
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr); tell && GameMain::Instance) tell();
    GiveWay();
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
    StartFadeOut4([] { Uncover(); }, [] { return Game().networkMain->currentOrder != ProcessOrder::regen; },
                  [] { Game().networkMain->SendMapLoadReady(); });
}

void LoadingUIManager::StartFadeOut_1() {
    if (isPlaying) return;
    AllOff();
    Receive_FadeOut_Before_Check = [] { Game().networkMain->SendMapLoadReady(); };
    Begin(SlideToPlace());
}
Routine LoadingUIManager::SlideToPlace() {
    isPlaying = true;
    ShowPart(FadeInOutImage2, true);
    co_await Advance(FadeInOutTime, [this](float part) { SetAlpha(FadeInOutImage2, part); });
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr)) tell();
    const auto isThere = [] { return Game().networkMain->currentOrder == ProcessOrder::regen && IsMapReady(); };
    co_await Await(isThere);
    if (isThere()) Game().Start(Game().MapLoadEnd());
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
    Cleared();
}

// --- The one with a picture. It lies over everything but the highest windows.

void LoadingUIManager::StartFadeOut4(Delegate_FadeOutReceive dele, Delegate_FadeCheck deleChecke,
                                     Delegate_FadeOutReceive dele_Before_Check) {
    if (isPlaying) return;
    if (Game().bautoQuest) IsLoadingDone = true;
    AllOff();
    Receive_FadeOut = std::move(dele);
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeOut_Before_Check = std::move(dele_Before_Check);
    Begin(FadeOut4());
}
Routine LoadingUIManager::FadeOut4() {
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
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr)) tell();
    if (!IsGateOpen()) co_await WaitForGate();
    if (!IsMapReady()) co_await Await(IsMapReady);
    co_await Covered();
}

bool LoadingUIManager::IsGateOpen() const {
    return !Receive_FadeCheck || Receive_FadeCheck();
}
Routine LoadingUIManager::WaitForGate() {
    constexpr double Usual = 0.0201; // seconds
    const double since = Clock::ExactRealTime();
    bool isLate = false;
    co_await Await([&] {
        if (IsGateOpen()) return true;
        if (!isLate && Clock::ExactRealTime() - since >= Usual) {
            Log::Warning("Receive_FadeCheck Wait Time Is Over");
            isLate = true; // once is enough
        }
        return false;
    });
}

void LoadingUIManager::StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                                    Delegate_FadeInReceive dele_Before_Check) {
    if (isPlaying) return;
    AllOff();
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeIn_Before_Check = std::move(dele_Before_Check);
    Begin(FadeIn4(std::move(dele)));
}
Routine LoadingUIManager::FadeIn4(Delegate_FadeInReceive dele) {
    Receive_FadeIn = std::move(dele);
    ShowPart(FadeInOutImage4, true);
    if (Receive_FadeIn_Before_Check) Receive_FadeIn_Before_Check();
    if (!IsGateOpen()) co_await WaitForGate();
    ShowPart(FadeOut4_Inner, false);
    ShowPart(FadeIn4_Inner, true);
    co_await Advance(FadeInTime4Time, [this](float part) {
        SetAlpha(FadeInOutImage4_BackGround, 1 - part);
        SetAlpha(FadeIn4_Inner, 1 - part);
    });
    ShowPart(FadeIn4_Inner, false);
    Cleared();
}

// --- The white one, which spreads from the middle

void LoadingUIManager::StartFadeOut3(Delegate_FadeOutReceive dele) {
    if (isPlaying) return;
    AllOff();
    Receive_FadeOut = std::move(dele);
    Begin(FadeOut3());
}
Routine LoadingUIManager::FadeOut3() {
    isPlaying = true;
    FadeInOutImage3->SetColor(Color::White);
    FadeInOutImage3->Rectangle().SetSize({0, WipeSize});
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) {
        FadeInOutImage3->Rectangle().SetSize({WipeSize * part, WipeSize});
    });
    co_await Covered();
}
void LoadingUIManager::StartFadeIn3(Delegate_FadeInReceive dele) {
    if (!isPlaying) Begin(FadeIn3(std::move(dele)));
}
Routine LoadingUIManager::FadeIn3(Delegate_FadeInReceive dele) {
    Receive_FadeIn = std::move(dele);
    isPlaying = true;
    ShowPart(FadeInOutImage3, true);
    co_await Advance(FadeInOutTime3, [this](float part) { SetAlpha(FadeInOutImage3, 1 - part); });
    Cleared();
}

// --- Into the world, where the camera draws back, and out of it

void LoadingUIManager::StartFadeIn(float length) {
    if (!isPlaying) Begin(ZoomIn(length));
}
Routine LoadingUIManager::ZoomIn(float length) {
    isPlaying = true;
    ShowPart(FadeInOutImage, true);
    co_await Advance(length, [this](float part) {
        SetAlpha(FadeInOutImage, 1 - part);
        BringNearer(1 - part);
    });
    Cleared();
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
