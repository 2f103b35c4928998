// Leads from what happens back to the player's press behind it: its handling, and the routines, delayed calls and
// answers of the server that have come of it, however late. So a window knows whether the player expects it, and tools
// watch what presses do.
#pragma once

#include "engine/Handlers.h"

class SceneObject;

class PressTrail {
public:
    static int Begin() { return ++last; } // the number of a new press
    static int Last() { return last; }
    static int Now() { return now; } // the press behind what runs now; 0: none

    // What runs while this lives belongs to that press.
    class Part {
    public:
        explicit Part(int press) : before(std::exchange(now, press)) {}
        ~Part() { now = before; }
        Part(const Part&) = delete;

    private:
        const int before;
    };

    static inline Handlers<SceneObject&> Switches; // called with each object that was shown or hidden, for tools

private:
    static inline int last = 0, now = 0;
};
