// A crowded field: what the server's messages take there, and what the game asks all the time, such as whether a tile
// is free.
#include "Allocations.h"
#include "engine/App.h"
#include "handlers/Fight.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Combat.h"
#include "protocol/PackedDetails.h"
#include "protocol/PackedValues.h"
#include "protocol/World.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace {
constexpr int PacketsInFrame = 100;

// 300 monsters around the player's character, and 5,000 messages a second: every other one moves a monster one tile to
// and fro, the others are blows at the character. Only their handling is timed, not the frames between them.
void ReceiveCrowdedFight(benchmark::State& state) {
    constexpr int Monsters = 300;
    const Fight fight(Monsters);
    NetworkProcess& process = *Game().networkProcess;
    int64_t packets = 0, allocations = 0;
    for (auto _ : state) {
        const int64_t before = CountAllocations();
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < PacketsInFrame; ++i, ++packets) {
            const int64_t number = packets / 2;
            const size_t who = static_cast<size_t>(number % Monsters);
            if (packets % 2 == 0) {
                process.ReceiveNPCMove(fight.StepOf(who, number / Monsters % 2 != 0));
            } else {
                SP_Attack blow;
                blow.dwFieldUnique = Fight::First + static_cast<uint32_t>(who);
                blow.dwFieldUnique_Target = Fight::Own;
                blow._position = PackedValues::CombineXY(Fight::Middle, Fight::Middle);
                blow._result = HitDetail::LifePercent.Of(90);
                blow._ui32Damage[0] = 12;
                process.ReceiveAttack(blow);
            }
        }
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        allocations += CountAllocations() - before;
        App::RunFrame(0.02);
    }
    state.SetItemsProcessed(packets);
    state.counters["allocations"] = static_cast<double>(allocations) / static_cast<double>(packets);
}
BENCHMARK(ReceiveCrowdedFight)->UseManualTime();

// 500 monsters in view keep walking. The result is the time of a frame, divided by the number of monsters.
void CrowdWalks(benchmark::State& state) {
    constexpr size_t Monsters = 500;
    const Fight fight(Monsters);
    int64_t frames = 0;
    for (auto _ : state) {
        state.PauseTiming();
        fight.Walk(frames++);
        state.ResumeTiming();
        App::RunFrame(1 / 30.0);
    }
    state.SetItemsProcessed(frames * static_cast<int64_t>(Monsters));
}
BENCHMARK(CrowdWalks)->Unit(benchmark::kMicrosecond);

// Whether a tile can be walked on: the search for a way asks this at every step.
void AskForTiles(benchmark::State& state) {
    const Fight fight(1);
    int at = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(Game().IsTileAvailable({50 + at % 100, 60 + at / 100 % 80, 0}));
        ++at;
    }
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(AskForTiles);

void AskForTexts(benchmark::State& state) {
    const Fight fight(1);
    const std::string keys[]{"SYSTEM.PK.SAFETILE", "UI.CLONE.SLOT_ADD", "UI.SELECT.PARTISAN.SAPA"};
    size_t at = 0;
    for (auto _ : state) benchmark::DoNotOptimize(GameMain::GetTranslationFile(keys[at++ % std::size(keys)]));
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(AskForTexts);
} // namespace
