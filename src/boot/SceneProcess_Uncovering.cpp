// From the loading screen to what has been loaded: black closes over the one, and opens on the other.
#include "boot/SceneProcess.h"

#include "engine/Device.h"
#include "engine/ui/Image.h"
#include "engine/ui/Tween.h"
#include "ui/login/LoadingUIManager.h"

// How long the loading screen stays when all is there, and how long the black takes to close and to open; in seconds.
struct UncoveringPace {
    float Stay, Close, Open;
};
constexpr UncoveringPace UsualPace{0.5f, 0.5f, 0.5f};
constexpr UncoveringPace PaceOfStart{0, 0, 0.2f}; // whoever has just started the client has waited long enough

static Routine Blacken(Ref<Image> cover, float seconds) {
    const bool isAtOnce = seconds == 0;
    cover->Object().SetAsLastSibling();
    cover->SetColor(Color::Black.WithAlpha(isAtOnce ? 1 : 0));
    cover->Object().SetActive(true);
    if (isAtOnce) co_return;
    Tween::Fade(cover, 1, seconds).With(Ease::Linear);
    co_await Seconds(seconds);
}
static Routine Lighten(Ref<Image> cover, float seconds) {
    Tween::Fade(cover, 0, seconds).With(Ease::Linear);
    co_await Seconds(seconds);
    cover->Object().SetActive(false);
}
// The first sight of the world.
static Routine ShowWorld(Ref<LoadingUIManager> screen, float seconds) {
    screen->StartFadeIn(seconds);
    screen->_Fade_Image->Object().SetActive(false);
    while (screen->bisPlaying()) co_await NextFrame();
}
// The loading screen comes back for the fades between maps, without it.
static void HideProgress(LoadingUIManager& screen) {
    if (screen.ProgressBg) screen.ProgressBg->SetActive(false);
    screen.SetLoadingRandomText(false);
    if (screen.SliderContainer) screen.SliderContainer->SetActive(false);
}

Routine SceneProcess::loadingUIOff(bool isFromLogin) {
    Stop(progress);
    SetBar(1);
    Device().HurriesFrames = false;
    const UncoveringPace pace = isStarting ? PaceOfStart : UsualPace;
    isStarting = false;
    if (pace.Stay > 0) co_await Seconds(pace.Stay);
    if (!_LoadingUIManager || !_LoadingUIManager->_Fade_Image) co_return;
    co_await Blacken(_LoadingUIManager->_Fade_Image, pace.Close);
    HideProgress(*_LoadingUIManager);
    if (isFromLogin)
        co_await ShowWorld(_LoadingUIManager, pace.Open);
    else
        co_await Lighten(_LoadingUIManager->_Fade_Image, pace.Open);
    if (!_LoadingUIManager->bisPlaying()) loadingUI->SetActive(false); // else a warp has begun to fade
}
