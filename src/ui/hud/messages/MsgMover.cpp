#include "ui/hud/messages/MsgMover.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "map/EffectEndEvent.h"
#include "ui/hud/messages/MsgMover_Item.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MsgMover, Component,
          FIELDS(StartPosition, FirstPosition, _Direct, Item_Height, Item_Space, _fCreateDelay, _fRemoveWaitTime,
                 _fRemoveDelay, Template, _Pool, _CurUsed),
          ACTIONS())

// --- Over the head

void MsgMover::AddList(const List<std::string>& str, bool b_Is_Clear) {
    if (b_Is_Clear) {
        Stop(worldMsg.Message);
        worldMsg.Message = nullptr;
        for (const Ref<EffectEndEvent>& line : worldMsg.List_CurUsed)
            if (line) line->MakeTimeOver();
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
void MsgMover::Float(const std::string& line) {
    const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    if (!me || !me->topPos) return;
    const Ref<EffectEndEvent> effect =
        Game().OutPoolEffect(nullptr, "ETC_EFF_UI_MyDamageReport", me->topPos->Position() + Vector3{0, 0.7f, 0},
                             {0, 45, 0}, {0.02f, 0.02f, 1}, true, SKILL_EFFECT_POS::BOTTOM);
    if (!effect) return;
    effect->SetDamage(line);
    worldMsg.List_CurUsed.Add(effect);
    // Its pool hands the effect out again, to others too.
    const auto token = std::make_shared<int>(0);
    *token = effect->OnPool.Add([self = Ref<MsgMover>(this), token](const Ref<EffectEndEvent>& ended) {
        ended->OnPool.Remove(*token);
        if (self) self->worldMsg.List_CurUsed.Remove(ended);
    });
}

// --- Rows

Vector2 MsgMover::FindDir(enum_Direct direct) {
    return {0, direct == enum_Direct::Top ? 1.0f : -1.0f};
}
Vector2 MsgMover::FindPos(int index) const {
    const float way = Item_Height * static_cast<float>(index) + Item_Space * static_cast<float>(std::max(index - 1, 0));
    return FirstPosition->Object().Position().XY() + FindDir(_Direct) * way;
}

void MsgMover::StartIE_Report() {
    StopIE_Report();
    Start(IE_Report, Report());
}
void MsgMover::StopIE_Report() {
    Stop(IE_Report);
    IE_Report = nullptr;
}
Routine MsgMover::Report() {
    while (!EffectList.Empty()) {
        const std::string text = EffectList[0];
        EffectList.RemoveAt(0);
        Ref<MsgMover_Item> row;
        do row = GetItem();
        while (!row->SetPosSet(StartPosition->Object().Position().XY(), FirstPosition->Object().Position().XY(),
                               FindPos(Used.Count())));
        row->SetMSG(text);
        MoveReSet();
        co_await Seconds(_fCreateDelay);
    }
    MoveReSet();
}
void MsgMover::MoveReSet() {
    for (int i = 0; i < Used.Count(); ++i) Used[i]->Change_TargetPos(FindPos(Used.Count() - 1 - i));
}

Ref<MsgMover_Item> MsgMover::GetItem() {
    if (Pool.Empty()) PoolItem(nullptr);
    const Ref<MsgMover_Item> row = Pool[0];
    Pool.RemoveAt(0);
    row->Object().SetParent(_CurUsed);
    row->Object().SetPosition(StartPosition->Object().Position());
    row->Object().SetLocalScale(Vector3::One);
    Used.Add(row);
    return row;
}
void MsgMover::PoolItem(Ref<MsgMover_Item> row) {
    if (!row) {
        row = SceneObject::Copy(&Template->Object())->GetComponent<MsgMover_Item>();
        const Ref<MsgMover> self = this;
        row->OnDisable_Event.Add([self](const Ref<MsgMover_Item>& ended) {
            if (self) self->PoolItem(ended);
        });
        row->OnMoveEnd_Event.Add([self](const Ref<MsgMover_Item>& arrived) {
            if (self) self->Check(arrived);
        });
        row->ReadyInit();
    }
    row->Object().SetActive(false);
    row->Object().SetParent(_Pool);
    Pool.Add(row);
    Used.Remove(row);
}

void MsgMover::Check(const Ref<MsgMover_Item>& /*row*/) {
    const bool haveAllArrived = std::all_of(Used.begin(), Used.end(), [](const Ref<MsgMover_Item>& row) {
        return row->GetState() == MsgMover_Item_State::FadeOutReady;
    });
    if (EffectList.Empty() && haveAllArrived) Start(StartRemove(Used));
}
Routine MsgMover::StartRemove(List<Ref<MsgMover_Item>> rows) {
    co_await Seconds(_fRemoveWaitTime);
    for (const Ref<MsgMover_Item>& row : rows) {
        if (row) row->Start_ReMove();
        co_await Seconds(_fRemoveDelay);
    }
}
