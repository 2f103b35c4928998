/*
 * Remembers one foe and the time of its last sign of fighting, which IsOn compares with the clock.
 * Signs come from callers of Notice or from Step, which renews them in each frame while the
 * clicked target is a living, wounded boss.
 */
#include "world/control/BossFight.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/rules/SiegeRules.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

void BossFight::Notice(const Ref<NPC>& foe, float until) {
    boss = foe;
    bossIndex = foe->Index();
    lastSignAt = until;
}

void BossFight::Step() {
    const Ref<NPC> foe = Game().playerControl ? Game().playerControl->GetClickedTarget().As<NPC>() : nullptr;
    if (!foe || foe->deadOrAlive == DeadOrAlive::DEAD || foe->GetHPPer() >= 100) return;
    if (!foe->Row() || !foe->Row()->HasBossBar() || SiegeRules::IsBuilding(foe->Index())) return;
    Notice(foe, Clock::GameTime());
}

bool BossFight::IsOn() const {
    constexpr float Rest = 12; // seconds; a boss never waits longer between two attacks
    if (!boss || boss->deadOrAlive == DeadOrAlive::DEAD) return false;
    // On another map its figure may stand for somebody else.
    const bool isThere = boss->Index() == bossIndex && Game()._FieldObjectManage->liveFieldDic.Contains(boss->unique);
    // The sign may lie ahead, as Notice takes the end of a coming blow. One at 100 counts between
    // 88 and 112.
    return isThere && std::abs(Clock::GameTime() - lastSignAt) < Rest;
}
