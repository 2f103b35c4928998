// The kinds of sounds whose volume the player sets: where the settings keep it, and what this device remembers of it.
// One more kind is a place here, its two settings in the list of the source file, and its row in
// SettingCon_Environment.layout; whoever plays such sounds asks GameSounds::GetVolume for it.
#pragma once

#include "game/Settings.h"

namespace SoundChannels {
// Alarms includes voices; Others: the effects of other players
enum Channel : int { Music, Effects, Alarms, Others, ChannelCount };

SettingField SwitchOf(int channel);
SettingField VolumeOf(int channel); // in percent

// This device keeps a copy of each switch, which also holds before the settings have come. Whoever writes a switch
// calls GameSounds::SetVolume, which copies it. At first everything is on.
bool IsOnHere(int channel);
void TurnHere(int channel, bool on);
} // namespace SoundChannels
