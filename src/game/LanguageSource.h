// Texts by their terms, in several languages, as sheets bring them. Who looks for a text asks Localization.
#pragma once

#include "engine/Standard.h"

class LanguageSource {
public:
    std::string Name;
    std::string Separator; // between the columns of its sheets: the first character; a comma when empty

    // Takes over the texts of a sheet. Its first line names the columns: the term's, then one for each language. Fields
    // may be quoted. Returns a line for the log.
    std::string Import(std::string_view sheet, char separator = ',');
    // None when the source lacks the term in that language. An empty text is a text.
    const std::string* Find(std::string_view language, std::string_view term) const;

    std::vector<std::string> Terms(std::string_view language) const; // in byte order

private:
    friend class Localization;
    struct TextHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    using Texts = std::unordered_map<std::string, std::string, TextHash, std::equal_to<>>;
    std::map<std::string, Texts, std::less<>> languages;
    std::string unread; // the folder of the client's own texts that nobody has asked for yet
    void ReadOwnTexts();
    std::string Import(std::string_view sheet, char separator, bool replaces);
};
