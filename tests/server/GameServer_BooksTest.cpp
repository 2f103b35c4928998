// Books that things, monsters and records are entered in.
#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"

#include <gtest/gtest.h>

TEST(GameServer, TakesThingsIntoBooks) {
    constexpr int ShoesEntry = 10, Shirt = 1101, ShirtEntry = 4;
    constexpr int StonesPlace = 50, StonesSet = 17; // five stones, of which a beginner has as many
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto enter = [&](int entry, int item) {
        CP_DogamRegist request;
        request.iDogamID = entry;
        for (const ItemInfo_New& owned : player.Own.ItemLiveData)
            if (owned.iIndex == item) request.ui64ItemUnique = static_cast<uint32_t>(owned.i64unique);
        player.Send(request);
        return int{player.Await<SP_DogamRegist>()->iResult};
    };
    EXPECT_NE(enter(ShirtEntry, Shoes), SUCCESS);
    EXPECT_NE(enter(ShirtEntry, Shirt), SUCCESS) << "it is worn";
    EXPECT_EQ(enter(ShoesEntry, Shoes), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Shoes);
    EXPECT_NE(enter(ShoesEntry, Shoes), SUCCESS);
    player.Send(CP_Dogam_List());
    EXPECT_EQ(player.Await<SP_Dogam_List>()->dwAttainDogam[0], 1u << ShoesEntry);

    CP_SuJibRegist all;
    all.iType = BookEntry::All;
    all.iSuJibID = StonesSet;
    player.Send(all);
    const auto filled = player.Await<SP_SuJibRegist>();
    EXPECT_EQ(filled->iSuJibItemIndex[0], StonesPlace);
    EXPECT_EQ(filled->iSuJibItemIndex[1], 0) << "the other thing is missing";
    player.Send(all);
    EXPECT_NE(player.Await<SP_SuJibRegist>()->iResult, SUCCESS);

    CP_Equip_Set other;
    other.iSetNum = 1;
    player.Send(other);
    CP_DogamRegist everything;
    everything.iType = BookEntry::All;
    player.Send(everything);
    ASSERT_TRUE(player.Await<SP_DOGAM_REGIST_BULK>());
    for (const SP_Item_Del& gone : player.All<SP_Item_Del>())
        EXPECT_NE(gone.iItemIndex, Shirt) << "the first set has it";
}

TEST(GameServer, WhatASetGivesOutlivesItsRegistration) {
    constexpr int64_t Registration = 1'748'789'999, Effect = 2'145'884'399;
    constexpr int PastFeast = 20, Pill = 2011, NoSets = 0;
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    options.Date = Registration - 1000;
    const auto power = [](Wanderer& player) {
        player.Settle();
        const SP_USER_CONTENTS_POWER told = player.All<SP_USER_CONTENTS_POWER>().Last();
        int sum = 0;
        for (int part : told.i32ContentsPower) sum += part;
        return sum;
    };
    int before = NoSets, complete = NoSets;
    {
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
        ASSERT_GT(complete, before);
    }
    for (const auto& [date, expected] : {std::pair{Registration + 1000, complete}, {Effect + 1000, before}}) {
        options.Date = date;
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.ComeBack());
        EXPECT_EQ(power(player), expected) << date;
    }
}

TEST(GameServer, HuntingNotesCountAtOnce) {
    constexpr int NotesOfHares = 2809;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const uint64_t notes = player.Give(NotesOfHares);
    const int before = player.All<SP_MONSTER_COLLECTION>().Count();
    ASSERT_EQ(player.Use(NotesOfHares, notes), SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Count(), before + 1);
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Last()._i32HuntCount, 10);
    EXPECT_EQ(player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0]._ui16Step, 1);
}

TEST(GameServer, FillsTheMonsterBook) {
    constexpr int HareTail = 3601, HareRow = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto handIn = [&] {
        CP_MONSTER_DOGAM_INPUT request;
        request.iDogamIndex = HareRow;
        player.Send(request);
        return *player.Await<SP_MONSTER_DOGAM_INPUT>();
    };
    const auto claim = [&](int type, int index) {
        CP_MONSTER_DOGAM_REWARD request;
        request.i32Type = type;
        request.i32DogamIndex = index;
        player.Send(request);
        return int{player.Await<SP_MONSTER_DOGAM_REWARD>()->i32Result};
    };
    EXPECT_NE(handIn().i32Result, SUCCESS);
    for (const auto& [held, count] : {std::pair(1, 1), {5, 3}}) { // all at once, but no more than it takes
        EXPECT_NE(claim(0, HareRow), SUCCESS);
        player.Order(Wanderer::Item, HareTail, held);
        EXPECT_EQ(handIn().i32Count, count);
    }
    EXPECT_NE(handIn().i32Result, SUCCESS) << "there is enough";
    EXPECT_EQ(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(1, 0), SUCCESS) << "the others of its group are missing";

    const auto season = [&] { return player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0]; };
    player.Settle();
    EXPECT_EQ(season()._ui16Step, 0);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    for (int kills = 0; kills < 10; kills++) ASSERT_TRUE(player.Hunt(Hare));
    player.Settle();
    EXPECT_EQ(season()._ui16Step, 1);
    EXPECT_EQ(season()._ui32Count, 0u);
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Last()._i32HuntCount, 10);

    ASSERT_TRUE(player.SignOut());
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(again.Own._ui32MonsterCollection[0],
              OwnDetail::Monster.Of(1) | OwnDetail::IsPaid.Of(1) | OwnDetail::HandedIn.Of(3));
    again.Settle();
    EXPECT_EQ(again.All<SP_MONSTER_COLLECTION>().First()._i32HuntCount, 10) << "hares come first";
}

TEST(GameServer, KeepsRecords) {
    constexpr int Page = 3621, Ink = 3624;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto enter = [&](uint32_t place) {
        CP_CHRONICLE_REGIST request;
        request._uiChronicleIndex = 1;
        request._uiChroniclePiece = place;
        player.Send(request);
        return *player.Await<SP_CHRONICLE_REGIST>();
    };
    EXPECT_EQ(enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_NOT_ENOUGH_MATERIAL});
    player.Order(Wanderer::Item, Page, 20);
    player.Order(Wanderer::Item, Ink, 1);
    player.Order(Wanderer::Money, 5000, 0);
    for (uint32_t place = 1; place <= 14; place++) {
        const auto entered = enter(place);
        EXPECT_NE(entered._dwChronicleList.uiOptionIndex[place - 1], 0u);
        EXPECT_EQ(entered._uiRegistComplete, place == 14 ? 1u : 0u);
    }
    EXPECT_EQ(enter(1)._uiResult, uint32_t{ENUM_ALL_ERROR_CHRONICLE_REGIST_REDECLARED_PART_ERROR});

    CP_CHRONICLE_OPTION_REROLL draw;
    draw._uiChronicleIndex = draw._uiChroniclePiece = 1;
    player.Send(draw);
    const auto drawn = player.Await<SP_CHRONICLE_OPTION_REROLL>();
    ASSERT_EQ(drawn->_uiResult, 0u);
    CP_CHRONICLE_OPTION_SELECT choice;
    choice._uiChronicleIndex = choice._uiChroniclePiece = 1;
    choice._uiOptionIndex = 999;
    player.Send(choice);
    EXPECT_NE(player.Await<SP_CHRONICLE_OPTION_SELECT>()->_uiResult, 0u);
    choice._uiOptionIndex = drawn->_uiOptionIndex[1];
    player.Send(choice);
    EXPECT_EQ(player.Await<SP_CHRONICLE_OPTION_SELECT>()->_dwChronicleList.uiOptionIndex[0], drawn->_uiOptionIndex[1]);

    CP_CHRONICLE_COMPLETE reward;
    reward._uiChronicleIndex = 1;
    player.Send(reward);
    EXPECT_EQ(player.Await<SP_CHRONICLE_COMPLETE>()->_uiResult, 0u);
    player.Send(reward);
    EXPECT_NE(player.Await<SP_CHRONICLE_COMPLETE>()->_uiResult, 0u);
}
