// Finds the way of the own character over the tiles of the map, around walls and around who stands there.
//
//     AStar search;
//     std::optional<List<Vector3>> way = search.Algorithm(from, to, rounds, true, 0, 0);
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class AStar {
public:
    // The centres of the tiles on the way, the start last, so that the next one is taken off the end. None when no step
    // is needed or possible. With bNear the way leads to the tile nearest the goal when the goal can't be reached. With
    // iDistance it may end so many tiles from the goal, and further by _goalSize. idebugCoung tells how many rounds the
    // search took.
    std::optional<List<Vector3>> Algorithm(const Int3& start, const Int3& goal, int& idebugCoung, bool bNear,
                                           int iDistance, int _goalSize);

    static bool IsNeighborhood(const Int3& a, const Int3& b) { return CheckDIstance(a, b, 1); }
    static bool CheckDIstance(const Int3& origin, const Int3& target, int ndistance);
    // Whether a tile can be entered, and where its centre is; those of the game unless a test sets others.
    std::function<bool(const Int3&)> IsWalkable;
    std::function<Vector3(const Int3&)> CenterOf;

    static constexpr int WindowSize = 50; // tiles nearer to the start than this are searched
    static constexpr int MostRounds = 1000;

    AStar();

private:
    static constexpr int Side = 2 * WindowSize - 1;
    enum State : uint8_t { Unknown, Free, Open, Closed, Blocked };
    struct Node {
        int G, H, F;
        int Parent; // its number; -1 for the start
        int Place;  // among the open ones
        State In;
    };

    Int3 TileOf(int number) const;
    int NumberOf(const Int3& tile) const;           // -1 outside the window
    int Begin(const Int3& start, const Int3& goal); // the start's number
    void ExamineAround(int current);
    void Close(int number);
    void Examine(int neighbour, int current, int cost);
    void AddOpen(int number);
    int TakeBest();
    void Queue(int number);
    List<Vector3> CreatePath(int last) const;

    Int3 startPos, goalPos;
    std::vector<Node> nodes; // of the window, row by row
    std::vector<int> touched;
    // The open nodes, best first. Many ways are equally long, and which of them the character takes follows from
    // nothing but the order of nodes with the same F. That is the order of numbered places: a node takes one when it is
    // opened and gives it up when it is closed, and the one that was given up last is taken next. Another order would
    // be as good, but then characters would go other ways than players are used to.
    //
    // Entries whose node has changed since are left out when they come up.
    struct Entry {
        int F, Place, Number;
        bool operator>(const Entry& other) const { return F != other.F ? F > other.F : Place > other.Place; }
    };
    std::vector<Entry> queue;
    std::vector<int> freePlaces;
    int places = 0, openCount = 0;
};
