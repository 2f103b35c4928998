// Translates the texts of layouts, which are all written in one language, and has the lists and the colours that they
// name. Whoever shows the game in other languages sets Translate, and whoever knows the others FindList and FindColour.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

namespace LayoutWords {
inline std::string (*Translate)(std::string_view written) = nullptr;
inline std::vector<std::string> (*FindList)(std::string_view name) = nullptr; // empty for an unknown name
inline std::optional<Color> (*FindColour)(std::string_view name) = nullptr;   // besides those of Color::Parse

inline std::string Say(const std::string& written) {
    return Translate ? Translate(written) : written;
}
} // namespace LayoutWords
