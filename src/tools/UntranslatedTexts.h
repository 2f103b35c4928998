// For translators: which Korean texts another language lacks. It asks for all that the client could show, as the client
// does: the texts of terms, labels of layouts, names in tables, and what the stand-in server writes.
#pragma once

#include "engine/Standard.h"

class UntranslatedTexts {
public:
    // Writes a sheet "Korean,Japanese" whose last column is empty: every text once, numbers in it as "#". Beside it, in
    // FILE.places, stands where each was found first. Returns how many there are; none when the file can't be written.
    static std::optional<int> Write(const std::string& content, const std::string& language, const std::string& file);
};
