#include "game/rules/OlderChatChannels.h"

#include "engine/Preferences.h"
#include "game/texts/ChatLooks.h"
#include "protocol/enums/Social.h"

static std::string KeyOfChatSwitch(int channel) {
    return fmt::format("ChatChannelOff_{}", channel);
}
// Earlier clients kept this choice under the key ChatTypeCheck_, which now holds the player's own filters for the newer
// chat. Those are texts, which read as 0.
static bool IsChatChannelOff(int channel) {
    const int earlier = Preferences().GetInt(fmt::format("ChatTypeCheck_{}", channel));
    return Preferences().GetInt(KeyOfChatSwitch(channel), earlier) != 0;
}

List<int> OlderChatChannels::Shown() {
    List<int> shown;
    for (const ChatLook& look : chatLooks) {
        if (!look.Older) continue;
        const int channel = ToInt(look.Older->Number);
        if (!look.Older->CanBeHidden || !IsChatChannelOff(channel)) shown.Add(channel);
    }
    return shown;
}
void OlderChatChannels::Keep(int channel, bool isShown) {
    Preferences().SetInt(KeyOfChatSwitch(channel), isShown ? 0 : 1);
}
