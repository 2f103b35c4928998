// A map with texts as its keys. They are found by any std::string_view, without making a std::string of it.
#pragma once

#include "engine/Standard.h"

struct TextHash : std::hash<std::string_view> {
    using is_transparent = void; // tells the map that other types than that of the keys can be hashed
};
template <typename Value>
using TextMap = std::unordered_map<std::string, Value, TextHash, std::equal_to<>>;
