// Short messages about changes: the list, and the rows that slide in.
#include "ui/items/ItemsFixture.h"

#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/MsgMover_Item.h"
#include "ui/hud/messages/StatMessage_Management.h"

namespace {
// Checks the stat message list, which shows its lines one by one, and the mover, whose rows slide
// in, push each other on and return to a pool. Half a second per message is set before each test,
// and the waiting times of the list test are chosen to fit it.
class MessagesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().gameOption->_iMessageTime = 0.5f;
    }
};

// Joins the rows in list order, so one comparison checks the texts, their order and their number.
std::string TextOf(const StatMessage_Management& list) {
    std::string lines;
    for (const auto& row : list.List_CurUsed) lines += row->text->GetText();
    return lines;
}
} // namespace

TEST_F(MessagesTest, ChangedStatsAppearOneByOne) {
    const auto list = Templates::Make<StatMessage_Management>("StatMessage_Management", canvas);
    std::string used;
    List<StatMessage_Management::StatMessage_Value> values;
    // The empty line takes no turn: with 0.5 seconds per message, "b" stands there after 0.6
    // seconds and "c" after 1.1.
    for (const char* line : {"a", "", "b", "c"}) {
        values.Add(StatMessage_Management::StatMessage_Value(line));
        values.Last().Event_On_Use.Add([&used, line] { used += line; });
    }
    list->AddList(values);
    EXPECT_EQ(TextOf(*list), "a");
    Pass(0.6);
    EXPECT_EQ(TextOf(*list), "ab");
    Pass(0.5);
    EXPECT_EQ(TextOf(*list), "abc");
    EXPECT_EQ(used, "abc");
    list->List_CurUsed[0]->AnimEnd();
    EXPECT_EQ(TextOf(*list), "bc");

    list->Object().SetActive(false); // the next list drops what is waiting now
    list->AddList({StatMessage_Management::StatMessage_Value("lost")});
    list->Object().SetActive(true);
    list->AddList({StatMessage_Management::StatMessage_Value("d")});
    // Two turns of 0.5 seconds, enough for "lost" to show up if it were still waiting.
    Pass(1);
    EXPECT_EQ(TextOf(*list), "d");
}

TEST_F(MessagesTest, RowsPushEachOtherAndLeaveTogether) {
    const auto mover = Templates::Make<MsgMover>("MsgMover", canvas);
    mover->Report({"a", "b", "c"});
    Pass(1.2, 0.02);
    ASSERT_EQ(mover->Used.Count(), 3);
    // The oldest row, at index 0, has been pushed to FindPos(2), and the newest, at index 2,
    // stands at FindPos(0).
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(mover->Used[i]->_rect->AnchoredPosition(), mover->FindPos(2 - i)) << "the newest is the first one";
    Pass(3, 0.02);
    EXPECT_EQ(mover->Used.Count(), 0);
    EXPECT_EQ(mover->Pool.Count(), 3);

    mover->Report({"a", "b", "c"});
    Pass(1.9, 0.02);
    mover->Report({"late"}); // while the other rows are leaving
    Pass(4, 0.02);
    EXPECT_EQ(mover->Used.Count(), 0);

    mover->Report({"a", "b"}); // these rows are out of date when the game is shown again
    Pass(0.1, 0.02);
    mover->Object().SetActive(false);
    mover->Object().SetActive(true);
    EXPECT_EQ(mover->Used.Count(), 0);
}
