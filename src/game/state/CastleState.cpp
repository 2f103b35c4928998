/*
 * Clears what is kept about the army of one older castle; the castle's own entry stays.
 */
#include "game/state/CastleState.h"

#include "game/records/OlderSiegeRecords.h"

void CastleState::ForgetArmy(int castle) {
    if (const auto info = dic_Castle.Get(castle)) info->iMyMercenary = ArmySide::Nobody;
    dic_Mercenary.Remove(castle);
    payOfArmy.Remove(castle);
    dic_MercenaryReward.Remove(castle);
    payOfBattle.Remove(castle);
}
