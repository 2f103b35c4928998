// The texts of the game by term, in the player's language. Terms stand in sources, which are asked in order; each takes
// sheets of texts, and the newest text of a term counts. The client's own texts are there from the first question on.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

class LanguageSource {
public:
    std::string Name;
    std::string Separator; // between the columns of its sheets: the first character; a comma when empty

    // Takes over the texts of a sheet. Its first line names the columns: the term's, then one for each language. Fields
    // may be quoted. Returns a line for the log.
    std::string Import(std::string_view sheet, char separator = ',');
    // None when the source lacks the term in that language. An empty text is a text.
    const std::string* Find(std::string_view language, std::string_view term) const;

private:
    struct TextHash : std::hash<std::string_view> {
        using is_transparent = void;
    };
    using Texts = std::unordered_map<std::string, std::string, TextHash, std::equal_to<>>;
    std::map<std::string, Texts, std::less<>> languages;
};

class Localization {
public:
    // The text of a term, or none when no source has it.
    static const std::string* Find(std::string_view term);
    // The text of a term; the term itself when there is none.
    static std::string Translate(std::string_view term);

    static const std::string& Language(); // "Korean" at first
    static void SetLanguage(std::string_view language);
    // For labels that show a term; raised when the language changes and after new sheets.
    static Handlers<> Changed;
    // Told of each term that Translate found no text for.
    static Handlers<std::string_view> Missed;

    // Where the client's own texts are; to be set before the first question.
    static inline std::string Folder = "content/texts";
    // The first source holds the client's own texts.
    static List<LanguageSource>& Sources();
    // Forgets all sheets but the client's own.
    static void Reset();

private:
    static LanguageSource ReadOwnTexts();
};
