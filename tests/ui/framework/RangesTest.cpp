// The sliders that choose a range between two ends.
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "ui/framework/widgets/DualHandleSlider.h"
#include "ui/framework/widgets/RangeSlider.h"

using RangesTest = WidgetFixture;

TEST_F(RangesTest, StepsAreChosenBetweenTwoHandles) {
    auto range = Make<DualHandleSlider>("anchor=center size=700,20");
    // At least 1, so that the range keeps a length even if the game's maximum is 0.
    const int most = std::max(game->MAX_REINFORCEMENT(), 1);
    range->SetValue(99, -3); // the two ends may come in either order
    EXPECT_EQ(range->CurMinValue(), 0);
    EXPECT_EQ(range->CurMaxValue(), most);
    EXPECT_EQ(range->_Text_MaxValue->GetText(), std::to_string(most));
    range->SetValue(2, 1);
    range->SetValue(5, 4); // both ends are above the old ones
    EXPECT_EQ(range->CurMinValue(), 4);
    EXPECT_EQ(range->_Text_MinValue->GetText(), "4");
    // 4 + 9 lies above the upper end of 5, so 5 becomes the lower end.
    range->ClickMinValue(9);            // so many steps up
    EXPECT_EQ(range->CurMinValue(), 5); // the lower end has passed the upper one, so they have changed places
}

// A range between 0 and 100.
class RangeSliderTest : public WidgetFixture {
protected:
    // Only the upper limit is set here. At() counts on limits of 0 and 100 when it turns values
    // into places.
    void SetUp() override {
        WidgetFixture::SetUp();
        range = Make<RangeSlider>("anchor=center size=1000,20");
        range->SetMaxValue(100);
    }
    // Sets both ends whatever was chosen before. The lower end comes last, when the upper one
    // already stands at its new place.
    void Choose(float from, float to) {
        range->SetMin(0); // otherwise the upper end couldn't go below the old lower one
        range->SetMax(to);
        range->SetMin(from);
    }
    // Goes by way of the point halfway, with a frame after each step, so the slider sees a
    // movement and not a jump. With equal ends it is a mere press.
    void Drag(float from, float to) {
        Input::Press(At(from));
        App::RunFrames(1);
        Input::Move(At((from + to) / 2));
        App::RunFrames(1);
        Input::Move(At(to));
        App::RunFrames(1);
        Input::Release();
        App::RunFrames(2);
    }

    // The slider is 1000 wide for 100 values, so 0.3 is 3 units of its width.
    static constexpr float APixelOrTwo = 0.3f; // as a value of the range
    Ref<RangeSlider> range;

private:
    // The first two corners make up the edge at 0 and the last two the edge at 100. Halving their
    // sums gives points at half the height, and a value of 25 lies a quarter of the way between
    // them.
    Vector2 At(float value) const { // the value's place on the screen
        const auto corners = range->Object().Rectangle()->WorldCorners();
        return Vector2::Lerp((corners[0] + corners[1]).XY() / 2, (corners[2] + corners[3]).XY() / 2, value / 100);
    }
};

TEST_F(RangeSliderTest, IsDraggedByItsEndsItsMiddleAndItsTrack) {
    struct Ends {
        float From, To;
    };
    struct Case {
        const char* What;
        Ends Before, Drag, After;
    };
    // All numbers are values of the range. Dragging the middle from 40 to 55 moves both ends by
    // 15, so 20 and 60 become 35 and 75. Dragging it from 40 to 99 would move them by 59, but the
    // upper end stops at 100 after 40, and the lower one stops with it at 60, so the length is
    // kept.
    static constexpr Case cases[] = {
        {"the upper end", {20, 60}, {60, 80}, {20, 80}},
        {"the upper end stops at the lower one", {40, 60}, {60, 10}, {40, 40}},
        {"the lower end", {20, 60}, {20, 5}, {5, 60}},
        {"the upper end is only pressed, beside its middle", {20, 60}, {61, 61}, {20, 60}},
        {"the lower end is only pressed, beside its middle", {20, 60}, {21, 21}, {21, 60}},
        {"the middle", {20, 60}, {40, 55}, {35, 75}},
        {"the middle, past the end", {20, 60}, {40, 99}, {60, 100}},
        {"the track above", {20, 60}, {90, 90}, {20, 90}},
        {"the track below", {20, 60}, {10, 10}, {10, 60}},
    };
    // All cases use the same slider, so each must set its own ends first.
    for (const Case& one : cases) {
        SCOPED_TRACE(one.What);
        Choose(one.Before.From, one.Before.To);
        Drag(one.Drag.From, one.Drag.To);
        EXPECT_NEAR(range->CurMinValue(), one.After.From, APixelOrTwo);
        EXPECT_NEAR(range->CurMaxValue(), one.After.To, APixelOrTwo);
    }
}

TEST_F(RangeSliderTest, TellsWhatIsChosenAndStaysWithinItsLimits) {
    // -1 lies outside the range, so a listener that wasn't called would be noticed.
    float toldMin = -1, toldMax = -1;
    range->onMinValueChanged.Add([&](float value) { toldMin = value; });
    range->onMaxValueChanged.Add([&](float value) { toldMax = value; });
    Choose(20, 60);
    Drag(10, 10);
    EXPECT_NEAR(toldMin, 10, APixelOrTwo);
    // 10 and 60 both lie above the new limit, so both ends come down to 5, and the listeners hear
    // of it.
    range->SetMaxValue(5);
    EXPECT_EQ(range->CurMinValue(), 5) << "all that was chosen lay above";
    EXPECT_EQ(toldMax, 5);
    // The lower limit is now above the upper one of 5. The share of the range must still come out
    // as a plain 0.
    range->SetMinValue(9);
    EXPECT_EQ(range->NomalizedCurMaxValue(), 0) << "a range without a length has no parts";
}
