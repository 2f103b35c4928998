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
    Stage Window{Screen::Options{.Width = 1920, .Height = 1080, .Title = "", .Window = false}};
    Ref<Canvas> On;
    std::vector<Ref<Text>> Labels;

    explicit Crowd(bool inList = false) {
        App::Reset();
        Input::SetScreenSize({1920, 1080});
        On = SceneObject::Create("Canvas")->AddComponent<Canvas>();
        Ref<SceneObject> around = &On->Object();
        if (inList) around = MakeList();
        for (int i = 0; i < 500; ++i) {
            float column = static_cast<float>(i % 10), line = static_cast<float>(i / 10);
            Ref<RectTransform> row = RectTransform::Create("row", around);
            row->SetAnchor({0, 1});
            row->SetPivot({0, 1});
            row->SetSize({180, 40});
            row->SetAnchoredPosition({column * 190, -line * 42});
            row->Object().AddComponent<Image>()->SetSpriteName("Panel_Row");
            row->Object().AddComponent<Button>();
            Ref<RectTransform> icon = RectTransform::Create("icon", &row->Object());
            icon->SetSize({32, 32});
            icon->SetAnchor({0, 0.5f});
            icon->Object().AddComponent<Image>()->SetSpriteName(fmt::format("Item_Sword_{:02}", i % 20));
            Ref<RectTransform> label = RectTransform::Create("label", &row->Object());
            label->Stretch(40, 0, 4, 0);
            Labels.push_back(label->Object().AddComponent<Text>());
            Labels.back()->SetText(fmt::format("무림 고수 {}", i * 7919));
        }
        App::RunFrames(2);
    }
    Ref<SceneObject> MakeList() {
        Ref<RectTransform> view = RectTransform::Create("view", &On->Object());
        view->Stretch();
        view->Object().AddComponent<Image>();
        view->Object().AddComponent<Mask>();
        Ref<RectTransform> content = RectTransform::Create("content", &view->Object());
        content->SetAnchors({0, 1}, {1, 1});
        content->SetPivot({0.5f, 1});
        content->SetSize({0, 500 * 42});
        content->Object().AddComponent<VerticalLayout>()->SetSpacing(2);
        Scroll = view->Object().AddComponent<ScrollView>();
        Scroll->Horizontal = false;
        Scroll->Content = content;
        return &content->Object();
    }
    ~Crowd() { App::Reset(); }
    // Asks for the pixels, too, because the canvas only puts them together when somebody asks.
    void RunFrame() {
        App::RunFrame(1.0 / 60);
        benchmark::DoNotOptimize(Window.TheScreen.Canvas().Pixels());
    }
    Ref<ScrollView> Scroll;
};

void UnchangedFrame(benchmark::State& state) {
    Crowd crowd;
    for (auto _ : state) crowd.RunFrame();
}
BENCHMARK(UnchangedFrame)->Unit(benchmark::kMicrosecond);

// Ten numbers count on, as on the main screen in a fight.
void FrameWithTenNewTexts(benchmark::State& state) {
    Crowd crowd;
    int frame = 0;
    for (auto _ : state) {
        ++frame;
        for (int i = 0; i < 10; ++i) crowd.Labels[static_cast<size_t>(i * 50)]->SetText(std::to_string(frame + i));
        crowd.RunFrame();
    }
}
BENCHMARK(FrameWithTenNewTexts)->Unit(benchmark::kMicrosecond);

void ScrollingFrame(benchmark::State& state) {
    Crowd crowd(true);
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
    Crowd crowd(true);
    for (auto _ : state) {
        crowd.Labels[7]->Object().SetActive(!crowd.Labels[7]->Object().ActiveSelf());
        benchmark::DoNotOptimize(Pointer::TopUnder({500, 500}));
    }
}
BENCHMARK(HitTestAfterAChange)->Unit(benchmark::kMicrosecond);

} // namespace
