// The picture of the field: what is seen where, and that nothing is drawn in vain.
#include "EngineTest.h"

#include "art/field/Figure.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/Fog.h"
#include "engine/world/Light.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Ripple.h"
#include "engine/world/ScreenEffects.h"
#include "engine/world/Terrain.h"
#include "engine/world/Tilemap.h"

#include <thread>

class FieldViewTest : public EngineTest {
protected:
    static constexpr int width = 640, height = 360;
    void SetUp() override {
        EngineTest::SetUp();
        FieldView::SetQuality(2);
        Input::SetScreenSize({width, height});
        camera = CreateFieldCamera();
        rig = camera->Object().Parent();
        rig->SetPosition({30, 0, 30});
        Camera::SetMain(camera);
        SceneObject::Create("ground")->AddComponent<Terrain>();
    }
    Ref<Figure> Stand(const Vector3& position) {
        Ref<SceneObject> object = SceneObject::Create("figure");
        object->SetPosition(position);
        auto figure = object->AddComponent<Figure>();
        figure->Show(Figure::Kind::Person, "one");
        return figure;
    }
    Color PixelOf(const Vector3& point) {
        Vector3 at = camera->WorldToScreen(point);
        return painter.PixelAt(static_cast<int>(at.X), height - 1 - static_cast<int>(at.Y));
    }
    std::string Pixels() {
        return {reinterpret_cast<const char*>(painter.Pixels()), static_cast<size_t>(painter.BytesPerRow()) * height};
    }

    Painter painter{width, height};
    Ref<Camera> camera;
    Ref<SceneObject> rig;
};

// A tile is seen exactly where the camera says that its place is, so presses find what the player sees.
TEST_F(FieldViewTest, TilesAreDrawnWhereTheyAre) {
    auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 30, 30});
    auto terrain = SceneObject::FindFirst<Terrain>();
    auto isWater = [](const Color& color) { return color.B > color.R + 0.2f; };
    for (float level : {0.f, 3.f}) {
        terrain->Object().SetPosition({0, level, 0});
        rig->SetPosition({30, level, 30});
        for (Int3 tile : {Int3(20, 20), Int3(15, 17), Int3(24, 22)}) {
            map->SetTile(tile.X, tile.Y, Tile::Named("Water"));
            FieldView::Draw(painter);
            for (int x = -1; x <= 1; ++x)
                for (int y = -1; y <= 1; ++y) {
                    Vector3 center((tile.X + x + 0.5f) * 1.5f, level, (tile.Y + y + 0.5f) * 1.5f);
                    EXPECT_EQ(isWater(PixelOf(center)), x == 0 && y == 0) << x << ", " << y;
                }
            map->SetTile(tile.X, tile.Y, nullptr);
        }
    }
}

// No frame waits for all the ground of another place. Who walks sees ground all the time.
TEST_F(FieldViewTest, OnlyWhoIsSuddenlyElsewhereWaitsForTheGround) {
    Painter large(1920, 1080);
    large.SetPatience(0.001);
    const auto draw = [&](float x) {
        rig->SetPosition({x, 0, 30});
        Clock::Advance(0.03);
        FieldView::Draw(large);
        return large.PixelAt(960, 540);
    };
    draw(3000);
    const auto isGround = [&](const Color& color) { return color != camera->Background; };
    const Color first = draw(300);
    EXPECT_FALSE(isGround(first));
    for (int i = 0; i < 30000 && !isGround(draw(300)); ++i) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    const Color soft = draw(300);
    for (int i = 0; i < 5; ++i) draw(300);
    EXPECT_NE(soft, draw(300));
    for (float x = 300; x < 330; x += 0.5f) {
        EXPECT_TRUE(isGround(draw(x))) << x;
        std::this_thread::sleep_for(std::chrono::milliseconds(30)); // as long as the frame, for who paints ahead
    }
}

// All that was seen from far away would be hundreds of pieces in the new size, and take a hundred megabytes.
TEST_F(FieldViewTest, WhoComesNearerPaintsOnlyTheGroundThatHeSees) {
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

TEST_F(FieldViewTest, OnlyWhatTheCameraSeesIsDrawn) {
    FieldView::Draw(painter);
    std::string empty = Pixels();
    auto figure = Stand({30, 0, 30});
    auto animator = figure->Object().AddComponent<Animator>();
    FieldView::Draw(painter);
    std::string standing = Pixels();
    EXPECT_EQ(FieldView::Drawn().Figures, 1);
    EXPECT_NE(standing, empty);
    animator->Play("Attack1", 0.5f);
    FieldView::Draw(painter);
    EXPECT_NE(Pixels(), standing);
    figure->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    animator->Play("Stand", 0);
    FieldView::Draw(painter);
    EXPECT_NE(Pixels(), standing);

    figure->Object().Layer = Layers::Index("Player");
    camera->CullingMask = ~Layers::Mask({"Player"});
    FieldView::Draw(painter);
    EXPECT_EQ(Pixels(), empty);
    camera->CullingMask = ~0u;
    for (Vector3 away : {Vector3(200, 0, 30), Vector3(30, 0, -40), Vector3(30, 100, 30)}) {
        figure->Object().SetPosition(away);
        FieldView::Draw(painter);
        EXPECT_EQ(FieldView::Drawn().Figures, 0) << away.X;
    }
    SceneObject::Destroy(rig);
    App::RunFrame(0);
    FieldView::Draw(painter);
    EXPECT_EQ(painter.PixelAt(5, 5), Color::Black);
}

TEST_F(FieldViewTest, FiguresGrowWithTheirObjectsAndRideTheirMounts) {
    const auto draw = [&] {
        FieldView::Draw(painter);
        return Pixels();
    };
    const Ref<Figure> rider = Stand({30, 0, 30});
    const std::string onFoot = draw();
    const float height = rider->DrawnHeight;
    const Vector3 overTheHead{30, 3.4f, 30};
    const Color ground = PixelOf(overTheHead);
    rider->Object().SetLocalScale(Vector3::One * 1.6f);
    draw();
    EXPECT_NE(PixelOf(overTheHead), ground);
    rider->Object().SetLocalScale(Vector3::One);

    rider->Object().AddComponent<Animator>()->Play("HorseStand", 0);
    const auto mounted = [&](const char* model) {
        const Ref<Figure> mount = SceneObject::Create("mount")->AddComponent<Figure>();
        mount->Object().SetPosition({30, 0, 30});
        mount->Show(Figure::Kind::Mount, model);
        rider->Mount = mount;
        return draw();
    };
    const std::string black = mounted("BlackWar");
    const float highest = rider->DrawnHeight; // names stand over riders, too
    const std::string white = mounted("WhiteSnow");
    EXPECT_NE(black, white);
    EXPECT_GT(highest, rider->DrawnHeight);
    EXPECT_GT(rider->DrawnHeight, height);
    const Ref<Figure> flag = SceneObject::Create("flag")->AddComponent<Figure>();
    flag->Show(Figure::Kind::Mount, "Ride_HorseFlag_L");
    flag->Banner.Size = 1;
    rider->Flag = flag;
    EXPECT_NE(draw(), white);
    // Who doesn't want to see mounts sees neither.
    rider->Mount->Object().SetActive(false);
    EXPECT_EQ(draw(), onFoot);
}

TEST_F(FieldViewTest, WhereItIsDarkLampsShowTheGround) {
    auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 40, 40});
    auto brightness = [&](const Vector3& point) {
        float sum = 0;
        for (float x = -0.4f; x <= 0.4f; x += 0.1f) sum += PixelOf(point + Vector3(x, 0, -x)).G;
        return sum;
    };
    const Vector3 lit{30, 0, 30}, dark{35, 0, 35};
    FieldView::Draw(painter);
    const float before = brightness(lit), beside = brightness(dark);
    auto sun = SceneObject::Create("sun")->AddComponent<Light>();
    sun->Shape = Light::Kind::Sun;
    sun->Tint = {0.3f, 0.3f, 0.3f, 1};
    FieldView::Draw(painter);
    EXPECT_NEAR(brightness(lit), before * 0.3f, before * 0.02f);
    auto lamp = SceneObject::Create("lamp")->AddComponent<Light>();
    lamp->Range = 5;
    lamp->Object().SetPosition(lit);
    FieldView::Draw(painter);
    EXPECT_NEAR(brightness(lit), before, before * 0.02f);
    EXPECT_NEAR(brightness(dark), beside * 0.3f, beside * 0.02f);
    lamp->SetEnabled(false);
    FieldView::Draw(painter);
    EXPECT_NEAR(brightness(lit), before * 0.3f, before * 0.02f);
}

TEST_F(FieldViewTest, WhatIsFarAwayLiesInTheFog) {
    const Vector3 near{24, 0, 24}, far{38, 0, 38};
    const auto redness = [&](const Vector3& point) {
        const Color color = PixelOf(point);
        return color.R - color.G;
    };
    FieldView::Draw(painter);
    const float before = redness(near);
    auto fog = SceneObject::Create("fog")->AddComponent<Fog>();
    fog->Tint = Color::Red;
    fog->Start = 38;
    fog->End = 50;
    FieldView::Draw(painter);
    EXPECT_EQ(redness(near), before);
    EXPECT_GT(redness(far), 0.3f);
    fog->Object().SetActive(false);
    FieldView::Draw(painter);
    EXPECT_LT(redness(far), 0.1f);
}

// They change the rim of the picture, a shake all of it, and nothing of them stays.
TEST_F(FieldViewTest, CameraActionsChangeWhatIsSeen) {
    VolumeProfile& profile = *camera->Object().AddComponent<PostProcessing>()->Profile;
    for (int i = 0; i < 60; ++i)
        Stand({20.f + static_cast<float>(i % 10) * 2, 0, 22.f + static_cast<float>(i / 10) * 3});
    const auto differences = [&](const std::string& other) {
        const std::string now = Pixels();
        std::pair<int, int> changed{}; // in the middle, and all
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const size_t at = static_cast<size_t>(y * painter.BytesPerRow() + x * 4);
                if (now.compare(at, 3, other, at, 3) == 0) continue;
                ++changed.second;
                changed.first += std::abs(x - width / 2) < 20 && std::abs(y - height / 2) < 20;
            }
        return changed;
    };
    for (int frame = 0; frame < 2; ++frame) FieldView::Draw(painter); // so many don't appear at once
    const std::string clear = Pixels();
    for (const auto& [name, value] : {std::pair{"SideBlur", "amount"}, {"ChromaticAberration", "intensity"}}) {
        VolumeEffect& effect = *profile.Find(name);
        effect.IsActive = true;
        effect.Set(value, 1);
        effect.Set("radius", 0.6f);
        FieldView::Draw(painter);
        const auto [middle, all] = differences(clear);
        EXPECT_LT(middle, 200) << name;
        EXPECT_GT(all, width * height / 20) << name;
        effect.IsActive = false;
        FieldView::Draw(painter);
        EXPECT_TRUE(Pixels() == clear) << name;
    }

    profile.Find("MotionBlur")->IsActive = true;
    FieldView::Draw(painter); // nothing came before
    EXPECT_EQ(differences(clear).second, 0);
    rig->SetPosition({30.5f, 0, 30});
    FieldView::Draw(painter);
    const std::string blurred = Pixels();
    profile.Find("MotionBlur")->IsActive = false;
    FieldView::Draw(painter);
    EXPECT_GT(differences(blurred).first, 200);
}

TEST_F(FieldViewTest, WhoComesIntoSightIsSeenAsHeHasTurnedMeanwhile) {
    const Vector3 inSight{30, 0, 30}, beside{18.7f, 0, 41.3f};
    const auto figure = Stand(beside);
    FieldView::Draw(painter);
    EXPECT_EQ(FieldView::Drawn().Figures, 1); // so near that he is painted already
    figure->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    FieldView::Draw(painter);
    figure->Object().SetPosition(inSight);
    FieldView::Draw(painter);
    const std::string seen = Pixels();
    SceneObject::Destroy(&figure->Object());
    Stand(inSight)->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    App::RunFrame(0);
    FieldView::Draw(painter);
    EXPECT_EQ(FieldView::Drawn().Figures, 1);
    EXPECT_TRUE(Pixels() == seen);
}

TEST_F(FieldViewTest, HousesBecomeTransparentInFrontOfTheSubject) {
    auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 40, 40});
    map->SetTile(19, 19, Tile::Named("Earth House"));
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

TEST_F(FieldViewTest, NamePlatesStandInTheWorld) {
    auto figure = Stand({30, 0, 30});
    Ref<SceneObject> plate = SceneObject::Create("plate", &figure->Object());
    auto canvas = plate->AddComponent<Canvas>();
    canvas->RenderMode = Canvas::Mode::World;
    plate->SetLocalPosition({0, 2, 0});
    plate->SetLocalScale({0.01f, 0.01f, 0.01f});
    Ref<SceneObject> picture = SceneObject::Create("picture", plate);
    picture->AddComponent<Image>();
    picture->Rectangle()->SetSize({100, 40});
    const std::pair<Vector3, float> moments[]{
        {{30, 0, 30}, 20}, {{34, 0, 31}, 20}, {{34, 0, 31}, 25}, {{28, 1, 27}, 25}}; // the camera zooms, too
    for (const auto& [place, view] : moments) {
        figure->Object().SetPosition(place);
        camera->FieldOfView = view;
        Vector2 seen = camera->WorldToScreen(place + Vector3(0, 2, 0)).XY();
        EXPECT_TRUE(Pointer::TopUnder(seen) == picture);
        EXPECT_TRUE(Pointer::TopUnder(seen + Vector2{40, 0}) == nullptr);
    }
    // A name steps aside while camera and figure rest.
    const Vector2 seen = camera->WorldToScreen(plate->Position()).XY();
    picture->Rectangle()->SetAnchoredPosition({200, 0});
    EXPECT_TRUE(Pointer::TopUnder(seen) == nullptr);
}

// Strange cameras of scenes and tools: none may fail or hang.
TEST_F(FieldViewTest, EveryDirectionCanBeDrawn) {
    const auto terrace = SceneObject::Create("terrace")->AddComponent<Terrain>(); // the ground isn't level everywhere
    terrace->Size = {30, 30};
    terrace->Object().SetPosition({35, 5, 35});
    Stand({30, 0, 30})->Label = "one";
    for (float pitch : {-90.f, -30.f, 0.f, 5.f, 20.f, 90.f})
        for (float view : {1.f, 60.f, 179.f})
            for (bool flat : {false, true}) {
                camera->Object().SetLocalRotation(Quaternion::Euler(pitch, 33, 10));
                camera->FieldOfView = view;
                camera->IsOrthographic = flat;
                FieldView::Draw(painter);
                App::RunFrame(0.1);
            }
    EXPECT_TRUE(Logged.Empty()) << Logged[0].Text;
}

// While nothing moves there is nothing to draw; when something does, the rest of the picture stays right.
TEST_F(FieldViewTest, OnlyChangesAreDrawn) {
    auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 40, 40});
    map->SetTile(17, 19, Tile::Named("Earth Pine"));
    auto walker = Stand({30, 0, 30});
    auto sun = SceneObject::Create("sun")->AddComponent<Light>();
    sun->Shape = Light::Kind::Sun;
    camera->Object().AddComponent<PostProcessing>();
    const auto ripple = SceneObject::Create("ripple")->AddComponent<Ripple>();
    ripple->Object().SetPosition({30, 0, 30});
    ripple->Reach = 2;
    ripple->Width = 1;
    ripple->Strength = 0.6f;
    ripple->SetEnabled(false);
    const std::pair<const char*, std::function<void()>> changes[]{
        {"start", [] {}},
        {"step",
         [&] {
             walker->Object().SetPosition({31, 0, 30});
         }},
        {"camera",
         [&] {
             rig->SetPosition({30.4f, 0, 31});
         }},
        {"tile", [&] { map->SetTile(21, 20, Tile::Named("Water")); }},
        {"night",
         [&] {
             sun->Tint = {0.5f, 0.5f, 0.6f, 1};
         }},
        {"blur", [&] { camera->GetComponent<PostProcessing>()->Profile->Find("DepthOfField")->IsActive = true; }},
        {"step behind the blur",
         [&] {
             walker->Object().SetPosition({29, 0, 30});
         }},
        {"less blur",
         [&] { camera->GetComponent<PostProcessing>()->Profile->Find("DepthOfField")->Set("focalLength", 20); }},
        {"hardly any",
         [&] { camera->GetComponent<PostProcessing>()->Profile->Find("DepthOfField")->Set("focalLength", 1); }},
        {"clear view",
         [&] { camera->GetComponent<PostProcessing>()->Profile->Find("DepthOfField")->IsActive = false; }},
        {"wave", [&] { ripple->SetEnabled(true); }},
        {"step behind the wave",
         [&] {
             walker->Object().SetPosition({30, 0, 30.5f});
         }},
        {"no wave", [&] { ripple->SetEnabled(false); }},
        {"bulge",
         [&] { camera->GetComponent<PostProcessing>()->Profile->Find("LensDistortion")->Set("intensity", 0.5f); }},
        {"shine",
         [&] {
             VolumeProfile& profile = *camera->GetComponent<PostProcessing>()->Profile;
             profile.Find("LensDistortion")->Set("intensity", 0);
             profile.Find("Bloom")->Set("intensity", 1.5f);
             profile.Find("Bloom")->Set("threshold", 0.2f);
         }},
        {"no shine", [&] { camera->GetComponent<PostProcessing>()->Profile->Find("Bloom")->Set("intensity", 0); }},
        {"bare ground", [&] { map->ShowPart(Tilemap::Details, false); }},
        {"no trees", [&] { map->ShowPart(Tilemap::Things, false); }},
        {"no ground", [&] { map->ShowPart(Tilemap::Ground, false); }},
    };
    std::string last;
    for (const auto& [what, change] : changes) {
        change();
        FieldView::Draw(painter);
        const std::string pixels = Pixels();
        EXPECT_TRUE(pixels != last) << what;
        const uint64_t version = painter.Version();
        FieldView::Draw(painter);
        EXPECT_EQ(painter.Version(), version) << what;
        Painter anew(width, height);
        FieldView::Draw(anew);
        EXPECT_TRUE(std::memcmp(anew.Pixels(), pixels.data(), pixels.size()) == 0) << what;
        last = pixels;
    }
}

// A blur that comes or goes finds the field drawn.
TEST(PictureBehindTest, WhatWasSeenIsNotDrawnAgain) {
    Painter painter(200, 100);
    PictureBehind behind;
    int drawn = 0;
    const auto draw = [&](bool isNeeded) {
        Painter& field = behind.For(painter, isNeeded);
        field.Begin();
        field.Clear(Color::Black);
        field.DrawPixels(7, true, [&](const PixelArea& area) {
            ++drawn;
            for (int y = area.Top; y < area.Bottom; ++y)
                std::fill(area.Row(y) + area.Left, area.Row(y) + area.Right, ~0u);
        });
        EXPECT_EQ(field.PixelAt(150, 50), Color::White);
        return std::exchange(drawn, 0);
    };
    EXPECT_GT(draw(false), 0);
    EXPECT_EQ(draw(true), 0);
    painter.Clear(Color::Black); // what the effect makes of it
    EXPECT_EQ(painter.PixelAt(150, 50), Color::Black);
    EXPECT_EQ(draw(false), 0);
}

// What belongs to a place in the field stays there while a lens bends the picture.
TEST_F(FieldViewTest, NamesFollowTheBentPicture) {
    const auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 40, 40});
    map->SetTile(23, 17, Tile::Named("Water"));
    const Vector3 seen = camera->WorldToScreen({23.5f * 1.5f, 0, 17.5f * 1.5f});
    VolumeEffect& lens = *camera->Object().AddComponent<PostProcessing>()->Profile->Find("LensDistortion");
    for (const float bulge : {0.7f, -0.6f, 0.f}) { // straight again for the next test
        lens.Set("intensity", bulge);
        FieldView::Draw(painter);
        const Vector2 at = ScreenEffects::SeenAt({seen.X, height - seen.Y});
        const Color color = painter.PixelAt(static_cast<int>(at.X), static_cast<int>(at.Y));
        EXPECT_GT(color.B, color.R + 0.2f) << bulge;
    }
}

// What is painted of the ground is kept; only where a map has changed, come or gone is it painted anew.
TEST_F(FieldViewTest, PartsOfTheGroundComeAndGo) {
    const auto part = [](int left, const char* look) {
        const Ref<SceneObject> object = SceneObject::Create("part");
        object->SetPosition({static_cast<float>(left) * 1.5f, 0, 0});
        const auto map = object->AddComponent<Tilemap>();
        map->IsSeen = true;
        map->SetBounds({0, 0, 20, 60});
        for (int x = 0; x < 20; ++x)
            for (int y = 0; y < 60; ++y) map->SetTile(x, y, Tile::Named(look));
        return map;
    };
    const Ref<Tilemap> left = part(0, "Stone"), right = part(20, "Earth");
    const std::pair<const char*, std::function<void()>> changes[] = {
        {"hidden", [&] { right->Object().SetActive(false); }},
        {"shown", [&] { right->Object().SetActive(true); }},
        {"a tile at the border", [&] { left->SetTile(19, 19, Tile::Named("Water")); }},
        {"moved",
         [&] {
             right->Object().SetPosition({31.5f, 0, 0});
         }},
        {"gone", [&] { SceneObject::Destroy(&right->Object()), App::RunFrame(0); }}};
    FieldView::Draw(painter);
    for (const auto& [what, change] : changes) {
        const std::string before = Pixels();
        change();
        FieldView::Draw(painter);
        const std::string kept = Pixels();
        EXPECT_TRUE(kept != before) << what;
        const Color background = std::exchange(camera->Background, Color::Red); // with which all is painted anew
        FieldView::Draw(painter);
        camera->Background = background;
        FieldView::Draw(painter);
        EXPECT_TRUE(Pixels() == kept) << what;
    }
}

// The wind moves flags, reeds and water by the time of the game; who pauses it sees a picture that stays.
TEST_F(FieldViewTest, WindRestsWithTheGame) {
    for (const char* look : {"Stone Banner", "Grass Reeds", "Water", "Grass"}) {
        const auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
        map->IsSeen = true;
        map->SetBounds({0, 0, 60, 60});
        for (int x = 0; x < 60; ++x)
            for (int y = 0; y < 60; ++y) map->SetTile(x, y, Tile::Named(look));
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
