/*
 * Reads the names of sprites and supplies the shapes from which their pictures are put together.
 * SpriteName splits a name once, when it is made, into words, a number, a grade and hashes;
 * matching, colours and choices then work from these, so a name leads to the same result each
 * time. Most shape functions just add a path to the pen and leave the painting to the caller,
 * often through Form or Cord, which expect a finished path. Korean syllables go from a Unicode
 * number through the letter tables to strokes in a square from -1 to 1, which Syllable then places
 * and stretches.
 */
#include "art/sprites/SpriteArt_Parts.h"

#include "art/ElementLooks.h"
#include "art/RankLooks.h"
#include "art/field/FigureWear.h"

#include <charconv>

namespace {

// FNV-1a with a final mix that carries the high bits down, since Pick takes a remainder. The cast
// keeps bytes above 127 from being extended with their sign where char is signed. A change here
// changes each picture that is chosen by hash.
uint32_t HashOfName(std::string_view text) {
    uint32_t hash = 2166136261u;
    for (char letter : text) hash = (hash ^ static_cast<uint8_t>(letter)) * 16777619u;
    hash ^= hash >> 15;
    hash *= 0x2C1B3C6Du;
    return hash ^ hash >> 12;
}

// Covers ASCII alone, whatever the locale. Bytes of other letters therefore count as separators in
// a name.
bool IsLower(char c) {
    return c >= 'a' && c <= 'z';
}
bool IsUpper(char c) {
    return c >= 'A' && c <= 'Z';
}
bool IsDigit(char c) {
    return c >= '0' && c <= '9';
}

// The order matters: Tone takes the first word that the name has, so "blue fire" is blue and not
// the colour of fire.
const std::pair<const char*, uint32_t> colorWords[] = {
    {"red", 0xC8402F},
    {"blue", 0x3C78C8},
    {"green", 0x3F9E62},
    {"yellow", 0xE6BE3C},
    {"white", 0xE9E6DC},
    {"black", 0x3A3640},
    {"purple", 0x8E57BE},
    {"pink", 0xE489AE},
    {"brown", 0x8F6038},
    {"orange", 0xE28432},
    {"gray", 0x8C8C8C},
    {"grey", 0x8C8C8C},
    {"gold", 0xE3B045},
    {"silver", 0xC3CCD4},
    {"jade", 0x56B594},
    {"fire", ElementLooks::Fire.Paint},
    {"ice", ElementLooks::Ice.Paint},
    {"wind", ElementLooks::Wind.Paint},
    {"thunder", ElementLooks::Thunder.Paint},
    {"poison", ElementLooks::Poison.Paint},
    {"light", ElementLooks::Light.Paint},
    {"dark", ElementLooks::Dark.Paint},
    {"earth", ElementLooks::Earth.Paint},
    {"soil", 0xB07840},
    {"water", ElementLooks::Water.Paint},
    {"blood", 0xA2222C},
    {"wood", 0x5E9A4A},
    {"metal", 0xB8C4CE},
};

// The grades must stay in rising order. The constructor goes through the whole list and keeps the
// last match, so a name with "normal" and "rare" gets 4.
const std::pair<const char*, int> gradeWords[] = {
    {"normal", 1},   {"common", 2}, {"middle", 2}, {"superior", 3}, {"high", 3},
    {"uncommon", 3}, {"rare", 4},   {"hero", 5},   {"legend", 6},
};

} // namespace

// "SwordMan_PC2" becomes sword, man, pc and 2. Hash covers the text as written, with its case and
// separators, while Family comes from the words.
SpriteName::SpriteName(std::string_view name) : Text(name), Hash(HashOfName(name)) {
    std::string word;
    // Ends the current word. It may be called several times at one border, as an empty word is
    // skipped.
    auto end = [&] {
        if (word.empty()) return;
        if (IsDigit(word[0])) {
            int value = 0;
            // The last number that fits an int wins. One that is too large leaves Number unchanged
            // and is stored as the word "0".
            if (std::from_chars(word.data(), word.data() + word.size(), value).ec == std::errc()) Number = value;
            // Drops leading zeros, so that "007" is found as "7".
            word = std::to_string(value);
        } else if (word == "btn") {
            word = "button";
        }
        Words.push_back(std::move(word));
        // A moved string may hold anything, so it is cleared before the next word.
        word.clear();
    };
    for (size_t i = 0; i < name.size(); ++i) {
        // Both ends of the name act as if a separator stood there, which saves checks for missing
        // neighbours.
        char c = name[i], before = i ? name[i - 1] : '_', after = i + 1 < name.size() ? name[i + 1] : '_';
        // Splits names such as "SwordMan_PC2": a word begins with a capital after or before a small letter, and
        // wherever letters and digits meet.
        const bool isCapitalOfWord = IsUpper(c) && (IsLower(before) || (IsUpper(before) && IsLower(after)));
        const bool isOtherKind = IsDigit(c) != IsDigit(before);
        if (isCapitalOfWord || isOtherKind) end();
        if (IsUpper(c) || IsLower(c) || IsDigit(c))
            word += IsUpper(c) ? static_cast<char>(c + 32) : c;
        else
            end();
    }
    end();
    // Numbers are left out, so "Sword_1" and "Sword_2" share a family. The order of the words
    // counts.
    for (const std::string& part : Words)
        if (!IsDigit(part[0])) Family = Family * 31 + HashOfName(part);
    for (auto& [known, grade] : gradeWords)
        if (Has(known)) Grade = grade;
    // A stated number beats the words above: "Rare_Grade_5" has grade 5, not 4.
    if ((Has("grade") || Has("class")) && Number > 0) Grade = Number;
}

// Compares whole words, so "red" isn't found in "hundred". The word must be in small letters.
bool SpriteName::Has(std::string_view word) const {
    return std::find(Words.begin(), Words.end(), word) != Words.end();
}

// The words are separated by single spaces and may stand in any order in the name. An empty list
// fits every name.
bool SpriteName::HasAll(std::string_view words) const {
    while (!words.empty()) {
        const size_t end = std::min(words.find(' '), words.size());
        if (!Has(words.substr(0, end))) return false;
        // Removes the word and its space. The last word has no space after it, and removing more
        // than is left would be undefined.
        words.remove_prefix(std::min(end + 1, words.size()));
    }
    return true;
}

// Gives the number of words in the key and the place of its last word in the name: for
// "Season_Pass_1001", "pass" gives 1 and 1, "season pass 1001" gives 3 and 2.
WordFit FitOf(std::string_view words, const SpriteName& name) {
    if (!name.HasAll(words)) return {};
    // For a single word rfind gives npos, and npos + 1 wraps to 0, which takes the whole text.
    const std::string_view last = words.substr(words.rfind(' ') + 1);
    return {1 + std::ranges::count(words, ' '), std::ranges::find(name.Words, last) - name.Words.begin()};
}

// Different salts give one name separate choices. count must not be 0. The shift brings high bits
// into the remainder.
uint32_t SpriteName::Pick(uint32_t count, uint32_t salt) const {
    uint32_t mixed = (Hash + salt * 0x9E3779B9u) * 0x85EBCA6Bu;
    return (mixed ^ mixed >> 16) % count;
}

Color SpriteName::Tone() const {
    for (auto& [word, rgb] : colorWords)
        if (Has(word)) return Hex(rgb);
    static constexpr uint32_t tones[] = {0x9FAAB6, 0xB98246, 0x4F8FD0, 0x4FAE84,
                                         0xE3B045, 0xC8473A, 0x9162C4, 0x3FA9B8};
    // Without a colour word, the number walks through the tones, so that neighbours in a series
    // differ: 10 gives entry 2. Otherwise the hash picks. Both 8s are the length of the table.
    return Hex(tones[Number > 0 ? static_cast<uint32_t>(Number) % 8 : Pick(8, 3)]);
}

Color GradeColor(int rank) {
    return Hex(LookOfRank(rank).Paint);
}

void Form(ArtPen& pen, const Color& color, float line) {
    pen.Keep().FillSlant(Lighter(color, 0.4f), Darker(color, 0.4f));
    pen.Stroke(inkLine, line);
}
// Strokes the same path twice, the wider dark line first. A width of 6 with a line of 4 leaves a
// rim of 2 on each side.
void Cord(ArtPen& pen, const Color& color, float width, float line) {
    pen.Keep().Stroke(inkLine, width + line);
    pen.Stroke(color, width);
}

// Lays a Catmull-Rom curve through flat x, y pairs, of which there must be at least one.
static ArtPen& CurveThrough(ArtPen& pen, std::initializer_list<float> points, bool closed) {
    const float* at = points.begin();
    const int count = static_cast<int>(points.size()) / 2;
    const auto point = [&](int i) {
        // Indexes run from -1 to count + 1. A closed curve wraps around; an open one repeats its
        // end points.
        i = closed ? (i + count) % count : std::clamp(i, 0, count - 1);
        return Vector2{at[i * 2], at[i * 2 + 1]};
    };
    pen.Move(at[0], at[1]);
    for (int i = 0; i < (closed ? count : count - 1); ++i) {
        // The handles are a sixth of the way between a point's neighbours. An open curve through
        // 0, 0, then 60, 0, then 60, 60 leaves the first point towards 10, 0 and arrives at the
        // second from 50, -10.
        const Vector2 from = point(i), to = point(i + 1), leave = from + (to - point(i - 1)) * (1 / 6.f),
                      arrive = to - (point(i + 2) - from) * (1 / 6.f);
        pen.Curve(leave.X, leave.Y, arrive.X, arrive.Y, to.X, to.Y);
    }
    return closed ? pen.Close() : pen;
}
// The last point is joined to the first, so the first shouldn't be repeated.
ArtPen& Blob(ArtPen& pen, std::initializer_list<float> points) {
    return CurveThrough(pen, points, true);
}
ArtPen& Bend(ArtPen& pen, std::initializer_list<float> points) {
    return CurveThrough(pen, points, false);
}
ArtPen& LeafyRim(ArtPen& pen, float x, float y, float radius) {
    constexpr int arcs = 9, steps = 5;
    // The turn comes from the place, so rims at different places look different but stay the same
    // when drawn again.
    const float turn = x * 0.37f + y * 0.11f;
    for (int i = 0; i < arcs * steps; ++i) {
        // part starts again at 0 with each arc, so the rim dips to 0.9 of the radius between arcs
        // and swells to about 1.05 within them.
        const float part = static_cast<float>(i % steps) / steps,
                    angle = static_cast<float>(i) * 6.2832f / (arcs * steps) + turn,
                    out = radius * (0.9f + 0.16f * std::sin(part * 3.1416f));
        const float atX = x + std::cos(angle) * out, atY = y + std::sin(angle) * out * 0.88f;
        if (i == 0)
            pen.Move(atX, atY);
        else
            pen.Line(atX, atY);
    }
    return pen.Close();
}
ArtPen& PineCushion(ArtPen& pen, float x, float y, float radius) {
    const float r = radius;
    pen.Move(x - r, y - r * 0.05f)
        .Curve(x - r * 1.02f, y - r * 0.3f, x - r * 0.74f, y - r * 0.42f, x - r * 0.56f, y - r * 0.34f)
        .Curve(x - r * 0.42f, y - r * 0.66f, x + r * 0.12f, y - r * 0.68f, x + r * 0.26f, y - r * 0.42f)
        .Curve(x + r * 0.5f, y - r * 0.54f, x + r * 1.02f, y - r * 0.36f, x + r, y - r * 0.05f);
    // Four flat curves lead back along the underside to the starting point, after three higher
    // ones over the top.
    return pen.Curve(x + r * 0.98f, y + r * 0.14f, x + r * 0.6f, y + r * 0.16f, x + r * 0.5f, y + r * 0.05f)
        .Curve(x + r * 0.4f, y + r * 0.2f, x + r * 0.06f, y + r * 0.2f, x, y + r * 0.08f)
        .Curve(x - r * 0.08f, y + r * 0.2f, x - r * 0.42f, y + r * 0.18f, x - r * 0.5f, y + r * 0.04f)
        .Curve(x - r * 0.62f, y + r * 0.15f, x - r * 0.98f, y + r * 0.12f, x - r, y - r * 0.05f)
        .Close();
}
// Adds five separate open arcs, meant for a stroke. With the same place and radius they stay
// within the width of PineCushion.
ArtPen& PineTufts(ArtPen& pen, float x, float y, float radius) {
    struct Tuft {
        float X, Y, Half;
    };
    static constexpr Tuft tufts[]{{-0.6f, -0.2f, 0.26f},
                                  {-0.12f, -0.42f, 0.34f},
                                  {0.5f, -0.26f, 0.28f},
                                  {-0.3f, -0.06f, 0.22f},
                                  {0.2f, -0.1f, 0.24f}};
    for (const Tuft& tuft : tufts) {
        const float atX = x + tuft.X * radius, atY = y + tuft.Y * radius, half = tuft.Half * radius;
        pen.Move(atX - half, atY + radius * 0.07f);
        pen.Curve(atX - half * 0.5f, atY - radius * 0.08f, atX + half * 0.5f, atY - radius * 0.08f, atX + half,
                  atY + radius * 0.07f);
    }
    return pen;
}

// The Korean consonants as lines. Each point is a column and a row from 0 to 9; "/" begins a new line.
static constexpr const char* consonants[] = {
    "00 90 89",                               // ㄱ
    "00 09 99",                               // ㄴ
    "90 00 09 99",                            // ㄷ
    "00 90 94 04 09 99",                      // ㄹ
    "00 90 99 09 00",                         // ㅁ
    "00 09 99 90/05 95",                      // ㅂ
    "50 43 09/43 99",                         // ㅅ
    "30 60 93 96 69 39 06 03 30",             // ㅇ
    "00 90/50 43 09/43 99",                   // ㅈ
    "30 60/03 93/53 45 09/45 99",             // ㅊ
    "00 90 89/05 85",                         // ㅋ
    "90 00 09 99/05 95",                      // ㅌ
    "00 90/09 99/20 29/70 79",                // ㅍ
    "30 60/03 93/35 65 86 88 69 39 18 16 35", // ㅎ
};
// The consonant for each number that Unicode gives to the first and the last letter of a syllable. -1: double and
// joined letters, which no sign uses.
static constexpr int firstLetters[] = {0, -1, 1, 2, -1, 3, 4, 5, -1, 6, -1, 7, 8, -1, 9, 10, 11, 12, 13};
// Entry 0 stands for a syllable without a last letter. StrokesOf divides by the length of this
// table, so it must keep its 28 entries.
static constexpr int lastLetters[] = {-1, 0,  -1, -1, 1,  -1, -1, 2, 3, -1, -1, -1, -1, -1,
                                      -1, -1, 4,  5,  -1, 6,  -1, 7, 8, 9,  10, 11, 12, 13};
struct VowelLines {
    const char *Beside, *Below; // the lines of the vowel beside and below the first letter
};
// In the order of Unicode, which StrokesOf relies on to find a vowel by its number.
static constexpr VowelLines vowels[] = {
    {"20 29/24 94", ""},                  // ㅏ
    {"10 19/14 84/80 89", ""},            // ㅐ
    {"20 29/23 93/26 96", ""},            // ㅑ
    {"10 19/13 83/16 86/80 89", ""},      // ㅒ
    {"70 79/04 74", ""},                  // ㅓ
    {"50 59/04 54/90 99", ""},            // ㅔ
    {"70 79/03 73/06 76", ""},            // ㅕ
    {"50 59/03 53/06 56/90 99", ""},      // ㅖ
    {"", "09 99/50 59"},                  // ㅗ
    {"20 29/24 94", "09 99/50 59"},       // ㅘ
    {"10 19/14 84/80 89", "09 99/50 59"}, // ㅙ
    {"50 59", "09 99/50 59"},             // ㅚ
    {"", "09 99/30 39/60 69"},            // ㅛ
    {"", "00 90/50 59"},                  // ㅜ
    {"70 79/04 74", "00 90/50 59"},       // ㅝ
    {"50 59/04 54/90 99", "00 90/50 59"}, // ㅞ
    {"50 59", "00 90/50 59"},             // ㅟ
    {"", "00 90/30 39/60 69"},            // ㅠ
    {"", "05 95"},                        // ㅡ
    {"50 59", "05 95"},                   // ㅢ
    {"50 59", ""},                        // ㅣ
};

// The places of a syllable's letters, in a square from -1 to 1.
struct LetterRooms {
    Rect First, Beside, Below; // Beside and Below are for the vowel
};
// The places depend on where the vowel is: beside the first letter, below it, or both.
struct RoomsByVowel {
    LetterRooms Beside, Below, Both;
};
static constexpr RoomsByVowel roomsOfOpen{.Beside = {{-1, -0.9f, 1.05f, 1.7f}, {0.35f, -1, 0.65f, 2}, {}},
                                          .Below = {{-0.7f, -1, 1.4f, 1}, {}, {-1, 0.3f, 2, 0.7f}},
                                          .Both = {{-1, -1, 1.05f, 1}, {0.35f, -1, 0.65f, 2}, {-1, 0.3f, 1.3f, 0.5f}}};
// These rooms end at 0.3 or higher up, which leaves the strip from 0.4 to 1 for the last letter.
static constexpr RoomsByVowel roomsAboveLast{
    .Beside = {{-1, -0.9f, 1.05f, 0.85f}, {0.35f, -1, 0.65f, 1.1f}, {}},
    .Below = {{-0.7f, -1, 1.4f, 0.6f}, {}, {-1, -0.1f, 2, 0.4f}},
    .Both = {{-1, -1, 1.05f, 0.6f}, {0.35f, -1, 0.65f, 1.1f}, {-1, -0.1f, 1.3f, 0.4f}}};
static constexpr Rect roomOfLast{-0.65f, 0.4f, 1.45f, 0.6f};

static const LetterRooms& RoomsFor(const VowelLines& vowel, bool hasLast) {
    const RoomsByVowel& rooms = hasLast ? roomsAboveLast : roomsOfOpen;
    const bool isBeside = *vowel.Beside, isBelow = *vowel.Below;
    if (isBeside && isBelow) return rooms.Both;
    return isBeside ? rooms.Beside : rooms.Below;
}

// Unicode numbers syllables as (first * 21 + vowel) * 28 + last. 한 is number 10588, which gives
// first 18, vowel 0 and last 4: ㅎ, ㅏ and ㄴ. Anything but a whole syllable gives no strokes.
std::vector<std::vector<Vector2>> StrokesOf(char32_t syllable) {
    constexpr char32_t first = U'가', last = U'힣';
    constexpr size_t Vowels = std::size(vowels), Ends = std::size(lastLetters);
    std::vector<std::vector<Vector2>> strokes;
    if (syllable < first || syllable > last) return strokes;
    const size_t number = syllable - first;
    const VowelLines& vowel = vowels[number / Ends % Vowels];
    const int begin = firstLetters[number / Ends / Vowels], end = lastLetters[number % Ends];
    const auto add = [&](std::string_view letter, const Rect& in) {
        // Each point takes three characters: column, row and a separator. "50 43 09/43 99" gives a
        // line of three points and one of two.
        for (size_t i = 0; i + 1 < letter.size(); i += 3) {
            if (i == 0 || letter[i - 1] == '/') strokes.emplace_back();
            strokes.back().push_back({in.X + in.Width * static_cast<float>(letter[i] - '0') / 9,
                                      in.Y + in.Height * static_cast<float>(letter[i + 1] - '0') / 9});
        }
    };
    const LetterRooms& rooms = RoomsFor(vowel, end >= 0);
    if (begin >= 0) add(consonants[begin], rooms.First);
    add(vowel.Beside, rooms.Beside);
    add(vowel.Below, rooms.Below);
    if (end >= 0) add(consonants[end], roomOfLast);
    return strokes;
}

// reach is half the size, as strokes run from -1 to 1: a middle of 50 and a reach of 20 cover 30
// to 70. The path is left for the caller to stroke.
ArtPen& Syllable(ArtPen& pen, Vector2 middle, Vector2 reach, char32_t syllable) {
    for (const std::vector<Vector2>& stroke : StrokesOf(syllable))
        for (size_t i = 0; i < stroke.size(); ++i) {
            const Vector2 at{middle.X + stroke[i].X * reach.X, middle.Y + stroke[i].Y * reach.Y};
            if (i == 0)
                pen.Move(at.X, at.Y);
            else
                pen.Line(at.X, at.Y);
        }
    return pen;
}

void Octagon(ArtPen& pen, float radius) {
    // This is the cosine of 22.5 degrees. With it the star's inner points lie on the straight
    // sides, so the star becomes an octagon.
    constexpr float side = 0.924f; // the distance of a side from the middle, as a part of the corners' distance
    pen.Star(50, 50, radius, radius * side, 8, -67.5f);
}
// A number below Plain counts as Better, not as Plain; one above Precious is capped.
int MakeOf(const SpriteName& name) {
    return name.Number < WornPiece::Plain ? int{WornPiece::Better} : std::min<int>(name.Number, WornPiece::Precious);
}
void Crest(ArtPen& pen, const SpriteName& name) {
    const SignDraw sign = SignOf(name);
    if (!sign) return;
    const Color tone = name.Tone();
    // It lies in the corner that the weapon leaves free: needles are joined at the lower right, where a bow has a limb.
    // If it were smaller, the signs couldn't be told apart.
    const bool isNeedle = name.Has("needle"), isBow = name.Has("bow");
    // With a radius of 28 the disc just reaches the edges of the square from 0 to 100. A needle's
    // goes to the upper left, a bow's to the lower left, others to the lower right.
    const float x = isNeedle || isBow ? 28.f : 72.f, y = isNeedle ? 28.f : 72.f;
    pen.Circle(x, y, 28);
    Form(pen, Darker(tone, 0.45f), 3.5f);
    SignAt(pen, sign, x, y, 48, Hex(0xFFF3C8), tone);
}
