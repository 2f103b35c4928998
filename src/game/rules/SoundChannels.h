// The kinds of sounds whose volume the player sets: where the settings keep it, and what this device remembers of it.
//
// One more takes its number here, a row in SoundChannels.cpp with its bits (game/Settings.h), and a switch and a slider
// like those of alarms: in SettingCon_Environment (ui/settings/) and its layout. How loud it is at first:
// server/StartSettings.cpp. Which sounds belong to it: LoudAs and VolumeOfVoices (GameSounds), and MapSounds.cpp.
#pragma once

struct SettingField;

namespace SoundChannels {
// Alarms includes voices; Others: the effects of other players. The device remembers them by their numbers.
enum Channel : int { Music, Effects, Alarms, Others, Count };

SettingField SwitchOf(int channel);
SettingField VolumeOf(int channel); // in percent

// This device keeps a copy of each switch, which also holds before the settings have come. Whoever writes a switch
// calls GameSounds::SetVolume, which copies it. At first everything is on.
bool IsOnHere(int channel);
void TurnHere(int channel, bool on);
} // namespace SoundChannels
