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

using Delegate_FadeOutReceive = std::function<void()>;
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

    void SetLoadingRandomText(bool bText);        // a tip, or none
    void SetLoadingRandomText_Castle(bool bText); // the same about sieges

    // --- Going on behind a fade (LoadingUIManager_Fades.cpp)
    enum class FadeLook { Picture, White };
    // Covers the screen, and then goes on. While another fade does that already, and without a loading screen, at once.
    // It clears by itself when the owner has gone meanwhile, and after a while when nobody uncovers it.
    static void Cover(Component& owner, std::function<void()> then, FadeLook look = FadeLook::Picture);
    static void Uncover(std::function<void()> then = nullptr); // what Cover has covered; told when it is over
    void GiveWay(); // something else takes the screen: a fade ends, and whoever waits for it goes on at once

    // --- Fades. One at a time: a start during another is dropped, but for that of the sign-out.
    // Their numbers are those of their surfaces: none into the world and out of it, 1 and 2 black between places,
    // 3 white, 4 with a picture.
    enum class enum_FadeOut : int32_t { Slide, DropDown };
    void StartFadeOut_On_Warp(enum_FadeOut SelectType);
    // With a picture. It waits for the check, if there is one; what comes before that is told of first.
    void StartFadeOut4(Delegate_FadeOutReceive dele, Delegate_FadeCheck deleChecke = nullptr,
                       Delegate_FadeOutReceive dele_Before_Check = nullptr);
    void StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke = nullptr,
                      Delegate_FadeInReceive dele_Before_Check = nullptr);
    void StartFadeOut_1(); // plainly black, to another place of the map; StartFadeIn2 follows by itself
    void StartFadeIn2();
    void StartFadeOut3(Delegate_FadeOutReceive dele); // white, as its FadeIn3
    void StartFadeIn3(Delegate_FadeInReceive dele);
    void StartFadeIn(float length); // into the world, and out of it
    void StartFadeOut_Logout();
    bool bisPlaying() const { return isPlaying; } // one is under way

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
    int RandomRange = 1; // so many pictures to choose from before there is a character
    Ref<SceneObject> SliderContainer;
    Ref<Slider> Slider_Loading;
    Ref<Text> Text_DownLoad, Text_Title, Text_Content;

    // --- Surfaces of the fades
    Ref<Image> FadeInOutImage, FadeInOutImage2, FadeInOutImage3; // into the world, between places, white
    Ref<SceneObject> FadeInOutImage4;
    Ref<Image> FadeOut4_Inner, FadeIn4_Inner, FadeInOutImage4_BackGround;
    float FadeInOutTime = 1, FadeInOutTime3 = 1, FadeInTime4_BeforeTime = 0.5f, FadeOutTime4Time = 0.7f,
          FadeInTime4Time = 0.7f;
    bool isPlaying = false;
    bool IsLoadingDone = false; // not what it says: a warp of automatic questing is under way, its gauge waits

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
    void MakeCurrent(const std::string& name, bool show);
    struct Tip {
        const char *Title, *Content; // keys of their texts
    };
    void ShowOneOf(std::span<const Tip> tips);

    void Begin(Routine next);
    void EndFade();
    void HideSurfaces();
    void BringNearer(float part); // the camera, 0 for where it is as usual
    Routine Advance(float length, std::function<void(float part)> show);
    Routine Await(std::function<bool()> isThere); // but not for ever
    Routine Covered();
    void Cleared();
    Routine FadeOut4();
    Routine FadeIn4(Delegate_FadeInReceive dele);
    Routine FadeOut3();
    Routine FadeIn3(Delegate_FadeInReceive dele);
    Routine SlideToPlace();
    Routine SlideIn();
    Routine ZoomIn(float length);
    Routine ZoomOut();
    bool IsGateOpen() const;
    Routine WaitForGate();

    Delegate_FadeOutReceive Receive_FadeOut, Receive_FadeOut_Before_Check;
    Delegate_FadeInReceive Receive_FadeIn, Receive_FadeIn_Before_Check;
    Delegate_FadeCheck Receive_FadeCheck;
    bool isCovered = false; // by a fade that has ended, until the next one
    float time = 0;         // how far the running fade is
    float usualView = 0, shownView = 0;
    RunningRoutine fade, videoCoroutine;
    bool _bVideoSkip = false; // the first film is over, or isn't wanted
};
