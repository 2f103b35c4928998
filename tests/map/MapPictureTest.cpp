// Pictures of maps, and where a tile lies on them.
#include "GameTest.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "map/GroupPicture.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "map/SmallMap.h"
#include "tables/DataHolder.h"

// The packs hold the grounds of two maps, and no pictures of them.
class MapPictureTest : public GameTest {
protected:
    static constexpr int Village = 101, Cave = 301, WithoutGround = 201;

    void SetUp() override {
        GameTest::SetUp();
        PackWriter grounds;
        for (const int map : {Village, Cave})
            grounds.Add(fmt::format("Map_{:04}_Object", map), TextAsset::PackType,
                        *Files::Read(fmt::format("content/maps/Map_{:04}.txt", map)));
        DataHolder::Instance().AssetBundle_Prefab_Map = ContentPack::OpenBytes(grounds.Bytes());
        Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    }
};

TEST_F(MapPictureTest, IsDrawnFromTheGroundWhereTheContentHasNone) {
    const auto map =
        MapInfo::FromPack({"MapInfo_0101", "mapinfo", *Files::Read("content/packs/map_info/MapInfo_0101.mapinfo")});
    Game().mapManage->mapInfoDic.Set(Village, map);
    EXPECT_FALSE(MapPicture::Find(fmt::format("Map_{:04}_0", int{WithoutGround})));
    const std::shared_ptr<Sprite> sprite = MapPicture::Find(map->GetMapImage(true, 0));
    ASSERT_TRUE(sprite);
    const std::shared_ptr<const Picture> picture = SpriteArt::Find(sprite->Name);
    Painter painter(512, 256);
    painter.Begin();
    painter.Clear(Color::Clear);
    painter.DrawPicture(*picture, {0, 0, 512, 256});
    const Vector2 market = GroupPicture(*map, 0).PlaceOf(156, 44, {512, 256});
    EXPECT_GT(painter.PixelAt(static_cast<int>(market.X), 256 - static_cast<int>(market.Y)).A, 0.9f);
    EXPECT_EQ(painter.PixelAt(1, 1).A, 0) << "the map stands on its corner";
}

TEST_F(MapPictureTest, HasRockAroundCavesAndTheSeaAroundOtherMaps) {
    for (const int map : {Village, Cave}) Game().mapManage->mapInfoDic.Set(map, std::make_shared<MapInfo>());
    EXPECT_STREQ(MapPicture::Around(Cave), "BG_Sheet");
    EXPECT_STREQ(MapPicture::Around(Village), "BG_Sea");
    EXPECT_STREQ(MapPicture::Around(WithoutGround), "BG_Sea");
}

// Without margins and cuts, a step along x goes 2 pixels to the right and 1 up, and a step along y 2 to the left and 1
// up. The picture has eight columns and rows, each for 128 such steps. Where some are cut off, the rest fills it.
TEST(GroupPictureTest, TilesLieOnPicturesWithTheirSidesCutOff) {
    const struct {
        const char* Margin; // the picture's margins, as the map's description gives them
        int X, Y;           // a tile
        Vector2 Size;       // the size of the picture
        Vector2 Place;      // where the tile is on the picture
    } cases[] = {
        {"{}", 0, 0, {2048, 1024}, {1024, 0}},
        {"{}", 512, 0, {2048, 1024}, {2048, 512}},
        {"{}", 0, 512, {2048, 1024}, {0, 512}},
        {"{}", 100, 50, {2048, 1024}, {1124, 150}},
        {"{}", 100, 50, {1024, 512}, {562, 75}},
        {R"({"MarginSide": 24, "MarginTop": 12})", 128, 0, {2048, 1024}, {24 + 5 * 250, 12 + 125}},
        {R"({"LeftCut": 2, "RightCut": 2})", 128, 0, {2048, 1024}, {3 * 512, 128}},
        {R"({"LeftCut": 4, "RightCut": 3})", 100, 50, {2048, 1024}, {1124, 150}}, // cuts of 7 eighths are ignored
        {R"({"TopCut": 2, "BottomCut": 2})", 256, 128, {2048, 1024}, {5 * 256, 256}},
    };
    for (const auto& one : cases) {
        const Vector2 place = GroupPicture(*MakeSmallMap(one.Margin), 0).PlaceOf(one.X, one.Y, one.Size);
        EXPECT_NEAR(place.X, one.Place.X, 0.001f) << one.Margin;
        EXPECT_NEAR(place.Y, one.Place.Y, 0.001f) << one.Margin;
    }
}
