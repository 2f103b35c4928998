#include "ui/hud/messages/MsgMover.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "ui/hud/messages/MsgMover_Item.h"
#include "world/DamageUI.h"
#include "world/HudManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MsgMover, Component, FIELDS(Template, _Pool, _CurUsed, StartPosition, FirstPosition, Item_Height, Item_Space),
          ACTIONS())

void MsgMover::Created() {
    home = Object().Rectangle()->AnchoredPosition();
}
// When the game is hidden, rows stop halfway. They are removed when it is shown again, or else they would stay for
// ever.
void MsgMover::Enabled() {
    EffectList.Clear();
    for (const auto& row : List<Ref<MsgMover_Item>>(Used)) row->End();
}

// --- Over the head

void MsgMover::AddList(const List<std::string>& str, bool b_Is_Clear) {
    if (b_Is_Clear) {
        Stop(worldMsg.Message);
        worldMsg.Message = nullptr;
        for (const WorldMsg::Line& line : std::exchange(worldMsg.List_CurUsed, {}))
            if (line.Shown && line.Shown->Object().ActiveSelf()) line.Shown->PoolMe();
    }
    if (Object().ActiveInHierarchy()) Start(worldMsg.Message, Write(str));
}

Routine MsgMover::Write(List<std::string> lines) {
    const float wait = Game().gameOption->_iMessageTime;
    for (const std::string& line : lines) {
        if (line.empty()) continue;
        co_await Seconds(wait);
        Float(line);
    }
    worldMsg.Message = nullptr;
}

// A new line moves the earlier ones up, so that each can be read.
void MsgMover::Float(const std::string& line) {
    constexpr float Lift = 0.62f, OverHead = 1.9f;
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (!me || !me->topPos || !Game()._HudManage) return;
    List<WorldMsg::Line> shown;
    for (WorldMsg::Line older : worldMsg.List_CurUsed) {
        // A label that has ended may already show a line for another character.
        if (!older.Shown || !older.Shown->Object().ActiveSelf() || older.Shown->Point() != older.At) continue;
        older.At.Y += Lift;
        older.Shown->SetTarget(older.At);
        shown.Add(older);
    }
    const Vector3 at = me->topPos->Position() + Vector3{0, OverHead, 0};
    if (const Ref<DamageUI> text = Game()._HudManage->SetDamage(HudManage::OwnStat, line, Color::White, at))
        shown.Add({text, at});
    worldMsg.List_CurUsed = shown;
}

void MsgMover::AddList() {
    Start(Test());
}
Routine MsgMover::Test() {
    for (int i = 0; i < RepeatTime; ++i) {
        AddList(_List_TestStr, _BTest_IsClear);
        co_await Seconds(_fEachRepeatTime);
    }
}

// --- As rows

void MsgMover::Report(const List<std::string>& str) {
    EffectList.AddRange(str);
    if (Used.Empty()) {
        const Ref<RectTransform> own = Object().Rectangle();
        own->SetHeight((Item_Height + Item_Space) * static_cast<float>(EffectList.Count()));
        own->SetAnchoredPosition(home);
        FreeRoom::Settle(Object());
    }
    StartIE_Report();
}
void MsgMover::StartIE_Report() {
    if (Object().ActiveInHierarchy() && !IE_Report.IsRunning()) Start(IE_Report, WriteRows());
}

Vector2 MsgMover::FindDir(enum_Direct direct) const {
    return {0, direct == Top ? 1.f : -1.f};
}
Vector2 MsgMover::FindPos(int index) const {
    // The two newest rows touch; the others have a gap between them.
    const float slots = static_cast<float>(index), gaps = static_cast<float>(std::max(index - 1, 0));
    return FirstPosition->AnchoredPosition() + FindDir(_Direct) * (Item_Height * slots + Item_Space * gaps);
}

void MsgMover::MoveReSet() {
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
Routine MsgMover::StartRemove(List<Ref<MsgMover_Item>> rows) {
    co_await Seconds(_fRemoveWaitTime);
    for (const Ref<MsgMover_Item>& row : rows) {
        if (row) row->Start_ReMove();
        co_await Seconds(_fRemoveDelay);
    }
}
