// What tells in passing what has changed: the list, the rows that slide, and the sum behind a window.
#include "ui/items/ItemsFixture.h"

#include "game/player/StatChanges.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/messages/ChangedStats.h"
#include "ui/hud/messages/MsgMover.h"
#include "ui/hud/messages/MsgMover_Item.h"
#include "ui/hud/messages/StatMessage_Management.h"

namespace {
class MessagesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().gameOption->_iMessageTime = 0.5f;
    }
};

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

    list->Object().SetActive(false); // what waits now is dropped by the next list
    list->AddList({StatMessage_Management::StatMessage_Value("lost")});
    list->Object().SetActive(true);
    list->AddList({StatMessage_Management::StatMessage_Value("d")});
    Pass(1);
    EXPECT_EQ(TextOf(*list), "d");
}

TEST_F(MessagesTest, RowsPushEachOtherAndLeaveTogether) {
    const auto mover = Templates::Make<MsgMover>("MsgMover", canvas);
    mover->Report({"a", "b", "c"});
    Pass(1.2, 0.02);
    ASSERT_EQ(mover->Used.Count(), 3);
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ(mover->Used[i]->_rect->AnchoredPosition(), mover->FindPos(2 - i)) << "the newest is the first one";
    Pass(3, 0.02);
    EXPECT_EQ(mover->Used.Count(), 0);
    EXPECT_EQ(mover->Pool.Count(), 3);

    mover->Report({"a", "b", "c"});
    Pass(1.9, 0.02);
    mover->Report({"late"}); // while the others leave
    Pass(4, 0.02);
    EXPECT_EQ(mover->Used.Count(), 0);

    mover->Report({"a", "b"}); // nobody reads them any more when the game comes back
    Pass(0.1, 0.02);
    mover->Object().SetActive(false);
    mover->Object().SetActive(true);
    EXPECT_EQ(mover->Used.Count(), 0);
}

TEST_F(MessagesTest, ChangesAreComparedWithWhatThePlayerKnows) {
    const auto value = [](const StatFuntion::Stats& changes, Item_Option stat) {
        const auto* change = changes.Find(static_cast<int>(stat));
        return change ? change->GetValue() : 0;
    };
    constexpr auto Attack = static_cast<int64_t>(BALANCE_POWER_PARTS32::RANGED_ATTACK_POWER);
    BalanceInfo balance;
    balance._i32PartsArray[Attack] = 10;
    StatChanges::Note(balance, false);
    EXPECT_TRUE(StatChanges::Take().Empty()) << "that is how the character comes";

    // One bow for another: the second step tells of both.
    Game().isChangeEquipment = true;
    balance._i32PartsArray[Attack] = 2;
    StatChanges::Note(balance, true);
    Game().isChangeEquipment = false; // the new stats hold
    EXPECT_TRUE(StatChanges::Take().Empty());
    balance._i32PartsArray[Attack] = 15;
    balance._i64PartsArray[0] = -7;
    StatChanges::Note(balance, true);
    const StatFuntion::Stats changes = StatChanges::Take();
    EXPECT_EQ(value(changes, Item_Option::ITO_RANGED_ATTACK), 5);
    EXPECT_EQ(value(changes, Item_Option::ITO_ADD_HP), -7);
    EXPECT_EQ(changes.Count(), 2);
    EXPECT_TRUE(StatChanges::Take().Empty()) << "told once";

    // A necklace is put on while a soup's time runs out.
    balance._i64PartsArray[0] += 20;
    StatChanges::Note(balance, true);
    StatChanges::EffectChanged(true);
    balance._i64PartsArray[0] -= 50;
    StatChanges::Note(balance, true);
    EXPECT_EQ(value(StatChanges::Take(), Item_Option::ITO_ADD_HP), 20);
    StatChanges::EffectChanged(true);
    StatChanges::EffectChanged(false); // a better soup takes its place
    balance._i64PartsArray[0] += 10;
    StatChanges::Note(balance, true);
    EXPECT_EQ(value(StatChanges::Take(), Item_Option::ITO_ADD_HP), 10);
}
