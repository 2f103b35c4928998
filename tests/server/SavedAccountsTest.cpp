// Players keep what they have, whatever the server no longer does. tests/server/saved has accounts that an older server
// has saved after some hours of play: each file has the lines of one that the server keeps, as an array.
#include "MakeHero.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "Wanderer.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Items.h"
#include "server/Player.h"

#include <gtest/gtest.h>

namespace {
constexpr int ComesBack = 1'783'400'000; // a date after all of them were saved

// A player who comes back with such an account. The test fails if he can't.
class Returner {
public:
    // Turns the array back into a file with one JSON text per line, starts a server on that file,
    // and signs in as the account in it. Account and Hero stay as the file had them, for the tests
    // to compare with what the server tells.
    explicit Returner(const std::string& file) {
        const Json lines = Json::Parse(*Files::Read("tests/server/saved/" + file + ".json"));
        std::string text;
        for (int i = 0; i < lines.Count(); ++i) {
            text += lines[i].Write() + "\n";
            // Each line goes into the server's file, but just the one with "Account" is kept for
            // comparing.
            if (lines[i].Has("Account")) Account = lines[i]["Account"];
        }
        // The tests compare the first character of the account, so that has to be the one whom
        // ComeBack enters with.
        Hero = Account["Heroes"][0];
        Files::Write(folder.Path() + "/accounts", text);
        Server.emplace(Server::Options{.Accounts = folder.Path() + "/accounts", .Date = ComesBack});
        Player.emplace(*Server, Account["Name"].Text());
        EXPECT_TRUE(Player->ComeBack());
        Player->Settle();
    }

    Json Account, Hero; // as they were saved
    // Server and Player are optional because they can begin only after the file is written. Server
    // stands before Player so that it outlives him: a Wanderer still looks into the server's log
    // when he is destroyed.
    std::optional<Server::StandIn> Server;
    std::optional<Wanderer> Player;

private:
    TemporaryFolder folder;
};
class SavedAccounts : public testing::TestWithParam<const char*> {};
} // namespace

TEST_P(SavedAccounts, AllThatAPlayerHasIsThereWhenHeSignsIn) {
    Returner returner(GetParam());
    EXPECT_FALSE(returner.Server->HasLogged("can't be read"));
    const SP_MyCharacterInfo_New& own = returner.Player->Own;
    const Json hero = returner.Hero;
    const Json belongings = hero["Belongings"];
    EXPECT_EQ(own.level, hero["Person"]["Level"].Int());
    EXPECT_EQ(own.expPoint, hero["Person"]["Exp"].Long());
    EXPECT_EQ(own.money, belongings["Money"].Long());
    // "Worn" has several lists, of which the first is compared. Its entries are the unique numbers
    // of items.
    const Json items = belongings["Items"], worn = belongings["Worn"][0];
    ASSERT_GT(items.Count(), 0);
    for (int i = 0; i < items.Count(); ++i) {
        const Json item = items[i];
        const auto kind = TheWorld().Items.find(item["Index"].Int());
        if (kind == TheWorld().Items.end()) continue; // it waits until its row is back
        // Items are matched by their unique number and not by their order, since a player may hold
        // several of the same kind.
        const auto held = std::ranges::find(own.ItemLiveData, static_cast<uint64_t>(item["Unique"].Long()),
                                            [](const ItemInfo_New& one) { return uint64_t{one.i64unique}; });
        ASSERT_NE(held, own.ItemLiveData.end()) << item.Write();
        EXPECT_EQ(held->iIndex, kind->first);
        EXPECT_EQ(held->_ui32Count, item["Count"].Int()) << item.Write();
        // The step of enhancing is packed into a number with other details, so it is unpacked
        // before comparing.
        EXPECT_EQ(ItemDetail::Step.In(held->dwDetailTwo), item["Step"].Int()) << item.Write();
    }
    // Here the order does matter: entry i is the same place on the body in both lists.
    for (int i = 0; i < worn.Count(); ++i) EXPECT_EQ(int64_t(own.u64ItemUnique[i]), worn[i].Long()) << i;
    const QuestInfo_Main story = returner.Player->All<SP_MyQuestInfo>().Last().quest_Main;
    const Json saved = hero["Deeds"]["Story"];
    EXPECT_EQ(story.iQIDX, saved["Index"].Int());
    EXPECT_EQ(bool{story.bProgress}, saved["IsTaken"].Bool());
    EXPECT_EQ(story.iCur1, saved["Counts"][0].Int());
}
INSTANTIATE_TEST_SUITE_P(All, SavedAccounts, testing::Values("beginner", "grown", "master"));

TEST(SavedAccount, ABeginnerGoesOnWithHisQuest) {
    constexpr int RiceCake = 2904, Ahead = 8; // the quest wants it at a place a few steps away
    constexpr Spot Place{52, 50};
    Returner returner("beginner");
    Wanderer& player = *returner.Player;
    // The results of the steps aren't looked at. If he doesn't get near enough, the checks below
    // fail instead.
    for (int steps = 0; steps < Ahead; ++steps) player.StepTowards(Place);
    EXPECT_EQ(player.Use(RiceCake), SUCCESS);
    EXPECT_EQ(player.Await<SP_Quest_Process>()->iVar, 1);
}
TEST(SavedAccount, AGrownPlayerHasHisGuardians) {
    Returner returner("grown");
    std::map<int, int> told, saved;
    const SP_SinSu_List list = returner.Player->All<SP_SinSu_List>().Last();
    // The list has a fixed number of places, and an index of 0 marks an empty one.
    for (const auto& held : list.stSinsuList)
        if (held.iIndex != 0) told[held.iIndex] = held.iCount;
    const Json guardians = returner.Hero["Features"]["Lasting"]["Spirits"]["Guardians"];
    // Each guardian is saved as a pair: its index, then an object with its count.
    for (int i = 0; i < guardians.Count(); ++i) saved[guardians[i][0].Int()] = guardians[i][1]["Count"].Int();
    EXPECT_FALSE(told.empty());
    EXPECT_EQ(told, saved);
}
// Older servers have sent invitations to clans by mail. They are letters like any other now.
TEST(SavedAccount, AGrownPlayerTakesALetterThatInvitedHimToAClan) {
    Returner returner("grown");
    Wanderer& player = *returner.Player;
    const Json mails = returner.Hero["Company"]["Mails"];
    uint32_t invitation = 0;
    for (int i = 0; i < mails.Count(); ++i)
        if (mails[i]["InvitesTo"].Long() != 0) invitation = static_cast<uint32_t>(mails[i]["Id"].Long());
    // Without such a letter in the saved file the test would prove nothing, so it ends here.
    ASSERT_NE(invitation, 0u);
    EXPECT_EQ(player.TakeMail(invitation), SUCCESS);
}
TEST(SavedAccount, AMasterStillLeadsHisClan) {
    Returner returner("master");
    Wanderer& player = *returner.Player;
    player.Send(CP_Munpa_Info());
    EXPECT_EQ(player.Await<SP_Munpa_Info>()->strMasterName, returner.Hero["Person"]["Name"].Text());
    EXPECT_EQ(player.ActInClan(ClanAction::Settings, 0, ClanJoining::ByApplication).iResult, SUCCESS);
}
// Makes two new characters who differ in one thing: the second has a saved gain of much life,
// under a number right after that of Standing. If the server still counted it, his power would be
// higher than that of the first.
TEST(SavedAccount, WhatOnceMadeStrongerAndIsGoneAddsNothing) {
    constexpr int MuchLife = 100'000;
    TemporaryFolder folder;
    const Server::Options options{.Accounts = folder.Path() + "/accounts"};
    {
        // Any line that is logged while these accounts are made and saved fails the test.
        Server::Accounts accounts(TheWorld(), options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        MakeHero(accounts, "test1");
        MakeHero(accounts, "test2")->Gains[ToInt(Server::GainOf::Standing) + 1].Stats = {
            {ToInt(Item_Option::ITO_ADD_HP), MuchLife}};
        // Saved and closed within this block, before the server opens the same file.
        accounts.Save();
    }
    Server::StandIn server(options);
    // The player is gone at the end of each call, so the two are never signed in at once.
    const auto powerOf = [&](const char* account) {
        Wanderer player(server, account);
        EXPECT_TRUE(player.ComeBack());
        player.Settle();
        return int64_t{player.All<SP_USER_CONTENTS_POWER>().Last().i32ContentsPower[PowerOf::Everything]};
    };
    EXPECT_EQ(powerOf("test2"), powerOf("test1"));
}
