// How loud each kind of sound is: the player sets it, and open windows soften the field.
#include "game/rules/GameSounds.h"

#include "engine/Audio.h"
#include "engine/Preferences.h"
#include "engine/world/Physics.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/rules/SoundChannels.h"
#include "map/MapSounds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

using SoundChannels::Effects, SoundChannels::Music, SoundChannels::Others;

namespace {
std::string VolumeKey(int channel) {
    return fmt::format("fVolum_{}", channel);
}
// The volume that the player has set, 0 to 100; empty until the settings have come.
std::optional<int> Chosen(const GameMain& game, int channel) {
    const SettingField volume = SoundChannels::VolumeOf(channel);
    return game.uSettings.Has(volume.Word) ? std::optional(static_cast<int>(volume.Read())) : std::nullopt;
}
// Updates the sounds that never end: those of the map, which follow the music's volume, and steps.
void FollowVolume(const GameMain& game) {
    for (const Ref<Object_SoundPlay>& sound : game._ObjectSoundList) sound->SetBGMSound();
    if (game._FieldObjectManage) game._FieldObjectManage->SetVolume();
}
} // namespace

void GameSounds::SetVolume() {
    for (int channel = 0; channel < SoundChannels::Count; ++channel) {
        std::optional<int> chosen = Chosen(Game(), channel);
        if (chosen) Preferences().SetInt(VolumeKey(channel), *chosen);
        fSettingsVolume[channel] =
            Clamp01(static_cast<float>(chosen.value_or(Preferences().GetInt(VolumeKey(channel), 100))) / 100);
        if (chosen) SoundChannels::TurnHere(channel, SoundChannels::SwitchOf(channel).IsOn());
    }
    VolumeUpdate();
    FollowVolume(Game());
}
void GameSounds::VolumeUpdate() {
    if (!Game().audioSource) return;
    // Until the settings have come, nobody plays, and the music has no effects to leave room for.
    const bool isPlaying = Chosen(Game(), Music).has_value();
    Game().audioSource->Volume = isPlaying ? MusicVolume() : KeptMusicVolume().value_or(fSettingsVolume[Music]);
}
float GameSounds::MusicVolume() {
    return GetVolume(Music, SoundFrom::Field) * BehindEffects;
}
std::optional<float> GameSounds::KeptMusicVolume() {
    if (!SoundChannels::IsOnHere(Music)) return 0;
    if (!Preferences().Has(VolumeKey(Music))) return std::nullopt;
    return Clamp01(static_cast<float>(Preferences().GetInt(VolumeKey(Music))) / 100);
}

float GameSounds::GetVolume(SoundChannels::Channel channel, SoundFrom from) {
    if (!SoundChannels::IsOnHere(channel)) return 0;
    const bool bUIVolume = from == SoundFrom::Window && channel != Music; // isn't softer while a window is open
    const float volume = fSettingsVolume[channel] * (bUIVolume ? 1 : fUIOpenVoulume);
    if (channel != Others) return volume;
    // The effects of other players also follow the setting for all effects.
    return SoundChannels::IsOnHere(Effects) ? volume * fSettingsVolume[Effects] : 0;
}
CharacterType GameSounds::GetCharacterTypeFromPosition(const Vector3& position) {
    std::optional<RayHit> hit = Physics::Below(position + Vector3(0, 10, 0));
    Ref<Clickable> found = hit ? hit->Object->GetComponentInParent<Clickable>() : nullptr;
    return found ? found->myType : CharacterType::NPC;
}
float GameSounds::GetVolumeByCharacterType(CharacterType characterType, SoundFrom from) {
    const bool isOfOthers = characterType == CharacterType::PC || characterType == CharacterType::FIELDITEM;
    return GetVolume(isOfOthers ? Others : Effects, from);
}

void GameSounds::UIOpenSoundControl(bool bOpen) {
    Game().Stop(_SoundVolumeControlCo);
    Game().Start(_SoundVolumeControlCo, SoundVolumeControlCo(bOpen));
}
Routine GameSounds::SoundVolumeControlCo(bool bOpen) {
    co_await NextFrame();
    isBehindWindow = bOpen && Game()._bUIOpened; // the window can close before the show in it has ended
    SoftenField();
}
void GameSounds::SoftenField() {
    const float factor = isBehindWindow ? tempVolume : 1;
    if (factor == fUIOpenVoulume) return;
    fUIOpenVoulume = factor;
    VolumeUpdate();
    FollowVolume(Game());
}
