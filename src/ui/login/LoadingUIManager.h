// The loading screen: pictures with a progress bar, tips, films, and the fades between maps and scenes. It exists as
// long as the client runs.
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
    // True while a fade runs that nothing may interrupt. False once the screen is covered, since what is staged behind
    // it begins then, and while StartFadeIn4 clears the screen.
    static bool IsLoadingScreenPlaying();
    static bool IsFadeOver(); // false from the start of any fade until the player sees everything again
    // True while a loading picture covers the screen, and as long as there is no loading screen at all: the player sees
    // nothing of the game before it is made. Windows that are also shown without one ask for `instance` first.
    static bool IsLoadingProgressShown();
    static bool HidesGame(); // true while a loading picture or a fade lies over all that the player could see

    // One of the pictures for the present chapter of the story, at random. Before a character is known, one of the
    // first RandomRange pictures.
    std::string GetLoadingPrefabsName();
    // These two choose the loading picture: at random, or by its name. They also show or hide it.
    void SetRandomPrefab(bool ProcessBgActive);
    void SetStringPrefab(bool ProcessBgActive, const std::string& strPrefabName);
    Ref<LoadingUISetting> Picture() const; // the chosen loading picture

    void SetLoadingRandomText(bool bText); // shows a tip, or no text
    void SetLoadingRandomText_Castle();    // shows a tip about sieges
    // The screen's own text and progress bar, for downloads. progress: from 0 to 1, or NoBar.
    void SetLoadingUI(const std::string& Explain, float progress);
    static constexpr float NoBar = -1;

    // --- Going on behind a fade (LoadingUIManager_Fades.cpp)
    enum class FadeLook { Picture, White };
    // Covers the screen, then calls `then`. If another fade is running, or there is no loading screen, `then` is called
    // at once. The screen clears by itself if the owner doesn't exist any more, or if nobody uncovers it for some time.
    static void Cover(Component& owner, std::function<void()> then, FadeLook look = FadeLook::Picture);
    static void Uncover(std::function<void()> then = nullptr); // clears the screen after Cover, then calls `then`
    // Ends the running fade, because another scene or map needs the screen; whoever waits for the fade goes on at once.
    void GiveWay();

    // --- Fades of the scenes
    enum class enum_FadeOut : int32_t { Slide, DropDown }; // black, or with a picture
    // On the way to another place of the map. Tells the server when the screen is covered, and clears it once the
    // character is there.
    void StartFadeOut_On_Warp(enum_FadeOut SelectType);
    void StartFadeIn(float length); // clears the screen when the player enters the world; length: in seconds
    void StartFadeOut_Logout();     // black; then the login scene begins
    bool bisPlaying() const { return IsAt(Phase::Fades); } // see IsLoadingScreenPlaying

    // --- Films: one before the title, once for each start of the client, and one during long downloads
    static inline bool ShowsFilms = false; // false if nobody watches, as in scripts; a script can ask for films
    Routine PlayOpening();                 // ends when the film is over
    void OpeningVideo_End();
    void PlayBundleVideo();
    void StopBundleVideo();
    void ClickBundleVideoSoundOnOff(); // switches the sound of both films on or off
    bool IsVideoOver() const { return _bVideoSkip; }

    // --- Pictures, progress, tips
    Ref<SceneObject> ProgressBg;
    Dictionary<std::string, Ref<LoadingUISetting>> DicLoadingPrefab;
    int RandomRange = 1; // how many pictures there are to choose from before the player's character is known
    Ref<SceneObject> SliderContainer;
    Ref<Slider> Slider_Loading;
    Ref<Text> Text_DownLoad, Text_Title, Text_Content;

    // --- Images that cover the screen during fades
    Ref<Image> FadeInOutImage, FadeInOutImage2, FadeInOutImage3; // into the world and out of it, between places, white
    Ref<SceneObject> FadeInOutImage4;
    Ref<Image> FadeOut4_Inner, FadeIn4_Inner, FadeInOutImage4_BackGround;
    // How many seconds the fades take. FadeInTime4_BeforeTime is a pause before the one with a picture.
    float FadeInOutTime = 1, FadeInOutTime3 = 1, FadeInTime4_BeforeTime = 0.5f, FadeOutTime4Time = 0.7f,
          FadeInTime4Time = 0.7f;

    // --- Parts that the scenes use
    Ref<SceneObject> ConfirmManager;
    Ref<::ConfirmManager_UpdateScene> ConfirmManager_UpdateScene;
    Ref<ConfirmManager_Update> ConfirmManager_Update_; // asks before a large download
    Ref<Image_FadeInOut> Image_Loading_Tutorial;       // pictures that are shown during a long download
    Ref<Image> _Fade_Image;
    Ref<FilmPlayer> OpeningVideoPlayer, BundleVideoPlayer;
    Ref<SceneObject> OpeningVideoCon, OpeningVideoSkipBtn, _VideoMuteObj;

protected:
    void Created() override;
    void Disabled() override;

private:
    void AllOff(); // hides the loading picture, the fades and the question

    // --- What Cover, Uncover and StartFadeOut_On_Warp begin. While a fade runs, no other one starts, except that of
    // the sign-out; the functions that one was given are then never called. Only StartFadeIn4 lets any other take its
    // place. The numbers in the names are those of the images above: none into the world and out of it, 1 and 2 black
    // between places of a map, 3 white, 4 with a picture

    // Once the screen is covered, dele_Before_Check is called. Then the fade waits for the map, and calls dele.
    void StartFadeOut4(Delegate_FadeOutReceive dele, Delegate_FadeOutReceive dele_Before_Check = nullptr);
    // Calls dele_Before_Check, waits until deleChecke is true, clears the screen again, and calls dele. Only Uncover
    // calls it: that waits for the map, and has nothing to do before.
    void StartFadeIn4(Delegate_FadeInReceive dele, Delegate_FadeCheck deleChecke,
                      Delegate_FadeInReceive dele_Before_Check = nullptr);
    void StartFadeOut_1(); // black, on the way to another place of the map; StartFadeIn2 follows by itself
    void StartFadeIn2();
    void StartFadeOut3(Delegate_FadeOutReceive dele); // white, like StartFadeIn3
    void StartFadeIn3(Delegate_FadeInReceive dele);

    Routine OpeningVideo();
    void ApplyVideoSound();
    void MakeCurrent(const std::string& name, bool show);
    struct Tip {
        const char *Title, *Content; // keys of their texts
    };
    void ShowOneOf(std::span<const Tip> tips);

    // What the routine `fade` is at; of no meaning once that has ended.
    enum class Phase {
        Fades,      // no other fade starts
        Covered,    // whoever has covered the screen has to uncover it
        GivesPlace, // the screen clears, or is left as it is; another fade can take its place
    };
    bool IsAt(Phase asked) const { return fade.IsRunning() && phase == asked; }
    // cleared: called when the fade has cleared the screen, or is ended before that
    void Begin(Phase begun, Routine next, Delegate_FadeInReceive cleared = nullptr);
    void EndFade();
    void HideSurfaces();
    void BringNearer(float part); // moves the camera nearer; 0 is its usual distance
    Routine Advance(float length, std::function<void(float part)> show);
    Routine Await(std::function<bool()> isThere); // waits until isThere is true, but not for ever
    void TellIfServerWaits();                     // see isServerWaiting
    Routine Covered();
    void Cleared();
    Routine FadeOut4();
    Routine FadeIn4(Delegate_FadeCheck Receive_FadeCheck, Delegate_FadeInReceive Receive_FadeIn_Before_Check);
    Routine FadeOut3();
    Routine FadeIn3();
    Routine SlideToPlace();
    Routine SlideIn();
    Routine ZoomIn(float length);
    Routine ZoomOut();

    Phase phase = Phase::Fades;
    FadeLook coveredWith = FadeLook::Picture; // by the fade that has covered the screen last
    // On the way to another place of the map, the server waits for the message that the map is ready. It gets that once
    // the screen is covered or hidden; after GiveWay whoever loads the new map sends it.
    bool isServerWaiting = false;
    // --- What the fades were given to call, in this order
    Delegate_FadeOutReceive Receive_FadeOut_Before_Check; // once the screen is covered
    Delegate_FadeOutReceive Receive_FadeOut;              // then, once the map is ready, too
    Delegate_FadeInReceive Receive_FadeIn;                // once the screen is clear again
    float time = 0;                                       // how much of the running fade is done, from 0 to 1
    float usualView = 0, shownView = 0;
    RunningRoutine fade, videoCoroutine;
    bool _bVideoSkip = false; // the first film is over, or isn't wanted
};
