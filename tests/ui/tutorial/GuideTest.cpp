// The guide: the server's answers, what the player sees, and what he asks for.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Limits.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TableReader.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/tutorial/ListItem_GuideQuestMission.h"
#include "ui/tutorial/ListItem_GuideQuest_TotalStepReward.h"
#include "ui/tutorial/UICon_GuideQuest.h"

namespace {
using Kind = enum_UICon;

// The first week has five missions: the first is done and its reward taken, the fourth is only done. The second week
// has one mission. There are two rewards, for 10 and 20 points.
class GuideTest : public ScreenTest {
protected:
    using Goal = enum_Achievement_Goal;
    // The rewards of all rows name this item, and SetUp puts its record into the item table under
    // the same number.
    static constexpr int Charm = 2061;

    // The order matters here. The tables are filled first, then the window opens and sends its
    // request, and Receive plays the server's answer last. The table rows and the answer name the
    // same mission numbers, so a change to one needs a change to the other.
    void SetUp() override {
        ScreenTest::SetUp();
        charm.iItem_Index = Charm;
        charm.strItem_Name = "순간이동부";
        // The table is given the address of the fixture's own member, so the record is shared and
        // not a second one.
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Charm, &charm);
        AddRow(1, TextData_GuideMissionInfo::ForPoints).iGuideMissionQuestValue = 10;
        AddRow(2, TextData_GuideMissionInfo::ForPoints).iGuideMissionQuestValue = 20;
        for (int index = 11; index <= 15; ++index) {
            _TextData_GuideMissionInfo& mission = AddRow(index, 1);
            mission.iGuideMissionQuestInfo = ToInt(GuideGoal::SideQuestDone);
            mission.iGuideMissionQuestUIinfo = ToInt(Kind::UICon_Quest);
        }
        AddRow(21, 2).iGuideMissionQuestInfo = ToInt(Goal::Kill_Monster);

        namespace Mission = GuideMissionState;
        // A mission's last two numbers are what is done and what is needed: 13 stands at 9 of 10.
        // The week isn't written in the entry but follows from its place, as the second week
        // begins at SlotsOfWeek.
        state.stGuideQuestDataList[0] = {11, Mission::Claimed, 3, 3};
        state.stGuideQuestDataList[1] = {12, Mission::Open, 5, 10};
        state.stGuideQuestDataList[2] = {13, Mission::Open, 9, 10};
        state.stGuideQuestDataList[3] = {14, Mission::Open, 10, 10};
        state.stGuideQuestDataList[4] = {15, Mission::Open, 1, 2};
        state.stGuideQuestDataList[state.SlotsOfWeek] = {21, Mission::Locked, 0, 1};
        // Ten points just reach the first reward and miss the second, which needs 20. The lock on
        // the second reward is tested with this.
        state.ui32RewardPoint = 10;
        window = WindowFixture::Open<UICon_GuideQuest>(Kind::UICon_GuideQuest);
        EXPECT_EQ(Sent<CP_GUIDE_QUEST>().i32Week, 0) << "it asks for all";
        Receive();
    }
    // Adds a row to the guide that everybody has. Each brings five points and three charms.
    static _TextData_GuideMissionInfo& AddRow(int index, int week) {
        _TextData_GuideMissionInfo& row = *NewRow<_TextData_GuideMissionInfo>();
        row.iGuideMissionIndex = index;
        // The number within the week is the last digit, so 14 becomes 4. A claim sends this number
        // together with the week.
        row.iGuideMissionSubIndex = index % 10;
        row.iGuideMissionOpenWeek = week;
        row.iGuideMissionGoalPoint = 5;
        row.iGuideMissionRewardType1 = ToInt(enum_CoinType::Item);
        row.iGuideMissionRewardIndex1 = Charm;
        row.iGuideMissionRewardAmount1 = 3;
        TextData_GuideMissionInfo& table = TextDataHolder::GetTextData_GuideMissionInfo();
        table.m_dicTextData_NormalGuideMissionInfo.Add(index, &row);
        // The same row is entered twice, by its own number and in the list of its week.
        table.m_dicTextData_NormalGuideMissionInfoMapping.Ensure(week).Add(&row);
        return row;
    }
    // Tests change the state and call this again. The frames give the window time to show the
    // answer.
    void Receive() {
        Arrives(state);
        App::RunFrames(2);
    }
    _TextData_ItemInfo_New charm;
    SP_GUIDE_QUEST state;
    Ref<UICon_GuideQuest> window;
};
} // namespace

TEST_F(GuideTest, WhatIsNearestToItsGoalStandsFirst) {
    // By the part that is done, 14 has 10 of 10, 13 has 9 of 10, and 12 and 15 both have a half,
    // where the lower number comes first. Mission 11 is complete too, but its reward is taken, so
    // it goes last.
    EXPECT_EQ(window->List_OnTextData_GuideQuest_Missions, (List<int>{14, 13, 12, 15, 11}));
}

TEST_F(GuideTest, AWeekToComeCantBeChosen) {
    EXPECT_TRUE(IsShown(window->MainTab[1]));
    EXPECT_FALSE(IsShown(window->MainTab[2]));
    // Tabs count from 0, so this is the second week, whose mission is locked. The first tab has to
    // stay chosen.
    window->ClickMainTab(1);
    EXPECT_EQ(window->iTabIndex, 0) << "the second week is still to come";
}

TEST_F(GuideTest, EachKindOfPlayerHasItsGuide) {
    for (const int kind : {GuideKind::Newcomers, GuideKind::Everybody}) {
        // The title is compared with the one from the round before, so the two kinds must also
        // differ from each other.
        const std::string before = window->TMPText_GuideQuestTitle->GetText();
        state.ui32UserType = kind;
        Receive();
        EXPECT_NE(window->TMPText_GuideQuestTitle->GetText(), before);
    }
}

TEST_F(GuideTest, MissionsAndPointsAreRewarded) {
    EXPECT_TRUE(IsShown(window->MainTab_Badge[0]));
    // The first row shows mission 14, because the list is sorted by nearness. That is why the
    // claim names week 1 and index 4.
    EXPECT_TRUE(Tap(&window->List_ListItem_GuideQuestMissions[0]->_Button_Reward->Object()));
    const auto claim = Sent<CP_GUIDE_QUEST>();
    EXPECT_EQ(claim.i32Week, 1);
    EXPECT_EQ(claim.i32Index, 4);
    // The claim for the mission is brought to its end before the next one is made.
    Requests::EndAll(RequestEnd::Answered);

    const auto& steps = window->List_ListItemTotalStepReward;
    steps[0]->Click_TotalStepReward();
    EXPECT_EQ(Sent<CP_GUIDE_QUEST>().i32Index, 1);
    EXPECT_TRUE(IsShown(steps[1]->Obj_Lock));
    // The rewards are bits, the lowest for the first one.
    state.ui32RewardProcess = 0b1; // the first reward was given
    Receive();
    App::RunFrames(40); // until the stamp has come down
    EXPECT_TRUE(IsShown(steps[0]->EFF_Stamp));
    // The same answer comes a second time. Nothing in it is new, so the stamp must not come down
    // again.
    Receive();
    App::RunFrames(60);
    EXPECT_FALSE(IsShown(steps[0]->EFF_Stamp)) << "only once";
}

TEST_F(GuideTest, AMissionLeadsToWhereItIsDone) {
    const auto& rows = window->List_ListItem_GuideQuestMissions;
    EXPECT_FALSE(IsShown(rows[0]->_SceneObject_GoToGuideMission_ButtonCon)) << "it is done";
    // The second row is mission 13, which still lacks one of ten and therefore keeps its button.
    EXPECT_TRUE(Tap(rows[1]->_SceneObject_GoToGuideMission_ButtonCon));
    App::RunFrames(8);
    const auto quests = manager->Find<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(IsShown(quests));
    EXPECT_TRUE(IsShown(quests->_obj_selected_mainTap[UICon_Quest::SideTab]));
    // From here on the row's fields are set by hand, which tries other goals without new table
    // rows or another answer.
    rows[1]->iGuideMission_QuestInfoIndex = ToInt(GuideGoal::StoryQuestDone);
    rows[1]->GuideMission_OpenUIConSetting();
    EXPECT_TRUE(IsShown(quests->_obj_selected_mainTap[UICon_Quest::StoryTab]));
    rows[1]->iUICon_Open_Index = ToInt(Kind::UICon_Dungeon);
    rows[1]->iGuideMission_QuestInfoIndex = ToInt(Goal::Kill_Monster_Specific);
    rows[1]->iGuideMission_QuestTargetIndex = 3500;
    rows[1]->GuideMission_OpenUIConSetting();
    EXPECT_TRUE(HasLogged("UICon_Dungeon : iMainTabIndex = -1")) << "that monster isn't in a dungeon";
}
