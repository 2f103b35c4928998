// Whom a touch reaches, and whom a key.
#include "InterfaceTest.h"

#include "engine/draw/ArtPen.h"
#include "engine/draw/SpriteArt.h"
#include "engine/ui/ActionBinding.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DrawOver.h"
#include "engine/ui/Mask.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"

namespace {
// Writes down what reaches it.
class Listener : public Component,
                 public PointerDownHandler,
                 public PointerUpHandler,
                 public PointerClickHandler,
                 public BeginDragHandler,
                 public DragHandler,
                 public EndDragHandler,
                 public DropHandler {
public:
    // One list shared by the listeners, so that it also shows the order of events between objects.
    // Being static, it outlives a test and has to be emptied before the next.
    static std::vector<std::string> Told;
    void Tell(const char* what) { Told.push_back(Object().Name() + " " + what); }
    void OnPointerDown(PointerData&) override { Tell("down"); }
    void OnPointerUp(PointerData&) override { Tell("up"); }
    void OnPointerClick(PointerData&) override { Tell("click"); }
    void OnBeginDrag(PointerData&) override { Tell("begin"); }
    void OnDrag(PointerData&) override { Tell("drag"); }
    void OnEndDrag(PointerData&) override { Tell("end"); }
    void OnDrop(PointerData&) override { Tell("drop"); }
    // This asks Input instead of waiting for an event, so a listener that wasn't touched notes the
    // release as well. Its place in the list shows that steps run after the handlers of the same
    // frame.
    void Step() override {
        if (Input::WentButtonUp(PointerButton::Left)) Tell("sees the release");
    }
};
std::vector<std::string> Listener::Told;

class Row : public Component {
public:
    int Pressed = 0;
    void ClickListItem(int which) { Pressed = which; }
};
} // namespace

// BindAction finds ClickListItem by its name, so the name in this list and the string in the tests
// have to match.
COMPONENT(Row, Component, FIELDS(Pressed), ACTIONS(ClickListItem))

class PointerTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Listener::Told.clear();
    }
    // Reading empties the list. A second call tells just what has happened since the first.
    std::vector<std::string> Told() { return std::exchange(Listener::Told, {}); }
    // The names come topmost first, in the order in which the hits are reported.
    std::vector<std::string> NamesAt(Vector2 point) {
        std::vector<std::string> names;
        for (const PointerHit& hit : Pointer::HitsUnder(point)) names.push_back(hit.Object->Name());
        return names;
    }
    using Lines = std::vector<std::string>;
};

TEST_F(PointerTest, WhereAPictureIsClearThePressGoesToWhatIsBehindIt) {
    // The pen counts Y downwards from the top, so this box is the upper left quarter. On a square
    // of 200 units at (100, 100) it covers X from 100 to 200 and Y from 200 to 300.
    SpriteArt::Add("OnlyItsUpperLeft", Picture::FromArt({100, 100}, [](ArtPen& pen, Vector2 size) {
                       pen.Box(0, 0, size.X / 2, size.Y / 2).Fill(Color::White);
                   }));
    Box("behind", {100, 100, 200, 200});
    const Ref<Image> front = Box("front", {100, 100, 200, 200})->GetComponent<Image>();
    front->SetSpriteName("OnlyItsUpperLeft");
    // Places less opaque than this let the touch through to what lies behind.
    front->TouchAlpha = 0.5f;
    const auto topAt = [](float x, float y) { return Pointer::TopUnder({x, y})->Name(); };
    // The first two points lie at opposite corners of the filled quarter. The points in the loop
    // lie just across its inner edges and in two of the clear corners.
    EXPECT_EQ(topAt(101, 299), "front");
    EXPECT_EQ(topAt(195, 205), "front");
    for (const Vector2 clear : {Vector2(205, 205), Vector2(195, 195), Vector2(299, 299), Vector2(299, 101)})
        EXPECT_EQ(topAt(clear.X, clear.Y), "behind") << clear.X << ", " << clear.Y;
}

TEST_F(PointerTest, TheTopmostElementIsHit) {
    const Ref<SceneObject> low = Box("low", {0, 0, 200, 200}), high = Box("high", {100, 0, 200, 200});
    Box("inner", {0, 0, 50, 50}, low);
    // Children lie over their parent, and later siblings over earlier ones.
    EXPECT_EQ(NamesAt({20, 20}), (Lines{"inner", "low"}));
    EXPECT_EQ(NamesAt({150, 20}), (Lines{"high", "low"}));
    // The last sibling is drawn on top, so the order of the hits turns around as well.
    low->SetAsLastSibling();
    EXPECT_EQ(NamesAt({150, 20}), (Lines{"low", "high"}));
}

TEST_F(PointerTest, ACanvasOfItsOwnOrderComesInFront) {
    // Made first, this box would lie under "low". The sorting order of its own canvas is what
    // brings it to the front.
    const Ref<SceneObject> high = Box("high", {100, 0, 200, 200});
    Box("low", {0, 0, 200, 200});
    const auto layer = high->AddComponent<Canvas>();
    layer->SetOverridesSorting(true);
    layer->SetSortingOrder(5);
    EXPECT_EQ(NamesAt({150, 20}), (Lines{"high", "low"}));
    EXPECT_EQ(Pointer::HitsUnder({150, 20})[0].On->Object().Name(), "high") << "the hit tells its layer";
    EXPECT_EQ(Pointer::HitsUnder({150, 20})[1].On->Object().Name(), "Canvas");
}

TEST_F(PointerTest, ACanvasCanLieBetweenACoverAndWhatLiesOverThat) {
    // Without help the order from the bottom is lit, cover, question. DrawOver has to lift "lit"
    // above the cover while it stays below the question.
    const Ref<SceneObject> lit = Box("lit", {100, 0, 200, 200}), cover = Box("cover", {0, 0, 400, 400});
    const Ref<SceneObject> question = Box("question", {200, 0, 100, 100});
    EXPECT_TRUE(DrawOver(lit->AddComponent<Canvas>(), cover));
    EXPECT_EQ(NamesAt({150, 50}), (Lines{"lit", "cover"}));
    EXPECT_EQ(NamesAt({250, 50}), (Lines{"question", "lit", "cover"}));
    // Before this move "lit" began at x = 100 and the point (50, 50) hit the cover alone.
    lit->Rectangle()->SetAnchoredPosition({0, 0});
    EXPECT_EQ(NamesAt({50, 50}), (Lines{"lit", "cover"})) << "it moves as ever";
    cover->SetActive(false);
    // Being lifted over a cover must not depend on that cover being active.
    EXPECT_EQ(NamesAt({50, 50}), Lines{"lit"});
    cover->SetActive(true);
    EXPECT_FALSE(DrawOver(question->AddComponent<Canvas>(), cover)) << "it lies over the cover anyway";
    // "lit" ends at x = 200 since its move, so it is missing here. The refused call leaves the
    // question where it was, above the cover.
    EXPECT_EQ(NamesAt({250, 50}), (Lines{"question", "cover"}));
}

TEST_F(PointerTest, UnseenCoversTakeTouchesUnlessTheyLetThemThrough) {
    const Ref<SceneObject> low = Box("low", {0, 0, 200, 200}), cover = Box("cover", {0, 0, 1920, 1080});
    // A colour without opacity hides the picture but doesn't stop it from taking touches.
    // TakesTouches decides that.
    cover->GetComponent<Image>()->SetColor(Color::Clear);
    EXPECT_EQ(NamesAt({20, 20}), (Lines{"cover", "low"}));
    cover->GetComponent<Image>()->TakesTouches = false;
    EXPECT_EQ(NamesAt({20, 20}), Lines{"low"});
    low->AddComponent<CanvasGroup>()->SetTakesTouches(false);
    EXPECT_EQ(NamesAt({20, 20}), Lines{});
    EXPECT_FALSE(Pointer::IsOverInterface(Input::Mouse));
}

TEST_F(PointerTest, WhatIsCutOffOrHiddenIsNotHit) {
    const Ref<SceneObject> window = Box("window", {0, 0, 200, 200});
    Box("inner", {0, 0, 500, 500}, window);
    window->AddComponent<Mask>();
    EXPECT_EQ(NamesAt({20, 20}), (Lines{"inner", "window"}));
    // The point lies within the 500 units of "inner" but above the 200 of the window, whose mask
    // cuts touches off along with the picture.
    EXPECT_EQ(NamesAt({20, 300}), Lines{});
    // The child goes with its parent, though it was not switched off itself.
    window->SetActive(false);
    EXPECT_EQ(NamesAt({20, 20}), Lines{});
}

TEST_F(PointerTest, ATapReachesItsHandlerBeforeTheSteps) {
    Make<Listener>("one", {0, 0, 100, 100});
    Make<Listener>("two", {200, 0, 100, 100});
    // A tap is spread over two frames, the press in the first and the release in the second, so
    // what happens in between can be checked.
    Input::Tap({50, 50});
    App::RunFrame(0.01);
    EXPECT_TRUE(Pointer::IsOverInterface(Input::Mouse));
    EXPECT_EQ(Told(), (Lines{"one down"}));
    App::RunFrame(0.01);
    EXPECT_EQ(Told(), (Lines{"one up", "one click", "one sees the release", "two sees the release"}));
}

TEST_F(PointerTest, WhatIsReleasedElsewhereIsNoClick) {
    Make<Listener>("one", {0, 0, 100, 100});
    Make<Listener>("two", {200, 0, 100, 100});
    Drag({50, 50}, {250, 50}, 1);
    // The release is told to the object that was pressed, and the drop to the one that lies under
    // the pointer. The drop comes before the end of the drag, so a handler of the end can count on
    // it being done. No click follows, since press and release hit different objects.
    EXPECT_EQ(Told(), (Lines{"one down", "one begin", "one drag", "one up", "two drop", "one end",
                             "one sees the release", "two sees the release"}));
}

TEST_F(PointerTest, WhatIsCoveredBeforeTheReleaseIsNotClicked) {
    Make<Listener>("one", {0, 0, 100, 100});
    Input::Press({50, 50});
    App::RunFrame(0.01);
    // Made later, the cover lies on top when the pointer is released. A click needs the pressed
    // object to be hit again, but the "up" reaches it either way.
    Box("cover", {0, 0, 100, 100});
    Input::Release();
    App::RunFrame(0.01);
    EXPECT_EQ(Told(), (Lines{"one down", "one up", "one sees the release"}));
}

// A button on a row: each event goes to the nearest object that takes it.
class ButtonOnARowTest : public PointerTest {
protected:
    void SetUp() override {
        PointerTest::SetUp();
        // The row is the button's parent and notes whatever the button lets pass, so its list
        // shows which events went by the button.
        button = Make<Button>("button", {10, 10, 80, 80}, &Make<Listener>("row", {0, 0, 300, 100})->Object());
        button->OnClick.Add([this] { ++clicks; });
    }
    Ref<Button> button;
    int clicks = 0;
};

TEST_F(ButtonOnARowTest, ATapOnItsPartsIsForTheButton) {
    // The icon handles no events itself, so the tap climbs to its parent, the button.
    EXPECT_TRUE(Tap(Box("icon", {10, 10, 20, 20}, &button->Object())));
    EXPECT_EQ(clicks, 1);
    const Ref<Text> label = RectTransform::Create("label", &button->Object())->Object().AddComponent<Text>();
    label->Rectangle().Stretch();
    EXPECT_TRUE(Tap(&button->Object()));
    EXPECT_EQ(clicks, 2) << "a label without links takes no taps";
    // One line for each of the two taps, both from the row's own step. Neither a "down" nor a
    // "click" came through to it.
    EXPECT_EQ(Told(), (Lines{"row sees the release", "row sees the release"}));
}

// The button takes no drags, and its press is over when one begins.
TEST_F(ButtonOnARowTest, ADragIsForTheRow) {
    Drag({50, 50}, {150, 50}, 2);
    EXPECT_EQ(clicks, 0);
    EXPECT_FALSE(button->IsPressed());
    // The first entry is the beginning of the drag: the press before it was taken by the button
    // and didn't reach the row.
    EXPECT_EQ(Told()[0], "row begin");
}

TEST_F(ButtonOnARowTest, AButtonThatCantBeUsedStillKeepsTheTapFromTheRow) {
    button->SetInteractable(false);
    Tap(&button->Object());
    EXPECT_EQ(Told(), (Lines{"row sees the release"}));
    button->SetInteractable(true);
    // The group lies on the canvas and rules over what is below it, so the button is dead although
    // its own switch is on again.
    Screen->Object().AddComponent<CanvasGroup>()->Interactable = false;
    Tap(&button->Object());
    EXPECT_EQ(clicks, 0);
}

TEST_F(PointerTest, CopiesOfARowCallThemselves) {
    auto row = Make<Row>("row", {0, 0, 200, 50});
    auto button = row->Object().AddComponent<Button>();
    // The action is bound to the row on which the button itself sits. A copy has to aim it at its
    // own row, with the same argument.
    BindAction(button->OnClick, row, "ClickListItem", ActionArgument(7));
    button->OnClick.Add([] { FAIL() << "what code added belongs to the original"; });
    Ref<SceneObject> copy = SceneObject::Copy(&row->Object(), &Screen->Object());
    // Copied in place, it would lie over the original. Moved up by 100, with a height of 50, it is
    // hit on its own.
    copy->Rectangle()->SetAnchoredPosition({0, 100});
    EXPECT_TRUE(Tap(copy));
    EXPECT_EQ(copy->GetComponent<Row>()->Pressed, 7);
    EXPECT_EQ(row->Pressed, 0);
}

TEST_F(PointerTest, ACopyOfAPressedButtonIsNotPressed) {
    const auto button = Make<Button>("button", {0, 0, 200, 50});
    Input::Press({100, 25}, 0);
    App::RunFrame(0.01);
    // The press must have tinted the original, or the comparison with the copy would prove
    // nothing.
    ASSERT_NE(button->GetComponent<Image>()->ShownColor(), Color::White);
    const Ref<SceneObject> copy = SceneObject::Copy(&button->Object(), &Screen->Object());
    EXPECT_EQ(copy->GetComponent<Image>()->ShownColor(), Color::White);
}

TEST_F(PointerTest, ADeadButtonIsPaleOnce) {
    const auto button = Make<Button>("button", {0, 0, 200, 50});
    const Ref<Image> look = button->GetComponent<Image>();
    button->SetInteractable(false);
    const Color pale = look->ShownColor();
    EXPECT_NE(pale, Color::White);
    look->SetPale(true);
    // Both ways to look pale are on now, and the colour must not be dimmed a second time.
    EXPECT_EQ(look->ShownColor(), pale);
}

TEST_F(PointerTest, APalePictureGetsItsOwnColourBack) {
    const Ref<Image> look = Box("picture", {0, 0, 200, 50})->GetComponent<Image>();
    look->SetColor(Color::Red);
    // The paleness applies to the shown colour. The colour that was set has to survive it, or it
    // couldn't come back below.
    look->SetPale(true);
    EXPECT_NE(look->ShownColor(), Color::Red);
    look->SetPale(false);
    EXPECT_EQ(look->ShownColor(), Color::Red);
}

TEST_F(PointerTest, WhatAPressDoesCanBeReplacedAndPutBack) {
    auto row = Make<Row>("row", {0, 0, 200, 50});
    auto button = row->Object().AddComponent<Button>();
    BindAction(button->OnClick, row, "ClickListItem", ActionArgument(7));
    // This is a copy of the handlers, bound action included, so replacing those of the button
    // doesn't touch it.
    const Handlers<> kept = button->OnClick;
    int blocked = 0;
    Handlers<> blocking;
    blocking.Add([&] { ++blocked; });
    button->OnClick = blocking;
    Tap(&row->Object());
    EXPECT_EQ(blocked, 1);
    EXPECT_EQ(row->Pressed, 0);
    button->OnClick = kept;
    // The number is the handler's place in the list. Switched off, it stays there with its
    // argument and is ready when it is switched on again.
    button->OnClick.SetEnabled(0, false);
    Tap(&row->Object());
    EXPECT_EQ(row->Pressed, 0);
    button->OnClick.SetEnabled(0, true);
    Tap(&row->Object());
    EXPECT_EQ(row->Pressed, 7);
}

TEST_F(PointerTest, LinksInTextsArePressed) {
    Ref<SceneObject> box = Box("chat", {100, 100, 600, 60});
    Ref<Text> text = RectTransform::Create("text", box)->Object().AddComponent<Text>();
    text->Rectangle().Stretch();
    text->SetText("<link=item 5><color=#FF0000>a very long name of a sword</color></link> for sale");
    std::string pressed;
    text->OnLink.Add([&](const std::string& id) { pressed = id; });
    // Ten units from the left and upper edges of the box, where the link begins. The colour tag
    // inside it must not get in the way.
    Input::Tap({110, 150});
    App::RunFrames(2);
    EXPECT_EQ(pressed, "item 5");
    pressed.clear();
    // The box ends at x = 700, far behind the text, so this tap hits the box but no link.
    Input::Tap({690, 150});
    App::RunFrames(2);
    EXPECT_EQ(pressed, "");
}

// The touches don't change within a frame, however fast events arrive.
TEST_F(PointerTest, EachFrameSeesOneChangeOfAFinger) {
    // Two taps are four changes of one finger. They are queued here at once and handed out one per
    // frame, so four frames have something to report and the last two have nothing.
    Input::Tap({10, 10}, 3);
    Input::Tap({20, 10}, 3);
    // Indexed by the phase, so the order has to be that of TouchPhase.
    static constexpr const char* Names[] = {"began", "moved", "stationary", "ended", "canceled"};
    std::string phases;
    for (int i = 0; i < 6; ++i) {
        App::RunFrame(0.01);
        for (const Touch& touch : Input::Touches())
            phases += fmt::format("{} at {}, ", Names[static_cast<size_t>(touch.Phase)], touch.Position.X);
    }
    EXPECT_EQ(phases, "began at 10, ended at 10, began at 20, ended at 20, ");
}

TEST_F(PointerTest, TheMouseIsAPressButNoTouch) {
    Input::Press({5, 5});
    App::RunFrame(0.01);
    // A press without a pointer given is the mouse's. Presses covers mouse and fingers alike,
    // Touches the fingers alone.
    EXPECT_TRUE(Input::Touches().Empty());
    EXPECT_EQ(Input::Presses().Count(), 1);
}

// As when another window comes to the front, even if it does so twice within a frame.
TEST_F(PointerTest, WhatTheDeviceTakesAwayIsNoClick) {
    Make<Listener>("one", {0, 0, 100, 100});
    // The mouse and a finger have to behave alike here.
    for (const int pointer : {Input::Mouse, 0}) {
        Input::Press({50, 50}, pointer);
        App::RunFrame(0.01);
        Input::Cancel();
        // The second call finds the press already canceled and must not add another or change its
        // phase.
        Input::Cancel();
        App::RunFrame(0.01);
        ASSERT_EQ(Input::Presses().Count(), 1);
        EXPECT_EQ(Input::Presses()[0].Phase, TouchPhase::Canceled);
        // The press was over with the cancelling, so this late release is told to nobody. Even the
        // listener's step doesn't see a button go up.
        Input::Release(pointer); // the player only lets go now
        App::RunFrames(2);
        EXPECT_EQ(Told(), (Lines{"one down", "one up"})) << pointer;
    }
}

TEST_F(PointerTest, AKeyGoesDownInOneFrame) {
    Input::Key(KeyCode::F1);
    App::RunFrame(0.01);
    EXPECT_TRUE(Input::WentDown("F1"));
    // Going down is news for a single frame, whether or not the key has been let go.
    App::RunFrame(0.01);
    EXPECT_FALSE(Input::WentDown("F1"));
}

TEST_F(PointerTest, TheBackKeyIsForOneOnly) {
    Input::Key(KeyCode::Escape);
    App::RunFrame(0.01);
    // Taking the key uses it up for the rest of the frame, so a second taker, such as a window
    // below the first, gets false.
    EXPECT_TRUE(Input::TakeBack());
    EXPECT_FALSE(Input::IsBackPressed());
    EXPECT_FALSE(Input::TakeBack());
}
