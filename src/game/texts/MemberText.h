// How the names of the party's members look wherever they are shown. A colour for one of them, such as for the leader,
// belongs here.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

enum class MembersOn { Lists, Maps, Heads }; // Lists: those of the party, and who comes along into its dungeons

// The colour that somebody's name has there since he is in the party. Null: that of the text around it, and over heads
// that of any other player.
const char* ColourOfMember(uint32_t character, MembersOn place);
std::string MemberText(uint32_t character, std::string_view name, MembersOn place); // his name in that colour
