// The kinds of sounds whose volume the player sets, and what this device remembers of that. One more kind is a number
// here and a row in SoundChannels.cpp: the settings window and all volumes follow.
#pragma once

#include "engine/Standard.h"

struct SettingField;

namespace SoundChannels {
// Alarms includes voices; Others: the effects of other players. The device remembers them by their numbers.
enum Channel : int { Music, Effects, Alarms, Others, Count };

SettingField SwitchOf(int channel);
SettingField VolumeOf(int channel); // in percent

// By these names the settings window lists them, in this order.
std::vector<std::string> Names();
Channel Named(std::string_view name);

// This device keeps a copy of each switch, which also holds before the settings have come. Whoever writes a switch
// calls GameSounds::SetVolume, which copies it. At first everything is on.
bool IsOnHere(int channel);
void TurnHere(int channel, bool on);
} // namespace SoundChannels
