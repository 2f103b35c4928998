/*
 * Builds a scene that shows the widgets at work without any game data: a long list of goods with
 * tabs, sliders, a text field, a dialog, and two figures on a field. The goods exist nowhere as
 * objects; name, price and picture are computed from the tab and the place in the list whenever a
 * row is filled. DemoScreen opens the window, and each row passes its click on to it. The window
 * keeps just the tab shown and the chosen place, from which SetListItem draws the rows.
 */
#include "tools/Demo.h"

#include "art/field/Figure.h"
#include "engine/App.h"
#include "engine/Random.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "game/texts/Words.h"
#include "tools/IsometricWalker.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/widgets/RangeSlider.h"

COMPONENT(DemoRow, ListItem, FIELDS(Text_Name, Text_Price, Image_Icon), ACTIONS())
COMPONENT(DemoWindow, UICon,
          FIELDS(Text_Tab, InfinitScroll_Goods, Text_Chosen, Text_Amount, Text_Typed, Slider_Amount, Range_Price,
                 Range_Grade, Text_Range, Text_Grade, Image_Gauge, Button_Buy, Obj_Dialog),
          ACTIONS(ClickTab, ChangeAmount, ChangeText, ClickBuy, ClickAnswer, Close))
COMPONENT(DemoScreen, Component, FIELDS(Stick), ACTIONS(ClickOpen))

namespace {
constexpr int Goods = 10000;
// One line for each tab. The order must match that of Names, since both are read with the same tab
// and place % 4; otherwise the pictures wouldn't fit the names.
const char* const Kinds[3][4] = {{"Item_Sword", "Item_Bow", "Item_Spear", "Item_Fan"},
                                 {"Item_Potion", "Item_Herb", "Item_Pouch", "Item_Meat"},
                                 {"Item_Armor", "Item_Boots", "Item_Helmet", "Item_Gloves"}};
const char* const Names[3][4] = {
    {"환도", "각궁", "당파창", "철선"}, {"탕약", "약초", "향낭", "고기"}, {"누비옷", "목화", "전립", "토시"}};
// Where the goods come from, so that the names differ.
const char* const Towns[] = {"한양", "개성", "평양", "전주", "경주", "안동", "통영",
                             "담양", "강화", "남원", "해주", "진주", "원주"};

int PriceOf(int place) {
    constexpr int Cheapest = 120, Dearer = 37, TooDear = 90000; // coins; each costs a little more than the one before
    // Place 0 costs 120 and place 1 costs 157. Place 2429 costs 89993, and with place 2430 the sum
    // of 90030 wraps round to 30.
    return (Cheapest + place * Dearer) % TooDear;
}
std::string NameOf(int tab, int place) {
    // 13 towns and 4 names have no common divisor, so a name returns only after 52 places. Place
    // 13 has the town of place 0 again, but the second name.
    return fmt::format("{} {}", Towns[static_cast<size_t>(place) % std::size(Towns)], Names[tab][place % 4]);
}

// Gives a figure all that both walkers share. The caller adds the component that moves it.
Ref<SceneObject> MakeWalker(const char* name, const char* look, const char* label, const Color& mark) {
    const Ref<SceneObject> object = SceneObject::Create(name);
    const auto figure = object->AddComponent<Figure>();
    figure->Show(Figure::Kind::Person, look);
    figure->Label = label;
    figure->Mark = mark;
    object->AddComponent<Animator>();
    object->AddComponent<IsometricCharacterRenderer_Tavrin>();
    object->AddComponent<FlatCollider>();
    return object;
}
// Makes two figures: the stick steers one, the keys steer the other.
void MakeWalkers(const Ref<Joystick>& stick) {
    const Ref<SceneObject> led = MakeWalker("Led", "Hero_Doctor_Woman", "의원", Color::Bytes(140, 214, 255));
    led->SetPosition({-2.5f, 0, 2.5f});
    led->AddComponent<TestPlayerMovement>();
    const Ref<SceneObject> steered = MakeWalker("Steered", "Hero_Sword_Man", "나그네", Color::Bytes(255, 214, 110));
    const auto control = steered->AddComponent<IsometricPlayerMovementController_Tavrin>();
    control->movementSpeed = 3.2f;
    control->reach = 12;
    control->joystick = stick;
}

// The value itself isn't needed: initialising it runs the lambda that registers the scene.
bool registered = [] {
    Scenes::Register("Demo", [] {
        Camera::SetMain(CreateFieldCamera());
        SceneObject::Create("Crowd")->AddComponent<DemoCrowd>();
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
        // The order matters: screen and window need the canvas as their parent, the window is
        // stored in the screen, and the walkers take the stick from the screen.
        auto screen = Templates::Make<DemoScreen>("DemoScreen", canvas);
        screen->Window = Templates::Make<DemoWindow>("DemoWindow", canvas);
        screen->Window->Object().SetActive(false);
        MakeWalkers(screen->Stick);
    });
    return true;
}();
} // namespace

void DemoScreen::ClickOpen() {
    Window->Object().SetActive(true);
}

void DemoRow::ClickListItem() {
    if (Ref<DemoWindow> window = Object().GetComponentInParent<DemoWindow>()) window->ClickListItem(&Object());
}

void DemoWindow::Started() {
    // The limits come before ChangeAmount, which divides by the slider's maximum to fill the
    // gauge.
    Slider_Amount->SetMin(1);
    Slider_Amount->SetMax(99);
    ChangeAmount(Slider_Amount->Value());
    ClickTab(0);
    Range_Price->SetMaxValue(900);
    Range_Grade->SetWholeNumbers(true);
    Range_Grade->SetMaxValue(9);
    for (const Ref<RangeSlider>& range : {Range_Price, Range_Grade}) {
        range->SetNomalizedCurMaxValue(0.7f);
        range->SetNomalizedCurMinValue(0.3f);
        // The listeners are added after the first values are set, so the texts need the call of
        // ShowRanges below to start with the right numbers.
        range->onMinValueChanged.Add([this](float) { ShowRanges(); });
        range->onMaxValueChanged.Add([this](float) { ShowRanges(); });
    }
    ShowRanges();
}
void DemoWindow::ShowRanges() {
    Text_Range->SetText(fmt::format("엽전 {:.0f}~{:.0f}", Range_Price->CurMinValue(), Range_Price->CurMaxValue()));
    // The slider counts grades from 0, but players see them from 1: its maximum of 9 is shown as
    // 10.
    Text_Grade->SetText(
        fmt::format("{:.0f}~{:.0f}등급", Range_Grade->CurMinValue() + 1, Range_Grade->CurMaxValue() + 1));
}

void DemoWindow::ClickTab(int tab) {
    tabShown = tab;
    // The same place holds other goods on another tab, so the choice can't be kept. -1 matches no
    // row, and nothing can be bought until a row is clicked.
    chosen = -1;
    Text_Chosen->SetText("고른 물건이 없습니다.");
    Button_Buy->SetInteractable(false);
    for (int i = 0; i < Text_Tab.Count(); ++i) {
        Text_Tab[i]->SetColor(i == tab ? Color{0.95f, 0.78f, 0.47f, 1} : Color{0.6f, 0.6f, 0.6f, 1});
        // The picture of a tab belongs to the parent of its label.
        Text_Tab[i]->Object().Parent()->GetComponent<Image>()->SetSpriteName(i == tab ? "Tab_On" : "Tab_Off");
    }
    // Comes after tabShown and chosen are set, because SetListItem reads both when it fills the
    // rows.
    InfinitScroll_Goods->ScrollListSet(Goods);
}

void DemoWindow::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    Ref<DemoRow> row = listItem.As<DemoRow>();
    if (!row || listArr >= Goods) return;
    // Sets the picture in both cases, so that a row that was highlighted before loses its
    // highlight.
    row->GetComponent<Image>()->SetSpriteName(listArr == chosen ? "Panel_Row_Selected" : "Panel_Row");
    row->Text_Name->SetText(NameOf(tabShown, listArr));
    row->Text_Price->SetText("엽전 " + Amount(PriceOf(listArr)));
    // The pictures of a kind are numbered from 01 to 09: place 8 gets 09, and place 9 starts again
    // with 01.
    row->Image_Icon->SetSpriteName(fmt::format("{}_{:02}", Kinds[tabShown][listArr % 4], listArr % 9 + 1));
}

// Stores the choice before the refresh, which lets SetListItem move the highlight from the old row
// to the new one.
void DemoWindow::ClickListItem(const Ref<SceneObject>& listItem) {
    chosen = listItem->GetComponent<ListItem>()->ListArr;
    Text_Chosen->SetText("고른 물건: <color=#F1C77E>" + NameOf(tabShown, chosen) + "</color>");
    Button_Buy->SetInteractable(true);
    InfinitScroll_Goods->RefreshListItem(false);
}

void DemoWindow::ChangeAmount(float amount) {
    // The text drops the fraction, while the gauge uses the exact amount: 49.5 is shown as 49 and
    // fills half of the gauge.
    Text_Amount->SetText(fmt::format("{}개", static_cast<int>(amount)));
    Image_Gauge->SetFillAmount(amount / Slider_Amount->Max());
}
void DemoWindow::ChangeText(const std::string& text) {
    // An empty input clears the text instead of showing a pair of quotation marks with nothing
    // between them.
    Text_Typed->SetText(text.empty() ? "" : "“" + text + "”");
}
void DemoWindow::ClickBuy() {
    Obj_Dialog->SetActive(true);
}
// Either answer closes the dialog. Yes only replaces the text: the chosen row and the button stay
// as they are, so the same goods can be bought again.
void DemoWindow::ClickAnswer(bool yes) {
    Obj_Dialog->SetActive(false);
    if (yes) Text_Chosen->SetText("고맙소! 또 오시오.");
}
// Only hides the window, so tab and choice are still there when ClickOpen shows it again.
void DemoWindow::Close() {
    Object().SetActive(false);
}
