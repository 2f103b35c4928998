// Pictures that are drawn for a name, whatever it is.
#include "engine/draw/SpriteArt.h"
#include "art/Pixels.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/Picture.h"

#include <gtest/gtest.h>

// Each name must give a picture that covers enough and differs from all others in the list.
TEST(SpriteArt, HasAPictureForEveryName) {
    Painter painter(64, 64);
    std::set<std::string> looks;
    const char* names[] = {
        "UI_Btn1",         "UI_Btn2",    "UI_Btn3",     "Button_04",     "Icon_Lock1",      "Icon_Unlock_Bundle",
        "Goods_00",        "Goods_01",   "UI_Grade_01", "UI_Grade_05",   "Job_Sword",       "Job_Archer",
        "Skill_Fire_Fist", "CharFace_1", "CharFace_2",  "Monster_Tiger", "BG_Dungeon_Mine", "Unheard_Of"};
    for (const char* name : names) {
        // Starts from full transparency, so that InkOf counts only what the picture covers.
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 64, 64});
        // InkOf looks at 32 * 32 = 1024 pixels here, so about a tenth must be covered.
        EXPECT_GT(InkOf(painter), 100) << name;
        EXPECT_TRUE(looks.insert(PixelsOf(painter)).second) << name << " looks like another";
        EXPECT_EQ(SpriteArt::Find(name), SpriteArt::Find(std::string(name)));
    }
    // Names without a usable word, or with a number too large for 64 bits, need a picture, too,
    // but these may look alike.
    for (const char* name : {"", "___", "한글 이름", "99999999999999999999"}) {
        painter.Clear(Color::Clear);
        painter.DrawPicture(*SpriteArt::Find(name), {0, 0, 64, 64});
        EXPECT_GT(InkOf(painter), 100) << name;
    }
}

TEST(SpriteSigns, StandBehindWhatHasThem) { // whose own name may be a sign, too
    for (const char* thing : {"Icon_Shield_4_Blue_Star", "Icon_Ring_3_Crest_Star"})
        EXPECT_EQ(SignOf(SpriteName(thing)), SignNamed("Star")) << thing;
}

// All seven begin like the syllable 이 and have more to their vowel, so losing a part of it would
// show in the count of strokes.
TEST(PaintedSyllables, HaveTheirWholeVowel) {
    const size_t alone = StrokesOf(U'이').size();
    for (const char32_t joined : std::u32string_view(U"와왜외워웨위의")) EXPECT_GT(StrokesOf(joined).size(), alone);
}
