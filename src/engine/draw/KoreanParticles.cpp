#include "engine/draw/KoreanParticles.h"

#include <glib.h>

namespace {

struct Pair {
    std::string_view AfterConsonant, AfterVowel;
    bool TakesL = false;
};
constexpr Pair pairs[] = {{"을", "를"},   {"이", "가"},         {"은", "는"},   {"과", "와"},
                          {"아", "야"},   {"으로", "로", true}, {"이라", "라"}, {"이나", "나"},
                          {"이며", "며"}, {"이랑", "랑"},       {"이여", "여"}};

// A way in which a text can hold both forms, such as "을(를)", "(을)를" or "(으)로".
struct Spelling {
    std::string Text;
    size_t Bracket; // its place in the text, in bytes
    const Pair* Of;
};
std::vector<Spelling> AllSpellings() {
    std::vector<Spelling> all;
    for (const Pair& pair : pairs) {
        const auto add = [&](std::string_view before, std::string_view inside, std::string_view behind) {
            all.push_back({fmt::format("{}({}){}", before, inside, behind), before.size(), &pair});
        };
        const std::string_view one = pair.AfterConsonant, other = pair.AfterVowel;
        add(one, other, "");
        add(other, one, "");
        if (one.ends_with(other)) {
            add("", one.substr(0, one.size() - other.size()), other);
        } else {
            add("", one, other);
            add("", other, one);
        }
    }
    return all;
}

enum class Sound { Vowel, Consonant, L };

Sound SoundOf(char32_t letter) {
    if (letter >= U'가' && letter <= U'힣') {
        // Unicode orders the syllables by their sounds, and the last sound changes with each one. The first of every 28
        // syllables ends in a vowel.
        constexpr char32_t None = 0, Rieul = 8, Lasts = 28;
        const char32_t last = (letter - U'가') % Lasts;
        return last == None ? Sound::Vowel : last == Rieul ? Sound::L : Sound::Consonant;
    }
    switch (letter) {
    case '1': // 일
    case '7': // 칠
    case '8': // 팔
    case 'L':
    case 'l':
    case 'R': return Sound::L; // Korean pronounces L as 알; an "r" at the end of a word is silent
    case '0':                  // 영, 십, 백, 천, 만
    case '3':                  // 삼
    case '6':                  // 육
    case 'M':
    case 'm':
    case 'N':
    case 'n': return Sound::Consonant;
    default: return Sound::Vowel;
    }
}

// Characters that aren't spoken. The last sound is in front of them.
bool IsSilent(char32_t letter) {
    return std::u32string_view(U" \t\u200B)]}>\"'”’」』》〉】.,!?~★☆").find(letter) != std::u32string_view::npos;
}

} // namespace

std::optional<KoreanParticle> KoreanParticle::Find(std::string_view text, size_t from) {
    static const std::vector<Spelling> spellings = AllSpellings();
    for (size_t open = text.find('(', from); open != std::string_view::npos; open = text.find('(', open + 1))
        for (const auto& [spelling, bracket, pair] : spellings)
            if (open >= from + bracket && text.substr(open - bracket).starts_with(spelling))
                return KoreanParticle{open - bracket, spelling.size(), pair->AfterConsonant, pair->AfterVowel,
                                      pair->TakesL};
    return std::nullopt;
}

std::string_view KoreanParticle::After(std::string_view before) const {
    // A remark in brackets behind a word doesn't count: "철검(새것)을" follows 검.
    if (before.ends_with(')')) {
        const size_t open = before.rfind('(');
        const bool isBehindWord = open != before.npos && open > 0 && !g_ascii_isspace(before[open - 1]);
        if (isBehindWord) before = before.substr(0, open);
    }
    for (const char* at = before.data() + before.size(); at > before.data();) {
        at = g_utf8_prev_char(at);
        const char32_t letter = g_utf8_get_char(at);
        if (letter == '\n') break;
        if (IsSilent(letter)) continue;
        const Sound sound = SoundOf(letter);
        return sound == Sound::Vowel || (sound == Sound::L && TakesL) ? AfterVowel : AfterConsonant;
    }
    return AfterVowel;
}
