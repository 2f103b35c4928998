// Finds the way of the own character over the tiles of the map, around walls and other characters.
//
//     constexpr bool OrNearby = true;
//     std::optional<List<Vector3>> way = AStar().Algorithm(from, to, OrNearby);
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class AStar {
public:
    // The centres of the tiles from the goal back to the start, so that the next step is taken off the end. None if no
    // step is needed or possible. bNear: if the goal can't be reached, the way leads to the nearest tile. iDistance:
    // the way may end so many tiles from the goal, and _goalSize more if the goal is as large as that.
    std::optional<List<Vector3>> Algorithm(const Int3& start, const Int3& goal, bool bNear, int iDistance = 0,
                                           int _goalSize = 0);
    int idebugCoung = 0; // from how many tiles the last search has gone on; the log tells it of slow ones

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

    static bool IsNeighborhood(const Int3& a, const Int3& b) { return CheckDIstance(a, b, 1); }
    static bool CheckDIstance(const Int3& origin, const Int3& target, int ndistance); // within so many steps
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
    // The open nodes, best first. Many ways are equally long, and the order of nodes with the same F decides which one
    // the character takes. They are ordered by their place: a node gets a number when it is opened and returns it when
    // it is closed, and the number returned last is given out next. Another order would work as well, but characters
    // would take other ways than players are used to. Entries of nodes that have changed since are skipped.
    struct Entry {
        int F, Place, Number;
        bool operator>(const Entry& other) const { return F != other.F ? F > other.F : Place > other.Place; }
    };
    std::vector<Entry> queue;
    std::vector<int> freePlaces;
    int places = 0, openCount = 0;
};
