// What the player reads on the screen of death when he has fallen in a siege.
#include "ui/castles/SiegeMapFixture.h"

#include "engine/ui/ShowPart.h"
#include "protocol/SiegeRest.h"
#include "ui/hud/death/UICon_Death.h"
#include "world/FieldNews.h"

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

TEST_F(FallenInSiegeTest, TheFallenSeesWhenHeComesBack) {
    Tell({.Side = Attacks});
    const auto death = Open<UICon_Death>(enum_UICon::UICon_Death);
    EXPECT_FALSE(IsShown(death->Text_SafePlace));
    me->deadOrAlive = DeadOrAlive::DEAD;
    FieldNews::OwnCharacterDies.Fire(true); // true: he was fighting automatically
    App::RunFrame(0.1);
    EXPECT_TRUE(IsShown(death->Text_SafePlace));
    EXPECT_EQ(death->Text_SafePlace->GetText(), "10초 뒤 진영에서 일어나 자동 전투를 이어갑니다.");
    SP_SIEGE_REST longer;
    longer.iSeconds = 15;
    Arrives(longer);
    FieldNews::OwnCharacterDies.Fire(false);
    App::RunFrame(0.1);
    EXPECT_EQ(death->Text_SafePlace->GetText(), "15초 뒤 우리 편 진영에서 일어납니다.");
}
