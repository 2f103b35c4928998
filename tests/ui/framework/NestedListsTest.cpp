// A list across a list: each moves its own way.
#include "InterfaceTest.h"
#include "ui/framework/widgets/UIMultiScrollRectClass.h"

using NestedListsTest = InterfaceTest;

TEST_F(NestedListsTest, DragsAcrossAListMoveTheOneAround) {
    Input::SetScreenSize({1920, 1080});
    const auto outer = Make<ScrollView>("Outer", {0, 0, 400, 400});
    outer->Horizontal = false;
    outer->Content = Box("Content", {0, 0, 400, 900}, &outer->Object())->GetComponent<RectTransform>();
    const auto inner = Make<UIMultiScrollRectClass>("Inner", {0, 0, 400, 900}, &outer->Content->Object());
    inner->Vertical = false;
    inner->Content = Box("Row", {0, 0, 2000, 900}, &inner->Object())->GetComponent<RectTransform>();
    const auto places = [&] {
        return std::pair(inner->Content->AnchoredPosition().X, outer->Content->AnchoredPosition().Y);
    };
    App::RunFrames(2);
    const auto before = places();
    Drag({200, 100}, {200, 260}, 8);
    EXPECT_EQ(places().first, before.first);
    EXPECT_NE(places().second, before.second);
    App::RunFrames(200);
    const auto between = places();
    Drag({300, 100}, {100, 100}, 8);
    EXPECT_NE(places().first, between.first);
    EXPECT_EQ(places().second, between.second);
}
