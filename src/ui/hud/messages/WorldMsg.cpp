#include "ui/hud/messages/WorldMsg.h"

#include "game/GameMain.h"
#include "game/GameOption.h"
#include "world/DamageUI.h"
#include "world/HudManage.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void WorldMsg::Clear() {
    for (const Line& line : std::exchange(List_CurUsed, {}))
        if (line.Shown && line.Shown->Object().ActiveSelf()) line.Shown->PoolMe();
}

Routine WorldMsg::Write(List<std::string> lines) {
    const float wait = Game().gameOption->_iMessageTime;
    for (const std::string& line : lines) {
        if (line.empty()) continue;
        co_await Seconds(wait);
        Float(line);
    }
    Message = nullptr;
}

// A new line moves the earlier ones up, so that each can be read.
void WorldMsg::Float(const std::string& line) {
    constexpr float Lift = 0.62f, OverHead = 1.9f;
    const Ref<PC> me = OwnCharacter();
    if (!me || !me->topPos || !Game()._HudManage) return;
    List<Line> shown;
    for (Line older : List_CurUsed) {
        // A label that has ended may already show a line for another character.
        if (!older.Shown || !older.Shown->Object().ActiveSelf() || older.Shown->Point() != older.At) continue;
        older.At.Y += Lift;
        older.Shown->SetTarget(older.At);
        shown.Add(older);
    }
    const Vector3 at = me->topPos->Position() + Vector3{0, OverHead, 0};
    if (const Ref<DamageUI> text = Game()._HudManage->SetDamage(HudManage::OwnStat, line, Color::White, at))
        shown.Add({text, at});
    List_CurUsed = shown;
}
