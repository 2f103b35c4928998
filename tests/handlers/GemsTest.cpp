// News of gems, which have a place on a page, and of zodiac stones, which have slots.
#include "ui/WindowFixture.h"

#include "game/records/GrowthRecords.h"
#include "protocol/Growth.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"

// The player holds a gem, which is mounted.
class GemsTest : public WindowFixture {
protected:
    static constexpr int64_t Gem = 5, NotHeld = 99;
    static constexpr int Page = 1, Slot = 2;

    // The order matters: the list makes the gem known to the game, and only then can the news of
    // mounted gems give it a page and a slot.
    void SetUp() override {
        WindowFixture::SetUp();
        process = Game().networkProcess.get();
        SP_GEM_LIST list;
        list.stGemList[0]._i64Unique = Gem;
        process->ReceiveGemList(list);
        Tell(Gem);
    }
    void Tell(int64_t gem, int result = 0) {
        SP_GEM_EQUIP mounted;
        mounted.i32Result = result;
        mounted.stEquipList[Page]._i64EquipUnique[Slot] = gem;
        // Each message also mounts a gem that isn't in the list, on the page before the known one,
        // so the handler has to get past it and still reach the gem that is held.
        mounted.stEquipList[0]._i64EquipUnique[0] = NotHeld;
        process->ReceiveGemEquip(mounted);
    }

    NetworkProcess* process = nullptr;
};

TEST_F(GemsTest, GemsKnowTheirPlace) {
    const auto gem = Game().GetGemData(Gem);
    ASSERT_TRUE(gem);
    EXPECT_EQ(gem->equippedPageIdx, Page);
    EXPECT_EQ(gem->equippedSlotIdx, Slot);
}

TEST_F(GemsTest, ARefusalLeavesThemWhereTheyAre) {
    constexpr int Refused = 3;
    // The refused message has 0 where the gem is mounted. If the handler used it in spite of the
    // result, the gem would lose its place.
    Tell(0, Refused);
    EXPECT_TRUE(Game().GetGemData(Gem)->IsEquipped());
}

TEST_F(GemsTest, TheBonusStoneStandsBehindTheOthers) {
    constexpr int Stones = Limits::ZodiacSlots, Last = 7, Bonus = 8;
    SP_EQUIP_ZODIACSTONE stones;
    stones.i32EquipZodiacStone[Stones - 1] = Last;
    stones.i32BonusZodiacStone = Bonus;
    process->ReceiveZodiacEquip(stones);
    const auto& told = Game().List_Zodiac_RegistData;
    // The slots take the indices 0 to Stones - 1, so the bonus stone has index Stones. A shorter
    // list ends the test here, before that index is read.
    ASSERT_EQ(told.Count(), Stones + 1);
    EXPECT_EQ(told[Stones - 1], Last);
    EXPECT_EQ(told[Stones], Bonus);
}
