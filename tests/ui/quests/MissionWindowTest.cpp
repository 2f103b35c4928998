// The window of missions, and their tab beside the quests: how far each mission has come, and rewards that are claimed
// together.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "QuestNumbers.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "protocol/PackedDetails.h"
#include "protocol/Quests.h"
#include "protocol/enums/QuestActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/quests/ListItem_Mission.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Mission.h"
#include "ui/quests/UICon_Quest.h"

namespace {
// Tests the missions in their own window and in the tab of the quest window: progress texts, the
// order of the list, claims that follow one another, and rewards the server pays unasked. A test
// puts records into the game's dicQuest_Achieve, opens a window and then plays the server, either
// by calling the window's handlers or by letting a packet arrive. In a run of claims the steps
// depend on each other: the window sends one request, gets its answer, shows the reward, and sends
// the next request only when that reward has been closed.
class MissionWindowTest : public ItemsFixture {
protected:
    using Kind = enum_UICon;
    using enum QuestNumbers::Mission;

    void SetUp() override {
        ItemsFixture::SetUp();
        me->_Job = JOB_TYPE::ARCHER;
        me->level = 3;
    }
    enum State { Running, Done, Paid }; // states of a mission
    // Each call makes a new record, so a second call for the same index replaces the first. The
    // count and the state are set apart from each other: a mission can be marked as done with 29
    // of 30, which one test below needs.
    static void Mission(int index, int count, State state) {
        auto mission = std::make_shared<QuestData>();
        mission->QuestStart(index, count);
        // The order of the states matters here: Done and Paid both count as clear, Running
        // doesn't.
        mission->IsClear = state >= Done;
        mission->bReward = state == Paid;
        Game().dicQuest_Achieve.Set(index, mission);
    }
    // The server has paid the mission's reward, or refused it.
    void Answer(UICon_Mission& window, int mission, bool isPaid) {
        // The record is marked before the window hears of the answer, so whatever the window reads
        // while handling it already finds the mission paid.
        if (isPaid) Game().dicQuest_Achieve[mission]->bReward = true;
        window.On_Mission_Reward(isPaid, mission);
        Requests::EndAll(RequestEnd::Answered); // a request ends once its answer has been handled
        App::RunFrames(4);
    }
    // A failed ASSERT_TRUE leaves only this helper, not the test that called it; it keeps a
    // missing window from being used in the next line.
    void CloseReward() {
        const auto reward = manager->Find<UICon>(Kind::UICon_Confirm_Reward);
        ASSERT_TRUE(reward && IsShown(reward));
        reward->Close();
        App::RunFrames(4);
    }
    // Uses EXPECT_EQ because the ASSERT macros need a function that returns void. The later checks
    // for an empty Sent() count on the request having been taken out here.
    int Claimed() {
        const auto request = Sent<CP_Quest_Process>();
        EXPECT_EQ(request.iType, ToInt(QUEST_MSG_TYPE::Mission_Reward));
        return request.iQIDX;
    }
};
} // namespace

TEST_F(MissionWindowTest, RewardsThatComeTogetherAreShown) {
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    window->ClickMainTab(UICon_Quest::MissionTab);
    Mission(Hunt, 30, Done);
    // The entry for coins stays at 0 in both calls, so a cost that is merely listed must not count
    // as a reward.
    const auto arrives = [&](std::span<const uint32_t> items, uint32_t gold) {
        window->AllReceiveResult(items, ClaimAll::Missions, {{enum_CostType::Coin, 0}, {enum_CostType::Gold, gold}}, 0);
        App::RunFrames(4);
    };
    arrives({}, 0);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_Reward)) << "there was none";
    arrives(std::array{PackedReward{Potion, 5}.Pack()}, 500);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Reward));
    // Hunt was added after the tab had been opened, so it can only be in the list if the list was
    // built again since.
    EXPECT_EQ(window->_MissionCon_Mission->List_OnTextData_Missions, List<int>{Hunt}) << "the missions are shown anew";
}

TEST_F(MissionWindowTest, TheCounterSaysWhichRewardsAreReady) {
    const TextData_Mission& missions = TextDataHolder::GetTextData_Mission();
    // The count decides, not the flag: 29 of 30 isn't ready although IsClear is set, and 30 of 30
    // is ready below although IsClear is false. Once paid, a full count no longer helps.
    Mission(Hunt, 29, Done);
    EXPECT_TRUE(missions.Get_Ready_RewardMission().Empty());
    Mission(Hunt, 30, Running);
    EXPECT_EQ(missions.Get_Ready_RewardMission(), List<int>{Hunt});
    Mission(Hunt, 30, Paid);
    EXPECT_TRUE(missions.Get_Ready_RewardMission().Empty());
}

TEST_F(MissionWindowTest, MissionsGoOnWhileTheyAreLookedAt) {
    Mission(Hunt, 29, Running);
    const Ref<UICon_Quest> window = Open<UICon_Quest>(Kind::UICon_Quest);
    window->ClickMainTab(UICon_Quest::MissionTab);
    // The row is fetched once and kept, so the checks below prove that a row already on the screen
    // changes its text, without the window being opened again.
    const auto row = window->_MissionCon_Mission->_infinitScroll_Mission->list_ListItem[0].As<ListItem_Mission>();
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(29/30)");
    EXPECT_FALSE(window->_MissionCon_Mission->_Image_Get_All_Reward->TakesTouches);
    SP_Quest_Process done;
    done.iType = ToInt(QUEST_MSG_TYPE::Miision_Clear);
    done.iQIDX = Hunt;
    // This becomes the new count, not an addition to it: 29 turns into 30.
    done.iVar = 30;
    Game().networkProcess->QuestProcess_New(done);
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(30/30)");
    EXPECT_TRUE(window->_MissionCon_Mission->_Image_Get_All_Reward->TakesTouches);
    Game().QuestInit(1, {}); // as when a new day begins
    EXPECT_EQ(row->_Text_ListItem_CurProgress->GetText(), "(0/30)");
    window->ClickMainTab(UICon_Quest::StoryTab);
    // The same reset as before, but now with the story's tab in front: refreshing the missions
    // must not bring their panel back.
    Game().QuestInit(1, {});
    EXPECT_FALSE(window->_MissionCon_Mission->Object().ActiveSelf()) << "they don't cover the story";
}

TEST_F(MissionWindowTest, ClaimsOneMissionAfterTheOther) {
    Mission(Supplies, 5, Paid);
    Mission(Spoils, 2, Running);
    Mission(AllOfToday, 5, Done);
    Mission(Hunt, 30, Done);
    Mission(OfWeek, 300, Done);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    ASSERT_TRUE(window);
    const auto& shown = window->_MissionCon_Mission->List_OnTextData_Missions;
    // What can be claimed comes first, then what is running, then what is paid. OfWeek could be
    // claimed too, but it isn't on the tab that is shown.
    EXPECT_EQ(shown, (List<int>{Hunt, AllOfToday, Spoils, Supplies}));
    EXPECT_EQ(window->_MissionCon_Mission->_infinitScroll_Mission->list_ListItem[0]
                  .As<ListItem_Mission>()
                  ->_Text_ListItem_Button->GetText(),
              "보상 받기");

    window->OnClick_All_Reward();
    EXPECT_EQ(Claimed(), AllOfToday) << "the first of the server's list";
    Answer(*window, AllOfToday, false);
    EXPECT_EQ(Claimed(), Hunt) << "a refused one doesn't hold up the others";
    // A paid answer opens the reward window, and the run waits there. The refused one before it
    // opened nothing, so the next request followed at once.
    Answer(*window, Hunt, true);
    EXPECT_TRUE(window->_Image_Block->Object().ActiveSelf());
    window->OnClick_All_Reward();
    EXPECT_TRUE(Sent().Empty()) << "he still reads what it has brought, and a second press begins nothing";
    CloseReward();
    EXPECT_EQ(Claimed(), OfWeek) << "whatever its tab";
    Answer(*window, OfWeek, true);
    CloseReward();
    EXPECT_TRUE(Sent().Empty()) << "the refused one isn't tried again";
    EXPECT_FALSE(window->_Image_Block->Object().ActiveSelf());
    // AllOfToday was refused and can still be claimed, so it now leads; Hunt has been paid and has
    // moved down to Supplies.
    EXPECT_EQ(shown, (List<int>{AllOfToday, Spoils, Hunt, Supplies}));

    window->_MissionCon_Mission->Click_Reward(Spoils);
    EXPECT_TRUE(Sent().Empty()) << "it isn't done";
}

TEST_F(MissionWindowTest, DevelopersTakeRewardsWithoutTheServer) {
    Mission(Hunt, 30, Done);
    Mission(Spoils, 2, Running);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    window->b_Test_NoneServer = true;
    // Drops whatever was sent while the window opened, so that the last check on Sent() is about
    // the claim alone.
    Sent().Clear();
    window->OnClick_All_Reward();
    // Checked before any frame has run: without the server the record is marked within the press
    // itself, and no Answer is needed.
    EXPECT_TRUE(Game().dicQuest_Achieve[Hunt]->bReward);
    App::RunFrames(4);
    CloseReward();
    EXPECT_FALSE(window->_Image_Block->Object().ActiveSelf());
    EXPECT_TRUE(Sent().Empty());
    window->_MissionCon_Mission->Test_Clear();
    EXPECT_TRUE(window->_MissionCon_Mission->_Obj_NoneList->ActiveSelf());
    window->Close();

    const Ref<UICon_Quest> quests = Open<UICon_Quest>(Kind::UICon_Quest);
    const Ref<SceneObject> dot = quests->_obj_Badge_mainTap[UICon_Quest::MissionTab];
    EXPECT_FALSE(dot->ActiveSelf());
    UICon_Quest::MissionTest(Spoils);
    EXPECT_TRUE(dot->ActiveSelf());
    // This list is static and outlives the window and the test; if Spoils stayed in it, later
    // tests could find its dot lit.
    UICon_Quest::Dic_MissionList.Clear();
}

TEST_F(MissionWindowTest, AnAnswerThatStaysAwayUncoversTheWindow) {
    Mission(Hunt, 30, Done);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    window->OnClick_All_Reward();
    EXPECT_EQ(Claimed(), Hunt);
    // No answer reaches On_Mission_Reward here, so the end of the request alone has to take the
    // cover away.
    Requests::EndAll(RequestEnd::TimedOut);
    EXPECT_FALSE(window->_Image_Block->Object().ActiveSelf());
    EXPECT_TRUE(Sent().Empty());
}

TEST_F(MissionWindowTest, TakesRewardsThatTheServerPaysByItself) {
    Mission(Fights, 10, Done);
    Mission(Hunt, 30, Done);
    Mission(Attendance, 1, Done);
    const Ref<UICon_Mission> window = Open<UICon_Mission>(Kind::UICon_Mission);
    struct Told {
        int Mission = 0; // 0: the place isn't used
        int Result = SUCCESS;
        int Next = 0; // the mission that follows
    };
    const auto arrives = [&](const std::array<Told, 3>& told, bool goesOn) {
        SP_ACHIEVE_REWARD packet;
        int place = 0;
        for (const Told& one : told) {
            packet.iIdx[place] = one.Mission;
            packet.iResult[place] = one.Result;
            // The place moves on only in this last assignment, after all three arrays have been
            // filled for it.
            packet.iNextIdx[place++] = one.Next;
        }
        packet.bNext = goesOn;
        Arrives(packet);
    };
    constexpr int InNoTable = 999, Refused = ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_EMPTY;
    // Two rewards and an unused place. Because bNext is set, the records must stay as they are
    // until the last packet.
    arrives({Told{Hunt}, Told{Fights, SUCCESS, MoreFights}, Told{}}, true);
    EXPECT_TRUE(Game().dicQuest_Achieve.Contains(Hunt)) << "more is to come";
    // The closing packet holds the awkward cases: a refusal, Hunt told a second time, and a
    // mission that no table knows. None of them may spoil the handling of the others.
    arrives({Told{Attendance, Refused}, Told{Hunt}, Told{InNoTable}}, false);
    App::RunFrames(4);
    EXPECT_FALSE(Game().dicQuest_Achieve.Contains(Hunt) || Game().dicQuest_Achieve.Contains(Fights));
    EXPECT_EQ(Game().dicQuest_Achieve[MoreFights]->iGoalCnt, 0) << "the next of its chain";
    EXPECT_EQ(window->_MissionCon_Mission->List_OnTextData_Missions, List<int>{Attendance}) << "the refused one stays";
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Result));
}
