// Players who fall come back to life, and can also get back what their death has cost.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/OlderWindows.h"

// Lets players fall among wolves and checks what the dead may not do, how they rise, and how they
// get back what they have lost. Time does the killing: a player is brought to the wolves and the
// clock runs for this long. FallenTest begins with a player who is already dead, while
// LostByDeathTest lets him fall as often as a test needs. There, Losses asks for what can be
// restored, and GetBack takes the number of one such loss.
static constexpr int FallsWithinMs = 90'000; // a player who stands idle among wolves falls within this time

// A magician who has fallen among wolves.
class FallenTest : public PlayerTest {
protected:
    FallenTest() : PlayerTest(PCJob::Magician) {}
    void SetUp() override {
        ASSERT_TRUE(player.WarpTo(Wanderer::WolvesWarp));
        server.Pass(FallsWithinMs);
        ASSERT_TRUE(player.Await<SP_DeadInfos>()) << "the window that opens with the death needs it before";
        const auto death = player.Await<SP_Die>();
        // Deaths of others are told by the same message, so the number has to be his own.
        ASSERT_TRUE(death && death->dwFieldUnique_die == player.Own.dwFieldUnique);
    }
    void Revive(int where) {
        CP_Resurrection revival;
        revival.iType = where;
        player.Send(revival);
        ASSERT_TRUE(player.Await<SP_Resurrection>());
    }
};

TEST_F(FallenTest, TheDeadDoNotWalk) {
    // Tries the neighbouring place and gives back the server's answer, so the same step can be
    // tried before and after the new level.
    const auto tries = [&] { return player.StepTo({player.At.X + 1, player.At.Y}); };
    EXPECT_EQ(tries(), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP);
    player.Order(Wanderer::Level, 2);
    EXPECT_EQ(tries(), ENUM_ALL_ERROR_MOVE_TILE_MOVE_DIE_OR_WARP) << "not even with a new level";
}

TEST_F(FallenTest, TheDeadUseAndOpenNothing) {
    constexpr int BoxWithAChoice = 2051;
    // Give works for the dead, too, and its result is the number of the new thing. So the refusal
    // is due to his death and not to a missing potion.
    EXPECT_EQ(player.Use(LargePotion, player.Give(LargePotion)), ENUM_ALL_ERROR_ITEM_USE_NOT_ALIVE);
    CP_SelectItemBoxUse opening;
    opening._i32ItemCount = 1;
    opening._ui64ItemUnique = player.Give(BoxWithAChoice);
    player.Send(opening);
    const auto answer = player.Await<SP_SelectItemBoxUse>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->iResult, ENUM_ALL_ERROR_ITEM_USE_NOT_ALIVE);
}

TEST_F(FallenTest, RevivalOnTheSpotIsPaidAndLeavesTimeToGetUp) {
    constexpr int TimeToGetUpMs = 5000;
    Revive(CP_Resurrection::OnTheSpot);
    ASSERT_TRUE(player.Await<SP_MyAppear>());
    player.Settle();
    // The first message holds what he had and the last one what is left, so the price must be the
    // only payment in this test.
    EXPECT_EQ(player.All<SP_Ruby>().Last().iRuby,
              player.All<SP_Ruby>().First().iRuby - CP_Resurrection::PriceOnTheSpot);
    EXPECT_GT(player.KnownLife(), 0);
    const auto blows = [&] {
        player.Settle();
        return std::ranges::count_if(player.All<SP_Attack>(), [&](const SP_Attack& blow) {
            return blow.dwFieldUnique_Target == player.Own.dwFieldUnique;
        });
    };
    const auto before = blows();
    // He rises where the wolves have killed him. For these five seconds the number of blows at him
    // must stand still.
    server.Pass(TimeToGetUpMs);
    EXPECT_EQ(blows(), before);
}

TEST_F(FallenTest, RevivalAtASafePlaceLeadsToTheVillage) {
    Revive(CP_Resurrection::AtSafePlace);
    // The village is reached by a change of map, so he has to enter it before his place can be
    // compared.
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.At, VillageSquare);
    EXPECT_EQ(player.StepTo(Beside(VillageSquare)), SUCCESS) << "alive";
}

// A player who gets back what his deaths have cost.
class LostByDeathTest : public PlayerTest {
protected:
    // Uses EXPECT, since ASSERT can't stand in a function that returns a value; without a message
    // it returns an empty one. He stays dead afterwards, so whoever needs him alive, for instance
    // to fall again, has to raise him first.
    SP_DeadInfos FallAmongWolves() {
        EXPECT_TRUE(player.WarpTo(Wanderer::WolvesWarp));
        server.Pass(FallsWithinMs);
        const auto death = player.Await<SP_DeadInfos>();
        EXPECT_TRUE(death);
        return death.value_or(SP_DeadInfos());
    }
    SP_RestoreInfo Losses() {
        player.Send(CP_RestoreInfo());
        return *player.Await<SP_RestoreInfo>();
    }
    // The loss is named by uUid for experience and by i64unique for a thing. Both come from
    // Losses, and type has to fit.
    SP_Restore GetBack(RestoreType_New type, uint64_t loss) {
        CP_Restore wish;
        wish.iType = ToInt(type);
        wish.u64ItemUnique = loss;
        wish.bRuby = type == RestoreType_New::EXP; // experience is paid with diamonds, and things with coins
        player.Send(wish);
        return *player.Await<SP_Restore>();
    }
};

TEST_F(LostByDeathTest, AContractOutlastsADeathOnItsLastDay) {
    constexpr int Contract = 2075, BuffOfContract = 3311, Days = 7; // Days: how long it lasts
    ASSERT_EQ(player.Use(Contract, player.Give(Contract)), SUCCESS);
    player.Settle();
    ASSERT_EQ(player.All<SP_BUFF_APPEAR>().Last().iBuffIndex, BuffOfContract);
    // Skips six of the seven days, so the contract is still valid when he falls, but on its last
    // day.
    player.SkipDays(Days - 1);
    FallAmongWolves();
    player.Settle();
    for (const SP_BUFF_OFF& ended : player.All<SP_BUFF_OFF>()) EXPECT_NE(ended.iBuffIndex, BuffOfContract);
}

TEST_F(LostByDeathTest, ExperienceComesBackOnce) {
    // Hunting comes first, because without any experience there would be none to lose.
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare));
    const SP_DeadInfos death = FallAmongWolves();
    EXPECT_GT(death.iLossExp, 0);
    player.Settle();
    const int64_t left = player.All<SP_Exp>().Last().iCurExp;
    const RestoreExp lost = Losses().restoreExp[0];
    EXPECT_EQ(lost.iLossExp, death.iLossExp);
    // The same loss is asked for twice: the first wish succeeds and uses up the free one of the
    // day, the second is refused. Afterwards the experience may have grown by the loss only once.
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED}) {
        const SP_Restore answer = GetBack(RestoreType_New::EXP, lost.uUid);
        EXPECT_EQ(answer.iResult, result);
        EXPECT_EQ(answer.iFreeRestoreExpCnt, 0) << "one a day costs nothing";
    }
    EXPECT_EQ(player.All<SP_Exp>().Last().iCurExp, left + death.iLossExp);

    player.SkipDays(1);
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    // The new information has to come without a request, so the server gets a second after the
    // change of day to send it.
    server.Pass(SecondMs);
    const auto morning = player.Await<SP_RestoreInfo>();
    ASSERT_TRUE(morning) << "the window may be open over night";
    EXPECT_EQ(morning->iFreeRestoreExpCnt, 1);
}

TEST_F(LostByDeathTest, ExperienceIsntOfferedBackToWhoHasOutgrownIt) {
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare));
    FallAmongWolves();
    ASSERT_TRUE(player.RiseInVillage());
    // Shows that there was something to restore, so the 0 after the new level is due to the level.
    EXPECT_GT(Losses().restoreExp[0].iLossExp, 0);
    constexpr int High = 100;
    player.Order(OperatorOrder::RaiseLevel, High);
    player.Settle();
    EXPECT_EQ(Losses().restoreExp[0].iLossExp, 0);
}

TEST_F(LostByDeathTest, WhoHasOutgrownHisLastLossIsTold) {
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare));
    FallAmongWolves();
    ASSERT_TRUE(player.RiseInVillage());
    server.Pass(SecondMs);
    player.Order(Wanderer::Level, 100);
    player.Settle();
    server.Pass(SecondMs);
    const auto left = player.Await<SP_RestoreInfo>();
    ASSERT_TRUE(left) << "without asking: his client shows a button as long as there is something";
    EXPECT_EQ(left->restoreExp[0].iLossExp, 0);
}

TEST_F(LostByDeathTest, ACharmBringsExperienceBackOnceMoreForNothing) {
    constexpr int Charm = KnownItem::RestoreCharm;
    ASSERT_EQ(player.Use(Charm, player.Give(Charm)), SUCCESS);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp) && player.Hunt(Hare));
    FallAmongWolves();
    // The day's free restoration has to be used up first. Only then does the second one show what
    // the charm is worth.
    ASSERT_EQ(GetBack(RestoreType_New::EXP, Losses().restoreExp[0].uUid).iResult, SUCCESS) << "the free one of the day";
    ASSERT_TRUE(player.RiseInVillage());
    FallAmongWolves();
    const SP_RestoreInfo losses = Losses();
    ASSERT_EQ(losses.i32AddFreeRestoreCnt, 1);
    player.Settle();
    // Counts the messages about both kinds of money, so an unchanged count means that nothing was
    // booked in either.
    const auto payments = [&] { return player.All<SP_Ruby>().Count() + player.All<SP_Silver>().Count(); };
    const int before = payments();
    const SP_Restore answer = GetBack(RestoreType_New::EXP, losses.restoreExp[0].uUid);
    EXPECT_EQ(std::pair(int{answer.iResult}, int{answer.i32ResultAddRestoreCnt}), std::pair(int{SUCCESS}, 0));
    EXPECT_EQ(payments(), before);
}

TEST_F(LostByDeathTest, AThingIsTakenFromWhoFallsTwiceAndCanBeBoughtBackOnce) {
    // Falls, rises again so that the next fall is possible, and returns the index of the thing
    // lost, or 0 if nothing was taken.
    const auto thingLost = [&] {
        const int thing = FallAmongWolves().restoreItem[0].ItemInfo.iIndex;
        EXPECT_TRUE(player.RiseInVillage());
        return thing;
    };
    EXPECT_EQ(thingLost(), 0);
    EXPECT_EQ(thingLost(), Shoes);
    EXPECT_EQ(thingLost(), 0) << "what it wears stays";

    const RestoreItem lost = Losses().restoreItem[0];
    EXPECT_EQ(lost.ItemInfo.iIndex, Shoes);
    player.Settle();
    const int64_t money = player.KnownCoins();
    // The second wish for the same thing must fail. The price is then taken off only once, as the
    // check of his coins below shows.
    for (int result : {SUCCESS, ENUM_ALL_ERROR_FAILED})
        EXPECT_EQ(GetBack(RestoreType_New::ITEM, lost.ItemInfo.i64unique).iResult, result);
    EXPECT_EQ(player.All<SP_Item>().Last().item.i64unique, lost.ItemInfo.i64unique);
    EXPECT_EQ(player.KnownCoins(), money - lost.CoinCost);
    // The thing comes back under its old number and is his to wear again.
    EXPECT_TRUE(player.PutOn(lost.ItemInfo.i64unique));
}
