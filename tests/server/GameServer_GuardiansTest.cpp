// Guardians: how they are drawn, grow and are called.
#include "PlayerTest.h"
#include "Quester.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"

// Simulated players send requests about guardians, and the tests check what the server answers:
// taking spare ones apart for experience, growth by a star, summoning, slots, and drawing again. A
// test fills a request, sends it and awaits the answer to it; news that may come apart from that
// answer is read from everything received, after Settle. State carries over within a test, so the
// order of requests counts: experience won from spares is what a guardian is fed with before it
// can rise.
static constexpr int Tiger = 501, Nobodys = 602; // guardians; every beginner has the first one, and none the second

// Takes guardians of a kind apart. Each count gets a row of its own in the request.
static SP_SINSUSCRAP TakeApart(Wanderer& player, int guardian, std::initializer_list<int> counts) {
    // Naming the same guardian in several rows is allowed by the request itself, so the server has
    // to judge the rows together.
    CP_SINSUSCRAP apart;
    // The loop runs over the counts, so the row is advanced by hand. Nothing here limits it:
    // callers must not pass more counts than the request has rows.
    for (int row = 0; const int count : counts) {
        apart._i32ArrSinsu_Id[row] = guardian;
        apart._i32ArrSinsu_Count[row] = count;
        ++row;
    }
    player.Send(apart);
    return *player.Await<SP_SINSUSCRAP>();
}

TEST_F(PlayerTest, OneOfEachGuardianStaysAndTheOthersLetItGrow) {
    constexpr int FirstStar = 500; // the experience that a guardian needs for it
    const auto list = player.Await<SP_SinSu_List>();
    // The counts below are read from the first entry, so it has to be the Dog's.
    ASSERT_TRUE(list && list->stSinsuList[0].iIndex == Dog);
    const int others = list->stSinsuList[0].iCount - 1;
    // With 5 held, others is 4, and the rows ask for 4 and 1. Neither row alone takes everything,
    // but their sum does, so checking row by row wouldn't be enough to refuse this.
    EXPECT_NE(TakeApart(player, Dog, {others, 1})._i32Result, SUCCESS) << "that would be all";
    const SP_SINSUSCRAP parts = TakeApart(player, Dog, {others});
    EXPECT_EQ(parts._i32Result, SUCCESS);
    EXPECT_EQ(player.All<SP_SinSu>().Last().iCount, 1);

    using GuardianGrowth::GiveExperience, GuardianGrowth::Rise;
    // The last known store dates from before the parting, so the reward is added to it to get what
    // he has now.
    const int store = player.All<SP_SINSUGROW>().Last()._i32PetExp + parts._i32RewardPetExp;
    const auto grow = [&](int type, int experience) {
        CP_SINSUGROW growth;
        growth._i32Type = type;
        growth._i32SinsuId = Dog;
        growth._i32Exp = experience;
        player.Send(growth);
        return *player.Await<SP_SINSUGROW>();
    };
    // Rising comes first while the guardian has nothing, then each feeding that must be refused,
    // and only then the right one.
    EXPECT_NE(grow(Rise, 0)._i32Result, SUCCESS) << "without experience";
    EXPECT_NE(grow(GiveExperience, FirstStar + 1)._i32Result, SUCCESS) << "more than it takes";
    // If it were accepted, subtracting -1 would add to the store.
    EXPECT_NE(grow(GiveExperience, -1)._i32Result, SUCCESS);
    // An exact drop by 500 also shows that the refused requests before it took nothing.
    EXPECT_EQ(grow(GiveExperience, FirstStar)._i32PetExp, store - FirstStar);
    const SP_SINSUGROW grown = grow(Rise, 0);
    EXPECT_EQ(grown._i32Result, SUCCESS) << "the first star never fails";
    EXPECT_EQ(grown._i32Star, 1);
    // The 500 that it was fed are used up by the star.
    EXPECT_EQ(grown._i32Exp, 0);
}

TEST_F(PlayerTest, AFullStoreOfExperienceTakesNoMoreOfGuardians) {
    constexpr int Most = 1'000'000'000;
    player.Order(OperatorOrder::FeedGuardians, 0, Most);
    const SP_SINSUSCRAP parts = TakeApart(player, Dog, {1});
    EXPECT_EQ(parts._i32Result, SUCCESS);
    // Parting still succeeds, but its reward is cut to nothing, so the store stays at its limit of
    // a billion.
    EXPECT_EQ(parts._i32RewardPetExp, 0);
}

TEST_F(QuesterTest, WhatTheStoryGivesIsThePlayersAtOnce) {
    // A boss, the form that the player can take after him, and the quest that gives it.
    constexpr int GoblinKing = 2031, OldGoblin = 501, ItsQuest = 388;
    player.GrowUp();
    const Server::QuestKind& quest = TheWorld().Quests.at(ItsQuest);
    ASSERT_TRUE(player.Begins(ItsQuest) && player.GoTo(quest.Map, quest.Place));
    // The id is kept, so that a second attempt goes on against the same king.
    const uint32_t king = player.Nearest(GoblinKing);
    if (!player.Fells(king)) player.StandUp(); // he doesn't leave the ground that the king strikes
    ASSERT_TRUE(player.Fells(king));
    ASSERT_TRUE(player.HasReached(ItsQuest));
    ASSERT_EQ(player.AskForReward(ItsQuest), SUCCESS);
    // The form is told in news of its own, not in the answer about the reward. Without settling it
    // might not have arrived yet.
    player.Settle();
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_SinSu>(), [](const SP_SinSu& news) {
        return news.iType == SpiritKind::Transform && news.iSinsuIndex == OldGoblin;
    }));
}

TEST_F(PlayerTest, OnlyOwnGuardiansCome) {
    CP_SINSUSELECT summon;
    summon.i32Type = SpiritCall::Summon;
    summon.i32SinsuIndex = Nobodys;
    player.Send(summon);
    EXPECT_NE(player.Await<SP_SINSUSELECT>()->_i32Result, SUCCESS);
    // Only the guardian changes in the request, so owning it is what makes the difference.
    summon.i32SinsuIndex = Tiger;
    player.Send(summon);
    EXPECT_EQ(player.Await<SP_SINSUSELECT>()->_i32UseSinsuId, Tiger);
    EXPECT_EQ(player.Await<SP_SinSu_Appear_New>()->iRealIndex, Tiger);
}

// Otherwise the one that is out would appear anew to everybody near.
TEST_F(PlayerTest, AStarIsOnlyShownOfTheGuardianThatIsOut) {
    CP_SINSUSELECT summon;
    summon.i32Type = SpiritCall::Summon;
    summon.i32SinsuIndex = Magpie;
    player.Send(summon);
    ASSERT_TRUE(player.Await<SP_SinSu_Appear_New>());
    // The Dog is owned but not out, the Magpie is out. Both awakenings have to succeed, or the
    // count below would prove nothing.
    for (const int guardian : {Dog, Magpie}) {
        CP_AWAKENING_TRY awakening;
        awakening.i32Type = ToInt(enum_AwakenType::Sinsu);
        awakening.i32Index = guardian;
        player.Send(awakening);
        ASSERT_EQ(player.Await<SP_AWAKENING_TRY>()->i32Result, SUCCESS) << guardian;
    }
    player.Settle();
    const auto shown = player.All<SP_SinSu_Appear_New>();
    // A third one would mean that the Dog's star had been shown as well.
    EXPECT_EQ(shown.Count(), 2) << "when it came, and with its own star";
    EXPECT_EQ(shown.Last().iSkinAwake, 1);
}

TEST_F(PlayerTest, TurningBackCallsNoGuardian) {
    // He takes a form first, so that there is something to turn back from when the wrong kind of
    // request asks for it.
    CP_SinSu_Summon form;
    form.iType = SpiritCall::TurnInto;
    form.iSinsuIndex = Dog;
    player.Send(form);
    ASSERT_EQ(player.Await<SP_SinSu_Summon>()->iResult, SUCCESS);
    CP_SINSUSELECT summon;
    summon.i32Type = SpiritCall::TurnBack; // only for transforms
    summon.i32SinsuIndex = Nobodys;
    player.Send(summon);
    EXPECT_NE(player.Await<SP_SINSUSELECT>()->_i32Result, SUCCESS);
}

TEST(GameServer, CalledGuardiansLeaveAndComeAgain) {
    constexpr int Hour = 3600;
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
    // The news covers several kinds of timers, so only those of guardians count, and the latest
    // wins. Without any, a freshly made message is returned.
    const auto timeLeft = [](Wanderer& player) {
        player.Settle();
        SP_UI_TIME_SETTING last;
        for (const auto& news : player.All<SP_UI_TIME_SETTING>())
            if (news._i32Type == news.OfGuardian) last = news;
        return last;
    };
    {
        // This server ends with the block, before the next one opens the same accounts. What the
        // second one knows can only come from the folder.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        EXPECT_NE(call(player, SpiritCall::LastOne, 0)._i32Result, SUCCESS) << "there was none yet";
        ASSERT_EQ(call(player, SpiritCall::Summon, Magpie)._i32Result, SUCCESS);
        EXPECT_EQ(timeLeft(player)._dwTime, Hour * 1000u);
    }
    // One second more than the guardian stays, so its time runs out while nobody is there.
    options.Date += Hour + 1;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    server.Pass(SecondMs);
    EXPECT_EQ(timeLeft(player)._i32Index, 0);
    // Index 0 names nobody: the server itself has to remember the Magpie, although its time is
    // over and the server has been started anew.
    EXPECT_EQ(call(player, SpiritCall::LastOne, 0)._i32UseSinsuId, Magpie);
    EXPECT_EQ(timeLeft(player)._i32Index, Magpie);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, ToInt(MainItemIndex::SinSuSummonBujeog));
}

TEST_F(PlayerTest, SlotsOfGuardiansOpenWithTheLevel) {
    constexpr int Grown = 20;     // at this level both slots are open
    enum { Main = 0, Other = 2 }; // slots
    CP_SINSUSOKET request;
    const auto place = [&](int main, int other) {
        request._i32ArrSinsuId[Main] = main;
        request._i32ArrSinsuId[Other] = other;
        player.Send(request);
        player.Settle();
        // Accepted or refused, the latest message holds the result and who is in the slots.
        return player.All<SP_SINSUSOKET>().Last();
    };
    EXPECT_NE(place(Dog, 0)._i32Result, SUCCESS) << "it opens later";
    player.Order(Wanderer::Level, Grown);
    player.Settle();
    EXPECT_EQ(int(place(Dog, Magpie)._i32Result), SUCCESS);
    // First the same guardian in both slots, then one that he doesn't own.
    for (const auto& [main, other] : {std::pair{Dog, Dog}, {Nobodys, 0}}) {
        const SP_SINSUSOKET refusal = place(main, other);
        EXPECT_NE(refusal._i32Result, SUCCESS);
        EXPECT_EQ(refusal._i32ArrSinsuId[Main], Dog) << "it tells who is there";
        // The second refused request had 0 here. Magpie shows that the answer holds the slots as
        // they are, not as they were asked for.
        EXPECT_EQ(refusal._i32ArrSinsuId[Other], Magpie);
    }
}

// Great guardians that are drawn wait until the player keeps them or draws again.
TEST_F(PlayerTest, WhoPaysForAnotherGuardianGetsAnother) {
    constexpr int Guardians = static_cast<int>(ConfirmType::Sinsu);
    CP_REDRAWLIST list;
    list.iType = Guardians;
    // It reads the list request by reference, so changing the start index below changes what the
    // next call asks for.
    const auto waiting = [&] {
        player.Send(list);
        return *player.Await<SP_REDRAWLIST>();
    };
    const SP_REDRAWLIST all = waiting();
    list.iStartIndex = 1;
    const SP_REDRAWLIST rest = waiting();
    // The count is that of all who wait, not of those on the page, so it stays the same from
    // whichever entry the page starts.
    EXPECT_EQ(int(rest.iCount), int(all.iCount));
    EXPECT_EQ(int(rest.stRedrawList[0].iIndex), int(all.stRedrawList[1].iIndex)) << "a later page";
    CP_REDRAW request;
    request.iActionType = RedrawAnswer::Change;
    request.iType = Guardians;
    // This number names the waiting entry and stays valid through all redraws, while the guardian
    // in it changes.
    request.iRedrawUnique = all.stRedrawList[0].iIndex;
    int now = all.stRedrawList[0].iItemIndex;
    for (int times = 0; times < Limits::Redraws; times++) {
        player.Send(request);
        const auto answer = player.Await<SP_REDRAW>();
        ASSERT_EQ(int(answer->iResult), SUCCESS);
        // Each draw is only compared with the one before it, so a guardian may come back after
        // another.
        EXPECT_NE(int(answer->iItemIndex), now);
        now = answer->iItemIndex;
    }
}
