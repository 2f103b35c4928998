#include "ui/login/LoadingUIManager.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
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
#include "game/ClientInfo.h"
#include "game/SceneOrders.h"
#include "game/StartMusic.h"
#include "game/player/PlayData.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "requests/NetworkMain.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LoadingImageInfo.h"
#include "ui/films/FilmPlayer.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Image_FadeInOut.h"
#include "ui/hud/dialogs/StartDialogs.h"
#include "ui/login/LoadingUISetting.h"

COMPONENT(LoadingUISetting, Component, FIELDS(Text_Content, SliderContainer, Slider_Loading), ACTIONS())
COMPONENT(LoadingUIManager, Component,
          FIELDS(SliderContainer, Slider_Loading, Text_DownLoad, Text_Title, Text_Content, FadeInOutImage,
                 FadeInOutImage4, FadeOut4_Inner, FadeIn4_Inner, FadeInOutImage4_BackGround, ConfirmManager,
                 ConfirmManager_UpdateScene, ConfirmManager_Update_, Image_Loading_Tutorial, _Fade_Image,
                 OpeningVideoPlayer, BundleVideoPlayer, OpeningVideoCon, OpeningVideoSkipBtn, OpeningVideoSkipArea,
                 _VideoMuteObj),
          ACTIONS(OpeningVideo_End, ClickBundleVideoSoundOnOff))

Ref<LoadingUIManager> LoadingUIManager::instance;

void LoadingUISetting::SetProgress(float value) {
    Slider_Loading->SetValue(value);
}

namespace {
void Show(const Ref<Image>& image, bool on) {
    if (image) image->Object().SetActive(on);
}
void SetAlpha(const Ref<Image>& image, float alpha) {
    if (image) image->SetAlpha(alpha);
}
} // namespace

Ref<LoadingUISetting> LoadingUIManager::Picture() const {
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

void LoadingUIManager::AllOff() {
    if (ProgressBg) ProgressBg->SetActive(false);
    Show(FadeInOutImage, false);
    if (ConfirmManager) ConfirmManager->SetActive(false);
}

std::string LoadingUIManager::GetLoadingPrefabsName() {
    if (!GameMain::Instance || !Game()._PlayData) return fmt::format("Loading_{}", Random::Range(1, RandomRange + 1));
    const auto* pictures = TextDataHolder::GetTextData_LoadingImageInfo().m_dicTextData_LoadingImageInfo.Find(
        Game()._PlayData->_CurrentEpisode);
    if (!pictures || pictures->Empty()) return "Loading_1";
    return (*pictures)[Random::Range(0, pictures->Count())]->strPrefabsName;
}

void LoadingUIManager::SetRandomPrefab(bool ProcessBgActive) {
    MakeCurrent(GetLoadingPrefabsName(), ProcessBgActive);
}
void LoadingUIManager::SetStringPrefab(bool ProcessBgActive, const std::string& strPrefabName) {
    MakeCurrent(std::string(Trim(ReplaceAll(strPrefabName, "(Clone)", ""))), ProcessBgActive);
}

void LoadingUIManager::MakeCurrent(const std::string& name, bool show) {
    if (ProgressBg) ProgressBg->SetActive(false);
    if (!show && SliderContainer) SliderContainer->SetActive(false); // no progress without a picture
    if (const Ref<LoadingUISetting>* made = DicLoadingPrefab.Find(name)) {
        ProgressBg = &(*made)->Object();
        ProgressBg->SetActive(show);
        return;
    }
    if (const auto& pack = DataHolder::Instance().AssetBundle_Prefabs)
        if (auto found = pack->Load<ObjectTemplate>(name)) Templates::SetLayout(name, found->Layout);
    Ref<SceneObject> picture = Templates::Make(Templates::FindLayout(name) ? name : "Loading_1", &Object());
    if (!picture) return;
    picture->SetName(name);
    picture->SetAsFirstSibling(); // behind the fades and notices
    picture->SetActive(show);
    DicLoadingPrefab.Set(name, picture->GetComponent<LoadingUISetting>());
    ProgressBg = picture;
}

// --- Films

Routine LoadingUIManager::PlayOpening() {
    StartMusic::UpdateAndLogin_AudioPlay(false);
    if (ShowsFilms) Start(videoCoroutine, OpeningVideo());
    while (videoCoroutine.IsRunning()) co_await NextFrame();
    OpeningVideo_End();
}

// A press on the button ends it from the start; for those who have seen it, one anywhere does.
Routine LoadingUIManager::OpeningVideo() {
    if (_bVideoSkip || !OpeningVideoPlayer) co_return;
    const int seen = Preferences().GetInt("OpeningVideoViewingCount");
    OpeningVideoCon->SetActive(true);
    if (!OpeningVideoPlayer->Play()) co_return;
    Preferences().SetInt("OpeningVideoViewingCount", seen + 1);
    Device().HurriesFrames = false;
    OpeningVideoSkipBtn->SetActive(true);
    OpeningVideoSkipArea->SetActive(seen >= Client().OpeningVideoLimitCount);
    _VideoMuteObj->SetActive(true);
    ApplyVideoSound();
    while (OpeningVideoPlayer->IsPlaying() && !Input::TakeBack()) co_await NextFrame();
}

void LoadingUIManager::OpeningVideo_End() {
    Stop(videoCoroutine);
    _bVideoSkip = true;
    for (const Ref<SceneObject>& part : {OpeningVideoCon, OpeningVideoSkipBtn, OpeningVideoSkipArea, _VideoMuteObj})
        ShowPart(part, false);
}

// Takes the place of the pictures that are shown meanwhile; without a film they stay.
void LoadingUIManager::PlayBundleVideo() {
    if (!ShowsFilms || !BundleVideoPlayer) return;
    BundleVideoPlayer->Object().SetActive(true);
    if (!BundleVideoPlayer->Play()) return StopBundleVideo();
    if (Image_Loading_Tutorial) Image_Loading_Tutorial->Object().SetActive(false);
    _VideoMuteObj->SetActive(true);
    ApplyVideoSound();
}
void LoadingUIManager::StopBundleVideo() {
    if (!BundleVideoPlayer || !BundleVideoPlayer->Object().ActiveSelf()) return;
    BundleVideoPlayer->Object().SetActive(false);
    _VideoMuteObj->SetActive(false);
}

void LoadingUIManager::ClickBundleVideoSoundOnOff() {
    Preferences().SetInt("VideoMute", Preferences().GetInt("VideoMute", 1) == 0); // 0 is silent
    ApplyVideoSound();
}
void LoadingUIManager::ApplyVideoSound() {
    const bool isHeard = Preferences().GetInt("VideoMute", 1) != 0;
    _VideoMuteObj->Child(0)->SetActive(isHeard);
    _VideoMuteObj->Child(1)->SetActive(!isHeard);
    for (const Ref<FilmPlayer>& player : {OpeningVideoPlayer, BundleVideoPlayer})
        if (player) player->SetVolume(isHeard ? StartMusic::fLoadingVolume : 0);
}

// --- Tips

void LoadingUIManager::ShowTip(const char* const (*tips)[4], int count) {
    const char* const* tip = tips[Random::Range(0, count)];
    if (Text_Title) Text_Title->SetText(GameMain::GetAutoTranslate(tip[0], tip[1]));
    if (Text_Content) Text_Content->SetText(GameMain::GetAutoTranslate(tip[2], tip[3]));
}
void LoadingUIManager::SetLoadingRandomText(bool bText) {
    static const char* const tips[][4] = {
        {"LoadingUIManager.LoadingTextTitle.563.4", "선죽교", "LoadingUIManager.LoadingTextContents.583.5", ""}};
    if (bText) return ShowTip(tips, 1);
    if (Text_Title) Text_Title->SetText("");
    if (Text_Content) Text_Content->SetText("");
}
void LoadingUIManager::SetLoadingRandomText_Castle(bool bText) {
    if (!bText) return SetLoadingRandomText(false);
#define TIP(Title, Body, Source)                                                                                       \
    {                                                                                                                  \
        "LoadingUIManager.LoadingTextTitle_Castle." Title ".9", "<color=#FFFFFF>" Source "</color>",                   \
            "LoadingUIManager.LoadingTextContents_Castle." Body ".9", ""                                               \
    }
    static const char* const tips[][4] = {TIP("541", "551", "성문(城门)"), TIP("542", "552", "신물(灵物)"),
                                          TIP("543", "553", "현판(懸板)"), TIP("544", "554", "대난투(大乱打)"),
                                          TIP("545", "555", "공성(攻城)"), TIP("546", "556", "수성(守城)")};
#undef TIP
    ShowTip(tips, 6);
}

// --- Fades

void LoadingUIManager::EndFade() {
    Stop(fade);
    isPlaying = IsLoadingDone = false;
    Receive_FadeOut_Before_Check = nullptr;
    FadeInOutImage4->SetActive(false);
}
// Its fade has ended with it.
void LoadingUIManager::Disabled() {
    if (isPlaying) EndFade();
}

bool LoadingUIManager::IsMapReady() {
    Ref<MapContainer> map = Game()._MapContainer;
    return !map || !map->_MapInfoControl || map->_MapInfoControl->bCheck;
}

void LoadingUIManager::StartFadeOut_On_Warp() {
    if (isPlaying) {
        // The server waits for the map to be ready, and this fade has told it of an earlier order, or never does.
        if (!Receive_FadeOut_Before_Check) Game().networkMain->SendMapLoadReady();
        return;
    }
    StartFadeOut4(
        0, 0, [this](int, int) { StartFadeIn4(nullptr, nullptr, nullptr); },
        [] { return Game().networkMain->currentOrder != ProcessOrder::regen; },
        [](int, int) { Game().networkMain->SendMapLoadReady(); });
}

void LoadingUIManager::StartFadeOut4(int result, int detail, Delegate_FadeOutReceive dele,
                                     Delegate_FadeCheck deleChecke, Delegate_FadeOutReceive dele_Before_Check) {
    if (isPlaying) return;
    if (Game().bautoQuest) IsLoadingDone = true;
    AllOff();
    Receive_FadeOut = std::move(dele);
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeOut_Before_Check = std::move(dele_Before_Check);
    Start(fade, FadeOut4(result, detail));
}

// Lies over everything but the highest windows while the map changes.
Routine LoadingUIManager::FadeOut4(int result, int detail) {
    FadeInOutImage4->SetAsLastSibling();
    Show(FadeOut4_Inner, true);
    Show(FadeIn4_Inner, false);
    Show(FadeInOutImage4_BackGround, true);
    FadeInOutImage4->SetActive(true);
    isPlaying = true;
    time = 0;
    SetAlpha(FadeInOutImage4_BackGround, 0);
    SetAlpha(FadeOut4_Inner, 0);
    co_await Seconds(FadeInTime4_BeforeTime);
    while (time < 1) {
        time += Clock::FrameTime() / FadeOutTime4Time;
        SetAlpha(FadeInOutImage4_BackGround, Clamp01(time));
        SetAlpha(FadeOut4_Inner, Clamp01(time));
        co_await NextFrame();
    }
    if (const auto tell = std::exchange(Receive_FadeOut_Before_Check, nullptr)) tell(result, detail);
    co_await WaitForGate();
    while (!IsMapReady()) co_await NextFrame();
    isPlaying = false;
    Delegate_FadeOutReceive receive = Receive_FadeOut;
    if (receive) receive(result, detail);
    Receive_FadeCheck = nullptr;
}

Routine LoadingUIManager::WaitForGate() {
    if (!Receive_FadeCheck) co_return;
    double since = Clock::ExactRealTime();
    while (!Receive_FadeCheck()) {
        co_await NextFrame();
        if (Clock::ExactRealTime() - since >= 0.0201) {
            Log::Warning("Receive_FadeCheck Wait Time Is Over");
            since = std::numeric_limits<double>::max(); // once is enough
        }
    }
}

void LoadingUIManager::StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                                    Delegate_FadeInReceive dele_Before_Check) {
    if (isPlaying) return;
    AllOff();
    Receive_FadeIn = std::move(dele);
    Receive_FadeCheck = std::move(deleChecke);
    Receive_FadeIn_Before_Check = std::move(dele_Before_Check);
    Start(fade, FadeIn4());
}
Routine LoadingUIManager::FadeIn4() {
    if (Receive_FadeIn_Before_Check) Receive_FadeIn_Before_Check();
    co_await WaitForGate();
    Show(FadeOut4_Inner, false);
    Show(FadeIn4_Inner, true);
    time = 0;
    while (time < 1) {
        time += Clock::FrameTime() / FadeInTime4Time;
        SetAlpha(FadeInOutImage4_BackGround, 1 - Clamp01(time));
        SetAlpha(FadeIn4_Inner, 1 - Clamp01(time));
        co_await NextFrame();
    }
    IsLoadingDone = isPlaying = false;
    FadeInOutImage4->SetActive(false);
    Show(FadeIn4_Inner, false);
    Delegate_FadeInReceive receive = std::exchange(Receive_FadeIn, nullptr);
    if (receive) receive();
    Receive_FadeCheck = nullptr;
}

// The sign-out has closed the connection: what a fade between maps still waits for doesn't come.
void LoadingUIManager::StartFadeOut_Logout() {
    EndFade();
    AllOff();
    Start(fade, Darken());
}
Routine LoadingUIManager::Darken() {
    isPlaying = true;
    Show(FadeInOutImage, true);
    for (time = 0; time < 1;) {
        time += Clock::FrameTime() / FadeInOutTime;
        SetAlpha(FadeInOutImage, Clamp01(time));
        co_await NextFrame();
    }
    isPlaying = false;
    StartMusic::UpdateAndLogin_AudioPlay(true);
    SceneOrders::GoToLogin();
}
