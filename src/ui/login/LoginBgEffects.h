// The animated scenery behind the title, the list of servers and the characters.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class AudioSource;

// Called when the scenery has made room for the characters.
using Dele_CharSelectInfo = std::function<void()>;

class LoginBgEffects : public Component {
public:
    // Returns the name of the scenery to show. `names` comes from the define table and can hold several ones, separated
    // by "|". Each start of the client shows the next one with its intro. After a sign-out the same one is shown again,
    // without the intro. Scripts always get the first one, without the intro.
    static std::string ChooseScenery(const std::string& names);
    static void BeginAtOnce();          // called for scripts
    static inline int Turn = -1;        // the number of the scenery that this start shows; -1 before it is chosen
    static inline bool HasIntro = true; // until the intro has begun, or isn't wanted any more

    void VolumeUpdate(); // sets the volumes to those of the settings
    // Starts the scenery. Returns the seconds until the player can sign in: 0, unless this is the first start, with the
    // intro.
    float GameStart(bool IsFirst);
    void ComeBack(); // called when the scenery is shown again
    // Called when a server is chosen: the scenery leaves the view, then `dele` is called.
    void ServerSelect(Dele_CharSelectInfo dele);
    void ClickSkip();

    Ref<Animator> _Animator;
    std::string _IntroAniName = "Intro", _LoopAniName = "Loop";
    float _StartAniTime = 0, _ChangeLoopTime = 0; // seconds that the intro takes, and seconds until the loop follows it
    float _CharSelectInfoTime = 0;                // seconds from the choice of a server until `dele` is called
    std::string _SelectInfoBGM;                   // the music from the choice of a server on; empty: it stays as it is
    Ref<SceneObject> _SkipCanvas, _FadeCon;       // the button that skips the intro; what covers the leaving scenery
    bool _bFadeOnOff = true; // true: the scenery leaves with a fade; false: with its animation "End"
    // The second and the fourth list hold the full volume of each sound in the list before them.
    List<Ref<AudioSource>> _MainAudios, _fBgmVolume, _DoorAudios, _fDoorVolume;
    Ref<AudioSource> _fFireSmallAudio, _fFireLargeAudio;

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    List<Ref<AudioSource>> Sounds() const; // all sounds that can be heard
    void SetFireVolumes();
    void CoverScreen();
    void OfferSkip();  // shows the button that skips the intro, if the player has seen it before
    float PlayIntro(); // returns its length in seconds
    // A scenery can show a map: the camera flies over it as the intro, or is already where the flight ends. Returns how
    // many seconds the flight takes.
    float StartMap(bool flies);
    Routine ChangeToLoop();
    Routine CallBack(Dele_CharSelectInfo dele);
    RunningRoutine _DelayLoopCo;
};

// Not the class above, which has a small g in its name. This one holds the colour that a scenery gives to the title.
class LoginBGEffects : public Component {
public:
    Color Image_Title_Color;

    LoginBGEffects() : Component(Steps::None) {}
};
