// Books in which items, monsters and records are entered.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"

static constexpr int Shirt = 1101; // a beginner wears it

TEST_F(PlayerTest, TheBookTakesEachThingOnceAndKeepsIt) {
    constexpr int ShoesEntry = 10, ShirtEntry = 4; // numbers in the book
    // Sends one item for one entry and returns the result code. The item is looked up among the
    // things that the player has held from the start.
    const auto enter = [&](int entry, int item) {
        CP_DogamRegist request;
        request.iDogamID = entry;
        request.ui64ItemUnique = static_cast<uint32_t>(player.HeldFromStart(item));
        player.Send(request);
        return int{player.Await<SP_DogamRegist>()->iResult};
    };
    // The shoes are at hand, but this entry is for the shirt, so an entry does not take just
    // anything.
    EXPECT_NE(enter(ShirtEntry, Shoes), SUCCESS);
    EXPECT_NE(enter(ShirtEntry, Shirt), SUCCESS) << "it is worn";
    EXPECT_EQ(enter(ShoesEntry, Shoes), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Shoes);
    EXPECT_NE(enter(ShoesEntry, Shoes), SUCCESS);
    player.Send(CP_Dogam_List());
    // Each entry is one bit: entry 10 gives 1u << 10 = 1024. Comparing the whole number also shows
    // that the refused entry 4 has left no bit behind.
    EXPECT_EQ(player.Await<SP_Dogam_List>()->dwAttainDogam[0], 1u << ShoesEntry);
}

TEST_F(PlayerTest, TheBookLeavesWhatAnotherSetOfEquipmentUses) {
    constexpr int EmptySet = 1; // he wears the shirt in the other set
    CP_Equip_Set change;
    change.iSetNum = EmptySet;
    // After the change the shirt is no longer worn, so only its place in the other set can keep it
    // out of the book.
    player.Send(change);
    ASSERT_TRUE(player.EnterAllInBook());
    std::set<int> taken;
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>()) taken.insert(gone.iItemIndex);
    EXPECT_TRUE(taken.contains(Shoes));
    EXPECT_FALSE(taken.contains(Shirt));
}

TEST_F(PlayerTest, ACollectionIsFilledWithWhatThePlayerHas) {
    constexpr int StonesPlace = 50, StonesSet = 17; // the set takes five stones, which a beginner has
    CP_SuJibRegist all;
    all.iType = BookEntry::All;
    all.iSuJibID = StonesSet;
    player.Send(all);
    const auto filled = player.Await<SP_SuJibRegist>();
    // The answer lists the places that were filled, from the front, and 0 ends them.
    EXPECT_EQ(filled->iSuJibItemIndex[0], StonesPlace);
    EXPECT_EQ(filled->iSuJibItemIndex[1], 0) << "the other thing is missing";
    // Nothing was obtained since, so the same request finds nothing to add and is refused.
    player.Send(all);
    EXPECT_NE(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);
}

TEST(GameServer, WhatACollectionGivesOutlivesTheTimeInWhichItCanBeFilled) {
    constexpr int EndOfFilling = 1'748'789'999, Moment = 1000; // in seconds, the first one since 1970
    constexpr int PastFeast = 20, Pill = 2011;                 // a collection, and the item that it takes
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    // The accounts lie in a folder that outlives each server below, so that a later one finds the
    // same player.
    options.Accounts = folder.Path() + "/accounts";
    options.Date = EndOfFilling - Moment;
    // Adds up the parts of the power that the server told last. Settle comes first, so that a
    // change just made is included.
    const auto power = [](Wanderer& player) {
        player.Settle();
        const SP_USER_CONTENTS_POWER told = player.All<SP_USER_CONTENTS_POWER>().Last();
        int sum = 0;
        for (int part : told.i32ContentsPower) sum += part;
        return sum;
    };
    int before = 0, complete = 0; // his power without the collection, and with it
    {
        // The block ends this server and its player before the next server opens the same
        // accounts.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        before = power(player);
        player.Give(Pill, 5);
        CP_SuJibRegist all;
        all.iType = BookEntry::All;
        all.iSuJibID = PastFeast;
        player.Send(all);
        ASSERT_EQ(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);
        complete = power(player);
        // The collection must add something, or the two expectations below could not be told
        // apart.
        ASSERT_GT(complete, before);
    }
    // The first date is 1000 seconds after the end of filling, when the power must still be there.
    // The second is 1000 seconds after the end of the feasts, when it must be back to what it was
    // without the collection.
    for (const auto& [date, expected] : {std::pair{EndOfFilling + Moment, complete}, {EndOfFeasts + Moment, before}}) {
        options.Date = date;
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.ComeBack());
        EXPECT_EQ(power(player), expected) << date;
    }
}

TEST_F(PlayerTest, HuntingNotesCountAtOnce) {
    constexpr int NotesOfHares = 2809;
    const uint64_t notes = player.Give(NotesOfHares);
    // Messages told earlier stay in the list, so the test compares counts. Exactly one more must
    // come from the notes.
    const int before = player.All<SP_MONSTER_COLLECTION>().Count();
    ASSERT_EQ(player.Use(NotesOfHares, notes), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Count(), before + 1);
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Last()._i32HuntCount, Limits::KillsInNotes);
    EXPECT_EQ(player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0]._ui16Step, 1);
}

TEST_F(PlayerTest, KillsBeyondAGradeOfTheSeasonCountForTheNext) {
    // The first grade takes 10 kills and the second another 30, so 40 are used up when the second
    // is reached.
    constexpr int NotesOfHares = 2809, Notes = 5, KillsForTwoGrades = 10 + 30;
    CP_ItemUse all;
    all.ItemIndex = NotesOfHares;
    all.u64ItemUnique = player.Give(NotesOfHares, Notes);
    // All five notes are used with one request, so the kills arrive together and have to pass two
    // grades at once.
    all.ItemCount = Notes;
    player.Send(all);
    ASSERT_EQ(player.Await<SP_ItemUse>()->iResult, SUCCESS);
    player.Settle();
    const auto hares = player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0];
    EXPECT_EQ(hares._ui16Step, 2);
    // What is left after both grades counts towards the third and is not lost.
    EXPECT_EQ(hares._ui32Count, uint32_t{Notes * Limits::KillsInNotes - KillsForTwoGrades});
}

// The book takes some finds of each monster. The lists of the seasons count how many monsters were slain.
class MonsterFindsTest : public PlayerTest {
protected:
    SP_MONSTER_DOGAM_INPUT HandIn() {
        CP_MONSTER_DOGAM_INPUT request;
        request.iDogamIndex = Hares;
        player.Send(request);
        return *player.Await<SP_MONSTER_DOGAM_INPUT>();
    }
    // The index is a row of the book for OneMonster, but a group of rows for WholeGroup.
    int Claim(int type, int index) { // type: a RewardOf
        CP_MONSTER_DOGAM_REWARD request;
        request.i32Type = type;
        request.i32DogamIndex = index;
        player.Send(request);
        return int{player.Await<SP_MONSTER_DOGAM_REWARD>()->i32Result};
    }

    // The find, its row in the book, the row's group, and how many finds the row takes.
    static constexpr int HareTail = 3601, Hares = 1, Group = 0, Wanted = 3;
};

TEST_F(MonsterFindsTest, TakesFindsUntilThereAreEnough) {
    EXPECT_NE(HandIn().i32Result, SUCCESS) << "he has none";
    // The book takes all finds at once, but no more than it wants.
    for (const auto& [held, sum] : {std::pair(1, 1), {5, Wanted}}) {
        // The claim comes before the finds of each round, with 0 and then 1 of 3 handed in, so it
        // is refused both times.
        EXPECT_NE(Claim(RewardOf::OneMonster, Hares), SUCCESS);
        player.Order(Wanderer::Item, HareTail, held);
        // The count is the sum so far: 0 + 1 = 1 in the first round, then 1 + 5 = 6, which is cut
        // to the 3 that are wanted.
        EXPECT_EQ(HandIn().i32Count, sum);
    }
    // Only two of the last five tails were needed, so he still has some. The refusal is due to the
    // full row.
    EXPECT_NE(HandIn().i32Result, SUCCESS);
    EXPECT_EQ(Claim(RewardOf::OneMonster, Hares), SUCCESS);
    EXPECT_NE(Claim(RewardOf::OneMonster, Hares), SUCCESS) << "once";
    EXPECT_NE(Claim(RewardOf::WholeGroup, Group), SUCCESS) << "the others of it are missing";
}

TEST_F(MonsterFindsTest, CountsTheSlainOfItsSeasonAndIsKept) {
    constexpr int FirstStep = 10; // kills
    const auto season = [&] {
        player.Settle();
        return player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0];
    };
    player.Give(HareTail, Wanted);
    ASSERT_EQ(HandIn().i32Result, SUCCESS);
    ASSERT_EQ(Claim(RewardOf::OneMonster, Hares), SUCCESS);
    // Finds that are handed in and paid for are not kills, so the season has not moved.
    EXPECT_EQ(season()._ui16Step, 0);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    for (int kills = 0; kills < FirstStep; kills++) ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(season()._ui16Step, 1);
    // The tenth kill completes the step, and the count starts again from 0 for the next one.
    EXPECT_EQ(season()._ui32Count, 0u);
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Last()._i32HuntCount, FirstStep);

    ASSERT_TRUE(player.SignOut());
    // A new client has no messages from before, so all that is checked below was told by the
    // server after the return.
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.EnterAgain());
    // One number holds the row, whether its reward is paid, and how many finds were handed in. All
    // three must survive signing out.
    EXPECT_EQ(again.Own._ui32MonsterCollection[0],
              OwnDetail::Monster.Of(Hares) | OwnDetail::IsPaid.Of(1) | OwnDetail::HandedIn.Of(Wanted));
    again.Settle();
    EXPECT_EQ(again.All<SP_MONSTER_COLLECTION>().First()._i32HuntCount, FirstStep) << "hares come first";
}

// A record with fourteen places, which are filled one by one with pages and ink.
class RecordsOfHeroesTest : public PlayerTest {
protected:
    void GetMaterial() {
        player.Order(Wanderer::Item, Page, 20);
        player.Order(Wanderer::Item, Ink, 1);
        player.Order(Wanderer::Money, 5000);
    }
    SP_CHRONICLE_REGIST Enter(uint32_t place) {
        CP_CHRONICLE_REGIST request;
        request._uiChronicleIndex = Record;
        request._uiChroniclePiece = place;
        player.Send(request);
        return *player.Await<SP_CHRONICLE_REGIST>();
    }

    static constexpr int Page = 3621, Ink = 3624;
    static constexpr uint32_t Record = 1, Places = 14;
};

TEST_F(RecordsOfHeroesTest, ArePaidOnceWhenTheyAreWhole) {
    // The refusal must leave the place empty, since the loop below fills it as the first one.
    EXPECT_EQ(Enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_NOT_ENOUGH_MATERIAL});
    GetMaterial();
    for (uint32_t place = 1; place <= Places; place++) {
        const SP_CHRONICLE_REGIST entered = Enter(place);
        // Places count from 1 but their options from 0, so place 14 is found at index 13. The
        // record is reported whole only with that last place.
        EXPECT_NE(entered._dwChronicleList.uiOptionIndex[place - 1], 0u);
        EXPECT_EQ(entered._uiRegistComplete != 0, place == Places);
    }
    EXPECT_EQ(Enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_REDECLARED_PART_ERROR});
    CP_CHRONICLE_COMPLETE reward;
    reward._uiChronicleIndex = Record;
    // The same request is sent twice: the first is paid and the second refused.
    for (const bool isFirst : {true, false}) {
        player.Send(reward);
        EXPECT_EQ(player.Await<SP_CHRONICLE_COMPLETE>()->_uiResult == 0, isFirst);
    }
}

TEST_F(RecordsOfHeroesTest, TheOptionOfAPlaceIsDrawnAnewAndChosen) {
    constexpr uint32_t Place = 1, NotDrawn = 999;
    GetMaterial();
    Enter(Place);
    CP_CHRONICLE_OPTION_REROLL draw;
    draw._uiChronicleIndex = Record;
    draw._uiChroniclePiece = Place;
    player.Send(draw);
    const auto drawn = player.Await<SP_CHRONICLE_OPTION_REROLL>();
    ASSERT_EQ(drawn->_uiResult, 0u);
    const auto choose = [&](uint32_t option) {
        CP_CHRONICLE_OPTION_SELECT choice;
        choice._uiChronicleIndex = Record;
        choice._uiChroniclePiece = Place;
        choice._uiOptionIndex = option;
        player.Send(choice);
        return *player.Await<SP_CHRONICLE_OPTION_SELECT>();
    };
    // A refused choice does not use up the draw, so one of the drawn options can still be chosen
    // afterwards.
    EXPECT_NE(choose(NotDrawn)._uiResult, 0u);
    // The server offers several options, and taking the second shows that the choice is followed
    // rather than the first simply being used.
    const uint32_t second = drawn->_uiOptionIndex[1];
    EXPECT_EQ(choose(second)._dwChronicleList.uiOptionIndex[Place - 1], second);
}
