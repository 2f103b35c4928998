// Talks with people of the village: their lines, the answers that can be chosen, and the quests they lead to.
#include "ui/items/ItemsFixture.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Clans.h"
#include "game/records/Quests.h"
#include "game/texts/TextColours.h"
#include "map/DirectionArrow.h"
#include "protocol/Combat.h"
#include "protocol/Quests.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/npc/UICon_Recovery.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "world/FieldBody.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"

using enum QUEST_MSG_TYPE;

// The village that the project ships: the elder only talks; the herbalist sells, greets and has a side quest from
// level 2 on.
class NpcTalkTest : public ItemsFixture {
protected:
    static constexpr uint32_t Unique = 900;
    enum : int { Elder = 3001, Herbalist = 3002, Smith = 3003, Guard = 3005 };

    void SetUp() override {
        ItemsFixture::SetUp();
        Game().mainQuest = std::make_shared<QuestData_Main>();
        manager->BaseScreenUI_ = screen = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
        talk = manager->NpcTalkUIContainer_;
        npc = SceneObject::Create("NPC")->AddComponent<NPC>();
        FieldBody::Fill(*npc);
        npc->npcInfo = std::make_shared<NPCInfo>();
        npc->unique = Unique;
        Game()._FieldObjectManage->liveFieldDic.Set(Unique, npc);
        App::RunFrames(2);
        Sent().Clear();
    }
    static _TextData_NPCTalkInfo& Line(int index) {
        return *TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo[index];
    }
    static _TextData_QuestInfo_New& Quest(int index) {
        return *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[index];
    }
    static _TextData_NPCInfo_New& Row(int index) {
        return *TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New[index];
    }
    void Address(int index) {
        npc->npcInfo->Index = index;
        manager->Start(manager->NpcTalkProcess_New(index, Unique));
        App::RunFrames(2);
    }
    // A press into the field behind the box: completes the page, or goes on.
    static void GoOn() {
        Input::Tap({500, 700});
        App::RunFrames(2);
    }
    static void Pass(double seconds) { EngineTest::Pass(seconds, 0.02); }
    bool IsOpen() const { return talk->Object().ActiveInHierarchy(); }
    std::string Said() const { return talk->Text_NpcName->GetText() + ": " + talk->Text_Content->GetText(); }
    // The answers that can be pressed.
    std::string Answers() const {
        std::string all;
        for (const Ref<Text>& label : talk->_Dic_Serialize_Seletect_Button)
            if (label->Object().ActiveInHierarchy()) all += label->GetText() + "|";
        return all;
    }
    QUEST_MSG_TYPE SentQuestRequest() { return QUEST_MSG_TYPE{int{Sent<CP_Quest_Process>().iType}}; }

    Ref<NpcTalkUIContainer> talk;
    Ref<BaseScreenUI> screen;
    Ref<NPC> npc;
};

TEST_F(NpcTalkTest, ShowsLineAfterLineAndPageAfterPage) {
    Line(11).strNPCTalk_Talk = "하나 #둘^@셋";
    Line(12).strNPCTalk_Talk = "넷";
    Line(12).StartType = "1";
    const Ref<SceneObject> block = screen->UI_SaveMode_TopUI_LeftCon;
    List<int> ends;
    talk->fDelay = 0.02f; // a letter comes in each frame
    talk->ActiveIfIsDisEnable();
    talk->NpcTalkStart_Many({11, 12}, [&](int order) { ends.Add(order); });
    App::RunFrames(3, 0.02);
    EXPECT_EQ(Said(), "포졸: 하나 <color=#ffff00></color>") << "an open colour is closed while the letters come";
    EXPECT_TRUE(block->IsChildOf(talk->Object())) << "the own life stays in view";
    for (int press = 0; press < 3; ++press) GoOn(); // they were meant for what was there before
    Pass(1);
    EXPECT_EQ(Said(), "포졸: 하나 <color=#ffff00>둘</color>");
    GoOn();
    Pass(0.5f);
    EXPECT_EQ(Said(), "포졸: 셋");
    ASSERT_TRUE(Tap(&talk->_Button_Before_Talk->Object()));
    Pass(0.5f);
    EXPECT_NE(Said().find("하나"), std::string::npos);
    for (int press = 0; press < 2; ++press) {
        EXPECT_TRUE(Sent().Empty());
        ASSERT_TRUE(Tap(&talk->_Button_Next_Talk->Object()));
        Pass(1);
    }
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_NPCTALK_ON_QUEST) << "the server wants to hear of the second line";
    EXPECT_FALSE(talk->_Button_Next_Talk->Object().ActiveInHierarchy()) << "it is the last page";
    GoOn();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(ends, List<int>{0});
    EXPECT_FALSE(block->IsChildOf(talk->Object()));
}

TEST_F(NpcTalkTest, WhoStillHammersFromAFightReadsWhatIsSaidAfterIt) {
    Line(11).strNPCTalk_Talk = "졌다.";
    talk->fDelay = 0.02f;
    Game()._FieldObjectManage->attackedUntil = Clock::GameTime() + 10;
    talk->ActiveIfIsDisEnable();
    talk->NpcTalkStart_Many({11}, [](int) {});
    for (int press = 0; press < 6; ++press) {
        GoOn();
        Pass(0.4f);
    }
    EXPECT_TRUE(IsOpen());
    Pass(1);
    GoOn();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen()) << "he has paused, and means it";
}

TEST_F(NpcTalkTest, OnePressTooManyAfterATalkAttacksNobody) {
    const auto attacks = [this] { // he no longer walks to a tile
        Game().playerControl->_IsTile = true;
        screen->ClickAttackButton();
        return !Game().playerControl->_IsTile;
    };
    Address(Elder);
    Pass(1);
    talk->ClickSkip();
    Pass(0.3);
    ASSERT_FALSE(IsOpen());
    EXPECT_FALSE(attacks());
    Pass(0.5);
    EXPECT_TRUE(attacks());
}

TEST_F(NpcTalkTest, WhoLiesDeadIsTalkedToLater) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    ASSERT_TRUE(own);
    own->deadOrAlive = DeadOrAlive::DEAD;
    int ends = 0;
    talk->ActiveIfIsDisEnable();
    talk->NpcTalkStart_Many({11}, [&](int) { ++ends; });
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over the way back";
    own->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(1);
    ASSERT_TRUE(IsOpen());
    talk->ClickSkip();
    Pass(1);
    EXPECT_EQ(ends, 1);
}

TEST_F(NpcTalkTest, WhoDrawsIsTalkedToLater) {
    UIManager& windows = *UIManager::instance;
    const Ref<UICon> before = windows.dic_UICon.Get(enum_UICon::UICon_Gacha);
    const Ref<SceneObject> draw = SceneObject::Create("Draw");
    windows.dic_UICon.Set(enum_UICon::UICon_Gacha, draw->AddComponent<UICon>());
    talk->ActiveIfIsDisEnable();
    int ends = 0;
    for (int i = 0; i < 2; ++i) talk->NpcTalkStart_Many({11 + i}, [&](int) { ++ends; });
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over what is drawn";
    draw->SetActive(false);
    for (int i = 1; i <= 2; ++i) { // one after the other
        Pass(2);
        ASSERT_TRUE(IsOpen());
        talk->ClickSkip();
        Pass(1);
        EXPECT_EQ(ends, i);
    }
    windows.dic_UICon.Remove(enum_UICon::UICon_Gacha);
    if (before) windows.dic_UICon.Set(enum_UICon::UICon_Gacha, before);
}

TEST_F(NpcTalkTest, WhoIsAskedIsTalkedToLater) {
    UIManager& windows = *UIManager::instance;
    windows.ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [](bool) {}, "");
    Pass(1);
    const Ref<UICon> question = windows.Find<UICon>(enum_UICon::UICon_Confirm_Type1);
    ASSERT_TRUE(IsShown(question));
    talk->ActiveIfIsDisEnable();
    talk->NpcTalkStart_Many({11}, nullptr);
    Pass(1);
    EXPECT_FALSE(IsOpen()) << "it would lie over the question";
    question->Close();
    Pass(1);
    EXPECT_TRUE(IsOpen());
}

TEST_F(NpcTalkTest, TheSmithSellsToo) {
    Address(Smith);
    EXPECT_EQ(Answers(), "상점|강화|");
}

TEST_F(NpcTalkTest, TellsTheServerOfSkippedLinesAndClosesAgainAfterAnInterruption) {
    Line(12).StartType = Line(14).StartValue = "1";
    int ends = 0;
    const auto start = [&] {
        talk->ActiveIfIsDisEnable();
        talk->NpcTalkStart(2, 11, [&](int order) { ends += order; });
    };
    talk->ActiveIfIsDisEnable();
    talk->NpcTalkStart_Many({11, 12, 14}, nullptr);
    ASSERT_TRUE(Tap(&talk->_Button_Skip->Object()));
    Pass(0.2f);
    EXPECT_EQ(Sent().Count(), 2);

    start();
    talk->EndTalk();
    talk->Object().SetActive(false); // before it has faded
    start();
    talk->EndTalk();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
    EXPECT_EQ(ends, 2) << "the answer has the order of its talk";
}

TEST_F(NpcTalkTest, OffersWhatThereIs) {
    // Level 5; nothing else to offer.
    Address(Elder);
    Pass(1);
    EXPECT_EQ(Said(), "촌장 박달수: 달내골은 작지만 살기 좋은 곳이라네.");
    EXPECT_TRUE(Answers().empty());
    GoOn();
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());

    // A side quest and the shop, with a greeting.
    Address(Herbalist);
    Pass(1);
    const std::string quest = TextColours::RichTextColor(enum_TextColor::SubQuest, "멧돼지 엄니 시작");
    EXPECT_EQ(Answers(), quest + "|상점|");
    EXPECT_EQ(Said(), "약초꾼 순이: 다치지 않게 조심하세요. 약은 언제든 있어요.");
    ASSERT_TRUE(Tap(talk->_Dic_Serialize_Seletect_Button[ToInt(enum_Select_Type::Sub1)]->Object().Parent()));
    Pass(1);
    EXPECT_TRUE(Answers().empty());
    EXPECT_EQ(talk->Text_Content->GetText(), Line(10011).strNPCTalk_Talk);
    talk->ClickSkip();
    Pass(0.2f);

    // With three side quests there is no room for another: the shop opens at once.
    for (int index : {5001, 5002, 5003}) Game().dic_RegistSubQuestData.Add(index, std::make_shared<QuestData_Main>());
    Address(Herbalist);
    EXPECT_FALSE(IsOpen());
}

TEST_F(NpcTalkTest, GoesOnWithQuestsThatWaitForTheTalk) {
    Game().mainQuest->QuestStart(1, true);
    Address(Elder);
    const auto asked = Sent<CP_Quest_Process>();
    EXPECT_EQ(asked.iType, ToInt(QUEST_MSG_GOAL));
    EXPECT_EQ(asked.uUnique, Unique);
    EXPECT_FALSE(IsOpen());

    Game().mainQuest->iGoalCnt1 = 1; // the goal is reached: the elder takes the quest
    Address(Elder);
    Pass(1);
    EXPECT_EQ(talk->NpcTalkIdx, 16);
    talk->ClickSkip();
    Pass(0.2f);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_MAIN_REWARD);

    // Not taken yet: its giver offers it, with the first of its lines.
    Game().mainQuest->QuestStart(1);
    Address(Guard);
    EXPECT_EQ(talk->NpcTalkIdx, 11);
}

TEST_F(NpcTalkTest, WhoLeavesATalkByTheBackKeyHearsItAgain) {
    Game().mainQuest->QuestStart(1, true, 1);
    for (int visit = 0; visit < 2; ++visit) {
        Address(Elder);
        Pass(1);
        EXPECT_EQ(talk->NpcTalkIdx, 16);
        Sent().Clear();
        talk->GoBack();
        Pass(0.2f);
        EXPECT_FALSE(IsOpen());
        EXPECT_TRUE(Sent().Empty()) << "nor does he take the reward, and the next quest with it";
    }
}

TEST_F(NpcTalkTest, ASideQuestThatIsDoneIsPaidAndNotOfferedAgain) {
    constexpr int Side = 1001;
    QuestTargetInfo& goal = Quest(Side).List_QuestTarget[0];
    goal.iQuest_Goal_Type = ToInt(GoalType::Talk);
    for (int& target : goal.iQuest_Goal_Target) target = Herbalist;
    goal.iQuest_Goal_Var = 1;
    const auto held = std::make_shared<QuestData_Main>();
    held->QuestStart(Side, true, 1);
    Game().dic_RegistSubQuestData.Add(Side, held);
    Address(Herbalist);
    EXPECT_EQ(talk->NpcTalkIdx, Quest(Side).List_Quest_RewardNpcTalkIdx.First());
    talk->ClickSkip();
    Pass(0.2f);
    EXPECT_EQ(SentQuestRequest(), QUEST_MSG_ELSE_REWARD);
}

TEST_F(NpcTalkTest, QuestsThatEndTogetherEndOneAfterTheOther) {
    constexpr int Story = 9, Side = 1001;
    const _TextData_QuestInfo_New before = Quest(Story);
    Quest(Story).List_Quest_RewardNpcTalkIdx = {before.RewardSaid}; // more than a sentence
    Game().mainQuest->QuestStart(Story, true, 1);
    const auto held = std::make_shared<QuestData_Main>();
    held->QuestStart(Side, true, 5);
    Game().dic_RegistSubQuestData.Add(Side, held);
    SP_Quest_Process news;
    news.iType = ToInt(QUEST_MSG_MAIN_COMPLETE);
    manager->iLastClickTime = -10; // he only looks on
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
    Pass(10); // its reward is seen
    EXPECT_EQ(talk->NpcTalkIdx, before.RewardSaid);
    Quest(Story) = before;
}

TEST_F(NpcTalkTest, AFactionIsChosenByThePlayerAlone) {
    constexpr int Envoy = 3040, Choice = 11;
    Game().mainQuest->QuestStart(Choice - 2, true);
    Address(Envoy);
    Pass(1);
    EXPECT_EQ(talk->NpcTalkIdx, 9040) << "it is too early";
    talk->ClickSkip();
    Pass(0.2f);

    Game().mainQuest->QuestStart(Choice);
    Game().bautoQuest = true;
    KeepQuesting(*screen);
    screen->questTapCon->MainQuestAccept_ConfirmRecive(true);
    Pass(30);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_ConfirmWin_SelectPartisan)) << "however long it takes";
    EXPECT_FALSE(Game().bautoQuest);
    manager->AllUIClose(false);

    // Later the envoy changes it, and gives one to members of a clan who have none.
    Game().mainQuest->QuestStart(Choice + 11);
    me->munpaInfo = std::make_shared<MunpaInfo>();
    me->munpaInfo->MunpaUnique = 30;
    for (const auto faction : {PCPartisan_2914K::Sapa, PCPartisan_2914K::Neutrality}) {
        me->partisan_2914K = faction;
        Sent().Clear();
        Address(Envoy);
        EXPECT_EQ(Sent().Count(), faction == PCPartisan_2914K::Neutrality ? 1 : 0);
    }
}

TEST_F(NpcTalkTest, EachKindOfAnswerHasItsPlaces) {
    using Kind = TalkSelectButton_Data_enum_Type;
    const struct {
        List<Kind> Offered; // named by their place; one in brackets does nothing
        const char* Shown;
    } cases[] = {
        {{Kind::Sub, Kind::Sub, Kind::Sub, Kind::Main}, "3|0|1|"},
        {{Kind::Funtion, Kind::Funtion}, "0|"},
        {{Kind::Null, Kind::Main, Kind::Main}, "1|"},
    };
    for (const auto& one : cases) {
        List<TalkSelectButton_Data> offered;
        for (Kind kind : one.Offered) offered.Add({std::to_string(offered.Count()), [] {}, kind});
        talk->Start_SelectTalk_DataSet(offered, Elder);
        App::RunFrames(2);
        EXPECT_EQ(Answers(), one.Shown);
    }
    for (const bool hasTrade : {true, false}) { // its sign stands beside what the NPC does, and nowhere else
        talk->Start_SelectTalk_DataSet({{"1", [] {}, Kind::Main}, {"2", [] {}, hasTrade ? Kind::Funtion : Kind::Sub}},
                                       Herbalist);
        EXPECT_EQ(IsShown(talk->_Image_FuntionSelect_Button_Icon), hasTrade);
    }
    Pass(1);
    GoOn(); // a press beside the answers is none of them
    Pass(0.2f);
    EXPECT_FALSE(IsOpen());
}

TEST_F(NpcTalkTest, BlessesAfterTalksOfTheTableOnly) {
    Row(Elder).iNPC_Function = ToInt(enum_NpcFuntion::EventBuff);
    for (int fixed : {9001, 0}) {
        Row(Elder).iNPC_TalkIndex = fixed;
        Sent().Clear();
        manager->NormalNpcTalk(Elder, Unique);
        talk->EndTalk();
        Pass(0.2f);
        EXPECT_EQ(Sent().Count(), fixed == 0 ? 1 : 0);
    }
    EXPECT_EQ(int(Sent<CP_Npc_Buff>().iNpcID), Elder);
}

TEST_F(NpcTalkTest, ARecoveryIsPaidOnce) {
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
