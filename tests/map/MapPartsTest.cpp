// The blocks of a map, and what stands there, are loaded and dropped while the player walks.
#include "TemplatePack.h"
#include "engine/App.h"
#include "engine/world/TileGrid.h"
#include "map/MapControl.h"
#include "map/MapInfo.h"
#include "map/MapSockets.h"
#include "map/PlainMap.h"
#include "protocol/enums/Maps.h"
#include "world/FieldManageTest.h"

namespace {
class MapPartsTest : public FieldManageTest {
protected:
    void SetUp() override {
        FieldManageTest::SetUp();
        StandOnMap(9, 16)->MapSize = enum_MapSize::Small_128;
        map = Game()._MapContainer->_MapInfoControl;
        map->_MapContainer = SceneObject::Create("Parts");
        blocks = map->_MapControl = map->_MapContainer->AddComponent<MapControl>();
        map->_ObjectContainer = MapObject::Make(9,
                                                "bounds 0 0 400 100\nrows\n" + std::string(100, '\n') +
                                                    "thing Smoke 20 20\nthing Smoke 100 20\nthing Smoke 300 20\n",
                                                map->_MapContainer, MapObject::Parts::ComeAndGo);
        blocks->SetMapObject(&map->_ObjectContainer->Object());
    }
    // '#' for what is seen, 'o' for what is loaded but hidden, '.' for what isn't loaded.
    static char SignOf(const Ref<SceneObject>& part) { return !part ? '.' : part->ActiveSelf() ? '#' : 'o'; }

    Ref<MapInfoControl> map;
    Ref<MapControl> blocks;
};

// The land itself is cut into blocks of 64 tiles.
class MapBlocksTest : public MapPartsTest {
protected:
    std::string Row() const { // a sign for each block of the lowest row
        std::string row;
        for (int i = 0; i < MapObject::BlocksAcross; ++i) row += SignOf(blocks->_MapObjects[i]);
        return row;
    }
    void EnterAt(int x) {
        blocks->EnterMap({x, 10});
        App::RunFrames(12);
    }
    void WalkTo(int x) {
        blocks->MoveClientPos({x, 10});
        blocks->MoveServerPos({x, 10});
        App::RunFrames(12);
    }
};

// What stands on the land comes with inner maps. Here they are 128 tiles long, and count upward in columns of four.
class InnerMapsTest : public MapPartsTest {
protected:
    std::string Parts() const { // a sign for each inner map
        std::string row;
        for (const Ref<SceneObject>& part : map->_MapObject) row += SignOf(part);
        return row;
    }
    // As when the player comes to a place whose only part isn't loaded yet.
    void WaitForAPart() {
        map->bCheck = false;
        Game().list_ActiveMaps = {0};
        Game().iDownloadCnt = 0;
        Game().DownloadMapCheck(0);
    }
};
} // namespace

TEST_F(MapBlocksTest, FollowThePlayer) {
    blocks->EnterMap({32, 10});
    EXPECT_EQ(Row(), "#.......") << "the others take a frame each";
    App::RunFrames(12);
    EXPECT_EQ(Row(), "#o......");
    // The player sees the block in which he is, and of its neighbours the nearer one.
    const struct {
        int X;
        const char* Row;
    } way[] = {{33, "##o....."},  {64, "##o....."},  {97, "o##o...."}, {129, "o##o...."},
               {161, "oo##o..."}, {193, "oo##o..."}, {225, "ooo##o.."}};
    for (const auto& step : way) {
        WalkTo(step.X);
        EXPECT_EQ(Row(), step.Row) << step.X;
    }
}

TEST_F(MapBlocksTest, OutlastAShortWalk) {
    EnterAt(193);
    EXPECT_EQ(Row(), ".o##o...");
    const Ref<SceneObject> second = blocks->_MapObjects[1];
    WalkTo(225); // so far from the second block that it will be removed, and nearer to the sixth
    EXPECT_EQ(Row(), ".oo##o..");
    Pass(MapControl::UnloadMapObjectDelay - 1);
    WalkTo(193);
    Pass(3);
    EXPECT_EQ(Row(), ".o##oo..") << "he has come back soon enough";
    EXPECT_TRUE(second && blocks->_MapObjects[1] == second);
    Pass(MapControl::UnloadMapObjectDelay);
    EXPECT_EQ(Row(), ".o##o...") << "the sixth block is removed";
}

// The client goes ahead of the server, which then refuses the step.
TEST_F(MapBlocksTest, ARefusedStepBringsTheBlocksBack) {
    EnterAt(193);
    blocks->MoveClientPos({200, 10});
    EXPECT_EQ(Row(), ".o##o...");
    blocks->MoveClientPos({225, 10});
    EXPECT_EQ(Row(), ".o###...") << "nothing is hidden before the server agrees";
    blocks->MoveFail({191, 10});
    EXPECT_EQ(Row(), ".o##o...");
}

TEST_F(MapBlocksTest, AWarpWithinTheMapLeavesNoBlocksBehind) {
    EnterAt(193);
    blocks->EnterMap({10, 10});
    Pass(MapControl::UnloadMapObjectDelay + 1);
    EXPECT_EQ(Row(), "#o......");
}

TEST_F(MapBlocksTest, WhoSeesFarSeesAllBlocksAroundHim) {
    EnterAt(10);
    EXPECT_EQ(Row(), "#o......");
    blocks->SeeFar(true);
    EXPECT_EQ(Row(), "##......");
    WalkTo(40);
    EXPECT_EQ(Row(), "###.....");
}

TEST_F(InnerMapsTest, HaveTheirPartsWhenThePlayerComes) {
    PlayerEnters({20, 20});
    map->EnterMap({20, 20});
    EXPECT_FALSE(map->bCheck);
    EXPECT_EQ(Parts(), "................");
    map->MapObjectOn(0);  // this part is being loaded already
    map->MapObjectOn(16); // there is no such part
    Pass(0.3);
    EXPECT_TRUE(map->bCheck);
    EXPECT_EQ(Parts(), "#...............");
    EXPECT_EQ(map->_MapContainer->ChildCount(), 2) << "the map and one part";
}

TEST_F(InnerMapsTest, ShowOnlyTheThingsAroundThePlayer) {
    const Ref<PC> own = PlayerEnters({20, 20});
    map->EnterMap({20, 20});
    Pass(0.3);
    ASSERT_TRUE(map->_MapObject[0]);
    const Ref<SceneObject> things = map->_MapObject[0]->FindChild("thing");
    EXPECT_TRUE(things->Child(0)->ActiveSelf());
    EXPECT_FALSE(things->Child(1)->ActiveSelf());
    own->Object().SetPosition(map->_ObjectContainer->_Grid->CellCenter({100, 20})); // beside the second one
    Game().playerControl->lastMoveT = Clock::RealTime();
    Pass(3.1); // every 3 seconds the map looks where the player is
    EXPECT_FALSE(things->Child(0)->ActiveSelf());
    EXPECT_TRUE(things->Child(1)->ActiveSelf());

    Pass(6); // the player rests, and is then moved to another place of the map
    map->EnterMap({20, 20});
    EXPECT_TRUE(things->Child(0)->ActiveSelf());
    EXPECT_FALSE(things->Child(1)->ActiveSelf());
}

TEST_F(InnerMapsTest, FollowThePlayer) {
    PlayerEnters({20, 20});
    map->EnterMap({20, 20});
    Pass(0.3);
    Game().NeighborMapControl(230, 20); // there he is in number 4, and near number 8
    Pass(0.3);
    EXPECT_EQ(Parts(), "o...#...#.......");
    EXPECT_TRUE(map->bCheck) << "nobody waits for them on the way";
}

TEST_F(InnerMapsTest, APartThatNeverComesHoldsNobodyForEver) {
    map->EnterMap({20, 20});
    Pass(2);
    ASSERT_TRUE(map->bCheck);
    constexpr int LongestWait = 15; // seconds
    for (int later = 0; later < 2; ++later) {
        WaitForAPart();
        Pass(LongestWait - 1);
        EXPECT_FALSE(map->bCheck);
        Pass(2);
        EXPECT_TRUE(map->bCheck);
    }
}

// All parts of a map come from its pack, also when an earlier run has stored the pack here and nothing must be fetched.
TEST_F(InnerMapsTest, AMapBringsAllItsPartsFromItsPack) {
    const TemporaryFolder folder;
    ASSERT_TRUE(HaveTemplates(folder, "map_prefab_0009",
                              {{"Map_0009_01", "Map_0009_01\n  Lantern\n  Place\n"
                                               "    MapObjectSocket bare _MeshInfos=Wall,Missing,Roof\n"
                                               "      _Contents hidden\n"},
                               {"Wall", "Wall"},
                               {"Roof", "Roof"}}));

    map->EnterMap({20, 20});
    map->AllObjectLoad();
    Pass(5);
    EXPECT_EQ(Parts(), "#ooooooooooooooo");
    EXPECT_TRUE(map->_MapObject[1]->FindChild("Lantern"));

    // What a decoration consists of comes when it is first shown, and only once.
    const auto place = map->_MapObject[1]->GetComponentInChildren<MapObjectSocket>(true);
    const SceneObject& contents = *place->_Contents;
    const int before = contents.ChildCount();
    for (const bool isNear : {true, false, true}) {
        place->SetObject(isNear);
        App::RunFrames(5);
        EXPECT_EQ(contents.ChildCount(), before + 2);
    }
    EXPECT_TRUE(contents.FindChild("Roof"));
}
