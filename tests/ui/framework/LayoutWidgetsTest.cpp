// Lists across a list, and templates that are made over several frames.
#include "InterfaceTest.h"
#include "engine/Clock.h"
#include "engine/template/Templates.h"
#include "ui/framework/widgets/UIMultiScrollRectClass.h"

namespace {
class LayoutWidgetsTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Input::SetScreenSize({1920, 1080});
    }
};
} // namespace

// The outer list moves up and down, the inner one sideways, and a drag over both must move just
// the list of its direction.
TEST_F(LayoutWidgetsTest, DragsAcrossAListMoveTheOneAround) {
    const auto outer = Make<ScrollView>("Outer", {0, 0, 400, 400});
    outer->Horizontal = false;
    outer->Content = Box("Content", {0, 0, 400, 900}, &outer->Object())->GetComponent<RectTransform>();
    const auto inner = Make<UIMultiScrollRectClass>("Inner", {0, 0, 400, 900}, &outer->Content->Object());
    inner->Vertical = false;
    // The row is 2000 wide in a list of 400, but as high as the list, so it has room to move
    // sideways alone.
    inner->Content = Box("Row", {0, 0, 2000, 900}, &inner->Object())->GetComponent<RectTransform>();
    const auto places = [&] {
        return std::pair(inner->Content->AnchoredPosition().X, outer->Content->AnchoredPosition().Y);
    };
    App::RunFrames(2);
    const auto before = places();
    Drag({200, 100}, {200, 260}, 8);
    EXPECT_EQ(places().first, before.first);
    EXPECT_NE(places().second, before.second);
    // The outer list may still glide after the first drag. It has to rest before its place is
    // taken, or the last comparison would see that glide.
    App::RunFrames(200);
    const auto between = places();
    Drag({300, 100}, {100, 100}, 8);
    EXPECT_NE(places().first, between.first);
    EXPECT_EQ(places().second, between.second);
}

// So that a loading screen moves meanwhile.
TEST_F(LayoutWidgetsTest, ALargeTemplateIsMadeOverSeveralFrames) {
    // A lambda can't name itself, so it's handed to itself as an argument. A part with two
    // components and one hidden child gives "A 2(B hidden 1())".
    const auto partsOf = [](const auto& partsOf, const SceneObject& object) -> std::string {
        std::string text =
            fmt::format("{}{} {}(", object.Name(), object.ActiveSelf() ? "" : " hidden", object.Components().Count());
        for (int i = 0; i < object.ChildCount(); ++i) text += partsOf(partsOf, *object.Child(i));
        return text + ")";
    };
    Templates::ReadFolder("content/layout");
    const Ref<SceneObject> whole = Templates::MakeAsleep("BaseScreenUI");
    // Each binding moves the clock on by 0.02 seconds, so the work seems slow without a real wait.
    Templates::OnBind = [](const auto&...) { Clock::Advance(0.02); }; // buttons take long
    int frames = 1;
    while (!Templates::MakeAhead("BaseScreenUI")) ++frames;
    // The hook is static and would otherwise act on whatever is made later.
    Templates::OnBind = nullptr;
    // Counting starts at 1 because the call that ends the loop isn't counted in its body. More
    // than 5 thus means at least six calls.
    EXPECT_GT(frames, 5);
    const Ref<SceneObject> made = SceneObject::FindAny("Made ahead")->Child(0);
    EXPECT_EQ(partsOf(partsOf, *made), partsOf(partsOf, *whole));
    const Ref<SceneObject> place = Box("Place", {0, 0, 400, 400});
    place->SetActive(false);
    // Make must hand out the very object that was made ahead, moved to its new parent, instead of
    // building a second one.
    EXPECT_EQ(Templates::Make("BaseScreenUI", place), made);
    EXPECT_EQ(made->Parent(), place);
    App::RunFrames(1);
    EXPECT_FALSE(SceneObject::FindAny("Made ahead"));
}
