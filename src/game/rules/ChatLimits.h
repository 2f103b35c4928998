// What holds players back in the chat. Both chat windows ask this.
#pragma once

#include "engine/Standard.h"

enum class enum_ChatType : int32_t;

namespace ChatLimits {
// --- Who may write where
// What the player is told who isn't in the party or the clan that hears a channel: the keys of the texts for whoever
// chooses its tab, or its tick in his own filters; who wants to write in it; and who does so in the older window.
struct NobodyHears {
    const char *Tab, *Tick, *Writing, *InOlderWindow;
};
const NobodyHears* WhyNobodyHears(enum_ChatType channel); // null if somebody does

// The key of the text that says why the player can't write in this channel; null if he can. Both windows ask when he
// chooses it, and before each line.
const char* WhyNotWriteIn(enum_ChatType channel);
// The lowest level that may write to the whole server from the older window. The newer one is open to everybody, and so
// the server lets all lines pass.
int LevelForAll();
bool IsBarredInExile(enum_ChatType channel); // in the older chat: whether exile keeps the player from it

// What is said of a typed line: without markup, and with stars in place of prohibited words.
std::string Cleaned(const std::string& typed);

// --- Who writes too many lines in a short time has to wait. The table of defines can change the numbers
int Lines(); // after so many lines of late the player has to wait
int SecondsToWait();
float SecondsOfLate(); // after which a line isn't counted any more
} // namespace ChatLimits
