// The animated scenery behind title, server list and character screens.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Animator;
class AudioSource;

// Tells that the scenery has made room for the characters.
using Dele_CharSelectInfo = std::function<void(bool bDelay)>;

class LoginBgEffects : public Component {
public:
    // The define table may name several sceneries, parted by "|": each start of the client shows the next one, with its
    // intro, and a later sign-out the same one without. Scripts begin at once with the first.
    static void BeginAtOnce();   // for them
    static inline int Turn = -1; // none chosen yet
    static inline bool HasIntro = true;
    static std::string ChooseScenery(const std::string& names);

    void VolumeUpdate(); // as the settings say
    // Starts the scenery. Returns the seconds until the sign-in may begin; only the first start has an intro.
    float GameStart(bool IsFirst);
    // A server is chosen: leaves the view, then calls back.
    void ServerSelect(Dele_CharSelectInfo dele);
    void ClickSkip();

    Ref<Animator> _Animator;
    std::string _IntroAniName = "Intro", _LoopAniName = "Loop";
    float _StartAniTime = 0, _ChangeLoopTime = 0; // of the intro, and until the loop takes its place
    float _CharSelectInfoTime = 0;                // from the choice of a server to the call back
    std::string _SelectInfoBGM;
    Ref<SceneObject> _SkipCanvas, _FadeCon;
    bool _bFadeOnOff = true; // leaves by a fade, otherwise by its last animation
    // Each sound has one beside it that holds its full volume.
    List<Ref<AudioSource>> _MainAudios, _fBgmVolume, _DoorAudios, _fDoorVolume;
    Ref<AudioSource> _fFireSmallAudio, _fFireLargeAudio;

protected:
    void Created() override;
    void Enabled() override;
    void Step() override;

private:
    List<Ref<AudioSource>> Sounds() const; // all that are heard by themselves
    void SetFireVolumes();
    void CoverScreen();
    void OfferSkip();  // to who has seen the intro once
    float PlayIntro(); // its length
    Routine ChangeToLoop();
    Routine CallBack(Dele_CharSelectInfo dele);
    RunningRoutine _DelayLoopCo;
};

// Another class, in spite of its name: the colour that a scenery gives to the title above it.
class LoginBGEffects : public Component {
public:
    Color Image_Title_Color;

    LoginBGEffects() : Component(Steps::None) {}
};
