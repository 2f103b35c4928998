// Equipment, and what the smith does with it: he enhances, transcends, engraves and draws its options anew.
#include "PlayerTest.h"
#include "TheWorld.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/OperatorOrders.h"
#include "server/items/Bag.h"

// Sends a player's requests about equipment to the server and checks the answers, by their result
// codes and by the items, steps and life that come with them. The fixtures build on each other:
// one provides coins and a helper that tries to enhance, and the next adds a stack of stones,
// swords at chosen steps and an engraved main piece. Items are named by the unique number that
// giving them returns, so several pieces of one kind can lie in the bag together. Refused requests
// are often sent again once the obstacle is gone, which also shows that the refusal used nothing
// up. The last two tests need no player and call the server's bag functions directly.
static constexpr int FireStone = 3961; // for sockets, and for engraving

// The defence with the shoes on is compared with the one in the player's own data from before. The
// same request with a number that belongs to no item must then bring an error message.
TEST_F(PlayerTest, WhatIsPutOnRaisesTheDefence) {
    constexpr int Defence = ToInt(BALANCE_POWER_PARTS32::MELEE_ATTACK_DEFENSE);
    constexpr uint64_t Nobodys = 999'999;
    CP_Equip thing;
    thing.u64ItemUnique = player.HeldFromStart(Shoes);
    player.Send(thing);
    const auto worn = player.Await<SP_myEquip>();
    ASSERT_TRUE(worn);
    EXPECT_EQ(worn->iEquipPos, ToInt(ItemEquipPos_New::ITEM_POS_SHOES));
    EXPECT_GT(worn->balanceInfo._i32PartsArray[Defence], player.Own.balanceInfo._i32PartsArray[Defence]);
    thing.u64ItemUnique = Nobodys;
    player.Send(thing);
    EXPECT_TRUE(player.Await<SP_ERROR_MSG>());
}

// Somebody who has the coins for it.
class EnhancingTest : public PlayerTest {
protected:
    void SetUp() override {
        player.Order(Wanderer::Money, 1'000'000);
        // Otherwise the stones that a test gives him would join these.
        player.ThrowAway(player.HeldFromStart(KnownItem::EnhancingStone), 100);
    }
    // Tries to enhance the item with one of those stones, and returns the step that it has then.
    int Enhance(uint64_t item, uint64_t stones, bool isProtected = false) {
        // The step comes from the server's answer and not from counting tries, because a try can
        // leave the item where it was.
        CP_ItemEnchant request;
        request.bProtected = isProtected;
        request.u64ItemUnique_Target = item;
        request.u64ItemUnique_Material = stones;
        player.Send(request);
        return int{player.Await<SP_ItemEnchant>()->iDetail};
    }
};

// When a stack is used up, the things behind it move up in the bag.
TEST_F(EnhancingTest, UsedUpCharmsTakeNothingElseAlong) {
    constexpr int Safe = 6, Charms = 2; // up to step 6 no charms are used; the next try takes two
    const uint64_t charms = player.Give(GuardingCharm, Charms), sword = player.Give(WoodenSword);
    const uint64_t stones = player.Give(KnownItem::EnhancingStone, 400), behind = player.Give(WoodenSword);
    int step = 0;
    // Protection is asked for from the first try on, although the charms must still be there at
    // step 6. The limit of 100 tries keeps bad luck from looping forever.
    for (int tries = 0; tries < 100 && step < Safe; ++tries) step = Enhance(sword, stones, true);
    // This try takes both charms. Whether it succeeds or fails under protection, the sword has at
    // least step 6 afterwards, so the check doesn't depend on luck.
    EXPECT_GE(Enhance(sword, stones, true), Safe);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().u64ItemUnique, charms) << "both are used up";
    // The charms lay before the stones and this sword, so both have moved up when their stack
    // vanished. A new sword that reaches step 1 shows that the two numbers still lead to the right
    // things.
    EXPECT_EQ(Enhance(behind, stones), 1) << "it is still there";
}

TEST_F(EnhancingTest, OthersHearOfTheItemThatWasEnhanced) {
    player.Give(WoodenSword); // of the same kind, and before it in the bag
    // Only this second sword is enhanced. If the server looked for the item by its kind, it would
    // come upon the first one, which is still at step 0, and the news would not tell 1.
    const uint64_t sword = player.Give(WoodenSword);
    CP_Chat_System news;
    news.iSystemType = ToInt(enum_SystemMsgType::ItemEnchant);
    news.iIndex = static_cast<int>(sword);
    news.iUp = Enhance(sword, player.Give(KnownItem::EnhancingStone, 100));
    player.Send(news);
    const auto told = player.Await<SP_Chat_System>();
    ASSERT_TRUE(told);
    EXPECT_EQ(uint32_t{told->uVar1}, 1u);
}

TEST_F(EnhancingTest, NoCharmProtectsFromAFeastStone) {
    // He owns a charm, so the refusal can only come from the kind of stone and not from a missing
    // charm.
    player.Give(GuardingCharm);
    CP_ItemEnchant request;
    request.bProtected = 1;
    request.u64ItemUnique_Target = player.Give(WoodenSword);
    request.u64ItemUnique_Material = player.Give(KnownItem::FeastStone);
    player.Send(request);
    EXPECT_EQ(player.Await<SP_ItemEnchant>()->iResult, ENUM_ALL_ERROR_ENCHANT_PROTECT_DENIED);
}

// The table wants no charms for these steps, so a single one would protect there for nothing.
TEST_F(EnhancingTest, NoCharmProtectsOnHighSteps) {
    constexpr int CopperRing = 1211, HighStone = 3902;
    CP_ItemEnchant request;
    request.bProtected = 1;
    request.u64ItemUnique_Target = player.Give(CopperRing);
    ASSERT_TRUE(player.PutOn(request.u64ItemUnique_Target));
    player.Order(ToInt(TesterOrder::Steps), Limits::UnprotectedFrom);
    // The charm is in the bag before the try, so that the refusal is about the step of the ring
    // and not about a lack of charms.
    player.Give(GuardingCharm);
    request.u64ItemUnique_Material = player.Give(HighStone);
    player.Send(request);
    EXPECT_EQ(player.Await<SP_ItemEnchant>()->iResult, ENUM_ALL_ERROR_ENCHANT_PROTECT_DENIED);
}

// Stones of other kinds have groups of their own, with the same numbers.
TEST_F(EnhancingTest, OnlyEnhancingStonesEnhance) {
    constexpr int StoneForOptions = 3921, StoneForRings = 3941;
    CP_ItemEnchant request;
    request.u64ItemUnique_Target = player.Give(WoodenSword);
    for (const int other : {StoneForOptions, StoneForRings}) {
        request.u64ItemUnique_Material = player.Give(other);
        player.Send(request);
        EXPECT_EQ(player.Await<SP_ItemEnchant>()->iResult, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE);
    }
}

TEST_F(EnhancingTest, ARequestForManyItemsNamesEachOnce) {
    CP_ITEMMULTIENCHANT many;
    // Two stones, one for each entry, so that the doubled number is the reason for the refusal and
    // not a shortage of stones.
    many.u64ItemUnique_Material = player.Give(KnownItem::EnhancingStone, 2);
    many.u64ItemUniques[0] = many.u64ItemUniques[1] = player.Give(WoodenSword);
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iResult, ENUM_ALL_ERROR_ENCHANT_IMPOSSIBLE);
    // A zero marks an empty entry. The sword then comes to step 1, not 2, which shows that the
    // refused request had not enhanced it.
    many.u64ItemUniques[1] = 0;
    player.Send(many);
    EXPECT_EQ(player.Await<SP_ITEMMULTIENCHANT>()->iDetails[0], 1);
}

TEST_F(EnhancingTest, ALostStepTakesItsLifeAlong) {
    constexpr int CopperRing = 1211, WeakeningStone = 3907;
    const uint64_t ring = player.Give(CopperRing);
    ASSERT_EQ(Enhance(ring, player.Give(KnownItem::EnhancingStone)), 1);
    ASSERT_TRUE(player.PutOn(ring));
    // The potion has to come after the ring is enhanced and put on. Only when his life is filled
    // up to what the ring at step 1 allows must it sink when the ring falls back to step 0; with
    // less life the loss might not show.
    ASSERT_EQ(player.Use(Potion), SUCCESS); // gives him all the life that he can have with the ring
    player.Settle();
    const int whole = player.KnownLife();
    ASSERT_EQ(Enhance(ring, player.Give(WeakeningStone)), 0);
    player.Settle();
    EXPECT_LT(player.KnownLife(), whole);
}

// Somebody who joins three swords to a better one.
class TranscendingTest : public EnhancingTest {
protected:
    void SetUp() override {
        // This comes first because it throws away the stones that he has from the start; the 400
        // new ones must not join them.
        EnhancingTest::SetUp();
        stones = player.Give(KnownItem::EnhancingStone, 400);
    }
    // Makes one try for each step and doesn't look at the outcome, so `step` has to be low enough
    // that no try fails. Prepare asks for 1 and 3.
    uint64_t SwordAt(int step) {
        const uint64_t sword = player.Give(WoodenSword);
        for (int i = 0; i < step; ++i) Enhance(sword, stones);
        return sword;
    }
    // Gives a new fire stone for each engraving. ASSERT_EQ works only in functions that return
    // nothing, and when it fails it leaves just this helper: Prepare still goes on and returns its
    // request.
    void Engrave(uint64_t sword) {
        CP_FIVE_ELEMENT_ENCHANT engraving;
        engraving._i64Equipunique = static_cast<int64_t>(sword);
        engraving._i64Materialunique = static_cast<int64_t>(player.Give(FireStone));
        engraving._i32TargetPlace = 1;
        player.Send(engraving);
        ASSERT_EQ(player.Await<SP_FIVE_ELEMENT_ENCHANT>()->_i32Result, SUCCESS);
    }
    // A request to make a better sword of an engraved one and two others.
    CP_UPGRADE_ITEM Prepare() {
        // The steps differ on purpose: a result at step 1 has kept the work on the main piece,
        // while step 3 would come from the others.
        constexpr int StepOfMain = 1, StepOfOthers = 3;
        CP_UPGRADE_ITEM request;
        request._i32SuccessIndex = 1;
        const uint64_t main = SwordAt(StepOfMain);
        request._i64MainItemUnique = static_cast<int64_t>(main);
        for (int i = 0; i < 2; ++i) request._i64SubItemUnique[i] = static_cast<int64_t>(SwordAt(StepOfOthers));
        Engrave(main);
        return request;
    }
    // If no answer comes, the caller gets an empty message instead of an access to a missing one.
    SP_UPGRADE_ITEM Transcend(const CP_UPGRADE_ITEM& request) {
        player.Send(request);
        return player.Await<SP_UPGRADE_ITEM>().value_or(SP_UPGRADE_ITEM());
    }

    uint64_t stones = 0; // the unique number of a stack of enhancing stones
};

TEST_F(TranscendingTest, LockedMaterialIsNotUsed) {
    const uint64_t held = player.Give(KnownItem::TranscendenceStone);
    const CP_UPGRADE_ITEM request = Prepare();
    // ChangeLock turns the lock on and, when called again below, off. The same request is sent
    // both times, so the refusal must leave the three swords and the stone in the bag.
    player.ChangeLock(held);
    EXPECT_EQ(Transcend(request)._i32Result, ENUM_ALL_ERROR_FAILED);
    player.ChangeLock(held);
    EXPECT_NE(Transcend(request)._i32Result, ENUM_ALL_ERROR_FAILED) << "it is tried, with luck or without";
}

TEST_F(TranscendingTest, TheWorkOnTheMainPieceIsKept) {
    SP_UPGRADE_ITEM made;
    // Any value other than SUCCESS will do here: it makes sure that the loop below begins,
    // whatever an empty message contains.
    made._i32Result = -1;
    // Each round needs three new swords, which take 1 + 3 + 3 = 7 enhancing stones, so 20 rounds
    // use at most 140 of the 400. All 20 fail with a chance of 0.4 to the power of 20, about one
    // in 90 million.
    for (int tries = 0; tries < 20 && made._i32Result != SUCCESS; ++tries) { // three tries in five succeed
        player.Give(KnownItem::TranscendenceStone);
        made = Transcend(Prepare());
    }
    // The last item that the server told of has to be the new sword; the next check compares its
    // number with the one in the answer.
    const SP_Item result = player.All<SP_Item>().Last();
    EXPECT_EQ(static_cast<int64_t>(result.item.i64unique), made._i64ResultItemUnique);
    EXPECT_EQ(ItemDetail::Step.In(result.item.dwDetailTwo), 1);
    EXPECT_EQ(result.iType, ItemNews::ToKeep);
    EXPECT_NE(result.item._ui32DetailThree, 0u) << "the fire stone";
}

class FireStonesTest : public PlayerTest {
protected:
    void SetUp() override { player.Order(Wanderer::Money, 1'000'000); }
};

TEST_F(FireStonesTest, AreJoinedUnlessLocked) {
    constexpr int Joined = 3; // to a stronger one
    const uint64_t stones = player.Give(FireStone, Joined);
    CP_FIVE_ELEMENTAL_COMBINE join;
    join._i64Materialunique[0] = static_cast<int64_t>(stones);
    join._i32MaterialCount[0] = Joined;
    // While the stack is locked the request must fail and leave all three stones, since the same
    // request has to succeed once the lock is off.
    player.ChangeLock(stones);
    player.Send(join);
    EXPECT_NE(player.Await<SP_FIVE_ELEMENTAL_COMBINE>()->_i32Result, SUCCESS);
    player.ChangeLock(stones);
    player.Send(join);
    EXPECT_EQ(player.Await<SP_FIVE_ELEMENTAL_COMBINE>()->_i32Result, SUCCESS);
}

TEST_F(FireStonesTest, FillEachSocketOnce) {
    CP_ELEMENT_ENCHANT element;
    element.i64ConsumptionUnique = static_cast<int64_t>(player.Give(FireStone, 5));
    element.i64EquipmentUnique = static_cast<int64_t>(player.Give(WoodenSword, 1));
    // The number of sockets is read from the item news that came last, so the sword must be given
    // after the stones.
    const int sockets = ItemDetail::Sockets.In(player.All<SP_Item>().Last().item._ui32Identity);
    // Runs once more than there are sockets: with two of them, the tries 0 and 1 succeed and try 2
    // is refused. Five stones are enough for four sockets and the refused try.
    for (int given = 0; given <= sockets; ++given) {
        player.Send(element);
        EXPECT_EQ(player.Await<SP_ELEMENT_ENCHANT>()->_i32Result,
                  given < sockets ? SUCCESS : ENUM_ALL_ERROR_ELEMENT_ENCHANT_ENCHANT_FULL);
    }
}

TEST_F(PlayerTest, ItemsWithoutEmblemsHaveNoneToHandOn) {
    constexpr int Seal = 31061, Ink = 3006; // for handing emblems on, and for opening a place for one
    player.Give(Seal, 50);
    const uint64_t target = player.Give(WoodenSword), old = player.Give(WoodenSword);
    const auto handsOn = [&](uint64_t to) {
        CP_EMBLEM_SUCCESSION request;
        request.i64MaterialItemUnique = old;
        request.i64TargetItemUnique = to;
        player.Send(request);
        return player.Await<SP_EMBLEM_SUCCESSION>()->i32Result == SUCCESS;
    };
    // Neither sword has a place for an emblem yet, so there is nothing to hand on, although he has
    // the seals for it.
    EXPECT_FALSE(handsOn(target));
    player.Give(Ink);
    CP_EMBLEM_SLOT_OPEN open;
    open.i64ItemUnique = static_cast<int64_t>(old);
    player.Send(open); // opening the first slot never fails
    ASSERT_EQ(player.Await<SP_EMBLEM_SLOT_OPEN>()->i16Result, SUCCESS) << "the refused request has taken nothing";
    // Zero names no item. This refusal must leave the opened slot on the old sword, or the last
    // request would have nothing to hand on.
    EXPECT_FALSE(handsOn(0));
    EXPECT_TRUE(handsOn(target));
}

TEST_F(PlayerTest, DrawnOptionsWaitForTheChoice) {
    constexpr int Stone = 3921, HighStone = 3923; // the second one is for equipment of a higher rank
    player.Order(Wanderer::Money, 10'000);
    CP_StatChange_Result draw;
    const uint64_t sword = player.Give(Sword);
    draw.ui32_ItemUnique = sword;
    draw.ui32_MaterialUnique = player.Give(HighStone);
    player.Send(draw);
    // A stone of the wrong rank is refused before anything is drawn, so the same request can go on
    // with the fitting stone.
    EXPECT_EQ(player.Await<SP_StatChange_Result>()->i32_Result, ENUM_ALL_ERROR_STATCHANGE_RESULT_ITEM_RANK);
    draw.ui32_MaterialUnique = player.Give(Stone);
    player.Send(draw);
    const auto drawn = player.Await<SP_StatChange_Result>();
    ASSERT_EQ(drawn->i32_Result, SUCCESS);
    // The answer tells whether a choice is still open: the CHECK result comes with the item and
    // its drawn options, while SUCCESS means that nothing waits.
    const auto open = [&] {
        player.Send(CP_StatChange_Init()); // the client asks this when the window opens again
        return *player.Await<SP_StatChange_Result>();
    };
    const SP_StatChange_Result left = open();
    EXPECT_EQ(left.i32_Result, ENUM_ALL_ERROR_STATCHANGE_RESULT_CHECK);
    EXPECT_EQ(left.ui32_ItemUnique, sword);
    EXPECT_EQ(left.iStatIndex[0], drawn->iStatIndex[0]);
    CP_StatChange_Choice choice;
    // Keeping the old options is a choice too, and it has to end the waiting just as taking the
    // new ones would.
    choice.iType = OptionChoice::KeepOld;
    choice.ui32_ItemUnique = sword;
    player.Send(choice);
    ASSERT_EQ(player.Await<SP_StatChange_Choice>()->i32_Result, SUCCESS);
    EXPECT_EQ(open().i32_Result, SUCCESS) << "nothing is left to choose";
}

TEST_F(PlayerTest, AProtectionNeedsItsCharm) {
    CP_ITEM_CHECK_PROTECTED protection;
    protection.u64ItemUniques[0] = player.Give(Sword);
    protection.u64MaterialUniques = player.Give(KnownItem::EnhancingStone);
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, ENUM_ALL_ERROR_ITEM_CHECK_PROTECTED_INVEN);
    player.Give(GuardingCharm);
    // The request is the same as before and still names the enhancing stone as its material. What
    // makes the difference is the charm that now lies in the bag.
    player.Send(protection);
    EXPECT_EQ(player.Await<SP_ITEM_CHECK_PROTECTED>()->i32Result, SUCCESS);
}

TEST(GameServer, EachPieceOfEquipmentNeedsAPlaceInTheBag) {
    Server::Hero hero;
    // With a single place, one pair of shoes fits and two don't, because equipment doesn't share a
    // place as stones in a stack do.
    hero.Places = 1;
    for (const auto& [count, hasRoom] : {std::pair(1, true), {2, false}})
        EXPECT_EQ(Server::HasRoomForAll(hero, TheWorld(), {{Shoes, count}}), hasRoom) << count;
}

TEST(GameServer, StacksAreFilledBeforeNewOnesBegin) {
    const Server::ItemKind& stones = TheWorld().Items.at(KnownItem::EnhancingStone);
    const int most = stones.MostInStack;
    // The bag begins with one stack of Held. In the first case one stone fills it and the other
    // two begin a new stack. In the second there is no place for that, so nothing is added at all,
    // not even the one stone that would fit. The third fits without a new place. In the fourth,
    // most - 1 stones fill the first stack, and the remaining most + 1 make a full stack and one
    // with a single stone.
    const struct {
        int Held, Added, FreePlaces;
        std::vector<int> Then; // the stacks
    } cases[] = {{most - 1, 3, 1, {most, 2}},
                 {most - 1, 3, 0, {most - 1}},
                 {most - 1, 1, 0, {most}},
                 {1, 2 * most, 2, {most, most, 1}}};
    for (const auto& each : cases) {
        List<Server::OwnedItem> bag;
        bag.Add({.Index = stones.Index, .Count = each.Held});
        Server::Put({.Index = stones.Index, .Count = each.Added}, stones, bag, each.FreePlaces, nullptr);
        std::vector<int> counts;
        for (const Server::OwnedItem& stack : bag) counts.push_back(stack.Count);
        EXPECT_EQ(counts, each.Then) << each.Added << " more";
    }
}
