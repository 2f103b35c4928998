// Fades from the loading screen to what has been loaded: the screen turns black, then the new scene appears.
#include "boot/SceneProcess.h"

#include "engine/Device.h"
#include "engine/ui/Image.h"
#include "engine/ui/Tween.h"
#include "tables/DataHolder.h"
#include "ui/login/LoadingUIManager.h"

// How long the full loading screen stays, and how long the screen then takes to turn black and to clear again, in
// seconds.
struct UncoveringPace {
    float Stay, Close, Open;
};
constexpr UncoveringPace UsualPace{0.5f, 0.5f, 0.5f};
constexpr UncoveringPace PaceOfStart{0, 0, 0.2f}; // the player has already waited for the client to start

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
// Uncovers the game world when the player comes from the login.
static Routine ShowWorld(Ref<LoadingUIManager> screen, float seconds) {
    screen->StartFadeIn(seconds);
    screen->_Fade_Image->Object().SetActive(false);
    while (screen->bisPlaying()) co_await NextFrame();
}
// Fades between maps show the loading screen again, but without its bar and hints.
static void HideProgress(LoadingUIManager& screen) {
    if (screen.ProgressBg) screen.ProgressBg->SetActive(false);
    screen.SetLoadingRandomText(false);
    if (screen.SliderContainer) screen.SliderContainer->SetActive(false);
}

Routine SceneProcess::loadingUIOff(bool isFromLogin) {
    Stop(progress);
    SetBar(1);
    Device().HurriesFrames = false;
    Dictionary<std::string, bool>& seenScenes = DataHolder::Instance().mapInfoDic;
    const UncoveringPace pace = seenScenes.Empty() ? PaceOfStart : UsualPace;
    seenScenes.Set(present.Scene, true);
    if (pace.Stay > 0) co_await Seconds(pace.Stay);
    if (!_LoadingUIManager || !_LoadingUIManager->_Fade_Image) co_return;
    co_await Blacken(_LoadingUIManager->_Fade_Image, pace.Close);
    HideProgress(*_LoadingUIManager);
    if (isFromLogin)
        co_await ShowWorld(_LoadingUIManager, pace.Open);
    else
        co_await Lighten(_LoadingUIManager->_Fade_Image, pace.Open);
    // If it plays, a fade to another map has begun, which needs the loading screen.
    if (!_LoadingUIManager->bisPlaying()) loadingUI->SetActive(false);
}
