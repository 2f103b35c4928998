// How long and how often dungeons may be visited, and what is left to take there, as the server tells it.
#include "handlers/DungeonNewsTest.h"

#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/ResultCodes.h"
#include "tables/dungeons/TextData_DailyDungeon.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "world/auto/AutoPlay.h"

namespace {
class CountingPanel : public Control_Dungeon_Boss {
public:
    void GetDataResult() override { ++Fills; }
    int Fills = 0;
};

// There is one dungeon. Time in it that was paid for only runs when the free time of the day is over.
class DungeonTimesTest : public DungeonNewsTest {
protected:
    static constexpr int Dungeon = 7, Unknown = 8;
    static constexpr uint32_t Free = 600, Paid = 300;

    void SetUp() override {
        DungeonNewsTest::SetUp();
        Game().autoPlay = SceneObject::Create("AutoPlay")->AddComponent<AutoPlay>();
        Game().networkMain->iTempID = Dungeon; // the player has asked to enter it
        AddDungeon(row, Dungeon);
    }
    void Begin(uint32_t paid) {
        SP_Dungeon_Start start;
        start.uRemainSec = Free;
        start.uRemainSecAdd = paid;
        process->ReceiveDungeonStart(start);
    }

    _TextData_SpecialDungeonInfo row;
};
} // namespace

// A server has no reason to name one twice. If it does, its last word is the newest.
TEST_F(DungeonTimesTest, TheLastWordOnADungeonCounts) {
    SP_Dungeon_Info today;
    today.stDungeonTimeInfo[0] = {Dungeon, Free, Paid};
    today.stDungeonTimeInfo[1] = {Unknown, Free, Paid};
    today.stDungeonTimeInfo[2] = {Dungeon, Free - 100, Paid - 100};
    process->ReceiveDungeonInfo(today);
    EXPECT_EQ(Game().dic_SD_BasicRemainT_Sec.Keys(), List<int>{Dungeon});
    EXPECT_EQ(Game().dic_SD_ChargeRemainT_Sec[Dungeon], Paid - 100);
}

TEST_F(DungeonTimesTest, ADungeonThatIsNotToldOfHasAllItsTime) {
    row.iDungeon_BasicTime = 3600;
    SP_Dungeon_Info today; // the message has room for some dungeons only, and this one isn't among them
    for (auto& time : today.stDungeonTimeInfo) time = {Unknown, 1, 1};
    process->ReceiveDungeonInfo(today);
    EXPECT_EQ(Game().dic_SD_BasicRemainT_Sec[Dungeon], 3600U);
}

TEST_F(DungeonTimesTest, OnlyTheNextFloorOfTheTowerTakesAnEntry) {
    constexpr int Entries = 2;
    Game().icurrent_Count = Entries;
    SP_INFINITYTOWER_ENTER answer;
    answer.iType = TowerAction::Leave;
    process->ReceiveInfinityTowerEnter(answer);
    EXPECT_EQ(Game().icurrent_Count, Entries);
    answer.iType = TowerAction::Next;
    process->ReceiveInfinityTowerEnter(answer);
    EXPECT_EQ(Game().icurrent_Count, Entries - 1);
}

TEST_F(DungeonTimesTest, EachFloorOfTheWavesCountsItsRewards) {
    SP_Dungeon_Info today;
    today._i32WaveDungeonRewardProgress = static_cast<int>(0xF7654321); // a digit for each, the last one for floor 1
    process->ReceiveDungeonInfo(today);
    EXPECT_EQ(Game().dic_rankingDungeonRewardProgress.Values(), (List<int>{1, 2, 3, 4, 5, 6, 7, 15}));
}

TEST_F(DungeonTimesTest, TheDaysValuesFillTheListThatIsShown) {
    const auto window = SceneObject::Create("Dungeons")->AddComponent<UICon_Dungeon>();
    const auto list = SceneObject::Create("List")->AddComponent<CountingPanel>();
    manager->dic_UICon.Set(enum_UICon::UICon_Dungeon, window);
    window->_Control_Dungeon_Boss = list;
    process->ReceiveDungeonInfo({});
    EXPECT_EQ(list->Fills, 1);
    list->Object().SetActive(false);
    process->ReceiveDungeonInfo({});
    EXPECT_EQ(list->Fills, 1);
}

TEST_F(DungeonTimesTest, PaidTimeFollowsTheFreeTime) {
    const GameMain& game = Game();
    Begin(0);
    EXPECT_TRUE(game.bCurDungeon);
    EXPECT_EQ(game.dungeonCurID, Dungeon);
    EXPECT_EQ(game.dungeonEndTimeStamp, Now() + Free);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, 0U);
    Begin(Paid);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + Free + Paid);
}

TEST_F(DungeonTimesTest, WhoIsRefusedIsInNoDungeon) {
    SP_Dungeon_Start refused;
    refused.iResult = 5;
    process->ReceiveDungeonStart(refused);
    EXPECT_FALSE(Game().bCurDungeon);
}

TEST_F(DungeonTimesTest, ADailyDungeonIsEnteredWhenTheServerAgrees) {
    constexpr int Daily = 51, Refused = 5;
    _TextData_DailyDungeon floor;
    floor.iDungeon_LimitTime = 300;
    TextDataHolder::GetTextData_DailyDungeon().dic_DailyDungeon.Set(Daily, {{1, &floor}});
    Game().networkMain->Daily_Dungeon_Start(Daily, 1);
    SP_DAILY_DUNGEON_START answer;
    answer.Result = Refused;
    process->ReceiveDailyDungeonStart(answer);
    EXPECT_EQ(Game().dungeonCurID, 0);
    answer.Result = 0;
    process->ReceiveDailyDungeonStart(answer);
    EXPECT_EQ(Game().dungeonCurID, Daily);
    EXPECT_EQ(Game().dungeonEndTimeStamp, Now() + 300);
}

TEST_F(DungeonTimesTest, ANewVisitEndsThePauseOfTheLastOne) {
    Game().rankingDungeonIdleTime = Now() + 30;
    Begin(0);
    EXPECT_EQ(Game().rankingDungeonIdleTime, 0U);
}

TEST_F(DungeonTimesTest, TimeIsBoughtInsideAndOutside) {
    constexpr uint32_t Bought = 500, Spent = 400; // Spent: inside, of the free time
    GameMain& game = Game();
    Begin(Paid);
    game.dic_SD_BasicRemainT_Sec.Add(Dungeon, Free);
    game.dic_SD_ChargeRemainT_Sec.Add(Dungeon, 0);
    SP_Dungeon_Proc bought;
    bought.iResult = ENUM_ALL_ERROR_DUNGEON_PROC_CHANGE_TIME;
    bought.iDungeonID = Dungeon;
    bought.uVar = Free + Bought; // seconds until the paid time is over, which begins after the free time
    process->ReceiveDungeonProc(bought);
    EXPECT_EQ(game.dic_SD_ChargeRemainT_Sec[Dungeon], Bought);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + Free + Paid) << "the player is elsewhere";
    game.MyMapIndex = Dungeon;
    game.realTimeSinceGameStart += Spent;
    bought.uVar = Free - Spent + 2 * Bought; // he has bought as much again
    process->ReceiveDungeonProc(bought);
    EXPECT_EQ(game.dic_SD_BasicRemainT_Sec[Dungeon], Free - Spent);
    EXPECT_EQ(game.dic_SD_ChargeRemainT_Sec[Dungeon], 2 * Bought);
    EXPECT_EQ(game.dungeonEndTimeStamp_Charge, Now() + bought.uVar);
    bought.uVar = Free - Spent - 1; // a second less than the free time that is left: the server's clock is ahead
    process->ReceiveDungeonProc(bought);
    EXPECT_EQ(game.dic_SD_ChargeRemainT_Sec[Dungeon], 0U);
}

TEST_F(DungeonTimesTest, AutoPlayGoesOnOutsideWhenTheTimeIsUp) {
    Begin(0);
    Game().autoPlay->autoPlaytoggle = true;
    process->ReceiveDungeonProc({});
    EXPECT_FALSE(Game().bCurDungeon);
    EXPECT_TRUE(Game()._bDungeonOutAutoPlay);
    EXPECT_EQ(Game().dungeonCurID, 0);
}
