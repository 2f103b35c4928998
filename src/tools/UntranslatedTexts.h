// For translators: finds the Korean texts that have no translation yet. It looks up everything that the client could
// show: the texts with keys, the labels of layouts, names in tables, and sentences of the stand-in server.
#pragma once

#include "engine/Standard.h"

class UntranslatedTexts {
public:
    // content: the folder with the game's content. language: its name as in the tables of texts, such as "Japanese".
    // Writes a table with the columns Korean and that language into `file`. Each text comes once, with "#" for its
    // numbers, and the last column is empty. FILE.places says where each text was first found. Returns the number of
    // texts; nothing if the file can't be written.
    static std::optional<int> Write(const std::string& content, const std::string& language, const std::string& file);
};
