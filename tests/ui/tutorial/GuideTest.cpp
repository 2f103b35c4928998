// The guide and the saved places, from the server's answers to what the player sees and asks for.
#include "ui/ScreenTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/GuideWeeks.h"
#include "protocol/Quests.h"
#include "protocol/World.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/tutorial/ListItem_GuideQuestMission.h"
#include "ui/tutorial/ListItem_GuideQuest_TotalStepReward.h"
#include "ui/tutorial/UICon_Confirm_MapNameEdit.h"
#include "ui/tutorial/UICon_GuideQuest.h"
#include "ui/tutorial/UICon_MapSave.h"

namespace {
using Kind = enum_UICon;

class GuideTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Game().mapManage = Game().Object().AddComponent<MapManage>();
        map = std::make_shared<MapInfo>();
        map->Index = Game().MyMapIndex = 101;
        map->InnerMapInfo_.Resize(2);
        Game().mapManage->mapInfoDic.Set(101, map);
        Game().MyMapNum = 1;
        charm.iItem_Index = 2061;
        charm.iItem_DetailType = ToInt(ItemDetailType::Special_Charm);
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(2061, &charm);
    }
    std::shared_ptr<MapInfo> map;
    _TextData_ItemInfo_New charm;
};
} // namespace

TEST_F(GuideTest, PlacesAreSavedNamedLeftAndForgotten) {
    SP_CASH_ITEM_WARP_LIST list;
    list._st_WarpList[0]._i32MapIndex = list._st_WarpList[2]._i32MapIndex = 101;
    list._st_WarpList[0].m_wszName = "장터";
    list._st_WarpList[2].m_wszName = "나루터";
    Arrives(list);
    const auto window = Open<UICon_MapSave>(Kind::UICon_MapSave);
    const auto& rows = window->_List_listItem_MapSaves;
    EXPECT_EQ(rows[1]->_Text_Name->GetText(), "나루터");
    EXPECT_FALSE(IsShown(rows[2]));
    EXPECT_TRUE(IsShown(rows[0]->_Image_Seleted));

    const auto answer = [&](CP_CASH_ITEM_WARP_enum_Type type, int result = 0) {
        SP_CASH_ITEM_WARP packet;
        packet._i32Type = ToInt(type);
        packet._i32Result = result;
        Arrives(packet);
        App::RunFrames(2);
    };
    using enum CP_CASH_ITEM_WARP_enum_Type;
    rows[1]->Click_Warp();
    EXPECT_TRUE(Sent().Empty()) << "without a charm";

    rows[1]->ClickListItem();
    window->ClickNameChange();
    App::RunFrames(8);
    const auto question = manager->Find<UICon_Confirm_MapNameEdit>(Kind::UICon_Confirm_MapNameEdit);
    ASSERT_TRUE(IsShown(question));
    EXPECT_EQ(question->_InputField->GetText(), "나루터");
    question->Set_InputFieldText("열두 글자를 넘는 이름은 잘린다");
    question->ClickConfirm();
    const auto renaming = Sent<CP_CASH_ITEM_WARP>();
    EXPECT_EQ(renaming._i32Index, 2);
    EXPECT_EQ(renaming.m_wszName.Text(), "열두 글자를 넘는 이름");
    answer(NameChange);
    EXPECT_EQ(rows[1]->_Text_Name->GetText(), "열두 글자를 넘는 이름");

    window->Click_Delete();
    EXPECT_EQ(Sent<CP_CASH_ITEM_WARP>()._i32Index, 2);
    answer(Delete, 1);
    EXPECT_TRUE(IsShown(rows[1]));
    rows[0]->ClickListItem(); // while the second is being deleted
    answer(Delete);
    EXPECT_FALSE(IsShown(rows[1]));
    EXPECT_TRUE(IsShown(rows[0]->_Image_Seleted));

    window->Click_SaveCurruntPos();
    EXPECT_EQ(Sent<CP_CASH_ITEM_WARP>()._i32Index, 2);
    answer(Regist_CurPos);
    EXPECT_EQ(window->_Text_CurruntSavedPos->GetText(), "2 / 10");
    map->MapType = enum_MapType::CastleMap;
    window->Click_SaveCurruntPos();
    EXPECT_TRUE(Sent().Empty());

    window->Close();
    map->InnerMapInfo_[1].MiniMapUse = enum_MiniMapUse::NonClickable;
    EXPECT_FALSE(IsShown(Open<UICon_MapSave>(Kind::UICon_MapSave)));
}

TEST_F(GuideTest, TheGuideShowsWhatCanBeDoneNext) {
    // index guide number week kind points goal target value includes name text, three rewards, window
    const auto row = [](int index, int week, int goal, int value, int window) {
        return fmt::format("{}\t0\t{}\t{}\t0\t5\t{}\t0\t{}\t0\t\t\t5\t2061\t3\t0\t0\t0\t0\t0\t0\t{}\n", index,
                           index % 10, week, goal, value, window);
    };
    std::string table = row(1, 0, 0, 10, 0) + row(2, 0, 0, 20, 0);
    for (int index = 11; index <= 15; ++index) table += row(index, 1, 58, 0, 3);
    TextDataHolder::GetTextData_GuideMissionInfo().ReadTextData(table + row(21, 2, 4, 0, 0));

    const auto window = Open<UICon_GuideQuest>(Kind::UICon_GuideQuest);
    EXPECT_EQ(Sent<CP_GUIDE_QUEST>().i32Week, 0);
    SP_GUIDE_QUEST answer;
    answer.stGuideQuestDataList[0] = {11, 2, 3, 3};
    answer.stGuideQuestDataList[1] = {12, 1, 5, 10};
    answer.stGuideQuestDataList[2] = {13, 1, 9, 10};
    answer.stGuideQuestDataList[3] = {14, 1, 10, 10};
    answer.stGuideQuestDataList[4] = {15, 1, 1, 2};
    answer.stGuideQuestDataList[30] = {21, 0, 0, 1};
    answer.ui32RewardPoint = 10;
    const auto receive = [&] {
        Arrives(answer);
        App::RunFrames(2);
    };
    receive();
    EXPECT_EQ(window->List_OnTextData_GuideQuest_Missions, (List<int>{14, 13, 12, 15, 11}));
    EXPECT_TRUE(IsShown(window->MainTab[1]));
    EXPECT_FALSE(IsShown(window->MainTab[2]));
    window->ClickMainTab(1);
    EXPECT_EQ(window->iTabIndex, 0) << "the second week is still to come";
    SP_GUIDE_WEEKS weeks;
    weeks.u32NextOpens = 1'749'412'800;
    TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[2061]->strItem_Name = "순간이동부";
    Arrives(weeks);
    receive();
    EXPECT_EQ(window->Text_WeekToCome->GetText(), "2주차 · 2025-06-09에 열립니다.\n순간이동부 3 · 길잡이 점수 +5점");
    for (const int kind : {1, 0}) { // another guide takes over
        const std::string before = window->TMPText_GuideQuestTitle->GetText();
        answer.ui32UserType = kind;
        receive();
        EXPECT_NE(window->TMPText_GuideQuestTitle->GetText(), before);
    }

    // Rewards: of a mission, and for the points.
    const auto& rows = window->List_ListItem_GuideQuestMissions;
    EXPECT_TRUE(IsShown(window->MainTab_Badge[0]));
    EXPECT_TRUE(Tap(&rows[0]->_Button_Reward->Object()));
    const auto claim = Sent<CP_GUIDE_QUEST>();
    EXPECT_EQ(claim.i32Week, 1);
    EXPECT_EQ(claim.i32Index, 4);
    Requests::EndAll(RequestEnd::Answered);
    const auto& steps = window->List_ListItemTotalStepReward;
    steps[0]->Click_TotalStepReward();
    EXPECT_EQ(Sent<CP_GUIDE_QUEST>().i32Index, 1);
    EXPECT_TRUE(IsShown(steps[1]->Obj_Lock));
    answer.ui32RewardProcess = 1;
    receive();
    EXPECT_TRUE(IsShown(steps[0]->EFF_Stamp));
    receive();
    EXPECT_FALSE(IsShown(steps[0]->EFF_Stamp)) << "only once";

    // To where the mission is done.
    EXPECT_FALSE(IsShown(rows[0]->_SceneObject_GoToGuideMission_ButtonCon));
    EXPECT_TRUE(Tap(rows[1]->_SceneObject_GoToGuideMission_ButtonCon));
    App::RunFrames(8);
    const auto quests = manager->Find<UICon_Quest>(Kind::UICon_Quest);
    ASSERT_TRUE(IsShown(quests));
    EXPECT_TRUE(IsShown(quests->_obj_selected_mainTap[1])) << "side quests";
    rows[1]->iUICon_Open_Index = ToInt(Kind::UICon_Dungeon);
    rows[1]->iGuideMission_QuestInfoIndex = 7;
    rows[1]->iGuideMission_QuestTargetIndex = 3500;
    rows[1]->GuideMission_OpenUIConSetting();
    EXPECT_TRUE(HasLogged("UICon_Dungeon : iMainTabIndex = -1")) << "that monster isn't in a dungeon";
}
