// Music, voices, the sounds of the field, and how loud each is.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"

class Object_SoundPlay;
struct AudioClip;
struct PlaySoundEffectData;
enum class CharacterType : int32_t;
enum class SettingBit_Environment : int32_t;
enum class SettingBit_Environment_2 : int32_t;
enum class SoundPlayType : int32_t;

enum class LoudAs : int32_t { WhoIsThere, OtherPlayers, Alarms }; // whose volume an effect has: who stands at its place
enum class SoundFrom : int32_t { Window, Field };                 // while a window is open the field is softer

class GameSounds {
public:
    // --- How loud (GameSounds_Volume.cpp). Music, effects, alarms and the effects of other players have a volume each
    void SetVolume();    // the settings have come or changed
    void VolumeUpdate(); // of the music
    float MusicVolume(); // as the player has set it, but always behind the effects
    // As the player last had it on this device, 0 to 1, also before there is a game; none for a new one.
    static std::optional<float> KeptMusicVolume();
    // While a window is open all but its own sounds (bUIVolume) are softer.
    float GetVolume(SettingBit_Environment type, bool bUIVolume);
    float GetVolume(SettingBit_Environment_2 type, bool bUIVolume);
    CharacterType GetCharacterTypeFromPosition(const Vector3& position);
    float GetVolumeByCharacterType(CharacterType characterType, bool bUIVolume);
    void UIOpenSoundControl(bool bOpen); // a window opens or closes
    Routine SoundVolumeControlCo(bool bOpen);

    // --- Effects, at once or after some seconds
    void SoundEffect(const std::string& clipName, const Vector3& targetPos, LoudAs whose, SoundFrom from,
                     float SoundDelay = 0);
    void SoundEffect(const std::string& clipName, float SoundDelay);                   // of a window, at the camera
    void SoundEffect(const std::string& clipName, SoundFrom from = SoundFrom::Window); // at the own character
    Routine PlayWhenDue();
    std::shared_ptr<AudioClip> Return_AudioClip(const std::string& clipName); // none for one that isn't here

    // --- Music: BGMProcess and StopBGM, the others are their steps. One follows the other softly, or at once if quick
    void BGMProcess(const std::string& clipName, bool bQuick);
    void BGMSetting(const std::shared_ptr<AudioClip>& clip, bool bQuick);
    Routine LoadBGMClipDataFromBundle(int bundleVer, std::string clip); // then plays it, if it is still wanted
    void StopBGM();
    Routine VolumeOut(std::shared_ptr<AudioClip> audoiClip);
    Routine PlayBGM(std::shared_ptr<AudioClip> audoiClip);

    // --- Voices, one at a time
    void PlayVoice(const std::string& clip);
    void StropVoice();
    void PlayVoice_Alarm(const std::string& clip); // not while another one speaks

    // --- Clips that are fetched when they are first asked for
    void AudioProcess(const std::string& clipName, SoundPlayType _Type);
    Routine LoadAudioClipDataFromBundle(int bundleVer, std::string clip, SoundPlayType _Type); // then plays it
    void AudioDicUpdate(const std::string& AudioClip);
    void AudioSetting(const std::string& clip, SoundPlayType _Type);

    List<Ref<Object_SoundPlay>> _ObjectSoundList; // sound-playing map objects whose volume follows the settings
    List<PlaySoundEffectData> List_SoundReady;    // sound effects waiting for their delay
    RunningRoutine _Ie_SoundEffect_Delay;
    int iAudioDic_MaxCount = 0;           // most cached audio clips
    RunningRoutine BGMCoroutine;          // the running music routine
    RunningRoutine _SoundVolumeControlCo; // the running routine that lowers the volume while a window opens
    std::string wantedBGM;                // music that is being fetched
    // While music comes or goes: how loud it is and will be, in how many seconds, and which part of them has passed.
    float Volume = 0, targetVolume = 0, VolumeTime = 1, time = 0;
    Array<float, 4> fSettingsVolume; // of music, effects, alarms and the effects of others, 0 to 1
    float tempVolume = 0.3f;         // the part that is left of them while a window is open
    float fUIOpenVoulume = 1;        // the part that is left now
};
