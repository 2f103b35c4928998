// What characters and clans can be called.
#include "protocol/NewNames.h"

#include <gtest/gtest.h>

TEST(NewNames, AreOfLettersThatEverybodyCanRead) {
    using enum NameFault;
    const struct {
        const char* Name;
        NameFault Character, Clan;
    } cases[] = {
        {"", TooShort, TooShort},
        {"별", None, TooShort},
        {"홍길동2", None, None},
        {"ひめ姬", None, None},
        {"홍 길동", HasOtherLetters, HasOtherLetters},
        {"홍길동★", HasOtherLetters, HasOtherLetters},
        {"홍길뷁", HasOtherLetters, HasOtherLetters}, // some fonts lack this syllable
        {"abcdefghijklm", TooLong, None},
        {"하늘아래첫집", None, None}, // six syllables are as long as twelve Latin letters
        {"하늘아래첫집a", TooLong, None},
    };
    for (const auto& test : cases) {
        EXPECT_EQ(WhyNotName(NameKind::Character, test.Name), test.Character) << test.Name;
        EXPECT_EQ(WhyNotName(NameKind::Clan, test.Name), test.Clan) << test.Name;
    }
}
