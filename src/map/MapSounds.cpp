#include "map/MapSounds.h"

#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "engine/world/Collider.h"
#include "game/GameMain.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/SoundEffectPool.h"
#include "world/Clickable.h"

COMPONENT(Object_SoundPlay, Component, FIELDS(_AudioSource, _PlayType, _DelayTime, _AudioName), ACTIONS())
COMPONENT(SoundTrigger, Component, FIELDS(_str_BGMName, _str_PlayClipName, parent), ACTIONS())

// --- Sounds that play by themselves. Those that never end count as music.

void Object_SoundPlay::Enabled() {
    using enum PlayType;
    if (!_AudioSource) return;
    const bool isDelayed = _PlayType != LOOP && _DelayTime > 0;
    _AudioSource->Loop = _PlayType != DELAY_ONE && !isDelayed;
    if (isDelayed) {
        Start(PlayLater(_PlayType == DELAY_LOOP));
        return;
    }
    PlaySound();
    if (!_AudioSource->Loop || !GameMain::Instance) return;
    if (List<Ref<Object_SoundPlay>>& loops = Game()._ObjectSoundList; !loops.Contains(this)) loops.Add(this);
}
void Object_SoundPlay::Disabled() {
    if (GameMain::Instance) Game()._ObjectSoundList.Remove(this);
}
Routine Object_SoundPlay::PlayLater(bool again) {
    do {
        co_await Seconds(_DelayTime);
        PlaySound();
    } while (again);
}

void Object_SoundPlay::PlaySound() {
    _AudioSource->Volume = 1;
    if (GameMain::Instance) {
        const std::shared_ptr<AudioClip> clip = Game().Return_AudioClip(_AudioName);
        if (!clip) return;
        _AudioSource->Clip = clip;
        _AudioSource->Volume = Game().GetVolume(_AudioSource->Loop ? SettingBit_Environment::Sound_BgmVolum
                                                                   : SettingBit_Environment::Sound_EffectVolum,
                                                false);
    }
    _AudioSource->Play();
}
void Object_SoundPlay::SetBGMSound() {
    if (!_AudioSource) return;
    if (SoundEffectPool::Performing() != SoundEffectPool::Performance::None)
        _AudioSource->Volume = 0;
    else
        _AudioSource->Volume = GameMain::Instance ? Game().GetVolume(SettingBit_Environment::Sound_BgmVolum, false) : 1;
}

// --- Areas

static Ref<SoundTrigger> enteredMusic; // the area that the own character is in

std::string SoundTrigger::MusicHere() {
    if (enteredMusic) return enteredMusic->_str_PlayClipName;
    const InnerMapInfo* place = CurrentInnerMap();
    return place ? place->AudioClipName : "";
}

bool SoundTrigger::IsOwnCharacter(const Collider& other) {
    if (other.Object().Layer != Layers::Index("Player")) return false;
    const Ref<Clickable> who = other.Object().GetComponentInParent<Clickable>();
    return who && who->myType == CharacterType::YOU;
}
void SoundTrigger::Created() {
    const Ref<Collider> area = GetComponent<Collider>();
    if (!area) return;
    const auto change = [this](const Collider& other, bool enters) {
        if (!GameMain::Instance || !IsOwnCharacter(other)) return;
        if (!enters && enteredMusic.Get() != this) return; // the character has already entered another area
        enteredMusic = enters ? this : nullptr;
        Game().StopBGM();
        Game().BGMProcess(enters || _str_BGMName.empty() ? MusicHere() : _str_BGMName, enters);
    };
    area->Entered.Add([=](Collider& other) { change(other, true); });
    area->Left.Add([=](Collider& other) { change(other, false); });
}
void SoundTrigger::Disabled() {
    if (enteredMusic.Get() != this) return;
    enteredMusic = nullptr;
    if (GameMain::Instance) Game().BGMProcess(_str_BGMName.empty() ? MusicHere() : _str_BGMName, false);
}
void SoundTrigger::Enabled() {
    if (!parent) return;
    Object().SetParent(parent, Keep::Local);
    Object().SetLocalPosition(Vector3::Zero);
}
