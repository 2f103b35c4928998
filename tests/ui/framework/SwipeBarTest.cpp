// Swipes over a bar of slots.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/widgets/SwipeBar.h"

class TestSlot : public AutoUseSlot {
public:
    int Auto = 0;
    void AutoOn() override { Auto = 1; }
    void AutoOff() override { Auto = -1; }
    TestSlot() : AutoUseSlot(Steps::None) {}
};
COMPONENT(TestSlot, AutoUseSlot, FIELDS(), ACTIONS())

using SwipeBarTest = WidgetFixture;

TEST_F(SwipeBarTest, SwipesTurnPagesAndSwitchSlots) {
    Templates::SetLayout("Test", "box\n  EventSystem_DragEnd anchor=center size=800,100 name=Bar\n");
    auto bar = Templates::Make("Test", canvas)->GetComponentInChildren<EventSystem_DragEnd>();
    auto content = RectTransform::Create("Content", &bar->Object());
    for (int page = 0; page < 2; ++page) {
        auto shown = RectTransform::Create("Page", &content->Object());
        for (int i = 0; i < 4; ++i) {
            auto slot = RectTransform::Create("Slot", &shown->Object());
            slot->SetAnchoredPosition({-300.f + i * 200, 0});
            slot->Object().AddComponent<Image>();
            slot->Object().AddComponent<TestSlot>();
        }
    }
    auto pages = bar->Object().AddComponent<PageScroller>();
    pages->Content = content;
    bar->ScrollSnap = pages;
    App::RunFrames(2);
    auto swipe = [](Vector2 way) {
        const Vector2 from{960 + 100, 540}; // the third slot, right of the middle
        Input::Press(from);
        App::RunFrames(2);
        Input::Move(from + way * 0.5f);
        App::RunFrames(10);
        Input::Move(from + way);
        App::RunFrames(20);
        Input::Release();
        App::RunFrames(60);
    };
    swipe({-60, 0}); // too short for the scroller itself
    EXPECT_EQ(pages->CurrentPage(), 1);
    swipe({0, -60});
    auto slots = content->Object().Child(1)->GetComponentsInChildren<TestSlot>(); // of the second page
    EXPECT_EQ(slots[2]->Auto, 1);
    swipe({10, 60});
    EXPECT_EQ(slots[2]->Auto, -1);
    EXPECT_EQ(slots[1]->Auto, 0);
    swipe({500, 0});
    EXPECT_EQ(pages->CurrentPage(), 0);
}
