// Which channels the older chat shows, by enum_Chat. This device keeps the player's choice.
#pragma once

#include "engine/Containers.h"

namespace OlderChatChannels {
List<int> Shown();
void Keep(int channel, bool isShown); // channel: one of OlderFilteredChannels (game/texts/ChatLooks.h)
} // namespace OlderChatChannels
