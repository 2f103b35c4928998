// Music, voices, the sounds of the field, and how loud each is.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"
#include "engine/Routine.h"
#include "game/rules/SoundChannels.h"

class Object_SoundPlay;
struct AudioClip;
struct PlaySoundEffectData;
enum class CharacterType : int32_t;
enum class SoundPlayType : int32_t;

// Whose sound an effect is, which decides how loud it is.
enum class LoudAs : int32_t {
    WhoIsThere,   // that of the character at its place
    OtherPlayers, // that of a fight in which the own character has no part
    AllElse,      // such as the menu, what he picks up and blows that he takes: as loud as other players
    Alarms
};
enum class SoundFrom : int32_t { Window, Field }; // while a window is open, sounds of the field and music are softer

class GameSounds {
public:
    // --- Volume (GameSounds_Volume.cpp). Each of the SoundChannels has its own
    void SetVolume();                            // takes over the volumes from the settings
    void VolumeUpdate();                         // sets the volume of the running music
    float MusicVolume();                         // the player's setting, made softer than the effects
    static constexpr float BehindEffects = 0.5f; // how loud music is beside effects of the same setting
    // The player's last setting on this device, 0 to 1, also before the game has begun; empty on a new device.
    static std::optional<float> KeptMusicVolume();
    float GetVolume(SoundChannels::Channel channel, SoundFrom from);
    CharacterType GetCharacterTypeFromPosition(const Vector3& position);
    // How loud characters of this kind are. The steps and the fights of other players pass here.
    float GetVolumeByCharacterType(CharacterType characterType, SoundFrom from);
    // Decides whether the field and its music are softer now, and follows that. It is asked in every frame, so whatever
    // else shall soften them only has to be named there.
    void SoftenField();
    // Tells it that a full window opens or closes. A show in one, such as a draw, calls it with false when it begins,
    // and with true at its end.
    void UIOpenSoundControl(bool bOpen);
    Routine SoundVolumeControlCo(bool bOpen);

    // --- Effects; with SoundDelay after so many seconds
    void SoundEffect(const std::string& clipName, const Vector3& targetPos, LoudAs whose, SoundFrom from,
                     float SoundDelay = 0);
    void SoundEffect(const std::string& clipName, SoundFrom from = SoundFrom::Window); // at the own character
    void SoundEffect_Deley(const std::string& clipName, float fDeley);        // for windows: after so many seconds
    std::shared_ptr<AudioClip> Return_AudioClip(const std::string& clipName); // null if the clip isn't on this device

    // --- Music
    static constexpr bool Faded = false, AtOnce = true; // for bQuick: how it changes
    void BGMProcess(const std::string& clipName, bool bQuick);
    void StopBGM();

    // --- Voices, one at a time
    void PlayVoice(const std::string& clip);
    void StropVoice();
    void PlayVoice_Alarm(const std::string& clip); // does nothing while another voice speaks

    List<Ref<Object_SoundPlay>> _ObjectSoundList; // sound-playing map objects whose volume follows the settings
    List<PlaySoundEffectData> List_SoundReady;    // sound effects waiting for their delay
    RunningRoutine _Ie_SoundEffect_Delay;
    RunningRoutine BGMCoroutine;          // the running music routine
    RunningRoutine _SoundVolumeControlCo; // running while a window opens or closes
    std::string wantedBGM;                // the name of the music that is being fetched
    // What the player has set for each of the SoundChannels, 0 to 1.
    Array<float, SoundChannels::Count> fSettingsVolume;
    float tempVolume = 0.3f;  // all volumes are multiplied by this while the field is softer
    float fUIOpenVoulume = 1; // the present factor: tempVolume or 1

private:
    bool isBehindWindow = false;
    Routine PlayWhenDue(); // effects whose delay is over

    // --- The steps of music
    void BGMSetting(const std::shared_ptr<AudioClip>& clip, bool bQuick);
    // Fetches the music, then plays it if it is still wanted.
    Routine LoadBGMClipDataFromBundle(int bundleVer, std::string clip);
    Routine VolumeOut(std::shared_ptr<AudioClip> audoiClip);
    Routine PlayBGM(std::shared_ptr<AudioClip> audoiClip);

    // --- Effects and voices that the sound pack lacks. Each may have a pack of its own, which is fetched when it is
    // first needed
    void AudioProcess(const std::string& clipName, SoundPlayType _Type); // plays it, as soon as it is there
    void AudioDicUpdate(const std::string& AudioClip);
    Routine LoadAudioClipDataFromBundle(int bundleVer, std::string clip, SoundPlayType _Type);
    void AudioSetting(const std::shared_ptr<AudioClip>& clip, SoundPlayType _Type); // plays it now
};
