// Texts in the language of the player, and which words a name or a message may hold.
#pragma once

#include "engine/Containers.h"

class TimeSpan;

class GameTexts {
public:
    // --- Texts. A missing term gives its key; bHasData tells it apart (GameTexts.cpp). For a plain one call Words
    // (game/texts/Words.h); here parts of it are replaced: each BeforeStr by its AfterStr, or the places for a time,
    // which is timeSpan less DifftimeSpan. Its units that are 0 are left out unless bUseZeroUnit.
    static std::string GetTranslationFile(const std::string& strKey);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData);
    static std::string GetTranslationFile(const std::string& strKey, const std::string& BeforeStr,
                                          const std::string& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, const List<std::string>& BeforeStr,
                                          const List<std::string>& AfterStr);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, bool bUseZeroUnit,
                                          const TimeSpan& timeSpan);
    static std::string GetTranslationFile(const std::string& strKey, bool& bHasData, bool bUseZeroUnit,
                                          const TimeSpan& timeSpan, const TimeSpan& DifftimeSpan);
    static std::string GetDate_From_TransRichText2(const std::string& Str_TransRichText, bool bUseZeroUnit,
                                                   const TimeSpan& timeSpan, const TimeSpan& DifftimeSpan);
    static std::string GetAutoTranslate(const std::string& autoKey); // of the place in the code that first used it
    static bool IsEngineRichTextTag(std::string_view tag);
    static std::string RichTextChange(const std::string& strWords);

    // --- Names and prohibited words (GameTexts_Names.cpp)
    // True when refused. Of a name that is made (bMake) each letter has to be allowed, too.
    static bool CheckProhibitWords(const std::string& strWords, bool bMake);
    static bool CheckCommercialHangul(const std::string& strWords);      // every font has its syllables
    static std::string ProhibitWordsChange(const std::string& strWords); // with stars for such words
    static std::string ReturnProhibitWords(const std::string& words);    // these stars
};
