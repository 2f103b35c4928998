#include "InterfaceTest.h"

#include "engine/template/Templates.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Mask.h"
#include "engine/ui/PageScroller.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/ui/WholeRows.h"

class WidgetsTest : public InterfaceTest {
protected:
    Ref<ScrollView> List(float contentHeight) {
        auto view = Make<ScrollView>("list", {100, 100, 300, 400});
        view->Horizontal = false;
        view->Viewport = view->Object().Rectangle();
        view->Content = RectTransform::Create("content", &view->Object());
        view->Content->SetAnchors({0, 1}, {1, 1});
        view->Content->SetPivot({0.5f, 1});
        view->Content->SetSize({0, contentHeight});
        return view;
    }
};

TEST_F(WidgetsTest, SlidersClampAndTell) {
    auto slider = Make<Slider>("slider", {100, 100, 200, 20});
    slider->Handle = RectTransform::Create("handle", &slider->Object());
    slider->Fill = RectTransform::Create("fill", &slider->Object());
    std::vector<float> told;
    slider->OnChanged.Add([&](float value) { told.push_back(value); });
    slider->SetWholeNumbers(true);
    slider->SetMax(10);
    slider->SetValue(20);
    slider->SetValue(11);
    slider->SetMax(4);
    slider->SetSilently(2);
    EXPECT_EQ(told, (std::vector<float>{10, 4}));
    EXPECT_FLOAT_EQ(slider->Fill->AnchorMax().X, 0.5f);
    // Limits that cross, as when the last item of a stack is gone: below the lower one that holds, else the upper one.
    struct Case {
        float Min, Max, Wanted, Expected;
    };
    for (const Case& c : {Case{1, -1, 0, 1}, Case{1, -1, 5, -1}, Case{0, 0, 3, 0}, Case{0, 5, NAN, 0}}) {
        slider->SetRange(c.Min, c.Max);
        slider->SetValue(c.Wanted);
        EXPECT_EQ(slider->Value(), c.Expected);
    }
    slider->SetRange(0, 10);
    told.clear();
    Input::Tap({240, 110});
    App::RunFrames(2);
    EXPECT_EQ(told, (std::vector<float>{7}));
    Drag({240, 110}, {100, 300});
    EXPECT_EQ(slider->Value(), 0);
}

TEST_F(WidgetsTest, TogglesTellWhatChanges) {
    auto first = Make<Toggle>("first", {0, 0, 50, 50}), second = Make<Toggle>("second", {60, 0, 50, 50});
    first->Mark = Box("mark", {0, 0, 10, 10}, &first->Object())->GetComponent<Image>();
    std::string told;
    first->OnChanged.Add([&](bool on) {
        told += on ? "+" : "-";
        if (on) first->Set(false); // a handler may refuse
    });
    first->Set(true);
    EXPECT_EQ(told, "+-");
    first->SetSilently(true);
    first->SetSilently(true);
    EXPECT_EQ(told, "+-");
    EXPECT_TRUE(first->Mark->IsEnabled());

    auto group = Screen->Object().AddComponent<ToggleGroup>();
    first->SetGroup(group);
    second->SetGroup(group);
    EXPECT_TRUE(Tap(&second->Object()));
    EXPECT_FALSE(first->IsOn());
    EXPECT_EQ(told, "+--");
    Tap(&second->Object());
    EXPECT_TRUE(second->IsOn());
}

TEST_F(WidgetsTest, ScrollPositionsFollowFromPlaceAndSize) {
    Ref<ScrollView> view = List(1400);
    std::vector<float> told;
    view->OnChanged.Add([&](Vector2 position) { told.push_back(position.Y); });
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1);
    view->SetVerticalPosition(0.25f);
    EXPECT_FLOAT_EQ(view->Content->AnchoredPosition().Y, 750); // (1 - position) x (content - view)
    view->Content->SetHeight(2400);
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1 - 750 / 2000.f);
    EXPECT_TRUE(told.empty());
    App::RunFrames(3);
    EXPECT_EQ(told, (std::vector<float>{1 - 750 / 2000.f}));

    auto button = Make<Toggle>("row", {0, 0, 300, 60}, &view->Content->Object());
    view->SetVerticalPosition(1);
    button->Object().Rectangle()->SetAnchor({0, 1});
    button->Object().Rectangle()->SetAnchoredPosition({0, -200});
    App::RunFrames(2);
    told.clear();
    // Dragging a row scrolls and isn't a tap; a flick goes on, tells each frame, and comes to rest.
    Drag({200, 330}, {200, 480});
    EXPECT_FALSE(button->IsOn());
    float released = view->Content->AnchoredPosition().Y;
    EXPECT_GT(released, 100);
    EXPECT_GT(view->Velocity().Y, 0);
    App::RunFrames(300);
    EXPECT_GT(view->Content->AnchoredPosition().Y, released);
    EXPECT_EQ(view->Velocity(), Vector2());
    EXPECT_GT(told.size(), 10u);
    // Pulled past its end it follows less and less, and springs back.
    view->SetVerticalPosition(1);
    Input::Press({200, 480});
    Input::Move({200, 180});
    App::RunFrames(3);
    EXPECT_LT(view->Content->AnchoredPosition().Y, -50);
    EXPECT_GT(view->Content->AnchoredPosition().Y, -200);
    Input::Release();
    App::RunFrames(120);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 0.5);
    Input::Scroll({0, -2}, {200, 300});
    App::RunFrame(0.01);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 120, 0.5);

    // The bar shows and moves it.
    view->VerticalBar = Make<Scrollbar>("bar", {420, 100, 20, 400});
    view->VerticalBar->Direction = Towards::Up;
    view->VerticalBar->Handle = RectTransform::Create("handle", &view->VerticalBar->Object());
    view->SetVerticalPosition(0.5f);
    App::RunFrames(2);
    EXPECT_FLOAT_EQ(view->VerticalBar->Value(), 0.5f);
    EXPECT_FLOAT_EQ(view->VerticalBar->PartInView(), 400 / 2400.f);
    view->VerticalBar->SetValue(0);
    App::RunFrame(0.01);
    EXPECT_FLOAT_EQ(view->Content->AnchoredPosition().Y, 2000);
}

TEST_F(WidgetsTest, ListsShowThatTheyGoOn) {
    struct {
        float Row, LeftOut, Faded;
    } const cases[]{{100, 0, 48}, {38, 0, 16}, {120, 17.5f, 0}}; // 70 of 100 fit, 16 of 38, and 10 of 120
    for (const auto& [length, leftOut, faded] : cases) {
        const float pitch = length + 10;
        Ref<ScrollView> view = List(20 * pitch - 10);
        const Ref<Mask> mask = view->Object().AddComponent<Mask>();
        const Ref<WholeRows> rows = view->Object().AddComponent<WholeRows>();
        const Ref<SceneObject> edge = &RectTransform::Create("fade", &view->Object())->Object();
        rows->FarFade = edge->AddComponent<Image>();
        for (int i = 0; i < 20; ++i) {
            const Ref<RectTransform> row = RectTransform::Create("row", &view->Content->Object());
            row->SetAnchor({0, 1});
            row->SetPivot({0, 1});
            row->SetSize({300, length});
            row->SetAnchoredPosition({0, -pitch * static_cast<float>(i)});
        }
        App::RunFrames(3);
        EXPECT_FLOAT_EQ(mask->Inset()[1], leftOut) << length;
        EXPECT_EQ(edge->ActiveSelf(), faded > 0) << length;
        if (faded > 0) {
            EXPECT_FLOAT_EQ(edge->Rectangle()->Height(), faded) << length;
        }
        view->SetVerticalPosition(0);
        App::RunFrames(3);
        EXPECT_EQ(mask->Inset()[1], 0) << "the last row is whole at the end";
        EXPECT_FALSE(edge->ActiveSelf());
    }
}

TEST_F(WidgetsTest, ListsRestOnWholeRows) {
    Ref<ScrollView> view = List(1090);
    const Ref<Mask> mask = view->Object().AddComponent<Mask>();
    const Ref<WholeRows> rows = view->Object().AddComponent<WholeRows>();
    Ref<RectTransform> last;
    for (int i = 0; i < 10; ++i) {
        last = RectTransform::Create("row", &view->Content->Object());
        last->SetAnchor({0, 1});
        last->SetPivot({0, 1});
        last->SetSize({300, 100});
        last->SetAnchoredPosition({0, -110.f * static_cast<float>(i)});
    }
    App::RunFrames(3);
    for (const auto& [moved, rests] : {std::pair{40.f, 0.f}, {80.f, 110.f}}) {
        view->MoveBy({0, moved});
        App::RunFrames(3);
        EXPECT_NEAR(view->Content->AnchoredPosition().Y, rests, 0.5);
    }
    EXPECT_TRUE(rows->Reveal(*last));
    App::RunFrames(3);
    EXPECT_FALSE(rows->Reveal(*last));
    EXPECT_EQ(mask->Inset()[1], 0) << "the last row is whole at the end";
}

TEST_F(WidgetsTest, ShortContentStaysAtItsStart) {
    Ref<ScrollView> view = List(100);
    EXPECT_FLOAT_EQ(view->VerticalPosition(), 1);
    Drag({200, 300}, {200, 450});
    App::RunFrames(120);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 0.5);
    view->SetVerticalPosition(1);
    EXPECT_NEAR(view->Content->AnchoredPosition().Y, 0, 1e-3);
}

TEST_F(WidgetsTest, PagesSnap) {
    auto pages = Make<PageScroller>("pages", {100, 100, 400, 100});
    pages->Content = RectTransform::Create("content", &pages->Object());
    for (int i = 0; i < 3; ++i) Box("page", {0, 0, 10, 10}, &pages->Content->Object());
    std::string told;
    pages->OnChangeStarted.Add([&] { told += "start "; });
    pages->OnPageChanged.Add([&](int page) { told += "page" + std::to_string(page) + " "; });
    pages->OnChangeEnded.Add([&](int page) { told += "end" + std::to_string(page) + " "; });
    App::RunFrame(0.01);
    EXPECT_NEAR(pages->Content->Object().Child(1)->Rectangle()->WorldCorners()[0].X, 500, 0.01);
    pages->NextPage();
    EXPECT_EQ(pages->CurrentPage(), 1);
    App::RunFrames(30);
    EXPECT_EQ(told, "start page1 end1 ");
    EXPECT_NEAR(pages->Content->Object().Child(1)->Rectangle()->WorldCorners()[0].X, 100, 0.01);
    told.clear();
    Drag({450, 150}, {150, 150}, 20); // most of a page
    App::RunFrames(30);
    EXPECT_EQ(told, "start page2 end2 ");
    pages->NextPage();
    EXPECT_EQ(pages->CurrentPage(), 2);
    told.clear();
    Drag({150, 150}, {180, 150}, 20); // too little: back to the same page
    App::RunFrames(30);
    EXPECT_EQ(told, "start end2 ");
    pages->Wraps = true;
    pages->NextPage();
    EXPECT_EQ(pages->CurrentPage(), 0);
}

TEST_F(WidgetsTest, FieldsTakeWhatFits) {
    struct Case {
        InputField::Kind Kind;
        int Limit;
        const char* Typed;
        const char* Text;
        const char* Shown;
    };
    int at = 0;
    for (const Case& c : {Case{InputField::Kind::Standard, 4, "가나다라마", "가나다라", "가나다라"},
                          Case{InputField::Kind::Standard, 3, "a\U0001F600b", "a\U0001F600", "a\U0001F600"},
                          Case{InputField::Kind::WholeNumber, 0, "-1,2a3-4", "-1234", "-1234"},
                          Case{InputField::Kind::DecimalNumber, 0, "1.2.5", "1.25", "1.25"},
                          Case{InputField::Kind::Name, 0, "홍 길동_7!", "홍길동7", "홍길동7"},
                          Case{InputField::Kind::Masked, 0, "비밀7", "비밀7", "***"},
                          Case{InputField::Kind::Standard, 0, "<color=red>x", "<color=red>x", "<color=red>x"}}) {
        auto field = Make<InputField>("field", {0, static_cast<float>(at++) * 60, 300, 50});
        field->ContentKind = c.Kind;
        field->Limit = c.Limit;
        field->Label = RectTransform::Create("text", &field->Object())->Object().AddComponent<Text>();
        std::vector<std::string> changes, ends;
        field->OnChanged.Add([&](const std::string& text) { changes.push_back(text); });
        field->OnEndEdit.Add([&](const std::string& text) { ends.push_back(text); });
        Input::Type("nobody listens");
        App::RunFrame(0.01);
        EXPECT_TRUE(Tap(&field->Object()));
        Input::Type(c.Typed);
        App::RunFrame(0.01);
        EXPECT_EQ(field->GetText(), c.Text);
        EXPECT_EQ(field->Label->GetText(), c.Shown);
        EXPECT_EQ(field->Label->Layout().PlainText(), c.Shown);
        EXPECT_EQ(changes, std::vector<std::string>{c.Text});
        Input::Key(KeyCode::Backspace);
        Input::Key(KeyCode::Return);
        App::RunFrame(0.01);
        EXPECT_FALSE(field->IsFocused());
        EXPECT_EQ(changes.size(), 2u);
        EXPECT_EQ(ends, std::vector<std::string>{changes.back()});
    }
}

TEST_F(WidgetsTest, TypingReplacesTheSelectionAndWaitsForComposition) {
    auto field = Make<InputField>("field", {0, 0, 300, 50});
    field->Label = RectTransform::Create("text", &field->Object())->Object().AddComponent<Text>();
    field->Placeholder = RectTransform::Create("hint", &field->Object())->Object().AddComponent<Text>();
    field->SetText("one two three");
    EXPECT_FALSE(field->Placeholder->IsEnabled());
    field->Focus();
    field->Select(4, 7);
    Input::Compose("하", 3);
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "one two three");
    EXPECT_EQ(field->ComposedText(), "하");
    Input::Type("한");
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "one 한 three");
    EXPECT_EQ(field->ComposedText(), "");
    Input::KeyDown({KeyCode::A, false, true, false, false});
    Input::KeyDown({KeyCode::Delete, false, false, false, false});
    App::RunFrame(0.01);
    EXPECT_EQ(field->GetText(), "");
    EXPECT_TRUE(field->Placeholder->IsEnabled());
    // Turning to something else ends the editing; the back key is used up by it.
    field->Focus();
    Input::Key(KeyCode::Escape);
    App::RunFrame(0.01);
    EXPECT_FALSE(field->IsFocused());
    EXPECT_FALSE(Input::IsBackPressed());
    field->Focus();
    Make<Toggle>("other", {500, 0, 50, 50});
    Input::Tap({520, 20});
    App::RunFrames(2);
    EXPECT_FALSE(InputField::Focused());
}

TEST_F(WidgetsTest, DropdownsChooseFromAList) {
    auto dropdown = Make<Dropdown>("choice", {100, 500, 200, 40});
    dropdown->Caption = RectTransform::Create("caption", &dropdown->Object())->Object().AddComponent<Text>();
    dropdown->SetOptions({"red", "green", "blue"});
    std::string told;
    dropdown->OnChanged.Add([&](int value) { told += std::to_string(value) + " "; });
    dropdown->OnListMade.Add([&](const Ref<SceneObject>& list) { told += list ? "made " : "?"; });
    dropdown->OnListDestroyed.Add([&](const Ref<SceneObject>&) { told += "gone "; });
    dropdown->OnBlockerDestroyed.Add([&] { told += "open "; });
    EXPECT_EQ(dropdown->Caption->GetText(), "red");
    EXPECT_TRUE(Tap(&dropdown->Object()));
    ASSERT_TRUE(dropdown->IsOpen());
    Ref<SceneObject> third = dropdown->OpenList()->FindBelow("Item 2: blue");
    ASSERT_TRUE(third);
    EXPECT_TRUE(Tap(third));
    EXPECT_EQ(told, "made 2 gone open ");
    EXPECT_EQ(dropdown->Caption->GetText(), "blue");
    // A press anywhere else closes it.
    Tap(&dropdown->Object());
    Input::Tap({1800, 900});
    App::RunFrames(2);
    EXPECT_FALSE(dropdown->IsOpen());
    EXPECT_EQ(dropdown->Value(), 2);
}

TEST_F(WidgetsTest, JoysticksReturnWhenLetGo) {
    auto stick = Make<Joystick>("stick", {0, 0, 200, 200});
    Input::Press({100, 100}, 0);
    Input::Move({100, 400}, 0);
    App::RunFrames(2);
    EXPECT_FLOAT_EQ(stick->Vertical(), 1);
    EXPECT_FLOAT_EQ(stick->Horizontal(), 0);
    Input::Release(0);
    App::RunFrame(0.01);
    EXPECT_EQ(stick->Direction(), Vector2());
}

// Much of what the game knows stands in its widgets.
TEST_F(WidgetsTest, PicturesKeepWhatTheyWereTold) {
    Ref<Image> image = Box("image", {0, 0, 100, 100})->GetComponent<Image>();
    EXPECT_EQ(image->SpriteName(), "");
    image->SetSpriteName("UI_Btn1");
    image->SetFillAmount(1.5f);
    EXPECT_EQ(image->FillAmount(), 1);
    image->SetFillAmount(-1);
    EXPECT_EQ(image->FillAmount(), 0);
    Ref<Image> copy = SceneObject::Copy(&image->Object())->GetComponent<Image>();
    EXPECT_EQ(copy->SpriteName(), "UI_Btn1");
    EXPECT_EQ(copy->FillAmount(), 0);
    image->SetSprite(nullptr);
    EXPECT_FALSE(image->HasSprite());
    // Settings are also reached by name, as texts.
    EXPECT_TRUE(image->RunAction("SetColor", std::string("#FF000080")));
    EXPECT_NEAR(image->Alpha(), 0.5, 0.01);
}

TEST_F(WidgetsTest, LayoutsSetWhatWidgetsKnow) {
    Templates::SetLayout("Settings", "box\n"
                                     "  input name=Field Limit=3 ContentKind=WholeNumber\n"
                                     "  slider name=Amount Max=9 WholeNumbers=true\n"
                                     "  text name=Title text=\"a\" Alignment=LowerRight\n"
                                     "  image name=Gauge FillMethod=Clockwise Wrong=1\n");
    Ref<SceneObject> made = Templates::Make("Settings", &Screen->Object());
    auto field = made->GetComponentInChildren<InputField>();
    EXPECT_EQ(field->Limit, 3);
    EXPECT_EQ(field->ContentKind, InputField::Kind::WholeNumber);
    EXPECT_EQ(made->GetComponentInChildren<Slider>()->Max(), 9);
    EXPECT_EQ(made->FindBelow("Title")->GetComponent<Text>()->Alignment(), TextAnchor::LowerRight);
    EXPECT_EQ(made->FindBelow("Gauge")->GetComponent<Image>()->FillMethod(), Image::Fill::Clockwise);
    EXPECT_TRUE(HasLogged("Gauge can't have Wrong=1"));
}

TEST_F(WidgetsTest, ACoverTakesTouchesWithoutBeingSeen) {
    Templates::SetLayout("Covered", "box fill=0\n  button name=Below fill=0\n  box name=Cover fill=0 alpha=0\n");
    Ref<SceneObject> made = Templates::Make("Covered", &Screen->Object());
    App::RunFrames(2);
    EXPECT_FALSE(Tap(made->FindChild("Below")));
    made->FindChild("Cover")->SetActive(false);
    EXPECT_TRUE(Tap(made->FindChild("Below")));
}
