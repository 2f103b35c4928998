// The ground of the field: where its tiles are seen, and when it is painted.
#include "art/FieldViewTest.h"

#include "WaitUntil.h"

#include <thread>

using FieldGroundTest = FieldViewTest;

// A tile is seen exactly where the camera says that its place is, so presses find what the player sees.
TEST_F(FieldGroundTest, TilesAreDrawnWhereTheyAre) {
    const Ref<Tilemap> map = CreateMap(30, 30);
    auto terrain = SceneObject::FindFirst<Terrain>();
    auto isWater = [](const Color& color) { return color.B > color.R + 0.2f; };
    for (float level : {0.f, 3.f}) {
        terrain->Object().SetPosition({0, level, 0});
        rig->SetPosition({30, level, 30});
        for (Int3 tile : {Int3(20, 20), Int3(15, 17), Int3(24, 22)}) {
            map->SetLook(tile.X, tile.Y, TileLookName::Named("Water"));
            FieldView::Draw(painter);
            for (int x = -1; x <= 1; ++x)
                for (int y = -1; y <= 1; ++y) {
                    const Vector3 middle = MiddleOf(tile + Int3(x, y), level);
                    EXPECT_EQ(isWater(PixelOf(middle)), x == 0 && y == 0) << x << ", " << y;
                }
            map->SetLook(tile.X, tile.Y, nullptr);
        }
    }
}

TEST_F(FieldGroundTest, HousesBecomeTransparentInFrontOfTheSubject) {
    const Ref<Tilemap> map = CreateMap(40, 40);
    map->SetLook(19, 19, TileLookName::Named("Earth House"));
    const Vector3 wall{28.6f, 1.2f, 28.6f};
    auto pixel = [&] {
        FieldView::Draw(painter);
        return PixelOf(wall);
    };
    const Color whole = pixel();
    auto subject = SceneObject::Create("subject");
    camera->Subject = subject;
    subject->SetPosition({26, 0, 26}); // in front of the house
    EXPECT_EQ(pixel(), whole);
    subject->SetPosition({32, 0, 32}); // behind it
    EXPECT_NE(pixel(), whole);
}

// After a jump to another place, no frame waits for all of its ground. While the player walks, he always sees ground.
TEST_F(FieldGroundTest, OnlyWhoIsSuddenlyElsewhereWaitsForTheGround) {
    Painter large(1920, 1080);
    large.SetPatience(0.001);
    const auto draw = [&](float x) {
        rig->SetPosition({x, 0, 30});
        Clock::Advance(0.03);
        FieldView::Draw(large);
        return large.PixelAt(960, 540);
    };
    constexpr float FarAway = 3000, Here = 300;
    draw(FarAway);
    const auto isGround = [&](const Color& color) { return color != camera->Background; };
    EXPECT_FALSE(isGround(draw(Here)));
    Color soft;
    EXPECT_TRUE(WaitUntil([&] { return isGround(soft = draw(Here)); }));
    for (int i = 0; i < 5; ++i) draw(Here);
    EXPECT_NE(soft, draw(Here)) << "it comes softly";
    for (float x = Here; x < Here + 30; x += 0.5f) {
        EXPECT_TRUE(isGround(draw(x))) << x;
        // As long as a frame, so that the next ground can be painted.
        std::this_thread::sleep_for(std::chrono::milliseconds(30));
    }
}

// Painting everything anew that was seen from far away would take hundreds of pieces, and a hundred megabytes.
TEST_F(FieldGroundTest, WhoComesNearerPaintsOnlyTheGroundThatHeSees) {
    Painter large(1920, 1080);
    large.SetPatience(0.001);
    const float usual = camera->FieldOfView;
    int most = 0;
    for (const float view : {usual * 3, usual})
        for (int i = 0; i < 10; ++i) {
            camera->FieldOfView = view;
            Clock::Advance(0.03);
            FieldView::Draw(large);
            most = std::max(most, FieldView::Drawn().Pieces);
            std::this_thread::sleep_for(std::chrono::milliseconds(20));
        }
    EXPECT_LT(most, 300);
}

// What is painted of the ground is kept; only where a map has changed, come or gone is it painted anew.
TEST_F(FieldGroundTest, PartsOfTheGroundComeAndGo) {
    const auto part = [](int left, const char* look) {
        const Ref<Tilemap> map = CreateMap(20, 60);
        map->Object().SetPosition({static_cast<float>(left) * TileSide, 0, 0});
        Cover(*map, 20, 60, look);
        return map;
    };
    const Ref<Tilemap> left = part(0, "Stone"), right = part(20, "Earth");
    const Vector3 beside{21 * TileSide, 0, 0}; // one tile further
    const std::pair<const char*, std::function<void()>> changes[] = {
        {"hidden", [&] { right->Object().SetActive(false); }},
        {"shown", [&] { right->Object().SetActive(true); }},
        {"a tile at the border", [&] { left->SetLook(19, 19, TileLookName::Named("Water")); }},
        {"moved", [&] { right->Object().SetPosition(beside); }},
        {"gone", [&] {
             SceneObject::Destroy(&right->Object());
             App::RunFrame(0);
         }}};
    FieldView::Draw(painter);
    for (const auto& [what, change] : changes) {
        const std::string before = Pixels();
        change();
        FieldView::Draw(painter);
        const std::string kept = Pixels();
        EXPECT_TRUE(kept != before) << what;
        // A new background has everything painted anew.
        const Color background = std::exchange(camera->Background, Color::Red);
        FieldView::Draw(painter);
        camera->Background = background;
        FieldView::Draw(painter);
        EXPECT_TRUE(Pixels() == kept) << what;
    }
}

// The wind moves flags, reeds and water by the time of the game, so the picture stands still while the game is paused.
TEST_F(FieldGroundTest, WindRestsWithTheGame) {
    for (const char* look : {"Stone Banner", "Grass Reeds", "Water", "Grass"}) {
        const Ref<Tilemap> map = CreateMap(60, 60);
        Cover(*map, 60, 60, look);
        const auto changes = [&] { // in the time that a gust takes to come again
            int count = 0;
            std::string before;
            for (int i = 0; i < 40; ++i) {
                Pass(0.3, 0.1);
                FieldView::Draw(painter);
                count += i > 0 && Pixels() != before;
                before = Pixels();
            }
            return count;
        };
        EXPECT_GT(changes(), 5) << look;
        Clock::TimeScale = 0;
        EXPECT_EQ(changes(), 0) << look;
        Clock::TimeScale = 1;
        SceneObject::Destroy(&map->Object());
        App::RunFrame(0);
    }
}
