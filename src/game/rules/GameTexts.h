// Texts in the language of the player, and which words a name or a message may hold.
#pragma once

#include "engine/Containers.h"

class TimeSpan;

class GameTexts {
public:
    // --- Texts by their key (GameTexts.cpp)
    // For a plain text call Words (game/texts/Words.h). All these functions return the key if there is no such text;
    // where it may be missing, bHasData tells whether it is there.
    static std::string GetTranslationFile(const std::string& strKey);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData);
    // These also replace each BeforeStr by its AfterStr.
    static std::string GetTranslationFile(const std::string& strKey, const std::string& BeforeStr,
                                          const std::string& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr);
    // Fills a span of time into places such as "<Hours=%d hours>". Units that are 0 are left out unless bUseZeroUnit.
    static std::string GetDate_From_TransRichText2(const std::string& Str_TransRichText, bool bUseZeroUnit,
                                                   const TimeSpan& timeSpan);
    // autoKey: a key that names the place in the code that first used the text.
    static std::string GetAutoTranslate(const std::string& autoKey);
    // Replaces each place "<Key=text>" by what getValue answers to its text, such as ReplaceMatch.
    static std::string RegaxReplace(const std::string& Origin, const std::string& Key,
                                    const std::function<std::string(const std::string& text)>& getValue);
    // The text with one word replaced; nothing if bRemovematch.
    static std::string ReplaceMatch(const std::string& text, const std::string& BeforeKey, const std::string& AfterKey,
                                    bool bRemovematch);
    static bool IsEngineRichTextTag(std::string_view tag); // whether labels understand this tag, such as "<b>"
    // Takes all such tags out of what a player has written.
    static std::string RichTextChange(const std::string& strWords);

    // --- Names and prohibited words (GameTexts_Names.cpp)
    // True for a forbidden text. bMake: the text is a new name, so HasLettersOfNames must hold, too.
    static bool CheckProhibitWords(const std::string& strWords, bool bMake);
    static std::string ProhibitWordsChange(const std::string& strWords); // replaces prohibited words by stars
    static std::string ReturnProhibitWords(const std::string& words);    // as many stars as the word has letters
};
