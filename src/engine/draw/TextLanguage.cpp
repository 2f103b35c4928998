/*
 * Keeps a pointer to one row of a fixed table of languages, which other code reads through Used
 * and switches through Use. A switch starts the count of prepared fonts anew and has TextFonts
 * load its faces again. PrepareFont goes through a list of sample letters and styles, one per
 * call, and draws each into a small painter.
 */
#include "engine/draw/TextLanguage.h"

#include "engine/DateTime.h"
#include "engine/draw/Painter.h"
#include "engine/draw/TextFonts.h"

namespace {
constexpr TextLanguage::Traits knownLanguages[] = {
    {.Code = "ko",
     .Plain = {"NanumBarunGothic", "NanumGothic", "Noto Sans CJK KR", "Noto Sans KR"},
     .Heading = {"Noto Serif CJK KR", "Noto Serif KR", "NanumMyeongjo", "IPAexMincho"},
     .Dates = &DateWords::Korean,
     .FitsLabels = true},
    {.Code = "ja",
     .Plain = {"VL PGothic", "Noto Sans CJK JP", "Noto Sans JP", "NanumBarunGothic"},
     .Heading = {"IPAexMincho", "Noto Serif CJK JP", "Noto Serif JP", "NanumMyeongjo"},
     .Dates = &DateWords::Japanese,
     .BreaksInWords = true},
};
const TextLanguage::Traits* usedLanguage = &knownLanguages[0];
size_t preparedFonts = 0; // for that language
} // namespace

const TextLanguage::Traits& TextLanguage::Used() {
    return *usedLanguage;
}
void TextLanguage::Use(const std::string& code) {
    for (const Traits& known : knownLanguages) {
        // A code that isn't in the table changes nothing. The language already in use is skipped
        // too, so its fonts aren't loaded again.
        if (code != known.Code || &known == usedLanguage) continue;
        usedLanguage = &known;
        preparedFonts = 0;
        // The pointer must be set before this call, since LoadFaces reads the language through
        // Used.
        TextFonts::LanguageChanged();
        return;
    }
}

bool TextLanguage::PrepareFont() {
    struct Font {
        const char* Letter; // one that only this font has
        TextStyle Style;
    };
    static const std::vector<Font> all = [] {
        std::vector<Font> fonts;
        for (const char* letter : {"가", "F", "武"}) // Korean, Latin and Chinese
            for (const bool isHeading : {false, true})
                for (const bool isBold : {false, true})
                    fonts.push_back({letter, {.Bold = isBold, .Heading = isHeading}});
        return fonts;
    }();
    // 3 letters, 2 faces and 2 weights make 12 entries, so the 13th call returns false.
    if (preparedFonts == all.size()) return false;
    const Font& next = all[preparedFonts++];
    TextLayout text;
    text.SetStyle(next.Style);
    text.SetText(next.Letter);
    Painter(32, 32).DrawText(text, {}, Color::White);
    return true;
}
