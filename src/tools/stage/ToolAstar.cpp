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
    nodes.clear();
    places.clear();
    open.clear();
    freed.clear();
}

int ToolAstar::Reach(const Int3& tile, int parent) {
    const auto [found, isNew] = places.try_emplace(tile.X << 16 | tile.Y, static_cast<int>(nodes.size()));
    const int place = found->second;
    if (isNew) {
        nodes.push_back({.Position = tile, .TargetDistance = Length(tile, _Goal)});
        if (freed.empty())
            open.push_back(place);
        else {
            open[static_cast<size_t>(freed.back())] = place;
            freed.pop_back();
        }
    }
    ToolAstarNode& node = nodes[static_cast<size_t>(place)];
    if (parent < 0 || node.IsClosed) return place;
    const ToolAstarNode& from = nodes[static_cast<size_t>(parent)];
    const float distance = from.Distance + Length(from.Position, tile);
    if (isNew || (node.Parent >= 0 && distance < node.Distance)) {
        node.Distance = distance;
        node.Parent = parent;
    }
    return place;
}

int ToolAstar::Closest() const {
    int closest = -1;
    for (int place : open)
        if (place >= 0 &&
            (closest < 0 || nodes[static_cast<size_t>(place)].Weight() < nodes[static_cast<size_t>(closest)].Weight()))
            closest = place;
    return closest;
}

void ToolAstar::FindToolPath(const Int3& start, const Int3& goal, int Scope) {
    ClearPath();
    const Int3 size = Size();
    if (size.X <= 0 || size.Y <= 0) return;
    _Goal = goal;
    _Scope = std::max(Scope, 0);
    Reach(start, -1);
    for (int looked = 0; looked < MostTiles; ++looked) {
        const int current = Closest();
        if (current < 0) return;
        const Int3 tile = nodes[static_cast<size_t>(current)].Position;
        for (int x = tile.X > 0 ? -1 : 0; x <= (tile.X + 1 < size.X ? 1 : 0); ++x)
            for (int y = tile.Y > 0 ? -1 : 0; y <= (tile.Y + 1 < size.Y ? 1 : 0); ++y)
                if ((x != 0 || y != 0) && CanStep(tile, x, y)) Reach({tile.X + x, tile.Y + y}, current);
        const auto slot = std::find(open.begin(), open.end(), current);
        *slot = -1;
        freed.push_back(static_cast<int>(slot - open.begin()));
        nodes[static_cast<size_t>(current)].IsClosed = true;
        if (std::abs(tile.X - goal.X) > _Scope || std::abs(tile.Y - goal.Y) > _Scope) continue;
        for (int place = current; nodes[static_cast<size_t>(place)].Parent >= 0;
             place = nodes[static_cast<size_t>(place)].Parent)
            _Path.Add(nodes[static_cast<size_t>(place)].Position);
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
