#include "world/control/Journey.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "map/StepsBetween.h"
#include "protocol/TileMeanings.h"
#include "world/PC.h"
#include "world/control/BesideControl.h"
#include "world/field/FieldObjectManage.h"

#include <queue>

COMPONENT(Journey, Component, FIELDS(), ACTIONS())

namespace {
constexpr int Near = 8;      // a press beside the ground still counts
constexpr float Look = 0.5f; // seconds until he looks again whether he can go on
// Steps to all sides, the straight ones first, so that the way has no needless turns.
constexpr std::pair<int, int> StraightFirst[]{{1, 0}, {-1, 0}, {0, 1}, {0, -1}, {1, 1}, {1, -1}, {-1, 1}, {-1, -1}};

bool IsOpen(int x, int y) {
    const std::string name = Game().GetTileName(x, y);
    return name != TileMeaning::Wall && !name.starts_with(TileMeaning::DeepWater) &&
           !name.starts_with(TileMeaning::Exit);
}
// He does something else by now, or can't walk on.
bool HasLeft(int map) {
    const PlayerControl& control = *Game().playerControl;
    const Ref<PC> own = OwnCharacter();
    return control.GetClickedTarget() || control.GetFinalDest() != Int3() || control.IsSteered() || !own ||
           own->deadOrAlive == DeadOrAlive::DEAD || Game().MyMapIndex != map;
}
bool IsBeside(const Int3& tile) { // near enough to walk on from there
    constexpr int Close = 3;
    return StepsBetween(OwnCharacter()->finaltilexy, tile) <= Close;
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
            if (steps % Journey::Leg == 0) way.Insert(0, TileOf(number));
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

List<Int3> Journey::WayTo(const Int3& tile) {
    const Ref<PC> own = OwnCharacter();
    if (!own || !Search::IsOnMap(own->finaltilexy)) return {};
    const Search search(own->finaltilexy, tile);
    if (StepsBetween(search.Nearest(), tile) > Near) return {};
    return search.Legs(); // empty if he is already as near as he can get
}

bool Journey::IsThere(const Int3& tile) {
    const Ref<PC> own = OwnCharacter();
    return own && StepsBetween(own->finaltilexy, tile) <= Near;
}

bool Journey::IsStraight(const Int3& from, const Int3& to) {
    constexpr int Beside = 2; // the last steps may be closed, such as the tile of an NPC
    const int steps = StepsBetween(from, to);
    for (int i = 1; i < steps - Beside; ++i) {
        const auto on = [&](int a, int b) {
            return a + static_cast<int>(std::lround(static_cast<double>(b - a) * i / steps));
        };
        if (!IsOpen(on(from.X, to.X), on(from.Y, to.Y))) return false;
    }
    return true;
}

bool Journey::To(const Int3& tile, std::function<void()> arrived, Halts halts) {
    Journey& journey = BesideControl<Journey>();
    journey.Stop(journey.walking);
    const List<Int3> way = WayTo(tile);
    if (way.Empty()) return false;
    const auto never = [] { return false; };
    if (!halts.Waits) halts.Waits = never;
    if (!halts.IsFarEnough) halts.IsFarEnough = never;
    journey.Start(journey.walking, journey.Walk(way, std::move(arrived), std::move(halts)));
    return true;
}

Routine Journey::Walk(List<Int3> way, std::function<void()> arrived, Halts halts) {
    const PlayerControl& control = *Game().playerControl;
    const int map = Game().MyMapIndex;
    const auto stops = [&] { return halts.IsFarEnough() || halts.Waits(); };
    while (halts.Waits()) co_await Seconds(Look);
    int reached = 0; // places of the way; a leg that was broken off is walked again
    while (reached < way.Count() && !halts.IsFarEnough()) {
        const Int3 next = way[reached];
        co_await WalkLeg(next, map, stops);
        if (HasLeft(map)) co_return; // also for a fight: only one that begins during a halt, below, is waited for
        if (IsBeside(next))
            ++reached;
        else if (!stops())
            co_return; // somebody stands in the way for good
        while (halts.Waits()) co_await Seconds(Look);
        const Ref<Clickable> foe = control.GetClickedTarget(); // he may have had to defend himself during the halt
        while (foe && control.GetClickedTarget() == foe) co_await Seconds(Look);
        if (HasLeft(map)) co_return;
    }
    if (arrived) arrived();
}

Routine Journey::WalkLeg(Int3 tile, int map, std::function<bool()> stops) {
    constexpr int Tries = 4;
    PlayerControl& control = *Game().playerControl;
    const auto isWalking = [&] { return control.GetFinalDest() == tile && !control.GetClickedTarget(); };
    for (int tries = 0; tries < Tries; ++tries) {
        control.SetDestTile(tile);
        while (isWalking() && !stops()) co_await NextFrame();
        if (isWalking()) {
            control.ClearAllAction();
            co_return;
        }
        if (HasLeft(map) || IsBeside(tile)) co_return;
        co_await Seconds(Look); // somebody stands in the way
        if (HasLeft(map)) co_return;
    }
}
