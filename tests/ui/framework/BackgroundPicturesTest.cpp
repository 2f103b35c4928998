/*
 * Checks that UISprites::Background takes a picture from the image pack in DataHolder when the
 * pack has that name, and otherwise gives one of its own.
 */
#include "ui/framework/looks/UISprites.h"

#include "ChangedForNow.h"
#include "EngineTest.h"
#include "engine/Assets.h"
#include "tables/DataHolder.h"

using BackgroundPicturesTest = EngineTest;

TEST_F(BackgroundPicturesTest, ComeFromTheirPackOrAreTheInterfacesOwn) {
    PackWriter pictures;
    for (const char* name : {"Sale", "Loading_1", "Loading_2", "Loading_3", "Loading_4"})
        pictures.Add(name, Sprite::PackType, Sprite{}.ToPack());
    DataHolder& data = DataHolder::Instance();
    const ChangedForNow brought(data.AssetBundle_Image, ContentPack::OpenBytes(pictures.Bytes()));
    ASSERT_TRUE(data.GetSprite("Sale"));
    EXPECT_EQ(UISprites::Background("Sale"), data.GetSprite("Sale"));
    EXPECT_FALSE(data.GetSprite("Feast"));
    EXPECT_EQ(UISprites::Background("Feast")->Name, "Feast");
    // The choice is random, so one draw could miss a name that finds nothing; fifty make that
    // unlikely.
    for (int i = 0; i < 50; ++i) EXPECT_TRUE(data.GetRandomSprite());
}
