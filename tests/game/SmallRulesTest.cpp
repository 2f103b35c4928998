// Small rules over the state, each for itself: places in texts, time zones, tiles, and what the bar uses automatically.
#include "GameTest.h"
#include "engine/DateTime.h"
#include "engine/world/Tilemap.h"
#include "game/records/Skills.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/field/FieldObjectManage.h"

using SmallRulesTest = GameTest;

// Checks rules that share nothing but the game state: each test sets up what its rule reads, such
// as tiles, item rows or slots, and compares the answers with values worked out by hand.
TEST_F(SmallRulesTest, PlacesInATextAreReplaced) {
    // RegaxReplace hands over what stands after "Name=", and this puts the new mark in for each
    // "you" in it. So "you and you" gives two marks, "x" stays "x", and an empty content leaves
    // nothing. A mark that doesn't close on its own line stays as it is.
    const auto answer = [](const std::string& text) { return GameMain::ReplaceMatch(text, "you", "<Name=we>", false); };
    const struct {
        const char *Text, *Becomes;
    } cases[] = {{"Hello, <Name=you>!", "Hello, <Name=we>!"}, // an answer isn't read again
                 {"<Name=you><Name=you and you><Other=you>", "<Name=we><Name=we> and <Name=we><Other=you>"},
                 {"<Name=><Name=x>.", "x."},
                 {"<Name=you", "<Name=you"},
                 {"<Name=you\n> <Name=y>", "<Name=you\n> y"}};
    for (const auto& each : cases) EXPECT_EQ(GameMain::RegaxReplace(each.Text, "Name", answer), each.Becomes);
    EXPECT_EQ(GameMain::ReplaceMatch("you", "", "", true), "");
}

TEST_F(SmallRulesTest, AnUnknownTimeZoneIsThatOfKorea) {
    // At half past three hours behind, noon is 08:30. Korea is nine hours ahead, hence 21:00 for
    // the unknown zone.
    constexpr uint32_t Noon = 1'700'049'600; // in UTC
    const auto at = [](const char* zone) { return ToText(GameMain::GetDateTime_ByTimeZone(Noon, zone)); };
    EXPECT_EQ(at("UTC"), "2023-11-15 12:00:00");
    EXPECT_EQ(at("-03:30"), "2023-11-15 08:30:00");
    EXPECT_EQ(at("Nowhere/Atlantis"), "2023-11-15 21:00:00");
}

TEST_F(SmallRulesTest, AFreeTileBesideAnotherIsDrawn) {
    constexpr int Side = 3;
    const Int3 Middle{1, 1, 0}, Free{2, 0, 0}, AlsoFree{0, 1, 0};
    Game().BoundSizeX = Side;
    Game().AllTiles.Clear();
    for (int place = 0; place < Side * Side; ++place) Game().AllTiles.Add(Tile::Named("Block"));
    // All nine tiles are blocks, so there is nothing to draw and the result is empty.
    EXPECT_FALSE(Game().ComputeRandomPos(Middle, Free));
    // A tile is free when its entry is null. Tiles lie row by row: {2, 0} is entry 0 * 3 + 2 = 2,
    // and {0, 1} is entry 3.
    for (const Int3& tile : {Middle, Free, AlsoFree}) Game().AllTiles[tile.Y * Side + tile.X] = nullptr;
    std::set<int> drawn;
    // The second argument is a tile to leave out. {0, 0} is a block anyway, so both free
    // neighbours can come, the diagonal one too. They differ in X, and the middle's own X of 1
    // must not turn up.
    for (int i = 0; i < 50; ++i) drawn.insert(Game().ComputeRandomPos(Middle, {0, 0, 0}).value().X);
    EXPECT_EQ(drawn, (std::set{Free.X, AlsoFree.X}));
    for (int i = 0; i < 50; ++i) EXPECT_EQ(Game().ComputeRandomPos(Middle, Free), AlsoFree);
}

TEST_F(SmallRulesTest, TheBarTellsWhichBuffsComeAutomatically) {
    constexpr int Soup = 1, OtherSoup = 2, Tea = 3, OtherTea = 4;
    _TextData_ItemInfo_New rows[4];
    for (int i = 0; i < 4; ++i) {
        rows[i].iItem_Index = i + 1;
        rows[i].iOverLabGroupNum = i < 2 ? 7 : 0; // teas replace nothing
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(i + 1, &rows[i]);
    }
    const auto put = [](int place, int item, int isAutomatic) {
        Game().quickSlotItem.Set(place, std::make_shared<QuickSlot_Info>(QuickSlot_Info{
                                            .iType = SlotContent::Item, .iIndex = item, .iAutoUse = isAutomatic}));
    };
    put(0, Soup, 0);
    EXPECT_EQ(Game().ItemBuffCheck(Soup), 0);
    put(0, Soup, 1);
    put(1, Tea, 1);
    // 1 means that the item itself is used automatically, 2 that another item of its group is, and
    // 0 neither. The soups share group 7, so the second soup gets 2. Group 0 binds nothing
    // together, so the second tea gets 0.
    const int expected[]{1, 2, 1, 0};
    for (const int item : {Soup, OtherSoup, Tea, OtherTea})
        EXPECT_EQ(Game().ItemBuffCheck(item), expected[item - 1]) << item;
}
