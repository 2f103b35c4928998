/*
 * Checks a scrolling list that shows many entries with few cells by handing the cells new entries
 * as it moves. TestShelf notes the entry that the list gives to each cell, and its text lists them
 * in cell order, with -1 for a cell without an entry. The single test builds the shelf, calls Init
 * before SetData, and then moves the content to see which entries the cells hold.
 */
#include "ui/items/ItemInfinityScroll.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListFixture.h"

// Remembers which entry each cell shows.
class TestShelf : public ItemInfinityScroll {
public:
    void SetItemData(int cell, int entry, bool) override { Entries[&m_BaseItems[cell]->Object()] = entry; }
    std::map<SceneObject*, int> Entries;
    std::string Shown() {
        std::string all;
        for (const auto& cell : m_BaseItems) all += fmt::format("{} ", Entries[&cell->Object()]);
        return all;
    }
};
COMPONENT(TestShelf, ItemInfinityScroll, FIELDS(), ACTIONS())

namespace {
class ItemInfinityScrollTest : public ListFixture {};
} // namespace

TEST_F(ItemInfinityScrollTest, AFewCellsShowAllEntries) {
    const auto shelf = Build("TestShelf bare m_ViewSize=3,4 m_Spacing=5 m_ItemCount=20\n"
                             "  m_ScrollRect anchor=center size=700,600 layout=none\n    m_Item size=10,10\n")
                           ->GetComponent<TestShelf>();
    App::RunFrames(1);
    shelf->m_Padding = {10, 10, 10, 10};
    shelf->Init();
    shelf->SetData();
    ASSERT_EQ(shelf->m_BaseItems.Count(), 12);
    // Each cell gives up one spacing, also the last in a line: (700 - 20 - 3 * 5) / 3 is 221.67,
    // and (600 - 20 - 4 * 5) / 4 is 140.
    EXPECT_NEAR(shelf->m_ItemSize.X, 221.67f, 0.01f);
    EXPECT_FLOAT_EQ(shelf->m_ItemSize.Y, 140);
    // Cell 4 is the second in the second line. Its position is that of its middle, so half a cell
    // is added to the padding and one full step.
    EXPECT_NEAR(shelf->m_BaseItems[4]->AnchoredPosition().X, 10 + 226.67f + 110.83f, 0.1f);
    EXPECT_FLOAT_EQ(shelf->m_BaseItems[4]->AnchoredPosition().Y, -(10 + 145 + 70));
    EXPECT_EQ(shelf->Shown(), "0 1 2 3 4 5 6 7 8 9 10 11 ");

    const auto scrollTo = [&](float offset) {
        shelf->m_Content->SetAnchoredPosition({shelf->m_Content->AnchoredPosition().X, offset});
        App::RunFrames(2);
    };
    // A line takes 145 with its spacing, so the cells move on past 72.5.
    scrollTo(100); // more than half of a line
    EXPECT_EQ(shelf->Shown(), "3 4 5 6 7 8 9 10 11 12 13 14 ");
    scrollTo(60);
    EXPECT_EQ(shelf->Shown(), "0 1 2 3 4 5 6 7 8 9 10 11 ");
    shelf->m_Content->SetAnchoredPosition({0, 9999}); // goes no further than the last line, which isn't full
    shelf->ScrollChange({});
    EXPECT_FLOAT_EQ(shelf->m_Content->AnchoredPosition().Y, shelf->MaxBottom());
    scrollTo(shelf->MaxBottom());
    // Seven lines hold 20 entries, so the last four begin with entry 9 and one cell stays empty.
    EXPECT_EQ(shelf->Shown(), "9 10 11 12 13 14 15 16 17 18 19 -1 ");
    shelf->m_MaxLine = 3;
    shelf->SetLine(2);
    EXPECT_EQ(shelf->Shown(), "3 4 5 6 7 8 9 10 11 12 13 14 ");
    EXPECT_FLOAT_EQ(shelf->AnchoredPosition(), -145);
}
