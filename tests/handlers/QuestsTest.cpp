// What the server tells of quests, missions and requests.
#include "ui/quests/QuestTrackerTest.h"

#include "QuestActions.h"
#include "engine/ui/Toggle.h"
#include "protocol/Clans.h"
#include "protocol/Combat.h"
#include "protocol/Dungeons.h"
#include "tables/TextData_Define.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/quests/TextData_GuideQuest.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_Request.h"
#include "ui/hud/QuestingAlone.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

using namespace QuestAction;

class QuestAnswersTest : public QuestTrackerTest {
protected:
    void SetUp() override {
        QuestTrackerTest::SetUp();
        process = Game().networkProcess.get();
        me->finaltilexy = {104, 57, 0}; // ten tiles from the hares and the ones who ask for their skins
    }
    void Receive(int type, int quest, int goal = 0, int value = 0, int result = 0) {
        SP_Quest_Process answer;
        answer.iResult = result;
        answer.iType = type;
        answer.iQIDX = quest;
        answer.iGoalNum = goal;
        answer.iVar = value;
        answer.bAnswer = true;
        process->ReceiveQuestProcess(answer);
    }
    static std::string Held(const QuestData_Main& quest) {
        return fmt::format("{} {} {}/{}/{}", quest.iQuestIndex, quest.bProgress ? "taken" : "offered", quest.iGoalCnt1,
                           quest.iGoalCnt2, quest.iGoalCnt5);
    }
    static std::string Held() { return Held(*Game().mainQuest); }
    static void DieWhileQuesting() {
        Game().bautoQuest = true;
        ComeBackAlone(*Game().UIManager_->BaseScreenUI_);
        Game().bautoQuest = false;
    }

    NetworkProcess* process = nullptr;
};

TEST_F(QuestAnswersTest, LeadThroughTheStory) {
    Hold(2, false);
    Receive(Accept, 2, 0, 0, 225);
    EXPECT_EQ(Held(), "2 offered 0/0/0") << "refused";
    Receive(Accept, 2);
    EXPECT_EQ(Held(), "2 taken 0/0/0");
    Receive(Goal, 2, 1, 3);
    constexpr int NoGoal = 6, AllGoals = 100;
    Receive(Goal, 2, NoGoal, 9);
    Receive(Goal, 3, 1, 9);
    EXPECT_EQ(Held(), "2 taken 3/0/0");
    EXPECT_NE(Row(0).find("산토끼 ( 3 / 5 )"), std::string::npos) << Row(0);
    Receive(Goal, 2, AllGoals, 4);
    EXPECT_EQ(Held(), "2 taken 4/4/4");

    // What was hunted lies there for a moment.
    Sent().Clear();
    Receive(Complete, 2);
    App::RunFrames(72);
    EXPECT_TRUE(Sent().Empty());
    App::RunFrames(30);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Receive(Reward, 2, 0, 3);
    EXPECT_EQ(Held(), "3 offered 0/0/0");
    EXPECT_EQ(Game().tutorialData->iTutorialIndex, 2);

    // One answer ends this quest and takes the next.
    Receive(Accept, 3);
    Receive(GoOn, 3, 0, 2);
    EXPECT_EQ(Held(), "2 taken 0/0/0");
    Receive(Accept, 4711);
    EXPECT_EQ(Held(), "2 taken 0/0/0") << "nobody knows that quest";
}

TEST_F(QuestAnswersTest, WhoTakesTheRewardAtOnceIsPaidOnce) {
    for (const bool isAnswered : {false, true}) {
        Hold(2, true, 5);
        Receive(Complete, 2);
        App::RunFrames(10);
        Sent().Clear();
        tracker->ClickMainQuest();
        EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
        if (isAnswered) Receive(Reward, 2, 0, 3);
        Sent().Clear();
        Pass(2);
        EXPECT_TRUE(Sent().Empty()) << "neither this quest nor the next one asks for it";
        Requests::EndAll(RequestEnd::Answered);
    }
    EXPECT_EQ(Held(), "3 offered 0/0/0");
}

TEST_F(QuestAnswersTest, AutomaticOnesAreTakenUpAgainWhenAStepWasLost) {
    Game().mapManage->mapInfoDic[101]->InnerMapInfo_[Game().MyMapNum]._b_CanQuestWarp = true;
    Hold(2, true, 5);
    Sent().Clear();
    Game().UIManager_->BaseScreenUI_->AutoQuestStart();
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Sent().Clear(); // no answer comes
    Pass(8);
    EXPECT_TRUE(Sent().Empty());
    Pass(20);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Game().bautoQuest = false;
}

TEST_F(QuestAnswersTest, AutomaticOnesGoOnAfterADeathWhenNobodyIsThere) {
    Game().mapManage->mapInfoDic[101]->InnerMapInfo_[Game().MyMapNum]._b_CanQuestWarp = true;
    Hold(2, true, 5);
    me->deadOrAlive = DeadOrAlive::DEAD;
    DieWhileQuesting();
    ++Game().UIManager_->iLastClickTime;
    Pass(15);
    EXPECT_TRUE(Sent().Empty()) << "the player chooses how to come back";
    Pass(50);
    EXPECT_EQ(Sent().Count(), 1) << "but may have left since";
    Requests::EndAll(RequestEnd::Answered);
    Sent().Clear();

    DieWhileQuesting();
    Pass(8);
    EXPECT_TRUE(Sent().Empty());
    Pass(4);
    EXPECT_EQ(Sent<CP_Resurrection>().iType, CP_Resurrection::AtSafePlace);
    Requests::EndAll(RequestEnd::Answered);
    EXPECT_FALSE(Game().bautoQuest);
    me->deadOrAlive = DeadOrAlive::ALIVE;
    Pass(2);
    EXPECT_TRUE(Game().bautoQuest);
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), Reward);
    Game().bautoQuest = false;
}

TEST_F(QuestAnswersTest, AutomaticOnesEndAfterThreeDeathsWithoutATouch) {
    Game().mapManage->mapInfoDic[101]->InnerMapInfo_[Game().MyMapNum]._b_CanQuestWarp = true;
    Hold(3, false);
    DieWhileQuesting();
    Hold(2, true, 5); // another quest, and a touch since
    ++Game().UIManager_->iLastClickTime;
    for (int deaths = 1; deaths <= 4; ++deaths) {
        DieWhileQuesting();
        Pass(2);
        EXPECT_EQ(Game().bautoQuest, deaths <= 3) << deaths;
        Game().bautoQuest = false;
        Requests::EndAll(RequestEnd::Answered);
    }
}

TEST_F(QuestAnswersTest, ADrawGoesOnWithTheStoryOnly) {
    UIManager& windows = *Game().UIManager_;
    windows.dic_UICon.Set(enum_UICon::UICon_Gacha, SceneObject::Create("Draw")->AddComponent<UICon>());
    Hold(2, true, 5);
    HoldSide(1001, 0); // the last count is still on its way
    Receive(Complete, 1001);
    EXPECT_FALSE(Game()._bQuestComplete) << "its reward waits in the tracker";
    EXPECT_TRUE(TextDataHolder::GetTextData_QuestInfo().IsClear(*Game().dic_RegistSubQuestData[1001]));
    Receive(Complete, 2);
    EXPECT_TRUE(Game()._bQuestComplete);
    windows.dic_UICon.Remove(enum_UICon::UICon_Gacha);
}

TEST_F(QuestAnswersTest, KeepSideAndSpecialQuests) {
    auto& side = Game().dic_RegistSubQuestData;
    Receive(AcceptSide, 1001);
    Receive(AcceptSide, 1003);
    Receive(Goal, 1003, 2, 4);
    Receive(AcceptSide, 1003); // once more changes nothing
    EXPECT_EQ(Held(*side[1003]), "1003 taken 0/4/0");
    Receive(GiveUpSide, 1003);
    Receive(RewardSide, 1001);
    EXPECT_TRUE(side.Empty());
    EXPECT_EQ(Game().listCompleteSubQIDX, List<int>{1001});

    // The next of a chain takes the place of the one before.
    Receive(AcceptSide, 1002);
    Receive(GoOn, 1002, 0, 1003);
    EXPECT_EQ(side.Count(), 1);
    EXPECT_TRUE(side.Contains(1003));

    Receive(AcceptSpecial, 2001);
    EXPECT_EQ(Held(*Game().specialQuest), "2001 taken 0/0/0");
    Receive(RewardSpecial, 2001);
    EXPECT_EQ(Held(*Game().specialQuest), "2002 offered 0/0/0");
    EXPECT_TRUE(Game().listCompleteSpecialQIDX.Contains(2001));
}

TEST_F(QuestAnswersTest, WhereAQuestLeadsItIsHuntedForUntilItIsDone) {
    BaseScreenUI& screen = *Game().UIManager_->BaseScreenUI_;
    screen.Toggle_Auto = SceneObject::Create("Auto")->AddComponent<Toggle>();
    Hold(9, true);
    Receive(Move, 9);
    EXPECT_FALSE(tracker->_bbMapLoadWait) << "a chief is fought by hand";
    HoldSide(1001, 0);
    Receive(MoveForSide, 1001);
    EXPECT_TRUE(tracker->_bbMapLoadWait) << "whoever else the story wants";

    for (const bool isOwnWish : {false, true}) {
        if (isOwnWish) screen.ClickAuto(true);
        screen.HuntForQuest();
        EXPECT_TRUE(screen.Toggle_Auto->IsOn());
        tracker->QuestComplete(1001);
        EXPECT_EQ(screen.Toggle_Auto->IsOn(), isOwnWish);
    }
}

TEST_F(QuestAnswersTest, AClanMissionIsPaidOnceTheServerAgrees) {
    constexpr int Mission = 1003;
    const auto mission = std::make_shared<MunpaMission_Data>(MunpaMission_Data{Mission, true});
    auto& week = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
    week.Set(Mission, mission);
    Game().dicQuest_Munpa_New.Set(Mission, mission);
    Sent().Clear();
    tracker->ClickMunpaQuestList(Mission);
    EXPECT_EQ(int(Sent<CP_BANGPA_MISSION_REWARD>()._i32RewardIndex), Mission);
    SP_BANGPA_MISSION_REWARD answer;
    answer._i32RewardIndex = Mission;
    answer._i32Result = 225;
    process->ReceiveBangpaMissionReward(answer);
    EXPECT_TRUE(mission->_bClear && Game().dicQuest_Munpa_New.Contains(Mission)) << "it can be claimed again";
    answer._i32Result = 0;
    process->ReceiveBangpaMissionReward(answer);
    EXPECT_TRUE(mission->_bReward && !mission->_bClear && !Game().dicQuest_Munpa_New.Contains(Mission));
    week.Clear();
}

TEST_F(QuestAnswersTest, MissionsGoOnWithTheirChain) {
    const std::string rest = "\t4\t0\t10\t0\t0\t0\t0/0/0/0/0/0/0\t0\n";
    TextDataHolder::GetTextData_Mission().ReadTextData("11\t\t3\t1\t1\t" + rest + "12\t\t3\t1\t2\t" + rest +
                                                       "13\t\t3\t1\t3\t" + rest);
    auto& missions = Game().dicQuest_Achieve;
    for (int index : {11, 13}) {
        auto mission = std::make_shared<QuestData>();
        mission->QuestStart(index, 0);
        missions.Add(index, mission);
    }
    Receive(CountMission, 11, 0, 7);
    EXPECT_EQ(missions[11]->iGoalCnt, 7);
    Receive(CompleteMission, 11, 0, 10);
    EXPECT_TRUE(missions[11]->IsClear);
    Receive(RewardMission, 11, 0, 0, 99);
    EXPECT_FALSE(missions[11]->bReward) << "refused";
    Receive(RewardMission, 11, 0, 3);
    ASSERT_TRUE(missions.Contains(12) && !missions.Contains(11));
    EXPECT_EQ(missions[12]->iGoalCnt, 3);
    Receive(RewardMission, 12); // its follower is there already
    EXPECT_TRUE(missions[12]->bReward);
    EXPECT_TRUE(HasLogged("겹치는 상황"));
    missions.Remove(13);
    Receive(RewardMission, 12, 0, 10);
    EXPECT_TRUE(missions[13]->IsClear) << "its level was reached long ago";
    Receive(CountMission, 99);
    EXPECT_TRUE(HasLogged("Mission_ValueChange / 99 / 0"));
}

TEST_F(QuestAnswersTest, RequestsComeAndGoWithTheirRegion) {
    _TextData_Request rows[3];
    for (int i = 0; i < 3; i++) {
        rows[i]._i32Index = i + 1;
        rows[i]._i32Targetindex = 2001;
        rows[i]._i32TargetValue = 10;
        for (int job = 1; job <= 7; job++) {
            rows[i]._Dic_Job_RewardItem.Add(static_cast<JOB_TYPE>(job), 0);
            rows[i]._Dic_Job_RewardItemBoundType.Add(static_cast<JOB_TYPE>(job), false);
        }
        TextDataHolder::GetTextData_Request().m_dicTextData_Request.Set(i + 1, &rows[i]);
    }
    auto& known = Game().dic_RegistRequestData;
    known.Add(9, std::make_shared<RequestData>(RequestData{._i32Local = 4, ._i32Index = 9, ._bProgress = true}));
    known.Add(8, std::make_shared<RequestData>(RequestData{._i32Local = 3, ._i32Index = 8, ._bProgress = true}));
    SP_Request_List offer;
    offer._i32Local = 3;
    offer._i32Arr_RequestIndex[0] = {1, -1};
    offer._i32Arr_RequestIndex[2] = {2, 10};
    offer._i32Arr_RequestIndex[3] = {77, 1}; // not in the table
    process->ReceiveRequestList(offer);
    EXPECT_EQ(known.Count(), 3);
    EXPECT_TRUE(known.Contains(9)) << "of another region";
    EXPECT_FALSE(known[1]->_bProgress);
    EXPECT_TRUE(known[2]->_bProgress && known[2]->_bClear);

    Ref<NPC> hare = Templates::Make<NPC>("Tavrin_NPC");
    hare->npcInfo = std::make_shared<NPCInfo>();
    hare->npcInfo->Index = 2001;
    Game()._FieldObjectManage->liveFieldDic.Add(9, hare);
    auto receive = [&](int type, int request, int value, int result = 0) {
        process->ApplyRequestProcess(result, request, type, value);
    };
    receive(RequestAction::Accept, 1, 0, 5);
    EXPECT_FALSE(known[1]->_bProgress) << "refused";
    receive(RequestAction::Accept, 1, 0);
    EXPECT_EQ(hare->Text_Name->GetColor(), Color::Green) << "it is wanted from now on";
    receive(RequestAction::Count, 1, 4);
    EXPECT_TRUE(known[1]->_bProgress);
    EXPECT_EQ(known[1]->_i32ProcessValue, 4);
    receive(RequestAction::GiveUp, 1, 0);
    EXPECT_TRUE(!known[1]->_bProgress && known[1]->_i32ProcessValue == 0);
    EXPECT_EQ(hare->Text_Name->GetColor(), Color::White);
    Sent().Clear();
    receive(RequestAction::Reward, 2, 0);
    EXPECT_FALSE(known.Contains(2));
    const auto sent = Sent<CP_Request_Process>(); // what takes its place?
    EXPECT_EQ(std::pair(int(sent._i32Type), int(sent._i32QIDX)), std::pair(int{RequestAction::List}, 3));
    TextDataHolder::GetTextData_Request().m_dicTextData_Request.Clear();
}

TEST_F(QuestAnswersTest, TheGuideIsOpenForItsTimeAndTellsWhatCanBeTaken) {
    Clock::SetUtcSeconds(10'000);
    const int now = 10'000 + 9 * 3600;
    EXPECT_TRUE(NetworkProcess::IsInPeriod(now, now + 1));
    EXPECT_FALSE(NetworkProcess::IsInPeriod(now - 5, now));

    const std::string cells = "\t0\t0\t0\t0\t0", rewards = "\t0\t0\t0\t0\t0\t0\t0\t0\t0\t0\n";
    auto& missions = TextDataHolder::GetTextData_GuideMissionInfo();
    missions.ReadTextData("1\t1\t1\t0" + cells + "\t0\t\t" + rewards + "2\t1\t2\t0\t0\t0\t0\t0\t50\t0\t\t" + rewards);
    EXPECT_EQ(missions.m_dicTextData_NewbeGuideMissionInfoMapping[0].Count(), 2);
    SP_GUIDE_QUEST answer;
    answer.ui32UserType = 1;
    answer.stGuideQuestDataList[30] = {7, 1, 3, 5}; // finished, but not all of it
    answer.ui32RewardProcess = 1;
    auto receive = [&] {
        process->ReceiveGuideQuest(answer);
        return Game().IsCheckGuideQuestRedDotActived();
    };
    answer.ui32RewardPoint = 49;
    EXPECT_FALSE(receive());
    EXPECT_EQ(Game().dicGuideMission[2].Count(), 1);
    EXPECT_TRUE(Game().dicGuideMission[16].Empty());
    answer.ui32RewardPoint = 50;
    EXPECT_TRUE(receive()) << "the second reward";
    answer.ui32RewardProcess = 3;
    EXPECT_FALSE(receive());
    answer.stGuideQuestDataList[30].uiProgress = 5;
    EXPECT_TRUE(receive());
    answer.i32Result = 1290;
    answer.ui32RewardProcess = 0;
    receive();
    EXPECT_TRUE(Game().bIsTotalStepRewardedArr[1]) << "a refusal changes nothing";
}
