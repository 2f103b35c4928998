// Numbers of the game: conversions that work for every value, the reading of table cells, and the number formats of
// texts. The signs are the same in every language: "," between thousands and "." before decimals.
#pragma once

#include "engine/Standard.h"

// --- Conversions

// Cuts off the fraction. A value beyond the type's range gives the nearest limit; infinities and NaN give the smallest
// value.
template <typename T>
constexpr T TruncateToInt(double value) {
    using Limits = std::numeric_limits<T>;
    // One above the largest value, since a double can hold that exactly for every type.
    constexpr double end = 2.0 * static_cast<double>(Limits::max() / 2 + 1);
    if (!(value > static_cast<double>(Limits::lowest())) || value == std::numeric_limits<double>::infinity())
        return Limits::lowest();
    return value >= end ? Limits::max() : static_cast<T>(value);
}

// Rounds to the nearest whole number, and halves to the even one, so that a sum of many doesn't grow by rounding: 2.5
// gives 2, 3.5 gives 4.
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

// Shifts by `count` modulo the width of the value, which is 32 or 64 bits. Smaller types are widened to int first.
template <typename T>
constexpr auto ShiftLeft(T value, int count) {
    return +value << (static_cast<unsigned>(count) & (sizeof(+value) * 8 - 1));
}
template <typename T>
constexpr auto ShiftRight(T value, int count) {
    return +value >> (static_cast<unsigned>(count) & (sizeof(+value) * 8 - 1));
}

// --- Reading

// The text without blanks and line ends on both sides.
std::string_view TrimBlanks(std::string_view text);
// Reads a decimal number: blanks around it, a sign, digits, and for floating-point types also "." and an exponent.
// Returns nothing for any other text, an empty one, and a value out of range. Where a bad cell should make the whole
// row fail, call .value(), which throws.
template <typename T>
std::optional<T> ParseNumber(std::string_view text);
// The number, or `otherwise` when the text isn't one.
template <typename T>
T ParseNumberOr(std::string_view text, T otherwise) {
    return ParseNumber<T>(text).value_or(otherwise);
}

// --- Writing

// A number that is to be written as text. It remembers the precision of its type.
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

// The shortest text: up to 7 digits for a float and 15 for a double, and no zeros at the end of decimals. So 1500 /
// 1000.f gives "1.5". Truth values give "True" and "False".
template <typename T>
requires std::is_arithmetic_v<T> std::string ToText(T value) {
    if constexpr (std::is_same_v<T, bool>)
        return value ? "True" : "False";
    else
        return ShortestText(value);
}

// A number in one of the formats of the game's texts:
//   "N0" to "N9"  0 to 9 decimals, with "," between thousands; "N" is "N2"  1234.5 "N2"  1,234.50
//   "F0" to "F9"  0 to 9 decimals; "F" is "F2"                              1234.5 "F1"  1234.5
//   "P0" to "P9"  percent with 0 to 9 decimals; "P" is "P2"                 0.125  "P"   12.50%
//   "D1" to "D9"  a whole number with at least 1 to 9 digits                7      "D3"  007
//   patterns      0 is a digit, # is a digit but no leading or trailing zero, "," separates thousands, "%" multiplies
//                 by 100, other characters stay: "#,##0", "#,###" (0 gives an empty text), "#,##0.###", "00"
// Halves are rounded away from zero. Any other format gives the shortest text.
std::string FormatNumber(const NumberValue& value, std::string_view format);
// The same, but returns nothing when the format is unknown.
std::optional<std::string> TryFormatNumber(const NumberValue& value, std::string_view format);
