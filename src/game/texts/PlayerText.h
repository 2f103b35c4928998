// The names of players, and what they have typed, as labels show it. Neither can contain a tag, and Korean particles in
// both forms, such as 을(를), stay as they were typed.
#pragma once

#include "engine/TextTools.h"

#include <cstdint>
#include <string>
#include <string_view>

// A player's name, as all windows, messages, lines of the chat and names over heads write it. Its colour over heads:
// ColourOfName (world/PC_Plate.cpp); the names of the party's members: MemberText.
std::string PlayerText(std::string_view name);
std::string TypedText(std::string_view typed); // whatever else players write, such as letters, notices and accounts

// How the names of the party's members look wherever they are shown. A colour for one of them, such as for the leader,
// belongs here.
enum class MembersOn { Lists, Maps, Heads }; // Lists: those of the party, and who comes along into its dungeons

// The colour that somebody's name has there since he is in the party. Null: that of the text around it, and over heads
// that of any other player.
const char* ColourOfMember(uint32_t character, MembersOn place);
std::string MemberText(uint32_t character, std::string_view name, MembersOn place); // his name in that colour
