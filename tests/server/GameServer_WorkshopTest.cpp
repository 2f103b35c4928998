// Things are made by recipes, and taken apart again.
#include "PlayerTest.h"
#include "protocol/Limits.h"

// A player who makes things from berries and rice.
class WorkshopTest : public PlayerTest {
protected:
    // Sends one request and waits for its answer, which is returned as a copy. Refusals come back
    // the same way, so tests look at iResult.
    SP_Make_Item Make(int recipe, int count, std::initializer_list<int> materials) {
        CP_Make_Item request;
        request.iIndex = recipe;
        request.iCount = count;
        // Nothing checks the length here: the list must fit into the array of the request.
        std::ranges::copy(materials, request._i32MaterialIndex.begin());
        player.Send(request);
        return *player.Await<SP_Make_Item>();
    }

    // Two recipes, and the materials that they take.
    static constexpr int Tea = 63, RiceCakes = 64, Rice = 3021, Berries = 3023;
};

TEST_F(WorkshopTest, MakesSoManyOfAThingEachDay) {
    constexpr int EachDay = 20, First = 4;
    // Has to come before the berries are given. The count of 4 further down also shows that this
    // refused try used up nothing of the day's 20.
    EXPECT_NE(Make(Tea, First, {Berries}).iResult, SUCCESS) << "of nothing";
    player.Order(Wanderer::Item, Berries, 100);
    const SP_Make_Item made = Make(Tea, First, {Berries});
    EXPECT_EQ(made.iResult, SUCCESS);
    // Each try ends in one of three ways, so the sum is checked and not the single numbers.
    EXPECT_EQ(made._i32SuccessCount + made._i32FailCount + made._i32PerpectCount, First);
    EXPECT_EQ(player.Await<SP_MAKE_ITEM_COUNT_REFRESH>()->stMakeItemCountList[Tea].ui16Count, First);
    // 4 are made, so 16 are left today. Asking for 17 is refused as a whole, not cut down to 16.
    EXPECT_NE(Make(Tea, EachDay - First + 1, {Berries}).iResult, SUCCESS);
    server.Pass(SecondMs);
    player.SkipDays(1);
    player.Settle();
    server.Pass(SecondMs);
    EXPECT_EQ(player.Await<SP_MAKE_ITEM_COUNT_REFRESH>()->stMakeItemCountList[Tea].ui16Count, 0)
        << "the client is told, as its window may still be open";
}

TEST_F(WorkshopTest, SomeRecipesAreTaughtByScrolls) {
    constexpr int Scroll = 2306;
    // The materials are there from the start, so the first refusal can't be for want of them.
    player.Order(Wanderer::Item, Berries, 100);
    player.Order(Wanderer::Item, Rice, 100);
    const auto make = [&] { return int{Make(RiceCakes, 1, {Rice, Berries}).iResult}; };
    EXPECT_EQ(make(), ENUM_ALL_ERROR_MAKE_DATA_RECIPE_ERROR) << "nobody has taught it";
    // Both scrolls lie in one stack under one number. After the first use one is left, so the
    // second use isn't refused for lack of a scroll.
    const uint64_t scrolls = player.Give(Scroll, 2);
    EXPECT_EQ(player.Use(Scroll, scrolls), SUCCESS);
    EXPECT_EQ(player.Use(Scroll, scrolls), ENUM_ALL_ERROR_ITEM_USE_NOT_USE) << "a second one would be wasted";
    EXPECT_EQ(make(), SUCCESS);
}

TEST_F(WorkshopTest, NothingIsMadeThatTheBagCantTake) {
    constexpr int Recipe = 66, Dumplings = 2818, Stack = 100, Ginseng = 3022;
    for (const int material : {Rice, Berries, Ginseng}) player.Order(Wanderer::Item, material, 100);
    player.Order(Wanderer::Money, 10'000);
    // The full stack must come before the bag is filled, as there would be no place for it
    // afterwards.
    const uint64_t dumplings = player.Give(Dumplings, Stack);
    player.FillBag();
    const auto make = [&] { return int{Make(Recipe, 1, {Rice, Berries, Ginseng}).iResult}; };
    EXPECT_EQ(make(), ENUM_ALL_ERROR_MAKE_INVEN_COUNT_ERROR) << "their stack is full, too";
    // Frees the place of the whole stack. The same request then succeeds, so room was all that was
    // missing.
    player.ThrowAway(dumplings);
    EXPECT_EQ(make(), SUCCESS);
}

TEST_F(PlayerTest, TakesEquipmentApartThatNobodyWears) {
    constexpr int Promised = 2; // so much the client's table promises
    const uint64_t shoes = player.HeldFromStart(Shoes);
    CP_Item_Scrap_Bundle scrap;
    scrap.u64ItemUnique[0] = shoes;
    // While he wears the shoes the request is refused. The very same request goes out again once
    // they are off, so wearing them makes the difference.
    ASSERT_TRUE(player.PutOn(shoes));
    player.Send(scrap);
    EXPECT_NE(player.Await<SP_Item_Scrap_Bundle>()->iResult, SUCCESS);

    ASSERT_TRUE(player.TakeOff(shoes));
    player.Send(scrap);
    const auto answer = player.Await<SP_Item_Scrap_Bundle>();
    EXPECT_EQ(answer->iResult, SUCCESS);
    EXPECT_EQ(answer->u64_Removed_Unique[0], shoes);
    EXPECT_EQ(answer->ScrapResult_ItemID[0], Hide);
    EXPECT_EQ(answer->ScrapResult_ItemCount[0], Promised);
}

TEST_F(PlayerTest, WhatTheStoryNeedsIsntThrownAway) {
    constexpr int Trinket = 2902;
    const uint64_t trinket = player.Give(Trinket);
    // Without a real item, throwing it away would change nothing and the test would pass for no
    // reason.
    ASSERT_NE(trinket, 0u);
    // No answer is awaited, so the proof is that the number of removals stays as it was.
    const int thrownAway = player.All<SP_Item_Del>().Count();
    player.ThrowAway(trinket);
    player.Settle();
    EXPECT_EQ(player.All<SP_Item_Del>().Count(), thrownAway);
}

TEST_F(PlayerTest, BooksThatAreTakenApartTrain) {
    constexpr int Book = 2106, Exp = 400; // Exp: the experience for two books
    // Of three books two are taken apart. The message about the removal tells what is left of the
    // stack, 3 - 2 = 1, and not how many went.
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
