// What makes characters and their things stronger.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/PeopleActions.h"
#include "server/Hero.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, TakesEquipmentApartThatNobodyWears) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    CP_Item_Scrap_Bundle scrap;
    for (const ItemInfo_New& item : player.Own.ItemLiveData)
        if (item.iIndex == 1121) scrap.u64ItemUnique[0] = item.i64unique;
    CP_Equip shoes;
    shoes.u64ItemUnique = scrap.u64ItemUnique[0];
    player.Send(shoes);
    ASSERT_TRUE(player.Await<SP_myEquip>());
    player.Send(scrap);
    EXPECT_NE(player.Await<SP_Item_Scrap_Bundle>()->iResult, SUCCESS);

    CP_Dequip off;
    off.u64ItemUnique = shoes.u64ItemUnique;
    player.Send(off);
    ASSERT_TRUE(player.Await<SP_myDequip>());
    player.Send(scrap);
    const auto answer = player.Await<SP_Item_Scrap_Bundle>();
    EXPECT_EQ(answer->iResult, SUCCESS);
    EXPECT_EQ(answer->u64_Removed_Unique[0], shoes.u64ItemUnique);
    EXPECT_EQ(answer->ScrapResult_ItemID[0], 3001); // what the client's table promises
    EXPECT_EQ(answer->ScrapResult_ItemCount[0], 2);
}

TEST(GameServer, BooksThatAreTakenApartTrain) {
    constexpr int item = 1, book = 2106;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서경덕"));
    player.Order(item, book, 3);
    const auto books = player.Await<SP_Item>();
    ASSERT_TRUE(books && books->item.iIndex == book);
    const int before = player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp;
    CP_Item_Scrap_Bundle scrap;
    scrap.u64ItemUnique[0] = books->item.i64unique;
    scrap.i32ItemCount[0] = 2;
    player.Send(scrap);
    EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, 1);
    EXPECT_EQ(player.Await<SP_Item_Scrap_Bundle>()->iSkillBookExp, 400);
    EXPECT_EQ(player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp, before + 400);
}

TEST(GameServer, ChangesFortunesWithTheEquipment) {
    enum { BuyPage = 2 };
    constexpr int Price = 10'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_FORTUNE_PRESET choice;
    choice._i32FortunePreset[0] = -1;
    choice._i32FortunePreset[2 * Server::Hero::Sets + 1] = 1; // the third tab, with the second set
    const auto choose = [&] {
        player.Send(choice);
        return player.Await<SP_FORTUNE_PRESET>()->_i32Result;
    };
    EXPECT_EQ(choose(), ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK);
    CP_FORTUNE page;
    page.i32RequestType = BuyPage;
    page.i32PageIndex = 1;
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, Price);
    player.Await<SP_GM_Msg>();
    player.Send(page);
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    constexpr int Stone = 30058;
    player.Order(Wanderer::Item, Stone, 10);
    player.Await<SP_GM_Msg>();
    player.Send(CP_FORTUNE()); // a draw on the first page
    ASSERT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
    EXPECT_EQ(choose(), SUCCESS);
    EXPECT_EQ(player.Await<SP_FORTUNE>()->i32fortureActive[2], 0);
    player.Send(CP_FORTUNE_PRESET_INFO());
    const auto kept = player.Await<SP_FORTUNE_PRESET_INFO>()->_i32FortunePreset;
    EXPECT_EQ(kept[0], 0);
    EXPECT_EQ(kept[2 * Server::Hero::Sets + 1], 1);
    CP_Equip_Set set;
    set.iSetNum = 1;
    player.Send(set);
    const auto active = player.Await<SP_FORTUNE>()->i32fortureActive;
    EXPECT_EQ(active[2], 1);
    EXPECT_EQ(active[1], 0);
}

TEST(GameServer, CountsWhatAWholeRelicGives) {
    constexpr int Restore = 0, Climax = 1, Parts = 7, Stones = 3561, ClimaxStones = 3562;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    for (int stone : {Stones, ClimaxStones}) {
        player.Order(Wanderer::Item, stone, 500);
        player.Await<SP_GM_Msg>();
    }
    int power = 0;
    for (int way : {Restore, Climax}) {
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
            EXPECT_GE(counted->i32ContentsPower[6], power) << "some make only other classes stronger";
            power = counted->i32ContentsPower[6];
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

// Things behind a stack that is used up take its place in the bag.
TEST(GameServer, EnhancingTouchesNothingElse) {
    constexpr int Sword = 1011, Stone = 3901, Charm = 3911, FireStone = 3961, Essence = 31101;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장영실"));
    player.Order(Wanderer::Money, 1'000'000);
    for (const ItemInfo_New& owned : player.Own.ItemLiveData) {
        CP_Item_Del away;
        away.u64ItemUnique = owned.i64unique;
        away.i32Item_Count = owned._ui32Count;
        if (owned.iIndex == Stone) player.Send(away);
    }
    const uint64_t charm = player.Give(Charm, 2), sword = player.Give(Sword, 1), stones = player.Give(Stone, 400),
                   next = player.Give(Sword, 1);
    const auto enhance = [&](uint64_t item, bool isProtected = false) {
        CP_ItemEnchant request;
        request.bProtected = isProtected;
        request.u64ItemUnique_Target = item;
        request.u64ItemUnique_Material = stones;
        player.Send(request);
        return int{player.Await<SP_ItemEnchant>()->iDetail};
    };
    constexpr int Safe = 6; // the last step that nothing is at risk for
    for (int tries = 0; tries < 100 && enhance(sword, true) < Safe;) ++tries;
    EXPECT_GE(enhance(sword, true), Safe) << "both charms are left for it";
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, charm);

    CP_ITEMMULTIENCHANT many;
    many.u64ItemUnique_Material = stones;
    many.u64ItemUniques[0] = many.u64ItemUniques[1] = next;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iResult, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE) << "twice the same";
    many.u64ItemUniques[1] = 0;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iDetails[0], 1) << "it is still there";

    SP_UPGRADE_ITEM made;
    made._i32Result = -1;
    for (int tries = 0; tries < 20 && made._i32Result != SUCCESS; ++tries) { // three in five succeed
        CP_UPGRADE_ITEM request;
        request._i32SuccessIndex = 1;
        const uint64_t essence = player.Give(Essence, 1), main = player.Give(Sword, 1),
                       others[]{player.Give(Sword, 1), player.Give(Sword, 1)};
        enhance(main);
        for (int i = 0; i < 2; ++i) {
            for (int step = 0; step < 3; ++step) enhance(others[i]);
            request._i64SubItemUnique[i] = static_cast<int64_t>(others[i]);
        }
        request._i64MainItemUnique = static_cast<int64_t>(main);
        CP_FIVE_ELEMENT_ENCHANT engraving;
        engraving._i64Equipunique = request._i64MainItemUnique;
        engraving._i64Materialunique = static_cast<int64_t>(player.Give(FireStone, 1));
        engraving._i32TargetPlace = 1;
        player.Send(engraving);
        ASSERT_EQ(player.Await<SP_FIVE_ELEMENT_ENCHANT>()->_i32Result, SUCCESS);
        CP_Item_Lock lock;
        lock.u64ItemUnique = essence;
        player.Send(lock);
        player.Send(request);
        EXPECT_EQ(player.Await<SP_UPGRADE_ITEM>()->_i32Result, ENUM_ALL_ERROR_FAILED) << "its material is locked";
        player.Send(lock);
        player.Send(request);
        made = player.Await<SP_UPGRADE_ITEM>().value_or(SP_UPGRADE_ITEM());
    }
    const SP_Item result = player.All<SP_Item>().Last();
    EXPECT_EQ(static_cast<int64_t>(result.item.i64unique), made._i64ResultItemUnique);
    EXPECT_EQ(result.item.dwDetailTwo >> 13 & 15, 1u) << "the step of the main item";
    EXPECT_EQ(result.iType, 100);
    EXPECT_NE(result.item._ui32DetailThree, 0u) << "its stone is still there";
}

TEST(GameServer, FireStonesAreJoinedUnlessLockedAndFillEachSocketOnce) {
    constexpr int Sword = 1011, FireStone = 3961;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장영실"));
    player.Order(Wanderer::Money, 1'000'000);
    CP_FIVE_ELEMENTAL_COMBINE join;
    CP_Item_Lock lock;
    lock.u64ItemUnique = player.Give(FireStone, 3);
    join._i64Materialunique[0] = static_cast<int64_t>(lock.u64ItemUnique);
    join._i32MaterialCount[0] = 3;
    for (bool isLocked : {true, false}) {
        player.Send(lock);
        player.Send(join);
        EXPECT_EQ(player.Await<SP_FIVE_ELEMENTAL_COMBINE>()->_i32Result != SUCCESS, isLocked);
    }

    CP_ELEMENT_ENCHANT element;
    element.i64ConsumptionUnique = static_cast<int64_t>(player.Give(FireStone, 5));
    element.i64EquipmentUnique = static_cast<int64_t>(player.Give(Sword, 1));
    const uint32_t sockets = player.All<SP_Item>().Last().item._ui32Identity >> 24 & 3;
    for (uint32_t given = 0; given <= sockets; ++given) {
        player.Send(element);
        EXPECT_EQ(player.Await<SP_ELEMENT_ENCHANT>()->_i32Result,
                  given < sockets ? SUCCESS : ENUM_ALL_ERROR_ELEMENT_ENCHANT_ENCHANT_FULL);
    }
}

TEST(GameServer, TicketsBringBackWhatWasLostAsItWas) {
    constexpr int Sword = 1013, Ticket = 17513, BringBack = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장영실"));
    const uint64_t sword = player.Give(Sword, 1), stones = player.Give(3901, 10);
    player.Order(Wanderer::Money, 100'000);
    player.Give(Ticket, 2);
    const auto ask = [&](int type, uint64_t unique) {
        CP_RestoreEvent_Process request;
        request.m_iType = type;
        request.m_iRequestPageNum = type == BringBack ? Ticket : 1;
        request.u64ItemUnique = unique;
        player.Send(request);
    };
    const auto firstLost = [&] {
        ask(0, 0);
        return player.Await<SP_RestoreEvent_List>()->ItemLiveData[0];
    };
    EXPECT_EQ(firstLost().index, 0);
    CP_ItemEnchant enhance;
    enhance.u64ItemUnique_Target = sword;
    enhance.u64ItemUnique_Material = stones;
    player.Send(enhance);
    ASSERT_EQ(int{player.Await<SP_ItemEnchant>()->iDetail}, 1);
    CP_Item_Del away;
    away.u64ItemUnique = sword;
    away.i32Item_Count = 1;
    player.Send(away);
    ASSERT_EQ(firstLost().index, Sword);
    EXPECT_EQ(firstLost().reinforcement, 1);
    ask(BringBack, sword);
    EXPECT_EQ(player.Await<SP_RestoreEvent_Process>()->m_iResult, SUCCESS);
    EXPECT_EQ(firstLost().index, 0) << "only once";
    CP_Mail take;
    take.m_iType = MailTaking::All;
    player.Send(take);
    ASSERT_EQ(player.Await<SP_Mail>()->m_iResult, SUCCESS);
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Item>(), [&](const SP_Item& item) {
        return item.item.iIndex == Sword && (item.item.dwDetailTwo >> 13 & 15) == 1;
    }));

    constexpr int Needle = 1051, Weapons = 1, Armour = 2, Needles = 19;
    away.u64ItemUnique = player.Give(Needle);
    player.Send(away);
    for (const auto& [tab, found] : {std::pair(Weapons, Needle), {Armour, 0}}) {
        CP_RestoreEvent_Process request;
        request.m_wCategorie_1 = static_cast<uint16_t>(tab);
        request.m_wCategorie_2 = Needles;
        request.m_iRequestPageNum = 1;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_RestoreEvent_List>()->ItemLiveData[0].index, found) << tab;
    }
}

TEST(GameServer, ItemsWithoutEmblemsHaveNoneToHandOn) {
    constexpr int Sword = 1011, Seal = 31061, Ink = 3006;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("김정호"));
    player.Give(Seal, 50);
    CP_EMBLEM_SUCCESSION move;
    const uint64_t target = player.Give(Sword);
    const auto moves = [&](uint64_t to) {
        move.i64TargetItemUnique = to;
        player.Send(move);
        return player.Await<SP_EMBLEM_SUCCESSION>()->i32Result == SUCCESS;
    };
    CP_EMBLEM_SLOT_OPEN open;
    open.i64ItemUnique = static_cast<int64_t>(move.i64MaterialItemUnique = player.Give(Sword));
    EXPECT_FALSE(moves(target));
    player.Give(Ink);
    player.Send(open); // the first slot always opens
    ASSERT_EQ(player.Await<SP_EMBLEM_SLOT_OPEN>()->i16Result, SUCCESS) << "it is still there";
    EXPECT_FALSE(moves(0));
    EXPECT_TRUE(moves(target));
}

TEST(GameServer, TheFirstGuardianThatIsDrawnIsANewOne) {
    constexpr int Scroll = 2053;
    const std::set<int> held{101, 102, 103, 104, 105, 201, 202, 301, 402, 501}; // with which characters begin here
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2", "test3"}});
    for (const auto& [account, name] : {std::pair("test1", "이천"), {"test2", "여주"}, {"test3", "광주"}}) {
        Wanderer player(server, account);
        ASSERT_TRUE(player.Play(name));
        ASSERT_EQ(player.Use(Scroll, player.Give(Scroll)), SUCCESS);
        const auto drawn = player.Await<SP_Random>();
        ASSERT_TRUE(drawn);
        EXPECT_GT(drawn->RandomIDX[0], 0);
        EXPECT_FALSE(held.contains(drawn->RandomIDX[0])) << drawn->RandomIDX[0];
    }
}

TEST(GameServer, DrawnOptionsWaitForTheChoice) {
    constexpr int Sword = 1012, Stone = 3921, HighStone = 3923, EnhancingStone = 3901, Charm = 3911, KeepOld = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("이천"));
    player.Order(Wanderer::Money, 10'000);
    CP_StatChange_Result draw;
    const uint64_t sword = draw.ui32_ItemUnique = player.Give(Sword);
    draw.ui32_MaterialUnique = player.Give(HighStone);
    player.Send(draw);
    EXPECT_EQ(player.Await<SP_StatChange_Result>()->i32_Result, ENUM_ALL_ERROR_STATCHANGE_RESULT_ITEM_RANK);
    draw.ui32_MaterialUnique = player.Give(Stone);
    player.Send(draw);
    const auto drawn = player.Await<SP_StatChange_Result>();
    ASSERT_EQ(drawn->i32_Result, SUCCESS);
    const auto open = [&] {
        player.Send(CP_StatChange_Init()); // when its window opens again
        return *player.Await<SP_StatChange_Result>();
    };
    const SP_StatChange_Result left = open();
    EXPECT_EQ(left.i32_Result, ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK);
    EXPECT_EQ(left.ui32_ItemUnique, sword);
    EXPECT_EQ(left.iStatIndex[0], drawn->iStatIndex[0]);
    CP_StatChange_Choice choice;
    choice.iType = KeepOld;
    choice.ui32_ItemUnique = sword;
    player.Send(choice);
    ASSERT_EQ(player.Await<SP_StatChange_Choice>()->i32_Result, SUCCESS);
    EXPECT_EQ(open().i32_Result, SUCCESS) << "nothing is left to choose";

    CP_ITEM_CHECK_PROTECTED protection;
    protection.u64ItemUniques[0] = sword;
    protection.u64MaterialUniques = player.Give(EnhancingStone);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN);
    player.Give(Charm);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, SUCCESS);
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
    mount.i32Type = 1;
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
    constexpr int Place = 14, Altogether = 15, Health = 10;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서화담"));
    player.Settle();
    const int before = player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower[Altogether];
    const auto full = player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[0];
    player.Send(CP_MEDITATION_TRY());
    EXPECT_EQ(player.Await<SP_MEDITATION_TRY>()->i32MeditationStep, 1);
    const auto power = player.Await<SP_USER_CONTENTS_POWER>();
    EXPECT_GT(power->i32ContentsPower[Place], 0);
    EXPECT_EQ(power->i32ContentsPower[Altogether], before + power->i32ContentsPower[Place]);
    EXPECT_EQ(player.Await<SP_CharStat>()->balanceInfo._i64PartsArray[0], full + Health);
}

TEST(GameServer, OnlyChosenSoulFiresCountForThePower) {
    constexpr int Place = 4, Altogether = 15, Seed = 3551;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("서화담"));
    player.Give(Seed, 20);
    player.Settle();
    const auto told = [&] { return player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower; };
    const int before = told()[Altogether];
    CP_SOULFIRE_ENFORCE raise;
    raise._i32SoulFireNumber = 1;
    int result = -1;
    for (int tries = 0; result != 0 && tries < 20; tries++) {
        player.Send(raise);
        result = player.Await<SP_SOULFIRE_ENFORCE>()->_i32Result;
    }
    player.Settle();
    EXPECT_EQ(player.All<SP_SOULFIRE_DETAIL_ONOFF>().Last()._bSoulFireDetailOnOff, 1) << "a new one is chosen";
    EXPECT_GT(told()[Place], 0);
    player.Send(CP_SOULFIRE_DETAIL_ONOFF()); // none
    player.Settle();
    EXPECT_EQ(told()[Place], 0);
    EXPECT_EQ(told()[Altogether], before);
}

TEST(GameServer, OneOfEachGuardianStays) {
    constexpr int Dog = 101, Tiger = 501;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("단군"));
    const auto list = player.Await<SP_SinSu_List>();
    ASSERT_TRUE(list && list->stSinsuList[0].iIndex == Dog);
    const int count = list->stSinsuList[0].iCount;

    CP_SINSUSCRAP apart;
    apart._i32ArrSinsu_Id[0] = apart._i32ArrSinsu_Id[1] = Dog;
    apart._i32ArrSinsu_Count[0] = count - 1;
    apart._i32ArrSinsu_Count[1] = 1;
    player.Send(apart);
    EXPECT_NE(player.Await<SP_SINSUSCRAP>()->_i32Result, SUCCESS) << "that would be all";
    apart._i32ArrSinsu_Id[1] = apart._i32ArrSinsu_Count[1] = 0;
    player.Send(apart);
    EXPECT_EQ(player.Await<SP_SinSu>()->iCount, 1);
    const auto parts = player.Await<SP_SINSUSCRAP>();
    EXPECT_EQ(parts->_i32Result, SUCCESS);

    // What came of them makes another one grow.
    constexpr int Feed = 1, Rise = 2, FirstStar = 500;
    const int store = player.All<SP_SINSUGROW>().Last()._i32PetExp + parts->_i32RewardPetExp;
    CP_SINSUGROW growth;
    const auto grow = [&](int type, int experience) {
        growth._i32Type = type;
        growth._i32SinsuId = Dog;
        growth._i32Exp = experience;
        player.Send(growth);
        return *player.Await<SP_SINSUGROW>();
    };
    EXPECT_NE(grow(Rise, 0)._i32Result, SUCCESS) << "without experience";
    EXPECT_NE(grow(Feed, FirstStar + 1)._i32Result, SUCCESS) << "more than it takes";
    EXPECT_NE(grow(Feed, -1)._i32Result, SUCCESS);
    EXPECT_EQ(grow(Feed, FirstStar)._i32PetExp, store - FirstStar);
    const SP_SINSUGROW grown = grow(Rise, 0);
    EXPECT_EQ(std::tuple(int{grown._i32Result}, int{grown._i32Star}, int{grown._i32Exp}), std::tuple(SUCCESS, 1, 0))
        << "the first star never fails";

    CP_SINSUSELECT summon;
    summon.i32Type = SpiritCall::Summon;
    summon.i32SinsuIndex = 602; // nobody begins with it
    player.Send(summon);
    EXPECT_NE(player.Await<SP_SINSUSELECT>()->_i32Result, SUCCESS);
    summon.i32SinsuIndex = Tiger;
    player.Send(summon);
    EXPECT_EQ(player.Await<SP_SINSUSELECT>()->_i32UseSinsuId, Tiger);
    EXPECT_EQ(player.Await<SP_SinSu_Appear_New>()->iRealIndex, Tiger);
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
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.EnterMap());
    EXPECT_EQ(ask(again, Release, White).result, SUCCESS);
    ask(again, Place, White);
    ASSERT_TRUE(again.SignOut());
    ASSERT_TRUE(again.Enter(again.ChooseServer()->charInfo.charunique));
    EXPECT_EQ(again.Await<SP_EightStone_Set>()->iEightStoneSet, 1);
    EXPECT_NE(ask(again, Release, White).result, SUCCESS);
}

TEST(GameServer, TakesThingsIntoBooks) {
    constexpr int Shoes = 1121, ShoesEntry = 10, Shirt = 1101, ShirtEntry = 4;
    constexpr int StonesPlace = 50, StonesSet = 17; // five stones, of which a beginner has as many
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto enter = [&](int entry, int item) {
        CP_DogamRegist request;
        request.iDogamID = entry;
        for (const ItemInfo_New& owned : player.Own.ItemLiveData)
            if (owned.iIndex == item) request.ui64ItemUnique = static_cast<uint32_t>(owned.i64unique);
        player.Send(request);
        return int{player.Await<SP_DogamRegist>()->iResult};
    };
    EXPECT_NE(enter(ShirtEntry, Shoes), SUCCESS);
    EXPECT_NE(enter(ShirtEntry, Shirt), SUCCESS) << "it is worn";
    EXPECT_EQ(enter(ShoesEntry, Shoes), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Shoes);
    EXPECT_NE(enter(ShoesEntry, Shoes), SUCCESS);
    player.Send(CP_Dogam_List());
    EXPECT_EQ(player.Await<SP_Dogam_List>()->dwAttainDogam[0], 1u << ShoesEntry);

    CP_SuJibRegist all;
    all.iType = BookEntry::All;
    all.iSuJibID = StonesSet;
    player.Send(all);
    const auto filled = player.Await<SP_SuJibRegist>();
    EXPECT_EQ(filled->iSuJibItemIndex[0], StonesPlace);
    EXPECT_EQ(filled->iSuJibItemIndex[1], 0) << "the other thing is missing";
    player.Send(all);
    EXPECT_NE(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);

    CP_Equip_Set other;
    other.iSetNum = 1;
    player.Send(other);
    CP_DogamRegist everything;
    everything.iType = BookEntry::All;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>())
        EXPECT_NE(gone.iItemIndex, Shirt) << "the first set has it";
}

TEST(GameServer, WhatASetGivesOutlivesItsRegistration) {
    constexpr int64_t Registration = 1'748'789'999, Effect = 2'145'884'399;
    constexpr int PastFeast = 20, Pill = 2011, NoSets = 0;
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    options.Date = Registration - 1000;
    const auto power = [](Wanderer& player) {
        player.Settle();
        const SP_USER_CONTENTS_POWER told = player.All<SP_USER_CONTENTS_POWER>().Last();
        int sum = 0;
        for (int part : told.i32ContentsPower) sum += part;
        return sum;
    };
    int before = NoSets, complete = NoSets;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        before = power(player);
        player.Give(Pill, 5);
        CP_SuJibRegist all;
        all.iType = BookEntry::All;
        all.iSuJibID = PastFeast;
        player.Send(all);
        ASSERT_EQ(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);
        complete = power(player);
        ASSERT_GT(complete, before);
    }
    for (const auto& [date, expected] : {std::pair{Registration + 1000, complete}, {Effect + 1000, before}}) {
        options.Date = date;
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
        EXPECT_EQ(power(player), expected) << date;
    }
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

TEST(GameServer, CalledGuardiansLeaveAndComeAgain) {
    constexpr int Beast = 102, Last = 100, Hour = 3600, Talisman = 4019, OfGuardian = 2;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    options.Date = NewWeek;
    const auto call = [](Wanderer& player, int type, int guardian) {
        CP_SINSUSELECT request;
        request.i32Type = type;
        request.i32SinsuIndex = guardian;
        player.Send(request);
        return *player.Await<SP_SINSUSELECT>();
    };
    const auto timeLeft = [](Wanderer& player) {
        player.Settle();
        SP_UI_TIME_SETTING last;
        for (const auto& news : player.All<SP_UI_TIME_SETTING>())
            if (news._i32Type == OfGuardian) last = news;
        return last;
    };
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        EXPECT_NE(call(player, Last, 0)._i32Result, SUCCESS) << "there was none yet";
        ASSERT_EQ(call(player, 1, Beast)._i32Result, SUCCESS);
        EXPECT_EQ(timeLeft(player)._dwTime, Hour * 1000u);
    }
    options.Date += Hour + 1;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    server.Pass(1000);
    EXPECT_EQ(timeLeft(player)._i32Index, 0);
    EXPECT_EQ(call(player, Last, 0)._i32UseSinsuId, Beast);
    EXPECT_EQ(timeLeft(player)._i32Index, Beast);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Talisman);
}

TEST(GameServer, SlotsOfGuardiansOpenWithTheLevel) {
    constexpr int Dog = 101, Magpie = 102, Nobodys = 602;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_SINSUSOKET request;
    const auto place = [&](int main, int other) {
        request._i32ArrSinsuId[0] = main;
        request._i32ArrSinsuId[2] = other;
        player.Send(request);
        player.Settle();
        return player.All<SP_SINSUSOKET>().Last();
    };
    EXPECT_NE(place(Dog, 0)._i32Result, SUCCESS) << "it opens later";
    player.Order(Wanderer::Level, 20);
    player.Settle();
    EXPECT_EQ(int(place(Dog, Magpie)._i32Result), SUCCESS);
    for (const auto& [main, other] : {std::pair{Dog, Dog}, {Nobodys, 0}}) {
        const SP_SINSUSOKET refusal = place(main, other);
        EXPECT_NE(refusal._i32Result, SUCCESS);
        EXPECT_EQ(std::pair(int{refusal._i32ArrSinsuId[0]}, int{refusal._i32ArrSinsuId[2]}), std::pair(Dog, Magpie))
            << "it tells what holds";
    }
}

TEST(GameServer, WhoPaysForAnotherGuardianGetsAnother) {
    constexpr int Guardians = 2, Change = 1;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_REDRAWLIST list;
    list.iType = Guardians;
    const auto waiting = [&] {
        player.Send(list);
        return *player.Await<SP_REDRAWLIST>();
    };
    const SP_REDRAWLIST all = waiting();
    list.iStartIndex = 1;
    const SP_REDRAWLIST rest = waiting();
    EXPECT_EQ(int(rest.iCount), int(all.iCount));
    EXPECT_EQ(int(rest.stRedrawList[0].iIndex), int(all.stRedrawList[1].iIndex)) << "a later page";
    CP_REDRAW request;
    request.iActionType = Change;
    request.iType = Guardians;
    request.iRedrawUnique = all.stRedrawList[0].iIndex;
    for (int times = 0, now = all.stRedrawList[0].iItemIndex; times < 5; times++) {
        player.Send(request);
        const auto answer = player.Await<SP_REDRAW>();
        ASSERT_EQ(int(answer->iResult), SUCCESS);
        EXPECT_NE(int(answer->iItemIndex), now);
        now = answer->iItemIndex;
    }
}

TEST(GameServer, MakesThingsByTheRecipes) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("대장장이"));
    constexpr int Tea = 63, Berries = 3023;
    CP_Make_Item request;
    request.iIndex = Tea;
    request.iCount = 4;
    request._i32MaterialIndex[0] = Berries;
    const auto make = [&] {
        player.Send(request);
        return *player.Await<SP_Make_Item>();
    };
    EXPECT_NE(make().iResult, SUCCESS); // of nothing
    player.Order(Wanderer::Item, Berries, 100);
    const SP_Make_Item made = make();
    EXPECT_EQ(made.iResult, SUCCESS);
    EXPECT_EQ(made._i32SuccessCount + made._i32FailCount + made._i32PerpectCount, 4);
    EXPECT_EQ(player.Await<SP_MAKE_ITEM_COUNT_REFRESH>()->stMakeItemCountList[Tea].ui16Count, 4);
    request.iCount = 17; // more than are left of twenty
    EXPECT_NE(make().iResult, SUCCESS);

    constexpr int RiceCakes = 64, Scroll = 2306, Rice = 3021;
    player.Order(Wanderer::Item, Rice, 100);
    request = {};
    request.iIndex = RiceCakes;
    request.iCount = 1;
    request._i32MaterialIndex[0] = Rice;
    request._i32MaterialIndex[1] = Berries;
    EXPECT_EQ(make().iResult, ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR) << "nobody has taught it";
    player.Settle();
    const uint64_t scrolls = player.Give(Scroll, 2);
    EXPECT_EQ(player.Use(Scroll, scrolls), SUCCESS);
    EXPECT_EQ(player.Use(Scroll, scrolls), ENUM_ALL_ERROR_ITEM_USE_NOT_USE) << "a second one would be wasted";
    EXPECT_EQ(make().iResult, SUCCESS);
}

TEST(GameServer, OperatorsGrowAtOnce) {
    enum { Reset = 3, Growth = 27, QuestsOn = 28, Exp = 32, Steps = 33, Skills = 36, Meridians = 37 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), other(server, "test2");
    ASSERT_TRUE(player.Play("홍길동") && other.Play("임꺽정"));
    const auto order = [](Wanderer& by, int type, int value, int count = 0) {
        by.Order(type, value, count);
        return by.Await<SP_GM_Msg>().value_or(SP_GM_Msg());
    };
    EXPECT_NE(order(other, Skills, 3).iFailType, SUCCESS);
    EXPECT_NE(order(player, QuestsOn, 1, -1).iFailType, SUCCESS) << "the older chat means something else by it";
    for (int type : {int{QuestsOn}, int{Exp}}) EXPECT_EQ(order(player, type, 0).iFailType, SUCCESS);

    const auto meridians = [&] {
        player.Settle();
        return std::popcount(player.All<SP_GYEONGMAEK_LIST>().Last()._i32GyeongMaekList[4] & ((1u << 20) - 1));
    };
    EXPECT_EQ(order(player, Meridians, 7).iData, 7);
    EXPECT_EQ(meridians(), 7);
    EXPECT_EQ(order(player, Skills, 3).iFailType, SUCCESS);
    int highest = 0;
    for (const auto& skill : player.All<SP_Skill_Upgrade>()) highest = std::max<int>(highest, skill.iResultSkillLevel);
    EXPECT_EQ(highest, 3);

    constexpr int Shoes = 1121, MostSteps = 10;
    CP_Equip worn;
    for (const ItemInfo_New& item : player.Own.ItemLiveData)
        if (item.iIndex == Shoes) worn.u64ItemUnique = item.i64unique;
    player.Send(worn);
    ASSERT_TRUE(player.Await<SP_myEquip>());
    EXPECT_EQ(order(player, Steps, 99).iFailType, SUCCESS);
    const SP_Item_Inven bag = player.All<SP_Item_Inven>().Last();
    for (const ItemInfo_New& item : bag.ItemLiveData) {
        if (item.iIndex != Shoes) continue;
        EXPECT_EQ(item.dwDetailTwo >> 13 & 15, uint32_t{MostSteps});
    }

    EXPECT_EQ(order(player, Reset, 0).iType, Growth);
    EXPECT_EQ(meridians(), 0);
    EXPECT_EQ(int{player.All<SP_SinSu_List>().Last().stSinsuList[0].iIndex}, 0);
}
