// Popups that tell how a siege is going or has ended.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "tables/TextData_Define.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
using Kind = enum_UICon;

// Every time in these tests is counted from one reading of the clock, and the dates of the sieges
// are written into the shared table of defines, as text.
class CastleResultsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        ForgetSieges();
    }
    // The table outlives the test object, so a date left in it could turn up as a countdown in a
    // later test.
    void TearDown() override {
        ForgetSieges();
        ItemsFixture::TearDown();
    }
    static void ForgetSieges() { // forgets when the next sieges begin
        Defines().Remove("CastleDday");
        Defines().Remove("WorldCastleDday");
    }
    // A reference, so that setting and removing change the table that the popup reads, and not a
    // copy.
    static Dictionary<std::string, std::string>& Defines() {
        return TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    }
    // Without an answer the reward simply has nobody to tell, which suits tests that only need the
    // window.
    static RewardDelayData Income(uint32_t gold, Delegate_ConfirmReceive_Reward answer = nullptr) {
        return {._strMainTitle = "점령",
                ._strSubTitle = "부제",
                ._Dic_Cost = {{enum_CostType::Gold, gold}},
                ._Dele = std::move(answer)};
    }
    // The window for rewards as the reward of a siege has left it.
    Ref<UICon_ConfirmWin_Reward> OpenReward() {
        // The popup is displayed and confirmed once, so that it comes back closed but already
        // used. The tests then find out whether anything of the siege sticks to its next use.
        manager->ConfirmWinOccupy_Reward(Income(1));
        const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        popup->ClickConfirm();
        return popup;
    }

    uint32_t now = 0;
    // Counts the calls of the answer, so that a second call for the same popup is noticed.
    int answers = 0;
};
} // namespace

TEST_F(CastleResultsTest, AConquestCountsDownToTheNextSiege) {
    const auto answer = [this] { ++answers; };
    // 9000 seconds are two and a half hours. Only the hours, "02:", are compared, because the rest
    // changes while the test runs.
    Defines().Set("WorldCastleDday", ToText(now + 9000));
    manager->ConfirmWinOccupy_Reward(Income(5000, answer));
    const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
    ASSERT_TRUE(popup);
    EXPECT_TRUE(popup->Text_ConfirmTitle->GetText().starts_with("<color=#ffff00>02:"));
    EXPECT_EQ(popup->Text_OccupyRewardCoin->GetText(), "5,000");
    // Longer than the five seconds after which an ordinary reward closes.
    Pass(6);
    EXPECT_TRUE(IsShown(popup)) << "it waits for the player";
    popup->ClickConfirm();
    EXPECT_EQ(answers, 1);
    // A siege that has already begun gives no countdown, so the subtitle takes its place.
    Defines().Set("WorldCastleDday", ToText(now - 10));
    popup->SetConfirmOccupy_Reward(Income(1, answer));
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "부제");
    // Three days and a minute: the spare minute keeps the count at three whole days, D-3, while
    // the frames run. The other date has passed and doesn't get in the way.
    Defines().Set("CastleDday", ToText(now + 3 * 86400 + 60));
    popup->SetConfirmOccupy_Reward(Income(1, answer));
    App::RunFrames(2);
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "<color=#ffff00>D-3</color>");
}

TEST_F(CastleResultsTest, AConquestLeavesNothingToTheNextReward) {
    const auto popup = OpenReward();
    popup->SetConfirmReward_BossRaid({._strMainTitle = "보상", ._strSubTitle = "부제", .Things = {Potion, 1}});
    // The parts that belong to a conquest have to be hidden again, although the popup is the same
    // one.
    EXPECT_FALSE(IsShown(popup->OccupyLine) || IsShown(popup->RewardCon));
    Pass(6);
    EXPECT_FALSE(IsShown(popup)) << "it doesn't wait for the player any more";
}

TEST_F(CastleResultsTest, AStageOfASiegeClosesByItself) {
    const auto answer = [this] { ++answers; };
    const auto popup = OpenReward();
    popup->SetConfirmCastleProcess(
        {.MainTitle = "공격", .strContent = "남은 시간 ", .uTime = now + 600, .Receive = answer});
    App::RunFrames(2);
    EXPECT_TRUE(popup->_Text_CastleProcess->GetText().starts_with("남은 시간 <color=#ffff00>"));
    // A stage can't be closed by hand. The click does nothing, and the answer comes once, when the
    // time is up.
    popup->ClickConfirm();
    EXPECT_TRUE(IsShown(popup));
    Pass(5.5);
    // The mark of a siege has to go as well, not just the popup.
    EXPECT_FALSE(IsShown(popup) || popup->_bCastle());
    EXPECT_EQ(answers, 1);
    // Once the time has passed, the whole line is empty, including the words before the time.
    popup->SetConfirmCastleProcess(
        {.MainTitle = "공격", .strContent = "남은 시간 ", .uTime = now - 5, .Receive = answer});
    App::RunFrames(2);
    EXPECT_EQ(popup->_Text_CastleProcess->GetText(), "");
}

TEST_F(CastleResultsTest, TheEndOfABattleOfServersWaitsForThePlayer) {
    const auto answer = [this] { ++answers; };
    // The hit points are hundredths of a percent: 10000 reads 100.00%, 2550 reads 25.50% and 0
    // reads 0.00%. Names and points belong together by their position.
    const CastleNews result{.MainTitle = "끝",
                            .strContent = "승리",
                            .iHp = {10000, 2550, 0},
                            .strTeamName = {"가", "나", "다"},
                            .Receive = answer};
    const auto popup = OpenReward();
    popup->SetConfirmWorldCastleProcess(result);
    std::string teams;
    for (int i = 0; i < 3; ++i)
        teams += popup->_Text_WorldMunpaName[i]->GetText() + popup->_Text_WorldMunpaHP[i]->GetText() + " ";
    EXPECT_EQ(teams, "가100.00% 나25.50% 다0.00% ");
    Pass(6);
    EXPECT_TRUE(IsShown(popup));
    // When a reward comes meanwhile, the popup has its usual button again.
    EXPECT_FALSE(IsShown(popup->Button_Confirm));
    // The reward takes over the popup while the result is still displayed, so the button that the
    // result had hidden must return.
    popup->SetConfirm_Reward({._strMainTitle = "보상", .Things = {Potion, 1}});
    EXPECT_TRUE(IsShown(popup->Button_Confirm));
    popup->ClickConfirm();
    EXPECT_FALSE(IsShown(popup));
    popup->SetConfirmWorldCastleProcess(result);
    popup->ClickCastleConfirm();
    EXPECT_FALSE(IsShown(popup));
    // The result was displayed twice but answered once: being replaced by a reward isn't an
    // answer, the click on its own button is.
    EXPECT_EQ(answers, 1);
}
