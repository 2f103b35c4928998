#include "map/SoundEffectPool.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(SoundEffectPool, Component, FIELDS(poolSize), ACTIONS())

Ref<SoundEffectPool> SoundEffectPool::instance;

void SoundEffectPool::Created() {
    instance = this;
    for (int i = 0; i < poolSize; ++i) {
        const Ref<SceneObject> player = SceneObject::Create("SoundEffect", &Object());
        player->SetActive(false);
        soundPool.Add(player->AddComponent<AudioSource>());
    }
}

void SoundEffectPool::PlaySoundClip(const std::shared_ptr<AudioClip>& clip, const Vector3& point, float volume) {
    if (!clip || soundPool.Empty()) return;
    const Ref<AudioSource> player = soundPool.First();
    soundPool.RemoveAt(0);
    busy.Add(player);
    player->Object().SetActive(true);
    player->Object().SetPosition(point);
    player->Clip = clip;
    AdjustSoundForUI(*player, *clip, volume);
    player->Play();
}
void SoundEffectPool::ReturnSoundEffectPool(const Ref<AudioSource>& player) {
    if (!busy.Remove(player)) return;
    player->Object().SetActive(false);
    soundPool.Add(player);
}
void SoundEffectPool::Step() {
    for (int i = busy.Count() - 1; i >= 0; --i)
        if (!busy[i]->IsPlaying()) ReturnSoundEffectPool(Ref(busy[i]));
}

SoundEffectPool::Performance SoundEffectPool::Performing() {
    if (GameScreen::IsEnhancing()) return Performance::Enchant;
    return GameScreen::IsShown(enum_UICon::UICon_Gacha) ? Performance::Gacha : Performance::None;
}

// While an enhancement or a draw fills the screen, all sounds but these are silent. A new sound of theirs belongs here.
void SoundEffectPool::AdjustSoundForUI(AudioSource& audio, const AudioClip& clip, float defaultVolume) {
    static const std::set<std::string_view> ofEnchant{"Sound_Rein_Success", "Sound_Rein_Fail", "Sound_UI_Open",
                                                      "Sound_UI_Click"},
        ofGacha{"Sound_Gacha_Final", "Sound_Gacha_Reward", "Sound_Gacha_Reward_Final", "Sound_UI_Open",
                "Sound_UI_Click",
                // Sounds of the cards that are drawn
                "Gotcha_magicle_sound", "Gotcha_Open_06", "Suho_Open_01", "Gotcha_AfterOpen_18", "Gotcha_AfterOpen_20",
                "Gotcha_AfterOpen_23", "Gotcha_touchcancle_sound_01"};
    audio.Volume = defaultVolume;
    const Performance now = Performing();
    if (now == Performance::None) return;
    if (!(now == Performance::Enchant ? ofEnchant : ofGacha).contains(clip.Name)) {
        audio.Volume = 0;
        return;
    }
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (me) audio.Object().SetPosition(me->Object().Position());
}
