// What makes characters stronger besides their levels; relics have a file of their own.
#include "PlayerTest.h"
#include "game/player/PowerParts.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthActions.h"
#include "server/Hero.h"

#include <bit>

// Which page of the fortunes counts is chosen for each tab, and for each set of equipment.
class PagesOfFortunesTest : public PlayerTest {
protected:
    static constexpr int FirstPage = 0, SecondPage = 1, PriceOfPage = 10'000;
    static constexpr int FirstTab = 0, OtherTab = 2, FirstSet = 0, OtherSet = 1;

    int BuySecondPage() {
        CP_FORTUNE page;
        page.i32RequestType = FortuneAction::BuyPage;
        page.i32PageIndex = SecondPage;
        player.Send(page);
        return player.Await<SP_FORTUNE>()->i32Result;
    }
    // The sets of one tab lie next to each other: the first tab with the first set is place 0, and
    // tab 2 with set 1 is place 2 * Sets + 1.
    static int PlaceOf(int tab, int set) { return tab * Server::Hero::Sets + set; } // in the records
    // All other places get the first page.
    int Choose(int tab, int set, int page) {
        CP_FORTUNE_PRESET choice;
        choice._i32FortunePreset[PlaceOf(tab, set)] = page;
        player.Send(choice);
        return player.Await<SP_FORTUNE_PRESET>()->_i32Result;
    }
    // The page of each tab that counts now, as the server tells after a choice and with another set.
    auto ActivePages() { return player.Await<SP_FORTUNE>()->i32fortureActive; }
};

TEST_F(PagesOfFortunesTest, APageMustBeBought) {
    // The page is refused as locked while it isn't bought, and the purchase fails in turn for want
    // of money. The same two calls succeed once he has the price, so nothing else stood in their
    // way.
    EXPECT_EQ(Choose(OtherTab, OtherSet, SecondPage), ENUM_ALL_ERROR_FORTUNE_PAGE_LOCK);
    EXPECT_EQ(BuySecondPage(), ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, PriceOfPage);
    EXPECT_EQ(BuySecondPage(), SUCCESS);
    EXPECT_EQ(Choose(OtherTab, OtherSet, SecondPage), SUCCESS);
}

TEST_F(PagesOfFortunesTest, ATabWithoutAChoiceHasTheFirstPage) {
    constexpr int None = -1;
    ASSERT_EQ(Choose(FirstTab, FirstSet, None), SUCCESS);
    // Read back from the server, because the point is what it has stored: the -1 was accepted but
    // must have become page 0.
    player.Send(CP_FORTUNE_PRESET_INFO());
    EXPECT_EQ(player.Await<SP_FORTUNE_PRESET_INFO>()->_i32FortunePreset[PlaceOf(FirstTab, FirstSet)], FirstPage);
}

TEST_F(PagesOfFortunesTest, AnotherSetBringsItsOwnPages) {
    player.Order(Wanderer::Money, PriceOfPage);
    ASSERT_EQ(BuySecondPage(), SUCCESS);
    ASSERT_EQ(Choose(OtherTab, OtherSet, SecondPage), SUCCESS);
    // The choice was made for the set that he isn't wearing, so the active page of this tab stays
    // as it was. Each call of ActivePages takes one message, and this one belongs to the choice.
    EXPECT_EQ(ActivePages()[OtherTab], FirstPage) << "he still wears the first set";
    CP_Equip_Set set;
    set.iSetNum = OtherSet;
    player.Send(set);
    // Kept in a variable because both checks are about the same message; a second call would wait
    // for another one.
    const auto active = ActivePages();
    EXPECT_EQ(active[OtherTab], SecondPage);
    EXPECT_EQ(active[FirstTab], FirstPage);
}

// The same request is sent twice, and the stones given in between are all that differs.
TEST_F(PagesOfFortunesTest, StonesPayForADraw) {
    CP_FORTUNE draw;
    draw.i32RequestType = FortuneAction::Draw;
    player.Send(draw);
    EXPECT_EQ(player.Await<SP_FORTUNE>()->i32Result, ENUM_ALL_ERROR_FORTUNE_ITEM_COST_COUNT);
    player.Give(KnownItem::FortuneStone, 10);
    player.Send(draw);
    EXPECT_EQ(player.Await<SP_FORTUNE>()->i32Result, SUCCESS);
}

namespace {
// A gem's number consists of its colour, from 1 on, and its rank.
int ColourOfGem(const stGem& gem) {
    // Number 203 is colour 2 and, by the remainder below, rank 3.
    return gem._i32Index / 100;
}
int RankOfGem(const stGem& gem) {
    return gem._i32Index % 100;
}
// The message has a fixed number of places, and an empty one has 0 as its unique number. Its size
// therefore says nothing about how many gems he holds.
List<stGem> HeldGems(const SP_GEM_LIST& list) {
    List<stGem> held;
    for (const stGem& gem : list.stGemList)
        if (gem._i64Unique != 0) held.Add(gem);
    return held;
}
} // namespace

TEST_F(PlayerTest, GemsAreMountedByTheirColourAndJoined) {
    constexpr int Joined = 4, Price = 1000;
    const auto list = player.Await<SP_GEM_LIST>();
    // Takes the message about mounted gems that comes with the entry, so that the first mount
    // below reads its own answer and not this one.
    ASSERT_TRUE(list && player.Await<SP_GEM_EQUIP>());
    const int before = HeldGems(*list).Count();
    List<stGem> gems = HeldGems(*list);
    // Gems of rank 1 are kept for the joining, while before still counts all of them.
    gems.RemoveAll([](const stGem& gem) { return RankOfGem(gem) != 1; });
    // More than four are needed: gems[0] gets mounted, and gems[1] to gems[4] are joined.
    ASSERT_GT(gems.Count(), Joined);

    constexpr int PutIn = 1;
    // Colours count from 1 and slots from 0, so colour 3 belongs into slot 2. The caller names the
    // colour of the slot, which lets him try a wrong one.
    const auto mount = [&](const stGem& gem, int colour) {
        CP_GEM_EQUIP request;
        request.i32Type = PutIn;
        request.i64GemUnique = gem._i64Unique;
        request.i32Slot = colour - 1;
        player.Send(request);
        return *player.Await<SP_GEM_EQUIP>();
    };
    const int colour = ColourOfGem(gems[0]);
    EXPECT_NE(mount(gems[0], colour + 1).i32Result, SUCCESS) << "a place for another colour";
    const SP_GEM_EQUIP mounted = mount(gems[0], colour);
    EXPECT_EQ(mounted.i32Result, SUCCESS);
    EXPECT_EQ(mounted.stEquipList[0]._i64EquipUnique[colour - 1], gems[0]._i64Unique);

    // Joins four gems in a row, beginning with that index. From 0 the mounted gem is among them;
    // from 1 all four are free.
    const auto join = [&](int first) {
        CP_GEM_COMBINE request;
        for (int i = 0; i < Joined; i++) request.i64UniqueList[i] = gems[first + i]._i64Unique;
        player.Send(request);
        return int{player.Await<SP_GEM_COMBINE>()->i32Result};
    };
    EXPECT_NE(join(0), SUCCESS) << "one of them is mounted";
    EXPECT_EQ(join(1), ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, Price);
    ASSERT_EQ(join(1), SUCCESS);
    // Four gems go and one comes, so 10 would become 7. The mounted one is still in the list and
    // is part of both counts.
    EXPECT_EQ(HeldGems(*player.Await<SP_GEM_LIST>()).Count(), before - Joined + 1);
}

TEST_F(PlayerTest, NobodyDrawsMoreGemsThanTheListHasRoomFor) {
    constexpr int ElevenDraws = 114, Drawn = 11, Diamonds = 30'000; // ElevenDraws: the goods
    // Counted along here, 11 for each purchase that succeeds, beginning with the gems he has from
    // the start.
    int held = HeldGems(*player.Await<SP_GEM_LIST>()).Count();
    player.Order(Wanderer::Silver, Diamonds);
    while (held <= Limits::Gems && player.Buy(ElevenDraws) == SUCCESS) held += Drawn;
    // The loop ends at the first refusal, or once the limit is passed, so it can't run on if the
    // server refuses nothing.
    EXPECT_LE(held, Limits::Gems);
    // The refusal must not come too early either. With room for 100 and 95 held, 95 + 11 = 106 is
    // a reason to refuse; with 80 held there would be none, and the silver would have run out
    // instead.
    EXPECT_GT(held + Drawn, Limits::Gems);
}

TEST_F(PlayerTest, StonesAreJoinedInTheOlderWindowToo) {
    constexpr int Plain = 1101, Joined = 4, Enough = 10'000;
    OlderStoneOrder order;
    order.Kinds[0] = {Plain, Joined};
    // Holds the order by reference, so each change of the offerings below is in the next request.
    const auto join = [&] {
        CP_EightStone_Combine request;
        // The message has this part as plain data, and bit_cast copies the order over it byte by
        // byte. It compiles only while both have the same size, so a change to either layout shows
        // up at once.
        request.EightStone_Info = std::bit_cast<decltype(request.EightStone_Info)>(order);
        player.Send(request);
        return int{player.Await<SP_EightStone_Combine>()->iResult};
    };
    order.Offerings[0] = KnownItem::StoneOfferings[0];
    // He lacks the money as well, yet the answer names the material: the offerings are checked
    // first.
    EXPECT_EQ(join(), ENUM_ALL_ERROR_ENCHANT_LACK_MATERIAL) << "he doesn't have what he offers";
    // With 0 he offers nothing, and the price is what remains to be refused.
    order.Offerings[0] = 0;
    EXPECT_EQ(join(), ENUM_ALL_ERROR_PLAYER_MONEY_LACK);
    player.Order(Wanderer::Money, Enough);
    EXPECT_EQ(join(), SUCCESS);
}

TEST_F(PlayerTest, MeditationMakesStronger) {
    using PowerOf::Meditation, PowerOf::Everything;
    constexpr int Life = ToInt(BALANCE_POWER_PARTS64::HP), MoreLife = 10;
    player.Settle();
    // Both values are taken before the try, as the checks below are about differences and not
    // about fixed numbers.
    const int before = player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower[Everything];
    const auto full = player.All<SP_CharStat>().Last().balanceInfo._i64PartsArray[Life];
    player.Send(CP_MEDITATION_TRY());
    EXPECT_EQ(player.Await<SP_MEDITATION_TRY>()->i32MeditationStep, 1);
    const auto power = player.Await<SP_USER_CONTENTS_POWER>();
    EXPECT_GT(power->i32ContentsPower[Meditation], 0);
    // The total must grow by exactly the share of meditation. This holds because he has not
    // meditated before, so the whole share is new.
    EXPECT_EQ(power->i32ContentsPower[Everything], before + power->i32ContentsPower[Meditation]);
    EXPECT_EQ(player.Await<SP_CharStat>()->balanceInfo._i64PartsArray[Life], full + MoreLife);
}

TEST_F(PlayerTest, ATowerOfMeditationWaitsForTheOthers) {
    constexpr int FirstWait = 10; // in Harvolen_MeditationLimitInfo
    for (int step = 1; step <= FirstWait + 1; ++step) {
        player.Send(CP_MEDITATION_TRY());
        // Compares two truths: steps 1 to 10 must succeed, and step 11 must not. The step is
        // printed, as it tells which side of the limit went wrong.
        EXPECT_EQ(player.Await<SP_MEDITATION_TRY>()->i32Result == SUCCESS, step <= FirstWait) << step;
    }
}

TEST_F(PlayerTest, OnlyChosenSoulFiresCountForThePower) {
    using PowerOf::SoulFire, PowerOf::Everything;
    player.Settle();
    // Looks up the last message at each call, so it has to be called after a Settle to see the
    // effect of a request.
    const auto told = [&] { return player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower; };
    const int before = told()[Everything];
    ASSERT_TRUE(player.RaiseSoulFire());
    player.Settle();
    EXPECT_EQ(player.All<SP_SOULFIRE_DETAIL_ONOFF>().Last()._bSoulFireDetailOnOff, 1) << "a new one is chosen";
    EXPECT_GT(told()[SoulFire], 0);
    player.Send(CP_SOULFIRE_DETAIL_ONOFF()); // puts all soul fires out
    player.Settle();
    EXPECT_EQ(told()[SoulFire], 0);
    // The total is back at its old value, so the share of the soul fire was taken out of it as
    // well and not just shown as 0.
    EXPECT_EQ(told()[Everything], before);
}

// The client keeps the stones on its boards when the map changes or the connection is lost, but not when a character is
// chosen anew.
TEST_F(PlayerTest, PlacedStonesCountAsLongAsTheClientKnowsThem) {
    constexpr int Black = 1101, White = 2101; // stones
    using Order = CP_EightStone_Regist;
    // Places or takes away a single stone and returns the whole answer, with the result and the
    // new stats. The player is a parameter because a second one takes over the character later on.
    const auto ask = [](Wanderer& who, int type, int stone) {
        CP_EightStone_Regist request;
        request.type = type;
        request.id[0] = stone;
        who.Send(request);
        return *who.Await<SP_EightStone_Regist>();
    };
    // Copies the stats into a vector, so that two boards can be compared as a whole with one ==.
    const auto stats = [](const BalanceInfo& balance) {
        return std::vector<int>(balance._i32PartsArray.begin(), balance._i32PartsArray.end());
    };
    // The black stone goes onto the first board. The board is then changed to the white one, which
    // is still empty, and the answer gives the stats without its stones.
    ask(player, Order::Equip, Black);
    CP_EightStone_Set board;
    board.iEightStoneSet = StoneBoard::White;
    player.Send(board);
    const auto bare = stats(player.Await<SP_EightStone_Set>()->m_Balance);
    const auto placed = stats(ask(player, Order::Equip, White).balanceInfo_New);
    // If the white stone changed nothing, the comparison after the warp couldn't tell whether it
    // still counts.
    ASSERT_NE(placed, bare);

    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    // The black stone can be taken away although the white board is chosen, which shows that the
    // server still knows it after the change of map.
    const auto released = ask(player, Order::Release, Black);
    EXPECT_EQ(released.result, SUCCESS);
    EXPECT_EQ(stats(released.balanceInfo_New), placed) << "the white board still counts";

    Wanderer again(server);
    // Enters with the token of the running character instead of choosing him anew, as a client
    // does after a lost connection. The white stone must still be there to be released.
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.EnterMap());
    EXPECT_EQ(ask(again, Order::Release, White).result, SUCCESS);
    // Put back on purpose: without a stone on the board at the moment of signing out, the refusal
    // at the end would prove nothing.
    ask(again, Order::Equip, White);
    ASSERT_TRUE(again.SignOut());
    ASSERT_TRUE(again.EnterAgain());
    // The choice of the board outlives a new entry, but the stones on it don't.
    EXPECT_EQ(again.Await<SP_EightStone_Set>()->iEightStoneSet, StoneBoard::White);
    EXPECT_NE(ask(again, Order::Release, White).result, SUCCESS);
}

TEST_F(PlayerTest, OnlyFailuresThatBringAGiftAreCounted) {
    constexpr RewardType Invented{99};
    const auto counted = [this](RewardType what) { // beginners in tests have nearly enough of each already
        CP_SYNTHESIS_FULLSTACK_COUNT request;
        request.i32Type = ToInt(what);
        player.Send(request);
        return player.Await<SP_SYNTHESIS_FULLSTACK_COUNT>()->i32Count[0];
    };
    EXPECT_GT(counted(RewardType::ZodiacStone), 0);
    // A kind that isn't known is answered with 0 and not left without an answer. Claiming its gift
    // must fail, too.
    EXPECT_EQ(counted(Invented), 0);
    CP_SYNTHESIS_FULLSTACK_REQUSET claim;
    claim.i32RewardType = ToInt(Invented);
    player.Send(claim);
    EXPECT_NE(player.Await<SP_SYNTHESIS_FULLSTACK_REQUSET>()->i32Result, SUCCESS);
}

TEST_F(PlayerTest, TheBlessingDoublesWhatKillsBring) {
    constexpr int OfATalisman = 100, OfAHare = 9; // blessing, and experience
    // No message about experience may have come yet, which counts as 0. Both branches are given
    // the same type, so that the sum isn't narrowed.
    const auto exp = [&] {
        const auto told = player.All<SP_Exp>();
        return told.Empty() ? int64_t{0} : int64_t{told.Last().iCurExp};
    };
    // Measures the gain as a difference, so it can be used before and after the blessing. The warp
    // comes first each time, as the hares are in the field.
    const auto learned = [&] { // what a hare brings
        const int64_t before = exp();
        EXPECT_TRUE(player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare));
        return exp() - before;
    };
    const int64_t usual = learned();
    ASSERT_EQ(player.Use(BlessingTalisman, player.Give(BlessingTalisman)), SUCCESS);
    EXPECT_EQ(player.Await<SP_Dangun>()->iDangun, OfATalisman);
    const int64_t blessed = learned();
    // A hare alone is worth 9, so if he usually learns 9 he must now learn at least 18. The check
    // allows more.
    EXPECT_GE(blessed, usual + OfAHare);
    // The kill has used up a part of the blessing.
    EXPECT_LT(player.All<SP_Dangun>().Last().iDangun, OfATalisman);

    // The division gives the number of whole talismans in the limit, and one is added: a limit of
    // 1000 would make it 11.
    constexpr int Many = Limits::Blessing / OfATalisman + 1;
    CP_ItemUse many; // asks for one more than fits; only those that fit are used up
    many.ItemIndex = BlessingTalisman;
    many.u64ItemUnique = player.Give(BlessingTalisman, Many);
    many.ItemCount = Many;
    player.Send(many);
    player.Settle();
    // He is filled up to less than one talisman below the limit, and the one too many is still in
    // his bag.
    EXPECT_GT(player.All<SP_Dangun>().Last().iDangun, Limits::Blessing - OfATalisman);
    EXPECT_EQ(player.All<SP_ItemUse>().Last().itemInfo._ui32Count, 1u);
}

TEST_F(PlayerTest, NoMeridianIsOpenedThatIsNotThere) {
    CP_GYEONGMAEK request;
    request._i32Type = MeridianAction::Try;
    // So many meridians would come before this tab that their number turns negative.
    constexpr int FarAbove = 0x30000000;
    constexpr int Tabs = 7;
    // One tab below the range, the first one above it (they run from 0 to 6), and one far above.
    // Three times FarAbove is 2,415,919,104, already more than an int can hold, so a check made
    // after the multiplication would come too late.
    for (const int tab : {-1, Tabs, FarAbove}) {
        request._i32Group = tab;
        const auto told = player.All<SP_GYEONGMAEK_LIST>().Count();
        player.Send(request);
        player.Settle();
        // The server answers with the list, so the client isn't left waiting, but the message that
        // follows a real try must be missing. The lists are counted before each request because
        // earlier ones stay in the record.
        EXPECT_GT(player.All<SP_GYEONGMAEK_LIST>().Count(), told) << tab;
        EXPECT_TRUE(player.All<SP_GYEONGMAEK>().Empty()) << tab << " was tried";
    }
}
