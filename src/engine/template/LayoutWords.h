// Layouts are written in one language. Who shows them in others says here what a text of theirs reads in the player's.
#pragma once

#include "engine/Standard.h"

namespace LayoutWords {
inline std::string (*Translate)(std::string_view written) = nullptr;

inline std::string Say(const std::string& written) {
    return Translate ? Translate(written) : written;
}
} // namespace LayoutWords
