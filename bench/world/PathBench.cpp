// The search for a way through the field, and a plain one to compare.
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
        const auto below = [&](int end) { return static_cast<int>((seed = seed * 1664525 + 1013904223) >> 8) % end; };
        constexpr int Walls = Side * Side / 12, Length = 5; // tiles
        for (int i = 0; i < Walls; ++i) {
            const int x = below(Side - Length - 1), y = below(Side - Length - 1), across = below(2);
            for (int step = 0; step < Length; ++step) Blocked[(y + step * !across) * Side + x + step * across] = 1;
        }
        constexpr int Rim = 60, Reach = 40; // tiles from the map's end to where a way begins, and to its goal
        while (Searches.size() < 256) {
            const Int3 from(Rim + below(Side - 2 * Rim), Rim + below(Side - 2 * Rim));
            const Int3 to(from.X - Reach + below(2 * Reach + 1), from.Y - Reach + below(2 * Reach + 1));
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
        benchmark::DoNotOptimize(search.Algorithm(from, to, /*bNear=*/true));
        nodes += search.idebugCoung;
    }
    state.SetItemsProcessed(nodes);
}
BENCHMARK(FindWay);

// The same search written plainly with a heap, to compare. It searches the whole map, has no order for equally long
// ways, and doesn't lead near a goal that can't be reached.
class PlainSearch {
public:
    explicit PlainSearch(const Map& map) : map(map), nodes(Side * Side) {}

    // The numbers of the tiles on the way, from the goal on.
    std::vector<int> Way(const Int3& from, const Int3& to) {
        for (int number : touched) nodes[number] = {};
        touched.clear();
        const int start = NumberOf(from), goal = NumberOf(to);
        open = Open();
        open.emplace(0, start);
        touched.push_back(start);
        for (int rounds = 0; !open.empty() && rounds < AStar::MostRounds;) {
            const int current = open.top().second;
            open.pop();
            if (current == goal) break;
            if (std::exchange(nodes[current].IsClosed, true)) continue;
            ++rounds;
            ++Expanded;
            OpenAround(current, to);
        }
        std::vector<int> way;
        for (int number = goal; number >= 0; number = nodes[number].Parent) way.push_back(number);
        return way;
    }
    int64_t Expanded = 0; // nodes, in all searches

private:
    using Open = std::priority_queue<std::pair<int, int>, std::vector<std::pair<int, int>>, std::greater<>>;
    struct Node {
        int G = 0, Parent = -1;
        bool IsClosed = false, IsKnown = false;
    };
    static int NumberOf(const Int3& tile) { return tile.Y * Side + tile.X; }

    void OpenAround(int current, const Int3& to) {
        constexpr int Straight = 10, Diagonal = 14;
        for (int dy = -1; dy <= 1; ++dy)
            for (int dx = -1; dx <= 1; ++dx) {
                const Int3 tile(current % Side + dx, current / Side + dy);
                if (!map.IsFree(tile)) continue;
                const int number = NumberOf(tile), g = nodes[current].G + (dx && dy ? Diagonal : Straight);
                Node& node = nodes[number];
                if (node.IsClosed || (node.IsKnown && g >= node.G)) continue;
                if (!node.IsKnown) touched.push_back(number);
                node = {g, current, false, true};
                open.emplace(g + Straight * (std::abs(tile.X - to.X) + std::abs(tile.Y - to.Y)), number);
            }
    }

    const Map& map;
    std::vector<Node> nodes;
    std::vector<int> touched; // nodes of the last search
    Open open;                // numbers of tiles, the most promising on top
};

void FindWayPlain(benchmark::State& state) {
    const Map& map = TheMap();
    PlainSearch search(map);
    size_t at = 0;
    for (auto _ : state) {
        const auto& [from, to] = map.Searches[at++ % map.Searches.size()];
        benchmark::DoNotOptimize(search.Way(from, to).data());
    }
    state.SetItemsProcessed(search.Expanded);
}
BENCHMARK(FindWayPlain);
} // namespace
