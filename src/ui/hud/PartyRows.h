// What the rows for members of the party say, and what their buttons do: in the party tab, and on the older screen. The
// members are known by their characters.
#pragma once

#include <cstdint>
#include <string>

struct PartyMember;

namespace PartyRows {
bool IsOwn(uint32_t character);                                    // the player himself, who is a member, too
std::string NameOf(uint32_t character, const PartyMember& member); // for others also where they are
std::string IconOf(const PartyMember& member); // of his class, or that he leads the party; may be empty

bool CanLeave(uint32_t character); // whether the player can leave, or expel this member
std::string LeaveText(uint32_t character);
void Leave(uint32_t character); // does so, if he can
} // namespace PartyRows
