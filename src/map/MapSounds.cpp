#include "map/MapSounds.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/world/Collider.h"
#include "game/GameMain.h"
#include "game/rules/SoundChannels.h"
#include "map/ContestMusic.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/SoundEffectPool.h"
#include "world/Clickable.h"
#include "world/FieldNews.h"

COMPONENT(Object_SoundPlay, Component, FIELDS(_AudioSource, _PlayType, _DelayTime, _AudioName), ACTIONS())
COMPONENT(SoundTrigger, Component, FIELDS(_str_BGMName, _str_PlayClipName, parent), ACTIONS())

// --- Sounds that play by themselves

void Object_SoundPlay::Enabled() {
    if (!_AudioSource) return;
    const bool isOnce = _PlayType == PlayType::DELAY_ONE;
    const bool hasPause = _PlayType != PlayType::LOOP && _DelayTime > 0;
    _AudioSource->Loop = !isOnce && !hasPause;
    if (hasPause) {
        Start(PlayLater(!isOnce));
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

float Object_SoundPlay::ChosenVolume() const {
    if (!GameMain::Instance) return 1;
    const bool neverEnds = _AudioSource->Loop;
    return Game().GetVolume(neverEnds ? SoundChannels::Music : SoundChannels::Effects, SoundFrom::Field);
}
void Object_SoundPlay::PlaySound() {
    if (GameMain::Instance) {
        const std::shared_ptr<AudioClip> clip = Game().Return_AudioClip(_AudioName);
        if (!clip) return;
        _AudioSource->Clip = clip;
    }
    _AudioSource->Volume = ChosenVolume();
    _AudioSource->Play();
}
void Object_SoundPlay::SetBGMSound() {
    if (!_AudioSource) return;
    const bool isShowOn = SoundEffectPool::Performing() != SoundEffectPool::Performance::None;
    _AudioSource->Volume = isShowOn ? 0 : ChosenVolume();
}

// --- Areas

static Ref<SoundTrigger> enteredMusic; // the area that the own character is in
static std::string musicAfterArea;     // what the last one has left behind, until he comes to another place

std::string SoundTrigger::MusicHere() {
    if (ContestMusic::IsOn()) return ContestMusic::Name;
    if (enteredMusic) return enteredMusic->_str_PlayClipName;
    if (!musicAfterArea.empty()) return musicAfterArea;
    const InnerMapInfo* place = CurrentInnerMap();
    return place ? place->AudioClipName : "";
}
// After a fight comes the music of the place. If a show is on, such as a death, that has music of its own, after which
// that of the place comes by itself.
static const int musicFollowsFight = ContestMusic::Ended.Add([] {
    const Ref<AudioSource>& source = Game().audioSource;
    const std::string heard = source && source->Clip ? source->Clip->Name : "", here = SoundTrigger::MusicHere();
    const bool isOfFight = EqualsIgnoreCase(heard, ContestMusic::Name);
    const bool fadesForFight = EqualsIgnoreCase(heard, here); // that of the fight was about to begin
    if (isOfFight || fadesForFight) Game().BGMProcess(here, GameSounds::Faded);
});
static const int musicFollowsPlace = FieldNews::PlaceEntered.Add([](const InnerMapInfo&) {
    ContestMusic::PlaceEntered();
    musicAfterArea.clear();
    Game().BGMProcess(SoundTrigger::MusicHere(), GameSounds::Faded);
});

bool SoundTrigger::IsOwnCharacter(const Collider& other) {
    if (other.Object().Layer != Layers::Index("Player")) return false;
    const Ref<Clickable> who = other.Object().GetComponentInParent<Clickable>();
    return who && who->myType == CharacterType::YOU;
}
void SoundTrigger::Created() {
    const Ref<Collider> area = GetComponent<Collider>();
    if (!area) return;
    area->Entered.Add([this](Collider& other) {
        if (!GameMain::Instance || !IsOwnCharacter(other)) return;
        enteredMusic = this;
        if (IsHeard()) Game().StopBGM();
        Game().BGMProcess(MusicHere(), GameSounds::AtOnce);
    });
    area->Left.Add([this](Collider& other) {
        if (!GameMain::Instance || !IsOwnCharacter(other)) return;
        if (enteredMusic.Get() != this) return; // the character has already entered another area
        if (IsHeard()) Game().StopBGM();
        EndMusic();
    });
}
void SoundTrigger::EndMusic() {
    enteredMusic = nullptr;
    musicAfterArea = _str_BGMName;
    if (GameMain::Instance) Game().BGMProcess(MusicHere(), GameSounds::Faded);
}
bool SoundTrigger::IsHeard() const {
    return MusicHere() == _str_PlayClipName;
}
// A hidden area tells nobody that the character has left, as after a warp on the same map.
void SoundTrigger::Disabled() {
    if (enteredMusic.Get() == this) EndMusic();
}
void SoundTrigger::Enabled() {
    if (!parent) return;
    Object().SetParent(parent, Keep::Local);
    Object().SetLocalPosition(Vector3::Zero);
}
