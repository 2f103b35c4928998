// Steps, the own ones and those of others, as the server tells them.
#include "handlers/CombatTest.h"

#include "map/PlainMap.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/MoveKinds.h"

// Feeds steps to the handlers of movement and checks where the walker then stands, how fast it
// goes and which tiles it holds. Steps of the hare go through HareSteps, which packs a tile of row
// 100 into a message; the player's own steps are built in the tests. The hare starts at 103, so a
// walk begins with 104. Taken reads the tiles that the field counts as occupied, and these must
// follow each step and vanish with the walker.
class StepsTest : public CombatTest {
protected:
    using enum SP_NPCMove::Pace;
    void HareSteps(int x, uint32_t pace = Walks, MoveKind kind = MoveKind::Walk) {
        SP_NPCMove step;
        step.dwFieldUnique = Hare;
        step._position = PackedValues::CombineXY(x, 100);
        step._i32Type = ToInt(kind);
        step._NpcState = pace;
        process->ReceiveNPCMove(step);
    }
    const auto& Taken() const { return Field()._OccupiedManage._OccupiedTile; }
};

TEST_F(StepsTest, OthersWalkAtThePaceTheServerTells) {
    hare->npcInfo->Move_Timing = 0.5f;
    constexpr uint32_t Unknown = 3; // a pace without a meaning
    // Falls back to the values of walking, 1 and 1.
    const struct {
        uint32_t Is;
        float Animation, Speed; // Speed: tiles a second
    } paces[] = {{Walks, 1, 1}, {Runs, 1, 2}, {Dashes, 3, 3}, {Unknown, 1, 1}};
    int x = 103;
    for (const auto& pace : paces) {
        // Each pace comes with a new tile, from 104 to 107, so that each message is a real step.
        HareSteps(++x, pace.Is);
        EXPECT_EQ(hare->liveMoveAniSpeed, pace.Animation) << pace.Is;
        EXPECT_EQ(hare->liveSpeed, pace.Speed) << pace.Is;
    }
}

TEST_F(StepsTest, WhoWalksTakesItsTilesAlong) {
    const int around = hare->tileSize; // so many tiles on each side of its own
    for (int x = 104; x <= 105; ++x) {
        HareSteps(x);
        EXPECT_EQ(hare->finaltilexy, Int3(x, 100));
        EXPECT_TRUE(Taken().contains({x + around, 100}));
        // This column belonged to the place before: from 104 to 105 the hare must give up 104 -
        // around.
        EXPECT_FALSE(Taken().contains({x - around - 1, 100}));
    }
}

TEST_F(StepsTest, StepsOfUnknownKindsAreNotTaken) {
    HareSteps(104, Walks, MoveKind::PushOfOther); // which is for players only
    EXPECT_TRUE(HasLogged("Unknown Type : 2"));
    EXPECT_EQ(hare->finaltilexy, Int3(103, 100));
}

TEST_F(StepsTest, WhoWalksOutOfViewIsForgotten) {
    HareSteps(140);
    EXPECT_FALSE(Field().liveFieldDic.Contains(Hare));
    EXPECT_TRUE(Taken().empty());
    // A step back into view doesn't bring the hare back, as the handler moves only those it still
    // lists.
    HareSteps(104);
    EXPECT_TRUE(HasLogged("Unknown move character:8"));
}

TEST_F(StepsTest, TheOwnInnerMapIsKnownWithoutAScreen) {
    StandOnMap(1, 16)->MapSize = enum_MapSize::Small_128;
    SP_Move step;
    step.dwFieldUnique = Own;
    // Inner maps are 128 tiles long here and count upward in columns of four: 128 / 128 is column
    // 1, 100 / 128 is row 0, so 1 * 4 + 0 gives 4.
    step._poition = PackedValues::CombineXY(128, 100);
    process->ReceiveMove(step);
    EXPECT_EQ(Game().MyMapNum, 4);
}

TEST_F(StepsTest, AnswersConfirmOrRefuseTheOwnSteps) {
    constexpr uint32_t Accepted = 0, Blocked = 12, Else = 0x100; // only the lowest byte is the result
    PlayerControl& control = *Game().playerControl;
    control.AttackSent();
    SP_Move answer;
    answer.dwFieldUnique = Own;
    answer._poition = PackedValues::CombineXY(101, 100);
    // 0x100 with 0 in the lowest byte: compared as a whole it would look like a refusal.
    answer._result = Else | Accepted;
    process->ReceiveMove(answer);
    EXPECT_EQ(own->finaltilexy, Int3(101, 100));
    EXPECT_FALSE(control.IsNetworkLock());
    EXPECT_EQ(own->counters.sp_MoveCount, 1);

    // The request runs ahead of the server to 102. The refusal below still carries 101, and the
    // request must return there.
    Game().networkMain->SendMove({102, 100});
    EXPECT_EQ(control.requestedTile, Int3(102, 100));
    answer._result = Else | Blocked;
    process->ReceiveMove(answer);
    EXPECT_EQ(control.requestedTile, Int3(101, 100));
    EXPECT_TRUE(HasLogged("[Blocked Tile]"));
}
