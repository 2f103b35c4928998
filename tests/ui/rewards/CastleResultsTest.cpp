// Popups that tell how a siege is going or has ended.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "tables/TextData_Define.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
using Kind = enum_UICon;

class CastleResultsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        ForgetSieges();
    }
    void TearDown() override {
        ForgetSieges();
        ItemsFixture::TearDown();
    }
    static void ForgetSieges() { // forgets when the next sieges begin
        Defines().Remove("CastleDday");
        Defines().Remove("WorldCastleDday");
    }
    static Dictionary<std::string, std::string>& Defines() {
        return TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    }
    // The window for rewards as the reward of a siege has left it.
    Ref<UICon_ConfirmWin_Reward> OpenReward() {
        manager->ConfirmWinOccupy_Reward(
            "점령", "부제", [] {}, enum_CostType::Gold, 1);
        const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        popup->ClickConfirm();
        return popup;
    }

    uint32_t now = 0;
    int answers = 0;
};
} // namespace

TEST_F(CastleResultsTest, AConquestCountsDownToTheNextSiege) {
    const auto answer = [this] { ++answers; };
    Defines().Set("WorldCastleDday", ToText(now + 9000));
    manager->ConfirmWinOccupy_Reward("점령", "부제", answer, enum_CostType::Gold, 5000);
    const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    ASSERT_TRUE(popup);
    EXPECT_TRUE(popup->Text_ConfirmTitle->GetText().starts_with("<color=#ffff00>02:"));
    EXPECT_EQ(popup->Text_OccupyRewardCoin->GetText(), "5,000");
    Pass(6);
    EXPECT_TRUE(IsShown(popup)) << "it waits for the player";
    popup->ClickConfirm();
    EXPECT_EQ(answers, 1);
    Defines().Set("WorldCastleDday", ToText(now - 10));
    popup->SetConfirmOccupy_Reward("점령", "부제", answer, enum_CostType::Gold, 1);
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "부제");
    Defines().Set("CastleDday", ToText(now + 3 * 86400 + 60));
    popup->SetConfirmOccupy_Reward("점령", "부제", answer, enum_CostType::Gold, 1);
    App::RunFrames(2);
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "<color=#ffff00>D-3</color>");
}

TEST_F(CastleResultsTest, AConquestLeavesNothingToTheNextReward) {
    const auto popup = OpenReward();
    popup->SetConfirmReward_BossRaid(
        "보상", "부제", [] {}, RewardThings{Potion, 1});
    EXPECT_FALSE(IsShown(popup->OccupyLine) || IsShown(popup->RewardCon));
    Pass(6);
    EXPECT_FALSE(IsShown(popup)) << "it doesn't wait for the player any more";
}

TEST_F(CastleResultsTest, AStageOfASiegeClosesByItself) {
    const auto answer = [this] { ++answers; };
    const auto popup = OpenReward();
    popup->SetConfirmCastleProcess("공격", "", answer, "남은 시간 ", now + 600);
    App::RunFrames(2);
    EXPECT_TRUE(popup->_Text_CastleProcess->GetText().starts_with("남은 시간 <color=#ffff00>"));
    popup->ClickConfirm();
    EXPECT_TRUE(IsShown(popup));
    Pass(5.5);
    EXPECT_FALSE(IsShown(popup) || popup->_bCastle());
    EXPECT_EQ(answers, 1);
    popup->SetConfirmCastleProcess("공격", "", answer, "남은 시간 ", now - 5);
    App::RunFrames(2);
    EXPECT_EQ(popup->_Text_CastleProcess->GetText(), "");
}

TEST_F(CastleResultsTest, TheEndOfABattleOfServersWaitsForThePlayer) {
    const auto answer = [this] { ++answers; };
    const auto popup = OpenReward();
    popup->SetConfirmWorldCastleProcess("끝", "", answer, "승리", {10000, 2550, 0}, {"가", "나", "다"});
    std::string teams;
    for (int i = 0; i < 3; ++i)
        teams += popup->_Text_WorldMunpaName[i]->GetText() + popup->_Text_WorldMunpaHP[i]->GetText() + " ";
    EXPECT_EQ(teams, "가100.00% 나25.50% 다0.00% ");
    Pass(6);
    EXPECT_TRUE(IsShown(popup));
    // When a reward comes meanwhile, the popup has its usual button again.
    EXPECT_FALSE(IsShown(popup->Button_Confirm));
    popup->SetConfirm_Reward(
        "보상", "", [] {}, {Potion, 1}, enum_CostType::Coin, 0, 0);
    EXPECT_TRUE(IsShown(popup->Button_Confirm));
    popup->ClickConfirm();
    EXPECT_FALSE(IsShown(popup));
    popup->SetConfirmWorldCastleProcess("끝", "", answer, "승리", {10000, 2550, 0}, {"가", "나", "다"});
    popup->ClickCastleConfirm();
    EXPECT_FALSE(IsShown(popup));
    EXPECT_EQ(answers, 1);
}
