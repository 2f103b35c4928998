// The popup that tells what an enhancement has done.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "tables/ResultCodes.h"
#include "ui/enhancement/ListItem_UpgradeStat.h"
#include "ui/rewards/UICon_ConfirmWin_UpgradeReward.h"

using Kind = enum_UICon;

// The tests pass in the step before the enhancement and a result code; the step after it is read
// from the item itself.
class UpgradeRewardTest : public ItemsFixture {};

TEST_F(UpgradeRewardTest, EnhancementsTellTheirSteps) {
    int answers = 0;
    // The sword stays at step 6 throughout, and only the earlier step and the result vary: 5 with
    // SUCCESS ends in a green 6, 7 with the DOWN code in a red 6.
    const auto sword = Own(Sword, 6);
    const struct {
        int Before, Result;
        bool IsGone;
        const char *Title, *NewStep;
    } cases[]{{5, SUCCESS, false, "UI.UPGRADE.RESULT_SUCCESS", "<color=#4CFC4E>6</color>"},
              {7, ENUM_ALL_ERROR_ENCHANT_DOWN, false, "UI.UPGRADE.RESULT_DOWN", "<color=#FF0000>6</color>"},
              {6, ENUM_ALL_ERROR_ENCHANT_FAIL, false, "UI.UPGRADE.RESULT_FAIL", "6"},
              {9, ENUM_ALL_ERROR_ENCHANT_RESET, false, "UI.UPGRADE.RESULT_RESET", "6"}, // the sword's present step
              {6, ENUM_ALL_ERROR_ENCHANT_DISTROY, true, "UI.UPGRADE.RESULT_DESTROY", ""}};
    for (const auto& [before, result, isGone, title, newStep] : cases) {
        manager->ConfirmWin_UpgradeReward([&] { ++answers; }, sword, &Row(Sword), before, result);
        const auto popup = Shown<UICon_ConfirmWin_UpgradeReward>(Kind::UICon_Confirm_UpgradeReward);
        EXPECT_EQ(popup->_Text_Title->GetText(), GameMain::GetTranslationFile(title));
        // A destroyed item has no new step to show, so exactly one of the two containers is
        // visible.
        EXPECT_EQ(IsShown(popup->_DistroyTextCon), isGone);
        EXPECT_NE(IsShown(popup->_UpgradeStepCon), isGone);
        if (!isGone) {
            // Both texts are joined before comparing, so a failed try at step 6 must read "66",
            // without colour marks.
            EXPECT_EQ(popup->_Text_OldStep->GetText() + popup->_Text_NewStep->GetText(), ToText(before) + newStep);
        }
        popup->Close(); // its button and the back key close it in this way
    }
    // One answer for each of the five cases: a popup that called back twice or not at all would
    // break the count.
    EXPECT_EQ(answers, 5);
}

TEST_F(UpgradeRewardTest, AllStatsOfThePieceAreListed) {
    constexpr int Gloves = 1311; // they have six stats
    manager->ConfirmWin_UpgradeReward([] {}, Own(Gloves, 1), &Row(Gloves), 0, SUCCESS);
    const auto popup = Shown<UICon_ConfirmWin_UpgradeReward>(Kind::UICon_Confirm_UpgradeReward);
    // The popup may hold more lines than the item has stats, so only the visible ones are counted.
    EXPECT_EQ(std::ranges::count_if(popup->_ListItem_ItemStat, [](const auto& line) { return IsShown(line); }), 6);
}

TEST_F(UpgradeRewardTest, OnlyAWarningTakesRoom) {
    const auto sword = Own(Sword, 6);
    const auto roomAfter = [&](int result) {
        manager->ConfirmWin_UpgradeReward([] {}, sword, &Row(Sword), 6, result);
        const auto popup = Shown<UICon_ConfirmWin_UpgradeReward>(Kind::UICon_Confirm_UpgradeReward);
        // Time passes before the height is read, as the layout may still change it after the popup
        // opens.
        Pass(0.1);
        // The text's parent is measured, since that is what must shrink to nothing when there is
        // no warning.
        const float height = popup->Text_Damage->Object().Parent()->Rectangle()->Height();
        popup->Close();
        return height;
    };
    EXPECT_EQ(roomAfter(SUCCESS), 0);
    EXPECT_GT(roomAfter(ENUM_ALL_ERROR_ENCHANT_DAMAGE), 0);
}
