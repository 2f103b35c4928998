// The language whose letters and line breaks texts are drawn with: "ko" at first, or "ja". Chinese characters have
// other forms in each.
#pragma once

#include "engine/Standard.h"

namespace TextLanguage {
void Use(const std::string& code); // what is already laid out keeps its look until it changes
const std::string& Used();
// The first text of a font takes some milliseconds. This gets one more font ready; false when all are.
bool PrepareFont();
} // namespace TextLanguage
