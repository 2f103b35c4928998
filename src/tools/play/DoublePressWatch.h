// Tells what a double press has done that one press wouldn't have: a kind of request that both presses have sent, and
// what the first has shown and the second has hidden again, or the other way round. Only what really comes of these
// presses counts (see PressTrail), and nothing that is meant to be pressed quickly (EachPressCounts) or has a meaning
// of its own (PressedAgain).
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Ref.h"

class SceneObject;

class DoublePressWatch {
public:
    explicit DoublePressWatch(Vector2 point); // where the player presses now
    ~DoublePressWatch();
    DoublePressWatch(const DoublePressWatch&) = delete;

    // Called after each press, with what PressTrail::Last was before it.
    void FirstWasAfter(int before) { first = NumberAfter(before); }
    void SecondWasAfter(int before) { second = NumberAfter(before); }
    // What it has found so far. Called some time after the second press, since its work may take a while.
    List<std::string> Findings() const;

private:
    static int NumberAfter(int before); // 0: nobody has seen the press

    struct Switch {
        Ref<SceneObject> Object;
        bool IsShown;
        int Press;
    };
    std::string WhatTurnedBack(const List<Switch>& ofOne) const;

    std::string name;
    bool isOnField = false, countsEach = false, isPressedAgain = false;
    int first = 0, second = 0;
    std::map<int, std::set<uint16_t>> sent; // by the press behind it
    List<Switch> switches;
    int sendToken, switchToken;
};
