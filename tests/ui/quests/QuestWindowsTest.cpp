// The windows of quests and missions: how far each has come, what is listed, and rewards taken together.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Quests.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/quests/ListItem_Mission.h"
#include "ui/quests/ListItem_Quest.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"

namespace {
using Kind = enum_UICon;

// The quests that the project ships: 1 to 14 are the story in two chapters; 1001 wants level 2, 1002 level 4, 1003 the
// story's sixth to be done; 2001 is special and wants level 8.
class QuestWindowsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::ARCHER;
        me->level = 3;
    }
    static void Story(int index, bool isTaken, int count = 0) { Game().mainQuest->QuestStart(index, isTaken, count); }
    static void HoldSide(int index, int count = 0, bool isTaken = true) {
        auto quest = std::make_shared<QuestData_Main>();
        quest->QuestStart(index, isTaken, count);
        Game().dic_RegistSubQuestData.Set(index, quest);
    }
    enum State { Running, Done, Paid }; // of a mission
    static void Mission(int index, int count, State state) {
        auto mission = std::make_shared<QuestData>();
        mission->QuestStart(index, count);
        mission->IsClear = state >= Done;
        mission->bReward = state == Paid;
        Game().dicQuest_Achieve.Set(index, mission);
    }
    // The server has paid, or refused.
    void Answer(UICon_Mission& window, int mission, bool isPaid) {
        Requests::EndAll(RequestEnd::Answered);
        if (isPaid) Game().dicQuest_Achieve[mission]->bReward = true;
        window.On_Mission_Reward(isPaid, mission);
        App::RunFrames(4);
    }
    int Claimed() {
        const auto request = Sent<CP_Quest_Process>();
        EXPECT_EQ(request.iType, ToInt(QUEST_MSG_TYPE::Mission_Reward));
        return request.iQIDX;
    }
};
} // namespace

TEST_F(QuestWindowsTest, EachQuestOfTheStoryHasAState) {
    using Quests = UICon_Quest;
    Story(6, false);
    EXPECT_EQ(Quests::GetQuestState(5), Quests::Completed);
    EXPECT_EQ(Quests::GetQuestState(6), Quests::CanAccept);
    EXPECT_EQ(Quests::GetQuestState(7), Quests::CannotAccept);
    Story(6, true, 2);
    EXPECT_EQ(Quests::GetQuestState(6), Quests::InProgress);
    Story(6, true, 3);
    EXPECT_EQ(Quests::GetQuestState(6), Quests::RewardReady);
}

TEST_F(QuestWindowsTest, SideQuestsWaitForALevelAndAFreePlace) {
    using Quests = UICon_Quest;
    EXPECT_EQ(Quests::GetQuestState(1001), Quests::CanAccept);
    EXPECT_EQ(Quests::GetQuestState(1002), Quests::CannotAccept) << "the level is too low";
    HoldSide(1001, 5, false);
    EXPECT_EQ(Quests::GetQuestState(1001), Quests::RewardReady);
    Game().listCompleteSubQIDX.Add(1001);
    EXPECT_EQ(Quests::GetQuestState(1001), Quests::Completed);

    me->level = 10;
    EXPECT_EQ(Quests::GetQuestState(2001), Quests::CanAccept);
    HoldSide(901);
    HoldSide(902);
    int reason = 0;
    EXPECT_EQ(Quests::GetQuestState(1002, reason), Quests::CannotAccept);
    EXPECT_EQ(reason, 1) << "three are held";
    EXPECT_EQ(Quests::GetQuestState(2001), Quests::CanAccept);
    Game().specialQuest->iQuestIndex = 2002;
    EXPECT_EQ(Quests::GetQuestState(2001), Quests::CannotAccept) << "with a special one it is one too many";
}

TEST_F(QuestWindowsTest, AChainCountsAsOne) {
    using Quests = UICon_Quest;
    const auto states = [](int first) {
        std::string all;
        for (int quest = first; quest < first + 3; ++quest)
            all += std::to_string(Quests::GetQuestState_LinkedNew(quest));
        return all;
    };
    const struct {
        int Quest;
        bool IsTaken;
        int Count;
        const char* States; // a digit for each quest of the chain, as GetQuestState gives it
    } cases[] = {{26, true, 1, "000"}, {27, false, 0, "111"}, {27, true, 1, "222"}, {28, true, 3, "222"},
                 {29, true, 0, "222"}, {29, true, 1, "333"},  {30, false, 0, "444"}};
    for (const auto& each : cases) {
        Story(each.Quest, each.IsTaken, each.Count);
        EXPECT_EQ(states(27), each.States) << each.Quest << ' ' << each.Count;
    }
    EXPECT_EQ(states(1005), "111");
    HoldSide(1007, 1);
    EXPECT_EQ(states(1005), "111") << "those before it are missing";
    Game().listCompleteSubQIDX = {1005, 1006};
    EXPECT_EQ(states(1005), "113");
    Game().listCompleteSubQIDX.Add(1007);
    EXPECT_EQ(states(1005), "444");
}

TEST_F(QuestWindowsTest, ListsWhatCanBeDoneFirst) {
    Story(7, true, 2);
    HoldSide(1003, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    EXPECT_EQ(window->list_QuestID, (List<int>{7, 1, 2, 3, 4, 5, 6})) << "what is to come isn't told";
    EXPECT_EQ(window->Text_SubTab.Count(), 2);
    EXPECT_FALSE(window->QuestCancle_Button->ActiveSelf()) << "the story can't be given up";

    window->ClickSubTab(1); // the second chapter
    EXPECT_TRUE(window->EmptyPanel->ActiveSelf());
    EXPECT_FALSE(window->Panel_QuesInfo->ActiveSelf());
}

TEST_F(QuestWindowsTest, SideQuestsThatAreHeldOrReadyComeFirst) {
    Story(7, true, 2);
    HoldSide(1003, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    window->ClickMainTab(UICon_Quest::SideTab);
    EXPECT_FALSE(window->SubTab[1]->ActiveSelf());
    EXPECT_EQ(window->list_QuestID, (List<int>{1003, 1001, 1005, 1008, 1009, 1002, 1004, 1006, 1007, 1010, 1011, 1012,
                                               1014, 1015, 1016, 1017, 2001, 2002}));
    EXPECT_EQ(window->Text_FuntionButton->GetText(), "이동");
    EXPECT_NE(window->Text_GoalExplain->GetText().find("멧돼지"), std::string::npos);
    Sent().Clear();
    window->ClickCancleButton();
    const auto request = Sent<CP_Quest_Process>();
    EXPECT_EQ(request.iType, ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE));
    EXPECT_EQ(request.iQIDX, 1003);
}

TEST_F(QuestWindowsTest, TellsWhyASideQuestCantBeTaken) {
    Story(7, true, 2);
    HoldSide(1003, 8);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(window);
    window->ClickMainTab(UICon_Quest::SideTab);
    window->InfinitScroll->list_ListItem[5]->ClickListItem(); // its level isn't reached
    EXPECT_EQ(window->Selected_QuestID, 1002);
    EXPECT_FALSE(window->FuntionButton->ActiveSelf() || window->QuestCancle_Button->ActiveSelf());
    EXPECT_TRUE(window->_Obj_StartLimitExplain->ActiveSelf());
    window->InfinitScroll->list_ListItem[1]->ClickListItem();
    EXPECT_EQ(window->Text_FuntionButton->GetText(), "수락");
    HoldSide(901);
    HoldSide(902);
    window->UpdateUI(1001);
    EXPECT_FALSE(window->FuntionButton->ActiveSelf());
    EXPECT_NE(window->Text_StartLimitExplain_Help->GetText(), "") << "three are held";
}

TEST_F(QuestWindowsTest, TheStoryTellsFromWhichLevelItGoesOn) {
    constexpr int Waits = 103;
    me->level = 21;
    Story(Waits, false);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    EXPECT_EQ(window->Selected_QuestID, Waits) << "it opens where the story is";
    EXPECT_EQ(window->Text_StartLimitExplain_Help->GetText(), "23레벨부터 수락할 수 있습니다.");
}

TEST_F(QuestWindowsTest, TheSpecialQuestStandsAmongTheSideQuests) {
    constexpr int Special = 2001, SideTab = UICon_Quest::SideTab;
    me->level = 10;
    Game().specialQuest->iQuestIndex = Special;
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab]));
    window->Close();
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab])) << "its tab wasn't looked at";
    window->Open();
    window->ClickMainTab(SideTab);
    EXPECT_TRUE(window->list_QuestID.Contains(Special) && IsShown(window->_Listobj_Badge_SubTap[0]));
    window->Close();
    EXPECT_FALSE(IsShown(window->_obj_Badge_mainTap[SideTab])) << "who doesn't want it isn't reminded";

    Game().specialQuest->QuestStart(Special, true, 5);
    ASSERT_EQ(UICon_Quest::GetQuestState(Special), UICon_Quest::RewardReady);
    window->Open();
    EXPECT_TRUE(IsShown(window->_obj_Badge_mainTap[SideTab]));
}

TEST_F(QuestWindowsTest, RewardsThatComeTogetherAreShown) {
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    window->ClickMainTab(UICon_Quest::MissionTab);
    Mission(1, 30, Done);
    window->AllReceiveResult({}, 2, {{enum_CostType::Coin, 0}, {enum_CostType::Gold, 0}}, 0);
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Reward)) << "there was none";
    const uint32_t items[] = {Potion | 5 << 16, 0, (Potion + 1) | 1 << 16};
    window->AllReceiveResult(items, 2, {{enum_CostType::Coin, 0}, {enum_CostType::Gold, 500}}, 0);
    App::RunFrames(4);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Reward));
    EXPECT_EQ(window->_MissionCon_Mission->List_OnTextData_Missions, List<int>{1}) << "the missions are shown anew";
}

TEST_F(QuestWindowsTest, MissionsGoOnWhileTheyAreLookedAt) {
    constexpr int Hunt = 1;
    Mission(Hunt, 29, Running);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    window->ClickMainTab(UICon_Quest::MissionTab);
    const auto row = window->_MissionCon_Mission->_infinitScroll_Mission->list_ListItem[0].As<ListItem_Mission>();
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(29/30)");
    EXPECT_FALSE(window->_MissionCon_Mission->_Image_Get_All_Reward->TakesTouches);
    Game().networkProcess->QuestProcess_New(0, ToInt(QUEST_MSG_TYPE::Miision_Clear), Hunt, 0, 30);
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(30/30)");
    EXPECT_TRUE(window->_MissionCon_Mission->_Image_Get_All_Reward->TakesTouches);
    Game().QuestInit(1, {}); // a new day
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(0/30)");
    window->ClickMainTab(UICon_Quest::StoryTab);
    Game().QuestInit(1, {});
    EXPECT_FALSE(window->_MissionCon_Mission->Object().ActiveSelf()) << "they don't cover the story";
}

TEST_F(QuestWindowsTest, ClaimsOneMissionAfterTheOther) {
    Mission(4, 5, Paid);
    Mission(3, 2, Running);
    Mission(6, 5, Done);
    Mission(1, 30, Done);
    Mission(101, 300, Done);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    ASSERT_TRUE(window);
    const auto& shown = window->_MissionCon_Mission->List_OnTextData_Missions;
    EXPECT_EQ(shown, (List<int>{1, 6, 3, 4}));
    EXPECT_EQ(window->_MissionCon_Mission->_infinitScroll_Mission->list_ListItem[0]
                  .As<ListItem_Mission>()
                  ->_Text_ListItem_Button->GetText(),
              "보상 받기");

    window->OnClick_All_Reward();
    EXPECT_EQ(Claimed(), 6) << "the first of the server's list";
    Answer(*window, 6, false);
    EXPECT_EQ(Claimed(), 1) << "a refused one doesn't hold up the others";
    Answer(*window, 1, true);
    EXPECT_EQ(Claimed(), 101) << "whatever its tab";
    EXPECT_TRUE(window->_Image_Block->Object().ActiveSelf());
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Result));
    Answer(*window, 101, true);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Result)) << "one window for all";
    EXPECT_TRUE(Sent().Empty()) << "the refused one isn't tried again";
    EXPECT_FALSE(window->_Image_Block->Object().ActiveSelf());
    EXPECT_EQ(shown, (List<int>{6, 3, 1, 4}));

    window->_MissionCon_Mission->Click_Reward(3);
    EXPECT_TRUE(Sent().Empty()) << "it isn't done";
}

TEST_F(QuestWindowsTest, TakesRewardsThatTheServerPaysByItself) {
    Mission(1101, 10, Done);
    Mission(1, 30, Done);
    Mission(2, 1, Done);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    const std::array<int, 3> first{1, 1101, 0}, fine{}, next{0, 1102, 0};
    window->RewardAll_Result(first, fine, next, true);
    EXPECT_TRUE(Game().dicQuest_Achieve.Contains(1)) << "more is to come";
    const std::array<int, 3> second{2, 1, 999}, refused{7, 0, 0};
    window->RewardAll_Result(second, refused, fine, false);
    App::RunFrames(4);
    EXPECT_FALSE(Game().dicQuest_Achieve.Contains(1) || Game().dicQuest_Achieve.Contains(1101));
    EXPECT_EQ(Game().dicQuest_Achieve[1102]->iGoalCnt, 0) << "the next of its chain";
    EXPECT_EQ(window->_MissionCon_Mission->List_OnTextData_Missions, List<int>{2}) << "the refused one stays";
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Result));
}
