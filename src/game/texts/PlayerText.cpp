/*
 * Makes names and typed words harmless to a label's markup by putting spaces without width into
 * tags and particle pairs, and adds the party's colour around the result where a member has one.
 */
#include "game/texts/PlayerText.h"

#include "engine/draw/KoreanParticles.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "map/MapManage.h"

std::string PlayerText(std::string_view name) {
    return TypedText(name);
}
std::string TypedText(std::string_view typed) {
    constexpr std::string_view nothing = "\u200B"; // a space without width
    // Each "<" is split from what follows, even where no tag would begin.
    std::string text = ReplaceAll(typed, "<", "<\u200B");
    // The space goes right behind the bracket, so "을(를)" is no longer a pair. The next search
    // starts after the old match, which keeps the loop moving forward.
    for (auto found = KoreanParticle::Find(text); found; found = KoreanParticle::Find(text, found->At + found->Length))
        text.insert(text.find('(', found->At) + 1, nothing);
    return text;
}

const char* ColourOfMember(uint32_t character, MembersOn place) {
    if (!Game().dicPartyMember.Contains(character)) return nullptr;
    if (place == MembersOn::Maps) return TextColours::People::PartyNames;
    // members can't fight each other in a siege, whichever side they are on
    return place == MembersOn::Heads && IsOnCastleMap() ? TextColours::People::Friends : nullptr;
}
std::string MemberText(uint32_t character, std::string_view name, MembersOn place) {
    const char* colour = ColourOfMember(character, place);
    return colour ? TextColours::RichTextColor(colour, PlayerText(name)) : PlayerText(name);
}
