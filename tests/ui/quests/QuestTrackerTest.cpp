// The tracker of the main screen: quests, requests, the dungeon, missions of the clan, and who is near.
#include "ui/quests/QuestTrackerTest.h"

#include "engine/Clock.h"
#include "engine/ui/Toggle.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/TextColours.h"
#include "protocol/Items.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "tables/quests/TextData_Request.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"
#include "ui/quests/ListItem_Reserch.h"
#include "ui/quests/ListItem_TargetHuntInfo.h"
#include "ui/quests/QuestDots.h"
#include "ui/quests/QuestEndings.h"
#include "ui/quests/Today.h"
#include "ui/quests/Welcome.h"
#include "world/ModelSocket.h"
#include "world/control/Fighting.h"
#include "world/field/FieldObjectManage.h"

TEST_F(QuestTrackerTest, ShowsWhatIsToBeDone) {
    const std::string main = "<color=" + TextColours::Get_enum_TextColor(enum_TextColor::MainQuest) + ">";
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
        {3, true, 1, "Icon_Mark2", "부드러운 가죽", "토끼 가죽 획득  ( 1 / 6 )"},
        {22, true, 0, "Icon_Mark1", "셋이 된 장사꾼",
         "소금 장수 와(과) 대화\n옹기 장수 와(과) 대화\n누구인지 짚어 내기"}, // who it is stays open
        {26, true, 1, "Icon_Mark2", "혼자 뛰는 방망이",
         "<Color=#888888>외눈 대장의 방망이 사용  ( 1 / 1 )</Color>\n도깨비 ( 0 / 2 )"},
    };
    for (const auto& each : cases) {
        Hold(each.Quest, each.IsTaken, each.Count);
        tracker->Update_QuestCon();
        EXPECT_EQ(Row(0), std::string(each.Mark) + " " + main + each.Title + "</color>\n" + each.Line);
    }
}

TEST_F(QuestTrackerTest, SideQuestsStandBelowTheStory) {
    const std::string side = "<color=" + TextColours::Get_enum_TextColor(enum_TextColor::SubQuest) + ">";
    Hold(3, true, 1);
    HoldSide(999, 0); // not in the table: takes no row
    HoldSide(1003, 8);
    HoldSide(1001, 5);
    tracker->Update_QuestCon();
    EXPECT_EQ(Row(1), "Icon_Mark2 " + side + "[부탁] 들판 순찰</color>\n<Color=#888888>들개 ( 8 / 8 )</Color>\n" +
                          "멧돼지 ( 0 / 4 )");
    EXPECT_EQ(Row(2), "Icon_Mark1 " + side + "[부탁] 멧돼지 엄니</color>\n보상 받기");
    EXPECT_EQ(Row(3), "");
    EXPECT_EQ(Row(4), "");
    const RectTransform& first = *tracker->ListItem_QuestTapCon[0]->GetComponent<RectTransform>();
    const RectTransform& second = *tracker->ListItem_QuestTapCon[1]->GetComponent<RectTransform>();
    EXPECT_EQ(first.Height(), 108);
    EXPECT_GT(second.Height(), 108) << "it grows with its lines";
}

TEST_F(QuestTrackerTest, APressIsForTheRowThatWasUnderTheMouse) {
    Hold(3, true, 1);
    HoldSide(1003, 8);
    HoldSide(1001, 4);
    tracker->Update_QuestCon();
    App::RunFrames(2);
    SceneObject& row = tracker->ListItem_QuestTapCon[1]->Object();
    Input::Move(row.Rectangle()->ScreenBox().Center());
    App::RunFrames(2);
    Game().dic_RegistSubQuestData.Remove(1003); // the one below takes its place
    tracker->Update_QuestCon();
    EXPECT_TRUE(tracker->HasSlippedUnderMouse(row));
    App::RunFrames(30);
    EXPECT_FALSE(tracker->HasSlippedUnderMouse(row));
}

TEST_F(QuestTrackerTest, TellsWhereLevelsAreEarnedAndWhatTheWeekIsFor) {
    for (const char* table : {"LevelPopUp", "SpecialDungeonInfo", "ItemMakeInfo"})
        TableResource::Read(fmt::format("Harvolen_{}", table),
                            *Files::Read(fmt::format("content/tables/Harvolen_{}.txt", table)));
    const auto lines = [this] { // of the story, then of the week
        tracker->Update_QuestCon();
        const ListItem_Today& week = *tracker->ListItem_Today[0];
        return Row(0).substr(Row(0).find('\n') + 1) + "\n" + week.Text_When->GetText() + " " +
               week.Text_Name->GetText() + " " + week.Text_Left->GetText();
    };
    const auto own = [](int item, int count) {
        auto held = std::make_shared<ItemLiveData_New>();
        held->index = item;
        held->unique = static_cast<uint64_t>(item);
        held->qtx = count;
        Game().inventoryItems_New.Add(held->unique, held);
    };
    constexpr int Chapter = 103, Mark = 3654, Bow = 1452; // the latter two of level 50
    Hold(Chapter, false);
    me->level = 21;
    EXPECT_EQ(lines(), "23레벨에 이어집니다.\nLv.30 · 흑풍 산채 · 흑풍 두령\n사냥터 · 서리 나루\n"
                       "이번 주 원혼 각궁 만들기 50레벨부터");
    me->level = 50;
    own(Mark, 5);
    EXPECT_EQ(lines(), "수락 가능\n이번 주 원혼 각궁 만들기 증표 (5/32)");
    own(Bow, 1);
    EXPECT_EQ(lines(), "수락 가능\n이번 주 도깨비 각궁 만들기 70레벨부터");
}

TEST_F(QuestTrackerTest, WhoeverComesBackAfterHoursIsLedOn) {
    Hold(2, true, 1);
    const auto isWelcomed = [](uint32_t hoursAway) {
        NoteLastVisit(Game().GetTImestampNowRealTime() - hoursAway * 3600);
        WelcomeBack();
        App::RunFrames(4);
        return UIManager::instance->IsUIConActive(enum_UICon::UICon_Confirm_Type1);
    };
    EXPECT_FALSE(isWelcomed(2));
    ASSERT_TRUE(isWelcomed(12));
    const auto window = UIManager::instance->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1);
    EXPECT_NE(window->Text_Content2->GetText().find("산토끼 소동"), std::string::npos);
}

TEST_F(QuestTrackerTest, LeadsAQuestFromItsOfferToTheNext) {
    Hold(2, false);
    tracker->Update_QuestCon();
    tracker->MainQuestAccept_ConfirmRecive(true);
    const auto asked = [this] {
        const auto sent = Sent<CP_Quest_Process>();
        return std::pair(static_cast<QUEST_MSG_TYPE>(sent.iType), int(sent.iQIDX));
    };
    using enum QUEST_MSG_TYPE;
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_ACCEPT, 2));

    Hold(2, true, 4);
    tracker->MainQuestComplete(); // although the counter lags behind
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, 2));
    EXPECT_EQ(Game().mainQuest->iGoalCnt1, 5);
    Requests::EndAll(RequestEnd::Answered);
    tracker->Update_QuestCon();
    App::RunFrames(2);
    Tap(&tracker->ListItem_QuestTapCon[0]->Object()); // the reward didn't come: a press asks again
    EXPECT_EQ(asked(), std::pair(QUEST_MSG_MAIN_REWARD, 2));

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

TEST_F(QuestTrackerTest, APressOnAnErrandUsesItsThingWhereItBelongs) {
    constexpr int Errand = 1015, Lantern = 2907;
    HoldSide(Errand, 0);
    auto lantern = std::make_shared<ItemLiveData_New>();
    lantern->index = Lantern;
    lantern->unique = Lantern;
    lantern->qtx = 1;
    Game().inventoryItems_New.Add(lantern->unique, lantern);
    me->finaltilexy = {160, 50};
    tracker->ClickSubQuest(Errand, false);
    EXPECT_EQ(Sent<CP_ItemUse>().ItemIndex, Lantern);
}

TEST_F(QuestTrackerTest, AnErrandThatIsDoneWaitsForTheEndOfTheHunt) {
    const Ref<Toggle> hunts = Game().UIManager_->BaseScreenUI_->Toggle_Auto =
        SceneObject::Create("Hunts")->AddComponent<Toggle>();
    hunts->SetSilently(true);
    HoldSide(1001, 0);
    QuestEndings::_DeleySpecialQuestComplete_New(1001, 0);
    App::RunFrames(60);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_EQ(QuestDots::Rewarded(QuestType_New::Sub), List<int>{1001}) << "a press on it is enough";
    hunts->SetSilently(false);
    App::RunFrames(5);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, 1001);
}

TEST_F(QuestTrackerTest, TheStoryGoesOnAfterAFight) {
    Hold(2, true, 5);
    float& attackedUntil = Game()._FieldObjectManage->attackedUntil;
    attackedUntil = Clock::GameTime() + AttackerSeconds;
    QuestEndings::MainQuestComplete(0);
    App::RunFrames(60);
    EXPECT_TRUE(Sent().Empty());
    attackedUntil = 0;
    App::RunFrames(180);
    EXPECT_EQ(Sent<CP_Quest_Process>().iQIDX, 2);
}

TEST_F(QuestTrackerTest, OpensASpecialQuestForWhoIsReady) {
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0) << "the level is too low";
    me->level = 8;
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 2001);
    EXPECT_EQ(tracker->FindNextSpecialQuest(), 0);
    Game().specialQuest->iQuestIndex = 0;
    for (int quest : {2001, 2002}) Game().listCompleteSpecialQIDX.Add(quest);
    tracker->CheckSpecialQuest();
    EXPECT_EQ(Game().specialQuest->iQuestIndex, 0);
}

TEST_F(QuestTrackerTest, FoldsWhenTheChosenTabIsPressedAgain) {
    EXPECT_TRUE(tracker->_bIsOn_Real);
    Tap(&tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_TRUE(tracker->_bIsOn_Real && tracker->SearchPartyCon->ActiveSelf() && !tracker->QuestCon->ActiveSelf());
    Tap(&tracker->Image_Back_Of_Btn[1]->Object());
    EXPECT_FALSE(tracker->_bIsOn_Real || tracker->List_TabObjects[1]->ActiveSelf());
    Game().MyMapIndex = 1; // there the quests stay in sight
    Tap(&tracker->Image_Back_Of_Btn[0]->Object());
    Tap(&tracker->Image_Back_Of_Btn[0]->Object());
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

TEST_F(QuestTrackerTest, RequestsStandBelowTheQuests) {
    _TextData_Request hares;
    hares._StrTitle = "토끼 몰이";
    hares._i32Targetindex = 2001;
    hares._i32TargetValue = 10;
    auto& requests = TextDataHolder::GetTextData_Request().m_dicTextData_Request;
    for (int index : {1, 2}) {
        requests.Set(index, &hares);
        auto request = std::make_shared<RequestData>();
        request->RequestStart(0, index, 3);
        request->_bProgress = index == 2; // the first is only offered
        Game().dic_RegistRequestData.Set(index, request);
    }
    tracker->Update_QuestCon();
    const ListItem_QuestTapCon& request = *tracker->ListItem_RequestTapCon[0];
    EXPECT_EQ(Row(request), "Icon_Mark2 <color=#28FF29>토끼 몰이</color>\n산토끼 ( 3 / 10 )");
    EXPECT_EQ(Row(*tracker->ListItem_RequestTapCon[1]), "");
    Game().dic_RegistRequestData[2]->_bClear = true;
    tracker->Update_Request();
    EXPECT_EQ(Row(request), "Icon_Mark1 <color=#28FF29>토끼 몰이</color>\n보상 받기");
    requests.Clear();
}

TEST_F(QuestTrackerTest, AStageOfADungeonStandsAboveTheQuests) {
    _TextData_PartyDungeon cave;
    cave.strStage_Name = {"입구", "안뜰"};
    TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.Ensure(1).Set(2, &cave);
    CurrentMap()->MapType = enum_MapType::PartyDungeon;
    GameMain& game = Game();
    game.dungeonCurID = 1;
    game.dungeonCurFloor = game.icur_Stage_Claer_Type = 2;
    game.maxGoal_Count = 20;
    const ListItem_QuestTapCon& dungeon = *tracker->Tab_PartyDungeon;
    tracker->Update_PartyDungeonTab();
    EXPECT_FALSE(dungeon.Object().ActiveSelf()) << "the stage has no goal yet";
    game.curTarget_ID = 1;
    tracker->Update_PartyDungeonTab();
    EXPECT_NE(Row(dungeon).find("안뜰</color>\n"), std::string::npos) << Row(dungeon);
    EXPECT_NE(Row(dungeon).find("20"), std::string::npos);
    EXPECT_EQ(dungeon.Object().SiblingIndex(), 0);
    TextDataHolder::GetTextData_PartyDungeon().dic_PartyDungeon.Clear();
}

TEST_F(QuestTrackerTest, MissionsOfTheClanBreakTheirLine) {
    auto& missions = TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData;
    const auto quest = Quests().m_dicTextData_QuestInfo_New[2]; // five hares
    const auto mission =
        std::make_shared<MunpaMission_Data>(MunpaMission_Data{._iQIndex = 2, ._i32CurValue = 1, ._bAccepted = true});
    missions = {};
    missions.Set(2, mission);
    const ListItem_QuestTapCon& row = *tracker->ListItem_MunpaTapCon[0];
    const struct {
        size_t Length; // of the explanation; the counts take ten more
        const char* Counts;
    } cases[] = {{17, " ( 1 / 5 )"}, {18, "\n( 1 / 5 )"}};
    for (const auto& each : cases) {
        quest->strQuest_Explain = std::string(each.Length, 'x');
        tracker->Update_MunpaQuest();
        EXPECT_EQ(row.Text_Complete[0]->GetText(), quest->strQuest_Explain + each.Counts);
    }
    mission->_i32CurValue = 5;
    tracker->Update_MunpaQuest();
    EXPECT_TRUE(mission->_bClear);
    EXPECT_NE(Row(row).find("\n보상 받기"), std::string::npos) << Row(row);
    missions.Clear();
}

TEST_F(QuestTrackerTest, ListsWhoIsNear) {
    tracker->ShowTab(QuestTapCon::TargetTab);
    FieldObjectManage& field = *Game()._FieldObjectManage;
    for (uint32_t id : {11u, 12u, 13u}) {
        const Ref<Clickable> hare = SceneObject::Create("Hare")->AddComponent<Clickable>();
        hare->unique = id;
        hare->_ModelSocket = hare->Object().AddComponent<ModelSocket>();
        field.liveFieldDic.Set(id, hare);
        field.list_Research.Add(hare);
        field.list_ReserchDistance.Add(static_cast<float>(id) + 0.5f);
    }
    tracker->Update_ReserchCon();
    const auto& rows = tracker->listItem_Reserch;
    EXPECT_EQ(rows[1]->Text_Order->GetText() + " " + rows[1]->Text_Distance->GetText(), "2 12.5m");
    EXPECT_FALSE(rows[3]->Object().ActiveSelf());

    Ref<Clickable>& target = Game().playerControl->targetclickable;
    for (uint32_t next : {11u, 12u, 13u, 11u}) {
        tracker->OnClickNextTarget();
        ASSERT_TRUE(target);
        EXPECT_EQ(target->unique, next);
    }
    tracker->Delete_ReserchCon(12);
    EXPECT_EQ(field.list_Research.Count(), 2);
    tracker->Update_Reserch_Distance();
    EXPECT_EQ(rows[1]->Text_Order->GetText() + " " + rows[1]->Text_Distance->GetText(), "2 13.5m");
}

TEST_F(QuestTrackerTest, ListsTheChosenPreyUntilItIsTakenOff) {
    tracker->ShowTab(QuestTapCon::TargetTab);
    Game().listTargetHuntNPCIndexs = {2004};
    tracker->SetTargetHuntView();
    EXPECT_TRUE(tracker->Obj_TargetHuntListView->ActiveSelf());
    EXPECT_TRUE(tracker->ListItem_TargetHuntInfos[0]->bIsTargetHuntVaild);
    EXPECT_FALSE(tracker->ListItem_TargetHuntInfos[1]->bIsTargetHuntVaild);
    tracker->ListItem_TargetHuntInfos[0]->Confirm_RemoveTargetHunt(false);
    EXPECT_EQ(Game().listTargetHuntNPCIndexs.Count(), 1);
    tracker->ClickTargetHuntDelete();
    App::RunFrames(4);
    UIManager::instance->Find<UICon_ConfirmWin_Type1>(enum_UICon::UICon_Confirm_Type1)->Click_RightBtn();
    EXPECT_TRUE(Game().listTargetHuntNPCIndexs.Empty());
    EXPECT_FALSE(tracker->Obj_TargetHuntListView->ActiveSelf());
}
