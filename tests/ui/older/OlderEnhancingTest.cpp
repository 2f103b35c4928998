// Enhancing things in the older windows.
#include "ui/older/OlderItemsFixture.h"

#include "protocol/Items.h"
#include "protocol/Social.h"
#include "tables/ResultCodes.h"
#include "ui/older/items/ItemDetailUIContainer.h"
#include "ui/older/items/ItemUpgradeTry.h"

// The tests take an item through an enhancement in the older windows. The detail window asks
// first, and once the player has confirmed, the panel opens. The tests report the animation's
// events to that panel themselves: a full bar sends the request, and the result is shown only when
// it is due. Between these two the server's answer changes the item and uses up the stone, so the
// order of the calls matters.
class OlderEnhancingTest : public OlderItemsFixture {
protected:
    using enum ItemUpgradeTry::AnimationEvent;

    // The base goes first, because root and its windows are read right after it.
    void SetUp() override {
        OlderItemsFixture::SetUp();
        detail = root->ItemDetailUIContainer_;
        panel = root->ItemUpgradeTry_;
    }
    // The player presses what enhances this item. First he is asked whether he means it.
    void PressEnhance(const std::shared_ptr<ItemLiveData_New>& item) {
        // The window is switched on and opened for the item before the click, since UpgradeClick
        // names no item and works on the one opened last.
        detail->Object().SetActive(true);
        detail->ItemDetailOpen(item->unique, false);
        detail->UpgradeClick();
    }

    Ref<ItemDetailUIContainer> detail;
    Ref<ItemUpgradeTry> panel;
};

// At step 5 and without charms a single confirmation opens the panel.
TEST_F(OlderEnhancingTest, AnAttemptIsAskedForAndCanBeCalledOff) {
    const auto hat = Own(Hat, 5);
    Own(UpgradeStone);
    PressEnhance(hat);
    EXPECT_FALSE(IsShown(panel)) << "first it asks";
    Confirm();
    ASSERT_TRUE(IsShown(panel));
    // No event has been reported yet, so this press calls the attempt off. After a result the same
    // button just closes the panel.
    panel->ButtonClick();
    EXPECT_FALSE(IsShown(panel));
    EXPECT_TRUE(IsShown(detail));
}

// With charms at hand there are two questions, so the panel must still be hidden after the first
// confirmation.
TEST_F(OlderEnhancingTest, CharmsCanProtectTheItem) {
    const auto hat = Own(Hat, 6);
    Own(UpgradeStone);
    OwnSome(GuardingCharm, 10);
    PressEnhance(hat);
    Confirm();
    EXPECT_FALSE(IsShown(panel)) << "the price comes next";
    Confirm();
    // What was sent on the way here is dropped, so the request read below comes from the full bar.
    Sent().Clear();
    panel->OnAnimationEvent(BarIsFull);
    EXPECT_EQ(Sent<CP_ItemEnchant>().bProtected, 1);
}

TEST_F(OlderEnhancingTest, AnAttemptTellsWhatBecameOfTheItem) {
    // Step is what the server puts into iDetail, and it isn't always the new step: a plain failure
    // sends 0, yet the hat stays at 5. A success that ends below the old step, 4 after 5, has a
    // text of its own.
    const struct {
        int Code, Step;
        int After; // the step after the answer; -1 when the item is gone
        const char* Text;
    } cases[] = {{SUCCESS, 6, 6, "강화에 성공하였습니다."},
                 {SUCCESS, 4, 4, "저주강화에 성공하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_FAIL, 0, 5, "강화에 실패하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DOWN, 4, 4, "강화에 실패하여 강화수치가 4(으)로 하락하였습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_RESET, 0, 0, "강화에 실패하여 강화수치가 초기화되었습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DAMAGE, 0, 0, "강화에 실패하여 아이템이 손상되었습니다."},
                 {ENUM_ALL_ERROR_ENCHANT_DISTROY, 0, -1, "강화에 실패하여 아이템이 파괴되었습니다."}};
    for (const auto& each : cases) {
        // Each case needs a fresh hat at step 5 and a stone of its own, because the answer changes
        // the one and uses up the other.
        const auto hat = Own(Hat, 5), stone = Own(UpgradeStone);
        PressEnhance(hat);
        Confirm();
        ASSERT_TRUE(IsShown(panel));
        Sent().Clear();
        panel->OnAnimationEvent(LastStroke);
        panel->OnAnimationEvent(BarIsFull);
        EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Material, stone->unique);
        SP_ItemEnchant answer;
        answer.iResult = each.Code;
        answer.iDetail = each.Step;
        Arrives(answer);
        // The stone is gone with the answer, before the result is shown and whatever became of the
        // hat.
        EXPECT_FALSE(Game().inventoryItems_New.Contains(stone->unique));
        panel->OnAnimationEvent(ResultIsDue);
        EXPECT_TRUE(panel->Object().ActiveInHierarchy());
        EXPECT_EQ(panel->Text_Result->GetText(), each.Text);
        // The test shares ownership of the hat, so its number can still be read after the item has
        // left the inventory.
        EXPECT_EQ(Game().inventoryItems_New.Contains(hat->unique), each.After >= 0);
        if (each.After >= 0) {
            EXPECT_EQ(hat->reinforcement, each.After);
        }
        panel->ButtonClick();
        EXPECT_FALSE(IsShown(panel));
        // Without this the hats that survive would pile up from case to case.
        Game().inventoryItems_New.Clear();
    }
    EXPECT_FALSE(ItemUpgradeTry::TakeAnswer(SUCCESS, 1)); // no request waits for this answer
}

// The stone for high steps is owned first, so simply taking the first stone found would fail here.
TEST_F(OlderEnhancingTest, AnAttemptTakesTheStoneThatFitsAndCountsWithoutItsPanel) {
    constexpr int ForHighSteps = 3902;
    Own(ForHighSteps);
    const auto hat = Own(Hat, 5), stone = Own(UpgradeStone);
    PressEnhance(hat);
    Confirm();
    Sent().Clear();
    panel->OnAnimationEvent(BarIsFull);
    EXPECT_EQ(Sent<CP_ItemEnchant>().u64ItemUnique_Material, stone->unique);
    // The panel is hidden between request and answer. TakeAnswer must still find the waiting
    // request, raise the hat from 5 to 6 and remove the stone.
    panel->Object().SetActive(false);
    ASSERT_TRUE(ItemUpgradeTry::TakeAnswer(SUCCESS, 6));
    EXPECT_EQ(hat->reinforcement, 6);
    EXPECT_FALSE(Game().inventoryItems_New.Contains(stone->unique));

    // The detail window still holds this hat. Once it is damaged, the click must not even lead to
    // the question.
    hat->bDamage = true;
    detail->UpgradeClick();
    EXPECT_FALSE(IsShown(root->ConfirmManager_));
}

TEST_F(OlderEnhancingTest, AllHearOfTheLastStepWhichOnlyOtherStonesReach) {
    constexpr int ForHighSteps = 3902, Last = 15;
    const auto hat = Own(Hat, Last - 1), stone = Own(ForHighSteps);
    // Opening the panel directly with both unique numbers skips the questions.
    panel->Open(hat->unique, stone->unique, 0);
    panel->OnAnimationEvent(BarIsFull);
    SP_ItemEnchant answer;
    answer.iResult = SUCCESS;
    answer.iDetail = Last;
    Arrives(answer);
    // Clearing after the answer proves that the message goes out when the result is shown and not
    // earlier.
    Sent().Clear();
    panel->OnAnimationEvent(ResultIsDue);
    const CP_Chat_System told = Sent<CP_Chat_System>();
    EXPECT_EQ(told.iIndex, static_cast<int>(hat->unique)) << "its own number, not its kind";
    EXPECT_EQ(told.iUp, Last);
}
