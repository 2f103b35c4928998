// Holds texts by their term, in several languages, as they were imported from sheets. To look up a text, call
// Localization.
#pragma once

#include "engine/TextMap.h"

class LanguageSource {
public:
    std::string Name;
    std::string Separator; // the first character separates the columns of a sheet; empty means a comma

    // Takes over the texts of a sheet. Its first line names the columns: the term's, then one for each language. Fields
    // may be quoted. Returns a line for the log.
    std::string Import(std::string_view sheet, char separator = ',');
    // Null if the source has no text for the term in that language. An empty text counts as a text.
    const std::string* Find(std::string_view language, std::string_view term) const;

    std::vector<std::string> Terms(std::string_view language) const; // all terms, in byte order

private:
    friend class Localization;
    using Texts = TextMap<std::string>;
    std::map<std::string, Texts, std::less<>> languages;
    std::string unread; // the folder of the client's own texts, as long as they haven't been read
    void ReadOwnTexts();
    std::string Import(std::string_view sheet, char separator, bool replaces);
};
