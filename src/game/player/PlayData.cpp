#include "game/player/PlayData.h"

#include "game/Settings.h"
#include "game/records/BuffRecords.h"

PlayData::PlayData()
    : _VillainDebuff(std::make_shared<csBuff_Villain>()), TransformInfo(std::make_shared<csTransform_ApplyInfo>()),
      SinsuInfo(std::make_shared<csSinsu_ApplyInfo>()) {}

bool PlayData::IsSinsuModel() const {
    return _IsSinsuModel != 0 && !Settings::Sinsu_Off.IsOn();
}
