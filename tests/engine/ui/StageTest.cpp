// The interface as a whole: its parts can be touched where they are drawn, and it's only drawn when something has
// changed.
#include "InterfaceTest.h"

#include "engine/draw/Painter.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"

// `Screen` is the canvas here, as in all tests of the interface; `::Screen` is what a stage draws on.
class StageTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        TheStage =
            std::make_unique<Stage>(::Screen::Options{.Width = 960, .Height = 540, .Title = "", .Window = false});
        App::RunFrame(0.01);
    }
    void TearDown() override {
        TheStage.reset();
        InterfaceTest::TearDown();
    }
    // The pixel of the window at a point of the interface. It is two units wide, and for the window y counts downward.
    static Vector2 PixelOf(float x, float y) { return {x / 2, 540 - y / 2}; }
    // The colour at a point of the interface.
    Color At(float x, float y) {
        const Vector2 pixel = PixelOf(x, y);
        return TheStage->TheScreen.Canvas().PixelAt(static_cast<int>(pixel.X), static_cast<int>(pixel.Y));
    }
    static Ref<Image> Colored(const Ref<SceneObject>& box, const Color& color) {
        Ref<Image> image = box->GetComponent<Image>();
        image->SetColor(color);
        return image;
    }
    Ref<InputField> MakeField() {
        auto field = Make<InputField>("field", {100, 100, 400, 60});
        field->Label = RectTransform::Create("text", &field->Object())->Object().AddComponent<Text>();
        field->Label->Rectangle().Stretch();
        return field;
    }
    std::unique_ptr<Stage> TheStage;
};

TEST_F(StageTest, DrawsWhereThingsAreTouched) {
    Ref<SceneObject> red = Box("red", {100, 100, 200, 100}), green = Box("green", {250, 150, 200, 100});
    Colored(red, Color::Red);
    Colored(green, {0, 1, 0, 1});
    App::RunFrame(0.01);
    EXPECT_EQ(At(110, 110), Color::Red);
    EXPECT_EQ(At(260, 160), (Color{0, 1, 0, 1}));
    EXPECT_EQ(At(110, 210), Color::Black);
}

TEST_F(StageTest, WhatIsTurnedIsDrawnWhereItIsTouched) {
    const Ref<SceneObject> red = Box("red", {100, 100, 200, 100});
    Colored(red, Color::Red);
    red->SetLocalRotation(Quaternion::Euler(0, 0, 90));
    EXPECT_EQ(Pointer::TopUnder({45, 140}), red); // a point in pixels, each of which is two units wide
    App::RunFrame(0.01);
    EXPECT_EQ(At(90, 280), Color::Red);
    EXPECT_EQ(At(110, 110), Color::Black);
}

TEST_F(StageTest, MasksAndGroupsChangeWhatIsInThem) {
    const Ref<SceneObject> red = Box("red", {100, 100, 200, 100});
    Colored(red, Color::Red);
    Colored(Box("inner", {0, 0, 1000, 20}, red), Color::Blue);
    red->AddComponent<Mask>();
    red->AddComponent<CanvasGroup>()->SetAlpha(0.5f);
    App::RunFrame(0.01);
    EXPECT_NEAR(At(110, 110).B, 0.5, 0.02);
    EXPECT_EQ(At(500, 110), Color::Black);
}

TEST_F(StageTest, APictureThatHoldsStillIsntDrawnAgain) {
    const Ref<Image> box = Colored(Box("box", {100, 100, 200, 100}), Color::Red);
    App::RunFrame(0.01);
    App::RunFrame(0.01);
    TheStage->TheScreen.Canvas().Clear(Color::White);
    App::RunFrame(0.01);
    EXPECT_EQ(At(800, 800), Color::White);
    box->SetAlpha(0);
    App::RunFrame(0.01);
    EXPECT_EQ(At(800, 800), Color::Black) << "any change is";
}

// A late frame has no time to draw the world. It must still show it, with what is new in the interface.
TEST_F(StageTest, ALateFrameShowsTheWorldOfTheLastOne) {
    int times = 0;
    TheStage->OnDrawWorld.Add([&](Painter& painter) {
        ++times;
        painter.FillBox({0, 0, 960, 540}, times == 1 ? Color::Green : Color::Blue);
    });
    TheStage->Patience = 0.006;
    App::RunFrame(0.01);
    EXPECT_EQ(At(800, 800), Color::Green);
    Colored(Box("box", {100, 100, 200, 100}), Color::Red);
    const int token = App::OnInput.Add([] { Clock::Advance(0.02); }); // as if the game had taken so long
    App::RunFrame(0.01);
    EXPECT_EQ(times, 1);
    EXPECT_EQ(At(800, 800), Color::Green);
    EXPECT_EQ(At(150, 150), Color::Red);
    App::RunFrame(0.01);
    EXPECT_EQ(times, 2) << "it doesn't stand still, however slow the frames are";
    EXPECT_EQ(At(800, 800), Color::Blue);
    Camera::SetMain(SceneObject::Create("camera")->AddComponent<Camera>());
    App::RunFrame(0.01);
    EXPECT_EQ(times, 3) << "nobody sees the place that the camera has left";
    App::OnInput.Remove(token);
}

TEST_F(StageTest, TheMousePressesWhatIsBelowIt) {
    auto button = Make<Button>("button", {1000, 100, 200, 100});
    int clicks = 0;
    button->OnClick.Add([&] { ++clicks; });
    ::Screen& screen = TheStage->TheScreen;
    for (const InputKind kind : {InputKind::PointerDown, InputKind::PointerUp})
        screen.Put({.Kind = kind, .Position = PixelOf(1100, 150)});
    App::RunFrames(2);
    EXPECT_EQ(clicks, 1);
}

TEST_F(StageTest, WhoTouchesAFieldTypesIntoIt) {
    auto field = MakeField();
    ::Screen& screen = TheStage->TheScreen;
    for (const InputKind kind : {InputKind::PointerDown, InputKind::PointerUp})
        screen.Put({.Kind = kind, .Position = PixelOf(300, 130), .Finger = 0});
    screen.Put({.Kind = InputKind::Text, .Text = "안녕"});
    App::RunFrames(3);
    EXPECT_EQ(field->GetText(), "안녕");
}

TEST_F(StageTest, TextGoesToTheClipboardAndComesBack) {
    auto field = MakeField();
    field->SetText("안녕");
    field->Focus();
    field->SelectAll();
    ::Screen& screen = TheStage->TheScreen;
    screen.Put({.Kind = InputKind::KeyDown, .Key = KeyCode::X, .Control = true});
    App::RunFrame(0.01);
    EXPECT_EQ(screen.Clipboard(), "안녕");
    EXPECT_EQ(field->GetText(), "");
    screen.Put({.Kind = InputKind::KeyDown, .Key = KeyCode::V, .Control = true});
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "안녕");
}

TEST_F(StageTest, FollowsItsWindow) {
    ::Screen& screen = TheStage->TheScreen;
    screen.SetSize(1920, 1080);
    App::RunFrame(0.01);
    EXPECT_FLOAT_EQ(Screen->ScaleFactor(), 1);
    screen.Put({.Kind = InputKind::Quit});
    App::RunFrame(0.01);
    EXPECT_TRUE(App::IsQuitting());
}
