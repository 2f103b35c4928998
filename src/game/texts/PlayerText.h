// The names of players, and what they have typed, as labels show it. Neither can contain a tag, and Korean particles in
// both forms, such as 을(를), stay as they were typed.
#pragma once

#include "engine/TextTools.h"

// A player's name, as all windows, messages and lines of the chat write it. Another look for some of them, such as
// friends, belongs here; names over heads have their own (world/PC_Plate.cpp).
std::string PlayerText(std::string_view name);
std::string TypedText(std::string_view typed); // a letter, a notice, what somebody says
