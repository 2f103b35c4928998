// What people in the village offer: shops, quests, a faction, a blessing, and healing.
#include "ui/npc/NpcTalkFixture.h"

#include "HoldSide.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "protocol/Quests.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/npc/UICon_Recovery.h"
#include "ui/quests/QuestTapCon.h"
#include "world/NPC.h"

using enum QUEST_MSG_TYPE;
using NpcOffersTest = NpcTalkFixture;

TEST_F(NpcOffersTest, TheSmithSellsToo) {
    Address(Smith);
    EXPECT_EQ(Answers(), "상점|강화|");
}

TEST_F(NpcOffersTest, OffersWhatThereIs) {
    // The player has level 5, and the elder has nothing to offer.
    Address(Elder);
    Pass(1);
    EXPECT_EQ(Said(), "촌장 박달수: 달내골은 작지만 살기 좋은 곳이라네.");
    EXPECT_TRUE(Answers().empty());
    GoOn();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());

    // The herbalist greets him, and offers a side quest and her shop.
    constexpr int HerbalistAsks = 10011;
    Address(Herbalist);
    Pass(1);
    const std::string quest = TextColours::RichTextColor(enum_TextColor::SubQuest, "멧돼지 엄니 시작");
    EXPECT_EQ(Answers(), quest + "|상점|");
    EXPECT_EQ(Said(), "약초꾼 순이: 다치지 않게 조심하세요. 약은 언제든 있어요.");
    ASSERT_TRUE(Tap(talk->_Dic_Serialize_Seletect_Button[ToInt(enum_Select_Type::Sub1)]->Object().Parent()));
    Pass(2); // until the whole line is written
    EXPECT_TRUE(Answers().empty());
    EXPECT_EQ(talk->Text_Content->GetText(), Line(HerbalistAsks).strNPCTalk_Talk);
    talk->ClickSkip();
    Pass(0.2f);

    // With three side quests the player can't take another one, so the shop opens at once.
    for (int index : {5001, 5002, 5003}) Game().dic_RegistSubQuestData.Add(index, std::make_shared<QuestData_Main>());
    Address(Herbalist);
    EXPECT_FALSE(IsOpen());
}

// There is one place for the story, then come two for side quests and one for what the NPC does. What is offered first
// gets them.
TEST_F(NpcOffersTest, EachKindOfAnswerHasItsPlaces) {
    using Kind = TalkSelectButton_Data_enum_Type;
    const auto offer = [](Kind kind, const char* text) { return TalkSelectButton_Data{text, [] {}, kind}; };
    const struct {
        List<TalkSelectButton_Data> Offered;
        const char* Shown;
    } cases[] = {
        {{offer(Kind::Sub, "부탁 1"), offer(Kind::Sub, "부탁 2"), offer(Kind::Sub, "부탁 3"),
          offer(Kind::Main, "이야기")},
         "이야기|부탁 1|부탁 2|"},
        {{offer(Kind::Funtion, "상점"), offer(Kind::Funtion, "강화")}, "상점|"},
        {{offer(Kind::Null, "인사"), offer(Kind::Main, "이야기 1"), offer(Kind::Main, "이야기 2")}, "이야기 1|"},
    };
    for (const auto& [offered, shown] : cases) {
        talk->Start_SelectTalk_DataSet(offered, Elder);
        App::RunFrames(2);
        EXPECT_EQ(Answers(), shown);
    }
    for (const bool hasTrade : {true, false}) { // the sign of a shop only stands beside what the NPC does
        talk->Start_SelectTalk_DataSet({{"1", [] {}, Kind::Main}, {"2", [] {}, hasTrade ? Kind::Funtion : Kind::Sub}},
                                       Herbalist);
        EXPECT_EQ(IsShown(talk->_Image_FuntionSelect_Button_Icon), hasTrade);
    }
    Pass(1);
    GoOn(); // a press beside the answers chooses none of them
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
}

TEST_F(NpcOffersTest, GoesOnWithQuestsThatWaitForTheTalk) {
    Game().mainQuest->QuestStart(FirstOfStory, true);
    Address(Elder);
    const auto asked = Sent<CP_Quest_Process>();
    EXPECT_EQ(asked.iType, ToInt(QUEST_MSG_GOAL));
    EXPECT_EQ(asked.uUnique, Unique);
    EXPECT_FALSE(IsOpen());

    Game().mainQuest->iGoalCnt1 = 1; // the goal is reached, so the elder ends the quest
    Address(Elder);
    Pass(1);
    EXPECT_EQ(talk->NpcTalkIdx, ElderServes);
    talk->ClickSkip();
    Pass(0.3f);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_MAIN_REWARD);

    // When the player hasn't accepted the quest yet, the guard offers it, beginning with its first line.
    Game().mainQuest->QuestStart(FirstOfStory);
    Address(Guard);
    EXPECT_EQ(talk->NpcTalkIdx, GuardCalls);
}

TEST_F(NpcOffersTest, ASideQuestThatIsDoneIsPaidAndNotOfferedAgain) {
    constexpr int Side = 1001;
    QuestTargetInfo& goal = Quest(Side).List_QuestTarget[0];
    goal.iQuest_Goal_Type = ToInt(GoalType::Talk);
    for (int& target : goal.iQuest_Goal_Target) target = Herbalist;
    goal.iQuest_Goal_Var = 1;
    HoldSide(Side, 1);
    Address(Herbalist);
    EXPECT_EQ(talk->NpcTalkIdx, Quest(Side).List_Quest_RewardNpcTalkIdx.First());
    talk->ClickSkip();
    Pass(0.2f);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_ELSE_REWARD);
}

TEST_F(NpcOffersTest, QuestsThatEndTogetherEndOneAfterTheOther) {
    constexpr int Story = 9, Side = 1001;
    Game().mainQuest->QuestStart(Story, true, 1);
    HoldSide(Side, 5);
    SP_Quest_Process news;
    news.iType = ToInt(QUEST_MSG_MAIN_COMPLETE);
    manager->iLastClickTime = -10; // as if the player hadn't pressed anything for a while
    for (int quest : {Story, Side}) {
        news.iQIDX = quest;
        Arrives(news);
    }
    Pass(2);
    EXPECT_EQ(talk->NpcTalkIdx, Quest(Side).List_Quest_RewardNpcTalkIdx.First());
    talk->ClickSkip();
    Pass(0.2f);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_ELSE_REWARD);
    news.iType = ToInt(QUEST_MSG_ELSE_REWARD);
    news.bAnswer = true;
    Arrives(news);
    Pass(10); // meanwhile the reward is shown
    EXPECT_EQ(talk->NpcTalkIdx, Quest(Story).List_Quest_RewardNpcTalkIdx.First());
}

TEST_F(NpcOffersTest, AFactionIsChosenByThePlayerAlone) {
    constexpr int Envoy = 3040, ComeLater = 9040;     // ComeLater: a line of the envoy
    constexpr int Choice = 11, AfterIt = Choice + 11; // quests of the story
    Game().mainQuest->QuestStart(Choice - 2, true);
    Address(Envoy);
    Pass(1);
    EXPECT_EQ(talk->NpcTalkIdx, ComeLater) << "it is too early";
    talk->ClickSkip();
    Pass(0.2f);

    Game().mainQuest->QuestStart(Choice);
    Game().bautoQuest = true;
    screen->questTapCon->MainQuestAccept_ConfirmRecive(true);
    Pass(30);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_ConfirmWin_SelectPartisan)) << "however long it takes";
    EXPECT_FALSE(Game().bautoQuest);
    manager->AllUIClose(false);

    // Later the envoy changes the player's faction. Members of a clan who have no faction get one from him.
    Game().mainQuest->QuestStart(AfterIt);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = 30;
    for (const auto& [faction, requests] : {std::pair(PCPartisan_2914K::Sapa, 0), {PCPartisan_2914K::Neutrality, 1}}) {
        me->partisan_2914K = faction;
        Sent().Clear();
        Address(Envoy);
        EXPECT_EQ(Sent().Count(), requests);
    }
}

TEST_F(NpcOffersTest, OnlyTeachersTeach) {
    for (const auto& [function, answers] :
         {std::pair(ToInt(enum_NpcFuntion::RandomBuff), ""), {TeacherFunctions[0], "무공 배치|무공 배우기|"}}) {
        Person(Elder).iNPC_Function = function;
        Address(Elder);
        EXPECT_EQ(Answers(), answers);
    }
}

// Whoever always says the same line only greets with it.
TEST_F(NpcOffersTest, BlessesAfterTalksOfTheTableOnly) {
    Person(Elder).iNPC_Function = ToInt(enum_NpcFuntion::EventBuff);
    constexpr int Fixed = 9001, OfTable = 0; // Fixed: he always says this line; OfTable: the table of talks chooses one
    for (const auto& [line, blessings] : {std::pair(Fixed, 0), {OfTable, 1}}) {
        Person(Elder).iNPC_TalkIndex = line;
        Sent().Clear();
        manager->NormalNpcTalk(Elder, Unique);
        talk->EndTalk();
        Pass(0.2f);
        EXPECT_EQ(Sent().Count(), blessings);
    }
    EXPECT_EQ(int(Sent<CP_Npc_Buff>().iNpcID), Elder);
}

TEST_F(NpcOffersTest, ARecoveryIsPaidOnce) {
    constexpr int Healer = 3007;
    Game().money = 1000;
    manager->UIOpen(enum_UICon::UICon_Recovery, Healer);
    App::RunFrames(5);
    const auto window = manager->Find<UICon_Recovery>(enum_UICon::UICon_Recovery);
    ASSERT_TRUE(window);
    Sent().Clear();
    for (int press = 0; press < 2; ++press) window->ClickHealing();
    EXPECT_EQ(int(Sent<CP_FUNCTIONAL_NPC>()._uiNpcIndex), Healer);
    Arrives(SP_FUNCTIONAL_NPC());
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Recovery));
}

TEST_F(NpcOffersTest, AHealerSeesHowThePlayerIsNow) {
    constexpr int Healer = 3007;
    Game().money = 0;
    me->currentHP = Game()._PlayData->_Stat.MaxHp() - 1;
    manager->UIOpen(enum_UICon::UICon_Recovery, Healer);
    App::RunFrames(5);
    const auto window = manager->Find<UICon_Recovery>(enum_UICon::UICon_Recovery);
    ASSERT_TRUE(window);
    EXPECT_TRUE(IsShown(window->Text_Why));
    Game().money = 1000;
    News::Tell(Refresh::Coins, enum_UICon::UICon_Recovery);
    EXPECT_FALSE(IsShown(window->Text_Why));
    me->currentHP = Game()._PlayData->_Stat.MaxHp(); // it comes back by itself
    News::Tell(Refresh::Life, enum_UICon::UICon_Recovery);
    EXPECT_TRUE(IsShown(window->Text_Why));
}

TEST_F(NpcOffersTest, SomeLinesLeadOutOfTheDailyDungeon) {
    Game().mainQuest->QuestStart(FirstOfStory, true);
    Person(Elder).Dic_OnQuest_TalkIndexList.Set(FirstOfStory, {GuardCalls, GuardExplains});
    for (const auto& [value, requests] : {std::pair("0", 0), {"1", 1}}) {
        Line(GuardExplains).EndValue = value;
        manager->Daily_NPCTalk(Elder);
        Pass(1);
        ASSERT_TRUE(IsOpen());
        talk->ClickSkip();
        Pass(1);
        EXPECT_EQ(Sent().Count(), requests);
    }
    Sent<CP_DAILY_DUNGEON_OUT>();
}
