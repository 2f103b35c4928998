// Colours of texts, which must be readable and told apart.
#include "art/Ink.h"

#include "GameTest.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Interface.h"
#include "tables/items/TextData_ItemInfo.h"

// The colours of grades, states and prices.
TEST(InkTest, EveryColourOfTextsCanBeRead) {
    // Compares the colour after Ink::Readable has changed it, not the one that the code names.
    const auto check = [&](const std::string& code) {
        const Color drawn = Ink::Readable(TextColours::GetColorByHexadecimal(code));
        EXPECT_GE(Ink::Contrast(drawn, Ink::Ground), Ink::Least) << code;
    };
    // Null ends the colours and is not one of them.
    for (int colour = ToInt(enum_TextColor::White); colour < ToInt(enum_TextColor::Null); ++colour)
        check(TextColours::Get_enum_TextColor(static_cast<enum_TextColor>(colour)));
    for (const char* state : {"#FF0000", "#00FF00", "#0000FF"}) check(state);
    // A colour that can be read already must come back exactly as it was, be it light or, as the
    // ink below, dark.
    EXPECT_EQ(Ink::Readable(Color::White), Color::White);
    const Color ink{0.23f, 0.16f, 0.09f, 1};
    EXPECT_EQ(Ink::Readable(ink), ink) << "of light paper";
    EXPECT_GT(Ink::Readable(Color::Green).R, 0.3f) << "no word glares";
}

// Compares each pair of the seven grades once, 21 in all. The colours are taken after
// Ink::Readable, because changing them for contrast could bring two grades closer together.
TEST(InkTest, GradesStayApart) {
    constexpr int Best = 6;
    const auto colourOf = [](int grade) {
        const enum_TextColor named = TextColours::Get_enum_TextColor_Rank(grade);
        return Ink::Readable(TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(named)));
    };
    for (int grade = 0; grade <= Best; ++grade)
        for (int lower = 0; lower < grade; ++lower) {
            const Color one = colourOf(grade), other = colourOf(lower);
            // Adds up the differences of the channels: 0.1, 0.05 and 0.1 make 0.25, which is
            // enough, though no channel alone would be.
            const float apart = std::abs(one.R - other.R) + std::abs(one.G - other.G) + std::abs(one.B - other.B);
            EXPECT_GT(apart, 0.2f) << grade << " and " << lower;
        }
}
