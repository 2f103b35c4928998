// What the server tells of missions, of the guide's tasks and of requests that hang on boards.
#include "handlers/QuestAnswersTest.h"

#include "protocol/Clans.h"
#include "protocol/ClassMask.h"
#include "protocol/Dungeons.h"
#include "protocol/Limits.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "tables/ResultCodes.h"
#include "tables/RowOf.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/quests/TextData_GuideQuest.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_Request.h"
#include "world/NPC.h"
#include "world/field/AssetInfos.h"

using namespace QuestAction;

// Tests of the clan's missions, which live in two places: the week's table, which has to be
// emptied by hand, and the player's own list of missions to claim or follow.
class ClanMissionNewsTest : public QuestAnswersTest {
protected:
    // The clan's missions of this week.
    static auto& Week() { return TextDataHolder::GetTextData_MunpaMission().dic_Week_MissionData; }
    void TearDown() override {
        Week().Clear(); // nothing else ends them, as they are no rows of a table
        QuestAnswersTest::TearDown();
    }
};

TEST_F(ClanMissionNewsTest, AMissionIsPaidOnceTheServerAgrees) {
    constexpr int Mission = 1003;
    // Both dictionaries share this one object, so a flag that the client sets through either of
    // them can be read here.
    const auto mission = std::make_shared<MunpaMission_Data>(MunpaMission_Data{._iQIndex = Mission, ._bClear = true});
    Week().Set(Mission, mission);
    Game().dicQuest_Munpa_New.Set(Mission, mission);
    // Emptied first, so that the claim found below can only come from the click.
    Sent().Clear();
    tracker->ClickMunpaQuestList(Mission);
    EXPECT_EQ(int(Sent<CP_BANGPA_MISSION_REWARD>()._i32RewardIndex), Mission);
    SP_BANGPA_MISSION_REWARD answer;
    answer._i32RewardIndex = Mission;
    // A refusal leaves the mission done and in the list. Only the result 0 marks it as rewarded,
    // takes back the done flag and drops it from the list.
    answer._i32Result = Refused;
    process->ReceiveBangpaMissionReward(answer);
    EXPECT_TRUE(mission->_bClear && Game().dicQuest_Munpa_New.Contains(Mission)) << "it can be claimed again";
    answer._i32Result = 0;
    process->ReceiveBangpaMissionReward(answer);
    EXPECT_TRUE(mission->_bReward && !mission->_bClear && !Game().dicQuest_Munpa_New.Contains(Mission));
}

TEST_F(ClanMissionNewsTest, AMissionIsDoneOnceItsCountIsFull) {
    // The count arrives as ordinary quest news. The type of the quest's row makes it count for the
    // clan's mission with the same index.
    Quests().m_dicTextData_QuestInfo_New[Hares]->iQuest_Type = ToInt(QuestType_New::Munpa);
    const auto mission = std::make_shared<MunpaMission_Data>(MunpaMission_Data{._iQIndex = Hares, ._bAccepted = true});
    Week().Set(Hares, mission);
    // With five hares wanted, 4 leaves the mission open and 5 completes it.
    for (const int count : {AllHares - 1, AllHares}) {
        Count(Hares, 1, count);
        EXPECT_EQ(mission->_bClear, count == AllHares) << count;
    }
}

// Missions of one chain, each for the next level.
class MissionChainTest : public QuestAnswersTest {
protected:
    // The three missions are 11, 12 and 13. Unknown has no row and is never held.
    enum { First = 11, Second, Third, Unknown = 99 };
    static constexpr int Wanted = 10; // what each of them asks for

    void SetUp() override {
        QuestAnswersTest::SetUp();
        const auto row = [](int index, int level) {
            // Places of the values in a row of the table. Enumerators without a number go on from
            // the one before, so Group is 3 and Level is 4.
            enum Column { Index, Type = 2, Group, Level, Goal = 6, Amount = 8, Columns = 14 };
            return RowOf(Columns, {{Index, index},
                                   {Type, ToInt(enum_Achievement_Type::Character)},
                                   {Group, 1},
                                   {Level, level},
                                   {Goal, ToInt(enum_Achievement_Goal::Kill_Monster)},
                                   {Amount, Wanted}});
        };
        // The rows share one type, group and goal and differ in index and level, which makes them
        // a chain. They are joined into a single text before they are read.
        TextDataHolder::GetTextData_Mission().ReadTextData(row(First, 1) + row(Second, 2) + row(Third, 3));
    }
    static auto& Missions() { return Game().dicQuest_Achieve; }
    // Each mission starts with no progress, and nothing is sent to the server for it.
    static void Hold(std::initializer_list<int> missions) {
        for (const int index : missions) {
            const auto mission = std::make_shared<QuestData>();
            mission->QuestStart(index, 0);
            Missions().Add(index, mission);
        }
    }
};

TEST_F(MissionChainTest, AMissionIsCountedAndDone) {
    Hold({First});
    Receive(CountMission, First, 7);
    EXPECT_EQ(Missions()[First]->iGoalCnt, 7);
    Receive(CompleteMission, First, Wanted);
    EXPECT_TRUE(Missions()[First]->IsClear);
    // The mission is done by now, yet a refused reward must not mark it as paid.
    Refuse(RewardMission, First);
    EXPECT_FALSE(Missions()[First]->bReward);
    // A mission that isn't held is only logged, with its index and the value 0 that Receive sends
    // by default.
    Receive(CountMission, Unknown);
    EXPECT_TRUE(HasLogged("Mission_ValueChange / 99 / 0"));
}

// The value that comes with a reward says how far the next mission has come.
TEST_F(MissionChainTest, TheRewardBringsTheNextMission) {
    Hold({First});
    // The paid mission leaves the list and the one of the next level takes its place, starting at
    // 3 of 10.
    Receive(RewardMission, First, 3);
    EXPECT_EQ(Missions().Keys(), List<int>{Second});
    EXPECT_EQ(Missions()[Second]->iGoalCnt, 3);
    // The value 10 equals what the third mission wants, so it is done from the moment it appears,
    // without any further count.
    Receive(RewardMission, Second, Wanted);
    EXPECT_EQ(Missions().Keys(), List<int>{Third});
    EXPECT_TRUE(Missions()[Third]->IsClear) << "its goal was reached long ago";
}

TEST_F(MissionChainTest, ANextMissionThatIsThereAlreadyStays) {
    Hold({Second, Third});
    // The value 10 would complete the third mission if it were created anew. As it is held
    // already, its count stays 0, the case is logged, and the paid mission remains in the list,
    // marked as rewarded.
    Receive(RewardMission, Second, Wanted);
    EXPECT_TRUE(Missions()[Second]->bReward);
    EXPECT_EQ(Missions()[Third]->iGoalCnt, 0);
    EXPECT_TRUE(HasLogged("겹치는 상황"));
}

TEST_F(QuestAnswersTest, TheGuideIsOpenForItsTime) {
    Clock::SetUtcSeconds(10'000);
    const int now = 10'000 + 9 * 3600; // the time in Korea, 9 hours ahead
    // The start belongs to the period and the end doesn't: a period that begins now is open, one
    // that ends now is over.
    EXPECT_TRUE(NetworkProcess::IsInPeriod(now, now + 1));
    EXPECT_FALSE(NetworkProcess::IsInPeriod(now - 5, now));
}

// Two rewards for the points of all missions, of which the first is taken, and a mission of the second week.
class GuideNewsTest : public QuestAnswersTest {
protected:
    // The points for the second reward, and the progress that the mission asks for.
    static constexpr int Points = 50, Wanted = 5;
    // One bit for each reward, the lowest for the first.
    enum { FirstTaken = 1 << 0, SecondTaken = 1 << 1 };

    void SetUp() override {
        QuestAnswersTest::SetUp();
        // Rewards are the rows of week 0. Their amount says how many points they want.
        const auto reward = [](int number, int points) {
            enum Column { Index, Guide, Number, Week, Amount = 8, Columns = 22 };
            return RowOf(
                Columns,
                {{Index, number}, {Guide, GuideKind::Newcomers}, {Number, number}, {Week, 0}, {Amount, points}});
        };
        // The first reward wants no points and the second wants 50. As the first is marked as
        // taken below, only the second can light the dot.
        TextDataHolder::GetTextData_GuideMissionInfo().ReadTextData(reward(1, 0) + reward(2, Points));
        answer.ui32UserType = GuideKind::Newcomers;
        answer.ui32RewardProcess = FirstTaken;
        // At 3 of 5 the mission is unfinished, so it can't light the dot in tests that are about
        // the rewards.
        SetProgress(Wanted - 2);
    }
    void SetProgress(uint32_t progress) {
        constexpr int Mission = 7;
        // The slots of all weeks lie in one array, week after week. The first week fills those
        // below SlotsOfWeek, so this is the first slot of the second.
        answer.stGuideQuestDataList[answer.SlotsOfWeek] = {Mission, GuideMissionState::Open, progress, Wanted};
    }
    // The whole answer is sent again on each call, so what a test has changed in it before still
    // holds.
    bool LightsTheDot() {
        process->ReceiveGuideQuest(answer);
        return Game().IsCheckGuideQuestRedDotActived();
    }

    SP_GUIDE_QUEST answer;
};

TEST_F(GuideNewsTest, TheDotTellsOfRewardsAndMissionsThatCanBeTaken) {
    answer.ui32RewardPoint = Points - 1;
    EXPECT_FALSE(LightsTheDot());
    answer.ui32RewardPoint = Points;
    EXPECT_TRUE(LightsTheDot()) << "the second reward";
    // With both bits set no reward is left, and the dot goes out although there are points enough.
    // The finished mission then lights it by itself.
    answer.ui32RewardProcess = FirstTaken | SecondTaken;
    EXPECT_FALSE(LightsTheDot());
    SetProgress(Wanted);
    EXPECT_TRUE(LightsTheDot()) << "the mission";
}

TEST_F(GuideNewsTest, EachWeekHasItsMissions) {
    constexpr int SecondWeek = 2, LastWeek = 16;
    process->ReceiveGuideQuest(answer);
    // Weeks are keyed from 1. The last week has an entry too, but an empty one.
    EXPECT_EQ(Game().dicGuideMission[SecondWeek].Count(), 1);
    EXPECT_TRUE(Game().dicGuideMission[LastWeek].Empty());
}

TEST_F(GuideNewsTest, ARefusalChangesNothing) {
    answer.ui32RewardProcess = FirstTaken | SecondTaken;
    process->ReceiveGuideQuest(answer);
    answer.i32Result = ENUM_ALL_ERROR_GUIDE_QUEST_IS_CLEARD_ERROR;
    // If the refused answer were taken over, this 0 would clear both rewards. Index 1 of the array
    // is the second reward.
    answer.ui32RewardProcess = 0;
    process->ReceiveGuideQuest(answer);
    EXPECT_TRUE(Game().bIsTotalStepRewardedArr[1]);
}

// A region has three requests for hares and now offers two of them. Before that the client knew a request of another
// region, and one of this region that is no longer offered.
class RequestNewsTest : public QuestAnswersTest {
protected:
    void SetUp() override {
        QuestAnswersTest::SetUp();
        for (const int index : {Offered, Done, Later}) {
            // Requests count from 1 and the array from 0, so requests 1 to 3 use rows 0 to 2.
            _TextData_Request& row = rows[index - 1];
            row._i32Index = index;
            row._i32Targetindex = HareKind;
            row._i32TargetValue = Wanted;
            // Every class gets an entry, even though none of them is paid with an item.
            for (int job = 1; job <= ClassCount; ++job)
                row._Dic_Job_RewardItem.Add(static_cast<JOB_TYPE>(job), 0); // no item
            // The table points into the fixture's array, so the rows must stay where they are
            // while it is used.
            TextDataHolder::GetTextData_Request().m_dicTextData_Request.Set(index, &row);
        }
        SP_Request_List offer;
        offer._i32Local = Region;
        // The second number is the progress: -1 for a request not yet taken, 10 of 10 for one that
        // is done. Slot 1 stays unset, so the list has a gap, and Unknown has no row.
        offer._i32Arr_RequestIndex[0] = {Offered, NotTaken};
        offer._i32Arr_RequestIndex[2] = {Done, Wanted};
        offer._i32Arr_RequestIndex[3] = {Unknown, 1};
        // Both have to be known before the offer arrives, otherwise there would be nothing to
        // replace or to keep.
        for (const auto& [region, index] : {std::pair(Region + 1, Elsewhere), {Region, Gone}})
            Known().Add(index, std::make_shared<RequestData>(
                                   RequestData{._i32Local = region, ._i32Index = index, ._bProgress = true}));
        process->ReceiveRequestList(offer);
    }
    static Dictionary<int, std::shared_ptr<RequestData>>& Known() { return Game().dic_RegistRequestData; }
    void Hear(int type, int request, int value = 0, int result = 0) {
        SP_Request_Process news;
        news._i32Result = result;
        news._i32QIDX = request;
        news._i32Type = type;
        news._i32Var = value;
        process->ReceiveRequestProcess(news);
    }

    enum { Offered = 1, Done, Later, Gone = 8, Elsewhere, Unknown = 77 }; // requests
    static constexpr int HareKind = 2001, Wanted = 10, NotTaken = -1, Region = 3;
    _TextData_Request rows[3];
};

TEST_F(RequestNewsTest, ReplaceThoseOfTheirRegion) {
    // Left are Offered, Done and the one from elsewhere. Gone is removed, Unknown is skipped for
    // want of a row, and Later has a row but isn't offered.
    EXPECT_EQ(Known().Count(), 3);
    EXPECT_TRUE(Known().Contains(Elsewhere));
    EXPECT_FALSE(Known()[Offered]->_bProgress);
    EXPECT_TRUE(Known()[Done]->_bProgress && Known()[Done]->_bClear) << "it counts what was done before";
}

TEST_F(RequestNewsTest, MarkWhoIsWanted) {
    const Ref<NPC> hare = Templates::Make<NPC>("Tavrin_NPC");
    hare->npcInfo = std::make_shared<NPCInfo>();
    hare->npcInfo->Index = HareKind;
    // The hare must be on the field before the request is accepted, because its name is coloured
    // by that news. It is matched by its kind, 2001, which the rows name as their target.
    Game()._FieldObjectManage->liveFieldDic.Add(9, hare);
    Hear(RequestAction::Accept, Offered, 0, Refused);
    EXPECT_FALSE(Known()[Offered]->_bProgress);
    Hear(RequestAction::Accept, Offered);
    EXPECT_EQ(hare->Text_Name->GetColor(), Color::Green);
    Hear(RequestAction::Count, Offered, 4);
    EXPECT_TRUE(Known()[Offered]->_bProgress);
    EXPECT_EQ(Known()[Offered]->_i32ProcessValue, 4);
    // Giving up puts the count from 4 back to 0 and the name back to white, but the request stays
    // known and can be taken again.
    Hear(RequestAction::GiveUp, Offered);
    EXPECT_TRUE(!Known()[Offered]->_bProgress && Known()[Offered]->_i32ProcessValue == 0);
    EXPECT_EQ(hare->Text_Name->GetColor(), Color::White);
}

TEST_F(RequestNewsTest, MakeTheClientAskForTheNextWhenOneIsPaid) {
    Sent().Clear();
    Hear(RequestAction::Reward, Done);
    EXPECT_FALSE(Known().Contains(Done));
    const auto sent = Sent<CP_Request_Process>();
    EXPECT_EQ(int(sent._i32Type), RequestAction::List);
    // In a request for the list this field carries the region, 3, and not the number of a request.
    EXPECT_EQ(int(sent._i32QIDX), Region);
}
