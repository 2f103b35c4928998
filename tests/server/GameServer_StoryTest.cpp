// What happens in the story: things that wake foes or change a place, merchants who lie, and the choice between two
// ways.
#include "Quester.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "protocol/PackedDetails.h"
#include "server/Accounts.h"

#include <gtest/gtest.h>

// A player who is stronger than his chapter needs, and who can pay for the ways there.
class StoryTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(player.Play("심청"));
        player.Order(Wanderer::Level, 60);
        player.Order(Wanderer::Money, 10'000);
    }

    static constexpr Spot AtTheCamp{33, 57}; // the bandits' camp, on the first map
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Quester player{server};
};

TEST_F(StoryTest, NobodyIsBittenWhoListensAfterTakingHisLoot) {
    constexpr int Chief = 9; // the quest
    constexpr Spot BesideHim{26, 69};
    const auto goThere = [&] { return player.GoTo(FirstMap, BesideHim); };
    ASSERT_TRUE(goThere() && player.Begins(Chief));
    ASSERT_TRUE(player.Hunt(BanditChief, goThere));
    ASSERT_TRUE(player.HasReached(Chief));

    const auto bites = [&] {
        player.Settle();
        return std::ranges::count(player.All<SP_Attack>(), player.Own.dwFieldUnique,
                                  [](const SP_Attack& blow) { return uint32_t{blow.dwFieldUnique_Target}; });
    };
    const auto before = bites();
    server.Pass(5000);
    ASSERT_TRUE(player.WalkNear(player.Nearest(Bandit))) << "some of it lies about there, too";
    server.Pass(5000);
    EXPECT_EQ(bites(), before);
    server.Pass(15'000);                               // by now anybody may take the loot, so he is attacked again
    for (int i = 0; i < 5 && bites() == before; i++) { // the bandits wander about, so he goes after them
        ASSERT_TRUE(player.WalkNear(player.Nearest(Bandit)));
        player.StepTo({player.At.X, player.At.Y + 1});
        player.StepTo({player.At.X, player.At.Y - 1});
        server.Pass(5000);
    }
    EXPECT_GT(bites(), before);
}

TEST_F(StoryTest, TorchesBurnAtTheFenceOnly) {
    constexpr int Torches = 6, Torch = 2903; // the quest, and the item that comes with it
    ASSERT_TRUE(player.Begins(Torches));
    const uint64_t torches = player.Got(Torch);
    ASSERT_NE(torches, 0u);
    EXPECT_NE(player.Use(Torch, torches), SUCCESS) << "far from the fence";
    ASSERT_TRUE(player.IsLedTo(Torches));
    for (int i = 0; i < 3; i++) EXPECT_EQ(player.Use(Torch, torches), SUCCESS);
    EXPECT_TRUE(player.HasReached(Torches));
    EXPECT_EQ(player.AskForReward(Torches), SUCCESS);
}

TEST_F(StoryTest, AnOrnamentIsOnlyFoundByWhoLooksForIt) {
    constexpr int Ornament = 8, Norigae = 2902; // the quest, and the item that it is about
    const auto found = [&] {
        player.Settle();
        std::set<uint32_t> all;
        for (const auto& loot : player.All<SP_FieldItem_Create>())
            if (loot.itemIndex == Norigae) all.insert(loot.uFieldUnique);
        return all;
    };
    player.Order(Wanderer::Story, Ornament);
    const auto back = [&] { return player.GoTo(FirstMap, AtTheCamp); };
    ASSERT_TRUE(back());
    for (int i = 0; i < 8; i++) ASSERT_TRUE(player.Hunt(Bandit, back));
    EXPECT_TRUE(found().empty()) << "nobody has asked for it yet";
    ASSERT_TRUE(player.Accepts(Ornament));
    for (int i = 0; i < 40 && found().empty(); i++) {
        ASSERT_TRUE(player.Hunt(Bandit, back));
        server.Pass(3000);
    }
    for (const uint32_t loot : found()) player.PickUp(loot);
    ASSERT_TRUE(player.HasReached(Ornament));
    EXPECT_EQ(player.AskForReward(Ornament), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Norigae) << "it is handed over";
}

TEST_F(StoryTest, AGuardPostHasEyesForWhoHasPaintedThem) {
    // The quest, the item that it brings, and the guard post without eyes and with them.
    constexpr int Eyes = 143, Ink = 9015, Blind = 3069, Seeing = 3070;
    constexpr Spot AtThePost{112, 55};
    ASSERT_TRUE(player.Begins(Eyes));
    const uint64_t ink = player.Got(Ink);
    ASSERT_TRUE(player.GoTo(FoxPass, AtThePost));
    ASSERT_NE(player.Nearest(Blind), 0u);
    ASSERT_EQ(player.Use(Ink, ink), SUCCESS);
    player.Settle();
    ASSERT_FALSE(player.All<SP_NPC_CHANGE>().Empty());
    EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Seeing);
    ASSERT_TRUE(player.GoTo(FirstMap, AtTheCamp) && player.GoTo(FoxPass, AtThePost));
    EXPECT_NE(player.Nearest(Seeing), 0u) << "it keeps them";
}

// The goblins come for the light, and don't come for anybody who hasn't lit it.
TEST_F(StoryTest, AFireWakesGoblins) {
    constexpr int Fire = 100, Ember = 9028, Goblin = 2008, GoblinsSlain = 2; // GoblinsSlain: the quest's second goal
    ASSERT_TRUE(player.Begins(Fire));
    const uint64_t ember = player.Got(Ember);
    ASSERT_TRUE(player.IsLedTo(Fire));
    ASSERT_EQ(player.Use(Ember, ember), SUCCESS);
    const int wanted = TheWorld().Quests.at(Fire).Goals[GoblinsSlain - 1].Amount;
    for (int i = 0; i < 10 && player.CountOf(Fire, GoblinsSlain) < wanted; i++) {
        server.Pass(1500); // less time than the slain goblins need to come back
        ASSERT_TRUE(player.Hunt(Goblin, [&] { return player.IsLedTo(Fire); }));
    }
    EXPECT_EQ(player.CountOf(Fire, GoblinsSlain), wanted);
}

TEST(GameServer, GroundsOfTheStoryAreForTheGrownAndEnteredByTheirOwnWay) {
    constexpr int Ferry = 101;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Quester player(server);
    ASSERT_TRUE(player.Play("심청"));
    player.Order(Wanderer::Story, Ferry);
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Accept, Ferry).iResult, ENUM_ALL_ERROR_QUEST_ERROR_LEVEL);
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.Accepts(Ferry));
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Move, Ferry).iResult, ENUM_ALL_ERROR_QUEST_ERROR_WARP_FAIL);
}

// One of three merchants is a fox. Nobody can expose him before both others have spoken. After that, a fox cub laughs
// at a player who doubts one of the others.
TEST(GameServer, AFalseMerchantHasToBeDoubted) {
    constexpr int Riddle = 22, SalterDoubted = 118; // the quest, and the number of what the player says in it
    enum { Cub = 2007, Salter = 3071, Potter, False };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Quester player(server);
    ASSERT_TRUE(player.Play("콩쥐") && player.Begins(Riddle));
    ASSERT_TRUE(player.GoTo(FoxPass, {109, 59}));
    const auto solvesBy = [&](int person) {
        EXPECT_EQ(player.TalkTo(person, Riddle), SUCCESS);
        return player.HasReached(Riddle);
    };
    const auto cubs = [&] { // some cubs live there anyway
        player.Settle();
        return std::ranges::count_if(player.All<SP_NPCAppear>(),
                                     [](const SP_NPCAppear& appear) { return appear._NpcIndex == Cub; });
    };
    const auto isLaughedAt = [&] {
        const auto before = cubs();
        CP_Quest_Process heard;
        heard.iType = ToInt(QUEST_MSG_TYPE::QUEST_MSG_TALK_ORDER);
        heard.iQIDX = Riddle;
        heard.iSelectNum = SalterDoubted;
        player.Send(heard);
        return cubs() > before;
    };
    EXPECT_FALSE(solvesBy(False));
    EXPECT_FALSE(solvesBy(Salter));
    EXPECT_FALSE(isLaughedAt()) << "he may still listen";
    EXPECT_FALSE(solvesBy(Potter));
    EXPECT_TRUE(isLaughedAt());
    EXPECT_TRUE(solvesBy(False));
}

TEST(GameServer, TheVillageCelebratesWhoHasOpenedThePass) {
    constexpr int Chief = 24, Post = 3074;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("길동"));
    for (const int quest : {Chief, Chief + 1}) {
        player.Order(Wanderer::Story, quest);
        ASSERT_TRUE(player.GoTo(FoxPass, {109, 59}) && player.GoTo(FirstMap, {160, 52}));
        EXPECT_EQ(player.Nearest(Post) != 0, quest > Chief);
    }
}

TEST(GameServer, WhoIsSentToASingleFoeLooksAtHimFromAfar) {
    constexpr int Chief = 9;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Quester player(server);
    ASSERT_TRUE(player.Play("길동"));
    ASSERT_TRUE(player.Begins(Chief) && player.IsLedTo(Chief));
    const Server::QuestKind& quest = TheWorld().Quests.at(Chief);
    EXPECT_GT(player.At.StepsTo(quest.Place), TheWorld().Npcs.at(quest.Goals[0].Targets[0]).Sight);
    EXPECT_TRUE(player.At.Sees(quest.Place));
}

// A quest of the story offers two ways. A player who has chosen one looks different to everybody from then on.
class ChoiceOfAWayTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(player.Play("연오") && neighbour.Play("세오"));
        player.Order(Wanderer::Level, 30);
        ASSERT_TRUE(player.Begins(Choice));
    }
    SP_Quest_Process Ask(int action, int way = None) {
        CP_Quest_Process request;
        request.iType = action;
        request.iQIDX = Choice;
        request.iSelectNum = way;
        player.Send(request);
        for (;;) {
            const auto answer = player.Await<SP_Quest_Process>();
            if (!answer || answer->iType == action) return answer.value_or(SP_Quest_Process{.iResult = -1});
        }
    }
    static bool IsGhost(const PC_Info_New& look) {
        return look.GetOriginPCIndex() == Ghost && PersonDetail::Grade.In(look.dwDetail) == GradeOfGhosts;
    }

    enum { None, AnotherWay, OfGhosts, Unknown };
    static constexpr int Choice = 106, Ghost = 81, GradeOfGhosts = 12;
    const int next = TheWorld().Quests.at(Choice).Next;
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Quester player{server};
    Wanderer neighbour{server, "test2"};
};

TEST_F(ChoiceOfAWayTest, IsMadeOnce) {
    for (const int way : {None, Unknown}) EXPECT_NE(Ask(QuestAction::Move, way).iResult, SUCCESS);
    EXPECT_NE(Ask(QuestAction::Reward).iResult, SUCCESS);
    ASSERT_EQ(Ask(QuestAction::Move, OfGhosts).iResult, SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(Ask(QuestAction::Move, AnotherWay).iResult, SUCCESS) << "it is chosen";
    const SP_Quest_Process reward = Ask(QuestAction::Reward);
    EXPECT_EQ(reward.iResult, SUCCESS);
    EXPECT_EQ(reward.iVar, next);
}

TEST_F(ChoiceOfAWayTest, ChangesHisLooksForEverybody) {
    ASSERT_EQ(Ask(QuestAction::Move, OfGhosts).iResult, SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    ASSERT_EQ(Ask(QuestAction::Reward).iResult, SUCCESS);
    const auto seen = neighbour.Await<SP_CHARACTER_UPGRADE>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->_ui32Fieldunique, player.Own.dwFieldUnique);
    EXPECT_EQ(seen->_i32GradeJob, GradeOfGhosts);
    EXPECT_EQ(seen->_i32OriginPcIndex, Ghost);

    ASSERT_TRUE(player.SignOut());
    const auto listed = player.ChooseServer();
    ASSERT_TRUE(listed && player.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(listed->charInfo.pcIndex, Ghost);
    EXPECT_TRUE(IsGhost(player.Own._PC_Info));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, next);
    neighbour.Settle();
    EXPECT_TRUE(IsGhost(neighbour.All<SP_Appear>().Last()._PC_Info));
}

// A player had finished the story before it got more chapters. As soon as he signs in, he goes on with the new ones.
TEST(GameServer, TheStoryGoesOnForWhoHadFinishedIt) {
    constexpr int FormerEnd = 29, GiftOfHeaven = 1008;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const Server::World& world = TheWorld();
    Server::Accounts accounts(world, options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
    accounts.Make(accounts.Of("test1"), Wanderer::FirstServer, ToInt(PCJob::SwordsMan), 0, "바리", 0)->Story.Index = 0;
    accounts.All()[0]->Skills[GiftOfHeaven] = 1;
    accounts.Save();
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, world.Quests.at(FormerEnd).Next);
}

// The chapters of the story have got other numbers since. A player who was in the middle of one goes on with the same
// chapter, and keeps his place afterwards.
TEST(GameServer, TheStoryKeepsThePlaceOfEverybody) {
    constexpr int Before = 146, Now = 149;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::Accounts accounts(TheWorld(), options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        accounts.Make(accounts.Of("test1"), Wanderer::FirstServer, ToInt(PCJob::SwordsMan), 0, "바리", 0)->Story = {
            Before, true, {}};
        accounts.Save();
    }
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    for (int visit = 0; visit < 2; ++visit) {
        ASSERT_TRUE(player.EnterAgain());
        const auto story = player.All<SP_MyQuestInfo>().Last().quest_Main;
        EXPECT_EQ(story.iQIDX, Now);
        EXPECT_TRUE(story.bProgress);
        ASSERT_TRUE(player.SignOut());
    }
}
