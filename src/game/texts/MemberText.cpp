/*
 * Picks a colour for a party member's name by the place it is shown in and wraps the name in it;
 * everyone else gets the bare PlayerText.
 */
#include "game/texts/MemberText.h"

#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "map/MapManage.h"

const char* ColourOfMember(uint32_t character, MembersOn place) {
    if (!Game().dicPartyMember.Contains(character)) return nullptr;
    if (place == MembersOn::Maps) return TextColours::People::PartyNames;
    // members can't fight each other in a siege, whichever side they are on
    return place == MembersOn::Heads && IsOnCastleMap() ? TextColours::People::Friends : nullptr;
}
std::string MemberText(uint32_t character, std::string_view name, MembersOn place) {
    const char* colour = ColourOfMember(character, place);
    // PlayerText goes inside the colour: applied outside, it would break up the colour's own tag.
    return colour ? TextColours::RichTextColor(colour, PlayerText(name)) : PlayerText(name);
}
