#include "game/rules/SoundChannels.h"

#include "engine/Preferences.h"

namespace {
struct ChannelSettings {
    SettingField Switch, Volume;
};
constexpr ChannelSettings settingsOfChannels[]{
    {Settings::Sound_Bgm, Settings::Sound_BgmVolum},
    {Settings::Sound_Effect, Settings::Sound_EffectVolum},
    {Settings::Sound_Alarm, Settings::Sound_AlarmVolum},
    {Settings::Sound_Effect_Distinction, Settings::Sound_Effect_DistinctionVolume},
};
static_assert(std::size(settingsOfChannels) == SoundChannels::ChannelCount);
} // namespace

SettingField SoundChannels::SwitchOf(int channel) {
    return settingsOfChannels[channel].Switch;
}
SettingField SoundChannels::VolumeOf(int channel) {
    return settingsOfChannels[channel].Volume;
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
