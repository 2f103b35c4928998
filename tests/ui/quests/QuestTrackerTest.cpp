#include "ui/quests/QuestTrackerTest.h"

TEST_F(QuestTrackerTest, ShowsWhatIsToBeDone) {
    const std::string main = "<color=" + UIManager::Get_enum_TextColor(enum_TextColor::MainQuest) + ">";
    const std::string side = "<color=" + UIManager::Get_enum_TextColor(enum_TextColor::SubQuest) + ">";
    struct {
        int Quest;
        bool IsTaken;
        int Count;
        const char* Mark;
        const char *Title, *Line;
    } const cases[] = {
        {1, false, 0, "Icon_Mark1", "달내골의 나그네", "수락 가능"},
        {1, true, 0, "Icon_Mark1", "달내골의 나그네", "촌장 박달수 와(과) 대화"},
        {2, true, 3, "Icon_Mark2", "산토끼 소동", "산토끼 ( 3 / 5 )"},
        {2, true, 5, "Icon_Mark1", "산토끼 소동", "보상 받기"},
        {3, true, 1, "Icon_Mark2", "부드러운 가죽", "토끼 가죽 획득  ( 1 / 3 )"},
        {14, true, 3, "Icon_Mark2", "더 먼 길을 위해", "레벨 달성 ( 3 / 15 )"},
    };
    for (const auto& each : cases) {
        Hold(each.Quest, each.IsTaken, each.Count);
        tracker->Update_QuestCon();
        EXPECT_EQ(Row(0), std::string(each.Mark) + " " + main + each.Title + "</color>\n" + each.Line);
    }
    HoldSide(999, 0); // not in the table: takes no row
    HoldSide(1003, 8);
    HoldSide(1001, 5);
    tracker->Update_QuestCon();
    EXPECT_EQ(Row(1), "Icon_Mark2 " + side + "[서브]들판 순찰</color>\n<Color=#888888>들개 ( 8 / 8 )</Color>\n" +
                          "멧돼지 ( 0 / 4 )");
    EXPECT_EQ(Row(2), "Icon_Mark1 " + side + "[서브]멧돼지 엄니</color>\n보상 받기");
    EXPECT_EQ(Row(3), "");
    EXPECT_EQ(Row(4), "");
    const RectTransform& first = *tracker->ListItem_QuestTapCon[0]->GetComponent<RectTransform>();
    const RectTransform& second = *tracker->ListItem_QuestTapCon[1]->GetComponent<RectTransform>();
    EXPECT_EQ(first.Height(), 108);
    EXPECT_GT(second.Height(), 108) << "it grows with its lines";
}

TEST_F(QuestTrackerTest, LeadsAQuestFromItsOfferToTheNext) {
    Hold(2, false);
    tracker->Update_QuestCon();
    tracker->MainQuestAccept_ConfirmRecive(true);
    auto sent = Sent<CP_Quest_Process>();
    EXPECT_EQ(std::pair(int(sent.iType), int(sent.iQIDX)), std::pair(1, 2));

    Hold(2, true, 4);
    tracker->MainQuestComplete(); // although the counter lags behind
    sent = Sent<CP_Quest_Process>();
    EXPECT_EQ(std::pair(int(sent.iType), int(sent.iQIDX)), std::pair(3, 2));
    EXPECT_EQ(Game().mainQuest->iGoalCnt1, 5);
    UIManager::instance->UILock_AllOff();
    tracker->Update_QuestCon();
    App::RunFrames(2);
    Tap(tracker->ListItem_QuestTapCon[0]->Object()); // the reward didn't come: a press asks again
    EXPECT_EQ(int(Sent<CP_Quest_Process>().iType), 3);

    tracker->MainQuestReward(2, 3);
    EXPECT_EQ(Game().mainQuest->iQuestIndex, 2) << "there was no room in the bag";
    tracker->MainQuestReward(0, 3);
    EXPECT_EQ(Game().mainQuest->iQuestIndex, 3);
    EXPECT_FALSE(Game().mainQuest->bProgress);
    EXPECT_NE(Row(0).find("부드러운 가죽</color>\n수락 가능"), std::string::npos) << Row(0);
}

TEST_F(QuestTrackerTest, RemembersSideQuestsThatAreOver) {
    for (int quest : {1001, 1003}) {
        HoldSide(quest, 8);
        tracker->QuestReward(0, quest, 0);
    }
    EXPECT_TRUE(Game().dic_RegistSubQuestData.Empty());
    EXPECT_EQ(Game().listCompleteSubQIDX, List<int>{1001}) << "the other one can be taken again";
}

TEST_F(QuestTrackerTest, OpensASpecialQuestForWhoIsReady) {
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0) << "the level is too low";
    me->level = 8;
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 2001);
    EXPECT_EQ(tracker->FindNextSpecialQuest(false), 0);
    Game().specialQuest->iQuestIndex = 0;
    Game().listCompleteSpecialQIDX.Add(2001);
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0);
}

TEST_F(QuestTrackerTest, FoldsWhenTheChosenTabIsPressedAgain) {
    EXPECT_TRUE(tracker->_bIsOn_Real);
    Tap(tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_TRUE(tracker->_bIsOn_Real && tracker->SearchPartyCon->ActiveSelf() && !tracker->QuestCon->ActiveSelf());
    Tap(tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_FALSE(tracker->_bIsOn_Real || tracker->List_TabObjects[1]->ActiveSelf());
    Game().MyMapIndex = 1; // there the quests stay in sight
    Tap(tracker->Image_Back_Of_Btn[0]->Object());
    Tap(tracker->Image_Back_Of_Btn[0]->Object());
    EXPECT_TRUE(tracker->_bIsOn_Real && tracker->List_TabObjects[0]->ActiveSelf());
}

TEST_F(QuestTrackerTest, TalksKeepTheFirstLineOfEachNpc) {
    auto& talks = TextDataHolder::GetTextData_NPCTalkInfo();
    const std::string rest = "\t0\tFace\t\t\t0\t0\t0\t0\t0 \t0\t0\t0\n";
    talks.ReadTextData("100\t5\t0\tFace\t\t\t0\t0\t12\t0\t0 \t0\t0\t0\n101\t5" + rest + "100\t7" + rest + "x\t7" +
                       rest);
    EXPECT_EQ(talks.m_dicTextData_NPCTalkInfo.Count(), 3);
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[5]->iNPCTalk_Index, 100);
    EXPECT_EQ(talks.m_dicTextData_NPC_Spine_Or_Sprite[7]->iNPCTalk_Index, 0) << "read as talk 0";
    EXPECT_TRUE(talks.Find(100)->HasTalkStartValue());
    EXPECT_FALSE(talks.Find(100)->HasTalkEndValue());
}
