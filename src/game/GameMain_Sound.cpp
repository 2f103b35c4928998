/*
 * Gives volume, effects, music and voice weak fallback bodies: each calls NotBuilt, and those with
 * a result return zero, an empty pointer or a finished routine. Ordinary definitions with the same
 * parameter types replace them at link time, one overload at a time.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"

// SetSetting calls this right after it has replaced uSettings, so a body here can count on the new
// words.
[[gnu::weak]] void GameMain::SetVolume() {
    NotBuilt("GameMain::SetVolume");
}

[[gnu::weak]] void GameMain::VolumeUpdate() {
    NotBuilt("GameMain::VolumeUpdate");
}

// The type of the first argument alone chooses between this overload and the next, so a plain
// number fits neither if the two are scoped enumerations.
[[gnu::weak]] float GameMain::GetVolume(SettingBit_Environment, bool) {
    NotBuilt("GameMain::GetVolume");
    return {};
}

[[gnu::weak]] float GameMain::GetVolume(SettingBit_Environment_2, bool) {
    NotBuilt("GameMain::GetVolume");
    return {};
}

// The empty result is the CharacterType with the value zero, whichever that is.
[[gnu::weak]] CharacterType GameMain::GetCharacterTypeFromPosition(const Vector3&) {
    NotBuilt("GameMain::GetCharacterTypeFromPosition");
    return {};
}

[[gnu::weak]] float GameMain::GetVolumeByCharacterType(CharacterType, bool) {
    NotBuilt("GameMain::GetVolumeByCharacterType");
    return {};
}

[[gnu::weak]] void GameMain::UIOpenSoundControl(bool) {
    NotBuilt("GameMain::UIOpenSoundControl");
}

[[gnu::weak]] Routine GameMain::SoundVolumeControlCo(bool) {
    NotBuilt("GameMain::SoundVolumeControlCo");
    co_return;
}

[[gnu::weak]] void GameMain::SoundEffect(const std::string&, const Vector3&, bool, bool, bool, bool, bool) {
    NotBuilt("GameMain::SoundEffect");
}

[[gnu::weak]] void GameMain::SoundEffect(const std::string&, const Vector3&, float, bool, bool, bool) {
    NotBuilt("GameMain::SoundEffect");
}

// Beware of the overload below, which takes a bool in the place of this float. With three
// arguments, a second one written 1 or 1.0 converts equally well to both and the call is
// ambiguous; write 1.0f or true.
[[gnu::weak]] void GameMain::SoundEffect(const std::string&, float, bool) {
    NotBuilt("GameMain::SoundEffect");
}

[[gnu::weak]] void GameMain::SoundEffect(const std::string&, bool, bool) {
    NotBuilt("GameMain::SoundEffect");
}

[[gnu::weak]] void GameMain::SoundEffect_Deley(const std::string&, float) {
    NotBuilt("GameMain::SoundEffect_Deley");
}

[[gnu::weak]] void GameMain::PlayClipAtPoint_Deley() {
    NotBuilt("GameMain::PlayClipAtPoint_Deley");
}

// The result is a null pointer, so test it before using the clip.
[[gnu::weak]] std::shared_ptr<AudioClip> GameMain::Return_AudioClip(const std::string&) {
    NotBuilt("GameMain::Return_AudioClip");
    return {};
}

[[gnu::weak]] void GameMain::BGMProcess(const std::string&, bool) {
    NotBuilt("GameMain::BGMProcess");
}

[[gnu::weak]] void GameMain::BGMSetting(const std::shared_ptr<AudioClip>&, bool) {
    NotBuilt("GameMain::BGMSetting");
}

[[gnu::weak]] void GameMain::StopBGM() {
    NotBuilt("GameMain::StopBGM");
}

// The clip is taken by value, so the coroutine shares its ownership and the clip lives on while
// the routine is suspended. A reference could outlast the caller's pointer.
[[gnu::weak]] Routine GameMain::VolumeOut(std::shared_ptr<AudioClip>) {
    NotBuilt("GameMain::VolumeOut");
    co_return;
}

[[gnu::weak]] Routine GameMain::PlayBGM(std::shared_ptr<AudioClip>) {
    NotBuilt("GameMain::PlayBGM");
    co_return;
}

[[gnu::weak]] void GameMain::PlayVoice(const std::string&) {
    NotBuilt("GameMain::PlayVoice");
}

[[gnu::weak]] void GameMain::StropVoice() {
    NotBuilt("GameMain::StropVoice");
}

[[gnu::weak]] void GameMain::PlayVoice_Alarm(const std::string&) {
    NotBuilt("GameMain::PlayVoice_Alarm");
}

[[gnu::weak]] void GameMain::AudioProcess(const std::string&, SoundPlayType, float) {
    NotBuilt("GameMain::AudioProcess");
}

[[gnu::weak]] void GameMain::AudioDicUpdate(const std::string&) {
    NotBuilt("GameMain::AudioDicUpdate");
}

[[gnu::weak]] void GameMain::AudioSetting(const std::string&, SoundPlayType) {
    NotBuilt("GameMain::AudioSetting");
}
