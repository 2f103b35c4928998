// With a ticket a player gets back what he has thrown away, as it was. From then on only he can own it.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/OlderWindows.h"
#include "server/social/Letter.h"

// A player with two tickets for getting things back.
class ReturnsTest : public PlayerTest {
protected:
    void SetUp() override {
        player.Order(Wanderer::Money, 100'000);
        player.Give(KnownItem::ReturnTicket, 2);
    }
    // The first item on a page of the window that lists lost things, or on one of its tabs.
    ItemInfo FirstLost(const CP_RestoreEvent_Process& list = {.m_iRequestPageNum = 1}) {
        player.Send(list);
        return player.Await<SP_RestoreEvent_List>()->ItemLiveData[0];
    }
    int BringBack(uint64_t thing) {
        CP_RestoreEvent_Process request;
        request.m_iType = CP_RestoreEvent_Process::BringBack;
        request.m_iRequestPageNum = KnownItem::ReturnTicket;
        request.u64ItemUnique = thing;
        player.Send(request);
        return int{player.Await<SP_RestoreEvent_Process>()->m_iResult};
    }
    // An item of that kind that was thrown away and has come back by mail.
    ItemInfo_New Returned(int item) {
        const uint64_t thing = player.Give(item);
        player.ThrowAway(thing);
        EXPECT_EQ(BringBack(thing), SUCCESS);
        EXPECT_EQ(player.TakeAllMail(), SUCCESS);
        player.Settle();
        ItemInfo_New found;
        for (const SP_Item& news : player.All<SP_Item>())
            if (news.item.iIndex == item) found = news.item;
        return found;
    }
};

TEST_F(ReturnsTest, BringThingsBackAsTheyWere) {
    const uint64_t sword = player.Give(BetterSword);
    EXPECT_EQ(FirstLost().index, 0);
    CP_ItemEnchant enhance;
    enhance.u64ItemUnique_Target = sword;
    enhance.u64ItemUnique_Material = player.Give(KnownItem::EnhancingStone, 10);
    player.Send(enhance);
    ASSERT_EQ(int{player.Await<SP_ItemEnchant>()->iDetail}, 1);
    player.ThrowAway(sword);
    ASSERT_EQ(FirstLost().index, BetterSword);
    EXPECT_EQ(FirstLost().reinforcement, 1);
    EXPECT_EQ(BringBack(sword), SUCCESS);
    EXPECT_EQ(FirstLost().index, 0) << "only once";
    ASSERT_EQ(player.TakeAllMail(), SUCCESS);
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Item>(), [&](const SP_Item& item) {
        return item.item.iIndex == BetterSword && ItemDetail::Step.In(item.item.dwDetailTwo) == 1;
    }));
}

TEST(Letter, ShowsTheWorkDoneOnAThing) {
    Server::OwnedItem thing{.Unique = 5, .Index = BetterSword};
    thing.RingWork = {.Number = 7, .Strength = 3};
    thing.SetEmblem(0, {.Option = 2, .Shape = 1, .Rank = 4});
    thing.SetEmblem(3, {.Option = 6, .Shape = 1, .Rank = 4});
    Server::Letter letter;
    letter.Gifts.Add(Server::Gift::OwnThing(thing));
    const Mail mail = letter.MailRecord();
    const auto work = static_cast<uint32_t>(MailedDetail::WorkOfRing.In(mail._ui32Identify2[0]));
    EXPECT_EQ(ItemDetail::RingWork.In(work), 7);
    EXPECT_EQ(ItemDetail::StepOfRingWork.In(work), 3);
    EXPECT_EQ(ItemDetail::EmblemOption.In(mail._ui32EmblemData1[0]), 2);
    EXPECT_EQ(ItemDetail::EmblemOption.In(mail._ui32EmblemData2[0] >> ItemDetail::BitsOfEmblem), 6);
}

TEST_F(ReturnsTest, WaitForRoomWhileCoinsOfOtherLettersCome) {
    const uint64_t sword = player.Give(BetterSword);
    player.ThrowAway(sword);
    ASSERT_EQ(BringBack(sword), SUCCESS);
    player.FillBag();
    player.Send(CP_Mail_List());
    ASSERT_EQ(player.Await<SP_Mail_List>()->m_MailList[0].m_dwVar1[0], uint32_t{BetterSword}) << "before the coins";
    const int64_t before = player.KnownCoins();
    EXPECT_EQ(player.TakeAllMail(), ENUM_ALL_ERROR_MAIL_INVENTORY);
    EXPECT_GT(player.KnownCoins(), before);
    player.Send(CP_Mail_List());
    const auto left = player.Await<SP_Mail_List>();
    EXPECT_EQ(left->m_MailList[0].m_dwVar1[0], uint32_t{BetterSword});
    EXPECT_EQ(left->m_MailList[1].m_MailUnique, 0u);
}

TEST_F(ReturnsTest, AreListedByTheirKinds) {
    constexpr int Needle = 1051;
    player.ThrowAway(player.Give(Needle));
    for (const auto& [kind, found] : {std::pair<uint16_t, int>(ReturnKind::Needle, Needle), {ReturnKind::Bow, 0}}) {
        CP_RestoreEvent_Process list{.m_iRequestPageNum = 1};
        list.m_wCategorie_1 = static_cast<uint16_t>(RestoreMainTab::Weapon);
        list.m_wCategorie_2 = kind;
        EXPECT_EQ(FirstLost(list).index, found) << kind;
    }
}

TEST_F(ReturnsTest, CanNeitherBeSoldNorEnteredInBooks) {
    const ItemInfo_New sword = Returned(BetterSword);
    EXPECT_NE(sword._i32BoundType, 0);
    EXPECT_EQ(player.Sell(sword.i64unique, 1, 100), ENUM_ALL_ERROR_TRADE_REG_ITEM_NOT_TRAD);
    ASSERT_TRUE(player.EnterAllInBook());
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>()) EXPECT_NE(gone.u64ItemUnique, sword.i64unique);
}

// What is made of a bound thing is bound, too. Such a thing counts for half of what the jar makes, but doesn't change
// the price of another look.
TEST_F(ReturnsTest, BindWhatTheJarMakesOfThem) {
    constexpr int Look = 1000;            // the price of another look, in coins
    constexpr int Swords = 5, Better = 3; // the jar takes so many swords, of which so many are better ones
    CP_ALCHEMY_ITEM jar;
    jar.i64ItemUnique[0] = Returned(BetterSword).i64unique;
    jar.i64UseItemUnique = player.Give(KnownItem::JarLid);
    for (int i = 1; i < Swords; ++i) jar.i64ItemUnique[i] = player.Give(i < Better ? BetterSword : Sword);
    const auto order = [&](int action) {
        jar.i32RequestType = action;
        player.Send(jar);
    };
    order(JarAction::Close);
    ASSERT_EQ(player.Await<SP_ALCHEMY_ITEM_LIST>()->i32Result, SUCCESS);
    player.Settle();
    const int64_t before = player.KnownCoins();
    order(JarAction::Shake);
    ASSERT_EQ(player.Await<SP_ALCHEMY_ITEM_LIST>()->i32Result, SUCCESS);
    EXPECT_EQ(before - player.KnownCoins(), Look);
    order(JarAction::Run);
    const auto made = player.Await<SP_ALCHEMY_ITEM>();
    ASSERT_EQ(made->i32Result, SUCCESS);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, made->i32ItemIndex);
    EXPECT_NE(player.All<SP_Item>().Last().item._i32BoundType, 0);
}
