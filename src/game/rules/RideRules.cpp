#include "game/rules/RideRules.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"

bool IsMountResting() {
    return Clock::RealTime() <= Game()._PlayData->_RideButtonCool;
}
