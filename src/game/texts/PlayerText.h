// A text that a player has typed, such as the name of a clan, for a place where markup counts: it can't begin a tag,
// and a particle in both its forms stays as it was typed.
#pragma once

#include "engine/TextTools.h"
#include "engine/draw/Particles.h"

inline std::string PlayerText(std::string_view typed) {
    constexpr std::string_view nothing = "\u200B"; // a space without width
    std::string text = ReplaceAll(typed, "<", "<\u200B");
    for (auto found = Particle::Find(text); found; found = Particle::Find(text, found->At + found->Length))
        text.insert(text.find('(', found->At) + 1, nothing);
    return text;
}
