#include "map/DirectionArrow.h"

#include "engine/world/Tilemap.h"
#include "game/records/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "world/FieldTest.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

TEST_F(FieldTest, AnArrowPointsToTheGoalOnThisMap) {
    GameMain& game = Game();
    game.MyMapIndex = 101;
    game.uSettings = List<uint32_t>::Sized(8);
    game.playerControl = SceneObject::Create("Control")->AddComponent<PlayerControl>();
    game._FieldObjectManage = std::make_shared<FieldObjectManage>();
    const Ref<PC> me = game._FieldObjectManage->myPC = SceneObject::Create("MyPC")->AddComponent<PC>();
    FieldBody::Fill(*me);
    me->Object().SetPosition(game.CelltoWorld({10, 10, 0}));
    game._Dir_Arrow = SceneObject::Create("Arrow", &game.Object())->AddComponent<DirectionArrow3D>();
    const Ref<SceneObject> arrow = &game._Dir_Arrow->Object();
    arrow->SetActive(false);
    const Ref<UIManager> windows = SceneObject::Create("UIManager")->AddComponent<UIManager>();
    TextDataHolder::GetTextData_WarpInfo().ReadTextData("1\t0\t1\t-\tTown\t0\t0\t1\t101\t1\t20\t10\t0\t1\n"
                                                        "2\t0\t1\t-\tFar\t0\t0\t1\t202\t1\t20\t10\t0\t1\n"
                                                        "3\t0\t1\t-\tNowhere\t0\t0\t1\t101\t1\t0\t0\t0\t1\n");
    for (const auto& [place, isShown] :
         {std::pair(1, true), {2, false}, {1, true}, {3, false}, {1, true}, {9, false}}) {
        windows->SetFindPosArrow_Transform(place);
        EXPECT_EQ(arrow->ActiveSelf(), isShown) << place;
        EXPECT_EQ(arrow->IsChildOf(me->Object()), isShown);
    }
    windows->SetFindPosArrow_Only_Transform({10, 20, 0}, false);
    const Vector3 way = game._Dir_Arrow->_TargetTr->Position() - me->Object().Position();
    EXPECT_NEAR(way.X, 0, 0.1f);
    EXPECT_NEAR(way.Z, 15, 0.1f);
    windows->SetFindPosArrow_Only_Transform({0, 0, 0}, true);
    EXPECT_TRUE(arrow->ActiveSelf()) << "no tile changes nothing";

    // A river with a bridge lies between.
    constexpr int Side = 40, River = 15, Bridge = 30;
    game.BoundSizeX = Side;
    game.AllTiles = List<const Tile*>::Sized(Side * Side);
    for (int x = 0; x < Side; ++x)
        if (x != Bridge) game.AllTiles[x + River * Side] = Tile::Named("Block");
    me->finaltilexy = {10, 10};
    windows->SetFindPosArrow_Only_Transform({10, 20, 0}, false);
    EXPECT_GT(arrow->Forward().X, 0.7f);
    me->finaltilexy = {10, 16};
    windows->SetFindPosArrow_Only_Transform({10, 20, 0}, false);
    EXPECT_NEAR(arrow->Forward().X, 0, 0.1f);

    game.uSettings[6] = 1u << 10; // the player doesn't want to see it
    windows->SetFindPosArrow_Transform(1);
    EXPECT_FALSE(arrow->ActiveSelf());
    EXPECT_TRUE(game._Dir_Arrow->HasTarget());
    windows->ClearDirectionArrow();
    EXPECT_FALSE(game._Dir_Arrow->HasTarget()) << "shown again, it would lead to a goal that is reached";
    TextDataHolder::GetTextData_WarpInfo() = {};
}
