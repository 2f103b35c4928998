#include "tools/play/FarWay.h"

#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "protocol/TileMeanings.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <queue>

namespace {
// Steps to all sides, the straight ones first, so that the way has no needless turns.
constexpr std::pair<int, int> StraightFirst[]{{1, 0}, {-1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}};

bool IsOpen(int x, int y) {
    const std::string name = Game().GetTileName(x, y);
    return name != TileMeaning::Wall && !name.starts_with(TileMeaning::DeepWater) &&
           !name.starts_with(TileMeaning::Exit);
}

// Spreads over the open ground from a tile until it comes to another one. Tiles are numbered row by row.
class Search {
public:
    static bool IsOnMap(const Int3& tile) {
        const int width = Game().BoundSizeX;
        return tile.X >= 0 && tile.X < width && tile.Y >= 0 && tile.X + tile.Y * width < Game().AllTiles.Count();
    }
    Search(const Int3& from, const Int3& goal)
        : start(NumberOf(from)), before(static_cast<size_t>(Game().AllTiles.Count()), Unreached) {
        Reach(start, start);
        while (!open.empty()) {
            const int number = open.front();
            open.pop();
            const Int3 at = TileOf(number);
            if (StepsBetween(at, goal) < StepsBetween(Nearest(), goal)) nearest = number;
            if (at == goal) return;
            for (const auto& [dx, dy] : StraightFirst) {
                const Int3 next(at.X + dx, at.Y + dy);
                if (IsOnMap(next) && !IsReached(next) && IsOpen(next.X, next.Y)) Reach(NumberOf(next), number);
            }
        }
    }
    Int3 Nearest() const { return TileOf(nearest); } // the reached tile that is nearest to the goal, or the goal itself
    // The way to the nearest tile: the end of each leg.
    List<Int3> Legs() const {
        List<Int3> way;
        int steps = 0; // back from its end
        for (int number = nearest; number != start; number = before[static_cast<size_t>(number)]) {
            if (steps % FarWay::Leg == 0) way.Insert(0, TileOf(number));
            ++steps;
        }
        return way;
    }

private:
    static constexpr int Unreached = -1;

    int NumberOf(const Int3& tile) const { return tile.X + tile.Y * width; }
    Int3 TileOf(int number) const { return Int3(number % width, number / width); }
    bool IsReached(const Int3& tile) const { return before[static_cast<size_t>(NumberOf(tile))] != Unreached; }
    void Reach(int number, int from) {
        before[static_cast<size_t>(number)] = from;
        open.push(number);
    }

    const int width = Game().BoundSizeX;
    const int start;
    int nearest = start;
    std::vector<int> before; // the tile from which each one was reached
    std::queue<int> open;    // tiles from which the search hasn't gone on yet
};
} // namespace

List<Int3> FarWay::To(const Int3& tile) {
    constexpr int Near = 8; // a press beside the ground still counts
    const Ref<PC> own = OwnCharacter();
    if (!own || !Search::IsOnMap(own->finaltilexy)) return {};
    const Search search(own->finaltilexy, tile);
    if (StepsBetween(search.Nearest(), tile) > Near) return {};
    return search.Legs();
}
