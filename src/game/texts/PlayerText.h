// The names of players, and what they have typed, as labels show it. Neither can contain a tag, and Korean particles in
// both forms, such as 을(를), stay as they were typed.
#pragma once

#include "engine/TextTools.h"

// A player's name, as all windows, messages, lines of the chat and names over heads write it. Its colour over heads:
// ColourOfName (world/PC_Plate.cpp); the names of the party's members: MemberText.h.
std::string PlayerText(std::string_view name);
std::string TypedText(std::string_view typed); // whatever else players write, such as letters, notices and accounts
