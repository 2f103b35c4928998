// Frames of a crowded screen: unchanged, with new texts, while a list scrolls, and the search for what a touch hits.
#include <benchmark/benchmark.h>

#include "engine/App.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Mask.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Stage.h"
#include "engine/ui/Text.h"
#include "engine/ui/VerticalLayout.h"

namespace {

// A crowded screen of 500 rows: a picture that is a button, an icon and a label each, over 2,000 components in all.
struct Crowd {
    enum Place { AllInSight, InAList };
    static constexpr int Rows = 500;
    static constexpr float Pitch = 42; // from one row to the next

    Stage Window{Screen::Options{.Width = 1920, .Height = 1080, .Title = "", .Window = false}};
    Ref<Canvas> On;
    std::vector<Ref<Text>> Labels;
    Ref<ScrollView> Scroll; // of the list

    explicit Crowd(Place place) {
        App::Reset();
        Input::SetScreenSize({1920, 1080});
        On = SceneObject::Create("Canvas")->AddComponent<Canvas>();
        const Ref<SceneObject> around = place == InAList ? MakeList() : Ref<SceneObject>(&On->Object());
        for (int i = 0; i < Rows; ++i) AddRow(i, around);
        App::RunFrames(2);
    }
    ~Crowd() { App::Reset(); }
    // Asks for the pixels, too, because the canvas only puts them together when somebody asks.
    void RunFrame() {
        App::RunFrame(1.0 / 60);
        benchmark::DoNotOptimize(Window.TheScreen.Canvas().Pixels());
    }

private:
    Ref<SceneObject> MakeList() {
        Ref<RectTransform> view = RectTransform::Create("view", &On->Object());
        view->Stretch();
        view->Object().AddComponent<Image>();
        view->Object().AddComponent<Mask>();
        Ref<RectTransform> content = RectTransform::Create("content", &view->Object());
        content->SetAnchors({0, 1}, {1, 1});
        content->SetPivot({0.5f, 1});
        content->SetSizeOverAnchors({0, Rows * Pitch});
        content->Object().AddComponent<VerticalLayout>()->SetSpacing(2);
        Scroll = view->Object().AddComponent<ScrollView>();
        Scroll->Horizontal = false;
        Scroll->Content = content;
        return &content->Object();
    }
    void AddRow(int number, const Ref<SceneObject>& around) {
        constexpr int Columns = 10; // a list puts them below each other itself
        Ref<RectTransform> row = RectTransform::Create("row", around);
        row->SetAnchor({0, 1});
        row->SetPivot({0, 1});
        row->SetMeasuredSize({180, 40});
        row->SetAnchoredPosition(
            {static_cast<float>(number % Columns) * 190, -static_cast<float>(number / Columns) * Pitch});
        row->Object().AddComponent<Image>()->SetSpriteName("Panel_Row");
        row->Object().AddComponent<Button>();
        Ref<RectTransform> icon = RectTransform::Create("icon", &row->Object());
        icon->SetMeasuredSize({32, 32});
        icon->SetAnchor({0, 0.5f});
        icon->Object().AddComponent<Image>()->SetSpriteName(fmt::format("Item_Sword_{:02}", number % 20));
        Ref<RectTransform> label = RectTransform::Create("label", &row->Object());
        label->Stretch({.Left = 40, .Right = 4});
        Labels.push_back(label->Object().AddComponent<Text>());
        Labels.back()->SetText(fmt::format("무림 고수 {}", number * 7919));
    }
};

void UnchangedFrame(benchmark::State& state) {
    Crowd crowd(Crowd::AllInSight);
    for (auto _ : state) crowd.RunFrame();
}
BENCHMARK(UnchangedFrame)->Unit(benchmark::kMicrosecond);

// Ten numbers count on, as on the main screen in a fight.
void FrameWithTenNewTexts(benchmark::State& state) {
    Crowd crowd(Crowd::AllInSight);
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        for (int i = 0; i < 10; ++i) crowd.Labels[static_cast<size_t>(i * 50)]->SetText(std::to_string(frame + i));
        crowd.RunFrame();
    }
}
BENCHMARK(FrameWithTenNewTexts)->Unit(benchmark::kMicrosecond);

void ScrollingFrame(benchmark::State& state) {
    Crowd crowd(Crowd::InAList);
    float position = 0;
    for (auto _ : state) {
        position = position >= 1 ? 0 : position + 0.001f;
        crowd.Scroll->SetVerticalPosition(position);
        crowd.RunFrame();
    }
}
BENCHMARK(ScrollingFrame)->Unit(benchmark::kMicrosecond);

// Measures what it costs to arrange the screen and to find what lies under a touch, after a label has appeared or
// vanished. Nothing is drawn.
void HitTestAfterAChange(benchmark::State& state) {
    Crowd crowd(Crowd::InAList);
    for (auto _ : state) {
        crowd.Labels[7]->Object().SetActive(!crowd.Labels[7]->Object().ActiveSelf());
        benchmark::DoNotOptimize(Pointer::TopUnder({500, 500}));
    }
}
BENCHMARK(HitTestAfterAChange)->Unit(benchmark::kMicrosecond);

} // namespace
