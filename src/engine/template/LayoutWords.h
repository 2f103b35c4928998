// Translates the texts of layouts, which are all written in one language, and has the lists that they name. Whoever
// shows the game in other languages sets Translate, and whoever knows the lists FindList.
#pragma once

#include "engine/Standard.h"

namespace LayoutWords {
inline std::string (*Translate)(std::string_view written) = nullptr;
inline std::vector<std::string> (*FindList)(std::string_view name) = nullptr; // empty for an unknown name

inline std::string Say(const std::string& written) {
    return Translate ? Translate(written) : written;
}
} // namespace LayoutWords
