// Quests: what they ask for, what they pay, and how they follow each other.
#include "OtherTable.h"
#include "Quester.h"
#include "protocol/KnownNumbers.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/PartyActions.h"

// The first quests of the story, and two side quests.
class QuestTest : public QuesterTest {
protected:
    // The quests of the story have consecutive numbers, so Hares is 2 and AfterTheSmith is 5. Side
    // quests are counted from 1001.
    enum { Elder = 1, Hares, Hides, AtTheSmith, AfterTheSmith, Side = 1001, LaterSide = 1003 };
};

TEST_F(QuestTest, ATalkIsPaidOnce) {
    constexpr int ElderHimself = 3001, Nobody = 12345, Coins = 100, Potions = 5; // what the quest brings
    EXPECT_EQ(player.All<SP_MyQuestInfo>().Last().quest_Main.iQIDX, Elder);
    // Neither the second quest of the story nor this side quest can be had before the first is
    // done. The first pair gives the list its type, so the other can do without it.
    for (const auto& [action, quest] : {std::pair(QuestAction::Accept, Hares), {QuestAction::AcceptSide, LaterSide}})
        EXPECT_EQ(player.AskAboutQuest(action, quest).iResult, ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR);
    ASSERT_TRUE(player.Accepts(Elder));
    // The quest is accepted but nobody has been talked to, so the reward is refused as not earned
    // yet. After it is paid, the same request gets a different error.
    EXPECT_EQ(player.AskForReward(Elder), ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR);
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Goal, Elder, Nobody).iResult, ENUM_ALL_ERROR_QUEST_ERROR_TARGET_NULL);
    ASSERT_TRUE(player.IsLedTo(Elder));
    EXPECT_EQ(player.TalkTo(ElderHimself, Elder), SUCCESS);
    ASSERT_TRUE(player.HasReached(Elder));
    const int64_t before = player.KnownCoins();
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Reward, Elder).iVar, Hares) << "the next one";
    EXPECT_EQ(player.KnownCoins(), before + Coins);
    // The news tells the whole stack and not the gain, so the potions he had from the start are
    // part of the sum.
    EXPECT_EQ(player.All<SP_Item>().Last().item._ui32Count, uint32_t{PotionsAtFirst + Potions});
    EXPECT_EQ(player.AskForReward(Elder), ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR);
}

TEST(GameServer, EquipmentOfAQuestIsEnhancedAsItsRowSays) {
    constexpr int Elder = 1, ElderHimself = 3001, Things = 51, Steps = 52; // columns: "items2" and "count2"
    const OtherTable content("QuestInfo", [](List<std::string>& cells) {
        if (cells[0] != std::to_string(Elder)) return;
        // All seven entries are the same, so he gets this sword whichever of them the server takes
        // for him.
        cells[Things] = "1012/1012/1012/1012/1012/1012/1012"; // a sword
        cells[Steps] = "3";
    });
    Server::StandIn server(Server::Options{.Content = content.Path(), .Operators = {"test1"}});
    Quester player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    ASSERT_TRUE(player.Accepts(Elder) && player.IsLedTo(Elder));
    ASSERT_EQ(player.TalkTo(ElderHimself, Elder), SUCCESS);
    ASSERT_EQ(player.AskForReward(Elder), SUCCESS);
    player.Settle();
    // The step is packed into a number with other details and has to be taken out before it can be
    // compared with the 3 from the row.
    EXPECT_EQ(ItemDetail::Step.In(player.All<SP_Item>().Last().item.dwDetailTwo), 3);
}

TEST_F(QuestTest, MonstersCountOneByOne) {
    ASSERT_TRUE(player.Begins(Hares));
    // The loop ends as soon as the goal is reached. The limit only keeps the test from running on
    // when hunts don't count.
    for (int i = 0; i < 20 && !player.HasReached(Hares); i++) {
        ASSERT_TRUE(player.Hunt(Hare, [&] { return player.IsLedTo(Hares); }));
        server.Pass(Wanderer::RestMs);
    }
    // News of other quests and of other kinds is left out. The rest must be 1 to 5 without a gap
    // or a repetition, and nothing may follow once the goal is reached.
    List<int> counts;
    for (const SP_Quest_Process& news : player.All<SP_Quest_Process>())
        if (news.iType == QuestAction::Goal && news.iQIDX == Hares) counts.Add(news.iVar);
    EXPECT_EQ(counts, (List<int>{1, 2, 3, 4, 5}));
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Reward, Hares).iVar, Hides);
}

TEST_F(QuestTest, ThingsAreHandedOver) {
    constexpr int InReach = 3;
    ASSERT_TRUE(player.Begins(Hides));
    for (int i = 0; i < 40 && !player.HasReached(Hides); i++) {
        ASSERT_TRUE(player.Hunt(Hare, [&] { return player.IsLedTo(Hides); }));
        player.Settle();
        // All things that ever dropped are gone through in each round, also those already picked
        // up or too far away. The distance sorts out the far ones, and the answer to PickUp isn't
        // looked at; only the goal counts.
        for (const auto& loot : player.All<SP_FieldItem_Create>())
            if (Spot::Of(loot._position).StepsTo(player.At) <= InReach) player.PickUp(loot.uFieldUnique);
        server.Pass(Wanderer::RestMs);
    }
    ASSERT_TRUE(player.HasReached(Hides));
    EXPECT_EQ(player.AskAboutQuest(QuestAction::Reward, Hides).iVar, AtTheSmith);
    // The hides leave his bag with the reward, so the last deletion he is told of must be theirs.
    EXPECT_EQ(player.All<SP_Item_Del>().Last().iItemIndex, Hide);
}

TEST_F(QuestTest, ASideQuestCanBeGivenUpBesideTheStory) {
    const auto ask = [&](int action) { return int{player.AskAboutQuest(action, Side).iResult}; };
    player.Order(Wanderer::Level, 20);
    // A quest of the story runs during all that follows, so the side quest has to get along beside
    // it.
    ASSERT_TRUE(player.Begins(AfterTheSmith));
    EXPECT_EQ(ask(QuestAction::AcceptSide), SUCCESS);
    EXPECT_EQ(ask(QuestAction::AcceptSide), ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR);
    EXPECT_EQ(ask(QuestAction::GiveUpSide), SUCCESS);
}

TEST_F(QuestTest, QuestsAreKeptForWhoSignsOut) {
    player.Order(Wanderer::Level, 20);
    ASSERT_TRUE(player.Begins(AfterTheSmith));
    ASSERT_EQ(player.AskAboutQuest(QuestAction::AcceptSide, Side).iResult, SUCCESS);
    ASSERT_TRUE(player.SignOut());
    // A second client takes over the character and knows nothing of the first one's quests. What
    // it is told on entering comes from the server.
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(player.CharToken) && again.ChooseServer());
    ASSERT_TRUE(again.Enter(player.Own.dwCharacterUnique));
    const SP_MyQuestInfo kept = again.All<SP_MyQuestInfo>().Last();
    EXPECT_EQ(kept.quest_Main.iQIDX, AfterTheSmith);
    EXPECT_TRUE(kept.quest_Main.bProgress);
    EXPECT_EQ(kept.quest_Sub[0].iQIDX, Side);
}

TEST_F(QuestTest, TheGuideFollowsTheStory) {
    const auto progress = [&] {
        player.Settle(); // the server also tells the guide's progress by itself
        player.Send(CP_GUIDE_QUEST());
        return uint32_t{player.Await<SP_GUIDE_QUEST>()->stGuideQuestDataList[0].uiProgress};
    };
    EXPECT_EQ(progress(), 0u);
    // The order puts him at quest 3, so 1 and 2 count as done and the guide shows 2.
    player.Order(Wanderer::Story, Hides);
    EXPECT_EQ(progress(), 2u) << "two are done";
}

TEST_F(QuestTest, WhoKnowsTheGameSkipsItsTutorial) {
    // The tutorial ends with quest 5, AfterTheSmith, so the story goes on with 6, which he can
    // accept at once.
    constexpr int After = 6;
    player.Send(CP_TUTORIAL_SKIP());
    const auto answer = player.Await<SP_TUTORIAL_SKIP>();
    EXPECT_EQ(answer->_i32Result, SUCCESS);
    EXPECT_EQ(answer->_iQuestIndex, After);
    EXPECT_TRUE(player.Accepts(After));
    player.Send(CP_TUTORIAL_SKIP());
    EXPECT_NE(player.Await<SP_TUTORIAL_SKIP>()->_i32Result, SUCCESS) << "it is over";
}

TEST_F(QuesterTest, SideQuestsAskForWhatPlayersWearKnowAndSetUp) {
    constexpr int Tools = 1008, Skills = 1010, Journey = 1011; // the quests
    struct Goal {
        int Quest, Number;
    };
    constexpr Goal WeaponWorn{Tools, 1}, ThingEnhanced{Tools, 2}, BookRead{Skills, 2}, PotionsSetUp{Journey, 1},
        PotionsHeld{Journey, 3};
    // The level, the money and the story have to be in place before the side quests are accepted
    // below.
    for (const auto& [order, value] :
         {std::pair(Wanderer::Level, 20), {Wanderer::Money, 100'000}, {Wanderer::Story, SideQuestsFrom}})
        player.Order(order, value);
    for (const int quest : {Tools, Skills, Journey})
        ASSERT_EQ(player.AskAboutQuest(QuestAction::AcceptSide, quest).iResult, SUCCESS);
    const auto count = [&](const Goal& goal) {
        server.Pass(SecondMs); // the server counts what he has once a second
        return player.CountOf(goal.Quest, goal.Number);
    };
    EXPECT_EQ(count(PotionsSetUp), 1) << "potions are drunk by themselves from the start";
    EXPECT_EQ(count(PotionsHeld), 15) << "as many as the quest wants";
    // The new sword is still in the bag at the next count, so the 1 there comes from the wooden
    // sword he wears.
    const uint64_t sword = player.Give(Sword);
    EXPECT_EQ(count(WeaponWorn), 1) << "any weapon does";
    EXPECT_TRUE(player.TakeOff(player.HeldFromStart(WoodenSword)));
    EXPECT_TRUE(player.PutOn(sword));
    // Changing the weapon leaves the count at 1: it tells whether one is worn and not how many
    // have been put on.
    EXPECT_EQ(count(WeaponWorn), 1);
    CP_ItemEnchant enhance;
    enhance.u64ItemUnique_Target = sword;
    enhance.u64ItemUnique_Material = player.Got(KnownItem::EnhancingStone); // the quest brings the first stones
    player.Send(enhance);
    EXPECT_TRUE(player.Await<SP_ItemEnchant>());
    EXPECT_EQ(count(ThingEnhanced), 1);
    EXPECT_EQ(player.Use(WhirlBook, player.Give(WhirlBook)), SUCCESS);
    EXPECT_EQ(count(BookRead), 1);
}

// The quests of this chain follow each other without a word from the player. People speak up in between, and only the
// last quest pays.
class QuestChainTest : public PlayerTest {
protected:
    void SetUp() override { player.Order(Wanderer::Level, 30); }
    int Ask(int type, int quest, uint32_t npc = 0) { return int{player.AskAboutQuest(type, quest, npc).iResult}; }
    // He is first led to the map of the goal. The person is looked up only after he has entered
    // it, since Nearest searches where he is.
    void Talk(int quest, int npc) {
        EXPECT_EQ(Ask(QuestAction::MoveForSide, quest), SUCCESS);
        EXPECT_TRUE(player.EnterMap());
        EXPECT_EQ(Ask(QuestAction::Goal, quest, player.Nearest(npc)), SUCCESS);
    }
    bool HuntsDog() {
        // The map is entered only if the server agreed to lead him there; otherwise the hunt
        // learns that the way failed.
        return player.Hunt(WildDog,
                           [&] { return Ask(QuestAction::MoveForSide, Dogs) == SUCCESS && player.EnterMap(); });
    }

    struct Event {
        int Type, Quest;
        int Said = 0, Next = 0; // Said: when somebody speaks up; Next: the quest that follows
        // All four numbers are compared, so an event with the right quest but the wrong follower
        // counts as a different one.
        bool operator==(const Event&) const = default;
    };
    enum When { Halfway = 1, AtTheBeginning = 6 };
    static Event SpeaksUp(int quest, When when) { return {QuestAction::SpeakUp, quest, when, 0}; }
    static Event GoesOn(int quest, int next) { return {QuestAction::GoOn, quest, 0, next}; }
    // It gives the whole history since he came, not just what is new. That's why the test adds to
    // its expected list and never starts a new one.
    std::vector<Event> Story() { // all news of the chain except the counts
        player.Settle();
        std::vector<Event> all;
        for (const auto& news : player.All<SP_Quest_Process>()) {
            // A completion that answers a request of the player is left out; only what the server
            // tells by itself belongs to the story.
            const bool isOver = news.iType == QuestAction::Complete && !news.bAnswer;
            if (isOver || news.iType == QuestAction::SpeakUp || news.iType == QuestAction::GoOn)
                all.push_back({news.iType, news.iQIDX, news.iGoalNum, news.iVar});
        }
        return all;
    }

    enum { First = 1005, Dogs, Last }; // the quests of the chain
};

TEST_F(QuestChainTest, GoesOnUntilItIsPaid) {
    constexpr int Innkeeper = 3004;
    // Only the first quest is accepted by request. 1006 and 1007 must begin without one, which the
    // events show.
    ASSERT_EQ(Ask(QuestAction::AcceptSide, First), SUCCESS);
    Talk(First, Smith);
    std::vector<Event> expected{GoesOn(First, Dogs), SpeaksUp(Dogs, AtTheBeginning)};
    EXPECT_EQ(Story(), expected);
    EXPECT_NE(Ask(QuestAction::RewardSide, First), SUCCESS) << "there is none";
    // It hunts until the news that Dogs leads to Last appears, at most 20 times. Story lets news
    // arrive before it looks, so the last kill is taken into account.
    for (int i = 0; i < 20 && std::ranges::count(Story(), GoesOn(Dogs, Last)) == 0; i++) {
        ASSERT_TRUE(HuntsDog());
        server.Pass(Wanderer::RestMs);
    }
    // The middle of the hunt comes before its end, and the next quest speaks up only after the
    // chain has moved on to it.
    for (const Event& next : {SpeaksUp(Dogs, Halfway), GoesOn(Dogs, Last), SpeaksUp(Last, AtTheBeginning)})
        expected.push_back(next);
    EXPECT_EQ(Story(), expected);
    Talk(Last, Innkeeper);
    // The last quest has no follower and nobody speaks up, so the other two numbers stay 0.
    EXPECT_EQ(Story().back(), (Event{QuestAction::Complete, Last}));
    EXPECT_EQ(Ask(QuestAction::RewardSide, Last), SUCCESS);
    EXPECT_NE(Ask(QuestAction::AcceptSide, First), SUCCESS) << "it is told once";
}

TEST_F(PlayerTest, EverybodyWhoIsAskedForAnErrandAnswers) {
    using QuestAction::AcceptSide, QuestAction::Goal, QuestAction::RewardSide;
    constexpr int Spoon = 1014;               // the side quest
    constexpr int Level = 101, Chapter = 403; // that it asks for
    constexpr Spot AmongThem{158, 51};
    player.Order(Wanderer::Level, Level);
    player.Order(Wanderer::Story, Chapter);
    // From this spot he finds both persons with Nearest and needn't be led to either of them.
    ASSERT_TRUE(player.GoTo(FirstMap, AmongThem));
    ASSERT_EQ(player.AskAboutQuest(AcceptSide, Spoon).iResult, SUCCESS);
    for (const int npc : {Smith, Herbalist})
        EXPECT_EQ(player.AskAboutQuest(Goal, Spoon, player.Nearest(npc)).iResult, SUCCESS) << npc;
    player.Settle();
    const auto speaksUp = [](const SP_Quest_Process& news) {
        return news.iType == QuestAction::SpeakUp && news.iQIDX == Spoon;
    };
    // Two talks must give two events. If the talk that completes the quest skipped its words,
    // there would be just 1.
    EXPECT_EQ(std::ranges::count_if(player.All<SP_Quest_Process>(), speaksUp), 2) << "the last one, too";
    EXPECT_EQ(player.AskAboutQuest(RewardSide, Spoon).iResult, SUCCESS);
}
