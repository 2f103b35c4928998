// The texts of the game in the player's language. A text is found by its term, such as "UI.MAIN.ICON.INVEN", or by the
// Korean text itself: those of layouts, of tables and of the server have no term. What a language lacks is shown in
// Korean.
//
// Terms stand in sources, which are asked in order; each takes sheets of texts, and the newest text of a term counts.
// The client's own texts are there from the first question on; those of another language from its first use on.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "game/LanguageSource.h"

class Localization {
public:
    // The text of a term, or none when no source has it.
    static const std::string* Find(std::string_view term);
    // The text of a term; the term itself when there is none. So it takes a Korean text as well.
    static std::string Translate(std::string_view term);
    // What a Korean text says in the player's language; the text itself where that is unknown. A number in it may be
    // any other: "3단계" is found as "#단계", too.
    static std::string Say(std::string_view korean);
    static std::string WithoutNumbers(std::string_view korean); // "#단계"; markup and patterns keep theirs

    static bool HasHangul(std::string_view text); // whole syllables
    // The letters of the game's name are pictures, and other ones for other languages.
    static std::string PictureOf(const std::string& sprite);

    static const std::string& Language(); // "Korean" at first
    static void SetLanguage(std::string_view language);
    static bool Has(std::string_view language); // the client has texts in it
    // The player's choice is kept for the next start.
    static void Choose(std::string_view language);
    static void TakeUpChoice();
    // For labels that show a term; raised when the language changes and after new sheets.
    static Handlers<> Changed;
    // Told of each term that Translate found no text for.
    static Handlers<std::string_view> Missed;
    // Told of each Korean text that another language lacks, while it is asked for.
    static Handlers<std::string_view> Untranslated;

    // Where the client's own texts are, a folder for each language; to be set before the first question.
    static inline std::string Folder = "content/texts";
    // The first source holds the client's own texts; those of another language stand in one of their own, "Texts_JP".
    static List<LanguageSource>& Sources();
    // Forgets all sheets but the client's own.
    static void Reset();

private:
    static List<LanguageSource> OwnSources();
    static const std::string* FindIn(std::string_view language, std::string_view term);
    static std::optional<std::string> FindPhrase(std::string_view korean);
};
