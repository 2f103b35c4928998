// What players have earned, bought or given stays theirs.
#include "Wanderer.h"
#include "protocol/enums/GameState.h"
#include "server/clans/Clan.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, NothingOfAPlayerGetsLost) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .AreClansRich = true, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.FoundClan();
    player.Order(Wanderer::Money, 1'000'000);

    // The points of a skill, also of levels beyond those for which there are stones.
    constexpr int Skill = 1101, SureStone = 3306, Forgetting = 2068, Level = 15, Points = 2 + Level - 1;
    player.Order(Wanderer::Level, Level);
    const auto raise = [&](int level) {
        CP_Skill_Upgrade2 request;
        request.iSkillID = Skill;
        request.iUpgradeSkillLevel = level;
        player.Send(request);
        return int{player.Await<SP_Skill_Upgrade>()->iResultSkillLevel};
    };
    ASSERT_EQ(raise(10), 10);
    CP_Skill_Upgrade withStone;
    withStone.iSkillID = Skill;
    withStone.ui64StornUnique = player.Give(SureStone);
    player.Send(withStone);
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iResultSkillLevel, 11);
    ASSERT_EQ(raise(12), 12);
    ASSERT_EQ(player.Use(Forgetting, player.Give(Forgetting)), SUCCESS);
    constexpr auto LeftPoints = static_cast<int64_t>(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT);
    EXPECT_EQ(player.Await<SP_SkillPointInit>()->balanceInfo._i32PartsArray[LeftPoints], Points);

    // What a castle brings, when its master wants it for himself.
    CP_TAVRIN_CASTLE_DECLARE declaration;
    declaration.i32CastleIndex = 1;
    declaration.i32DeclareCost = 1'000'000;
    player.Send(declaration);
    const int64_t ofClan = player.Await<SP_TAVRIN_CASTLE_DECLARE>()->i64MunpaCoin;
    server.Pass(121'000);
    ASSERT_TRUE(player.MoveToBattle(BattleMove::Enter) && player.TakeKeep());
    ASSERT_TRUE(player.MoveToBattle(BattleMove::Leave)); // which ends it
    player.Settle();
    const int64_t before = player.All<SP_Money>().Last().i64Money;
    CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION sharing;
    sharing.i32CastleIndex = 1;
    player.Send(sharing);
    ASSERT_EQ(player.Await<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>()->i32Reuslt, SUCCESS);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + 48'230'000 * 3 / 4);

    // What his clan gives for a station that it doesn't get, and each day's tributes while he stays on his map.
    CP_STATION_OBLATION gift;
    gift._i32StationIndex = 1;
    gift._i64Cost = 10'000'000;
    player.Send(gift);
    ASSERT_EQ(player.Await<SP_STATION_OBLATION>()->_i32Result, SUCCESS);
    constexpr int EnhancingStone = 3901, ToKeep = 100, Tribute = 1, EachDay = 20;
    for (int day = 1; day <= 7; ++day) {
        CP_RELIC_HUNNAP offering;
        offering.iMaterialIndex[0] = Tribute;
        offering.iMaterialCount[0] = EachDay;
        player.Send(offering);
        EXPECT_EQ(player.Await<SP_RELIC_HUNNAP>()->iResult, SUCCESS) << "on day " << day;
        player.Send(CP_Attend());
        ASSERT_EQ(player.Await<SP_Attend>()->m_iResult, SUCCESS);
        player.Order(Wanderer::LaterOn, 1);
        player.Settle();
        server.Pass(1100);
    }
    player.Settle();
    int left = 0;
    for (const auto& news : player.All<SP_HUNNAP>())
        if (news.iHunnapIndex == Tribute) left = news.iHunnapCount;
    EXPECT_EQ(left, EachDay) << "the client knows it, too";
    constexpr int InLostCentre = 250'000;                                       // nobody has defended it meanwhile
    constexpr int64_t FromGuests = int64_t{7 * 2} * Server::Clan::CoinsOfGuest; // two are in his clan
    EXPECT_EQ(int64_t{player.All<SP_Munpa_Storage>().Last().uMunpaCoin}, ofClan + InLostCentre + FromGuests);

    // Rewards: clients take apart what they are told was found.
    bool isKept = false;
    for (const auto& news : player.All<SP_Item>())
        if (news.item.iIndex == EnhancingStone) isKept = news.iType >= ToKeep;
    EXPECT_TRUE(isKept) << "what attendance brings on the fourth day";
}
