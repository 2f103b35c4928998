// Quests of the story and beside it.
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PartyActions.h"
#include "server/Accounts.h"

#include <gtest/gtest.h>

TEST(GameServer, TheGuideFollowsTheStory) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팥쥐"));
    player.Settle(); // the greeting tells of it, too
    const auto progress = [&] {
        player.Send(CP_GUIDE_QUEST());
        return uint32_t{player.Await<SP_GUIDE_QUEST>()->stGuideQuestDataList[0].uiProgress};
    };
    EXPECT_EQ(progress(), 0u);
    player.Order(Wanderer::Story, 3);
    EXPECT_EQ(progress(), 2u);
}

// Who can heal others has somebody to heal in his first minutes: he asks for it, feels better, and pays for it.
TEST(GameServer, HealersFindSomebodyWounded) {
    constexpr int Leather = 3, Patient = 1013;
    const struct {
        PCJob Job;
        int Heals; // the skill; none
        const char* Name;
    } cases[] = {{PCJob::Doctor, 1502, "허준"}, {PCJob::Monk, 1406, "원효"}, {PCJob::SwordsMan, 0, "무명"}};
    for (const auto& [job, skill, name] : cases) {
        SCOPED_TRACE(name);
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Wanderer player(server);
        ASSERT_TRUE(player.Play(name, job));
        player.Order(Wanderer::Story, Leather);
        ASSERT_EQ(player.AskAboutQuest(QuestAction::Accept, Leather).iResult, SUCCESS);
        ASSERT_TRUE(player.GoTo(FirstMap, {112, 47}));
        server.Pass(2000);
        if (skill == 0) {
            EXPECT_TRUE(player.Companions().Empty());
            continue;
        }
        ASSERT_EQ(player.Companions().Count(), 1);
        const PartyMemberInfo wounded = player.Companions()[0];
        EXPECT_LT(wounded.fHp, 50);
        const auto isHealed = [&] {
            player.Settle();
            return std::ranges::any_of(player.All<SP_Quest_Process>(), [](const SP_Quest_Process& news) {
                return news.iQIDX == Patient && news.iType == QuestAction::Complete;
            });
        };
        for (int needles = 0; needles < 4 && !isHealed(); needles++) {
            player.Cast(skill, wounded.fieldunique);
            server.Pass(10'000);
        }
        EXPECT_TRUE(isHealed());
        EXPECT_GT(player.Companions()[0].fHp, 70);
        EXPECT_EQ(player.AskAboutQuest(QuestAction::RewardSide, Patient).iResult, SUCCESS);
        server.Pass(2000);
        player.Settle();
        EXPECT_EQ(player.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave)) << "he goes home";
    }
}

TEST(GameServer, SideQuestsAskForWhatPlayersWearKnowAndSetUp) {
    using QuestAction::AcceptSide, QuestAction::Goal;
    constexpr int Book = 2101;
    enum { Tools = 1008, Skills = 1010, Journey = 1011 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팥쥐"));
    for (const auto& [type, value] :
         {std::pair(Wanderer::Level, 20), {Wanderer::Money, 100'000}, {Wanderer::Story, 21}})
        player.Order(type, value);
    for (int quest : {Tools, Skills, Journey}) ASSERT_EQ(player.AskAboutQuest(AcceptSide, quest).iResult, SUCCESS);
    const auto count = [&](int quest, int goal) {
        server.Pass(1500);
        player.Settle();
        int now = 0;
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Goal && news.iQIDX == quest && news.iGoalNum == goal) now = news.iVar;
        return now;
    };
    EXPECT_EQ(count(Journey, 1), 1) << "potions are drunk by themselves from the start";
    EXPECT_EQ(count(Journey, 3), 15);
    CP_Equip sword;
    sword.u64ItemUnique = player.Give(Sword);
    EXPECT_EQ(count(Tools, 1), 1) << "any weapon does";
    CP_Dequip first; // the one that everybody begins with
    first.u64ItemUnique = player.HeldFromStart(WoodenSword);
    player.Send(first);
    player.Send(sword);
    EXPECT_TRUE(player.Await<SP_myEquip>());
    EXPECT_EQ(count(Tools, 1), 1);
    uint64_t stones = 0; // the first ones come with the quest
    for (const auto& gained : player.All<SP_Item>())
        if (gained.item.iIndex == KnownItem::EnhancingStone) stones = gained.item.i64unique;
    CP_ItemEnchant enhance;
    enhance.u64ItemUnique_Target = sword.u64ItemUnique;
    enhance.u64ItemUnique_Material = stones;
    player.Send(enhance);
    EXPECT_TRUE(player.Await<SP_ItemEnchant>());
    EXPECT_EQ(count(Tools, 2), 1);
    EXPECT_EQ(player.Use(Book, player.Give(Book)), SUCCESS);
    EXPECT_EQ(count(Skills, 2), 1);
}

TEST(GameServer, LeadsThroughTheFirstQuests) {
    using QuestAction::Accept, QuestAction::Complete, QuestAction::Reward, QuestAction::Move, QuestAction::AcceptSide,
        QuestAction::GiveUpSide, QuestAction::Goal;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, 1);
    enum { Elder = 1, Hares, Hides, Smith, Next, Side = 1001, LaterSide = 1003 }; // quests
    constexpr int ElderHimself = 3001, SmithHimself = 3003, Nobody = 12345;
    auto ask = [&](int type, int quest, uint32_t npc = 0) { return player.AskAboutQuest(type, quest, npc); };
    auto isReached = [&](int quest) {
        player.Settle();
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Complete && news.iQIDX == quest) return true;
        return false;
    };
    auto move = [&](int quest) { return ask(Move, quest).iResult == SUCCESS && player.EnterMap(); };
    auto talk = [&](int quest, int npc) {
        EXPECT_TRUE(move(quest));
        return ask(Goal, quest, player.Nearest(npc)).iResult;
    };
    EXPECT_EQ(ask(Accept, Hares).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);
    EXPECT_EQ(ask(AcceptSide, LaterSide).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);

    // A talk. Nothing is paid before.
    EXPECT_EQ(ask(Accept, Elder).iResult, SUCCESS);
    EXPECT_EQ(ask(Reward, Elder).iResult, ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR);
    EXPECT_EQ(ask(Goal, Elder, Nobody).iResult, ENUM_ALL_ERROR_QUEST_ERROR_TARGET_NULL);
    EXPECT_EQ(talk(Elder, ElderHimself), SUCCESS);
    ASSERT_TRUE(isReached(Elder));
    const auto money = player.All<SP_Money>();
    EXPECT_EQ(ask(Reward, Elder).iVar, Hares);
    EXPECT_EQ(player.Coins() - (money.Empty() ? player.Own.money : money.Last().i64Money), 100);
    EXPECT_EQ(player.All<SP_Item>().Last().item._ui32Count, 25u) << "five potions more";
    EXPECT_EQ(ask(Reward, Elder).iResult, ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR) << "once only";

    // Five hares, which count one by one.
    ASSERT_EQ(ask(Accept, Hares).iResult, SUCCESS);
    for (int i = 0; i < 20 && !isReached(Hares); i++) {
        ASSERT_TRUE(player.Hunt(Hare, [&] { return move(Hares); }));
        server.Pass(3000);
    }
    List<int> counts;
    for (const auto& news : player.All<SP_Quest_Process>())
        if (news.iType == Goal && news.iQIDX == Hares) counts.Add(news.iVar);
    EXPECT_EQ(counts, (List<int>{1, 2, 3, 4, 5}));
    EXPECT_EQ(ask(Reward, Hares).iVar, Hides);

    // Six of their skins, which are handed over.
    ASSERT_EQ(ask(Accept, Hides).iResult, SUCCESS);
    for (int i = 0; i < 40 && !isReached(Hides); i++) {
        ASSERT_TRUE(player.Hunt(Hare, [&] { return move(Hides); }));
        player.Settle();
        for (const auto& loot : player.All<SP_FieldItem_Create>()) {
            CP_FieldItem_Pickup pickup;
            pickup.uFieldUnique = loot.uFieldUnique;
            if (Spot::Of(loot._position).StepsTo(player.At) <= 3) player.Send(pickup);
        }
        server.Pass(3000);
    }
    ASSERT_TRUE(isReached(Hides));
    EXPECT_EQ(ask(Reward, Hides).iVar, Smith);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Hide);

    // Beside the story a side quest can be taken and given up.
    ASSERT_EQ(ask(Accept, Smith).iResult, SUCCESS);
    EXPECT_EQ(talk(Smith, SmithHimself), SUCCESS);
    EXPECT_EQ(ask(Reward, Smith).iVar, Next);
    EXPECT_EQ(ask(AcceptSide, Side).iResult, SUCCESS);
    EXPECT_EQ(ask(AcceptSide, Side).iResult, ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR);
    EXPECT_EQ(ask(GiveUpSide, Side).iResult, SUCCESS);
}

TEST(GameServer, QuestsAreKeptForWhoSignsOut) {
    enum { Next = 5, Side = 1001 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    player.Order(Wanderer::Level, 20);
    player.Order(Wanderer::Story, Next);
    ASSERT_EQ(player.AskAboutQuest(QuestAction::Accept, Next).iResult, SUCCESS);
    ASSERT_EQ(player.AskAboutQuest(QuestAction::AcceptSide, Side).iResult, SUCCESS);
    ASSERT_TRUE(player.SignOut());
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    const SP_MyQuestInfo kept = again.All<SP_MyQuestInfo>().Last();
    EXPECT_EQ(kept.quest_Main.iQIDX, Next);
    EXPECT_TRUE(kept.quest_Main.bProgress);
    EXPECT_EQ(kept.quest_Sub[0].iQIDX, Side);
}

TEST(GameServer, NobodyIsBittenWhoListensAfterTakingHisLoot) {
    using QuestAction::Accept, QuestAction::Complete;
    constexpr int Quest = 9;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고") && player.GoTo(FirstMap, {26, 69}));
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Story, Quest);
    ASSERT_EQ(player.AskAboutQuest(Accept, Quest).iResult, SUCCESS);
    ASSERT_TRUE(player.Hunt(BanditChief, [&] { return player.GoTo(FirstMap, {26, 69}); }));
    player.Settle();
    ASSERT_TRUE(std::ranges::any_of(player.All<SP_Quest_Process>(), [](const SP_Quest_Process& news) {
        return news.iType == Complete && news.iQIDX == Quest;
    }));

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
    server.Pass(15'000);                               // by now it is anybody's
    for (int i = 0; i < 5 && bites() == before; i++) { // they wander about
        ASSERT_TRUE(player.WalkNear(player.Nearest(Bandit)));
        player.StepTo({player.At.X, player.At.Y + 1});
        player.StepTo({player.At.X, player.At.Y - 1});
        server.Pass(5000);
    }
    EXPECT_GT(bites(), before);
}

TEST(GameServer, ThingsOfAQuestBelongToItsPlaceAndToNobodyElse) {
    using QuestAction::Accept, QuestAction::Complete, QuestAction::Reward, QuestAction::Move;
    enum { Torches = 6, Ornament = 8, Torch = 2903, Norigae = 2902, Bandit = 2005 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Money, 10'000);
    const auto ask = [&](int type, int quest) { return int{player.AskAboutQuest(type, quest).iResult}; };
    const auto isReached = [&](int quest) {
        player.Settle();
        const auto all = player.All<SP_Quest_Process>();
        return std::any_of(all.begin(), all.end(),
                           [&](const auto& news) { return news.iType == Complete && news.iQIDX == quest; });
    };
    player.Order(Wanderer::Story, Torches);
    ASSERT_EQ(ask(Accept, Torches), SUCCESS);
    player.Settle();
    uint64_t torches = 0;
    for (const auto& gained : player.All<SP_Item>())
        if (gained.item.iIndex == Torch) torches = gained.item.i64unique;
    ASSERT_NE(torches, 0u) << "they come with the quest";
    EXPECT_NE(player.Use(Torch, torches), SUCCESS) << "far from the fence";
    ASSERT_TRUE(ask(Move, Torches) == SUCCESS && player.EnterMap());
    for (int i = 0; i < 3; i++) EXPECT_EQ(player.Use(Torch, torches), SUCCESS);
    EXPECT_TRUE(isReached(Torches));
    EXPECT_EQ(ask(Reward, Torches), SUCCESS);

    const auto found = [&] {
        player.Settle();
        std::set<uint32_t> all;
        for (const auto& loot : player.All<SP_FieldItem_Create>())
            if (loot.itemIndex == Norigae) all.insert(loot.uFieldUnique);
        return all;
    };
    player.Order(Wanderer::Story, Ornament);
    const auto back = [&] { return player.GoTo(FirstMap, {33, 57}); };
    ASSERT_TRUE(back());
    for (int i = 0; i < 8; i++) ASSERT_TRUE(player.Hunt(Bandit, back));
    EXPECT_TRUE(found().empty()) << "nobody has asked for it yet";
    ASSERT_EQ(ask(Accept, Ornament), SUCCESS);
    for (int i = 0; i < 40 && found().empty(); i++) {
        ASSERT_TRUE(player.Hunt(Bandit, back));
        server.Pass(3000);
    }
    for (uint32_t loot : found()) {
        CP_FieldItem_Pickup pickup;
        pickup.uFieldUnique = loot;
        player.Send(pickup);
    }
    ASSERT_TRUE(isReached(Ornament));
    EXPECT_EQ(ask(Reward, Ornament), SUCCESS);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Norigae) << "it is handed over";
}

TEST(GameServer, AGuardPostHasEyesForWhoHasPaintedThem) {
    enum { Quest = 143, Ink = 9015, Blind = 3069, Seeing = 3070 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Story, Quest);
    ASSERT_EQ(player.AskAboutQuest(QuestAction::Accept, Quest).iResult, SUCCESS);
    player.Settle();
    uint64_t ink = 0;
    for (const auto& gained : player.All<SP_Item>())
        if (gained.item.iIndex == Ink) ink = gained.item.i64unique;
    ASSERT_TRUE(player.GoTo(FoxPass, {112, 55}));
    ASSERT_NE(player.Nearest(Blind), 0u);
    ASSERT_EQ(player.Use(Ink, ink), SUCCESS);
    player.Settle();
    ASSERT_FALSE(player.All<SP_NPC_CHANGE>().Empty());
    EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Seeing);
    ASSERT_TRUE(player.GoTo(FirstMap, {33, 57}) && player.GoTo(FoxPass, {112, 55}));
    EXPECT_NE(player.Nearest(Seeing), 0u) << "it keeps them";
}

// They come for the light, and for nobody who hasn't lit it. Grounds are entered by their own way alone.
TEST(GameServer, ThingsOfTheStoryWakeFoes) {
    using QuestAction::Accept, QuestAction::Move, QuestAction::Goal;
    enum { Fire = 100, Ember = 9028, Goblin = 2008, Ferry = 101 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    player.Order(Wanderer::Story, Ferry);
    EXPECT_EQ(player.AskAboutQuest(Accept, Ferry).iResult, ENUM_ALL_ERROR_QUEST_ERROR_LEVEL);
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_EQ(player.AskAboutQuest(Accept, Ferry).iResult, SUCCESS);
    EXPECT_EQ(player.AskAboutQuest(Move, Ferry).iResult, ENUM_ALL_ERROR_QUEST_ERROR_WARP_FAIL);

    player.Order(Wanderer::Story, Fire);
    ASSERT_EQ(player.AskAboutQuest(Accept, Fire).iResult, SUCCESS);
    player.Settle();
    uint64_t ember = 0;
    for (const auto& gained : player.All<SP_Item>())
        if (gained.item.iIndex == Ember) ember = gained.item.i64unique;
    const auto back = [&] { return player.AskAboutQuest(Move, Fire).iResult == SUCCESS && player.EnterMap(); };
    ASSERT_TRUE(back());
    ASSERT_EQ(player.Use(Ember, ember), SUCCESS);
    const auto slain = [&] {
        player.Settle();
        int most = 0;
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Goal && news.iQIDX == Fire && news.iGoalNum == 2) most = std::max(most, int{news.iVar});
        return most;
    };
    const int wanted = TheWorld().Quests.at(Fire).Goals[1].Amount;
    for (int i = 0; i < 10 && slain() < wanted; i++) {
        server.Pass(1500); // less than it takes those who live there to come back
        ASSERT_TRUE(player.Hunt(Goblin, back));
    }
    EXPECT_EQ(slain(), wanted);
}

// One of three merchants is a fox. He gets away with it until both others have spoken; a cub laughs at who doubts them.
TEST(GameServer, AFalseMerchantHasToBeDoubted) {
    enum { Riddle = 22, Salter = 3071, Potter = 3072, False = 3073, SalterDoubted = 118, Cub = 2007 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    player.Order(Wanderer::Story, Riddle);
    ASSERT_EQ(player.AskAboutQuest(QuestAction::Accept, Riddle).iResult, SUCCESS);
    ASSERT_TRUE(player.GoTo(FoxPass, {109, 59}));
    const auto solvesBy = [&](int person) {
        EXPECT_EQ(player.AskAboutQuest(QuestAction::Goal, Riddle, player.Nearest(person)).iResult, SUCCESS);
        player.Settle();
        return std::ranges::any_of(player.All<SP_Quest_Process>(), [](const SP_Quest_Process& news) {
            return news.iType == QuestAction::Complete && news.iQIDX == Riddle;
        });
    };
    const auto cubs = [&] { // some live there, too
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
    Wanderer player(server);
    ASSERT_TRUE(player.Play("길동"));
    player.Order(Wanderer::Story, Chief);
    ASSERT_EQ(player.AskAboutQuest(QuestAction::Accept, Chief).iResult, SUCCESS);
    ASSERT_TRUE(player.AskAboutQuest(QuestAction::Move, Chief).iResult == SUCCESS && player.EnterMap());
    const Server::QuestKind& quest = TheWorld().Quests.at(Chief);
    EXPECT_GT(player.At.StepsTo(quest.Place), TheWorld().Npcs.at(quest.Goals[0].Targets[0]).Sight);
    EXPECT_TRUE(player.At.Sees(quest.Place));
}

// A quest of the story asks for a way. Whoever goes it looks different to everybody from then on.
TEST(GameServer, TheStoryLeadsToTheChoiceOfAWay) {
    using QuestAction::Accept, QuestAction::Reward, QuestAction::Move;
    constexpr int Choice = 106, OfGhosts = 2, Ghost = 81, Grade = 12;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), neighbour(server, "test2");
    ASSERT_TRUE(player.Play("연오") && neighbour.Play("세오"));
    player.Order(Wanderer::Level, 30);
    player.Order(Wanderer::Story, Choice);
    const int next = TheWorld().Quests.at(Choice).Next;
    const auto ask = [&](int type, int way = 0) {
        CP_Quest_Process request;
        request.iType = type;
        request.iQIDX = Choice;
        request.iSelectNum = way;
        player.Send(request);
        for (;;) {
            const auto answer = player.Await<SP_Quest_Process>();
            if (!answer || answer->iType == type)
                return answer ? std::pair(int{answer->iResult}, int{answer->iVar}) : std::pair(-1, 0);
        }
    };
    const auto isGhost = [&](const PC_Info_New& look) {
        return look.GetOriginPCIndex() == Ghost && PersonDetail::Grade.In(look.dwDetail) == Grade;
    };
    EXPECT_EQ(ask(Accept).first, SUCCESS);
    EXPECT_NE(ask(Move).first, SUCCESS) << "without a choice";
    EXPECT_NE(ask(Move, 3).first, SUCCESS);
    EXPECT_NE(ask(Reward).first, SUCCESS);
    ASSERT_EQ(ask(Move, OfGhosts).first, SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(ask(Move, 1).first, SUCCESS) << "it is chosen";
    EXPECT_EQ(ask(Reward), std::pair(int{SUCCESS}, next));
    const auto seen = neighbour.Await<SP_CHARACTER_UPGRADE>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(std::tuple(uint32_t{seen->_ui32Fieldunique}, int{seen->_i32GradeJob}, int{seen->_i32OriginPcIndex}),
              std::tuple(uint32_t{player.Own.dwFieldUnique}, Grade, Ghost));

    ASSERT_TRUE(player.SignOut());
    const auto listed = player.ChooseServer();
    ASSERT_TRUE(listed && player.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(listed->charInfo.pcIndex, Ghost);
    EXPECT_TRUE(isGhost(player.Own._PC_Info));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, next);
    neighbour.Settle();
    EXPECT_TRUE(isGhost(neighbour.All<SP_Appear>().Last()._PC_Info));
}

// Whoever was at its end when more of it came goes on there, as soon as he signs in.
TEST(GameServer, TheStoryGoesOnForWhoHadFinishedIt) {
    constexpr int FormerEnd = 29, GiftOfHeaven = 1008;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    const Server::World& world = TheWorld();
    Server::Accounts accounts(world, options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
    accounts.Make(accounts.Of("test1"), 11, 1, 0, "바리", 0)->Story.Index = 0;
    accounts.All()[0]->Skills[GiftOfHeaven] = 1;
    accounts.Save();
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, world.Quests.at(FormerEnd).Next);
}

// Its chapters have got other numbers since. Who was in the midst of one goes on there, and stays there afterwards.
TEST(GameServer, TheStoryKeepsThePlaceOfEverybody) {
    constexpr int Before = 146, Now = 149;
    TemporaryFolder folder;
    Server::Options options;
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::Accounts accounts(TheWorld(), options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        accounts.Make(accounts.Of("test1"), 11, 1, 0, "바리", 0)->Story = {Before, true, {}};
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

// Its quests follow each other without a word of the player, people speak up meanwhile, and the last one pays for all.
TEST(GameServer, AChainGoesOnUntilItIsPaid) {
    using QuestAction::Complete, QuestAction::AcceptSide, QuestAction::MoveForSide, QuestAction::RewardSide,
        QuestAction::Goal;
    using QuestAction::SpeakUp, QuestAction::GoOn;
    constexpr int Smith = 3003, Innkeeper = 3004;
    enum { First = 1005, Dogs, Last };        // its quests
    enum { Halfway = 1, AtTheBeginning = 6 }; // when somebody speaks up
    using Event = std::tuple<int, int, int>;  // its kind, the quest, and the next one or what is said
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    player.Order(Wanderer::Level, 30);
    const auto ask = [&](int type, int quest, uint32_t npc = 0) {
        return int{player.AskAboutQuest(type, quest, npc).iResult};
    };
    const auto talk = [&](int quest, int npc) {
        EXPECT_EQ(ask(MoveForSide, quest), SUCCESS);
        EXPECT_TRUE(player.EnterMap());
        EXPECT_EQ(ask(Goal, quest, player.Nearest(npc)), SUCCESS);
    };
    const auto story = [&] { // what came beside the counts
        player.Settle();
        std::vector<Event> all;
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == SpeakUp || news.iType == GoOn || (news.iType == Complete && !news.bAnswer))
                all.emplace_back(news.iType, news.iQIDX, news.iGoalNum + news.iVar);
        return all;
    };
    ASSERT_EQ(ask(AcceptSide, First), SUCCESS);
    talk(First, Smith);
    std::vector<Event> expected{{GoOn, First, Dogs}, {SpeakUp, Dogs, AtTheBeginning}};
    EXPECT_EQ(story(), expected);
    EXPECT_NE(ask(RewardSide, First), SUCCESS) << "there is none";
    const auto hunt = [&] {
        return player.Hunt(WildDog, [&] { return ask(MoveForSide, Dogs) == SUCCESS && player.EnterMap(); });
    };
    for (int i = 0; i < 20 && std::ranges::count(story(), Event(GoOn, Dogs, Last)) == 0; i++) {
        ASSERT_TRUE(hunt());
        server.Pass(3000);
    }
    for (const Event& next : {Event(SpeakUp, Dogs, Halfway), Event(GoOn, Dogs, Last), {SpeakUp, Last, AtTheBeginning}})
        expected.push_back(next);
    EXPECT_EQ(story(), expected);
    talk(Last, Innkeeper);
    EXPECT_EQ(story().back(), Event(Complete, Last, 0));
    EXPECT_EQ(ask(RewardSide, Last), SUCCESS);
    EXPECT_NE(ask(AcceptSide, First), SUCCESS) << "it is told once";
}

TEST(GameServer, WhoKnowsTheGameSkipsItsTutorial) {
    constexpr int After = 6;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    player.Send(CP_TUTORIAL_SKIP());
    const auto answer = player.Await<SP_TUTORIAL_SKIP>();
    EXPECT_EQ(std::pair(int{answer->_i32Result}, int{answer->_iQuestIndex}), std::pair(int{SUCCESS}, After));
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Accept, After).iResult, SUCCESS);
    player.Send(CP_TUTORIAL_SKIP());
    EXPECT_NE(player.Await<SP_TUTORIAL_SKIP>()->_i32Result, SUCCESS) << "it is over";
}
