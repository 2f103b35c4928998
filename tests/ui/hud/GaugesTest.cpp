// Gauges over the field that change by themselves: the one for gathering, and the life of a boss.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ShowPart.h"
#include "ui/hud/UICon_Boss_Hp.h"
#include "ui/hud/dialogs/Gauges.h"
#include "world/FieldNews.h"
#include "world/NPC.h"

using Kind = enum_UICon;

// Shows a gauge through the manager, lets time pass in small frames and looks whether the window
// is still active. For the life of a boss, PutBoss first puts an NPC into the field under a fixed
// id. The bar is then told of its life by calls with that id, or of its death or leaving by
// FieldNews.
class GaugesTest : public ItemsFixture {
protected:
    static constexpr uint32_t Boss = 7; // its id in the field

    // The key in liveFieldDic and the NPC's unique must be the same id, which the tests also give
    // to the bar.
    Ref<NPC> PutBoss() {
        const Ref<NPC> boss = SceneObject::Create("Boss")->AddComponent<NPC>();
        boss->unique = Boss;
        Game()._FieldObjectManage->liveFieldDic.Add(Boss, boss);
        return boss;
    }
    // Whether the window is still shown after that time.
    static bool IsThereAfter(int seconds, const UICon& window) {
        constexpr int StepsInSecond = 5;
        // Each frame lasts 0.2 seconds, so 9 seconds are 45 frames.
        for (int i = 0; i < seconds * StepsInSecond; ++i) App::RunFrame(1.0 / StepsInSecond);
        return window.Object().ActiveSelf();
    }
};

TEST_F(GaugesTest, GatheringEndsWithItsTime) {
    manager->Confirm_GetheringGage("채집중", 9.8f);
    auto gauge = Shown<UICON_Confirm_GetheringGage>(Kind::UICon_Confirm_GetheringGage);
    EXPECT_TRUE(IsThereAfter(9, *gauge));
    // That makes 10 seconds, just past the 9.8 of the gathering.
    EXPECT_FALSE(IsThereAfter(1, *gauge));
    // The last frame before the end is at 9.6 seconds, and 9.6 / 9.8 is about 0.98. The margin
    // also allows a full gauge.
    EXPECT_NEAR(gauge->Img_Gage->FillAmount(), 0.98f, 0.03f);
}

TEST_F(GaugesTest, TheBarOfABossStaysWhileThereIsNewsOfIt) {
    const Ref<NPC> boss = PutBoss();
    manager->Confirm_BossHPUICon("막쇠", 45.6f, Boss);
    auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    // 45.6 is rounded, not cut off.
    EXPECT_EQ(bar->_Text_Hp->GetText(), "46%");
    EXPECT_TRUE(IsThereAfter(20, *bar));
    bar->NoneTargetUpdate("막쇠", 30, Boss);
    // News with another id must change nothing, or the text would be 90%.
    bar->NoneTargetUpdate("다른 두목", 90, Boss + 1);
    EXPECT_EQ(bar->_Text_Hp->GetText(), "30%");
    EXPECT_TRUE(IsThereAfter(20, *bar)) << "each news gives it more time";
    boss->deadOrAlive = DeadOrAlive::DEAD;
    bar->NoneTargetUpdate("막쇠", 0, Boss);
    // A dead boss keeps its bar for a short while only: it is there after 4 seconds and gone after
    // 6.
    EXPECT_TRUE(IsThereAfter(4, *bar));
    EXPECT_FALSE(IsThereAfter(2, *bar));
}

// A blow is shown a little later than the news of the death, so the last life that was told can be above 0.
TEST_F(GaugesTest, TheBarOfADeadBossIsEmptyAndGoes) {
    const Ref<NPC> boss = PutBoss();
    manager->Confirm_BossHPUICon("막쇠", 1, Boss);
    const auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    boss->deadOrAlive = DeadOrAlive::DEAD;
    FieldNews::Died.Fire(*boss);
    // The bar was last told 1, and nobody tells it 0: the news of the death alone empties it.
    EXPECT_EQ(bar->_Text_Hp->GetText(), "0%");
    EXPECT_FALSE(IsThereAfter(6, *bar));
}

TEST_F(GaugesTest, TheBarOfABossAlsoGoesBehindAWindow) {
    PutBoss();
    manager->Confirm_BossHPUICon("막쇠", 45, Boss);
    const auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    ASSERT_TRUE(IsShown(Open<UICon>(Kind::UICon_New_ItemBook)));
    App::RunFrame(0);
    EXPECT_EQ(CanvasGroup::OpacityOf(bar->Object()), 0) << "it would cover the window";
    // The bar is unseen but still active, so its time runs on. Without news it ends between 20 and
    // 31 seconds.
    EXPECT_TRUE(IsThereAfter(20, *bar));
    EXPECT_FALSE(IsThereAfter(11, *bar));
}

TEST_F(GaugesTest, TheBarOfABossGoesWhenItIsOutOfSight) {
    const Ref<NPC> boss = PutBoss();
    manager->Confirm_BossHPUICon("막쇠", 45, Boss);
    auto bar = Shown<UICon_Boss_Hp>(Kind::UICon_Boss_Hp);
    FieldNews::Left.Fire(*boss);
    EXPECT_FALSE(IsThereAfter(6, *bar));
}
