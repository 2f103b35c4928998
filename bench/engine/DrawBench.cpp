// What the painter takes for a whole screen, for a field of figures, and for a single picture or text that is new.
#include <benchmark/benchmark.h>

#include "art/field/FigureArt.h"
#include "art/field/LandArt.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteArt.h"
#include "engine/draw/TextLayout.h"

namespace {

// Where a thing stands when all stand in rows, a step apart.
Vector2 PlaceOf(int number, int inRow, Vector2 step) {
    return {static_cast<float>(number % inRow) * step.X, static_cast<float>(number / inRow) * step.Y};
}

std::vector<TextLayout> Labels(int count) {
    std::vector<TextLayout> labels(count);
    for (int i = 0; i < count; ++i) {
        TextStyle style;
        style.Size = 18 + static_cast<float>(i % 3) * 4;
        labels[i].SetStyle(style);
        labels[i].SetBox({200, 30});
        labels[i].SetText(fmt::format("무림 고수 <color=#FFE872>{}</color>", i * 7919));
    }
    return labels;
}

// A crowded screen: a background, 1,000 boxes and pictures, 500 labels.
void Frame(benchmark::State& state) {
    Painter painter(1920, 1080);
    std::vector<TextLayout> labels = Labels(500);
    auto background = Picture::FromArt({1920, 1080}, [](ArtPen& pen, Vector2 size) {
        pen.Box(0, 0, size.X, size.Y).FillDown(Hex(0x304030), Hex(0x101810));
    });
    auto icon = Picture::FromArt({60, 60}, [](ArtPen& pen, Vector2 size) {
        pen.Circle(size.X / 2, size.Y / 2, size.X / 2).FillRound(Hex(0xFFE0A0), Hex(0x603010));
    });
    auto panel = Picture::FromArt({180, 56}, [](ArtPen& pen, Vector2 size) {
        pen.Box(1, 1, size.X - 2, size.Y - 2, 8).Keep().FillDown(Hex(0x3B2A20), Hex(0x1D1310));
        pen.Stroke(Hex(0xC79A3F), 2);
    });
    for (auto _ : state) {
        painter.Begin();
        painter.DrawPicture(*background, {0, 0, 1920, 1080});
        for (int i = 0; i < 1000; ++i) {
            const Vector2 at = PlaceOf(i, 20, {95, 20});
            if (i % 2)
                painter.DrawPicture(*panel, {at.X, at.Y, 180, 56});
            else
                painter.DrawPicture(*icon, {at.X, at.Y, 60, 60});
        }
        for (int i = 0; i < 500; ++i) painter.DrawText(labels[i], PlaceOf(i, 10, {190, 21}), Color::White);
        benchmark::DoNotOptimize(painter.Pixels());
    }
}
BENCHMARK(Frame)->Unit(benchmark::kMillisecond);

// The field with 200 figures that walk.
void Field(benchmark::State& state) {
    Painter painter(1920, 1080);
    float phase = 0;
    for (auto _ : state) {
        painter.Begin();
        for (int i = 0; i < 1000; ++i) DrawGround(painter, GroundKind::Grass, i, PlaceOf(i, 20, {100, 22}), 96, 48);
        phase += 0.02f;
        for (int i = 0; i < 200; ++i)
            DrawFigure(painter, FigureLook::OfPlayer(i % 8, i % 2), PlaceOf(i, 20, {95, 100}) + Vector2{0, 90},
                       static_cast<Facing>(i % 8), FigurePose::Walk, phase + static_cast<float>(i) * 0.1f);
        benchmark::DoNotOptimize(painter.Pixels());
    }
}
BENCHMARK(Field)->Unit(benchmark::kMillisecond);

// Red ground that covers nearly the whole screen and grows around a calm place, as some moves of bosses mark it.
void LargeMarks(benchmark::State& state) {
    Painter painter(1920, 1080);
    const Vector2 middle{960, 540};
    // A square that lies on the ground, so it is seen with one corner in front.
    const auto square = [&](float reach) {
        return std::vector<Vector2>{middle - Vector2{reach, 0}, middle - Vector2{0, reach / 2},
                                    middle + Vector2{reach, 0}, middle + Vector2{0, reach / 2}};
    };
    const auto around = [&](float reach) {
        std::vector<Vector2> area = square(reach);
        area.push_back(area.front());
        const std::vector<Vector2> calm = square(100);
        area.push_back(calm.front());
        area.insert(area.end(), calm.rbegin(), calm.rend());
        return area;
    };
    float part = 0;
    for (auto _ : state) {
        part = part < 1 ? part + 0.01f : 0;
        painter.SetPatience(1000);
        painter.Begin();
        painter.Clear(Color::Black);
        painter.Translate({part * 20, 0}); // the camera moves
        for (const float reach : {1500.f, 100 + 1400 * part}) {
            painter.FillPolygon(around(reach), Color::Red.WithAlpha(0.4f));
            painter.DrawLines(square(reach), Color::Red, 4, true);
        }
        benchmark::DoNotOptimize(painter.Pixels());
    }
}
BENCHMARK(LargeMarks)->Unit(benchmark::kMillisecond)->UseRealTime();

// A sprite that was never seen before, as when a window opens for the first time.
void NewSprite(benchmark::State& state) {
    Painter painter(100, 100);
    int number = 0;
    for (auto _ : state) {
        painter.DrawPicture(*SpriteArt::Find(fmt::format("Item_Ticket_Coat_{}", ++number)), {0, 0, 80, 80});
        benchmark::DoNotOptimize(painter.Pixels());
    }
}
BENCHMARK(NewSprite)->Unit(benchmark::kMicrosecond);

// A label whose number changes in every frame: measured, arranged and drawn anew.
void ChangedLabel(benchmark::State& state) {
    Painter painter(400, 100);
    std::vector<TextLayout> labels = Labels(1);
    int number = 0;
    for (auto _ : state) {
        labels[0].SetText(fmt::format("남은 시간 {}초", ++number));
        benchmark::DoNotOptimize(labels[0].PreferredWidth());
        painter.DrawText(labels[0], {0, 0}, Color::White);
        benchmark::DoNotOptimize(painter.Pixels());
    }
}
BENCHMARK(ChangedLabel)->Unit(benchmark::kMicrosecond);

// Measures 500 labels over and over, and gives one of them the text that it already has. Neither has to arrange any
// text anew.
void UnchangedLabels(benchmark::State& state) {
    std::vector<TextLayout> labels = Labels(500);
    std::string text(labels[7].Text());
    for (auto _ : state)
        for (TextLayout& label : labels) {
            labels[7].SetText(text);
            benchmark::DoNotOptimize(label.PreferredHeight(200) + label.PreferredWidth());
        }
}
BENCHMARK(UnchangedLabels)->Unit(benchmark::kMicrosecond);

} // namespace
