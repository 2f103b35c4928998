// The texts of the game in the player's language. A text is found by its term, such as "UI.MAIN.ICON.INVEN", or by the
// Korean text itself, because texts in layouts, in tables and from the server have no term. If there is no translation,
// the Korean text is shown. The text "=TextData.NPCInfo.Name.2009" stands for that of the other term, so that a name is
// written once.
//
// The texts come from sources, which are searched in order. A source can import several sheets; if a term is in more
// than one, the newest sheet counts. The client's own texts are read when the first text is looked up; those of another
// language when that language is first used.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "game/LanguageSource.h"

#include <span>

class Localization {
public:
    // The text of a term; null if no source has it.
    static const std::string* Find(std::string_view term);
    // The text of a term. If there is no such term, the argument itself is returned, so a Korean text can be passed as
    // well.
    static std::string Translate(std::string_view term);
    // The name or the description of a row in a table. Rows without a text of their own have that of the thing that
    // they are about:
    //     NameOfRow("MapaeCollectionInfo.SujibName.7", "MapaeInfo.Name.12")
    static std::string NameOfRow(const std::string& own, const std::string& thing);
    // Translates a Korean text; returns it unchanged if there is no translation. Numbers in it don't matter: "3단계" is
    // also found as "#단계".
    static std::string Say(std::string_view korean);
    // Replaces numbers by "#", as in "#단계"; numbers in markup and in patterns stay.
    static std::string WithoutNumbers(std::string_view korean);

    static bool HasHangul(std::string_view text); // whether the text contains a whole Korean syllable
    // The name of the game is drawn with pictures of its letters. Returns the picture for the current language.
    static std::string PictureOf(const std::string& sprite);

    // A language that the player can choose. The name of its folder of texts is also its code for TextLanguage, which
    // knows its fonts and dates.
    struct OwnLanguage {
        const char *Name, *Folder, *Source; // Source: the name of its LanguageSource
        const char* Label;                  // the key of the text that names it on the button for changing the language
    };
    static std::span<const OwnLanguage> Languages(); // Korean comes first

    static const std::string& Language(); // starts as "Korean"
    static void SetLanguage(std::string_view language);
    static bool Has(std::string_view language); // whether the client has texts in this language
    static std::string Next();                  // the one that follows when the player asks for another language
    static std::string Label();                 // the name of the current language
    // Choose also keeps the language for the next start; TakeUpChoice sets the language that was kept.
    static void Choose(std::string_view language);
    static void TakeUpChoice();
    // Raised when the language has changed or new sheets were imported. Labels that show a term then read their text
    // again.
    static Handlers<> Changed;
    // Raised for each term that Translate finds no text for.
    static Handlers<std::string_view> Missed;
    // Raised for each Korean text that has no translation in the current language.
    static Handlers<std::string_view> Untranslated;

    // The client's own texts: one folder for each language. Set it before the first text is looked up.
    static inline std::string Folder = "content/texts";
    // The first source holds the client's own Korean texts. Each other language has a source of its own, such as
    // "Texts_JP".
    static List<LanguageSource>& Sources();
    // Forgets all sheets except for the client's own.
    static void Reset();

private:
    static List<LanguageSource> OwnSources();
    static const std::string* FindIn(std::string_view language, std::string_view term);
    static std::optional<std::string> FindPhrase(std::string_view korean);
};
