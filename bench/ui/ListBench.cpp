// What a list takes that is scrolled, however long it is: it has objects only for the rows in sight.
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

// Scrolls a list of 10,000 rows by one row per iteration and reports how many allocations and how
// many filled rows that takes on average. BenchWindow owns the list and only counts the calls of
// SetListItem, so no work on a row's contents is mixed into the result. The layouts refer to both
// classes and to the field List by name, so these names must match those given to COMPONENT.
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

// It moves on by one row a frame.
void ScrollList(benchmark::State& state) {
    constexpr int Rows = 10'000, InSight = 10;
    App::Reset();
    Input::SetScreenSize({1920, 1080});
    Ref<SceneObject> canvas = SceneObject::Create("Canvas");
    canvas->AddComponent<Canvas>();
    Templates::SetLayout("BenchRow", "BenchRow height=100\n");
    Templates::SetLayout("Bench", "BenchWindow\n  List fill=0 row=BenchRow gap=10\n");
    Ref<BenchWindow> window = Templates::Make<BenchWindow>("Bench", canvas);
    window->List->ScrollListSet(Rows);
    // These frames run before the counters start, so what setting up the list takes stays out of
    // them.
    App::RunFrames(2);
    const Ref<ScrollView>& view = window->List->ScrollRect;
    // With 10 of 10,000 rows in sight there are 9,990 steps from top to bottom, so Row is 1/9990.
    constexpr float Start = 1, Row = 1.f / (Rows - InSight); // the position goes down to 0
    float at = Start;
    window->Filled = 0;
    int64_t before = CountAllocations();
    for (auto _ : state) {
        // Goes back to the top while a step is still left, so rounding can't take the position
        // below 0.
        at = at < 2 * Row ? Start : at - Row;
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
