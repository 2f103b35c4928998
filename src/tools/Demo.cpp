#include "tools/Demo.h"

#include "art/field/Figure.h"
#include "engine/App.h"
#include "engine/Random.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/Collider.h"
#include "engine/world/Tilemap.h"
#include "game/texts/Words.h"
#include "tools/IsometricWalker.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/widgets/RangeSlider.h"

COMPONENT(DemoRow, ListItem, FIELDS(Text_Name, Text_Price, Image_Icon), ACTIONS())
COMPONENT(DemoWindow, UICon,
          FIELDS(Text_Tab, InfinitScroll_Goods, Text_Chosen, Text_Amount, Text_Typed, Slider_Amount, Range_Price,
                 Range_Grade, Text_Range, Image_Gauge, Obj_Dialog),
          ACTIONS(ClickTab, ChangeAmount, ChangeText, ClickBuy, ClickAnswer, Close))
COMPONENT(DemoScreen, Component, FIELDS(Stick), ACTIONS(ClickOpen))
COMPONENT(DemoCrowd, Component, FIELDS(), ACTIONS())

namespace {
constexpr int Goods = 10000;
const char* const Kinds[3][4] = {{"Item_Sword", "Item_Bow", "Item_Spear", "Item_Fan"},
                                 {"Item_Potion", "Item_Herb", "Item_Pouch", "Item_Meat"},
                                 {"Item_Armor", "Item_Boots", "Item_Helmet", "Item_Gloves"}};
const char* const Names[3][4] = {
    {"환도", "각궁", "당파창", "철선"}, {"탕약", "약초", "향낭", "고기"}, {"누비옷", "목화", "전립", "토시"}};
int tabShown = 0;

// The market, from its middle outwards: a free place, stalls in rows, houses, and a meadow with trees up to the rim.
constexpr int FreeReach = 4, StallsReach = 16, HousesReach = 20, MarketReach = 40; // tiles
constexpr float TileSide = 1.5f;
char TileAt(int x, int y) {
    const int far = std::max(std::abs(x), std::abs(y));
    if (far > HousesReach) return x % 7 == 0 && y % 5 == 0 ? 't' : '.';
    if (far > StallsReach) return x % 6 == 0 && y % 6 == 0 ? 'H' : '=';
    if (far < FreeReach || x % 5 != 0 || y % 5 != 0) return ':';
    const int lot = (x + 2 * y) / 5 % 4; // by turns
    return lot == 0 ? 'J' : lot == 1 ? 'L' : 'S';
}
std::string Market() {
    std::string text = fmt::format("bounds 0 0 {0} {0}\n", 2 * MarketReach + 1) +
                       "tile . Grass\ntile t Grass Tree\ntile = Earth\ntile H Earth House\ntile : Stone\n"
                       "tile J Stone Jar\ntile L Stone Lantern\ntile S Stone Stall\nrows\n";
    for (int y = MarketReach; y >= -MarketReach; --y) {
        for (int x = -MarketReach; x <= MarketReach; ++x) text += TileAt(x, y);
        text += '\n';
    }
    return text;
}
bool IsFree(const Vector3& place) {
    const auto tile = [](float at, float by) { return static_cast<int>(std::floor(at / TileSide + by)); };
    for (const float right : {-0.4f, 0.4f})
        for (const float up : {-0.4f, 0.4f})
            if (TileAt(tile(place.X, right), tile(place.Z, up)) != ':') return false;
    return true;
}
// Between the stalls; the middle is left to the player.
constexpr float CrowdReach = 22;
Vector3 PlaceNear(const Vector3& from, float reach) {
    constexpr float Free = 5;
    constexpr int Tries = 50;
    const auto near = [=](float at) { return std::clamp(at + Random::Range(-reach, reach), -CrowdReach, CrowdReach); };
    for (int i = 0; i < Tries; ++i)
        if (const Vector3 place{near(from.X), 0, near(from.Z)};
            Vector3::Distance(place, {}) > Free && IsFree(place) && IsFree((place + from) * 0.5f))
            return place;
    return from;
}

std::string NameOf(int place) {
    return fmt::format("{} {}호", Names[tabShown][place % 4], place + 1);
}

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
// One goes where the stick is pushed, the other one where the keys lead him.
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

bool registered = [] {
    Scenes::Register("Demo", [] {
        Ref<SceneObject> rig = SceneObject::Create("Rig"), eye = SceneObject::Create("Main Camera", rig);
        rig->SetLocalRotation(Quaternion::Euler(0, 45, 0));
        eye->SetLocalPosition({0, 26, -30});
        eye->SetLocalRotation(Quaternion::Euler(40, 0, 0));
        auto camera = eye->AddComponent<Camera>();
        camera->FieldOfView = 20;
        Camera::SetMain(camera);
        SceneObject::Create("Crowd")->AddComponent<DemoCrowd>();
        Ref<SceneObject> canvas = SceneObject::Create("Canvas");
        canvas->AddComponent<Canvas>();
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
    Slider_Amount->SetMin(1);
    Slider_Amount->SetMax(99);
    ChangeAmount(Slider_Amount->Value());
    ClickTab(0);
    Range_Grade->SetWholeNumbers(true);
    Range_Grade->SetMaxValue(9);
    for (const Ref<RangeSlider>& range : {Range_Price, Range_Grade}) {
        range->SetNomalizedCurMaxValue(0.7f);
        range->SetNomalizedCurMinValue(0.3f);
        range->onMinValueChanged.Add([this](float) { ShowRanges(); });
        range->onMaxValueChanged.Add([this](float) { ShowRanges(); });
    }
    ShowRanges();
}
void DemoWindow::ShowRanges() {
    Text_Range->SetText(fmt::format("값 {:.0f}~{:.0f}냥, {:.0f}~{:.0f}등급", Range_Price->CurMinValue() * 900,
                                    Range_Price->CurMaxValue() * 900, Range_Grade->CurMinValue() + 1,
                                    Range_Grade->CurMaxValue() + 1));
}

void DemoWindow::ClickTab(int tab) {
    tabShown = tab;
    chosen = -1;
    for (int i = 0; i < Text_Tab.Count(); ++i) {
        Text_Tab[i]->SetColor(i == tab ? Color{0.95f, 0.78f, 0.47f, 1} : Color{0.6f, 0.6f, 0.6f, 1});
        Text_Tab[i]->Object().Parent()->GetComponent<Image>()->SetSpriteName(i == tab ? "Tab_On" : "Tab_Off");
    }
    InfinitScroll_Goods->ScrollListSet(Goods);
}

void DemoWindow::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    Ref<DemoRow> row = listItem.As<DemoRow>();
    if (!row || listArr >= Goods) return;
    row->GetComponent<Image>()->SetSpriteName(listArr == chosen ? "Panel_Row_Selected" : "Panel_Row");
    row->Text_Name->SetText(NameOf(listArr));
    row->Text_Price->SetText(Amount((listArr * 37 + 120) % 90000) + " 냥");
    row->Image_Icon->SetSpriteName(fmt::format("{}_{:02}", Kinds[tabShown][listArr % 4], listArr % 9 + 1));
}

void DemoWindow::ClickListItem(const Ref<SceneObject>& listItem) {
    chosen = listItem->GetComponent<ListItem>()->ListArr;
    Text_Chosen->SetText("고른 물건: <color=#F1C77E>" + NameOf(chosen) + "</color>");
    InfinitScroll_Goods->RefreshListItem(false);
}

void DemoWindow::ChangeAmount(float amount) {
    Text_Amount->SetText(fmt::format("{}개", static_cast<int>(amount)));
    Image_Gauge->SetFillAmount(amount / Slider_Amount->Max());
}
void DemoWindow::ChangeText(const std::string& text) {
    Text_Typed->SetText(text.empty() ? "" : "“" + text + "”");
}
void DemoWindow::ClickBuy() {
    Obj_Dialog->SetActive(true);
}
void DemoWindow::ClickAnswer(bool yes) {
    Obj_Dialog->SetActive(false);
    if (yes) Text_Chosen->SetText("고맙소! 또 오시오.");
}
void DemoWindow::Close() {
    Object().SetActive(false);
}

void DemoCrowd::Created() {
    static const char* const beasts[] = {"삽살개", "Rooster", "Pig"};
    const Ref<Tilemap> ground = SceneObject::Create("Ground", &Object())->AddComponent<Tilemap>();
    ground->Object().SetPosition({-MarketReach * TileSide, 0, -MarketReach * TileSide});
    ground->Read(Market());
    ground->IsSeen = true;
    constexpr int Walkers = 130; // each tenth is a beast, and the one after it has a name
    for (int i = 0; i < Walkers; ++i) {
        Ref<SceneObject> object = SceneObject::Create("Walker", &Object());
        auto figure = object->AddComponent<Figure>();
        if (i % 10 == 0)
            figure->Show(Figure::Kind::Monster, beasts[i / 10 % 3]);
        else
            figure->Show(Figure::Kind::Person, fmt::format("villager_{}", i));
        if (i % 10 == 1) figure->Label = "홍길동 " + std::to_string(i);
        object->AddComponent<Animator>();
        object->SetPosition(PlaceNear({}, CrowdReach));
        walkers.Add({object, object->Position()});
    }
}

void DemoCrowd::Step() {
    constexpr float GoesOn = 0.01f; // how likely somebody who stands does so, with each step
    constexpr float Stroll = 4, Speed = 2.6f;
    for (Walker& walker : walkers) {
        Vector3 place = walker.Object->Position();
        bool there = Vector3::Distance(place, walker.Target) < 0.1f;
        Ref<Animator> animator = walker.Object->GetComponent<Animator>();
        if (there) {
            if (Random::Value() > GoesOn) {
                if (!animator->IsInOrGoingTo("Stand")) animator->Play("Stand");
                continue;
            }
            walker.Target = PlaceNear(place, Stroll);
        }
        if (!animator->IsInOrGoingTo("Run")) animator->Play("Run");
        walker.Object->LookAt(walker.Target);
        walker.Object->SetPosition(Vector3::MoveTowards(place, walker.Target, Speed * Clock::FrameTime()));
    }
}
