// What the player reads on the screen of death when he has fallen in a siege.
#include "ui/castles/SiegeMapFixture.h"

#include "engine/ui/ShowPart.h"
#include "ui/hud/death/UICon_Death.h"

using FallenInSiegeTest = SiegeMapFixture;

TEST_F(FallenInSiegeTest, OnlyASiegeAsksTheFallenWhereToComeBack) {
    constexpr int NewerBattle = 5;
    Tell({.Side = Attacks});
    for (const auto& [battle, says] : {std::pair(0, "부활 지점 설정"), {NewerBattle, "부활하기"}}) {
        Game().iNowCastleIndex = battle;
        const auto death = Open<UICon_Death>(enum_UICon::UICon_Death);
        ASSERT_TRUE(IsShown(death));
        EXPECT_EQ(death->Text_Resurrection->GetText(), says);
        death->Close();
    }
}
