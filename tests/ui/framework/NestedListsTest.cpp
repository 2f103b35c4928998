// A list that scrolls sideways inside a list that scrolls up and down. A drag moves only one of them.
#include "InterfaceTest.h"
#include "ui/framework/widgets/UIMultiScrollRectClass.h"

using NestedListsTest = InterfaceTest;

TEST_F(NestedListsTest, EachDragMovesTheListOfItsDirection) {
    Input::SetScreenSize({1920, 1080});
    const auto outer = Make<ScrollView>("Outer", {0, 0, 400, 400});
    outer->Horizontal = false;
    outer->Content = Box("Content", {0, 0, 400, 900}, &outer->Object())->GetComponent<RectTransform>();
    const auto inner = Make<UIMultiScrollRectClass>("Inner", {0, 0, 400, 900}, &outer->Content->Object());
    inner->Vertical = false;
    inner->Content = Box("Row", {0, 0, 2000, 900}, &inner->Object())->GetComponent<RectTransform>();
    const auto across = [&] { return inner->Content->AnchoredPosition().X; };
    const auto down = [&] { return outer->Content->AnchoredPosition().Y; };
    App::RunFrames(2);
    float acrossBefore = across(), downBefore = down();
    Drag({200, 100}, {200, 260}, 8); // downwards
    EXPECT_EQ(across(), acrossBefore);
    EXPECT_NE(down(), downBefore);
    App::RunFrames(200); // until it rests
    acrossBefore = across();
    downBefore = down();
    Drag({300, 100}, {100, 100}, 8); // to the left
    EXPECT_NE(across(), acrossBefore);
    EXPECT_EQ(down(), downBefore);
}
