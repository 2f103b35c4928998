/*
 * Chooses a scenery and runs it from the intro to the moment the characters take over. GameStart
 * plays the intro on the first start and the loop otherwise, and a map inside the scenery gets the
 * same choice. The routine in _DelayLoopCo changes from intro to loop after a delay, so whatever
 * ends the intro early has to stop it. Enabled starts the sounds, and Step keeps their volumes and
 * the size of the layers up to date. ServerSelect makes the scenery leave and calls back after a
 * fixed time.
 */
#include "ui/login/LoginBgEffects.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ContentPack.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animator.h"
#include "game/StartMusic.h"
#include "game/rules/SoundChannels.h"
#include "ui/login/LoginBgMap.h"
#include "ui/login/LoginUIMnanger.h"

COMPONENT(LoginBgEffects, Component,
          FIELDS(_Animator, _IntroAniName, _LoopAniName, _StartAniTime, _ChangeLoopTime, _CharSelectInfoTime,
                 _SelectInfoBGM, _SkipCanvas, _FadeCon, _bFadeOnOff, _MainAudios, _fBgmVolume, _DoorAudios,
                 _fDoorVolume, _fFireSmallAudio, _fFireLargeAudio),
          ACTIONS(ClickSkip))
OPTIONAL(LoginBgEffects, _Animator) // a scenery that is a map has none
COMPONENT(LoginBGEffects, Component, FIELDS(Image_Title_Color), ACTIONS())

void LoginBgEffects::BeginAtOnce() {
    Turn = 0;
    HasIntro = false;
}
std::string LoginBgEffects::ChooseScenery(const std::string& names) {
    const List<std::string> all = Split(names, "|");
    if (Turn < 0) {
        // The stored number is this start's turn, and the following one is written back at once.
        // With three names and a stored 2, this start shows the last scenery and stores 0 for the
        // next. Later calls find Turn set and leave the storage alone.
        Turn = Preferences().GetInt("LoginBgTurn");
        Preferences().SetInt("LoginBgTurn", (Turn + 1) % all.Count());
    }
    // The remainder is taken here as well, because the list may have become shorter: a stored 2
    // with two names left gives the first. A negative number gives the first, too.
    return all[std::max(Turn, 0) % all.Count()];
}

List<Ref<AudioSource>> LoginBgEffects::Sounds() const {
    List<Ref<AudioSource>> sounds = _MainAudios;
    sounds.AddRange(_DoorAudios);
    for (const Ref<AudioSource>& fire : {_fFireSmallAudio, _fFireLargeAudio})
        if (fire) sounds.Add(fire);
    return sounds;
}

// Each sound has the same name as its clip.
void LoginBgEffects::Created() {
    for (const Ref<AudioSource>& sound : Sounds())
        if (!sound->Clip) sound->Clip = AudioClip::ForName(sound->Object().Name());
    if (_FadeCon) _FadeCon->SetActive(false);
}
void LoginBgEffects::Enabled() {
    // ServerSelect leaves the cover active and opaque, so it has to go when the scenery is shown
    // again.
    if (_FadeCon) _FadeCon->SetActive(false);
    VolumeUpdate();
    CoverScreen();
    for (const Ref<AudioSource>& sound : Sounds()) sound->Play();
}
void LoginBgEffects::Step() {
    VolumeUpdate();
    CoverScreen();
}

// The layers are wide enough for usual screens. On wider ones they are enlarged.
void LoginBgEffects::CoverScreen() {
    constexpr float Usual = 2560;
    if (!_Animator) return;
    // A width of 3200 gives a scale of 1.25, while 1920 would give 0.75 and is kept at 1, so the
    // layers never shrink.
    const float scale = std::max(Object().Rectangle()->Width() / Usual, 1.f);
    _Animator->Object().SetLocalScale({scale, scale, 1});
}

void LoginBgEffects::SetFireVolumes() {
    // The fires have no entry in the lists of full volumes. They get half the effects volume, for
    // example 0.4 at a setting of 0.8.
    float volume = Game().GetVolume(SoundChannels::Effects, SoundFrom::Field) * 0.5f;
    for (const Ref<AudioSource>& fire : {_fFireSmallAudio, _fFireLargeAudio})
        if (fire) fire->Volume = volume;
}

void LoginBgEffects::VolumeUpdate() {
    if (!GameMain::Instance) return;
    auto follow = [](const List<Ref<AudioSource>>& sounds, const List<Ref<AudioSource>>& levels, float volume) {
        // Sounds and levels belong together by index, and a sound without a partner keeps its
        // volume. A level of 0.5 with a setting of 0.6 gives 0.3. The level itself isn't changed,
        // so repeated calls don't add up.
        for (int i = 0; i < sounds.Count() && i < levels.Count(); ++i)
            if (sounds[i] && levels[i]) sounds[i]->Volume = levels[i]->Volume * volume;
    };
    follow(_MainAudios, _fBgmVolume, Game().GetVolume(SoundChannels::Music, SoundFrom::Field));
    follow(_DoorAudios, _fDoorVolume, Game().GetVolume(SoundChannels::Effects, SoundFrom::Field));
    SetFireVolumes();
}

float LoginBgEffects::GameStart(bool IsFirst) {
    SetFireVolumes();
    StartMusic::End();
    ShowPart(_SkipCanvas, false);
    if (IsFirst) OfferSkip();
    const float flight = StartMap(IsFirst);
    // The player waits for the longer of the two: an intro of 3 seconds and a flight of 5 give 5.
    // Without an animator only the flight counts.
    if (IsFirst && _Animator) return std::max(PlayIntro(), flight);
    if (_Animator) _Animator->Play(_LoopAniName);
    return flight;
}
float LoginBgEffects::StartMap(bool flies) {
    const Ref<LoginBgMap> map = Object().GetComponentInChildren<LoginBgMap>(true);
    return map ? map->GameStart(flies) : 0;
}
void LoginBgEffects::ComeBack() {
    ShowPart(_SkipCanvas, false);
    StartMap(false); // while the scenery was hidden, its map had no control of the camera
}
void LoginBgEffects::OfferSkip() {
    constexpr int Seen = 2;
    // This is read before it is written. At the first intro the value isn't 2 yet and the button
    // stays hidden; from the next one on it shows.
    ShowPart(_SkipCanvas, Preferences().GetInt("FirstTake") == Seen);
    Preferences().SetInt("FirstTake", Seen);
}
float LoginBgEffects::PlayIntro() {
    Stop(_DelayLoopCo);
    Start(_DelayLoopCo, ChangeToLoop());
    _Animator->Play(_IntroAniName);
    // This is separate from _ChangeLoopTime: the sign-in may begin before or after the loop does.
    return _StartAniTime;
}

Routine LoginBgEffects::ChangeToLoop() {
    if (_ChangeLoopTime > 0) co_await Seconds(_ChangeLoopTime);
    if (_Animator) _Animator->Play(_LoopAniName);
    if (_SkipCanvas) _SkipCanvas->SetActive(false);
}

void LoginBgEffects::ClickSkip() {
    // Otherwise the routine would start the loop animation again some time after the skip.
    Stop(_DelayLoopCo);
    if (_SkipCanvas) _SkipCanvas->SetActive(false);
    LoginUIMnanger::instance->SignInAfterIntro();
}

void LoginBgEffects::ServerSelect(Dele_CharSelectInfo dele) {
    if (!_SelectInfoBGM.empty()) Game().BGMProcess(_SelectInfoBGM, GameSounds::Faded);
    SetFireVolumes();
    // The timer runs as long as the fade below, so the callback comes about when the cover has
    // become opaque.
    Start(CallBack(std::move(dele)));
    if (_bFadeOnOff) {
        if (_FadeCon) _FadeCon->SetActive(true);
        if (const Ref<Image> cover = _FadeCon ? _FadeCon->GetComponent<Image>() : nullptr) {
            cover->SetAlpha(0);
            Tween::Fade(cover, 1, _CharSelectInfoTime);
        }
    } else if (_Animator)
        _Animator->Play("End");
    // A change to the loop that is still pending would replace the "End" animation.
    Stop(_DelayLoopCo);
}
Routine LoginBgEffects::CallBack(Dele_CharSelectInfo dele) {
    co_await Seconds(_CharSelectInfoTime);
    if (dele) dele();
}
