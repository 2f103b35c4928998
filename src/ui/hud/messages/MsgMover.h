// Tells the player something in passing: lines that float up over the own character's head, one after each pause.
//
//     mover->AddList({"공격력 + 10", "방어력 - 3"});
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class EffectEndEvent;

struct WorldMsg {
    List<Ref<EffectEndEvent>> List_CurUsed;
    RunningRoutine Message;
};

class MsgMover : public Component {
public:
    void AddList(const List<std::string>& str, bool b_Is_Clear = true); // clearing ends those that still float

    WorldMsg worldMsg;

    MsgMover() : Component(Steps::None) {}

private:
    Routine Write(List<std::string> lines);
    void Float(const std::string& line);
};
