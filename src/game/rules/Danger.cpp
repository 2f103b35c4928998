/*
 * Tells whether the own character has less than 30 percent of its life; multiplying instead of
 * dividing avoids rounding, so of 1000, 299 is danger and 300 isn't.
 */
#include "game/rules/Danger.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool IsInDanger() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return false;
    constexpr int64_t Percent = 30;
    return int64_t{own->currentHP} * 100 < Game()._PlayData->_Stat.MaxHp() * Percent;
}
