// What the rows for members of the party say, and what their buttons do: in the party tab, and on the older screen. The
// members are known by their characters.
#pragma once

#include "engine/Ref.h"

#include <cstdint>
#include <string>

class Image;
struct PartyMember;

namespace PartyRows {
bool IsOwn(uint32_t character);                                      // the player himself, who is a member, too
std::string NameOf(uint32_t character, const PartyMember& member);   // for others also where they are
void ShowIcon(const Ref<Image>& picture, const PartyMember& member); // that he leads the party, or else his class

bool CanLeave(uint32_t character); // whether the player can leave, or expel this member
std::string LeaveText(uint32_t character);
void Leave(uint32_t character); // does so, if he can
} // namespace PartyRows
