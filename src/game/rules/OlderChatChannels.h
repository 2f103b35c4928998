// Which channels the older chat shows, by enum_Chat. This device keeps the player's choice.
#pragma once

#include "engine/Containers.h"

namespace OlderChatChannels {
List<int> Shown();
void Keep(int channel, bool isShown); // channel: one that has a switch, from enum_Chat::All to System
} // namespace OlderChatChannels
