#include <benchmark/benchmark.h>

#include "world/control/AStar.h"

#include <queue>

namespace {
constexpr int Side = 512;

// A map with a third of its tiles in the way, and searches between tiles that are free.
struct Map {
    std::vector<uint8_t> Blocked = std::vector<uint8_t>(Side * Side);
    std::vector<std::pair<Int3, Int3>> Searches;

    Map() {
        uint32_t seed = 7;
        const auto next = [&](int end) { return static_cast<int>((seed = seed * 1664525 + 1013904223) >> 8) % end; };
        for (int i = 0; i < Side * Side / 12; ++i) {
            const int x = next(Side - 6), y = next(Side - 6), across = next(2);
            for (int step = 0; step < 5; ++step) Blocked[(y + step * !across) * Side + x + step * across] = 1;
        }
        while (Searches.size() < 256) {
            const Int3 from(60 + next(Side - 120), 60 + next(Side - 120));
            const Int3 to(from.X - 40 + next(81), from.Y - 40 + next(81));
            if (IsFree(from) && IsFree(to) && !(from == to)) Searches.emplace_back(from, to);
        }
    }
    bool IsFree(const Int3& tile) const {
        return tile.X >= 0 && tile.Y >= 0 && tile.X < Side && tile.Y < Side && !Blocked[tile.Y * Side + tile.X];
    }
};
const Map& TheMap() {
    static const Map map;
    return map;
}

void FindWay(benchmark::State& state) {
    const Map& map = TheMap();
    AStar search;
    search.IsWalkable = [&](const Int3& tile) { return map.IsFree(tile); };
    search.CenterOf = [](const Int3& tile) { return Vector3(float(tile.X), 0, float(tile.Y)); };
    int64_t nodes = 0;
    size_t at = 0;
    for (auto _ : state) {
        const auto& [from, to] = map.Searches[at++ % map.Searches.size()];
        int rounds = 0;
        benchmark::DoNotOptimize(search.Algorithm(from, to, rounds, /*bNear=*/true, 0, 0));
        nodes += rounds;
    }
    state.SetItemsProcessed(nodes);
}
BENCHMARK(FindWay);

// The same search written plainly with a heap, to compare. It searches the whole map, has no order for equally long
// ways, and doesn't lead near a goal that can't be reached.
void FindWayPlain(benchmark::State& state) {
    const Map& map = TheMap();
    struct Node {
        int G = 0, Parent = -1;
        bool IsClosed = false, IsKnown = false;
    };
    std::vector<Node> nodes(Side * Side);
    std::vector<int> touched;
    int64_t expanded = 0;
    size_t at = 0;
    for (auto _ : state) {
        const auto& [from, to] = map.Searches[at++ % map.Searches.size()];
        for (int number : touched) nodes[number] = {};
        touched.clear();
        std::priority_queue<std::pair<int, int>, std::vector<std::pair<int, int>>, std::greater<>> open;
        const int goal = to.Y * Side + to.X;
        open.emplace(0, from.Y * Side + from.X);
        touched.push_back(open.top().second);
        for (int rounds = 0; !open.empty() && rounds < AStar::MostRounds;) {
            const int current = open.top().second;
            open.pop();
            if (current == goal) break;
            if (std::exchange(nodes[current].IsClosed, true)) continue;
            ++rounds;
            ++expanded;
            for (int dy = -1; dy <= 1; ++dy)
                for (int dx = -1; dx <= 1; ++dx) {
                    const Int3 tile(current % Side + dx, current / Side + dy);
                    if (!map.IsFree(tile)) continue;
                    const int number = tile.Y * Side + tile.X, g = nodes[current].G + (dx && dy ? 14 : 10);
                    Node& node = nodes[number];
                    if (node.IsClosed || (node.IsKnown && g >= node.G)) continue;
                    if (!node.IsKnown) touched.push_back(number);
                    node = {g, current, false, true};
                    open.emplace(g + 10 * (std::abs(tile.X - to.X) + std::abs(tile.Y - to.Y)), number);
                }
        }
        std::vector<int> way;
        for (int number = goal; number >= 0; number = nodes[number].Parent) way.push_back(number);
        benchmark::DoNotOptimize(way.data());
    }
    state.SetItemsProcessed(expanded);
}
BENCHMARK(FindWayPlain);
} // namespace
