// Colours of texts, which must be readable and told apart.
#include "art/Ink.h"

#include "GameTest.h"
#include "game/texts/TextColours.h"
#include "protocol/enums/Interface.h"
#include "tables/items/TextData_ItemInfo.h"

// Grades, states and prices have their colours from here.
TEST(InkTest, EveryColourOfTextsCanBeRead) {
    std::set<std::string> seen;
    const auto check = [&](const std::string& code) {
        const Color drawn = Ink::Readable(TextColours::GetColorByHexadecimal(code));
        EXPECT_GE(Ink::Contrast(drawn, Ink::Ground), Ink::Least) << code;
    };
    for (int colour = 0; colour <= 40; ++colour)
        check(TextColours::Get_enum_TextColor(static_cast<enum_TextColor>(colour)));
    for (const char* state : {"#FF0000", "#00FF00", "#0000FF"}) check(state);
    EXPECT_EQ(Ink::Readable(Color::White), Color::White);
    const Color ink{0.23f, 0.16f, 0.09f, 1};
    EXPECT_EQ(Ink::Readable(ink), ink) << "of light paper";
    EXPECT_GT(Ink::Readable(Color::Green).R, 0.3f) << "no word glares";
}

TEST(InkTest, GradesStayApart) {
    for (int one = 0; one <= 6; ++one)
        for (int other = 0; other < one; ++other) {
            const Color a = Ink::Readable(TextColours::GetColorByHexadecimal(
                            TextColours::Get_enum_TextColor(TextColours::Get_enum_TextColor_Rank(one)))),
                        b = Ink::Readable(TextColours::GetColorByHexadecimal(
                            TextColours::Get_enum_TextColor(TextColours::Get_enum_TextColor_Rank(other))));
            EXPECT_GT(std::abs(a.R - b.R) + std::abs(a.G - b.G) + std::abs(a.B - b.B), 0.2f) << one << " and " << other;
        }
}
