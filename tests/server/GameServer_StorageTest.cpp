// What an account has beside its characters: a storage that all of them use, and gifts for coupons.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Interface.h"

#include <gtest/gtest.h>

// The tests move things between a character's bag and the storage of his account, and read the
// outcome from the server's answer or from what the next character is told on entering. Players
// are made without an account's name, so two of them in one test share an account and with it the
// storage. The first one's scope ends before the second one enters.
class AccountStorageTest : public testing::Test {
protected:
    // Puts things into the storage, or does something else with them. A slot has the kind, the count and the item's
    // unique number.
    static SP_STORAGE_TRADE_MANY Move(Wanderer& player, std::initializer_list<ItemStorageSlot> things,
                                      int way = StorageMove::PutsIn) {
        CP_STORAGE_TRADE_MANY request;
        request.iType = way;
        // Fills the slots from the front and leaves the others as they were made. The copy doesn't
        // check the length, so a list must not have more things than the request has slots.
        std::ranges::copy(things, request.itemStorageSlot.begin());
        player.Send(request);
        // Without an answer the caller gets a default one, so the tests can read its fields
        // directly.
        return player.Await<SP_STORAGE_TRADE_MANY>().value_or(SP_STORAGE_TRADE_MANY());
    }

    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
};

TEST_F(AccountStorageTest, TakesAllOrNothing) {
    constexpr int Places = 20; // how many different things it can keep
    constexpr int Part = 5;    // how many potions he puts in first
    Wanderer player(server);
    ASSERT_TRUE(player.Play("변학도"));
    EXPECT_EQ(player.Own.WherehoureCnt, Places);
    const uint64_t potions = player.HeldFromStart(Potion), worn = player.HeldFromStart(WoodenSword);
    // Neither one more than he has nor a negative count may be moved.
    for (const int count : {PotionsAtFirst + 1, -1})
        EXPECT_NE(Move(player, {{Potion, count, potions}}).iResult, SUCCESS);
    EXPECT_EQ(Move(player, {{Potion, Part, potions}}).stStorageInfo[0]._ui32Count, Part);
    // i32Count is what remains in the bag, not what was taken out of it.
    EXPECT_EQ(player.Await<SP_Item_Del>()->i32Count, PotionsAtFirst - Part);
    // The potions alone would be accepted, but the sword is refused and the whole request with it.
    // The next move asks for the same potions again and succeeds, which it couldn't if some of
    // them had already gone.
    EXPECT_NE(Move(player, {{Potion, PotionsAtFirst - Part, potions}, {WoodenSword, 1, worn}}).iResult, SUCCESS);
    const SP_STORAGE_TRADE_MANY rest = Move(player, {{Potion, PotionsAtFirst - Part, potions}});
    EXPECT_EQ(rest.iResult, SUCCESS);
    EXPECT_EQ(rest.stStorageInfo[0]._ui32Count, PotionsAtFirst);
}

TEST_F(AccountStorageTest, AnotherCharacterFindsWhatLiesThere) {
    uint64_t kept = 0;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("변학도"));
        kept = Move(player, {{Potion, PotionsAtFirst, player.HeldFromStart(Potion)}}).stStorageInfo[0].i64unique;
    }
    Wanderer other(server);
    ASSERT_TRUE(other.Play("이방"));
    // The potions keep the unique number they got in the storage, and the other character needs it
    // to take them out.
    EXPECT_EQ(other.Own.ItemWarehouseData[0].i64unique, kept);
    EXPECT_EQ(Move(other, {{Potion, PotionsAtFirst, kept}}, StorageMove::TakesOut).iResult, SUCCESS);
    const auto carried = other.Await<SP_Item>();
    // He began with as many potions of his own, and those from the storage join them in one stack.
    EXPECT_EQ(carried->item._ui32Count, 2 * PotionsAtFirst);
    EXPECT_EQ(carried->iType, ItemNews::Counted + ItemNews::ToKeep) << "or the client might take it apart";
}

TEST_F(AccountStorageTest, WhatHasExpiredVanishesFromItToo) {
    constexpr int RingOfAWeek = 1213;
    {
        Wanderer player(server);
        ASSERT_TRUE(player.Play("변학도"));
        player.Settle();
        player.Order(Wanderer::Item, RingOfAWeek);
        const auto given = player.Await<SP_Item>();
        ASSERT_TRUE(given);
        EXPECT_EQ(Move(player, {{RingOfAWeek, 1, given->item.i64unique}}).iResult, SUCCESS);
        // One day more than the ring's week, spent while it lies in the storage.
        player.SkipDays(8);
        player.Settle();
    }
    Wanderer other(server);
    ASSERT_TRUE(other.Play("이방"));
    // The ring was the only thing in there, so the first slot has to be empty again, which a
    // unique number of 0 shows.
    EXPECT_EQ(other.Own.ItemWarehouseData[0].i64unique, 0u);
}

// A used coupon has to be remembered beyond the server's life. Two servers therefore run one after
// the other on the same accounts folder, and the folder is declared first so that it outlives
// both.
TEST(GameServer, GivesForACouponOnce) {
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    constexpr const char* Code = "DALNAEWELCOMEALL"; // brings potions
    constexpr uint32_t Potions = 20;
    const auto use = [](Wanderer& player, const char* code) {
        CP_Coupon request;
        request.strCoupon = code;
        request.iType = 1; // clients always send this type
        player.Send(request);
        return player.Await<SP_Coupon>()->iResult;
    };
    {
        Server::StandIn server(options);
        Wanderer player(server), other(server, "test2");
        ASSERT_TRUE(player.Play("홍길동") && other.Play("임꺽정"));
        // The beginning of a valid code isn't enough. An unknown code and a used one are refused
        // with different results.
        EXPECT_EQ(use(player, "DALNAE"), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, ""), ENUM_ALL_ERROR_COUPON_VALIDITY_CHECK);
        EXPECT_EQ(use(player, Code), SUCCESS);
        EXPECT_EQ(use(player, Code), ENUM_ALL_ERROR_COUPON_USE_CHECK);
        EXPECT_EQ(use(other, Code), SUCCESS) << "once for each character";
    }
    // The first server is gone by now, so whatever this one knows about the coupon and the mail
    // comes from the saved accounts.
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(use(player, Code), ENUM_ALL_ERROR_COUPON_USE_CHECK);
    player.Send(CP_Mail_List());
    // The gift comes by mail and not straight into the bag. Its first attachment has the type,
    // then the kind of item in m_dwVar1 and the count in m_dwVar2.
    const Mail mail = player.Await<SP_Mail_List>()->m_MailList[0];
    EXPECT_EQ(mail.m_byType[0], ToInt(enum_CoinType::Item));
    EXPECT_EQ(mail.m_dwVar1[0], Potion);
    EXPECT_EQ(mail.m_dwVar2[0], Potions);
    EXPECT_EQ(player.TakeMail(mail.m_MailUnique), SUCCESS);
}
