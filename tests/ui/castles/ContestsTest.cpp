// Contests with other servers.
#include "ui/ScreenTest.h"

#include "ItemNumbers.h"
#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "game/ClientInfo.h"
#include "game/records/EventRecords.h"
#include "game/texts/GameNames.h"
#include "protocol/Castles.h"
#include "tables/clans/WorldBangPaTables.h"
#include "ui/castles/contests/UICon_Confirm_ForsakenLandReward.h"
#include "ui/castles/contests/UICon_ForsakenLandRanking.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/framework/InfinitScroll.h"

namespace {
// Reads the tables of the contests and puts the player on a named server. Windows are then made
// straight from their templates and filled from the game's records or a packet; a test that needs
// another server name sets it before filling the window.
class ContestsTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        ReadTables({"ChangeServer", "ItemInfo", "WorldBangpaRewardInfo"});
        Client().strCurServerName = "백두1";
    }
};
} // namespace

TEST_F(ContestsTest, TheForsakenLandRanksPlayersAndServers) {
    const auto window = Templates::Make<UICon_ForsakenLandRanking>("UICon_ForsakenLandRanking", canvas);
    // Opened without records first, to see the text for an empty list; the records set below need
    // a second Open to appear.
    window->Open();
    EXPECT_TRUE(IsShown(window->Text_RankCon_NullData));
    EXPECT_FALSE(IsShown(window->InfinitScroll_RankCon));

    // Makes the second world the player's own, so its row is the one marked as his on the tab of
    // servers.
    const std::string second = GameNames::GetForsakenWorld(2);
    Client().strCurWorldName = second;
    constexpr int16_t Baekdu1 = 11;
    Game()._ForsakenLand_RankInfoList = {
        {.i32Rank = 1, .i32Score = 5000, .strNickName = "설화", .i16Server = Baekdu1},
        {.i32Rank = 1234, .i32Score = 0, .strNickName = me->userName, .i16Server = Baekdu1}};
    // The boss mark goes by the value 1 and not by size: the first server has 2 and gets no mark,
    // the second has 1 and gets it.
    Game()._ForsakenLandServer_RankInfoList = {{.i32Rank = 1, .i32Score = 900, .i32Server = 1, .i32BossKill = 2},
                                               {.i32Rank = 2, .i32Score = 800, .i32Server = 2, .i32BossKill = 1}};
    Game().iForsakenLandRankInfo_MyRank = 1234;
    Game().iForsakenLandRankInfo_MyScore = 700;
    // Writes two rows as "rank|name|score" with the marks behind and a blank after each row, so
    // the expected texts end in a blank too. The frames let the list fill its rows before they are
    // read.
    const auto rows = [&] {
        std::string shown;
        App::RunFrames(2);
        for (int i = 0; i < 2; ++i) {
            const auto row = window->InfinitScroll_RankCon->list_ListItem[i].As<ListItem_ForsakenLandRanking>();
            shown += fmt::format("{}|{}|{}{}{} ", row->Text_Rank->GetText(), row->Text_Name->GetText(),
                                 row->Text_Score->GetText(), IsShown(row->GO_BossKill) ? " boss" : "",
                                 IsShown(row->GO_IsMine) ? " mine" : "");
        }
        return shown;
    };
    const auto place = [](const char* rank) {
        return ReplaceAll(GameMain::GetTranslationFile("UI.CASTLE_RANKING.MY_RANKING"), "<RANKING>", rank);
    };
    window->Open();
    // The player's row has a score of 0 and shows "-"; the 700 kept apart for him doesn't appear
    // in it.
    EXPECT_EQ(rows(), place("1") + "|설화 (백두1)|5,000 " + place("1,234") + "|홍길동 (백두1)|- mine ");
    EXPECT_EQ(window->MyForsakenLandRankingView->Text_Rank->GetText(), place("1,234"));
    constexpr int Servers = 1; // the other tab
    window->Click_MainTab(Servers);
    EXPECT_EQ(rows(), place("1") + "|" + GameNames::GetForsakenWorld(1) + "|900 " + place("2") + "|" + second +
                          "|800 boss mine ");
    // The view of the own place follows the tab: it now shows the 800 of the player's world
    // instead of his own 700.
    EXPECT_EQ(window->MyForsakenLandRankingView->Text_Score->GetText(), "800");
}

TEST_F(ContestsTest, TheResultClosesByItself) {
    const auto dialog = Templates::Make<UICon_Confirm_ForsakenLandReward>("UICon_Confirm_ForsakenLandReward", canvas);
    dialog->SetConfirm_ForsakenLandReward(7, 12'345, "설화", "청룡", "백호");
    EXPECT_EQ(dialog->text_FSL_MemberScoreValue->GetText(), "12,345");
    // About two seconds at 60 frames a second, after which three are shown as left. The 200 frames
    // below are longer than these three seconds, so the dialog must have closed.
    App::RunFrames(125);
    EXPECT_EQ(dialog->Text_Countdown->GetText(), GameMain::GetTranslationFile("UI.CONFIRM.REWARD.DOWNTIME") + "(3초)");
    App::RunFrames(200);
    EXPECT_FALSE(IsShown(dialog));
}

TEST_F(ContestsTest, TheContestOfClansTellsHowThePlayerStands) {
    const auto window = Templates::Make<UICon_WorldBangPa>("UICon_WorldBangPa", canvas);
    // The zero in front of the number is dropped, "s01" to "s1", but the zero in "s10" below
    // belongs to the number and has to stay.
    Client().strCurServerName = "s01";
    SP_WORLDBANGPA_OPEN state;
    // The text as the template has it. A state without players gives nothing to divide by, so
    // SetUI must leave it untouched.
    const std::string untouched = window->_Text_MyRanking_Per->GetText();
    window->SetUI(state);
    EXPECT_EQ(window->_Text_MyServer->GetText(), "s1");
    Client().strCurServerName = "s10";
    window->SetUI(state);
    EXPECT_EQ(window->_Text_MyServer->GetText(), "s10");
    EXPECT_EQ(window->_Text_MyRanking_Per->GetText(), untouched);
    EXPECT_TRUE(IsShown(window->_Obj_NoneList_BossKill));
    EXPECT_TRUE(IsShown(window->_Obj_NoneList_RankPlayer));

    state._i32AllRank_Player = 500;
    // With this name the window shows the clan that killed the boss.
    state._WorldBangPa_CurStateinfo._strBossKill_MasterName = "설화";
    // The part is the rank in percent of 500 players without decimals: rank 1 is 0.2 and shows 0,
    // rank 7 is 1.4 and shows 1, and the last rank shows 100.
    for (const auto& [rank, part] : {std::pair(1, "0"), {7, "1"}, {500, "100"}}) {
        state._i32Ranking = rank;
        window->SetUI(state);
        EXPECT_EQ(window->_Text_MyRanking_Per->GetText(),
                  ReplaceAll(GameMain::GetTranslationFile("UI.WORLDBANGPA.RANK.PER"), "<NUM>", part));
    }
    EXPECT_TRUE(IsShown(window->_List_HideObj_NoneList_BossKill[0]));
}

TEST_F(ContestsTest, TheContestOfClansCountsUntilItsBossComes) {
    Game().realTimeSinceGameStart = 1'000'000;
    const auto window = Templates::Make<UICon_WorldBangPa>("UICon_WorldBangPa", canvas);
    const std::string isThere = GameMain::GetTranslationFile("UI.WORLDBANGPA.BOSS.IS_THERE");
    SP_WORLDBANGPA_OPEN state;
    // This counts as seconds left, not as a moment: against a clock at 1,000,000 a moment of 3
    // would be long past, yet the boss isn't there at first.
    state._ui32BossAppear_TimeStamp = 3;
    window->SetUI(state);
    EXPECT_NE(window->_Text_BossAppear_Time->GetText(), isThere);
    // Five frames of one second each, enough to pass the 3 seconds.
    App::RunFrames(5, 1);
    EXPECT_EQ(window->_Text_BossAppear_Time->GetText(), isThere);
}

TEST_F(ContestsTest, GradesOfTheContestOfClansHaveNames) {
    // Grade 0 shows a dash and 10 still has a name, while a number above that gives an empty text
    // instead of failing.
    EXPECT_EQ(UICon_WorldBangPa::GetWorldBangPaGrade(0), "-");
    EXPECT_EQ(UICon_WorldBangPa::GetWorldBangPaGrade(10), "10등급");
    EXPECT_EQ(UICon_WorldBangPa::GetWorldBangPaGrade(11), "");
}

TEST_F(ContestsTest, ARewardOfClansShowsItsPictureOrItsItem) {
    const auto window = Templates::Make<UICon_WorldBangPa>("UICon_WorldBangPa", canvas);
    // One row serves for the three rewards in turn, so each SetListItem also has to undo what the
    // one before it showed.
    ListItem_WorldBangPa_Reward& reward = *window->_List_BossKill_BangPa_Reward[0];
    _TextData_WorldBangPaRewardInfo rewards;
    // The text "0" stands for no picture and no name. Index 0 thus falls back on its item, index 1
    // has both texts, and index 2 has neither texts nor an item, which hides the row.
    rewards._strItemImage = {"0", "Icon_Box_2", "0"};
    rewards._strItemName = {"0", "상자", "0"};
    rewards._i32ItmeID[0] = UpgradeStone;
    rewards._i32ItemCnt[0] = 5;
    reward.SetListItem(rewards, 0);
    EXPECT_TRUE(IsShown(reward._Obj_ItemIcon_Parent));
    reward.SetListItem(rewards, 1);
    EXPECT_EQ(reward._Text_ItemName->GetText(), "상자");
    EXPECT_FALSE(IsShown(reward._Obj_ItemIcon_Parent));
    reward.SetListItem(rewards, 2);
    EXPECT_FALSE(reward.Object().ActiveSelf());
}
