// News of what clans have in their castles: dungeons, armories and taxes.
#include "handlers/CastlesTest.h"

#include "protocol/Clans.h"
#include "protocol/enums/ClanActions.h"
#include "tables/TextData_Define.h"
#include "tables/clans/ClanRaids.h"
#include "tables/clans/TextData_GuildArmory.h"
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

namespace {
// There are two dungeons.
class CastleDungeonNewsTest : public CastlesTest {
protected:
    static constexpr int First = 1, Second = 2, Unknown = 9, Openings = 3;
    static constexpr uint32_t Length = 60;

    void SetUp() override {
        CastlesTest::SetUp();
        TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo = {{First, {}}, {Second, {}}};
    }
    // Each dungeon is told with the same three openings and the same length, so only its number
    // tells the news apart. The length is a duration in seconds.
    void Tell(int dungeon) {
        SP_MUNPA_CASTLE_RAID_DUNGEON_INFO info;
        info.i32DungeonIndex = dungeon;
        info._i32OpenCount = Openings;
        info._ui32DungeonTimeSec = Length;
        process->ReceiveCastleDungeonInfo(info);
    }
};

// The third armory has four levels, of which each wants a hundred points more.
class ArmoryNewsTest : public CastlesTest {
protected:
    static constexpr int Armory = 2, Unknown = 9;
    static constexpr uint32_t End = 77;

    // The rows are entered by pointer and in the order of the levels, with gaps of 0, 100, 200 and
    // 300. The array is a member so that these pointers hold during the whole test.
    void SetUp() override {
        CastlesTest::SetUp();
        List<_TextData_GuildArmory*> rows;
        for (int i = 0; i < 4; ++i) {
            levels[i].iGuildArmoryAPGap = 100 * i;
            rows.Add(&levels[i]);
        }
        TextDataHolder::GetTextData_GuildArmory().m_dicGuildArmoryMapping.Set(Armory, rows);
    }
    // The place in the list is the number of the armory, counted from 0, which makes 2 the third
    // one. The other places keep their defaults.
    void Tell(int level, uint32_t points) {
        SP_GUILD_ARMORY news;
        news._stAmoryList[Armory] = {1, level, points, End};
        process->ReceiveGuildArmory(news);
    }
    static const stGuildArmory& Known() { return (*Game()._GuildArmoryList)[Armory]; }

    _TextData_GuildArmory levels[4];
};

using TaxesTest = CastlesTest;
} // namespace

TEST_F(CastleDungeonNewsTest, DungeonsAreAskedForOneByOne) {
    Tell(First);
    // The answer for one dungeon triggers the request for the next one in the table. A test that
    // wants both dungeons known has to tell of both itself, since nobody answers here.
    EXPECT_EQ(Sent<CP_MUNPA_CASTLE_RAID_DUNGEON_INFO>().i32DungeonIndex, Second);
    Tell(Second);
    EXPECT_TRUE(Sent().Empty()) << "that was the last one";
}

TEST_F(CastleDungeonNewsTest, AnOpenedOneCanBeOpenedLessOften) {
    Tell(First);
    Tell(Second);
    SP_MUNPA_CASTLE_RAID_DUNGEON_START opened;
    // Opening the first dungeon takes one from its count, 3 to 2, and its end becomes the present
    // moment plus 60 seconds. The unknown one must not slip into the dictionary, which the check
    // of the keys shows.
    for (const int dungeon : {First, Unknown}) {
        opened.i32DungeonIndex = dungeon;
        process->ReceiveCastleDungeonStart(opened);
    }
    const auto& dungeons = Game().Dic_CastleDungeonTime;
    EXPECT_EQ(dungeons.Keys(), (List<int>{First, Second}));
    EXPECT_EQ(dungeons[First]->iDungeon_OpenCount, Openings - 1);
    EXPECT_EQ(dungeons[First]->uDungeonTime, Now() + Length);
}

TEST_F(ArmoryNewsTest, PointsCountFromTheLastLevel) {
    const struct {
        int Level;
        // The server sends the points of all levels together. On level 3 the gaps 0 + 100 + 200 =
        // 300 are taken off, so 450 shows as 150. With 200 the difference would be negative, which
        // an unsigned number can't hold, so 0 is shown. Level 9 lies beyond the four rows and must
        // do no harm.
        uint32_t Sent, Shown;
    } cases[]{{1, 500, 500}, {3, 450, 150}, {3, 200, 0}, {Unknown, 0, 0}};
    for (const auto& [level, sent, shown] : cases) {
        Tell(level, sent);
        EXPECT_EQ(Known()._ui32Point, shown) << sent << " on level " << level;
        EXPECT_EQ(Known()._dwEndTimestamp, End);
    }
}

TEST_F(ArmoryNewsTest, WhatCouldNotBeOpenedStaysAsItIs) {
    Tell(3, 450);
    SP_GUILD_ARMORY opened;
    opened._ui32Type = CP_GUILD_ARMORY::Open;
    // Two kinds of news must change nothing: one of an armory that doesn't exist, and one that
    // carries a refusal. The second also claims level 4, so a handler that ignored the result
    // would be noticed.
    opened._ui32ArmoryIndex = Unknown;
    process->ReceiveGuildArmory(opened);
    opened._ui32ArmoryIndex = Armory;
    opened._ui32Result = ClanRefusal::NotEnoughGoods;
    opened._stAmoryList[Armory]._i32Level = 4;
    process->ReceiveGuildArmory(opened);
    EXPECT_EQ(Known()._i32Level, 3);
}

TEST_F(ArmoryNewsTest, ARequestHoldsTwoHundredGifts) {
    constexpr uint64_t Gift = 5;
    Sent().Clear();
    // One gift more than the packet has room for is passed. The last place, 199, must be filled,
    // and the gift after it has to be left out rather than written past the end.
    Game().networkMain->SendGuildArmoryRegist(Armory, std::vector(201, Gift));
    const auto sent = Sent<CP_GUILD_ARMORY_REGIST>();
    EXPECT_EQ(sent._ui32ArmoryIndex, uint32_t{Armory});
    EXPECT_EQ(sent._ui64RegistList[199], Gift);
}

TEST_F(TaxesTest, RatesArePackedIntoOneNumber) {
    constexpr int TooMuch = 0xFF, Most = 31;
    SP_Tax rates;
    // Each rate has its own bits in the number. 255 is too large for its part, where 31 is the
    // most that five bits hold. The three other rates show that the excess doesn't spill into
    // them.
    rates.uiTax = SP_Tax::Trade.Of(1) | SP_Tax::Region.Of(2) | SP_Tax::Training.Of(3) | SP_Tax::WorldTrade.Of(TooMuch);
    process->ReceiveTax(rates);
    EXPECT_EQ(Game().itax_Local, 1);
    EXPECT_EQ(Game().itax_NpcShop, 2);
    EXPECT_EQ(Game().itax_Tranning, 3);
    EXPECT_EQ(Game().itax_WorldExchange, Most);
}

TEST_F(TaxesTest, WithoutSiegesTheyAreToldWithTheDayOfTheFirst) {
    auto& defines = TextDataHolder::GetTextData_Define().m_dicTextData_Define;
    defines.Set("CastleOnOff", "0");
    SP_Castle_Tax_UI taxes;
    // This is more than a signed 32-bit number can hold. The dialog is expected to stop at the
    // largest one, 2,147,483,647, instead of wrapping around to another amount.
    taxes._i32UsableGoldTax = 5'000'000'000;
    // A start of 0 means that no day is set, so a text says that sieges are being prepared. A
    // start that has passed counts as day 0 and gives no negative number of days.
    const std::pair<uint32_t, std::string> cases[]{{0, "공성전 준비 중"}, {Now() - 5, "D-0"}};
    for (const auto& [start, text] : cases) {
        defines.Set("CastleDday", std::to_string(start));
        process->ReceiveCastleTaxUI(taxes);
        App::RunFrames(5);
        const auto dialog = manager->Find<UICon_ConfirmWin_Reward>(enum_UICon::UICon_Confirm_Reward);
        // The test has to stop here when there is no dialog, because the next lines dereference
        // it.
        ASSERT_TRUE(dialog);
        EXPECT_EQ(dialog->Text_ConfirmTitle->GetText(), text);
        EXPECT_EQ(dialog->Text_OccupyRewardCoin->GetText(), "2,147,483,647") << "as much as it can show";
    }
}
