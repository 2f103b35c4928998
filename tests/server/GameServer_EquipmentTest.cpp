// What becomes of equipment at the smith, when it is made, taken apart or lost.
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/OlderWindows.h"

#include <gtest/gtest.h>

TEST(GameServer, TakesEquipmentApartThatNobodyWears) {
    constexpr int Promised = 2; // by the client's table
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임꺽정"));
    const uint64_t shoes = player.HeldFromStart(Shoes);
    CP_Item_Scrap_Bundle scrap;
    scrap.u64ItemUnique[0] = shoes;
    ASSERT_TRUE(player.PutOn(shoes));
    player.Send(scrap);
    EXPECT_NE(player.Await<SP_Item_Scrap_Bundle>()->iResult, SUCCESS);

    CP_Dequip off;
    off.u64ItemUnique = shoes;
    player.Send(off);
    ASSERT_TRUE(player.Await<SP_myDequip>());
    player.Send(scrap);
    const auto answer = player.Await<SP_Item_Scrap_Bundle>();
    EXPECT_EQ(answer->iResult, SUCCESS);
    EXPECT_EQ(answer->u64_Removed_Unique[0], shoes);
    EXPECT_EQ(answer->ScrapResult_ItemID[0], Hide);
    EXPECT_EQ(answer->ScrapResult_ItemCount[0], Promised);
}

TEST(GameServer, BooksThatAreTakenApartTrain) {
    constexpr int Book = 2106, Exp = 400; // for two of them
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("서경덕"));
    const uint64_t books = player.Give(Book, 3);
    const int before = player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp;
    CP_Item_Scrap_Bundle scrap;
    scrap.u64ItemUnique[0] = books;
    scrap.i32ItemCount[0] = 2;
    player.Send(scrap);
    EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, 1);
    EXPECT_EQ(player.Await<SP_Item_Scrap_Bundle>()->iSkillBookExp, Exp);
    EXPECT_EQ(player.All<SP_SKILL_PROFICIENCY_EXP>().Last().i32SkillExp, before + Exp);
}

// Things behind a stack that is used up take its place in the bag.
class EnhancingTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(player.Play("장영실"));
        player.Order(Wanderer::Money, 1'000'000);
        player.ThrowAway(player.HeldFromStart(KnownItem::EnhancingStone), 100); // so that the stack is his own
    }
    // The step that the thing has then.
    int Enhance(uint64_t item, bool isProtected = false) {
        CP_ItemEnchant request;
        request.bProtected = isProtected;
        request.u64ItemUnique_Target = item;
        request.u64ItemUnique_Material = stones;
        player.Send(request);
        return int{player.Await<SP_ItemEnchant>()->iDetail};
    }

    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Wanderer player{server};
    uint64_t stones = 0;
};

TEST_F(EnhancingTest, UsedUpCharmsTakeNothingElseAlong) {
    constexpr int Safe = 6; // the last step that nothing is at risk for
    const uint64_t charm = player.Give(GuardingCharm, 2), sword = player.Give(WoodenSword);
    stones = player.Give(KnownItem::EnhancingStone, 400);
    const uint64_t next = player.Give(WoodenSword);
    for (int tries = 0; tries < 100 && Enhance(sword, true) < Safe;) ++tries;
    EXPECT_GE(Enhance(sword, true), Safe) << "both charms are left for it";
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, charm);

    CP_ITEMMULTIENCHANT many;
    many.u64ItemUnique_Material = stones;
    many.u64ItemUniques[0] = many.u64ItemUniques[1] = next;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iResult, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE) << "twice the same";
    many.u64ItemUniques[1] = 0;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iDetails[0], 1) << "it is still there";
}

TEST_F(EnhancingTest, WhatTranscendsKeepsTheWorkOnItsMainPiece) {
    constexpr int FireStone = 3961, StepOfOthers = 3;
    stones = player.Give(KnownItem::EnhancingStone, 400);
    SP_UPGRADE_ITEM made;
    made._i32Result = -1;
    for (int tries = 0; tries < 20 && made._i32Result != SUCCESS; ++tries) { // three in five succeed
        CP_UPGRADE_ITEM request;
        request._i32SuccessIndex = 1;
        const uint64_t essence = player.Give(TranscendenceStone), main = player.Give(WoodenSword);
        Enhance(main);
        for (int i = 0; i < 2; ++i) {
            const uint64_t other = player.Give(WoodenSword);
            for (int step = 0; step < StepOfOthers; ++step) Enhance(other);
            request._i64SubItemUnique[i] = static_cast<int64_t>(other);
        }
        request._i64MainItemUnique = static_cast<int64_t>(main);
        CP_FIVE_ELEMENT_ENCHANT engraving;
        engraving._i64Equipunique = request._i64MainItemUnique;
        engraving._i64Materialunique = static_cast<int64_t>(player.Give(FireStone));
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
    EXPECT_EQ(ItemDetail::Step.In(result.item.dwDetailTwo), 1);
    EXPECT_EQ(result.iType, ItemNews::ToKeep);
    EXPECT_NE(result.item._ui32DetailThree, 0u) << "the fire stone";
}

TEST(GameServer, FireStonesAreJoinedUnlessLockedAndFillEachSocketOnce) {
    constexpr int FireStone = 3961;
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
    element.i64EquipmentUnique = static_cast<int64_t>(player.Give(WoodenSword, 1));
    const int sockets = ItemDetail::Sockets.In(player.All<SP_Item>().Last().item._ui32Identity);
    for (int given = 0; given <= sockets; ++given) {
        player.Send(element);
        EXPECT_EQ(player.Await<SP_ELEMENT_ENCHANT>()->_i32Result,
                  given < sockets ? SUCCESS : ENUM_ALL_ERROR_ELEMENT_ENCHANT_ENCHANT_FULL);
    }
}

TEST(GameServer, TicketsBringBackWhatWasLostAsItWas) {
    constexpr int BlueSword = 1013, BringBack = CP_RestoreEvent_Process::BringBack;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장영실"));
    const uint64_t sword = player.Give(BlueSword, 1), stones = player.Give(KnownItem::EnhancingStone, 10);
    player.Order(Wanderer::Money, 100'000);
    player.Give(KnownItem::ReturnTicket, 2);
    const auto ask = [&](int type, uint64_t unique) {
        CP_RestoreEvent_Process request;
        request.m_iType = type;
        request.m_iRequestPageNum = type == BringBack ? KnownItem::ReturnTicket : 1;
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
    ASSERT_EQ(firstLost().index, BlueSword);
    EXPECT_EQ(firstLost().reinforcement, 1);
    ask(BringBack, sword);
    EXPECT_EQ(player.Await<SP_RestoreEvent_Process>()->m_iResult, SUCCESS);
    EXPECT_EQ(firstLost().index, 0) << "only once";
    ASSERT_EQ(player.TakeAllMail(), SUCCESS);
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Item>(), [&](const SP_Item& item) {
        return item.item.iIndex == BlueSword && ItemDetail::Step.In(item.item.dwDetailTwo) == 1;
    }));

    constexpr int Needle = 1051;
    away.u64ItemUnique = player.Give(Needle);
    player.Send(away);
    for (const auto& [tab, found] : {std::pair(RestoreMainTab::Weapon, Needle), {RestoreMainTab::Armor, 0}}) {
        CP_RestoreEvent_Process request;
        request.m_wCategorie_1 = static_cast<uint16_t>(tab);
        request.m_wCategorie_2 = ReturnKind::Needle;
        request.m_iRequestPageNum = 1;
        player.Send(request);
        EXPECT_EQ(player.Await<SP_RestoreEvent_List>()->ItemLiveData[0].index, found) << static_cast<int>(tab);
    }
}

TEST(GameServer, ItemsWithoutEmblemsHaveNoneToHandOn) {
    constexpr int Seal = 31061, Ink = 3006;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("김정호"));
    player.Give(Seal, 50);
    CP_EMBLEM_SUCCESSION move;
    const uint64_t target = player.Give(WoodenSword);
    const auto moves = [&](uint64_t to) {
        move.i64TargetItemUnique = to;
        player.Send(move);
        return player.Await<SP_EMBLEM_SUCCESSION>()->i32Result == SUCCESS;
    };
    CP_EMBLEM_SLOT_OPEN open;
    open.i64ItemUnique = static_cast<int64_t>(move.i64MaterialItemUnique = player.Give(WoodenSword));
    EXPECT_FALSE(moves(target));
    player.Give(Ink);
    player.Send(open); // the first slot always opens
    ASSERT_EQ(player.Await<SP_EMBLEM_SLOT_OPEN>()->i16Result, SUCCESS) << "it is still there";
    EXPECT_FALSE(moves(0));
    EXPECT_TRUE(moves(target));
}

TEST(GameServer, DrawnOptionsWaitForTheChoice) {
    constexpr int Stone = 3921, HighStone = 3923;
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
    choice.iType = OptionChoice::KeepOld;
    choice.ui32_ItemUnique = sword;
    player.Send(choice);
    ASSERT_EQ(player.Await<SP_StatChange_Choice>()->i32_Result, SUCCESS);
    EXPECT_EQ(open().i32_Result, SUCCESS) << "nothing is left to choose";

    CP_ITEM_CHECK_PROTECTED protection;
    protection.u64ItemUniques[0] = sword;
    protection.u64MaterialUniques = player.Give(KnownItem::EnhancingStone);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN);
    player.Give(GuardingCharm);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, SUCCESS);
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

// Thrown away and brought back by a ticket.
static ItemInfo_New Returned(Wanderer& player, int item) {
    player.Give(KnownItem::ReturnTicket);
    CP_RestoreEvent_Process request;
    request.m_iType = CP_RestoreEvent_Process::BringBack;
    request.m_iRequestPageNum = KnownItem::ReturnTicket;
    request.u64ItemUnique = player.Give(item);
    player.ThrowAway(request.u64ItemUnique);
    player.Settle();
    player.Send(request);
    EXPECT_TRUE(player.Await<SP_RestoreEvent_Process>());
    EXPECT_EQ(player.TakeAllMail(), SUCCESS);
    player.Settle();
    ItemInfo_New found;
    for (const SP_Item& news : player.All<SP_Item>())
        if (news.item.iIndex == item) found = news.item;
    return found;
}

TEST(GameServer, WhatComesBackStaysWithItsOwner) {
    constexpr int BlueSword = 1013;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    const ItemInfo_New sword = Returned(player, BlueSword);
    EXPECT_NE(sword._i32BoundType, 0);
    CP_Trade_Process sale;
    sale.u64ItemUnique = sword.i64unique;
    sale.m_itemCount = 1;
    sale.m_Price = 100;
    player.Send(sale);
    EXPECT_EQ(player.Await<SP_Trade_Process>()->m_iResult, ENUM_ALL_ERROR_TRADE_REG_ITEM_NOT_TRAD);
    CP_DogamRegist everything;
    everything.iType = BookEntry::All;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>()) EXPECT_NE(gone.u64ItemUnique, sword.i64unique);
}

TEST(GameServer, WhatTheJarMakesOfAThingThatStaysDoesSo) {
    constexpr int BlueSword = 1013, Look = 1000; // coins for another one
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("허생"));
    CP_ALCHEMY_ITEM jar;
    jar.i32RequestType = JarAction::Close;
    jar.i64ItemUnique[0] = Returned(player, BlueSword).i64unique;
    jar.i64UseItemUnique = player.Give(KnownItem::JarLid);
    for (int i = 1; i < 5; ++i) jar.i64ItemUnique[i] = player.Give(i < 3 ? BlueSword : Sword);
    player.Send(jar);
    ASSERT_EQ(player.Await<SP_ALCHEMY_ITEM_LIST>()->i32Result, SUCCESS);
    // It is worth half for what comes out, but not for the price of another look.
    player.Order(Wanderer::Money, 5 * Look);
    player.Settle();
    const int64_t before = player.Coins();
    jar.i32RequestType = JarAction::Shake;
    player.Send(jar);
    ASSERT_EQ(player.Await<SP_ALCHEMY_ITEM_LIST>()->i32Result, SUCCESS);
    EXPECT_EQ(before - player.Coins(), Look);
    jar.i32RequestType = JarAction::Run;
    player.Send(jar);
    const auto made = player.Await<SP_ALCHEMY_ITEM>();
    ASSERT_EQ(made->i32Result, SUCCESS);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, made->i32ItemIndex);
    EXPECT_NE(player.All<SP_Item>().Last().item._i32BoundType, 0);
}
