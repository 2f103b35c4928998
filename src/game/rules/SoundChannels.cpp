#include "game/rules/SoundChannels.h"

#include "engine/Preferences.h"
#include "game/Settings.h"

namespace {
struct SoundSettings {
    SettingField Switch, Volume;
};
// In the order of SoundChannels::Channel.
constexpr SoundSettings soundSettings[] = {
    {Settings::Sound_Bgm, Settings::Sound_BgmVolum},
    {Settings::Sound_Effect, Settings::Sound_EffectVolum},
    {Settings::Sound_Alarm, Settings::Sound_AlarmVolum},
    {Settings::Sound_Effect_Distinction, Settings::Sound_Effect_DistinctionVolume}};
static_assert(std::ssize(soundSettings) == SoundChannels::Count, "Each kind of sounds has a row");
} // namespace

SettingField SoundChannels::SwitchOf(int channel) {
    return soundSettings[channel].Switch;
}
SettingField SoundChannels::VolumeOf(int channel) {
    return soundSettings[channel].Volume;
}

static std::string KeyOfSoundSwitch(int channel) {
    return fmt::format("VolOnOff_{}", channel);
}
// The stored number is 0 for a switch that is on, since that is also what a missing one reads as.
bool SoundChannels::IsOnHere(int channel) {
    return Preferences().GetInt(KeyOfSoundSwitch(channel)) == 0;
}
void SoundChannels::TurnHere(int channel, bool on) {
    Preferences().SetInt(KeyOfSoundSwitch(channel), on ? 0 : 1);
}
