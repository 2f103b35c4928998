// Popups that tell what has come of something: offline play, an enhancement, castles, and stats that last.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Growth.h"
#include "protocol/enums/PeopleActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextData_Define.h"
#include "tables/growth/SpiritSets.h"
#include "ui/framework/InfinitScroll_Horizontal.h"
#include "ui/hud/dialogs/OfflineDialogs.h"
#include "ui/rewards/ResultPopups.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

namespace {
using Kind = enum_UICon;

// All these popups are opened through the manager or reused directly, and the tests look at their
// texts, at when they close and at how often they answer.
class ResultPopupsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        now = Game().GetTImestampNowRealTime();
        // Dates left in the table would put a countdown where a test expects the subtitle.
        Defines().Remove("CastleDday");
        Defines().Remove("WorldCastleDday");
    }
    static Dictionary<std::string, std::string>& Defines() {
        return TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    }
    // As whatever came before has left it.
    Ref<UICon_ConfirmWin_Reward> OpenReward() {
        // A siege's reward is displayed and confirmed, so a test gets a popup that is closed but
        // has been used. Its next content must not inherit the waiting or the hidden parts.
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

TEST_F(ResultPopupsTest, OfflinePlayIsSummedUp) {
    constexpr int Unknown = 999999;
    List<stOfflinePickUpItem> found;
    // The potions make one stack of 3 + 4, the swords take an entry each, and the unknown item is
    // left out. The entry of zeros ends the list, so the last 9 potions don't count. That makes 3
    // entries.
    for (const auto& [item, count] :
         {std::pair(Potion, 3), {Sword, 1}, {Unknown, 1}, {Potion, 4}, {Sword, 1}, {0, 0}, {Potion, 9}}) {
        stOfflinePickUpItem one;
        one._i32ItemIndex = item;
        one._i32ItemCount = count;
        found.Add(one);
    }
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds. The text drops the seconds.
    manager->ConfirmWin_OfflineResult([this] { ++answers; }, found, 3725, 0, 12345);
    const auto popup = Shown<UICon_ConfirmWin_OfflineResult>(Kind::UICon_Confirm_OfflineMode_Result);
    ASSERT_TRUE(popup);
    EXPECT_EQ(popup->Text_OfflinePlayTime->GetText(), "오프라인 모드 1시간 2분");
    EXPECT_EQ(popup->Text_MoneyResult->GetText(), "12,345");
    EXPECT_EQ(popup->infinitScroll->GetDataCnt(), 3);
    manager->EscapeController(); // as a press on it
    // The popup has already been closed by the back key, so this second press must not answer
    // again.
    popup->ClickBg();
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(Sent<CP_Auto_Client>().Int32Type, OfflinePlay::ResultSeen);
}

TEST_F(ResultPopupsTest, EnhancementsTellTheirSteps) {
    // The sword has step 6 throughout. The cases differ in the step before and in the result that
    // the server gives.
    const auto sword = Own(Sword, 6);
    const struct {
        int Before, Result;
        bool IsGone;
        // A rise is written in green and a fall in red. A step that stays, or that was reset, has
        // no colour.
        const char *Title, *NewStep;
    } cases[]{{5, SUCCESS, false, "UI.UPGRADE.RESULT_SUCCESS", "<color=#4CFC4E>6</color>"},
              {7, ENUM_ALL_ERROR_ENCHANT_DOWN, false, "UI.UPGRADE.RESULT_DOWN", "<color=#FF0000>6</color>"},
              {6, ENUM_ALL_ERROR_ENCHANT_FAIL, false, "UI.UPGRADE.RESULT_FAIL", "6"},
              {9, ENUM_ALL_ERROR_ENCHANT_RESET, false, "UI.UPGRADE.RESULT_RESET", "6"}, // the step that it has by now
              {6, ENUM_ALL_ERROR_ENCHANT_DISTROY, true, "UI.UPGRADE.RESULT_DESTROY", ""}};
    for (const auto& [before, result, isGone, title, newStep] : cases) {
        manager->ConfirmWin_UpgradeReward([this] { ++answers; }, sword, &Row(Sword), before, result);
        const auto popup = Shown<UICon_ConfirmWin_UpgradeReward>(Kind::UICon_Confirm_UpgradeReward);
        EXPECT_EQ(popup->_Text_Title->GetText(), GameMain::GetTranslationFile(title));
        // Either the text for a destroyed item is displayed or the steps are, never both. A
        // destroyed sword has no new step to compare.
        EXPECT_EQ(IsShown(popup->_DistroyTextCon), isGone);
        EXPECT_NE(IsShown(popup->_UpgradeStepCon), isGone);
        if (!isGone) {
            EXPECT_EQ(popup->_Text_OldStep->GetText() + popup->_Text_NewStep->GetText(), ToText(before) + newStep);
        }
        // Closing is what calls the answer, so five cases make five answers, and the next case
        // finds the popup free.
        popup->Close(); // as its button does, and the back key
    }
    EXPECT_EQ(answers, 5);
}

TEST_F(ResultPopupsTest, RewardsThatHaveWaitedComeOneByOne) {
    const char* const titles[]{"첫째", "둘째"};
    // The rewards go straight into the manager's queue, and the call below starts displaying them.
    for (const char* title : titles) manager->_List_RewardData.Add({._strMainTitle = title});
    manager->RewardDelaySaveCall();
    for (const char* title : titles) {
        const auto popup = Shown<UICon_ConfirmWin_Reward>(Kind::UICon_Confirm_Reward);
        ASSERT_TRUE(popup && IsShown(popup));
        EXPECT_EQ(popup->Text_MainTitle->GetText(), title);
        // Closing the first lets the second come. The frames give the manager time to open it, in
        // the order in which they were added.
        popup->Close();
        App::RunFrames(2);
    }
}

TEST_F(ResultPopupsTest, WhatCanBeWornWaitsToBeSeen) {
    // The popup was last used by a siege, which waits for the player. The potion shows that this
    // waiting doesn't carry over.
    const auto popup = OpenReward();
    // After 15 seconds the potion's popup has closed by itself, but the sword's is still open,
    // because a sword can be worn.
    for (const auto& [item, isStillShown] : {std::pair(Potion, false), {Sword, true}}) {
        popup->SetConfirmReward_BossRaid(
            "보상", "부제", [] {}, RewardThings{{item}, {false}, {1}});
        Pass(15, 0.1);
        EXPECT_EQ(IsShown(popup), isStillShown);
    }
    // The wait for a sword has an end too: 75 seconds in all are enough.
    Pass(60, 0.1); // but nobody who is away stands there for ever
    EXPECT_FALSE(IsShown(popup));
}

// --- Castles

TEST_F(ResultPopupsTest, AConquestCountsDownToTheNextSiege) {
    const auto answer = [this] { ++answers; };
    // Two and a half hours ahead, so the countdown starts with "02:". Minutes and seconds are left
    // out, as they move on during the test.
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
    // The date lies in the past and the other one is missing, so the title shows the subtitle
    // again.
    Defines().Set("WorldCastleDday", ToText(now - 10));
    popup->SetConfirmOccupy_Reward("점령", "부제", answer, enum_CostType::Gold, 1);
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "부제");
    // 259260 seconds make three full days and a minute, which is written as D-3. Without the
    // minute, a moment's delay could leave only two full days.
    Defines().Set("CastleDday", ToText(now + 3 * 86400 + 60));
    popup->SetConfirmOccupy_Reward("점령", "부제", answer, enum_CostType::Gold, 1);
    App::RunFrames(2);
    EXPECT_EQ(popup->Text_ConfirmTitle->GetText(), "<color=#ffff00>D-3</color>");
}

TEST_F(ResultPopupsTest, AStageOfASiegeClosesByItself) {
    const auto answer = [this] { ++answers; };
    const auto popup = OpenReward();
    popup->SetConfirmCastleProcess("공격", "", answer, "남은 시간 ", now + 600);
    App::RunFrames(2);
    EXPECT_TRUE(popup->_Text_CastleProcess->GetText().starts_with("남은 시간 <color=#ffff00>"));
    // The button has no effect on a stage. It closes after about five seconds, and only then is
    // the answer called.
    popup->ClickConfirm();
    EXPECT_TRUE(IsShown(popup));
    Pass(5.5);
    EXPECT_FALSE(IsShown(popup) || popup->_bCastle);
    EXPECT_EQ(answers, 1);
    // A time that has run out leaves no text at all, not even the words in front of it.
    popup->SetConfirmCastleProcess("공격", "", answer, "남은 시간 ", now - 5);
    App::RunFrames(2);
    EXPECT_EQ(popup->_Text_CastleProcess->GetText(), "");
}

TEST_F(ResultPopupsTest, TheEndOfABattleOfServersWaitsForThePlayer) {
    const auto answer = [this] { ++answers; };
    const auto popup = OpenReward();
    // Points are hundredths of a percent, so 2550 becomes 25.50%. The lists of points and names
    // match by position.
    popup->SetConfirmWorldCastleProcess("끝", "", answer, "승리", {10000, 2550, 0}, {"가", "나", "다"});
    std::string teams;
    for (int i = 0; i < 3; ++i)
        teams += popup->_Text_WorldMunpaName[i]->GetText() + popup->_Text_WorldMunpaHP[i]->GetText() + " ";
    EXPECT_EQ(teams, "가100.00% 나25.50% 다0.00% ");
    Pass(6);
    EXPECT_TRUE(IsShown(popup));
    // A reward that comes meanwhile has its own button again.
    EXPECT_FALSE(IsShown(popup->Button_Confirm));
    // No click comes between the result and this reward. The popup has to switch from one to the
    // other while it is open, and bring its usual button back.
    popup->SetConfirm_Reward(
        "보상", "", [] {}, {{Potion}, {false}, {1}}, enum_CostType::Coin, 0, 0);
    EXPECT_TRUE(IsShown(popup->Button_Confirm));
    popup->ClickConfirm();
    EXPECT_FALSE(IsShown(popup));
    popup->SetConfirmWorldCastleProcess("끝", "", answer, "승리", {10000, 2550, 0}, {"가", "나", "다"});
    popup->ClickCastleConfirm();
    EXPECT_FALSE(IsShown(popup));
    // Only the button of the result has answered. The first showing was replaced by the reward and
    // never called it.
    EXPECT_EQ(answers, 1);
}

TEST_F(ResultPopupsTest, StatsOfOneSourceAddUp) {
    using enum enum_StatRewardType;
    const auto& sets = TextDataHolder::GetTextData_TransformCollectionInfo().Rows;
    // The first key is read below, so the table must have at least one row.
    ASSERT_FALSE(sets.Empty());
    const int set = sets.Keys()[0];
    // Any set will do, as the expected sum comes from the table: a stat worth 5 would have to
    // become 10.
    const auto [stat, value] = *sets[set]->Stats.begin();
    manager->Confirm_Win_StatReward(TransformSujib, set, 0);
    const auto popup = Shown<UICon_Confirm_StatReward>(Kind::UICon_Confirm_StatReward);
    ASSERT_TRUE(popup);
    const auto first = [&] { return popup->Text_StatCount[0]->GetText(); };
    const std::string once = first();
    // The popup is still open, so the same source adds to what it displays.
    popup->Open(TransformSujib, set, 0);
    EXPECT_EQ(popup->Dic_Stat[stat], 2 * value);
    EXPECT_NE(first(), once);
    // Closing forgets the sum. Opened again, the popup has to read as it did the first time.
    popup->Close(); // by the back key
    popup->Open(TransformSujib, set, 0);
    EXPECT_EQ(first(), once);

    List<int> stats, values; // more than there are rows
    // Two entries more than there are rows. Given as lists, equal stats each take a row of their
    // own, so the last line appears and its text has a 2 in it.
    for (int i = 0; i < popup->Obj_Stats.Count() + 2; ++i) {
        stats.Add(stat);
        values.Add(1);
    }
    popup->Open(ItemDogam, stats, values);
    EXPECT_TRUE(IsShown(popup->Obj_StatsLast));
    EXPECT_NE(popup->Text_StatLast->GetText().find('2'), std::string::npos);
}
