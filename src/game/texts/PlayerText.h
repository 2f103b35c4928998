// The names of players, and what they have typed, as labels show it. Neither can contain a tag, and Korean particles in
// both forms, such as 을(를), stay as they were typed.
#pragma once

#include "engine/TextTools.h"

// A player's name, as all windows, messages, lines of the chat and names over heads write it. Another look for some of
// them, such as friends, belongs here, with its colour from TextColours::People; ColourOfName (world/PC_Plate.cpp)
// chooses that over heads.
std::string PlayerText(std::string_view name);
// The same for somebody in the player's party: in the lists of the party, in those of its dungeons and on maps.
std::string MemberText(std::string_view name);
// What players have written for others: a letter, a notice, what somebody says. A rule for all of that, such as for
// forbidden words, belongs here.
std::string TypedText(std::string_view typed);
std::string AsTyped(std::string_view own); // what nobody but the player himself reads, such as his account
