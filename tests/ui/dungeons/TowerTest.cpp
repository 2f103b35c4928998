// The tower in the window of dungeons.
#include "ui/dungeons/DungeonsFixture.h"

#include "tables/dungeons/TowerTables.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"

using TowerTest = DungeonsFixture;

TEST_F(TowerTest, AFloorOfTheTowerIsFoughtForOnce) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Training));
    const auto tower = window->Control_Dungeon_InfinityTower;
    const auto floor = tower->control_TowerInfo;
    const struct {
        int Chosen = 5, Level = 30, Entries = 5;
        bool IsTop = false, Goes = true, IsLit = false; // Goes: else it is skipped
        const char* Why = nullptr;
    } cases[] = {
        {.Chosen = 3, .Goes = false}, // won
        {.IsLit = true},
        {.Level = 2, .Why = "UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"},
        {.Entries = 0, .Why = "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"},
        {.IsTop = true, .Goes = false, .IsLit = true},
        {.Chosen = 6, .Why = "Control_TowerInfo.FloorBefore"},
    };
    for (const auto& each : cases) {
        SP_INFINITYTOWER_INFO info;
        info.i32CurrentFloor = 5;
        info.i32MaxFloor = 20;
        info.i32EnterCount = each.Entries;
        info.bMaxClear = each.IsTop;
        me->level = each.Level;
        Arrives(info);
        tower->SelectFloor(each.Chosen);
        EXPECT_EQ(IsShown(floor->Btn_Move), each.Goes) << each.Chosen << " " << each.Level;
        EXPECT_NE(IsShown(floor->Btn_Subdue), each.Goes);
        EXPECT_EQ(floor->Btn_Move->TakesTouches, each.IsLit) << each.Chosen << " " << each.Level;
        if (!each.Why) continue;
        App::RunFrames(2);
        EXPECT_TRUE(Tap(&floor->Btn_Move->Object()));
        EXPECT_TRUE(IsTold(GameMain::GetTranslationFile(each.Why))) << each.Why;
    }
    tower->SelectFloor(99);
    EXPECT_EQ(floor->textData_TowerInfo->i32Floor, 1);
}

// The dogs and bats of the first twenty floors don't grow with the grounds.
TEST_F(TowerTest, AFloorAdvisesThePowerForItsMonsters) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Training));
    const auto tower = window->Control_Dungeon_InfinityTower;
    SP_INFINITYTOWER_INFO info;
    info.i32CurrentFloor = 1;
    info.i32MaxFloor = 85;
    Arrives(info);
    const struct {
        int Floor;
        const char* Power;
    } cases[] = {{7, "1,600"},  {13, "2,260"}, {17, "2,260"}, {20, "2,260"},
                 {21, "5,900"}, {25, "5,900"}, {85, "67,500"}};
    for (const auto& each : cases) {
        tower->SelectFloor(each.Floor);
        EXPECT_EQ(tower->control_TowerInfo->Text_Power->GetText(), each.Power) << each.Floor;
    }
}

TEST_F(TowerTest, WonFloorsOfTheTowerAreSkippedSeveralTimes) {
    const auto window = OpenWindow();
    window->ClickMainTab(ToInt(Tab::Training));
    const auto tower = window->Control_Dungeon_InfinityTower;
    const auto floor = tower->control_TowerInfo;
    SP_INFINITYTOWER_INFO info;
    info.i32CurrentFloor = 5;
    info.i32MaxFloor = 20;
    info.i32EnterCount = 5;
    Arrives(info);
    tower->SelectFloor(1);
    tower->uICon_InfinityTower_Skip->OpenUI(*floor->textData_TowerInfo);
    tower->uICon_InfinityTower_Skip->ClickPlus();
    EXPECT_EQ(tower->uICon_InfinityTower_Skip->_Text_Exp->GetText(), "200");
    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    tower->uICon_InfinityTower_Skip->ConfirmButton();
    EXPECT_EQ(int(Sent<CP_INFINITYTOWER_SKIP>().i32Count), 2);
}
