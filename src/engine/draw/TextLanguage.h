// The language that decides on the letters and line breaks of all texts: "ko" at the start, or "ja". Chinese characters
// look different in each of them.
#pragma once

#include "engine/Standard.h"

namespace TextLanguage {
void Use(const std::string& code); // texts that are already laid out keep their look until they change
const std::string& Used();
// Loads one more font ahead of time, as the first text of each font takes some milliseconds. False when all are loaded.
bool PrepareFont();
} // namespace TextLanguage
