/*
 * Turns typed text into a number and limits numbers to a range.
 */
#include "ui/framework/TypedNumber.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"

int64_t TypedNumber(std::string_view text, int64_t ifNone) {
    const std::string digits = ReplaceAll(text, ",", "");
    // Digits alone that don't parse are too large: 99999999999999999999 gives the int64_t maximum,
    // not ifNone.
    const bool isTooLong = !digits.empty() && digits.find_first_not_of("0123456789") == std::string::npos;
    return ParseNumber<int64_t>(digits).value_or(isTooLong ? std::numeric_limits<int64_t>::max() : ifNone);
}

int64_t PossibleNumber(int64_t wanted, int64_t least, int64_t most) {
    // `least` is applied last, so it wins if `most` is smaller: least 1 and most 0 give 1.
    return std::max(std::min(wanted, most), least);
}
