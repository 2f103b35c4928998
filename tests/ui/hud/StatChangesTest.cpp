// Changes of the player's stats are announced as the difference to what the player knows.
#include "ui/items/ItemsFixture.h"

#include "game/player/StatChanges.h"

namespace {
class StatChangesTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        balance._i32PartsArray[RangedAttack] = 10;
        StatChanges::Note(balance, false);
        EXPECT_TRUE(StatChanges::Take().Empty()) << "that is how the character comes";
    }
    void Change(int64_t life) {
        balance._i64PartsArray[Life] += life;
        StatChanges::Note(balance, true);
    }
    static auto Of(const StatFuntion::Stats& changes, Item_Option stat) {
        const auto* change = changes.Find(static_cast<int>(stat));
        return change ? change->GetValue() : 0;
    }

    static constexpr auto RangedAttack = static_cast<int64_t>(BALANCE_POWER_PARTS32::RANGED_ATTACK_POWER);
    static constexpr auto Life = static_cast<int64_t>(BALANCE_POWER_PARTS64::HP);
    BalanceInfo balance;
};
} // namespace

TEST_F(StatChangesTest, OneBowForAnotherIsToldAsOneChange) {
    Game().isChangeEquipment = true;
    balance._i32PartsArray[RangedAttack] = 2;
    StatChanges::Note(balance, true);
    Game().isChangeEquipment = false; // from now on the new stats count
    EXPECT_TRUE(StatChanges::Take().Empty());

    balance._i32PartsArray[RangedAttack] = 15;
    Change(-7);
    const StatFuntion::Stats changes = StatChanges::Take();
    EXPECT_EQ(Of(changes, Item_Option::ITO_RANGED_ATTACK), 5);
    EXPECT_EQ(Of(changes, Item_Option::ITO_ADD_HP), -7);
    EXPECT_EQ(changes.Count(), 2);
    EXPECT_TRUE(StatChanges::Take().Empty()) << "told once";
}

TEST_F(StatChangesTest, TheEndOfAnEffectIsNoNews) {
    Change(20); // as when the player puts on a necklace
    StatChanges::EffectChanged(true);
    Change(-50); // as when the time of a soup runs out
    EXPECT_EQ(Of(StatChanges::Take(), Item_Option::ITO_ADD_HP), 20);

    StatChanges::EffectChanged(true);
    StatChanges::EffectChanged(false); // as when a better soup replaces the first
    Change(10);
    EXPECT_EQ(Of(StatChanges::Take(), Item_Option::ITO_ADD_HP), 10);
}
