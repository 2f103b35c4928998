/*
 * Gives the player's data its three shared records on construction, so that their pointers aren't
 * null, and derives two answers from stored values.
 */
#include "game/player/PlayData.h"

#include "game/Settings.h"
#include "game/player/PowerParts.h"
#include "game/records/BuffRecords.h"

PlayData::PlayData()
    : _VillainDebuff(std::make_shared<csBuff_Villain>()), TransformInfo(std::make_shared<csTransform_ApplyInfo>()),
      SinsuInfo(std::make_shared<csSinsu_ApplyInfo>()) {}

int PlayData::CombatPower() const {
    return _ContentsPower[PowerOf::Everything];
}
bool PlayData::IsSinsuModel() const {
    return _IsSinsuModel != 0 && !Settings::Sinsu_Off.IsOn();
}
