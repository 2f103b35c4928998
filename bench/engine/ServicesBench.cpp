// Services of the engine that are used in every frame: numbers as texts, sprites and preferences by their names.
#include "engine/Assets.h"
#include "engine/Preferences.h"
#include "engine/TextTools.h"

#include <benchmark/benchmark.h>

static void FormatAmount(benchmark::State& state) {
    int64_t amount = 1234567;
    // The amount rises before each call, so the first one formatted is 1234568 and no number comes
    // twice.
    for (auto _ : state) benchmark::DoNotOptimize(FormatNumber(++amount, "#,##0"));
}
BENCHMARK(FormatAmount);

static void FormatShare(benchmark::State& state) {
    float share = 0.1234f;
    for (auto _ : state) benchmark::DoNotOptimize(FormatNumber(share += 1e-6f, "P2"));
}
BENCHMARK(FormatShare);

static void FillPattern(benchmark::State& state) {
    int minutes = 0;
    // Only the first value changes, from 1 upwards; the second stays 7.
    for (auto _ : state) benchmark::DoNotOptimize(FormatText("{0:D2}:{1:D2}", ++minutes, 7));
}
BENCHMARK(FillPattern);

static void FindSprite(benchmark::State& state) {
    // The pack is built in memory before the loop, so only the search is timed. It holds ITEM30000
    // to ITEM31999, and the one searched for is that of i = 777.
    PackWriter writer;
    for (int i = 0; i < 2000; ++i) writer.Add("ITEM" + std::to_string(30000 + i), Sprite::PackType, Sprite().ToPack());
    SpriteAtlas atlas("icons", ContentPack::OpenBytes(writer.Bytes()));
    for (auto _ : state) benchmark::DoNotOptimize(atlas.Find("ITEM30777"));
}
BENCHMARK(FindSprite);

static void ReadPreference(benchmark::State& state) {
    // Writes key0 to key99 first, so the key that the loop reads exists and holds 77.
    for (int i = 0; i < 100; ++i) Preferences().SetInt("key" + std::to_string(i), i);
    for (auto _ : state) benchmark::DoNotOptimize(Preferences().GetInt("key77"));
}
BENCHMARK(ReadPreference);
