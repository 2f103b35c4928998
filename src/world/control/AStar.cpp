/*
 * Searches a square window of 99 by 99 tiles around the start, round by round. Algorithm sets up
 * the start with Begin; then ExamineAround opens or improves the neighbours of the current tile,
 * Close finishes that tile, and TakeBest picks the open one with the lowest F. Each node remembers
 * its Parent, and CreatePath follows these back from the last tile. The nodes are kept for the
 * next search of the same object, which resets only those that were touched.
 */
#include "world/control/AStar.h"

#include "game/GameMain.h"
#include "map/StepsBetween.h"

namespace {
// Ten times the lengths 1 and about 1.4, so that the sums stay whole numbers.
constexpr int Straight = 10, Diagonal = 14;
// This order decides between ways of the same length.
constexpr int Around[8][2] = {{1, 1}, {1, 0}, {1, -1}, {0, 1}, {0, -1}, {-1, 1}, {-1, 0}, {-1, -1}};
} // namespace

AStar::AStar() {
    // The game is asked at each call and not when the object is made, so a test can replace both
    // functions before it searches.
    IsWalkable = [](const Int3& tile) { return Game().IsTileAvailable(tile); };
    CenterOf = [](const Int3& tile) { return Game().CelltoWorld(tile); };
}

bool AStar::CheckDIstance(const Int3& origin, const Int3& target, int ndistance) {
    return StepsBetween(origin, target) <= ndistance;
}

Int3 AStar::TileOf(int number) const {
    // The start is always in the middle, at number 49 * 99 + 49 = 4900.
    return {startPos.X + number % Side - (WindowSize - 1), startPos.Y + number / Side - (WindowSize - 1), startPos.Z};
}

int AStar::NumberOf(const Int3& tile) const {
    const int x = tile.X - startPos.X + WindowSize - 1, y = tile.Y - startPos.Y + WindowSize - 1;
    // Both coordinates are checked apart, because an x of 99 would otherwise be taken for the
    // first tile of the next row.
    return x < 0 || y < 0 || x >= Side || y >= Side ? -1 : y * Side + x;
}

void AStar::Queue(int number) {
    queue.push_back({nodes[number].F, nodes[number].Place, number});
    std::push_heap(queue.begin(), queue.end(), std::greater<>());
}

void AStar::AddOpen(int number) {
    Node& node = nodes[number];
    node.In = Open;
    if (freePlaces.empty())
        node.Place = places++;
    else {
        node.Place = freePlaces.back();
        freePlaces.pop_back();
    }
    ++openCount;
    // Comes after the place is given, since the entry copies it.
    Queue(number);
}

// Needs at least one open node; its valid entry is what ends the loop. The entry found stays in
// the queue and is skipped later, once Close has marked the node.
int AStar::TakeBest() {
    while (true) {
        const Entry& best = queue.front();
        const Node& node = nodes[best.Number];
        // A node for which a shorter way was found is queued again, so its old entry is skipped.
        if (node.In == Open && node.F == best.F && node.Place == best.Place) return best.Number;
        std::pop_heap(queue.begin(), queue.end(), std::greater<>());
        queue.pop_back();
    }
}

void AStar::Examine(int neighbour, int current, int cost) {
    Node& node = nodes[neighbour];
    const int g = nodes[current].G + cost;
    // A closed tile is final. An open one changes only for a truly shorter way, so among equal
    // ones the parent found first remains.
    if (node.In == Closed || (node.In == Open && g >= node.G)) return;
    const Int3 tile = TileOf(neighbour);
    node.G = g;
    // Counts steps across and along: 3 and 1 tiles away give 40. A diagonal step lowers this by 20
    // but costs 14, which draws the search towards the goal.
    node.H = Straight * (std::abs(tile.X - goalPos.X) + std::abs(tile.Y - goalPos.Y));
    node.F = node.G + node.H;
    node.Parent = current;
    // An improved node keeps its place, and with it its rank among nodes of the same F.
    if (node.In == Open) return Queue(neighbour);
    AddOpen(neighbour);
}

List<Vector3> AStar::CreatePath(int last) const {
    List<Vector3> way;
    for (int at = last; at >= 0; at = nodes[at].Parent) way.Add(CenterOf(TileOf(at)));
    return way;
}

int AStar::Begin(const Int3& start, const Int3& goal) {
    startPos = start;
    goalPos = goal;
    if (nodes.empty()) nodes.assign(Side * Side, Node{});
    // Cheaper than clearing all 9801 nodes when the last search was short.
    for (int number : touched) nodes[number] = {};
    touched.clear();
    queue.clear();
    freePlaces.clear();
    places = openCount = 0;
    const int first = NumberOf(start);
    nodes[first].Parent = -1;
    touched.push_back(first);
    AddOpen(first);
    return first;
}

void AStar::ExamineAround(int current) {
    const Int3 tile = TileOf(current);
    for (const auto& [dx, dy] : Around) {
        const Int3 next(tile.X + dx, tile.Y + dy, tile.Z);
        const int neighbour = NumberOf(next);
        if (neighbour < 0 || next == startPos) continue;
        // The tiles don't change during a search, and asking for one costs more than the rest.
        if (State& in = nodes[neighbour].In; in == Unknown) {
            in = IsWalkable(next) ? Free : Blocked;
            touched.push_back(neighbour);
        }
        if (nodes[neighbour].In == Blocked) continue;
        // Only the tile that is entered has to be free, also for a diagonal step.
        Examine(neighbour, current, dx != 0 && dy != 0 ? Diagonal : Straight);
    }
}

void AStar::Close(int number) {
    nodes[number].In = Closed;
    freePlaces.push_back(nodes[number].Place);
    --openCount;
    if (openCount > 0) return;
    freePlaces.clear();
    places = 0;
}

std::optional<List<Vector3>> AStar::Algorithm(const Int3& start, const Int3& goal, bool bNear, int iDistance,
                                              int _goalSize) {
    idebugCoung = 0;
    const auto isNearEnough = [&](const Int3& tile) {
        // With an iDistance of 0 only the goal itself counts, whatever _goalSize is. With 2 and a
        // size of 1, three steps away is enough.
        return iDistance > 0 && CheckDIstance(tile, goal, iDistance + _goalSize);
    };
    if (start == goal || (IsNeighborhood(start, goal) && !IsWalkable(goal)) || isNearEnough(start)) return std::nullopt;

    const int first = Begin(start, goal);
    int current = first, nearest = first;
    while (openCount > 0 && idebugCoung < MostRounds) {
        // Goes before Close, so that the place of the current tile isn't given to its own
        // neighbours.
        ExamineAround(current);
        Close(current);
        // The start gives way to the second tile closed, even one further from the goal; after
        // that only a smaller H counts.
        if (nearest == first || nodes[current].H < nodes[nearest].H) nearest = current;
        if (openCount > 0) current = TakeBest();
        ++idebugCoung;
        const Int3 reached = TileOf(current);
        if (reached == goal || isNearEnough(reached)) return CreatePath(current);
    }
    // Reached when no tile is open or the rounds are used up. If nearest is still the start, no
    // other tile was closed, and there is no way to offer.
    if (!bNear || nearest == first) return std::nullopt;
    return CreatePath(nearest);
}
