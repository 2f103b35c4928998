// The loading screen: pictures with a progress bar, tips, and the fades between maps and scenes. It lives as long as
// the client.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class ConfirmManager_Update;
class ConfirmManager_UpdateScene;
class FilmPlayer;
class Image;
class Image_FadeInOut;
class LoadingUISetting;
class Slider;
class Text;

using Delegate_FadeOutReceive = std::function<void(int result, int detail)>;
using Delegate_FadeInReceive = std::function<void()>;
using Delegate_FadeCheck = std::function<bool()>;

class LoadingUIManager : public Component {
public:
    static Ref<LoadingUIManager> instance;
    static bool IsLoadingScreenPlaying(); // a fade is under way
    static bool IsLoadingProgressShown(); // its background covers the screen

    void AllOff();
    std::string GetLoadingPrefabsName();
    // Makes a picture the current one; the second form by its name.
    void SetRandomPrefab(bool ProcessBgActive);
    void SetStringPrefab(bool ProcessBgActive, const std::string& strPrefabName);
    Ref<LoadingUISetting> Picture() const; // the current one

    void SetLoadingRandomText(bool bText);
    void SetLoadingRandomText_Castle(bool bText);

    // --- Fades. One at a time: a start during another is dropped, but for that of the sign-out.
    void StartFadeOut_On_Warp();
    void StartFadeOut4(int result, int detail, Delegate_FadeOutReceive dele, Delegate_FadeCheck deleChecke,
                       Delegate_FadeOutReceive dele_Before_Check);
    void StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                      Delegate_FadeInReceive dele_Before_Check);
    void StartFadeOut_Logout();
    bool bisPlaying() const { return isPlaying; }

    // --- Films: one before the first title of a run, and one that goes on while much is downloaded
    static inline bool ShowsFilms = false; // somebody looks at them; a script may ask for them
    Routine PlayOpening();                 // until it is over
    void OpeningVideo_End();
    void PlayBundleVideo();
    void StopBundleVideo();
    void ClickBundleVideoSoundOnOff(); // of both
    bool IsVideoOver() const { return _bVideoSkip; }

    // --- Pictures, progress, tips
    Ref<SceneObject> ProgressBg;
    Dictionary<std::string, Ref<LoadingUISetting>> DicLoadingPrefab;
    int RandomRange = 1;
    Ref<SceneObject> SliderContainer;
    Ref<Slider> Slider_Loading;
    Ref<Text> Text_DownLoad, Text_Title, Text_Content;

    // --- Surfaces of the fades
    Ref<Image> FadeInOutImage;
    Ref<SceneObject> FadeInOutImage4;
    Ref<Image> FadeOut4_Inner, FadeIn4_Inner, FadeInOutImage4_BackGround;
    float FadeInOutTime = 1, FadeInTime4_BeforeTime = 0.5f, FadeOutTime4Time = 0.7f, FadeInTime4Time = 0.7f;
    bool isPlaying = false;
    bool IsLoadingDone = false; // a warp of automatic questing is under way

    // --- Held for the scene flow
    Ref<SceneObject> ConfirmManager;
    Ref<::ConfirmManager_UpdateScene> ConfirmManager_UpdateScene;
    Ref<ConfirmManager_Update> ConfirmManager_Update_; // asks before a large download
    Ref<Image_FadeInOut> Image_Loading_Tutorial;       // pictures to look at during a long download
    Ref<Image> _Fade_Image;
    Ref<FilmPlayer> OpeningVideoPlayer, BundleVideoPlayer;
    Ref<SceneObject> OpeningVideoCon, OpeningVideoSkipBtn, _VideoMuteObj;
    Ref<SceneObject> OpeningVideoSkipArea; // all of the film, for those who know it

protected:
    void Created() override;
    void Disabled() override;

private:
    Routine OpeningVideo();
    void ApplyVideoSound();
    void EndFade();
    void MakeCurrent(const std::string& name, bool show);
    void ShowTip(const char* const (*tips)[4], int count);
    Routine FadeOut4(int result, int detail);
    Routine FadeIn4();
    Routine WaitForGate();
    Routine Darken();
    static bool IsMapReady();

    Delegate_FadeOutReceive Receive_FadeOut, Receive_FadeOut_Before_Check;
    Delegate_FadeInReceive Receive_FadeIn, Receive_FadeIn_Before_Check;
    Delegate_FadeCheck Receive_FadeCheck;
    float time = 0; // how far the running fade is
    RunningRoutine fade, videoCoroutine;
    bool _bVideoSkip = false;
};
