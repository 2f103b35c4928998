// The window of rankings, and the rewards for places in them.
#include "ui/social/RankingsFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/records/AppliedStates.h"
#include "game/state/OwnState.h"
#include "protocol/Events.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/ServerRankings.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_RankRewardInfo.h"
#include "ui/older/social/RankUIContainer.h"
#include "ui/social/UICon_Confirm_RankingReward.h"
#include "ui/social/UICon_Ranking.h"

using RankingsTest = RankingsFixture;

// A smaller rank is a better one, so the two changes are counted in opposite directions. From rank
// 8 to 5 is "↑3", but from a score of 12000 to 12345 is "↑345". A last rank of 0 means that there
// is nothing to compare with, so rank 9 has no arrow. A rank of 0 is shown as "-".
TEST_F(RankingsTest, RowsTellHowRankAndScoreHaveChanged) {
    UICon_Ranking& window = OpenAsking<UICon_Ranking>(enum_UICon::UICon_Ranking);
    // Opening the window is enough to ask for the ranking of its first tab.
    EXPECT_EQ(Sent<CP_RANKING>()._iType, ToInt(enum_RankingType::Power));
    SP_RANKING answer;
    const struct {
        int Rank, Last, Score, LastScore;
        const char *RankText, *Change, *Value, *ValueChange;
    } cases[] = {{5, 8, 12345, 12000, "5", "↑3", "12,345", "↑345"},
                 {8, 5, 900, 1000, "8", "↓3", "900", "↓100"},
                 {9, 0, 10, 10, "9", "", "10", ""},
                 {0, 0, 0, 0, "-", "", "0", ""}};
    // The entries go to the places 0, 2, 4 and 6, with empty ones between them. Those have the
    // character number 0 and get no row, so the rows below close up to 0 to 3. The first entry has
    // the number 70, which is OwnUnique, and is the one that gets the mark of the player.
    for (int i = 0; i < 4; ++i)
        answer._powerRankList[i * 2] = {.i32rank = cases[i].Rank,
                                        ._i32lastrank = cases[i].Last,
                                        .dwcharunique = 70 + static_cast<uint32_t>(i),
                                        .m_byJob = 1,
                                        ._i32score = cases[i].Score,
                                        ._i32lastscore = cases[i].LastScore};
    Arrives(answer);
    ASSERT_EQ(CountShown(window._InfinitScroll), 4);
    for (int i = 0; i < 4; ++i) {
        const Ref<ListItem_Rank> row = RowAt<ListItem_Rank>(window._InfinitScroll, i);
        EXPECT_EQ(row->Text_Rank->GetText(), cases[i].RankText);
        EXPECT_EQ(row->Text_Rank_Sub->GetText(), cases[i].Change);
        EXPECT_EQ(row->Text_Value->GetText(), cases[i].Value);
        EXPECT_EQ(row->Text_Value_Sub->GetText(), cases[i].ValueChange);
        EXPECT_EQ(IsShown(row->_MyRankObject), i == 0);
    }
    // The player's own row isn't taken from the list, where he has rank 5. Nothing but the list
    // was filled in this answer, so his own rank is still "-", while his name is known without it.
    EXPECT_EQ(window.ListItem_Rank_My->Text_Rank->GetText(), "-");
    EXPECT_EQ(window.ListItem_Rank_My->Text_Name->GetText(), "홍길동");
}

TEST_F(RankingsTest, EachRankingIsAskedForEveryFiveMinutes) {
    UICon_Ranking& window = OpenAsking<UICon_Ranking>(enum_UICon::UICon_Ranking);
    // Taking the request out here, and again after each change of the tab, is what lets the check
    // for an empty Sent() below mean that nothing more was asked.
    Sent<CP_RANKING>();
    SP_RANKING answer;
    // A character number alone makes an entry count, so these four give four rows without ranks or
    // scores.
    for (int i = 0; i < 4; ++i) answer._powerRankList[i].dwcharunique = 70 + static_cast<uint32_t>(i);
    Arrives(answer);
    window.ClickMainTab(ToInt(enum_RankingType::Season));
    EXPECT_EQ(Sent<CP_RANKING>()._iType, ToInt(enum_RankingType::Season));
    EXPECT_EQ(CountShown(window._InfinitScroll), 0);
    // The same four entries arrive again, but for a ranking that isn't the open one. They must not
    // appear under the tab of the season, which is still waiting for its own answer.
    answer._iType = ToInt(enum_RankingType::PVP); // this ranking isn't open now
    Arrives(answer);
    EXPECT_EQ(CountShown(window._InfinitScroll), 0);
    // The first answer was kept, so the four rows come back at once and without another request.
    window.ClickMainTab(ToInt(enum_RankingType::Power));
    EXPECT_EQ(CountShown(window._InfinitScroll), 4);
    EXPECT_TRUE(Sent().Empty());
    // Thirty-one steps of ten seconds make 310 seconds, just more than the five minutes for which
    // an answer is used again. After that the same tab asks anew.
    App::RunFrames(31, 10);
    window.ClickMainTab(ToInt(enum_RankingType::Power));
    EXPECT_EQ(Sent<CP_RANKING>()._iType, ToInt(enum_RankingType::Power));
    // The row of the player leads to no rewards in the ranking by level.
    window.ClickMainTab(ToInt(enum_RankingType::Level));
    EXPECT_FALSE(IsShown(window.ListItem_Rank_My->_Btn_RewardButton));
}

TEST_F(RankingsTest, AnAnswerIsKeptEvenIfNobodyHasSeenTheWindowYet) {
    // The request is made through the state that keeps the rankings, before any window has been
    // opened in this test. The answer has to be kept there too. The window then shows it as it
    // opens, and doesn't ask again because the answer is still fresh.
    OwnState<ServerRankings>().Ask(enum_RankingType::Power);
    SP_RANKING answer;
    answer._powerRankList[0].dwcharunique = 70;
    Arrives(answer);
    UICon_Ranking& window = OpenAsking<UICon_Ranking>(enum_UICon::UICon_Ranking);
    EXPECT_EQ(CountShown(window._InfinitScroll), 1);
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(RankingsTest, RewardsAreListedForTheRanksThatGetThem) {
    TextData_RankRewardInfo& table = TextDataHolder::GetTextData_RankRewardInfo();
    // A row of the table. Everybody who has one of these ranks gets its rewards, up to ten.
    const auto row = [](int index, int from, int to, std::vector<stRankReward> rewards) {
        std::string text = fmt::format("{}\t{}\t{}\t{}", index, ToInt(enum_RankingType::Power), from, to);
        rewards.resize(10);
        for (const stRankReward& each : rewards)
            text += fmt::format("\t{}\t{}\t{}", each._iType, each._iReward, each._iAmount);
        return text + "\n";
    };
    namespace Gives = TableReward;
    constexpr int Attack = 1, Unknown = 999999; // a stat, and an item that doesn't exist
    // The empty reward at the front must leave neither a word nor a comma. The other four are
    // joined by commas, with a line break after the third. A stat is written with its sign, so 5
    // becomes "+5". The second row has an item that doesn't exist, which is left out, so just the
    // coins remain.
    table.ReadTextData(row(1, 1, 1,
                           {{},
                            {Gives::Gold, 0, 1000},
                            {Gives::Coins, 0, 50000},
                            {Gives::Stat, Attack, 5},
                            {Gives::Stat, Attack, -5}}) +
                       row(2, 4, 10, {{Gives::Coins, 0, 7}, {Gives::Item, Unknown, 1}}));
    UICon_Ranking& window = OpenAsking<UICon_Ranking>(enum_UICon::UICon_Ranking);
    window.OpenRankingReward();
    // The popup belongs to the window and is opened twice, so this reference also serves for the
    // second opening below.
    const UICon_Confirm_RankingReward& popup = *window._UICon_Confirm_RankingReward;
    EXPECT_EQ(popup._TitleText->GetText(), "전투력 순위 보상");
    ASSERT_EQ(popup._ListItem_RankReward.Count(), 2);
    EXPECT_EQ(popup._ListItem_RankReward[0]->_RewardText->GetText(),
              "다이아 1,000, 엽전 50,000, 근거리공격력 +5,\n근거리공격력 -5");
    EXPECT_EQ(popup._ListItem_RankReward[1]->_RankText->GetText(), "4 - 10");
    EXPECT_EQ(popup._ListItem_RankReward[1]->_RewardText->GetText(), "엽전 7");
    // The table has no row for this ranking. The list items made for the first one still exist,
    // and they have to be hidden so that they don't show the rewards of another ranking.
    window.ClickMainTab(ToInt(enum_RankingType::PVP));
    window.OpenRankingReward();
    EXPECT_FALSE(IsShown(popup._ListItem_RankReward[0]));
}

TEST_F(RankingsTest, OnlyRowsOfTheNewerWindowLeadToTheRewards) {
    // A single row for the first rank, with ten empty rewards to fill its columns. It puts the
    // ranking into the table without giving anything.
    std::string reward = fmt::format("1\t{}\t1\t1", ToInt(enum_RankingType::Power));
    for (int i = 0; i < 10; ++i) reward += "\t0\t0\t0";
    TextDataHolder::GetTextData_RankRewardInfo().ReadTextData(reward + "\n");
    const UICon_Ranking& newer = OpenAsking<UICon_Ranking>(enum_UICon::UICon_Ranking);
    SP_RANKING answer;
    answer._powerRankList[0].dwcharunique = OwnUnique;
    Arrives(answer);
    EXPECT_TRUE(IsShown(RowAt<ListItem_Rank>(newer._InfinitScroll, 0)->_Btn_RewardButton));

    // The older window is made after the answer has arrived, and ShowRanks fills it from what was
    // kept. It uses the same kind of row as the newer one, so the button has to be hidden for this
    // window in particular.
    const Ref<RankUIContainer> older = Templates::Make<RankUIContainer>("RankUIContainer", canvas);
    older->ShowRanks();
    const ListItem_Rank& row = *older->list_ListItem_Rank[0];
    // The row itself has to be shown, or the hidden button below would prove nothing.
    EXPECT_TRUE(row.Object().ActiveSelf());
    EXPECT_FALSE(IsShown(row._Btn_RewardButton));
}

TEST_F(RankingsTest, TheOlderWindowShowsTheMarkOfWhoHasNoRank) {
    const Ref<RankUIContainer> older = Templates::Make<RankUIContainer>("RankUIContainer", canvas);
    const ListItem_Rank& row = *older->ListItem_Rank_My;
    // The name and the symbol are set both times, and just MunpaUnique differs. With 0 the player
    // counts as having no clan, so the row shows "-" and no mark in spite of them.
    for (const bool hasClan : {false, true}) {
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->munpaInfo->MunpaUnique = hasClan ? 4 : 0;
        me->munpaInfo->MunpaName = "달빛문";
        me->munpaInfo->MunpaSymbolInfo._i32SymbolIndex = 3;
        older->ShowRanks();
        EXPECT_EQ(row.Text_Munpa->GetText(), hasClan ? "달빛문" : "-");
        EXPECT_EQ(IsShown(row.Image_Munpa), hasClan);
    }
    // The player still has the clan of the last pass. As soon as he has an entry in the ranking,
    // which has no clan here, the mark must disappear from his row.
    SP_RANKING answer;
    answer._powerRankList[0].dwcharunique = OwnUnique;
    Arrives(answer);
    older->ShowRanks();
    EXPECT_FALSE(IsShown(row.Image_Munpa));
}

TEST_F(RankingsTest, OnlyOneTabOfTheOlderWindowIsLit) {
    const Ref<RankUIContainer> older = Templates::Make<RankUIContainer>("RankUIContainer", canvas);
    older->ClickTab(2);
    EXPECT_EQ(older->Button_Tab[2]->SpriteName(), "Tab_On");
    // Showing all ranks goes through another method than the tabs do, so it has to put out the lit
    // tab as well.
    older->ClickAllRank();
    EXPECT_EQ(older->Button_Tab[2]->SpriteName(), "Tab_Off");
}
