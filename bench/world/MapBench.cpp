#include <benchmark/benchmark.h>

#include "engine/App.h"
#include "engine/Engine.h"
#include "engine/Files.h"
#include "engine/TextTools.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/Light.h"
#include "map/MapControl.h"
#include "map/MapObject.h"

// Draws a run through map 101, a village, or map 301, a cave with its own light.
static void MapsAreDrawn(benchmark::State& state) {
    App::Reset();
    const bool isCave = state.range(0) == 301;
    const std::string text = Files::Read(fmt::format("content/maps/Map_{:04}.txt", state.range(0))).value();
    const Ref<MapObject> map = MapObject::Make(static_cast<int>(state.range(0)), text, nullptr);
    Vector3 place = isCave ? Vector3(110, 0, 60) : Vector3(200, 0, 70);
    if (isCave) {
        map->_DirectionLight->Tint = {0.4f, 0.4f, 0.5f, 1};
        SceneObject::Create("lamp")->AddComponent<Light>();
    }
    const Ref<Camera> camera = CreateFieldCamera();
    Camera::SetMain(camera);
    Input::SetScreenSize({1280, 720});
    Painter painter(1280, 720);
    for (auto _ : state) {
        place.X += 0.1f;
        if (place.X > (isCave ? 130 : 260)) place.X -= isCave ? 20 : 60;
        camera->Object().Parent()->SetPosition(place);
        App::RunFrame(1 / 30.0);
        FieldView::Draw(painter);
        benchmark::DoNotOptimize(painter.Pixels());
    }
    App::Reset();
}
BENCHMARK(MapsAreDrawn)->Arg(101)->Arg(301)->Unit(benchmark::kMillisecond);

// Enters a map, whose blocks around the player are built at once. The first map has 64 x 64 tiles, the second 208 x 96,
// and the third repeats the second until it has 512 x 512.
static void MapsAreEntered(benchmark::State& state) {
    const int side = static_cast<int>(state.range(1));
    std::string text = Files::Read(fmt::format("content/maps/Map_{:04}.txt", state.range(0))).value();
    if (side != 0) {
        const List<std::string> lines = SplitLines(text);
        const int rows = lines.IndexOf("rows") + 1, height = 96;
        text = fmt::format("bounds 0 0 {} {}\n", side, side);
        for (int i = 1; i < rows; ++i) text += lines[i] + "\n";
        for (int y = 0; y < side; ++y) {
            std::string row;
            while (static_cast<int>(row.size()) < side) row += lines[rows + y % height];
            text += row.substr(0, static_cast<size_t>(side)) + "\n";
        }
    }
    for (auto _ : state) {
        state.PauseTiming();
        App::Reset();
        const auto blocks = SceneObject::Create("Map")->AddComponent<MapControl>();
        state.ResumeTiming();
        blocks->SetMapObject(&MapObject::Make(0, text, &blocks->Object(), MapObject::Parts::ComeAndGo)->Object());
        blocks->EnterMap({40, 40});
    }
    App::Reset();
}
BENCHMARK(MapsAreEntered)->Args({471, 0})->Args({101, 0})->Args({101, 512})->Unit(benchmark::kMicrosecond);
