#include "game/rules/Danger.h"

#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/player/PlayData.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool IsInDanger() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return false;
    const int64_t whole = Game()._PlayData->_Stat.MaxHp(),
                  percent = Settings::DangerPercents[Settings::Alarm_HpDanger.Read()];
    return int64_t{own->currentHP} * 100 < whole * percent;
}
