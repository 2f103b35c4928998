// Rankings of dungeons.
#include "ui/items/ItemsFixture.h"

#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "ui/dungeons/UICon_AnarchyRanking.h"
#include "ui/dungeons/UICon_Confirm_DPSDungeonRankingList.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonRanking.h"
#include "ui/framework/InfinitScroll.h"

using Kind = enum_UICon;

// Each test opens its window, hands in an answer of the server that it filled by itself, and
// compares the texts in the rows.
class DungeonRankingsTest : public ItemsFixture {};

TEST_F(DungeonRankingsTest, TheRankingOfDamageIsThatOfTheOwnClass) {
    // The class is set before the window opens, because the type of ranking that is asked for
    // follows from it: FIGHTER leads to DPSFighter.
    me->_Job = JOB_TYPE::FIGHTER;
    Sent().Clear();
    manager->Confirm_DPSDungeonRankList();
    const auto damage = Shown<UICon_Confirm_DPSDungeonRankingList>(Kind::UICon_Confirm_DPSDungeonRankList);
    EXPECT_EQ(int(Sent<CP_RANKING>()._iType), ToInt(enum_RankingType::DPSFighter));
    SP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::DPSFighter);
    ranking._powerRankList[0].dwcharunique = 8;
    ranking._powerRankList[0].i32rank = 3; // the second place is missing
    ranking._powerRankList[1].dwcharunique = 7;
    ranking._powerRankList[1].i32rank = 1;
    ranking._powerRankList[1]._i32score = 1234567;
    Arrives(ranking);
    const auto& rows = damage->infiniteScroll->list_ListItem;
    EXPECT_EQ(rows[0].As<ListItem_DPSRankList>()->_Text_Score->GetText(), "1,234,567");
    // The entries arrive as ranks 3 and 1 and are shown sorted by rank. The second row still says
    // 3, as the number comes from the entry and not from its position.
    EXPECT_EQ(rows[1].As<ListItem_DPSRankList>()->_Text_Rank->GetText(), "3");
    // The answer leaves the player's own entry unfilled, which is shown as a dash instead of a
    // rank of 0.
    EXPECT_EQ(damage->Listitem_myDPSRankList->_Text_Rank->GetText(), "-");
}

TEST_F(DungeonRankingsTest, TheRankingOfWavesReadsItsScore) {
    manager->Confirm_WaveDungeonRankingList();
    const auto waves = Shown<UICon_Confirm_WaveDungeonRanking>(Kind::UICon_Confirm_WaveDungeonRanking);
    SP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::WaveDungeon);
    // Difficulty, wave and seconds travel inside one score, so the window has to unpack it: wave
    // 15 becomes "15회" and difficulty 2 becomes "어려움".
    ranking._myRank._i32score = WaveScore{.Difficulty = 2, .Wave = 15, .Seconds = 754}.Pack();
    Arrives(ranking);
    EXPECT_EQ(waves->Listitem_myRankList->_Text_Round->GetText(), "15회");
    EXPECT_EQ(waves->Listitem_myRankList->_Text_Difficulty->GetText(), "어려움");
}

TEST_F(DungeonRankingsTest, ARankingIsAskedForAnewAfterAWhile) {
    manager->UIOpen(Kind::UICon_AnarchyRanking);
    const auto anarchy = Shown<UICon_AnarchyRanking>(Kind::UICon_AnarchyRanking);
    SP_ANARCHY_RANKING answer;
    answer.stRankInfo[0].i32Rank = 1;
    answer.stRankInfo[0].i32Score = 5000;
    answer.stRankInfo[0].wcName = "길동";
    answer.stRankInfo[1].i32Rank = 3; // the second place is missing
    answer.stRankInfo[1].wcName = "춘향";
    Arrives(answer);
    const auto row = [&](int i) { return anarchy->_InfinitScroll->list_ListItem[i].As<ListItem_AnarchyRanking>(); };
    EXPECT_EQ(row(0)->Text_Score->GetText(), "5,000");
    EXPECT_EQ(row(1)->Text_Rank->GetText(), "3");
    Sent().Clear();
    anarchy->ClickRefresh();
    anarchy->ClickRefresh(); // too early for another request
    EXPECT_EQ(Sent().Count(), 1);
    // The open request is ended first, so that it can't be what holds back the next click. The
    // count runs on since Clear, hence 2 below.
    Requests::EndAll(RequestEnd::Answered);
    Pass(2);
    anarchy->ClickRefresh();
    EXPECT_EQ(Sent().Count(), 2);
}
