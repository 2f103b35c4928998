// What it takes to enter a map, and to draw it while the player runs.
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

namespace {
// The cave has a light of its own. The quiz yard is small: 64 x 64 tiles.
enum Map { Village = 101, Cave = 301, QuizYard = 471 };

std::string TextOf(Map map) {
    return Files::Read(fmt::format("content/maps/Map_{:04}.txt", static_cast<int>(map))).value();
}

// Draws a run through a map, over and over.
void MapsAreDrawn(benchmark::State& state) {
    App::Reset();
    const Map shown = static_cast<Map>(state.range(0));
    const Ref<MapObject> map = MapObject::Make(shown, TextOf(shown), nullptr);
    if (shown == Cave) {
        map->_DirectionLight->Tint = {0.4f, 0.4f, 0.5f, 1};
        SceneObject::Create("lamp")->AddComponent<Light>();
    }
    const Vector3 start = shown == Cave ? Vector3(110, 0, 60) : Vector3(200, 0, 70);
    const float length = shown == Cave ? 20 : 60;
    const Ref<Camera> camera = CreateFieldCamera();
    Camera::SetMain(camera);
    Input::SetScreenSize({1280, 720});
    Painter painter(1280, 720);
    float way = 0;
    for (auto _ : state) {
        way += 0.1f;
        if (way > length) way = 0;
        camera->Object().Parent()->SetPosition(start + Vector3(way, 0));
        App::RunFrame(1 / 30.0);
        FieldView::Draw(painter);
        benchmark::DoNotOptimize(painter.Pixels());
    }
    App::Reset();
}
BENCHMARK(MapsAreDrawn)->Arg(Village)->Arg(Cave)->Unit(benchmark::kMillisecond);

// The text of a map with so many tiles to each side, in which the tiles of another one are repeated.
std::string Enlarged(const std::string& text, int side) {
    const List<std::string> lines = SplitLines(text);
    const int firstRow = lines.IndexOf("rows") + 1;
    const int height = std::stoi(lines[0].substr(lines[0].rfind(' '))); // "bounds 0 0 208 96"
    std::string large = fmt::format("bounds 0 0 {} {}\n", side, side);
    for (int i = 1; i < firstRow; ++i) large += lines[i] + "\n";
    for (int y = 0; y < side; ++y) {
        std::string row;
        while (static_cast<int>(row.size()) < side) row += lines[firstRow + y % height];
        large += row.substr(0, static_cast<size_t>(side)) + "\n";
    }
    return large;
}

// Enters a map, whose blocks around the player are built at once: however large it is, that takes the same time.
void MapsAreEntered(benchmark::State& state) {
    const int side = static_cast<int>(state.range(1)); // 0: as it is
    std::string text = TextOf(static_cast<Map>(state.range(0)));
    if (side != 0) text = Enlarged(text, side);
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
BENCHMARK(MapsAreEntered)->Args({QuizYard, 0})->Args({Village, 0})->Args({Village, 512})->Unit(benchmark::kMicrosecond);
} // namespace
