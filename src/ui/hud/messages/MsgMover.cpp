/*
 * Shows texts in two ways: AddList hands its lines to worldMsg, and Report queues them in
 * EffectList, from which WriteRows makes one row at a time. A row goes from Pool to Used, is
 * pushed to higher slots as newer ones come, and gets back to Pool through its OnDisable_Event.
 * The rows leave only once no text waits and all have arrived, which Check tests whenever a row
 * arrives or ends.
 */
#include "ui/hud/messages/MsgMover.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "ui/hud/messages/MsgMover_Item.h"

COMPONENT(MsgMover, Component,
          FIELDS(Template, _Pool, _CurUsed, StartPosition, FirstPosition, _Direct, Item_Height, Item_Space), ACTIONS())

EnumMembers MembersOf(MsgMover::enum_Direct) {
    static constexpr EnumMember members[] = {{MsgMover::Top, "Top"}, {MsgMover::Bottom, "Bottom"}};
    return members;
}

void MsgMover::Created() {
    home = Object().Rectangle()->AnchoredPosition();
}
// When the game is hidden, rows stop halfway. They are removed when it is shown again, or else they would stay for
// ever.
void MsgMover::Enabled() {
    EffectList.Clear();
    // End makes the row's handler take it out of Used, so the loop runs over a copy.
    for (const auto& row : List<Ref<MsgMover_Item>>(Used)) row->End();
}

// --- Over the head

void MsgMover::AddList(const List<std::string>& str, bool b_Is_Clear) {
    if (b_Is_Clear) {
        // The routine is stopped before its lines are removed, or it would go on adding the rest
        // of the old ones.
        Stop(worldMsg.Message);
        worldMsg.Message = nullptr;
        worldMsg.Clear();
    }
    if (Object().ActiveInHierarchy()) Start(worldMsg.Message, worldMsg.Write(str));
}

// --- As rows

void MsgMover::Report(const List<std::string>& str) {
    EffectList.AddRange(str);
    if (Used.Empty()) {
        const Ref<RectTransform> own = Object().Rectangle();
        own->SetHeight((Item_Height + Item_Space) * static_cast<float>(EffectList.Count()));
        // Settle starts from home, not from the place that was found for earlier rows.
        own->SetAnchoredPosition(home);
        FreeRoom::Settle(Object());
    }
    StartIE_Report();
}
void MsgMover::StartIE_Report() {
    // One WriteRows is enough: it looks at EffectList anew for each row and so also takes texts
    // that are added while it runs.
    if (Object().ActiveInHierarchy() && !IE_Report.IsRunning()) Start(IE_Report, WriteRows());
}

Vector2 MsgMover::FindDir(enum_Direct direct) {
    return {0, direct == Top ? 1.f : -1.f};
}
Vector2 MsgMover::FindPos(int index) const {
    // The two newest rows touch; the others have a gap between them.
    const float slots = static_cast<float>(index), gaps = static_cast<float>(std::max(index - 1, 0));
    // With Top, a height of 1 and a space of 0.1, slots 0 to 3 lie 0, 1, 2.1 and 3.2 above
    // FirstPosition.
    return FirstPosition->AnchoredPosition() + FindDir(_Direct) * (Item_Height * slots + Item_Space * gaps);
}

void MsgMover::MoveReSet() {
    // Used has the oldest row first: of three rows, Used[0] gets slot 2 and Used[2] slot 0.
    for (int i = 0; i < Used.Count(); ++i) Used[i]->Change_TargetPos(FindPos(Used.Count() - 1 - i));
}

Routine MsgMover::WriteRows() {
    while (!EffectList.Empty()) {
        const std::string text = EffectList[0];
        EffectList.RemoveAt(0);
        const Ref<MsgMover_Item> row = GetItem();
        Used.Add(row);
        row->SetMSG(text);
        row->SetPosSet(StartPosition->AnchoredPosition(), FirstPosition->AnchoredPosition());
        MoveReSet();
        co_await Seconds(_fCreateDelay);
    }
}

Ref<MsgMover_Item> MsgMover::GetItem() {
    Ref<MsgMover_Item> row;
    if (Pool.Empty()) {
        row = MakeItem();
    } else {
        row = Pool[0];
        Pool.RemoveAt(0);
    }
    row->Object().SetParent(_CurUsed, Keep::Local);
    row->Object().SetLocalScale(Vector3::One);
    return row;
}
Ref<MsgMover_Item> MsgMover::MakeItem() {
    const auto row = SceneObject::Copy(&Template->Object(), _Pool)->GetComponent<MsgMover_Item>();
    // The handlers are added once, when the row is made, and serve it through each reuse.
    row->OnDisable_Event.Add([self = Ref<MsgMover>(this)](const Ref<MsgMover_Item>& ended) {
        if (!self) return;
        self->PoolItem(ended);
        self->Check(); // new rows may have arrived while others were leaving
    });
    row->OnMoveEnd_Event.Add([self = Ref<MsgMover>(this)](const Ref<MsgMover_Item>&) {
        if (self) self->Check();
    });
    return row;
}
void MsgMover::PoolItem(const Ref<MsgMover_Item>& row) {
    row->Object().SetParent(_Pool, Keep::Local);
    Used.Remove(row);
    Pool.Add(row);
}

void MsgMover::Check() {
    const auto isThere = [](const Ref<MsgMover_Item>& row) { return row->GetState() == MsgMover_Item::FadeOutReady; };
    if (EffectList.Empty() && !Used.Empty() && std::ranges::all_of(Used, isThere)) Start(StartRemove(Used));
}
// Has its own copy of the list, because Used shrinks as the rows end.
Routine MsgMover::StartRemove(List<Ref<MsgMover_Item>> rows) {
    co_await Seconds(_fRemoveWaitTime);
    for (const Ref<MsgMover_Item>& row : rows) {
        if (row) row->Start_ReMove();
        co_await Seconds(_fRemoveDelay);
    }
}

// --- For the developers' panel

void MsgMover::AddList() {
    Start(Test());
}
Routine MsgMover::Test() {
    for (int i = 0; i < RepeatTime; ++i) {
        AddList(_List_TestStr, _BTest_IsClear);
        co_await Seconds(_fEachRepeatTime);
    }
}
