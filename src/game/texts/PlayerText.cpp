#include "game/texts/PlayerText.h"

#include "engine/draw/KoreanParticles.h"

std::string PlayerText(std::string_view name) {
    return TypedText(name);
}
std::string TypedText(std::string_view typed) {
    constexpr std::string_view nothing = "\u200B"; // a space without width
    std::string text = ReplaceAll(typed, "<", "<\u200B");
    for (auto found = KoreanParticle::Find(text); found; found = KoreanParticle::Find(text, found->At + found->Length))
        text.insert(text.find('(', found->At) + 1, nothing);
    return text;
}
