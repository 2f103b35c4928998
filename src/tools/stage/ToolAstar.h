// The way finder of the map tool: A* over the eight neighbours of a tile, with straight-line costs, no cut corners and
// 1,000 looked-at tiles at most. It keeps the way and looks for another when its next tile has become blocked.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

#include <functional>

class ToolAstar {
public:
    std::function<bool(const Int3& tile)> IsWalkable;
    std::function<bool(const Int3& tile, int x, int y)> CanStep; // to that neighbour
    std::function<Int3()> Size;                                  // one behind the last tile; 0 without a map

    // A way that ends within `Scope` tiles of the goal; none when there isn't any.
    void FindToolPath(const Int3& start, const Int3& goal, int Scope);
    std::optional<Int3> GetNextToolNode(const Int3& CurrentPos); // takes it off the way
    void ClearPath();
    const List<Int3>& Path() const { return _Path; } // the next tile last

private:
    struct ToolAstarNode {
        Int3 Position;
        float Distance = 0;       // from the start
        float TargetDistance = 0; // to the goal, as the crow flies
        int Parent = -1;
        bool IsClosed = false;
        float Weight() const { return Distance + TargetDistance; }
    };
    int Reach(const Int3& tile, int parent); // the tile's node, which takes the parent if that is nearer
    int Closest() const;                     // of the open tiles

    List<Int3> _Path;
    Int3 _Goal;
    int _Scope = 0;
    // All of one search; their room serves the next.
    std::vector<ToolAstarNode> nodes;
    std::unordered_map<int, int> places;
    // Nodes that wait to be looked at. A new one takes the place that was freed last, which decides between equals.
    std::vector<int> open, freed;
};
