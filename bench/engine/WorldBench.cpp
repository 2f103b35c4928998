// The field without the game: a crowd that walks, the same crowd drawn, and a large map that is read.
#include <benchmark/benchmark.h>

#include "art/field/Figure.h"
#include "engine/App.h"
#include "engine/Engine.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Input.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/Physics.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Terrain.h"
#include "engine/world/Tilemap.h"

namespace {

// Walks in a circle and asks for the ground below it in every frame.
class Walker : public Component {
public:
    // The centre of a circle with a radius of 2. Its Y has no effect, because the height comes
    // from the ground.
    Vector3 Middle;
    // The angle on the circle in radians. It grows by the frame time, so a full round takes about
    // 6.28 of its units.
    float Way = 0;
    // Limits the search to the layer that MakeCrowd gives the ground. Without a common layer the
    // walker would find no ground and stay at height 0.
    uint32_t Ground = Layers::Mask({"Terrain"});

protected:
    void Step() override {
        Way += Clock::FrameTime();
        Vector3 at = Middle + Vector3(std::sin(Way) * 2, 0, std::cos(Way) * 2);
        // The search starts at height 100 and reaches 150 down, thus to -50. Where it finds
        // nothing, the walker stands at 0.
        at.Y = Physics::HeightBelow({at.X, 100, at.Z}, 150, Ground).value_or(0);
        Object().SetPosition(at);
        // 57.3 turns radians into degrees, and the 90 more make him look along the circle instead
        // of away from its centre: at Way 0 he stands on the +Z side and moves towards +X.
        Object().SetRotation(Quaternion::Euler(0, Way * 57.3f + 90, 0));
    }
};

// 500 walking figures, all in sight.
void MakeCrowd() {
    // 20 rows of 25 make the 500 figures.
    constexpr int Rows = 20, OfRow = 25;
    App::Reset();
    AnimationTable::ReadFolder();
    Ref<Camera> camera = CreateFieldCamera();
    // The camera hangs on a parent, and it is the parent that is moved, to the point around which
    // the crowd stands.
    camera->Object().Parent()->SetPosition({100, 0, 100});
    Camera::SetMain(camera);
    auto terrain = SceneObject::Create("ground")->AddComponent<Terrain>();
    // Walker searches this layer only, so the ground has to be on it before the first frame runs.
    terrain->Object().Layer = Layers::Index("Terrain");
    for (int i = 0; i < Rows * OfRow; ++i) {
        Ref<SceneObject> object = SceneObject::Create("figure");
        auto walker = object->AddComponent<Walker>();
        // Centres the crowd on (100, 100): columns run from -12 to 12 and rows from -10 to 9,
        // which puts the middles of the circles at X 91.6 to 108.4 and Z 90 to 109.
        const int column = i % OfRow - OfRow / 2, row = i / OfRow - Rows / 2;
        walker->Middle = Vector3(100 + static_cast<float>(column) * 0.7f, 0, 100 + static_cast<float>(row));
        // Neighbours start one radian apart, so they neither walk in step nor look in the same
        // direction.
        walker->Way = static_cast<float>(i);
        object->AddComponent<CapsuleCollider>();
        auto animator = object->AddComponent<Animator>();
        animator->SetController("Character");
        animator->SetBool("Run", true);
        auto figure = object->AddComponent<Figure>();
        // Since 12 is even, monsters get the odd numbers 1 to 11 and persons the even ones 0 to
        // 10: twelve different looks in all.
        figure->Show(i % 2 ? Figure::Kind::Monster : Figure::Kind::Person, fmt::format("{}", i % 12));
    }
}

void FiguresWalk(benchmark::State& state) {
    MakeCrowd();
    // Only the step of the game is timed here. FiguresAreDrawn adds the painting of the same
    // crowd.
    for (auto _ : state) App::RunFrame(1 / 30.0);
    App::Reset();
}
BENCHMARK(FiguresWalk)->Unit(benchmark::kMicrosecond);

void FiguresAreDrawn(benchmark::State& state) {
    MakeCrowd();
    // The argument is the height, and the width follows at 16 to 9: 720 gives 1280, 1080 gives
    // 1920.
    int height = static_cast<int>(state.range(0)), width = height * 16 / 9;
    Input::SetScreenSize({static_cast<float>(width), static_cast<float>(height)});
    Painter painter(width, height);
    auto frame = [&] {
        App::RunFrame(1 / 30.0);
        FieldView::Draw(painter);
        benchmark::DoNotOptimize(painter.Pixels());
    };
    for (int i = 0; i < 200; ++i) frame(); // before the measuring each figure is drawn once from all sides
    for (auto _ : state) frame();
    // Has to be read before the reset below; it tells how many figures the last picture held.
    state.counters["seen"] = FieldView::Drawn().Figures;
    App::Reset();
}
BENCHMARK(FiguresAreDrawn)->Arg(720)->Arg(1080)->Unit(benchmark::kMillisecond);

// The crowd through one of the effects that distort the field: the second picture they need costs time, too.
struct Distortion {
    const char* Name;
    VolumeProfile Effects;
};
// The benchmark's argument is an index into this table, and the name there becomes the label of
// the result.
const Distortion Distortions[] = {
    {"DepthOfField 10", {.DepthOfField = {true, 10}}},
    {"DepthOfField 30", {.DepthOfField = {true, 30}}},
    {"DepthOfField 50", {.DepthOfField = {true, 50}}},
    {"DepthOfField 90", {.DepthOfField = {true, 90}}},
    {"SideBlur 1", {.SideBlur = {true, 1, 0.5f}}},
    {"ChromaticAberration 0.5", {.ChromaticAberration = {true, 0.5f}}},
    {"LensDistortion 0.3", {.LensDistortion = {true, 0.3f}}},
    {"MotionBlur", {.MotionBlur = {true}}},
    {"Bloom 1", {.Bloom = {true, 1, 0.45f}}},
};
void FieldIsDistorted(benchmark::State& state) {
    // Has to come first, because it sets the main camera to which the effects are attached below.
    MakeCrowd();
    const Distortion& how = Distortions[state.range(0)];
    *Camera::Main()->Object().AddComponent<PostProcessing>()->Profile = how.Effects;
    Input::SetScreenSize({1280, 720});
    Painter painter(1280, 720);
    const auto frame = [&] {
        App::RunFrame(1 / 30.0);
        FieldView::Draw(painter);
        benchmark::DoNotOptimize(painter.Pixels());
    };
    // As in FiguresAreDrawn, these frames are not timed, so the first drawing of the figures stays
    // out of the result.
    for (int i = 0; i < 200; ++i) frame();
    for (auto _ : state) frame();
    state.SetLabel(how.Name);
    App::Reset();
}
// DenseRange includes its end, hence the size less one: the nine entries are 0 to 8.
BENCHMARK(FieldIsDistorted)->DenseRange(0, std::size(Distortions) - 1)->Unit(benchmark::kMillisecond);

void MapIsRead(benchmark::State& state) {
    App::Reset();
    auto map = SceneObject::Create("map")->AddComponent<Tilemap>();
    constexpr int Side = 512;
    std::string text = fmt::format("bounds 0 0 {} {}\ntile # Block\ntile = Safe\nrows\n", Side, Side);
    for (int y = 0; y < Side; ++y) {
        // Six signs repeat across the whole map. As 512 leaves 2 when divided by 6, each row
        // starts two signs later than the one before, and every third row is the same again.
        for (int x = 0; x < Side; ++x) text += "#..=.."[(y * Side + x) % 6];
        text += '\n';
    }
    // The text is complete before the loop, so only reading is timed. The same map takes it in
    // again on each pass.
    for (auto _ : state) benchmark::DoNotOptimize(map->Read(text));
    App::Reset();
}
BENCHMARK(MapIsRead)->Unit(benchmark::kMicrosecond);

} // namespace
