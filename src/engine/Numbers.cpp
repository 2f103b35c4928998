/*
 * Reads numbers from text and writes them in the formats of the game. Reading trims the text,
 * refuses what std::from_chars would treat differently, and then demands that the whole text is
 * used. For writing, NumberDigits turns the value into decimal strings, and all scaling and
 * rounding happens on those digits instead of on the binary value. TryFormatNumber then hands them
 * to NamedFormat or to a NumberPattern. FormatNumber falls back to ShortestText when neither knows
 * the format.
 */
#include "engine/Numbers.h"

#include <charconv>

std::string_view TrimBlanks(std::string_view text) {
    const auto isSeen = [](char letter) { return static_cast<unsigned char>(letter) > ' '; };
    // Nothing to trim, as in nearly every text.
    if (!text.empty() && isSeen(text.front()) && isSeen(text.back())) return text;
    constexpr std::string_view blanks = " \t\r\n\v\f";
    size_t from = text.find_first_not_of(blanks);
    if (from == std::string_view::npos) return {};
    return text.substr(from, text.find_last_not_of(blanks) - from + 1);
}

static void GroupThousands(std::string& digits) {
    // Goes from right to left, so the positions still to come stay valid: 1234567 becomes 1234,567
    // and then 1,234,567. The text must hold digits only, without sign or point.
    for (int at = static_cast<int>(digits.size()) - 3; at > 0; at -= 3) digits.insert(at, 1, ',');
}

template <typename T>
std::optional<T> ParseNumber(std::string_view text) {
    text = TrimBlanks(text);
    // std::from_chars refuses a plus sign, so it is taken off here. Without the inner test, "+-5"
    // would then be read as -5.
    if (!text.empty() && text[0] == '+') {
        text.remove_prefix(1);
        if (!text.empty() && text[0] == '-') return {};
    }
    // Texts such as "inf" and "nan" don't count as numbers.
    if (text.empty()) return {};
    if (std::is_floating_point_v<T> && text.find_first_not_of("-+.0123456789eE") != std::string_view::npos) return {};
    // Unsigned types accept "-0" as well.
    if (std::is_unsigned_v<T> && text[0] == '-' && text.size() > 1 && text.find_first_not_of('0', 1) == text.npos)
        return T();
    T value{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // "12abc" stops before its end and gives nothing, and so does "300" for uint8_t, which is out
    // of range.
    if (error != std::errc() || end != text.data() + text.size()) return {};
    return value;
}
// The template's body is only in this file, so each type that callers elsewhere use needs its line
// here.
template std::optional<int8_t> ParseNumber(std::string_view);
template std::optional<uint8_t> ParseNumber(std::string_view);
template std::optional<int16_t> ParseNumber(std::string_view);
template std::optional<uint16_t> ParseNumber(std::string_view);
template std::optional<int32_t> ParseNumber(std::string_view);
template std::optional<uint32_t> ParseNumber(std::string_view);
template std::optional<int64_t> ParseNumber(std::string_view);
template std::optional<uint64_t> ParseNumber(std::string_view);
template std::optional<float> ParseNumber(std::string_view);
template std::optional<double> ParseNumber(std::string_view);

// A number as decimal digits, for rounding and for formats.
struct NumberDigits {
    bool IsNegative = false;
    std::string Whole = "0";
    std::string Fraction;
    std::string Special; // "Infinity" and the like; else empty

    explicit NumberDigits(const NumberValue& value) {
        if (value.kind == NumberValue::Whole) {
            IsNegative = value.isNegative;
            // Taken from the integer, since a double can't hold every 64-bit value exactly.
            Whole = std::to_string(value.whole);
            return;
        }
        if (!std::isfinite(value.real)) {
            Special = std::isnan(value.real) ? "NaN" : value.real < 0 ? "-Infinity" : "Infinity";
            return;
        }
        IsNegative = std::signbit(value.real);
        double size = std::fabs(value.real);
        // How many digits the type can hold. All digits before the point are kept, even if there are more.
        int precision = value.kind == NumberValue::Single ? 7 : 15;
        int wholeDigits = size < 1 ? 0 : static_cast<int>(std::log10(size)) + 1;
        // For the float 1234.5 the text is 1.234500e+03, the digits are 1234500 and the point
        // stands behind 4 of them. So Whole is 1234, and Fraction is 500, trimmed to 5.
        std::string text = fmt::format("{:.{}e}", size, std::max(precision, wholeDigits) - 1);
        size_t mark = text.find('e');
        int exponent = 0;
        std::from_chars(text.data() + mark + (text[mark + 1] == '+' ? 2 : 1), text.data() + text.size(), exponent);
        std::string digits = text.substr(0, mark);
        std::erase(digits, '.');
        int point = exponent + 1;
        // 0.05 has the exponent -2, so point is -1. Two zeros go in front, which makes Whole 0 and
        // Fraction 05 after trimming.
        if (point <= 0) {
            digits.insert(0, 1 - point, '0');
            point = 1;
        }
        if (static_cast<int>(digits.size()) < point) digits.append(point - digits.size(), '0');
        Whole = digits.substr(0, point);
        Fraction = digits.substr(point);
        TrimFraction(0);
    }

    bool IsZero() const {
        return Whole.find_first_not_of('0') == std::string::npos &&
               Fraction.find_first_not_of('0') == std::string::npos;
    }
    void TrimFraction(size_t least) {
        while (Fraction.size() > least && Fraction.back() == '0') Fraction.pop_back();
    }
    // Moves the point within the digits, so no binary rounding error comes in: 0.125 becomes 012
    // and 5, then 12 and 5. At least one digit of Whole stays, even if it is 0.
    void MultiplyByHundred() {
        Fraction.append(Fraction.size() < 2 ? 2 - Fraction.size() : 0, '0');
        Whole += Fraction.substr(0, 2);
        Fraction.erase(0, 2);
        Whole.erase(0, std::min(Whole.find_first_not_of('0'), Whole.size() - 1));
    }
    void Round(size_t decimals) {
        if (Fraction.size() <= decimals) {
            Fraction.append(decimals - Fraction.size(), '0');
            return;
        }
        // The first dropped digit decides alone. As the sign is kept apart, halves go away from
        // zero.
        bool up = Fraction[decimals] >= '5';
        Fraction.resize(decimals);
        if (!up) return;
        // The carry runs through both parts together: 9.995 with 2 decimals is 999, turns into 000
        // and gets a 1 in front. Splitting from the right then gives 10 and 00.
        std::string all = Whole + Fraction;
        size_t at = all.size();
        for (; at > 0 && all[at - 1] == '9'; --at) all[at - 1] = '0';
        if (at > 0)
            ++all[at - 1];
        else
            all.insert(0, 1, '1');
        Whole = all.substr(0, all.size() - decimals);
        Fraction = all.substr(all.size() - decimals);
    }
    std::string Joined(bool grouped) const {
        std::string text = Whole;
        if (grouped) GroupThousands(text);
        if (!Fraction.empty()) text += "." + Fraction;
        // A value that has been rounded to 0 gets no minus: -0.4 without decimals is 0.
        if (IsNegative && !IsZero()) text.insert(0, 1, '-');
        return text;
    }
};

namespace {
// A format that consists of 0 and #, perhaps with other text before and after them.
struct NumberPattern {
    // LeastWhole counts the places from the first 0 up to the point, and LeastDecimals those up to
    // the last 0 behind it. "#,##0.0#" has at least 1 whole digit and 1 decimal, and at most 2
    // decimals.
    size_t Places = 0, LeastWhole = 0, LeastDecimals = 0, MostDecimals = 0;
    bool IsGrouped = false, HasPoint = false, IsPercent = false;
    std::string Before, After;

    // Returns nothing for a format without 0 or #, or with other text between them.
    static std::optional<NumberPattern> Read(std::string_view text) {
        NumberPattern pattern;
        for (size_t at = 0; at < text.size(); ++at) {
            const char c = text[at];
            const bool isInDigits = pattern.Places > 0 && pattern.After.empty();
            // Once After holds something, the number has ended, and a further 0 or # makes the
            // format unknown.
            std::string& literal = pattern.Places > 0 ? pattern.After : pattern.Before;
            if (c == '0' || c == '#') {
                if (!pattern.After.empty()) return {};
                pattern.AddPlace(c == '0');
            } else if (c == '.' && !pattern.HasPoint && pattern.After.empty()) {
                pattern.HasPoint = true;
            } else if (c == ',' && isInDigits) {
                pattern.IsGrouped = true;
            } else if (c == '\\' && at + 1 < text.size()) {
                ++at;
                literal += text[at];
            } else if (c == '\'' || c == '"') {
                // Quoted and escaped characters are copied as they are, so a % among them doesn't
                // multiply by 100. A quote without its end makes the format unknown.
                const size_t end = text.find(c, at + 1);
                if (end == std::string_view::npos) return {};
                literal += text.substr(at + 1, end - at - 1);
                at = end;
            } else {
                pattern.IsPercent |= c == '%';
                literal += c;
            }
        }
        return pattern.Places > 0 ? std::optional(pattern) : std::nullopt;
    }
    void AddPlace(bool isAlwaysShown) {
        ++Places;
        if (HasPoint) {
            ++MostDecimals;
            if (isAlwaysShown) LeastDecimals = MostDecimals;
        } else if (isAlwaysShown || LeastWhole > 0) {
            ++LeastWhole;
        }
    }
    std::string Apply(NumberDigits digits) const {
        // Percent has to come before rounding, and the sign is settled after it, when it is known
        // whether anything but 0 is left.
        if (IsPercent) digits.MultiplyByHundred();
        digits.Round(MostDecimals);
        const bool isNegative = digits.IsNegative && !digits.IsZero();
        digits.TrimFraction(LeastDecimals);
        // This can empty Whole: 0 in "#,###" gives an empty text. With "00", 7 is filled up to 07.
        digits.Whole.erase(0, digits.Whole.find_first_not_of('0'));
        if (digits.Whole.size() < LeastWhole) digits.Whole.insert(0, LeastWhole - digits.Whole.size(), '0');
        // The minus goes in front of Before, so Joined mustn't add one.
        digits.IsNegative = false;
        return (isNegative ? "-" : "") + Before + digits.Joined(IsGrouped) + After;
    }
};
} // namespace

// A format that is a letter, perhaps with a number behind it. That says how many decimals there are or, for D, how many
// digits at least. Returns nothing for unknown letters.
static std::optional<std::string> NamedFormat(const NumberValue& value, NumberDigits digits, char kind,
                                              std::optional<size_t> number) {
    constexpr size_t UsualDecimals = 2;
    const size_t decimals = number.value_or(UsualDecimals), least = number.value_or(0);
    switch (std::toupper(static_cast<unsigned char>(kind))) {
    case 'N':
    case 'F': digits.Round(decimals); return digits.Joined(kind == 'N' || kind == 'n');
    case 'P':
        digits.MultiplyByHundred();
        digits.Round(decimals);
        return digits.Joined(true) + "%";
    case 'D':
        digits.Round(0);
        // The sign doesn't count as a digit: -7 with "D3" gives -007.
        if (digits.Whole.size() < least) digits.Whole.insert(0, least - digits.Whole.size(), '0');
        return digits.Joined(false);
    case 'G':
    case 'R': return ShortestText(value);
    default: return {};
    }
}

std::optional<std::string> TryFormatNumber(const NumberValue& value, std::string_view format) {
    // A shortcut for the format of nearly every amount.
    if (format == "#,##0" && value.kind == NumberValue::Whole) {
        std::string text = std::to_string(value.whole);
        GroupThousands(text);
        return value.isNegative ? "-" + text : text;
    }
    NumberDigits digits(value);
    // Infinities and NaN give their name whatever the format is, even an unknown one.
    if (!digits.Special.empty()) return digits.Special;
    if (format.empty()) return ShortestText(value);

    // A letter with up to two digits is always taken as a named format. So "x0" is an unknown
    // letter, not a pattern with x in front.
    const bool isNamed = std::isalpha(static_cast<unsigned char>(format[0])) && format.size() <= 3 &&
                         format.find_first_not_of("0123456789", 1) == std::string_view::npos;
    if (isNamed) return NamedFormat(value, std::move(digits), format[0], ParseNumber<size_t>(format.substr(1)));
    const std::optional<NumberPattern> pattern = NumberPattern::Read(format);
    return pattern ? std::optional(pattern->Apply(std::move(digits))) : std::nullopt;
}

std::string FormatNumber(const NumberValue& value, std::string_view format) {
    std::optional<std::string> text = TryFormatNumber(value, format);
    return text ? *text : ShortestText(value);
}

std::string ShortestText(const NumberValue& value) {
    if (value.kind == NumberValue::Whole) return (value.isNegative ? "-" : "") + std::to_string(value.whole);
    NumberDigits digits(value);
    if (!digits.Special.empty()) return digits.Special;
    // The constructor has already rounded to the type's precision and trimmed the decimals.
    return digits.Joined(false);
}
