// Short messages to the player, in one of two ways. AddList shows lines that float up above the own character's head,
// see WorldMsg. Report shows rows that slide in, push the older ones along, and slide out together.
//
//     mover->AddList({"공격력 + 10", "방어력 - 3"});
//     mover->Report({"공격력 + 10", "방어력 - 3"});
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"
#include "ui/hud/messages/WorldMsg.h"

class MsgMover_Item;
class RectTransform;

class MsgMover : public Component {
public:
    // --- Over the head
    // b_Is_Clear: first removes the lines that still float.
    void AddList(const List<std::string>& str, bool b_Is_Clear = true);

    WorldMsg worldMsg;

    // --- As rows
    void Report(const List<std::string>& str); // adds rows after those that still wait
    Vector2 FindPos(int index) const;          // where a row stands; 0 is the newest one

    List<std::string> EffectList;  // texts that have no row yet
    List<Ref<MsgMover_Item>> Used; // rows that are shown, the oldest first
    List<Ref<MsgMover_Item>> Pool;
    Ref<MsgMover_Item> Template;      // copied for new rows
    Ref<SceneObject> _Pool, _CurUsed; // the parents of the free rows, and of those that are shown
    Ref<RectTransform> StartPosition, FirstPosition;
    // How the layout wants the rows: the direction in which newer ones push the older ones, and their height and gap.
    enum enum_Direct { Top, Bottom };
    enum_Direct _Direct = Top;
    float Item_Height = 1, Item_Space = 0.1f;
    // Seconds between two new rows, before the rows begin to leave, and between two rows that leave.
    float _fCreateDelay = 0.08f, _fRemoveWaitTime = 1, _fRemoveDelay = 0.1f;

    // --- For the developers' panel
    void AddList(); // shows these lines over the head RepeatTime times, with _fEachRepeatTime seconds in between

    List<std::string> _List_TestStr;
    bool _BTest_IsClear = true;
    float _fEachRepeatTime = 1;
    int RepeatTime = 1;

    MsgMover() : Component(Steps::None) {}

protected:
    void Created() override;
    void Enabled() override;

private:
    void StartIE_Report(); // unless it runs already
    Routine WriteRows();
    void MoveReSet();             // gives each row the slot that it has by its age
    Ref<MsgMover_Item> GetItem(); // takes a row out of the pool, or makes one
    Ref<MsgMover_Item> MakeItem();
    void PoolItem(const Ref<MsgMover_Item>& row);
    void Check(); // lets the rows leave once all of them have arrived
    Routine StartRemove(List<Ref<MsgMover_Item>> rows);
    static Vector2 FindDir(enum_Direct direct);

    RunningRoutine IE_Report; // makes rows of EffectList
    Vector2 home;             // where the rows stand while nothing else is in the way

    Routine Test();
};
EnumMembers MembersOf(MsgMover::enum_Direct);
