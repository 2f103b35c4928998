// News of hunting grounds: the tokens that are earned there, their rankings, and the places that players mark.
#include "handlers/DungeonNewsTest.h"

#include "game/records/EventRecords.h"
#include "game/records/SocialRecords.h"
#include "map/PlainMap.h"
#include "protocol/Dungeons.h"
#include "protocol/World.h"
#include "tables/dungeons/TextData_WorldHuntingInfo.h"

using GroundNewsTest = DungeonNewsTest;

TEST_F(GroundNewsTest, ZodiacStonesAreCountedBesideTheTokens) {
    constexpr int Token = 1, ZodiacStone = ToInt(enum_CoinType::ZodiacStone);
    SP_WORLD_DUNGEON_COST_INFO cost;
    cost.i32UserWorldCost = 70;
    // Both kinds of goods come in the same packet and differ in i32GoodsType alone. The stones go
    // to a field of their own, so the dictionary has to hold the token as its single key.
    for (const int goods : {ZodiacStone, Token}) {
        cost.i32GoodsType = goods;
        process->ReceiveWorldHuntingCostInfo(cost);
    }
    EXPECT_EQ(Game().zodiac_StoneCost, 70);
    EXPECT_EQ(Game().Dic_WorldHuntGoods.Keys(), List<int>{Token});
}

// The server tells of the tokens of all grounds. The player only hears of the limit of the ground where he hunts.
TEST_F(GroundNewsTest, TheLimitOfTheDayIsToldForTheOwnGround) {
    constexpr int Ground = 103, Clouds = 8, Sunset = 9, Limit = 300;
    _TextData_SpecialDungeonInfo dungeon;
    AddDungeon(dungeon, Ground);
    _TextData_WorldHuntingInfo ground;
    ground.iDungeon_Index = Ground;
    ground.iRefill_Type = Sunset;
    ground.iDaily_Limit = Limit;
    // The table takes the address of the local row, so the row has to live for as long as news are
    // handled in this test.
    TextDataHolder::GetTextData_WorldHuntingInfo().m_dicTextData_WorldHunt = {{Ground, &ground}};
    StandOnMap(Ground)->MapType = enum_MapType::IntegrationWorldHunting;
    Game()._iWorldHuntIndex = Ground;
    // Clouds reach 300 but aren't what this ground gives, 297 of Sunset is too little, and 300 of
    // Sunset meets the limit. The case that opens the window stands last, as nothing in the loop
    // closes it again. The first element names std::tuple so that the other two can be written in
    // plain braces.
    for (const auto& [goods, earned, isTold] :
         {std::tuple(Clouds, Limit, false), {Sunset, Limit - 3, false}, {Sunset, Limit, true}}) {
        SP_WORLD_DUNGEON_COST_INFO tokens;
        tokens.i32GoodsType = goods;
        // This field carries what has been earned, and the limit to compare it with comes from the
        // row of the ground.
        tokens.i32WorldDailyCostLimit = earned;
        process->ReceiveWorldHuntingCostInfo(tokens);
        App::RunFrames(2);
        EXPECT_EQ(manager->IsUIConActive(enum_UICon::UICon_Confirm_BossAppearMsg), isTold) << goods << " " << earned;
    }
}

TEST_F(GroundNewsTest, TheFirstEmptyPlaceEndsTheRankingOfTheLawless) {
    SP_ANARCHY_RANKING ranking;
    // Index 2 is left empty. The player behind it has rank 4, and his key must be missing from the
    // result.
    for (const int place : {0, 1, 3}) {
        ranking.stRankInfo[place].i32Rank = place + 1;
        ranking.stRankInfo[place].wcName = "가";
    }
    process->ReceiveAnarchyRanking(ranking);
    EXPECT_EQ(Game().dic_AnarchyRanking.Keys(), (List<int>{1, 2}));
}

TEST_F(GroundNewsTest, RankingsOfTheForsakenLandLeaveOutEmptyPlaces) {
    auto rankings = std::make_unique<SP_UNION_DUNGEON_RANKING>();
    rankings->stRankInfo[0].strNickName = "가";
    // Index 1 stays empty, but here a gap is skipped and doesn't end the list, so both players
    // count. The same goes for the servers, where the one entry stands at index 14 behind empty
    // ones.
    rankings->stRankInfo[2].strNickName = "나";
    rankings->stServerRankInfo[14].i32Server = 5;
    process->ReceiveForsakenLand_Ranking(*rankings);
    EXPECT_EQ(Game()._ForsakenLand_RankInfoList.Count(), 2);
    EXPECT_EQ(Game()._ForsakenLandServer_RankInfoList.Count(), 1);
}

TEST_F(GroundNewsTest, MarkedPlacesKeepTheirOrder) {
    constexpr int SomeMap = 100;
    SP_CASH_ITEM_WARP_LIST marked;
    // The gaps between the places close up: what was told at places 0, 2 and 9 ends at indices 0,
    // 1 and 2, so "market" is the third.
    for (const auto& [place, name] : {std::pair(0, "home"), {2, "cave"}, {9, "market"}}) {
        marked._st_WarpList[place]._i32MapIndex = SomeMap;
        marked._st_WarpList[place].m_wszName = name;
    }
    process->ReceiveCashItemWarpList(marked);
    const auto& places = Game()._list_PersonalWarpInfo;
    ASSERT_EQ(places.Count(), 3);
    EXPECT_EQ(places[2].Name, "market");
}
