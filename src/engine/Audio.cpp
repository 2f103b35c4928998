#include "engine/Audio.h"

#include "engine/App.h"
#include "engine/Art.h"
#include "engine/Assets.h"
#include "engine/Background.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/world/Camera.h"

#include <atomic>

#include <SDL.h>
#include <SDL_mixer.h>
#include <malloc.h>

COMPONENT(AudioSource, Component, FIELDS(Clip, Volume, Loop, PlayWhenShown, Range), ACTIONS(Play, Stop))

Handlers<const AudioClip&, float> Audio::Played;

namespace {
bool isPaused = false;
double pausedSince = 0; // game time at which the present pause began
double pausedLong = 0;  // seconds of all earlier pauses

// Game time in seconds, without the time for which all sound was paused.
double SoundTime() {
    return (isPaused ? pausedSince : Clock::ExactGameTime()) - pausedLong;
}
} // namespace

// A clip that is decoded for the sound device. Decoding takes long, so a background thread does it when the clip is
// first heard.
struct DecodedClip {
    Mix_Chunk* Chunk = nullptr;
    std::shared_ptr<BackgroundWork> Work;
    size_t Bytes = 0; // set once Work is done
    static inline std::atomic<size_t> BytesOfAll = 0;
    ~DecodedClip() {
        if (!Chunk) return;
        BytesOfAll -= Bytes;
        if (Mix_QuerySpec(nullptr, nullptr, nullptr)) {
            Mix_FreeChunk(Chunk);
        } else { // the mixer must not be called after its device was closed
            SDL_free(Chunk->abuf);
            SDL_free(Chunk);
        }
    }
    // Shrinks the buffer to the sound: the mixer leaves it several times as large, as it needed that room while
    // decoding.
    void Take(Mix_Chunk* chunk) {
        Chunk = chunk;
        if (void* const fitting = SDL_realloc(chunk->abuf, std::max(chunk->alen, 1u)))
            chunk->abuf = static_cast<Uint8*>(fitting);
        Bytes = malloc_usable_size(chunk->abuf);
        BytesOfAll += Bytes;
    }
    void Decode(const AudioClip& clip) {
        const std::string made = clip.IsMade ? Art::Used().Sound(clip.Name) : "";
        const std::string& sound = clip.IsMade ? made : clip.Sound;
        if (sound.empty()) return; // silence
        SDL_RWops* data = SDL_RWFromConstMem(sound.data(), static_cast<int>(sound.size()));
        Mix_Chunk* const chunk = Mix_LoadWAV_RW(data, 0);
        SDL_RWclose(data);
        if (chunk)
            Take(chunk);
        else
            Log::Warning("The sound {} can't be read: {}", clip.Name, Mix_GetError());
        SDL_TLSCleanup(); // frees the error text that SDL keeps for this thread
    }
    static std::shared_ptr<DecodedClip> Of(const std::shared_ptr<AudioClip>& clip) {
        std::shared_ptr<DecodedClip> decoded = clip->Decoded.lock();
        if (decoded) return decoded;
        decoded = std::make_shared<DecodedClip>();
        clip->Decoded = decoded;
        decoded->Work = RunLongInBackground([clip, decoded] { decoded->Decode(*clip); });
        return decoded;
    }
};

// Plays the audio sources on the sound device. In each frame it copies their state to the device's channels.
class AudioDevice {
public:
    static AudioDevice& Get() {
        static AudioDevice device;
        return device;
    }
    bool Open() {
        constexpr int SamplesPerSecond = 44100, Stereo = 2, SamplesAtOnce = 1024;
        if (isOpen) return true;
        if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0) return false;
        Mix_Init(MIX_INIT_OGG);
        if (Mix_OpenAudio(SamplesPerSecond, MIX_DEFAULT_FORMAT, Stereo, SamplesAtOnce) != 0) {
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
            return false;
        }
        Mix_AllocateChannels(Channels);
        isOpen = true;
        frameToken = App::OnAnimation.Add([this] { Update(); });
        return true;
    }
    void Close() {
        if (!isOpen) return;
        isOpen = false;
        App::OnAnimation.Remove(frameToken);
        voices.clear();
        lately.clear();
        Mix_CloseAudio();
        Mix_Quit();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
        if (!SDL_WasInit(0)) SDL_Quit();
    }
    void Add(const std::shared_ptr<AudioClip>& clip, float volume, AudioSource* source) {
        if (!isOpen || (!clip->IsMade && clip->Sound.empty())) return;
        voices.push_back({DecodedClip::Of(clip), source, source ? source->playing : nullptr, volume});
        KeepLatest(voices.back().Clip);
    }
    int CountHeard() const {
        return static_cast<int>(
            std::count_if(voices.begin(), voices.end(), [](auto& v) { return v.Channel != Voice::None; }));
    }

private:
    static constexpr int Channels = 32; // so many voices can be heard at once
    struct Voice {
        std::shared_ptr<DecodedClip> Clip;
        Ref<AudioSource> Source;                             // none for clips that play once
        std::shared_ptr<const AudioSource::Playing> Playing; // what the source played when it started this voice
        float Volume;
        static constexpr int None = -1;
        int Channel = None; // the device's channel; None until the voice is heard
        bool IsOver = false;
        bool HadSource() const { return Playing != nullptr; } // the source may be destroyed by now
    };
    // Decoded clips take much memory, a minute of music ten megabytes. So only those that were heard last are kept.
    void KeepLatest(const std::shared_ptr<DecodedClip>& clip) {
        constexpr size_t Most = 16 << 20; // bytes
        std::erase(lately, clip);
        lately.insert(lately.begin(), clip);
        std::vector<std::shared_ptr<DecodedClip>> kept;
        size_t bytes = 0;
        for (const auto& each : lately) {
            const size_t own = each->Work->IsDone() ? each->Bytes : 0;
            if (each != clip && bytes + own > Most) continue;
            bytes += own;
            kept.push_back(each);
        }
        lately = std::move(kept);
    }
    // A channel that no voice has, or None. The device's own choice could belong to a voice whose sound has ended, but
    // that hasn't noticed it yet.
    int FreeChannel() const {
        int channel = 0;
        while (std::ranges::any_of(voices, [&](const Voice& voice) { return voice.Channel == channel; })) ++channel;
        return channel < Channels ? channel : Voice::None;
    }
    // Copies the voice's state to the device. All sounds pass here in every frame, so what holds for all of them is
    // done here. False when the voice is over.
    bool GoOn(Voice& voice) {
        const AudioSource* source = voice.Source.Get();
        if (voice.HadSource()) {
            if (!source || source->playing != voice.Playing || !source->IsPlaying()) return false;
            voice.Volume = source->Loudness();
        }
        if (!voice.Clip->Work->IsDone()) return true;
        if (!voice.Clip->Chunk) return false;
        if (voice.Channel == Voice::None) {
            constexpr int Forever = -1;
            const int channel = FreeChannel();
            if (channel == Voice::None) return source && source->Loop; // music tries again in the next frame
            voice.Channel = Mix_PlayChannel(channel, voice.Clip->Chunk, source && source->Loop ? Forever : 0);
            if (voice.Channel == Voice::None) return false; // it can't be played
        }
        Mix_Volume(voice.Channel, static_cast<int>(Clamp01(voice.Volume) * MIX_MAX_VOLUME));
        if (isPaused)
            Mix_Pause(voice.Channel);
        else
            Mix_Resume(voice.Channel);
        return Mix_Playing(voice.Channel);
    }
    void Update() {
        for (Voice& voice : voices) {
            voice.IsOver = !GoOn(voice);
            if (voice.IsOver && voice.Channel != Voice::None)
                Mix_HaltChannel(std::exchange(voice.Channel, Voice::None)); // the next voices may have it
        }
        std::erase_if(voices, [](const Voice& voice) { return voice.IsOver; });
    }

    bool isOpen = false;
    int frameToken = 0;
    std::vector<Voice> voices;
    std::vector<std::shared_ptr<DecodedClip>> lately; // those heard last come first
};

void AudioSource::Play() {
    Stop();
    if (!Clip || !IsActiveAndEnabled()) return;
    playing = std::make_shared<const Playing>(Playing{Clip, SoundTime()});
    AudioDevice::Get().Add(Clip, Volume, this);
    Audio::Played.Fire(*Clip, Volume);
}
void AudioSource::Stop() {
    playing = nullptr;
}
float AudioSource::Position() const {
    if (!playing) return 0;
    const auto passed = static_cast<float>(SoundTime() - playing->StartedAt);
    const float length = playing->Clip->Length;
    return Loop && length > 0 ? std::fmod(passed, length) : std::min(passed, length);
}
bool AudioSource::IsPlaying() const {
    return playing && playing->Clip == Clip && (Loop || Position() < Clip->Length);
}
float AudioSource::Loudness() const {
    const Ref<Camera> camera = Range > 0 ? Camera::Main() : nullptr;
    if (!camera) return Volume;
    const SceneObject& listener = camera->Subject ? *camera->Subject : camera->Object();
    const float near = Clamp01(1 - Vector3::Distance(Object().Position(), listener.Position()) / Range);
    return Volume * near * near;
}
void AudioSource::Enabled() {
    if (PlayWhenShown) Play();
}

void Audio::PlayOnce(const std::shared_ptr<AudioClip>& clip, float volume) {
    if (!clip || isPaused) return;
    AudioDevice::Get().Add(clip, volume, nullptr);
    Played.Fire(*clip, volume);
}
void Audio::SetPaused(bool paused) {
    if (paused == isPaused) return;
    if (paused)
        pausedSince = Clock::ExactGameTime();
    else
        pausedLong += Clock::ExactGameTime() - pausedSince;
    isPaused = paused;
}
bool Audio::IsPaused() {
    return isPaused;
}
bool Audio::OpenDevice() {
    bool isOpen = AudioDevice::Get().Open();
    if (!isOpen) Log::Info("There is no sound device: {}", SDL_GetError());
    return isOpen;
}
void Audio::CloseDevice() {
    AudioDevice::Get().Close();
}
int Audio::CountHeard() {
    return AudioDevice::Get().CountHeard();
}
size_t Audio::MemoryTaken() {
    return DecodedClip::BytesOfAll;
}
