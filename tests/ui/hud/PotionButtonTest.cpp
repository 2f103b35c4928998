// The buttons for potions beside the bars of life and mana.
#include "ui/hud/ThingsToUseFixture.h"

#include "engine/ui/Image.h"
#include "game/Settings.h"
#include "game/rules/PotionRules.h"
#include "protocol/Healing.h"
#include "protocol/Items.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "world/auto/AutoManager.h"

namespace {
// The player has two stacks of a weaker potion, and a better potion of another group.
class PotionButtonTest : public ThingsToUseFixture {
protected:
    // These item numbers double as reuse groups in SetUp, so a use of 101 must not make 100 wait.
    // StrongOne is the number of a stack that isn't in the bag until a test gives it.
    static constexpr int Weak = 100, Strong = 101;
    static constexpr uint64_t StrongOne = 3;
    void SetUp() override {
        ThingsToUseFixture::SetUp();
        for (int potion : {Weak, Strong}) {
            _TextData_ItemInfo_New& row = AddItem(potion, ItemDetailType::HEALTHPOTION);
            row.iItem_ShareReuseTime = potion;
            row.iItem_ReuseTime = 5000;
        }
        // Two stacks of the same potion, so that a count has to add them up: 30 + 7 = 37.
        Give(1, Weak, 30);
        Give(2, Weak, 7);
    }
    // Writes the index straight into the game's state and then has the screen count anew. The
    // button follows only with that second step.
    void Register(int potion) {
        Game().mainHpIndex = potion;
        screen->SetMainPotionCnt();
    }
};
} // namespace

TEST_F(PotionButtonTest, TheButtonCountsWhatWasRegistered) {
    screen->SetMainPotionCnt();
    EXPECT_FALSE(screen->Image_HpPotion->Object().ActiveSelf());
    Register(Weak);
    EXPECT_TRUE(screen->Image_HpPotion->Object().ActiveSelf());
    EXPECT_EQ(screen->Text_HpPotion->GetText(), "37") << "both stacks";
    // Some potions only work in sieges. Elsewhere they have a mark, from the first moment on a map.
    for (const bool isForSieges : {true, false}) {
        // The bool is stored as 1 or 0. InitPotion has to run after each change, and the round
        // with 0 comes second to show that the mark is also taken away.
        Row(Weak).iSpecialIndex = isForSieges;
        screen->InitPotion();
        EXPECT_EQ(screen->Image_NotHpPotion->ActiveSelf(), isForSieges);
    }
}

TEST_F(PotionButtonTest, APressRegistersOrSwitchesDrinkingByItself) {
    Register(Weak);
    Give(StrongOne, Strong);
    Sent().Clear();
    // With the number of a better stack as its state, the button registers that potion. With 0 it
    // switches automatic drinking instead.
    screen->SetMainPotionState(StrongOne);
    screen->ClickHpPotion();
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, Strong);
    screen->SetMainPotionState(0);
    // A copy of all settings, so the comparison after the second press also notices a change to
    // any other setting.
    const List<uint32_t> before = Game().uSettings;
    screen->ClickHpPotion();
    EXPECT_TRUE(Settings::Convenience_HpPotionAutoUse.IsOn());
    EXPECT_TRUE(screen->objHPAutoEff->ActiveSelf());
    screen->ClickHpPotion();
    EXPECT_EQ(Game().uSettings, before);
    EXPECT_FALSE(screen->objHPAutoEff->ActiveSelf());
}

TEST_F(PotionButtonTest, ABetterOneInTheBagIsKnown) {
    Register(Weak);
    Give(StrongOne, Strong);
    for (const auto& [potion, life] : {std::pair(Weak, 60), {Strong, 150}}) {
        // The stat's number is the key under which its value is stored below, so it has to be set
        // first.
        Row(potion).iFirstStat = ToInt(Item_Option::ITO_HP_RECOVERY);
        Row(potion).dicItem_Stats.Set(Row(potion).iFirstStat, {life});
    }
    EXPECT_EQ(StrongerThan(Weak), Strong);
    EXPECT_NE(AutoManager::GoneText(Weak).find("가방에 더 좋은"), std::string::npos) << "he needn't buy any";
    // By strength alone 101 would still win, 150 against 60. The mark of a siege potion ends the
    // comparison.
    Row(Weak).iSpecialIndex = PotionOfSieges;
    EXPECT_EQ(StrongerThan(Weak), 0) << "he has chosen it for the siege";
}

TEST_F(PotionButtonTest, PotionsOfAnotherGroupDontMakeItWait) {
    Register(Weak);
    const Ref<Image>& cool = screen->Image_HpCool->Image_Cool;
    // The registered potion is of group 100 and this one of group 101, so the button stays free.
    // The use of 100 itself then starts the wait.
    screen->UseHpPotion(Strong);
    App::RunFrames(2);
    EXPECT_FALSE(cool->Object().ActiveSelf());
    screen->UseHpPotion(Weak);
    App::RunFrames(2);
    EXPECT_TRUE(cool->Object().ActiveSelf());
}
