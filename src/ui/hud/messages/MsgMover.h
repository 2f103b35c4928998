// Two ways to tell the player something in passing: lines that float up over the own character's head, and rows that
// come in at the first slot, push the older ones along, and leave together once all have arrived.
//
//     mover->AddList({"공격력 + 10", "방어력 - 3"});
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "game/enums/Hud.h"

class EffectEndEvent;
class MsgMover_Item;
class RectTransform;

// The lines over the head.
struct WorldMsg {
    List<Ref<EffectEndEvent>> List_CurUsed;
    RunningRoutine Message;
};

class MsgMover : public Component {
public:
    // --- Over the head, one line after each pause. Clearing ends those that still float.
    void AddList(const List<std::string>& str, bool b_Is_Clear = true);

    // --- Rows
    void StartIE_Report(); // shows what waits in EffectList
    void StopIE_Report();
    void MoveReSet(); // every row gets its slot; the newest has the first
    Vector2 FindPos(int index) const;
    static Vector2 FindDir(enum_Direct direct);
    Ref<MsgMover_Item> GetItem();
    void PoolItem(Ref<MsgMover_Item> row); // none makes a new one
    void Check(const Ref<MsgMover_Item>& row);

    List<std::string> EffectList;
    Ref<RectTransform> StartPosition, FirstPosition;
    enum_Direct _Direct = enum_Direct::Top;
    float Item_Height = 1, Item_Space = 0.1f;
    float _fCreateDelay = 0.08f, _fRemoveWaitTime = 1, _fRemoveDelay = 0.1f;
    Ref<MsgMover_Item> Template;
    Ref<SceneObject> _Pool, _CurUsed; // hold the rows
    List<Ref<MsgMover_Item>> Pool, Used;

    WorldMsg worldMsg;

    MsgMover() : Component(Steps::None) {}

private:
    Routine Write(List<std::string> lines);
    void Float(const std::string& line);
    Routine Report();
    Routine StartRemove(List<Ref<MsgMover_Item>> rows);
    RunningRoutine IE_Report;
};
