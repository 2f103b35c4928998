#include "game/texts/PlayerText.h"

#include "engine/draw/KoreanParticles.h"

std::string PlayerText(std::string_view name) {
    return TypedText(name);
}
std::string MemberText(std::string_view name) {
    return PlayerText(name);
}
std::string TypedText(std::string_view typed) {
    return AsTyped(typed);
}
std::string AsTyped(std::string_view own) {
    constexpr std::string_view nothing = "\u200B"; // a space without width
    std::string text = ReplaceAll(own, "<", "<\u200B");
    for (auto found = KoreanParticle::Find(text); found; found = KoreanParticle::Find(text, found->At + found->Length))
        text.insert(text.find('(', found->At) + 1, nothing);
    return text;
}
