// Lines that float up above the own character's head, one after another. MsgMover starts and stops them.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Routine.h"

class DamageUI;

class WorldMsg {
public:
    Routine Write(List<std::string> lines); // adds them, with the pause of the settings before each
    void Clear();                           // removes those that still float

    struct Line {
        Ref<DamageUI> Shown;
        Vector3 At;
    };
    List<Line> List_CurUsed; // the newest last
    RunningRoutine Message;  // runs Write

private:
    void Float(const std::string& line);
};
