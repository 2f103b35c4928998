// Templates that are made ahead in small parts, so that the loading screen keeps moving.
#include "InterfaceTest.h"
#include "engine/Clock.h"
#include "engine/template/Templates.h"

using TemplatesAheadTest = InterfaceTest;

// An object and all below it: their names, whether they are hidden, and how many components they have.
static std::string TreeOf(const SceneObject& object) {
    std::string tree =
        fmt::format("{}{} {}(", object.Name(), object.ActiveSelf() ? "" : " hidden", object.Components().Count());
    for (int i = 0; i < object.ChildCount(); ++i) tree += TreeOf(*object.Child(i));
    return tree + ")";
}

TEST_F(TemplatesAheadTest, ALargeOneIsMadeOverSeveralFrames) {
    Input::SetScreenSize({1920, 1080});
    Templates::ReadFolder("content/layout");
    const Ref<SceneObject> whole = Templates::MakeAsleep("BaseScreenUI");
    Templates::OnBind = [](const auto&...) { Clock::Advance(0.02); }; // each button takes 0.02 s
    int frames = 1;
    while (!Templates::MakeAhead("BaseScreenUI")) ++frames;
    Templates::OnBind = nullptr;
    EXPECT_GT(frames, 5);
    const Ref<SceneObject> made = SceneObject::FindAny("Made ahead")->Child(0);
    EXPECT_EQ(TreeOf(*made), TreeOf(*whole));
    const Ref<SceneObject> place = Box("Place", {0, 0, 400, 400});
    place->SetActive(false);
    EXPECT_EQ(Templates::Make("BaseScreenUI", place), made);
    EXPECT_EQ(made->Parent(), place);
    App::RunFrames(1);
    EXPECT_FALSE(SceneObject::FindAny("Made ahead"));
}
