// Quests, missions, books and events.
#include "TemporaryFolder.h"
#include "TheWorld.h"
#include "Wanderer.h"
#include "protocol/enums/PartyActions.h"
#include "server/Accounts.h"
#include "server/Hero.h"
#include "server/Table.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, BoardsOfferRequests) {
    enum { List = 0, Refresh = 1, Accept = 2, Decline = 3, Warp = 4, Complete = 5, Reward = 6 };
    constexpr int Hares = 101, Tusks = 102, Wolves = 103, Needed = 10;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팥쥐"));
    auto ask = [&](int type, int number) {
        CP_Request_Process request;
        request._i32Type = type;
        request._i32QIDX = number;
        player.Send(request);
        for (;;) {
            auto answer = player.Await<SP_Request_Process>();
            if (!answer || answer->_bAnswer) return answer ? int(answer->_i32Result) : -1;
        }
    };
    auto list = [&] {
        CP_Request_Process request;
        player.Send(request);
        return player.Await<SP_Request_List>().value_or(SP_Request_List());
    };
    EXPECT_EQ(list()._i32Arr_RequestIndex[0].iQIDX, Hares);
    EXPECT_EQ(ask(Accept, Hares), SUCCESS);
    EXPECT_EQ(ask(Accept, Hares), ENUM_ALL_ERROR_REQUEST_MISSION_ACCEPT_ALREADY);
    EXPECT_EQ(ask(Accept, Tusks), SUCCESS);
    EXPECT_EQ(ask(Decline, Tusks), SUCCESS);
    EXPECT_EQ(ask(Reward, Tusks), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_INDEX);
    EXPECT_EQ(ask(Reward, Hares), ENUM_ALL_ERROR_REQUEST_MISSION_REWARD_VALUE);
    auto isReached = [&] {
        player.Settle();
        for (const auto& news : player.All<SP_Request_Process>())
            if (news._i32Type == Complete) return true;
        return false;
    };
    EXPECT_EQ(ask(Warp, Hares), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    for (int i = 0; i < 2 * Needed && !isReached(); i++) {
        ASSERT_TRUE(player.Hunt(2001));
        server.Pass(3000);
    }
    EXPECT_EQ(ask(Reward, Hares), SUCCESS);
    EXPECT_EQ(list()._iClearIndex[0], Hares);
    player.Send(CP_GUIDE_QUEST());
    EXPECT_EQ(player.Await<SP_GUIDE_QUEST>()->stGuideQuestDataList[0].uiProgress, 0u) << "the story hasn't begun";
    player.Order(Wanderer::Story, 3);
    player.Send(CP_GUIDE_QUEST());
    EXPECT_EQ(player.Await<SP_GUIDE_QUEST>()->stGuideQuestDataList[0].uiProgress, 2u);

    // Others are offered for money, as long as there are any.
    EXPECT_EQ(ask(Refresh, 0), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_MONEY) << "too little was paid yet";
    player.Order(Wanderer::Money, 5000);
    const auto offered = [&] {
        std::set<int> requests;
        for (const QuestInfo_Reqeust& request : list()._i32Arr_RequestIndex)
            if (request.iCur < 0) requests.insert(request.iQIDX);
        return requests;
    };
    const std::set<int> before = offered();
    EXPECT_EQ(ask(Refresh, 0), SUCCESS);
    EXPECT_NE(offered(), before);
    EXPECT_EQ(ask(Accept, Tusks), SUCCESS);
    EXPECT_EQ(ask(Accept, Wolves), SUCCESS);
    EXPECT_EQ(ask(Refresh, 0), ENUM_ALL_ERROR_REQUEST_MISSION_REFRESH_NOCHANCE) << "the rest is offered already";
}

// Who can heal others has somebody to heal in his first minutes: he asks for it, feels better, and pays for it.
TEST(GameServer, HealersFindSomebodyWounded) {
    constexpr int Leather = 3, Patient = 1013, FirstMap = 101;
    const struct {
        int Job, Skill;
        const char* Name;
    } cases[] = {{5, 1502, "허준"}, {4, 1406, "원효"}, {1, 0, "무명"}};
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
            CP_Skill heal;
            heal.iSkillIndex = static_cast<uint32_t>(skill);
            heal.dwFieldUnique = wounded.fieldunique;
            player.Send(heal);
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

TEST(GameServer, CharmsLeadAwayAndScrollsGiveTasks) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("전우치"));
    constexpr int Home = 2062, Task = 2065, Forgetting = 2064, ForgettingSkills = 2068, HomeWarp = 1, Request = 105,
                  Accept = 2;
    const auto use = [&](int index, int place = 0) {
        player.Order(Wanderer::Item, index, 1);
        return player.Use(index, player.Await<SP_Item>()->item.i64unique, place);
    };
    EXPECT_NE(use(Home, 9999), SUCCESS);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const Spot field = player.At;
    EXPECT_EQ(use(Home, HomeWarp), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.At.X, field.X);

    // The scroll's task is none of the board's.
    CP_Request_Process board;
    board._i32Type = Accept;
    for (int request : {101, 102, 103, 104}) {
        board._i32QIDX = request;
        player.Send(board);
        EXPECT_EQ(player.Await<SP_Request_Process>()->_i32Result, SUCCESS);
    }
    player.Send(CP_Request_Process());
    const auto offer = player.Await<SP_Request_List>();
    ASSERT_TRUE(offer);
    for (const QuestInfo_Reqeust& task : offer->_i32Arr_RequestIndex) EXPECT_NE(task.iQIDX, Request);
    EXPECT_EQ(use(Task), SUCCESS);
    bool isTaken = false;
    const auto tasks = player.Await<SP_Request_List>();
    ASSERT_TRUE(tasks);
    for (const QuestInfo_Reqeust& task : tasks->_i32Arr_RequestIndex)
        isTaken = isTaken || (task.iQIDX == Request && task.iCur == 0);
    EXPECT_TRUE(isTaken);
    EXPECT_NE(use(Task), SUCCESS) << "it is taken already";

    EXPECT_NE(use(Forgetting), SUCCESS) << "nothing is spent yet";
    player.Order(Wanderer::Level, 2);
    CP_CharStatUp points;
    points._iSTR = points._iDEX = points._iINT = points._iCON = points._iWIS = points._iCHA = Server::Hero::BaseStat;
    points._iSTR++;
    points._iAddStat = 1;
    player.Send(points);
    ASSERT_EQ(player.Await<SP_CharStatUp>()->iResult, SUCCESS);
    EXPECT_EQ(use(Forgetting), SUCCESS);
    EXPECT_TRUE(player.Await<SP_CharStat>());

    EXPECT_NE(use(ForgettingSkills), SUCCESS) << "none is raised yet";
    CP_Skill_Upgrade2 raise;
    raise.iSkillID = 1101;
    raise.iUpgradeSkillLevel = 3;
    player.Send(raise);
    ASSERT_EQ(player.Await<SP_Skill_Upgrade>()->iResult, SUCCESS);
    EXPECT_EQ(use(ForgettingSkills), SUCCESS);
    EXPECT_TRUE(player.Await<SP_SkillPointInit>());
    player.Send(raise);
    EXPECT_EQ(player.Await<SP_Skill_Upgrade>()->iResult, SUCCESS) << "the points have come back";
}

TEST(GameServer, SideQuestsAskForWhatPlayersWearKnowAndSetUp) {
    using QuestAction::AcceptSide, QuestAction::Goal;
    constexpr int Sword = 1012, Stone = 3901, Book = 2101;
    enum { Tools = 1008, Skills = 1010, Journey = 1011 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("팥쥐"));
    for (const auto& [type, value] :
         {std::pair(Wanderer::Level, 20), {Wanderer::Money, 100'000}, {Wanderer::Story, 21}})
        player.Order(type, value);
    for (int quest : {Tools, Skills, Journey}) {
        CP_Quest_Process request;
        request.iType = AcceptSide;
        request.iQIDX = quest;
        player.Send(request);
    }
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
    const auto give = [&](int item, int amount = 1) {
        player.Order(Wanderer::Item, item, amount);
        player.Settle();
        return uint64_t{player.All<SP_Item>().Last().item.i64unique};
    };
    CP_Equip sword;
    sword.u64ItemUnique = give(Sword);
    EXPECT_EQ(count(Tools, 1), 1) << "any weapon does";
    CP_Dequip first; // the one that everybody begins with
    for (const ItemInfo_New& item : player.Own.ItemLiveData)
        if (item.iIndex == 1011) first.u64ItemUnique = item.i64unique;
    player.Send(first);
    player.Send(sword);
    EXPECT_TRUE(player.Await<SP_myEquip>());
    EXPECT_EQ(count(Tools, 1), 1);
    uint64_t stones = 0; // the first ones come with the quest
    for (const auto& gained : player.All<SP_Item>())
        if (gained.item.iIndex == Stone) stones = gained.item.i64unique;
    CP_ItemEnchant enhance;
    enhance.u64ItemUnique_Target = sword.u64ItemUnique;
    enhance.u64ItemUnique_Material = stones;
    player.Send(enhance);
    EXPECT_TRUE(player.Await<SP_ItemEnchant>());
    EXPECT_EQ(count(Tools, 2), 1);
    EXPECT_EQ(player.Use(Book, give(Book)), SUCCESS);
    EXPECT_EQ(count(Skills, 2), 1);
}

TEST(GameServer, LeadsThroughTheFirstQuests) {
    using QuestAction::Accept, QuestAction::Complete, QuestAction::Reward, QuestAction::Move, QuestAction::AcceptSide,
        QuestAction::GiveUpSide, QuestAction::Goal;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("콩쥐"));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, 1);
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
    EXPECT_EQ(ask(Accept, 2).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);
    EXPECT_EQ(ask(AcceptSide, 1003).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);

    // 1: a talk. Nothing is paid before.
    EXPECT_EQ(ask(Accept, 1).iResult, SUCCESS);
    EXPECT_EQ(ask(Reward, 1).iResult, ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR);
    EXPECT_EQ(ask(Goal, 1, 12345).iResult, ENUM_ALL_ERROR_QUEST_ERROR_TARGET_NULL);
    EXPECT_EQ(talk(1, 3001), SUCCESS);
    ASSERT_TRUE(isReached(1));
    const auto money = player.All<SP_Money>();
    EXPECT_EQ(ask(Reward, 1).iVar, 2);
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money - (money.Empty() ? player.Own.money : money.Last().i64Money), 100);
    EXPECT_EQ(player.All<SP_Item>().Last().item._ui32Count, 25u) << "five potions more";
    EXPECT_EQ(ask(Reward, 1).iResult, ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR) << "once only";

    // 2: five hares, which count one by one.
    ASSERT_EQ(ask(Accept, 2).iResult, SUCCESS);
    for (int i = 0; i < 20 && !isReached(2); i++) {
        ASSERT_TRUE(player.Hunt(2001, [&] { return move(2); }));
        server.Pass(3000);
    }
    List<int> counts;
    for (const auto& news : player.All<SP_Quest_Process>())
        if (news.iType == Goal && news.iQIDX == 2) counts.Add(news.iVar);
    EXPECT_EQ(counts, (List<int>{1, 2, 3, 4, 5}));
    EXPECT_EQ(ask(Reward, 2).iVar, 3);

    // 3: six of their skins, which are handed over.
    ASSERT_EQ(ask(Accept, 3).iResult, SUCCESS);
    for (int i = 0; i < 40 && !isReached(3); i++) {
        ASSERT_TRUE(player.Hunt(2001, [&] { return move(3); }));
        player.Settle();
        for (const auto& loot : player.All<SP_FieldItem_Create>()) {
            CP_FieldItem_Pickup pickup;
            pickup.uFieldUnique = loot.uFieldUnique;
            if (Spot::Of(loot._position).StepsTo(player.At) <= 3) player.Send(pickup);
        }
        server.Pass(3000);
    }
    ASSERT_TRUE(isReached(3));
    EXPECT_EQ(ask(Reward, 3).iVar, 4);
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, 3001);

    // 4: the smith. Beside the story a side quest can be taken and given up.
    ASSERT_EQ(ask(Accept, 4).iResult, SUCCESS);
    EXPECT_EQ(talk(4, 3003), SUCCESS);
    EXPECT_EQ(ask(Reward, 4).iVar, 5);
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, SUCCESS);
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR);
    EXPECT_EQ(ask(GiveUpSide, 1001).iResult, SUCCESS);

    // All of it is kept.
    EXPECT_EQ(ask(Accept, 5).iResult, SUCCESS);
    EXPECT_EQ(ask(AcceptSide, 1001).iResult, SUCCESS);
    ASSERT_TRUE(player.SignOut());
    Wanderer again(server);
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    const SP_MyQuestInfo kept = again.All<SP_MyQuestInfo>().Last();
    EXPECT_EQ(kept.quest_Main.iQIDX, 5);
    EXPECT_TRUE(kept.quest_Main.bProgress);
    EXPECT_EQ(kept.quest_Sub[0].iQIDX, 1001);
}

TEST(GameServer, NobodyIsBittenWhoListensAfterTakingHisLoot) {
    using QuestAction::Accept, QuestAction::Complete;
    constexpr int Quest = 9, Chief = 2006, Bandit = 2005;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("장보고") && player.GoTo(101, {26, 69}));
    player.Order(Wanderer::Level, 60);
    player.Order(Wanderer::Story, Quest);
    ASSERT_EQ(player.AskAboutQuest(Accept, Quest).iResult, SUCCESS);
    ASSERT_TRUE(player.Hunt(Chief, [&] { return player.GoTo(101, {26, 69}); }));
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
    const auto back = [&] { return player.GoTo(101, {33, 57}); };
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
    for (int i = 0; i < 10 && slain() < 5; i++) {
        server.Pass(1500); // less than it takes those who live there to come back
        ASSERT_TRUE(player.Hunt(Goblin, back));
    }
    EXPECT_EQ(slain(), 5);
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
    constexpr int Last = 26, OfGhosts = 2, Ghost = 81, Grade = 12;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), neighbour(server, "test2");
    ASSERT_TRUE(player.Play("연오") && neighbour.Play("세오"));
    player.Order(Wanderer::Story, Last);
    const auto ask = [&](int type, int way = 0) {
        CP_Quest_Process request;
        request.iType = type;
        request.iQIDX = Last;
        request.iSelectNum = way;
        player.Send(request);
        for (;;) {
            const auto answer = player.Await<SP_Quest_Process>();
            if (!answer || answer->iType == type)
                return answer ? std::pair(int{answer->iResult}, int{answer->iVar}) : std::pair(-1, 0);
        }
    };
    const auto isGhost = [&](const PC_Info_New& look) {
        return std::pair(look.GetOriginPCIndex(), static_cast<int>(look.dwDetail >> 9 & 0xFF)) ==
               std::pair(Ghost, Grade);
    };
    EXPECT_EQ(ask(Accept).first, SUCCESS);
    EXPECT_NE(ask(Move).first, SUCCESS) << "without a choice";
    EXPECT_NE(ask(Move, 3).first, SUCCESS);
    EXPECT_NE(ask(Reward).first, SUCCESS);
    ASSERT_EQ(ask(Move, OfGhosts).first, SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(ask(Move, 1).first, SUCCESS) << "it is chosen";
    EXPECT_EQ(ask(Reward), std::pair(int{SUCCESS}, Last + 1));
    const auto seen = neighbour.Await<SP_CHARACTER_UPGRADE>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(std::tuple(uint32_t{seen->_ui32Fieldunique}, int{seen->_i32GradeJob}, int{seen->_i32OriginPcIndex}),
              std::tuple(uint32_t{player.Own.dwFieldUnique}, Grade, Ghost));

    ASSERT_TRUE(player.SignOut());
    const auto listed = player.ChooseServer();
    ASSERT_TRUE(listed && player.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(listed->charInfo.pcIndex, Ghost);
    EXPECT_TRUE(isGhost(player.Own._PC_Info));
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, Last + 1);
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
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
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
        ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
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
    enum { Talk = 112, Relay = 113 };
    constexpr int First = 1005, Smith = 3003, Dog = 2003, Innkeeper = 3004;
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
    const auto story = [&] { // what came beside the counts: "kind quest value|"
        player.Settle();
        std::string all;
        for (const auto& news : player.All<SP_Quest_Process>())
            if (news.iType == Talk || news.iType == Relay || (news.iType == Complete && !news.bAnswer))
                all += fmt::format("{} {} {}|", int{news.iType}, int{news.iQIDX}, news.iGoalNum + news.iVar);
        return all;
    };
    ASSERT_EQ(ask(AcceptSide, First), SUCCESS);
    talk(First, Smith);
    const std::string begun = "113 1005 1006|112 1006 6|";
    EXPECT_EQ(story(), begun);
    EXPECT_NE(ask(RewardSide, First), SUCCESS) << "there is none";
    const auto hunt = [&] {
        return player.Hunt(Dog, [&] { return ask(MoveForSide, 1006) == SUCCESS && player.EnterMap(); });
    };
    for (int i = 0; i < 20 && story().find("113 1006") == std::string::npos; i++) {
        ASSERT_TRUE(hunt());
        server.Pass(3000);
    }
    EXPECT_EQ(story(), begun + "112 1006 1|113 1006 1007|112 1007 6|");
    talk(1007, Innkeeper);
    EXPECT_TRUE(story().ends_with("2 1007 0|"));
    EXPECT_EQ(ask(RewardSide, 1007), SUCCESS);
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
    CP_Quest_Process accept;
    accept.iType = QuestAction::Accept;
    accept.iQIDX = After;
    player.Send(accept);
    EXPECT_EQ(player.Await<SP_Quest_Process>()->iResult, SUCCESS);
    player.Send(CP_TUTORIAL_SKIP());
    EXPECT_NE(player.Await<SP_TUTORIAL_SKIP>()->_i32Result, SUCCESS) << "it is over";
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
    constexpr int Hare = 2001, HareTail = 3601, HareRow = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    const auto season = [&] { return player.All<SP_SEASON_MONSTER_COLLECTION>().Last()._stSeasonMonsterCollection[0]; };
    player.Settle();
    EXPECT_EQ(season()._ui16Step, 0);
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    for (int kills = 0; kills < 10; kills++) ASSERT_TRUE(player.Hunt(Hare));
    player.Settle();
    EXPECT_EQ(season()._ui16Step, 1);
    EXPECT_EQ(season()._ui32Count, 0u);
    EXPECT_EQ(player.All<SP_MONSTER_COLLECTION>().Last()._i32HuntCount, 10);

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
    player.Order(Wanderer::Item, HareTail, 5);
    for (int count = 1; count <= 3; count++) {
        EXPECT_NE(claim(0, HareRow), SUCCESS);
        EXPECT_EQ(handIn().i32Count, count);
    }
    EXPECT_NE(handIn().i32Result, SUCCESS) << "there is enough";
    EXPECT_EQ(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(0, HareRow), SUCCESS);
    EXPECT_NE(claim(1, 0), SUCCESS) << "the others of its group are missing";

    ASSERT_TRUE(player.SignOut());
    Wanderer again(server);
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    EXPECT_EQ(again.Own._ui32MonsterCollection[0], 1u << 16 | 1u << 8 | 3u);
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

TEST(GameServer, PaysMissionsOnce) {
    constexpr int SignIn = 2, Drinker = 1201, NextDrinker = 1202, All = 2, Potion = 2001;
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    EXPECT_EQ(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(SignIn), SUCCESS);
    EXPECT_NE(player.ClaimMission(Drinker), SUCCESS) << "nothing was drunk yet";
    EXPECT_NE(player.ClaimMission(12345), SUCCESS);

    for (int i = 0; i < 5; i++) {
        EXPECT_EQ(player.Use(Potion), SUCCESS);
        server.Pass(10'000);
    }
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = All;
    player.Send(all);
    const auto answer = player.Await<SP_ALL_PROCESS_REWARD>();
    EXPECT_EQ(int64_t(answer->_i64RewardValue[0]), 500);
    EXPECT_EQ(int64_t(answer->_i64RewardValue[2]), 5);
    bool hasNext = false;
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    for (const QuestInfo& mission : now.quest_Achieve)
        hasNext = hasNext || (mission.iQIDX == NextDrinker && mission.iCur == 5);
    EXPECT_TRUE(hasNext) << "the next of its chain goes on with the count";
}

TEST(GameServer, MissionsBeginAnewWhenTheirTimeIsOver) {
    constexpr int Day = 2, Week = 103, Month = 202, All = 2; // each counts days
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek - 60});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("흥부"));
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    ASSERT_TRUE(player.SignOut() && player.ChooseServer());
    ASSERT_TRUE(player.Enter(player.Own.dwCharacterUnique));
    EXPECT_NE(player.ClaimMission(Day), SUCCESS) << "it is the same day";

    server.Pass(61'000);
    const auto news = player.Await<SP_Quest_Init>();
    ASSERT_TRUE(news);
    EXPECT_EQ(news->m_byInterval, 2);
    EXPECT_EQ(player.ClaimMission(Day), SUCCESS);
    CP_ALL_PROCESS_REWARD all;
    all._i32RewardProcessType = All;
    player.Send(all);
    ASSERT_TRUE(player.Await<SP_ALL_PROCESS_REWARD>());
    const SP_MyQuestInfo now = player.All<SP_MyQuestInfo>().Last();
    const auto countOf = [](const auto& missions, int index) {
        for (const QuestInfo& mission : missions)
            if (mission.iQIDX == index) return int(mission.iCur);
        return -1;
    };
    EXPECT_EQ(countOf(now.quest_Mission_Week, Week), 1);
    EXPECT_EQ(countOf(now.quest_Mission_Monthly, Month), 2) << "the month goes on";

    // What nobody has asked for in time is paid by itself.
    constexpr int NextDay = 1;
    for (int days = 0; days < 2; days++) {
        player.Order(Wanderer::LaterOn, NextDay);
        ASSERT_TRUE(player.Await<SP_Timestamp>());
        server.Pass(1000);
    }
    const auto paid = player.Await<SP_ACHIEVE_REWARD>();
    ASSERT_TRUE(paid);
    EXPECT_EQ(int(paid->iIdx[0]), Day);
    EXPECT_FALSE(paid->bNext);
}

TEST(GameServer, PassesAndEventsCountWhatIsDone) {
    constexpr int Potion = 2001, Growth = 2, OfMission = 30, OfPoints = 31, Login = 0, Kill = 1, Use = 3, NextLogin = 5;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek - 90});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_EventList());
    ASSERT_TRUE(player.Await<SP_EventList>());
    const auto claims = [&](int type, int order) {
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        player.Send(request);
        return player.Await<SP_Event>()->iResult == SUCCESS;
    };
    EXPECT_FALSE(claims(OfMission, Use));
    for (int i = 0; i < 5; i++) {
        ASSERT_EQ(player.Use(Potion), SUCCESS);
        server.Pass(10'000);
    }
    EXPECT_TRUE(claims(OfMission, Use) && claims(OfMission, Login));
    EXPECT_FALSE(claims(OfMission, Use) || claims(OfMission, Kill) || claims(OfMission, NextLogin));
    EXPECT_FALSE(claims(OfPoints, 0)) << "two points of five";

    const auto pass = [&](int index) {
        CP_SEASONPASS_INFO request;
        request.i32SeasonPassIndex = index;
        player.Send(request);
        return player.Await<SP_SEASONPASS_INFO>()->_passInfo;
    };
    EXPECT_EQ(pass(1)._i32Exp, 10);
    CP_SEASONPASS_QUEST_INFO missions;
    missions._i32SeasonPassIndex = 1;
    player.Send(missions);
    EXPECT_EQ(int(player.Await<SP_SEASONPASS_QUEST_INFO>()->_questInfo[2]._i32Value), 2)
        << "coming and drinking were missions of the day";
    player.Order(Wanderer::Level, 10);
    ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    EXPECT_EQ(pass(Growth)._i32Level, 2);
    EXPECT_EQ(pass(Growth)._i32Exp, 50) << "what the first step didn't take";
    server.Pass(60'000);
    EXPECT_EQ(pass(Growth)._i32Exp, 50) << "a level is reached once, not every day";
}

TEST(GameServer, PaysFromEventsOnce) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_EventList());
    const auto list = player.Await<SP_EventList>();
    ASSERT_TRUE(list);
    player.Send(CP_EventList());
    EXPECT_EQ(std::pair(int(list->m_AttendInfo.iVar2), int(player.Await<SP_EventList>()->m_AttendInfo.iVar2)),
              std::pair(0, 1))
        << "today is new once";
    const auto claim = [&](int type, int order, uint32_t event) {
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        request.uEUnique = event;
        player.Send(request);
        return int(player.Await<SP_Event>()->iResult);
    };
    constexpr int Day = 100, Exchange = 22, Choose = 23, Open = 24, Take = 25, Level = 212;
    const struct {
        int Type, Order;
        uint32_t Event;
        bool IsPaid;
    } cases[] = {
        {Day, 1, list->m_AttendanceEvent.uEUnique, true},
        {Day, 1, list->m_AttendanceEvent.uEUnique, false}, // again
        {Day, 14, list->m_AttendanceEvent.uEUnique, false},
        {Day, 1, 12345, false},
        {Level, 0, 0, true},
        {Level, 7, 0, false},
        {Exchange, 5, 0, true},
        {Exchange, 5, 0, false},
        {Open, 0, 0, false},     // no reward is chosen
        {Choose, 251, 0, false}, // that of another floor
        {Choose, 151, 0, true},
        {Open, 0, 0, true},
        {Open, 0, 0, false},
        {Open, 36, 0, false},
        {12345, 0, 0, false},
    };
    for (const auto& each : cases)
        EXPECT_EQ(claim(each.Type, each.Order, each.Event) == SUCCESS, each.IsPaid) << each.Type << " " << each.Order;
    for (int lot = 1; lot < 36; ++lot) claim(Open, lot, 0);
    EXPECT_EQ(claim(Take, 0, 0), SUCCESS) << "the prize lies under one of the lots";
}

TEST(GameServer, AGuideStaysUntilItsLastRewardIsTaken) {
    constexpr int Newcomers = 1, LastReward = 10, Week = 7, Weeks = 4, Day = 24 * 3600;
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}, .Date = NewWeek + 3600};
    options.Accounts = folder.Path() + "/accounts";
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("심청"));
        for (int week = 0; week < Weeks; ++week) {
            player.Order(Wanderer::LaterOn, Week);
            ASSERT_TRUE(player.Await<SP_Timestamp>());
            server.Pass(1000);
        }
    }
    {
        const Server::World& world = TheWorld();
        Server::Accounts accounts(world, options.Accounts, [](const std::string& line) { ADD_FAILURE() << line; });
        for (const Server::Table::Row& mission : world.ClientTable("GuideMissionInfo").Rows())
            if (mission.Int("guide") == Newcomers && mission.Int("amount") > 0)
                accounts.All()[0]->GuideMissions[mission.Int("index")] = {mission.Int("amount"), true};
        accounts.Save();
    }
    options.Date += Weeks * Week * Day + 60;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    CP_GUIDE_QUEST claim;
    claim.i32Index = LastReward;
    player.Send(claim);
    const auto answer = player.Await<SP_GUIDE_QUEST>();
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->i32Result, SUCCESS);
    EXPECT_EQ(int(answer->ui32UserType), Newcomers);
}
