// Translates the texts of layouts, which are all written in one language. Whoever shows the game in other languages
// sets Translate.
#pragma once

#include "engine/Standard.h"

namespace LayoutWords {
inline std::string (*Translate)(std::string_view written) = nullptr;

inline std::string Say(const std::string& written) {
    return Translate ? Translate(written) : written;
}
} // namespace LayoutWords
