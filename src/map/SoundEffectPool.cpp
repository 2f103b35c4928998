/*
 * Plays sounds from a fixed set of audio sources that are made once and used again. Each source is
 * in one of two lists: soundPool while it is free, busy while it plays. PlaySoundClip moves one to
 * busy, and Step looks each frame for those that have finished and gives them back through
 * ReturnSoundEffectPool.
 */
#include "map/SoundEffectPool.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "game/GameScreen.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SoundEffectPool, Component, FIELDS(poolSize), ACTIONS())

Ref<SoundEffectPool> SoundEffectPool::instance;

void SoundEffectPool::Created() {
    instance = this;
    for (int i = 0; i < poolSize; ++i) {
        const Ref<SceneObject> player = SceneObject::Create("SoundEffect", &Object());
        // A free source stays inactive until PlaySoundClip takes it.
        player->SetActive(false);
        soundPool.Add(player->AddComponent<AudioSource>());
    }
}

void SoundEffectPool::PlaySoundClip(const std::shared_ptr<AudioClip>& clip, const Vector3& point, float volume) {
    if (!clip || soundPool.Empty() || Audio::IsPaused()) return;
    const Ref<AudioSource> player = soundPool.First();
    soundPool.RemoveAt(0);
    busy.Add(player);
    player->Object().SetActive(true);
    player->Object().SetPosition(point);
    player->Clip = clip;
    // This comes after the position is set, because it may move the source to the player's
    // character.
    AdjustSoundForUI(*player, *clip, volume);
    player->Play();
}
void SoundEffectPool::ReturnSoundEffectPool(const Ref<AudioSource>& player) {
    // A source that isn't busy is ignored, so giving one back twice can't put it into soundPool
    // twice.
    if (!busy.Remove(player)) return;
    player->Object().SetActive(false);
    soundPool.Add(player);
}
void SoundEffectPool::Step() {
    // It goes backwards because giving a source back removes it from busy, and passes a Ref of its
    // own because the entry in the list disappears during the call.
    for (int i = busy.Count() - 1; i >= 0; --i)
        if (!busy[i]->IsPlaying()) ReturnSoundEffectPool(Ref(busy[i]));
}

SoundEffectPool::Performance SoundEffectPool::Performing() {
    if (GameScreen::IsEnhancing()) return Performance::Enchant;
    return GameScreen::IsShown(enum_UICon::UICon_Gacha) ? Performance::Gacha : Performance::None;
}

// Whether a sound is one of those that belong to what fills the screen; their names tell it.
static bool BelongsTo(SoundEffectPool::Performance shown, std::string_view sound) {
    // These two are heard during both performances.
    if (sound == "Sound_UI_Open" || sound == "Sound_UI_Click") return true;
    if (shown == SoundEffectPool::Performance::Enchant) return sound.starts_with("Sound_Rein_");
    return sound.starts_with("Sound_Gacha_") || sound.starts_with("Gotcha_") || sound.starts_with("Suho_Open");
}

void SoundEffectPool::AdjustSoundForUI(AudioSource& audio, const AudioClip& clip, float defaultVolume) {
    audio.Volume = defaultVolume;
    const Performance now = Performing();
    if (now == Performance::None) return;
    if (!BelongsTo(now, clip.Name)) {
        // The sound still plays, silently, and holds its source until it ends. This is decided
        // once, when it begins.
        audio.Volume = 0;
        return;
    }
    const Ref<PC> me = OwnCharacter();
    if (me) audio.Object().SetPosition(me->Object().Position());
}
