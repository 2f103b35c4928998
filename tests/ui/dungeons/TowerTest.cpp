// The tower in the window of dungeons.
#include "ui/dungeons/DungeonsFixture.h"

#include "tables/dungeons/TowerTables.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"

namespace {
// These tests tell the client how far the player has come in the tower, choose a floor and check
// what the panel offers for it. A floor is either fought for with Btn_Move or skipped with
// Btn_Subdue. Tell has to come before SelectFloor, since the choice is judged by the state that
// the server told last. The second test follows a skip through its own small window up to the
// request.
class TowerTest : public DungeonsFixture {
protected:
    Ref<Control_Dungeon_InfinityTower> OpenTower() {
        const auto window = OpenWindow();
        window->ClickMainTab(ToInt(Tab::Training));
        return window->Control_Dungeon_InfinityTower;
    }
    // The defaults describe a player who may fight for floor 5 of 20, so a test names only what
    // differs, and Tell({}) is enough for the usual case.
    struct State {
        int Next = 5, Last = 20; // floors
        int Entries = 5;
        bool HasWonAll = false;
    };
    static void Tell(const State& now) {
        SP_INFINITYTOWER_INFO info;
        // The message carries the floor to be fought for next, not the last one won: with 5, floor
        // 3 is already won.
        info.i32CurrentFloor = now.Next;
        info.i32MaxFloor = now.Last;
        info.i32EnterCount = now.Entries;
        info.bMaxClear = now.HasWonAll;
        Arrives(info);
    }
};
} // namespace

TEST_F(TowerTest, AFloorOfTheTowerIsFoughtForOnce) {
    static constexpr int NextFloor = 5;
    const auto tower = OpenTower();
    const auto floor = tower->control_TowerInfo;
    // The defaults stand for the next floor at a sufficient level with entries left. IsLit is
    // compared only where the floor is fought for.
    const struct {
        const char* What;
        int Chosen = NextFloor, Level = 30, Entries = 5;
        bool HasWonAll = false;
        bool IsFoughtFor = true; // otherwise the floor can be skipped
        bool IsLit = false;      // the button that leads to the fight
        const char* Refusal = nullptr;
    } cases[] = {
        {.What = "a floor that is won", .Chosen = NextFloor - 2, .IsFoughtFor = false},
        {.What = "the next floor", .IsLit = true},
        {.What = "a low level", .Level = 2, .Refusal = "UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"},
        {.What = "no entries left", .Entries = 0, .Refusal = "UI.TRAINING_DUNGEON.CURRENT_COUNT_ERROR"},
        {.What = "the last floor, won", .HasWonAll = true, .IsFoughtFor = false},
        {.What = "a floor too far", .Chosen = NextFloor + 1, .Refusal = "Control_TowerInfo.FloorBefore"},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        me->level = each.Level;
        // For the last floor, won, the chosen floor is still 5 and Last is still 20: the flag
        // alone turns the fight into a skip.
        Tell({.Next = NextFloor, .Entries = each.Entries, .HasWonAll = each.HasWonAll});
        tower->SelectFloor(each.Chosen);
        EXPECT_EQ(IsShown(floor->Btn_Move), each.IsFoughtFor);
        // Exactly one of the two buttons is shown.
        EXPECT_NE(IsShown(floor->Btn_Subdue), each.IsFoughtFor);
        if (each.IsFoughtFor) {
            EXPECT_EQ(floor->Btn_Move->TakesTouches, each.IsLit);
        }
        if (!each.Refusal) continue; // otherwise the dark button says why it does nothing
        App::RunFrames(2);
        // TakesTouches is false in these rows, yet the tap has to arrive, or the player would
        // never read the reason.
        EXPECT_TRUE(Tap(&floor->Btn_Move->Object()));
        EXPECT_TRUE(IsTold(GameMain::GetTranslationFile(each.Refusal)));
    }
    constexpr int UnknownFloor = 99;
    tower->SelectFloor(UnknownFloor);
    // Floor 99 has no data, so the panel falls back to floor 1 instead of keeping floor 6 from the
    // last row.
    EXPECT_EQ(floor->textData_TowerInfo->i32Floor, 1);
}

TEST_F(TowerTest, WonFloorsOfTheTowerAreSkippedSeveralTimes) {
    const auto tower = OpenTower();
    const auto floor = tower->control_TowerInfo;
    Tell({});
    // With floor 5 as the next one, floor 1 is won and can be skipped.
    tower->SelectFloor(1);
    tower->uICon_InfinityTower_Skip->OpenUI(*floor->textData_TowerInfo);
    // One press makes it two skips: the text shows 200 for both, and the request below carries the
    // count 2.
    tower->uICon_InfinityTower_Skip->ClickPlus();
    EXPECT_EQ(tower->uICon_InfinityTower_Skip->_Text_Exp->GetText(), "200");
    Sent().Clear();
    Requests::EndAll(RequestEnd::Answered);
    tower->uICon_InfinityTower_Skip->ConfirmButton();
    EXPECT_EQ(int(Sent<CP_INFINITYTOWER_SKIP>().i32Count), 2);
}
