/*
 * Searches with a list of nodes that refer to each other by index. FindToolPath repeatedly takes
 * the closest open node, updates its neighbours and closes it, then follows the parents back from
 * the end to fill the path. GetNextToolNode takes tiles from that path. The three callbacks must
 * be set before a search.
 */
#include "tools/stage/ToolAstar.h"

namespace {
constexpr int MostTiles = 1000;

float Length(const Int3& from, const Int3& to) {
    const Int3 way = from - to;
    return std::sqrt(static_cast<float>(way.X * way.X + way.Y * way.Y + way.Z * way.Z));
}
} // namespace

void ToolAstar::ClearPath() {
    _Path.Clear();
    nodes.Clear();
    nodesByTile.clear();
    open.Clear();
    freedRanks.Clear();
}

int ToolAstar::NodeOf(const Int3& tile) {
    // The key leaves out Z, so tiles that differ only in height share a node. The count stored
    // here is the index that the new node gets below.
    const auto [found, isNew] = nodesByTile.try_emplace(Int3(tile.X, tile.Y), nodes.Count());
    const int node = found->second;
    if (!isNew) return node;
    nodes.Add({.Position = tile, .TargetDistance = Length(tile, _Goal), .Rank = NextRank()});
    open.Add(node);
    return node;
}
int ToolAstar::NextRank() {
    // Open and freed ranks together are 0 to n - 1, so with none freed the number of open nodes is
    // the next unused rank.
    if (freedRanks.Empty()) return open.Count();
    const int rank = freedRanks.Last();
    freedRanks.RemoveAt(freedRanks.Count() - 1);
    return rank;
}

int ToolAstar::Closest() const {
    // Open nodes have different ranks, so a tie in weight has just one winner.
    const auto order = [this](int node) { return std::pair(nodes[node].Weight(), nodes[node].Rank); };
    const auto closest = std::ranges::min_element(open, {}, order);
    return closest == open.end() ? None : *closest;
}

void ToolAstar::LookAround(int node) {
    const Int3 size = Size(), tile = nodes[node].Position;
    for (int x = -1; x <= 1; ++x)
        for (int y = -1; y <= 1; ++y) {
            const Int3 beside(tile.X + x, tile.Y + y);
            const bool isOnMap = beside.X >= 0 && beside.X < size.X && beside.Y >= 0 && beside.Y < size.Y;
            if ((x == 0 && y == 0) || !isOnMap || !CanStep(tile, x, y)) continue;
            // NodeOf may enlarge the list and move its nodes, so this reference is taken after it
            // and not kept for the next neighbour.
            ToolAstarNode& reached = nodes[NodeOf(beside)];
            const float distance = nodes[node].Distance + Length(tile, beside);
            if (reached.IsClosed || distance >= reached.Distance) continue;
            reached.Distance = distance;
            reached.Parent = node;
        }
}

void ToolAstar::Close(int node) {
    open.Remove(node);
    freedRanks.Add(nodes[node].Rank);
    nodes[node].IsClosed = true;
}

void ToolAstar::FindToolPath(const Int3& start, const Int3& goal, int Scope) {
    ClearPath();
    const Int3 size = Size();
    if (size.X <= 0 || size.Y <= 0) return;
    _Goal = goal;
    _Scope = std::max(Scope, 0);
    nodes[NodeOf(start)].Distance = 0;
    for (int looked = 0; looked < MostTiles; ++looked) {
        const int current = Closest();
        if (current == None) return;
        // The node closes after its neighbours are added. Otherwise the first new one would take
        // its rank, and ties would be decided differently.
        LookAround(current);
        Close(current);
        const Int3 tile = nodes[current].Position;
        // The scope counts on each axis: with 1, a diagonal neighbour of the goal is enough.
        if (std::abs(tile.X - goal.X) > _Scope || std::abs(tile.Y - goal.Y) > _Scope) continue;
        // The start has no parent and is left out, so a start within the scope gives an empty
        // path.
        for (int node = current; nodes[node].Parent != None; node = nodes[node].Parent) _Path.Add(nodes[node].Position);
        return;
    }
}

std::optional<Int3> ToolAstar::GetNextToolNode(const Int3& CurrentPos) {
    const auto take = [this]() -> std::optional<Int3> {
        if (_Path.Empty()) return std::nullopt;
        const Int3 next = _Path.Last();
        _Path.RemoveAt(_Path.Count() - 1);
        return next;
    };
    const std::optional<Int3> next = take();
    if (!next || IsWalkable(*next)) return next;
    FindToolPath(CurrentPos, _Goal, _Scope);
    return take();
}
