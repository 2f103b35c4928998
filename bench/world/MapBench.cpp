#include <benchmark/benchmark.h>

#include "engine/App.h"
#include "engine/Engine.h"
#include "engine/Files.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Input.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/Light.h"
#include "map/MapObject.h"

// A run through a map: the place and its light are those of a village and of a cave.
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
