// Swipes over a bar of slots.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/Image.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/RectTransform.h"
#include "ui/framework/widgets/SwipeBar.h"

// Sends slow swipes over a bar with two pages of slots and checks who reacts: the page scroller to
// swipes sideways, the slot under the finger to swipes up or down. TestSlot notes the last switch
// it was given, and the fixture builds the bar, its pages and the scroller around it.
// SwipeFromThirdSlot then plays a whole swipe from press to release.
class TestSlot : public AutoUseSlot {
public:
    enum class Switched { Never, On, Off };
    Switched Last = Switched::Never;
    void AutoOn() override { Last = Switched::On; }
    void AutoOff() override { Last = Switched::Off; }
    TestSlot() : AutoUseSlot(Steps::None) {}
};
COMPONENT(TestSlot, AutoUseSlot, FIELDS(), ACTIONS())

// Two pages of four slots each.
class SwipeBarTest : public WidgetFixture {
protected:
    void SetUp() override {
        WidgetFixture::SetUp();
        Templates::SetLayout("Test", "box\n  EventSystem_DragEnd anchor=center size=800,100 name=Bar\n");
        const auto bar = Templates::Make("Test", canvas)->GetComponentInChildren<EventSystem_DragEnd>();
        content = RectTransform::Create("Content", &bar->Object());
        for (int page = 0; page < 2; ++page) {
            const auto shown = RectTransform::Create("Page", &content->Object());
            for (int i = 0; i < 4; ++i) {
                const auto slot = RectTransform::Create("Slot", &shown->Object());
                // The four slots sit at -300, -100, 100 and 300 from the page's middle, so the
                // third is the one 100 to the right, where the swipes begin.
                slot->SetAnchoredPosition({-300.f + i * 200, 0});
                slot->Object().AddComponent<Image>();
                slot->Object().AddComponent<TestSlot>();
            }
        }
        pages = bar->Object().AddComponent<PageScroller>();
        pages->Content = content;
        bar->ScrollSnap = pages;
        App::RunFrames(2);
    }
    // Goes half the way first and then the rest, so the move arrives as a drag in steps. The 60
    // frames after the release let a turning page come to rest before the next swipe starts at the
    // same point.
    static void SwipeFromThirdSlot(Vector2 way) {
        const Vector2 from{960 + 100, 540}; // a little to the right of the screen's middle
        Input::Press(from);
        App::RunFrames(2);
        Input::Move(from + way * 0.5f);
        App::RunFrames(10);
        Input::Move(from + way);
        App::RunFrames(20);
        Input::Release();
        App::RunFrames(60);
    }

    Ref<RectTransform> content;
    Ref<PageScroller> pages;
};

TEST_F(SwipeBarTest, SwipesAcrossTurnPagesAndSwipesUpOrDownSwitchTheirSlot) {
    using enum TestSlot::Switched;
    SwipeFromThirdSlot({-60, 0}); // too short for the scroller, but the bar turns the page
    EXPECT_EQ(pages->CurrentPage(), 1);
    const auto slots = content->Object().Child(1)->GetComponentsInChildren<TestSlot>(); // the slots of the second page
    SwipeFromThirdSlot({0, -60});
    EXPECT_EQ(slots[2]->Last, On);
    // The 10 to the side are far less than the 60 upwards, so this counts as a swipe up and the
    // page stays.
    SwipeFromThirdSlot({10, 60});
    EXPECT_EQ(slots[2]->Last, Off);
    EXPECT_EQ(slots[1]->Last, Never) << "its neighbour";
    SwipeFromThirdSlot({500, 0});
    EXPECT_EQ(pages->CurrentPage(), 0);
}

TEST_F(SwipeBarTest, ASlotInALessonTurnsNoPage) {
    const auto slot = content->Object().Child(0)->GetComponentsInChildren<TestSlot>()[2];
    // With this component on the slot, the sideways swipe that turned the page in the test above
    // does nothing, while up and down still switch the slot.
    slot->Object().AddComponent<EventSystem_DragEnd_Tuto>();
    SwipeFromThirdSlot({-60, 0});
    EXPECT_EQ(pages->CurrentPage(), 0);
    EXPECT_EQ(slot->Last, TestSlot::Switched::Never);
    SwipeFromThirdSlot({0, -60});
    EXPECT_EQ(slot->Last, TestSlot::Switched::On);
    SwipeFromThirdSlot({0, 60});
    EXPECT_EQ(slot->Last, TestSlot::Switched::Off);
}
