#include "ui/hud/messages/MsgMover.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "map/EffectEndEvent.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MsgMover, Component, FIELDS(), ACTIONS())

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
