// The tracker of the main screen: quests, requests, dungeons, missions of the clan, and who is near.
#include "ui/quests/QuestTrackerTest.h"

#include "game/texts/TextColours.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/quests/TextData_Request.h"

// Checks what the rows of the tracker show for the story, side quests, requests, a dungeon and
// missions of the clan, and how its tabs and rows react to the mouse. Most tests change the
// records or tables, call the matching update method of the tracker and compare the text that Row
// puts together from mark, title and visible lines. The tracker doesn't follow the records by
// itself here, so the update has to come after the change and before the check.
TEST_F(QuestTrackerTest, ShowsWhatIsToBeDone) {
    const std::string main = "<color=" + TextColours::Get_enum_TextColor(enum_TextColor::MainQuest) + ">";
    constexpr int Merchants = 22, Club = 26; // quests with several lines
    // Icon_Mark1 stands for an offer, a talk or a reward to claim, Icon_Mark2 for a goal that is
    // still being counted. Hares needs 5, so 3 gives the count and 5 gives the text for the
    // reward.
    struct {
        int Quest;
        bool IsTaken;
        int Count;
        const char* Mark;
        const char *Title, *Line;
    } const cases[] = {
        {Talk, false, 0, "Icon_Mark1", "달내골의 나그네", "수락 가능"},
        {Talk, true, 0, "Icon_Mark1", "달내골의 나그네", "촌장 박달수 와(과) 대화"},
        {Hares, true, 3, "Icon_Mark2", "산토끼 소동", "산토끼 ( 3 / 5 )"},
        {Hares, true, 5, "Icon_Mark1", "산토끼 소동", "보상 받기"},
        {Skins, true, 1, "Icon_Mark2", "부드러운 가죽", "토끼 가죽 획득  ( 1 / 6 )"},
        {Merchants, true, 0, "Icon_Mark1", "셋이 된 장사꾼",
         "소금 장수 와(과) 대화\n옹기 장수 와(과) 대화\n짚신 장수 와(과) 대화"},
        {Club, true, 1, "Icon_Mark2", "혼자 뛰는 방망이",
         "<Color=#888888>외눈 대장의 방망이 사용  ( 1 / 1 )</Color>\n도깨비 ( 0 / 2 )"},
    };
    // The cases share one row, so lines left from the case before must vanish: Merchants fills
    // three lines and Club after it only two.
    for (const auto& each : cases) {
        Hold(each.Quest, each.IsTaken, each.Count);
        tracker->Update_QuestCon();
        EXPECT_EQ(Row(0), std::string(each.Mark) + " " + main + each.Title + "</color>\n" + each.Line);
    }
}

TEST_F(QuestTrackerTest, SideQuestsStandBelowTheStory) {
    const std::string side = "<color=" + TextColours::Get_enum_TextColor(enum_TextColor::SubQuest) + ">";
    constexpr int InNoTable = 999;
    Hold(Skins, true, 1);
    HoldSide(InNoTable, 0); // a quest that is in no table takes no row
    HoldSide(Patrol, 8);
    HoldSide(Tusks, 5);
    tracker->Update_QuestCon();
    // The count of 8 belongs to the first goal of Patrol, which is met and turns grey; the second
    // goal is still at 0 of 4, so the quest isn't ready to be claimed.
    EXPECT_EQ(Row(1), "Icon_Mark2 " + side + "[부탁] 들판 순찰</color>\n<Color=#888888>들개 ( 8 / 8 )</Color>\n" +
                          "멧돼지 ( 0 / 4 )");
    EXPECT_EQ(Row(2), "Icon_Mark1 " + side + "[부탁] 멧돼지 엄니</color>\n보상 받기");
    // Two side quests fill rows 1 and 2; the one without a table entry leaves neither a gap nor an
    // empty row.
    EXPECT_EQ(Row(3), "");
    EXPECT_EQ(Row(4), "");
    const RectTransform& first = *tracker->ListItem_QuestTapCon[0]->GetComponent<RectTransform>();
    const RectTransform& second = *tracker->ListItem_QuestTapCon[1]->GetComponent<RectTransform>();
    // The height of a row with a single line, as Skins has; Patrol in the next row has two lines.
    EXPECT_EQ(first.Height(), 108);
    EXPECT_GT(second.Height(), 108) << "it grows with its lines";
}

TEST_F(QuestTrackerTest, APressIsForTheRowThatWasUnderTheMouse) {
    Hold(Skins, true, 1);
    HoldSide(Patrol, 8);
    HoldSide(Tusks, 4);
    tracker->Update_QuestCon();
    // The rows need these frames to get their places; the box read below is where the mouse is
    // put.
    App::RunFrames(2);
    SceneObject& row = tracker->ListItem_QuestTapCon[1]->Object();
    Input::Move(row.Rectangle()->ScreenBox().Center());
    App::RunFrames(2);
    Game().dic_RegistSubQuestData.Remove(Patrol); // the row below moves up into its place
    tracker->Update_QuestCon();
    EXPECT_TRUE(tracker->HasSlippedUnderMouse(row));
    // The mouse hasn't moved, but after this while the row counts as the one the player means, and
    // a press is for it again.
    App::RunFrames(30);
    EXPECT_FALSE(tracker->HasSlippedUnderMouse(row));
}

TEST_F(QuestTrackerTest, FoldsWhenTheChosenTabIsPressedAgain) {
    EXPECT_TRUE(tracker->_bIsOn_Real);
    Tap(&tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_TRUE(tracker->_bIsOn_Real && tracker->SearchPartyCon->ActiveSelf() && !tracker->QuestCon->ActiveSelf());
    Tap(&tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_FALSE(tracker->_bIsOn_Real || tracker->List_TabObjects[1]->ActiveSelf());
    constexpr int BeginnersMap = 1; // on this map the quests stay unfolded
    Game().MyMapIndex = BeginnersMap;
    // The tracker is folded at this point: the first press unfolds it on the quests, and the
    // second would fold it again on another map.
    Tap(&tracker->Image_Back_Of_Btn[0]->Object());
    Tap(&tracker->Image_Back_Of_Btn[0]->Object());
    EXPECT_TRUE(tracker->_bIsOn_Real && tracker->List_TabObjects[0]->ActiveSelf());
}

TEST_F(QuestTrackerTest, RequestsStandBelowTheQuests) {
    auto& hares = *NewRow<_TextData_Request>();
    hares._StrTitle = "토끼 몰이";
    constexpr int Hare = 2001;
    hares._i32Targetindex = Hare;
    hares._i32TargetValue = 10;
    auto& requests = TextDataHolder::GetTextData_Request().m_dicTextData_Request;
    enum : int { Offered = 1, Taken = 2 };
    // Both requests share one table row and the same count, so only _bProgress tells them apart.
    // The offered one has the lower index and still gets no row.
    for (int index : {Offered, Taken}) {
        requests.Set(index, &hares);
        auto request = std::make_shared<RequestData>();
        request->RequestStart(0, index, 3);
        request->_bProgress = index == Taken;
        Game().dic_RegistRequestData.Set(index, request);
    }
    tracker->Update_QuestCon();
    const ListItem_QuestTapCon& request = *tracker->ListItem_RequestTapCon[0];
    EXPECT_EQ(Row(request), "Icon_Mark2 <color=#28FF29>토끼 몰이</color>\n산토끼 ( 3 / 10 )");
    EXPECT_EQ(Row(*tracker->ListItem_RequestTapCon[1]), "");
    // The count stays at 3 of 10: the flag alone makes the reward claimable.
    Game().dic_RegistRequestData[Taken]->_bClear = true;
    tracker->Update_Request();
    EXPECT_EQ(Row(request), "Icon_Mark1 <color=#28FF29>토끼 몰이</color>\n보상 받기");
}

TEST_F(QuestTrackerTest, AStageOfADungeonStandsAboveTheQuests) {
    constexpr int Cave = 1, SecondStage = 2;
    auto& cave = *NewRow<_TextData_PartyDungeon>();
    cave.strStage_Name = {"입구", "안뜰"};
    // The table is nested, first by dungeon and then by stage. Stage 2 shows the second of the two
    // names.
    TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.Ensure(Cave).Set(SecondStage, &cave);
    CurrentMap()->MapType = enum_MapType::PartyDungeon;
    GameMain& game = Game();
    game.dungeonCurID = Cave;
    game.dungeonCurFloor = game.icur_Stage_Claer_Type = SecondStage;
    game.maxGoal_Count = 20;
    const ListItem_QuestTapCon& dungeon = *tracker->Tab_PartyDungeon;
    tracker->Update_PartyDungeonTab();
    EXPECT_FALSE(dungeon.Object().ActiveSelf()) << "the stage has no goal yet";
    // The largest count was already set above, so it is the target that makes the row appear.
    game.curTarget_ID = 1;
    tracker->Update_PartyDungeonTab();
    EXPECT_NE(Row(dungeon).find("안뜰</color>\n"), std::string::npos) << Row(dungeon);
    EXPECT_NE(Row(dungeon).find("20"), std::string::npos);
    EXPECT_EQ(dungeon.Object().SiblingIndex(), 0);
}

TEST_F(QuestTrackerTest, MissionsOfTheClanBreakTheirLine) {
    auto& missions = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
    // The mission takes its goal and its text from the ordinary quest of the same index, so
    // changing that quest's explanation changes the row.
    const auto quest = Quests().m_dicTextData_QuestInfo_New[Hares];
    const auto mission = std::make_shared<MunpaMission_Data>(
        MunpaMission_Data{._iQIndex = Hares, ._i32CurValue = 1, ._bAccepted = true});
    missions = {};
    missions.Set(Hares, mission);
    const ListItem_QuestTapCon& row = *tracker->ListItem_MunpaTapCon[0];
    const struct {
        size_t Length; // the length of the explanation; the count after it takes ten more letters
        const char* Counts;
    } cases[] = {{17, " ( 1 / 5 )"}, {18, "\n( 1 / 5 )"}};
    // 17 letters and 10 for the count make 27 and stay on one line; 18 make 28, and the count
    // moves to a line of its own, with the break in place of its leading space.
    for (const auto& each : cases) {
        quest->strQuest_Explain = std::string(each.Length, 'x');
        tracker->Update_MunpaQuest();
        EXPECT_EQ(row.Text_Complete[0]->GetText(), quest->strQuest_Explain + each.Counts);
    }
    mission->_i32CurValue = 5;
    tracker->Update_MunpaQuest();
    EXPECT_NE(Row(row).find("\n보상 받기"), std::string::npos) << Row(row);
    // The table is reached through TextDataHolder and isn't part of this fixture, so the mission
    // is taken out again for the tests that follow.
    missions.Clear();
}
