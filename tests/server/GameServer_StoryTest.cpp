// What happens in the story: things that are used at their place or wake foes, and the choice between two ways.
#include "MakeHero.h"
#include "Quester.h"
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "protocol/Clans.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"

// A player who is stronger than his chapter needs, and who can pay for the ways there.
class StoryTest : public QuesterTest {
protected:
    void SetUp() override {
        player.Order(Wanderer::Level, 60);
        player.Order(Wanderer::Money, 10'000);
    }

    static constexpr Spot AtTheCamp{33, 57}; // the bandits' camp, on the first map
};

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

TEST_F(StoryTest, NobodyAttacksThePlayerWhileHeListens) {
    constexpr int Torches = 6, Torch = 2903;
    constexpr int StrikesWithinMs = 5000; // how soon a bandit strikes who sees the player
    ASSERT_TRUE(player.Begins(Torches) && player.IsLedTo(Torches));
    for (int i = 0; i < 3; i++) ASSERT_EQ(player.Use(Torch, player.Got(Torch)), SUCCESS);
    ASSERT_TRUE(player.GoTo(FirstMap, AtTheCamp) && player.WalkNear(player.Nearest(Bandit)));
    const auto attacks = [&] {
        player.Settle();
        return std::ranges::count(player.All<SP_Attack>(), player.Own.dwFieldUnique,
                                  [](const SP_Attack& blow) { return uint32_t{blow.dwFieldUnique_Target}; });
    };
    ASSERT_EQ(player.AskForReward(Torches), SUCCESS) << "somebody offers him the next quest";
    const auto before = attacks();
    server.Pass(2 * StrikesWithinMs);
    EXPECT_EQ(attacks(), before);
    for (int i = 0; i < 5 && attacks() == before; i++) { // the bandits wander about, so he goes after them
        ASSERT_TRUE(player.WalkNear(player.Nearest(Bandit)));
        player.StepTo({player.At.X, player.At.Y + 1});
        player.StepTo({player.At.X, player.At.Y - 1});
        server.Pass(StrikesWithinMs);
    }
    EXPECT_GT(attacks(), before);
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
        server.Pass(Wanderer::RestMs);
    }
    for (const uint32_t loot : found()) player.PickUp(loot);
    ASSERT_TRUE(player.HasReached(Ornament));
    EXPECT_EQ(player.AskForReward(Ornament), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Norigae) << "it is handed over";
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
        server.Pass(SecondMs); // less time than the slain goblins need to come back
        ASSERT_TRUE(player.Hunt(Goblin, [&] { return player.IsLedTo(Fire); }));
    }
    EXPECT_EQ(player.CountOf(Fire, GoblinsSlain), wanted);
}

TEST_F(QuesterTest, AQuestLeadsIntoAHuntingGroundForItsPrice) {
    constexpr int Ferry = 101, Price = 800;
    player.Order(Wanderer::Story, Ferry);
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Accept, Ferry).iResult, ENUM_ALL_ERROR_QUEST_ERROR_LEVEL);
    player.Order(Wanderer::Level, 60);
    ASSERT_TRUE(player.Accepts(Ferry));
    player.Order(Wanderer::Money, Price - 1 - static_cast<int>(player.KnownCoins()));
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Move, Ferry).iResult, ENUM_ALL_ERROR_WARP_MONEY_ERROR);
    player.Order(Wanderer::Money, 1);
    ASSERT_TRUE(player.IsLedTo(Ferry));
    EXPECT_EQ(player.KnownCoins(), 0);
    player.Settle();
    ASSERT_FALSE(player.All<SP_MUNPA_RAID_DUNGEON_TIME>().Empty()) << "he may stay for a while";
}

// A quest of the story offers two ways. A player who has chosen one looks different to everybody from then on.
class ChoiceOfAWayTest : public QuesterTest {
protected:
    void SetUp() override {
        ASSERT_TRUE(neighbour.Play("임꺽정"));
        player.Order(Wanderer::Level, 30);
        ASSERT_TRUE(player.Begins(Choice));
    }
    SP_Quest_Process Ask(int action, int way = None) {
        CP_Quest_Process request;
        request.iType = action;
        request.iQIDX = Choice;
        request.iSelectNum = way;
        player.Send(request);
        return player
            .AwaitWhere<SP_Quest_Process>([action](const SP_Quest_Process& news) { return news.iType == action; })
            .value_or(SP_Quest_Process{.iResult = -1});
    }
    static bool IsGhost(const PC_Info_New& look) {
        return look.GetOriginPCIndex() == Ghost && PersonDetail::Grade.In(look.dwDetail) == GradeOfGhosts;
    }

    enum { None, AnotherWay, OfGhosts, Unknown };
    static constexpr int Choice = 106, Archer = 1, Ghost = 81, GradeOfGhosts = 12;
    const int next = TheWorld().Quests.at(Choice).Next;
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
    EXPECT_EQ(listed->charInfo.pcIndex, Archer) << "whoever he has become, the choice shows his class";
    EXPECT_TRUE(IsGhost(player.Own._PC_Info));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, next);
    neighbour.Settle();
    EXPECT_TRUE(IsGhost(neighbour.All<SP_Appear>().Last()._PC_Info));
}

// A player had finished the story before it got more chapters. As soon as he signs in, he goes on with the new ones.
TEST(GameServer, TheStoryGoesOnForWhoHadFinishedIt) {
    constexpr int FormerEnd = 29; // the last quest then, see StoryEnd
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const Server::World& world = TheWorld();
    Server::Accounts accounts(world, options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
    const auto hero = MakeHero(accounts, "test1");
    hero->Story.Index = 0;
    hero->Skills[KnownSkill::GiftOfHeaven] = 1; // he has chosen a way, or he would be asked for that first
    accounts.Save();
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, world.Quests.at(FormerEnd).Next);
}

// The chapters of the story have got other numbers since. A player who was in the middle of one goes on with the same
// chapter, and keeps his place afterwards.
TEST(GameServer, WhoWasInAChapterThatHasGotAnotherNumberGoesOnWithIt) {
    constexpr int Before = 146, Now = 149; // numbers of the same chapter
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::Accounts accounts(TheWorld(), options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        MakeHero(accounts, "test1")->Story = {.Index = Before, .IsTaken = true};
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
