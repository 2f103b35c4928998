// Figures in the picture of the field, and the names above them.
#include "art/FieldViewTest.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/world/Animator.h"

using FieldFiguresTest = FieldViewTest;

// The baseline is taken after the Animator is added, so the two later differences can't come from
// merely having that component.
TEST_F(FieldFiguresTest, TheirPosesAndDirectionsAreSeen) {
    const std::string empty = Seen();
    SceneObject& figure = Stand(Middle)->Object();
    Animator& animator = *figure.AddComponent<Animator>();
    const std::string standing = Seen();
    EXPECT_NE(standing, empty);
    animator.PlayFrom("Attack1", 0.5f);
    EXPECT_NE(Seen(), standing);
    // The attack ends before the figure turns. Otherwise the picture would differ from the
    // standing one by its pose alone, and the turn would prove nothing.
    animator.PlayFrom("Stand", 0);
    figure.SetRotation(Quaternion::Euler(0, 90, 0));
    EXPECT_NE(Seen(), standing);
}

TEST_F(FieldFiguresTest, OnlyWhatTheCameraSeesIsDrawn) {
    const std::string empty = Seen();
    SceneObject& figure = Stand(Middle)->Object();
    EXPECT_NE(Seen(), empty);
    EXPECT_EQ(FieldView::Drawn().Figures, 1);
    figure.Layer = Layers::Index("Player");
    // The mask has every bit but that of the figure's layer, so the figure must vanish without
    // leaving one changed pixel.
    camera->CullingMask = ~Layers::Mask({"Player"});
    EXPECT_EQ(Seen(), empty);
    // With the old mask the counts below would be zero wherever the figure stood.
    camera->CullingMask = ~0u;
    // One place is 170 units to the side, one 70 units back along Z and one 100 units up. The
    // count shows that such figures are left out and not just painted outside the picture.
    for (const Vector3 away : {Vector3(200, 0, 30), Vector3(30, 0, -40), Vector3(30, 100, 30)}) {
        figure.SetPosition(away);
        FieldView::Draw(painter);
        EXPECT_EQ(FieldView::Drawn().Figures, 0) << away.X;
    }
}

TEST_F(FieldFiguresTest, WithoutACameraThePictureIsBlack) {
    // The camera hangs below the rig and goes with it, so the pixel is read by its own
    // coordinates: PixelOf() would need the camera.
    SceneObject::Destroy(rig);
    App::RunFrame(0);
    FieldView::Draw(painter);
    EXPECT_EQ(painter.PixelAt(5, 5), Color::Black);
}

TEST_F(FieldFiguresTest, TheyGrowWithTheirObjects) {
    const Ref<Figure> figure = Stand(Middle);
    // At size 1 this point must still show what lies behind the figure; at 1.6 the figure covers
    // it.
    const Vector3 overTheHead{30, 3.4f, 30};
    FieldView::Draw(painter);
    const Color ground = PixelOf(overTheHead);
    figure->Object().SetLocalScale(Vector3::One * 1.6f);
    FieldView::Draw(painter);
    EXPECT_NE(PixelOf(overTheHead), ground);
}

TEST_F(FieldFiguresTest, ThePlayerShowsThroughALargeMonsterInFrontOfHim) {
    // The monster is 0.8 nearer on both X and Z, which puts it between the camera and the player.
    const Ref<Figure> player = Stand(Middle), monster = Stand({29.2f, 0, 29.2f});
    monster->Show(Figure::Kind::Monster, "Wolf_Grey");
    for (const float size : {1.f, 1.7f}) {
        monster->Object().SetLocalScale(Vector3::One * size);
        // The second round would otherwise start with the player as subject, and its two pictures
        // would be equal.
        camera->Subject = nullptr;
        const std::string opaque = Seen();
        camera->Subject = &player->Object();
        // Only the size of 1.7 hides the player. At size 1 naming a subject must change nothing.
        const bool hidesPlayer = size > 1;
        EXPECT_EQ(Seen() != opaque, hidesPlayer) << size;
    }
}

TEST_F(FieldFiguresTest, TheyRideTheirMounts) {
    const Ref<Figure> rider = Stand(Middle);
    const std::string onFoot = Seen();
    // DrawnHeight is read after a Seen() each time, so that it belongs to the picture just drawn.
    const float height = rider->DrawnHeight;
    rider->Object().AddComponent<Animator>()->PlayFrom("HorseStand", 0);
    // Each call makes a new mount, and the earlier one isn't destroyed here. The last comparison
    // therefore expects no trace of either.
    const auto mounted = [&](const char* model) {
        const Ref<Figure> mount = SceneObject::Create("mount")->AddComponent<Figure>();
        mount->Object().SetPosition(Middle);
        mount->Show(Figure::Kind::Mount, model);
        rider->Mount = mount;
        return Seen();
    };
    const std::string black = mounted("BlackWar");
    const float highest = rider->DrawnHeight; // names stand over riders, too
    const std::string white = mounted("WhiteSnow");
    EXPECT_NE(black, white);
    EXPECT_GT(highest, rider->DrawnHeight);
    EXPECT_GT(rider->DrawnHeight, height);
    const Ref<Figure> flag = SceneObject::Create("flag")->AddComponent<Figure>();
    flag->Show(Figure::Kind::Flag, "Ride_HorseFlag_L");
    flag->Banner.Size = 1;
    rider->Flag = flag;
    EXPECT_NE(Seen(), white);
    // Without its mount the figure looks as if it were on foot.
    rider->Mount->Object().SetActive(false);
    // The flag is still set and the animator still plays HorseStand; without an active mount
    // neither may show.
    EXPECT_EQ(Seen(), onFoot);
}

TEST_F(FieldFiguresTest, WhoComesIntoSightIsSeenAsHeHasTurnedMeanwhile) {
    // This is 11.3 away from the middle on X and on Z in opposite directions, so across the view
    // and not along it.
    const Vector3 beside{18.7f, 0, 41.3f};
    const auto figure = Stand(beside);
    FieldView::Draw(painter);
    EXPECT_EQ(FieldView::Drawn().Figures, 1); // so near that he is painted already
    // He turns while out of sight and is drawn once there, so a picture kept from before the turn
    // would show up after the move.
    figure->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    FieldView::Draw(painter);
    figure->Object().SetPosition(Middle);
    const std::string seen = Seen();
    SceneObject::Destroy(&figure->Object());
    // The one to compare with is turned before he is ever drawn, so nothing old can be kept for
    // him.
    Stand(Middle)->Object().SetRotation(Quaternion::Euler(0, 90, 0));
    App::RunFrame(0);
    EXPECT_TRUE(Seen() == seen);
    EXPECT_EQ(FieldView::Drawn().Figures, 1);
}

TEST_F(FieldFiguresTest, NamePlatesStandInTheWorld) {
    auto figure = Stand(Middle);
    Ref<SceneObject> plate = SceneObject::Create("plate", &figure->Object());
    auto canvas = plate->AddComponent<Canvas>();
    canvas->RenderMode = Canvas::Mode::World;
    plate->SetLocalPosition({0, 2, 0});
    // At this scale the picture of 100 by 40 is 1 wide and 0.4 high in the world.
    plate->SetLocalScale({0.01f, 0.01f, 0.01f});
    Ref<SceneObject> picture = SceneObject::Create("picture", plate);
    picture->AddComponent<Image>();
    picture->Rectangle()->SetMeasuredSize({100, 40});
    const std::pair<Vector3, float> moments[]{
        {{30, 0, 30}, 20}, {{34, 0, 31}, 20}, {{34, 0, 31}, 25}, {{28, 1, 27}, 25}}; // the camera zooms, too
    for (const auto& [place, view] : moments) {
        figure->Object().SetPosition(place);
        camera->FieldOfView = view;
        // The plate hangs 2 above the feet, so this is its middle on the screen; 40 pixels further
        // right must already be beside it.
        Vector2 seen = camera->WorldToScreen(place + Vector3(0, 2, 0)).XY();
        EXPECT_TRUE(Pointer::TopUnder(seen) == picture);
        EXPECT_TRUE(Pointer::TopUnder(seen + Vector2{40, 0}) == nullptr);
    }
    // A name steps aside while camera and figure rest.
    const Vector2 seen = camera->WorldToScreen(plate->Position()).XY();
    // 200 units are 2 in the world, well beyond half the width of 0.5, so nothing may be left at
    // the old point.
    picture->Rectangle()->SetAnchoredPosition({200, 0});
    EXPECT_TRUE(Pointer::TopUnder(seen) == nullptr);
}
