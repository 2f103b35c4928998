// Tells the player something in passing: as lines over the own character's head, one after each pause, or as rows that
// slide in, push the older ones along, and slide out together.
//
//     mover->AddList({"공격력 + 10", "방어력 - 3"});
//     mover->Report({"공격력 + 10", "방어력 - 3"});
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class DamageUI;
class MsgMover_Item;
class RectTransform;

// The lines over the head.
struct WorldMsg {
    struct Line {
        Ref<DamageUI> Shown;
        Vector3 At;
    };
    List<Line> List_CurUsed; // the newest last
    RunningRoutine Message;
};

class MsgMover : public Component {
public:
    enum enum_Direct { Top, Bottom }; // where newer rows push the older ones

    // --- Over the head
    void AddList(const List<std::string>& str, bool b_Is_Clear = true); // clearing ends those that still float
    void AddList(); // the lines of the developers' panel, as often as it says

    // --- As rows
    void Report(const List<std::string>& str); // after those that still wait
    void StartIE_Report();
    void StopIE_Report();
    Vector2 FindPos(int index) const; // of a slot; the first is the newest row's
    Vector2 FindDir(enum_Direct direct) const;

    WorldMsg worldMsg;
    List<std::string> EffectList;  // what hasn't got a row yet
    List<Ref<MsgMover_Item>> Used; // the oldest first
    List<Ref<MsgMover_Item>> Pool;
    Ref<MsgMover_Item> Template;      // copied for new rows
    Ref<SceneObject> _Pool, _CurUsed; // what holds them
    Ref<RectTransform> StartPosition, FirstPosition;
    enum_Direct _Direct = Top;
    float Item_Height = 1, Item_Space = 0.1f;
    // Seconds: between two new rows, before they leave, and between two that leave.
    float _fCreateDelay = 0.08f, _fRemoveWaitTime = 1, _fRemoveDelay = 0.1f;

    // A trial: these lines are told several times, each time alone or below those before.
    List<std::string> _List_TestStr;
    bool _BTest_IsClear = true;
    float _fEachRepeatTime = 1;
    int RepeatTime = 1;

    MsgMover() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    Routine Write(List<std::string> lines);
    void Float(const std::string& line);
    Routine Test();

    Routine WriteRows();
    void MoveReSet();
    Ref<MsgMover_Item> SlideIn(); // the next free row
    Ref<MsgMover_Item> GetItem();
    void MakeItem(); // for the pool
    void PoolItem(const Ref<MsgMover_Item>& row);
    void Check(); // a row has arrived or left
    Routine StartRemove(List<Ref<MsgMover_Item>> rows);

    RunningRoutine IE_Report;
    Vector2 home; // where the rows stand when nothing else is there
};
