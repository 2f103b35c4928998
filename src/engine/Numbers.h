// Numbers of the game: conversions that are defined for every value, reading of table cells, and the number formats
// that texts use. One fixed culture: "," between thousands, "." before decimals.
#pragma once

#include "engine/Standard.h"

// --- Conversions

// Cuts off the fraction. A value beyond the type's range gives the nearest end of it; infinities and NaN give the
// smallest value.
template <typename T>
constexpr T TruncateToInt(double value) {
    using Limits = std::numeric_limits<T>;
    // The upper end is one above the largest value, which a double holds exactly in every width.
    constexpr double end = 2.0 * static_cast<double>(Limits::max() / 2 + 1);
    if (!(value > static_cast<double>(Limits::lowest())) || value == std::numeric_limits<double>::infinity())
        return Limits::lowest();
    return value >= end ? Limits::max() : static_cast<T>(value);
}

// To the nearest whole number, halves to the even one: 2.5 gives 2, 3.5 gives 4.
inline double RoundHalfEven(double value) {
    return std::nearbyint(value);
}
inline float RoundHalfEven(float value) {
    return std::nearbyint(value);
}
template <typename T = int>
T RoundToInt(double value) {
    return TruncateToInt<T>(RoundHalfEven(value));
}

// Shifts take their count modulo the width of the value: 32 or 64 bits. Smaller types widen to int first.
template <typename T>
constexpr auto ShiftLeft(T value, int count) {
    return +value << (static_cast<unsigned>(count) & (sizeof(+value) * 8 - 1));
}
template <typename T>
constexpr auto ShiftRight(T value, int count) {
    return +value >> (static_cast<unsigned>(count) & (sizeof(+value) * 8 - 1));
}

// --- Reading

// Reads decimal text: blanks around it, a sign, digits; for floating-point types also "." and an exponent. Anything
// else, an empty cell and a value out of range are no number. Where that fails the caller's row, say .value().
template <typename T>
std::optional<T> ParseNumber(std::string_view text);
// The number, or the given one when the text is none.
template <typename T>
T ParseNumberOr(std::string_view text, T otherwise) {
    return ParseNumber<T>(text).value_or(otherwise);
}

// --- Writing

// A number on its way to a text; remembers the precision of its type.
class NumberValue {
public:
    template <typename T>
    requires std::is_arithmetic_v<T> NumberValue(T value) {
        if constexpr (std::is_floating_point_v<T>) {
            kind = sizeof(T) == sizeof(float) ? Single : Double;
            real = value;
        } else if (value < T()) {
            isNegative = true;
            whole = -static_cast<uint64_t>(value);
        } else {
            whole = static_cast<uint64_t>(value);
        }
    }

private:
    friend std::string ShortestText(const NumberValue& value);
    friend std::optional<std::string> TryFormatNumber(const NumberValue& value, std::string_view format);
    friend struct NumberDigits;

    enum { Whole, Single, Double } kind = Whole;
    bool isNegative = false;
    uint64_t whole = 0;
    double real = 0;
};

std::string ShortestText(const NumberValue& value);

// The shortest form: 7 digits tell a float, 15 a double, and no zeros trail: 1500 / 1000.f gives "1.5". Truth values
// read "True" and "False".
template <typename T>
requires std::is_arithmetic_v<T> std::string ToText(T value) {
    if constexpr (std::is_same_v<T, bool>)
        return value ? "True" : "False";
    else
        return ShortestText(value);
}

// A number in one of the formats of the game's texts:
//   "N0" to "N9"  thousands separated, so many decimals; "N" has 2         1234.5 "N2"  1,234.50
//   "F0" to "F9"  plain, so many decimals; "F" has 2                       1234.5 "F1"  1234.5
//   "P0" to "P9"  times 100 with a percent sign; "P" has 2                 0.125  "P"   12.50%
//   "D1" to "D9"  whole number with at least so many digits                7      "D3"  007
//   patterns      0 a digit, # a digit unless it is a leading or trailing zero, "," thousands, "%" times 100, other
//                 characters as they stand: "#,##0", "#,###" (0 gives an empty text), "#,##0.###", "00"
// Halves round away from zero. A format that is none of these gives the shortest form.
std::string FormatNumber(const NumberValue& value, std::string_view format);
// The same; none when the format is unknown.
std::optional<std::string> TryFormatNumber(const NumberValue& value, std::string_view format);
