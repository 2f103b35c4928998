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
    static constexpr int None = -1;
    struct ToolAstarNode {
        Int3 Position;
        float TargetDistance = 0;                           // to the goal, as the crow flies
        float Distance = std::numeric_limits<float>::max(); // from the start, by the shortest way so far
        int Parent = None;                                  // the node before it on that way
        bool IsClosed = false;
        float Weight() const { return Distance + TargetDistance; }
    };
    // Nodes are told by their places in the list.
    int NodeOf(const Int3& tile); // opened if nobody has come there yet
    int Closest() const;          // of the open ones; None when there is none
    void LookAround(int node);    // its neighbours take the way over it if that is shorter
    void Close(int node);

    List<Int3> _Path;
    Int3 _Goal;
    int _Scope = 0;
    // All of one search; their room serves the next.
    List<ToolAstarNode> nodes;
    std::unordered_map<Int3, int> nodesByTile;
    // Nodes that wait to be looked at, or None. A new one takes the place that was freed last, which decides between
    // equals.
    List<int> open, freed;
};
