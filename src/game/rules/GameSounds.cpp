// The sounds of the game: effects, music and voices.
#include "game/rules/GameSounds.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ContentPack.h"
#include "engine/PackCache.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/world/Camera.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/StartMusic.h"
#include "game/records/Sounds.h"
#include "game/rules/SoundChannels.h"
#include "map/SoundEffectPool.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Stands in for the place of a sound that has none of its own. Without a camera it is the origin.
Vector3 CameraPlace() {
    Ref<Camera> camera = Camera::Main();
    return camera ? camera->Object().Position() : Vector3::Zero;
}
std::shared_ptr<AudioClip> FromPack(const std::string& name) {
    const auto& pack = DataHolder::Instance().AssetBundle_Audio;
    return pack && !name.empty() ? pack->Load<AudioClip>(name) : nullptr;
}
void PlayOn(const Ref<AudioSource>& source, const std::shared_ptr<AudioClip>& clip, float volume) {
    source->Clip = clip;
    source->Volume = volume;
    source->Play();
}
// Both checks are needed: a source that was stopped can still hold its last clip. The names are
// compared exactly, including upper and lower case.
bool Plays(const Ref<AudioSource>& source, const std::string& name) {
    return source->IsPlaying() && source->Clip && source->Clip->Name == name;
}

// --- Clips that the sound pack lacks may have a pack of their own, which is fetched when they are first wanted

// Whether a clip's pack is to be fetched now: nobody has asked for it yet.
bool IsFirstRequest(const std::string& name) {
    // The name stays here while the clip is fetched and after it has come, which keeps a second
    // fetch from starting. FetchMark and AudioDicUpdate take it out again.
    auto& asked = DataHolder::Instance().m_dicHold_AudioClip_CoolTime;
    if (asked.Contains(name)) return false;
    asked.Add(name, true);
    return true;
}
// Belongs to the routine that fetches a clip. If that ends early, the clip can be asked for again.
struct FetchMark {
    std::string Name;
    // True from the start, so that a routine that is stopped while it waits gives the name free.
    // Once the request is done, FetchClip decides anew.
    bool MayAskAgain = true;
    ~FetchMark() {
        if (MayAskAgain) DataHolder::Instance().m_dicHold_AudioClip_CoolTime.Remove(Name);
    }
};
// After a failed connection, music can be asked for again. Effects can't, or each blow would do so.
enum class Fetched { Music, Effect };
using TakeClip = std::function<void(const std::shared_ptr<AudioClip>&)>;
// Fetches the pack named like the clip, and hands the clip to take if it is there. The caller must
// have passed IsFirstRequest before, since the mark removes the name that was entered there.
Routine FetchClip(int version, std::string clip, Fetched what, TakeClip take) {
    FetchMark mark{clip};
    const std::shared_ptr<PackRequest> request = PackCache::Fetch(Client().GetBundleURL(), clip, version);
    co_await Done(request);
    // A clip that came, or a pack without this clip, leaves the name marked. Only music whose
    // request has failed may be tried again.
    mark.MayAskAgain = what == Fetched::Music && request->HasFailed();
    const std::shared_ptr<AudioClip> found = request->Pack() ? request->Pack()->Load<AudioClip>(clip) : nullptr;
    if (!found) {
        Log::Info("There is no sound {}: {}", clip, request->Error());
        co_return;
    }
    // The version is noted only when the clip was really found in the pack.
    Preferences().SetInt(clip, version);
    take(found);
}
} // namespace

// --- Effects

std::shared_ptr<AudioClip> GameSounds::Return_AudioClip(const std::string& clipName) {
    // Clips from the sound pack are kept after the first use. A missing one isn't noted, so the
    // pack is searched again each time. The same dictionary also holds fetched music, under names
    // in lower case.
    if (clipName.empty()) {
        Log::Info("clipName Is Empty");
        return nullptr;
    }
    auto& held = DataHolder::Instance().m_dicHold_AudioClip;
    if (const auto* clip = held.Find(clipName)) return *clip;
    std::shared_ptr<AudioClip> clip = FromPack(clipName);
    if (clip) held.Add(clipName, clip);
    return clip;
}

static float VolumeOf(GameSounds& sounds, const Vector3& place, LoudAs whose, SoundFrom from) {
    switch (whose) {
    case LoudAs::WhoIsThere: return sounds.GetVolumeByCharacterType(sounds.GetCharacterTypeFromPosition(place), from);
    case LoudAs::OtherPlayers: return sounds.GetVolumeByCharacterType(CharacterType::PC, from);
    case LoudAs::AllElse: return sounds.GetVolume(SoundChannels::Others, from);
    case LoudAs::Alarms: return sounds.GetVolume(SoundChannels::Alarms, from);
    }
    return 0;
}

// A sound with a delay is put on the list, and PlayWhenDue later sends it through here again.
// Whether sounds are switched on is therefore decided when it is due, not when it is ordered.
void GameSounds::SoundEffect(const std::string& clipName, const Vector3& targetPos, LoudAs whose, SoundFrom from,
                             float SoundDelay) {
    if (clipName.empty()) return;
    if (SoundDelay != 0) {
        List_SoundReady.Add({clipName, Clock::RealTime() + SoundDelay, targetPos, whose, from});
        // One routine serves all waiting sounds, so it is started only if it isn't running.
        if (!_Ie_SoundEffect_Delay.IsRunning()) Game().Start(_Ie_SoundEffect_Delay, PlayWhenDue());
        return;
    }
    if (!Game().gameOption->bSFX) {
        Log::Info("gameOption.bSFX is False");
        return;
    }
    std::shared_ptr<AudioClip> clip = Return_AudioClip(clipName);
    // The clip isn't in the sound pack, so its own pack is tried. Place and kind of speaker aren't
    // passed on: such a sound is played with the volume that AudioSetting chooses.
    if (!clip) return AudioProcess(clipName, SoundPlayType::Basic);
    const float volume = VolumeOf(*this, targetPos, whose, from);
    if (SoundEffectPool::instance)
        SoundEffectPool::instance->PlaySoundClip(clip, targetPos, volume);
    else
        Audio::PlayOnce(clip, volume);
}

// The place is that of the camera at the moment of the call, not at the time when the sound is
// due.
void GameSounds::SoundEffect_Deley(const std::string& clipName, float fDeley) {
    SoundEffect(clipName, CameraPlace(), LoudAs::WhoIsThere, SoundFrom::Window, fDeley);
}

void GameSounds::SoundEffect(const std::string& clipName, SoundFrom from) {
    Ref<PC> me = OwnCharacter();
    SoundEffect(clipName, me ? me->Object().Position() : CameraPlace(), LoudAs::WhoIsThere, from);
}

// Runs while sounds are waiting and looks at them once a frame. A sound ordered at 10 s with a
// delay of 0.5 s gets the time 10.5, and is played in the first frame at or after it.
Routine GameSounds::PlayWhenDue() {
    while (!List_SoundReady.Empty()) {
        // The due sounds are gathered first, because removing them, or a sound that orders
        // another, would change the list during the walk through it.
        List<PlaySoundEffectData> due;
        for (const PlaySoundEffectData& sound : List_SoundReady)
            if (sound.PlayTiming <= Clock::RealTime()) due.Add(sound);
        for (const PlaySoundEffectData& sound : due) {
            List_SoundReady.Remove(sound);
            SoundEffect(sound.clipName, sound.targetPos, sound.Whose, sound.From);
        }
        co_await EndOfFrame();
    }
}

// --- Music

void GameSounds::StopBGM() {
    // Music that is still being fetched compares itself with this name when it comes. Cleared, it
    // keeps that music from starting after the stop.
    wantedBGM.clear();
    // A running fade would otherwise go on setting the volume, or begin the next piece after its
    // pause.
    Game().Stop(BGMCoroutine);
    if (!Game().audioSource) return;
    Game().audioSource->Stop();
    Game().audioSource->Clip = nullptr;
}
// Music from the sound pack, or from a pack that was fetched before; null if there is none.
static std::shared_ptr<AudioClip> MusicNamed(const std::string& clipName) {
    if (std::shared_ptr<AudioClip> clip = FromPack(clipName)) return clip;
    // Fetched music is kept in lower case, while the sound pack is asked for the name as it was
    // given.
    const auto* fetched = DataHolder::Instance().m_dicHold_AudioClip.Find(ToLower(clipName));
    return fetched ? *fetched : nullptr;
}
// Music at hand is played at once or faded in. Otherwise the old piece stops, the name is
// remembered in wantedBGM, and the clip is fetched. Asking for the piece that already plays
// doesn't begin it anew.
void GameSounds::BGMProcess(const std::string& clipName, bool bQuick) {
    if (!Game().gameOption->bBGM || !Game().audioSource) return;
    if (Plays(Game().audioSource, clipName)) {
        if (!BGMCoroutine.IsRunning()) return;
        Game().Stop(BGMCoroutine); // the music may just be fading out for another piece
        // PlayBGM finds the piece playing and raises it from its present volume, without a pause
        // or a new start.
        Game().Start(BGMCoroutine, PlayBGM(Game().audioSource->Clip));
        return;
    }
    const std::shared_ptr<AudioClip> clip = MusicNamed(clipName);
    const std::string name = ToLower(clipName);
    // Only the last wish counts. If A, then B, then A is asked for while both are being fetched, A
    // plays when it comes, and B is merely kept.
    wantedBGM = clip ? "" : name;
    if (clip) StartMusic::End();
    BGMSetting(clip, bQuick);
    // Music that isn't in the sound pack has a pack of its own, which is fetched now. If there is no such pack, there
    // is no music.
    if (clip || name.empty() || Client().EditorDataType != enum_EditorDataType::웹다운로드_번들) return;
    // If the fetch is already under way, nothing more is needed: wantedBGM has just been set, and
    // the music starts when it arrives.
    if (IsFirstRequest(name)) Game().Start(LoadBGMClipDataFromBundle(Preferences().GetInt("bgm_version"), name));
}
// This isn't a routine itself but hands on that of FetchClip. Its parameters are gone when the
// clip comes, so the function that takes the clip has its own copy of the name.
Routine GameSounds::LoadBGMClipDataFromBundle(int bundleVer, std::string clip) {
    return FetchClip(bundleVer, clip, Fetched::Music, [this, clip](const std::shared_ptr<AudioClip>& found) {
        // Kept even if another piece is wanted by now, so that MusicNamed finds it the next time.
        DataHolder::Instance().m_dicHold_AudioClip.Set(clip, found);
        if (wantedBGM != clip) return; // meanwhile another piece is wanted
        StartMusic::End();
        BGMSetting(found, false);
    });
}
void GameSounds::BGMSetting(const std::shared_ptr<AudioClip>& clip, bool bQuick) {
    if (!Game().audioSource) return;
    // Only one routine may set the volume at a time, so the old fade ends before anything else
    // begins.
    Game().Stop(BGMCoroutine);
    if (!clip) return Game().audioSource->Stop();
    if (!bQuick) {
        Game().Start(BGMCoroutine, VolumeOut(clip));
        return;
    }
    Game().audioSource->Stop();
    PlayOn(Game().audioSource, clip, MusicVolume());
}
static constexpr float VolumeTime = 1; // seconds, for each direction
// Lowers the present volume to 0 within a second, then passes on to PlayBGM. From 0.8, after a
// quarter of a second, it is 0.8 * 0.75 = 0.6. If the volume is 0 already, there is no wait.
Routine GameSounds::VolumeOut(std::shared_ptr<AudioClip> audoiClip) {
    const float from = Game().audioSource->Volume;
    float left = from > 0 ? VolumeTime : 0;
    while (left > 0) {
        left -= Clock::FrameTime();
        // Computed from the volume at the start, so it falls evenly. The clamp keeps a long last
        // frame from making it negative.
        Game().audioSource->Volume = from * Clamp01(left / VolumeTime);
        co_await NextFrame();
    }
    // Started under the same handle, so whoever stops BGMCoroutine now stops the rise as well.
    Game().Start(BGMCoroutine, PlayBGM(audoiClip));
}
Routine GameSounds::PlayBGM(std::shared_ptr<AudioClip> audoiClip) {
    if (!Plays(Game().audioSource, audoiClip->Name)) {
        Game().audioSource->Stop();
        co_await Seconds(0.5f); // a moment of silence between two pieces
        Game().audioSource->Loop = true;
        PlayOn(Game().audioSource, audoiClip, 0);
    }
    // 0 for a new piece. For one whose fade was broken off, the rise goes on from where it was.
    float volume = Game().audioSource->Volume, targetVolume = 0;
    do {
        targetVolume = MusicVolume(); // the player can change it while the music rises
        // The full rise takes a second whatever the target: for 0.5 and frames of 0.02 s, each
        // step is 0.01. If the player lowers the volume below the present one, it drops there at
        // once and the loop ends.
        volume = std::min(volume + targetVolume * Clock::FrameTime() / VolumeTime, targetVolume);
        Game().audioSource->Volume = volume;
        co_await NextFrame();
    } while (volume < targetVolume);
}

// --- Voices

// They have the volume of alarms.
static float VolumeOfVoices(SoundFrom from) {
    return Game().GetVolume(SoundChannels::Alarms, from);
}
void GameSounds::PlayVoice(const std::string& clip) {
    if (!Game().gameOption->bSFX || !Game().voiceAudioSource) return;
    std::shared_ptr<AudioClip> voice = FromPack(clip);
    // The old voice falls silent even if the new one has yet to be fetched.
    Game().voiceAudioSource->Stop();
    if (voice)
        PlayOn(Game().voiceAudioSource, voice, VolumeOfVoices(SoundFrom::Window));
    else
        AudioProcess(clip, SoundPlayType::Voice);
}
void GameSounds::StropVoice() {
    if (!Game().voiceAudioSource || !Game().voiceAudioSource->IsPlaying()) return;
    Game().voiceAudioSource->Stop();
    Game().voiceAudioSource->Clip = nullptr;
}
// An alarm never interrupts: while any voice speaks, it is dropped, not put off.
void GameSounds::PlayVoice_Alarm(const std::string& clip) {
    if (!Game().gameOption->bSFX || !Game().voiceAudioSource || Game().voiceAudioSource->IsPlaying()) return;
    if (std::shared_ptr<AudioClip> voice = FromPack(clip))
        PlayOn(Game().voiceAudioSource, voice, VolumeOfVoices(SoundFrom::Field));
    else
        AudioProcess(clip, SoundPlayType::Voice_Alarm);
}

// --- Effects and voices that have a pack of their own

void GameSounds::AudioProcess(const std::string& clipName, SoundPlayType _Type) {
    // Packs for single clips are only fetched with this kind of data. With others, a missing sound
    // stays silent.
    if (clipName.empty() || Client().EditorDataType != enum_EditorDataType::웹다운로드_번들) return;
    const std::string name = ToLower(clipName);
    // Comes before the search, since it may drop clips: a pointer found earlier could point to one
    // of them. It also makes room for a clip that is about to be fetched.
    AudioDicUpdate(name);
    if (const AudioData* held = DataHolder::Instance().m_dicHold_AudioClip_Bundle.Find(name))
        AudioSetting(held->audioClip, _Type);
    else if (IsFirstRequest(name))
        Game().Start(LoadAudioClipDataFromBundle(Preferences().GetInt("audio_version"), name, _Type));
}
// The clip is played in the way of the first request. Calls for the same clip that come while it
// is being fetched play nothing.
Routine GameSounds::LoadAudioClipDataFromBundle(int bundleVer, std::string clip, SoundPlayType _Type) {
    return FetchClip(bundleVer, clip, Fetched::Effect, [this, clip, _Type](const std::shared_ptr<AudioClip>& found) {
        DataHolder::Instance().m_dicHold_AudioClip_Bundle.Set(clip, {found, Clock::RealTime()});
        AudioSetting(found, _Type);
    });
}
void GameSounds::AudioSetting(const std::shared_ptr<AudioClip>& clip, SoundPlayType _Type) {
    if (!Game().gameOption->bSFX) return; // the player may have switched sounds off while the clip was being fetched
    const Ref<AudioSource>& voice = Game().voiceAudioSource;
    const float volume = GetVolume(SoundChannels::Effects, SoundFrom::Field);
    switch (_Type) {
    case SoundPlayType::Voice: voice->Stop(); return PlayOn(voice, clip, volume); // as loud as an effect
    case SoundPlayType::Voice_Alarm:
        // Checked again here, because another voice may have begun during the fetch.
        if (!voice->IsPlaying()) PlayOn(voice, clip, VolumeOfVoices(SoundFrom::Field));
        return;
    default: return Audio::PlayOnce(clip, volume);
    }
}
// Notes when a clip was last used. If there are too many clips, those that weren't used for the longest time are
// dropped.
void GameSounds::AudioDicUpdate(const std::string& AudioClip) {
    DataHolder& data = DataHolder::Instance();
    auto& clips = data.m_dicHold_AudioClip_Bundle;
    if (AudioData* held = clips.Find(AudioClip)) {
        held->useTime = Clock::RealTime();
        return;
    }
    // 100 if the table has no number. At least 1, so that a 0 there can't keep the store empty.
    const int iAudioDic_MaxCount =
        std::max(TextDataHolder::GetTextData_Define().Number("AudioBundle_MaxCount", 100), 1);
    if (clips.Count() < iAudioDic_MaxCount) return;
    List<std::string> names = clips.Keys();
    // The longest unused come first.
    names.Sort([&](const std::string& a, const std::string& b) { return clips[a].useTime < clips[b].useTime; });
    // At least one clip goes before the count is looked at. With a limit of 100 and 100 clips
    // held, the oldest is dropped, and the 99 left have room for the new one.
    for (const std::string& name : names) {
        clips.Remove(name);
        // Without this, IsFirstRequest would still know the name, and the dropped clip could not
        // be fetched again.
        data.m_dicHold_AudioClip_CoolTime.Remove(name);
        if (clips.Count() <= iAudioDic_MaxCount) break;
    }
}
