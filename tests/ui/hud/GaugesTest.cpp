// Gauges over the field that change by themselves: the one for gathering, and the life of a boss.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/Gauges.h"
#include "world/FieldNews.h"
#include "world/NPC.h"

using Kind = enum_UICon;

class GaugesTest : public ItemsFixture {};

TEST_F(GaugesTest, GatheringEndsWithItsTime) {
    manager->Confirm_GetheringGage("채집중", 9.8f);
    auto gauge = Shown<UICON_Confirm_GetheringGage>(Kind::UICon_Confirm_GetheringGage);
    for (int i = 0; i < 45; ++i) App::RunFrame(0.2);
    EXPECT_TRUE(gauge->Object().ActiveSelf());
    for (int i = 0; i < 5; ++i) App::RunFrame(0.2);
    EXPECT_FALSE(gauge->Object().ActiveSelf());
    EXPECT_NEAR(gauge->Img_Gage->FillAmount(), 0.98f, 0.03f);
}

TEST_F(GaugesTest, TheBarOfABossStaysWhileThereIsNewsOfIt) {
    constexpr uint32_t Boss = 7;
    Ref<NPC> boss = SceneObject::Create("Boss")->AddComponent<NPC>();
    Game()._FieldObjectManage->liveFieldDic.Add(Boss, boss);
    manager->Confirm_BossHPUICon("막쇠", 45.6f, Boss);
    auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    EXPECT_EQ(bar->_Text_Hp->GetText(), "46%");
    const auto shownAfter = [&](int seconds) {
        for (int i = 0; i < seconds * 5; ++i) App::RunFrame(0.2);
        return bar->Object().ActiveSelf();
    };
    EXPECT_FALSE(IsShown(bar->Shield));
    constexpr int Hardened = 2081; // a buff
    Game()._FieldObjectManage->AddApplyBuff(Hardened, Boss, 60'000);
    EXPECT_TRUE(shownAfter(20));
    EXPECT_TRUE(IsShown(bar->Shield));
    bar->NoneTargetUpdate("막쇠", 30, Boss);
    bar->NoneTargetUpdate("다른 두목", 90, Boss + 1);
    EXPECT_EQ(bar->_Text_Hp->GetText(), "30%");
    EXPECT_TRUE(shownAfter(20)) << "each news gives it more time";
    boss->deadOrAlive = DeadOrAlive::DEAD;
    bar->NoneTargetUpdate("막쇠", 0, Boss);
    EXPECT_TRUE(shownAfter(4));
    EXPECT_FALSE(shownAfter(2));
}

TEST_F(GaugesTest, TheBarOfABossGoesWhenItIsOutOfSight) {
    constexpr uint32_t Boss = 7;
    Ref<NPC> boss = SceneObject::Create("Boss")->AddComponent<NPC>();
    boss->unique = Boss;
    Game()._FieldObjectManage->liveFieldDic.Add(Boss, boss);
    manager->Confirm_BossHPUICon("막쇠", 45, Boss);
    auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    FieldNews::Left.Fire(*boss);
    for (int i = 0; i < 6 * 5; ++i) App::RunFrame(0.2);
    EXPECT_FALSE(bar->Object().ActiveSelf());
}
