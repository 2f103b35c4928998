#include <benchmark/benchmark.h>

#include "Allocations.h"
#include "engine/App.h"
#include "engine/Engine.h"
#include "engine/template/Templates.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class BenchRow : public ListItem {};
class BenchWindow : public UICon {
public:
    Ref<InfinitScroll> List;
    int Filled = 0;
    void SetListItem(int, const Ref<ListItem>&, bool, int) override { ++Filled; }
};
COMPONENT(BenchRow, ListItem, FIELDS(), ACTIONS())
COMPONENT(BenchWindow, UICon, FIELDS(List), ACTIONS())

namespace {

// A list of 10,000 entries that moves on by one line a frame.
void ScrollList(benchmark::State& state) {
    App::Reset();
    Input::SetScreenSize({1920, 1080});
    Ref<SceneObject> canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Templates::SetLayout("BenchRow", "BenchRow height=100\n");
    Templates::SetLayout("Bench", "BenchWindow\n  List fill=0 row=BenchRow gap=10\n");
    Ref<BenchWindow> window = Templates::Make<BenchWindow>("Bench", canvas);
    window->List->ScrollListSet(10'000);
    App::RunFrames(2);
    const Ref<ScrollView>& view = window->List->ScrollRect;
    float at = 1, line = 1 / 9990.f;
    window->Filled = 0;
    int64_t before = CountAllocations();
    for (auto _ : state) {
        at = at < 2 * line ? 1 : at - line;
        view->SetVerticalPosition(at);
        window->List->InfinitScrollOnValueChanged();
    }
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(CountAllocations() - before), benchmark::Counter::kAvgIterations);
    state.counters["rows filled"] = benchmark::Counter(window->Filled, benchmark::Counter::kAvgIterations);
    App::Reset();
}
BENCHMARK(ScrollList);

} // namespace
