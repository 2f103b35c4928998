// The marks of clans.
#include "GameTest.h"

#include "engine/draw/ColorAt.h"
#include "engine/draw/SpriteArt.h"
#include "game/ClanMark.h"
#include "protocol/ClanMarks.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMarkColorInfo.h"

// Gives the colour table one row, draws a mark in that colour through its picture name, and reads
// a pixel back to see that the table's colour arrived.
class ClanMarkTest : public GameTest {};

TEST_F(ClanMarkTest, InOnePictureHasTheColoursOfTheTable) {
    EXPECT_TRUE(TextDataHolder::GetTextData_MunpaMarkColorInfo().ReadTextData("4\tmoss\t12AB34\n"));
    stMunpaSymbolInfo mark;
    mark._i32SymbolIndex = 51; // petals; a number that no other test has drawn
    mark._i32borderIndex = 1;
    // Symbol and border both use colour 4, the row read above.
    mark._i32Color = mark._i32borderColor = 4;
    Painter painter(100, 100);
    painter.DrawPicture(*SpriteArt::Find(ClanMark::SymbolPicture(NumberOfMark(mark))), {0, 0, 100, 100});
    EXPECT_EQ(ColorAt(painter, 50, 38), "12ab34") << "the upper petal";
}
