// The engine as a whole: a frame in which much happens, and a window that opens and closes.
#include <benchmark/benchmark.h>

#include "engine/App.h"
#include "engine/Engine.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "ui/framework/UICon.h"

class BenchStepper : public Component {
public:
    float Way = 0;
    void Step() override { Way += Clock::FrameTime(); }
    Routine Wander() {
        for (;;) {
            co_await NextFrame();
            Way -= 0.5f;
        }
    }
};
class BenchBigWindow : public UICon {
public:
    List<Ref<Text>> Text_Name;
    List<Ref<Image>> Image_Icon, Button_Take;
    void ClickTake(int) {}
};
COMPONENT(BenchStepper, Component, FIELDS(), ACTIONS())
COMPONENT(BenchBigWindow, UICon, FIELDS(Text_Name, Image_Icon, Button_Take), ACTIONS(ClickTake))

namespace {
// A busy game: many components step, some routines wake in each frame, and a few of 500 labels change.
void BusyFrame(benchmark::State& state) {
    constexpr int Steppers = 2000, Routines = 300, Changes = 10, Apart = 7; // Apart: labels from one change to the next
    App::Reset();
    Stage window{Screen::Options{.Width = 1280, .Height = 720, .Title = "", .Window = false}};
    Ref<SceneObject> canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Templates::SetLayout("Labels",
                         "Labels fill=0\n  grid fill=0 columns=20 cell=90,24\n    text x500 text=\"홍길동\" font=20\n");
    Templates::Make("Labels", canvas);
    List<Ref<Text>> labels = canvas->GetComponentsInChildren<Text>();
    for (int i = 0; i < Steppers; ++i) {
        auto stepper = SceneObject::Create("stepper")->AddComponent<BenchStepper>();
        if (i < Routines) stepper->Start(stepper->Wander());
    }
    int number = 0;
    for (auto _ : state) {
        for (int i = 0; i < Changes; ++i) labels[i * Apart]->SetText(std::to_string(++number));
        App::RunFrame(1.0 / 60);
    }
    App::Reset();
}
BENCHMARK(BusyFrame)->Unit(benchmark::kMicrosecond);

// A window of 150 widgets is made from its layout, shown for a frame and destroyed.
void WindowOpens(benchmark::State& state) {
    App::Reset();
    Ref<SceneObject> canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Templates::SetLayout("Big", "BenchBigWindow title=\"창고\"\n  grid fill=0 columns=15 cell=120,60\n"
                                "    Text_Name x50 text=\"환도\"\n    Image_Icon x50 sprite=Item_Sword\n"
                                "    Button_Take x50 text=\"받기\" click=ClickTake\n");
    for (auto _ : state) {
        Ref<SceneObject> window = Templates::Make("Big", canvas);
        App::RunFrame(1.0 / 60);
        SceneObject::Destroy(window);
        App::RunFrame(1.0 / 60);
    }
    App::Reset();
}
BENCHMARK(WindowOpens)->Unit(benchmark::kMicrosecond);
} // namespace
