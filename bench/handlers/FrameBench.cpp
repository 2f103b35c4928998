// Measures a frame of the field with the main screen over it. "best_ms" is the time to draw it; "copies" says how often
// as many bytes could simply be copied meanwhile. "step_ms" is the time of the game's step before it, in which the
// server's messages are handled. Other programs share the processor, so the fastest frame tells the most.
#include "art/field/Figure.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "engine/ui/Stage.h"
#include "engine/world/Animator.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldView.h"
#include "engine/world/PostProcessing.h"
#include "engine/world/Ripple.h"
#include "engine/world/Terrain.h"
#include "engine/world/Tilemap.h"
#include "handlers/Fight.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/Clickable.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {
double Seconds(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}

// Meadows with paths, water and trees around the character.
void MakeGround() {
    SceneObject::Create("ground")->AddComponent<Terrain>();
    const auto map = SceneObject::Create("looks")->AddComponent<Tilemap>();
    map->IsSeen = true;
    map->SetBounds({0, 0, 200, 200});
    for (int y = 0; y < 200; ++y)
        for (int x = 0; x < 200; ++x)
            map->SetLook(x, y,
                         TileLookName::Named((x + y) % 37 < 3                   ? "Earth"
                                             : x / 5 % 7 == 0 && y / 4 % 5 == 0 ? "Water"
                                             : (x * 7 + y * 3) % 29 == 0        ? "Grass Tree"
                                                                                : "Grass"));
}

// Gives everybody a drawn figure, since nobody has a model without content packs.
void ShowFigures() {
    int count = 0;
    for (const auto& [unique, one] : Game()._FieldObjectManage->liveFieldDic) {
        const auto animator = one->Object().AddComponent<Animator>();
        animator->SetController("Character");
        animator->SetBool("Run", true);
        one->Object().AddComponent<Figure>()->Show(count % 2 ? Figure::Kind::Monster : Figure::Kind::Person,
                                                   fmt::format("{}", count % 12));
        ++count;
    }
}

// Players, none of whom is dressed like another. Every second one fights.
void DressFigures() {
    static constexpr const char* weapons[]{"sword", "bow", "fan", "staff", "needle", "claw", "gun"};
    static constexpr const char* clothes[][8]{
        {"hat_1", "armor_1", "trousers_1", "shoes_1", "", "shield_1", "pauldrons_1", "gloves_1"},
        {"hat_2", "armor_2", "trousers_2", "shoes_2", "", "shield_2", "pauldrons_2", "gloves_2"},
        {"hat_3", "armor_3", "trousers_3", "shoes_3", "", "shield_3", "pauldrons_3", "gloves_3"},
        {"gat", "robe_blue", "skirt_red", "none", "", "none", "none", "none"}};
    uint32_t count = 0;
    for (const auto& [unique, one] : Game()._FieldObjectManage->liveFieldDic) {
        const auto figure = one->Object().GetComponent<Figure>();
        const int job = static_cast<int>(count % 7);
        FigureLook look = FigureLook::OfPlayer(job + 1, count / 7 % 2);
        uint32_t lot = count * 2654435761u;
        for (size_t place = 0; place < 8; ++place, lot = lot * 1664525u + 1013904223u)
            look.Worn.Pieces[place] = WornPiece::Named(clothes[lot >> 20 & 3][place]);
        look.Worn[WornPlace::Weapon] = WornPiece::Named(fmt::format("{}_{}", weapons[job], 1 + (lot >> 20 & 3)));
        figure->Show(Figure::Kind::Person, "");
        figure->Look = look;
        ++count;
    }
}

// Every second one strikes from time to time, and shines red for a moment when he is hit.
void Strike(int frame) {
    int count = 0;
    for (const auto& [unique, one] : Game()._FieldObjectManage->liveFieldDic) {
        if (++count % 2) continue;
        const bool isHit = (frame + count) % 30 < 6;
        one->Object().GetComponent<Figure>()->Tint =
            isHit ? Color{1, 0.4f + 0.1f * float((frame + count) % 30), 0.5f} : Color();
        if ((frame + count) % 30 == 0) one->Object().GetComponent<Animator>()->PlayFrom("Attack1", 0);
    }
}

// A wave runs over the field half of the time, and the picture shines with it.
void Shake(const Ref<Camera>& camera, const Ref<Ripple>& wave, int frame) {
    const int part = frame % 40;
    wave->SetEnabled(part < 20);
    wave->Reach = static_cast<float>(part) / 4;
    camera->GetComponent<PostProcessing>()->Profile->Bloom.Intensity =
        part < 20 ? 1 - static_cast<float>(part) / 20 : 0;
}

enum Scene {
    Crowd,   // 500 monsters and people run about, and the camera moves on
    Dressed, // as Crowd, but the players wear different clothes and half of them fight
    Walk,    // the camera moves on, and hardly anybody is there
    Still,   // hardly anybody is there, and the camera stands still
    Struck,  // as Walk, while a skill shakes the picture
};

// The field and the main screen, as one of the scenes plays on them.
class Play {
public:
    Play(Scene scene, int width, int height) : scene(scene), painter(width, height), fight(IsCrowd() ? 500 : 3) {
        MakeGround();
        Input::SetScreenSize({static_cast<float>(width), static_cast<float>(height)});
        const auto canvas = SceneObject::Create("Canvas")->AddComponent<Canvas>();
        const auto windows = SceneObject::Create("Windows")->AddComponent<UIManager>();
        windows->BaseScreenUI_ = Templates::Make<BaseScreenUI>("BaseScreenUI", &canvas->Object());
        camera = CreateFieldCamera();
        Camera::SetMain(camera);
        place = Game()._FieldObjectManage->GetMyPC()->Object().Position();
        wave = SceneObject::Create("Wave")->AddComponent<Ripple>();
        wave->Object().SetPosition(place);
        wave->Width = wave->Strength = 0.6f;
        wave->SetEnabled(false);
        if (scene == Struck) camera->Object().AddComponent<PostProcessing>();
    }
    // Until then nobody has a figure.
    void ShowEverybody() {
        ShowFigures();
        if (scene == Dressed) DressFigures();
        isEverybodySeen = true;
    }
    void Step() {
        if (IsCrowd()) fight.Walk(frames);
        if (scene == Dressed && isEverybodySeen) Strike(frames);
        if (scene == Struck) Shake(camera, wave, frames);
        if (scene != Still) place.X += frames / 100 % 2 ? -0.1f : 0.1f;
        ++frames;
        camera->Object().Parent()->SetPosition(place);
        App::RunFrame(1 / 30.0);
    }
    void Draw() {
        painter.Begin();
        painter.Clear(Color::Black);
        FieldView::Draw(painter);
        DrawCanvasesInWorld(painter);
        DrawInterface(painter);
        benchmark::DoNotOptimize(painter.Pixels());
    }

private:
    bool IsCrowd() const { return scene == Crowd || scene == Dressed; }

    const Scene scene;
    Painter painter;
    const Fight fight;
    Ref<Camera> camera;
    Ref<Ripple> wave;
    Vector3 place; // where the camera looks
    int frames = 0;
    bool isEverybodySeen = false;
};

void FramesAreDrawn(benchmark::State& state) {
    const int height = static_cast<int>(state.range(1)), width = height * 16 / 9;
    Play play(static_cast<Scene>(state.range(0)), width, height);
    constexpr double Long = 1; // seconds; every frame is faster
    double bestStep = Long;
    const auto frame = [&] {
        bestStep = std::min(bestStep, Seconds([&] { play.Step(); }));
        return Seconds([&] { play.Draw(); });
    };
    // The loading screen covers the first frames, which paint the ground.
    for (int i = 0; i < 10; ++i) frame();
    play.ShowEverybody();
    double worst = 0; // the slowest frame while the figures come into sight
    for (int i = 0; i < 200; ++i) worst = std::max(worst, frame());

    const std::vector<char> from(static_cast<size_t>(width) * static_cast<size_t>(height) * 4, 1);
    std::vector<char> to(from.size());
    double best = Long, copy = Long;
    bestStep = Long; // measured anew, now that the figures are there
    for (auto _ : state) {
        const double seconds = frame();
        state.SetIterationTime(seconds);
        best = std::min(best, seconds);
        copy = std::min(copy, Seconds([&] {
                            std::memcpy(to.data(), from.data(), to.size());
                            benchmark::ClobberMemory();
                        }));
    }
    state.counters["best_ms"] = best * 1000;
    state.counters["step_ms"] = bestStep * 1000;
    state.counters["worst_first_ms"] = worst * 1000;
    state.counters["copies"] = best / copy;
    state.counters["figures"] = FieldView::Drawn().Figures;
}
BENCHMARK(FramesAreDrawn)
    ->ArgNames({"scene", "height"})
    ->ArgsProduct({{Crowd, Dressed, Walk, Still, Struck}, {1080, 2160}})
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond);
} // namespace
