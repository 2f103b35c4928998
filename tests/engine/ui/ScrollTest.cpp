// Scrolling lists and pages: what moves them, where they stop, and how a list shows that it goes on.
#include "InterfaceTest.h"

#include "engine/ui/Mask.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/WholeRows.h"

// These tests build a list 400 units high or a row of pages, move it by drags, wheel, scrollbar or
// code, and check where it stops. A list's content hangs from the upper edge, so the Y of its
// anchored position tells how far it has been scrolled: 0 at the start and the content's height
// less 400 at the end. The relative position runs the other way, from 1 at the start to 0 at the
// end. Events, fades and resting places follow in the frames after a move, so frames are run
// before these are compared.
class ScrollTest : public InterfaceTest {
protected:
    static constexpr float Between = 10; // units between two rows

    // A list that is 400 units high, with content of any height.
    Ref<ScrollView> List(float contentHeight) {
        auto view = Make<ScrollView>("list", {100, 100, 300, 400});
        view->Horizontal = false;
        // The list is its own window on the content, so its 400 units are what is in view.
        view->Viewport = view->Object().Rectangle();
        view->Content = RectTransform::Create("content", &view->Object());
        // Anchored along the upper edge with the pivot there too, the content has a Y of 0 at its
        // start, and a change of its height grows it downwards.
        view->Content->SetAnchors({0, 1}, {1, 1});
        view->Content->SetPivot({0.5f, 1});
        view->Content->SetSizeOverAnchors({0, contentHeight});
        return view;
    }
    // A list of rows of that height.
    Ref<ScrollView> ListOfRows(int count, float height) {
        const float pitch = height + Between;
        // The last row has no gap behind it: 20 rows of 100 units make 20 * 110 - 10 = 2190.
        const Ref<ScrollView> view = List(static_cast<float>(count) * pitch - Between);
        for (int i = 0; i < count; ++i) {
            const Ref<RectTransform> row = RectTransform::Create("row", &view->Content->Object());
            row->SetAnchor({0, 1});
            row->SetPivot({0, 1});
            row->SetMeasuredSize({300, height});
            row->SetAnchoredPosition({0, -pitch * static_cast<float>(i)});
        }
        return view;
    }
};

TEST_F(ScrollTest, PositionsFollowFromPlaceAndSize) {
    Ref<ScrollView> view = List(1400);
    std::vector<float> told;
    view->OnChanged.Add([&](Vector2 position) { told.push_back(position.Y); });
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1);
    // The content can move by 1400 - 400 = 1000 units, and three quarters of that are 750.
    view->SetVerticalPosition(0.25f);
    // (1 - position) x (height of the content - height of the view)
    EXPECT_FLOAT_EQ(view->Content->AnchoredPosition().Y, 750);
    // A longer content leaves the place alone and changes the position: 750 of 2000 units is 0.625
    // instead of 0.25.
    view->Content->SetHeight(2400);
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1 - 750 / 2000.f);
    // Changes are told in the frames and not by the calls. Two changes before the first frame give
    // one event with the last position, and the quiet frames after it give none.
    EXPECT_TRUE(told.empty());
    App::RunFrames(3);
    EXPECT_EQ(told, (std::vector<float>{1 - 750 / 2000.f}));
}

// After a flick the list moves on for a while, reports its position in each frame, and comes to rest.
TEST_F(ScrollTest, DraggingARowScrollsAndIsNoTap) {
    Ref<ScrollView> view = List(2400);
    std::vector<float> told;
    view->OnChanged.Add([&](Vector2 position) { told.push_back(position.Y); });
    auto button = Make<Toggle>("row", {0, 0, 300, 60}, &view->Content->Object());
    button->Object().Rectangle()->SetAnchor({0, 1});
    button->Object().Rectangle()->SetAnchoredPosition({0, -200});
    App::RunFrames(2);
    // The first frames may have told the starting position, which must not count below.
    told.clear();
    Drag({200, 330}, {200, 480});
    // The drag began on the toggle, but once the list takes it over, the release no longer
    // switches the toggle.
    EXPECT_FALSE(button->IsOn());
    float released = view->Content->AnchoredPosition().Y;
    // The list may lag behind the 150 units of the finger, as part of the way passes before the
    // press counts as a drag.
    EXPECT_GT(released, 100);
    EXPECT_GT(view->Velocity().Y, 0);
    App::RunFrames(300);
    EXPECT_GT(view->Content->AnchoredPosition().Y, released);
    // Exactly zero: the speed has to end at some point and not just grow smaller.
    EXPECT_EQ(view->Velocity(), Vector2());
    EXPECT_GT(told.size(), 10u);
}

// A quick thumb slips by a millimetre, which is more pixels the finer the screen is.
TEST_F(ScrollTest, ATapOnARowMaySlip) {
    const Ref<ScrollView> view = List(2400);
    const auto row = Make<Toggle>("row", {0, 0, 300, 300}, &view->Content->Object());
    row->Object().Rectangle()->SetAnchor({0, 1});
    row->Object().Rectangle()->SetAnchoredPosition({0, -200});
    for (const Vector2 screen : {Vector2{1280, 720}, Vector2{2400, 1080}, Vector2{1440, 3200}}) {
        SCOPED_TRACE(screen.X);
        Input::SetScreenSize(screen);
        App::RunFrames(2);
        // Taken anew for each screen, since the canvas scales with it and the row lies elsewhere.
        const Vector2 from = MiddleOf(row->Object());
        // The shorter side is the measure, whichever way the screen is held. With 720 pixels a
        // slip of 9.4 is still a tap and 21.6 is a drag. With 1440 these are 18.7 and 43.2.
        const float part = std::min(screen.X, screen.Y);
        for (const bool slips : {true, false}) {
            // Switched off again before each drag, so that a toggle that is on afterwards was
            // tapped by this one.
            row->SetSilently(false);
            Drag(from, from + Vector2{0, part * (slips ? 0.013f : 0.03f)});
            EXPECT_EQ(row->IsOn(), slips);
        }
        // The longer drag set the list moving. It has to come to rest before the next screen is
        // measured.
        App::RunFrames(120);
    }
}

TEST_F(ScrollTest, ASweepThatBeginsOnAGaugeMovesTheList) {
    const Ref<ScrollView> view = List(2400);
    const Ref<Slider> gauge = Make<Slider>("gauge", {0, -300, 300, 60}, &view->Content->Object());
    gauge->Object().Rectangle()->SetAnchor({0, 1});
    // A slider that can be used would take the drag for itself. Switched off, it has to leave it
    // to the list.
    gauge->SetInteractable(false);
    App::RunFrames(2);
    const Vector2 from = MiddleOf(gauge->Object());
    Drag(from, from + Vector2{0, 150});
    EXPECT_GT(view->Content->AnchoredPosition().Y, 100);
}

// The further the list is pulled past its end, the less it follows.
TEST_F(ScrollTest, SpringsBackFromBeyondItsEnd) {
    Ref<ScrollView> view = List(2400);
    App::RunFrames(2);
    Input::Press({200, 480});
    // The pointer goes 300 units down while the list is already at its start, and the content may
    // follow by less than 200 of them.
    Input::Move({200, 180});
    App::RunFrames(3);
    EXPECT_LT(view->Content->AnchoredPosition().Y, -50);
    EXPECT_GT(view->Content->AnchoredPosition().Y, -200);
    Input::Release();
    // While the pointer holds it, the content stays beyond its end. The way back begins with the
    // release.
    App::RunFrames(120);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 0.5);
}

TEST_F(ScrollTest, TheWheelAndTheBarMoveIt) {
    Ref<ScrollView> view = List(2400);
    App::RunFrames(2);
    // The second point is where the pointer stands, which has to be over the list. Two steps of
    // the wheel move it by 120 units.
    Input::Scroll({0, -2}, {200, 300});
    App::RunFrame(0.01);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 120, 0.5);

    view->VerticalBar = Make<Scrollbar>("bar", {420, 100, 20, 400});
    // Upwards, so that the bar's value equals the list's position: 1 at the top and 0 at the
    // bottom.
    view->VerticalBar->Direction = Towards::Up;
    view->VerticalBar->Handle = RectTransform::Create("handle", &view->VerticalBar->Object());
    view->SetVerticalPosition(0.5f);
    App::RunFrames(2);
    EXPECT_FLOAT_EQ(view->VerticalBar->Value(), 0.5f);
    const Ref<RectTransform> handle = view->VerticalBar->Handle;
    // The handle's length lies in its anchors: 400 of 2400 units are a sixth of the bar.
    EXPECT_NEAR(handle->AnchorMax().Y - handle->AnchorMin().Y, 400 / 2400.f, 0.001) << "as much as is in view";
    // The link works both ways: before, the bar followed the list, and now the list goes to its
    // end at 2400 - 400.
    view->VerticalBar->SetValue(0);
    App::RunFrame(0.01);
    EXPECT_FLOAT_EQ(view->Content->AnchoredPosition().Y, 2000);
}

TEST_F(ScrollTest, ListsShowThatTheyGoOn) {
    struct {
        float Row;
        float LeftOut, Faded; // units cut off at the view's end, and units that fade there
    } const cases[]{
        {.Row = 100, .LeftOut = 0, .Faded = 48}, // 70 units of the last row fit, and 48 is the longest fade
        {.Row = 38, .LeftOut = 0, .Faded = 16},  // 16 units fit
        // 10 units fit: too little of a row to be shown. Its marks are hidden, too, which reach into the gap above it.
        {.Row = 120, .LeftOut = 10 + 0.75f * Between, .Faded = 0},
    };
    for (const auto& [length, leftOut, faded] : cases) {
        // Twenty rows are longer than the view in each case, the shortest being 20 * 48 - 10 = 950
        // units.
        const Ref<ScrollView> view = ListOfRows(20, length);
        const Ref<Mask> mask = view->Object().AddComponent<Mask>();
        const Ref<WholeRows> rows = view->Object().AddComponent<WholeRows>();
        const Ref<SceneObject> edge = &RectTransform::Create("fade", &view->Object())->Object();
        rows->FarFade = edge->AddComponent<Image>();
        App::RunFrames(3);
        // For rows of 120 units, three with their gaps take 390 of the 400. The remaining 10 and
        // three quarters of the gap above are cut off, 17.5 in all.
        EXPECT_FLOAT_EQ(mask->Inset().Bottom, leftOut) << length;
        EXPECT_EQ(edge->ActiveSelf(), faded > 0) << length;
        if (faded > 0) {
            EXPECT_FLOAT_EQ(edge->Rectangle()->Height(), faded) << length;
        }
        // At the end nothing follows, so neither a cut nor a fade may remain from the position
        // before.
        view->SetVerticalPosition(0);
        App::RunFrames(3);
        EXPECT_EQ(mask->Inset().Bottom, 0) << "the last row is whole at the end";
        EXPECT_FALSE(edge->ActiveSelf());
    }
}

TEST_F(ScrollTest, ListsRestOnWholeRows) {
    const Ref<ScrollView> view = ListOfRows(10, 100);
    const Ref<Mask> mask = view->Object().AddComponent<Mask>();
    const Ref<WholeRows> rows = view->Object().AddComponent<WholeRows>();
    RectTransform& last = *view->Content->Object().Child(9)->Rectangle();
    App::RunFrames(3);
    constexpr float Second = 100 + Between;
    // Rows follow each other every 110 units, and the list settles on the nearest start of one: 40
    // is nearer to 0, and 80 is nearer to 110. The second move starts from 0 again, where the
    // first one came to rest.
    for (const auto& [moved, rests] : {std::pair{40.f, 0.f}, {80.f, Second}}) {
        view->MoveBy({0, moved});
        App::RunFrames(3);
        EXPECT_NEAR(view->Content->AnchoredPosition().Y, rests, 0.5);
    }
    // The result tells whether the list had to move, so the same call gives false once the row is
    // in view.
    EXPECT_TRUE(rows->Reveal(last));
    App::RunFrames(3);
    EXPECT_FALSE(rows->Reveal(last));
    // The content is 1090 units long, so the list ends at 690, which is no multiple of 110.
    // Resting on the start of a row, at 660, would cut the last one off.
    EXPECT_EQ(mask->Inset().Bottom, 0) << "the last row is whole at the end";
}

TEST_F(ScrollTest, ShortContentStaysAtItsStart) {
    Ref<ScrollView> view = List(100);
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1);
    // There is nothing to scroll, so the content may give way during the drag but has to come
    // back.
    Drag({200, 300}, {200, 450});
    App::RunFrames(120);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 0.5);
    view->SetVerticalPosition(1);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 1e-3);
}

TEST_F(ScrollTest, PagesComeToRestWhole) {
    auto pages = Make<PageScroller>("pages", {100, 100, 400, 100});
    pages->Content = RectTransform::Create("content", &pages->Object());
    for (int i = 0; i < 3; ++i) Box("page", {0, 0, 10, 10}, &pages->Content->Object());
    // One string for the three events, so that their order is compared too.
    std::string told;
    pages->OnChangeStarted.Add([&] { told += "start "; });
    pages->OnPageChanged.Add([&](int page) { told += "page" + std::to_string(page) + " "; });
    pages->OnChangeEnded.Add([&](int page) { told += "end" + std::to_string(page) + " "; });
    const auto leftOfSecondPage = [&] { return pages->Content->Object().Child(1)->Rectangle()->WorldCorners()[0].X; };
    App::RunFrame(0.01);
    // The pages were made 10 units wide, but they are laid out by the width of the scroller: 100 +
    // 400.
    EXPECT_NEAR(leftOfSecondPage(), 500, 0.01) << "beside the first one";
    pages->NextPage();
    // The page counts as changed at once, while the movement to it takes the frames that follow.
    EXPECT_EQ(pages->CurrentPage(), 1);
    App::RunFrames(30);
    EXPECT_EQ(told, "start page1 end1 ");
    EXPECT_NEAR(leftOfSecondPage(), 100, 0.01) << "in its place";
    told.clear();
    // 300 of the 400 units. The 20 steps make it a slow pull, not one jump.
    Drag({450, 150}, {150, 150}, 20); // over most of a page, so the next one comes
    App::RunFrames(30);
    EXPECT_EQ(told, "start page2 end2 ");
    pages->NextPage();
    EXPECT_EQ(pages->CurrentPage(), 2) << "it is the last one";
    told.clear();
    Drag({150, 150}, {180, 150}, 20); // too short for that: the same page comes back
    App::RunFrames(30);
    // The movement is told from start to end, but without a change of page, as it is still the
    // same one.
    EXPECT_EQ(told, "start end2 ");
    // With this set, the page after the last is the first.
    pages->Wraps = true;
    pages->NextPage();
    EXPECT_EQ(pages->CurrentPage(), 0);
    pages->SetPage(2);
    // The current page vanishes while two others remain, so the number has to fall from 2 to 1.
    // One frame is enough for that page to stand in its place.
    pages->Content->Object().Child(2)->SetActive(false);
    App::RunFrame(0.01);
    EXPECT_EQ(pages->CurrentPage(), 1) << "the last page that is left";
    EXPECT_NEAR(leftOfSecondPage(), 100, 0.01);
}
