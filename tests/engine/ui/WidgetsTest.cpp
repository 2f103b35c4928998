// Sliders, toggles, dropdown lists, the stick and images: what they hold, and what they report.
#include "InterfaceTest.h"

#include "engine/template/LayoutWords.h"
#include "engine/template/Templates.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Animation.h"
#include "engine/world/Skeleton.h"

// Checks widgets in two ways: built by hand and driven by setters and simulated touches, or made
// from layouts written as text. In the first kind, handlers append what they are told to a string
// or a vector, so one comparison shows the values, their number and their order. In the second,
// looks and layouts are registered under a name before Templates::Make builds the objects, which
// are then found by name and asked for their settings. Mistakes in a layout are expected in the
// log while the rest of it is still built.
class WidgetsTest : public InterfaceTest {
protected:
    // In whole numbers.
    Ref<Slider> MakeSlider() {
        // The slider reaches from x = 100 to x = 300, which the touches in the tests below rely
        // on.
        auto slider = Make<Slider>("slider", {100, 100, 200, 20});
        slider->Handle = RectTransform::Create("handle", &slider->Object());
        slider->Fill = RectTransform::Create("fill", &slider->Object());
        slider->SetWholeNumbers(true);
        return slider;
    }
};

TEST_F(WidgetsTest, SlidersClampAndTell) {
    auto slider = MakeSlider();
    std::vector<float> told;
    slider->OnChanged.Add([&](float value) { told.push_back(value); });
    slider->SetMax(10);
    // 20 is cut to 10 and told. 11 is cut to 10 as well, which is no change, so nothing is told.
    // Lowering the maximum to 4 pulls the value down and tells that, while SetSilently changes it
    // without a word.
    slider->SetValue(20);
    slider->SetValue(11);
    slider->SetMax(4);
    slider->SetSilently(2);
    EXPECT_EQ(told, (std::vector<float>{10, 4}));
    // The fill ends at the value's share of the range: 2 of 4 is 0.5.
    EXPECT_FLOAT_EQ(slider->Fill->AnchorMax().X, 0.5f);
}

// The lower limit may be above the upper one, as when the last item of a stack is gone. Values below the lower limit
// then become the lower limit, all others the upper one.
TEST_F(WidgetsTest, SlidersStandLimitsInTheWrongOrder) {
    auto slider = MakeSlider();
    struct Case {
        float Min, Max, Wanted, Expected;
    };
    // NAN must end at the lower limit and not stay in the slider. One slider goes through all
    // cases, so each range also meets the value left by the case before.
    for (const Case& c : {Case{1, -1, 0, 1}, Case{1, -1, 5, -1}, Case{0, 0, 3, 0}, Case{0, 5, NAN, 0}}) {
        slider->SetRange(c.Min, c.Max);
        slider->SetValue(c.Wanted);
        EXPECT_EQ(slider->Value(), c.Expected);
    }
}

TEST_F(WidgetsTest, SlidersFollowTheFinger) {
    auto slider = MakeSlider();
    slider->SetRange(0, 10);
    std::vector<float> told;
    slider->OnChanged.Add([&](float value) { told.push_back(value); });
    // 240 is 140 of the 200 units along the slider, or 0.7 of the range from 0 to 10. Pressing and
    // letting go at the same place tells the 7 only once.
    Input::Tap({240, 110});
    App::RunFrames(2);
    EXPECT_EQ(told, (std::vector<float>{7}));
    // The finger ends far above or below the slider, which is only 20 units high. The drag still
    // holds it, and x = 100 is its left end.
    Drag({240, 110}, {100, 300});
    EXPECT_EQ(slider->Value(), 0);
}

TEST_F(WidgetsTest, WhatIsDeadForAReasonDoesNothing) {
    auto slider = MakeSlider();
    slider->SetRange(0, 10);
    slider->SetWhyDead("Nothing is left");
    // The reason stays set through the whole test. What turns dragging off and on here is whether
    // the image takes touches.
    slider->GetComponent<Image>()->TakesTouches = false;
    Drag({240, 110}, {150, 110});
    EXPECT_EQ(slider->Value(), 0);
    slider->GetComponent<Image>()->TakesTouches = true;
    Drag({240, 110}, {150, 110});
    EXPECT_GT(slider->Value(), 0);
}

TEST_F(WidgetsTest, TogglesTellWhatChanges) {
    auto toggle = Make<Toggle>("toggle", {0, 0, 50, 50});
    toggle->Mark = Box("mark", {0, 0, 10, 10}, &toggle->Object())->GetComponent<Image>();
    std::string told;
    toggle->OnChanged.Add([&](bool on) {
        told += on ? "+" : "-";
        if (on) toggle->Set(false); // a handler may switch it off again
    });
    // The handler calls Set again while the first Set is still telling, so the "-" comes from
    // inside the "+". The inner change must hold, and the outer call must not tell anything after
    // it.
    toggle->Set(true);
    EXPECT_EQ(told, "+-");
    toggle->SetSilently(true);
    toggle->SetSilently(true);
    EXPECT_EQ(told, "+-");
    EXPECT_TRUE(toggle->Mark->IsEnabled());
}

TEST_F(WidgetsTest, OfAGroupOneToggleIsOn) {
    auto first = Make<Toggle>("first", {0, 0, 50, 50}), second = Make<Toggle>("second", {60, 0, 50, 50});
    first->SetSilently(true);
    std::string told;
    first->OnChanged.Add([&](bool on) { told += on ? "+" : "-"; });
    auto group = Screen->Object().AddComponent<ToggleGroup>();
    // The first toggle is already on when it joins, and stays on until the second is tapped. It
    // then hears of being switched off by the group, just as if it had been switched off directly.
    first->SetGroup(group);
    second->SetGroup(group);
    EXPECT_TRUE(Tap(&second->Object()));
    EXPECT_FALSE(first->IsOn());
    EXPECT_EQ(told, "-");
    Tap(&second->Object());
    EXPECT_TRUE(second->IsOn()) << "it can't be switched off";
    // The copy has to start switched off: two toggles that are on would break the rule of the
    // group.
    EXPECT_FALSE(SceneObject::Copy(&second->Object())->GetComponent<Toggle>()->IsOn());
    EXPECT_TRUE(second->IsOn()) << "a copy doesn't take its place";
}

TEST_F(WidgetsTest, DropdownsChooseFromAList) {
    auto dropdown = Make<Dropdown>("choice", {100, 500, 200, 40});
    dropdown->Caption = RectTransform::Create("caption", &dropdown->Object())->Object().AddComponent<Text>();
    dropdown->SetOptions({"red", "green", "blue"});
    std::string told;
    dropdown->OnChanged.Add([&](int value) { told += std::to_string(value) + " "; });
    dropdown->OnListMade.Add([&](const Ref<SceneObject>& list) { told += list ? "made " : "?"; });
    dropdown->OnListClosed.Add([&] { told += "closed "; });
    EXPECT_EQ(dropdown->Caption->GetText(), "red");
    EXPECT_TRUE(Tap(&dropdown->Object()));
    ASSERT_TRUE(dropdown->IsOpen());
    // Entries are named by their index, counted from 0, and their text.
    Ref<SceneObject> third = dropdown->OpenList()->FindBelow("Item 2: blue");
    ASSERT_TRUE(third);
    EXPECT_TRUE(Tap(third));
    // The new value is told before the list closes, so a handler of OnChanged runs first.
    EXPECT_EQ(told, "made 2 closed ");
    EXPECT_EQ(dropdown->Caption->GetText(), "blue");
    // A press anywhere else closes it.
    Tap(&dropdown->Object());
    // This press closes the list without choosing, so the value stays 2 from before.
    Input::Tap({1800, 900});
    App::RunFrames(2);
    EXPECT_FALSE(dropdown->IsOpen());
    EXPECT_EQ(dropdown->Value(), 2);
    // All entries of a long list lie on the screen.
    List<std::string> many;
    for (int i = 0; i < 60; ++i) many.Add(std::to_string(i));
    dropdown->SetOptions(many);
    Tap(&dropdown->Object());
    ASSERT_TRUE(dropdown->IsOpen());
    // Tap is true only if the touch reaches the object, so the last of the 60 entries must be
    // within reach without scrolling first.
    EXPECT_TRUE(Tap(dropdown->OpenList()->FindBelow("Item 59: 59")));
    EXPECT_EQ(dropdown->Value(), 59);
}

TEST_F(WidgetsTest, JoysticksReturnWhenLetGo) {
    auto stick = Make<Joystick>("stick", {0, 0, 200, 200});
    Input::Press({100, 100}, 0);
    // The finger goes 300 units up from the middle of a stick that reaches only 100 to each side.
    // The direction is cut to a length of 1. Press, move and release must name the same finger,
    // here 0.
    Input::Move({100, 400}, 0);
    App::RunFrames(2);
    EXPECT_FLOAT_EQ(stick->Vertical(), 1);
    EXPECT_FLOAT_EQ(stick->Horizontal(), 0);
    Input::Release(0);
    App::RunFrame(0.01);
    EXPECT_EQ(stick->Direction(), Vector2());
}

// The game reads back from its images what it has set there before.
TEST_F(WidgetsTest, PicturesKeepWhatTheyWereTold) {
    Ref<Image> image = Box("image", {0, 0, 100, 100})->GetComponent<Image>();
    EXPECT_EQ(image->SpriteName(), "");
    image->SetSpriteName("UI_Btn1");
    // The amount is kept between 0 and 1: 1.5 becomes 1, and -1 becomes 0. The copy below takes
    // over the limited amount, not the one asked for.
    image->SetFillAmount(1.5f);
    EXPECT_EQ(image->FillAmount(), 1);
    image->SetFillAmount(-1);
    EXPECT_EQ(image->FillAmount(), 0);
    Ref<Image> copy = SceneObject::Copy(&image->Object())->GetComponent<Image>();
    EXPECT_EQ(copy->SpriteName(), "UI_Btn1");
    EXPECT_EQ(copy->FillAmount(), 0);
    image->SetSprite(nullptr);
    EXPECT_FALSE(image->HasSprite());
    // Settings can also be changed by their names, with a text as the value.
    EXPECT_TRUE(image->RunAction("SetColor", std::string("#FF000080")));
    // The last two digits are the alpha: hexadecimal 80 is 128, and 128 / 255 is about 0.502.
    EXPECT_NEAR(image->Alpha(), 0.5, 0.01);
}

TEST_F(WidgetsTest, LayoutsSetWhatWidgetsKnow) {
    // Each line is an entry: its kind, then settings as name=value, with the indentation saying
    // what lies in what. Clip belongs to the Animation that with= adds, not to the box. The colour
    // "glod" and the setting "Wrong" are unknown on purpose; each is logged and passed over, and
    // the settings beside them still count.
    Templates::SetLayout("Settings", "box with=Animation Clip=Glow\n"
                                     "  input name=Field Limit=3 ContentKind=WholeNumber\n"
                                     "  slider name=Amount Max=9 WholeNumbers=true\n"
                                     "  text name=Title text=\"a\" Alignment=LowerRight color=glod\n"
                                     "  image name=Gauge hidden=false FillMethod=Clockwise Wrong=1\n");
    Ref<SceneObject> made = Templates::Make("Settings", &Screen->Object());
    EXPECT_EQ(made->GetComponent<Animation>()->Clip, "Glow");
    auto field = made->GetComponentInChildren<InputField>();
    EXPECT_EQ(field->Limit, 3);
    EXPECT_EQ(field->ContentKind, InputField::Kind::WholeNumber);
    EXPECT_EQ(made->GetComponentInChildren<Slider>()->Max(), 9);
    const Ref<Text> title = made->FindBelow("Title")->GetComponent<Text>();
    EXPECT_EQ(title->Alignment(), TextAnchor::LowerRight);
    EXPECT_GT(title->GetColor().A, 0) << "a wrong colour hides nothing";
    EXPECT_TRUE(HasLogged("text has an unknown colour: glod"));
    EXPECT_EQ(made->FindBelow("Gauge")->GetComponent<Image>()->FillMethod(), Image::Fill::Clockwise);
    EXPECT_TRUE(made->FindBelow("Gauge")->ActiveSelf());
    EXPECT_TRUE(HasLogged("Gauge can't have Wrong=1"));
}

TEST_F(WidgetsTest, ALookBringsWhatTheEntryDoesntSay) {
    // A look is a name followed by settings, and a line with # is skipped. The entry's own font=20
    // wins over the 36 of the look, while heading and align, which the entry leaves out, come from
    // it.
    AddLooks("# A remark\nloud heading font=36 align=center\n", "test");
    Templates::SetLayout("Titled", "box\n  text name=Title look=loud font=20 text=\"a\"\n  box look=none\n");
    const Ref<Text> title = Templates::Make("Titled", &Screen->Object())->FindBelow("Title")->GetComponent<Text>();
    EXPECT_EQ(title->FontSize(), 20);
    EXPECT_TRUE(title->Style().Heading);
    EXPECT_EQ(title->Alignment(), TextAnchor::MiddleCenter);
    EXPECT_TRUE(HasLogged("box has an unknown look: none"));
}

TEST_F(WidgetsTest, WhatALookHasInsideComesBeforeTheEntrysOwn) {
    AddLooks("pair\n  box name=First\n", "test");
    // "Alone" comes after "More" on purpose. Had "Second" been added to the look itself instead of
    // to what was made from it, "Alone" would have two children as well.
    Templates::SetLayout("Paired", "box\n  box name=More look=pair\n    box name=Second\n  box name=Alone look=pair\n");
    const Ref<SceneObject> made = Templates::Make("Paired", &Screen->Object());
    ASSERT_EQ(made->FindChild("More")->ChildCount(), 2);
    EXPECT_EQ(made->FindChild("More")->Child(0)->Name(), "First");
    EXPECT_EQ(made->FindChild("Alone")->ChildCount(), 1) << "the look itself stays as it is";
}

TEST_F(WidgetsTest, ALayoutRepeatsPartsForTheTextsOfAList) {
    // FindList is shared by the whole program. The old one is put back right after Make, before
    // the first ASSERT, which could leave the test early. An empty answer counts as an unknown
    // list.
    const auto before = std::exchange(LayoutWords::FindList, [](std::string_view name) {
        return name == "Metals" ? std::vector<std::string>{"gold", "iron"} : std::vector<std::string>();
    });
    Templates::SetLayout("Listed", "box\n  each of=Metals\n    box name=Tab{place}\n"
                                   "      text name=Label{number} text=\"{text}, {left} left\"\n"
                                   "  each of=Woods\n    box\n  dropdown name=Choice of=Metals\n"
                                   "  each x2\n    box name=Place{number}\n"
                                   "  each from=2 text=\"tin|raw lead\"\n    text name=More{place} text={text}\n");
    const Ref<SceneObject> made = Templates::Make("Listed", &Screen->Object());
    LayoutWords::FindList = before;
    // Two tabs for the metals, none for Woods, one dropdown, two places and two texts make 7.
    ASSERT_EQ(made->ChildCount(), 7);
    EXPECT_TRUE(made->FindChild("Place2"));
    // {place} counts from 0 unless from= says otherwise, so "tin" is More2 and "raw lead" More3.
    // The bar parts the texts, and a space within one stays.
    EXPECT_EQ(made->FindBelow("More3")->GetComponent<Text>()->GetText(), "raw lead");
    // For "iron", the second of two, {place} is 1 and {number} is 2. {left} counts the entry
    // itself, so the last one has 1 left.
    EXPECT_EQ(made->FindChild("Tab1")->FindBelow("Label2")->GetComponent<Text>()->GetText(), "iron, 1 left");
    EXPECT_TRUE(HasLogged("A layout names an unknown list: Woods"));
    EXPECT_EQ(made->FindChild("Choice")->GetComponent<Dropdown>()->Options(), (List<std::string>{"gold", "iron"}));
}

TEST_F(WidgetsTest, APictureBringsItsLookByItself) {
    AddLooks("Dot touch=false with=Animation\n", "test");
    // No entry names a look here. A look called like the sprite is found through sprite= and,
    // inside the slider, through bar=. What it adds joins the CanvasGroup of the entry instead of
    // replacing it.
    Templates::SetLayout("Dotted", "box\n  image name=New sprite=Dot with=CanvasGroup\n  slider name=Gauge bar=Dot\n"
                                   "  Skeleton touch=false\n");
    const Ref<SceneObject> made = Templates::Make("Dotted", &Screen->Object()), dot = made->FindBelow("New");
    EXPECT_FALSE(dot->GetComponent<Image>()->TakesTouches);
    EXPECT_TRUE(dot->GetComponent<Animation>());
    EXPECT_TRUE(dot->GetComponent<CanvasGroup>()) << "its own component stays";
    EXPECT_TRUE(made->FindBelow("Fill")->GetComponent<Animation>()) << "widgets have such pictures inside, too";
    EXPECT_FALSE(made->GetComponentInChildren<Skeleton>(true)->TakesTouches) << "as for images";
}

TEST_F(WidgetsTest, AHiddenTextKeepsItsBoxUnlessItSaysOtherwise) {
    // With a sprite, a text lies in a box of its own, its parent. A plain "hidden" switches off
    // only the text, and hidden=box the box around it.
    Templates::SetLayout("Hidden",
                         "box\n  text name=Words hidden sprite=Slot\n  text name=Whole hidden=box sprite=Slot\n");
    const Ref<SceneObject> made = Templates::Make("Hidden", &Screen->Object());
    const Ref<SceneObject> words = made->FindBelow("Words"), whole = made->FindBelow("Whole");
    EXPECT_FALSE(words->ActiveSelf());
    EXPECT_TRUE(words->Parent()->ActiveSelf());
    EXPECT_FALSE(whole->Parent()->ActiveSelf());
    ShowWithBox(whole->GetComponent<Text>(), true);
    // True only if the text and everything above it are active, so the box must be back as well.
    EXPECT_TRUE(whole->ActiveInHierarchy());
}

TEST_F(WidgetsTest, ACoverTakesTouchesWithoutBeingSeen) {
    Templates::SetLayout("Covered", "box fill=0\n  button name=Below fill=0\n  box name=Cover fill=0 alpha=0\n");
    Ref<SceneObject> made = Templates::Make("Covered", &Screen->Object());
    App::RunFrames(2);
    // The cover comes later in the layout and so lies above the button. With an alpha of 0 it
    // still takes the touch; only switching it off lets the next one through.
    EXPECT_FALSE(Tap(made->FindChild("Below")));
    made->FindChild("Cover")->SetActive(false);
    EXPECT_TRUE(Tap(made->FindChild("Below")));
}
