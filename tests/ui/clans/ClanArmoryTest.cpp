// The clan's armories: opening them, giving to them, and what they bring.
#include "ui/clans/ClanFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TableReader.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "ui/clans/Armories.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/ListItem_GuildArmory.h"
#include "ui/hud/dialogs/GuildArmoryPanels.h"
#include "ui/inventory/BasicItemList.h"
#include "ui/inventory/GuildArmoryAddConfirm.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"

namespace {
// Puts the player into his own clan and gives him a table of two small armories, so that the
// numbers in the tests can be worked out by hand. A test opens the page, tells it what state the
// armories have, and compares what is shown or sent.
class ClanArmoryTest : public ClanFixture {
protected:
    void SetUp() override {
        ClanFixture::SetUp();
        ReadTables({"GuildArmoryPoint"});
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        BeIn(OwnClan, Rank::Member);
        me->_Job = JOB_TYPE::SWORDMAN;
        Levels(0, 0);
    }
    // Two armories of eleven levels each, with the times at which they end; 0: never. A level takes 100 points, and
    // gives 5 of one stat.
    static void Levels(int64_t endOfFirst, int64_t endOfSecond) {
        constexpr int Last = 10;
        TextData_GuildArmory& table = TextDataHolder::GetTextData_GuildArmory();
        // Tests call this again with other ends, so the rows of the last call have to go first.
        // Otherwise old and new levels would pile up in the same groups.
        table = {};
        for (const auto& [armory, end, stat] : {std::tuple(0, endOfFirst, FirstStat), {1, endOfSecond, SecondStat}}) {
            for (int level = 0; level <= Last; ++level) {
                auto* row = NewRow<_TextData_GuildArmory>();
                // The number runs on over both armories: 1 to 11 for the first and 12 to 22 for
                // the second.
                row->iGuildArmoryIndex = table.m_dicTextData_GuildArmory.Count() + 1;
                row->iGuildArmoryGroupIndex = armory;
                row->iGuildArmoryStep = level;
                row->iGuildArmoryCostValue = Price;
                // The first and the last level ask for no points, so progress at level 10 can't be
                // a share of them. Levels 1 to 9 take 100 each.
                row->iGuildArmoryAPGap = level == 0 || level == Last ? 0 : 100;
                row->iGuildArmoryRewardStat1 = stat;
                // The value is the whole bonus at a level and not a step: level 2 gives 10, and
                // level 10 gives 50.
                row->iGuildArmoryRewardStatValue1 = 5 * level;
                row->iGuildArmoryEndTimeStamp = static_cast<int>(end);
                table.m_dicTextData_GuildArmory.Add(row->iGuildArmoryIndex, row);
                table.m_dicGuildArmoryMapping.Ensure(armory).Add(row);
            }
        }
    }
    static constexpr int Price = 500;                    // coins of the clan, for opening an armory
    static constexpr int FirstStat = 1, SecondStat = 61; // the stats that the two armories raise
    static constexpr stGuildArmory Closed{};
    // The points count from the beginning and not from the current level: 250 at level 3 are 200
    // for levels 1 and 2, and 50 for this one.
    static stGuildArmory Opened(int level, uint32_t points) {
        return {._i32State = stGuildArmory::Opened, ._i32Level = level, ._ui32Point = points};
    }
    // Sets the rank before the window opens, goes to the armories' tab and waits, so requests made
    // on the way have ended when it returns. A test can call it a second time to go on with
    // another rank.
    GuildArmoryCon& OpenArmories(Rank rank) {
        BeIn(OwnClan, rank);
        manager->UIOpen(enum_UICon::UICon_Munpa);
        App::RunFrames(5);
        UICon_Munpa::Window().ClickMainTab(UICon_Munpa::Armories);
        Settle();
        return *UICon_Munpa::Window().GuildArmoryCon;
    }
    void Settle() { // lets half a second pass, and ends all requests
        App::RunFrames(10, 0.05);
        Requests::EndAll(RequestEnd::Answered);
    }
    // Fills the list from its beginning, and the places after the given ones keep their default
    // values.
    static SP_GUILD_ARMORY Told(std::initializer_list<stGuildArmory> armories) {
        SP_GUILD_ARMORY answer;
        std::ranges::copy(armories, answer._stAmoryList.begin());
        return answer;
    }
    // Hands the answer straight to its handler and then waits. Tests that need another type of
    // answer, or in which no time may pass, use Told() instead.
    void Tell(std::initializer_list<stGuildArmory> armories) {
        Game().networkProcess->ReceiveGuildArmory(Told(armories));
        Settle();
    }
    // The armories that requests since the last call name. type: CP_GUILD_ARMORY::Open or Tell
    List<uint32_t> ArmoriesAskedFor(uint32_t type) {
        List<uint32_t> armories;
        for (const CP_GUILD_ARMORY& request : SentAmongOthers<CP_GUILD_ARMORY>())
            if (request._ui32Type == type) armories.Add(request._ui32ArmoryIndex);
        return armories;
    }
};
} // namespace

TEST_F(ClanArmoryTest, MastersOpenThemOneAfterTheOther) {
    GuildArmoryCon& page = OpenArmories(Rank::Member);
    Tell({Closed, Closed});
    const auto first = page.ListItem_GuildArmorys[0], second = page.ListItem_GuildArmorys[1];
    EXPECT_TRUE(IsShown(second));
    EXPECT_FALSE(IsShown(page.ListItem_GuildArmorys[2])) << "the table has two";
    // A member can see the row but not press its button, as opening is for a higher rank.
    EXPECT_FALSE(first->Button_GuildArmory_RockOpen->Interactable());

    OpenArmories(Rank::Master);
    second->OnClickGuildArmoryRockOpenButton();
    EXPECT_FALSE(IsShown(page.Obj_GuildArmory_Open)) << "the one before it is closed";
    SP_GUILD_ARMORY opened = Told({Opened(1, 0), Closed});
    // The answer to an opening differs from a plain report by its type, which Tell() would leave
    // at its default.
    opened._ui32Type = CP_GUILD_ARMORY::Open;
    Arrives(opened);
    Settle();
    EXPECT_FALSE(IsShown(first->Obj_GuildArmory_Rock));
    second->OnClickGuildArmoryRockOpenButton();
    EXPECT_TRUE(IsShown(page.Obj_GuildArmory_Open));
}

TEST_F(ClanArmoryTest, OpeningOneTakesCoinsThatTheClanHasNow) {
    const auto opened = [this] { return ArmoriesAskedFor(CP_GUILD_ARMORY::Open); };
    GuildArmoryCon& page = OpenArmories(Rank::Master);
    Tell({Closed, Closed});
    const auto first = page.ListItem_GuildArmorys[0];
    Sent().Clear();
    ASSERT_TRUE(Tap(&first->Button_GuildArmory_RockOpen->Object()));
    // The clan has no coins yet, so the amount is red, and confirming sends nothing and leaves the
    // panel open.
    EXPECT_EQ(page.Text_GuildArmoryOpen_MyCoin->GetColor(), Color::Red);
    page.OnGuildArmoryOpenConfirmButtonClick();
    EXPECT_TRUE(opened().Empty()) << "the clan can't pay";
    EXPECT_TRUE(IsShown(page.Obj_GuildArmory_Open));

    SP_Munpa_Info clan = Information(Rank::Master, true);
    clan.uMunpaCoin = Price;
    // The panel is still open and has to follow the clan's new sum without being opened again. The
    // 500 coins are just enough.
    Arrives(clan);
    EXPECT_NE(page.Text_GuildArmoryOpen_MyCoin->GetColor(), Color::Red) << "a member has given some meanwhile";
    Game().munpa_Coin = 0; // the clan has paid for something else since then
    // The panel is opened anew with an empty purse, so it must not go by the sum that it showed
    // before.
    first->OnClickGuildArmoryRockOpenButton();
    page.OnGuildArmoryOpenConfirmButtonClick();
    EXPECT_TRUE(opened().Empty());
    Game().munpa_Coin = Price;
    first->OnClickGuildArmoryRockOpenButton();
    page.OnGuildArmoryOpenConfirmButtonClick();
    // Exactly the price is enough, and one request goes out. It counts the armories from 0.
    EXPECT_EQ(opened(), List<uint32_t>{0});
    EXPECT_FALSE(IsShown(page.Obj_GuildArmory_Open));
}

TEST_F(ClanArmoryTest, ARowTellsHowFarItIs) {
    const auto now = static_cast<int64_t>(Clock::UtcSeconds());
    struct Case {
        stGuildArmory State;
        int64_t End;
        const char* Percent;
        bool IsClosed, HasEnded;
    };
    // The points of earlier levels are taken off first: 250 - 200 = 50 of 100 is 50%. The last
    // level needs no points and shows 0.00% whatever was given. An end equal to the present second
    // is over already, and an armory whose time is over shows that lock even if it was never
    // opened.
    for (const Case& one : {Case{Closed, 0, "0.00%", true, false},
                            {Opened(1, 25), 0, "25.00%", false, false},
                            {Opened(3, 250), now + 60, "50.00%", false, false}, // the levels before took 200 points
                            {Opened(10, 5000), 0, "0.00%", false, false},
                            {Opened(1, 0), now, "0.00%", false, true},
                            {Closed, now, "0.00%", false, true}}) {
        SCOPED_TRACE(fmt::format("{} {} {}", one.State._i32Level, one.State._ui32Point, one.End));
        Levels(one.End, 0);
        // Forgets what the case before has told, so that the page starts without a state.
        Game()._GuildArmoryList = nullptr;
        GuildArmoryCon& page = OpenArmories(Rank::Member);
        Tell({one.State});
        // Has the rows filled from the new state before they are read.
        page.SetGuildArmoryTabArmoryTab();
        const ListItem_GuildArmory& row = *page.ListItem_GuildArmorys[0];
        EXPECT_EQ(row.Text_GuildArmory_Exe_Percent->GetText(), one.Percent);
        EXPECT_EQ(IsShown(row.Obj_GuildArmory_Rock), one.IsClosed);
        EXPECT_EQ(IsShown(row.Obj_GuildArmory_EventTimeEndRock), one.HasEnded);
        EXPECT_EQ(row.Text_GuildArmory_Time->GetText().empty(), one.End == 0);
    }
    // When it's half past three in the afternoon in Greenwich, the next day has begun in Korea. Some ends are given in
    // milliseconds.
    for (const int64_t end : {1'709'652'600LL, 1'709'652'600'000LL})
        EXPECT_EQ(ListItem_GuildArmory::GetGuildArmoryExpireDateStringKst(end), "2024년 03월 06일까지");
}

TEST_F(ClanArmoryTest, WhatAllOfThemGiveAddsUp) {
    const auto now = static_cast<int64_t>(Clock::UtcSeconds());
    constexpr int Each = 0, AllTogether = 1; // tabs
    GuildArmoryCon& page = OpenArmories(Rank::Member);
    // Nothing has been told yet, so there is nothing to add up, and a text says so.
    page.ClickSubTab(AllTogether);
    EXPECT_EQ(page.Text_GuildArmoryStat->GetText(), GameMain::GetTranslationFile("UI.Tap.Buff.None"));
    Tell({Opened(2, 0), Opened(99, 0)});
    EXPECT_TRUE(IsShown(page.Obj_GuildArmoryStat));
    EXPECT_EQ(Armories::SumUp().Get(FirstStat), 10);
    EXPECT_EQ(Armories::SumUp().Get(SecondStat), 50) << "a level beyond the table is its last one";
    // The sums are worked out from the table at each call, so the new end counts without another
    // message from the server.
    Levels(0, now - 1);
    EXPECT_EQ(Armories::SumUp().Count(), 1) << "the second one's time is over";
    page.ClickSubTab(Each);
    EXPECT_FALSE(IsShown(page.Obj_GuildArmoryStat));
}

TEST_F(ClanArmoryTest, ARowOpensWhatItGivesAndWhatItWasGiven) {
    GuildArmoryCon& page = OpenArmories(Rank::Member);
    Tell({Opened(2, 0), Closed});
    ASSERT_TRUE(Tap(&page.ListItem_GuildArmorys[0]->Button_GuildArmory_Benefit->Object()));
    EXPECT_TRUE(IsShown(page.Obj_GuildArmoryBenefit_Open));
    page.Obj_GuildArmoryBenefit_Open->Close();
    ASSERT_TRUE(Tap(&page.ListItem_GuildArmorys[0]->Button_GuildArmory_Contribution->Object()));
    EXPECT_TRUE(IsShown(page.Obj_GuildArmoryContribution_Open));
}

TEST_F(ClanArmoryTest, TheyAreAskedForEachSecondWhileTheyAreSeen) {
    OpenArmories(Rank::Member);
    Tell({Opened(2, 0), Closed});
    // Takes the requests out as it reads them, so the second check sees only those sent after the
    // first.
    const auto isAsked = [this] { return !ArmoriesAskedFor(CP_GUILD_ARMORY::Tell).Empty(); };
    Sent().Clear();
    // Three times half a second is longer than the second between two requests.
    for (int i = 0; i < 3; ++i) Settle();
    EXPECT_TRUE(isAsked());
    // The window stays open on another tab, and the asking has to stop although the window is
    // still there.
    UICon_Munpa::Window().ClickMainTab(UICon_Munpa::Missions);
    for (int i = 0; i < 3; ++i) Settle();
    EXPECT_FALSE(isAsked());
}

// --- Giving

namespace {
// Begins where gifts can be chosen: the first armory is open with 20 points, its panel and the bag
// are shown, and the player has three equal swords. His 7,000 coins pay for two of them, 6,000,
// but not for three.
class ArmoryGiftsTest : public ClanArmoryTest {
protected:
    // Three swords of the third rank. Each gives 45 points and takes 3,000 coins.
    static constexpr uint64_t FirstSword = 51, SecondSword = 52, ThirdSword = 53;
    void SetUp() override {
        ClanArmoryTest::SetUp();
        for (uint64_t unique : {FirstSword, SecondSword, ThirdSword}) {
            auto item = std::make_shared<ItemLiveData_New>();
            item->unique = unique;
            item->index = BetterSword;
            item->qtx = 1;
            Game().inventoryItems_New.Add(unique, item);
        }
        Game().money = 7000;
        page = &OpenArmories(Rank::Member);
        Tell({Opened(1, 20), Closed});
        ASSERT_TRUE(Tap(&Row().Button_GuildArmoryAddItem->Object()));
        // The button is locked after a press and comes back within the two seconds below, so that
        // quick presses don't repeat the opening.
        EXPECT_FALSE(Row().Button_GuildArmoryAddItem->Interactable());
        for (int i = 0; i < 4; ++i) Settle();
        EXPECT_TRUE(Row().Button_GuildArmoryAddItem->Interactable());
        bag = manager->Find<UICon_Inven>(enum_UICon::UICon_Inven);
        ASSERT_TRUE(bag && bag->bIsGuildArmoryOpen);
        ASSERT_TRUE(IsShown(page->Obj_GuildArmroryAddInven_UI));
    }
    ListItem_GuildArmory& Row() const { return *page->ListItem_GuildArmorys[0]; }
    // Chooses a gift, or takes it back. Returns how far all chosen gifts bring the armory, and what they cost.
    std::string Press(uint64_t unique) {
        // The same tap chooses a thing and takes it back, so the result depends on the presses
        // before.
        BulkWindow()->Tap(Game().inventoryItems_New[unique]);
        return page->Text_GuildArmory_After_Exe_Percent->GetText() + " " +
               page->Text_GuildArmory_CoinCostTotal->GetText();
    }
    GuildArmoryCon* page = nullptr;
    Ref<UICon_Inven> bag;
};
} // namespace

TEST_F(ArmoryGiftsTest, EachChosenThingTellsWhatItAddsAndCosts) {
    EXPECT_EQ(page->Text_GuildArmory_After_Exe_Percent->GetText(), "20.00%");
    EXPECT_EQ(Press(FirstSword), "65.00% 3,000");
    // 20 + 45 + 45 = 110 of 100 points. The text stops at 100%, while the logical percentage keeps
    // the rest, and the cost goes on rising.
    EXPECT_EQ(Press(SecondSword), "100.00% 6,000");
    EXPECT_FLOAT_EQ(page->fGuildArmoryLogicalPercent(), 110);
    EXPECT_EQ(Press(ThirdSword), "100.00% 9,000");
    // The third sword can be chosen though 9,000 coins are more than the 7,000 he has. The colour
    // is what warns him.
    EXPECT_EQ(page->Text_GuildArmory_CoinCostTotal->GetColor(), Color::Red);
    EXPECT_EQ(Press(ThirdSword), "100.00% 6,000");
    EXPECT_EQ(Press(SecondSword), "65.00% 3,000");
    // The slider moves to its value over time, so a second passes before it is compared.
    Settle();
    Settle();
    EXPECT_NEAR(page->Slider_GuildArmory_Exe->NormalizedValue(), 0.65f, 0.001f);

    // The choice stays when the state changes under it: 40 points of the armory and 45 of the
    // chosen sword make 85.
    Tell({Opened(1, 40), Closed}); // another member has given something meanwhile
    EXPECT_EQ(page->Text_GuildArmory_Before_Exe_Percent->GetText(), "40.00%");
    EXPECT_EQ(page->Text_GuildArmory_After_Exe_Percent->GetText(), "85.00%");
}

TEST_F(ArmoryGiftsTest, AGiftThatComesWhileThePanelOpensCounts) {
    page->GuildArmoryAddInvenBGUI_Close();
    // Starts the opening again and lets no time pass, so the report arrives in the middle of it.
    // The old 20% must not be written over the new value.
    page->CoGuildArmoryAddInvenBGUI_Open();
    Tell({Opened(1, 40), Closed});
    EXPECT_EQ(page->Text_GuildArmory_Before_Exe_Percent->GetText(), "40.00%");
}

TEST_F(ArmoryGiftsTest, AWholeRankIsChosenWithOnePress) {
    const Ref<UICon_Confirm_TradeList> bulk =
        UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::GuildArmory);
    ASSERT_TRUE(bulk);
    // The mark lies two levels below the part that takes the press. The result is the number of
    // things chosen afterwards.
    const auto pressRank = [&] { // presses the box for things of the third rank
        EXPECT_TRUE(Tap(bulk->RankCheck[2]->Parent()->Parent()));
        return bulk->itemList->CurCount.Count();
    };
    const auto pressEquipment = [&] { EXPECT_TRUE(Tap(bulk->TypeCheck[0]->Parent()->Parent())); };
    EXPECT_EQ(pressRank(), 0) << "no kind is ticked";
    EXPECT_EQ(pressRank(), 0);
    pressEquipment();
    EXPECT_EQ(pressRank(), 3);
    // All three were chosen, so this press takes one away, and the cost falls from 9,000 to 6,000.
    EXPECT_EQ(Press(SecondSword), "100.00% 6,000");
    pressEquipment(); // a single one has taken the ticks away
    // The press adds the missing sword to the two that are still chosen, without counting those
    // twice.
    EXPECT_EQ(pressRank(), 3) << "also after a single one was pressed";
    // Pressed again, the same box takes its things back.
    EXPECT_EQ(pressRank(), 0);
}

TEST_F(ArmoryGiftsTest, GiftsAreSentIfThePlayerCanPayForThem) {
    const Ref<UICon_Confirm_TradeList> bulk =
        UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::GuildArmory);
    ASSERT_TRUE(bulk);
    Press(FirstSword);
    // Puts the question for one sword with the given coins, confirms it, and returns the gifts
    // that this press sent.
    const auto give = [&](int coins) {
        Game().money = coins;
        bag->GuildArmoryConfirm(true, {{Game().inventoryItems_New[FirstSword], 1}});
        Sent().Clear();
        bulk->Obj_GuildArmoryAddConfirmUI->ClickGuildArmoryAddConfirm();
        return SentAmongOthers<CP_GUILD_ARMORY_REGIST>();
    };
    // One sword takes 3,000 coins: one coin less sends nothing, and the exact sum is enough. The
    // refused try must leave the window open for the second.
    EXPECT_TRUE(give(2999).Empty());
    const auto gifts = give(3000);
    ASSERT_EQ(gifts.Count(), 1);
    EXPECT_EQ(uint32_t{gifts[0]._ui32ArmoryIndex}, 0u);
    EXPECT_EQ(uint64_t{gifts[0]._ui64RegistList[0]}, FirstSword);
    EXPECT_FALSE(IsShown(bulk));
}

TEST_F(ArmoryGiftsTest, WhoDeclinesInTimeKeepsHisThings) {
    const Ref<UICon_Confirm_TradeList> bulk =
        UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::GuildArmory);
    ASSERT_TRUE(bulk);
    Press(FirstSword);
    bag->GuildArmoryConfirm(true, {{Game().inventoryItems_New[FirstSword], 1}});
    // This doesn't go through Tell(), which would let time pass and end requests between the
    // question and the player's answer.
    Game().networkProcess->ReceiveGuildArmory(Told({Opened(1, 40), Closed})); // somebody else gives something
    Sent().Clear();
    // In the test above, this press sends the gift at once. Here the armory has changed since the
    // question was put, so the gift isn't sent yet, and the cancel that follows can still stop it.
    bulk->Obj_GuildArmoryAddConfirmUI->ClickGuildArmoryAddConfirm();
    bulk->Obj_GuildArmoryAddConfirmUI->ClickGuildArmoryAddCancel(); // he sees that it isn't needed any more
    // Waits a second and a half, in which a gift that was merely delayed would go out.
    for (int i = 0; i < 3; ++i) Settle();
    EXPECT_TRUE(SentAmongOthers<CP_GUILD_ARMORY_REGIST>().Empty());
}

TEST_F(ArmoryGiftsTest, AFullArmoryTakesNoMore) {
    // Level 10 is the last one. The report comes while the gifts' panel and the bag are open, and
    // both have to close.
    Tell({Opened(10, 900), Closed});
    EXPECT_FALSE(IsShown(page->Obj_GuildArmroryAddInven_UI));
    EXPECT_FALSE(IsShown(bag));
    // Calls the handler directly, so the refusal has to come from there and can't be owed to a
    // locked button.
    Row().OnClickGuildArmoryAddItemButton();
    Settle();
    EXPECT_FALSE(IsShown(bag));
}
