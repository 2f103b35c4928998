// The language that decides on the letters, line breaks and dates of all texts: Korean at the start. Chinese characters
// look different in each of them. A new language needs a row in TextLanguage.cpp.
#pragma once

#include "engine/Standard.h"

struct DateWords;

namespace TextLanguage {
struct Traits {
    const char* Code;
    // Families of fonts for plain texts and for headings. If the first one lacks a letter, the next is tried. So a
    // Korean text among Japanese ones keeps its own look.
    std::array<const char*, 4> Plain, Heading;
    const DateWords* Dates;
    bool FitsLabels = false;    // the labels of the layouts are as wide as texts in this language need
    bool BreaksInWords = false; // lines can end between nearly all letters
};
const Traits& Used();
// Takes a code such as "ja". Texts that are already laid out keep their look until they change.
void Use(const std::string& code);
// Loads one more font ahead of time, as the first text of each font takes some milliseconds. False when all are loaded.
bool PrepareFont();
} // namespace TextLanguage
