/*
 * Turns text with tags in angle brackets into plain text, runs that say how its parts look, and a
 * list of link values. Parser consumes the markup from the front: known tags change the list of
 * open tags and the look they give together, and anything else is appended to the plain text with
 * that look. Korean particles are chosen on the way, from the text written so far. Names and
 * values are views into the markup, which must therefore outlive the parser. Bytes that aren't
 * valid UTF-8 are replaced before parsing.
 */
#include "engine/draw/RichText.h"

#include "engine/draw/KoreanParticles.h"

#include <charconv>

#include <glib.h>

namespace {

// None means that the brackets are ordinary text and stay visible. Ignored tags are removed from
// the text but change nothing.
enum class Tag { None, Color, Size, Bold, Italic, Underline, Strike, Link, Anchor, Break, Ignored };

// Whole names are compared, so "s" can't be mistaken for "size" and the order doesn't matter. A
// name that is missing here is shown to the reader with its brackets.
const std::pair<std::string_view, Tag> tags[] = {
    {"color", Tag::Color},
    {"size", Tag::Size},
    {"b", Tag::Bold},
    {"i", Tag::Italic},
    {"u", Tag::Underline},
    {"s", Tag::Strike},
    {"link", Tag::Link},
    {"a", Tag::Anchor},
    {"br", Tag::Break},
    {"sprite", Tag::Ignored},
    {"quad", Tag::Ignored},
    {"material", Tag::Ignored},
    {"mark", Tag::Ignored},
    {"alpha", Tag::Ignored},
    {"align", Tag::Ignored},
    {"font", Tag::Ignored},
    {"nobr", Tag::Ignored},
    {"sup", Tag::Ignored},
    {"sub", Tag::Ignored},
    {"cspace", Tag::Ignored},
    {"indent", Tag::Ignored},
    {"voffset", Tag::Ignored},
    {"pos", Tag::Ignored},
    {"space", Tag::Ignored},
    {"style", Tag::Ignored},
    {"line-height", Tag::Ignored},
    {"line-indent", Tag::Ignored},
    {"mspace", Tag::Ignored},
    {"lowercase", Tag::Ignored},
    {"uppercase", Tag::Ignored},
    {"smallcaps", Tag::Ignored},
    {"width", Tag::Ignored},
};

bool SameIgnoringCase(std::string_view a, std::string_view b) {
    return a.size() == b.size() && g_ascii_strncasecmp(a.data(), b.data(), a.size()) == 0;
}

Tag FindTag(std::string_view name) {
    for (auto& [known, tag] : tags)
        if (SameIgnoringCase(known, name)) return tag;
    return Tag::None;
}

// A hyphen only counts behind a letter, as in "line-height". The name is empty for something like
// "<3", which so remains text.
std::string_view NameOf(std::string_view body) {
    size_t end = 0;
    while (end < body.size() && (g_ascii_isalpha(body[end]) || (end > 0 && body[end] == '-'))) ++end;
    return body.substr(0, end);
}

// While a text is typed out letter by letter, a tag at its end may still lack its ">". It must not be shown as text.
bool IsHalfTyped(std::string_view rest) {
    std::string_view body = rest.substr(1);
    if (!body.empty() && body[0] == '/') body.remove_prefix(1);
    if (body.empty()) return rest.size() > 1; // "</" must be a tag, but "<" alone may be a sign
    std::string_view name = NameOf(body);
    if (name.empty()) return false;
    // The name is complete here, so it must be a known one: "<color=#f" is hidden, "<hello wor" is
    // shown.
    if (name.size() < body.size())
        return (body[name.size()] == '=' || body[name.size()] == ' ') && FindTag(name) != Tag::None;
    // The name may still grow, so the beginning of a known one is enough: "<col" is hidden. A name
    // longer than the known one never matches, since substr then yields less than its length.
    for (auto& [known, tag] : tags)
        if (SameIgnoringCase(known.substr(0, name.size()), name)) return true;
    return false;
}

// Takes what follows the first "=", without blanks and quotes around it: both `size=20` and `a
// href="x"` work, and give 20 and x. Empty if there is no "=".
std::string_view ValueOf(std::string_view body, size_t nameLength) {
    std::string_view value = body.substr(nameLength);
    size_t equals = value.find('=');
    if (equals == std::string_view::npos) return {};
    value.remove_prefix(equals + 1);
    while (!value.empty() && (value.front() == ' ' || value.front() == '"' || value.front() == '\''))
        value.remove_prefix(1);
    while (!value.empty() && (value.back() == ' ' || value.back() == '"' || value.back() == '\''))
        value.remove_suffix(1);
    return value;
}

class Parser {
public:
    explicit Parser(std::string_view markup) : rest(markup), hasParticles(KoreanParticle::Find(markup).has_value()) {}

    RichText Run() {
        result.Plain.reserve(rest.size());
        while (!rest.empty()) {
            if (rest[0] == '<' && TakeTag()) continue;
            if (rest[0] == '\\' && rest.size() > 1 && rest[1] == 'n') {
                Add("\n");
                rest.remove_prefix(2);
                continue;
            }
            if (rest[0] == '\r') { // only occurs in front of a line end, so it is skipped
                rest.remove_prefix(1);
                continue;
            }
            // The search begins at 1, since the first character may be a "<" or backslash that was
            // refused above. So each turn takes at least one character, and the loop ends.
            const size_t end = std::min(rest.find_first_of("<\\\r", 1), rest.size());
            AddWords(rest.substr(0, end));
            rest.remove_prefix(end);
        }
        // A single run with the default look tells nothing, so the result is the same as for a
        // text without markup.
        if (result.Runs.size() == 1 && result.Runs[0].SameLook({})) result.Runs.clear();
        return std::move(result);
    }

private:
    struct Open {
        Tag Kind;
        std::string_view Value;
        int Link = -1; // for links: the index in RichText::Links
    };

    // The form of a particle depends on the word before it, which may lie in front of a tag. So it
    // is chosen by the whole output, and only after the blanks there are gone. Positions count
    // from the start of the remaining text, hence the new search after each one.
    void AddWords(std::string_view text) {
        std::optional<KoreanParticle> next = hasParticles ? KoreanParticle::Find(text) : std::nullopt;
        while (next) {
            if (next->At > 0) Add(text.substr(0, next->At));
            DropBlanks();
            Add(next->After(result.Plain));
            text.remove_prefix(next->At + next->Length);
            next = KoreanParticle::Find(text);
        }
        if (!text.empty()) Add(text);
    }

    // Removes the blanks in front of a particle, which is written directly behind its word.
    void DropBlanks() {
        while (result.Plain.ends_with(' ')) {
            result.Plain.pop_back();
            TextRun& last = result.Runs.back();
            --last.End;
            if (last.End == last.Start) result.Runs.pop_back();
        }
    }

    // A run begins where the text ended before, so runs adjoin without gaps. DropBlanks relies on
    // that when it shortens the last run along with the text.
    void Add(std::string_view text) {
        int start = static_cast<int>(result.Plain.size());
        result.Plain += text;
        int end = static_cast<int>(result.Plain.size());
        if (!result.Runs.empty() && result.Runs.back().SameLook(look)) {
            result.Runs.back().End = end;
        } else {
            result.Runs.push_back(look);
            result.Runs.back().Start = start;
            result.Runs.back().End = end;
        }
    }

    // If this returns false, `rest` is unchanged and Run adds the bracket as text.
    bool TakeTag() {
        size_t end = rest.find('>');
        size_t nextOpen = rest.find('<', 1);
        // Another "<" before the ">" means that this one is only a sign: in "1 < 2 <b>" the first
        // is kept as text. A half-typed tag can only be the last thing in the markup, so dropping
        // all of `rest` loses nothing else.
        if (end == std::string_view::npos || nextOpen < end) {
            if (nextOpen != std::string_view::npos || !IsHalfTyped(rest)) return false;
            rest = {};
            return true;
        }
        std::string_view body = rest.substr(1, end - 1);
        bool closing = !body.empty() && body[0] == '/';
        if (closing) body.remove_prefix(1);
        std::string_view name = NameOf(body);
        Tag tag = FindTag(name);
        // Refuses "<b2>", where the name is only "b", but accepts "<br/>".
        const bool isWhole =
            name.size() == body.size() || std::string_view("= /").find(body[name.size()]) != std::string_view::npos;
        if (tag == Tag::None || !isWhole) return false;
        rest.remove_prefix(end + 1);
        if (closing)
            Close(tag);
        else
            OpenTag(tag, ValueOf(body, name.size()));
        return true;
    }

    void OpenTag(Tag tag, std::string_view value) {
        if (tag == Tag::Ignored) return;
        if (tag == Tag::Break) return Add("\n");
        open.push_back({tag, value});
        if (tag == Tag::Link || tag == Tag::Anchor) {
            // Links are never removed when their tag closes, so the indices in earlier runs stay
            // valid.
            open.back().Link = static_cast<int>(result.Links.size());
            result.Links.emplace_back(value);
        }
        Apply(open.back(), look);
    }

    // Ends the innermost open tag of that kind. Tags that were opened inside it stay open.
    void Close(Tag tag) {
        const auto found = std::find_if(open.rbegin(), open.rend(), [&](const Open& o) { return o.Kind == tag; });
        // Also the way out for closing tags of the kinds Break and Ignored, which are never put in
        // `open`.
        if (found == open.rend()) return;
        open.erase(std::next(found).base());
        // The look can't be undone in part, so it is built anew from the outermost tag inwards.
        // After "<size=20><size=30>a</size>", the size is 20 again.
        look = {};
        for (const Open& each : open) Apply(each, look);
    }

    static void Apply(const Open& tag, TextRun& look) {
        switch (tag.Kind) {
        case Tag::Color:
            if (const std::optional<Color> color = Color::Parse(tag.Value)) look.Tint = color;
            break;
        case Tag::Size: SetSize(tag.Value, look); break;
        case Tag::Bold: look.Bold = true; break;
        case Tag::Italic: look.Italic = true; break;
        case Tag::Underline: look.Underline = true; break;
        case Tag::Strike: look.Strike = true; break;
        case Tag::Link:
        case Tag::Anchor: look.Link = tag.Link; break;
        default: break;
        }
    }
    // "150%" sets Scale to 1.5 and keeps Size, while "20" sets Size and resets Scale to 1.
    // Percentages don't multiply when nested: the inner one replaces the outer. An unusable value
    // leaves the look as it was.
    static void SetSize(std::string_view value, TextRun& look) {
        float number = 0;
        auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), number);
        if (error != std::errc() || !(number > 0) || number > 1000) return;
        if (end != value.data() + value.size() && *end == '%') {
            look.Scale = number / 100;
        } else {
            look.Size = number;
            look.Scale = 1;
        }
    }

    std::string_view rest;
    // Searched once for the whole markup, which spares texts without particles a search in each
    // piece.
    const bool hasParticles;
    RichText result;
    std::vector<Open> open; // the innermost last
    TextRun look;           // what they give together
};

// Replaces invalid bytes, since texts also come from tables and from other players.
std::string MadeValid(std::string_view text) {
    char* valid = g_utf8_make_valid(text.data(), static_cast<gssize>(text.size()));
    std::string result = valid;
    g_free(valid);
    return result;
}

bool IsValid(std::string_view text) {
    return text.empty() || g_utf8_validate(text.data(), static_cast<gssize>(text.size()), nullptr);
}

} // namespace

RichText RichText::Parse(std::string_view markup) {
    // The repaired copy lives until the end of this statement, so the parser's views into it hold
    // while Run works.
    return IsValid(markup) ? Parser(markup).Run() : Parser(MadeValid(markup)).Run();
}

RichText RichText::Literal(std::string_view text) {
    RichText result;
    result.Plain = IsValid(text) ? std::string(text) : MadeValid(text);
    return result;
}
