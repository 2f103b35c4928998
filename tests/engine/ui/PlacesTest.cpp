// Where rectangles, columns and grids put what belongs to them.
#include "InterfaceTest.h"

#include "engine/ui/GridLayout.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/SizeFitter.h"
#include "engine/ui/Text.h"
#include "engine/ui/VerticalLayout.h"

// These tests place rectangles under the canvas and compare their corners on the screen, where the
// origin is at the lower left and Y grows upwards. The first ones deal with anchors, offsets,
// pivots and changes of parent, which take effect at once. The later ones add layouts, which move
// and size their children when a frame runs or RebuildNow is called. Until then the old sizes
// stand, so a test has to trigger the layout before it measures. Expected values are worked out
// from paddings, gaps and shares.
class PlacesTest : public InterfaceTest {};

TEST_F(PlacesTest, RectanglesFollowTheirParents) {
    Ref<SceneObject> outer = Box("outer", {100, 50, 400, 200});
    struct Case {
        const char* Name;
        // The anchors are fractions of the parent, and Anchored is the way from the anchors to the
        // pivot. Along the lower side the anchors span 400, so a size of -20 gives a width of 380.
        // The pivot stands at 200 + 5 from the parent's left, and half the width less is 15, which
        // is 115 on the screen.
        Vector2 AnchorMin, AnchorMax, Pivot, Anchored, Size; // the latter beyond what the anchors span
        Rect Expected;                                       // on the screen
    };
    constexpr Vector2 Middle{0.5f, 0.5f}, LowerLeft{0, 0}, LowerRight{1, 0}, UpperLeft{0, 1}, UpperRight{1, 1};
    // In the corner the pivot comes to (500 - 10, 250 - 20) = (490, 230). As it is the upper right
    // corner, the lower left one is at (390, 190). The last case has its pivot at its lower edge
    // and so stands above its parent, from 250 to 300.
    const Case cases[]{{.Name = "in the middle",
                        .AnchorMin = Middle,
                        .AnchorMax = Middle,
                        .Pivot = Middle,
                        .Size = {100, 40},
                        .Expected = {250, 130, 100, 40}},
                       {.Name = "in a corner",
                        .AnchorMin = UpperRight,
                        .AnchorMax = UpperRight,
                        .Pivot = UpperRight,
                        .Anchored = {-10, -20},
                        .Size = {100, 40},
                        .Expected = {390, 190, 100, 40}},
                       {.Name = "all of it",
                        .AnchorMin = LowerLeft,
                        .AnchorMax = UpperRight,
                        .Pivot = Middle,
                        .Expected = {100, 50, 400, 200}},
                       {.Name = "along the lower side",
                        .AnchorMin = LowerLeft,
                        .AnchorMax = LowerRight,
                        .Pivot = {0.5f, 0},
                        .Anchored = {5, 10},
                        .Size = {-20, 30},
                        .Expected = {115, 60, 380, 30}},
                       {.Name = "over the left half",
                        .AnchorMin = UpperLeft,
                        .AnchorMax = {0.5f, 1},
                        .Pivot = LowerLeft,
                        .Size = {0, 50},
                        .Expected = {100, 250, 200, 50}}};
    for (const Case& c : cases) {
        SCOPED_TRACE(c.Name);
        Ref<RectTransform> inner = RectTransform::Create("inner", outer);
        // Anchors and pivot come first, because the position and the size that follow are measured
        // against them.
        inner->SetAnchors(c.AnchorMin, c.AnchorMax);
        inner->SetPivot(c.Pivot);
        inner->SetAnchoredPosition(c.Anchored);
        inner->SetSizeOverAnchors(c.Size);
        auto corners = inner->WorldCorners();
        // Corner 0 is the lower left, 1 the upper left and 2 the upper right.
        EXPECT_NEAR(corners[0].X, c.Expected.X, 0.01);
        EXPECT_NEAR(corners[0].Y, c.Expected.Y, 0.01);
        EXPECT_NEAR(corners[2].X, c.Expected.X + c.Expected.Width, 0.01);
        EXPECT_NEAR(corners[2].Y, c.Expected.Y + c.Expected.Height, 0.01);
        // The same place, set by the offsets of the corners.
        Vector2 low = inner->OffsetMin(), high = inner->OffsetMax();
        // Moving one corner changes both the size and the anchored position, since the pivot sits
        // at a fraction of the size. In the middle case the width goes from 100 to 93 and the
        // pivot moves by 3.5. Setting the corner back must undo both and leave the opposite corner
        // alone.
        inner->SetOffsetMin({low.X + 7, low.Y - 3});
        inner->SetOffsetMin(low);
        EXPECT_LT(Vector2::Distance(inner->AnchoredPosition(), c.Anchored), 1e-3f);
        EXPECT_EQ(inner->OffsetMax(), high);
        // And by the local position, which sets the anchored one.
        Vector3 place = inner->Object().LocalPosition();
        inner->Object().SetLocalPosition(place + Vector3(3, 4));
        EXPECT_LT(Vector2::Distance(inner->AnchoredPosition(), c.Anchored + Vector2{3, 4}), 1e-3f);
        // Changing the pivot in place moves nothing.
        Vector3 corner = inner->WorldCorners()[0];
        // The anchored position has to make up for the new pivot. For 100 by 40 units with a pivot
        // in the middle, it changes by (-25, 10).
        inner->SetPivotInPlace({0.25f, 0.75f});
        EXPECT_LT(Vector3::Distance(inner->WorldCorners()[0], corner), 1e-3f);
    }
}

// A window's background covers the whole layer and hangs over, however small the window is.
TEST_F(PlacesTest, ChangingParentsKeepsPlaceAndSize) {
    Ref<SceneObject> window = Box("window", {600, 300, 500, 400});
    Ref<RectTransform> background = RectTransform::Create("MainBG", window);
    background->Stretch();
    // By default a new parent leaves the rectangle where it is on the screen, here over the
    // window, though its anchors now refer to the whole canvas.
    background->Object().SetParent(&Screen->Object());
    EXPECT_LT(Vector3::Distance(background->WorldCorners()[0], {600, 300}), 0.01f);
    EXPECT_LT(Vector3::Distance(background->WorldCorners()[2], {1100, 700}), 0.01f);
    // The offsets now count from the corners of the canvas, so the upper right comes to (1920 +
    // 500, 1080 + 500). Back in the small window these corners must not move.
    background->SetOffsetMax({500, 500});
    background->SetOffsetMin({-500, -500});
    background->Object().SetParent(window);
    EXPECT_LT(Vector3::Distance(background->WorldCorners()[0], {-500, -500}), 0.01f);
    EXPECT_LT(Vector3::Distance(background->WorldCorners()[2], {2420, 1580}), 0.01f);
}

TEST_F(PlacesTest, AChildCanTakeItsDistancesToANewParent) {
    Ref<SceneObject> window = Box("window", {600, 300, 500, 400}), other = Box("other", {0, 0, 100, 100});
    Ref<RectTransform> moved = RectTransform::Create("moved", window);
    moved->SetAnchoredPosition({12, 34});
    // Keep::Local keeps the numbers instead of the place, so the rectangle moves along to the new
    // parent.
    moved->Object().SetParent(other, Keep::Local);
    EXPECT_EQ(moved->AnchoredPosition(), (Vector2{12, 34}));
}

TEST_F(PlacesTest, CanvasesFitTheScreen) {
    Input::SetScreenSize({1600, 600});
    Canvas::ForceUpdate(); // at first only the width counts
    // The canvas is designed for 1920 by 1080. By width alone the scale is 0.833, which leaves 600
    // / 0.833 = 720 units of height.
    EXPECT_NEAR(Screen->ScaleFactor(), 1600.f / 1920, 1e-5);
    EXPECT_NEAR(Screen->Size().Y, 720, 0.01);
    EXPECT_NEAR(Screen->Object().LocalScale().X, Screen->ScaleFactor(), 1e-6);
    constexpr double Height = 0.4, Width = 1 - Height; // how much each counts
    Screen->SetMatch(static_cast<float>(Height));
    Canvas::ForceUpdate();
    // The two ratios are blended as powers, not as a plain average: 0.833 to the power of 0.6
    // times 0.556 to the power of 0.4 is about 0.709, so the canvas is about 847 units high.
    const double scale = std::pow(1600.0 / 1920, Width) * std::pow(600.0 / 1080, Height);
    EXPECT_NEAR(Screen->ScaleFactor(), scale, 1e-5);
    EXPECT_NEAR(Screen->Size().Y, 600 / scale, 0.01);
}

// A column of three labels, which is as high as they need.
class ColumnTest : public PlacesTest {
protected:
    static constexpr float AtSides = 10, AtEnds = 5, Between = 4;

    void SetUp() override {
        PlacesTest::SetUp();
        column = Box("column", {0, 0, 300, 600});
        layout = column->AddComponent<VerticalLayout>();
        layout->SetPadding({.Left = AtSides, .Top = AtEnds, .Right = AtSides, .Bottom = AtEnds});
        layout->SetSpacing(Between);
        layout->SetControlsSize(true, true);
        layout->SetExpands(true, false);
        // The width stays at 300, while the height of 600 given above is replaced by what the
        // labels need.
        column->AddComponent<SizeFitter>()->SetFit(SizeFitter::Fit::None, SizeFitter::Fit::Preferred);
        for (const char* text : {"one", "two and a half", "three"}) {
            lines.push_back(RectTransform::Create(text, column)->Object().AddComponent<Text>());
            lines.back()->SetText(text);
        }
        // The first layout happens in this frame. The height of a line is read from a label
        // afterwards, so that the expected sums hold for whatever font is in use.
        App::RunFrame(0.1);
        line = lines[0]->PreferredHeight();
    }
    // There is one gap less than there are lines: three lines need 10 + 3 * line + 8. The count
    // has to be at least 1.
    float HeightOf(float count) const { return 2 * AtEnds + count * line + (count - 1) * Between; }

    Ref<SceneObject> column;
    Ref<VerticalLayout> layout;
    std::vector<Ref<Text>> lines;
    float line = 0; // height of one
};

TEST_F(ColumnTest, ItsLinesStandBelowEachOther) {
    // Had the labels measured nothing, the sums below could still agree with each other.
    EXPECT_GT(line, 10);
    EXPECT_NEAR(column->Rectangle()->Height(), HeightOf(3), 0.01);
    EXPECT_NEAR(lines[1]->Rectangle().Width(), 300 - 2 * AtSides, 0.01);
    // Counted downwards from the upper edge: the padding, two lines with their gaps and half a
    // line. The position is negative because the labels hang from that edge and Y grows upwards.
    const float middleOfThird = AtEnds + 2 * (line + Between) + line / 2;
    EXPECT_NEAR(lines[2]->Rectangle().AnchoredPosition().Y, -middleOfThird, 0.01);
}

TEST_F(ColumnTest, ALongerTextGetsItsRoomWithTheNextLayout) {
    lines[0]->SetText("a text that is much too long for a single line of this narrow column of labels");
    // Setting the text alone moves nothing, so the column keeps the height of three lines until it
    // is rebuilt.
    EXPECT_NEAR(column->Rectangle()->Height(), HeightOf(3), 0.01);
    column->Rectangle()->RebuildNow();
    // If the first label takes just two lines, the column already measures 4 * line + 18.
    EXPECT_GT(column->Rectangle()->Height(), 4 * line);
}

TEST_F(ColumnTest, AHiddenLineLeavesNoGap) {
    lines[0]->Object().SetActive(false);
    App::RunFrame(0.1);
    // The gap goes with the line: two lines and one gap are left.
    EXPECT_NEAR(column->Rectangle()->Height(), HeightOf(2), 0.01);
}

TEST_F(ColumnTest, SwitchedOffItLeavesItsLinesWhereTheyAreSet) {
    layout->SetEnabled(false);
    // With the layout on, the next frame would put this line back into the column.
    lines[1]->Rectangle().SetAnchoredPosition({1, 2});
    App::RunFrame(0.1);
    EXPECT_EQ(lines[1]->Rectangle().AnchoredPosition(), (Vector2{1, 2}));
}

TEST_F(PlacesTest, GridsPlaceTheirCells) {
    Ref<SceneObject> grid = Box("grid", {0, 0, 330, 200});
    auto cells = grid->AddComponent<GridLayout>();
    cells->SetCellSize({100, 50});
    cells->SetSpacing({10, 10});
    // The size of 10 by 10 is replaced by that of the cells.
    for (int i = 0; i < 5; ++i) Box("cell", {0, 0, 10, 10}, grid);
    grid->Child(0)->AddComponent<LayoutElement>()->SetIgnoresLayout(true); // the next one takes its place
    App::RunFrame(0.1);
    // Three cells and two gaps take 320 of the 330 units, so a row holds three. Child 0 is skipped
    // and child 4 becomes the fourth cell, the first of the second row, with its top at 200 - 50 -
    // 10 = 140. Child 3 is the third cell and starts at 2 * 110 = 220.
    EXPECT_LT(Vector3::Distance(grid->Child(4)->Rectangle()->WorldCorners()[1], {0, 140}), 0.01f);
    EXPECT_LT(Vector3::Distance(grid->Child(3)->Rectangle()->WorldCorners()[1], {220, 200}), 0.01f);
}

TEST_F(PlacesTest, RowsShareTheRoom) {
    Ref<SceneObject> row = Box("row", {0, 0, 600, 100});
    auto layout = row->AddComponent<HorizontalLayout>();
    layout->SetControlsSize(true, false);
    const struct {
        float Width, Share; // the width that it needs, and its share of the rest
    } parts[]{{100, 0}, {200, 1}, {100, 3}};
    for (const auto& [width, share] : parts) {
        auto element = Box("part", {0, 0, 10, 50}, row)->AddComponent<LayoutElement>();
        // The -1 leaves the height without a wish, and the layout doesn't control heights here
        // anyway.
        element->SetPreferred({width, -1});
        element->SetFlexible({share, -1});
    }
    row->Rectangle()->RebuildNow();
    // The parts need 400 of 600 units. The other 200 are split 0 : 1 : 3, which adds nothing, 50
    // and 150. The last part then starts at 100 + 250.
    EXPECT_NEAR(row->Child(0)->Rectangle()->Width(), 100, 0.01);
    EXPECT_NEAR(row->Child(1)->Rectangle()->Width(), 250, 0.01);
    EXPECT_NEAR(row->Child(2)->Rectangle()->Width(), 250, 0.01);
    EXPECT_NEAR(row->Child(2)->Rectangle()->WorldCorners()[0].X, 350, 0.01);
}
