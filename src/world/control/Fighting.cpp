#include "world/control/Fighting.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldNews.h"
#include "world/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// After the death of a boss, its reward and the list of who has done how much follow within seconds.
static float bossFellAt = -1;
static const int bossFalls = FieldNews::Died.Add([](Character& who) {
    const auto* npc = dynamic_cast<const NPC*>(&who);
    const auto* row = npc ? npc->Row() : nullptr;
    if (row && row->HasBossBar()) bossFellAt = Clock::GameTime();
});
static bool HasJustWon() {
    constexpr float Victory = 7; // seconds, to see him fall and what he leaves
    const float now = Clock::GameTime();
    return bossFellAt >= 0 && now >= bossFellAt && now < bossFellAt + Victory;
}

bool IsBeingStruck() {
    constexpr float Breath = 3;
    const auto& field = Game()._FieldObjectManage;
    return field && Clock::GameTime() < field->lastAttackedAt + Breath;
}
bool IsTradingBlows() {
    const auto& control = Game().playerControl;
    return (control && control->AttackButtonStatus() && control->GetClickedTarget()) || IsBeingStruck() || HasJustWon();
}
