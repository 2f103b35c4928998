// Maps: their tiles and descriptions, and what stands, shines and sounds on them.
#include "world/FieldManageTest.h"

#include "MusicOfTests.h"
#include "SmallMap.h"
#include "engine/Audio.h"
#include "engine/Files.h"
#include "engine/world/Camera.h"
#include "engine/world/Fog.h"
#include "engine/world/Light.h"
#include "engine/world/Renderer.h"
#include "engine/world/TileGrid.h"
#include "engine/world/Tilemap.h"
#include "game/Settings.h"
#include "game/rules/Beside.h"
#include "map/ContestMusic.h"
#include "map/InnerFloorObj.h"
#include "map/MapInfo.h"
#include "map/MapSockets.h"
#include "map/MapSounds.h"
#include "map/ObjectManage.h"
#include "map/ObstacleObj.h"
#include "protocol/TileMeanings.h"

using MapTest = FieldManageTest;

// The rows of the text run from the highest y down: in a map of height 3 the first row is y = 2,
// so the f in it is tile (2, 2) and the # at the end of the second row is (3, 1). The dot has no
// tile line of its own and comes out as open Grass.
TEST_F(MapTest, TilesMeanWhatTheirTextSays) {
    const Ref<MapObject> map = MapObject::Make(9, R"(bounds 0 0 4 3
tile # Block, Stone Pine
tile = , Earth
tile f Fishing, Water
rows
#=f.
=..#
....
)",
                                               nullptr);
    ASSERT_TRUE(map);
    struct Case {
        Int3 Tile;
        bool IsOpen;
        const char* Look; // the name of the tile's look; null outside of the map
    };
    // The last three cases lie just outside the 4 x 3 tiles. There nothing is accessible and
    // LookAt gives null.
    for (const Case& each : std::vector<Case>{{{0, 2, 0}, false, "Stone Pine"},
                                              {{1, 2, 0}, true, "Earth"},
                                              {{2, 2, 0}, true, "Water"},
                                              {{3, 1, 0}, false, "Stone Pine"},
                                              {{3, 2, 0}, true, "Grass"},
                                              {{4, 0, 0}, false, nullptr},
                                              {{0, 3, 0}, false, nullptr},
                                              {{-1, 0, 0}, false, nullptr}}) {
        EXPECT_EQ(map->CheckTileAccessible(each.Tile), each.IsOpen) << each.Tile.X << ", " << each.Tile.Y;
        const TileLookName* look = map->LookAt(each.Tile.X, each.Tile.Y);
        // EXPECT_STREQ takes two nulls as equal and a null as different from any text, so a tile
        // without a look can't pass for one with an empty name.
        EXPECT_STREQ(look ? look->Name.c_str() : nullptr, each.Look) << each.Tile.X << ", " << each.Tile.Y;
    }
    EXPECT_FALSE(MapObject::Make(9, "no map", nullptr));
}

// On pictures a map stands on one corner: x goes up to the right, y up to the left. Each picture is 2048 x 1024.
TEST_F(MapTest, GroupsLieOnPicturesOfTheirOwn) {
    Game()._MapContainer = nullptr;
    using enum MapInfo::enum_MapRectType;
    // The numbers fit a map that stands on its corner: (4 - 2) * 0.75 = 1.5 across and (4 + 2) *
    // 0.375 = 2.25 up. The next line goes the same way back.
    EXPECT_EQ(MapInfo::GetCoordinate(Engine_Coordinate, {4, 2}), Vector3(1.5f, 2.25f));
    EXPECT_EQ(MapInfo::GetCoordinate(Tile_Coordinate, {1.5f, 2.25f}), Vector3(4, 2));

    const std::shared_ptr<MapInfo> map = MakeSmallMap(); // inner maps 0, 4 and 8 lie in a row along x; 12 lies alone
    // Inner maps are 128 tiles wide here, and their numbers rise by 4 with each step along x, so
    // number 8 begins at 2 * 128 = 256.
    EXPECT_EQ(map->GetMapOriginCoordinate(Tile_Coordinate, 8), Vector2(256, 0));
    const Mapinfo_MapGroup_CoordinateInfo &row = map->Dic_CoordinateData()[0], &alone = map->Dic_CoordinateData()[1];
    EXPECT_EQ(row.GroupSize, 3);
    EXPECT_EQ(row.MaxMapindex[1], 0) << "the first reaches farthest to the left";
    // These entries are positions within the group, not numbers of inner maps: 2 means the third
    // in the row, which is inner map 8.
    EXPECT_EQ(row.MaxMapindex[3], 2);
    const struct {
        const Mapinfo_MapGroup_CoordinateInfo& Group;
        Vector3 Tile;
        // A picture is fitted to its whole group. The lone map is 128 + 128 tiles across its 2048
        // pixels, so a step along x goes 8 to the right and 4 up: 128 steps lead to (1024, 512).
        // The row is 384 + 128 tiles across, which halves the steps to 4 and 2 and puts its lowest
        // corner at -512. Its tile (384, 0) is therefore at -512 + 384 * 4 = 1024 and 384 * 2 =
        // 768.
        Vector2 Place; // from the middle of the lower edge
    } cases[] = {{alone, {384, 0}, {0, 0}},
                 {alone, {512, 0}, {1024, 512}},
                 {alone, {384, 128}, {-1024, 512}},
                 {row, {384, 0}, {1024, 768}},
                 {row, {0, 128}, {-1024, 256}}};
    constexpr float TileSide = 1.5f;
    for (const auto& [group, tile, place] : cases) {
        // Both ways to ask must lead to the same place. Positions in the engine have the ground in
        // x and z, so the y of a tile goes into z, times 1.5 units for each tile.
        const Vector3 byTile = group.Get_Coordinate_On_Rect(tile, true, 1),
                      byPlace =
                          group.Get_Coordinate_On_Rect_EnginePos({tile.X * TileSide, 0, tile.Y * TileSide}, false, 1);
        EXPECT_LT(Vector2::Distance(byTile.XY(), place), 2) << tile.X << ", " << tile.Y;
        EXPECT_LT(Vector2::Distance(byPlace.XY(), place), 2) << tile.X << ", " << tile.Y;
    }
}

TEST_F(MapTest, DescriptionsTellRulesAndPlaces) {
    // This is the real description of the game's content, so the numbers below have to change
    // along with that file.
    const std::string text = Files::Read("content/packs/map_info/MapInfo_0101.mapinfo").value();
    const std::shared_ptr<MapInfo> map = MapInfo::FromPack({"MapInfo_0101", "mapinfo", text});
    ASSERT_TRUE(map);
    EXPECT_EQ(map->InnerMapInfo_.Count(), 16);
    EXPECT_TRUE(map->InnerMapInfo_[4].bVillage);
    EXPECT_EQ(map->InnerMapInfo_[0].PVP, enum_PVP::NormalGround);
    EXPECT_EQ(map->InnerMapInfo_[9].i_Group, -1);
    EXPECT_EQ(map->GetMapImage(true, -1), "");
    // Must be asked before the call for group 5, which logs under the same name. Group -1, which
    // inner map 9 has, means no group and gives an empty name without a complaint; a group that
    // doesn't exist gives one with a complaint.
    EXPECT_FALSE(HasLogged("GetMapImage"));
    EXPECT_EQ(map->GetMapImage(false, 5), "");
    EXPECT_TRUE(HasLogged("GetMapImage Error - GroupNum : 5"));
    EXPECT_EQ(MapInfo::FromPack({"MapInfo_0101", "mapinfo", "no description"}), nullptr);
}

// Nobody pays for a way to where he is already. What lies behind a wall may be far away on foot.
TEST_F(MapTest, ThePlayerIsBesideWhatIsAFewStepsAway) {
    constexpr int Side = 200;
    GameMain& game = Game();
    PlayerEnters({100, 100});
    game.BoundSizeX = Side;
    game.AllTiles = List<const Tile*>::Sized(Side * Side);
    // A tile is found at x + y * width, so BoundSizeX has to be the same Side as in the list:
    // (101, 100) is entry 20101. The wall stands right beside the player and reaches from y = 70
    // to 129.
    for (int y = 70; y < 130; ++y) game.AllTiles[101 + y * Side] = Tile::Named(TileMeaning::Wall);
    const struct {
        Int3 Tile;
        bool IsBeside;
    } cases[] = {{{100, 100}, true}, {{95, 107}, true}, {{95, 111}, false}, {{102, 100}, false}, {{106, 100}, false}};
    for (const auto& [tile, isBeside] : cases)
        EXPECT_EQ(IsBeside(game.MyMapIndex, tile), isBeside) << tile.X << ", " << tile.Y;
    // The same tile on another map is not beside the player, however near the numbers are.
    EXPECT_FALSE(IsBeside(game.MyMapIndex + 1, {100, 100}));
}

// The player stands at some place.
class SceneryTest : public MapTest {
protected:
    void SetUp() override {
        MapTest::SetUp();
        own = PlayerEnters({100, 100});
        // Kept from the start and not updated, so that Put goes on measuring from here after a
        // test has moved the player.
        here = own->Object().Position();
        Game()._ObjectManage = std::make_shared<ObjectManage>();
    }
    // Returns the object switched off. The caller adds and fills its components first and then
    // switches it on, so that they don't start with empty fields.
    Ref<SceneObject> Put(const char* name, float away) const {
        const Ref<SceneObject> object = SceneObject::Create(name);
        object->SetActive(false);
        object->SetPosition(here + Vector3(away, 0, 0));
        return object;
    }
    // A place whose contents are there while the player is within 28 units. With a size, the distance is the root of
    // 28² + size².
    Ref<SceneObject> PutPlace(float away, float size) const {
        const Ref<SceneObject> place = Put("Place", away);
        const auto socket = place->AddComponent<MapObjectSocket>();
        socket->_Size = size;
        socket->_Contents = SceneObject::Create("Contents", place);
        // Off at first, so contents that are found active have been switched on by the socket.
        socket->_Contents->SetActive(false);
        place->SetActive(true);
        return socket->_Contents;
    }
    Ref<Light> PutLamp(float away) const {
        const Ref<SceneObject> post = Put("Lamp", away);
        const Ref<Light> lamp = post->AddComponent<Light>();
        post->AddComponent<LightSocket>()->_Light = lamp;
        post->SetActive(true);
        return lamp;
    }

    Ref<PC> own;
    Vector3 here;
};

TEST_F(SceneryTest, IsThereOnlyNearThePlayer) {
    // The large place is beyond 28 units, but its size carries it: the root of 28² + 2² is about
    // 28.07, just more than 28.05. Without the size it would be hidden.
    const Ref<SceneObject> near = PutPlace(27, 0), far = PutPlace(29, 0), large = PutPlace(28.05f, 2);
    EXPECT_TRUE(near->ActiveSelf());
    EXPECT_FALSE(far->ActiveSelf());
    EXPECT_TRUE(large->ActiveSelf());
    // Now the near place is 57 - 27 = 30 units away and the far one 57 - 29 = 28, which is the
    // limit itself and still counts.
    own->Object().SetPosition(here + Vector3(57, 0, 0));
    // No frame runs in this test, so the places have to be checked by hand after the move.
    Game()._ObjectManage->CheckUpdate();
    EXPECT_FALSE(near->ActiveSelf());
    EXPECT_TRUE(far->ActiveSelf());
}

// A pool hands decorations out where somebody wants to see them. They don't hide any more, however far away that is.
TEST_F(SceneryTest, OfAPoolStaysInView) {
    GOPoolManager& pool = *SceneObject::Create("Pool")->AddComponent<GOPoolManager>();
    pool.defaultTemplates.Add(PutPlace(0, 0)->Parent());
    pool.OutPool("Place", here, {}); // this one was ready before
    // At 90 units the contents would be hidden if the distance of 28 still mattered.
    const Ref<SceneObject> made = pool.OutPool("Place", here + Vector3(90, 0, 0), {});
    Game()._ObjectManage->CheckUpdate();
    App::RunFrame(0);
    // The socket is what switches contents by distance. With it gone, nothing of that kind can
    // hide them later.
    EXPECT_FALSE(made->GetComponent<MapObjectSocket>());
    EXPECT_TRUE(made->FindChild("Contents")->ActiveSelf());
}

TEST_F(SceneryTest, TheNearestFiveLampsAreLit) {
    std::vector<Ref<Light>> lamps;
    // The farthest lamp comes first, so the text from lit() reads from 7 units away down to 1, and
    // its two dots are the lamps at 7 and 6.
    for (float away = 7; away > 0; --away) lamps.push_back(PutLamp(away));
    const auto lit = [&] {
        std::string all;
        for (const Ref<Light>& lamp : lamps) all += lamp->IsEnabled() ? '*' : '.';
        return all;
    };
    EXPECT_EQ(lit(), "..*****");
    SceneObject::Destroy(&lamps.back()->Object());
    // The frame completes the removal before the lamps are chosen anew; otherwise the destroyed
    // one could still take up one of the five places. It must also leave the list before lit()
    // reads it.
    App::RunFrame(0);
    Game()._ObjectManage->CheckUpdate();
    lamps.pop_back();
    // The lamp at 6 units has moved up into the free place, and the one at 7 stays dark.
    EXPECT_EQ(lit(), ".*****");
}

namespace {
// A map of 40 x 40 tiles with one thing of each kind, and the player on it.
class PlaceTest : public MapTest {
protected:
    void SetUp() override {
        MapTest::SetUp();
        HaveMusic();
        own = PlayerEnters({10, 10});
        const Ref<Camera> camera = CreateFieldCamera();
        Camera::SetMain(camera);
        camera->Subject = &own->Object();
        // The forty line breaks are the forty rows of the map, left empty. Were there fewer, the
        // lines that follow would be taken for rows.
        std::string text = "bounds 0 0 40 40\nrows\n" + std::string(40, '\n');
        // Places are given by their middle and size. The two areas with music are 4 tiles wide
        // around x = 20 and x = 24, so they touch at x = 22, where AreasHaveTheirMusic puts the
        // player.
        text += "fog #102030 30 60\nsound Amb_Brook 10 10 6\nmusic BGM_Forge 20 20 4 4\nmusic BGM_Camp 24 20 4 4\n";
        text += "roof Roof 10 30 3 3\nthing Smoke 12 12\nlight #ffcc80 12 12 4\nsmell Fish 3 3\n";
        map = MapObject::Make(9, text, nullptr);
        ASSERT_TRUE(map);
    }
    // Moves the player to the middle of a tile and lets a moment pass, in which sounds, areas and
    // roofs can notice him.
    void Stand(int x, int y) {
        own->Object().SetPosition(map->_Grid->CellCenter({x, y}));
        Pass(0.1);
    }

    Ref<PC> own;
    Ref<MapObject> map;
};
} // namespace

TEST_F(PlaceTest, HasAirThingsAndLight) {
    // The map doesn't know this kind of line. It logs the line and is made all the same, as SetUp
    // has checked.
    EXPECT_TRUE(HasLogged("smell Fish"));
    const Ref<Fog> fog = map->GetComponent<Fog>();
    ASSERT_TRUE(fog);
    EXPECT_EQ(fog->Tint, Color::Bytes(0x10, 0x20, 0x30));
    EXPECT_EQ(fog->Start, 30);
    EXPECT_EQ(fog->End, 60);
    EXPECT_EQ(map->Object().GetComponentInChildren<PoolingMapObjectSocket>(true)->_PrefabName, "Smoke");
    const Ref<Light> lamp = map->Object().GetComponentInChildren<LightSocket>(true)->_Light;
    EXPECT_EQ(lamp->Tint, Color::Bytes(0xFF, 0xCC, 0x80));
    EXPECT_EQ(lamp->Range, 4 * 1.5f) << "four tiles";
}

// The brook is heard up to six tiles away, and gets quieter with the volume of the music.
TEST_F(PlaceTest, SoundsFadeWithTheWay) {
    GameMain& game = Game();
    ASSERT_EQ(game._ObjectSoundList.Count(), 1);
    // Refers to a part of the map, so it must not be used once the map is destroyed below.
    const AudioSource& brook = *game._ObjectSoundList[0]->_AudioSource;
    const auto loudness = [&](int x) {
        Stand(x, 10);
        return brook.Loudness();
    };
    EXPECT_TRUE(brook.IsPlaying());
    EXPECT_NEAR(loudness(10), 1, 0.01f);
    // Three of six tiles away, half of the way is left, and loudness goes with its square: 0.5 *
    // 0.5 = 0.25. At x = 17 the player is seven tiles away and hears nothing.
    EXPECT_NEAR(loudness(13), 0.25f, 0.01f);
    EXPECT_EQ(loudness(17), 0);
    SettingsArrive();
    Settings::Sound_Bgm.Write(true);
    Settings::Sound_BgmVolum.Write(40);
    game.SetVolume();
    EXPECT_NEAR(loudness(10), 0.4f, 0.01f);
    SceneObject::Destroy(&map->Object());
    App::RunFrame(0);
    // A sound has to leave the list along with its map, or the game would go on with one that no
    // longer exists.
    EXPECT_TRUE(game._ObjectSoundList.Empty());
}

TEST_F(PlaceTest, AreasHaveTheirMusic) {
    const AudioSource& player = *Game().audioSource;
    // Tells which clip the source holds, whether or not it plays. That is why the end of the test
    // asks for IsPlaying.
    const auto music = [&] { return player.Clip ? player.Clip->Name : ""; };
    Stand(20, 20);
    EXPECT_EQ(music(), "BGM_Forge");
    Stand(22, 20); // where both areas with music meet
    // The player came from the Forge and touches both areas; the one entered last wins.
    EXPECT_EQ(music(), "BGM_Camp");
    Stand(24, 20);
    EXPECT_EQ(music(), "BGM_Camp");
    EXPECT_EQ(SoundTrigger::MusicHere(), "BGM_Camp");
    map->Object().SetActive(false); // as when the player warps to a far place on the same map
    // The areas are switched off during this move, so they can't see the player walk out of the
    // Camp. Its music has to end nevertheless.
    own->Object().SetPosition(map->_Grid->CellCenter({30, 20}));
    map->Object().SetActive(true);
    Pass(0.1);
    EXPECT_EQ(SoundTrigger::MusicHere(), "");
    EXPECT_FALSE(player.IsPlaying());
}

TEST_F(PlaceTest, TheMusicOfAFightGoesOnInAllAreas) {
    ContestMusic::Begin();
    Pass(3);
    // The Forge, the Camp and a tile without music: neither entering nor leaving an area may
    // replace the music of the fight.
    for (const int x : {20, 24, 30}) {
        Stand(x, 20);
        EXPECT_EQ(Game().audioSource->Clip->Name, ContestMusic::Name) << x;
    }
}

TEST_F(PlaceTest, ARoofOpensOverWhoIsUnderIt) {
    const Ref<InnerFloorObj> room = map->Object().GetComponentInChildren<InnerFloorObj>(true);
    ASSERT_TRUE(room && room->RoofObj);
    EXPECT_TRUE(room->RoofObj->ActiveSelf());
    // The roof is 3 tiles wide around x = 10 and covers 9 to 11, so this is the last tile under
    // it, and 13 is outside.
    Stand(11, 30);
    EXPECT_FALSE(room->RoofObj->ActiveSelf());
    Stand(13, 30);
    EXPECT_TRUE(room->RoofObj->ActiveSelf());
}

TEST_F(PlaceTest, AHighPictureFadesWhileItHidesThePlayer) {
    // The collider is a trigger, which notices the player without stopping him. The child bears
    // the name of the field gameObjectRemove and is expected to end up in it.
    Templates::SetLayout("Gate", R"(Gate
  SpriteRenderer bare with=CapsuleCollider,ObstacleObj Sprite=Icon_Bow_1 Tint=#FF0000 IsTrigger=true Radius=1
    gameObjectRemove
    SpriteRenderer bare SortingLayer=Shadow
)");
    const Ref<SceneObject> gate = Templates::Make("Gate", &map->Object());
    gate->SetPosition(map->_Grid->CellCenter({30, 30}));
    const auto obstacle = gate->GetComponentInChildren<ObstacleObj>();
    ASSERT_TRUE(obstacle && obstacle->gameObjectRemove);
    const SpriteRenderer& picture = *obstacle->GetComponent<SpriteRenderer>();
    // Only the opacity may change, the red must stay. The object in gameObjectRemove is there just
    // while the picture is fully opaque, so it is gone as soon as fading begins.
    const auto expect = [&](float opacity) {
        EXPECT_NEAR(picture.Tint.A, opacity, 0.06f);
        EXPECT_EQ(picture.Tint.WithAlpha(1), Color::Red);
        EXPECT_EQ(obstacle->gameObjectRemove->ActiveSelf(), opacity == 1);
    };
    Stand(20, 30);
    expect(1);
    Stand(30, 30);
    Pass(0.5);
    EXPECT_LT(picture.Tint.A, 0.8f);
    Pass(1);
    expect(0.4f);
    Stand(20, 30);
    Pass(1.3);
    expect(1);
    Stand(30, 30);
    // No time passes before the check, so switching the gate off must itself undo the fading that
    // has begun. Otherwise the gate would come back half faded.
    gate->SetActive(false); // the player goes away meanwhile
    expect(1);
}
