#include "game/rules/SoundChannels.h"

#include "engine/Preferences.h"
#include "game/Settings.h"

namespace {
struct SoundSettings {
    SoundChannels::Channel Number;
    const char* Name; // of its row in the settings window, whose label is the text "UI.SETTING.SOUND." with this name
    SettingField Switch, Volume;
};
// In the order of that window.
constexpr SoundSettings soundSettings[] = {
    {SoundChannels::Music, "BGM", Settings::Sound_Bgm, Settings::Sound_BgmVolum},
    {SoundChannels::Effects, "Eff", Settings::Sound_Effect, Settings::Sound_EffectVolum},
    {SoundChannels::Others, "EffDistinction", Settings::Sound_Effect_Distinction,
     Settings::Sound_Effect_DistinctionVolume},
    {SoundChannels::Alarms, "Alarm", Settings::Sound_Alarm, Settings::Sound_AlarmVolum}};
static_assert(std::ssize(soundSettings) == SoundChannels::Count, "Each kind of sounds has a row");

const SoundSettings& SettingsOf(int channel) {
    for (const SoundSettings& kind : soundSettings)
        if (kind.Number == channel) return kind;
    throw std::out_of_range(fmt::format("There is no kind {} of sounds", channel));
}
} // namespace

SettingField SoundChannels::SwitchOf(int channel) {
    return SettingsOf(channel).Switch;
}
SettingField SoundChannels::VolumeOf(int channel) {
    return SettingsOf(channel).Volume;
}
std::vector<std::string> SoundChannels::Names() {
    std::vector<std::string> names;
    for (const SoundSettings& kind : soundSettings) names.emplace_back(kind.Name);
    return names;
}
SoundChannels::Channel SoundChannels::Named(std::string_view name) {
    for (const SoundSettings& kind : soundSettings)
        if (kind.Name == name) return kind.Number;
    throw std::invalid_argument(fmt::format("There are no sounds {}", name));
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
