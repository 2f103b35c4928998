// Translates the texts of layouts, which are all written in one language, and has the lists, the colours and the
// numbers that they name. Whoever shows the game in other languages sets Translate, and whoever knows the others sets
// the rest.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

namespace LayoutWords {
inline std::string (*Translate)(std::string_view written) = nullptr;
inline std::vector<std::string> (*FindList)(std::string_view name) = nullptr; // empty for an unknown name
inline std::optional<Color> (*FindColour)(std::string_view name) = nullptr;   // besides those of Color::Parse
// xPartyMembers makes as many rows as a party has members. Returns 0 for an unknown name.
inline int (*FindNumber)(std::string_view name) = nullptr;

inline std::string Say(const std::string& written) {
    return Translate ? Translate(written) : written;
}
} // namespace LayoutWords
