// What makes characters stronger beside their levels.
#include "Wanderer.h"
#include "game/player/PowerParts.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Hero.h"

#include <gtest/gtest.h>

TEST(GameServer, ChangesFortunesWithTheEquipment) {
    constexpr int Price = 10'000, ThirdTab = 2, OtherSet = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_FORTUNE_PRESET choice;
    choice._i32FortunePreset[0] = -1;
    choice._i32FortunePreset[ThirdTab * Server::Hero::Sets + OtherSet] = 1;
    const auto choose = [&] {
        player.Send(choice);
        return player.Await<SP_FORTUNE_PRESET>()->_i32Result;
    };
    EXPECT_EQ(choose(), ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK);
    CP_FORTUNE page;
    page.i32RequestType = FortuneAction::BuyPage;
    page.i32PageIndex = 1;
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, Price);
    player.Await<SP_GM_Msg>();
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    player.Give(KnownItem::FortuneStone, 10);
    player.Send(CP_FORTUNE()); // a draw on the first page
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    EXPECT_EQ(choose(), SUCCESS);
    EXPECT_EQ(player.Await<SP_FORTUNE>()->i32fortureActive[ThirdTab], 0);
    player.Send(CP_FORTUNE_PRESET_INFO());
    const auto kept = player.Await<SP_FORTUNE_PRESET_INFO>()->_i32FortunePreset;
    EXPECT_EQ(kept[0], 0);
    EXPECT_EQ(kept[ThirdTab * Server::Hero::Sets + OtherSet], 1);
    CP_Equip_Set set;
    set.iSetNum = OtherSet;
    player.Send(set);
    const auto active = player.Await<SP_FORTUNE>()->i32fortureActive;
    EXPECT_EQ(active[ThirdTab], 1);
    EXPECT_EQ(active[1], 0);
}

TEST(GameServer, CountsWhatAWholeRelicGives) {
    using RelicTry::Restore, RelicTry::FirstClimax;
    constexpr int Parts = 7, Stones = 3561, ClimaxStones = 3562;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    for (int stone : {Stones, ClimaxStones}) {
        player.Order(Wanderer::Item, stone, 500);
        player.Await<SP_GM_Msg>();
    }
    int power = 0;
    for (int way : {Restore, FirstClimax}) {
        const int before = power;
        for (int part = 1; part <= Parts; ++part) {
            CP_RELICS_OPEN request;
            request.i32RelicsIndex = part;
            request.i32MaterialIndex = way == Restore ? Stones : ClimaxStones;
            request.i32Type = way;
            do player.Send(request);
            while (player.Await<SP_RELICS_OPEN>()->i32RelicsOption == 0);
            const auto counted = player.Await<SP_USER_CONTENTS_POWER>();
            ASSERT_TRUE(counted) << "part " << part;
            EXPECT_GE(counted->i32ContentsPower[PowerOf::Relics], power) << "some make only other classes stronger";
            power = counted->i32ContentsPower[PowerOf::Relics];
        }
        EXPECT_GT(power, before);
    }
}

TEST(GameServer, AnotherOutcomeOfARelicTakesDiamonds) {
    constexpr int Stones = 3561, Level = 10, Part = 13, Price = 5;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("유희춘"));
    player.Give(Stones, 500);
    player.Order(Wanderer::Level, Level);
    const auto restore = [&player] {
        CP_RELICS_OPEN request;
        request.i32RelicsIndex = Part;
        request.i32MaterialIndex = Stones;
        player.Send(request);
        return int{player.Await<SP_RELICS_OPEN>()->i32RelicsOption};
    };
    const int64_t before = player.All<SP_Ruby>().Count();
    for (int tries = 0; tries < 100 && restore() == 0;) ++tries;
    EXPECT_EQ(player.All<SP_Ruby>().Count(), before);
    restore();
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby, 500 - Price);
}

TEST(GameServer, MountsAndJoinsGems) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("구슬"));
    const auto gemsOf = [](const SP_GEM_LIST& list, int rank) {
        List<stGem> found;
        for (const stGem& gem : list.stGemList)
            if (gem._i32Index % 100 == rank) found.Add(gem);
        return found;
    };
    const auto list = player.Await<SP_GEM_LIST>();
    ASSERT_TRUE(list && player.Await<SP_GEM_EQUIP>());
    const List<stGem> gems = gemsOf(*list, 1);
    ASSERT_GE(gems.Count(), 5);

    CP_GEM_EQUIP mount;
    mount.i32Type = 1; // in; out it is 0
    mount.i64GemUnique = gems[0]._i64Unique;
    mount.i32Slot = gems[0]._i32Index / 100; // of another colour
    player.Send(mount);
    EXPECT_NE(player.Await<SP_GEM_EQUIP>()->i32Result, 0);
    --mount.i32Slot;
    player.Send(mount);
    const auto mounted = player.Await<SP_GEM_EQUIP>();
    EXPECT_EQ(mounted->i32Result, 0);
    EXPECT_EQ(mounted->stEquipList[0]._i64EquipUnique[mount.i32Slot], mount.i64GemUnique);

    CP_GEM_COMBINE join;
    for (int i = 0; i < 4; i++) join.i64UniqueList[i] = gems[i]._i64Unique;
    player.Send(join);
    EXPECT_NE(player.Await<SP_GEM_COMBINE>()->i32Result, 0) << "one of them is mounted";
    join.i64UniqueList[0] = gems[4]._i64Unique;
    player.Send(join);
    EXPECT_EQ(player.Await<SP_GEM_COMBINE>()->i32Result, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, 1000);
    player.Send(join);
    const auto made = player.Await<SP_GEM_COMBINE>();
    ASSERT_EQ(made->i32Result, 0);
    const auto left = player.Await<SP_GEM_LIST>();
    EXPECT_EQ(std::count_if(left->stGemList.begin(), left->stGemList.end(),
                            [](const stGem& gem) { return gem._i64Unique != 0; }),
              std::count_if(list->stGemList.begin(), list->stGemList.end(), [](const stGem& gem) {
                  return gem._i64Unique != 0;
              }) - 3);
}

TEST(GameServer, MeditationMakesStronger) {
    using PowerOf::Meditation, PowerOf::Everything;
    constexpr int Life = ToInt(BALANCE_POWER_PARTS64::HP), MoreLife = 10;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서화담"));
    player.Settle();
    const int before = player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower[Everything];
    const auto full = player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[Life];
    player.Send(CP_MEDITATION_TRY());
    EXPECT_EQ(player.Await<SP_MEDITATION_TRY>()->i32MeditationStep, 1);
    const auto power = player.Await<SP_USER_CONTENTS_POWER>();
    EXPECT_GT(power->i32ContentsPower[Meditation], 0);
    EXPECT_EQ(power->i32ContentsPower[Everything], before + power->i32ContentsPower[Meditation]);
    EXPECT_EQ(player.Await<SP_CharStat>()->balanceInfo._i64PartsArray[Life], full + MoreLife);
}

TEST(GameServer, OnlyChosenSoulFiresCountForThePower) {
    using PowerOf::SoulFire, PowerOf::Everything;
    constexpr int Seed = 3551;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("서화담"));
    player.Give(Seed, 20);
    player.Settle();
    const auto told = [&] { return player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower; };
    const int before = told()[Everything];
    CP_SOULFIRE_ENFORCE raise;
    raise._i32SoulFireNumber = 1;
    int result = -1;
    for (int tries = 0; result != 0 && tries < 20; tries++) {
        player.Send(raise);
        result = player.Await<SP_SOULFIRE_ENFORCE>()->_i32Result;
    }
    player.Settle();
    EXPECT_EQ(player.All<SP_SOULFIRE_DETAIL_ONOFF>().Last()._bSoulFireDetailOnOff, 1) << "a new one is chosen";
    EXPECT_GT(told()[SoulFire], 0);
    player.Send(CP_SOULFIRE_DETAIL_ONOFF()); // none
    player.Settle();
    EXPECT_EQ(told()[SoulFire], 0);
    EXPECT_EQ(told()[Everything], before);
}

// The client remembers its boards over maps and lost connections, but not when a character is chosen anew.
TEST(GameServer, PlacedStonesCountAsLongAsTheClientKnowsThem) {
    constexpr int Black = 1101, White = 2101, Place = 1, Release = 2;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팔괘"));
    const auto ask = [](Wanderer& who, int type, int stone) {
        CP_EightStone_Regist request;
        request.type = type;
        request.id[0] = stone;
        who.Send(request);
        return *who.Await<SP_EightStone_Regist>();
    };
    const auto stats = [](const BalanceInfo& balance) {
        return std::vector<int>(balance._i32PartsArray.begin(), balance._i32PartsArray.end());
    };
    ask(player, Place, Black);
    CP_EightStone_Set board;
    board.iEightStoneSet = 1;
    player.Send(board);
    const auto bare = stats(player.Await<SP_EightStone_Set>()->m_Balance);
    const auto placed = stats(ask(player, Place, White).balanceInfo_New);
    ASSERT_NE(placed, bare);

    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const auto released = ask(player, Release, Black);
    EXPECT_EQ(released.result, SUCCESS);
    EXPECT_EQ(stats(released.balanceInfo_New), placed) << "the white board still counts";

    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.EnterMap());
    EXPECT_EQ(ask(again, Release, White).result, SUCCESS);
    ask(again, Place, White);
    ASSERT_TRUE(again.SignOut());
    ASSERT_TRUE(again.EnterAgain());
    EXPECT_EQ(again.Await<SP_EightStone_Set>()->iEightStoneSet, 1);
    EXPECT_NE(ask(again, Release, White).result, SUCCESS);
}

TEST(GameServer, RelicsOfAFeastEndWithIt) {
    constexpr int64_t End = 2'145'884'399;
    constexpr int Stones = 3561, OneOfThree = 47, OneOfTwo = 48;
    Server::Options options{.Operators = {"test1"}};
    for (const int64_t date : {End - 10'000, End + 10'000}) {
        options.Date = date;
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("유희춘"));
        player.Give(Stones, 200);
        for (const int part : {OneOfThree, OneOfTwo}) {
            std::set<int> outcomes;
            for (int tries = 0; tries < 30; ++tries) {
                CP_RELICS_OPEN request;
                request.i32RelicsIndex = part;
                request.i32MaterialIndex = Stones;
                player.Send(request);
                const auto answer = player.Await<SP_RELICS_OPEN>();
                if (answer->i32Result == SUCCESS) outcomes.insert(answer->i32RelicsOption);
            }
            const std::set<int> expected = date > End           ? std::set<int>()
                                           : part == OneOfThree ? std::set{1, 2, 3}
                                                                : std::set{1, 2};
            EXPECT_EQ(outcomes, expected) << part;
        }
    }
}

TEST(GameServer, TheBlessingDoublesWhatKillsBring) {
    constexpr int Talisman = 2813;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("단군"));
    const auto learned = [&] {
        const auto before = player.All<SP_Exp>().Empty() ? 0 : int64_t{player.All<SP_Exp>().Last().iCurExp};
        return player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare)
                   ? int64_t{player.All<SP_Exp>().Last().iCurExp} - before
                   : 0;
    };
    const int64_t usual = learned();
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman)), SUCCESS);
    EXPECT_EQ(player.Await<SP_Dangun>()->iDangun, 100);
    const int64_t blessed = learned();
    EXPECT_GE(blessed, usual + 9) << "what a hare brings";
    EXPECT_LT(player.All<SP_Dangun>().Last().iDangun, 100);

    CP_ItemUse many; // no more are used up than fit
    many.ItemIndex = Talisman;
    many.u64ItemUnique = player.Give(Talisman, 120);
    many.ItemCount = 120;
    player.Send(many);
    player.Settle();
    EXPECT_GT(player.All<SP_Dangun>().Last().iDangun, 9'900);
    EXPECT_GT(player.All<SP_ItemUse>().Last().itemInfo._ui32Count, 20);
}
