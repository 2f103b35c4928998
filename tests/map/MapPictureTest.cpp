#include "GameTest.h"

#include "engine/Assets.h"
#include "engine/ContentPack.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/draw/SpriteArt.h"
#include "map/GroupPicture.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/MapPicture.h"
#include "tables/DataHolder.h"

// Content that brings no pictures of its maps shows their ground.
TEST_F(GameTest, APictureOfAMapIsDrawnFromItsGround) {
    PackWriter grounds;
    grounds.Add("Map_0101_Object", TextAsset::PackType, *Files::Read("content/maps/Map_0101.txt"));
    auto& held = DataHolder::Instance().AssetBundle_Prefab_Map;
    const auto before = std::exchange(held, ContentPack::OpenBytes(grounds.Bytes()));
    Game().mapManage = SceneObject::Create("Maps")->AddComponent<MapManage>();
    const auto map =
        MapInfo::FromPack({"MapInfo_0101", "mapinfo", *Files::Read("content/packs/map_info/MapInfo_0101.mapinfo")});
    Game().mapManage->mapInfoDic.Set(101, map);

    EXPECT_FALSE(MapPicture::Find("Map_0201_0")) << "it has no ground";
    const std::shared_ptr<Sprite> sprite = MapPicture::Find(map->GetMapImage(true, 0));
    held = before;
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
