// The arrow at the player's feet, which points to his goal.
#include "map/DirectionArrow.h"

#include "game/Settings.h"
#include "game/records/QuestRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/WarpRow.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "world/FieldTest.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Sets up a map with the player's character on tile (10, 10), a hidden arrow and a small table of
// goals. The tests set and clear goals through UIManager, as the rest of the game's windows would,
// and look at the arrow's state.
class DirectionArrowTest : public FieldTest {
protected:
    static constexpr int Here = 101; // a map
    // The first three have a row in the table that SetUp fills; Unknown has none.
    enum Place { Town = 1, OnAnotherMap, WithoutTile, Unknown = 9 };

    void SetUp() override {
        FieldTest::SetUp();
        GameMain& game = Game();
        game.MyMapIndex = Here;
        SettingsArrive();
        game.playerControl = SceneObject::Create("Control")->AddComponent<PlayerControl>();
        game._FieldObjectManage = std::make_shared<FieldObjectManage>();
        own = game._FieldObjectManage->myPC = SceneObject::Create("MyPC")->AddComponent<PC>();
        FieldBody::Fill(*own);
        own->Object().SetPosition(game.CelltoWorld({10, 10, 0}));
        // The arrow starts below the game's object, so finding it below the character proves that
        // it was attached there.
        game._Dir_Arrow = SceneObject::Create("Arrow", &game.Object())->AddComponent<DirectionArrow3D>();
        arrow = &game._Dir_Arrow->Object();
        arrow->SetActive(false);
        windows = SceneObject::Create("UIManager")->AddComponent<UIManager>();
        // The other two goals differ from the town in what should rule them out: one lies on the
        // next map, the other has the tile (0, 0).
        TextDataHolder::GetTextData_WarpInfo().ReadTextData(WarpRow::Table({
            {.Index = Town, .Icon = "Town", .Map = Here, .X = "20", .Y = "10"},
            {.Index = OnAnotherMap, .Icon = "Far", .Map = Here + 1, .X = "20", .Y = "10"},
            {.Index = WithoutTile, .Icon = "Nowhere", .Map = Here, .X = "0", .Y = "0"},
        }));
    }

    Ref<PC> own;
    Ref<SceneObject> arrow;
    Ref<UIManager> windows;
};

TEST_F(DirectionArrowTest, ItPointsToGoalsOnThisMap) {
    for (const Place hidden : {OnAnotherMap, WithoutTile, Unknown}) {
        // Every round shows the arrow first, so that hiding it is a real change and not the state
        // left by the round before.
        windows->SetFindPosArrow_Transform(Town);
        EXPECT_TRUE(arrow->ActiveSelf());
        EXPECT_TRUE(arrow->IsChildOf(own->Object()));
        windows->SetFindPosArrow_Transform(hidden);
        EXPECT_FALSE(arrow->ActiveSelf()) << hidden;
        EXPECT_FALSE(arrow->IsChildOf(own->Object())) << hidden;
    }
    windows->ClearDirectionArrow();
    windows->SetFindPosArrow_Only_Transform({10, 20, 0});
    // The tile's Y becomes Z in the world. Ten tiles make 15 units, so a tile is 1.5 units wide.
    const Vector3 way = Game()._Dir_Arrow->_TargetTr->Position() - own->Object().Position();
    EXPECT_NEAR(way.X, 0, 0.1f);
    EXPECT_NEAR(way.Z, 15, 0.1f) << "ten tiles";
    own->finaltilexy = {10, 10};
    EXPECT_FLOAT_EQ(Game()._Dir_Arrow->TilesToGoal(), 10) << "the sign on the screen says so, too";
    EXPECT_NEAR(arrow->Forward().X, 0, 0.1f);
    // A bare position of zero keeps the old goal, whereas a goal of the table without a tile hides
    // the arrow, as the loop above shows.
    windows->SetFindPosArrow_Only_Transform({0, 0, 0});
    EXPECT_TRUE(arrow->ActiveSelf()) << "no tile changes nothing";
}

TEST_F(DirectionArrowTest, ItLeadsOnWhenAnotherQuestThanTheStoryEnds) {
    constexpr int Story = 5, Side = 6;
    Game().mainQuest->iQuestIndex = Story;
    windows->SetFindPosArrow_Transform(Town);
    // The goal was set without naming a quest. 6 isn't the number in mainQuest, so the arrow
    // stays; 5 is, and removes it.
    windows->ClearDirectionArrowOf(Side);
    EXPECT_TRUE(arrow->ActiveSelf());
    windows->ClearDirectionArrowOf(Story);
    EXPECT_FALSE(arrow->ActiveSelf());
}

TEST_F(DirectionArrowTest, WhoHidesItKeepsTheGoalUntilItIsReached) {
    // The setting affects what is seen and not what is stored, so clearing has to work on an arrow
    // that is already hidden.
    Settings::ETC_HideQuestArrow.Write(true);
    windows->SetFindPosArrow_Transform(Town);
    EXPECT_FALSE(arrow->ActiveSelf());
    EXPECT_TRUE(Game()._Dir_Arrow->HasTarget());
    windows->ClearDirectionArrow();
    EXPECT_FALSE(Game()._Dir_Arrow->HasTarget()) << "shown again, it would lead to a goal that is reached";
}
