/*
 * Shows the loading pictures, tips and films, and tells other code whether the screen hides the
 * game. A picture is made when its name is first asked for and then kept in DicLoadingPrefab,
 * while ProgressBg refers to the chosen one. The static questions also have an answer when no
 * loading screen exists. PlayOpening waits for videoCoroutine and finishes through
 * OpeningVideo_End, whether the film ran, failed or was skipped. Both films share one button and
 * one setting for their sound.
 */
#include "ui/login/LoadingUIManager.h"

#include "engine/Device.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/StartMusic.h"
#include "game/player/PlayData.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LoadingImageInfo.h"
#include "ui/films/FilmPlayer.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/widgets/Image_FadeInOut.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoadingUISetting.h"

COMPONENT(LoadingUIManager, Component,
          FIELDS(SliderContainer, Slider_Loading, Text_DownLoad, Text_Title, Text_Content, FadeInOutImage,
                 FadeInOutImage2, FadeInOutImage3, FadeInOutImage4, FadeOut4_Inner, FadeIn4_Inner,
                 FadeInOutImage4_BackGround, ConfirmManager, ConfirmManager_UpdateScene, ConfirmManager_Update_,
                 Image_Loading_Tutorial, _Fade_Image, OpeningVideoPlayer, BundleVideoPlayer, OpeningVideoCon,
                 OpeningVideoSkipBtn, _VideoMuteObj),
          ACTIONS(OpeningVideo_End, ClickBundleVideoSoundOnOff))

Ref<LoadingUIManager> LoadingUIManager::instance;

Ref<LoadingUISetting> LoadingUIManager::Picture() const {
    // Null until a picture has been chosen, and also if the chosen object has no LoadingUISetting.
    return ProgressBg ? ProgressBg->GetComponent<LoadingUISetting>() : nullptr;
}

void LoadingUIManager::Created() {
    instance = this;
}
bool LoadingUIManager::IsLoadingScreenPlaying() {
    return instance && instance->Object().ActiveSelf() && instance->bisPlaying();
}
bool LoadingUIManager::IsLoadingProgressShown() {
    return !instance || (instance->ProgressBg && instance->ProgressBg->ActiveInHierarchy());
}
bool LoadingUIManager::HidesGame() {
    // Has to come before the next line: IsLoadingProgressShown says true when there is no loading
    // screen, which would be the wrong answer here.
    if (!instance) return false; // such as in a scene of a tool
    if (IsLoadingProgressShown() || instance->IsAt(Phase::Covered)) return true;
    const auto covers = [](const Ref<Image>& surface) {
        // A surface counts only when it is fully opaque. At an alpha of 0.9 the game still shines
        // through.
        return surface && surface->Object().ActiveInHierarchy() && surface->Alpha() >= 1;
    };
    // The white one is left out: it spreads from the middle, and has covered everything in the phase above.
    return covers(instance->FadeInOutImage) || covers(instance->FadeInOutImage2) ||
           covers(instance->FadeInOutImage4_BackGround);
}

bool LoadingUIManager::IsFadeOver() {
    return !instance || !instance->fade.IsRunning();
}

void LoadingUIManager::AllOff() {
    ShowPart(ProgressBg, false);
    HideSurfaces();
    ShowPart(ConfirmManager, false);
}

std::string LoadingUIManager::GetLoadingPrefabsName() {
    // The upper end of Range is left out, hence the + 1: a RandomRange of 3 gives "Loading_1" to
    // "Loading_3", and the usual 1 gives "Loading_1".
    if (!GameMain::Instance || !Game()._PlayData) return fmt::format("Loading_{}", Random::Range(1, RandomRange + 1));
    const auto* pictures = TextDataHolder::GetTextData_LoadingImageInfo().m_dicTextData_LoadingImageInfo.Find(
        Game()._PlayData->_CurrentEpisode);
    // An episode without pictures of its own falls back to the first picture, and Range below
    // never gets an empty list.
    if (!pictures || pictures->Empty()) return "Loading_1";
    return (*pictures)[Random::Range(0, pictures->Count())]->strPrefabsName;
}

void LoadingUIManager::SetRandomPrefab(bool ProcessBgActive) {
    MakeCurrent(GetLoadingPrefabsName(), ProcessBgActive);
}
void LoadingUIManager::SetStringPrefab(bool ProcessBgActive, const std::string& strPrefabName) {
    // The name may come from an object that was copied in a scene: "Loading_3(Clone)" becomes
    // "Loading_3". Without this it would miss the entry in DicLoadingPrefab and the picture would
    // be looked for under a wrong name.
    MakeCurrent(std::string(Trim(ReplaceAll(strPrefabName, "(Clone)", ""))), ProcessBgActive);
}

void LoadingUIManager::MakeCurrent(const std::string& name, bool show) {
    // The old picture is hidden while ProgressBg still refers to it. Once another one is chosen,
    // nothing here would hide it any more.
    if (ProgressBg) ProgressBg->SetActive(false);
    if (!show && SliderContainer) SliderContainer->SetActive(false); // without a picture there is no progress bar
    if (const Ref<LoadingUISetting>* made = DicLoadingPrefab.Find(name)) {
        ProgressBg = &(*made)->Object();
        ProgressBg->SetActive(show);
        return;
    }
    Ref<SceneObject> picture = MakeFrom(DataHolder::Instance().AssetBundle_Prefabs, name, &Object());
    // If the bundle lacks the picture, the template takes its place. It is stored under the name
    // that was asked for, so the next request for that name finds it at once.
    if (!picture) picture = Templates::Make("Loading_1", &Object());
    // If both fail, ProgressBg keeps the previous picture, which is hidden by now.
    if (!picture) return;
    picture->SetName(name);
    picture->SetAsFirstSibling(); // behind the fades and notices
    picture->SetActive(show);
    DicLoadingPrefab.Set(name, picture->GetComponent<LoadingUISetting>());
    ProgressBg = picture;
}

void LoadingUIManager::SetLoadingUI(const std::string& Explain, float progress) {
    if (Text_DownLoad) Text_DownLoad->SetText(Explain);
    if (SliderContainer) SliderContainer->SetActive(true);
    if (!Slider_Loading) return;
    // Comparing floats exactly works here because callers pass the constant NoBar itself. The
    // slider then keeps its last value and is only hidden.
    Slider_Loading->Object().SetActive(progress != NoBar);
    if (progress != NoBar) Slider_Loading->SetValue(progress);
}

// --- Films

Routine LoadingUIManager::PlayOpening() {
    StartMusic::End();
    if (ShowsFilms) Start(videoCoroutine, OpeningVideo());
    while (videoCoroutine.IsRunning()) co_await NextFrame();
    // Also runs when no film was started. This sets _bVideoSkip, and IsVideoOver becomes true in
    // either case.
    OpeningVideo_End();
}

Routine LoadingUIManager::OpeningVideo() {
    if (_bVideoSkip || !OpeningVideoPlayer) co_return;
    OpeningVideoCon->SetActive(true);
    // OpeningVideoCon is already visible if Play fails; OpeningVideo_End hides it again. The
    // viewing is counted only after the film has really started.
    if (!OpeningVideoPlayer->Play()) co_return;
    Preferences().SetInt("OpeningVideoViewingCount", Preferences().GetInt("OpeningVideoViewingCount") + 1);
    Preferences().SetInt("Appsflyer_FirstOpen", 1);
    Device().HurriesFrames = false;
    OpeningVideoSkipBtn->SetActive(true);
    _VideoMuteObj->SetActive(true);
    ApplyVideoSound();
    while (OpeningVideoPlayer->IsPlaying() && !Input::TakeBack()) co_await NextFrame();
}

// Can be called from the scene in the middle of the film. Stopping the routine lets the loop in
// PlayOpening end, which then calls this a second time; that changes nothing more.
void LoadingUIManager::OpeningVideo_End() {
    Stop(videoCoroutine);
    _bVideoSkip = true;
    for (const Ref<SceneObject>& part : {OpeningVideoCon, OpeningVideoSkipBtn, _VideoMuteObj}) ShowPart(part, false);
}

// The film replaces the pictures that are shown during a download. Without a film the pictures stay.
void LoadingUIManager::PlayBundleVideo() {
    if (!ShowsFilms || !BundleVideoPlayer) return;
    BundleVideoPlayer->Object().SetActive(true);
    // If the film can't start, the player object is hidden again. The tutorial pictures are still
    // untouched then, since they are hidden only after Play has succeeded.
    if (!BundleVideoPlayer->Play()) return StopBundleVideo();
    if (Image_Loading_Tutorial) Image_Loading_Tutorial->Object().SetActive(false);
    _VideoMuteObj->SetActive(true);
    ApplyVideoSound();
}
void LoadingUIManager::StopBundleVideo() {
    // The sound button belongs to both films. Without the test for a visible bundle film, a call
    // at the wrong time would take the button away from the first film.
    if (!BundleVideoPlayer || !BundleVideoPlayer->Object().ActiveSelf()) return;
    BundleVideoPlayer->Object().SetActive(false);
    _VideoMuteObj->SetActive(false);
}

static constexpr const char* VideoSound = "VideoMute"; // in spite of its name: 1 if films have sound
static bool AreFilmsHeard() {
    // As long as the player has chosen nothing, the setting counts as 1, so films have sound.
    return Preferences().GetInt(VideoSound, 1) != 0;
}
void LoadingUIManager::ClickBundleVideoSoundOnOff() {
    Preferences().SetInt(VideoSound, AreFilmsHeard() ? 0 : 1);
    ApplyVideoSound();
}
void LoadingUIManager::ApplyVideoSound() {
    const bool isHeard = AreFilmsHeard();
    // Child 0 is the sign for sound and child 1 the one for silence, so their order in the scene
    // matters. Exactly one of them is visible.
    _VideoMuteObj->Child(0)->SetActive(isHeard);
    _VideoMuteObj->Child(1)->SetActive(!isHeard);
    for (const Ref<FilmPlayer>& player : {OpeningVideoPlayer, BundleVideoPlayer})
        if (player) player->SetVolume(isHeard ? StartMusic::fLoadingVolume : 0);
}

// --- Tips

void LoadingUIManager::ShowOneOf(std::span<const Tip> tips) {
    // There must be at least one tip. With six, Range gives 0 to 5.
    const Tip& tip = tips[static_cast<size_t>(Random::Range(0, static_cast<int>(tips.size())))];
    if (Text_Title) Text_Title->SetText(GameMain::GetAutoTranslate(tip.Title));
    if (Text_Content) Text_Content->SetText(GameMain::GetAutoTranslate(tip.Content));
}
void LoadingUIManager::SetLoadingRandomText(bool bText) {
    static constexpr Tip tips[] = {
        {"LoadingUIManager.LoadingTextTitle.563.4", "LoadingUIManager.LoadingTextContents.583.5"}};
    if (bText) return ShowOneOf(tips);
    if (Text_Title) Text_Title->SetText("");
    if (Text_Content) Text_Content->SetText("");
}
void LoadingUIManager::SetLoadingRandomText_Castle() {
    // Title and content are drawn as a pair, so a title never appears with the text of another
    // tip. A new pair joins the draw by itself, because the span carries the count.
    static constexpr Tip tips[] = {
        {"LoadingUIManager.LoadingTextTitle_Castle.541.9", "LoadingUIManager.LoadingTextContents_Castle.551.9"},
        {"LoadingUIManager.LoadingTextTitle_Castle.542.9", "LoadingUIManager.LoadingTextContents_Castle.552.9"},
        {"LoadingUIManager.LoadingTextTitle_Castle.543.9", "LoadingUIManager.LoadingTextContents_Castle.553.9"},
        {"LoadingUIManager.LoadingTextTitle_Castle.544.9", "LoadingUIManager.LoadingTextContents_Castle.554.9"},
        {"LoadingUIManager.LoadingTextTitle_Castle.545.9", "LoadingUIManager.LoadingTextContents_Castle.555.9"},
        {"LoadingUIManager.LoadingTextTitle_Castle.546.9", "LoadingUIManager.LoadingTextContents_Castle.556.9"}};
    ShowOneOf(tips);
}
