/*
 * Sorts clans by the lists of enemies and allies and by the player's own clan, and tells whether
 * he leads it.
 */
#include "game/rules/ClanStanding.h"

#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "protocol/enums/Clans.h"
#include "world/field/FieldObjectManage.h"

ClanStanding StandingOfClan(uint32_t clan) {
    if (clan == 0) return ClanStanding::Stranger;
    // The order counts: a clan that is in both lists is an enemy.
    if (Game().dicEnemyMunpaData.Contains(clan)) return ClanStanding::Enemy;
    if (Game().dicAllianceMunpaData.Contains(clan)) return ClanStanding::Ally;
    return IsOwnClan(clan) ? ClanStanding::Own : ClanStanding::Stranger;
}
bool IsOwnClan(uint32_t clan) {
    // OwnClanUnique is 0 for a player without a clan, so without the first test he would share a
    // clan with everybody who has none.
    return clan != 0 && clan == OwnClanUnique();
}
bool IsClanMaster() {
    const auto clan = OwnClanInfo();
    return clan && clan->iClass == ToInt(MunpaMemberClass::Master);
}
