// The path finder of the map tool: A* over the eight neighbours of a tile, with straight-line distances. It doesn't cut
// corners, and gives up after 1,000 tiles. It keeps the path, and searches again if the next tile has become blocked.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

#include <functional>

class ToolAstar {
public:
    std::function<bool(const Int3& tile)> IsWalkable;
    // Whether a step from the tile to its neighbour at (x, y) is possible.
    std::function<bool(const Int3& tile, int x, int y)> CanStep;
    std::function<Int3()> Size; // the first coordinates beyond the map; 0 without a map

    // Finds a path that ends within `Scope` tiles of the goal. Without one the path stays empty.
    void FindToolPath(const Int3& start, const Int3& goal, int Scope);
    std::optional<Int3> GetNextToolNode(const Int3& CurrentPos); // the next tile, which is removed from the path
    void ClearPath();
    const List<Int3>& Path() const { return _Path; } // in reverse order: the next tile is the last one

private:
    static constexpr int None = -1;
    struct ToolAstarNode {
        Int3 Position;
        float TargetDistance = 0;                           // the straight distance to the goal
        float Distance = std::numeric_limits<float>::max(); // the length of the shortest path from the start so far
        int Parent = None;                                  // the node before this one on that path
        int Rank = 0;                                       // of equal weights the one with the lowest rank is first
        bool IsClosed = false;
        float Weight() const { return Distance + TargetDistance; }
    };
    // Nodes are identified by their place in the list.
    int NodeOf(const Int3& tile); // adds a node if this tile has none yet
    int Closest() const;          // the open node with the least weight; None if no node is open
    void LookAround(int node);    // updates the neighbours that are reached faster through this node
    void Close(int node);
    // The rank for a new node: the one that was freed last, or else one behind all others. This decides between paths
    // of equal length, so with another order the tool would take other ways than it always has.
    int NextRank();

    List<Int3> _Path;
    Int3 _Goal;
    int _Scope = 0;
    // The nodes of one search. The next search reuses their memory.
    List<ToolAstarNode> nodes;
    std::unordered_map<Int3, int> nodesByTile;
    List<int> open;       // the nodes that still have to be looked at
    List<int> freedRanks; // ranks of closed nodes that no other node has taken yet
};
